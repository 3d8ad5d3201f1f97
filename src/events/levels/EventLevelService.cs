/*
 * Marks levels of the map for a hunt and answers which levels, nodes and islands are marked.
 * eventLevels holds the marks and islandToEventLevelsCount the number per island, which limits
 * random draws. RefreshEventLevels loads the marks from the hunt's record; if that has none,
 * CheckEligibilityAndProcessEventLevels chooses them and LevelsOf stores them there.
 * RemoveEventLevelAndReplaceItWithNewOne swaps a played level and raises LevelUpdatedEvent.
 * IsLevelEligibleForEventProgress and GetEventLevelNodesForTrack read the marks without a refresh,
 * so one must have come before.
 */
using System.Globalization;

/// <summary>
/// The levels that a hunt marks. The first is the one that the player has reached and goes on with him; the others lie on islands behind him and
/// move when they were played.
/// </summary>
public sealed partial class EventLevelService(
    IEventLevelConfig _config, ISolitaireFeatureAvailability _featureAvailability, IBarrierService _barrierService, IEndOfWorldManager endOfWorldManager)
    : IEventLevelService
{
    /// <summary>
    /// Null until loaded. The first slot is special, so keep the order. It may be the very list
    /// that the record gave out, as LevelsOf makes no copy.
    /// </summary>
    private List<EventLevelLocation>? eventLevels;
    private Dictionary<string, int> islandToEventLevelsCount = [];

    public event Action? LevelUpdatedEvent;

    private static EventLevelConfig Values => EventLevelConfig.Inst ?? new EventLevelConfig();

    private static GoalSpecialEventData? Hunt => GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal();

    private static GoalSpecialEventSyncData? HuntRecord => Hunt is { } hunt ? GoalSyncNamespace.Inst.GetGoalForId(hunt.id) as GoalSpecialEventSyncData : null;

    /// <summary>
    /// With null in place, the next refresh reads the record again.
    /// </summary>
    public void ClearCachedEventLevels() => (eventLevels, islandToEventLevelsCount) = (null, []);

    public ICollection<EventLevelLocation>? CheckEligibilityAndProcessEventLevels()
    {
        if (!_config.IsFeatureEnabled())
        {
            eventLevels?.Clear();
            return null;
        }
        (eventLevels, islandToEventLevelsCount) = ([], []);
        var tracks = GetUnlockedTracks(out var budget);
        // Must run before the random draws, so that the reached level gets the first slot.
        AddReachedLevel(tracks);
        if (Hunt?.IsScavengerHuntOnlyForNewLevels() == false)
            AddEventLevelsBasedOffUnlockedIslands(tracks, budget);
        // A copy, so the record and this service do not share a list.
        return [.. eventLevels];
    }

    public void RefreshEventLevels()
    {
        if (!_config.IsFeatureEnabled())
        {
            eventLevels?.Clear();
            return;
        }
        // An empty list is loaded again as well, as it is left behind when the feature was off.
        if (eventLevels is not { Count: > 0 })
            eventLevels = HuntRecord is { } record ? LevelsOf(record) : null;
        if (eventLevels == null)
            return;
        // Counted anew rather than added to, since the choice in LevelsOf may have counted
        // already.
        islandToEventLevelsCount = [];
        foreach (var level in eventLevels)
            if (IslandOf(level) is { } island)
                Count(island, 1);
            else
                Complain("RefreshEventLevels", level);
    }

    public List<EventLevelLocation>? GetAllCurrentEventLevelsForActiveSpecialEvent()
    {
        RefreshEventLevels();
        // The live list, not a copy: changes by a caller change the marks.
        return _config.IsFeatureEnabled() ? eventLevels : null;
    }

    /// <summary>While no hunt runs, every level counts for events.</summary>
    public bool IsLevelEligibleForEventProgress(int trackId, int levelId)
    {
        if (!_barrierService.AfterBarrier)
            return false;
        if (!_config.IsFeatureEnabled())
            return true;
        return _featureAvailability.IsQuestProgressAvailable()
            && (endOfWorldManager.IsOnProgressingLevel() || eventLevels?.Contains(new EventLevelLocation(trackId, levelId)) == true);
    }

    public bool IsLevelEligibleForEventProgress(TrackAndLevel trackAndLevel) => IsLevelEligibleForEventProgress(trackAndLevel.trackId, trackAndLevel.level);

    public EventLevelLocation? GetRandomWeightedEventLevel(EventLevelLocation? locToExclude)
    {
        RefreshEventLevels();
        if (!_config.IsFeatureEnabled() || eventLevels is not { Count: > 0 })
            return null;
        // Sorted by track, then level: (1, 30) comes before (2, 5), so the latest is the highest
        // level of the highest track.
        List<EventLevelLocation> open = [.. eventLevels.Order()];
        // At 1 or more the latest wins even if it is the one to exclude.
        if (Values.chanceToChooseLatestLevel >= 1)
            return open[^1];
        open.Remove(locToExclude!);
        if (open.Count == 0)
            return null;
        // With a chance of 0.5 and three levels open, a value of 0.4 gives the last and 0.6 one of
        // the first two. Max keeps the range from being empty when one level is left.
        return Chance.Value < Values.chanceToChooseLatestLevel ? open[^1] : open[Chance.Range(0, Math.Max(open.Count - 1, 1))];
    }

    public bool IsIslandPartOfSpecialEvent(IIslandInfo islandInfo)
    {
        RefreshEventLevels();
        return _config.IsFeatureEnabled() && eventLevels?.Exists(level => level.TrackId == islandInfo.GetTrackID()
            && islandInfo.StartLevelNum <= level.LevelId && level.LevelId <= islandInfo.EndLevelNum) == true;
    }

    /// <summary>
    /// Needs no marks: with level 25 reached, the island 11 to 20 is out and 21 to 30 is in.
    /// </summary>
    public bool IsIslandPartOfBingoEvent(IIslandInfo islandInfo) =>
        islandInfo.IsUnlocked && islandInfo.EndLevelNum >= Lorvane.Inst.OrNull()?.GetUnlockedLevel(islandInfo.GetTrackID());

    public List<IMokuLevelNodeBase> GetEventLevelNodesForTrack(int trackID, IIslandPanel islandPanel, IIslandManager islandManager) =>
        islandPanel.GetIIslandInfo() is not { } island ? [] :
        [
            .. (eventLevels ?? []).Where(level => level.TrackId == island.GetTrackID()
                && islandManager.GetIIslandInfoThroughLevelNum(level.TrackId, level.LevelId, true)?.GetIslandID() == island.GetIslandID())
                .Select(level => islandPanel.GetILevelNode(level.LevelId)).OfType<IMokuLevelNodeBase>(),
        ];

    public IMokuLevelNodeBase? GetLatestLevelNotCompleteForTrackAndIsland(IIslandPanel islandPanel) =>
        islandPanel.GetIIslandInfo() is { } island && !island.IsCompleted() && island.CurrentLevelNum <= island.EndLevelNum
            ? islandPanel.GetILevelNode(island.CurrentLevelNum)
            : null;

    private static IslandInfo? IslandOf(EventLevelLocation level) =>
        IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(level.TrackId, level.LevelId, true);

    /// <summary>
    /// The dash keeps track 1, island 12 apart from track 11, island 2.
    /// </summary>
    private static string KeyOf(IslandInfo island) => string.Create(CultureInfo.InvariantCulture, $"{island.trackID}-{island.islandID}");

    private static void Complain(string place, EventLevelLocation level) =>
        HOKU.Error($" {place} => NULL ISLAND INFO FOR Track, Level ", HOKU.Topic.MISC, $"{level.TrackId}", $"{level.LevelId}");

    /// <summary>
    /// Entries that drop to 0 are removed, so a stored count is 1 or more.
    /// </summary>
    private void Count(IslandInfo island, int step)
    {
        var key = KeyOf(island);
        var count = islandToEventLevelsCount.GetValueOrDefault(key) + step;
        if (count < 1)
            islandToEventLevelsCount.Remove(key);
        else
            islandToEventLevelsCount[key] = count;
    }

    /// <summary>As the record has them, or a first choice for it.</summary>
    private List<EventLevelLocation>? LevelsOf(GoalSpecialEventSyncData record)
    {
        if (record.GetAllSpecialEventLevels() is { Count: > 0 } known)
            return known;
        record.InitializeSpecialEventLevels(CheckEligibilityAndProcessEventLevels());
        return eventLevels;
    }
}
