/*
 * Runs one sequence per call on the booster HUD, for as long as the game is played. It waits for
 * HazardBoosterPulseActivation to finish its setup and takes over its list of slots. Then it
 * alternates between a waiting time and a pulse: of the new boosters alone, or of all the others
 * together.
 */
using System.Collections;

/// <summary>Lets the boosters pulse: each by itself when its hazard is new, then all together from time to time.</summary>
public class HazardBoosterPulseAnimController
{
    private const float Pause = 0.1f;
    private const float PulseLength = 1.5f;

    private List<PowerUp> levelHazardBoosters = [];

    public static HazardBoosterPulseAnimController Inst => field ??= new();

    private static HazardBoosterPulseActivation Activation => HazardBoosterPulseActivation.Inst;

    /// <summary>
    /// Evaluated anew at each use, so it follows the flags as they change.
    /// </summary>
    private IEnumerable<PowerUp> Pulsing => levelHazardBoosters.Where(static slot => slot.Exists() && Activation.IsBoosterPulseActive(slot.type));

    public void CheckAndActivateBoosterPulseAnim()
    {
        if (BoosterHUD.Inst is { } hud && hud.Exists())
            UpdateMgr.Inst.StartSequence(hud.GameObject, Pulse());
    }

    public bool IsANewlyActiveBoosterPulse() => Pulsing.Any(IsNew);

    private static bool IsNew(PowerUp slot) => slot.pulseView is { newlyActiveForPulse: true };

    private IEnumerator Pulse()
    {
        while (!Activation.ArelevelBoostersInitialized)
            yield return Pause;
        levelHazardBoosters = Activation.GetLevelHazardBoosters;
        if (levelHazardBoosters.Count == 0)
            yield break;
        var window = HazardBoosterPulseCfgDb.Inst?.FREQUENCY_TRIGGER_DELAY ?? 0;
        while (Lorvane.Inst is { isPlayingGame: true })
        {
            var end = Clock.Time + window;
            // A new booster cuts the waiting short. Without a config the window is 0 and the pulse
            // comes at once.
            while (Clock.Time < end && !IsANewlyActiveBoosterPulse())
                yield return null;
            yield return IsANewlyActiveBoosterPulse() ? PulseNewOnes() : PulseAll();
            yield return Pause;
        }
    }

    private IEnumerator PulseNewOnes()
    {
        // The array fixes the choice before any sequence starts, as a start could change the marks
        // that the query reads.
        foreach (var slot in Pulsing.Where(IsNew).ToArray())
            UpdateMgr.Inst.StartSequence(ref slot.pulseView!.individualPulseAnimHandle, slot.GameObject,
                slot.pulseView.DoPlayPulseAnimForBoosterAfterDelay());
        // All were started above and run side by side, so waiting for them in turn lasts only as
        // long as the longest.
        foreach (var slot in levelHazardBoosters)
            if (slot.Exists() && slot.pulseView?.individualPulseAnimHandle is { IsDone: false } pulse)
                yield return pulse;
    }

    private IEnumerator PulseAll()
    {
        var slots = Pulsing.Where(static slot => !IsNew(slot)).ToArray();
        foreach (var slot in slots)
            slot.pulseView?.PlayPulseAnimation();
        // The wait grows with the number of slots: three give 4.5 seconds, none gives no wait.
        for (var i = 0; i < slots.Length; i++)
            yield return PulseLength;
    }
}
