/*
 * Converts between an anchor with a scale and the local transform of a box in its parent's
 * rectangle. ApplyToTransform writes the transform from anchor and innerScale, and
 * UpdateFromTransform reads them back; both start from CalcLocalScale, which gives the box size
 * and the room to each side. The parent is looked up once, in OnCreated, and without a
 * RectTransform there the rectangle counts as 1 by 1.
 */
namespace Jorn.V1_1;

/// <summary>Makes its object a box within the rectangle of the parent: in the space around it from -1 to 1, and beyond that outside.</summary>
public class AnchoredBox : Component
{
    private const float SameScale = 0.00001f;

    /// <summary>The largest cube that fits.</summary>
    public bool preserveAspect = true;
    public Vector3 innerScale = Vector3.one;
    public Vector3 anchor = new(0, 0, 1);

    private RectTransform? parent;

    /// <param name="outerExtent">How far the box can go to each side.</param>
    public Vector3 CalcLocalScale(out Vector3 outerExtent)
    {
        var size = parent.OrNull()?.Rect.size ?? Vector2.one;
        var (least, most) = (MathUtil.Min(size.x, size.y), MathUtil.Max(size.x, size.y));
        // In a rectangle of 4 by 2 with preserveAspect, the cube is 2 wide and can move by 1 along
        // x, 0 along y and 1 along z.
        outerExtent = preserveAspect ? new Vector3((most - size.y) / 2, (most - size.x) / 2, least / 2) : new Vector3(0, 0, (least + most) / 4);
        return preserveAspect ? Vector3.one * least : new Vector3(size.x, size.y, (least + most) / 2);
    }

    public void ApplyToTransform()
    {
        var size = CalcLocalScale(out var room);
        Transform.LocalScale = Vector3.Scale(size, innerScale);
        Transform.LocalPosition = PerAxis(anchor, room, size, anchorLerp);
        Transform.LocalRotation = Quaternion.identity;
    }

    public void UpdateFromTransform()
    {
        var size = CalcLocalScale(out var room);
        var scale = MathUtil.DivideXYZ(Transform.LocalScale, size);
        // Compared as a square, so a difference under about 0.003 leaves innerScale as it is.
        if ((innerScale - scale).sqrMagnitude > SameScale)
            innerScale = scale;
        anchor = PerAxis(Transform.LocalPosition, room, size, anchorInverseLerp);
    }

    /// <summary>
    /// PerAxis passes the room as innerExtent and the whole box size as outerExtent. With 1 and 2,
    /// anchor 1 gives 1 and anchor 1.5 gives 1.5 * 2 + 1 - 2 = 2, so the rules meet at the edge.
    /// </summary>
    public static float anchorLerp(float anchor, float innerExtent, float outerExtent) => anchor switch
    {
        > 1 => anchor * outerExtent + (innerExtent - outerExtent),
        < -1 => anchor * outerExtent - (innerExtent - outerExtent),
        _ => anchor * innerExtent,
    };

    public static float anchorInverseLerp(float pos, float innerExtent, float outerExtent)
    {
        if (innerExtent > 0 && pos / innerExtent is >= -1 and <= 1 and var within)
            return within;
        // Tries the lower side first: with extents 1 and 2, position -2 gives -1.5 and is done,
        // while 2 gives 0.5 here and 1.5 in the next line.
        var before = (pos + innerExtent - outerExtent) / outerExtent;
        return before < -1 ? before : (pos - innerExtent + outerExtent) / outerExtent;
    }

    /// <summary>The nearest whole number, if it is near enough.</summary>
    public static float Snap(float x, float snap) => snap > 0 && MathUtil.Dist(x, MathUtil.Round(x)) <= snap ? MathUtil.Round(x) : x;

    protected override void OnCreated() => parent = Transform.Parent as RectTransform;

    private static Vector3 PerAxis(Vector3 value, Vector3 room, Vector3 size, Func<float, float, float, float> convert) =>
        new(convert(value.x, room.x, size.x), convert(value.y, room.y, size.y), convert(value.z, room.z, size.z));
}
