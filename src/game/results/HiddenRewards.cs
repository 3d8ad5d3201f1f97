/// <summary>What may lie under the cards of the level that begins.</summary>
public sealed class AvailableHiddenRewardTypes : IAvailableHiddenRewardTypes
{
    public List<IHiddenRewardType> HiddenRewardsAvailable { get; private set; } = [];

    /// <summary>
    /// Has to run before the manager's LevelStarted, which takes over the list as it stands at that
    /// moment.
    /// </summary>
    public void SetHiddenRewardsAvailableForLevel(int trackId, int currentLevelId)
    {
        // A new list instead of a cleared one, because HiddenRewardManager may still hold the old
        // list from the level before.
        HiddenRewardsAvailable = [];
        if (ClubPerkTributeManager.Inst.LevelContainTributes(trackId, currentLevelId))
            HiddenRewardsAvailable.Add(Services.Of<IClubTributeHiddenReward>());
        if (CanScavengerHuntV2ObjectsSpawn(trackId, currentLevelId))
            HiddenRewardsAvailable.Add(Services.Of<IScavengerHuntV2HiddenReward>());
    }

    /// <summary>
    /// Without a goal the left side is null, which is not equal to true, so nothing spawns.
    /// </summary>
    public static bool CanScavengerHuntV2ObjectsSpawn(int trackId, int levelId) => GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal()?.HasScavengerHuntTarget() == true
        && Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(trackId, levelId);
}

/// <summary>Counts the cards that are left, and what they uncover.</summary>
public sealed class HiddenRewardManager : IHiddenRewardManager
{
    private readonly Dictionary<HiddenRewardTypes, int> _rewardsEarned = [];
    private List<IHiddenRewardType> _rewardsAvailable = [];

    public int BottomCardsRemaining { get; private set; }

    public int TotalCardsRemaining { get; private set; }

    public void LevelStarted(IAvailableHiddenRewardTypes rewardsAvailable, int playfieldCardCount, PlayfieldData currentLevelPFData)
    {
        _rewardsAvailable = rewardsAvailable.HiddenRewardsAvailable ?? [];
        _rewardsAvailable.ForEach(static reward => reward.LevelStarted());
        _rewardsEarned.Clear();
        // A bottom card covers no other. Take three cards: one covers the second, and the third is
        // a HazardMultiLock that covers nothing. The bottom count is then 1, while the total is 3.
        BottomCardsRemaining = currentLevelPFData.cardData.Take(playfieldCardCount)
            .Count(static card => card.coversCards is not { Count: > 0 } && card.cardType != Card.CardType.HazardMultiLock);
        TotalCardsRemaining = playfieldCardCount;
    }

    /// <summary>What was found stays found.</summary>
    public void CardUndone(ICard card) => Count(card, 1);

    public void CardCleared(IInGameCard? card)
    {
        if (card == null)
            return;
        // Counted before the rewards are asked, since they read the remaining cards from this
        // manager and must find this one already gone.
        Count(card, -1);
        // Where is evaluated lazily: a reward is asked only after those before it have been paid
        // out.
        foreach (var reward in _rewardsAvailable.Where(reward => reward.ShouldAwardFromCardClear(card, this)))
        {
            var amount = reward.GetAmountToReward(this);
            // Booked before the effect and OnAwarded, so whatever they set off already finds the
            // new sum.
            _rewardsEarned[reward.RewardType] = GetRewardCount(reward.RewardType) + amount;
            reward.ShowFxFromCardClear(card, amount);
            reward.OnAwarded(amount);
        }
    }

    public void ResetRewardCount(HiddenRewardTypes rewardType) => _rewardsEarned[rewardType] = 0;

    /// <summary>
    /// A type that has earned nothing has no entry and reads as zero.
    /// </summary>
    public int GetRewardCount(HiddenRewardTypes rewardType) => _rewardsEarned.GetValueOrDefault(rewardType);

    private void Count(ICard card, int step)
    {
        BottomCardsRemaining += card.IsBottomCard() ? step : 0;
        TotalCardsRemaining += step;
    }
}
