namespace Engine;

public static class Maths
{
    /// <summary>Degrees in one radian.</summary>
    public const float Degrees = 180 / MathF.PI;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    /// <summary>Where a value lies between two others, from 0 to 1; 0 when the two are the same.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    public static float SmoothStep(float from, float to, float t)
    {
        t = Clamp01(t);
        return from + (to - from) * (t * t * (3 - 2 * t));
    }

    public static float Repeat(float value, float length) => Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>Whether two numbers differ in their last digits at the most.</summary>
    public static bool AreAlmostEqual(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    public static float MoveTowards(float from, float to, float maxStep) =>
        MathF.Abs(to - from) <= maxStep ? to : from + MathF.Sign(to - from) * maxStep;

    /// <summary>The shortest way from one angle to another, in degrees from -180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var delta = Repeat(to - from, 360);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>Critically damped approach that never overshoots; the velocity is kept by the caller between frames.</summary>
    public static float SmoothDamp(float from, float to, ref float velocity, float smoothTime, float maxSpeed, float delta)
    {
        if (delta <= 0)
            return from;
        smoothTime = MathF.Max(0.0001f, smoothTime);
        var omega = 2 / smoothTime;
        var x = omega * delta;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var maxChange = maxSpeed * smoothTime;
        var change = Math.Clamp(from - to, -maxChange, maxChange);
        var target = from - change;
        var step = (velocity + omega * change) * delta;
        velocity = (velocity - omega * step) * decay;
        var result = target + (change + step) * decay;
        if (to - from > 0 != result > to)
            return result;
        velocity = 0;
        return to;
    }
}
