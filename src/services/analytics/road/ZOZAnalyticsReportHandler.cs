using Halcyra.Analytics;

/// <summary>Posts events to the game's own backend. What does not arrive is sent again later.</summary>
public sealed class ZOZAnalyticsReportHandler(IIntegratedNetwork network) : AnalyticsReporter.IReportHandler
{
    private static readonly global::RetryPolicy _retryPolicy = new(3, 60, 10);

    public bool IsReady => network.IsReady;

    public async Task<CallbackResult> PostRequest(IDictionary<string, IDictionary<string, object?>[]> data, CancellationToken cancellationToken)
    {
        try
        {
            await network.Api<lorvane.analytic.events>().Post(data).Exec(_retryPolicy);
            return CallbackResult.Completed;
        }
        catch (OperationCanceledException)
        {
            return CallbackResult.Completed;
        }
        catch (Exception)
        {
            return CallbackResult.Abandoned;
        }
    }
}
