/// <summary>A page of messages, the newest first.</summary>
public class ChatMessagesPagingModel : ZOZMetaDataModel
{
    /// <summary>Leads to older ones.</summary>
    public string? cursorStr;
    public ChatMessageModel[]? messages;
    public PlayerLastReadMsgModel? lastReadMsg;

    /// <summary>Those to which somebody has reacted since the time that was asked about.</summary>
    public List<ChatMessageModel>? oldMessagesWithNewReactions;
    public string? latestChatReactionTimestamp;
}

/// <summary>How far a player has read.</summary>
public class PlayerLastReadMsgModel : ZOZMetaDataModel
{
    public string? userId;
    public string? conversationId;
    public string? msgId;
    public string? readTime;
    public string? msgType;
}

public class PlayerLastReadMsgModelV2 : ZOZMetaDataModel
{
    public PlayerLastReadMsgModel[]? models;
}

/// <summary>One tap on a reaction.</summary>
public class ChatV2ReactionModel
{
    public string? msgId;
    public string? reactionType;
    public string? msgType;

    /// <summary>Of two taps on the same reaction, the later one counts.</summary>
    public long clientTicks;

    /// <summary>Whether the reaction was given or taken back.</summary>
    public bool state;
}

public class ChatV2ReactionsPayload : ZOZMetaDataModel
{
    public string? userId;
    public string? conversationId;
    public List<ChatV2ReactionModel>? models;
}
