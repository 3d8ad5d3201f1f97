public interface IAnimalReturnRewards
{
    string GiftboxVisual { get; }

    /// <summary>The reward that holds all others.</summary>
    string ChestId { get; }

    IReadOnlyList<IAnimalReturnRewardsToDisplayModel> Rewards { get; }
}

/// <summary>What the last animal left behind for its keeper. It is paid already.</summary>
public class AnimalReturnRewards : IAnimalReturnRewards
{
    public string giftboxVisual = "";
    public string chestId = "";
    public List<AnimalReturnRewardsToDisplayModel>? rewards;

    private IReadOnlyList<IAnimalReturnRewardsToDisplayModel>? _rewards;

    public string GiftboxVisual => giftboxVisual;

    public string ChestId => chestId;

    public IReadOnlyList<IAnimalReturnRewardsToDisplayModel> Rewards => _rewards ??= [.. rewards ?? []];
}

public interface IAnimalReturnRewardsToDisplayModel
{
    string RewardType { get; }

    string RewardSubType { get; }

    int RewardNum { get; }
}

public class AnimalReturnRewardsToDisplayModel : IAnimalReturnRewardsToDisplayModel
{
    public string rewardType = "";
    public string rewardSubtype = "";
    public int rewardNum;

    public string RewardType => rewardType;

    public string RewardSubType => rewardSubtype;

    public int RewardNum => rewardNum;
}
