public interface IEndOfWorldMainViewShowConfigBuilder
{
    IEndOfWorldMainViewShowConfig BuildFromResultsSceen(IEndOfWorldManager endOfWorldManager, bool shouldStartSameLevel, bool shouldStartNextLevel,
        bool wasExpertTrackLevelPlayed);
}

/// <summary>How the map opens behind a level's results.</summary>
public sealed class EndOfWorldMainViewShowConfigBuilder(ICustomLogger logger) : IEndOfWorldMainViewShowConfigBuilder
{
    public IEndOfWorldMainViewShowConfig BuildFromResultsSceen(IEndOfWorldManager endOfWorldManager, bool shouldStartSameLevel, bool shouldStartNextLevel,
        bool wasExpertTrackLevelPlayed)
    {
        if (shouldStartSameLevel && shouldStartNextLevel)
        {
            logger.ErrorLog("ShowEndOfWorldView - shouldStartSameLevel and shouldStartNextLevel cannot both be true! Setting both false.");
            shouldStartSameLevel = shouldStartNextLevel = false;
        }
        var startsLevel = shouldStartSameLevel || shouldStartNextLevel;
        var showConfig = new EndOfWorldMainViewShowConfig(
            startsLevel ? EndOfWorldMainViewShowState.IslandView_StartTargetLevel : EndOfWorldMainViewShowState.IslandView_Idle, true);
        if (startsLevel && wasExpertTrackLevelPlayed)
            showConfig.SetExpertTrackToShow();
        var target = endOfWorldManager.GetMokuLevelMarkerIndex();
        showConfig.InitMokuLevelMarker(shouldStartNextLevel && !wasExpertTrackLevelPlayed && target > 0 ? target - 1 : target, target);
        return showConfig;
    }
}
