namespace Engine;

/// <summary>One key of a <see cref="Curve"/>; tangents are slopes, infinite ones hold the value until the key.</summary>
public record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A keyframed curve of smooth pieces. Before its first and after its last key it holds their values unless it loops.</summary>
public sealed class Curve
{
    public CurveKey[] Keys = [];
    public bool Loops;

    public Curve()
    {
    }

    public Curve(params CurveKey[] keys) => Keys = keys;

    public float Duration => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public static Curve Linear(float fromTime, float fromValue, float toTime, float toValue)
    {
        var slope = (toValue - fromValue) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    public static Curve EaseInOut(float fromTime, float fromValue, float toTime, float toValue) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    public float Evaluate(float time)
    {
        if (Keys.Length == 0)
            return 0;
        if (Loops && Duration > Keys[0].Time)
            time = Keys[0].Time + Maths.Repeat(time - Keys[0].Time, Duration - Keys[0].Time);
        if (time <= Keys[0].Time)
            return Keys[0].Value;
        if (time >= Keys[^1].Time)
            return Keys[^1].Value;
        var next = 1;
        while (Keys[next].Time < time)
            next++;
        return Between(Keys[next - 1], Keys[next], time);
    }

    private static float Between(CurveKey a, CurveKey b, float time)
    {
        if (float.IsInfinity(a.Out) || float.IsInfinity(b.In))
            return a.Value;
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * a.Out * span
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * b.In * span;
    }
}
