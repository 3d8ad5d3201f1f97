/// <summary>One player in a list of places.</summary>
public class LeaderboardV2ListItemData : ILeaderboardBubbleData
{
    public string userId = "";
    public int rank;
    public string picId = "";
    public string fbId = "";
    public string playerName = "";
    public long score;
    public int coinRewardAmnt;
    public PlayerProfileSource profileSource = PlayerProfileSource.LeaderboardV2;

    /// <summary>Shown instead of coins.</summary>
    public IRewardItem? reward;
    public ClubMVPPlayerData? clubMVPPlayerData;
    public bool supportsPromotion;
    public bool needPromoteDivider;
    public bool needDemoteDivider;
    public int promoteRank;
    public int demoteRank;

    public bool IsMyPlayer => userId == PlayerData.GetPlayerData().userId;

    public string PlayerId => userId;

    public string DisplayName => playerName;

    public string? FbId => fbId;

    public string? PicId => picId;
}
