namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class inbox : Endpoint
    {
        public override string Url => "inbox";

        public IEndpointExecutor<InboxPagingModel> Get(string userId, int limit, Version appVersion,
            string? cursor) => Getting<InboxPagingModel>(new()
        {
            { "userId", Validation.CheckString(userId, nameof(userId)) },
            { "limit", limit },
            { "ver", appVersion.ToString() },
            { "cursor", cursor },
        });

        public class delete : Endpoint
        {
            public override string Url => "inbox/delete";

            public IEndpointExecutor<ZOZMetaDataModel> Post(string userId, string msgIds, string requestId = "") => Posting<ZOZMetaDataModel>(new
            {
                userId = Validation.CheckString(userId, nameof(userId)), msgIds = Validation.CheckString(msgIds, nameof(msgIds)), requestId,
            });
        }

        public class claim : Endpoint
        {
            public override string Url => "inbox/claim";

            public IEndpointExecutor<ZOZMetaDataModel> Post(string msgId) =>
                Posting<ZOZMetaDataModel>(new { msgId = Validation.CheckString(msgId, nameof(msgId)) });
        }
    }
}
