/// <summary>What the guide of the event hub says.</summary>
public partial class InfoBubbleUIController
{
    public void DisplayEventCenterWelcomeBubble(GameObject? tooltip, Transform caller, Canvas? canvas, Vector3 setRectPosition3D,
        anchorPoints setAnchor, float displayDurationOverride, RectTransform? refRect = null) =>
        ToggleWords(tooltip, caller, setRectPosition3D, setAnchor, displayDurationOverride, refRect);

    public void DisplayEventCenterQuestTutorialBubble(GameObject? tooltip, Transform caller, Canvas? canvas, Vector3 setRectPosition3D,
        anchorPoints setAnchor, float displayDurationOverride, RectTransform? refRect = null) =>
        ToggleWords(tooltip, caller, setRectPosition3D, setAnchor, displayDurationOverride, refRect);

    private void ToggleWords(GameObject? words, Transform caller, Vector3 offset, anchorPoints anchor, float duration, RectTransform? reference)
    {
        if (isShowing || !words.Exists())
        {
            QuickDismiss();
            return;
        }
        SetupInfoBubble(words.Transform);
        Display(words, caller, offset, anchor, reference, "", null, duration);
        LeaveEscape();
    }
}
