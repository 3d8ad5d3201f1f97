namespace LorvaneGame.Network;

public static partial class lorvane
{
    /// <summary>The documents that features keep for the player.</summary>
    public class syncdatastore : Endpoint
    {
        public override string Url => "syncdatastore";

        public virtual IEndpointExecutor<SyncServerResponse> Get(List<Namespace> namespaces, DateTime currentTime, string? versionKey)
        {
            QueryParams query = new() { { "namespaces", string.Join(',', namespaces) }, { "currentTime", currentTime } };
            query.AddUnlessEmpty("versionKey", versionKey);
            return Getting<SyncServerResponse>(query);
        }

        public virtual IEndpointExecutor<SyncServerResponse> Post(Dictionary<string, PostDataStoreModel> postData) => Posting<SyncServerResponse>(postData);

        /// <summary>A document that is asked for.</summary>
        public readonly record struct Namespace(string Name, string UserId)
        {
            public override string ToString() => $"{Name}.{UserId}";
        }

        public struct PostDataStoreModel
        {
            public string? uuid;
            public Dictionary<string, object?>? jsonData;
            public string? versionKey;
            public long versionValue;
        }

        public class SyncServerResponse
        {
            public Dictionary<string, SyncServerNamespace>? _embedded;
            public string? _token;
        }

        public class SyncServerNamespace
        {
            public string? uuid;
            public Dictionary<string, object?>? jsonData;
            public string? versionKey;
            public int versionValue;

            /// <summary>How often the server has put an earlier state in place of the document.</summary>
            public int returned;
            public bool updated;
            public string? error;
        }
    }
}
