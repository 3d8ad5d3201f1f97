using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

/// <summary>Invites the player whose profile is open.</summary>
public class FriendCenterProfileButtonView : Component
{
    /// <summary>Begins inactive.</summary>
    public GameObject? Button;

    private IFriendCenterProfileModel? _profile;

    private static IInviteUserClientCheck InviteCheck => Locator.Inst.GetRequiredService<IInviteUserClientCheck>();

    public void Init(IFriendCenterProfileModel profile)
    {
        _profile = profile;
        Button!.SetActive(FriendCenterFeatureConfig.Inst is { } config && config.ShouldShowUI() && config.IsUnlocked() && InviteCheck.CanSeeInviteButton(profile.GetId()));
    }

    /// <summary>Wired to the button.</summary>
    public void OnClick()
    {
        if (!InviteCheck.CanInviteUserAndShowAlertIfUnable(_profile!.GetId()))
            return;
        new ChangeFriendshipRequest().SendRequest(FriendshipChange.Invite, _profile.GetId(), success =>
        {
            if (success)
            {
                Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendInviteFriendEvent(_profile.GetId(), FriendCenterAnalytics.INVITE_SOURCE_VEXO);
                Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().AddProfile(_profile);
            }
            if (!this.Exists())
                return;
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(success ? "fc_invite_sent_title" : "fc_invite_failed_title",
                success ? "fc_invite_sent_body" : "fc_invite_failed_body");
            if (success)
                Button.OrNull()?.SetActive(false);
        });
    }
}
