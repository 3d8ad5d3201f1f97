using System.Collections;

/// <summary>The rewards of totems.</summary>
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
}
