using System.Collections;

/// <summary>The rewards of totems, and the flight of a mini moku.</summary>
[NotBuilt("hazard sequences")]
public partial class Lorvane
{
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
}
