public interface ISynchronizedTimeSource
{
    float time { get; }
}

/// <summary>An obstacle that goes to and fro by a clock, so that it stands where it stood when a fall was worked out.</summary>
public class SynchronizedMover : Component
{
    public Vector3 amplitude;

    /// <summary>Seconds; what has none stands still.</summary>
    public Vector3 cycle;
    public Vector3 phase;

    /// <summary>From an even pace to that of a pendulum.</summary>
    public Vector3 smoothness;

    private Vector3 startPosition;
    private Vector3 startRotation;
    private float prevTime = float.MinValue;

    public static ISynchronizedTimeSource? defaultTimeSource { get; set; }

    public ISynchronizedTimeSource? timeSource { get; set; }

    public static float AngleToOffsetFactor(float angle, float smoothness)
    {
        var wave = smoothness == 1 ? 0 : (MathUtil.Wrap0N(angle, MathF.Tau) * (2 / MathF.PI)) switch
        {
            var u => u > 3 ? u - 4 : u > 1 ? 2 - u : u,
        };
        return wave + ((smoothness == 0 ? 0 : MathF.Sin(angle)) - wave) * smoothness;
    }

    /// <summary>How far from its start it is.</summary>
    public Vector3 OffsetAt(float time) => new(Offset(amplitude.x, cycle.x, phase.x, smoothness.x, time),
        Offset(amplitude.y, cycle.y, phase.y, smoothness.y, time), Offset(amplitude.z, cycle.z, phase.z, smoothness.z, time));

    protected override void OnCreated() => (startPosition, startRotation) = (Transform.LocalPosition, Transform.LocalEulerAngles);

    protected override void OnLateStep()
    {
        var now = (timeSource ?? defaultTimeSource)?.time ?? (float)Clock.Time;
        if (now == prevTime)
            return;
        prevTime = now;
        var offset = OffsetAt(now);
        if (cycle.x != 0 || cycle.y != 0)
            Transform.LocalPosition = startPosition + new Vector3(offset.x, offset.y, 0);
        if (cycle.z != 0)
            Transform.LocalEulerAngles = startRotation + new Vector3(0, 0, offset.z);
    }

    private static float Offset(float amplitude, float cycle, float phase, float smoothness, float time) =>
        cycle == 0 ? 0 : amplitude * AngleToOffsetFactor(MathF.Tau / cycle * (time + phase), smoothness);
}
