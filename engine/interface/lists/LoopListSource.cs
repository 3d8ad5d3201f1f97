namespace Engine;

/// <summary>Gives a <see cref="LoopScrollRect"/> its rows.</summary>
public interface ILoopScrollRectViewHelper
{
    int NumOfItems();

    /// <summary>
    /// Fills a cell with a row and returns it. The cell to reuse, if there is one, is active and lies below the parent; a new one must be
    /// put there.
    /// </summary>
    RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent);
}

/// <summary>Knows the sizes of rows before their cells are made; otherwise each is measured when it first shows.</summary>
public interface ILoopScrollRectSizes
{
    float SizeOfRow(int idx);
}

/// <summary>A cell that shows how it leaves the list.</summary>
public interface ILoopScrollRectListItem
{
    /// <summary>Calls back when nothing is to be seen any more.</summary>
    void PlayRemoveAnimation(Action<bool> finishHandler);
}
