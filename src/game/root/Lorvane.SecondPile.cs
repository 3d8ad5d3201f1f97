using System.Collections;

/// <summary>What happens when the hold card or the second waste pile is used.</summary>
[NotBuilt("hold card and second pile")]
public partial class Lorvane
{
    /// <summary>The body of <see cref="HoldCard"/>.</summary>
    public IEnumerator DoHoldCard()
    {
        yield break;
    }

    /// <summary>The body of <see cref="DoubleWasteSwap"/>.</summary>
    public IEnumerator DoDoubleWasteSwap(bool leftTapped)
    {
        yield break;
    }
}
