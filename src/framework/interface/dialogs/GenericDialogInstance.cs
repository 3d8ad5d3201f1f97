/// <summary>The everyday dialog.</summary>
public class GenericDialogInstance : GenericDialogInstanceBase
{
    public Label? titleTextUI;
    public Label? messageTextUI;

    [OptionalReference]
    public Label? timerTextUI;

    protected override bool ShouldResizeMessageRectTransform => true;

    /// <summary>
    /// With the cross shown, LayOutButtons switches the "no" button off, so "yes" moves to the
    /// centre; otherwise it keeps its place beside "no".
    /// </summary>
    protected override Vector2 GetYesButtonAnchorForConfirmationDialog(GenericDialogShowCfg cfg) =>
        cfg.showExitButton ? btnYesPosWhenCentered : btnYesPosDefault;

    protected override RectTransform GetMessageTextRectTransform() => messageTextUI!.RectTransform;

    protected override void SetTitleText(string text) => InlinePicText.DrawLocalizedText(titleTextUI, text);

    protected override void SetMessageText(string text) => InlinePicText.DrawLocalizedText(messageTextUI, text);

    /// <summary>
    /// The label is optional: a dialog without one drops the text.
    /// </summary>
    protected override void SetTimerText(string text) => timerTextUI.OrNull()?.Text = text;
}
