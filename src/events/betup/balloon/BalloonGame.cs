/// <summary>A game for the balloon's height leads back to it.</summary>
public sealed class BalloonGame : GameKind
{
    public override bool ShowsProgress => false;

    public override Exit AfterResults(Ending ending) => new(Services.Of<IBetUpService>().GetBetUpV2() is { } betUp
        && betUp.GetTheme(betUp.GetCurEventFromCalendar()) == BetupTheme.AnimalSanctuary
            ? GameStateMachine.State.BetUpV2AnimalSanctuaryMain
            : GameStateMachine.State.BetUpV2Main);
}
