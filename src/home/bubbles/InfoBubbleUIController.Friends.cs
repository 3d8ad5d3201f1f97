/// <summary>What can be done about a friend, or about somebody in a list of places.</summary>
public partial class InfoBubbleUIController
{
    public GameObject friendCenterPlayerInfoObj = null!;
    public FriendCenterInfoBubbleView FriendCenterBubbleView = null!;
    public GameObject leaderboardPlayerInfoObj = null!;

    public void DisplayFriendCenterBubble(Transform caller, Vector3 offset, anchorPoints anchor, IFriendCenterProfileModel profileForBubble,
        IConfirmedFriendshipEntryController entryController, RectTransform? reference)
    {
        if (TryCloseInstead(caller))
            return;
        (FriendCenterBubbleView.FriendProfile, FriendCenterBubbleView.SourceEntryController) = (profileForBubble, entryController);
        Display(friendCenterPlayerInfoObj, caller, offset, anchor, reference, "", null);
    }

    public void DisplayLeaderboardPlayerBubble(ILeaderboardBubbleData player, Transform caller, Vector3 offset, anchorPoints anchor, RectTransform? reference)
    {
        if (TryCloseInstead(caller))
            return;
        leaderboardPlayerInfoObj.GetComponentInChildren<BetterButton>(true)!.Interactable = Services.Of<IInviteUserClientCheck>().CanSeeInviteButton(player.PlayerId);
        var view = leaderboardPlayerInfoObj.GetComponent<FriendCenterInfoBubbleView>()!;
        view.FriendProfile = new DatastoreFriendProfileModel { playerId = player.PlayerId, fbId = player.FbId ?? "", displayName = player.DisplayName, picId = player.PicId ?? "" };
        Display(leaderboardPlayerInfoObj, caller, offset, anchor, reference, "", null);
    }
}
