/*
 * Fills one row of a leaderboard from the data of one player. Init keeps the item, sets the
 * dividers, marks the player's own row, writes the texts and ends with ShowReward. OnClickAvatar
 * later opens the profile of the item that Init kept. Init can be called again with another item,
 * and the background colour it first found serves for rows of other players.
 */
using System.Globalization;

/// <summary>One player in a list of places.</summary>
public class LeaderboardV2ListItemData : ILeaderboardBubbleData
{
    public string userId = "";
    public int rank;
    public string picId = "";
    public string fbId = "";
    public string playerName = "";
    public long score;
    /// <summary>
    /// Shown when reward is null; otherwise the reward's own amount takes its place.
    /// </summary>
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

    public string PlayerId => userId;

    public string DisplayName => playerName;

    public string? FbId => fbId;

    public string? PicId => picId;
}

/// <summary>The row of a player: his place, picture, name and score, and what the place pays.</summary>
public class LeaderboardV2ListItemUIController : Component
{
    public Label? scoreText;
    public Label? coinRewardText;
    public Label? playerNameText_tmp;
    public Label? rankText;
    public Image? bgImg;
    public Image? rewardImg;
    public UserPortraitUIController? userPortrait;
    public bool shouldOpenProfileOnClick = true;
    public Color highLightColor = Color.white;

    [OptionalReference]
    public GameObject? promoteDivider;

    [OptionalReference]
    public GameObject? demoteDivider;

    [OptionalReference]
    public GameObject? ftueHighlightObj;

    [OptionalReference]
    public GameObject? ftueArrowObj;

    [OptionalReference]
    public FtueArrowUIController? ftueArrowCtrl;

    [OptionalReference]
    public GameObject? rsbPointsObj;

    /// <summary>Where the player's own row stands in its list.</summary>
    [NotStored]
    public int currPlayerListItemIndex = -1;

    /// <summary>
    /// The background as it was before any highlight; null until Init first meets an item and an
    /// image.
    /// </summary>
    private Color? oriColor;
    private LeaderboardV2ListItemData? data;

    public void Init(LeaderboardV2ListItemData? item, int itemIdx)
    {
        data = item;
        // The dividers come before the null check, so that a row without an item hides both.
        promoteDivider.OrNull()?.SetActive(item?.needPromoteDivider == true);
        demoteDivider.OrNull()?.SetActive(item?.needDemoteDivider == true);
        if (item == null)
            return;
        var player = PlayerData.GetPlayerData();
        var isOwn = item.userId == player.userId;
        if (isOwn)
            currPlayerListItemIndex = itemIdx;
        // Must be read before the next line paints the row, or the highlight would be taken for
        // the original colour.
        oriColor ??= bgImg?.Color;
        bgImg?.Color = isOwn ? highLightColor : oriColor ?? Color.white;
        // The player's own picture and MVP data come from his player data and not from the item;
        // the fbId is the item's in both cases.
        userPortrait.OrNull()?.SetSpriteById(isOwn ? player.picId : item.picId, false, true, item.fbId,
            Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(isOwn ? player.clubMVPPlayerData : item.clubMVPPlayerData));
        playerNameText_tmp?.Text = isOwn ? Text.Inst.TranslateIfContains("leaderboard_you") : item.playerName;
        // Grouped as the player's culture has it, so 12345 reads 12,345 in American English; the
        // rank below stays ungrouped.
        scoreText?.Text = item.score.ToString("N0", CultureInfo.CurrentCulture);
        rankText?.Text = item.rank.ToString(CultureInfo.InvariantCulture);
        ShowReward(item);
    }

    public void OnClickAvatar()
    {
        // Without an item, as before the first Init or after one with null, a click does nothing.
        if (shouldOpenProfileOnClick && data != null)
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(data.fbId, data.userId, data.profileSource));
    }

    private void ShowReward(LeaderboardV2ListItemData item)
    {
        // A reward of 50 shows 50 even if coinRewardAmnt is 200.
        coinRewardText?.Text = (item.reward?.GetAmount() ?? item.coinRewardAmnt).ToString("N0", CultureInfo.CurrentCulture);
        if (item.reward is { } reward && ShopOfferPrefabs.Inst.OrNull()?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is { } picture)
            rewardImg?.Sprite = picture.sprite;
    }
}
