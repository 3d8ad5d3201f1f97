namespace HomeScreenFlow.Steps;

/// <summary>Tutorials that need the player's taps on the buttons, so everything else has to wait for the next time.</summary>
public class InterruptingSteps
{
    public virtual bool DoStep()
    {
        if (PiggyBankHUDIconView.Inst is { } piggyBank && piggyBank.Exists() && piggyBank.WillShowFtue())
            return true;
        return AnimalSanctuaryHudButtonView.Inst is { } sanctuary && sanctuary.Exists() && sanctuary.TryShowHudFTUE();
    }

    public bool IsInterruptingStepHappeningFromOutsideTheFlow() => false;
}
