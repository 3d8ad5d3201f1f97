using System.Collections;

/// <summary>The long scenes of hazards: fuse, wave, totems.</summary>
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

    public IEnumerator DoTotemCompletionSequence(bool wonGame)
    {
        yield break;
    }

    /// <summary>These hazards show themselves only after all others.</summary>
    public static bool IsHazardFlipDelayedOnGameStart(Card.CardType type) =>
        type is Card.CardType.HazardTrap or Card.CardType.HazardIce or Card.CardType.HazardDynamite;

    public void TotemCompletionSequenceNoAnim(bool wonGame)
    {
    }

    public IEnumerator DoSharkHazardClear(Card shark, Card bait, bool wasBaitClicked)
    {
        yield break;
    }
}
