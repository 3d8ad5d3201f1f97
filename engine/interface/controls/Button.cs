namespace Engine;

/// <summary>Clicks when a press is released over it, or by Enter while it is selected.</summary>
public class Button : Selectable, IPointerClickHandler, ISubmitHandler
{
    public event Action? Clicked;

    /// <summary>Clicks as if the player had; nothing happens while it may not be used.</summary>
    public virtual void Click()
    {
        if (IsActiveAndEnabled && IsInteractable())
            Clicked?.Invoke();
    }

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            Click();
    }

    public virtual void OnSubmit(InterfaceEvent data)
    {
        Click();
        if (!IsActiveAndEnabled || !IsInteractable())
            return;
        DoStateTransition(SelectionState.Pressed, false);
        StartRoutine(ShowRelease());
    }

    private System.Collections.IEnumerator ShowRelease()
    {
        yield return new WaitForRealSeconds(FadeTime);
        DoStateTransition(CurrentState, false);
    }
}
