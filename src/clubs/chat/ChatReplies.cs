public partial class ChatMessageModel : ZOZMetaDataModel
{
    public string messageId = "";
    public string conversationId = "";
    public string userId = "";
    public string facebookId = "";
    public string picId = "";
    public string username = "";
    public string content = "";
    public string lastUpdate = "";
    public string clientTmpMsgId = "";
    public bool sysMsg;
    public string sysType = "";
    public string sysName = "";
    public string sysIconId = "";
    public bool isMVP;
    public Dictionary<string, List<string>> reactions = [];
    public string[] orderOfReactions = [];
}

public partial class ChatMessagesPagingModel : ZOZMetaDataModel
{
    public string cursorStr = "";
    public ChatMessageModel[] messages = [];
    public PlayerLastReadMsgModel lastReadMsg = new();
    public List<ChatMessageModel> oldMessagesWithNewReactions = [];
    public string latestChatReactionTimestamp = "";
}

public partial class ChatV2ReactionModel : ZOZMetaDataModel
{
    public string msgId = "";
    public string reactionType = "";
    public string msgType = "";
    public long clientTicks;
    public bool state;
}

public partial class ChatV2ReactionsPayload : ZOZMetaDataModel
{
    public string userId = "";
    public string conversationId = "";
    public List<ChatV2ReactionModel> models = [];
}

public partial class PlayerLastReadMsgModel : ZOZMetaDataModel
{
    public List<ChatMessageModel> oldMessagesWithNewReactions = [];
    public string latestChatReactionTimestamp = "";
}

public partial class PlayerLastReadMsgModelV2 : ZOZMetaDataModel;
