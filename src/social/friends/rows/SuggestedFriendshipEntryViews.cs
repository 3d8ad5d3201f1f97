using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

/// <summary>Somebody whom the player may like to know.</summary>
public class SuggestedFriendshipEntryView : BaseFriendshipEntryView
{
    private IFriendCenterProfileModel? _profile;
    private MainScreenSuggestedView? _mainView;
    private IFriendshipTracker? _friendships;

    public void Init(IFriendCenterProfileModel profile, MainScreenSuggestedView mainView)
    {
        (_profile, _mainView) = (profile, mainView);
        InitBasicView(profile);
        _friendships = Locator.Inst.GetRequiredService<IFriendshipTracker>();
        _friendships.Changed += LeaveOnceInvited;
    }

    /// <summary>Wired to the button that invites.</summary>
    public void OnInviteClicked()
    {
        if (FriendInvitation.TrySend(_profile!, FriendCenterAnalytics.INVITE_SOURCE_SUGGESTED))
            OnHideClicked();
    }

    /// <summary>Wired to the cross.</summary>
    public void OnHideClicked()
    {
        HideAndDestroy();
        _mainView!.RemoveSuggestedFriendEntry(_profile!.GetId());
        Analytics.SendHideSuggestedFriendEvent(_profile.GetId());
    }

    protected override void OnDestroyed() => _friendships?.Changed -= LeaveOnceInvited;

    /// <summary>His profile has a button for it, too.</summary>
    private void LeaveOnceInvited()
    {
        if (Locator.Inst.GetRequiredService<IInviteUserClientCheck>().CanSeeInviteButton(_profile!.GetId()))
            return;
        HideAndDestroy();
        _mainView!.RemoveSuggestedFriendEntry(_profile.GetId());
    }
}

/// <summary>Stands before the new people as long as the player has no name.</summary>
public class SuggestedNameChangeEntryView : Component
{
    private const float SecondsToLeave = 1.25f;

    private MainScreenSuggestedView? _mainView;

    public void Init(MainScreenSuggestedView mainView) => _mainView = mainView;

    /// <summary>Wired to the button.</summary>
    public void OnNameChangeClicked()
    {
        Locator.Inst.GetRequiredService<IVexoMenuService>().SpawnVexoMenu(null, PlayerProfileSource.ChangeName);
        _mainView!.ShowContentEmptyStateIfShould(SecondsToLeave);
        Destroy(GameObject);
    }
}

/// <summary>Invites somebody, wherever he is met, and says so.</summary>
internal static class FriendInvitation
{
    /// <summary>False at a limit, of which the player has been told then.</summary>
    public static bool TrySend(IFriendCenterProfileModel profile, string source)
    {
        if (!Locator.Inst.GetRequiredService<IInviteUserClientCheck>().CanInviteUserAndShowAlertIfUnable(profile.GetId()))
            return false;
        BaseFriendshipEntryView.Change(FriendshipChange.Invite, profile.GetId(),
            static () => Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("fc_invite_sent_title", "fc_invite_sent_body"));
        Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().AddProfile(profile);
        Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendInviteFriendEvent(profile.GetId(), source);
        return true;
    }
}
