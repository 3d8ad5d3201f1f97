using Halcyra.Analytics;

/// <summary>Reports events to the backend: finished records as they are, the older form after it has been brought into the same shape.</summary>
public interface ILorvaneOvmarkAnalyticsReporter
{
    bool Enabled { get; set; }

    void ApplyMappingConfig(OvmarkAnalyticsMappingConfig config);

    void RegisterWithAnalyticEventSource(IAnalyticEventSource source);

    void UnRegisterFromAnalyticEventSource();

    void ImmediatelySendPendingAnalyticEvents();

    void ReportEventDataDirectly(IDictionary<string, object?> eventData);

    IOvmarkToLorvaneEventAdapter OvmarkToLorvaneEventAdapter { get; }
}

public class LorvaneOvmarkAnalyticsReporter : ILorvaneOvmarkAnalyticsReporter, IDisposable
{
    private static readonly TimeSpan PatienceAtEnd = TimeSpan.FromSeconds(2);

    private readonly IAnalyticsReporter _reporter;
    private bool _alreadyDisposed;
    private bool _enabled;

    public LorvaneOvmarkAnalyticsReporter(IAnalyticsReporter reporter, IOvmarkToLorvaneEventAdapter ovmarkToLorvaneEventAdapter,
        IAnalyticEventSource? eventSource, bool enabled)
    {
        _reporter = reporter;
        OvmarkToLorvaneEventAdapter = ovmarkToLorvaneEventAdapter;
        Enabled = enabled;
        if (eventSource != null)
            RegisterWithAnalyticEventSource(eventSource);
        Application.Quitting += SendLastEvents;
    }

    /// <summary>Starts and stops everything that follows. Events of a time when it is off are lost.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (value)
                _reporter.StartProcessing();
            else
                _reporter.StopProcessing();
        }
    }

    public IOvmarkToLorvaneEventAdapter OvmarkToLorvaneEventAdapter { get; }

    protected IAnalyticEventSource? RegisteredAnalyticEventSource { get; private set; }

    public void ApplyMappingConfig(OvmarkAnalyticsMappingConfig config) => OvmarkToLorvaneEventAdapter.ApplyMappingConfiguration(config);

    public void RegisterWithAnalyticEventSource(IAnalyticEventSource source)
    {
        ArgumentNullException.ThrowIfNull(source);
        if (RegisteredAnalyticEventSource != null)
            throw new InvalidOperationException("Already registered with an AnalyticEventSource");
        RegisteredAnalyticEventSource = source;
        source.PublishedEvent += HandleAllEvents;
    }

    public void UnRegisterFromAnalyticEventSource()
    {
        if (RegisteredAnalyticEventSource != null)
            RegisteredAnalyticEventSource.PublishedEvent -= HandleAllEvents;
        RegisteredAnalyticEventSource = null;
    }

    public void ImmediatelySendPendingAnalyticEvents() => _reporter.ImmediatelySendPendingAnalyticEvents();

    public void ReportEventDataDirectly(IDictionary<string, object?> eventData) => _reporter.ReportEvent(eventData);

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (!disposing || _alreadyDisposed)
            return;
        _alreadyDisposed = true;
        Application.Quitting -= SendLastEvents;
        UnRegisterFromAnalyticEventSource();
        _reporter.StopProcessing();
        (_reporter as IDisposable)?.Dispose();
    }

    /// <summary>One request takes a hundred events, and what still waits when the program ends is lost.</summary>
    private void SendLastEvents() => MainThread.Finish(() =>
    {
        ImmediatelySendPendingAnalyticEvents();
        return !_reporter.HasPendingEvents;
    }, PatienceAtEnd);

    private void HandleAllEvents(IAnalyticEvent analyticEvent)
    {
        if (!OvmarkToLorvaneEventAdapter.CanConvert(analyticEvent))
        {
            Log.Warning("We are not sending this event, consider deleting it to avoid processing.");
            return;
        }
        var eventData = OvmarkToLorvaneEventAdapter.Convert(analyticEvent);
        AnalyticsMigrationExperiment.Inst?.CompleteTaggedAnalyticEvent(analyticEvent, eventData);
        ReportEventDataDirectly(eventData);
    }
}

/// <summary>Follows the application's configuration.</summary>
public sealed class NetConfiguredLorvaneOvmarkAnalyticsReporter : LorvaneOvmarkAnalyticsReporter
{
    private readonly IVexoApplicationConfigNetConfig netConfig;

    public NetConfiguredLorvaneOvmarkAnalyticsReporter(IAnalyticsReporter reporter, IOvmarkToLorvaneEventAdapter adapter,
        IAnalyticEventSource eventSource, IVexoApplicationConfigNetConfig netConfig)
        : base(reporter, adapter, eventSource, netConfig.ReportAnalyticsLorvane)
    {
        this.netConfig = netConfig;
        netConfig.OnConfigurationUpdated += HandleConfigurationUpdated;
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            netConfig.OnConfigurationUpdated -= HandleConfigurationUpdated;
        base.Dispose(disposing);
    }

    private void HandleConfigurationUpdated(object _)
    {
        Enabled = netConfig.ReportAnalyticsLorvane;
        ApplyMappingConfig(netConfig.LorvaneAnalyticsMappingConfig);
    }
}
