/*
 * Holds this step until the recovery of the guest seed calls back. The recoverer's coroutine looks
 * at a flag in each frame, and when the deadline passes without an answer it shows a restart
 * dialog. The end of a dialog sets the next deadline, so the dialog can return until the answer
 * comes.
 */
using System.Collections;

public sealed class AndroidSeedRecoverStartupStep : StartupStep
{
    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        yield return new AndroidGuestSeedRecoverer().CheckAndRecoverSeed();
    }
}

/// <summary>Waits for the text by which a guest is known again, and lets an impatient player restart.</summary>
public sealed class AndroidGuestSeedRecoverer
{
    private const float FirstPatience = 5;
    private const float LaterPatience = 10;

    private bool complete;
    private double timeoutTime;
    private CoroutineHandle? dialog;

    public IEnumerator CheckAndRecoverSeed()
    {
        // Cleared before the request, so that a callback that comes at once is not overwritten.
        complete = false;
        Locator.Inst.GetRequiredService<PlayerNetwork>().RecoverGuestModeSeed(0, () => complete = true);
        timeoutTime = Clock.Time + FirstPatience;
        while (!complete)
        {
            yield return null;
            // The callback may have come during the frame just waited, hence the second look at
            // complete. An open dialog holds back another.
            if (!complete && Clock.Time > timeoutTime && dialog is null or { IsDone: true } && Lorvane.Inst.Exists())
                ShowDialog();
        }
        if (dialog != null)
            Locator.Inst.GetRequiredService<ILorvaneDialogs>().HideErrorRestartDialog(ref dialog);
    }

    private void ShowDialog()
    {
        dialog = Locator.Inst.GetRequiredService<ILorvaneDialogs>()
            .ShowErrorRestartDialog("seed_error_msg", "retry", "error_restart", "please_wait");
        // Counted from the end of the dialog: one that stops at 20 is followed by the next after
        // 30 at the earliest.
        dialog.onStopped += () => timeoutTime = Clock.Time + LaterPatience;
    }
}
