/// <summary>Whom the player may invite.</summary>
public interface IInviteUserClientCheck
{
    /// <summary>Neither the player himself nor a friend, nor somebody whose answer is awaited.</summary>
    bool CanSeeInviteButton(string targetTuid);

    bool CanInviteUserAndShowAlertIfUnable(string targetTuid);
}

public sealed class InviteUserClientCheck(IFriendCenterFeatureConfig config, IFriendshipTracker friendshipTracker, IPlayerDataService playerData,
    IGenericDialogManager genericDialog, IFriendCenterAnalytics analytics) : IInviteUserClientCheck
{
    private bool HasMaxFriends => friendshipTracker.GetConfirmedFriendIds().Count >= config.GetMaxFriends();

    private bool HasMaxInvites => friendshipTracker.GetPendingFriendsByOrigin(true).Count
        >= config.GetMaxFriends() + config.GetMaxSentInvitesOverLimit() - friendshipTracker.GetConfirmedFriendIds().Count;

    public bool CanSeeInviteButton(string targetTuid) => targetTuid != playerData.UserId && friendshipTracker.GetFriendshipModelForTuid(targetTuid) == null;

    public bool CanInviteUserAndShowAlertIfUnable(string targetTuid) =>
        CanSeeInviteButton(targetTuid) && !RefuseIf(HasMaxFriends, "fc_accept_limit", FriendCenterAnalytics.INVITE_FAILED_MAX_FRIENDS, targetTuid)
        && !RefuseIf(HasMaxInvites, "fc_invites_sent_limit", FriendCenterAnalytics.INVITE_FAILED_MAX_INVITES, targetTuid);

    private bool RefuseIf(bool isLimitReached, string text, string reason, string targetTuid)
    {
        if (!isLimitReached)
            return false;
        genericDialog.Alert($"{text}_title", $"{text}_body");
        analytics.SendInviteFriendFailedEvent(targetTuid, reason);
        return true;
    }
}

public interface IAcceptInviteClientCheck
{
    bool CanAcceptInvites();
}

public sealed class AcceptInviteClientCheck(IFriendCenterFeatureConfig config, IFriendshipTracker friendshipTracker) : IAcceptInviteClientCheck
{
    public bool CanAcceptInvites() => friendshipTracker.GetConfirmedFriendIds().Count < config.GetMaxFriends();
}
