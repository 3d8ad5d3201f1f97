public interface IMultiHighlightController
{
    void HighlightIndexAndTurnOthersOff(int targetIndex);
}

public class MultiHighlightController(IMultiHighlightView view, List<IHighlightableObjectView> highlightableObjects) : IMultiHighlightController
{
    private int _lastHighlightedIndex = -1;

    public void HighlightIndexAndTurnOthersOff(int targetIndex)
    {
        if (targetIndex == _lastHighlightedIndex)
            return;
        view.MoveSpotlightToIndex(targetIndex);
        view.PlaySpotlightMoveAnim();
        for (var i = 0; i < highlightableObjects.Count; i++)
            highlightableObjects[i].ToggleHighlight(i == targetIndex);
        _lastHighlightedIndex = targetIndex;
    }
}
