using System.Collections;

/// <summary>The clubs of the player's league by their points, with lines below those who rise and above those who fall.</summary>
[CanUnloadPrefabInstance]
public class ClubLeagueRankingsView : ClubMainScreenChildView
{
    private const float SecondsBetweenLooks = 0.1f, SecondsBetweenTries = 2;

    public Transform? LeagueBadgeLocation;
    public Image? BannerImage;
    public Label? TimeLeftText;
    public Label? LeagueNameText;
    public GameObject? RankedEntryPrefab;
    public GameObject? PromotionDividerPrefab;
    public GameObject? DemotionDividerPrefab;
    public Transform? Content;
    public GameObject? LoadingGraphic;
    public ScrollView? ScrollArea;

    private CoroutineHandle? counting;

    public static ClubLeagueRankingsView? Inst => Sole<ClubLeagueRankingsView>.Inst;

    protected override string BackButtonContext => "ExitClubLeaguesRanking";

    protected override ClubMainScreenEntranceSource Source => ClubMainScreenEntranceSource.LeagueRankings;

    private static ClubLeaguesSeasonStatusModel Season => ClubLeaguesSeasonStatusModel.Inst;

    /// <summary>Until the season of the leagues ends.</summary>
    public static string TimeLeft() => ClubPerksCfgManager.Inst.CurrentEvent is { } season
        ? TimeUtils.GetTimeString(TimeSpan.FromTicks(season.EndTimeTick - CurrentTime.Now().Ticks)) : "";

    /// <summary>Behind clouds, which open even if the list can't be had.</summary>
    public static void Open() => UpdateMgr.Inst.StartSequence(DoOpen());

    /// <summary>Wired to the close button.</summary>
    public void OnExitClick() => UpdateMgr.Inst.StartSequence(DoExit());

    /// <summary>The list is that of a league which the player has just left.</summary>
    public void UserJoinedClubFromRankingsView() => OnExitClick();

    /// <summary>Wired to the button with the "i".</summary>
    public void OnHelpButtonClicked() => ClubLeaguesInfoView.LoadAndCall(static info => info.OrNull()?.Show(), false, true);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubLeagueRankingsView>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Season.OnUpdateFinished -= OnSeasonStatusUpdated;
        Sole<ClubLeagueRankingsView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        var (leagues, league) = (ClubLeaguesConfigDB.Inst!, Season.GetLeagueId());
        LeagueNameText!.Text = leagues.GetLeagueName(league);
        BannerImage!.Color = leagues.GetLeagueColor(league);
        ClubLeaguesBadgeObjects.ClubLeagueBadge.CreatePrefabAtLocation(LeagueBadgeLocation, league);
        UpdateMgr.Inst.StartSequence(ref counting, GameObject, DoCount());
        UpdateMgr.Inst.StartSequence(GameObject, DoAsk());
        FollowWhileShown(static () => ClubsCachedDataCenter.Inst.GetCurrentClubPerksModelEvenExpired()?.eventGroupId, ShowNextSeason);
        TransitionManager.TransitionOut(0.1f);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        TransitionManager.TransitionOut(0);
    }

    private static IEnumerator DoOpen()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Sole<ClubLeagueRankingsView>.Use(static rankings =>
        {
            if (rankings.Exists())
                rankings.Show();
            else
                TransitionManager.TransitionOut(0);
        }, true, true);
    }

    private IEnumerator DoExit()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Hide();
    }

    private IEnumerator DoCount()
    {
        while (true)
        {
            TimeLeftText!.Text = TimeLeft();
            yield return 0.5f;
        }
    }

    private void OnSeasonStatusUpdated(bool success)
    {
        Season.OnUpdateFinished -= OnSeasonStatusUpdated;
        // A question that the home had begun brings no list, nor does a lost answer: ask again.
        if (!success || Season.GetRankings().Count == 0 && Season.GetClubId() != "" && LoadingGraphic is { ActiveSelf: true })
            UpdateMgr.Inst.StartSequence(GameObject, DoAsk(success ? SecondsBetweenLooks : SecondsBetweenTries));
        else
            ShowClubs(Season.GetRankings(), Season.GetLeagueId());
    }

    /// <summary>The club's perks, which name the season, may be old and come anew first.</summary>
    private IEnumerator DoAsk(float pause = SecondsBetweenLooks)
    {
        IClubLeaguesSeasonStatusModel season = Season;
        do
            yield return pause;
        while (!season.CanUpdate());
        // Who asks again while a question is open hears one answer, not two.
        Season.OnUpdateFinished -= OnSeasonStatusUpdated;
        Season.OnUpdateFinished += OnSeasonStatusUpdated;
        Season.SetShouldGetRanks(true);
        Season.Update(null, null);
    }

    private void ShowNextSeason()
    {
        Content!.DestroyChildren();
        LoadingGraphic!.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoAsk());
    }

    private void ShowClubs(List<IClubPerkRankModel> clubs, int league)
    {
        LoadingGraphic!.SetActive(false);
        Content!.DestroyChildren();
        var (leagues, items, mine) = (ClubLeaguesConfigDB.Inst!, 0, 0);
        for (var place = 1; place <= clubs.Count; place++)
        {
            var isMine = clubs[place - 1].GetClubModel()?.clubId == ClubsCachedDataCenter.Inst.MyClubId;
            Add(RankedEntryPrefab!).GetComponent<ClubLeaguesRankingItemView>()!.Init(clubs[place - 1], isMine);
            if (isMine)
                mine = items - 1;
            if (place == leagues.GetPromotionRankForLeague(league))
                Add(PromotionDividerPrefab!);
            if (place == leagues.GetDemotionRankForLeague(league) - 1 && league != 0)
                Add(DemotionDividerPrefab!);
        }
        UpdateMgr.Inst.StartSequence(GameObject, DoShowFrom(Math.Max(0, mine - 1)));

        GameObject Add(GameObject template)
        {
            items++;
            return Instantiate(template, Content!, false);
        }
    }

    /// <summary>Once the rows have their places: this one is the first that is seen, and the whole of it.</summary>
    private IEnumerator DoShowFrom(int row)
    {
        yield return 0.1f;
        var (rows, first) = ((RectTransform)Content!, (RectTransform)Content!.GetChild(row));
        var (hidden, above) = (rows.Rect.height - ScrollArea!.Viewport.Rect.height, -first.LocalPosition.y - first.Rect.yMax);
        ScrollArea.VerticalNormalizedPosition = hidden > 0 ? Math.Max(0, 1 - above / hidden) : 1;
    }
}
