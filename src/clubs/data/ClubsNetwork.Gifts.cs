public partial class ClubsNetwork
{
    /// <summary>
    /// Now is read while the request is being built. The wait in DoRequest for the first sync and
    /// the network comes later, so the time sent is that of the call, not of the sending.
    /// </summary>
    public void PurchaseGift(string userId, string clubId, string iapId, string receiptId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.gifts>().PurchaseGift(userId, clubId, iapId, receiptId, Now), handler);

    /// <summary>
    /// The endpoint answers with a page; RequestList hands on its array, or null with the error.
    /// </summary>
    public void GetClubThanks(string clubId, string userId, int expiration, Action<ClubGiftThanksModel[]?, ZOZNetworkError?>? handler) =>
        RequestList(Api<lorvane.clubs.gifts.thanks>().GetClubThanks(clubId, userId, expiration), handler);

    /// <summary>
    /// The two flags are neighbours of the same type, so a swap compiles; name them in the call.
    /// </summary>
    public void GiveThanks(string userId, string thankId, bool needInbox, bool ignore, string source, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.gifts.thanks>().GiveThanks(userId, thankId, needInbox, ignore, source, Now), handler);

    /// <summary>
    /// msgIds is one string, not an array, and goes on as given. The handler may be left out when
    /// the result isn't needed.
    /// </summary>
    public void ClaimAwardFromGiftBoxThanks(string userId, int totalCoinsForThanks, string msgIds,
        Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler = null) =>
        Request(Api<lorvane.clubs.gifts.claim_award_from_gift_box_thanks>()
            .ClaimAwardFromGiftBoxThanks(userId, totalCoinsForThanks, msgIds, Now), handler);

    public void CheckClubFreeGift(string clubId, string userId, Action<ClubFreeGiftModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.gifts.free_gift>().CheckClubFreeGift(clubId, userId), handler);

    /// <summary>
    /// The limits of the gift come from the caller with each tap. They are three ints in a row, so
    /// mind their order.
    /// </summary>
    public void TapClubFreeGift(string clubId, string userId, int maxCount, int duration, int cooldown,
        Action<ClubFreeGiftModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.gifts.free_gift>().TapClubFreeGift(clubId, userId, maxCount, duration, cooldown, Now), handler);

    /// <summary>
    /// One entry in the array means one try, as with OneQuickTry. The limit covers the call alone:
    /// with 5, a player who is offline can first spend up to 2 seconds on the look for a network.
    /// </summary>
    public void ClaimClubFreeGift(string userId, string chestId, string msgId, Action<ClaimFreeGiftModel?, ZOZNetworkError?>? handler,
        float networkTimeOutInSeconds) =>
        Request(Api<lorvane.clubs.gifts.free_gift.claim>().ClaimClubFreeGift(userId, chestId, msgId), handler, [networkTimeOutInSeconds]);

    /// <summary>
    /// The caller sends both the wanted duration and effect and their upper bounds; nothing is
    /// capped here.
    /// </summary>
    public void ApplyClubPointBooster(string clubId, string userId, int duration, int baseTime, int maxDuration, float effect, float maxEffect,
        Action<ClubPointBoosterModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.booster>().ApplyClubPointBooster(clubId, userId, duration, baseTime, maxDuration, effect, maxEffect), handler);

    /// <summary>
    /// Needs no player, since the booster is asked for by club.
    /// </summary>
    public void CheckClubPointBooster(string clubId, Action<ClubPointBoosterModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.booster>().CheckClubPointBooster(clubId), handler);

    public void SyncClubQuest(string clubId, Action<ClubQuestModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.quest>().SyncClubQuest(clubId), handler);

    /// <summary>
    /// curQuestId may be null, but nextQuestId has to be given even when completePrev is set.
    /// </summary>
    public void InitiateQuest(string clubId, string userId, string? curQuestId, string nextQuestId, int dailyCap, bool completePrev,
        Action<ClubQuestModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.quest.initiate>().InitiateQuest(clubId, userId, curQuestId, nextQuestId, dailyCap, completePrev), handler);

    /// <summary>
    /// The reply is the club, not the quest.
    /// </summary>
    public void CallForAction(string clubId, string userId, string ctaId, string message, bool forceCoolDown,
        Action<ClubModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.cta>().CallForAction(clubId, userId, ctaId, message, forceCoolDown), handler);
}
