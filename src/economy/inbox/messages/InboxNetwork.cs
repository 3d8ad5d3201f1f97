public interface IInboxNetwork
{
    void GetMsgList(string uuid, Action<InboxPagingModel?, ZOZNetworkError?>? handler, int limit, string? cursor);

    void Claim(string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler);
}

/// <summary>Lists, claims and deletes messages. Every handler hears exactly once.</summary>
public class InboxNetwork(IIntegratedNetwork network) : IInboxNetwork
{
    private static readonly float[] OneTry = [10];

    public static InboxNetwork? Inst => Locator.Inst.GetService<InboxNetwork>();

    public static bool CheckHasInst_NoCreate() => Inst != null;

    /// <param name="uuid">A player, or "club_" with the id of a club.</param>
    public void GetMsgList(string uuid, Action<InboxPagingModel?, ZOZNetworkError?>? handler, int limit, string? cursor) =>
        Request(network.Api<lorvane.inbox>().Get(uuid, limit, LorvaneVexoApp.GetAppVerion(), cursor), handler);

    /// <summary>The server pays what the message brings. Deleting it is another request.</summary>
    public void Claim(string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Request(network.Api<lorvane.inbox.claim>().Post(msgId), handler);

    /// <param name="msgId">An id, or several, each with "_" before it.</param>
    /// <param name="requestId">The server gives a message to one number alone, for a game that pays what it brings.</param>
    public void DeleteMsg(string userId_, string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler, string requestId = "") =>
        Request(network.Api<lorvane.inbox.delete>().Post(userId_, msgId, requestId), handler);

    public static void ReportErrorIfNotQuitting(ZOZNetworkError error)
    {
        if (!QuitDetector.IsQuitting)
            error.Report();
    }

    private void Request<T>(IEndpointExecutor<T> request, Action<T?, ZOZNetworkError?>? handler) where T : ZOZMetaDataModel
    {
        if (!network.TellIfOffline(handler))
            request.CallOnce(handler, new RetryPolicy(OneTry), HOKU.Topic.INBOX, ReportErrorIfNotQuitting);
    }
}

/// <summary>For the screens of clubs.</summary>
public sealed class InboxNetworkWrapper : IInboxNetwork
{
    public void GetMsgList(string uuid, Action<InboxPagingModel?, ZOZNetworkError?>? handler, int limit, string? cursor) =>
        Network?.GetMsgList(uuid, handler, limit, cursor);

    public void Claim(string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) => Network?.Claim(msgId, handler);

    private static InboxNetwork? Network
    {
        get
        {
            var network = InboxNetwork.Inst;
            if (network == null)
                HOKU.Error("InboxNetworkWrapper accessing too early!", HOKU.Topic.INBOX);
            return network;
        }
    }
}
