/// <summary>What a quest may pay for the animals. Several with one id form a group, from which the state of the sanctuary chooses.</summary>
public sealed class GoalAnimalRewardData : GoalRewardData
{
    public string uniqueId = "";

    /// <summary>Only for who has no animal yet.</summary>
    public bool minAnimalOverride;
    public bool checkAnimalSpace;
    public bool checkCrates;
    public int crates;
    public int kibbles;
    public int paws;
    public int cratesPercent;
    public int kibblesPercent;
    public int pawsPercent;

    [NotStored]
    private Dictionary<RewardType, RewardInfo>? animalRewards;

    public override Dictionary<RewardType, RewardInfo> RewardDict => animalRewards ??= new()
    {
        [RewardType.CRATES] = new(crates, cratesPercent, 1, "as_crates"),
        [RewardType.KIBBLES] = new(kibbles, kibblesPercent, 1, "as_kibbles"),
        [RewardType.PAWS] = new(paws, pawsPercent, 1, "as_paws"),
    };
}
