/*
 * Turns what a player does around friend referrals into UI events for the analytics service. Most
 * methods go through Send, which puts the shared action name in front and fills unused places with
 * empty text or 0. The two invite clicks from other screens bypass it, because they are sent under
 * the action of the screen they happen on.
 */
using System.Globalization;

public interface IFriendReferralAnalytics
{
    void SendShowMainView(MainViewOpenSource source);

    void SendFreeCoinsInviteClicked();

    void SendFriendCenterInviteClicked();

    void SendInfoButtonClicked();

    void SendExitButtonClicked();

    void SendShareClicked();

    void SendMeterFilled(int currentMeter, int currentTier, int totalReferrals);

    void SendCollectButtonClicked(int currentMeter, int currentTier, string? rewardID, string rewardLevelID, string totalReferrals);

    void SendCollectOKButtonClicked(int currentMeter, int currentTier, string? rewardID, string rewardLevelID, string totalReferrals);

    void SendAskForCoinsFTUEShowed();

    void SendUserHasPendingRewards(int rewardsPending);
}

/// <summary>
/// The names themselves are sent as text by SendShowMainView, so renaming a member changes the
/// reported value.
/// </summary>
public enum MainViewOpenSource
{
    free_coins_hud = 0,
    friend_center = 1,
    inbox = 2,
}

public sealed class FriendReferralAnalytics(ILorvaneAnalyticsV2Service analytics) : IFriendReferralAnalytics
{
    private const string FRIEND_REFERRAL_ACTION = "friend_referral";

    /// <summary>
    /// The source goes into the last text place; the two before it stay empty.
    /// </summary>
    public void SendShowMainView(MainViewOpenSource source) => Send("main_ui_show", last: source.ToString());

    public void SendFreeCoinsInviteClicked() => analytics.SendUIEvent("free_coins_hud", "invite_friends_btn_clicked");

    public void SendFriendCenterInviteClicked() => analytics.SendUIEvent(FriendCenterAnalytics.MAIN_UI_ACTION, "invite_btn_click");

    public void SendInfoButtonClicked() => Send("info_btn_click");

    public void SendExitButtonClicked() => Send("exit_btn_click");

    public void SendShareClicked() => Send("share_clicked");

    /// <summary>
    /// Here the total of referrals goes first among the texts. A meter of 3 in tier 1 with 8
    /// referrals sends "8", two empty texts, then 3 and 1.
    /// </summary>
    public void SendMeterFilled(int currentMeter, int currentTier, int totalReferrals) =>
        Send("meter_fill", totalReferrals.ToString(CultureInfo.InvariantCulture), number: currentMeter, second: currentTier);

    /// <summary>
    /// Here the total goes last, after the two reward ids. A null rewardID is passed on as null,
    /// since the default applies only to an argument left out.
    /// </summary>
    public void SendCollectButtonClicked(int currentMeter, int currentTier, string? rewardID, string rewardLevelID, string totalReferrals) =>
        Send("collect_btn_click", rewardID, rewardLevelID, totalReferrals, currentMeter, currentTier);

    public void SendCollectOKButtonClicked(int currentMeter, int currentTier, string? rewardID, string rewardLevelID, string totalReferrals) =>
        Send("collect_ok_click", rewardID, rewardLevelID, totalReferrals, currentMeter, currentTier);

    public void SendAskForCoinsFTUEShowed() => Send("ask_for_coins_ftue", "show");

    public void SendUserHasPendingRewards(int rewardsPending) => Send("rewards_pending", number: rewardsPending);

    private void Send(string what, string? first = "", string middle = "", string last = "", int number = 0, int second = 0) =>
        analytics.SendUIEvent(FRIEND_REFERRAL_ACTION, what, first, middle, last, number, second);
}
