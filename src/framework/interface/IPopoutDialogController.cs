/// <summary>A dialog as its queue sees it.</summary>
public interface IPopoutDialogController
{
    void HideDialog();

    /// <summary>The dialog keeps its place in the queue as long as this is true.</summary>
    bool IsShowing { get; }
}
