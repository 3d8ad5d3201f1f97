/*
 * Rows for friend requests, received and sent. Init gives each row its screen and the other
 * player's id, which the button handlers need. A handler sends the change, lets the row leave, has
 * the screen update its notices and reports to analytics, without waiting for the server. A
 * refused change is told to the player by the base class.
 */
using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

/// <summary>Somebody who would like to be the player's friend.</summary>
public class InviteReceivedFriendshipEntryView : BaseFriendshipEntryView
{
    private MainScreenInvitesView? _mainScreen;
    private string _targetId = "";

    /// <summary>
    /// The id is taken from the friendship, as a profile that isn't loaded yet has an empty one.
    /// </summary>
    public void Init(MainScreenInvitesView mainScreen, IFriendCenterProfileModel profile, ILorvaneFriendshipModel friendship)
    {
        (_mainScreen, _targetId) = (mainScreen, friendship.GetNonClientUserId());
        InitBasicView(profile);
        BaseView!.CheckToShowNewBadge(friendship.GetLastUpdate(), mainScreen.LastLook);
    }

    /// <summary>Wired to the green tick.</summary>
    public void OnAcceptClicked()
    {
        // Accepting is bound by a limit, rejecting isn't. At the limit nothing is sent and the row
        // stays, so the player can accept later.
        if (new AcceptInviteClientCheck(FriendCenterFeatureConfig.Inst!, Locator.Inst.GetRequiredService<IFriendshipTracker>()).CanAcceptInvites())
            Answer(FriendshipChange.Confirm);
        else
            Alert("fc_accept_limit_title", "fc_accept_limit_body");
    }

    /// <summary>Wired to the red cross.</summary>
    public void OnRemoveClicked() => Answer(FriendshipChange.Reject);

    private void Answer(FriendshipChange change)
    {
        Change(change, _targetId);
        // Also switches off the row's buttons, so a second tap can't send another answer while the
        // row is leaving.
        HideAndDestroy();
        _mainScreen!.UpdateNotices();
        // The last argument is true for an accepted request and false for a rejected one.
        Analytics.SendInviteReceivedResponseEvent(_targetId, change == FriendshipChange.Confirm);
    }
}

/// <summary>Somebody whose answer the player awaits.</summary>
public class InviteSentFriendshipEntryView : BaseFriendshipEntryView
{
    private MainScreenInvitesView? _mainScreen;
    private string _targetId = "";

    /// <summary>
    /// This row gets no friendship, so it has no date to compare and never sets the badge for new
    /// entries.
    /// </summary>
    public void Init(MainScreenInvitesView mainScreen, IFriendCenterProfileModel profile)
    {
        (_mainScreen, _targetId) = (mainScreen, profile.GetId());
        InitBasicView(profile);
    }

    /// <summary>Wired to the red cross.</summary>
    public void OnCancelRequestClicked()
    {
        // Withdraws the player's own request. The steps below don't depend on the outcome.
        Change(FriendshipChange.Cancel, _targetId);
        HideAndDestroy();
        _mainScreen!.UpdateNotices();
        Analytics.SendCanceledInviteSentEvent(_targetId);
    }
}
