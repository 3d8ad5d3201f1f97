public sealed partial class EventLevelService
{
    /// <summary>A marked level that was played gives its mark to another one.</summary>
    public void RemoveEventLevelAndReplaceItWithNewOne(int trackId, int levelId)
    {
        var played = new EventLevelLocation(trackId, levelId);
        if (!_config.IsFeatureEnabled() || eventLevels?.Contains(played) != true || HuntRecord is not { } record)
            return;
        var tracks = GetUnlockedTracks(out var budget);
        // Null means that no other level took the mark; the list and the record then stay as they
        // are.
        if (GetANewEventLevelExcludingCurrentOnes(played, tracks, budget) is { } next)
        {
            record.ReplaceEventLevelWithNewOne(trackId, levelId, next);
            QuestSyncController.FlushQuestNamespaces();
            LevelUpdatedEvent?.Invoke();
        }
        // Islands opened in the meantime raise the target, so the list is filled up. The whole
        // list goes to the record, even if the draws hit only levels already marked.
        if (Hunt?.IsScavengerHuntOnlyForNewLevels() == false && AddEventLevelsBasedOffUnlockedIslands(tracks, budget))
            record.InitializeSpecialEventLevels(eventLevels);
    }

    /// <param name="budget">How often a level is drawn at most.</param>
    private static List<int> GetUnlockedTracks(out int budget)
    {
        List<int> tracks = [.. Values.eventTrackIds.Where(PlayfieldDataDB.IsTrackUnlocked)];
        // Tracks reached up to 30 and 12 give 42; a track counts 0 while Lorvane.Inst is missing.
        budget = tracks.Sum(static track => Lorvane.Inst.OrNull()?.GetUnlockedLevel(track) ?? 0);
        return tracks;
    }

    private static int GetUnlockedIslandsSoFar()
    {
        // Islands of the main track are numbered from 1 and counted up to the first that is locked
        // or missing: 1 to 3 open and 4 locked gives 3.
        var islands = 0;
        while (islands < Values.maxEventLevels
            && IslandManager.Inst.OrNull()?.TryGetIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID, islands + 1) is { IsUnlocked: true })
            islands++;
        return islands;
    }

    /// <summary>
    /// Puts the reached level into the first slot, which GetANewEventLevelExcludingCurrentOnes
    /// relies on. The first track that fits wins; eventLevels must be set and empty before.
    /// </summary>
    private void AddReachedLevel(List<int> tracks)
    {
        foreach (var track in tracks)
        {
            var reached = new EventLevelLocation(track, Lorvane.Inst.OrNull()?.GetUnlockedLevel(track) ?? 0);
            // Past the end of the latest island there is no level to mark: with an end of 40, a
            // reached 41 skips the track.
            if (Values.IsBlackListed(reached) || IslandManager.Inst.OrNull()?.GetLatestIslandInfo(track) is not { } latest || reached.LevelId > latest.EndLevelNum)
                continue;
            eventLevels!.Add(reached);
            if (IslandOf(reached) is { } island)
            {
                Count(island, 1);
                return;
            }
            Complain(nameof(CheckEligibilityAndProcessEventLevels), reached);
        }
    }

    /// <summary>As many as there are islands, up to a limit. True if any was found.</summary>
    private bool AddEventLevelsBasedOffUnlockedIslands(List<int> tracks, int budget)
    {
        var target = Math.Min(Values.maxEventLevels, GetUnlockedIslandsSoFar());
        var isFound = false;
        // Takes the tracks in turn. Each draw costs budget, also one that gives null or a
        // duplicate, so the loop ends even when no free level is left.
        for (var i = 0; tracks.Count > 0 && eventLevels!.Count < target && budget >= 0; i++, budget--)
            if (DrawLevel(tracks[i % tracks.Count]) is var (level, island))
            {
                isFound = true;
                if (eventLevels.Contains(level))
                    continue;
                eventLevels.Add(level);
                Count(island, 1);
            }
        return isFound;
    }

    private EventLevelLocation? GetANewEventLevelExcludingCurrentOnes(EventLevelLocation played, List<int> tracks, int budget)
    {
        // The first slot follows the player. From 30 to a reached 31 it moves on if the latest
        // island ends at 31 or later; if 30 is still the reached level, it keeps its mark; past
        // the island's end, a random level takes over below.
        if (played == eventLevels![0])
        {
            var reached = played with { LevelId = Lorvane.Inst.OrNull()?.GetUnlockedLevel(played.TrackId) ?? 0 };
            if (reached.LevelId <= played.LevelId)
                return null;
            if (reached.LevelId <= IslandManager.Inst.OrNull()?.GetLatestIslandInfo(played.TrackId)?.EndLevelNum)
                return eventLevels[0] = reached;
        }
        // A random start keeps the first track from being preferred.
        var first = Chance.Range(0, tracks.Count);
        for (var i = first; tracks.Count > 0 && budget >= 0; i++, budget--)
            if (DrawLevel(tracks[i % tracks.Count]) is var (level, island) && !eventLevels.Contains(level))
            {
                // The count moves with the mark. Until here the played level still counted, so a
                // full island could not take its own replacement.
                if (IslandOf(played) is { } former)
                    Count(former, -1);
                Count(island, 1);
                return eventLevels[eventLevels.IndexOf(played)] = level;
            }
        return null;
    }

    /// <summary>Any level of the track that is open, unless its island has enough marks.</summary>
    private (EventLevelLocation Level, IslandInfo Island)? DrawLevel(int track)
    {
        if (IslandManager.Inst.OrNull()?.GetLatestIslandInfo(track) is not { } latest)
            return null;
        var level = new EventLevelLocation(track, Chance.Range(1, latest.CurrentLevelNum + 1));
        return IslandOf(level) is { } island && island.IsLevelUnlocked(level.LevelId) && !Values.IsBlackListed(level)
            && islandToEventLevelsCount.GetValueOrDefault(KeyOf(island)) < Values.maxNodesPerLevel ? (level, island) : null;
    }
}
