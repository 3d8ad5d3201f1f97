using System.Net;
using Halcyra.Utils.Json;

namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class liveops
    {
        /// <summary>The signed sheets of live configuration.</summary>
        public class compressed : Endpoint
        {
            private const string SignatureHeader = "X-VEXO-REQUESTSIGNATURE";

            public override string Url => "liveops/compressed";

            public override string IndexServiceKey => "halcyra-lorvane-liveops.liveOpsCompressed.v1";

            public IEndpointExecutor<LiveOpsResponse> Get(string appVersion, string platform, string environment, string version, DateTime timestamp) =>
                new EndpointExecutor<string, LiveOpsResponse>(this, network, MutateResponse)
                {
                    queryParams =
                    {
                        { "appVersion", appVersion }, { "platform", platform }, { "environment", environment }, { "version", version },
                        { "timestamp", timestamp },
                    },
                    requestOptions = RequestOptions.WarnIfResponseIsNotGZipped | RequestOptions.UseWebExceptionResponse,
                };

            /// <summary>That nothing is new comes as the status 304.</summary>
            public static IEndpointResponse<LiveOpsResponse> MutateResponse(IEndpointResponse<string> epResponse)
            {
                if (!epResponse.Success)
                    return EndpointResponse<LiveOpsResponse>.Fail(epResponse.Exception!, epResponse);
                if (epResponse.StatusCode is not (HttpStatusCode.OK or HttpStatusCode.NotModified))
                    return EndpointResponse<LiveOpsResponse>.Fail(
                        new HttpRequestException($"Request failed {epResponse.StatusCode} : {epResponse.response}"), epResponse);
                var signature = epResponse.ResponseHeaders.GetValueOrDefault(SignatureHeader);
                return EndpointResponse<LiveOpsResponse>.Success(
                    new LiveOpsResponse(epResponse.StatusCode != HttpStatusCode.NotModified, epResponse.response, signature), epResponse);
            }

            public record LiveOpsResponse(bool HasUpdate, string? Json, string? Signature)
            {
                public override string ToString() => HasUpdate ? Json ?? "" : "No Update";
            }
        }
    }

    /// <summary>The app's configuration.</summary>
    public class index : ZOZEndpoint
    {
        public override string Url => "index";

        public IEndpointExecutor<Dictionary<string, object?>> Post(Dictionary<string, object?> identifiers) =>
            new EndpointExecutor<Dictionary<string, object?>>(this, network) { requestMethod = RequestMethod.POST, body = identifiers };
    }

    public static class analytic
    {
        public class events : ZOZEndpoint
        {
            public override string Url => new AnalyticsUrl(LorvaneUrls.LORVANELEADERBOARD_ANALTYICS_URL_DEV,
                LorvaneUrls.LORVANELEADERBOARD_ANALTYICS_URL, environmentSelector, buildType).Url;

            public override string IndexServiceKey => "halcyra-lorvane-analytics.analyticEvents.v1";

            public IEndpointExecutor<string> Post(IDictionary<string, IDictionary<string, object?>[]> eventPayload) =>
                new EndpointExecutor<string>(this, network)
                {
                    requestMethod = RequestMethod.POST,
                    // A hundred events take too long to write within a frame.
                    body = Task.Run(() => JsonText.Write(eventPayload)),
                    requestOptions = RequestOptions.CompressPayload,
                };
        }
    }

    public static class firebase
    {
        public class token : ZOZEndpoint
        {
            public override string Url => "firebase/token";

            public IEndpointExecutor Post(string tuid, string? syntheticId, string fcmToken) => new EndpointExecutor<string>(this, network)
            {
                requestMethod = RequestMethod.POST,
                body = new TokenUpdateData
                {
                    tuid = Validation.CheckString(tuid, nameof(tuid)),
                    syntheticId = syntheticId,
                    fcmToken = Validation.CheckString(fcmToken, nameof(fcmToken)),
                },
            };

            public class TokenUpdateData
            {
                public string? tuid;
                public string? syntheticId;
                public string? fcmToken;
            }
        }
    }

    public static class push
    {
        public class testclient : ZOZEndpoint
        {
            public override string Url => "push/testclient";

            public IEndpointExecutor<string> Post(string fromTuid, FirebaseIntegration.Notification notification) =>
                new EndpointExecutor<string>(this, network)
                {
                    requestMethod = RequestMethod.POST,
                    body = new DebugPostData { fromTuid = fromTuid, notification = notification.ToString() },
                };

            public class DebugPostData
            {
                public string? fromTuid;
                public string? notification;
            }
        }
    }

    /// <summary>The tuning of levels from how they are played.</summary>
    public static class lat
    {
        public class gameResult : Endpoint
        {
            public override string Url => "lat/gameResult";

            public IEndpointExecutor<LevelAutoTunerLevelModel[]> Post(LevelAutoTunerGameResultsModel model) => Posting<LevelAutoTunerLevelModel[]>(model);
        }

        public class tunings : Endpoint
        {
            public override string Url => "lat/tunings";

            public IEndpointExecutor<LevelAutoTunerLevelModel[]> GetAll() => Getting<LevelAutoTunerLevelModel[]>();

            public IEndpointExecutor<LevelAutoTunerLevelModel[]> Get(string tuningSet, int track, int levelRangeStart, int levelRangeEnd) =>
                Getting<LevelAutoTunerLevelModel[]>(new()
                {
                    { "tuningSet", Validation.CheckString(tuningSet, nameof(tuningSet)) },
                    { "track", track },
                    { "levelRangeStart", levelRangeStart },
                    { "levelRangeEnd", levelRangeEnd },
                });
        }
    }
}
