/// <summary>The root of the HUD during a game.</summary>
[NotBuilt]
public partial class LorvaneHUD : Component
{
    public static LorvaneHUD? Inst { get; protected set; }

    public CoroutineHandle? ShowEndGameButton(bool areMoreCardsDisabledOnEndGame) => null;

    public CoroutineHandle? HideEndGameButton() => null;

    public void SetInGameBoosters(PlayfieldData levelData, bool isBoosterHudDisabled)
    {
    }

    public CoroutineHandle? Show() => null;

    public CoroutineHandle? Hide() => null;

    public void ImmediateHide()
    {
    }
}
