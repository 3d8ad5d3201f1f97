/// <summary>
/// Hands a level event to Trials.Run with two delegates, the older sender and the event's own
/// SendV3AnalyticEvent; the interface's method only forwards to the static one, so both ways of
/// calling send alike.
/// </summary>
public interface ILevelAnalyticHelper
{
    void SendEventForParams(LevelEventParams levelEventParams);
}

/// <summary>Sends what happens around one level.</summary>
public sealed class LevelAnalyticHelper : ILevelAnalyticHelper
{
    public static void SendEventForParams(LevelEventParams levelEventParams) => Trials.Run(AnalyticsMigrationExperimentNames.LevelEvent,
        () => LorvaneAnalyticsV2.SendLevelEvent(levelEventParams), levelEventParams.SendV3AnalyticEvent);

    void ILevelAnalyticHelper.SendEventForParams(LevelEventParams levelEventParams) => SendEventForParams(levelEventParams);
}
