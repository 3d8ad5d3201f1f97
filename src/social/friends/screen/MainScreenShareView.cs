/*
 * Runs the coin page, where the player asks friends for coins, helps those who ask, and collects
 * what was sent. Refresh, called by the base class on each update, rebuilds the rows and reveals
 * the content. Between updates OnStep keeps the ask button and the notices right, since waiting
 * time runs down and rows leave by themselves. Neither step does anything until the friends are
 * known and no update is running.
 */
using System.Globalization;

/// <summary>Coins among friends: the player asks, helps, and takes what has come.</summary>
public class MainScreenShareView : FriendSectionView
{
    private const int MinutesInAnHour = 60;

    public GameObject? CollectCoinsPrefab;
    public RectTransform? CollectCoinsContent;
    public GameObject? HelpFriendPrefab;
    public RectTransform? HelpFriendsContent;
    public GameObject? PostLoadUI;
    public BetterButton? AskButton;
    public Label? AskButtonText;

    /// <summary>Stands over the button while coins wait: they are taken first.</summary>
    public GameObject? CannotAskBubbleButton;
    public GameObject? NoSharesInfo;
    public GameObject? NoFriendsInfo;
    public GameObject? NoCollectsInfo;
    public Label? AskHelpText;

    /// <summary>
    /// No real waiting time is -1, so the first call of UpdateAskButton writes the texts.
    /// </summary>
    private int _lastUnavailableMinutes = -1;

    protected override string NewsKey => FriendCenterNotificationsModel.COIN_SHARING_KEY;

    private static IFriendCenterCoinSharingTracker CoinSharing => Locator.Inst.GetRequiredService<IFriendCenterCoinSharingTracker>();

    private static IFriendCenterCoinShareConfig Config => Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>();

    /// <summary>Wired to the button that asks friends.</summary>
    public void OnAskClicked()
    {
        Analytics.SendAskForHelpEvent();
        // The tracker is told before the request goes out, so UpdateAskButton below can show the
        // new state without waiting for the answer. Goal progress does wait for it.
        CoinSharing.CoinsRequested();
        new FriendCenterCoinRequest().SendRequest(static isHeard =>
        {
            if (isHeard)
                PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.ASK_FOR_HELP, 1);
        });
        UpdateAskButton();
    }

    protected override void OnEnabled()
    {
        Analytics.SendMainUiShowEvent(FriendCenterAnalytics.MAIN_UI_SHARE_SECTION, "");
        // Must come before the base call: if that led to a Refresh at once, hiding afterwards
        // would cover the content just revealed.
        if (Updater.IsUpdating() || !Friends.IsTold)
            PostLoadUI!.SetActive(false);
        base.OnEnabled();
    }

    protected override void OnStep()
    {
        if (Updater.IsUpdating() || !Friends.IsTold)
            return;
        UpdateAskButton();
        ShowEmptiness();
    }

    protected override void Refresh()
    {
        Clear(CollectCoinsContent!);
        Clear(HelpFriendsContent!);
        var (collects, needs) = (CoinSharing.UnclaimedFriendHelps, CoinSharing.FriendsInNeedOfHelp);
        // All gifts share a single row, and its Init needs at least one, hence the check. Friends
        // in need get a row each.
        if (collects.Count > 0)
            Add<FriendCenterCoinCollectView>(CollectCoinsPrefab!, CollectCoinsContent!).Init();
        foreach (var friend in needs)
            Add<FriendCenterCoinHelpView>(HelpFriendPrefab!, HelpFriendsContent!).Init(friend);
        PostLoadUI!.SetActive(true);
        UpdateAskButton();
    }

    /// <summary>
    /// 45 gives "45m", 120 gives "2h" and 135 gives "2h 15m". The arm for zero hours comes first,
    /// so 0 would give "0m"; the caller has its own text for that.
    /// </summary>
    private static string TimeText(int minutes) => (minutes / MinutesInAnHour, minutes % MinutesInAnHour) switch
    {
        (0, var rest) => $"{rest}m",
        (var hours, 0) => $"{hours}h",
        var (hours, rest) => $"{hours}h {rest}m",
    };

    /// <summary>Also once the last gift or friend in need has gone.</summary>
    private void ShowEmptiness()
    {
        var hasFriends = Friends.GetConfirmedFriends().Count > 0;
        // Without friends only the notice about friends explains the lack of gifts, so this one
        // stays away.
        NoCollectsInfo!.SetActive(CollectCoinsContent!.ChildCount == 0 && hasFriends);
        NoSharesInfo!.SetActive(HelpFriendsContent!.ChildCount == 0);
        NoFriendsInfo!.SetActive(!hasFriends);
    }

    private void UpdateAskButton()
    {
        var minutes = CoinSharing.CanRequestCoins() ? 0 : CoinSharing.GetMinutesUntilRequestAvailable();
        // With no wait left and two gifts unclaimed, the bubble shows and the button is off. With
        // 90 minutes left there is no bubble, and the button reads "1h 30m". It is on only with no
        // wait, no gifts and at least one friend.
        var mustCollect = minutes == 0 && CoinSharing.UnclaimedFriendHelps.Count > 0;
        CannotAskBubbleButton!.SetActive(mustCollect);
        var canAsk = minutes == 0 && !mustCollect && Friends.GetConfirmedFriends().Count > 0;
        // Called on every step, so the button is touched only when its state really changes.
        if (AskButton!.Interactable != canAsk)
            (canAsk ? (Action)AskButton.EnableButton : AskButton.DisableButton)();
        // Both texts are rewritten only when the minutes change, which spares formatting on each
        // step. A text that depends on anything else must be set above this line.
        if (minutes == _lastUnavailableMinutes)
            return;
        _lastUnavailableMinutes = minutes;
        AskHelpText!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_request_coins_help"), Config.NumHelpsPerRequest);
        AskButtonText!.Text = minutes == 0 ? Text.Inst.TranslateIfContains("fc_request_coins")
            : string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_request_coins_time"), TimeText(minutes));
    }
}
