/// <summary>What a caller attaches to a purchase.</summary>
public partial class CustomPurchaseInfo
{
    public string? dipsTriggerValue;
    public string? origin;
    public string? shopItemId;
    public string? announcementId;
}

/// <summary>What a feature grants for a purchase.</summary>
public partial class CustomConsumeInfo
{
    public string? item;
    public int count = 1;
    public string? sourceType;
    public string? sourceId;
    public string? origin;
    public int coinReward;
    public int wildReward;
    public string? giftboxId;
    public string? rewardId;
    public List<RewardItem> rewardInfo = [];
    public int alohaPoints;
    public int redStarReward;
    public int volcanoReward;
    public string? bundleName;
}
