public interface IFriendCenterAnalytics
{
    /// <summary>Told with the next screen that shows.</summary>
    void OpenedFrom(string source);

    void SendMainUiShowEvent(string sectionName, string tabName);

    void SendMainUiClosedEvent();

    void SendMainUiMoreInfoEvent();

    void SendHideSuggestedFriendEvent(string targetTuid);

    void SendCanceledInviteSentEvent(string targetTuid);

    void SendInviteReceivedResponseEvent(string targetTuid, bool didAccept);

    void SendInviteFriendEvent(string targetTuid, string source);

    void SendRemoveFriendEvent(string targetTuid);

    void SendInviteFriendFailedEvent(string targetTuid, string reason);

    void SendChangeRequestFinishedEvent(string targetTuid, string change, bool success, string errorCode);

    void SendCoinCollectButtonShownEvent(int collectAmount);

    void SendCoinsCollectButtonClickedEvent(int collectAmount, string phase, bool success);

    void SendFriendHelpedEvent(string targetTuid);

    void SendAskForHelpEvent();

    void SendHelpShownEvent(string targetTuid);

    void SendCoinCollectEvent(int coinAmount);

    void SendAddPlayerToCoOpChallengeClosedEvent();

    void SendCoOpChallengeAddPlayer(string playerId, string challengeId);

    void SendNotificationsModelErrorEvent();
}

public sealed class FriendCenterAnalytics : IFriendCenterAnalytics
{
    public const string MAIN_UI_ACTION = "fc_main_ui";
    public const string SOCIAL_ACTION = "fc_social";
    public const string MAIN_UI_FRIENDS_SECTION = "friends";
    public const string MAIN_UI_SHARE_SECTION = "share";
    public const string MAIN_UI_CHALLENGES_SECTION = "challenges";
    public const string MAIN_UI_FRIENDS_TAB = "friends";
    public const string MAIN_UI_SUGGESTED_TAB = "suggested";
    public const string MAIN_UI_INVITES_TAB = "invites";
    public const string INVITE_SOURCE_VEXO = "vexo_menu";
    public const string INVITE_SOURCE_SUGGESTED = "suggested";
    public const string INVITE_SOURCE_CLUB_BUBBLE = "club_bubble";
    public const string INVITE_SOURCE_LB_BUBBLE = "lb_bubble";
    public const string INVITE_FAILED_MAX_FRIENDS = "max_friends";
    public const string INVITE_FAILED_MAX_INVITES = "max_invites";
    public const string COLLECT_CLICKED_START_PHASE = "start";
    public const string COLLECT_CLICKED_FINISH_PHASE = "finish";
    public const string COLLECT_CLICKED_PLAYER_PHASE = "player_updated";

    private string openedFromSource = "";

    private static string NewId => Guid.NewGuid().ToString();

    private static string Player => PlayerData.GetPlayerData().userId ?? "";

    public void OpenedFrom(string source) => openedFromSource = source;

    public void SendMainUiShowEvent(string sectionName, string tabName)
    {
        Screen("show", sectionName, tabName, openedFromSource, Locator.Inst.GetRequiredService<IFriendshipTracker>().GetConfirmedFriendIds().Count);
        openedFromSource = "";
    }

    public void SendMainUiClosedEvent() => Screen("close");

    public void SendMainUiMoreInfoEvent() => Screen("question_mark_click");

    public void SendHideSuggestedFriendEvent(string targetTuid) => Screen("hide_suggested", targetTuid);

    public void SendCanceledInviteSentEvent(string targetTuid) => Screen("cancel_request_sent", targetTuid);

    public void SendInviteReceivedResponseEvent(string targetTuid, bool didAccept) => Screen(didAccept ? "accept_request" : "reject_request", targetTuid);

    public void SendInviteFriendEvent(string targetTuid, string source) => Social("request_sent", targetTuid, source);

    public void SendRemoveFriendEvent(string targetTuid) => Screen("remove_friend", targetTuid);

    public void SendInviteFriendFailedEvent(string targetTuid, string reason) => Social("request_failed", targetTuid, reason);

    public void SendChangeRequestFinishedEvent(string targetTuid, string change, bool success, string errorCode) =>
        Social("change_request_finished", targetTuid, change, success.ToString(), errorCode);

    public void SendCoinCollectButtonShownEvent(int collectAmount) => Screen("coin_collect_shown", "", NewId, "", collectAmount);

    public void SendCoinsCollectButtonClickedEvent(int collectAmount, string phase, bool success) =>
        Screen("coin_collect_clicked", Player, NewId, phase, collectAmount, success.ToString());

    public void SendFriendHelpedEvent(string targetTuid) => Screen("friend_coin_helped", targetTuid, NewId);

    public void SendAskForHelpEvent() => Screen("ask_for_coin_help", Player, NewId);

    public void SendHelpShownEvent(string targetTuid)
    {
        if (FriendCenterFeatureConfig.Inst is { sendHelpShownAnalytics: true })
            Screen("friend_help_show", targetTuid, NewId);
    }

    public void SendCoinCollectEvent(int coinAmount) =>
        TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new StandardTokenAdjustment(coinAmount, "friend_center_coin_collect"));

    public void SendAddPlayerToCoOpChallengeClosedEvent() => Screen("co_op_add_player_closed");

    public void SendCoOpChallengeAddPlayer(string playerId, string challengeId) => Screen("co_op_add_player", playerId, challengeId);

    public void SendNotificationsModelErrorEvent() => Screen("null_notif_model");

    private static void Screen(string what, string first = "", string second = "", string third = "", int number = 0, string? detail = null) =>
        UIAnalyticHelper.SendLegacyUIEvent(MAIN_UI_ACTION, what, first, second, third, number, attr36: detail);

    private static void Social(string what, string target, string detail, string result = "", string? error = null) =>
        UIAnalyticHelper.SendLegacyUIEvent(SOCIAL_ACTION, what, target, detail, result, attr36: error);
}
