/// <summary>A value on its way from a start to an end, eased at either.</summary>
public partial class Interpolator
{
    /// <summary>
    /// The numbers index Curves, and Mirrored subtracts them from Fast, so the members have to stay
    /// 0, 1 and 2 in this order.
    /// </summary>
    public enum SlopeType
    {
        Slow,
        Linear,
        Fast,
    }

    public float duration;
    public SlopeType startSlope;
    public SlopeType endSlope;
    public float reverseDuration;
    public SlopeType reverseEndSlope;
    /// <summary>
    /// Slope at t = 0, where a reversed run arrives; it departs from t = 1 with reverseEndSlope.
    /// </summary>
    public SlopeType reverseStartSlope;

    /// <summary>0 at the start, 1 at the end.</summary>
    public float t;
    public bool reversed;

    public Interpolator()
    {
    }

    /// <summary>
    /// The slopes keep their order of travel on the way back. Slow then Fast gives SlowToFast
    /// forwards, and FastToSlow over a t that falls from 1, which again departs slowly.
    /// </summary>
    public Interpolator(float duration, SlopeType startSlope, SlopeType endSlope, float tInitial)
        : this(duration, startSlope, endSlope, duration, startSlope, endSlope, tInitial)
    {
    }

    public Interpolator(
        float duration,
        SlopeType startSlope,
        SlopeType endSlope,
        float reverseDuration,
        SlopeType reverseEndSlope,
        SlopeType reverseStartSlope,
        float tInitial)
    {
        this.duration = duration;
        this.startSlope = startSlope;
        this.endSlope = endSlope;
        this.reverseDuration = reverseDuration;
        this.reverseEndSlope = reverseEndSlope;
        this.reverseStartSlope = reverseStartSlope;
        t = tInitial;
    }

    public bool AtStart => t <= 0;

    public bool AtEnd => t >= 1;

    public static float SlowToSlow(float t) => t * t * (3 - (t + t));

    public static float SlowToLinear(float t) => t * t;

    public static float SlowToFast(float t) => t * t * t;

    public static float LinearToSlow(float t) => 1 - (1 - t) * (1 - t);

    public static float LinearToLinear(float t) => t;

    /// <summary>
    /// Needs a t of at most 1, as the root of a negative number is NaN; while advancing, Ended
    /// catches the end before the curve is called.
    /// </summary>
    public static float LinearToFast(float t) => 1 - MathF.Sqrt(1 - t);

    public static float FastToSlow(float t) => 1 - (1 - t) * ((1 - t) * (1 - t));

    public static float FastToLinear(float t) => MathF.Sqrt(t);

    /// <summary>
    /// Twice as steep as a straight line at both ends and half as steep in the middle: 0.25 gives
    /// 0.34375, and 0.5 gives 0.5.
    /// </summary>
    public static float FastToFast(float t) => (t * t + (2 - t) * (1 - t)) * t;
}
