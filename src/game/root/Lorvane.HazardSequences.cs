using System.Collections;

/// <summary>The long scenes of hazards: fuse, wave, totems, the flight of a mini moku.</summary>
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

    public void TotemCompletionSequenceNoAnim(bool wonGame)
    {
    }

    public IEnumerator DoClearMiniMokuFromPFToHUD(Card card, Transform target, Action? uponCompletion, bool superFast)
    {
        yield break;
    }

    public IEnumerator DoBoomerangIconFlyback(Vector3 victimPosition, BoomerangCardCtrl ctrl)
    {
        yield break;
    }
}
