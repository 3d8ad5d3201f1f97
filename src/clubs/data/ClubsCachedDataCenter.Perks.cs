using TopClubs = ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>;

public partial class ClubsCachedDataCenter
{
    private readonly Shelf<ClubPerksModel> otherClubPerks = new();
    private readonly Shelf<ClubPerksModel> userPreEventClubPerkInfo = new();
    private readonly Shelf<ClubPerkLeaderboardRankModel> userPreEventClubRankInfo = new();
    private readonly Shelf<ClubPerkRankModel> ranks = new();
    private readonly Shelf<TopClubs> topClubs = new();
    private readonly Shelf<ClubPerkAroundMeModel> nearClubs = new();
    private DataEntry<ClubPerksModel>? currentClubPerksInfo;

    public void AddOrUpdateCurrentClubPerkInfo(ClubPerksModel? perks) =>
        currentClubPerksInfo = perks == null ? null : new DataEntry<ClubPerksModel>(perks, DEFAULT_PERK_VALID_DURATION);

    public ClubPerksModel? GetCurrentClubPerksModel() => currentClubPerksInfo?.Data;

    public ClubPerksModel? GetCurrentClubPerksModelEvenExpired() => currentClubPerksInfo?.data;

    public void AddOrUpdateOtherClubPerk(ClubPerksModel? perks)
    {
        if (perks != null)
            otherClubPerks.Put(perks.clubId, perks);
    }

    public ClubPerksModel? GetClubPerkForOtherClub(string clubId) => otherClubPerks.Read(clubId);

    /// <summary>Without perks, the entry says that no reward waits.</summary>
    public void AddOrUpdateUserPreEventClubPerkInfo(string? userId, string? eventId, ClubPerksModel? perks)
    {
        if (userId != null && eventId != null)
            userPreEventClubPerkInfo.Put(EventKey(userId, eventId), perks);
    }

    public ClubPerksModel? GetUserPreEventClubPerksModel(string? userId, string? eventId) =>
        userId == null || eventId == null ? null : userPreEventClubPerkInfo.ReadOrDrop(EventKey(userId, eventId));

    public bool ContainsUserPreEventClubPerkInfo(string userId, string eventId) => userPreEventClubPerkInfo.Has(EventKey(userId, eventId));

    public void AddOrUpdateUserPreEventClubRankInfo(string? userId, string? eventGroupId, ClubPerkLeaderboardRankModel? rankInfo)
    {
        if (userId != null && eventGroupId != null)
            userPreEventClubRankInfo.Put(EventKey(userId, eventGroupId), rankInfo);
    }

    public ClubPerkLeaderboardRankModel? GetUserPreEventClubRankInfo(string? userId, string? eventGroupId) =>
        userId == null || eventGroupId == null ? null : userPreEventClubRankInfo.ReadOrDrop(EventKey(userId, eventGroupId));

    public bool HasUserPreEventClubRankInfo(string userId, string eventGroupId) => userPreEventClubRankInfo.Has(EventKey(userId, eventGroupId));

    public void SetClubRank(string clubId, string eventGroupId, ClubPerkRankModel rank) => ranks.Put(Key(clubId, eventGroupId), rank);

    public ClubPerkRankModel? GetClubRank(string clubId, string eventGroupId) => ranks.Read(Key(clubId, eventGroupId));

    public void SetTopClubs(string eventGroupId, int startRankCount, string? cursorStr, TopClubs ranks) =>
        topClubs.Put(MakeTopClubPerkRankKey(eventGroupId, startRankCount, cursorStr), ranks);

    public TopClubs? GetTopClubs(string eventGroupId, int startRankCount, string? cursorStr) =>
        topClubs.Read(MakeTopClubPerkRankKey(eventGroupId, startRankCount, cursorStr));

    public void SetClubsAroundMe(string clubId, string eventGroupId, ClubPerkAroundMeModel ranks) => nearClubs.Put(Key(clubId, eventGroupId), ranks);

    public ClubPerkAroundMeModel? GetClubsAroundMe(string clubId, string eventGroupId) => nearClubs.Read(Key(clubId, eventGroupId));

    private static string EventKey(string userId, string eventId) => $"{userId}__{eventId}";

    private static string Key(string first, string second) => $"{first}_{second}";

    private static string MakeTopClubPerkRankKey(string eventGroupId, int startRankCount, string? cursorStr) =>
        $"{eventGroupId}_{startRankCount}_{cursorStr}";
}
