/// <summary>
/// The running side. Each call moves <see cref="t"/> on by the frame's time, or by the one given, and answers the eased value. Only with
/// a time given does a reversed run stop at the start by itself.
/// </summary>
public partial class Interpolator
{
    // Keeps a duration of nothing finite.
    private const float Tiny = 0.000001f;

    /// <summary>
    /// Rows go by the slope at t = 0 and columns by the slope at t = 1, both in the numeric order
    /// of SlopeType, so a change to that enum needs the same change here.
    /// </summary>
    private static readonly Func<float, float>[,] Curves =
    {
        { SlowToSlow, SlowToLinear, SlowToFast },
        { LinearToSlow, LinearToLinear, LinearToFast },
        { FastToSlow, FastToLinear, FastToFast },
    };

    /// <summary>
    /// Progress per unit of time, below zero on a reversed run. Init alone works it out, so a new
    /// duration has no effect until Init runs again.
    /// </summary>
    [NonSerialized]
    public float invDuration;

    [NonSerialized]
    public Func<float, float>? evalFunc;

    [NonSerialized]
    public Func<float, float>? inverseEvalFunc;

    /// <summary>Takes over duration, slopes and direction; needed before the first advance.</summary>
    public void Init()
    {
        // Tiny turns a duration of 0 into a rate of about a million, which ends the run on the
        // first ordinary frame, and Abs leaves the sign to the direction. A duration of 2 gives
        // about 0.5, a reverseDuration of 0.5 about -2.
        invDuration = reversed ? 1 / -(MathUtil.Abs(reverseDuration) + Tiny) : 1 / (MathUtil.Abs(duration) + Tiny);
        var (first, second) = reversed ? (reverseStartSlope, reverseEndSlope) : (startSlope, endSlope);
        // Such a slope would overrun the table. The curves then stay as they were, while
        // invDuration has already changed.
        if (first is < SlopeType.Slow or > SlopeType.Fast || second is < SlopeType.Slow or > SlopeType.Fast)
            return;
        evalFunc = Curves[(int)first, (int)second];
        // Slow and Fast change places and Linear stays. SlowToLinear makes 0.25 of 0.5, and its
        // partner FastToLinear makes 0.5 of 0.25 again.
        inverseEvalFunc = Curves[(int)Mirrored(first), (int)Mirrored(second)];
    }

    /// <summary>Turns round without a jump of the value that is shown.</summary>
    public void SetReverse(bool reverse)
    {
        if (reverse == reversed)
            return;
        reversed = reverse;
        // The value has to be read before Init, while evalFunc is still the curve of the old
        // direction. Init must also have run once before, or there is no curve to call.
        var shown = evalFunc!(t);
        Init();
        t = inverseEvalFunc!(shown);
    }

    /// <summary>
    /// Every call moves t, so two values eased by one Interpolator in the same frame would take it
    /// twice as far.
    /// </summary>
    public float Advance(float startValue, float endValue) => Blend(Next(), startValue, endValue, MathUtil.Lerp);

    public float Advance(float dt, float startValue, float endValue) => Blend(Next(dt), startValue, endValue, MathUtil.Lerp);

    public Vector2 Advance(Vector2 startValue, Vector2 endValue) => Blend(Next(), startValue, endValue, Lerp);

    public Vector2 Advance(float dt, Vector2 startValue, Vector2 endValue) => Blend(Next(dt), startValue, endValue, Lerp);

    public Vector3 Advance(Vector3 startValue, Vector3 endValue) => Blend(Next(), startValue, endValue, Lerp);

    public Vector3 Advance(float dt, Vector3 startValue, Vector3 endValue) => Blend(Next(dt), startValue, endValue, Lerp);

    public Vector4 Advance(Vector4 startValue, Vector4 endValue) => Blend(Next(), startValue, endValue, Lerp);

    public Vector4 Advance(float dt, Vector4 startValue, Vector4 endValue) => Blend(Next(dt), startValue, endValue, Lerp);

    public Color Advance(Color startValue, Color endValue) => Blend(Next(), startValue, endValue, Color.LerpUnclamped);

    public Color Advance(float dt, Color startValue, Color endValue) => Blend(Next(dt), startValue, endValue, Color.LerpUnclamped);

    public int Advance(int startValue, int endValue) => Blend(Next(), startValue, endValue, Lerp);

    public int Advance(float dt, int startValue, int endValue) => Blend(Next(dt), startValue, endValue, Lerp);

    public Quaternion Advance(Quaternion startValue, Quaternion endValue) => Blend(Next(), startValue, endValue, Quaternion.Lerp);

    public Quaternion Advance(float dt, Quaternion startValue, Quaternion endValue) => Blend(Next(dt), startValue, endValue, Quaternion.Lerp);

    public Quaternion AdvanceSlerp(Quaternion startValue, Quaternion endValue) => Blend(Next(), startValue, endValue, Quaternion.Slerp);

    public Quaternion AdvanceSlerp(float dt, Quaternion startValue, Quaternion endValue) =>
        Blend(Next(dt), startValue, endValue, Quaternion.Slerp);

    public Vector3 AdvanceSlerp(Vector3 startValue, Vector3 endValue) => Blend(Next(), startValue, endValue, Vector3.Slerp);

    public Vector3 AdvanceSlerp(float dt, Vector3 startValue, Vector3 endValue) => Blend(Next(dt), startValue, endValue, Vector3.Slerp);

    public Vector3 AdvanceLerpNormalized(Vector3 startNormal, Vector3 endNormal) => Blend(Next(), startNormal, endNormal, LerpNormalized);

    public Vector3 AdvanceLerpNormalized(float dt, Vector3 startNormal, Vector3 endNormal) =>
        Blend(Next(dt), startNormal, endNormal, LerpNormalized);

    /// <summary>The eased fraction, or infinity at the end, where values are taken as they are.</summary>
    private float Next()
    {
        // t moves before it is tested, so a reversed run that stands at 1 can leave the end: with
        // invDuration -2 and a frame of 0.1 it goes to 0.8.
        t += Clock.Delta * invDuration;
        return Ended() ? float.PositiveInfinity : evalFunc!(t);
    }

    /// <inheritdoc cref="Next()"/>
    private float Next(float dt)
    {
        t += invDuration * dt;
        if (Ended())
            return float.PositiveInfinity;
        if (t > 0)
            return evalFunc!(t);
        // Holds the run at exactly 0, and negative infinity tells Blend to hand out the start
        // untouched.
        t = 0;
        return float.NegativeInfinity;
    }

    private bool Ended()
    {
        // Also true of a progress that is no number.
        if (t < 1)
            return false;
        t = 1;
        return true;
    }

    /// <summary>
    /// The infinities are signals, not fractions: they spare the exact start and end any rounding
    /// and never reach lerp.
    /// </summary>
    private static T Blend<T>(float fraction, T start, T end, Func<T, T, float, T> lerp) =>
        float.IsPositiveInfinity(fraction) ? end : float.IsNegativeInfinity(fraction) ? start : lerp(start, end, fraction);

    private static SlopeType Mirrored(SlopeType slope) => (SlopeType)((int)SlopeType.Fast - (int)slope);

    private static Vector2 Lerp(Vector2 from, Vector2 to, float f) => from + (to - from) * f;

    private static Vector3 Lerp(Vector3 from, Vector3 to, float f) => from + (to - from) * f;

    private static Vector4 Lerp(Vector4 from, Vector4 to, float f) => from + (to - from) * f;

    /// <summary>
    /// The cast cuts off the fraction, so the half added first rounds a result above zero to the
    /// nearest whole number: 0 to 10 at 0.25 gives 2.5, then 3.
    /// </summary>
    private static int Lerp(int from, int to, float f) => (int)((to - from) * f + from + 0.5f);

    /// <summary>
    /// Halfway from (1, 0, 0) to (0, 1, 0) the length is about 0.71 and is brought back to 1. Blend
    /// gives the start and end as they came, without this step.
    /// </summary>
    private static Vector3 LerpNormalized(Vector3 from, Vector3 to, float f) => Lerp(from, to, f).normalized;
}
