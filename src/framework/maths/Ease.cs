/// <summary>
/// Approaches a target so that the motion does not depend on the frame rate: the rate is the part of the remaining way that is gone in a
/// second. Without a time step, the frame's scaled one counts.
/// </summary>
public static class Ease
{
    /// <summary>The part of the remaining way for one step.</summary>
    public static float AdjustRate(float rate, float dt) => 1 - MathF.Pow(1 - rate, dt);

    public static float AdjustRate(float rate) => AdjustRate(rate, Clock.Delta);

    public static float AdjustRate2(float rate, float dt, float fps = 60) => MathF.Pow(rate, 1 / (dt * fps));

    public static float AdjustRate2(float rate) => AdjustRate2(rate, Clock.Delta);

    public static float Towards(float curr, float target, float rate, float dt) => MathUtil.Lerp(curr, target, AdjustRate(rate, dt));

    public static float Towards(float curr, float target, float rate) => Towards(curr, target, rate, Clock.Delta);

    /// <summary>Takes the shorter way around; the result may lie outside of one turn.</summary>
    public static float DegreesTowards(float curr, float target, float rate, float dt) =>
        curr + Maths.DeltaAngle(curr, target) * AdjustRate(rate, dt);

    public static float DegreesTowards(float curr, float target, float rate) => DegreesTowards(curr, target, rate, Clock.Delta);

    public static Vector2 Towards(Vector2 curr, Vector2 target, float rate, float dt) => MathUtil.Lerp(curr, target, AdjustRate(rate, dt));

    public static Vector2 Towards(Vector2 curr, Vector2 target, float rate) => Towards(curr, target, rate, Clock.Delta);

    public static Vector3 Towards(Vector3 curr, Vector3 target, float rate, float dt) => Vector3.Lerp(curr, target, AdjustRate(rate, dt));

    public static Vector3 Towards(Vector3 curr, Vector3 target, float rate) => Towards(curr, target, rate, Clock.Delta);

    public static Color Towards(Color curr, Color target, float rate, float dt) => Color.Lerp(curr, target, AdjustRate(rate, dt));

    public static Color Towards(Color curr, Color target, float rate) => Towards(curr, target, rate, Clock.Delta);

    public static Quaternion Towards(Quaternion curr, Quaternion target, float rate, float dt) =>
        Quaternion.Lerp(curr, target, AdjustRate(rate, dt));

    public static Quaternion Towards(Quaternion curr, Quaternion target, float rate) => Towards(curr, target, rate, Clock.Delta);

    /// <summary>Moves and turns one object towards another.</summary>
    public static void Towards(Transform root, Transform target, float rate)
    {
        root.Position = Towards(root.Position, target.Position, rate);
        root.Rotation = Towards(root.Rotation, target.Rotation, rate);
    }

    public static Vector3 SlerpTowards(Vector3 curr, Vector3 target, float rate, float dt)
    {
        var part = AdjustRate(rate, dt);
        if ((target - curr).sqrMagnitude < 0.00001f || part > 0.99999f)
            return target;
        return part < 0.00001f ? curr : Vector3.Slerp(curr, target, part);
    }

    public static Vector3 SlerpTowards(Vector3 curr, Vector3 target, float rate) => SlerpTowards(curr, target, rate, Clock.Delta);

    public static Quaternion SlerpTowards(Quaternion curr, Quaternion target, float rate, float dt)
    {
        var part = AdjustRate(rate, dt);
        if (part < MathUtil.Epsilon)
            return curr;
        return part > 1 ? target : Quaternion.Slerp(curr, target, part);
    }

    public static Quaternion SlerpTowards(Quaternion curr, Quaternion target, float rate) => SlerpTowards(curr, target, rate, Clock.Delta);
}
