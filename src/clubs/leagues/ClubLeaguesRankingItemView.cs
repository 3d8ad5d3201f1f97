using System.Globalization;

/// <summary>A club in its league: place, crest, points, and what the place would pay.</summary>
public class ClubLeaguesRankingItemView : Component
{
    public Label? RankText;
    public Label? ClubNameText;
    public Label? MemberCountText;
    public Label? PointsText;
    public Label? RewardText;
    public Label? PromotionBannerText;
    public GameObject? GoldRewardImage;
    public GameObject? GemRewardImage;
    public GameObject? PromotionBanner;
    public Image? ClubIcon;
    public Image? Background;
    public Color MyClubColor = Color.white;

    private IClubPerkRankModel? shown;

    /// <summary>Wired to the row.</summary>
    public void OnClicked()
    {
        if (shown?.GetClubModel() is { } club)
            ClubInfoUIController.LoadAndCall(info =>
            {
                if (!info.Exists())
                    return;
                (info.m_Club, info.m_Perk, info.m_Rank) = (club, shown.GetPerksModel() as ClubPerksModel, shown.GetRank());
                info.infoCfg = new ClubInfoUIController.ShowCfg
                {
                    source = "ClubLeagueRankings", clubJoinedAndNowHiddingCallback = static () => ClubLeagueRankingsView.Inst?.UserJoinedClubFromRankingsView(),
                };
                info.Show();
            }, false, true);
    }

    public void Init(IClubPerkRankModel model, bool isMine)
    {
        shown = model;
        var (leagues, club, rank) = (ClubLeaguesConfigDB.Inst!, model.GetClubModel(), model.GetRank());
        ClubIcon!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club?.iconId);
        ClubNameText!.Text = club?.name ?? "";
        RankText!.Text = rank.Grouped();
        MemberCountText!.Text = Text.Inst.TranslateIfContains(ClubsText.MEMBER_LABEL, [$"{club?.memberCount}", $"{ClubModel.MAX_NUM_CLUB_MEMBER}"]);
        PointsText!.Text = (model.GetPerksModel()?.GetTotalPoints() ?? 0).Grouped();
        var reward = leagues.GetRewardForLeagueAndRank(model.GetLeagueId(), rank);
        RewardText!.Text = reward == null ? "" : reward.GetAmount().Grouped();
        GoldRewardImage!.SetActive(reward?.GetRewardType() == RewardType.COIN);
        GemRewardImage!.SetActive(reward?.GetRewardType() == RewardType.GEM);
        Background!.Color = isMine ? MyClubColor : Color.white;
        var (last, missing) = (leagues.GetPromotionRankForLeague(model.GetLeagueId()), rank - leagues.GetPromotionRankForLeague(model.GetLeagueId()));
        PromotionBanner!.SetActive(isMine && last > 0 && missing > 0);
        PromotionBannerText!.Text = string.Format(CultureInfo.CurrentCulture,
            Text.Inst.TranslateIfContains("club_leagues_ranking_promotion_banner" + (missing == 1 ? "_singular" : "")), missing);
    }
}
