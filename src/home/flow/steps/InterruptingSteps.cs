namespace HomeScreenFlow.Steps;

/// <summary>A show that takes the map's place, and tutorials that need the player's taps on the buttons. Everything else has to wait for the next time.</summary>
public class InterruptingSteps
{
    private bool hasCalledForPiggyBank;

    public virtual bool DoStep()
    {
        // Nothing should lie over the offers of the daily gift.
        if (AnnouncementController.Inst.OrNull()?.IsShowing() != true && LeaderboardV2Manager.TryShowUnseenRewards())
            return true;
        if (!hasCalledForPiggyBank && PiggyBankHUDIconView.Inst is { } piggyBank && piggyBank.Exists() && piggyBank.WillShowFtue())
            // It goes on shining, but who has gone past it gets to his next level.
            return hasCalledForPiggyBank = true;
        return AnimalSanctuaryHudButtonView.Inst is { } sanctuary && sanctuary.Exists() && sanctuary.TryShowHudFTUE();
    }

    public bool IsInterruptingStepHappeningFromOutsideTheFlow() => false;
}
