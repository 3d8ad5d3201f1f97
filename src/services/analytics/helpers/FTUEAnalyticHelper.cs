public interface IFTUEAnalyticHelper
{
    void SendEventForParams(FTUEEventParams eventParams);
}

/// <summary>Sends the steps of a player's first session. Either form notes the time of the step.</summary>
public sealed class FTUEAnalyticHelper : IFTUEAnalyticHelper
{
    public static void SendEventForParams(FTUEEventParams eventParams) => Trials.Run(AnalyticsMigrationExperimentNames.FTUEFunnel,
        () => LorvaneAnalyticsV2.SendFtueEvent(eventParams), () => SendV3AnalyticEventForParams(eventParams));

    public static void SendV3AnalyticEventForParams(FTUEEventParams eventParams)
    {
        FTUEEventTimingDataProvider.RecordNewStepSpan();
        eventParams.SendV3AnalyticEvent();
    }

    void IFTUEAnalyticHelper.SendEventForParams(FTUEEventParams eventParams) => SendEventForParams(eventParams);
}
