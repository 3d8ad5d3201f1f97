/*
 * Builds the analytics events of a bingo and sends them through one service. Quest starts most of
 * them with the event, an anonymous-looking GUID from syncData and the reward index; the Add
 * methods then attach details and Send builds the result. In the base class these Add methods
 * return the builder unchanged, so a derived class overrides those for which it has data: the
 * first kind adds goal, filled cells and chain, the second the number of cards.
 */
using System.Globalization;

/// <summary>What the analytics hear of a bingo.</summary>
public interface IBaseBingoEventAnalytics
{
    void SendOptInShowAnalytic(string eventId);

    void SendGoToAnalytic();

    /// <param name="source">"gameplay" or "free_meter".</param>
    void SendProgressAnalytic(string source);

    void SendRewardCollectedAnalytic(string rewardId);

    void SendBingoInGameButtonClickAnalytic();
}

public interface IBingoEventAnalytics : IBaseBingoEventAnalytics;

public interface IBingoV2EventAnalytics : IBaseBingoEventAnalytics
{
    void SendPurchaseClickAnalytic();
}

public abstract class BaseBingoEventAnalytics(ILorvaneAnalyticsV2Service analytics, IBaseBingoSyncDataService syncData, ITimeUtils timeUtils) : IBaseBingoEventAnalytics
{
    private const string QUEST_ACTION = "quest";
    private const string IN_GAME_BTN_ACTION = "bingo_in_game_click";

    /// <summary>
    /// The stored end is read as UTC, and the result turns negative once it has passed. The
    /// invariant culture keeps the decimal point the same on each device.
    /// </summary>
    private string SecondsToEnd =>
        (timeUtils.GetDateTimeFromString(syncData.GetCurrentEventEndTime, TimeUtils.DefaultTimeZone.UTC) - timeUtils.Now).TotalSeconds.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Names the event itself, since the offered one need not be the current one that Quest falls
    /// back on.
    /// </summary>
    public void SendOptInShowAnalytic(string eventId) => Send(AddGoal(Quest("opt_in_show", eventId)));

    public void SendGoToAnalytic() => Send(AddState(AddGoal(Quest("go_to"))).attr39(SecondsToEnd));

    public void SendProgressAnalytic(string source) => Send(AddCards(AddState(AddGoal(Quest("progress")))).attr38(source).attr39(SecondsToEnd));

    /// <summary>
    /// Leaves out goal and filled cells, unlike progress events, and carries the reward's id
    /// instead.
    /// </summary>
    public void SendRewardCollectedAnalytic(string rewardId) => Send(AddCards(AddChain(Quest("reward_collected"))).value_varchar5(rewardId));

    /// <summary>
    /// Not built by Quest, so it carries neither event id nor reward index.
    /// </summary>
    public void SendBingoInGameButtonClickAnalytic() => Send(AddFilled(new UIEventBuilder().action(IN_GAME_BTN_ACTION).value_varchar2("show_dialog")));

    protected void Send(IUIEventBuilder uiEvent) => analytics.SendUIEvent(uiEvent.Build());

    /// <summary>How many stamps the running goal asks for.</summary>
    protected virtual IUIEventBuilder AddGoal(IUIEventBuilder uiEvent) => uiEvent;

    /// <summary>How many stamps the best line has.</summary>
    protected virtual IUIEventBuilder AddFilled(IUIEventBuilder uiEvent) => uiEvent;

    protected virtual IUIEventBuilder AddChain(IUIEventBuilder uiEvent) => uiEvent;

    protected virtual IUIEventBuilder AddCards(IUIEventBuilder uiEvent) => uiEvent;

    private IUIEventBuilder AddState(IUIEventBuilder uiEvent) => AddChain(AddFilled(uiEvent));

    /// <summary>
    /// NextRewardIndex is sent as it is stored, so the first reward appears as "0".
    /// </summary>
    private IUIEventBuilder Quest(string what, string? eventId = null) => new UIEventBuilder().action(QUEST_ACTION).value_varchar2(what)
        .value_varchar3(eventId ?? syncData.GetCurrentEvent()).value_varchar4(syncData.GetGuidForAnalytics(false))
        .value_varchar6(syncData.NextRewardIndex.ToString(CultureInfo.InvariantCulture));
}

public sealed class BingoEventAnalytics(ILorvaneAnalyticsV2Service analytics, IBingoSyncDataService syncData, IBingoProgressionController progression, ITimeUtils timeUtils)
    : BaseBingoEventAnalytics(analytics, syncData, timeUtils), IBingoEventAnalytics
{
    /// <summary>
    /// Empty unless a chain of events is active, its config is found and that config lists the
    /// current bingo. The var pattern matches anything and merely gives the instance a name.
    /// </summary>
    private string ChainId => ChainedEventsSyncService.Inst is var chain && chain.HasCurrentActiveEvent()
        && Services.Of<IEventHubFeatureConfig>().GetChainedEventConfigForId(chain.GetCurrentEventId!)
            ?.GetChainedEventIdIfFoundQuestAsTuple(syncData.GetCurrentEvent()) is (true, var id) ? id : "";

    protected override IUIEventBuilder AddGoal(IUIEventBuilder uiEvent) => uiEvent.value_int2(progression.GetCurrentBingoGoal().NumDaubRequiredForBingo);

    /// <summary>
    /// Counts the filled cells of the best line, free spaces included: two stamps and one free
    /// space give 3. Without a readable board it sends 0.
    /// </summary>
    protected override IUIEventBuilder AddFilled(IUIEventBuilder uiEvent) =>
        uiEvent.value_int(progression.TryLoadBingoCellSyncData() is { } cells ? BingoLines.CountFilled(progression.GetIndiciesOfMostFilledBingoLine(), cells) : 0);

    protected override IUIEventBuilder AddChain(IUIEventBuilder uiEvent) => uiEvent.attr40(ChainId);
}

/// <summary>
/// Overrides AddCards alone, so goal, filled cells and chain are absent from the events of this
/// kind.
/// </summary>
public sealed class BingoV2EventAnalytics(ILorvaneAnalyticsV2Service analytics, IBingoV2EventManager manager, IBingoV2SyncDataService syncData, ITimeUtils timeUtils)
    : BaseBingoEventAnalytics(analytics, syncData, timeUtils), IBingoV2EventAnalytics
{
    private const string BINGO_V2_ACTION = "bingo_v2";

    public void SendPurchaseClickAnalytic()
    {
        // The SKU is null when no config of this kind is running. If no product is found, the
        // currency stays null and the price is sent as 0.
        var sku = (manager.CurrentConfig as IBingoV2EventHubConfig)?.MoreCardsSku;
        var product = IAPProducts.GetProduct(sku);
        Send(new UIEventBuilder().action(BINGO_V2_ACTION).value_varchar2("purchase_click").value_varchar3(manager.CurrentConfig?.Id).value_varchar4(sku)
            .value_varchar5(product?.LocalCurrencyCode).value_int(product?.PriceInCents ?? 0));
    }

    /// <summary>
    /// Includes the cards gained by a purchase, because GetNumBingoCards already counts them.
    /// </summary>
    protected override IUIEventBuilder AddCards(IUIEventBuilder uiEvent) => uiEvent.attr36(manager.GetNumBingoCards().ToString(CultureInfo.InvariantCulture));
}
