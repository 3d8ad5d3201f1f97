using System.Globalization;

/// <summary>The row of a player in any list of places: his place, picture, name and score, and what the place pays.</summary>
public class LeaderboardV2ListItemUIController : Component
{
    public Label? scoreText;
    public Label? coinRewardText;
    public Label? playerNameText_tmp;
    public Label? rankText;
    public Image? bgImg;
    public Image? rewardImg;
    public UserPortraitUIController? userPortrait;
    public LeaderboardPlayerBubbleLauncher? BubbleLauncher;
    public bool shouldOpenProfileOnClick = true;
    public Color highLightColor = Color.white;

    [OptionalReference]
    public GameObject? promoteDivider;

    [OptionalReference]
    public GameObject? demoteDivider;

    /// <summary>Behind what a place pays, while a league pays more than usual.</summary>
    [OptionalReference]
    public GameObject? rewardBgGold;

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

    private Color? oriColor;
    private LeaderboardV2ListItemData? data;

    /// <summary>For the sources of lists: takes the offered row, or makes one.</summary>
    public static RectTransform Fill(RectTransform? reusableCell, GameObject template, Transform parent, LeaderboardV2ListItemData item, int idx)
    {
        var row = (reusableCell.OrNull()?.GameObject ?? Instantiate(template, parent)).GetComponent<LeaderboardV2ListItemUIController>()!;
        row.Transform.SetParent(parent, false);
        (row.Transform.LocalScale, row.Transform.LocalPosition) = (Vector3.one, Vector3.zero);
        row.Init(item, idx);
        return row.GameObject.RectTransform;
    }

    public void Init(LeaderboardV2ListItemData? item, int itemIdx)
    {
        data = item;
        promoteDivider.OrNull()?.SetActive(item?.needPromoteDivider == true);
        demoteDivider.OrNull()?.SetActive(item?.needDemoteDivider == true);
        if (item == null)
            return;
        SetSeen(true);
        rewardBgGold.OrNull()?.SetActive(LeaderboardV2Manager.GetCurrentEvent() is { IsRewardsBoostEnabled: true });
        var player = PlayerData.GetPlayerData();
        currPlayerListItemIndex = item.IsMyPlayer ? itemIdx : -1;
        oriColor ??= bgImg?.Color;
        bgImg?.Color = item.IsMyPlayer ? highLightColor : oriColor ?? Color.white;
        userPortrait.OrNull()?.SetSpriteById(item.IsMyPlayer ? player.picId : item.picId, false, true, item.fbId,
            Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(item.IsMyPlayer ? player.clubMVPPlayerData : item.clubMVPPlayerData));
        ShowName(item);
        scoreText?.Text = item.score.Grouped();
        rankText?.Text = item.rank.ToString(CultureInfo.InvariantCulture);
        ShowReward(item);
    }

    /// <summary>Whoever moves a row shows it in another place meanwhile.</summary>
    public void SetSeen(bool isSeen)
    {
        if (GetComponent<CanvasGroup>() is { } group)
            group.Alpha = isSeen ? 1 : 0;
    }

    /// <summary>Offers friendship to somebody else in the list.</summary>
    public void OnClicked()
    {
        if (data is { IsMyPlayer: false } && FriendCenterFeatureConfig.Inst is { } friends && friends.ShouldShowUI() && friends.IsUnlocked())
            BubbleLauncher.OrNull()?.LaunchBubble(data);
    }

    public void OnClickAvatar()
    {
        if (shouldOpenProfileOnClick && data != null)
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(data.fbId, data.userId, data.profileSource));
    }

    /// <summary>Who came without a name is asked for; by then the row may show somebody else.</summary>
    private void ShowName(LeaderboardV2ListItemData item)
    {
        playerNameText_tmp?.Text = item.IsMyPlayer ? Text.Inst.TranslateIfContains("leaderboard_you") : item.playerName;
        if (item is { IsMyPlayer: false, playerName: "" })
            ProfilePageData.Inst?.GetPlayerName(name =>
            {
                if (this.Exists() && data == item)
                    playerNameText_tmp?.Text = name;
            }, item.fbId, item.userId);
    }

    private void ShowReward(LeaderboardV2ListItemData item)
    {
        coinRewardText?.Text = (item.reward?.GetAmount() ?? item.coinRewardAmnt).Grouped();
        if (item.reward is { } reward && ShopOfferPrefabs.Inst.OrNull()?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is { } picture)
            rewardImg?.Sprite = picture.sprite;
    }
}
