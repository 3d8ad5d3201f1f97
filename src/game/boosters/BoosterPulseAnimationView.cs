/*
 * Plays the pulse of one booster slot and keeps the flags that say whether a pulse is due and how
 * its hazard came to light. The slot's boosterPosition picks the animator state; with NONE there
 * is no state, so nothing plays and IsPlayingPulse is false. DoPlayPulseAnimForBoosterAfterDelay
 * waits, starts the pulse and holds for its length, while DoWaitForPulseToComplete watches the
 * animator instead.
 */
using System.Collections;

/// <summary>Makes a booster slot pulse when a hazard appears that it would clear.</summary>
public class BoosterPulseAnimationView(PowerUp slot)
{
    private const float PulseLength = 1.5f;

    public enum BoosterPosition
    {
        LEFT = 0,
        CENTER = 1,
        RIGHT = 2,
        NONE = 3,
    }

    public BoosterPosition boosterPosition = BoosterPosition.NONE;

    /// <summary>A pulse is due.</summary>
    public bool newlyActiveForPulse;
    public bool hazardExposedAtStartOfLevel;
    public bool hazardExposedDuringGame;
    public CoroutineHandle? individualPulseAnimHandle;

    private string? PulseState => boosterPosition switch
    {
        BoosterPosition.LEFT => "boosterHUD_pulse_left",
        BoosterPosition.CENTER => "boosterHUD_pulse_center",
        BoosterPosition.RIGHT => "boosterHUD_pulse_right",
        _ => null,
    };

    public void PlayPulseAnimation()
    {
        if (PulseState is { } state)
            Play(state);
    }

    public bool IsPlayingPulse() => PulseState is { } state && slot.Exists() && AnimatorHelper.IsAnimationStatePlaying(slot.animator, state);

    public IEnumerator DoWaitForPulseToComplete()
    {
        while (IsPlayingPulse())
            yield return null;
        yield return null;
    }

    public IEnumerator DoPlayPulseAnimForBoosterAfterDelay()
    {
        yield return Delay();
        // Cleared only after the delay, so the pulse still counts as due while it waits.
        newlyActiveForPulse = false;
        PlayPulseAnimation();
        yield return PulseLength;
    }

    public void ResetBoosterPulseStates()
    {
        newlyActiveForPulse = hazardExposedAtStartOfLevel = hazardExposedDuringGame = false;
        // Stopped before the slot goes to Idle, or a pulse still in its delay would play after the
        // reset.
        individualPulseAnimHandle?.StopIncludingAllWaitHandles();
        individualPulseAnimHandle = null;
        Play("Idle");
    }

    private float Delay()
    {
        // One second when the slot is gone or there is no config.
        if (!slot.Exists() || HazardBoosterPulseCfgDb.Inst is not { } delays)
            return 1;
        // The start of the level wins if both hazard flags are set.
        return hazardExposedAtStartOfLevel ? delays.GetDelayForHazardOpenAtStartOfLevel(slot) : delays.GetDelayForHazardRevealDuringGame(slot);
    }

    private void Play(string state)
    {
        if (slot.Exists())
            AnimatorHelper.PlayAnimation(slot.animator, state);
    }
}
