public partial class ClubsCachedDataCenter
{
    private readonly Shelf<FriendsClubModel[]> friendClubs = new(DEFAULT_FB_FRIEND_CLUBS_VALID_DURATION);
    private readonly Shelf<ClubFreeGiftModel> freeGifts = new();
    private readonly Shelf<ClubPointBoosterModel> boosters = new();
    private readonly Shelf<ClubQuestModel> quests = new();
    private readonly Shelf<string> invitations = new(Forever);
    private readonly Shelf<string> requests = new(SECONDS_TO_ANSWER_REQUESTS);
    private DataEntry<ClubRecommendationModel>? recommendedClubsV1a;
    private DataEntry<ClubRecommendationModel>? recommendedClubsV1b;
    private DataEntry<ClubRecommendationModel>? recommendedClubsV4;
    private DataEntry<ClubRecommendationModel>? recommendedClubsDEPRECATED;
    private DataEntry<ClubRecommendationModel>? recommendedTailoredClubsDEPRECATED;
    private DataEntry<ClubRecommendAChangeModel>? clubRecommendAChangeModel;

    public ClubRecommendationModel? RecommendedClubsV1a => recommendedClubsV1a?.Data;

    public ClubRecommendationModel? RecommendedClubsV1b => recommendedClubsV1b?.Data;

    public ClubRecommendationModel? RecommendedClubsV4 => recommendedClubsV4?.Data;

    public ClubRecommendationModel? RecommendedClubs => recommendedClubsDEPRECATED?.Data;

    public ClubRecommendationModel? TailoredRecClubs => recommendedTailoredClubsDEPRECATED?.Data;

    public void CacheRecommendedClubsV1a(ClubRecommendationModel clubs) => recommendedClubsV1a = new(clubs);

    public void CacheRecommendedClubsV1b(ClubRecommendationModel clubs) => recommendedClubsV1b = new(clubs, DEFAULT_CLUB_REC_DURATION);

    public void CacheRecommendedClubsV4(ClubRecommendationModel clubs) => recommendedClubsV4 = new(clubs, DEFAULT_CLUB_REC_DURATION);

    public void AddOrUpdateRecommendedClubIdsAndClubs(ClubRecommendationModel clubs) =>
        recommendedClubsDEPRECATED = new(clubs, DEFAULT_CLUB_REC_DURATION);

    public void AddOrUpdateTailoredRecClubIdsAndClubs(ClubRecommendationModel clubs) =>
        recommendedTailoredClubsDEPRECATED = new(clubs, DEFAULT_CLUB_REC_DURATION);

    public void ResetClubRecommendationCache() => recommendedClubsV1a = recommendedClubsV1b = recommendedClubsV4 = recommendedClubsDEPRECATED
        = recommendedTailoredClubsDEPRECATED = null;

    public void AddOrUpdateClubRecommendAChangeModel(ClubRecommendAChangeModel model) =>
        clubRecommendAChangeModel = new(model, DEFAULT_CLUB_RECOMMEND_A_CHANGE_MODLE_DURATION);

    public ClubRecommendAChangeModel? GetClubRecommendAChangeModel() => clubRecommendAChangeModel?.Data;

    public void CacheBustClubRecommendAChangeModel() => clubRecommendAChangeModel = null;

    public void AddOrUpdateFriendClubs(string userId, FriendsClubModel[]? clubs)
    {
        if (clubs is not { Length: > 0 })
        {
            friendClubs.Remove(userId);
            return;
        }
        friendClubs.Put(userId, clubs);
        foreach (var one in clubs)
            if (one.club != null)
                AddOrUpdateClub(one.club);
    }

    public FriendsClubModel[]? GetFriendClubs(string userId) => friendClubs.Read(userId);

    public void AddClubFreeGiftModel(string userId, string clubId, ClubFreeGiftModel freeGift) => freeGifts.Put(Key(userId, clubId), freeGift);

    public ClubFreeGiftModel? GetClubFreeGift(string userId, string clubId) => freeGifts.Read(Key(userId, clubId));

    public void RemoveClubFreeGiftModel(string userId, string clubId) => freeGifts.Remove(Key(userId, clubId));

    public void AddClubPointBoosterModel(ClubPointBoosterModel? booster)
    {
        if (booster != null)
            boosters.Put(booster.clubId, booster);
    }

    public ClubPointBoosterModel? GetClubPointBooster(string clubId) => boosters.Read(clubId);

    public ClubPointBoosterModel? GetClubPointBoosterEvenExpired(string clubId) => boosters.ReadEvenExpired(clubId);

    public void AddOrUpdateClubQuest(ClubQuestModel? quest)
    {
        if (quest?.clubId != null)
            quests.Put(quest.clubId, quest);
    }

    public ClubQuestModel? GetClubQuest(string clubId) => quests.Read(clubId);

    /// <summary>Whom the player has asked into a club isn't offered to him there again, until the game begins anew.</summary>
    public void AddInvitations(string clubId, string[] invitees) => Array.ForEach(invitees, one => invitations.Put(Key(clubId, one), one));

    public bool WasInvited(string userId) => invitations.Has(Key(MyClubId ?? "", userId));

    /// <summary>The player wants to join the club, which thinks about it.</summary>
    public void AddRequest(string clubId) => requests.Put(clubId, clubId);

    public bool IsThinkingAboutRequest(string clubId) => requests.Has(clubId);
}
