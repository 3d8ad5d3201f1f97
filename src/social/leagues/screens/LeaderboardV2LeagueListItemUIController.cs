/// <summary>One league: its island, its chest, and from how many to how many coins its places pay.</summary>
public class LeaderboardV2LeagueListItemUIController : Component
{
    public Label? leagueNameText;
    public Label? coinAmntText;
    public Label? chestNameText;
    public Transform? badgeRoot;
    public Image? chestImg;
    public InfoChestBubbleUICaller? chestInfoBubble;
    public Image? bgImg;
    public Image? bannerImg;

    /// <summary>Behind the player's own league.</summary>
    public GameObject? burst;

    private string leagueChestId = "";

    /// <summary>Wired to the chest.</summary>
    public void OnChestClicked() => chestInfoBubble!.SetGiftBoxAndShowBubble(leagueChestId);

    public void Initialize(LeaderboardV2League league)
    {
        if (league.GetLeagueInfo() is { } info)
        {
            leagueChestId = info.chestId;
            LeaderboardV2LeagueBadgeData.Show(info.leagueId, badgeRoot, leagueNameText);
            if (LeaderboardV2LeagueBadgeData.Inst.OrNull()?.GetBadgeData(info.leagueIcon) is { } badge)
                bannerImg!.Color = badge.badgeColor;
            SetChest(info.chestId);
        }
        SetCoin(league.coinRewardId);
        if (league.leagueId != LeaderboardV2SyncData.Inst.CurLeagueId)
            return;
        bgImg!.Color = LeaderboardV2LeagueBadgeData.Inst.OrNull()?.hightlight ?? bgImg.Color;
        burst!.SetActive(true);
    }

    private void SetChest(string chestId)
    {
        chestNameText!.Text = GiftBoxDBCfg.Inst?.GetGiftBoxNameById(chestId) ?? "";
        if (GiftBoxDBCfg.Inst?.GetGiftBoxById(chestId) is { } chest && GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(chest.giftboxType) is { } picture)
            chestImg!.Sprite = picture;
    }

    private void SetCoin(string coinRewardId)
    {
        var (least, most) = (LeaderboardV2EventDB.Inst!.GetMinCoinReward(coinRewardId), LeaderboardV2EventDB.Inst.GetMaxCoinReward(coinRewardId));
        coinAmntText!.Text = PriceHelper.AbbreviatePrice(least) + (least == most ? "" : " – " + PriceHelper.AbbreviatePrice(most));
    }
}
