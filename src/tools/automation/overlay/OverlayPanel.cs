/*
 * Shows and hides a panel through its CanvasGroup, without deactivating the object; the group is
 * fetched in the first step, so IsVisible can't be used before that.
 */
namespace Brontal.Quorrel;

/// <summary>A panel for those who run tests; hidden at first.</summary>
public abstract class OverlayPanel : Component
{
    private CanvasGroup? canvasGroup;

    public bool IsVisible
    {
        get => canvasGroup!.Alpha > 0.5f;
        set
        {
            // Thanks to this check, dismissing a hidden panel doesn't call OnHidden again.
            if (value == IsVisible)
                return;
            canvasGroup!.Alpha = value ? 1 : 0;
            canvasGroup.BlocksPointer = canvasGroup.Interactable = value;
            if (!value)
                OnHidden();
        }
    }

    public void Dismiss() => IsVisible = false;

    protected override void OnFirstStep()
    {
        canvasGroup = GetComponent<CanvasGroup>();
        Dismiss();
    }

    protected virtual void OnHidden()
    {
    }
}
