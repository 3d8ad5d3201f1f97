using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>Celebrates the feature that the last level has unlocked.</summary>
public class FeatureUnlockMoment : FtueBase
{
    private const float PollingTime = 0.01f;

    /// <summary>The highest open level before the one that is celebrated, until the celebration is over.</summary>
    private const string Due = "feature_unlock_due";

    private static IOwnPrefsService Prefs => Services.Of<IOwnPrefsService>();

    /// <summary>The results have found something to celebrate. Whoever ends the program on them finds it at the next start.</summary>
    public static void Announce()
    {
        FtueUnlockUIController.unlockSequenceActivated = true;
        NoteDue();
    }

    public virtual bool ShouldDoStep() => (FtueUnlockUIController.unlockSequenceActivated || TakeUpAgain()) && GetFtueType() != FtueType.NONE;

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
        NoteDue();
        yield return FtueUnlockUIController.DoLoadAndCall(static view => view.OrNull()?.WaitShow(), true, true);
        setGameState?.Invoke();
        if (FtueUnlockUIController.Inst.Exists())
            yield return FtueUnlockUIController.Inst.DoShowUnlockSequence(type);
        while (FtueUnlockUIController.Inst is { IsShowing: true } view && view.Exists())
            yield return PollingTime;
        Prefs.DeleteKey(Due);
        setGameStateToIdle?.Invoke();
    }

    private static void NoteDue() =>
        Prefs.SetInt(Due, LorvaneLoadPlayfield.Inst.OrNull()?.prevUnlockedLevel ?? LorvaneLoadPlayfield.UNINIT_INDEX);

    /// <summary>The program ended before a celebration, or in the middle of it.</summary>
    private static bool TakeUpAgain()
    {
        if (LorvaneLoadPlayfield.Inst.OrNull() is not { prevUnlockedLevel: < 1 } entry
            || Prefs.GetInt(Due, LorvaneLoadPlayfield.UNINIT_INDEX) is not (>= 0 and var before))
            return false;
        Prefs.DeleteKey(Due);
        entry.prevUnlockedLevel = before;
        return FtueUnlockUIController.unlockSequenceActivated = UnlockFtueConfig.OfLastLevel != FtueType.NONE;
    }
}
