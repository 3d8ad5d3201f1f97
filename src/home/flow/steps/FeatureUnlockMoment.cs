using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Celebrates the feature that the last level has unlocked.</summary>
public class FeatureUnlockMoment : FtueBase
{
    private const float PollingTime = 0.01f;

    public virtual bool ShouldDoStep() => FtueUnlockUIController.unlockSequenceActivated && GetFtueType() != FtueType.NONE;

    public FtueType GetUnlockType() => GetFtueType();

    /// <summary>On the onboarding's road, features with a tutorial of their own leave no room for offers.</summary>
    public void CheckAndSetRefForBlockingDipsForNewOnboardingFlow(FeatureUnlockMoment step, ref bool block) =>
        block |= LorvaneOnboardingConfig.IsNewOnboardingPath() && step.GetUnlockType()
            is FtueType.FTUE_FRIEND_CENTER or FtueType.FTUE_LB or FtueType.FTUE_EVENT_CENTER or FtueType.FTUE_QUESTS;

    public virtual IEnumerator DoStep(Action? setGameState, Action? setGameStateToIdle)
    {
        var type = GetFtueType();
        FtueUnlockUIController.unlockSequenceActivated = false;
        // The piggy bank introduces itself.
        if (type == FtueType.FTUE_PIGGY_BANK)
        {
            setGameState?.Invoke();
            setGameStateToIdle?.Invoke();
            yield break;
        }
        yield return FtueUnlockUIController.DoLoadAndCall(static view => view.OrNull()?.WaitShow(), true, true);
        setGameState?.Invoke();
        if (FtueUnlockUIController.Inst.Exists())
            yield return FtueUnlockUIController.Inst.DoShowUnlockSequence(type);
        while (FtueUnlockUIController.Inst is { IsShowing: true } view && view.Exists())
            yield return PollingTime;
        setGameStateToIdle?.Invoke();
    }
}
