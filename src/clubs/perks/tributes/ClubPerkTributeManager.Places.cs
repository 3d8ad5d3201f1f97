/*
 * Decides when new tributes are due and draws the levels that get them.
 * GenerateNewTributeLocationsIfShould checks the gates, DueReason compares the saved times with
 * the current event's rules, and GenerateNewTributeLocations then gathers candidates from the
 * tracks, draws among them and writes the slots of ClubPerksTributeData. Those slots, the spawn
 * time and the event id are saved together at the end, and the next check of whether a spawn is
 * due reads them.
 */
using System.Globalization;

/// <summary>Where tributes come to lie, and when.</summary>
public partial class ClubPerkTributeManager
{
    /// <summary>
    /// Sent as the reason with each spawn's analytics event: DueReason picks one of the first two,
    /// and a forced spawn uses the third.
    /// </summary>
    public const string TRIBUTE_ALL_DONE = "allDone", TRIBUTE_NOT_DONE = "notDone", TRIBUTE_BUY = "buy";

    public bool GenerateNewTributeLocationsIfShould(bool force = false)
    {
        // Force skips only the waiting time; the barrier, the ignited volcano and a current event
        // are needed either way.
        if (!Lorvane.AfterBarrier || !ShouldShowTributes() || ClubPerksCfgManager.Inst.CurrentEvent is not { } current
            || (force ? TRIBUTE_BUY : DueReason(current)) is not { } reason)
            return false;
        GenerateNewTributeLocations(current, reason);
        return true;
    }

    public static bool IsTributeLocationValid(int trackId, int levelNum) =>
        IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, levelNum, true) is { IsUnlocked: true } island && island.IsLevelUnlocked(levelNum);

    /// <summary>One level from each section of the way that the player has gone.</summary>
    public static List<TrackAndLevel> CalculateTributeSpawnLevel(int trackId, int maxSections, int minSectionLength)
    {
        var reached = GetMaxValidLevelOnTrack(trackId);
        // If clubs need level 20, a player who has reached 19 gets tributes and one at 18 gets
        // none. Without the config the limit is so high that the list stays empty.
        if (reached < (ClubsCfg.Inst?.LevelRequiredToHaveClubFeature ?? int.MaxValue) - 1)
            return [];
        var sections = DetermineMinTributeSectionFromTrack(reached, maxSections, minSectionLength);
        // Whole division leaves the last few levels out. With 47 reached and 5 sections the length
        // is 9, so the third section draws from 19 to 27, the fifth from 37 to 45, and 46 and 47
        // are not drawn.
        var length = reached / sections;
        return length == 0 ? [] : [.. Enumerable.Range(0, sections).Select(section => new TrackAndLevel(trackId, 1 + section * length + Chance.Range(0, length)))];
    }

    /// <summary>
    /// Rounds up and caps: with at least 10 levels to a section, 20 reached levels give 2 sections
    /// and 21 give 3. The result is never below 1, because the caller divides by it.
    /// </summary>
    public static int DetermineMinTributeSectionFromTrack(int reached, int maxSections, int minSectionLength) =>
        reached < 1 || maxSections < 1 ? 1 : Math.Min((reached - 1) / Math.Max(minSectionLength, 1) + 1, maxSections);

    private static string? DueReason(ClubPerksEventsCfg.EventData current)
    {
        // With no tribute left the wait runs from the moment the last was taken. A time that was
        // never set counts as int.MaxValue seconds, so the first spawn is due at once.
        if (!Data.IsAvailable())
            return Data.SecondsSinceComplete < current.tributeCfg.SecsToRefreshOnComplete ? null : TRIBUTE_ALL_DONE;
        // While some are left, they are replaced when they grow too old or when another event has
        // begun.
        return Data.SecondsSinceLastSpawn < current.tributeCfg.SecsToRefreshOnIncomplete && Data.lastEventId.Data == current.eventId ? null : TRIBUTE_NOT_DONE;
    }

    private static void GenerateNewTributeLocations(ClubPerksEventsCfg.EventData current, string reason)
    {
        var rules = current.tributeCfg;
        List<TrackAndLevel> candidates = [.. PlayfieldDataDB.GetNormalMapTracksAscending(true)
            .SelectMany(track => CalculateTributeSpawnLevel(track, rules.maxProgressSections, rules.minLevelsPerSection))];
        // A copy, because Slots reads the live list and Put may add to it during the loop.
        List<ClubPerksTributeModel> slots = [.. Data.Slots];
        // Clears every old slot first, so that none beyond those refilled below stays available.
        slots.ForEach(static slot => slot.tributeAvailable.Data = false);
        var retries = rules.unplayableTributeLevelRetries;
        // Made counts towards the tribute count, while filled moves on with each draw. A failed
        // draw therefore uses a slot too, which stays unavailable: 3 tributes with one retry go
        // through 4 slots.
        for (var (made, filled) = (0, 0); made < rules.tributeCount; filled++)
        {
            var place = Draw(candidates, retries == 0);
            Put(slots.ElementAtOrDefault(filled), place);
            if (place != null)
                UIAnalyticHelper.SendLegacyUIEvent("clubs_tribute", "spawn", reason, "", "", place.trackId, place.level);
            // Running out of candidates or retries also counts as made, so the loop ends with
            // fewer tributes instead of drawing on.
            if (place != null || candidates.Count == 0 || retries == 0)
                made++;
            else
                retries--;
        }
        Data.lastEventId.Data = current.eventId;
        Data.SetSpawnTimeToNow();
        Data.Flush();
    }

    /// <summary>Nothing if the level that was drawn can't be played.</summary>
    private static TrackAndLevel? Draw(List<TrackAndLevel> candidates, bool isLastTry)
    {
        if (candidates.Count == 0)
            return null;
        var place = candidates[Chance.Range(0, candidates.Count)];
        if (IsTributeLocationValid(place.trackId, place.level))
        {
            // Removed so that one level can't get two tributes; a level that failed the test stays
            // in and may be drawn again.
            candidates.Remove(place);
            return place;
        }
        // Earlier failures are retried silently, and only a draw with no retries left is reported.
        if (isLastTry)
            HOKU.Error("Spawned tribute on un-playable levels", HOKU.Topic.CLUBS, $"trackId = {place.trackId}", $"levelId = {place.level}",
                $"kvpList.Count = {candidates.Count}");
        return null;
    }

    private static void Put(ClubPerksTributeModel? slot, TrackAndLevel? place)
    {
        var isNew = slot == null;
        slot ??= new ClubPerksTributeModel();
        (slot.tributeAvailable.Data, slot.tributeTrackId.Data, slot.tributeLevelId.Data) = (place != null, place?.trackId ?? 0, place?.level ?? 0);
        // A new slot joins the saved list only after its values are set.
        if (isNew)
            Data.tributeModels.Add(slot);
    }

    private static int GetMaxValidLevelOnTrack(int trackId)
    {
        var reached = Services.Of<ILorvaneApp>().GetUnlockedLevel(trackId);
        // Walks down from the unlocked level to the highest one that can be played, or to 0 if
        // there is none. A difference is reported to analytics.
        var valid = reached;
        while (valid > 0 && !IsTributeLocationValid(trackId, valid))
            valid--;
        if (valid != reached)
            TempAnalyticHelper.SendTempAnalytic("tributes_mismatch", trackId.ToString(CultureInfo.InvariantCulture),
                reached.ToString(CultureInfo.InvariantCulture), valid.ToString(CultureInfo.InvariantCulture), 0, 0);
        return valid;
    }
}
