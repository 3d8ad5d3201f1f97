/// <summary>A game for the balloon's height leads back to it.</summary>
public sealed class BalloonGame : GameKind
{
    public override bool ShowsProgress => false;

    protected override bool IsOver => Event?.GetCurEventFromCalendar() == null;

    private static IBetUpV2Service? Event => Services.Of<IBetUpService>().GetBetUpV2();

    public override Exit AfterResults(Ending ending) => new(Event is { } betUp
        && betUp.GetTheme(betUp.GetCurEventFromCalendar()) == BetupTheme.AnimalSanctuary
            ? GameStateMachine.State.BetUpV2AnimalSanctuaryMain
            : GameStateMachine.State.BetUpV2Main);
}
