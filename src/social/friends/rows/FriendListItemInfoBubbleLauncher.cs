/// <summary>
/// Opens the info bubble beside a friend's row. Launch keeps the row's controller and the profile
/// in fields and then asks the base class to show the bubble; Display passes both on, so the bubble
/// can act on the friend and have the row removed.
/// </summary>
public interface IFriendListItemInfoBubbleLauncher
{
    void Launch(IConfirmedFriendshipEntryController entryController, IFriendCenterProfileModel profileForBubble);
}

/// <summary>Opens the bubble beside a friend.</summary>
public class FriendListItemInfoBubbleLauncher : InfoBubbleUICaller, IFriendListItemInfoBubbleLauncher
{
    private IFriendCenterProfileModel? _profileForBubble;
    private IConfirmedFriendshipEntryController? _entryController;

    public void Launch(IConfirmedFriendshipEntryController entryController, IFriendCenterProfileModel profileForBubble)
    {
        (_entryController, _profileForBubble) = (entryController, profileForBubble);
        // Must follow the assignment above, because Display takes both values from the fields and
        // expects them to be set.
        ShowBubbleInfo();
    }

    protected override void Display(InfoBubbleUIController bubbles, RectTransform? reference, string layer, Action? onComplete) =>
        bubbles.DisplayFriendCenterBubble(Transform, anchorOffset, anchor, _profileForBubble!, _entryController!, reference);
}
