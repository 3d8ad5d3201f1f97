/// <summary>What the rest of the game may ask about the running bingo.</summary>
public interface IBaseBingoEventManager
{
    bool IsBingoEventActiveAndEligible(bool isEndOfWorld);

    bool IsBingoEventActiveAndEligibleForLevelNodeIndicator();

    /// <summary>Only levels that were never won before count.</summary>
    bool IsEligibleToReportBingoProgress(ILevelStatusData? levelStatusData);

    bool IsEligibleToShowBingoIconOnPregame(ILevelStatusData? levelStatusData);

    bool IsEligibleToShowInGameBingoProgress(ILevelStatusData? levelStatusData);

    bool IsEligibleToUpdateStatusOnEventHud();

    bool IsEligibleToUpdateRewardStatusOnEventHud();

    bool ShouldResetEventOnSyncAfterRewardClaim();

    /// <summary>For each card the cell that the last level stamped or met, counted over all cards; -1 for none.</summary>
    int[] BingoCardClearedCellIndex { get; set; }

    /// <summary>
    /// A reported miss overwrites the entry, but a match does not clear it. Call
    /// ResetFailedMatchCardData once it has been used, or an older miss can still be read after a
    /// later level.
    /// </summary>
    BaseBingoEventManager.LastCardFailedMatchData? GetfailedMatchCardData(int bingoCardIndex);

    void SetfailedMatchCardData(BaseBingoEventManager.LastCardFailedMatchData card, int bingoCardIndex);

    void ResetFailedMatchCardData(int bingoCardIndex);

    void ShowThreePanelFtue();

    float BingoProgressSequenceDuration { get; }

    /// <summary>
    /// Rows times columns of a single card, so 5 by 5 gives 25 however many cards are in play. It
    /// is 0 without a running event.
    /// </summary>
    int GetBingoCardCellCount();

    /// <summary>
    /// The second kind doubles its configured number after a purchase: NumCards 2 becomes 4, which
    /// is as many as the per-card arrays can hold. It is 0 without a running event.
    /// </summary>
    int GetNumBingoCards();

    string GetStatusForEventHud();

    string? GetEventIconUrlForActiveEvent();

    /// <summary>
    /// Gives an empty string, and logs an error, when the config has no duration and its invitation
    /// is not found.
    /// </summary>
    string GetEventEndTime(IBaseBingoEventHubConfig configData);

    int GetCurrentEventTotalRewardCount();

    /// <summary>The running event's record.</summary>
    IBaseBingoEventHubConfig? CurrentConfig { get; }

    /// <summary>
    /// Null for an empty id as well as for an unknown one, but only the unknown one is logged.
    /// </summary>
    IBaseBingoEventHubConfig? FindInvitedBy(string dipsCampaignId);
}

/// <summary>
/// Gives the lookups the config type of the first kind, so callers need no cast.
/// </summary>
public interface IBingoEventManager : IBaseBingoEventManager
{
    IBingoEventHubConfig? GetCurrentEventOptinConfigFromEventId(string? eventId);

    IBingoEventHubConfig? GetCurrentEventOptinConfigFromDipsId(string? dipsCampaignId);
}

public interface IBingoV2EventManager : IBaseBingoEventManager
{
    IBingoV2EventHubConfig? GetCurrentEventOptinConfigFromEventId(string? eventId);

    IBingoV2EventHubConfig? GetCurrentEventOptinConfigFromDipsId(string? dipsCampaignId);

    /// <summary>
    /// True from the purchase of more cards until the stamps owed to them are recorded as applied.
    /// Whoever grants them must set that flag, or they would be due again.
    /// </summary>
    bool ShouldAwardAddtionalBingoBoardFreeRetroactiveDaubs();
}

/// <summary>
/// Supplies the base class with the switch, configs and progression of the first kind. It keeps the
/// inherited count of one card while an event runs.
/// </summary>
public sealed class BingoEventManager(
    IEventHubFeatureConfig hubConfig, IBingoSyncDataService syncData, IEndOfWorldManager endOfWorldManager, ILorvaneApp lorvaneApp, IGameModeManager gameModes)
    : BaseBingoEventManager(syncData, endOfWorldManager, lorvaneApp, gameModes), IBingoEventManager
{
    protected override string Version => "";

    protected override bool IsEnabled => hubConfig.IsBingoEventEnabled();

    protected override IEnumerable<IBaseBingoEventHubConfig> Configs => hubConfig.GetBingoEventOptInConfigs();

    /// <summary>
    /// Looked up on use instead of taken in the constructor: a progression controller needs an
    /// event manager for its own construction, so each would otherwise wait for the other.
    /// </summary>
    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoProgressionController>();

    protected override FtueType ThreePanelFtueType => FtueType.FTUE_BINGO;

    /// <summary>For the conditions of invitations.</summary>
    public static bool IS_ELIGIBLE_FOR_DIPS_SHOW(string eventId) => MayJoin(Services.Of<IBingoEventManager>(), eventId);

    /// <summary>
    /// The cast lets null through but throws for a config of another kind, so Configs must yield
    /// nothing except IBingoEventHubConfig.
    /// </summary>
    public IBingoEventHubConfig? GetCurrentEventOptinConfigFromEventId(string? eventId) => (IBingoEventHubConfig?)FindConfig(eventId);

    public IBingoEventHubConfig? GetCurrentEventOptinConfigFromDipsId(string? dipsCampaignId) => (IBingoEventHubConfig?)FindInvitedBy(dipsCampaignId);
}

/// <summary>
/// Differs from the first kind in its configs and in having several cards, whose number depends on
/// the config and on a purchase recorded in syncData.
/// </summary>
public sealed class BingoV2EventManager(
    IEventHubFeatureConfig hubConfig, IBingoV2SyncDataService syncData, IEndOfWorldManager endOfWorldManager, ILorvaneApp lorvaneApp, IGameModeManager gameModes)
    : BaseBingoEventManager(syncData, endOfWorldManager, lorvaneApp, gameModes), IBingoV2EventManager
{
    /// <summary>
    /// Goes into the error messages of the base class, where it tells the two kinds apart.
    /// </summary>
    protected override string Version => "V2";

    protected override bool IsEnabled => hubConfig.IsBingoV2EventEnabled();

    protected override IEnumerable<IBaseBingoEventHubConfig> Configs => hubConfig.GetBingoV2EventOptInConfigs();

    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoV2ProgressionController>();

    protected override FtueType ThreePanelFtueType => FtueType.FTUE_BINGOV2;

    /// <summary>For the conditions of invitations. The first kind takes all levels, so this one waits for its end.</summary>
    public static bool IS_ELIGIBLE_FOR_DIPS_SHOW(string eventId) =>
        MayJoin(Services.Of<IBingoV2EventManager>(), eventId) && !BingoSyncDataService.Inst.IsCurrentEventEligibleForProgression();

    /// <summary>
    /// As in the first kind, the cast relies on Configs holding records of this kind alone.
    /// </summary>
    public IBingoV2EventHubConfig? GetCurrentEventOptinConfigFromEventId(string? eventId) => (IBingoV2EventHubConfig?)FindConfig(eventId);

    public IBingoV2EventHubConfig? GetCurrentEventOptinConfigFromDipsId(string? dipsCampaignId) => (IBingoV2EventHubConfig?)FindInvitedBy(dipsCampaignId);

    public bool ShouldAwardAddtionalBingoBoardFreeRetroactiveDaubs() =>
        syncData is { AdditionalBingoBoardPurchased: true, AdditionalBingoBoardRetroactiveDaubsApplied: false };

    /// <summary>Who buys more cards gets as many again.</summary>
    public override int GetNumBingoCards() =>
        (CurrentConfig as IBingoV2EventHubConfig)?.NumCards * (syncData.AdditionalBingoBoardPurchased ? 2 : 1) ?? 0;
}
