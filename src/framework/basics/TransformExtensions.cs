public static class TransformExtensions
{
    public static void SetPositionX(this Transform tr, float v) => tr.Position = tr.Position with { x = v };

    public static void SetPositionY(this Transform tr, float v) => tr.Position = tr.Position with { y = v };

    public static void SetPositionZ(this Transform tr, float v) => tr.Position = tr.Position with { z = v };

    public static void SetLocalPositionX(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { x = v };

    public static void SetLocalPositionY(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { y = v };

    public static void SetLocalPositionZ(this Transform tr, float v) => tr.LocalPosition = tr.LocalPosition with { z = v };

    /// <summary>Keeps the local scale, whatever the new parent's is.</summary>
    public static void ParentScaled(this Transform tr, Transform? parent)
    {
        var scale = tr.LocalScale;
        tr.SetParent(parent, true);
        tr.LocalScale = scale;
    }

    /// <summary>The local positions of a node and all above it together, divided by their scales if those count. Tiny nodes don't scale.</summary>
    public static (float X, float Y, float Z) GetTotalOffset(this Transform tr, bool countScale)
    {
        var (offset, scale) = (Vector3.zero, Vector3.one);
        for (var node = tr; node.Exists(); node = node.Parent)
        {
            offset += node.LocalPosition;
            if (countScale && node.LocalScale.x > 0.5f)
                scale = Vector3.Scale(scale, node.LocalScale);
        }
        return (offset.x / scale.x, offset.y / scale.y, offset.z / scale.z);
    }

    /// <summary>Whether all from the part up to the whole are switched on; the whole itself may be off.</summary>
    public static bool IsActiveWithin(this Transform part, Transform whole)
    {
        for (var at = part; at != null && at != whole; at = at.Parent)
            if (!at.GameObject.ActiveSelf)
                return false;
        return true;
    }

    /// <summary>A list is made anew.</summary>
    public static void DestroyChildren(this Transform? tr)
    {
        foreach (var old in tr.OrNull()?.Children.ToArray() ?? [])
            EngineObject.Destroy(old.GameObject);
    }
}
