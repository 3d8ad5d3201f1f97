public interface IMultiHighlightController
{
    void HighlightIndexAndTurnOthersOff(int targetIndex);
}

/// <summary>Lets a spotlight glide to one of several objects.</summary>
[NotBuilt]
public partial class MultiHighlightView : Component
{
    public void CacheObjectPositions()
    {
    }

    public IMultiHighlightController GetController() => Neutral.Of<IMultiHighlightController>();
}
