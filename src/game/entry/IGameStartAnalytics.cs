/// <summary>Reports the start of a game once everything about it is known.</summary>
public interface IGameStartAnalytics
{
    void DeferredGameStartAnalytic(string source, string benefitGuid, string rsbActive, string betupMultiplierAnalytics);

    void DeferredGameStartAnalyticBetupV2Hack(string source, string benefitGuid, string rsbActive, string betupMultiplierForAnalytics,
        string betupV2GamesLeftAnalytics);

    void FireDeferredGameStartAnalytic();

    IGameStartAnalytics OverrideSource(string source);
}
