/// <summary>The dialog for long texts; its layout stands.</summary>
public class LargeGenericDialogInstance : GenericDialogInstanceBase
{
    /// <summary>
    /// All three labels must be assigned, as the setters below use them unchecked.
    /// </summary>
    public Label? titleText;
    public Label? messageText;
    public Label? timerText;

    /// <summary>
    /// Keeps the message area at its size, however long the text is.
    /// </summary>
    protected override bool ShouldResizeMessageRectTransform => false;

    /// <summary>
    /// Answers where the button already is, so cfg has no influence on it.
    /// </summary>
    protected override Vector2 GetYesButtonAnchorForConfirmationDialog(GenericDialogShowCfg cfg) => btnYesObj!.RectTransform.AnchoredPosition;

    protected override RectTransform GetMessageTextRectTransform() => messageText!.RectTransform;

    protected override void SetTitleText(string text) => titleText!.Text = text;

    protected override void SetMessageText(string text) => messageText!.Text = text;

    protected override void SetTimerText(string text) => timerText!.Text = text;
}
