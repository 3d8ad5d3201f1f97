/// <summary>Tells of each change of the player's coins.</summary>
public static class TokenAdjustAnalyticHelper
{
    public static void SendEventForTokenAdjustment(AbstractTokenAdjustment tokenAdjustment) => Trials.Run(
        AnalyticsMigrationExperimentNames.TokenAdjust,
        () => LorvaneAnalyticsV2.SendTokenAdjustEvent(tokenAdjustment), tokenAdjustment.SendV3AnalyticEvent);
}
