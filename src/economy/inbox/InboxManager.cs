/*
 * Owns one manager for each family of messages and drives their refreshes. Load starts the
 * families and counts the answers it waits for in _loadProcess, while CheckLoadingDone watches
 * that count, gives up after LongestRefresh and then tells the caller. The number in refreshes
 * marks each load, so that answers to an abandoned one are ignored. Changes in the families only
 * set _isDirty; a loop of its own turns that into OnInboxUpdated. That loop and the periodic
 * refresh run only after StartAutoRefresh.
 */
using System.Collections;

/// <summary>
/// All that waits for the player: it has each family look for its own, puts their lists together, and tells at most once a second that
/// something changed.
/// </summary>
public partial class InboxManager : IDisposable
{
    private const int MostMessages = 1000;
    private const float CheckInterval = 1;
    private const float LongestRefresh = 30;

    private bool _isDirty;
    /// <summary>
    /// Counted answers still due for the current load; zero means that nothing is loading and a new
    /// load may start.
    /// </summary>
    private int _loadProcess;
    /// <summary>
    /// Goes up when a load starts and again when one is given up, so a number kept from before
    /// either no longer matches.
    /// </summary>
    private int refreshes;
    private CoroutineHandle? _autoRefreshCoro;
    private CoroutineHandle? _triggerEventWhenDirtyCoro;

    public InboxManager()
    {
        // MsgMgr exists already, because property initializers run before the constructor's body.
        GiftMgr = new InboxGiftMgr(MsgMgr);
        PurchaseMsgMgr = new InboxPurchaseMsgMgr(MsgMgr);
        WebStoreDailyGiftMsgMgr = new InboxWebStoreDailyGiftMsgMgr(MsgMgr);
        WebStoreFirstTimeGiftMsgMgr = new InboxWebStoreFirstTimeGiftMsgMgr(MsgMgr);
        WebStoreDipRewardMsgMgr = new InboxWebStoreDipRewardMsgMgr(MsgMgr);
        WebStoreZuvsBountyRewardMsgMgr = new InboxWebStoreZuvsBountyRewardMsgMgr(MsgMgr);
        WebstoreBOGORewardMsgMgr = new InboxWebstoreBOGORewardMsgMgr(MsgMgr);
        WebStoreWaterfallRewardMsgMgr = new InboxWebStoreWaterfallRewardMsgMgr(MsgMgr);
        WebStoreClubGiftBonusMsgMgr = new InboxWebStoreClubGiftBonusMsgMgr(MsgMgr);
        WebStoreAnimalSanctuaryPurchaseMsgMgr = new InboxWebStoreAnimalSanctuaryPurchaseMsgMgr(MsgMgr);
        ClubSeasonalEventMessageMgr = new InboxClubSeasonalEventMessageManager(Services.Of<IClubSeasonalEventManager>(), ClubsOperationManager.Inst,
            Services.Of<IClubSeasonalEventLeaderboardPlayerRankings>(), Services.Of<IClubsCachedDataCenter>());
        // Has to come last: it subscribes to the managers created above, and a null one would
        // throw.
        ListenToFamilies();
    }

    public event Action? OnInboxUpdated;

    public static InboxManager Inst => Locator.Inst.GetRequiredService<InboxManager>();

    public InboxClubLbMsgMgr ClubLbMgr { get; } = new();

    public InboxPendingIapMgr PendingIapMgr { get; } = new();

    public InboxMsgMgr MsgMgr { get; } = new();

    public InboxNewsMgr NewsMgr { get; } = new();

    public InboxGiftMgr GiftMgr { get; }

    public InboxDailyRewardMgr DailyRewardMgr { get; } = new();

    public RankedRewardManager RankedEventMgr { get; } = new();

    public InboxClubSeasonalEventMessageManager ClubSeasonalEventMessageMgr { get; }

    public InboxClubRecommendationMsgMgr ClubRecommendationMsgMgr { get; } = new();

    public InboxClubRecommendationInviteMsgMgr ClubRecommendationInviteMsgMgr { get; } = new();

    public InboxPurchaseMsgMgr PurchaseMsgMgr { get; }

    public InboxWebStoreDailyGiftMsgMgr WebStoreDailyGiftMsgMgr { get; }

    public InboxWebStoreFirstTimeGiftMsgMgr WebStoreFirstTimeGiftMsgMgr { get; }

    public InboxWebStoreDipRewardMsgMgr WebStoreDipRewardMsgMgr { get; }

    public InboxWebStoreZuvsBountyRewardMsgMgr WebStoreZuvsBountyRewardMsgMgr { get; }

    public InboxWebstoreBOGORewardMsgMgr WebstoreBOGORewardMsgMgr { get; }

    public InboxWebStoreWaterfallRewardMsgMgr WebStoreWaterfallRewardMsgMgr { get; }

    public InboxWebStoreClubGiftBonusMsgMgr WebStoreClubGiftBonusMsgMgr { get; }

    public InboxWebStoreAnimalSanctuaryPurchaseMsgMgr WebStoreAnimalSanctuaryPurchaseMsgMgr { get; }

    public bool IsLoading => _loadProcess > 0;

    /// <summary>How many refreshes have begun: lists of another one hold other models.</summary>
    public int Refreshes => refreshes;

    public void Refresh() => RefreshWithCallback(null);

    /// <summary>The callback hears false if all ended before this returned, as it does without a network.</summary>
    public void RefreshWithCallback(Action<bool>? callback)
    {
        // While a load is running no second one starts; the caller just waits for the running one.
        if (!IsLoading)
            Load();
        // IsLoading and refreshes are read after Load, so they describe the load just started or
        // joined.
        UpdateMgr.Inst.StartSequence(CheckLoadingDone(IsLoading, callback, refreshes));
    }

    /// <summary>From then on the inbox looks by itself for what is new.</summary>
    public void StartAutoRefresh()
    {
        // Call this once: a second call would start two more loops and overwrite the handles by
        // which Dispose stops the first two.
        _autoRefreshCoro = UpdateMgr.Inst.StartSequence(DoAutoRefresh());
        _triggerEventWhenDirtyCoro = UpdateMgr.Inst.StartSequence(DoTriggerEventWhenDirty());
    }

    public void MarkDirty(object? msg) => _isDirty = true;

    public void MarkDoneLoading() => _loadProcess--;

    public void Dispose()
    {
        _autoRefreshCoro?.Stop();
        _triggerEventWhenDirtyCoro?.Stop();
        GC.SuppressFinalize(this);
    }

    private void Load()
    {
        // Raised before the first CountedLoad, since each callback remembers the number it finds.
        refreshes++;
        var isEventHubOn = Services.Of<IEventHubFeatureConfig>().IsEnabled();
        // Must equal the number of CountedLoad calls below, and be set before them, because a
        // family may answer before its call returns. With the event hub on, ranked rewards are not
        // checked here, which leaves two.
        _loadProcess = isEventHubOn ? 2 : 3;
        DailyRewardMgr.GetDailyRewards(CountedLoad());
        MsgMgr.GetInboxMsg(CountedLoad(), MostMessages);
        if (!isEventHubOn)
            RankedEventMgr.CheckRewards(CountedLoad());
        // From here on nothing is counted: these families report through their events, and loading
        // may end before they do.
        ClubLbMgr.CheckClubLbMsg();
        PendingIapMgr.GetPendingPurchaseMsg();
        NewsMgr.GetNews();
        GiftMgr.GetGifts(AwaitPerkCelebration());
        if (ShowInviteOldClubMatesFeatureOn())
            ClubRecommendationInviteMsgMgr.CheckForInvite();
        ClubSeasonalEventMessageMgr.CheckForEventEndMessages();
    }

    /// <summary>Whoever reports twice, or after his refresh was given up, counts for nothing.</summary>
    private Action CountedLoad()
    {
        // Each callback has an isDone of its own, so a family that reports twice takes the count
        // from 3 to 2 and no further.
        var (refresh, isDone) = (refreshes, false);
        return () =>
        {
            if (isDone || refresh != refreshes)
                return;
            isDone = true;
            MarkDoneLoading();
        };
    }

    /// <summary>
    /// The success value was fixed when the wait began, so after a timeout the callback still hears
    /// true.
    /// </summary>
    private IEnumerator CheckLoadingDone(bool success, Action<bool>? callback, int refresh)
    {
        // The number is compared as well because several callers can wait for one load: once the
        // first of them gives up, the others stop too.
        for (var waited = 0f; IsLoading && refresh == refreshes; waited += CheckInterval)
        {
            if (waited >= LongestRefresh)
            {
                // Zero lets the next refresh load again, and the raised number makes CountedLoad
                // drop answers that still arrive for this one.
                HOKU.Warn("A part of the inbox did not answer", HOKU.Topic.INBOX);
                (_loadProcess, refreshes) = (0, refreshes + 1);
                break;
            }
            yield return CheckInterval;
        }
        callback?.Invoke(success);
    }

    private IEnumerator DoAutoRefresh()
    {
        // Looks every 10 seconds until the barrier is at least 1 second past, then refreshes every
        // 180.
        while (Services.Of<IBarrierService>().SecondsAfterBarrier < AutoRefreshUpdatePeriods.Dependencies)
            yield return AutoRefreshUpdatePeriods.StartCheck;
        while (true)
        {
            Refresh();
            yield return AutoRefreshUpdatePeriods.Cooldown;
        }
    }

    private IEnumerator DoTriggerEventWhenDirty()
    {
        while (true)
        {
            yield return CheckInterval;
            if (!_isDirty)
                continue;
            // Cleared before the event, so a change that a listener causes is kept for the next
            // round.
            _isDirty = false;
            OnInboxUpdated?.Invoke();
        }
    }

    /// <summary>In seconds.</summary>
    public static class AutoRefreshUpdatePeriods
    {
        public static readonly float Dependencies = 1;
        public static readonly float StartCheck = 10;
        public static readonly float Cooldown = 180;
    }
}
