/// <summary>Whatever the start-up waits for, the player is not left waiting without a choice.</summary>
public partial class BlackScreen
{
    /// <summary>In seconds, before the player is asked, and again after each answer to go on waiting.</summary>
    public float patience = 30;
    public StartupErrorPanel? patiencePanel;

    private float waited;

    /// <summary>The start-up's own dialogs, of a ban for example, are an answer already. The forms of consents take the loading bar away.</summary>
    private bool IsPlayerBeingAsked => loadingBar is { ActiveSelf: false }
        || Locator.Inst.HasServiceInstance(typeof(IGenericDialogManager)) && Locator.Inst.GetRequiredService<IGenericDialogManager>() is { IsViewAvailable: true, IsShowing: true };

    protected override void OnStep()
    {
        if (!patiencePanel.Exists() || patiencePanel.GameObject.ActiveSelf || isLeaving)
            return;
        // Nobody asks before the start-up has begun, and the first picture need not wait until all services are registered.
        waited = startupService != null && IsPlayerBeingAsked ? 0 : waited + Clock.RealDelta;
        if (waited < patience)
            return;
        waited = 0;
        patiencePanel.Show();
    }
}
