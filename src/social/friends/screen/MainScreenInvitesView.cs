/// <summary>Who would like to be the player's friend, and whose answer he awaits.</summary>
public class MainScreenInvitesView : FriendSectionView
{
    public GameObject? FriendEntryPrefab;
    public RectTransform? InvitesReceivedContent;
    public RectTransform? InvitesSentContent;
    public GameObject? NoInvitesReceivedInfo;
    public GameObject? NoInvitesSentInfo;

    protected override string NewsKey => FriendCenterNotificationsModel.PENDING_FRIENDS_KEY;

    /// <summary>Rows tell when they have gone. Their friendships have changed before.</summary>
    public void UpdateNotices()
    {
        // Counts the tracker's invites rather than the rows, so a row that is still leaving
        // doesn't hold the notice back. This relies on the row having changed the friendship
        // before it calls.
        NoInvitesReceivedInfo.OrNull()?.SetActive(Friends.GetPendingFriendsByOrigin(false).Count == 0);
        NoInvitesSentInfo.OrNull()?.SetActive(Friends.GetPendingFriendsByOrigin(true).Count == 0);
    }

    protected override void OnEnabled()
    {
        // The base reads LastLook from the date of the last clearing, so it must run before the
        // badge is cleared below.
        base.OnEnabled();
        Analytics.SendMainUiShowEvent(FriendCenterAnalytics.MAIN_UI_FRIENDS_SECTION, FriendCenterAnalytics.MAIN_UI_INVITES_TAB);
        // Cleared once per opening, not on each Refresh as on the page of confirmed friends.
        Locator.Inst.GetRequiredService<IBadgeNotificationTracker>().ClearNotification(NewsKey, -1);
    }

    /// <summary>
    /// Both lists are made from the same prefab, which must therefore carry both entry components;
    /// Add picks the one that fits. Only received invites are given the friendship itself as well
    /// as the profile.
    /// </summary>
    protected override void Refresh()
    {
        Clear(InvitesReceivedContent!);
        Clear(InvitesSentContent!);
        foreach (var invite in LatestFirst(true))
            Add<InviteSentFriendshipEntryView>(FriendEntryPrefab!, InvitesSentContent!).Init(this, Profiles.GetProfileForFriendshipModel(invite));
        foreach (var invite in LatestFirst(false))
            Add<InviteReceivedFriendshipEntryView>(FriendEntryPrefab!, InvitesReceivedContent!).Init(this, Profiles.GetProfileForFriendshipModel(invite), invite);
        UpdateNotices();
    }

    /// <summary>
    /// True gives the invites that the player sent, false those he received. The latest update
    /// comes first, and equal dates keep the tracker's order.
    /// </summary>
    private static IEnumerable<ILorvaneFriendshipModel> LatestFirst(bool isPlayerOrigin) =>
        Friends.GetPendingFriendsByOrigin(isPlayerOrigin).OrderByDescending(static invite => invite.GetLastUpdate());
}
