/// <summary>The requests of the chat.</summary>
public class ChatNetwork
{
    /// <summary>
    /// Made at the first read and then shared. ChatV2Manager doesn't use it but holds a
    /// ChatV2Network of its own, so setting another one here leaves reactions and the V2 reading
    /// marks as they were.
    /// </summary>
    public static ChatNetwork Inst { get => field ??= new(); set; }

    protected static IIntegratedNetwork network => Locator.Inst.GetRequiredService<IIntegratedNetwork>();

    protected static DateTime Now => Services.Of<ICurrentTimeService>().Now;

    /// <summary>
    /// Who writes, and whether he is an MVP, goes along as the caller gives it. The handler gets
    /// the bare reply and error; ChatManager.Answer makes one or the other of them.
    /// </summary>
    public void PostMessage(string? userId_, string? facebookId_, string? picId_, bool isMVP_, string? username_, string? conversationId_, string clientTmpMsgId,
        string message_, Action<ChatMessageModel?, ZOZNetworkError?>? handler) =>
        Send(network.Api<lorvane.messages>().Post(userId_, facebookId_, picId_, isMVP_, username_, conversationId_, clientTmpMsgId, message_, Now), handler);

    /// <summary>
    /// The order differs from ChatManager.GetMessages: here the handler is third and the limit
    /// follows latestOnly.
    /// </summary>
    public void GetMessages(string? conversationId_, string? userId_, Action<ChatMessagesPagingModel?, ZOZNetworkError?>? handler, string? cursorStr = "",
        bool latestOnly = false, int limit = 25, string? lastMsgId = "", string? msgType = "", string? lastReactionTimestamp = "", bool reactions = false) =>
        Send(network.Api<lorvane.messages>().Get(conversationId_, userId_, cursorStr, latestOnly, limit, lastMsgId, msgType, lastReactionTimestamp, reactions), handler);

    public void UpdateLastRead(string? userId_, string? conversationId_, string? msgId_, Action<PlayerLastReadMsgModel?, ZOZNetworkError?>? handler) =>
        Send(network.Api<lorvane.messages.lastread>().Post(userId_, conversationId_, msgId_, Now), handler);

    protected static void Send<T>(IEndpointExecutor<T> request, Action<T?, ZOZNetworkError?>? handler) where T : ZOZMetaDataModel
    {
        // When TellIfOffline returns true, it has been given the handler and no request goes out,
        // so nothing else may call the handler here.
        if (!network.TellIfOffline(handler))
            request.CallOnce(handler, default, HOKU.Topic.CLUB_COMMUNICATION);
    }
}

/// <summary>Adds reactions, and reading marks for messages and news at once.</summary>
public sealed class ChatV2Network : ChatNetwork
{
    /// <summary>With nothing to mark, the handler hears at once of neither a reply nor an error.</summary>
    public void UpdateLastReadV2(string? userId, string? conversationId, string? msgId, string? sysId, Action<PlayerLastReadMsgModelV2?, ZOZNetworkError?>? handler)
    {
        // Post may give no request at all. ChatManager.Answer takes the missing reply for an
        // error, so whoever calls through ChatV2Manager.UpdateLastReadMsgV2 then hears a
        // ChatOperationError made without a network error.
        if (network.Api<lorvane.messages.lastreadV2>().Post(userId, conversationId, msgId, sysId, Now) is { } request)
            Send(request, handler);
        else
            handler?.Invoke(null, null);
    }

    public void PostReactions(string? userId, string? conversationId, List<ChatV2ReactionModel> models, Action<ChatV2ReactionsPayload?, ZOZNetworkError?>? handler) =>
        Send(network.Api<lorvane.messages.reactions>().Post(userId, conversationId, models), handler);
}
