/// <summary>Keeps the first events until there is an application that takes them.</summary>
public static class LorvaneAnalyticsV2Queue
{
    public const int UNSENT_QUEUE_SIZE = 1600;
    public const string MAX_QUEUE_ERROR_MESSAGE = "The unsent Lorvane analytic queue has reached max capacity, further startup events will be dropped.";

    private static List<IAnalyticEvent>? unsentEvents;

    public static void QueueToVexoApplication(IAnalyticEvent analyticEvent)
    {
        // Tagged now, not when sent, because the trial that caused the event may be over by the
        // time a waiting event goes out.
        AnalyticsMigrationExperiment.Inst?.TagAnalyticEventForFuture(analyticEvent);
        if (VexoApplication.Instance is { } application)
        {
            // Detached before sending, so a call that comes back in here meanwhile cannot send the
            // waiting events twice. Older events go out before the new one.
            var waiting = unsentEvents;
            unsentEvents = null;
            waiting?.ForEach(application.SendAnalyticsEvent);
            application.SendAnalyticsEvent(analyticEvent);
            return;
        }
        unsentEvents ??= [];
        if (unsentEvents.Count >= UNSENT_QUEUE_SIZE)
            return;
        // The 1600th event also adds the error message, so the list ends at 1601 entries and later
        // events are dropped.
        unsentEvents.Add(analyticEvent);
        if (unsentEvents.Count == UNSENT_QUEUE_SIZE)
            unsentEvents.Add(new ErrorMessageAnalytic(MAX_QUEUE_ERROR_MESSAGE));
    }
}
