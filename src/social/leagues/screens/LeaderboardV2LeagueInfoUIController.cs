/// <summary>All leagues side by side, from the first to the best, with what they pay.</summary>
[CanUnloadPrefabInstance]
public class LeaderboardV2LeagueInfoUIController : UIBaseController
{
    public GameObject? leagueListItemPrefab;
    public ScrollView? scrollRect;

    private int myPos;
    private int totalLeagues;

    public static LeaderboardV2LeagueInfoUIController? Inst => Sole<LeaderboardV2LeagueInfoUIController>.Inst;

    protected override string BackButtonContext => "leaderboardV2LeagueInfo";

    public static void LoadAndCall(Action<LeaderboardV2LeagueInfoUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<LeaderboardV2LeagueInfoUIController>.Use(action, callOnFailure, activityIndicator);

    public void CreateAllLeague(LeaderboardV2League[]? allLeague)
    {
        var fromFirst = (allLeague ?? []).OrderByDescending(static one => one.GetLeagueInfo()?.leagueRank ?? 0).ToList();
        totalLeagues = fromFirst.Count;
        myPos = Math.Max(0, fromFirst.FindIndex(static one => one.leagueId == LeaderboardV2SyncData.Inst.CurLeagueId));
        foreach (var league in fromFirst)
            Instantiate(leagueListItemPrefab!, scrollRect!.Content!).GetComponent<LeaderboardV2LeagueListItemUIController>()?.Initialize(league);
    }

    public void CenterScrollView()
    {
        if (totalLeagues > 1)
            scrollRect!.NormalizedPosition = new Vector2((float)myPos / (totalLeagues - 1), scrollRect.NormalizedPosition.y);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<LeaderboardV2LeagueInfoUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<LeaderboardV2LeagueInfoUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if ((LeaderboardV2Manager.GetCurrentEvent()?.eventGroupId ?? LeaderboardV2SyncData.Inst.prevEventGroupId.Data) is not { Length: > 0 } group)
            return;
        CreateAllLeague(LeaderboardV2EventDB.Inst?.GetAllLeague(group));
        UIAnalyticHelper.SendLegacyUIEvent("leaderboard", "league_info", "show");
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        CenterScrollView();
    }
}
