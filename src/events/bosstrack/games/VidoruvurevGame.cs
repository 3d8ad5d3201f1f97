using GenericScrollableBackground;

/// <summary>A game against a boss leads back to the track.</summary>
public sealed class VidoruvurevGame : GameKind
{
    public override bool ShowsProgress => false;

    public override Exit AfterResults(Ending ending) =>
        new(GameStateMachine.State.Vidoruvurev, ending.IsClosed ? MainViewShowState.Default_Idle : MainViewShowState.StartTargetLevel);
}
