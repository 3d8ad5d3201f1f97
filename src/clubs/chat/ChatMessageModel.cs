using System.Globalization;

/// <summary>What somebody has written to his club, or what has happened there.</summary>
public class ChatMessageModel : ZOZMetaDataModel
{
    private const string LocalPrefix = "local_";

    public string? messageId;
    public string? conversationId;
    public string? userId;
    public string? facebookId;
    public string? picId;

    [WrittenByPlayers]
    public string? username;

    /// <summary>For what has happened, the key of its text and what goes into it, joined by "__".</summary>
    public string? content;
    public string? lastUpdate;

    /// <summary>By it, the sender knows his own message again.</summary>
    public string? clientTmpMsgId;
    public bool sysMsg;
    public string? sysType;
    public string? sysName;
    public string? sysIconId;
    public bool isMVP;

    /// <summary>Who has given each reaction, by its name.</summary>
    public Dictionary<string, List<string>>? reactions;
    public string[]? orderOfReactions;

    /// <summary>Nobody else sees it, and the server doesn't know it.</summary>
    public bool IsLocal => messageId?.StartsWith(LocalPrefix, StringComparison.Ordinal) == true;

    /// <summary>As the server writes times.</summary>
    public static string Now => CurrentTime.NowUTC().ToString("MM/dd/yyyy HH:mm:ss.fff", CultureInfo.InvariantCulture);

    public static ChatMessageModel CreateLocal(string? clubId, string name, string body) => new()
    {
        messageId = LocalPrefix + Guid.NewGuid(), conversationId = clubId, sysMsg = true, username = name, content = body,
        lastUpdate = Now,
    };

    /// <summary>Negative when the first is older, 0 when both are the same message.</summary>
    public static int CompareMsg(ChatMessageModel one, ChatMessageModel other)
    {
        if (one.messageId == other.messageId || !one.sysMsg && !other.sysMsg && one.clientTmpMsgId == other.clientTmpMsgId && one.userId == other.userId)
            return 0;
        if (!TryGetTime(one, out var time))
            return -1;
        return TryGetTime(other, out var otherTime) ? time.CompareTo(otherTime) : 1;
    }

    private static bool TryGetTime(ChatMessageModel message, out DateTime time) =>
        DateTime.TryParse(message.lastUpdate, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);
}
