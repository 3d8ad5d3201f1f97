public sealed partial class MultiplierEventConfigWrapper
{
    public bool IsLevelEligibleForBonus(TrackAndLevel trackAndLevel, bool isEndOfWorldProgressingLevel, bool ignoreClubRequirement = false)
    {
        if (!IsEventActive() || !gameModeManager.IsGameTypeEligibleForEventProgress())
            return false;
        if (!ignoreClubRequirement && IsClubEvent() && !clubsCachedDataCenter.IsInClub())
            return false;
        return DoesLevelMeetRequirements(trackAndLevel, isEndOfWorldProgressingLevel);
    }

    public bool DoesLevelMeetRequirements(TrackAndLevel trackAndLevel, bool isEndOfWorldProgressingLevel) => isEndOfWorldProgressingLevel
        || playfieldDataDB.IsMapTrack(trackAndLevel.trackId)
            && (app.GetUnlockedLevel(trackAndLevel.trackId) == trackAndLevel.level || IsEndOfWorldChosenLevel(trackAndLevel));

    public bool ShouldDoMultiplierEventBonusForCurrentLevel(bool isFirstTimeWin, bool isWin)
    {
        if (!IsEventActive() || !gameModeManager.IsGameTypeEligibleForEventProgress())
            return false;
        var current = app.GetCurrentTrackAndLevel();
        return isWin && app.IsCurrentLevelFromEndOfWorld() && IsEndOfWorldChosenLevel(current)
            || isFirstTimeWin && playfieldDataDB.IsMapTrack(current.trackId)
                && (current.trackId > 0 || current.level >= eventHubConfig.GetUnlockLevel())
            || levelSelector.GetRandomTrackAndLevel().level == current.level;
    }

    /// <summary>Behind the last level a random one pays more.</summary>
    private bool IsEndOfWorldChosenLevel(TrackAndLevel trackAndLevel) =>
        playerInfoUtil.IsEndOfMainWorldProgressReached() && levelSelector.GetRandomTrackAndLevel().IsSameAs(trackAndLevel);
}
