/// <summary>Tells the start-up that the main scene is there, leads it to the login scene, and tells the player if it failed.</summary>
public sealed class StartupUI : Component
{
    public Transform? startupSceneRoot;
    public Transform? loginSceneRoot;

    /// <summary>For when the game is in no state to show its own dialogs.</summary>
    public StartupErrorPanel? errorPanel;

    protected override void OnFirstStep()
    {
        StartupService startupService;
        try
        {
            startupService = Locator.Inst.GetRequiredService<StartupService>();
        }
        catch (Exception exception)
        {
            HandleStartupError(exception);
            return;
        }
        startupService.LoginMainLoadLoginScene += () => LoginMain.LoadLoginScene(startupSceneRoot, loginSceneRoot);
        startupService.StartLoginAnimations += static () => LoginMain.Inst?.PlayTitleAnims();
        startupService.ShouldContinueBecauseLorvaneSceneIsNowLoaded = true;
        startupService.Phases.LorvaneScene.Completed += static () => LoginMain.Inst?.CustomStart();
        startupService.Begin(StartupCompleted, HandleStartupError);
    }

    public void StartupCompleted()
    {
    }

    public void HandleStartupError(Exception e)
    {
        HOKU.Error("The start-up has failed", HOKU.Topic.STARTUP, e);
        if (!TryShowGameDialog() && errorPanel.Exists())
            errorPanel.Show();
    }

    private static bool TryShowGameDialog()
    {
        try
        {
            if (!Lorvane.Inst.Exists() || !Locator.Inst.GetRequiredService<IGenericDialogManager>().IsViewAvailable)
                return false;
            // There is no game yet to play on with, so that the player can only begin again.
            Locator.Inst.GetRequiredService<ILorvaneDialogs>()
                .ShowErrorRestartDialog("unknown_error_msg_label", null, "error_restart", "error");
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error("The dialog for a failed start-up cannot be shown", HOKU.Topic.STARTUP, exception);
            return false;
        }
    }
}
