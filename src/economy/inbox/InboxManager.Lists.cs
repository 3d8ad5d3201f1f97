/// <summary>What the tabs show, and how much of it counts.</summary>
public partial class InboxManager
{
    /// <summary>
    /// Built anew on each read, then culled. MsgCount adds up the same lists before culling, so
    /// three rows of the unknown kind count as 3 there but show as one here. A family added here
    /// belongs in MsgCount too.
    /// </summary>
    public IInboxMsgModel[] MsgItems => Listed(
    [
        .. ClubRecommendationMsgMgr.RecommendMsg,
        .. ClubRecommendationInviteMsgMgr.InviteMsg,
        .. PurchaseMsgMgr.Messages,
        .. PendingIapMgr.CachedIapMsgs,
        .. MsgMgr.CommonMsgs,
        .. ClubLbMgr.CachedClubLbFailedData,
        .. ClubSeasonalEventMessageMgr.CachedClubSeasonalEventEndMessages,
        .. WebstoreBOGORewardMsgMgr.Messages,
        .. WebStoreWaterfallRewardMsgMgr.Messages,
        .. WebStoreAnimalSanctuaryPurchaseMsgMgr.Messages,
    ]);

    public IInboxMsgModel[] RewardItems
    {
        get
        {
            // Both flags are false while the login streak config is missing, so the rows then
            // appear as they do without consolidation.
            var (isMoved, isNewUser) = (DailyBonusConsolidationOn(), DailyBonusConsolidationNewUserFlag());
            List<IInboxMsgModel> items = [.. Gifts, .. WebStoreGifts];
            AddIf(GiftMgr.CachedThankGifts.isReady, GiftMgr.CachedThankGifts);
            items.AddRange(ClubLbMgr.CachedClubLbRewardData);
            // Without consolidation the plain coin row shows. With it, an old player gets the
            // consolidated row instead, and a new user gets neither; the login streak below is
            // likewise hidden only from a new user under consolidation.
            AddIf(!isMoved, DailyRewardMgr.CachedDailyCoin);
            AddIf(isMoved && !isNewUser, DailyRewardMgr.CachedDailyCoinConsolidation);
            AddIf(DailyRewardMgr.CachedDailyPerk.isEnabled, DailyRewardMgr.CachedDailyPerk);
            // A video in cool-down stays listed, whereas RewardCount leaves it out.
            AddIf(DailyRewardMgr.CachedInboxRewardVideo is { isReady: true, isDismissed: false }, DailyRewardMgr.CachedInboxRewardVideo);
            items.AddRange(RankedEventMgr.CachedRankedEventRewards);
            AddIf(GiftMgr.CachedEventEnd.isReady, GiftMgr.CachedEventEnd);
            AddIf(DailyRewardMgr.CachedLoginStreak.isReady && (!isMoved || !isNewUser), DailyRewardMgr.CachedLoginStreak);
            return Listed(items);

            // The item is evaluated before the call even when it isn't shown, so each cached model
            // has to be readable at any time.
            void AddIf(bool isShown, IInboxMsgModel item)
            {
                if (isShown)
                    items.Add(item);
            }
        }
    }

    public InboxNewsModel[] NewsItems => NewsMgr.CachedNews;

    public int MsgCount => ClubRecommendationMsgMgr.RecommendMsg.Length + ClubRecommendationInviteMsgMgr.InviteMsg.Length + PurchaseMsgMgr.Messages.Length
        + PendingIapMgr.CachedIapMsgs.Count + MsgMgr.CommonMsgs.Count + ClubLbMgr.CachedClubLbFailedData.Length
        + ClubSeasonalEventMessageMgr.CachedClubSeasonalEventEndMessages.Length + WebstoreBOGORewardMsgMgr.Messages.Length
        + WebStoreWaterfallRewardMsgMgr.Messages.Length
        + WebStoreAnimalSanctuaryPurchaseMsgMgr.Messages.Length;

    /// <summary>What can be taken now; some rows only tell when the next comes.</summary>
    public int RewardCount
    {
        get
        {
            var (daily, isMoved) = (DailyRewardMgr, DailyBonusConsolidationOn());
            // Each true adds one to the count. These conditions are stricter than those of
            // RewardItems: an enabled perk row counts only if the perk is ready or the player has
            // no club, and a streak only while its timer is active.
            bool[] single =
            [
                GiftMgr.CachedThankGifts.isReady,
                GiftMgr.CachedEventEnd.isReady,
                daily.CachedDailyCoin.isReady && !isMoved,
                daily.CachedDailyPerk.isEnabled && (daily.CachedDailyPerk.isPerkReady || daily.CachedDailyPerk.notInAClub),
                daily.CachedLoginStreak is { isReady: true, isTimerActive: true } && !isMoved,
                daily.CachedInboxRewardVideo is { isReady: true, isDismissed: false, isInCoolDown: false },
            ];
            // Locked timelocks are listed but not counted. With two gifts, one locked timelock,
            // one web store gift and two true flags, and nothing from clubs or ranked events, the
            // count is 2 + 1 + 2 = 5.
            return Gifts.Count(static one => one is not RewardTimelockModel { IsLocked: true }) + WebStoreGifts.Count() + ClubLbMgr.CachedClubLbRewardData.Count + RankedEventMgr.CachedRankedEventRewards.Length
                + single.Count(static isReady => isReady);
        }
    }

    public int NewsCount => NewsMgr.GetNewsCount();

    public int TotalCount => MsgCount + RewardCount + NewsCount;

    /// <summary>
    /// RewardItems and RewardCount both read this, so a family added here is shown and counted at
    /// once.
    /// </summary>
    private IEnumerable<IInboxMsgModel> Gifts =>
    [
        .. GiftMgr.CachedOfferwallRewards, .. GiftMgr.CachedClubGifts, .. GiftMgr.CachedFreeGifts, .. GiftMgr.CachedGiftboxes, .. GiftMgr.CachedClubMvpChests,
        .. GiftMgr.CachedRewardTimelocks,
    ];

    private IEnumerable<IInboxMsgModel> WebStoreGifts =>
    [
        .. WebStoreDailyGiftMsgMgr.Messages, .. WebStoreFirstTimeGiftMsgMgr.Messages,
        .. WebStoreDipRewardMsgMgr.Messages, .. WebStoreZuvsBountyRewardMsgMgr.Messages,
        .. WebStoreClubGiftBonusMsgMgr.Messages,
    ];

    /// <summary>One row that asks for a newer game is enough.</summary>
    public static void CullMessages(List<IInboxMsgModel> items)
    {
        // FindIndex gives -1 if there is no such row, and the loop then ends at once. Going
        // backwards keeps the indices still to be visited valid after a removal. With unknown rows
        // at 1, 3 and 4 of five, 4 and 3 are removed and 1 stays.
        var first = items.FindIndex(IsUnknown);
        for (var i = items.Count - 1; i > first && first >= 0; i--)
            if (IsUnknown(items[i]))
                items.RemoveAt(i);
    }

    /// <summary>
    /// Compares the exact type, so a controller derived from this one would not be culled.
    /// </summary>
    private static bool IsUnknown(IInboxMsgModel item) => item.GetUiCtrlType() == typeof(InboxUnknownMsgUIController);

    /// <summary>
    /// Culls the list it is given in place; both callers pass one they have just built.
    /// </summary>
    private static IInboxMsgModel[] Listed(List<IInboxMsgModel> items)
    {
        CullMessages(items);
        return [.. items];
    }
}
