/// <summary>
/// Decides which cleared bottom cards give tributes and how many. ShouldAwardFromCardClear picks
/// the card, GetAmountToReward sizes the award, and the effect and goal progress follow from that
/// amount. The reward manager's count of tributes found so far ties the steps together, since it
/// ends the rolling and is subtracted from the final award.
/// </summary>
public interface IClubTributeHiddenReward : IHiddenRewardType;

/// <summary>One tribute lies under one of the first cards at the bottom, the others under the last.</summary>
public sealed class ClubTributeHiddenReward(IInGameProgressCounterController _progressCounterController) : IClubTributeHiddenReward
{
    public HiddenRewardTypes RewardType => HiddenRewardTypes.ClubTribute;

    public bool ShouldAwardFromCardClear(ICard card, IHiddenRewardManager rewardManager) => card.IsBottomCard()
        && (rewardManager.BottomCardsRemaining == 0 || !HasFound(rewardManager) && RollForTribute(rewardManager.BottomCardsRemaining));

    /// <summary>
    /// While cards remain, only the first find pays, and it pays 1. The last card pays the rest:
    /// with 5 for the level and 1 found, it gives 4.
    /// </summary>
    public int GetAmountToReward(IHiddenRewardManager rewardManager)
    {
        if (rewardManager.BottomCardsRemaining > 0)
            return HasFound(rewardManager) ? 0 : 1;
        // Whoever takes the last card back and clears it again has found them all.
        return Math.Max((ClubPerksCfgManager.Inst.CurrentEvent?.winLevelTributeTimes ?? 0) - rewardManager.GetRewardCount(RewardType), 0);
    }

    public void ShowFxFromCardClear(IInGameCard card, int amount)
    {
        if (amount == 0)
            return;
        if (card is Card onTable)
            PerkTributeCardFX.LoadAndShow(onTable, amount);
        _progressCounterController.TributeCardCleared(card, amount);
    }

    public void OnAwarded(int amount) => PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.COLLECT_TRIBUTE, amount);

    public void LevelStarted()
    {
    }

    /// <summary>
    /// The chance rises as cards go: one in 4 with 4 remaining, and certain with 1 remaining.
    /// </summary>
    public static bool RollForTribute(int bottomCardsRemaining) => Chance.Range(0, bottomCardsRemaining) == 0;

    private static bool HasFound(IHiddenRewardManager rewardManager) => rewardManager.GetRewardCount(HiddenRewardTypes.ClubTribute) > 0;
}
