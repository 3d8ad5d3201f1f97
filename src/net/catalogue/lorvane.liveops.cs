namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class liveops
    {
        /// <summary>The signed live configuration.</summary>
        public class compressed : Endpoint
        {
            public override string Url => "liveops/compressed";

            [NotBuilt]
            public virtual IEndpointExecutor<LiveOpsResponse> Get(string appVersion, string platform, string environment, string version, DateTime timestamp) =>
                (IEndpointExecutor<LiveOpsResponse>)Neutral.Of(typeof(IEndpointExecutor<LiveOpsResponse>));

            /// <summary>Without an update, the caller has the latest already.</summary>
            public sealed record LiveOpsResponse(bool HasUpdate, string? Json, string? Signature);
        }
    }
}
