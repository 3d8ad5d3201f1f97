/// <summary>What the guide of the event hub says.</summary>
public partial class InfoBubbleUIController
{
    [NotBuilt]
    public void DisplayEventCenterWelcomeBubble(GameObject? tooltip, Transform caller, Canvas? canvas, Vector3 setRectPosition3D,
        anchorPoints setAnchor, float displayDurationOverride, RectTransform? refRect = null)
    {
    }

    [NotBuilt]
    public void DisplayEventCenterQuestTutorialBubble(GameObject? tooltip, Transform caller, Canvas? canvas, Vector3 setRectPosition3D,
        anchorPoints setAnchor, float displayDurationOverride, RectTransform? refRect = null)
    {
    }
}
