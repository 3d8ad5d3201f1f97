using System.Collections;

namespace HomeScreenFlow.Steps;

/// <summary>The daily reward for coming back.</summary>
public class LoginStreak
{
    private static LoginStreakController Controller => Locator.Inst.GetRequiredService<LoginStreakController>();

    public virtual bool ShouldDoStep()
    {
        Controller.SyncLoginStreakIfNotAlready();
        return Controller.CheckAndInitializeLoginStreak();
    }

    public virtual bool IsDialogThere() => Controller.IsViewLoaded() || Controller.IsViewShowing();

    /// <summary>The gift of a whole week opens when the dialog has gone.</summary>
    public virtual bool IsChestThere() => GiftBoxRewardManager.Inst.OrNull()?.IsShowing == true;

    /// <summary>When the dialog has gone it fires the offers of the trigger, and then tells.</summary>
    public virtual IEnumerator DoStep(DIPSTriggerType triggerTypeAfterLoginStreak, Action? afterLoginStreakHide)
    {
        yield return LoginStreakView.DoLoadAndCall(view =>
        {
            LoginStreakView.OnLoginStreakViewHide = () => afterLoginStreakHide?.Invoke();
            LoginStreakView.DipsTriggerAfterHide = triggerTypeAfterLoginStreak;
            return view.OrNull()?.WaitShow();
        }, true, true);
    }
}
