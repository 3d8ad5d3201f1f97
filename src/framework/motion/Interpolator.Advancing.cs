public partial class Interpolator
{
    /// <summary>By first and second slope.</summary>
    private static readonly Func<float, float>[,] Curves =
    {
        { SlowToSlow, SlowToLinear, SlowToFast },
        { LinearToSlow, LinearToLinear, LinearToFast },
        { FastToSlow, FastToLinear, FastToFast },
    };

    /// <summary>Progress a second; negative on the way back.</summary>
    private float invDuration;
    private Func<float, float> evalFunc = LinearToLinear;
    private Func<float, float> inverseEvalFunc = LinearToLinear;

    /// <summary>Takes duration and slopes over. Call it before the first step, and after a change of them.</summary>
    public void Init()
    {
        var seconds = MathF.Abs(reversed ? reverseDuration : duration) + 0.000001f;
        invDuration = (reversed ? -1 : 1) / seconds;
        var (first, second) = reversed ? ((int)reverseStartSlope, (int)reverseEndSlope) : ((int)startSlope, (int)endSlope);
        evalFunc = Curves[first, second];
        // With slow and fast exchanged a curve is its own way back, if only nearly so for some.
        inverseEvalFunc = Curves[2 - first, 2 - second];
    }

    /// <summary>Turns round, from the value that is shown now.</summary>
    public void SetReverse(bool reverse)
    {
        if (reverse == reversed)
            return;
        reversed = reverse;
        var shown = evalFunc(t);
        Init();
        t = inverseEvalFunc(shown);
    }

    // Without a time step, the frame's counts. On the way back such a run doesn't stop at the start; its owner watches AtStart.
    public float Advance(float startValue, float endValue) => Mix(startValue, endValue, Step());

    public float Advance(float dt, float startValue, float endValue) => Mix(startValue, endValue, Step(dt));

    public Vector2 Advance(Vector2 startValue, Vector2 endValue) => Mix(startValue, endValue, Step());

    public Vector2 Advance(float dt, Vector2 startValue, Vector2 endValue) => Mix(startValue, endValue, Step(dt));

    public Vector3 Advance(Vector3 startValue, Vector3 endValue) => Mix(startValue, endValue, Step());

    public Vector3 Advance(float dt, Vector3 startValue, Vector3 endValue) => Mix(startValue, endValue, Step(dt));

    public Vector4 Advance(Vector4 startValue, Vector4 endValue) => Mix(startValue, endValue, Step());

    public Vector4 Advance(float dt, Vector4 startValue, Vector4 endValue) => Mix(startValue, endValue, Step(dt));

    public Color Advance(Color startValue, Color endValue) => Mix(startValue, endValue, Step());

    public Color Advance(float dt, Color startValue, Color endValue) => Mix(startValue, endValue, Step(dt));

    public int Advance(int startValue, int endValue) => Mix(startValue, endValue, Step());

    public int Advance(float dt, int startValue, int endValue) => Mix(startValue, endValue, Step(dt));

    public Quaternion Advance(Quaternion startValue, Quaternion endValue) => Quaternion.Lerp(startValue, endValue, Step());

    public Quaternion Advance(float dt, Quaternion startValue, Quaternion endValue) => Quaternion.Lerp(startValue, endValue, Step(dt));

    public Quaternion AdvanceSlerp(Quaternion startValue, Quaternion endValue) => Quaternion.Slerp(startValue, endValue, Step());

    public Quaternion AdvanceSlerp(float dt, Quaternion startValue, Quaternion endValue) => Quaternion.Slerp(startValue, endValue, Step(dt));

    /// <summary>The direction turns, the length changes evenly.</summary>
    public Vector3 AdvanceSlerp(Vector3 startValue, Vector3 endValue) => Vector3.Slerp(startValue, endValue, Step());

    public Vector3 AdvanceSlerp(float dt, Vector3 startValue, Vector3 endValue) => Vector3.Slerp(startValue, endValue, Step(dt));

    public Vector3 AdvanceLerpNormalized(Vector3 startNormal, Vector3 endNormal) => MixNormals(startNormal, endNormal, Step());

    public Vector3 AdvanceLerpNormalized(float dt, Vector3 startNormal, Vector3 endNormal) => MixNormals(startNormal, endNormal, Step(dt));

    private static float Mix(float start, float end, float f) => f == 1 ? end : start + (end - start) * f;

    private static Vector2 Mix(Vector2 start, Vector2 end, float f) => f == 1 ? end : start + (end - start) * f;

    private static Vector3 Mix(Vector3 start, Vector3 end, float f) => f == 1 ? end : start + (end - start) * f;

    private static Vector4 Mix(Vector4 start, Vector4 end, float f) => f == 1 ? end : start + (end - start) * f;

    private static Color Mix(Color start, Color end, float f) => f == 1 ? end : start + (end - start) * f;

    private static int Mix(int start, int end, float f) => f == 1 ? end : f == 0 ? start : (int)((end - start) * f + start + 0.5f);

    private static Vector3 MixNormals(Vector3 start, Vector3 end, float f) => f switch { 0 => start, 1 => end, _ => Mix(start, end, f).normalized };

    /// <summary>How much of the way is shown after this frame.</summary>
    private float Step()
    {
        t += Clock.Delta * invDuration;
        if (t < 1)
            return evalFunc(t);
        t = 1;
        return 1;
    }

    private float Step(float dt)
    {
        t += invDuration * dt;
        t = t < 1 ? MathF.Max(t, 0) : 1;
        return t is 0 or 1 ? t : evalFunc(t);
    }
}
