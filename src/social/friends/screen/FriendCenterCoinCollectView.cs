/*
 * Shows one row for the coins that wait to be collected and fetches them from the backend. Init
 * fills the row from the tracker's unclaimed helps. A press on the button blocks it and sends the
 * request, whose answer then refreshes the player's record, reports each phase to analytics and
 * either closes the row or asks for a new list. The amount is recomputed from the tracker on every
 * read, so it follows the live list.
 */
using System.Globalization;

/// <summary>The coins that friends have sent, with the faces of those who did.</summary>
public class FriendCenterCoinCollectView : LeavingView
{
    private const string COIN_SOURCE = "fc_coin_collect";

    public Label? MessageText;
    public Label? CoinTotalText;
    public GameObject[] FriendPortraits = [];
    public BetterButton? CollectButton;
    public GameObject? Waiting;

    private static IFriendCenterCoinSharingTracker Sharing => Locator.Inst.GetRequiredService<IFriendCenterCoinSharingTracker>();

    private static IFriendCenterAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendCenterAnalytics>();

    private static int CoinsToCollect => Sharing.UnclaimedFriendHelps.Count * Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().CoinsPerRequest;

    /// <summary>
    /// Needs at least one unclaimed help, since helpers[0] is read unconditionally. With two
    /// helpers the text gets both names; with five it gets the first name and the number 4.
    /// </summary>
    public void Init()
    {
        Analytics.SendCoinCollectButtonShownEvent(CoinsToCollect);
        var profiles = Locator.Inst.GetRequiredService<IFriendCenterProfilesService>();
        var helpers = Sharing.UnclaimedFriendHelps.ConvertAll(profiles.GetProfileForFriendshipModel);
        MessageText!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(helpers.Count switch
        {
            1 => "fc_collect_coins_msg_single", 2 => "fc_collect_coins_msg_double", _ => "fc_collect_coins_msg_multiple",
        }), helpers[0].GetName(), helpers.Count == 2 ? helpers[1].GetName() : helpers.Count - 1);
        CoinTotalText!.Text = CoinsToCollect.Grouped();
        // Zip stops at the shorter side: with more helpers than portraits the rest stay unseen,
        // and spare portraits are left as they were.
        foreach (var (place, helper) in FriendPortraits.Zip(helpers))
        {
            place.SetActive(true);
            FriendPortrait.Show(place.GetComponentInChildren<UserPortraitUIController>(true), helper);
        }
    }

    /// <summary>Wired to the button with the sum.</summary>
    public void OnCollectClicked()
    {
        Analytics.SendCoinsCollectButtonClickedEvent(CoinsToCollect, FriendCenterAnalytics.COLLECT_CLICKED_START_PHASE, true);
        Wait(true);
        new FriendCenterCoinCollectRequest().SendRequest(OnCollectRequestComplete);
    }

    /// <summary>The backend has paid. The record is asked for in any case, as its answer may have been lost.</summary>
    private void OnCollectRequestComplete(bool success)
    {
        // Fixed before CoinsCollected touches the tracker, so that the later callback reports the
        // amount that was asked for.
        var coins = CoinsToCollect;
        Analytics.SendCoinsCollectButtonClickedEvent(coins, FriendCenterAnalytics.COLLECT_CLICKED_FINISH_PHASE, success);
        Locator.Inst.GetRequiredService<IPlayerNetwork>().GetAndHandleErrorDialog(COIN_SOURCE, isFetched =>
        {
            Analytics.SendCoinsCollectButtonClickedEvent(coins, FriendCenterAnalytics.COLLECT_CLICKED_PLAYER_PHASE, isFetched);
            if (!success || !isFetched)
                return;
            Locator.Inst.GetRequiredService<IGenericDialogManager>().ShowTokenFlyOverToBalance(true, true);
            Analytics.SendCoinCollectEvent(coins);
        }, false);
        // The row may be gone when the answer comes. Only its own objects are guarded; the tracker
        // is told either way.
        if (this.Exists())
            Wait(false);
        if (!success)
        {
            // An answer that was lost has paid all the same; the next list knows.
            Locator.Inst.GetRequiredService<IFriendCenterUpdateService>().Update();
            return;
        }
        Sharing.CoinsCollected();
        if (this.Exists())
            HideAndDestroy();
    }

    private void Wait(bool isWaiting)
    {
        Waiting.OrNull()?.SetActive(isWaiting);
        CollectButton!.Interactable = !isWaiting;
    }
}
