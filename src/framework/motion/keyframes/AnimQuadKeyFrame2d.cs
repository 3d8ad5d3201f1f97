/// <summary>The shape, colour and visibility of one patch at one moment: twelve points around it, by row (along v) and column (along u).</summary>
[Serializable]
public class AnimQuadKeyFrame2d : AnimKeyFrame2d
{
    public bool disabled;
    public Color color = Color.white;
    public Vector2 p00;
    public Vector2 p01;
    public Vector2 p02;
    public Vector2 p03;
    public Vector2 p10;
    public Vector2 p13;
    public Vector2 p20;
    public Vector2 p23;
    public Vector2 p30;
    public Vector2 p31;
    public Vector2 p32;
    public Vector2 p33;

    public static void WriteToQuad(float time, AnimQuadKeyFrame2d[] keyFrames, BezierPatchQuad quad)
    {
        if (Find(time, keyFrames, true, out var from, out var to, out var share))
            Write(from, to, share, quad, 1);
    }

    /// <summary>Blends into what the patch shows already.</summary>
    public static void WriteToQuad(float time, AnimQuadKeyFrame2d[] keyFrames, BezierPatchQuad quad, float blendFactor)
    {
        if (Find(time, keyFrames, true, out var from, out var to, out var share))
            Write(from, to, share, quad, Interpolator.SlowToSlow(blendFactor));
    }

    public void WriteToQuad(BezierPatchQuad quad) => Write(this, this, 1, quad, 1);

    public void WriteToQuad(BezierPatchQuad quad, float blendFactor) => Write(this, this, 1, quad, Interpolator.SlowToSlow(blendFactor));

    public bool NearEqualCurveValues(AnimQuadKeyFrame2d other) => disabled == other.disabled && NearEqual(color, other.color)
        && NearEqual(p00, other.p00) && NearEqual(p01, other.p01) && NearEqual(p02, other.p02) && NearEqual(p03, other.p03)
        && NearEqual(p10, other.p10) && NearEqual(p13, other.p13) && NearEqual(p20, other.p20) && NearEqual(p23, other.p23)
        && NearEqual(p30, other.p30) && NearEqual(p31, other.p31) && NearEqual(p32, other.p32) && NearEqual(p33, other.p33);

    private static void Write(AnimQuadKeyFrame2d from, AnimQuadKeyFrame2d to, float share, BezierPatchQuad quad, float weight)
    {
        Vector2 p00 = Between(from.p00, to.p00), p03 = Between(from.p03, to.p03), p30 = Between(from.p30, to.p30), p33 = Between(from.p33, to.p33);
        quad.x0.Approach(p00, Between(from.p01, to.p01), Between(from.p02, to.p02), p03, weight);
        quad.x1.Approach(p30, Between(from.p31, to.p31), Between(from.p32, to.p32), p33, weight);
        quad.y0.Approach(p00, Between(from.p10, to.p10), Between(from.p20, to.p20), p30, weight);
        quad.y1.Approach(p03, Between(from.p13, to.p13), Between(from.p23, to.p23), p33, weight);
        var wanted = MathUtil.Lerp(from.color, to.color, share);
        quad.color = weight < 1 ? MathUtil.Lerp(quad.color, wanted, weight) : wanted;
        if (weight >= 0.5f)
            quad.disabled = (share >= 1 ? to : from).disabled;

        Vector2 Between(Vector2 a, Vector2 b) => a * (1 - share) + b * share;
    }
}

/// <summary>The track of one patch, its keys in the order of their times.</summary>
[Serializable]
public class AnimQuadKeyFrames2d
{
    public AnimQuadKeyFrame2d[] keyFrames = [];
}
