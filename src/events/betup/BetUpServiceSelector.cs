using static LorvaneActiveGameInfo;

/// <summary>Bets can be raised in the levels of seasonal events, and in an event with levels of its own.</summary>
public sealed class BetUpServiceSelector(IBetUpV1CfgDBWrapper betupV1V1Cfg, IBetUpSyncNamespace betupV1SyncData, IBetUpV2CfgDBWrapper betupV2Cfg,
    IBetUpV2SyncNamespace betupV2SyncData, IGameModeManager gameMode, ILorvaneApp app, ITimeUtils timeUtils) : IBetUpService
{
    private readonly BetUpV1Service _betUpV1 = new(betupV1V1Cfg, betupV1SyncData, gameMode, timeUtils);
    private readonly BetUpV2Service _betUpV2 = new(betupV2Cfg, betupV2SyncData, gameMode, app);

    public IBetUpBase? GetBetUpByGameType(LorvaneGameType gameType) => gameType switch
    {
        LorvaneGameType.SeasonalEvent => _betUpV1,
        LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary => _betUpV2,
        _ => null,
    };

    public IBetUpBase GetBetUpForStreakBonus() => _betUpV2;

    public IBetUpBase GetBetUpForTotemBonus() => _betUpV2;

    public IBetUpV1Service GetBetUpV1() => _betUpV1;

    public IBetUpV2Service GetBetUpV2() => _betUpV2;
}
