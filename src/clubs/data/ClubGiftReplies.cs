/// <summary>The gift box that opens when enough members tap it.</summary>
public partial class ClubFreeGiftModel : ZOZMetaDataModel
{
    public string ver = "";
    public string sessionId = "";
    public string clubId = "";
    public string startDate = "";
    public string endDate = "";
    public int count;
    public string[] clickedUserIds = [];
    public string[] claimedUserIds = [];
}

public partial class ClaimFreeGiftModel : ZOZMetaDataModel
{
    public string tuid = "";
    public string messageId = "";
    public string rewardId = "";
    public List<RewardCfgData>? rewardsToDisplay = [];
    public string error = "";

    /// <summary>A kind that the game doesn't know counts as coins.</summary>
    public List<RewardItem> GetRewardData() => [.. (rewardsToDisplay ?? []).Select(static reward =>
        new RewardItem
        {
            rewardType = Enum.TryParse(reward.rewardType, out RewardType type) ? type : default,
            rewardSubtype = reward.rewardSubtype,
            amount = reward.rewardNum,
        })];

    public class RewardCfgData
    {
        public string rewardType = "";
        public string rewardSubtype = "";
        public int rewardNum;
    }
}

/// <summary>A gift that a member bought for all, and who has said thanks for it.</summary>
public partial class ClubGiftThanksModel : ZOZMetaDataModel
{
    public string id = "";
    public string userId = "";

    [WrittenByPlayers]
    public string userName = "";
    public string clubId = "";
    public string iapId = "";
    public string[]? canThankUserIds;
    public string[]? alreadyThankUserIds;
    public string[]? ignoreUserIds;
    public string lastUpdate = "";
    public string createDate = "";

    public bool IsEligibleToThank(string userId) => Has(canThankUserIds) && !Has(ignoreUserIds) && !Has(alreadyThankUserIds);

    private bool Has(string[]? ids) => ids?.Contains(userId) == true;
}

/// <summary>For a while, all that the members give counts for more.</summary>
public partial class ClubPointBoosterModel : ZOZMetaDataModel
{
    public string clubId = "";
    public string startTime = "";
    public string endTime = "";
    public int maxDuration;
    public float effect;
    public float maxEffect;
}
