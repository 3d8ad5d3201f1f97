/// <summary>The arrow, beside what the step is about.</summary>
public partial class FtueDialogUIView
{
    public void ResetArrow() => arrowGO.OrNull()?.SetActive(false);

    public void SetArrow(FtueState state)
    {
        // Without an arrow object, a highlighter or a lit object with a RectTransform, the arrow
        // is hidden, so the one from the previous step doesn't linger.
        if (!arrowGO.Exists() || Highlighter.Inst.OrNull()?.GetHighlightingGameObjectFromHighlightName(state.highlightGOName)?.Transform is not RectTransform target)
        {
            ResetArrow();
            return;
        }
        var (point, turn) = PlaceBeside(target, state.arrowPosition);
        var room = ((RectTransform)arrowGOParent).Rect;
        var arrow = arrowGO.RectTransform;
        // Turns screen pixels into the parent's units. At x = 960 on a screen 1920 wide, the share
        // is 0.5; in a parent 1000 wide that is 500, and an offset of 20 makes 520. The offset is
        // thus in the parent's units, not in pixels.
        arrow.AnchoredPosition = new Vector2(ScreenXCordToScreenPerc(point.x) * room.width + state.arrowOffSetX,
            ScreenYCordToScreenPerc(point.y) * room.height + state.arrowOffSetY);
        arrow.LocalRotation = Quaternion.Euler(0, 0, turn);
        arrowGO.SetActive(true);
    }

    public static float ScreenXCordToScreenPerc(float x) => x / Screen.Width;

    public static float ScreenYCordToScreenPerc(float y) => y / Screen.Height;

    /// <summary>In pixels, and in degrees; unturned, the arrow stands above and points down.</summary>
    private static (Vector2 Point, float Turn) PlaceBeside(RectTransform target, FtueArrowPosition side)
    {
        var (low, high) = ScreenSpace.CornersOf(target);
        var middle = (low + high) / 2;
        // For corners (100, 200) and (300, 260) the middle is (200, 230): Left gives (100, 230),
        // Top (200, 260). A turn of 90 makes the downward arrow point right, towards the target.
        return side switch
        {
            FtueArrowPosition.Left => (new Vector2(low.x, middle.y), 90),
            FtueArrowPosition.Right => (new Vector2(high.x, middle.y), -90),
            FtueArrowPosition.Top => (new Vector2(middle.x, high.y), 0),
            _ => (new Vector2(middle.x, low.y), 180),
        };
    }
}
