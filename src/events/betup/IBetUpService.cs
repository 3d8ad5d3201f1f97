public interface IBetUpBase
{
    bool CanShowBetup();

    int GetCurMultiplier();

    IBetupEvent? GetCurEventFromCalendar();

    IBetupEvent? GetSoonEventFromCalendar(IPredictableFeatureLeeway? leeway);

    /// <summary>The choices of an event, the smallest first.</summary>
    MultiplierTier[] GetMultiplierTiers(string multiplierTierId);

    /// <summary>Chooses by the place in that order, which begins with 1. Any other number changes nothing.</summary>
    void SetSeletedMultiplierTier(int tier);

    BetupTheme GetTheme(IBetupEvent? betupEvent);

    void OptInCurEvent();

    /// <summary>Explains the event.</summary>
    void TriggerBetupDips();

    string? GetBetupMultiplierForAnalytics();
}

public interface IBetUpV1Service : IBetUpBase
{
    /// <summary>Whether the results' coins grow with the bet, too.</summary>
    bool ShouldMultiplyCoins { get; }

    void SetPlayTime();

    bool IsLongEnoughSinceLastPlayed(TimeSpan timeSpan);
}

/// <summary>Games for a higher bet: which rules hold for which kind of game.</summary>
public interface IBetUpService
{
    IBetUpBase? GetBetUpByGameType(LorvaneActiveGameInfo.LorvaneGameType gameType);

    IBetUpBase GetBetUpForStreakBonus();

    IBetUpBase GetBetUpForTotemBonus();

    IBetUpV1Service? GetBetUpV1();

    IBetUpV2Service? GetBetUpV2();
}
