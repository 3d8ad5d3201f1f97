/// <summary>Gifts of the club, what they do for its points, and its quest.</summary>
internal sealed class ClubGiftOperations(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    /// <summary>Days after which nobody thanks any more.</summary>
    private const int GIFT_THX_EXPIRATION = 30;

    /// <summary>
    /// Only the error decides. Without one the list is handed on even if it is null, so a handler
    /// can get null for both. Nothing is cached.
    /// </summary>
    public void GetClubThanks(string clubId, Action<ClubGiftThanksModel[]?, ClubsOperationError?>? handler) =>
        Network.GetClubThanks(clubId, UserId, GIFT_THX_EXPIRATION, (thanks, error) =>
            handler?.Invoke(error == null ? thanks : null, error == null ? null : new ClubsOperationError(error)));

    /// <summary>
    /// Outcome looks at the error alone, so the content of the reply is dropped and null tells the
    /// handler of success.
    /// </summary>
    public void PurchaseGift(string clubId, string iapId, string receiptId, Action<ClubsOperationError?>? handler) =>
        Network.PurchaseGift(UserId, clubId, iapId, receiptId, Outcome<ZOZMetaDataModel>(handler));

    public void GiveThanks(string thankId, bool needInbox, bool ignore, string source, Action<ClubsOperationError?>? handler) =>
        Network.GiveThanks(UserId, thankId, needInbox, ignore, source, Outcome<ZOZMetaDataModel>(handler));

    /// <summary>What others tap changes all the time, so only the answer to one's own tap is kept.</summary>
    public void CheckClubFreeGift(string clubId, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        // The shop is checked first, so a known gift isn't handed out while the feature is off or
        // no shop is found. After that the cache is asked, and TellIfKnown both answers the
        // handler and stops the request. An answer from the network isn't stored here.
        if (GiftShopDBCfg.Inst is not { GIFTSHOP_FEATURE_ON: true } shops || shops.GetGiftShop(false) == null)
            handler?.Invoke(null, new ClubsOperationError(GiftShopText.GIFTSHOP_TITLE, GiftShopText.GIFTSHOP_NOT_ENABLED));
        else if (forceFetch || !TellIfKnown(Cache.GetClubFreeGift(UserId, clubId), handler))
            Network.CheckClubFreeGift(clubId, UserId, Answer(handler));
    }

    /// <summary>
    /// The answer is stored under player and club, the same pair by which CheckClubFreeGift looks
    /// it up.
    /// </summary>
    public void TapClubFreeGift(string clubId, int maxCount, int duration, int cooldown, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler) =>
        Network.TapClubFreeGift(clubId, UserId, maxCount, duration, cooldown, Answer(handler, gift => Cache.AddClubFreeGiftModel(UserId, clubId, gift)));

    public void ClaimClubFreeGift(string chestId, string msgId, Action<ClaimFreeGiftModel?, ClubsOperationError?>? handler, float networkTimeOutInSeconds) =>
        Network.ClaimClubFreeGift(UserId, chestId, msgId, Answer(handler), networkTimeOutInSeconds);

    public void ApplyClubBooster(string clubId, int duration, float effect, Action<ClubPointBoosterModel?, ClubsOperationError?>? handler)
    {
        // The config must be loaded by now, as its base time and upper limits go with the request,
        // next to the caller's duration and effect.
        var cfg = ClubsCfg.Inst!;
        Network.ApplyClubPointBooster(clubId, UserId, duration, cfg.boosterBaseTime, cfg.maxBoosterDuration, effect, cfg.maxBoosterEffect,
            Answer(handler, Cache.AddClubPointBoosterModel));
    }

    public void CheckClubBooster(string clubId, Action<ClubPointBoosterModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        // With forceFetch the cache isn't even asked, since || stops at the first true. Otherwise
        // a known booster answers at once and no request goes out, so the handler isn't called
        // twice.
        if (forceFetch || !TellIfKnown(Cache.GetClubPointBooster(clubId), handler))
            Network.CheckClubPointBooster(clubId, Answer(handler, Cache.AddClubPointBoosterModel));
    }

    public void SyncClubQuest(string clubId, Action<ClubQuestModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (forceFetch || !TellIfKnown(Cache.GetClubQuest(clubId), handler))
            Network.SyncClubQuest(clubId, Answer(handler, Cache.AddOrUpdateClubQuest));
    }

    /// <summary>If another member was faster, the answer is the quest that runs now, with the error.</summary>
    public void InitiateQuest(string clubId, string? curQuestId, string nextQuestId, bool completePrev,
        Action<ClubQuestModel?, ClubsOperationError?>? handler) =>
        Network.InitiateQuest(clubId, UserId, curQuestId, nextQuestId, GoalDataDB.Inst?.dailyClubQuestCap ?? 0, completePrev, (quest, error) =>
        {
            // Answer can't be used here, because it drops the reply when there is an error. A
            // missing quest is a failure even if the error is null too.
            if (quest == null)
            {
                handler?.Invoke(null, new ClubsOperationError(error));
                return;
            }
            // Stored with or without an error, so the cache follows the quest that the server
            // names, not the one the player wanted.
            Cache.AddOrUpdateClubQuest(quest);
            handler?.Invoke(quest, error == null ? null : new ClubsOperationError(error));
        });

    public void CallToActionForQuest(string clubId, string questId, string message, Action<ClubModel?, ClubsOperationError?>? handler) =>
        Network.CallForAction(clubId, UserId, questId, message, true, Answer(handler, Cache.AddOrUpdateClub));
}
