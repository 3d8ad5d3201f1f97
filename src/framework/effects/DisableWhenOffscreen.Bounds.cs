namespace Jorn.V1_1;

/// <summary>The box that must be out of view.</summary>
public partial class DisableWhenOffscreen
{
    /// <summary>Always contained, around the centre.</summary>
    public Vector3 boundsMinSize;

    /// <summary>In the parent's space.</summary>
    public Vector3 boundsCenter;
    public Vector3 boundsExtraSize;

    [OptionalReference]
    public RectTransform? boundsRect;
    public bool useMinSizeOnly;
    public bool useRectTransformOnly;
    public bool useCustomCenter;

    public Bounds bounds
    {
        get
        {
            var center = CenterPoint;
            if (useMinSizeOnly)
                return BoxAround(center, boundsMinSize);
            if (!useRectTransformOnly || !boundsRect.Exists())
                return BoundsOfRenderers(center);
            var size = RecttransformHelper.GetRealSize(boundsRect);
            return BoxAround(boundsRect.Position, new Vector3(size.x, size.y, 10));
        }
    }

    private Vector3 CenterPoint => !useCustomCenter ? Transform.Position : Transform.Parent?.TransformPoint(boundsCenter) ?? boundsCenter;

    private static Bounds BoxAround(Vector3 center, Vector3 size) => new(center - size * 0.5f, center + size * 0.5f);

    private Bounds BoundsOfRenderers(Vector3 center)
    {
        var box = BoxAround(center, Vector3.zero);
        foreach (var renderer in GetComponentsInChildren<Renderer>(true))
            if (renderer.Enabled && renderer.Transform.IsActiveWithin(Transform))
                box = box.Union(renderer is ParticleSystem ? BoxAround(renderer.Transform.Position, Vector3.zero) : renderer.Bounds);
        box = box.Union(BoxAround(center, boundsMinSize));
        return boundsExtraSize.sqrMagnitude > 0.00001f ? BoxAround(box.Center, box.Size + boundsExtraSize) : box;
    }
}
