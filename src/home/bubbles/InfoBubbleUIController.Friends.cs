/// <summary>What can be done about a friend.</summary>
public partial class InfoBubbleUIController
{
    public GameObject friendCenterPlayerInfoObj = null!;
    public FriendCenterInfoBubbleView FriendCenterBubbleView = null!;

    public void DisplayFriendCenterBubble(Transform caller, Vector3 offset, anchorPoints anchor, IFriendCenterProfileModel profileForBubble,
        IConfirmedFriendshipEntryController entryController, RectTransform? reference)
    {
        if (isShowing)
        {
            QuickDismiss();
            return;
        }
        (FriendCenterBubbleView.FriendProfile, FriendCenterBubbleView.SourceEntryController) = (profileForBubble, entryController);
        Display(friendCenterPlayerInfoObj, caller, offset, anchor, reference, "", null);
    }
}
