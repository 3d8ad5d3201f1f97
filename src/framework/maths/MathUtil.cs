/// <summary>Small maths for all of the game. Nothing is clamped unless the name says so.</summary>
public static partial class MathUtil
{
    /// <summary>
    /// Far smaller than the tolerance of NearEqual; Ease.SlerpTowards uses it to tell a step of
    /// practically nothing.
    /// </summary>
    public const float Epsilon = 1e-30f;

    public static float Abs(float x) => MathF.Abs(x);

    public static float Dist(float x, float y) => Abs(x - y);

    /// <summary>
    /// The tolerance is absolute. Near 1,000,000 neighbouring floats lie 0.0625 apart, so there
    /// only equal values pass at the default.
    /// </summary>
    public static bool NearEqual(float x, float y, float epsilon = 0.0001f) => Dist(x, y) <= epsilon;

    public static bool NearZero(float x, float epsilon = 0.0001f) => Abs(x) <= epsilon;

    public static float Lerp(float from, float to, float t) => from + (to - from) * t;

    public static float LerpClamped(float from, float to, float t) => Lerp(from, to, Clamp01(t));

    /// <summary>
    /// Needs from and to to differ: equal ends divide by zero, giving infinity, or NaN if value
    /// equals them too.
    /// </summary>
    public static float InverseLerp(float from, float to, float value) => (value - from) / (to - from);

    /// <summary>
    /// Clamping turns an infinity into 0 or 1, but NaN fails both tests in Clamp and comes through.
    /// </summary>
    public static float InverseLerpClamped(float from, float to, float value) => Clamp01(InverseLerp(from, to, value));

    /// <summary>
    /// For example, 5 within 0 to 10 lies at 0.5, which gives 150 within 100 to 200.
    /// </summary>
    public static float Rescale(float value, float sourceFrom, float sourceTo, float destFrom, float destTo) =>
        Lerp(destFrom, destTo, InverseLerp(sourceFrom, sourceTo, value));

    public static float RescaleClamped(float value, float sourceFrom, float sourceTo, float destFrom, float destTo) =>
        Lerp(destFrom, destTo, InverseLerpClamped(sourceFrom, sourceTo, value));

    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    public static float Clamp01(float value) => Clamp(value, 0, 1);

    public static float Max(float a, float b) => a >= b ? a : b;

    public static float Min(float a, float b) => a <= b ? a : b;

    /// <summary>Halves go up, below zero too.</summary>
    public static float Round(float x) => MathF.Floor(x + 0.5f);

    public static float Wrap01(float value) => value is >= 0 and < 1 ? value : value - MathF.Floor(value);

    /// <summary>
    /// Floor rounds down below zero too, so -30 with n = 360 subtracts -1 turn and gives 330. Needs
    /// n above zero.
    /// </summary>
    public static float Wrap0N(float value, float n) => value >= 0 && value < n ? value : value - MathF.Floor(value / n) * n;

    /// <summary>The shorter way around a circle of length 1.</summary>
    public static float DistWrapped01(float x, float y) => DistWrapped0N(x, y, 1);

    /// <summary>
    /// Wrapping first makes the order of x and y irrelevant: 350 and 10 with n = 360 leave 340,
    /// beyond half, so the answer is 20.
    /// </summary>
    public static float DistWrapped0N(float x, float y, float n) => Wrap0N(x - y, n) is var d && d <= n / 2 ? d : n - d;

    /// <summary>The difference with its sign, the shorter way around.</summary>
    public static float DiffWrappedPlusMinusHalf(float x, float y, float n)
    {
        // For 350 and 10 with n = 360, 340 drops by one turn to -20. The loops take one turn per
        // pass, so n must be positive and the inputs not many turns apart.
        var d = x - y;
        while (d < -n / 2)
            d += n;
        while (d > n / 2)
            d -= n;
        return d;
    }

    /// <summary>
    /// Exactly half a turn comes out as 0.5, never -0.5, whereas the overload with n keeps either
    /// sign.
    /// </summary>
    public static float DiffWrappedPlusMinusHalf(float x, float y) => Wrap01(x - y) is var d && d <= 0.5f ? d : d - 1;

    /// <summary>
    /// The end is left out, so adjoining ranges never both claim a value.
    /// </summary>
    public static bool InRange(float value, float from, float to) => value >= from && value < to;

    /// <summary>A range whose start lies above its end goes around.</summary>
    public static bool InWrappedRange(float value, float from, float to) =>
        from <= to ? InRange(value, from, to) : value >= from || value < to;

    public static bool RangesOverlap(float aFrom, float aTo, float bFrom, float bTo) => aFrom <= bTo && aTo >= bFrom;

    /// <summary>
    /// Two ranges that both go around share the seam and so must meet. If just one does, reaching
    /// the other from either side is enough.
    /// </summary>
    public static bool WrappedRangesOverlap(float aFrom, float aTo, float bFrom, float bTo) => (aFrom > aTo, bFrom > bTo) switch
    {
        (true, true) => true,
        (false, false) => RangesOverlap(aFrom, aTo, bFrom, bTo),
        _ => aTo >= bFrom || aFrom <= bTo,
    };

    public static float EaseIn(float t) => t * t;

    public static float EaseOut(float t) => Flip(EaseIn(Flip(t)));

    /// <summary>
    /// Within 0 to 1 this equals 3t² - 2t³, flat at both ends. Just the blend weight is clamped,
    /// not the two curves.
    /// </summary>
    public static float EaseInOut(float t) => Lerp(EaseIn(t), EaseOut(t), Clamp01(t));

    public static float Flip(float t) => 1 - t;
}
