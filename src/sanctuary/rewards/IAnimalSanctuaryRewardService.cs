/// <summary>Takes rewards that belong to the sanctuary, and shows them.</summary>
public interface IAnimalSanctuaryRewardService
{
    void ClaimRewardItem(IRewardItem? rewardItem, string sourceType, string sourceId);

    /// <summary>Whether it is a decoration that stands already; it can't be won again.</summary>
    bool IsOwnedDecoration(IRewardItem? rewardItem);

    void ShowRewardSequence(IRewardItem? rewardItem, string sourceType, string sourceId, Action? onFinishCallback);
}
