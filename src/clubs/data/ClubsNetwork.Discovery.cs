public partial class ClubsNetwork
{
    /// <summary>
    /// The handler gets the page itself, not just its array as with GetFriendClubs.
    /// </summary>
    public void GetClubsByName(string clubName, Action<ZOZMetaDataArrayWrapperModel<ClubModel>?, ZOZNetworkError?>? handler, string? cursorStr = null) =>
        Request(Api<lorvane.clubs>().GetClubsByName(clubName, cursorStr), handler);

    /// <summary>
    /// The limit stands last, after the handler, so that callers content with 10 can leave it out.
    /// </summary>
    public void SearchClubsByName(string name, string? cursor, bool exactSearch, Action<ClubSearchModel?, ZOZNetworkError?>? handler, int limit = 10) =>
        Request(Api<lorvane.clubs.search>().SearchClubsByName(name, cursor, exactSearch, limit), handler);

    /// <summary>
    /// RequestList unwraps the page; the array is null when there is no reply.
    /// </summary>
    public void GetFriendClubs(string[] friendIds, Action<FriendsClubModel[]?, ZOZNetworkError?>? handler) =>
        RequestList(Api<lorvane.clubs.fbfriends>().GetFriendClubs(friendIds), handler);

    /// <summary>
    /// Sends a league filter but no device language, unlike the V1a, V1b and DEPRECATED variants.
    /// </summary>
    public void GetRecommendedClubsV4(int islandProgressTrack0, Action<ClubRecommendationModel?, ZOZNetworkError?>? handler,
        ClubRecommendationLeagueFilterType leagueFilterType, int limit = 3) =>
        Request(Api<lorvane.clubs.recommendedV4>().GetRecommendedClubs(islandProgressTrack0, leagueFilterType, limit), handler);

    /// <summary>
    /// langId is read once, when ClubsNetwork is built, so a later change of the device language
    /// doesn't reach this request.
    /// </summary>
    public void GetRecommendedClubsV1a(int islandProgressTrack0, int limit, Action<ClubRecommendationModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.recommendedV1a>().GetRecommendedClubsV1a(langId, islandProgressTrack0, limit), handler);

    /// <summary>
    /// The limit comes before the event groups here but after them in the endpoint call.
    /// </summary>
    public void GetRecommendedClubsV1b(int islandProgressTrack0, int limit, string? curEventGroupId, string? preEventGroupId,
        Action<ClubRecommendationModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.recommendedV1b>().GetRecommendedClubsV1b(langId, islandProgressTrack0, curEventGroupId, preEventGroupId, limit), handler);

    /// <summary>
    /// Both overloads use the same endpoint class; a number as first argument picks this one, a
    /// string the other.
    /// </summary>
    public void GetRecommendedClubsDEPRECATED(int progress, Action<ClubRecommendationModel?, ZOZNetworkError?>? handler, int limit = 3) =>
        Request(Api<lorvane.clubs.recommended>().GetRecommendedClubs(progress, langId, limit), handler);

    /// <summary>
    /// Two int limits stand side by side with the same default, so name the one you set.
    /// </summary>
    public void GetRecommendedClubsDEPRECATED(string userId, string? eventGroupId, string? preEventGroupId, int progress,
        Action<ClubRecommendationModel?, ZOZNetworkError?>? handler, int topClubLimit = 3, int limit = 3) =>
        Request(Api<lorvane.clubs.recommended>().GetRecommendedClubs(userId, eventGroupId, preEventGroupId, progress, langId, topClubLimit, limit), handler);

    /// <summary>
    /// The club and both previous event ids may be null and are passed on as they are.
    /// </summary>
    public void CheckForRecommendedClubChange(string userId, string? clubId, string? prevEventId, string? prevEventGroupId,
        Action<ClubRecommendAChangeModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.check_for_recommended_club_changeV2>()
            .CheckForRecommendedClubChange(userId, clubId, prevEventId, prevEventGroupId), handler);
}
