/// <summary>
/// The buttons along one edge of the home screen: they keep their order, close up where one is hidden, and all get smaller when there are too
/// many for the window.
/// </summary>
public sealed class HudEdge : Component
{
    private static readonly List<HudEdge> Edges = [];

    public HomeEdge edge;

    /// <summary>Side by side instead of one below the other.</summary>
    public bool isRow;

    /// <summary>Where a row stands that doesn't fill its edge: 0 at the left, 1 at the right. Columns begin above.</summary>
    public float align;
    public float gap = 18;

    private readonly List<RectTransform> shown = [];

    public static HudEdge? Of(HomeEdge edge) => Edges.Find(one => one.edge == edge);

    public void Take(HudPlace place)
    {
        var index = Transform.Children.Count(other => other.GetComponent<HudPlace>() is { } known && known.order <= place.order);
        place.Transform.SetParent(Transform, false);
        place.Transform.SiblingIndex = index;
    }

    protected override void OnCreated() => Edges.Add(this);

    protected override void OnDestroyed() => Edges.Remove(this);

    protected override void OnLateStep()
    {
        var axis = isRow ? 0 : 1;
        shown.Clear();
        var length = -gap;
        foreach (var child in Transform.Children)
            if (child is RectTransform place && HasPicture(place))
            {
                shown.Add(place);
                length += place.Size[axis] + gap;
            }
        var room = GameObject.RectTransform.Size[axis];
        var scale = MathF.Min(1, room / length);
        var next = isRow ? (room - length * scale) * align : 0;
        foreach (var place in shown)
        {
            var half = place.Size[axis] * scale / 2;
            Put(place, isRow ? new Vector2(next + half, 0) : new Vector2(0, -next - half), scale);
            next += 2 * half + gap * scale;
        }
    }

    private void Put(RectTransform place, Vector2 position, float scale)
    {
        place.AnchorMin = place.AnchorMax = isRow ? new Vector2(0, 0.5f) : new Vector2(0.5f, 1);
        place.Pivot = new Vector2(0.5f, 0.5f);
        (place.AnchoredPosition, place.LocalScale) = (position, new Vector3(scale, scale, 1));
    }

    /// <summary>A hidden button stays where it is, but its panel sleeps.</summary>
    private static bool HasPicture(Transform part)
    {
        if (!part.GameObject.ActiveSelf)
            return false;
        if (part.GetComponent<Graphic>() != null)
            return true;
        foreach (var child in part.Children)
            if (HasPicture(child))
                return true;
        return false;
    }
}
