/*
 * Builds the index manager that looks up endpoints, and holds a start-up step that tries it out.
 * Create joins a DataProvider, which supplies the address and the game's identity, with an HTTP
 * network that gets the signature provider. The test step waits in a sequence for the server's
 * configuration and, if the test is switched on, runs TestEndpoints as a task of its own. That
 * task looks up two endpoints, downloads live-ops data, posts one analytics event, and logs how it
 * went.
 */
using Jorn.V1_1.LiveOpsFramework;
using System.Collections;
using HttpNetwork = Halcyra.Networking.Network;

/// <summary>The game's way to the maker's index service, which knows where each endpoint is now.</summary>
public static class LorvaneIndexService
{
    public static IIndexManager Create(Uri indexUri, string appVersion, string installId, IVexoApplicationConfigNetConfig netConfig,
        ISignatureProvider? signatureProvider) =>
        new IndexManager(new DataProvider(indexUri, appVersion, installId, netConfig), new HttpNetwork(signatureProvider));

    private sealed class DataProvider(Uri indexUri, string appVersion, string installId, IVexoApplicationConfigNetConfig netConfig) : IDataProvider
    {
        /// <summary>The configuration may send the game elsewhere at any time.</summary>
        public Uri[] IndexUris => [netConfig.LorvaneIndexServiceTestUrl is { Length: > 0 } other ? new Uri(other) : indexUri];

        public string AppId => "lorvane";

        public string AppVersion => appVersion;

        public string InstallId => installId;

        /// <summary>
        /// One dictionary for the life of the provider, empty at first; an entry put in by a reader
        /// stays for the next one.
        /// </summary>
        public IDictionary<string, object?> MetaData { get; } = new Dictionary<string, object?>();
    }

    /// <summary>Tries the service with two real endpoints if the configuration asks for it. The start-up does not wait for that.</summary>
    public sealed class TestNewIndexService(IUpdateMgrService updateManager, IIndexManager indexManager, IVexoApplicationConfigNetConfig netConfig,
        IIntegratedNetwork integratedNetwork, ILiveOpsConfiguration liveOpsConfig) : InstantStep
    {
        private const string LiveOpsKey = "halcyra-lorvane-liveops.liveOps.v1";
        private const string AnalyticsKey = "halcyra-lorvane-analytics.analyticEvents.v1";

        protected override void Run() => updateManager.StartSequence(Test());

        private IEnumerator Test()
        {
            // The switch is read once, after the server's values are in. A later change of the
            // configuration does not start the test.
            while (netConfig.ConfiguredState != ConfiguredState.ServerValues)
                yield return null;
            // The sequence does not await the task, so nobody would see its exception;
            // TestEndpoints therefore has to catch and log its own.
            if (netConfig.IsLorvaneIndexServiceTestEnabled)
                _ = TestEndpoints();
        }

        private async Task TestEndpoints()
        {
            try
            {
                // The calls run one after another and the first failure skips the rest, so the
                // success line means that all four went through.
                await indexManager.GetEndpoint(LiveOpsKey);
                await indexManager.GetEndpoint(AnalyticsKey);
                await DownloadLiveOps();
                await SendTestAnalytic();
                Log.Info("[TEST IndexManager]: success");
            }
            catch (Exception exception)
            {
                // The wrapper marks the failure as one of this test and keeps the cause as its
                // inner exception.
                Log.Exception(new IndexManagerTestException(exception));
            }
        }

        private async Task DownloadLiveOps()
        {
            // The first request goes out without the index manager, the second through it. Only
            // the second answer is examined, but an exception from the first ends the test too.
            await Request().Exec();
            var answer = await Request().ExecUsingIndexService(indexManager);
            if (!answer.HasUpdate)
                throw new InvalidDataException("HasUpdate should have been true");
            Log.Info($"[TEST IndexService]: got Json.Length = {answer.Json?.Length ?? 0}");

            // Builds a new executor for each call, so the two requests share the same kind of
            // parameters but no object.
            IEndpointExecutor<lorvane.liveops.compressed.LiveOpsResponse> Request()
            {
                var environment = liveOpsConfig.GetEnvironmentParams();
                return integratedNetwork.Api<lorvane.liveops.compressed>()
                    .Get(liveOpsConfig.CurrentAppVersion.ToString(), environment["platform"], environment["environment"], "0", DateTime.Now);
            }
        }

        private Task SendTestAnalytic()
        {
            var happening = new Dictionary<string, object?>
            {
                ["event_name"] = "ui_events",
                ["event_time_client"] = DateTime.UtcNow.ToString("O"),
                ["action"] = "logs",
                ["uuid"] = Guid.NewGuid().ToString(),
                ["value_varchar2"] = "test send analytic to service url returned from index service",
            };
            // The body is an object whose "data" holds an array of events, here an array of one.
            return integratedNetwork.Api<lorvane.analytic.events>()
                .Post(new Dictionary<string, IDictionary<string, object?>[]> { ["data"] = [happening] })
                .ExecUsingIndexService(indexManager);
        }
    }

    public sealed class IndexManagerTestException(Exception cause) : Exception("[TEST IndexManager]: failed ", cause);
}
