using static LorvaneActiveGameInfo;

/// <summary>Answers that every game is played for its plain bet.</summary>
[NotBuilt]
public sealed class NoBetUp : IBetUpService, IBetUpBase
{
    public IBetUpBase? GetBetUpByGameType(LorvaneGameType gameType) => null;

    public IBetUpBase GetBetUpForStreakBonus() => this;

    public IBetUpBase GetBetUpForTotemBonus() => this;

    public IBetUpV1Service? GetBetUpV1() => null;

    public IBetUpV2Service? GetBetUpV2() => null;

    public bool CanShowBetup() => false;

    public int GetCurMultiplier() => 1;

    public IBetupEvent? GetCurEventFromCalendar() => null;

    public BetupTheme GetTheme(IBetupEvent? betupEvent) => BetupTheme.Default;

    public void OptInCurEvent()
    {
    }

    public void TriggerBetupDips()
    {
    }

    public string? GetBetupMultiplierForAnalytics() => null;
}
