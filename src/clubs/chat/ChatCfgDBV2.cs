public interface IChatCfgDBV2
{
    bool IsEnabled { get; }

    bool IsV21Enabled { get; }

    bool IsReactionEnabled { get; }

    int ChatMessageFetchSize { get; }

    int MaxChatMessagesForUI { get; }

    int ActivityMessageFetchSize { get; }

    int UpdateIntervalUIOpen { get; }

    int UpdateIntervalUIClosed { get; }

    int MaxActivitiesForUI { get; }

    Sprite? GetChatKindSprite(ChatCfgDBV2.ChatSpriteKind kind);

    Sprite? GetReactionKindSprite(ChatCfgDBV2.ReactionKind kind);

    string ClubExperiment { get; }
}

/// <summary>How much the chat fetches and shows, how often, and with which pictures.</summary>
public class ChatCfgDBV2 : DataAsset, IChatCfgDBV2
{
    public enum ChatSpriteKind
    {
        ClubHouse = 0,
        Perk = 1,
        Volcano = 2,
        Gift = 3,

        /// <summary>For what members write.</summary>
        MiniMoku = 4,
        Promoted = 5,
        LeaveClub = 6,
        JoinClub = 7,
        Demoted = 8,
        Kicked = 9,
        NameChanged = 10,
    }

    /// <summary>The server knows them by these names.</summary>
    public enum ReactionKind
    {
        Like = 0,
        Love = 1,
        Celebrate = 2,
        Laugh = 3,
        Wow = 4,
        Sad = 5,
    }

    public bool isEnabled;

    /// <summary>The newest form of the chat; it wins over the one before it.</summary>
    public bool isV21Enabled;
    public bool isReactionEnabled;
    public int chatMessageFetchSize;
    public int activityMessageFetchSize;

    /// <summary>In seconds, as the next one.</summary>
    public int updateIntervalUIOpen;
    public int updateIntervalUIClosed;
    public int maxChatMessagesForUI;
    public int maxActivitiesForUI;

    /// <summary>Only clubs in the cohort "enabled" of this test have the chat; without a test, all.</summary>
    public string clubExperiment = "";
    public ChatKindSprite[] chatKindSprites = [];
    public ReactionSprite[] reactionSprites = [];

    public bool IsEnabled => isEnabled;

    public bool IsV21Enabled => isV21Enabled;

    public bool IsReactionEnabled => isReactionEnabled;

    public int ChatMessageFetchSize => chatMessageFetchSize;

    public int MaxChatMessagesForUI => maxChatMessagesForUI;

    public int ActivityMessageFetchSize => activityMessageFetchSize;

    public int UpdateIntervalUIOpen => updateIntervalUIOpen;

    public int UpdateIntervalUIClosed => updateIntervalUIClosed;

    public int MaxActivitiesForUI => maxActivitiesForUI;

    public string ClubExperiment => clubExperiment;

    public Sprite? GetChatKindSprite(ChatSpriteKind kind) => Array.Find(chatKindSprites, one => one.kind == kind)?.sprite;

    public Sprite? GetReactionKindSprite(ReactionKind kind) => Array.Find(reactionSprites, one => one.kind == kind)?.sprite;

    public class ChatKindSprite
    {
        public ChatSpriteKind kind;
        public Sprite? sprite;
    }

    public class ReactionSprite
    {
        public ReactionKind kind;
        public Sprite? sprite;
    }
}
