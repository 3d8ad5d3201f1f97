/// <summary>The way of the application's own events. Until there is a service for them, they wait here.</summary>
public partial class VexoApplication
{
    public const int MAX_ANALYTICS_STARTUP_QUEUE_COUNT = 32000;
    public const string ANALYTIC_QUEUE_FULL_MESSAGE = "The startup analytic queue has reached max capacity, further startup events will be dropped.";

    private readonly List<IAnalyticEvent> analyticsQueue = [];

    public IAnalyticEventService? AnalyticsService
    {
        get;
        set
        {
            field = value;
            if (value == null)
                return;
            lock (analyticsQueue)
            {
                analyticsQueue.ForEach(value.Publish);
                analyticsQueue.Clear();
            }
        }
    }

    public static void LogError(string message)
    {
        Log.Error(message);
        Instance?.SendAnalyticsEvent(new ErrorMessageAnalytic(message));
    }

    /// <summary>Players' logs hold what went wrong, not where.</summary>
    public static void LogError(string message, Exception exception)
    {
        Log.Error($"{message}: {exception.Message}");
        Instance?.SendAnalyticsEvent(new ExceptionAnalytic(message, exception));
    }

    public void SendAnalyticsEvent(IAnalyticEvent analyticEvent)
    {
        Validation.CheckNotNull(analyticEvent, nameof(analyticEvent));
        if (AnalyticsService != null)
        {
            AnalyticsService.Publish(analyticEvent);
            return;
        }
        // Errors come from any thread.
        lock (analyticsQueue)
        {
            if (analyticsQueue.Count >= MAX_ANALYTICS_STARTUP_QUEUE_COUNT)
                return;
            analyticsQueue.Add(analyticEvent);
            if (analyticsQueue.Count == MAX_ANALYTICS_STARTUP_QUEUE_COUNT)
                analyticsQueue.Add(new ErrorMessageAnalytic(ANALYTIC_QUEUE_FULL_MESSAGE));
        }
    }
}
