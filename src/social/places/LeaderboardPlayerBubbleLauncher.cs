/// <summary>Opens the bubble beside a player in a list of places.</summary>
public class LeaderboardPlayerBubbleLauncher : InfoBubbleUICaller
{
    private ILeaderboardBubbleData? itemData;

    public void LaunchBubble(ILeaderboardBubbleData itemData)
    {
        this.itemData = itemData;
        ShowBubbleInfo();
    }

    protected override void Display(InfoBubbleUIController bubbles, RectTransform? reference, string layer, Action? onComplete) =>
        bubbles.DisplayLeaderboardPlayerBubble(itemData!, Transform, anchorOffset, anchor, reference);
}
