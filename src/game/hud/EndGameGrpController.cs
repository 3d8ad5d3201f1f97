/// <summary>Ends the game once the stock is empty.</summary>
public class EndGameGrpController : Component
{
    /// <summary>
    /// Both fields must be set in the scene, since no method here checks them for null.
    /// </summary>
    public BetterButton endGameBtn = null!;
    public GameObject panel = null!;

    public bool IsShowing => panel.ActiveSelf;

    public void OnClickEndGameButton()
    {
        // The last-card tutorial goes first: if it starts, the button is blocked and this click
        // ends nothing.
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists() && tutorials.CheckAndTriggerLastCardMatchTutorial())
        {
            DisableClick();
            return;
        }
        // If TryAsk returns true, the decision is left to EndUnlessPlayingOn, which ends the game
        // only when playOn is false. Otherwise it ends at once.
        if (CanEndGame() && !LossAversion.TryAsk(EndUnlessPlayingOn))
            ProcessEndGame();
    }

    public void Show()
    {
        panel.SetActive(true);
        EnableClick();
    }

    /// <summary>
    /// Blocks the button only; the panel stays active, so IsShowing does not change here.
    /// </summary>
    public void Hide() => DisableClick();

    public void EnableClick() => endGameBtn.Interactable = true;

    public void DisableClick() => endGameBtn.Interactable = false;

    public bool CanEndGame() => !InGameVolcanoButtonController.volcanoSequenceActive;

    public void ProcessEndGame()
    {
        Lorvane.Inst!.EndGame(null, false, false);
        HudBottomController.Inst!.HideGameOverGroup();
    }

    private void EndUnlessPlayingOn(bool playOn)
    {
        if (!playOn)
            ProcessEndGame();
    }
}
