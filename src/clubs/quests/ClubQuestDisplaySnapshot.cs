using Shown = GoalRewardData.RewardType;

public interface IClubQuestDisplaySnapshot
{
    int PlayerContribution { get; }
}

/// <summary>The club's quest, described for display.</summary>
public class ClubQuestDisplaySnapshot : QuestDisplaySnapshot, IClubQuestDisplaySnapshot
{
    private static readonly Dictionary<RewardType, Shown> Rewards = new()
    {
        [RewardType.COIN] = Shown.COINS, [RewardType.RSB] = Shown.RSB, [RewardType.CHEST] = Shown.CHEST, [RewardType.ENTRY_TICKET] = Shown.FREEPLAY,
        [RewardType.WILD] = Shown.WILD, [RewardType.MEDALLION] = Shown.MEDALLION, [RewardType.GEM] = Shown.GEM, [RewardType.VOLCANO_CARD] = Shown.VOLCANO_CARD,
        [RewardType.TIMELOCK] = Shown.TIMELOCK, [RewardType.MORE_CARDS] = Shown.MORE_CARDS, [RewardType.UNDO] = Shown.UNDO,
        [RewardType.TRIBUTE_DOUBLE] = Shown.TRIBUTE_DOUBLER,
    };

    private static readonly Dictionary<string, Shown> Boosters = new()
    {
        ["TouristMap"] = Shown.TRAP_TORCH, ["DynamiteDiffuser"] = Shown.DEFUSER, ["Hook"] = Shown.HOOK, ["WaveBreaker"] = Shown.WAVE_BREAKER,
        ["ASongOfIceAndFire"] = Shown.DEFROSTER, ["SunShine"] = Shown.STREAK_DOUBLER,
    };

    private CQV2QuestDisplayModel? quest;

    public int PlayerContribution => quest?.playerContribution ?? 0;

    public override bool Init(string slotId)
    {
        _SlotId = slotId;
        quest = slotId == GoalSlotKeys.CLUBS ? CQV2Manager.Inst.GetClubQuestModel() : null;
        if (quest == null)
            return false;
        (goalId, target, current) = (quest.goalId, quest.targetProgress, quest.currentProgress);
        questTitle = Text.Inst.TranslateIfContains(quest.title, [$"{target:N0}"]);
        minReqMembers = Text.Inst.TranslateIfContains("cq_member_requriment", [$"{quest.minReqMembers}"]);
        maxContribution = quest.minReqMembers < 2 ? target : quest.playerMax;
        (isComplete, isExpired) = (quest.IsComplete(), quest.IsExpired());
        if (RewardCfgDB.Inst.GetRewards(quest.rewardId) is [var item, ..])
        {
            (rewardItem, rewardCount, rewardType) = (item, item.amount, TypeOf(item));
            (reward, rewardMult) = item.rewardType == RewardType.COIN ? (item.DisplayText(useIcon: false, useItemName: true), "") : (item.DisplayText(false, true, itemNameOnly: true), $"x{item.amount}");
        }
        return true;
    }

    private static Shown TypeOf(RewardItem item) => item.rewardType switch
    {
        RewardType.BOOSTER => Boosters.GetValueOrDefault(item.rewardSubtype ?? "", Shown.UNKNOWN),
        RewardType.BOOSTER_CARD when item.rewardSubtype == "ClubPointBooster" => Shown.ClubPointBooster,
        var type => Rewards.GetValueOrDefault(type, Shown.UNKNOWN),
    };
}
