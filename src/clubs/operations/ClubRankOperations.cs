/*
 * Reads and claims what the previous perk event owes the player, and reads how clubs rank. Most
 * reads first try Cache unless forceFetch is set, then ask Network, and the answer updates Cache
 * on its way to the handler. For the two event rewards the cache has three states: no entry means
 * ask the server, an entry with a model means a reward is waiting, and an entry holding null means
 * nothing is owed. The claims write that null, so a later check answers NotFound without a
 * request. Clubs that arrive inside rankings go to the club cache through TakeClub, where
 * GetClubRank looks for them.
 */
using TopClubs = ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>;

/// <summary>What the last perk event still owes the player, and how clubs rank.</summary>
internal sealed class ClubRankOperations(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    private static ClubsOperationError NotFound => new(null, null, ZOZNetworkError.NOT_FOUND);

    private static ClubsOperationError NoEvent => new(null, ClubsText.PERK_NO_ACTIVE_EVENT, ClubsOperationError.CLUB_NO_EVENT_ERROR);

    /// <summary>
    /// Between two events the current group is null and the previous one takes over, so rankings
    /// stay readable after an event has ended. It is null only when the calendar knows neither.
    /// </summary>
    private static string? RankedGroup => Calendar.CurrentEventGroupId ?? Calendar.PreviousEventGroupId;

    /// <summary>
    /// Perks are cached by player and event id, while the rank reward below is cached by player and
    /// event group. Without a previous event the handler hears NotFound at once and nothing is
    /// requested.
    /// </summary>
    public void CheckPreEventReward(Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (Calendar.PreviousEvent is not { } last)
            handler?.Invoke(null, NotFound);
        else if (!forceFetch && Cache.ContainsUserPreEventClubPerkInfo(UserId, last.eventId))
            TellReward(Cache.GetUserPreEventClubPerksModel(UserId, last.eventId), handler);
        else
            Network.CheckEventReward(UserId, last.eventId, ClubPerkOperations.ServerTime(last.endTime), (perks, error) =>
            {
                // A success is stored only if it brings perks. NOT_FOUND is stored too, because it
                // settles the question: the entry with null perks lets the next unforced call
                // answer from the cache. Any other error stores nothing, so the next call asks
                // again.
                if (error == null ? perks != null : error.code == ZOZNetworkError.NOT_FOUND)
                    Cache.AddOrUpdateUserPreEventClubPerkInfo(UserId, last.eventId, perks);
                // The cache is written before the answer, so a handler that reads it back finds
                // the new entry.
                Answer(handler)(perks, error);
            });
    }

    public void CheckPreEventRankReward(Action<ClubPerkLeaderboardRankModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        // Both are needed: the event supplies leaderboardMaxReach for the request, the group is
        // the key for server and cache.
        if (Calendar.PreviousEvent is not { } last || Calendar.PreviousEventGroupId is not { } group)
            handler?.Invoke(null, NotFound);
        else if (!forceFetch && Cache.HasUserPreEventClubRankInfo(UserId, group))
            TellReward(Cache.GetUserPreEventClubRankInfo(UserId, group), handler);
        else
            Network.CheckEventRankReward(UserId, group, last.leaderboardMaxReach, (rank, error) =>
            {
                // Three codes count as a settled "nothing owed" here, against one for the perk
                // reward, and are remembered in the same way. A success without a rank is not
                // stored, so it is asked again.
                if (error == null ? rank != null
                        : error.code is ZOZNetworkError.NOT_FOUND or ZOZNetworkError.NOT_QUALIFIED or ZOZNetworkError.INVALID_TARGET)
                    Cache.AddOrUpdateUserPreEventClubRankInfo(UserId, group, rank);
                Answer(handler)(rank, error);
            });
    }

    /// <summary>
    /// A null eventGroup stands for the group of the previous event. Even with a group given, a
    /// previous event must exist, or the answer is NotFound. Nothing is cached.
    /// </summary>
    public void GetMembersFromPrevEvent(string? eventGroup, Action<ClubPerkLeaderboardRankModel?, ClubsOperationError?>? handler)
    {
        if (Calendar.PreviousEvent is { } last)
            Network.GetMembersFromEventGroup(UserId, eventGroup ?? last.eventGroupId, Answer(handler));
        else
            handler?.Invoke(null, NotFound);
    }

    public void ClaimPreEventReward(string clubId, Action<ClubsOperationError?>? handler)
    {
        if (Calendar.PreviousEvent is not { } last)
        {
            handler?.Invoke(new ClubsOperationError(new ZOZNetworkError(ZOZNetworkError.NOT_FOUND, "")));
            return;
        }
        // The action overwrites the waiting perks with null, which CheckPreEventReward then
        // reports as NotFound. It uses the event captured at the start, so a calendar that moves
        // on during the request does not change which entry is cleared.
        var answer = Outcome<ClubPerksModel>(handler, () => Cache.AddOrUpdateUserPreEventClubPerkInfo(UserId, last.eventId, null));
        // Without a ClubsCfg the comparison is false and ClaimEventReward is used. Both ways share
        // the same answer, and so the same cache update.
        if (ClubsCfg.Inst?.awardPerksFromServer == true)
            Network.ClaimEventRewardFromServer(UserId, last.eventId, clubId, answer);
        else
            Network.ClaimEventReward(UserId, last.eventId, clubId, answer);
    }

    /// <summary>
    /// The calendar is not consulted. The caller's eventGroupId must be the one under which
    /// CheckPreEventRankReward cached the rank, otherwise the null lands under another key and the
    /// old reward stays on offer.
    /// </summary>
    public void ClaimPreEventRankReward(string clubId, string eventGroupId, Action<ZOZMetaDataModel?, ClubsOperationError?>? handler) =>
        Network.ClaimEventRankReward(UserId, eventGroupId, clubId, Claimed(eventGroupId, handler));

    public void ClaimPreviousEventRankRewardFromServer(string clubId, string eventGroupId, string rewardType, int rewardValue,
        Action<ZOZMetaDataModel?, ClubsOperationError?>? handler) =>
        Network.ClaimEventRankRewardFromServer(UserId, eventGroupId, clubId, rewardType, rewardValue, Claimed(eventGroupId, handler));

    /// <summary>
    /// A null eventGroupId means RankedGroup. If that is null as well, the handler hears NoEvent.
    /// </summary>
    public void GetClubRank(string clubId, string? eventGroupId, Action<ClubPerkRankModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if ((eventGroupId ?? RankedGroup) is not { } group)
        {
            handler?.Invoke(null, NoEvent);
            return;
        }
        // Both the rank and the club must be cached. A known rank whose club is missing leads to a
        // request, since the answer would lack its club.
        if (!forceFetch && Cache.GetClubRank(clubId, group) is { } known && Cache.GetClub(clubId) is { } club)
        {
            // Club and perks are cached apart from the rank and may have changed since it was
            // fetched, so the current ones are put in before answering. The current perks are
            // those of the player's club, hence the check of the id.
            known.club = club;
            if (clubId == Cache.MyClubId && Cache.GetCurrentClubPerksModel() is { } perks)
                known.perk = perks;
            handler?.Invoke(known, null);
            return;
        }
        Network.GetClubRank(clubId, group, Answer(handler, rank =>
        {
            Cache.SetClubRank(clubId, group, rank);
            TakeClub(rank);
            // For the player's own club the answer also refreshes the current perks, which the
            // cached path above reads.
            if (clubId == Cache.MyClubId)
                Cache.AddOrUpdateCurrentClubPerkInfo(rank.perk);
        }));
    }

    public void GetTopClubRanks(Action<TopClubs?, ClubsOperationError?>? handler, int limit, int startRank, string? cursor, bool forceFetch)
    {
        // A running event decides alone: if its eventGroupId is "" the handler hears an error,
        // even when a previous group "g7" exists. Only without a running event does RankedGroup
        // count.
        if ((Calendar.CurrentEvent is { } current ? current.eventGroupId : RankedGroup) is not { Length: > 0 } group)
            handler?.Invoke(null, new ClubsOperationError());
        else if (forceFetch || !TellIfKnown(Cache.GetTopClubs(group, startRank, cursor), handler))
            Network.GetTopRankClubs(group, limit, startRank, cursor, (page, error) => Answer(handler, found =>
            {
                // The callback relies on a page with at least one club, because an empty array is
                // turned into null before it reaches Answer. The key must match the one used by
                // GetTopClubs above.
                Cache.SetTopClubs(group, startRank, cursor, found);
                Array.ForEach(found.array!, TakeClub);
            })(page?.array is { Length: > 0 } ? page : null, error));
    }

    public void GetClubsAroundMe(string clubId, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler, int upLimit, int botLimit, bool forceFetch)
    {
        if (RankedGroup is not { } group)
            handler?.Invoke(null, NoEvent);
        else if (forceFetch || !TellIfKnown(Cache.GetClubsAroundMe(clubId, group), handler))
            Network.GetClubsAroundMe(clubId, group, upLimit, botLimit, Answer(handler, found =>
            {
                Cache.SetClubsAroundMe(clubId, group, found);
                found.clubs.ForEach(TakeClub);
            }));
    }

    /// <summary>
    /// Pages reached by a cursor go straight from the server to the handler and are not cached,
    /// unlike GetClubsAroundMe.
    /// </summary>
    public void GetClubsAboveMeWithCursor(long totalPoints, string? cursor, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler, int upLimit)
    {
        if (RankedGroup is { } group)
            Network.GetClubsAboveMeWithCursor(totalPoints, group, upLimit, cursor, Answer(handler));
        else
            handler?.Invoke(null, NoEvent);
    }

    public void GetClubsEqualOrBelowMeWithCursor(long totalPoints, string? cursor, Action<ClubPerkAroundMeModel?, ClubsOperationError?>? handler,
        int belowLimit)
    {
        if (RankedGroup is { } group)
            Network.GetClubsEqualOrBelowMeWithCursor(totalPoints, group, belowLimit, cursor, Answer(handler));
        else
            handler?.Invoke(null, NoEvent);
    }

    /// <summary>Without a past event nobody can say that the club is weak.</summary>
    public void CheckForRecommendedClubChange(Action<ClubRecommendAChangeModel?, ClubsOperationError?>? handler, bool forceUpdate)
    {
        if (Calendar.PreviousEvent is not { } last)
        {
            var stay = new ClubRecommendAChangeModel();
            // The default advice is cached as well, and it is reported as a success, not as
            // NotFound.
            Cache.AddOrUpdateClubRecommendAChangeModel(stay);
            handler?.Invoke(stay, null);
        }
        else if (forceUpdate || !TellIfKnown(Cache.GetClubRecommendAChangeModel(), handler))
            Network.CheckForRecommendedClubChange(UserId, Cache.MyClubId, last.eventId, Calendar.PreviousEventGroupId, (advice, error) =>
            {
                // Neither model nor error is unexpected, so it is logged. The log does not end the
                // call: the handler is still answered below.
                if (advice == null && error == null)
                    HOKU.Error("ClubsOperationManager.CheckForRecommendedClubChange receieved a null model", HOKU.Topic.CLUBS);
                Answer(handler, Cache.AddOrUpdateClubRecommendAChangeModel)(advice, error);
            });
    }

    private static void TakeClub(ClubPerkRankModel rank)
    {
        // A rank may come without its club, and then the cached club is left as it is.
        if (rank.club != null)
            Cache.AddOrUpdateClub(rank.club);
    }

    /// <summary>
    /// Called only when the cache has an entry, so null here is a remembered "nothing owed" and not
    /// a gap in the cache.
    /// </summary>
    private static void TellReward<T>(T? known, Action<T?, ClubsOperationError?>? handler) where T : class =>
        handler?.Invoke(known, known == null ? NotFound : null);

    /// <summary>A reward is offered once.</summary>
    private static Action<ZOZMetaDataModel?, ZOZNetworkError?> Claimed(string eventGroupId, Action<ZOZMetaDataModel?, ClubsOperationError?>? handler) =>
        Answer(handler, _ => Cache.AddOrUpdateUserPreEventClubRankInfo(UserId, eventGroupId, null));
}
