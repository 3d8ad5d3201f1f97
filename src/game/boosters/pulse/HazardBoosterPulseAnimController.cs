/*
 * Runs a loop that decides when boosters with an open hazard pulse. Pulse waits until
 * HazardBoosterPulseActivation has its slots, takes their list and repeats while the game is
 * played: it waits out the window, or less if a new hazard is marked, then runs PulseEachNew or
 * PulseTogether. Who takes part is asked of the activation's mask each time, so a stopped booster
 * drops out by itself.
 */
using System.Collections;

/// <summary>Times the pulses: each hazard that appears has one of its own, and those that stay are recalled together.</summary>
public class HazardBoosterPulseAnimController
{
    private const float CheckSeconds = 0.1f;
    private const float PulseSeconds = 1.5f;

    private static HazardBoosterPulseAnimController? inst;

    private List<PowerUp>? levelHazardBoosters;

    public static HazardBoosterPulseAnimController Inst => inst ??= new HazardBoosterPulseAnimController();

    private static HazardBoosterPulseActivation Activation => HazardBoosterPulseActivation.Inst;

    public void CheckAndActivateBoosterPulseAnim()
    {
        if (BoosterHUD.Inst is { } hud && hud.Exists())
            UpdateMgr.Inst.StartSequence(hud.GameObject, Pulse());
    }

    public bool IsANewlyActiveBoosterPulse() => Pulsing().Any(static slot => slot.PulseAnimView is { newlyActiveForPulse: true });

    private IEnumerable<PowerUp> Pulsing() =>
        levelHazardBoosters?.Where(static slot => slot.Exists() && Activation.IsBoosterPulseActive(slot.type)) ?? [];

    private IEnumerator Pulse()
    {
        while (!Activation.ArelevelBoostersInitialized)
            yield return CheckSeconds;
        // Read after the wait, because each initialization makes a new list.
        levelHazardBoosters = Activation.GetLevelHazardBoosters;
        var window = HazardBoosterPulseCfgDb.Inst?.FREQUENCY_TRIGGER_DELAY ?? 0;
        if (levelHazardBoosters is not { Count: > 0 })
            yield break;
        while (Lorvane.Inst is { isPlayingGame: true })
        {
            var end = Clock.Time + window;
            while (Clock.Time < end && !IsANewlyActiveBoosterPulse())
                yield return null;
            yield return IsANewlyActiveBoosterPulse() ? PulseEachNew() : PulseTogether();
            // Keeps the loop yielding even with a window of 0 and no booster to pulse.
            yield return CheckSeconds;
        }
    }

    private IEnumerator PulseEachNew()
    {
        // The new pulses all start before the first is waited for, so delays of 1 and 3 seconds
        // take 3 + 1.5 = 4.5 seconds together, not 7.
        foreach (var slot in Pulsing())
            if (slot.PulseAnimView is { newlyActiveForPulse: true } view)
                UpdateMgr.Inst.StartSequence(ref view.individualPulseAnimHandle, slot.GameObject, view.DoPlayPulseAnimForBoosterAfterDelay());
        foreach (var slot in levelHazardBoosters!)
            if (slot.Exists() && slot.PulseAnimView?.individualPulseAnimHandle is { } pulse)
                yield return pulse;
    }

    private IEnumerator PulseTogether()
    {
        // Fixed in an array, since the mask and the flags may change during the waits below; two
        // boosters give 2 * 1.5 = 3 seconds.
        var staying = Pulsing().Where(static slot => slot.PulseAnimView is { newlyActiveForPulse: false }).ToArray();
        foreach (var slot in staying)
            slot.PulseAnimView!.PlayPulseAnimation();
        foreach (var _ in staying)
            yield return PulseSeconds;
    }
}
