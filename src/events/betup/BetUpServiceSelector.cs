using static LorvaneActiveGameInfo;

/// <summary>Raised bets in the levels of seasonal events. The event with levels of its own is still to come.</summary>
public sealed class BetUpServiceSelector(IBetUpV1CfgDBWrapper betupV1V1Cfg, IBetUpSyncNamespace betupV1SyncData, IGameModeManager gameMode, ITimeUtils timeUtils) : IBetUpService
{
    private readonly BetUpV1Service _betUpV1 = new(betupV1V1Cfg, betupV1SyncData, gameMode, timeUtils);
    private readonly NoBetUp _betUpV2 = new();

    public static BetupTheme ThemeOf(IBetupEvent? betUpEvent) =>
        nameof(BetupTheme.AnimalSanctuary).Equals(betUpEvent?.ThemeId, StringComparison.OrdinalIgnoreCase) ? BetupTheme.AnimalSanctuary : BetupTheme.Default;

    public IBetUpBase? GetBetUpByGameType(LorvaneGameType gameType) => gameType == LorvaneGameType.SeasonalEvent ? _betUpV1 : null;

    public IBetUpBase GetBetUpForStreakBonus() => _betUpV2;

    public IBetUpBase GetBetUpForTotemBonus() => _betUpV2;

    public IBetUpV1Service GetBetUpV1() => _betUpV1;

    public IBetUpV2Service? GetBetUpV2() => null;
}
