/*
 * Pauses a normal game, shows the introduction for one kind of card, and lets the game go on when
 * the dialog is gone. StartTutorialSequence runs all of this; ShowThreePanelFtue shows only the
 * dialog and leaves the pause to its caller.
 */
using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>Introduces a new kind of card in three pictures, on the island that has it.</summary>
public sealed class TutorialSequenceThreePanelFtue(IUpdateMgrService updateMgr, ILorvaneFtueSequenceController lorvaneFtueSequenceCtrl, FtueType ftueType)
    : ITutorialSequence
{
    private const float Pause = 0.5f;
    private const float Patience = 10;

    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(Teach());

    /// <summary>A dialog that doesn't come keeps nobody waiting.</summary>
    public CoroutineHandle ShowThreePanelFtue()
    {
        return updateMgr.StartCoroutine(Show());

        IEnumerator Show()
        {
            BottomHudFtueUIController? dialog = null;
            var hasAnswered = false;
            // A failed load answers too, with null, so the loop below ends either way.
            BottomHudFtueUIController.LoadAndCall(loaded => (dialog, hasAnswered) = (loaded.OrNull(), true), true, true);
            while (!hasAnswered)
                yield return null;
            if (dialog == null)
                yield break;
            var isOver = false;
            dialog.InitializeFtueAndShow(ftueType, false, () => isOver = true);
            // Waits up to 10 seconds for the dialog to open. It may also close or be unloaded
            // before this loop sees it open, hence isOver and Exists.
            for (var left = Patience; left > 0 && !isOver && dialog.Exists() && !BottomHudFtueUIController.IsShowing; left -= Clock.Delta)
                yield return null;
            while (dialog.Exists() && BottomHudFtueUIController.IsShowing)
                yield return null;
        }
    }

    private IEnumerator Teach()
    {
        if (Services.Of<IGameModeManager>().GetGameTypeFromGameMode() != LorvaneActiveGameInfo.LorvaneGameType.Normal)
        {
            // The clean-up below isn't registered yet on this path, so the flag is cleared by
            // hand.
            lorvaneFtueSequenceCtrl.IsThreePanelFtueShowing = false;
            yield break;
        }
        var game = Services.Of<ILorvaneApp>();
        // Registered before the pause, so that the game can't stay paused if the dialog fails or
        // the coroutine is stopped.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            game.SetGamePausedDueToFTUE(false);
            lorvaneFtueSequenceCtrl.IsThreePanelFtueShowing = false;
        });
        game.SetGamePausedDueToFTUE(true);
        yield return ShowThreePanelFtue();
        yield return Pause;
    }
}
