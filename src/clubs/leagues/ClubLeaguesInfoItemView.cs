/*
 * Fills one row of the league list from the league's config, badge and best reward, and tints it
 * if the league is the player's. ClubLeaguesInfoView makes a new row for each league and calls
 * Init once; a second call would add another badge and not bring the coin picture back.
 */
using System.Globalization;

/// <summary>A league among all.</summary>
public class ClubLeaguesInfoItemView : Component
{
    public Image? BannerImage;
    public Image? BgImg;
    public Transform? BadgeLocation;
    public Label? TopRewardValue;

    /// <summary>Shows coins, unless the best win gems.</summary>
    public Image? TopRewardImage;
    public Sprite? GemSprite;
    public Label? LeagueName;
    public GameObject? Burst;

    public void Init(int leagueId, bool isMine)
    {
        var leagues = ClubLeaguesConfigDB.Inst!;
        LeagueName!.Text = leagues.GetLeagueName(leagueId);
        BannerImage!.Color = leagues.GetLeagueColor(leagueId);
        ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(BadgeLocation, leagueId);
        TopRewardValue!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("club_leagues_info_item_reward"),
            leagues.GetBestRewardValue(leagueId).Grouped());
        if (leagues.GetRewardForLeagueAndRank(leagueId, ClubLeaguesConfigDB.BEST_RANK)?.GetRewardType() == RewardType.GEM)
            TopRewardImage!.Sprite = GemSprite;
        Burst!.SetActive(isMine);
        // Mixes in 35% of the league's colour: a channel that is 0 there becomes 0.65, so the
        // background stays pale.
        if (isMine)
            BgImg!.Color = Color.Lerp(Color.white, leagues.GetLeagueColor(leagueId), 0.35f);
    }
}
