/*
 * Shows and hides a popup, ties it to the back button and passes the player's answers on as
 * events. ShowView prepares the popup through OnBeforeShow, activates it and registers Dismiss for
 * the back button; HideView takes that back and lets a routine play the way out. Dismiss, Confirm
 * and ForceConfirm merely raise events, so whoever listens has to call HideView. The flag
 * isShowing links both paths: it keeps a hide still running from switching off a popup that has
 * been shown again.
 */
using System.Collections;

/// <summary>A form of the first start, or a question over it.</summary>
public abstract class PrivacyPopupView : Component
{
    private const string Hiding = "Hide";

    private IHardwareEventUtils? hardwareEventUtils;
    private bool isShowing;

    public GameObject? Popup;

    [OptionalReference]
    public GameObject? RightButton;

    public event Action? Dismissed;

    public event Action? Confirmed;

    public event Action? ForceConfirmed;

    /// <summary>Where the view was last shown from.</summary>
    public string Source { get; private set; } = "";

    private IHardwareEventUtils BackButton => hardwareEventUtils ??= Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    public void ShowView(string source)
    {
        (Source, isShowing) = (source, true);
        OnBeforeShow();
        // Taken off first, so that a second ShowView without a HideView between them does not
        // leave Dismiss registered twice.
        BackButton.UnregisterBackButtonEvent(GetType().Name, Dismiss);
        // Off and on again, so that a popup still active from an earlier showing is activated
        // afresh.
        Popup!.SetActive(false);
        Popup.SetActive(true);
        BackButton.RegisterBackButtonEvent(GetType().Name, Dismiss);
    }

    public void HideView()
    {
        BackButton.UnregisterBackButtonEvent(GetType().Name, Dismiss);
        isShowing = false;
        // A popup that is not active has no way out to play, so no routine is started for it.
        if (Popup!.ActiveInHierarchy)
            StartRoutine(Leave(Popup.GetComponent<Animator>()!));
    }

    public void SetRightButtonActive(bool isActive) => RightButton.OrNull()?.SetActive(isActive);

    public abstract void UpdateText(GDPRLocalizationConfig texts);

    public void Dismiss() => Dismissed?.Invoke();

    public void Confirm() => Confirmed?.Invoke();

    public void ForceConfirm() => ForceConfirmed?.Invoke();

    protected virtual void OnBeforeShow()
    {
    }

    /// <summary>Nobody hits what moves, or clicks twice on what goes already.</summary>
    protected override void OnStep()
    {
        // Set anew on each step: clicks count in the state "Idle" and are blocked in other states,
        // such as "Hide".
        if (Popup is { ActiveInHierarchy: true })
            Popup.GetComponent<CanvasGroup>()!.Interactable = Popup.GetComponent<Animator>()!.StateOn().Is("Idle");
    }

    /// <summary>
    /// Reads the field and not BackButton, so a view that was never shown does not fetch the
    /// service just to be destroyed.
    /// </summary>
    protected override void OnDestroyed() => hardwareEventUtils?.UnregisterBackButtonEvent(GetType().Name, Dismiss);

    public static void SetText(Label? label, string text) => label.OrNull()?.Text = text;

    public static void SetButtonText(Label? label, int index, GDPRLocalizationConfig texts)
    {
        if (index < texts.buttonCfgs.Length)
            SetText(label, texts.buttonCfgs[index].button_text);
    }

    private IEnumerator Leave(Animator animator)
    {
        animator.Play(Hiding);
        // Lets a frame pass before the state is read; otherwise the loop could still see the state
        // from before Play and end at once.
        yield return null;
        while (animator.StateOn().Is(Hiding))
            yield return null;
        // ShowView may have run during the animation. Then isShowing is true again and the popup
        // has to stay.
        if (!isShowing)
            animator.GameObject.SetActive(false);
    }
}
