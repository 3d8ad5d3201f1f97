using System.Collections;

/// <summary>Above the places of the clubs: which event they belong to, how long it lasts, and the way to its prizes.</summary>
public class ClubPointsBannerController : Component
{
    public Label? timerTxt;
    public Label? title;
    public GameObject? rewardBtnGrp;
    public UrlToUIImage? bannerImg;

    /// <summary>Wired to the gift.</summary>
    public void OnclickRewardButton() => ClubLeaderboardInfoController.LoadAndCall(static prizes =>
    {
        if (!prizes.Exists())
            return;
        prizes.source = "club_rankings";
        prizes.Show();
    }, false, true);

    protected override void OnEnabled()
    {
        var season = ClubPerksCfgManager.Inst.CurrentEvent;
        title!.Text = Text.Inst.TranslateIfContains(season is { bannerTitle: { Length: > 0 } named } ? named : "label_leaderboard_info_title");
        bannerImg!.DownloadImage(season?.bannerUrl);
        // Prizes are those of the league in which one's club plays.
        rewardBtnGrp!.SetActive(ClubLeaderboardManager.IsClubLeaderboardAvailable && ClubsCachedDataCenter.Inst.MyClubId is { Length: > 0 });
        UpdateMgr.Inst.StartSequence(GameObject, DoCount());
    }

    private IEnumerator DoCount()
    {
        while (GameObject.ActiveInHierarchy)
        {
            timerTxt!.Text = ClubLeagueRankingsView.TimeLeft();
            yield return 0.5f;
        }
    }
}
