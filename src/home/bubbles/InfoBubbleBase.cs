[NotBuilt]
public partial class InfoBubbleBase : Component
{
    public string bubbleId = "";
    public string refName = "referenceRect_DO_NOT_REMOVE";

    public virtual void ShowBubbleInfo()
    {
    }

    public virtual void ShowBubbleInfoWithNewLayer(string layer, Action? onComplete)
    {
    }

    /// <summary>Which of the bubble's points sits at the caller.</summary>
    public enum anchorPoints
    {
        TopLeft,
        TopCenter,
        TopRight,
        MiddleLeft,
        MiddleRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
        VEXOMenuPos,
        LeaderboardMenuPos,
        ChainedEventPos,
    }
}
