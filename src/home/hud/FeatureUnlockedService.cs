using static LorvaneActiveGameInfo;

/// <summary>Quests and the event hub open after a level, and the screens after that level make something of it.</summary>
public class FeatureUnlockedService(IEventHubFeatureConfig eventHubFeatureConfig, IGoalDataDB goalDataDB, ILorvaneApp app) : IFeatureUnlockedService
{
    public bool QuestsUnlocked() => goalDataDB.FeatureLevelRequirementMet();

    public bool QuestsWasJustUnlocked(int levelJustPlayed, bool firstTimeWin) =>
        WasJustUnlocked(goalDataDB.FeatureUnlocksAfterWinningLevel(), levelJustPlayed, firstTimeWin);

    public bool EventHubUnlocked() => eventHubFeatureConfig.IsEnabled();

    public bool EventHubWasJustUnlocked(int levelJustPlayed, bool firstTimeWin) =>
        WasJustUnlocked(eventHubFeatureConfig.FeatureUnlocksAfterWinningLevel(), levelJustPlayed, firstTimeWin);

    private bool WasJustUnlocked(int unlockingLevel, int levelJustPlayed, bool firstTimeWin) => levelJustPlayed == unlockingLevel && firstTimeWin
        && app.GetCurrentTrackAndLevel().trackId == PlayfieldDataDB.MAIN_TRACK_ID && app.ActiveGameType == LorvaneGameType.Normal;
}
