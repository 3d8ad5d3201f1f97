/*
 * Shows an invite button beside a player's profile and sends the invitation when it is tapped.
 * Init has to come first: it stores the profile that OnClick relies on and decides whether the
 * button is seen. The server's answer then drives the analytics, the profile list, the dialog and
 * the hiding of the button.
 */
using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

/// <summary>Invites the player who is shown beside it.</summary>
public class FriendCenterProfileButtonView : Component
{
    /// <summary>Begins inactive.</summary>
    public GameObject? Button;

    /// <summary>Where the player has met him.</summary>
    public string source = FriendCenterAnalytics.INVITE_SOURCE_VEXO;

    private IFriendCenterProfileModel? _profile;

    private static IInviteUserClientCheck InviteCheck => Locator.Inst.GetRequiredService<IInviteUserClientCheck>();

    public void Init(IFriendCenterProfileModel profile)
    {
        _profile = profile;
        // The button needs a configuration, a visible and unlocked friend centre, and a player who
        // may be offered an invitation. A missing configuration hides it.
        Button!.SetActive(FriendCenterFeatureConfig.Inst is { } config && config.ShouldShowUI() && config.IsUnlocked() && InviteCheck.CanSeeInviteButton(profile.GetId()));
    }

    /// <summary>Wired to the button.</summary>
    public void OnClick()
    {
        // The check itself tells the player why an invitation isn't possible, so no further
        // message is needed here.
        if (!InviteCheck.CanInviteUserAndShowAlertIfUnable(_profile!.GetId()))
            return;
        new ChangeFriendshipRequest().SendRequest(FriendshipChange.Invite, _profile.GetId(), success =>
        {
            if (success)
            {
                Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendInviteFriendEvent(_profile.GetId(), source);
                Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().AddProfile(_profile);
            }
            // The view may be gone when the answer arrives. What concerns the invitation is
            // recorded above regardless; only the dialog and the button depend on the view.
            if (!this.Exists())
                return;
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(success ? "fc_invite_sent_title" : "fc_invite_failed_title",
                success ? "fc_invite_sent_body" : "fc_invite_failed_body");
            if (success)
                Button.OrNull()?.SetActive(false);
        });
    }
}
