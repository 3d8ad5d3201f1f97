/*
 * Answers questions about the running bingo and holds what its last level left behind. The event
 * id kept by syncData leads through CurrentConfig to a record from Configs, and counts, icon and
 * status text are worked out from that record on each call. Derived classes supply the configs,
 * the on/off switch and the progression for their kind of bingo. The progression controller writes
 * the result of a level for each card into BingoCardClearedCellIndex and the failed-match array,
 * and both stay in memory until overwritten or reset.
 */
using System.Globalization;

/// <inheritdoc cref="IBaseBingoEventManager"/>
public abstract partial class BaseBingoEventManager(
    IBaseBingoSyncDataService syncData, IEndOfWorldManager endOfWorldManager, ILorvaneApp lorvaneApp, IGameModeManager gameModes) : IBaseBingoEventManager
{
    private const string HUD_STATUS_PROGRESSS_KEY = "bingo_event_hud_more";
    private const string HUD_STATUS_COLLECT_KEY = "collect_text";
    private const int BINGO_MAX_CARDS = 4;
    private const float BINGO_PROGRESS_SEQUENCE_DURATION = 4;

    /// <summary>
    /// Indexed by card, so an index must lie in 0 to 3. GetNumBingoCards must not exceed
    /// BINGO_MAX_CARDS, or the loop that reports a level would write past the end of this array and
    /// of BingoCardClearedCellIndex.
    /// </summary>
    private readonly LastCardFailedMatchData?[] _lastCardFailedMatchData = new LastCardFailedMatchData?[BINGO_MAX_CARDS];

    public int[] BingoCardClearedCellIndex { get; set; } = [.. Enumerable.Repeat(-1, BINGO_MAX_CARDS)];

    public float BingoProgressSequenceDuration => BINGO_PROGRESS_SEQUENCE_DURATION;

    /// <summary>
    /// Searched afresh on each read, so it follows a change of the current event at once. It is
    /// null while no event runs, and also when the stored id is no longer among Configs, which logs
    /// an error on each read.
    /// </summary>
    public IBaseBingoEventHubConfig? CurrentConfig => FindConfig(syncData.GetCurrentEventId);

    /// <summary>As it stands in the names of classes.</summary>
    protected abstract string Version { get; }

    protected abstract bool IsEnabled { get; }

    protected abstract IEnumerable<IBaseBingoEventHubConfig> Configs { get; }

    protected abstract IBaseBingoProgressionController Progression { get; }

    protected abstract FtueType ThreePanelFtueType { get; }

    /// <summary>For the conditions of offers.</summary>
    public static bool IS_ELIGIBLE_FOR_DIPS_OFFER_SHOW(string eventId) =>
        Services.Of<IEventHubFeatureConfig>().IsBingoEventEnabled() && BingoSyncDataService.Inst.HasCurrentActiveEventForConfig(eventId);

    public LastCardFailedMatchData? GetfailedMatchCardData(int bingoCardIndex) => _lastCardFailedMatchData[bingoCardIndex];

    public void SetfailedMatchCardData(LastCardFailedMatchData card, int bingoCardIndex) => _lastCardFailedMatchData[bingoCardIndex] = card;

    public void ResetFailedMatchCardData(int bingoCardIndex) => _lastCardFailedMatchData[bingoCardIndex] = null;

    public void ShowThreePanelFtue() =>
        BottomHudFtueUIController.LoadAndCall(dialog => dialog.OrNull()?.InitializeFtueAndShow(ThreePanelFtueType, false, null), true, true);

    public int GetBingoCardCellCount() => CurrentConfig is { } config ? config.NumRows * config.NumColumns : 0;

    /// <summary>
    /// Zero without a config makes the loops over cards do nothing, so their callers need no check
    /// of their own.
    /// </summary>
    public virtual int GetNumBingoCards() => CurrentConfig == null ? 0 : 1;

    public int GetCurrentEventTotalRewardCount() => CurrentConfig?.GetTotalRewardsCount() ?? 0;

    public string? GetEventIconUrlForActiveEvent() => CurrentConfig?.IconImageUrl;

    public IBaseBingoEventHubConfig? FindInvitedBy(string? dipsCampaignId) => Find(
        dipsCampaignId, config => config.InvitationCampaignId == dipsCampaignId, "GetCurrentEventOptinConfigFromDipsId => No bingo config found for dips campaign ");

    public string GetEventEndTime(IBaseBingoEventHubConfig configData)
    {
        // A duration counts from the moment of this call, so a second call gives a later end; the
        // result has to be kept when the event starts. Without a duration the end date of the
        // invitation is passed on as it is written there.
        if (configData.ExpirationDurationInHours > 0)
            return CurrentTime.Now().AddHours(configData.ExpirationDurationInHours).ToString(CultureInfo.InvariantCulture);
        if (AnnouncementCfgCollection.Inst?.GetAnnouncementCfgById(configData.InvitationCampaignId) is { } invitation)
            return invitation.timerEndDate;
        HOKU.Error($"Bingo{Version}EventCardController => ActivateNewBingo{Version}Event=> Failed to find Announcement DIPS for => ", HOKU.Topic.EVENT_HUB, configData.Id);
        return "";
    }

    public string GetStatusForEventHud()
    {
        // A waiting reward comes before the count of remaining ones. With 5 rewards and
        // NextRewardIndex 2 the text gets "3"; from index 5 on it is empty.
        if (Progression.IsRewardReadyToCollect())
            return Text.Inst.TranslateIfContains(HUD_STATUS_COLLECT_KEY);
        var left = GetCurrentEventTotalRewardCount() - syncData.NextRewardIndex;
        return left < 1 ? "" : Text.Inst.TranslateIfContains(HUD_STATUS_PROGRESSS_KEY, [$"{left}"]);
    }

    /// <summary>
    /// A missing onboarding config does not prevent joining, since null differs from true. The
    /// event must be configured and in its time window, no other may be running, and this one must
    /// not have begun already.
    /// </summary>
    protected static bool MayJoin(IBaseBingoEventManager manager, string eventId) =>
        LorvaneOnboardingConfig.Inst?.ShouldHideNoEventCardForEventCenterMainUI() != true && manager is BaseBingoEventManager { IsEnabled: true } bingo
        && bingo.Configs.Any(config => config.Id == eventId && config.IsInTimeWindow()) && !bingo.HasEvent && !bingo.HasBegun(eventId);

    protected IBaseBingoEventHubConfig? FindConfig(string? eventId) =>
        Find(eventId, config => config.Id == eventId, "GetCurrentEventOptinConfigFromEventId => No bingo config found for event ");

    private IBaseBingoEventHubConfig? Find(string? id, Func<IBaseBingoEventHubConfig, bool> isMeant, string complaint)
    {
        // No id is the normal state without an event, so it passes silently. It also keeps a null
        // id from matching a config whose InvitationCampaignId is null.
        if (string.IsNullOrEmpty(id))
            return null;
        var found = Configs.FirstOrDefault(isMeant);
        if (found == null)
            HOKU.Error($" Bingo{Version}EventMgr => {complaint}", HOKU.Topic.BINGO, id);
        return found;
    }

    /// <summary>The last card of a level, if it found no cell.</summary>
    public sealed class LastCardFailedMatchData(Card.ColorType color, Card.FaceValue faceValue, Card.CardType? specialType = null)
    {
        public readonly Card.ColorType color = color;
        public readonly Card.FaceValue faceValue = faceValue;

        /// <summary>Sharks, crystals, eggs and jokers have no value of their own.</summary>
        public readonly Card.CardType? specialType = specialType;

        /// <summary>
        /// For special cards and jokers Black and Ace merely fill the fields, so readers must look
        /// at specialType before they use colour or value. It is null for ordinary cards.
        /// </summary>
        public static LastCardFailedMatchData Of(Card card) =>
            card.IsCardTypeHazardOrOtherSpecialType() || card.faceValue == Card.FaceValue.Joker ? new(Card.ColorType.Black, Card.FaceValue.Ace, card.cardType) : new(card.GetCardColorType(), card.faceValue);
    }
}
