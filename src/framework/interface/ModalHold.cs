/// <summary>
/// What one showing of a dialog takes: the answers of all other buttons, and the touches on cards. It gives each back once. Cards stay
/// deaf until the last dialog has closed, and if they were deaf before the first one, nobody wakes them.
/// </summary>
internal sealed class ModalHold
{
    private static readonly List<ModalHold> HoldingCards = [];

    private readonly Transform dialog;
    private readonly string source;
    private readonly Lorvane? game;
    private bool holdsButtons;
    private bool isModal;

    public ModalHold(Transform dialog, string source)
    {
        (this.dialog, this.source, game) = (dialog, source, Lorvane.Inst);
        HoldingCards.RemoveAll(static other => !other.game.Exists());
        if (UIEventModalStack.Inst.Exists())
        {
            UIEventModalStack.Inst.Push(dialog);
            holdsButtons = true;
        }
        if (game.Exists() && (HoldingCards.Count > 0 || game.ShouldCheckInput()))
        {
            game.CheckInputOff(source);
            HoldingCards.Add(this);
        }
        if (VexoApplication.Instance == null)
            return;
        Lorvane.SetVexoApplicationStateModal(source);
        isModal = true;
    }

    public void LetOtherButtonsAnswer()
    {
        if (holdsButtons && UIEventModalStack.Inst.Exists())
            UIEventModalStack.Inst.Pop(dialog);
        holdsButtons = false;
    }

    public void Release()
    {
        LetOtherButtonsAnswer();
        if (HoldingCards.Remove(this) && game.Exists())
            game.CheckInputOn(source);
        if (isModal && VexoApplication.Instance != null)
            Lorvane.SetVexoApplicationStateActive(source);
        isModal = false;
    }
}
