/*
 * Shows a confirmed friend's row and carries out the removal. Init fills the row and keeps the
 * friendship, the profile and the screen's controller, on which the later taps depend. A tap hands
 * the row to the bubble launcher as an IConfirmedFriendshipEntryController, and through that
 * interface RemoveFriend is called once the player has agreed.
 */
using System.Globalization;
using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

public interface IConfirmedFriendshipEntryController
{
    void RemoveFriend();
}

/// <summary>A friend. A touch tells more, and lets one say goodbye.</summary>
public class ConfirmedFriendshipEntryView : BaseFriendshipEntryView, IConfirmedFriendshipEntryController
{
    public GameObject? WeeklySharesUI;
    public Label? WeeklySharesText;
    public GameObject? HighestFriendChallengeStreakUI;
    public Label? HighestFriendChallengeStreakText;
    public Label? FriendshipDateText;
    public FriendListItemInfoBubbleLauncher? BubbleLauncher;

    private IMainScreenConfirmedFriendsController? _screenController;
    private ILorvaneFriendshipModel? _friendship;
    private IFriendCenterProfileModel? _profile;

    public void Init(ILorvaneFriendshipModel friendship, IFriendCenterProfileModel profile, IMainScreenConfirmedFriendsController screenController)
    {
        (_friendship, _profile, _screenController) = (friendship, profile, screenController);
        // The flag makes the whole board answer to touch; by default InitBasicView switches that
        // off.
        InitBasicView(profile, true);
        FriendshipDateText!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_confirmed_established"), friendship.GetLastUpdate().Year);
        var sharesCoins = Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().IsFeatureEnabled();
        WeeklySharesUI!.SetActive(sharesCoins);
        if (sharesCoins)
            WeeklySharesText!.Text = friendship.GetFriendWeeklyShares().Grouped();
        ShowBestRelay();
        // Marked as new when the friendship changed at or after the player's last look.
        BaseView!.CheckToShowNewBadge(friendship.GetLastUpdate(), screenController.LastLook);
    }

    /// <summary>Wired to the board.</summary>
    public void OnListItemClicked() => BubbleLauncher!.Launch(this, _profile!);

    /// <summary>Whoever calls it has asked the player.</summary>
    public void RemoveFriend()
    {
        var friend = _friendship!.GetNonClientUserId();
        // The follow-up runs only if the server accepted. It keeps the former friend's profile
        // among those loaded, since the friendships will no longer supply that id.
        Change(FriendshipChange.Remove, friend, () => Profiles.AddNonFriendTuidToProfilesToLoad(friend));
        // The row leaves at once without awaiting the answer. If the server refuses, Change shows
        // an alert.
        HideAndDestroy();
        _screenController!.RemovedFriend();
        Analytics.SendRemoveFriendEvent(friend);
    }

    private void ShowBestRelay()
    {
        var config = Locator.Inst.GetRequiredService<IFriendCenterRelay_CfgDB_Wrapper>();
        // Null means there is nothing to show: the feature is off, the version is 1 or lower, or
        // the profile carries no relay data. A streak of 0 is a value, so it appears as "0".
        var best = config.IsFeatureEnabled() && config.ClientVersion() > 1 ? (_profile as IFriendCenterRelayProfileModel)?.GetHighestFriendChallengeStreak() : null;
        HighestFriendChallengeStreakUI!.SetActive(best != null);
        HighestFriendChallengeStreakText!.Text = best?.ToString(CultureInfo.InvariantCulture) ?? "";
    }
}
