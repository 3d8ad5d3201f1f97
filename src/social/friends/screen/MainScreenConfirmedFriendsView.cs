/*
 * Lists the player's confirmed friends and keeps the header's count of them. The base class calls
 * Refresh on each update while the page is open; that rebuilds and sorts the rows, sets the count
 * and clears the badge. Rows hold this page as their controller: they read from it when the player
 * last looked, and report a removed friend, which lowers the count without a rebuild.
 */
using System.Globalization;

public interface IMainScreenConfirmedFriendsController
{
    DateTime LastLook { get; }

    void RemovedFriend();
}

/// <summary>The player's friends; who was here last comes first.</summary>
public class MainScreenConfirmedFriendsView : FriendSectionView, IMainScreenConfirmedFriendsController
{
    private const string HEADER_TEXT_KEY = "fc_confirmed_header";
    private const string HEADER_TEXT_KEY_V2 = "fc_my_friends_tab_v2";

    public Label? HeaderText;
    public GameObject? FriendEntryPrefab;

    /// <summary>Shown instead of friends.</summary>
    public GameObject? NoFriends;

    /// <summary>Leads to people who may become friends, once there are some.</summary>
    public GameObject? FindMore;
    public RectTransform? Content;

    /// <summary>
    /// The number last shown, kept so that RemovedFriend can count down from it until the next
    /// Refresh sets it from the list.
    /// </summary>
    private int _friendCount;

    protected override string NewsKey => FriendCenterNotificationsModel.CONFIRMED_FRIENDS_KEY;

    public void RemovedFriend() => Count(_friendCount - 1);

    /// <summary>
    /// Zero friends here only means that the list isn't known, so the notice for having none stays
    /// hidden.
    /// </summary>
    protected override void OnCreated() => Count(0, false);

    protected override void OnEnabled()
    {
        // Must come first: it reads LastLook, which the clearing in Refresh could otherwise move.
        base.OnEnabled();
        Analytics.OpenedFrom(Locator.Inst.GetRequiredService<IGameStateMachine>().PriorState().ToString());
        Analytics.SendMainUiShowEvent(FriendCenterAnalytics.MAIN_UI_FRIENDS_SECTION, FriendCenterAnalytics.MAIN_UI_FRIENDS_TAB);
    }

    protected override void Refresh()
    {
        Clear(Content!);
        var friends = Friends.GetConfirmedFriends();
        // The operands are swapped to sort downwards: someone seen at 12:00 comes before someone
        // seen at 10:00.
        friends.Sort(static (one, other) => LastSeen(other).CompareTo(LastSeen(one)));
        foreach (var friend in friends)
            Add<ConfirmedFriendshipEntryView>(FriendEntryPrefab!, Content!).Init(friend, Profiles.GetProfileForFriendshipModel(friend), this);
        Count(friends.Count);
        Locator.Inst.GetRequiredService<IBadgeNotificationTracker>().ClearNotification(NewsKey, -1);
    }

    private static DateTime LastSeen(ILorvaneFriendshipModel friend) => Profiles.GetProfileForFriendshipModel(friend).GetLastUpdate();

    private void Count(int friends, bool isKnown = true)
    {
        _friendCount = friends;
        var key = Services.Of<IFriendChallengeUIManager>().IsUIUpdateV1() ? HEADER_TEXT_KEY_V2 : HEADER_TEXT_KEY;
        // Without a configuration the maximum is null, which Format renders as nothing.
        HeaderText!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(key), friends, FriendCenterFeatureConfig.Inst?.GetMaxFriends());
        NoFriends.OrNull()?.SetActive(isKnown && friends == 0);
        FindMore.OrNull()?.SetActive(friends > 0);
    }
}
