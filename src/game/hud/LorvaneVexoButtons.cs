/// <summary>The buttons of the menu during a game.</summary>
[NotBuilt]
public partial class LorvaneVexoButtons : Component
{
    public static LorvaneVexoButtons? Inst { get; protected set; }

    /// <summary>The player has confirmed leaving the running game.</summary>
    public event Action? onForfeitGameClicked;

    public void QuitGame(Dispatcher? sender = null)
    {
    }

    public void SoundOn(Dispatcher? sender = null)
    {
    }

    public void SoundOff(Dispatcher? sender = null)
    {
    }

    public void OnFeedbackClicked(Dispatcher? sender = null)
    {
    }

    public void ShowBuyTokensDialog(Dispatcher? sender = null)
    {
    }

    protected void RaiseForfeit() => onForfeitGameClicked?.Invoke();
}
