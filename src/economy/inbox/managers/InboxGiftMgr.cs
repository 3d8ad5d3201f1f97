/*
 * Turns inbox messages, owned chests and time-locked rewards into row models, caches them and
 * raises an event for each kind. Two paths lead in: InboxMsgMgr pushes its message families
 * through the events subscribed in the constructor, while GetGifts pulls the event end, the chests
 * and the timelocks. Lists are replaced as a whole at each refresh, but the thanks and the event
 * end each keep one instance that is changed in place. The manager has to exist before InboxMsgMgr
 * hands out messages, or they find no listener here.
 */
using Promises;

/// <summary>The gifts: chests that the player has, what clubs send, and rewards that open at their time.</summary>
public class InboxGiftMgr
{
    private const string MvpChest = "mvp_";

    private Promise? perkCelebrationShownPromise;

    public InboxGiftMgr(InboxMsgMgr msgMgr)
    {
        msgMgr.OnOfferwallRewardMsg += GetOfferwallRewards;
        msgMgr.OnSetFreeGift += GetFreeGifts;
        msgMgr.OnSetClubGift += GetClubGifts;
        msgMgr.OnSetThankMsg += GetGiftThanks;
    }

    public event Action<InboxGiftboxModel[]>? OnFreeGiftUpdated;

    public event Action<InboxClubGiftModel[]>? OnClubGiftUpdated;

    public event Action<InboxThanksMsgModel>? OnThankMsgUpdated;

    public event Action<InboxEventEndModel>? OnEventEndUpdated;

    public event Action<InboxGiftboxModel[]>? OnGiftboxUpdated;

    public event Action<InboxMvpGiftboxModel[]>? OnClubMvpUpdated;

    public event Action<RewardTimelockModel[]>? OnTimelockUpdated;

    public event Action<InboxOfferwallRewardModel[]>? OnOfferwallRewardUpdated;

    public InboxEventEndModel CachedEventEnd { get; } = new();

    public InboxGiftboxModel[] CachedFreeGifts { get; private set; } = [];

    public InboxThanksMsgModel CachedThankGifts { get; } = new();

    public InboxClubGiftModel[] CachedClubGifts { get; private set; } = [];

    public InboxGiftboxModel[] CachedGiftboxes { get; private set; } = [];

    public InboxMvpGiftboxModel[] CachedClubMvpChests { get; private set; } = [];

    public RewardTimelockModel[] CachedRewardTimelocks { get; private set; } = [];

    public InboxOfferwallRewardModel[] CachedOfferwallRewards { get; private set; } = [];

    /// <param name="perkCelebrationShownPromise">Hears whether the last event of perks still has something to celebrate.</param>
    public void GetGifts(Promise? perkCelebrationShownPromise)
    {
        // Kept in a field because the event check answers later. It has to be set before
        // GetEventEndMessage, whose callback settles it.
        this.perkCelebrationShownPromise = perkCelebrationShownPromise;
        GetEventEndMessage();
        GetGiftboxes();
        GetRewardTimelocks();
    }

    /// <summary>
    /// Serves as the filter for owned chests, so an id that the config does not know is left out
    /// with a warning and gets no row.
    /// </summary>
    public static bool IsValidGiftboxId(string? giftboxId)
    {
        if (string.IsNullOrEmpty(giftboxId))
        {
            HOKU.Warn("giftboxId in StoreInventory is null or empty", HOKU.Topic.NONE);
            return false;
        }
        var isKnown = GiftBoxDBCfg.Inst?.GetGiftBoxById(giftboxId) != null;
        if (!isKnown)
            HOKU.Warn($"cannot find giftbox with id: {giftboxId}", HOKU.Topic.NONE);
        return isKnown;
    }

    /// <summary>
    /// The prefix is compared exactly, case included: "mvp_a" passes and "MVP_a" does not.
    /// </summary>
    public static bool IsValidClubMVPBonusGiftboxId(string giftboxId) => giftboxId.StartsWith(MvpChest, StringComparison.Ordinal);

    private void GetEventEndMessage() => EventEndManager.Inst.CheckPrevEventRewards((perks, error) =>
    {
        // The promise is settled before the row is published. Either way it gets the event id,
        // which is null when no perks came back.
        if (error != null)
            perkCelebrationShownPromise?.Reject(perks?.eventId);
        else
            perkCelebrationShownPromise?.Resolve(perks?.eventId);
        CachedEventEnd.isReady = error == null;
        OnEventEndUpdated?.Invoke(CachedEventEnd);
    });

    /// <summary>One entry for each chest.</summary>
    private void GetGiftboxes()
    {
        var inventory = StoreInventory.Inst;
        // An id owned three times gives three entries. Negative counts are raised to 0 because
        // Enumerable.Repeat throws on them. The lookup splits club MVP chests from the rest and
        // gives an empty sequence for a side without chests, so both lists can be built without a
        // check.
        var chests = inventory.giftboxes.Keys.Where(IsValidGiftboxId)
            .SelectMany(id => Enumerable.Repeat(id, Math.Max(inventory.GetGiftboxCount(id), 0))).ToLookup(IsValidClubMVPBonusGiftboxId);
        CachedGiftboxes = [.. chests[false].Select(static id => new InboxGiftboxModel { giftboxId = id })];
        CachedClubMvpChests = [.. chests[true].Select(static id => new InboxMvpGiftboxModel { giftboxId = id })];
        OnGiftboxUpdated?.Invoke(CachedGiftboxes);
        OnClubMvpUpdated?.Invoke(CachedClubMvpChests);
    }

    private void GetRewardTimelocks() => RewardsOperationManager.Inst.GetUnresolvedRewardTimelocks(0, (timelocks, error) =>
    {
        // An error or a null answer empties the list, and the listeners still hear of it, so old
        // timelocks do not linger.
        CachedRewardTimelocks = error == null && timelocks != null ? timelocks : [];
        // Sorts in place by the models' own comparison, so the array that came with the answer is
        // itself reordered.
        Array.Sort(CachedRewardTimelocks);
        OnTimelockUpdated?.Invoke(CachedRewardTimelocks);
    });

    /// <summary>The server keeps a box that was opened, and repeats its answer, until the game throws it away.</summary>
    private void GetFreeGifts(InboxMessageModel[] msgModels)
    {
        // Boxes that have already paid are parted from those still to open. Without this, a box
        // that the server goes on listing would be offered again.
        var (shop, boxes) = (GiftShopDBCfg.Inst, msgModels.ToLookup(static message => ClaimBook.Inst.HasPaid(message.msgId)));
        // Comes before the shop is checked, so paid boxes are thrown away even when no free gift
        // box is configured.
        foreach (var opened in boxes[true])
            InboxManager.Inst.MsgMgr.DeleteMsgById(opened.msgId!, null);
        // Without a box for TYPE_FREE_GIFT no row is shown, not even for the other free type.
        // Otherwise each message looks up the box of its own type and gets an empty id if there is
        // none.
        CachedFreeGifts = string.IsNullOrEmpty(shop?.GetFreeGiftBoxId(InboxMessageModel.TYPE_FREE_GIFT)) ? [] : [.. boxes[false].Select(message =>
            new InboxGiftboxModel { giftboxId = shop.GetFreeGiftBoxId(message.type ?? "") ?? "", msgType = message.type, msgId = message.msgId })];
        OnFreeGiftUpdated?.Invoke(CachedFreeGifts);
    }

    private void GetClubGifts(InboxMessageModel[] msgModels)
    {
        // One row for each message, in the same order. An empty array gives an empty list and is
        // still published, which clears the rows of an earlier refresh.
        CachedClubGifts = Array.ConvertAll(msgModels, static message => new InboxClubGiftModel
        {
            senderId = message.GetUserId(), senderName = message.GetUserName(), bundleId = message.GetBundleId(), fbId = message.GetUserFbId(),
            msgModel = message, isWebstoreClubGift = message.type == InboxMessageModel.TYPE_WEB_CLUB_GIFT,
        });
        OnClubGiftUpdated?.Invoke(CachedClubGifts);
    }

    private void GetGiftThanks(InboxMessageModel[] msgModels)
    {
        // The model stays the same object. Its isReady is worked out from this array, so an empty
        // one hides the row without further steps.
        CachedThankGifts.thanks = msgModels;
        OnThankMsgUpdated?.Invoke(CachedThankGifts);
    }

    private void GetOfferwallRewards(InboxMessageModel[] msgModels)
    {
        CachedOfferwallRewards = Array.ConvertAll(msgModels, static message =>
            new InboxOfferwallRewardModel { msgId = message.msgId ?? "", data = message.data ?? "", rewarded = message.rewarded });
        OnOfferwallRewardUpdated?.Invoke(CachedOfferwallRewards);
    }
}
