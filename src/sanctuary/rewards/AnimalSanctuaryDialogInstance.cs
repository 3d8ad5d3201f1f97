/// <summary>The alert of the sanctuary, whose title stands inside.</summary>
[CanUnloadPrefabInstance]
public class AnimalSanctuaryDialogInstance : GenericDialogInstanceBase
{
    public Label? titleTextUI;
    public Label? messageTextUI;

    /// <summary>One shows, or waits for the guide to end.</summary>
    public static bool HasMessage => Sole<AnimalSanctuaryDialogInstance>.Inst.OrNull()?.PeekCfg() != null;

    protected override GenericDialogType AlertType => GenericDialogType.AnimalSanctuary_Alert_Inline_Title;

    protected override bool ShouldResizeMessageRectTransform => true;

    /// <summary>
    /// The action has to cope with null, since a dialog may not be had; ShowAlert checks for this
    /// before it uses the dialog.
    /// </summary>
    public static void LoadAndCall(Action<AnimalSanctuaryDialogInstance?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<AnimalSanctuaryDialogInstance>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// The exit button decides the place: with it the yes button takes the centred position,
    /// without it the default one.
    /// </summary>
    protected override Vector2 GetYesButtonAnchorForConfirmationDialog(GenericDialogShowCfg cfg) =>
        cfg.showExitButton ? btnYesPosWhenCentered : btnYesPosDefault;

    protected override RectTransform GetMessageTextRectTransform() => messageTextUI!.RectTransform;

    protected override void SetTitleText(string text) => titleTextUI.OrNull()?.Text = text;

    protected override void SetMessageText(string text) => messageTextUI.OrNull()?.Text = text;

    /// <summary>
    /// Left empty on purpose of the override: this alert has labels for title and message but none
    /// for a timer, so the text is dropped.
    /// </summary>
    protected override void SetTimerText(string text)
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The camera is set only if the claim succeeds, so an instance that isn't accepted as the
        // sole one leaves its canvas alone.
        if (Sole<AnimalSanctuaryDialogInstance>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The title is written to titleTextUI, so the wooden block of the base dialog has no use
        // here. It is hidden after the base call, so that nothing done there can show it again.
        titleWoodBlock!.SetActive(false);
    }
}
