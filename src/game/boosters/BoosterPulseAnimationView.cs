using System.Collections;

/// <summary>Makes a booster slot pulse when a hazard appears that it would clear.</summary>
[NotBuilt]
public partial class BoosterPulseAnimationView(PowerUp slot)
{
    public enum BoosterPosition
    {
        LEFT = 0,
        CENTER = 1,
        RIGHT = 2,
        NONE = 3,
    }

    public BoosterPosition boosterPosition = BoosterPosition.NONE;
    public bool newlyActiveForPulse;
    public bool hazardExposedAtStartOfLevel;
    public bool hazardExposedDuringGame;
    public CoroutineHandle? individualPulseAnimHandle;

    protected PowerUp Slot { get; } = slot;

    public void PlayPulseAnimation()
    {
    }

    public IEnumerator DoPlayPulseAnimForBoosterAfterDelay()
    {
        yield break;
    }

    public void ResetBoosterPulseStates()
    {
    }
}
