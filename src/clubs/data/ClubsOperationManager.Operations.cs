/*
 * Gives callers one place for club operations and passes them on to an object for their kind, such
 * as reads, membership, perks or gifts. Handlers hear a ClubsOperationError with texts for an
 * alert; SnoozeLapsedMember is the exception and reports the network error itself. A few methods
 * do a little more: SyncClubPerks packs its arguments into one object, the GetRecommendedClubs_
 * variants pick an algorithm from the config, and some getters read the cache without a request.
 * Flags like forceFetch are passed on unread, so their effect is decided further on.
 */
using Promises;
using TopClubs = ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>;

/// <summary>Each operation is done by the class for its kind.</summary>
public partial class ClubsOperationManager
{
    /// <summary>
    /// forceFetch is off unless asked for; what may be answered without a fetch is up to reads.
    /// </summary>
    public void GetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        reads.GetClubByUserId(userId, handler, forceFetch);

    /// <summary>
    /// Has no forceFetch, so a caller can't choose between a fresh and a kept answer.
    /// </summary>
    public void CheckClubFeatureAndGetClubByUserId(string userId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        reads.CheckClubFeatureAndGetClubByUserId(userId, handler);

    public void GetClubByClubId(string clubId, Action<ClubModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        reads.GetClubByClubId(clubId, handler, forceFetch);

    /// <summary>
    /// The caller names no event, though ClubsNetwork.GetMember has a place for one.
    /// </summary>
    public void GetMember(string userId, bool needLastUpdate, bool needDetails, Action<ClubMemberModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        reads.GetMember(userId, needLastUpdate, needDetails, handler, forceFetch);

    /// <summary>
    /// The event group comes after the handler, so pass forceFetch by name when there is no group.
    /// </summary>
    public void GetMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler, string? eventGroupId = null,
        bool forceFetch = false) =>
        reads.GetMemberList(clubId, handler, eventGroupId, forceFetch);

    /// <summary>
    /// Takes neither an event group nor forceFetch; use GetMemberList when one of them matters.
    /// </summary>
    public void GetOtherClubMemberList(string clubId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler) =>
        reads.GetOtherClubMemberList(clubId, handler);

    /// <summary>
    /// Null says that the cache holds no id, which isn't proof that the player has no club.
    /// </summary>
    public string? GetMyCachedClubIdWithoutNetworkCall() => ClubsCachedDataCenter.Inst.MyClubId;

    /// <summary>
    /// Answers with a promise instead of a handler, and forceFetch has no default, so the caller
    /// has to decide.
    /// </summary>
    public IPromise GetCurrentMembersClub(bool forceFetch) => reads.GetCurrentMembersClub(forceFetch);

    /// <summary>
    /// Static, so it can be asked before there is a manager.
    /// </summary>
    public static bool IsClubFeatureAvailable() => ClubMembership.IsClubFeatureAvailable();

    /// <summary>
    /// Goes with IsClubFeatureAvailable: a caller who finds the feature off can hand this error to
    /// its own handler.
    /// </summary>
    public static ClubsOperationError CreateFeatureUnavailableError() => ClubMembership.CreateFeatureUnavailableError();

    /// <summary>
    /// Asks for neither the player nor the progress, which ClubsNetwork.JoinClub needs, so
    /// membership has to supply them.
    /// </summary>
    public void JoinClub(string clubId, string? invitationId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        membership.JoinClub(clubId, invitationId, handler);

    /// <summary>
    /// The handler gets an inbox message, so success here doesn't mean that the player has joined.
    /// </summary>
    public void RequestJoinClub(string username, string clubId, string? msgId, string source,
        Action<InboxMessageModel?, ClubsOperationError?>? handler) =>
        membership.RequestJoinClub(username, clubId, msgId, source, handler);

    /// <summary>
    /// No club id is needed, as the request to leave names just the player.
    /// </summary>
    public void LeaveClub(Action<ClubModel?, ClubsOperationError?>? handler) => membership.LeaveClub(handler);

    /// <summary>
    /// The parameter membership hides the field of that name. Without "this." the call would go to
    /// the ClubType value and not compile.
    /// </summary>
    public void CreateClub(string clubName, string motto, string iconId, int requiredIslandId, ClubType membership,
        Action<ClubModel?, ClubsOperationError?>? handler) =>
        this.membership.CreateClub(clubName, motto, iconId, requiredIslandId, membership, handler);

    /// <summary>
    /// Needs "this." for the same reason as CreateClub. There is no clubName, so a club can't be
    /// renamed through here.
    /// </summary>
    public void ManageClub(string clubId, string motto, string iconId, int requiredIslandId, ClubType membership,
        Action<ClubModel?, ClubsOperationError?>? handler) =>
        this.membership.ManageClub(clubId, motto, iconId, requiredIslandId, membership, handler);

    public void AssignAbTest(string clubId, string abTestName, string cohortName, Action<ClubModel?, ClubsOperationError?>? handler) =>
        membership.AssignAbTest(clubId, abTestName, cohortName, handler);

    /// <summary>
    /// Takes just the one to be promoted; the player who acts, whom ClubsNetwork.PromoteMember
    /// wants first, isn't asked for.
    /// </summary>
    public void PromoteMember(string promoteId, Action<ClubModel?, ClubsOperationError?>? handler) => membership.PromoteMember(promoteId, handler);

    public void PromoteCoordinator(string promoteId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        membership.PromoteCoordinator(promoteId, handler);

    public void RevokeCoordinator(string revokeId, Action<ClubModel?, ClubsOperationError?>? handler) =>
        membership.RevokeCoordinator(revokeId, handler);

    /// <summary>
    /// The handler gets members and not the club, so a caller that shows the club has to update it
    /// from this list.
    /// </summary>
    public void KickMember(string kickId, Action<ClubMemberModel[]?, ClubsOperationError?>? handler) => membership.KickMember(kickId, handler);

    /// <summary>
    /// The handler hears of an error but gets no model. ClubsNetwork.InviteMembers stays silent on
    /// null inviteeIds, so what the handler hears then depends on membership.
    /// </summary>
    public void InviteMembers(string userId, string clubId, string[]? inviteeIds, string source, string inviteesClubId,
        Action<ClubsOperationError?>? handler) =>
        membership.InviteMembers(userId, clubId, inviteeIds, source, inviteesClubId, handler);

    /// <summary>
    /// ClubsNetwork.RecommendClub wants the ids as one string, such as "a_b" for a and b. Here they
    /// are still an array, so callers shouldn't join them.
    /// </summary>
    public void RecommendClub(string userId, string clubId, string[]? inviteeIds, Action<ClubsOperationError?>? handler) =>
        membership.RecommendClub(userId, clubId, inviteeIds, handler);

    public void RequestResponse(string clubId, string reqMsgId, string response, Action<ClubsOperationError?>? handler) =>
        membership.RequestResponse(clubId, reqMsgId, response, handler);

    /// <summary>
    /// Takes the whole list and its order beside the changed bulletin, as
    /// ClubsNetwork.UpdateBulletinsAndDisplayOrder sends both together.
    /// </summary>
    public void SaveClubBulletins(string clubId, ClubBulletinModel modifiedClubBulletin, bool isNewBulletin, ClubBulletinModel[] clubBulletins,
        int[] clubBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler = null) =>
        notes.SaveClubBulletins(clubId, modifiedClubBulletin, isNewBulletin, clubBulletins, clubBulletinsIndexFromDisplayOrder, handler);

    /// <summary>
    /// Has the same shape as SaveClubBulletins without the isNewBulletin flag. Look in notes for
    /// how the list and the deleted bulletin have to agree before changing a caller.
    /// </summary>
    public void DeleteClubBulletin(string clubId, ClubBulletinModel deletedClubBulletin, ClubBulletinModel[] clubBulletins,
        int[] clubBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler = null) =>
        notes.DeleteClubBulletin(clubId, deletedClubBulletin, clubBulletins, clubBulletinsIndexFromDisplayOrder, handler);

    /// <summary>
    /// Takes the new order first and the previous one second. Both are int arrays, so a swap
    /// compiles.
    /// </summary>
    public void UpdateBulletinsDisplayOrder(ClubModel curClub, ClubBulletinModel[] clubBulletins, int[] clubBulletinsIndexFromDisplayOrder,
        int[] prevBulletinsIndexFromDisplayOrder, Action<ClubModel?, ClubsOperationError?>? handler = null) =>
        notes.UpdateBulletinsDisplayOrder(curClub, clubBulletins, clubBulletinsIndexFromDisplayOrder, prevBulletinsIndexFromDisplayOrder, handler);

    /// <summary>
    /// Takes no display order, unlike the calls for the club's own bulletins.
    /// </summary>
    public void UpdateAdminBulletins(string clubId, ClubBulletinModel[] adminBulletins, Action<ClubModel?, ClubsOperationError?>? handler = null) =>
        notes.UpdateAdminBulletins(clubId, adminBulletins, handler);

    /// <summary>
    /// Can lead to a request, so the answer comes through the handler; use
    /// GetCurrentPerkWithoutNetworkCall for an answer at once.
    /// </summary>
    public void GetCurrentPerk(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        perks.GetCurrentPerk(clubId, handler, forceFetch);

    /// <summary>
    /// Returns at once and may be null, so a caller has to cope with having no perks yet.
    /// </summary>
    public ClubPerksModel? GetCurrentPerkWithoutNetworkCall() => perks.GetCurrentPerkWithoutNetworkCall();

    /// <summary>
    /// Makes the same call as GetCurrentPerkWithoutNetworkCall, for callers who depend on the
    /// interface.
    /// </summary>
    public IClubPerksModel? GetICurrentPerkWithoutNetworkCall() => perks.GetCurrentPerkWithoutNetworkCall();

    /// <summary>
    /// Names each value as it packs them, so the order of the parameters needn't match that of
    /// Contribution. With tributeNum 3 and nothing else, Tributes is 3 and Coins and RawPoints stay
    /// 0. A null requestId is passed on as null, though ClubsNetwork.SyncClubPerks wants one, so it
    /// has to be filled in by perks.
    /// </summary>
    public void SyncClubPerks(string eventId, string clubId, string? helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler,
        int tributeNum = 0, long coinNum = 0, bool tributesAvailable = false, bool isDebug = false, long rawPoints = 0, string rawReason = "",
        bool isRecovery = false, int thrivingAnimals = 0, int animalClubPoints = 0, string? requestId = null) =>
        perks.SyncClubPerks(eventId, clubId, helpPerkId, handler, new ClubPerkOperations.Contribution
        {
            Tributes = tributeNum, Coins = coinNum, TributesAvailable = tributesAvailable, IsDebug = isDebug, RawPoints = rawPoints,
            RawReason = rawReason, IsRecovery = isRecovery, ThrivingAnimals = thrivingAnimals, AnimalClubPoints = animalClubPoints,
            RequestId = requestId,
        });

    /// <summary>
    /// Null when the cache has no perks, so don't read it as a league with the id 0.
    /// </summary>
    public int? GetCurrentCachedClubLeagueId() => ClubsCachedDataCenter.Inst.GetCurrentClubPerksModel()?.GetLeagueId();

    public void GetPerkForOtherClub(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        perks.GetPerkForOtherClub(clubId, handler, forceFetch);

    /// <summary>
    /// The handler gets the member, since the helped perk is a choice of the player and not of the
    /// club.
    /// </summary>
    public void UpdateHelpPerkId(string clubId, string helpPerkId, Action<ClubMemberModel?, ClubsOperationError?>? handler) =>
        perks.UpdateHelpPerkId(clubId, helpPerkId, handler);

    /// <summary>
    /// Takes the new order first and the previous one second, both as int arrays. The club isn't
    /// asked for.
    /// </summary>
    public void UpdatePerksDisplayOrder(int[] perkIndexFromDisplayOrder, int[] previousPerkIndexFromDisplayOrder, bool[] isPerkAtIndexSpecial,
        string helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler) =>
        perks.UpdatePerksDisplayOrder(perkIndexFromDisplayOrder, previousPerkIndexFromDisplayOrder, isPerkAtIndexSpecial, helpPerkId, handler);

    /// <summary>
    /// Here requestId is required, while SyncClubPerks lets it be left out.
    /// </summary>
    public void ClaimDailyPerkReward(string? clubId, string requestId, Action<ClubPerksModel?, ClubsOperationError?>? handler) =>
        perks.ClaimDailyPerkReward(clubId, requestId, handler);

    /// <summary>
    /// Static, so perks is the parameter and not the field. Null is accepted, and the result may be
    /// null too.
    /// </summary>
    public static ClubPerksModel? ApplyDeltaOnPerks(ClubPerksModel? perks) => ClubPerkOperations.ApplyDeltaOnPerks(perks);

    /// <summary>
    /// The caller names no event. ClubsNetwork.CheckEventReward needs its id and its end, so ranks
    /// has to know them.
    /// </summary>
    public void CheckPreEventReward(Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        ranks.CheckPreEventReward(handler, forceFetch);

    public void CheckPreEventRankReward(Action<ClubPerkLeaderboardRankModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        ranks.CheckPreEventRankReward(handler, forceFetch);

    /// <summary>
    /// A null group is allowed here but not in ClubsNetwork.GetMembersFromEventGroup, so ranks has
    /// to deal with it first.
    /// </summary>
    public void GetMembersFromPrevEvent(string? eventGroup, Action<ClubPerkLeaderboardRankModel?, ClubsOperationError?>? handler) =>
        ranks.GetMembersFromPrevEvent(eventGroup, handler);

    /// <summary>
    /// The handler hears just of an error; the perks model that a claim returns in ClubsNetwork
    /// doesn't come through here.
    /// </summary>
    public void ClaimPreEventReward(string clubId, Action<ClubsOperationError?>? handler) => ranks.ClaimPreEventReward(clubId, handler);

    /// <summary>
    /// Unlike ClaimPreEventReward, it needs the event group from the caller.
    /// </summary>
    public void ClaimPreEventRankReward(string clubId, string eventGroupId, Action<ZOZMetaDataModel?, ClubsOperationError?>? handler) =>
        ranks.ClaimPreEventRankReward(clubId, eventGroupId, handler);

    /// <summary>
    /// The caller also says which reward and how much of it, so these have to match what the check
    /// of the ranks told.
    /// </summary>
    public void ClaimPreviousEventRankRewardFromServer(string clubId, string eventGroupId, string rewardType, int rewardValue,
        Action<ZOZMetaDataModel?, ClubsOperationError?>? handler) =>
        ranks.ClaimPreviousEventRankRewardFromServer(clubId, eventGroupId, rewardType, rewardValue, handler);

    /// <summary>
    /// A null event group is allowed here, while ClubsNetwork.GetClubRank wants one, so the choice
    /// falls to ranks.
    /// </summary>
    public void GetClubRank(string clubId, string? eventGroupId, Action<ClubPerkRankModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        ranks.GetClubRank(clubId, eventGroupId, handler, forceFetch);

    /// <summary>
    /// Ranks start at 1: the defaults ask for the places 1 to 50, and a next page would start at 51
    /// with the cursor of the last one.
    /// </summary>
    public void GetTopClubRanks(Action<TopClubs?, ClubsOperationError?>? handler, int limit = 50, int startRank = 1, string? cursor = null,
        bool forceFetch = false) =>
        ranks.GetTopClubRanks(handler, limit, startRank, cursor, forceFetch);

    /// <summary>
    /// By default it asks for up to 10 clubs on either side, 20 beside the own club.
    /// </summary>
    public void GetClubsAroundMe(string clubId, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler, int upLimit = 10, int botLimit = 10,
        bool forceFetch = false) =>
        ranks.GetClubsAroundMe(clubId, handler, upLimit, botLimit, forceFetch);

    /// <summary>
    /// Clubs with just as many points aren't part of this list; GetClubsEqualOrBelowMeWithCursor
    /// asks for them.
    /// </summary>
    public void GetClubsAboveMeWithCursor(long totalPoints, string? cursor, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler,
        int upLimit = 10) =>
        ranks.GetClubsAboveMeWithCursor(totalPoints, cursor, handler, upLimit);

    /// <summary>
    /// Give it the same totalPoints as the call for the clubs above, or the two lists may overlap
    /// or leave a gap.
    /// </summary>
    public void GetClubsEqualOrBelowMeWithCursor(long totalPoints, string? cursor, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler,
        int belowLimit = 10) =>
        ranks.GetClubsEqualOrBelowMeWithCursor(totalPoints, cursor, handler, belowLimit);

    /// <summary>
    /// The flag is on by default here, the opposite of forceFetch elsewhere, so pass false when an
    /// older answer will do.
    /// </summary>
    public void CheckForRecommendedClubChange(Action<ClubRecommendAChangeModel?, ClubsOperationError?>? handler, bool forceUpdate = true) =>
        ranks.CheckForRecommendedClubChange(handler, forceUpdate);

    /// <summary>
    /// ClubsNetwork.GetClubThanks also wants a player and an expiration, which aren't asked for
    /// here.
    /// </summary>
    public void GetClubThanks(string clubId, Action<ClubGiftThanksModel[]?, ClubsOperationError?>? handler) => gifts.GetClubThanks(clubId, handler);

    public void PurchaseGift(string clubId, string iapId, string receiptId, Action<ClubsOperationError?>? handler) =>
        gifts.PurchaseGift(clubId, iapId, receiptId, handler);

    public void GiveThanks(string thankId, bool needInbox, bool ignore, string source, Action<ClubsOperationError?>? handler) =>
        gifts.GiveThanks(thankId, needInbox, ignore, source, handler);

    public void CheckClubFreeGift(string clubId, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        gifts.CheckClubFreeGift(clubId, handler, forceFetch);

    /// <summary>
    /// Three ints follow one another here too, in the order that ClubsNetwork.TapClubFreeGift uses.
    /// </summary>
    public void TapClubFreeGift(string clubId, int maxCount, int duration, int cooldown, Action<ClubFreeGiftModel?, ClubsOperationError?>? handler) =>
        gifts.TapClubFreeGift(clubId, maxCount, duration, cooldown, handler);

    /// <summary>
    /// The timeout has no default, so the caller must choose one; ClubsNetwork.ClaimClubFreeGift
    /// makes it the limit of a single try.
    /// </summary>
    public void ClaimClubFreeGift(string chestId, string msgId, Action<ClaimFreeGiftModel?, ClubsOperationError?>? handler,
        float networkTimeOutInSeconds) =>
        gifts.ClaimClubFreeGift(chestId, msgId, handler, networkTimeOutInSeconds);

    /// <summary>
    /// Takes just the wanted duration and effect. The base time and the upper bounds that the
    /// request needs have to come from gifts.
    /// </summary>
    public void ApplyClubBooster(string clubId, int duration, float effect, Action<ClubPointBoosterModel?, ClubsOperationError?>? handler) =>
        gifts.ApplyClubBooster(clubId, duration, effect, handler);

    public void CheckClubBooster(string clubId, Action<ClubPointBoosterModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        gifts.CheckClubBooster(clubId, handler, forceFetch);

    public void SyncClubQuest(string clubId, Action<ClubQuestModel?, ClubsOperationError?>? handler, bool forceFetch = false) =>
        gifts.SyncClubQuest(clubId, handler, forceFetch);

    /// <summary>
    /// The daily cap that ClubsNetwork.InitiateQuest sends isn't a parameter here, so callers can't
    /// set it.
    /// </summary>
    public void InitiateQuest(string clubId, string? curQuestId, string nextQuestId, bool completePrev,
        Action<ClubQuestModel?, ClubsOperationError?>? handler) =>
        gifts.InitiateQuest(clubId, curQuestId, nextQuestId, completePrev, handler);

    /// <summary>
    /// The handler gets the club and not the quest, so a caller that shows the quest has to fetch
    /// it with SyncClubQuest.
    /// </summary>
    public void CallToActionForQuest(string clubId, string questId, string message, Action<ClubModel?, ClubsOperationError?>? handler) =>
        gifts.CallToActionForQuest(clubId, questId, message, handler);

    /// <summary>
    /// Takes the source and the algorithm as free strings. The four variants below fill them in, so
    /// prefer one of those where it fits.
    /// </summary>
    public void GetRecommendedClubs(string source, string algoVerion, int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        discovery.GetRecommendedClubs(source, algoVerion, limit, handler, forceFetch);

    /// <summary>
    /// The config has to be loaded before this is called: "!" quiets the compiler but checks
    /// nothing, so without a config this throws before discovery or the handler is reached.
    /// </summary>
    public void GetRecommendedClubs_ClubEntry_JoinNow(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        GetRecommendedClubs("ClubEntry_JoinNow", ClubsCfg.Inst!.clubEntryJoinNowAlgoVer, limit, handler, forceFetch);

    /// <summary>
    /// Differs from the JoinNow variant in its source and its config field, so the two places can
    /// run different algorithms.
    /// </summary>
    public void GetRecommendedClubs_ClubEntry_Find(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        GetRecommendedClubs("ClubEntry_Find", ClubsCfg.Inst!.clubEntryFindAlgoVer, limit, handler, forceFetch);

    /// <summary>
    /// Reads a field of its own as well; a change to it leaves the other entries as they are.
    /// </summary>
    public void GetRecommendedClubs_ClubEntryV2(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        GetRecommendedClubs("ClubEntryV2", ClubsCfg.Inst!.clubEntryV2AlgoVer, limit, handler, forceFetch);

    /// <summary>
    /// The same path for the discover tab, and it needs the loaded config too.
    /// </summary>
    public void GetRecommendedClubs_FromClubDiscover(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        bool forceFetch = false) =>
        GetRecommendedClubs("FromClubDiscover", ClubsCfg.Inst!.clubDiscoverTabAlgoVer, limit, handler, forceFetch);

    /// <summary>
    /// Goes straight to discovery without a source or an algorithm from the config, and takes a
    /// league filter instead.
    /// </summary>
    public void GetRecommendedClubsV4(int limit, Action<ClubRecommendationModel?, ClubsOperationError?>? handler,
        ClubRecommendationLeagueFilterType leagueFilterType, bool forceFetch = false) =>
        discovery.GetRecommendedClubsV4(limit, handler, leagueFilterType, forceFetch);

    /// <summary>
    /// The cursor comes after the handler here but before it in GetClubsByName, so take care when
    /// changing from one to the other.
    /// </summary>
    public void SearchClubs(string name, Action<ClubSearchModel?, ClubsOperationError?>? handler, string? cursor = null, bool exactSearch = false) =>
        discovery.SearchClubs(name, handler, cursor, exactSearch);

    /// <summary>
    /// The handler gets the page and not a bare array, as in ClubsNetwork.GetClubsByName.
    /// </summary>
    public void GetClubsByName(string clubName, string? cursorStr, Action<ZOZMetaDataArrayWrapperModel<ClubModel>?, ClubsOperationError?>? handler) =>
        discovery.GetClubsByName(clubName, cursorStr, handler);

    /// <summary>
    /// Has no handler and returns nothing, so the caller can't learn the outcome from this call.
    /// </summary>
    public void CheckForLapsedMemberReactivation() => lapsed.CheckForLapsedMemberReactivation();

    /// <summary>
    /// Hands over the network error as it is, without alert texts; a caller who wants to show it
    /// can wrap it in a ClubsOperationError.
    /// </summary>
    public void SnoozeLapsedMember(string userId, Action<ClubMemberModel?, ZOZNetworkError?>? callback) =>
        lapsed.SnoozeLapsedMember(userId, callback);
}
