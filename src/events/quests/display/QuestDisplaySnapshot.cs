using static GoalSpecialEventData;

/// <summary>A quest as it stood at one moment, with its words worked out. Screens show this and never look at the quest itself.</summary>
public partial class QuestDisplaySnapshot : IQuestDisplaySnapshot
{
    public string questTitle = "";
    public string infoBubbleTitle = "";
    public string infoBubbleDesc = "";
    public string reward = "";
    public string timeLeft = "";
    public string rewardMult = "";
    public int rewardCount;
    public string timesUpSubtext = "";
    public string minReqMembers = "";
    public GoalRewardData? rewardData;
    public GoalRewardData.RewardType rewardType;
    public RewardItem? rewardItem;
    public string goalId = "";

    /// <summary>Only a competition has one.</summary>
    public string descStrId = "";
    public string rewardId = "";
    public int target;
    public int maxContribution;
    public bool isComplete;
    public bool isExpired;
    public bool isPastMaxExpiration;
    public bool isRewarded;
    public int current;
    public GoalSlotSyncData? slotData;
    public bool animalSanctuary;
    public string? _SlotId;

    string IQuestDisplaySnapshot.goalId => goalId;

    string IQuestDisplaySnapshot.rewardId => rewardId;

    string IQuestDisplaySnapshot.questTitle => questTitle;

    string IQuestDisplaySnapshot.infoBubbleTitle => infoBubbleTitle;

    string IQuestDisplaySnapshot.infoBubbleDesc => infoBubbleDesc;

    public string descStrTranslated => Text.Inst.TranslateIfContains(descStrId);

    int IQuestDisplaySnapshot.current => current;

    int IQuestDisplaySnapshot.target => target;

    bool IQuestDisplaySnapshot.isComplete => isComplete;

    bool IQuestDisplaySnapshot.isExpired => isExpired;

    bool IQuestDisplaySnapshot.isPastMaxExpiration => isPastMaxExpiration;

    bool IQuestDisplaySnapshot.isRewarded => isRewarded;

    public bool isActive => !isComplete && !isExpired;

    public bool isAnimalSanctuary => animalSanctuary;

    IGoalSlotSyncData? IQuestDisplaySnapshot.slotData => slotData;

    public virtual bool Init(string slotId)
    {
        _SlotId = slotId;
        try
        {
            if (GoalSyncNamespace.Inst.GetSlotData(slotId) is { } slot)
                return slot.CurrentGoal != null && Init(slot);
            HOKU.Error($"QuestDisplaySnapshot.Init returning false for slotId:{slotId}, GoalSlotSyncData null", HOKU.Topic.EVENT_HUB);
        }
        catch (Exception exception)
        {
            HOKU.Error("Caught Exception => QuestDisplaySnapshop => Init for slotId:{info1}", HOKU.Topic.EVENT_HUB, exception, slotId);
        }
        return false;
    }

    public virtual bool Init(GoalSlotSyncData? slot)
    {
        if (slot == null)
            HOKU.Error("QuestDisplaySnapshot.Init from GoalSlotSyncData  returning false, slotData is null", HOKU.Topic.EVENT_HUB);
        if (slot?.CurrentGoal is not { } record)
            return false;
        try
        {
            Describe(record.GetGoalData()!, (GoalRewardData.RewardType)record.rewardType.Data);
            (isComplete, current, slotData) = (record.IsComplete(), record.Current, slot);
            if (record is GoalTimedSyncData timed)
                (isExpired, isPastMaxExpiration, isRewarded) = (timed.IsExpired(), timed.IsPastMaxExpiration(), timed.IsRewarded);
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error("Caught Exception => QuestDisplaySnapshop => Init", HOKU.Topic.EVENT_HUB, exception);
            return false;
        }
    }

    public IGoalSpecialEventData? GetSpecialEventGoalData() => Goal as GoalSpecialEventData;

    public IGoalDataExclusive? GetExclusiveGoalData() => Goal as GoalDataExclusive;

    public IGoalTimedSyncData? GetTimedGoalData() => GoalSyncNamespace.Inst.GetGoalTimedSyncDataForId(goalId);

    public void CollectReward(bool addToInventory, Action<bool>? callback) => QuestSyncController.CollectRewardForId(goalId, addToInventory, callback);

    public bool CanBeCollected() => isComplete && !isRewarded;

    public bool IsScavengerHunt() => GetSpecialEventGoalData()?.IsScavengerHunt() == true;

    public bool IsCompetitionQuest() => !string.IsNullOrEmpty(descStrId);

    public QuestCategory GetQuestCategory()
    {
        if (GetSpecialEventGoalData() is { } goal)
            return goal.QuestCategory;
        HOKU.Error("Exception in QuestDisplaySnapshot.GetQuestCategory, defaulting to none", HOKU.Topic.EVENT_HUB);
        return QuestCategory.none;
    }

    public string GetQuestProgressFromDescStr() => Text.Inst.TranslateIfContains(descStrId, [$"{current}"]);

    public static string GetRisingTextValue(RewardItem rewardItem) => $"+{rewardItem.amount} {rewardItem.DisplayText(false, true, itemNameOnly: true)}";

    public string GetCollectDescWithIcon(string text) =>
        GetSpecialEventGoalData() is { } goal && Words.TryGetValue(goal.GetProgressType(), out var word)
            ? string.Format(System.Globalization.CultureInfo.InvariantCulture, text, string.Concat(word.Icons.Select(static icon => $"<sprite name={icon}>")), Text.Inst.TranslateIfContains(word.Key))
            : text;

    /// <summary>With which pictures and words an event says what it counts.</summary>
    private static readonly Dictionary<ProgressType, (string[] Icons, string Key)> Words = new()
    {
        [ProgressType.WIN_GAMES] = (["win"], "goal_target_wins"),
        [ProgressType.COLLECT_HEARTS] = (["heart"], "goal_target_hearts"),
        [ProgressType.COLLECT_CLUBS] = (["club"], "goal_target_clubs"),
        [ProgressType.COLLECT_DIAMONDS] = (["diamond"], "goal_target_diamonds"),
        [ProgressType.COLLECT_SPADES] = (["spade"], "goal_target_spades"),
        [ProgressType.COLLECT_COINS] = (["coin"], "goal_target_coins"),
        [ProgressType.CLEAR_ACE] = (["ace"], "goal_target_aces"),
        [ProgressType.CLEAR_KING] = (["king"], "goal_target_kings"),
        [ProgressType.CLEAR_QUEEN] = (["queen"], "goal_target_queens"),
        [ProgressType.CLEAR_JACK] = (["jack"], "goal_target_jacks"),
        [ProgressType.CATCH_ZUV] = (["zuv"], "goal_target_catch_zuv"),
        [ProgressType.WIN_STREAK_GAMES] = (["win", "streak"], "goal_target_wins_streak"),
        [ProgressType.WIN_NEW_GAMES] = (["win", "new_game"], "goal_target_wins_new"),
        [ProgressType.WIN_STREAK_NEW_GAMES] = (["win", "new_game_streak"], "goal_target_wins_new_streak"),
        [ProgressType.SURPLUS_STOCK_CARDS] = (["stock"], "goal_target_stock"),
        [ProgressType.COLLECT_TRIBUTES] = (["tribute"], "goal_target_tributes"),
    };

    private GoalBaseData? Goal => GoalDataDB.Inst?.GetGoalById(goalId);

    private void Describe(GoalBaseData goal, GoalRewardData.RewardType type)
    {
        (goalId, descStrId) = (goal.id, goal.descStrId);
        minReqMembers = Text.Inst.TranslateIfContains("Requires at least {0} members.", [$"{goal.minReqMembers}"]);
        (rewardData, rewardId) = (goal.GetRewardData(), goal.rewardId);
        (questTitle, infoBubbleTitle, infoBubbleDesc) = (goal.GetTitleText(), goal.infoBubbleTitle, goal.infoBubbleDesc);
        (target, maxContribution, animalSanctuary) = (goal.target, goal.GetMaxContribution(), goal.animalSanctuary);
        rewardType = type;
        if (rewardData?.RewardDict.ContainsKey(type) == true)
            (reward, rewardMult, rewardCount) = (rewardData.GetDisplayText(type), rewardData.GetMultiplierText(type, 1), rewardData.GetMultiplier(type));
    }
}
