/// <summary>What clubs with so many participants sail for.</summary>
public class ClubRaceRewardTierConfig : IComparable<ClubRaceRewardTierConfig>
{
    public int tier;
    public string rewardSetId = "";
    public int minParticipants;
    public int maxParticipants;
    public List<ClubRaceRewardRankConfig> rewards = [];

    /// <summary>
    /// Lowest tier first: 1 against 2 gives -1. The nullable tier is compared as an object, so a
    /// null other gives 1 and sorts before every tier.
    /// </summary>
    public int CompareTo(ClubRaceRewardTierConfig? other) => tier.CompareTo(other?.tier);
}

public class ClubRaceRewardRankConfig : IComparable<ClubRaceRewardRankConfig>
{
    public int rank;
    public string rewardId = "";
    public string giftBoxId = "";

    /// <summary>
    /// Lowest rank number first, with null before all, as for the tiers.
    /// </summary>
    public int CompareTo(ClubRaceRewardRankConfig? other) => rank.CompareTo(other?.rank);
}

/// <summary>The answer to a player who takes his reward.</summary>
public class ClubRaceNetworkRewardResponse : ZOZMetaDataModel
{
    /// <summary>
    /// The answer's own verdict, separate from the flag that CollectReward's callback gets: a reply
    /// may arrive with true there and false here.
    /// </summary>
    public bool success;
    public ClubRaceParticipant? participant;
    public string error = "";
    public List<ClubRaceServerRewardsToDisplayModel> rewardsToDisplay = [];
    public string giftBoxId = "";
    public bool consolationReward;
}

public class ClubRaceServerRewardsToDisplayModel
{
    /// <summary>The name of a <see cref="RewardType"/>.</summary>
    public string rewardType = "";
    public string rewardSubtype = "";
    public int rewardNum;
}
