using System.Collections;

/// <summary>
/// The club's league in its home: badge, place, whether that went up or down since the player last looked, and the time left. A club that isn't in yet
/// sees how far it is. The first look in a new season tells where the club has gone.
/// </summary>
public class ClubLeagueInfoViewV2 : Component
{
    /// <summary>Seconds until the club's perks, which name the season, ought to have come.</summary>
    private const float Patience = 31;

    private const float SecondsBeforeNextTry = 20;
    private const float SecondsBetweenLooks = 60;

    private static readonly float[] StatusTimeouts = [10, 20];

    public GameObject? leaguesSign;
    public GameObject? rankIncreaseObject;
    public GameObject? rankDecreaseObject;
    public ProgressMeterController? qualificationView;
    public Transform? leagueBadgeRoot;
    public Label? currentRankText;
    public Label? leagueNameText;
    public Label? timeLeftText_tmp;
    public Image? leagueBannerImage;

    private CoroutineHandle? refreshing;
    private CoroutineHandle? counting;

    private static ClubLeaguesSeasonStatusModel Season => ClubLeaguesSeasonStatusModel.Inst;

    /// <summary>English only, as the other languages write places with a dot or not at all.</summary>
    public static string RankSuffix(int rank) => (rank % 100, rank % 10) switch
    {
        (11 or 12 or 13, _) => "th",
        (_, 1) => "st",
        (_, 2) => "nd",
        (_, 3) => "rd",
        _ => "th",
    };

    /// <summary>1 for a better place than the known one of the same club and season, -1 for a worse one.</summary>
    public static int RankChange(ClubLeaguesPlayerData? known, IClubLeaguesSeasonStatusModel season)
    {
        if (known?.lastKnownClubId != season.GetClubId() || known.lastKnownEventId != season.GetEventGroupId() || known.lastKnownRank <= 0)
            return 0;
        return Math.Sign(known.lastKnownRank - season.GetRank());
    }

    /// <summary>Wired to the panel.</summary>
    public void OnLeagueInfoButtonClicked()
    {
        if (Season.IsQualified())
            ClubLeagueRankingsView.Open();
        else
            ClubLeaguesInfoView.LoadAndCall(static info => info.OrNull()?.Show(), false, true);
    }

    protected override void OnEnabled()
    {
        leaguesSign!.SetActive(false);
        UpdateMgr.Inst.StartSequence(ref refreshing, GameObject, DoRefresh());
        UpdateMgr.Inst.StartSequence(ref counting, GameObject, DoCount());
    }

    protected override void OnDisabled()
    {
        refreshing?.Stop();
        counting?.Stop();
    }

    private IEnumerator DoRefresh()
    {
        IClubLeaguesSeasonStatusModel season = Season;
        while (true)
        {
            for (var waited = 0f; !season.CanUpdate(); waited += Clock.RealDelta)
            {
                if (waited > Patience)
                {
                    HOKU.Error("ClubMainScreenController timeout waiting for ClubLeaguesSeasonStatusModel.Inst.CanUpdate source = " + nameof(ClubLeagueInfoViewV2), HOKU.Topic.CLUB_LEAGUES);
                    waited = 0;
                }
                yield return null;
            }
            season.Update(StatusTimeouts, OnSeason);
            while (Season.IsUpdating)
                yield return null;
            yield return Season.FinishedInFailure ? SecondsBeforeNextTry : SecondsBetweenLooks;
        }
    }

    private void OnSeason()
    {
        // Somebody who has left meanwhile keeps what he knew.
        if (!this.Exists() || !GameObject.ActiveInHierarchy || Season.GetClubId() == "")
            return;
        if (ClubLeaderboardManager.IsClubLeaderboardAvailable && ClubLeaguesFeatureConfig.AreLeaguesOn)
            Show(Season, PlayerData.GetPlayerData().clubLeaguesPlayerData);
        Services.Of<IPlayerDataWrapper>().UpdateClubLeaguesData(Season);
    }

    private void Show(ClubLeaguesSeasonStatusModel season, ClubLeaguesPlayerData? known)
    {
        var (leagues, league) = (ClubLeaguesConfigDB.Inst!, season.GetLeagueId());
        foreach (var old in leagueBadgeRoot!.Children.ToList())
            Destroy(old.GameObject);
        leaguesSign!.SetActive(true);
        ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(leagueBadgeRoot, league);
        leagueNameText!.Text = leagues.GetLeagueName(league);
        leagueBannerImage!.Color = leagues.GetLeagueColor(league);
        currentRankText!.GameObject.SetActive(season.GetRank() > 0);
        currentRankText.Text = season.GetRankAsString() + Text.Inst.TranslateIfContains("club_league_place_" + RankSuffix(season.GetRank()));
        rankIncreaseObject!.SetActive(RankChange(known, season) > 0);
        rankDecreaseObject!.SetActive(RankChange(known, season) < 0);
        qualificationView!.GameObject.SetActive(!season.IsQualified());
        if (!season.IsQualified())
        {
            qualificationView.Activate(season.GetPointsToQualify(), false);
            qualificationView.SetProgressAndText(season.GetTotalPoints(), season.GetPointsToQualify(), false);
        }
        if (known != null && known.lastKnownClubId == season.GetClubId() && known.lastKnownEventId != season.GetEventGroupId())
            WelcomeToSeason(known.lastKnownLeagueId, league);
    }

    private static void WelcomeToSeason(int lastLeague, int league)
    {
        if (lastLeague == 0 && league == 0)
            ClubLeaguesAnalytics.SendLeagueMovementEvent(ClubLeaguesNewSeasonStatus.STAY, lastLeague, league);
        else if (ClubsOperationManager.Inst.AreOverlaysAndPopupsAllowed())
            Services.Of<IClubFtueManager>().TellOfLeague(news => news.Init(lastLeague, league));
    }

    private IEnumerator DoCount()
    {
        while (true)
        {
            timeLeftText_tmp!.Text = ClubLeagueRankingsView.TimeLeft();
            yield return 0.5f;
        }
    }
}
