public static class CanvasHelper
{
    /// <summary>The canvas whose sorting layer and order hold for what lies on another one.</summary>
    public static Canvas? GetCanvasWithCorrectSortingLayerNameAndOrder(Canvas? canvas) => canvas.OrNull()?.SortingOwner;
}
