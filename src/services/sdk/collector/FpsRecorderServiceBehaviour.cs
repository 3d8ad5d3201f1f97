using Brontal.RemoteConfig;

namespace Brontal.Analytics;

/// <summary>Names what the player is doing, for those who measure how well it runs.</summary>
public static class AnalyticsContext
{
    private const string Startup = nameof(Startup);

    static AnalyticsContext() => FrameSystems.AddReset(static () => CurrentContext = Startup);

    public static string CurrentContext { get; private set; } = Startup;

    public static void SetCurrentContext(string context) => CurrentContext = context;
}

/// <summary>
/// Measures how fast the game runs, and reports it once in a while and for each context. The first moments of a context, in which much is loaded,
/// are told apart. Nothing is kept of single frames.
/// </summary>
public sealed class FpsRecorderServiceBehaviour : AbstractServiceBehaviour
{
    private const float SettlingTime = 2;

    private readonly AnalyticsEventApi events;
    private FrameStatistics frames;
    private bool isEnabled;
    private float periodLength;
    private double periodEnd;
    private double settledAt = double.MaxValue;
    private string previousContext = AnalyticsContext.CurrentContext;

    public FpsRecorderServiceBehaviour(IEngineFacade engineFacade, AnalyticsEventApi events, AnalyticsRemoteConfig config, RemoteConfigProvider provider)
        : base(engineFacade)
    {
        this.events = events;
        provider.OnRemoteConfigLoaded += () =>
        {
            if (config.PerformanceFPSReportingEnabled)
                (isEnabled, periodLength, frames) = (true, config.PerformanceFPSReportingInterval, default);
        };
    }

    private bool IsSettling => settledAt != double.MaxValue;

    public override int Priority => 20001;

    public override void Update()
    {
        if (!isEnabled || Clock.RealDelta <= 0)
            return;
        var now = Clock.RealTime;
        frames.Add(Clock.RealDelta);
        if (frames.Count == 1)
            periodEnd = now + periodLength;
        var context = AnalyticsContext.CurrentContext;
        if (context != previousContext)
        {
            Report(IsSettling ? $"->{previousContext}" : previousContext);
            settledAt = now + SettlingTime;
        }
        else if (now >= settledAt)
        {
            Report($"->{context}");
            settledAt = double.MaxValue;
        }
        else if (now > periodEnd)
        {
            Report(context);
        }
        previousContext = context;
    }

    /// <summary>A single frame tells nothing, and stays for the next report.</summary>
    private void Report(string context)
    {
        if (frames.Count < 2)
            return;
        events.TrackSystemEvent("sys.framerate", Device.BatteryLevel, frames.Average, frames.High, frames.Low, (float)frames.Count, frames.Deviation,
            SceneManager.ActiveScene.Name, context, frames.MissedPart);
        frames = default;
    }
}
