/*
 * Turns a report into JSON, asks the index service for the collector's address and posts with
 * retries. A delivered report gives Completed, a retry policy that refuses gives AbortProcessing,
 * and cancellation between attempts gives Abandoned. Errors from writing the JSON or finding the
 * address are not caught here; they reach AnalyticsReporter.Post, which has its own retry loop.
 */
using Halcyra.Utils.Json;

namespace Halcyra.Analytics;

/// <summary>Posts reports, packed, to a collector that the index service knows by a key.</summary>
public sealed class HalcyraAnalyticsReportHandler(INetwork network, IIndexManager indexManager, string endpointKey, RetryPolicy retryPolicy)
    : AnalyticsReporter.IReportHandler
{
    /// <summary>The one failure that counts as an error in the log.</summary>
    private const int TellingFailure = 3;

    public bool IsReady => true;

    public async Task<CallbackResult> PostRequest(IDictionary<string, IDictionary<string, object?>[]> data, CancellationToken cancellationToken)
    {
        // Writing runs on a pool thread while the address is looked up, and the text is reused for
        // each attempt. The event dictionaries are read there, so they must not change meanwhile.
        var writing = Task.Run(() => JsonText.Write(data), cancellationToken);
        var collector = await indexManager.GetEndpoint(endpointKey);
        return await PostRequestWithRetries(collector.Uri, await writing, cancellationToken);
    }

    private async Task<CallbackResult> PostRequestWithRetries(Uri uri, string json, CancellationToken cancel)
    {
        for (var failures = 0; !cancel.IsCancellationRequested;)
        {
            try
            {
                // The request does not get the token, so a stop during it is noticed only
                // afterwards, and a delivery that succeeds still counts as Completed.
                await network.MakeRequest(JsonRequest.Post(uri, json, new RequestParams { SendGZipCompressed = true }));
                // Recovery after one or two failures is a warning; from three on it is an error,
                // to match the error logged earlier.
                if (failures > 0)
                    Write($"Recovered posting analytics: uri={uri}", failures >= TellingFailure);
                return CallbackResult.Completed;
            }
            catch (Exception error)
            {
                // The count rises inside this call, and the retry check and delay below use the
                // new value. Failures 1 and 2 warn, 3 is an error, 4 warns again.
                Write($"Error posting analytics, will retry: uri={uri}, error={error.Message}", ++failures == TellingFailure);
                if (!retryPolicy.CanRetry(failures))
                {
                    Log.Error($"Error posting analytics, processing stopped after retry policy: uri={uri}, error={error.Message}");
                    return CallbackResult.AbortProcessing;
                }
            }
            await Turns.Wait(retryPolicy.GetRetryDelayInMilliSecs(failures) / 1000.0, () => cancel.IsCancellationRequested);
        }
        return CallbackResult.Abandoned;
    }

    private static void Write(string line, bool isError)
    {
        if (isError)
            Log.Error(line);
        else
            Log.Warning(line);
    }
}
