/// <summary>Takes rewards that belong to the sanctuary, and shows them.</summary>
[GameService]
public interface IAnimalSanctuaryRewardService
{
    void ClaimRewardItem(IRewardItem? rewardItem, string sourceType, string sourceId);

    void ShowRewardSequence(IRewardItem? rewardItem, string sourceType, string sourceId, Action? onFinishCallback);
}
