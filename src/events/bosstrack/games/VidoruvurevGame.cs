using GenericScrollableBackground;

/// <summary>A game against a boss leads back to the track.</summary>
public sealed class VidoruvurevGame : GameKind
{
    public override bool ShowsProgress => false;

    protected override bool IsOver => Services.Of<IVidoruvurevEventDataProvider>().IsExpired();

    public override void Ask() => Services.Of<IVidoruvurevStateHandler>().OnGameStarted();

    public override void Enter() => Services.Of<IVidoruvurevStateHandler>().OnPreGameExit();

    public override bool ShowScenery()
    {
        Services.Of<IVidoruvurevManager>().ShowMainView(MainViewShowState.GamePlayDeco, null, ShowViewSource.Playfield);
        return true;
    }

    public override void ReportLevelStarted() => Services.Of<IVidoruvurevManager>().ReportLevelStarted();

    public override Exit AfterResults(Ending ending) =>
        new(GameStateMachine.State.Vidoruvurev, ending.IsClosed ? MainViewShowState.Default_Idle : MainViewShowState.StartTargetLevel);
}
