/*
 * Asks InboxNetwork for the player's messages and takes them through a fixed chain: expired ones
 * go out, ClaimBook completes the list, InboxMsgFilter drops or hides repeats, and the rest is
 * divided among the listeners. Messages of a known family are handed over by event and not kept
 * here; the others stay in CommonMsgs, without those that hide behind another. The filter waits
 * for the player's club, so the division can come later than the list itself. Deleting takes a
 * message out of CommonMsgs first and puts it back if an error comes.
 */
using MessageTypes = InboxMessageModel;

/// <summary>Fetches the player's messages, drops those out of date, and hands each family its own.</summary>
public partial class InboxMsgMgr
{
    /// <summary>Where the club's button finds the club that sent the player away.</summary>
    public const string KICK_MSG_KEY = "UNSEEN_KICK_MSG";
    public const string KICK_CLUB_NAME = "KICK_CLUB_NAME";

    private readonly ClaimBook letters = ClaimBook.Inst;
    private InboxMsgFilter? _filter;

    public event Action<InboxMessageModel[]>? OnCommonMsgUpdated;

    public event Action<InboxMessageModel[]>? OnSetFreeGift;

    public event Action<InboxMessageModel[]>? OnSetClubGift;

    public event Action<InboxMessageModel[]>? OnSetThankMsg;

    public event Action<InboxMessageModel[]>? OnPurchaseMsg;

    public event Action<InboxMessageModel[]>? OnOfferwallRewardMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreDailyGiftMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreFirsTimeGiftMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreDipRewardMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreZuvsBountyRewardMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreBOGORewardMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreWaterfallRewardMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreClubGiftBonusMsg;

    public event Action<InboxMessageModel[]>? OnWebStoreAnimalSanctuaryPurchaseMsg;

    /// <summary>The messages that may be listed, each with those that hide behind it.</summary>
    public Dictionary<string, List<string>> MsgDependency { get; private set; } = [];

    public HashSet<InboxMessageModel> CommonMsgs { get; private set; } = [];

    /// <summary>The server has said what waits for the player.</summary>
    public bool IsTold { get; private set; }

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    /// <summary>Without an answer the lists stay as they are. The handle is called in any case.</summary>
    public void GetInboxMsg(Action? handle, int limit)
    {
        // Without a network or a user nothing is asked and no event is raised; only the handle
        // runs.
        if (InboxNetwork.Inst is not { } network || UserId.Length == 0)
        {
            handle?.Invoke();
            return;
        }
        network.GetMsgList(UserId, (page, _) =>
        {
            // Expired messages have to go first: the filter lets the first message of a club stand
            // for later ones, so an expired invitation could otherwise hide one that still counts.
            if (page?.msgs is { } messages)
                CleanDupMsgs(letters.Complete(CleanExpiredMsgs(messages)), filtered =>
                {
                    // Set before the messages are handed out, so listeners called by the next step
                    // already see it as true.
                    IsTold = true;
                    DivideRewardAndCommonMsgs(filtered);
                    ProcessClubKickedMsg(CommonMsgs);
                });
            else
                OnCommonMsgUpdated?.Invoke([.. CommonMsgs]);
            // Runs once the list has answered and does not wait for the club lookup inside the
            // filter. Code that needs the new lists should listen to the events.
            handle?.Invoke();
        }, limit, null);
    }

    /// <summary>The row is for whoever shows it to remove. A message that could not be deleted is there again.</summary>
    public void DeleteMsgByModel(InboxMessageModel msgModel, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handle)
    {
        // The set is held on to because a refresh replaces CommonMsgs. If the deletion fails after
        // that, the message returns to the set it was taken from and not to the newer one.
        var list = CommonMsgs;
        var isListed = list.Remove(msgModel);
        InternalDeleteMsg(msgModel.msgId ?? "", (reply, error) =>
        {
            // Only a message that was in the set goes back; one of a reward family was never there
            // and must not turn up among the common ones.
            if (isListed && error != null)
                list.Add(msgModel);
            handle?.Invoke(reply, error);
        });
    }

    public void DeleteMsgById(string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handle)
    {
        // A listed message takes the way by model, so that it leaves the set and can return on an
        // error. Other ids, such as those of gifts, go straight to the network.
        if (CommonMsgs.FirstOrDefault(message => message.msgId == msgId) is { } message)
            DeleteMsgByModel(message, handle);
        else
            InternalDeleteMsg(msgId, handle);
    }

    private static void InternalDeleteMsg(string msgId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handle) =>
        InboxNetwork.Inst?.DeleteMsg(UserId, msgId, handle, ClaimBook.Inst.RequestFor(msgId));

    /// <summary>
    /// Sends many ids as one deletion, each with an underscore before it: "a" and "b" become
    /// "_a_b". Null or an empty array sends nothing, and nobody hears the answer.
    /// </summary>
    private static void InternalDeleteMsgByIds(string[]? msgIds)
    {
        if (msgIds is { Length: > 0 })
            InternalDeleteMsg(string.Concat(msgIds.Select(static id => "_" + id)), null);
    }

    /// <summary>What a club asks or offers is worth nothing after some days.</summary>
    private static InboxMessageModel[] CleanExpiredMsgs(InboxMessageModel[] msgModels)
    {
        // Only these four types expire, and only past the limit: with msgExpireDays at 7, a
        // message of exactly 7 days stays and one of 7.1 days goes.
        var expired = Array.FindAll(msgModels, static message =>
            message.type is MessageTypes.TYPE_INVITE or MessageTypes.TYPE_PENDING_REQ or MessageTypes.TYPE_REQ_CONFIRM or MessageTypes.TYPE_REQUEST
            && (CurrentTime.Now().ToLocalTime() - message.GetCreatedTime()).TotalDays > InboxCfg.Inst.msgExpireDays);
        InternalDeleteMsgByIds(Array.ConvertAll(expired, static message => message.msgId ?? ""));
        return [.. msgModels.Except(expired)];
    }

    private void CleanDupMsgs(InboxMessageModel[] msgs, Action<InboxMessageModel[]> handle)
    {
        // A new filter for each fetch, because it gathers ids and first messages in its fields.
        // Used again, it would take the same messages for repeats of themselves.
        _filter = new InboxMsgFilter();
        _filter.SortMessages(msgs, (filtered, _, idsToDelete, dependency) =>
        {
            // Has to be set before the handle runs, because DivideRewardAndCommonMsgs reads it to
            // decide what may be listed. The ids to hide are not needed here: a hidden message has
            // no key of its own in this dictionary.
            MsgDependency = dependency;
            InternalDeleteMsgByIds(idsToDelete);
            handle(filtered);
        });
    }

    private void DivideRewardAndCommonMsgs(InboxMessageModel[] allMsgs)
    {
        // Pairs each event with its message types. A type named here is kept out of CommonMsgs
        // even when nobody listens to its event, so a new reward type needs an entry or it is
        // listed as a common message.
        var families = new (Action<InboxMessageModel[]>? Event, string[] Types)[]
        {
            (OnSetThankMsg, [MessageTypes.TYPE_GIFT_THANK, MessageTypes.TYPE_WEB_CLUB_GIFT_THANK]),
            (OnSetClubGift, [MessageTypes.TYPE_GIFT, MessageTypes.TYPE_WEB_CLUB_GIFT]),
            (OnSetFreeGift, [MessageTypes.TYPE_FREE_GIFT, MessageTypes.TYPE_FREE_GIFT_WEB]),
            (OnPurchaseMsg, [MessageTypes.TYPE_PURCHASE]),
            (OnOfferwallRewardMsg, [MessageTypes.TYPE_OFFERWALL_REWARD]),
            (OnWebStoreDailyGiftMsg, [MessageTypes.TYPE_WEB_STORE_DAILY_GIFT, MessageTypes.TYPE_WEB_STORE_DAILY_STREAK_GIFT]),
            (OnWebStoreFirsTimeGiftMsg, [MessageTypes.TYPE_WEB_STORE_FIRST_TIME_GIFT]),
            (OnWebStoreDipRewardMsg, [MessageTypes.TYPE_WEB_STORE_DIP_REWARD]),
            (OnWebStoreZuvsBountyRewardMsg, [MessageTypes.TYPE_WEB_STORE_ZUVS_BOUNTY_REWARD]),
            (OnWebStoreBOGORewardMsg, [MessageTypes.TYPE_WEB_PURCHASE]),
            (OnWebStoreWaterfallRewardMsg, [MessageTypes.TYPE_WEB_WATERFALL_SALE]),
            (OnWebStoreClubGiftBonusMsg, [MessageTypes.TYPE_WEB_CLUB_GIFT_BONUS]),
            (OnWebStoreAnimalSanctuaryPurchaseMsg, [MessageTypes.TYPE_WEB_ANIMAL_SANCTUARY_PURCHASE]),
        };
        // Two senders who invite to the same club show the effect: the first message is a key with
        // the second behind it, so only the first is listed.
        CommonMsgs = [.. allMsgs.Where(message =>
            !families.Any(family => family.Types.Contains(message.type)) && MsgDependency.ContainsKey(message.msgId ?? ""))];
        OnCommonMsgUpdated?.Invoke([.. CommonMsgs]);
        // Each family is called even when it has no messages; the empty array is what lets a
        // listener clear its old rows.
        foreach (var (family, types) in families)
            family?.Invoke(Array.FindAll(allMsgs, message => types.Contains(message.type)));
    }

    /// <summary>
    /// Both keys are overwritten for each such message, so with several of them the last one
    /// visited remains. The id and the club's name are written together and belong to the same
    /// message.
    /// </summary>
    private static void ProcessClubKickedMsg(IEnumerable<InboxMessageModel> commonMsgs)
    {
        foreach (var message in commonMsgs.Where(static message => message.type == MessageTypes.TYPE_CLUB_KICKED))
        {
            Services.Of<IOwnPrefsService>().SetString(KICK_MSG_KEY, message.msgId ?? "");
            Services.Of<IOwnPrefsService>().SetString(KICK_CLUB_NAME, message.GetClubName() ?? "");
            ClubHudButtonController.Inst.OrNull()?.ForgetClub();
        }
    }
}
