/// <summary>
/// The clock of real elapsed time, for all that goes on while the game is paused. It counts the host's real time and follows
/// <see cref="DeviceClock"/> when the two drift apart, as they do when the machine has slept. Values change once a frame, before the
/// scheduler runs.
/// </summary>
[FrameOrder(-200)]
public sealed class RealTime : Component
{
    private const double ToleratedDrift = 5;

    private static RealTime? inst;

    private readonly float[] categorizedDeltas = new float[3];
    private readonly double[] categorizedTimes = new double[3];
    private float mFixedDeltaTime = 1f / 60;
    private double previous;
    private double startTime;
    private double initialUptime;

    /// <summary>Seconds by a clock that also counts sleep. Without one there is nothing to correct, as in a host stepped by a test.</summary>
    public static Func<double>? DeviceClock { get; set; }

    public static RealTime Inst => inst.Exists() ? inst : new GameObject(nameof(RealTime)).AddComponent<RealTime>();

    /// <summary>Seconds since the last frame; never 0.</summary>
    public static float DeltaTime => DeltaFor(TimeCategory.Real);

    /// <summary>Seconds since the clock was first used.</summary>
    public static float TimeNow => TimeFor(TimeCategory.Real);

    public static float DeltaFor(TimeCategory cat) => Inst.categorizedDeltas[(int)cat];

    public static float TimeFor(TimeCategory cat) => (float)Inst.categorizedTimes[(int)cat];

    public float fixedDeltaTime
    {
        get => mFixedDeltaTime;
        set => mFixedDeltaTime = categorizedDeltas[(int)TimeCategory.Fixed] = value;
    }

    protected override void OnCreated()
    {
        if (inst.Exists())
            (startTime, initialUptime) = (inst.startTime, inst.initialUptime);
        else
            Register();
        Set(TimeCategory.Real, Clock.Delta, GetRealTimeSinceStartup());
        Set(TimeCategory.Game, Clock.Delta, Clock.Time);
        Set(TimeCategory.Fixed, mFixedDeltaTime, 0);
    }

    protected override void OnStep()
    {
        var now = GetRealTimeSinceStartup();
        Set(TimeCategory.Real, MathF.Max((float)(now - previous), float.Epsilon), now);
        Set(TimeCategory.Game, Clock.Delta, Clock.Time);
        categorizedTimes[(int)TimeCategory.Fixed] += mFixedDeltaTime;
        previous = now;
    }

    protected override void OnDestroyed()
    {
        if (inst == this)
            inst = null;
    }

    private void Register()
    {
        inst = this;
        SceneManager.KeepAcrossLoads(GameObject);
        startTime = Clock.RealTime;
        initialUptime = DeviceClock?.Invoke() ?? 0;
    }

    private double GetRealTimeSinceStartup()
    {
        var counted = Clock.RealTime - startTime;
        if (DeviceClock == null)
            return counted;
        var elapsed = DeviceClock() - initialUptime;
        if (Math.Abs(counted - elapsed) <= ToleratedDrift)
            return counted;
        startTime += counted - elapsed;
        return elapsed;
    }

    private void Set(TimeCategory cat, float delta, double time)
    {
        categorizedDeltas[(int)cat] = delta;
        categorizedTimes[(int)cat] = time;
    }

    public sealed class RealTimeService : IRealTimeService
    {
        public RealTimeService() => _ = Inst;

        public float TimeNow => RealTime.TimeNow;

        public float DeltaTime => RealTime.DeltaTime;
    }
}
