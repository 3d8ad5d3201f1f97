using static ClubsText;

/// <summary>What each member has brought in this season. The best win its star, if enough have played.</summary>
[CanUnloadPrefabInstance]
public class ClubSeasonalEventLeaderboardView : PlacesScreen
{
    private const float DividerHeight = 30;

    public Label? TitleSubTypeText;
    public Label? GoalDescText;
    public GameObject? NoRankingsLoc;

    private readonly List<ClubSeasonalEventLeaderboardPlayerListItemData> rows = [];
    private IClubSeasonalEventSeason? season;

    private static IClubSeasonalEventManager Manager => Services.Of<IClubSeasonalEventManager>();

    public static void Open() => Sole<ClubSeasonalEventLeaderboardView>.Use(static screen =>
    {
        if (screen?.Init() == true)
            screen.Show();
    });

    public override RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        var cell = base.GetCellForRow(idx, reusableCell, parent);
        cell.GameObject.GetComponent<ClubSeasonalEventLeaderboardPlayerListItemView>()!.Fill(rows[idx]);
        return cell;
    }

    public override float SizeOfRow(int idx) => base.SizeOfRow(idx) + (rows[idx].Divider == null ? 0 : DividerHeight);

    protected override string GetTimeText() => season == null ? "" : TimeUntil(season.EndTimeUTC);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubSeasonalEventLeaderboardView>.Claim(this))
            Begin();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubSeasonalEventLeaderboardView>.Leave(this);
    }

    private bool Init()
    {
        season = Manager.TryGetCurrentSeason();
        if (season is not { LeaderboardConfig: { } config } || ClubsCachedDataCenter.Inst.MyClub is not { } club)
        {
            HOKU.Error("The season's list needs a season and a club", HOKU.Topic.CLUB_SEASONAL_EVENT);
            return false;
        }
        TitleSubTypeText!.Text = Text.Inst.TranslateIfContains(config.SubTypeTextKey);
        GoalDescText!.Text = Text.Inst.TranslateIfContains(config.GoalDescTextKey);
        Dress(config.LeaderboardBackgroundUrl, config.LeaderboardForegroundUrl, config.FrameBackgroundHexColor);
        Services.Of<IClubSeasonalEventAnalytics>().SendLeaderboardUiOpenEvent(club.clubId, season.Id);
        AskForPlaces(club, season.Id, config);
        return true;
    }

    private void AskForPlaces(ClubModel club, string seasonId, IClubSeasonalEventLeaderboardConfig config) =>
        Services.Of<IClubsOperationManager>().GetMemberList(club.clubId, (members, _) =>
            Services.Of<IClubSeasonalEventLeaderboardPlayerRankings>().GetRankings(club.clubId, seasonId, rankings =>
            {
                if (!this.Exists())
                    return;
                if (members != null && rankings != null)
                    Fill(club, config, members, rankings);
                else
                    AskAgainWhileShown(() => AskForPlaces(club, seasonId, config));
            }));

    /// <summary>Whoever has brought nothing yet follows those who have.</summary>
    private void Fill(ClubModel club, IClubSeasonalEventLeaderboardConfig config, ClubMemberModel[] members, IClubSeasonalEventPlayerRank[] rankings)
    {
        TurnOffLoadingGraphic();
        NoRankingsLoc!.SetActive(members.Length == 0);
        if (members.Length == 0)
            return;
        foreach (var one in rankings)
            Add(one.UserId, one.FacebookId, one.PicId, one.PlayerName, one.Score, Array.Find(members, member => member.userId == one.UserId));
        foreach (var member in members.ExceptBy(rankings.Select(static one => one.UserId), static member => member.userId))
            Add(member.userId, member.facebookId, member.picId, member.Name, 0, member);
        if (Math.Min(rows.Count, config.SeaStarCount) is > 0 and var stars)
            rows[stars - 1].Divider = rankings.Length >= config.SeaStarMinRequirement
                ? (Text.Inst.TranslateIfContains("cse_lb_seaStarDivider_body"), Color.FromHex("1FD68E"))
                : (Text.Inst.TranslateIfContains("cse_lb_seaStarDivider_min_members", [$"{config.SeaStarMinRequirement}"]), Color.FromHex("B485EC"));
        ShowPlaces(season!.Id);

        void Add(string id, string? fbId, string? picId, string? name, int score, ClubMemberModel? member)
        {
            var row = new ClubSeasonalEventLeaderboardPlayerListItemData
            {
                userId = id, fbId = fbId ?? "", picId = picId ?? "", playerName = name ?? "", score = score, rank = rows.Count + 1,
                clubMVPPlayerData = member?.clubMVPPlayerData, profileSource = PlayerProfileSource.ClubSeasonalEventLeaderboard,
                ContributedToday = Services.Of<IClubSeasonalEventDailyContributors>().DailyContributorTuids.Contains(id),
                IsCurrentSeaStar = Manager.IsCurrentSeaStar(member), ClubRoleAndSeaStarText = Describe(club, member),
            };
            rows.Add(row);
            AddPlace(row, row.IsMyPlayer);
        }
    }

    private static string Describe(ClubModel club, ClubMemberModel? member)
    {
        if (member == null)
            return "";
        var role = Text.Inst.TranslateIfContains(
            club.IsOwner(member.userId) ? CLUB_OWNER : club.IsCoordinator(member.userId) ? CLUB_CO_LEADER : CLUB_MEMBER);
        return member.ClubSeasonalEventMvpPlayerData is { LifetimeMvpCount: > 0 and var stars }
            ? $"{role} - {Text.Inst.TranslateIfContains("cse_seaStar_count", [$"{stars}"])}" : role;
    }
}
