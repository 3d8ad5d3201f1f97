/// <summary>In a running game the bubble can hold the boat of an event.</summary>
public partial class InfoBubbleUIController
{
    private const float BoatDuration = 8;

    public static bool IsShowingBoat => Inst.OrNull() is { isShowing: true } bubble && (bubble.showingBingoBubble || bubble.showingEventBubble);

    /// <param name="goalId">Empty for the bingo.</param>
    public void DisplayEventBoat(Transform caller, BingoInfoBubbleView view, string goalId, Action? onCompleted)
    {
        QuickDismiss();
        SetupInfoBubble(view.Transform);
        (showingBingoBubble, showingEventBubble) = (goalId == "", goalId != "");
        view.ShowBoat(goalId);
        ShowPlate(false);
        Display(view.GameObject, caller, Vector3.zero, anchorPoints.BottomCenter, null, "GameHud", () =>
        {
            (showingBingoBubble, showingEventBubble) = (false, false);
            ShowPlate(true);
            view.OrNull()?.HideBoat();
            onCompleted?.Invoke();
        }, BoatDuration);
    }

    private void ShowPlate(bool isShown)
    {
        bubbleInfoObj.OrNull()?.GetComponent<Image>()?.Enabled = isShown;
        bubbleInfoPointerObj.OrNull()?.SetActive(isShown);
    }
}
