/// <summary>A game for the balloon's height, or for the jeep's way, leads back to it. That its event has ended is told there.</summary>
public sealed class BalloonGame(GameStateMachine.State screen) : GameKind
{
    public override bool ShowsProgress => false;

    protected override bool IsOver => Services.Of<IBetUpService>().GetBetUpV2()?.GetCurEventFromCalendar() == null;

    public override Exit AfterResults(Ending ending) => new(screen);
}
