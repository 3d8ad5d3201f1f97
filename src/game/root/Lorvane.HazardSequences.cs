using System.Collections;

/// <summary>The long scenes of hazards: fuse, wave, the flight of a mini moku.</summary>
[NotBuilt("hazard sequences")]
public partial class Lorvane
{
    public IEnumerator DoIgniteDynamite(Card dynamiteCard)
    {
        yield break;
    }

    public IEnumerator DoBigWave(Card bigWaveCard, bool fromBooster)
    {
        yield break;
    }

    /// <summary>These hazards show themselves only after all others.</summary>
    public static bool IsHazardFlipDelayedOnGameStart(Card.CardType type) =>
        type is Card.CardType.HazardTrap or Card.CardType.HazardIce or Card.CardType.HazardDynamite;

    public IEnumerator DoClearMiniMokuFromPFToHUD(Card card, Transform target, Action? uponCompletion, bool superFast)
    {
        yield break;
    }

    public IEnumerator DoSharkHazardClear(Card shark, Card bait, bool wasBaitClicked)
    {
        yield break;
    }
}
