/// <summary>The top HUD of a special game, which comes up when the game first has something to show there.</summary>
public abstract class SpecialGamesHud(Lorvane lorvaneGame, ISpecialGamesHudBaseController hudController, SpecialGamesManager? gameManager) : IGameHUD
{
    /// <summary>
    /// While true, the top HUD isn't switched on again; Hide clears it so that the next Start or
    /// update does so.
    /// </summary>
    public bool HudReady { get; private set; }

    protected ISpecialGamesHudBaseController Controller => hudController;

    protected abstract SpecialGamesType GameType { get; }

    public void Start()
    {
        CheckAndUpdateHudReadyState();
        hudController.ShowHud();
    }

    public virtual void Hide()
    {
        DeactivateTopHud();
        hudController.HideHud();
        HudReady = false;
    }

    public virtual void UpdateTimeLeft(string timeLeft, int timeLeftInInt)
    {
        // An update can come before Start, so it readies the top HUD itself. After Hide it would
        // switch that on again, but not the controller's HUD, which Start shows.
        CheckAndUpdateHudReadyState();
        hudController.UpdateTimeLeftView(timeLeft, timeLeftInInt);
    }

    public virtual void UpdateCardsLeft()
    {
        CheckAndUpdateHudReadyState();
        hudController.UpdateCardsLeftView(lorvaneGame.MustClearCardCount());
    }

    public void CheckAndUpdateHudReadyState()
    {
        if (!HudReady)
            CheckAndActivateTopHud();
        // Set even when there was no manager to switch the HUD, so it isn't tried again until
        // after Hide.
        HudReady = true;
    }

    protected virtual void CheckAndActivateTopHud() => Switch(true);

    protected virtual void DeactivateTopHud() => Switch(false);

    private void Switch(bool isOn)
    {
        if (gameManager.Exists())
            gameManager.ToggleTopHudScorePrefabInstanceObjForGameType(GameType, isOn);
    }
}
