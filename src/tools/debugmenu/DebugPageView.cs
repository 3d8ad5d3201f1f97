/*
 * Puts one page panel on a canvas of its own and redraws the page at each OnStep. Open creates the
 * objects and hands the callback to the view; from then on OnStep passes it to DebugGui.Draw,
 * which keeps or replaces the controls below the page. The view lasts until Close.
 */
namespace Jorn.V1_1;

/// <summary>Shows one page over everything else, from the upper left corner of a rectangle on.</summary>
public sealed class DebugPageView : Component
{
    private static readonly Color Backdrop = new(0, 0, 0, 0.75f);

    private Action draw = static () => { };

    /// <param name="place">From the upper left corner of a window that is 720 high, downwards.</param>
    public static DebugPageView Open(string name, Rect place, Action draw)
    {
        var canvas = new GameObject(name, typeof(RectTransform), typeof(Canvas), typeof(CanvasScaler), typeof(GraphicRaycaster));
        canvas.GetComponent<Canvas>()!.SortingOrder = short.MaxValue;
        var scaler = canvas.GetComponent<CanvasScaler>()!;
        (scaler.Mode, scaler.Match) = (ScaleMode.ScaleWithScreenSize, 1);
        var page = new GameObject("page", typeof(RectTransform), typeof(VerticalLayoutGroup)).RectTransform;
        page.SetParent(canvas.Transform, false);
        // Anchors and pivot share the upper left corner, and y grows upwards there, so the
        // distance down is negated: a place.y of 40 becomes -40.
        page.AnchorMin = page.AnchorMax = page.Pivot = Vector2.up;
        (page.AnchoredPosition, page.SizeDelta) = (new Vector2(place.x, -place.y), new Vector2(place.width, place.height));
        page.GameObject.AddComponent<Image>().Color = Backdrop;
        var column = page.GameObject.GetComponent<VerticalLayoutGroup>()!;
        (column.ControlChildWidth, column.ControlChildHeight, column.Spacing) = (true, true, 6);
        var view = page.GameObject.AddComponent<DebugPageView>();
        view.draw = draw;
        return view;
    }

    /// <summary>
    /// The view sits on the page, so its parent, the canvas, has to be destroyed for both to go.
    /// </summary>
    public void Close() => Destroy(Transform.Parent!.GameObject);

    protected override void OnStep() => DebugGui.Draw(GameObject.RectTransform, draw);
}
