using System.Collections;

/// <summary>Above the places of the clubs: which event they belong to, how long it lasts, and the way to its prizes.</summary>
public class ClubPointsBannerController : Component
{
    public Label? timerTxt;
    public Label? title;
    public GameObject? rewardBtnGrp;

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
        var named = ClubPerksCfgManager.Inst.CurrentEvent?.bannerTitle;
        title!.Text = Text.Inst.TranslateIfContains(string.IsNullOrEmpty(named) ? "label_leaderboard_info_title" : named);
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
