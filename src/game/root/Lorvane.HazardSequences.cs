using System.Collections;

/// <summary>The flight of a mini moku.</summary>
[NotBuilt("hazard sequences")]
public partial class Lorvane
{
    public IEnumerator DoClearMiniMokuFromPFToHUD(Card card, Transform target, Action? uponCompletion, bool superFast)
    {
        yield break;
    }
}
