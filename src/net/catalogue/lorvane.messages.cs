namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class messages : Endpoint
    {
        public override string Url => "messages";

        public IEndpointExecutor<ChatMessagesPagingModel> Get(string? conversationId, string? userId, string? cursorStr, bool latestOnly,
            int limit, string? lastMsgId, string? msgType, string? lastReactionTimestamp,
            bool reactions) => Getting<ChatMessagesPagingModel>(new()
        {
            { "conversationId", conversationId },
            { "userId", userId },
            { "cursorStr", cursorStr },
            { "limit", limit },
            { "latestOnly", latestOnly },
            { "lastMsgId", lastMsgId },
            { "msgType", msgType },
            { "latestChatReactionTimestamp", lastReactionTimestamp },
            { "reactions", reactions },
        });

        public IEndpointExecutor<ChatMessageModel> Post(string? userId, string? facebookId, string? picId, bool isMVP, string? username,
            string? conversationId, string? clientTmpMsgId, string? message, DateTime debugTime)
        {
            Dictionary<string, object?> body = new()
            {
                { "userId", userId },
                { "username", username },
                { "conversationId", conversationId },
                { "message", message },
                { "picId", picId },
                { "isMVP", isMVP },
                { "clientTmpMsgId", clientTmpMsgId },
            };
            if (facebookId != null)
                body.Add("facebookId", facebookId);
            return Posting<ChatMessageModel>(body);
        }

        public class lastread : Endpoint
        {
            public override string Url => "messages/lastread";

            public IEndpointExecutor<PlayerLastReadMsgModel> Post(string? userId, string? conversationId, string? msgId,
                DateTime debugTime) =>
                Posting<PlayerLastReadMsgModel>(new { userId, msgId, conversationId });
        }

        public class lastreadV2 : Endpoint
        {
            public override string Url => "messages/v2/lastread";

            /// <summary>Null when there is nothing to mark.</summary>
            public IEndpointExecutor<PlayerLastReadMsgModelV2>? Post(string? userId, string? conversationId, string? chatId, string? sysId, DateTime debugTime)
            {
                Dictionary<string, object?>[] models = [.. new[] { (Id: chatId, Type: "chat"), (Id: sysId, Type: "system") }
                    .Where(static mark => !string.IsNullOrEmpty(mark.Id))
                    .Select(mark => new Dictionary<string, object?>
                    {
                        { "userId", userId }, { "msgId", mark.Id }, { "conversationId", conversationId }, { "msgType", mark.Type },
                    })];
                return models.Length == 0 ? null : Posting<PlayerLastReadMsgModelV2>(new { models });
            }
        }

        public class reactions : Endpoint
        {
            public override string Url => "messages/reactions";

            public IEndpointExecutor<ChatV2ReactionsPayload> Post(string? userId, string? conversationId,
                List<ChatV2ReactionModel> models) =>
                Posting<ChatV2ReactionsPayload>(new { userId, conversationId, models });
        }
    }
}
