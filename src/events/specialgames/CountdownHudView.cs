/*
 * Plays the animations and sounds that the countdown controller asks for, and delays its callback
 * until a running volcano sequence is over. The names of states and sounds are public fields, so a
 * subclass or scene can set its own.
 */
using System.Collections;

/// <inheritdoc cref="CountdownHudController"/>
public abstract class CountdownHudView : SpecialGamesHudBaseView, ICountdownHudView
{
    public Animator? timerAnim;
    public string COUNTDOWN_ANIM = "countdown";
    public string IDLE_ANIM = "idle";
    public string TIMER_COUNTDOWN_SFX = "SFX_bombTick";
    public string TIMER_EXPIRED_SFX = "SFX_bombExplode";
    public float PAUSE_TIME = 0.5f;

    public override void UnRegisterController()
    {
        // The controller drops its view first, while the reference to it is still there; a second
        // call finds null and does nothing.
        _controller?.UnRegisterView();
        _controller = null;
    }

    public void TriggerFinalCountdownOnTimerAnim() => timerAnim.OrNull()?.Play(COUNTDOWN_ANIM);

    public void ResetTimerAnimToIdle() => timerAnim.OrNull()?.Play(IDLE_ANIM);

    public void PlayTimerCountdownSfx() => Jukebox.InstNoCreate?.PlaySFX(TIMER_COUNTDOWN_SFX);

    public void PlayTimerExpiredSfx() => Jukebox.InstNoCreate?.PlaySFX(TIMER_EXPIRED_SFX);

    public void WaitForVolcanoSeqBeforeGameEnd(Action callback) => UpdateMgr.Inst.StartSequence(GameObject, WaitForVolcano(callback));

    private IEnumerator WaitForVolcano(Action callback)
    {
        // Checked anew each frame. With no volcano under way only the pause remains.
        while (InGameVolcanoButtonController.volcanoSequenceActive)
            yield return null;
        yield return PAUSE_TIME;
        callback();
    }
}
