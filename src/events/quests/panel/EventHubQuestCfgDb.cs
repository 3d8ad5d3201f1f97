/*
 * Holds how quests are shown in lists and sorts club quests into types by words in their ids. The
 * names, priorities and colours are static tables keyed by slot, while the reward images belong to
 * the config instance reached through Inst. The wrapper offers the same interface for callers that
 * may come before that instance exists: it logs an error and answers with a fallback.
 */
using QuestReward = GoalRewardData.RewardType;

public enum ClubQuestType
{
    Normal = 0,
    Trek = 1,
    Trapper = 2,
    Trials = 3,
}

public interface IEventHubQuestCfgDb
{
    bool HasSlotName(string slotId);

    string? GetSlotName(string slotId);

    ClubQuestType GetClubQuestType(string? questId);

    EventHubQuestCfgDb.SpriteMatPair? GetSpriteMatPair(QuestReward rewardType);

    Color GetBoardColor(string slotId);
}

/// <summary>How quests look in lists: their rewards, their places' names and colours, and which place comes first.</summary>
public class EventHubQuestCfgDb : DataAsset, IEventHubQuestCfgDb
{
    /// <summary>
    /// Both kinds of event slot share one name. For a slot missing here HasSlotName is false and
    /// GetSlotName gives null.
    /// </summary>
    public static readonly Dictionary<string, string> slotNames = new()
    {
        [GoalSlotKeys.DEFAULT] = "quest_title_daily_quest",
        [GoalSlotKeys.CLUBS] = "quest_title_club_quest",
        [GoalSlotKeys.SPECIAL_EVENT] = "quest_title_event_quest",
        [GoalSlotKeys.ADDITIONAL_SPECIAL_EVENT_SLOTS] = "quest_title_event_quest",
        [GoalSlotKeys.DIPS] = "quest_title_bonus_quest",
        [GoalSlotKeys.DEEPLINK] = "quest_title_deeplink",
    };

    /// <summary>Lower ones come first.</summary>
    public static readonly Dictionary<string, int> slotIdToPriorityMap = new()
    {
        [GoalSlotKeys.DEFAULT] = 0,
        [GoalSlotKeys.CLUBS] = 1,
        [GoalSlotKeys.DEEPLINK] = 2,
        [GoalSlotKeys.DIPS] = 3,
        [GoalSlotKeys.SPECIAL_EVENT] = 4,
    };

    /// <summary>The same while a quest for the animals may come.</summary>
    public static readonly Dictionary<string, int> slotIdToPriorityMapForSanctuary = new()
    {
        [GoalSlotKeys.DIPS] = 0,
        [GoalSlotKeys.DEFAULT] = 1,
        [GoalSlotKeys.CLUBS] = 2,
        [GoalSlotKeys.DEEPLINK] = 3,
        [GoalSlotKeys.SPECIAL_EVENT] = 4,
    };

    /// <summary>
    /// Lower case, because the search is ordinal and GetClubQuestType lowers the id first.
    /// </summary>
    private const string Tribute = "tribute";

    private static readonly Color DefaultColor = OfBytes(255, 234, 69);

    /// <summary>
    /// Must stay below DefaultColor: static fields are set in the order they are written, and the
    /// first entry reads it.
    /// </summary>
    private static readonly Dictionary<string, Color> boardColors = new()
    {
        [GoalSlotKeys.DEFAULT] = DefaultColor,
        [GoalSlotKeys.CLUBS] = OfBytes(255, 148, 59),
        [GoalSlotKeys.SPECIAL_EVENT] = OfBytes(232, 146, 255),
        [GoalSlotKeys.ADDITIONAL_SPECIAL_EVENT_SLOTS] = OfBytes(232, 146, 255),
        [GoalSlotKeys.DIPS] = OfBytes(171, 231, 84),
        [GoalSlotKeys.DEEPLINK] = OfBytes(171, 231, 84),
    };

    public SpriteMatPair[] rewardImages = [];

    public static EventHubQuestCfgDb? Inst => LorvaneGlobals.Inst?.eventHubQuestCfgDB;

    public static bool CheckHasInst_NoCreate() => Inst != null;

    public bool HasSlotName(string slotId) => slotNames.ContainsKey(slotId);

    public string? GetSlotName(string slotId) => slotNames.GetValueOrDefault(slotId);

    /// <summary>
    /// The first pair of that type wins; null if there is none.
    /// </summary>
    public SpriteMatPair? GetSpriteMatPair(QuestReward rewardType) => Array.Find(rewardImages, pair => pair.rewardType == rewardType);

    /// <summary>
    /// An unknown slot gets the default colour.
    /// </summary>
    public Color GetBoardColor(string slotId) => boardColors.GetValueOrDefault(slotId, DefaultColor);

    public ClubQuestType GetClubQuestType(string? questId)
    {
        // A null id becomes an empty one, matches no kind and ends as Normal.
        var id = questId?.ToLowerInvariant() ?? "";
        // The first match wins, so an id with both "collect" and "trek" is a Trapper. For
        // "club_tribute_trek_3", "collect" is missing while "tribute" is found at 5 and "trek" at
        // 13, which gives Trek.
        return IsTributeTrapClubQuest(id) ? ClubQuestType.Trapper
            : IsTributeTrekClubQuest(id) ? ClubQuestType.Trek
            : IsTributeTrialsClubQuest(id) ? ClubQuestType.Trials : ClubQuestType.Normal;
    }

    /// <summary>
    /// Expects an id already in lower case, as do the two checks below; a capital letter in either
    /// word makes the match fail.
    /// </summary>
    public static bool IsTributeTrapClubQuest(string questId) => IsTributeQuest(questId, "collect");

    public static bool IsTributeTrekClubQuest(string questId) => IsTributeQuest(questId, "trek");

    public static bool IsTributeTrialsClubQuest(string questId) => IsTributeQuest(questId, "trials");

    /// <summary>
    /// Brings 0 to 255 down to 0 to 1, fully opaque: 255, 234, 69 becomes about 1, 0.92, 0.27.
    /// </summary>
    private static Color OfBytes(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f, 1);

    /// <summary>An id that begins with the word is no such quest.</summary>
    private static bool IsTributeQuest(string questId, string kind) =>
        questId.IndexOf(Tribute, StringComparison.Ordinal) > 0 && questId.IndexOf(kind, StringComparison.Ordinal) > 0;

    public sealed class SpriteMatPair
    {
        public QuestReward rewardType;
        public Sprite? spr;
        public Material? mat;
    }
}

public sealed class EventHubQuestCfgDbWrapper : IEventHubQuestCfgDb
{
    /// <summary>
    /// Each access without an instance logs an error and gives null, so every caller below has to
    /// handle null.
    /// </summary>
    private static EventHubQuestCfgDb? Config
    {
        get
        {
            if (EventHubQuestCfgDb.Inst == null)
                HOKU.Error("EventHubQuestCfgDbWrapper accessing too early!", HOKU.Topic.EVENT_HUB);
            return EventHubQuestCfgDb.Inst;
        }
    }

    public bool HasSlotName(string slotId) => Config?.HasSlotName(slotId) ?? false;

    public string? GetSlotName(string slotId) => Config?.GetSlotName(slotId);

    /// <summary>
    /// Normal is also the answer while there is no config, so it doesn't prove that the id was
    /// looked at.
    /// </summary>
    public ClubQuestType GetClubQuestType(string? questId) => Config?.GetClubQuestType(questId) ?? ClubQuestType.Normal;

    public EventHubQuestCfgDb.SpriteMatPair? GetSpriteMatPair(QuestReward rewardType) => Config?.GetSpriteMatPair(rewardType);

    /// <summary>
    /// A colour must always be returned. The colour table is static, so a fresh instance answers
    /// just as the loaded one would.
    /// </summary>
    public Color GetBoardColor(string slotId) => (Config ?? new EventHubQuestCfgDb()).GetBoardColor(slotId);
}
