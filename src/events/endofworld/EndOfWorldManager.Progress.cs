/// <summary>What the player does in the season.</summary>
public partial class EndOfWorldManager
{
    public bool IsOnProgressingLevel() => gameModeManager.GetGameTypeFromGameMode() == LorvaneActiveGameInfo.LorvaneGameType.EndOfWorld
        && GetProgressingLevelIndex() == app.EndOfWorldLevelIndex;

    public int GetProgressingLevelIndex() => syncNamespace.CurrentSeasonProgressingLevelIndex;

    public LevelStatusData GetLevelStatusData(int levelIndex) => syncNamespace.GetCurrentSeasonLevelStatusData(levelIndex);

    public void ReportLevelStarted()
    {
        if (app.IsCurrentLevelFromEndOfWorld())
            syncNamespace.ReportLevelStarted(app.EndOfWorldLevelIndex);
    }

    public void ReportLevelPlayed(bool completed, bool speeded, bool streaked, IEndOfWorldAnalytics analytics)
    {
        if (!app.IsCurrentLevelFromEndOfWorld())
            return;
        var previousBest = syncNamespace.AllTimeMaxCompletedLevelNum;
        var levelNumber = app.EndOfWorldLevelIndex + 1;
        syncNamespace.ReportLevelPlayed(app.EndOfWorldLevelIndex, completed, speeded, streaked);
        if (completed && levelNumber > previousBest && !syncNamespace.DidReportBeatPersonalBestScore)
        {
            analytics.SendBeatPersonalBestAnalytic(levelNumber, previousBest);
            syncNamespace.DidReportBeatPersonalBestScore = true;
        }
        if (config.ShouldSendServerProgress(true) && levelNumber == GetProgressingLevelIndex() && GetCurrentSeason(true) is { } season)
            Services.Of<IUpdateEndOfWorldSeasonWinnerProgress>().SendUpdate(season.Id, levelNumber, null);
    }

    public void ReportRewardCollected(int milestonePlacementIndex)
    {
        goals.ReportProgress(GoalSpecialEventData.ProgressType.REACH_ZUDIZAZ_MILESTONE, 1, "");
        syncNamespace.ReportRewardCollected(milestonePlacementIndex);
    }

    public bool IsReadyToReportRewardCollected(int milestonePlacementIndex) => syncNamespace.IsReadyToReportRewardCollected(milestonePlacementIndex);

    public bool IsRewardAlreadyCollected(int milestonePlacementIndex) => syncNamespace.IsRewardAlreadyCollected(milestonePlacementIndex);

    public long GetTotalStarsEarnedInAllSeasonsSoFar() => syncNamespace.TotalStarsCollectedAllSeasonsSoFar;
}
