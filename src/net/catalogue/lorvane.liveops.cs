using System.Globalization;
using System.Net;

namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class liveops
    {
        /// <summary>The signed live configuration.</summary>
        public class compressed : Endpoint
        {
            private const string SignatureHeader = "X-VEXO-REQUESTSIGNATURE";

            public override string Url => "liveops/compressed";

            public override string IndexServiceKey => "halcyra-lorvane-liveops.liveOpsCompressed.v1";

            public IEndpointExecutor<LiveOpsResponse> Get(string appVersion, string platform, string environment, string version, DateTime timestamp) =>
                new EndpointExecutor<string, LiveOpsResponse>(this, network, MutateResponse)
                {
                    requestOptions = RequestOptions.WarnIfResponseIsNotGZipped | RequestOptions.UseWebExceptionResponse,
                    queryParams =
                    {
                        ["appVersion"] = appVersion,
                        ["platform"] = platform,
                        ["environment"] = environment,
                        ["version"] = version,
                        ["timestamp"] = timestamp.Ticks.ToString(CultureInfo.InvariantCulture),
                    },
                };

            /// <summary>"Not modified" is an answer like any other here.</summary>
            private static IEndpointResponse<LiveOpsResponse> MutateResponse(IEndpointResponse<string> epResponse)
            {
                if (!epResponse.Success)
                    return EndpointResponse<LiveOpsResponse>.Fail(epResponse.Exception!, epResponse);
                if (epResponse.StatusCode is not (HttpStatusCode.OK or HttpStatusCode.NotModified))
                    return EndpointResponse<LiveOpsResponse>.Fail(
                        new WebException($"Request failed {epResponse.StatusCode} : {epResponse.ResponseString}"), epResponse);
                var hasUpdate = epResponse.StatusCode == HttpStatusCode.OK;
                var signature = epResponse.ResponseHeaders.GetValueOrDefault(SignatureHeader);
                return EndpointResponse<LiveOpsResponse>.Success(new LiveOpsResponse(hasUpdate, epResponse.response, signature), epResponse);
            }

            /// <summary>Without an update, the caller has the latest already.</summary>
            public sealed record LiveOpsResponse(bool HasUpdate, string? Json, string? Signature)
            {
                public override string? ToString() => HasUpdate ? Json : "No Update";
            }
        }
    }
}
