/// <summary>Opens gift boxes.</summary>
[NotBuilt]
public partial class GiftBoxRewardData
{
    public static GiftBoxRewardData Inst { get; } = new();

    public List<RewardShowCfg> ApplyRewards(string giftboxId, string source, string? guid = null, bool decrementInventory = false,
        string transactionId = "") => [];
}
