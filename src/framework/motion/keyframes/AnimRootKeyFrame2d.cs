/// <summary>The place of an object below its parent at one moment, and whether it is there at all.</summary>
[Serializable]
public class AnimRootKeyFrame2d : AnimKeyFrame2d
{
    public enum TriState
    {
        Unchanged,

        /// <summary>Not disabled: the object has to be active.</summary>
        False,
        True,
    }

    public Vector3 localPosition;
    public Quaternion localRotation = Quaternion.identity;
    public Vector3 localScale = Vector3.one;
    public TriState disabled;

    public static void WriteToRoot(float time, AnimRootKeyFrame2d[] keyFrames, Transform? root, Anim2d anim2d) =>
        WriteToRoot(time, keyFrames, root, null, anim2d);

    /// <summary>Blends into where the object is already.</summary>
    public static void WriteToRoot(float time, AnimRootKeyFrame2d[] keyFrames, Transform? root, float blendFactor, Anim2d anim2d) =>
        WriteToRoot(time, keyFrames, root, (float?)blendFactor, anim2d);

    public static bool DisabledEquals(bool b, TriState a) => a != TriState.Unchanged && a == TriState.True == b;

    public void WriteToRoot(Transform? root, Anim2d anim2d) => Write(this, this, 1, root, null, anim2d);

    public void WriteToRoot(Transform? root, float blendFactor, Anim2d anim2d) => Write(this, this, 1, root, blendFactor, anim2d);

    public bool NearEqualCurveValues(AnimRootKeyFrame2d other) => disabled == other.disabled && NearEqual(localPosition, other.localPosition)
        && NearEqual(localScale, other.localScale) && NearEqual(localRotation, other.localRotation);

    private static void WriteToRoot(float time, AnimRootKeyFrame2d[] keyFrames, Transform? root, float? blendFactor, Anim2d anim2d)
    {
        if (Find(time, keyFrames, anim2d.writeMode != Anim2d.WriteMode.Active, out var from, out var to, out var share))
            Write(from, to, share, root, blendFactor, anim2d);
    }

    private static void Write(AnimRootKeyFrame2d from, AnimRootKeyFrame2d to, float share, Transform? root, float? blendFactor, Anim2d anim2d)
    {
        if (!root.Exists())
            return;
        if (anim2d.writeMode != Anim2d.WriteMode.Active)
            Place(from, to, share, root, blendFactor, anim2d);
        Switch(root.GameObject, (share >= 1 ? to : from).disabled);
    }

    private static void Place(AnimRootKeyFrame2d from, AnimRootKeyFrame2d to, float share, Transform root, float? blendFactor, Anim2d anim2d)
    {
        var isWhole = blendFactor == null;
        var weight = Interpolator.SlowToSlow(blendFactor ?? 1);
        var position = anim2d.OffsetPosition(MathUtil.Lerp(from.localPosition, to.localPosition, share));
        root.LocalPosition = isWhole ? position : MathUtil.Lerp(root.LocalPosition, position, weight);

        // Half a turn has no shorter way, so it is not taken gradually.
        var jumps = isWhole && (from.localRotation.w == 0 || to.localRotation.w == 0);
        var rotation = jumps ? to.localRotation : Quaternion.Lerp(from.localRotation, to.localRotation, share);
        root.LocalRotation = isWhole ? rotation : Quaternion.Lerp(root.LocalRotation, rotation, weight);

        if (anim2d.writeMode != Anim2d.WriteMode.ActiveAndPositionAndRotationAndScale)
            return;
        var scale = anim2d.OffsetScale(MathUtil.Lerp(from.localScale, to.localScale, share));
        root.LocalScale = isWhole ? scale : MathUtil.Lerp(root.LocalScale, scale, weight);
    }

    /// <summary>Switching runs hooks that may play further animations, which may switch again.</summary>
    private static void Switch(GameObject target, TriState disabled)
    {
        if (disabled == TriState.Unchanged || DisabledEquals(!target.ActiveSelf, disabled) || !AnimRecursionGuard.Before(target))
            return;
        try
        {
            target.SetActive(disabled == TriState.False);
        }
        finally
        {
            AnimRecursionGuard.After(target);
        }
    }
}

/// <summary>The track of the moved object, its keys in the order of their times.</summary>
[Serializable]
public class AnimRootKeyFrames2d
{
    public AnimRootKeyFrame2d[] keyFrames = [];
}

/// <summary>Ends chains of animations that start each other by switching objects.</summary>
public static class AnimRecursionGuard
{
    public const int maxRecursionDepth = 7;

    public static int recursionDepth;

    public static bool Before(object? context)
    {
        if (recursionDepth >= maxRecursionDepth)
            return false;
        recursionDepth++;
        return true;
    }

    public static void After(object? context) => recursionDepth--;
}
