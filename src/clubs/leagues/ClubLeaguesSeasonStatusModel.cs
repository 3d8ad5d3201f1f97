public interface IClubLeaguesSeasonStatusModel
{
    event Action<bool>? OnUpdateFinished;

    int GetLeagueId();

    /// <summary>-1 before anybody has asked.</summary>
    int GetLeagueIdForServerUpdate();

    int? GetLeagueIdOnlyIfKnown();

    /// <summary>The club's place in its league; 0 for none.</summary>
    int GetRank();

    int GetTotalPoints();

    int GetPointsToQualify();

    string GetRankAsString();

    string GetClubId();

    string GetEventGroupId();

    bool IsQualified();

    bool CanUpdate();

    /// <summary>All clubs of the league, if the last refresh asked for them.</summary>
    List<IClubPerkRankModel> GetRankings();

    void SetShouldGetRanks(bool shouldGetRanks);

    /// <param name="onUpdateCallback">Only the latest one is called, once, and only when the answer has come.</param>
    void Update(float[]? retryData, Action? onUpdateCallback);
}

/// <summary>Where the player's club stands in its league this season. The same class asks and holds the answer.</summary>
public class ClubLeaguesSeasonStatusModel : UpdatableModel<ClubLeaguesSeasonStatusModel>, IClubLeaguesSeasonStatusModel
{
    public int rank;
    public int leagueId;
    public int totalPoints;
    public int pointsToQualify;
    public string? endDate;
    public string? clubId;
    public string? eventGroupId;
    public ClubPerkRankModel[]? rankings;

    private readonly IIntegratedNetwork? network;
    private List<IClubPerkRankModel>? rankingsAsList;
    private Action? onUpdateCallback;
    private bool shouldGetRanks;

    public ClubLeaguesSeasonStatusModel()
    {
    }

    public ClubLeaguesSeasonStatusModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    public static ClubLeaguesSeasonStatusModel Inst => Locator.Inst.GetRequiredService<ClubLeaguesSeasonStatusModel>();

    private static ClubPerksModel? Season => ClubsCachedDataCenter.Inst.GetCurrentClubPerksModel();

    public int GetLeagueId() => modelData?.leagueId ?? 0;

    public int GetLeagueIdForServerUpdate() => modelData?.leagueId ?? -1;

    public int? GetLeagueIdOnlyIfKnown() => modelData?.leagueId;

    public int GetRank() => modelData?.rank ?? 0;

    public int GetTotalPoints() => modelData?.totalPoints ?? 0;

    public int GetPointsToQualify() => modelData?.pointsToQualify ?? 0;

    public string GetRankAsString() => GetRank().Grouped();

    public string GetClubId() => modelData?.clubId ?? "";

    public string GetEventGroupId() => modelData?.eventGroupId ?? "";

    public bool IsQualified() => GetTotalPoints() >= GetPointsToQualify() || GetLeagueId() > 0;

    public List<IClubPerkRankModel> GetRankings() => rankingsAsList ??= [.. modelData?.rankings ?? []];

    public void SetShouldGetRanks(bool shouldGetRanks) => this.shouldGetRanks = shouldGetRanks;

    public void Update(float[]? retryData, Action? onUpdateCallback)
    {
        this.onUpdateCallback = onUpdateCallback;
        Update(retryData);
    }

    bool IClubLeaguesSeasonStatusModel.CanUpdate() => CanUpdate();

    protected override bool CanUpdate() => Season != null;

    protected override void OnUpdate(bool result, ClubLeaguesSeasonStatusModel? model)
    {
        (rankingsAsList, shouldGetRanks) = (null, false);
        if (model == null)
        {
            modelData = new ClubLeaguesSeasonStatusModel();
            HOKU.Error("ClubLeaguesSeasonStatusModel.OnUpdate received a null model", HOKU.Topic.CLUB_LEAGUES);
        }
        if (!result)
            return;
        (var callback, onUpdateCallback) = (onUpdateCallback, null);
        callback?.Invoke();
    }

    protected override IEndpointExecutor<ClubLeaguesSeasonStatusModel> GetEndpointExecutor()
    {
        var season = Season ?? throw new InvalidOperationException("the perks model was null, it should not have called this function");
        return network!.Api<lorvane.clubLeagues.seasonStatus>().Get(season.clubId, season.eventGroupId, shouldGetRanks);
    }
}
