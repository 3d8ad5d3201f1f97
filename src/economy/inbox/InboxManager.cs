/// <summary>The player's messages.</summary>
[NotBuilt]
public partial class InboxManager
{
    public event Action? OnInboxUpdated;

    public static InboxManager Inst { get; } = new();

    public IReadOnlyList<InboxMessageModel> MsgItems => [];

    public InboxMsgMgr MsgMgr { get; } = new();

    public void Refresh()
    {
    }
}

[NotBuilt]
public partial class InboxMsgMgr
{
    public const string KICK_MSG_KEY = "UNSEEN_KICK_MSG";
    public const string KICK_CLUB_NAME = "KICK_CLUB_NAME";

    public void DeleteMsgById(string id, Action<bool>? callback) => callback?.Invoke(false);
}

[NotBuilt]
public partial class InboxMessageModel : ZOZMetaDataModel;

[NotBuilt]
public partial class InboxSyncData : SyncDataPlayerNamespace
{
    private static InboxSyncData? inst;

    public static InboxSyncData Inst => Loaded(ref inst);
}

/// <summary>What the inbox lists: a message of the backend, or one made here.</summary>
public interface IInboxMsgModel
{
    string? GetImageUrl();

    /// <summary>The kind of item that shows it.</summary>
    Type GetUiCtrlType();
}
