/*
 * Checks that events still waiting in the reporter reach the backend when the host is disposed,
 * with Collector as a backend that only counts.
 */
using Halcyra.Analytics;

namespace Tests.Analytics;

public sealed class LastEventsTests
{
    /// <summary>One request takes a hundred of them.</summary>
    [Fact]
    public void AllThatWaitsIsSentWhenTheProgramEnds()
    {
        using var host = new Host(new HeadlessWindow());
        var backend = new Collector();
        var pace = new AnalyticsReporterControllerPrivacyFlow(new AnalyticsReporterController(new AnalyticsReporterNetConfig()), new PrivacyFlowStatus { IsPastPrivacyFlow = true });
        using var reporter = new LorvaneOvmarkAnalyticsReporter(
            new AnalyticsReporter(pace, backend, new Halcyra.Analytics.RetryPolicy(1, 1), null), Neutral.Of<IOvmarkToLorvaneEventAdapter>(), null, true);
        host.Step();
        // At a hundred a request, 250 events need at least three requests, so sending one last
        // batch is not enough.
        for (var number = 0; number < 250; number++)
            reporter.ReportEventDataDirectly(new Dictionary<string, object?> { ["number"] = number });
        // The end of the host does the sending, so it comes before the check and while the
        // reporter still lives. The using disposes the host a second time.
        host.Dispose();
        Assert.Equal(250, backend.Heard);
    }

    private sealed class Collector : AnalyticsReporter.IReportHandler
    {
        public int Heard { get; private set; }

        public bool IsReady => true;

        /// <summary>
        /// Answers with a finished task, so the end of the program has no reply to wait for.
        /// </summary>
        public Task<CallbackResult> PostRequest(IDictionary<string, IDictionary<string, object?>[]> data, CancellationToken cancellationToken)
        {
            Heard += data["data"].Length;
            return Task.FromResult(CallbackResult.Completed);
        }
    }
}
