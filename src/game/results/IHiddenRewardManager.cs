/// <summary>
/// Defines the kinds of hidden reward and the contracts around them: one interface picks the
/// rewards for a level, another counts cards and winnings, and each reward decides when it is due
/// and how much it gives.
/// </summary>
public enum HiddenRewardTypes
{
    ClubTribute = 0,
    ScavengerHuntV2 = 1,
}

/// <summary>Something that may lie under the cards of a level.</summary>
public interface IHiddenRewardType
{
    HiddenRewardTypes RewardType { get; }

    /// <summary>
    /// The manager is passed in so that the answer can depend on the cards that remain.
    /// </summary>
    bool ShouldAwardFromCardClear(ICard card, IHiddenRewardManager rewardManager);

    int GetAmountToReward(IHiddenRewardManager rewardManager);

    void ShowFxFromCardClear(IInGameCard card, int amount);

    void OnAwarded(int amount);

    void LevelStarted();
}

public interface IAvailableHiddenRewardTypes
{
    List<IHiddenRewardType> HiddenRewardsAvailable { get; }

    void SetHiddenRewardsAvailableForLevel(int trackId, int currentLevelId);
}

public interface IHiddenRewardManager
{
    void LevelStarted(IAvailableHiddenRewardTypes rewardsAvailable, int playfieldCardCount, PlayfieldData currentLevelPFData);

    void CardUndone(ICard card);

    void CardCleared(IInGameCard card);

    void ResetRewardCount(HiddenRewardTypes rewardType);

    int BottomCardsRemaining { get; }

    int TotalCardsRemaining { get; }

    int GetRewardCount(HiddenRewardTypes rewardType);
}
