/*
 * Holds the pulse state of one booster slot and plays its animation. The slot's position picks the
 * animator state; a slot at NONE has none, so it neither plays a pulse nor counts as playing one.
 * HazardBoosterPulseActivation sets the flags and calls ResetBoosterPulseStates once the hazard is
 * gone, while HazardBoosterPulseAnimController starts the delayed pulse through
 * individualPulseAnimHandle or plays it directly.
 */
using System.Collections;

/// <summary>Makes one booster slot pulse, some time after a hazard has appeared that it would clear.</summary>
public class BoosterPulseAnimationView(PowerUp booster)
{
    private const float PulseSeconds = 1.5f;

    public BoosterPosition boosterPosition = BoosterPosition.NONE;

    /// <summary>A pulse is due.</summary>
    public bool newlyActiveForPulse;
    public bool hazardExposedAtStartOfLevel;
    public bool hazardExposedDuringGame;
    public CoroutineHandle? individualPulseAnimHandle;

    public enum BoosterPosition
    {
        LEFT = 0,
        CENTER = 1,
        RIGHT = 2,
        NONE = 3,
    }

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

    public bool IsPlayingPulse() =>
        PulseState is { } state && booster.Exists() && booster.animator.Exists() && booster.animator.StateOn(0).Is(state);

    public IEnumerator DoWaitForPulseToComplete()
    {
        while (IsPlayingPulse())
            yield return null;
        yield return null;
    }

    public IEnumerator DoPlayPulseAnimForBoosterAfterDelay()
    {
        var delay = 1f;
        // The delay for the start of the level wins if both exposure flags are set; without a
        // booster or config it stays 1 second.
        if (booster.Exists() && HazardBoosterPulseCfgDb.Inst is { } config)
            delay = hazardExposedAtStartOfLevel
                ? config.GetDelayForHazardOpenAtStartOfLevel(booster) : config.GetDelayForHazardRevealDuringGame(booster);
        yield return delay;
        // Kept up through the delay, so until here the slot counts as new and is left out of the
        // joint pulse.
        newlyActiveForPulse = false;
        PlayPulseAnimation();
        yield return PulseSeconds;
    }

    public void ResetBoosterPulseStates()
    {
        newlyActiveForPulse = hazardExposedAtStartOfLevel = hazardExposedDuringGame = false;
        // Stopped before Idle plays, since a routine still in its delay would otherwise start the
        // pulse afterwards.
        individualPulseAnimHandle?.StopIncludingAllWaitHandles();
        individualPulseAnimHandle = null;
        Play("Idle");
    }

    private void Play(string state)
    {
        if (booster.Exists() && booster.animator.Exists())
            booster.animator.Play(state, -1, 0);
    }
}
