using Halcyra.Analytics;

/// <summary>Until the player has passed the consents, everything goes out at once: it holds nothing that tells who the player is.</summary>
public sealed class AnalyticsReporterControllerPrivacyFlow(IController<IDictionary<string, object?>> innerController,
    IPrivacyFlowStatus privacyFlowStatus) : IController<IDictionary<string, object?>>
{
    private const int SLEEP_FOR_ONE_FRAME = 33;
    private const int NO_SLEEP_TIME = 0;

    private IThreadSafeQueue<IDictionary<string, object?>>? _queue;

    public void Initialize(IThreadSafeQueue<IDictionary<string, object?>> queue)
    {
        _queue = queue;
        innerController.Initialize(queue);
    }

    public ControllerResult Update()
    {
        var queue = _queue ?? throw new NotInitializedException();
        if (privacyFlowStatus.IsPastPrivacyFlow)
            return innerController.Update();
        return queue.Count is > 0 and var waiting ? new(NO_SLEEP_TIME, waiting) : new(SLEEP_FOR_ONE_FRAME, 0);
    }

    /// <summary>Haste is no reason to change the pace.</summary>
    public void EnableFlushAllMode()
    {
    }

    public sealed class NotInitializedException : Exception;
}
