using System.Text.RegularExpressions;
using League = ClubRecommendationLeagueFilterType;

/// <summary>Clubs that the player could join.</summary>
internal sealed partial class ClubDiscovery(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    private const int TopClubs = 3;

    /// <param name="source">Which screen asks.</param>
    /// <param name="algoVerion">How the server is to choose.</param>
    public void GetRecommendedClubs(string source, string algoVerion, int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch)
    {
        switch (algoVerion)
        {
            case "v1a":
                GetRecommendedClubsV1a(limit, handler, forceFetch);
                break;
            case "v1b":
                GetRecommendedClubsV1b(limit, handler, forceFetch);
                break;
            case "v4":
                GetRecommendedClubsV4(limit, handler, League.LEAGUE_FILTER_NORMAL, forceFetch);
                break;
            case "deprecated":
                GetRecommendedClubs_DEPRECATED(limit, handler, forceFetch);
                break;
            case "deprecated_tailored":
                GetTailoredRecommendedClubs_DEPRECATED(limit, TopClubs, handler, forceFetch);
                break;
            default:
                HOKU.Error("GetRecommendedClubs from source does not support algo version, defaulting to v1a", HOKU.Topic.CLUBS, source, algoVerion);
                GetRecommendedClubsV1a(limit, handler, forceFetch);
                break;
        }
    }

    public void GetRecommendedClubsV1a(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellFirst(Cache.RecommendedClubsV1a, limit, Math.Max(limit, 1), handler))
            Network.GetRecommendedClubsV1a(Progress, limit, Answer(handler, Cache.CacheRecommendedClubsV1a));
    }

    public void GetRecommendedClubsV1b(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellFirst(Cache.RecommendedClubsV1b, limit, 1, handler))
            Network.GetRecommendedClubsV1b(Progress, limit, Calendar.CurrentEventGroupId, Calendar.PreviousEventGroupId,
                Answer(handler, Cache.CacheRecommendedClubsV1b));
    }

    public void GetRecommendedClubsV4(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler, League leagueFilterType, bool forceFetch)
    {
        if (forceFetch || !TellFirst(Cache.RecommendedClubsV4, limit, 1, handler))
            Network.GetRecommendedClubsV4(Progress, Answer(handler, Cache.CacheRecommendedClubsV4), leagueFilterType, limit);
    }

    public void GetRecommendedClubs_DEPRECATED(int number, Action<ClubRecommendationModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellFirst(Cache.RecommendedClubs, number, number, handler))
            Network.GetRecommendedClubsDEPRECATED(Progress, Answer(handler, Cache.AddOrUpdateRecommendedClubIdsAndClubs), number);
    }

    public void GetTailoredRecommendedClubs_DEPRECATED(int number, int topNumber, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch)
    {
        if (forceFetch || !TellFirst(Cache.TailoredRecClubs, number, 0, handler))
            Network.GetRecommendedClubsDEPRECATED(UserId, Calendar.CurrentEventGroupId, Calendar.PreviousEventGroupId, Progress,
                Answer(handler, Cache.AddOrUpdateTailoredRecClubIdsAndClubs), topNumber, number);
    }

    public void SearchClubs(string name, Action<ClubSearchModel?, ClubsOperationError?>? handler, string? cursor, bool exactSearch) =>
        Network.SearchClubsByName(Unsearched.Replace(name, ""), cursor, exactSearch, (found, error) =>
            Answer(handler)(found?.clubs == null ? null : found, error));

    public void GetClubsByName(string clubName, string? cursorStr, Action<ZOZMetaDataArrayWrapperModel<ClubModel>?, ClubsOperationError?>? handler) =>
        Network.GetClubsByName(clubName, (page, error) => Answer(handler)(page?.array is { Length: > 0 } ? page : null, error), cursorStr);

    /// <summary>The server knows names by these characters alone.</summary>
    [GeneratedRegex("[^A-Za-z0-9 ]+")]
    private static partial Regex Unsearched { get; }

    /// <param name="least">With fewer clubs the list is asked for anew.</param>
    private static bool TellFirst(ClubRecommendationModel? known, int limit, int least, Action<ClubRecommendationModel?, ClubsOperationError?>? handler) =>
        known?.clubs?.Length >= least && TellIfKnown(new ClubRecommendationModel { clubs = [.. known.clubs.Take(limit)], perks = known.perks }, handler);
}
