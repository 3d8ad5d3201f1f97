/// <summary>What keys of all kinds share: their moment, and whether the movement passes them evenly or slows down there.</summary>
public abstract class AnimKeyFrame2d
{
    public float time;
    public bool sharp = true;

    /// <summary>
    /// Finds the two keys around a moment and the eased part of the way between them. Before the first and after the last key both are
    /// the same, with the whole way done. False without keys.
    /// </summary>
    internal static bool Find<TKey>(float time, TKey[] keyFrames, bool eases, out TKey from, out TKey to, out float share)
        where TKey : AnimKeyFrame2d
    {
        (from, to, share) = (null!, null!, 1);
        if (keyFrames.Length == 0)
            return false;
        var next = 0;
        while (next < keyFrames.Length && time > keyFrames[next].time)
            next++;
        from = to = keyFrames[Math.Min(next, keyFrames.Length - 1)];
        if (next == 0 || next == keyFrames.Length)
            return true;
        from = keyFrames[next - 1];
        share = MathUtil.InverseLerp(from.time, to.time, time);
        if (eases)
            share = (from.sharp, to.sharp) switch
            {
                (true, true) => share,
                (true, false) => Interpolator.LinearToSlow(share),
                (false, true) => Interpolator.SlowToLinear(share),
                _ => Interpolator.SlowToSlow(share),
            };
        return true;
    }

    protected static bool NearEqual(Vector2 a, Vector2 b) => MathUtil.NearEqual(a.x, b.x) && MathUtil.NearEqual(a.y, b.y);

    protected static bool NearEqual(Vector3 a, Vector3 b) =>
        MathUtil.NearEqual(a.x, b.x) && MathUtil.NearEqual(a.y, b.y) && MathUtil.NearEqual(a.z, b.z);

    protected static bool NearEqual(Color a, Color b) =>
        MathUtil.NearEqual(a.r, b.r) && MathUtil.NearEqual(a.g, b.g) && MathUtil.NearEqual(a.b, b.b) && MathUtil.NearEqual(a.a, b.a);

    /// <summary>About half a degree is no difference.</summary>
    protected static bool NearEqual(Quaternion a, Quaternion b) => MathF.Abs(Quaternion.Dot(a, b)) > 0.9999905f;
}
