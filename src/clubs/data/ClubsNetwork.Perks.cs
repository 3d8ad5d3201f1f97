/*
 * Sends the requests about club perks: contributions, the order of display, daily and event
 * rewards, and the ranking of clubs. Each method builds a call on its endpoint and hands it to
 * Request, which waits for the first sync and for a network before it sends. CheckEventReward and
 * GetMembersFromEventGroup go through Ask instead, for a quick answer, while ClaimEventReward and
 * CheckEventRankReward bring timeouts of their own. Nothing is kept here between calls, so callers
 * pass the event, the club and the perk setup anew each time.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

public partial class ClubsNetwork
{
    /// <summary>
    /// The endpoint wants Now before booster and requestId at the very end, so the order differs
    /// from this signature; check both when adding a value. The last three defaults describe a sync
    /// without raw points. The caller makes requestId, so it can send the same one again when it
    /// repeats a sync.
    /// </summary>
    public void SyncClubPerks(string userId, string clubId, int tributeNum, int cooldown, long coinNum, string eventId, string eventGroupId, string ver,
        string eventStartTime, string eventEndTime, List<Facts> perksInfo, Facts volcanoSetting, List<Facts>? volcanoSpeedInfo, string? helpPerkId,
        bool isDebug, int clubRankRewardVersion, string requestId, Action<ClubPerksModel?, ZOZNetworkError?>? handler, float booster = 0, long rawPoints = 0,
        string rawReason = "") =>
        Request(Api<lorvane.clubs.perks>().SyncClubPerks(userId, clubId, tributeNum, cooldown, coinNum, eventId, eventGroupId, ver, eventStartTime,
            eventEndTime, perksInfo, volcanoSetting, volcanoSpeedInfo, helpPerkId, isDebug, clubRankRewardVersion, Now, booster, rawPoints, rawReason, requestId),
            handler);

    /// <summary>
    /// Takes the same perk and volcano setup as SyncClubPerks, but no player and no contribution,
    /// so it suits a caller who just wants the state.
    /// </summary>
    public void GetClubPerks(string clubId, string eventId, string eventGroupId, string ver, string eventStartTime, string eventEndTime,
        List<Facts> perksInfo, Facts volcanoSetting, List<Facts>? volcanoSpeedInfo, int clubRankRewardVersion,
        Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.get_or_create>().GetClubPerks(clubId, eventId, eventGroupId, ver, eventStartTime, eventEndTime, perksInfo,
            volcanoSetting, volcanoSpeedInfo, clubRankRewardVersion), handler);

    /// <summary>
    /// Two ids are enough here: no perk setup is sent, although the endpoint class is that of
    /// SyncClubPerks.
    /// </summary>
    public void GetClubPerksWithEventGroupId(string clubId, string eventGroupId, Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks>().GetClubPerksWithEventGroupId(clubId, eventGroupId), handler);

    /// <summary>
    /// The reply is the member, whose choice of perk changes, and not the perks of the club.
    /// </summary>
    public void UpdateHelpingPerk(string userId, string clubId, string eventId, string eventGroupId, string helpPerkId,
        Action<ClubMemberModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.help_perk_id>().UpdateHelpingPerk(userId, clubId, eventId, eventGroupId, helpPerkId, Now), handler);

    /// <summary>
    /// Both arrays are passed on without a check of their lengths, so the caller has to keep them
    /// in step.
    /// </summary>
    public void UpdatePerksDisplayOrder(string userId, string? clubId, string eventId, string eventGroupId, string helpPerkId,
        int[] perkIndexFromDisplayOrder, bool[] isPerkAtIndexSpecial, Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.update_display_order>()
            .UpdatePerksDisplayOrder(userId, clubId, eventId, eventGroupId, helpPerkId, perkIndexFromDisplayOrder, isPerkAtIndexSpecial), handler);

    /// <summary>
    /// The club, the event and its end may be null; the player and requestId may not.
    /// </summary>
    public void ClaimDailyPerkReward(string userId, string? clubId, string? eventId, string? eventEndTime, string requestId,
        Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.daily_claim>().ClaimDailyPerkReward(userId, clubId, eventId, eventEndTime, requestId, Now), handler);

    /// <summary>
    /// Goes through Ask: one try of 3 seconds, and when offline the handler hears at once instead
    /// of after a look for the network.
    /// </summary>
    public void CheckEventReward(string userId, string eventId, string eventEndTime, Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Ask(Api<lorvane.clubs.perks.event_reward>().CheckEventReward(userId, eventId, eventEndTime), handler);

    /// <summary>
    /// NO_TIME_OUT takes the place of the null that Request gets by default, so this claim has its
    /// own rule for waiting.
    /// </summary>
    public void ClaimEventReward(string userId, string eventId, string clubId, Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.event_claim>().ClaimEventReward(userId, eventId, clubId), handler, RetryPolicy.NO_TIME_OUT);

    /// <summary>
    /// Takes the same arguments as ClaimEventReward, but calls the v2 endpoint and leaves the
    /// timeouts at the default.
    /// </summary>
    public void ClaimEventRewardFromServer(string userId, string eventId, string clubId, Action<ClubPerksModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.event_claim.v2>().ClaimEventRewardFromServer(userId, eventId, clubId), handler);

    /// <summary>
    /// Though it is a check, it waits like ClaimEventReward and not like CheckEventReward.
    /// </summary>
    public void CheckEventRankReward(string userId, string eventGroupId, int maxAllowed,
        Action<ClubPerkLeaderboardRankModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.event_rank_reward>().CheckEventRankReward(userId, eventGroupId, maxAllowed), handler, RetryPolicy.NO_TIME_OUT);

    /// <summary>
    /// A quick question through Ask, so a slow reply ends in an error after one try.
    /// </summary>
    public void GetMembersFromEventGroup(string userId, string eventGroupId, Action<ClubPerkLeaderboardRankModel?, ZOZNetworkError?>? handler) =>
        Ask(Api<lorvane.clubs.perks.event_rank_reward.members>().GetMembersFromEventGroup(userId, eventGroupId), handler);

    public void ClaimEventRankReward(string userId, string eventGroupId, string clubId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.event_rank_claim>().ClaimEventRankReward(userId, eventGroupId, clubId), handler);

    /// <summary>
    /// Unlike ClaimEventRankReward, it sends along which reward is claimed and how much of it.
    /// </summary>
    public void ClaimEventRankRewardFromServer(string userId, string eventGroupId, string clubId, string rewardType, int rewardValue,
        Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) => Request(Api<lorvane.clubs.perks.event_rank_claim.v2>()
        .ClaimEventRankRewardFromServer(userId, eventGroupId, clubId, rewardType, rewardValue), handler);

    public void GetClubRank(string clubId, string eventGroupId, Action<ClubPerkRankModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.rank>().GetClubRank(clubId, eventGroupId), handler);

    /// <summary>
    /// The handler gets the whole page and not just its array. Both startRank and cursorStr are
    /// sent, so keep them in line when asking for a further page.
    /// </summary>
    public void GetTopRankClubs(string eventGroupId, int limit, int startRank, string? cursorStr,
        Action<ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.rank.top>().GetTopRankClubs(eventGroupId, limit, startRank, cursorStr), handler);

    /// <summary>
    /// The limits above and below are separate, so a caller can ask for an uneven stretch.
    /// </summary>
    public void GetClubsAroundMe(string clubId, string eventGroupId, int upLimit, int botLimit, Action<ClubPerkAroundMeModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.rank.aroundme>().GetClubsAroundMe(clubId, eventGroupId, upLimit, botLimit), handler);

    /// <summary>
    /// Starts from a number of points instead of a club. Clubs with the same points belong to
    /// GetClubsEqualOrBelowMeWithCursor: for 500, this one asks for those above 500.
    /// </summary>
    public void GetClubsAboveMeWithCursor(long totalPoints, string eventGroupId, int upLimit, string? upCursor,
        Action<ClubPerkAroundMeModel?, ZOZNetworkError?>? handler) =>
        Request(Api<lorvane.clubs.perks.rank.aroundme.abovepoints>().GetClubsAboveMeWithCursor(totalPoints, eventGroupId, upLimit, upCursor), handler);

    /// <summary>
    /// The counterpart of GetClubsAboveMeWithCursor. Ties fall on this side, so the two lists
    /// together have no gap and no overlap at the given points.
    /// </summary>
    public void GetClubsEqualOrBelowMeWithCursor(long totalPoints, string eventGroupId, int belowLimit, string? belowCursor,
        Action<ClubPerkAroundMeModel?, ZOZNetworkError?>? handler) => Request(Api<lorvane.clubs.perks.rank.aroundme.belowequalpoints>()
        .GetClubsEqualOrBelowMeWithCursor(totalPoints, eventGroupId, belowLimit, belowCursor), handler);
}
