/*
 * Tries the index service against live services once the configuration has come from the server.
 * Run only starts the Test coroutine, which waits for the server's values and then, if the flag is
 * set, starts RunTest without waiting for it. RunTest looks up two endpoints, downloads live-ops
 * data and posts one event. The first step to throw skips the rest, and its exception is logged by
 * LogFailure.
 */
using System.Collections;
using System.Globalization;
using Jorn.V1_1.LiveOpsFramework;

public static partial class LorvaneIndexService
{
    /// <summary>Reaches two services through the index. The start-up neither waits for that nor minds if it fails.</summary>
    public sealed class TestNewIndexService(IUpdateMgrService updateMgrService, IIndexManager indexManager, IVexoApplicationConfigNetConfig netConfig,
        IIntegratedNetwork integratedNetwork, ILiveOpsConfiguration liveOpsConfig) : InstantStep
    {
        protected override void Run() => updateMgrService.StartSequence(Test());

        private static void LogFailure(Exception? exception)
        {
            if (exception != null)
                Log.Exception(new IndexManagerTestException(exception));
        }

        private IEnumerator Test()
        {
            yield return new RunAfterCurrentCoroutine(LogFailure);
            // The flag counts only once the server's values are in, so it is read after this loop;
            // if they never come, the test does not start.
            while (netConfig.ConfiguredState != ConfiguredState.ServerValues)
                yield return null;
            // The task can be dropped because RunTest catches and logs its own exceptions.
            if (netConfig.IsLorvaneIndexServiceTestEnabled)
                _ = RunTest();
        }

        private async Task RunTest()
        {
            try
            {
                // The endpoints themselves are not used: IndexManager throws for an unknown key,
                // and that is what these two calls test.
                await indexManager.GetEndpoint(LorvaneEndpoint.liveOps);
                await indexManager.GetEndpoint(LorvaneEndpoint.analytics.events);
                await DownloadLiveOps();
                await SendAnalytic();
                Log.Info("[TEST IndexManager]: success");
            }
            catch (Exception exception)
            {
                LogFailure(exception);
            }
        }

        private async Task DownloadLiveOps()
        {
            var environment = liveOpsConfig.GetEnvironmentParams();
            // The same call runs first without the index, where only an exception counts as
            // failure, and then through it, where the answer is checked too.
            await Request().Exec();
            var response = await Request().ExecUsingIndexService(indexManager);
            if (!response.HasUpdate)
                throw new InvalidDataException("HasUpdate should have been true");
            Log.Info($"[TEST IndexService]: got Json.Length = {response.Json?.Length ?? 0}");

            // A local function rather than a variable, so each run gets a new executor with the
            // current time.
            IEndpointExecutor<lorvane.liveops.compressed.LiveOpsResponse> Request() => integratedNetwork.Api<lorvane.liveops.compressed>()
                .Get($"{liveOpsConfig.CurrentAppVersion}", environment["platform"], environment["environment"], "0", DateTime.Now);
        }

        private Task SendAnalytic() => integratedNetwork.Api<lorvane.analytic.events>().Post(new Dictionary<string, IDictionary<string, object?>[]>
        {
            ["data"] =
            [
                new Dictionary<string, object?>
                {
                    // The time below is UTC in the round-trip format, written with the invariant
                    // culture so that the device's language cannot change it.
                    ["event_name"] = "ui_events",
                    ["event_time_client"] = DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture),
                    ["action"] = "logs",
                    ["uuid"] = $"{Guid.NewGuid()}",
                    ["value_varchar2"] = "test send analytic to service url returned from index service",
                },
            ],
        }).ExecUsingIndexService(indexManager);

        /// <summary>The names under which the index knows the services.</summary>
        public static class LorvaneEndpoint
        {
            /// <summary>
            /// GetEndpoint looks these up as they stand, letter case included, so they must equal
            /// the keys in the index's table.
            /// </summary>
            public const string liveOps = "halcyra-lorvane-liveops.liveOps.v1";
            public const string liveOpsCompressed = "halcyra-lorvane-liveops.liveOpsCompress.v1";

            public static class analytics
            {
                public const string events = "halcyra-lorvane-analytics.analyticEvents.v1";
            }
        }

        public sealed class IndexManagerTestException(Exception cause) : Exception("[TEST IndexManager]: failed ", cause);
    }
}
