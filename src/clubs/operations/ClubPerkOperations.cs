/*
 * Fetches and changes the perks that a club fills in the running event, with a volcano meter that
 * moves on with time. GetCurrentPerk answers from the cache or asks the server, and Take handles
 * the reply. GetCurrentPerkWithoutNetworkCall returns what is known and leaves the asking to
 * Refresh, which uses fetchingPerk to let one background request run at a time. ApplyDeltaOnPerks
 * brings a model up to the present, and PerkList, ServerTime and the two volcano methods put the
 * event's config into the form that requests carry.
 */
using System.Globalization;
using EventData = ClubPerksEventsCfg.EventData;
using Facts = System.Collections.Generic.Dictionary<string, object?>;

/// <summary>The perks that the club fills in the running event, and its volcano.</summary>
internal sealed partial class ClubPerkOperations(ClubsOperationManager clubs) : ClubOperations(clubs)
{
    /// <summary>
    /// Set by Refresh and cleared when its request has answered. While it is set no other refresh
    /// starts, so GetCurrentPerk and SyncClubPerks must call their handler on every path.
    /// </summary>
    private bool fetchingPerk;

    public void GetCurrentPerk(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        if (RefuseOtherClub(clubId, handler))
            return;
        if (Calendar.CurrentEvent is not { } current)
        {
            handler?.Invoke(null, new ClubsOperationError(null, null, ClubsOperationError.CLUB_NO_EVENT_ERROR));
            return;
        }
        // A cached model counts only if it belongs to the event that runs now; one from an earlier
        // event leads to a request.
        if (!forceFetch && Cache.GetCurrentClubPerksModel() is { } known && known.eventId == current.eventId)
        {
            var perks = ApplyDeltaOnPerks(known);
            if (handler == null)
                return;
            Clubs.TellPerksSynced(perks);
            handler(perks, null);
            return;
        }
        if (PerkList(current) is not { } list)
        {
            HOKU.Error("ClubsOperationManager.GetCurrentPerk error, no perkData for perkId", HOKU.Topic.CLUBS, string.Join(',', current.GetPerkIds()));
            handler?.Invoke(null, new ClubsOperationError());
            return;
        }
        Network.GetClubPerks(clubId, current.eventId, current.eventGroupId, current.ver, ServerTime(current.startTime), ServerTime(current.endTime), list,
            GetVolcanoSettingFromEvent(current), GetVolcanoSpeedInfoFromEvent(current), current.clubRankRewardVersion, (perks, error) =>
            {
                // This only logs. The handler gets its error below, from RefuseOtherClub or from
                // Answer.
                if (perks == null)
                    HOKU.Error("ClubsOperationManager.GetCurrentPerk error calling ClubsNetwork.Inst.GetClubPerks: zozError", HOKU.Topic.CLUBS, error?.message ?? "perks were null");
                if (!RefuseOtherClub(clubId, handler))
                    Answer(handler, Take)(perks, error);
            });
    }

    /// <summary>
    /// Never waits: what is known is moved on to the present, and asked for anew when it is old. Games ask in the middle of a deal, so that nothing
    /// is made on the way.
    /// </summary>
    public ClubPerksModel? GetCurrentPerkWithoutNetworkCall()
    {
        if (Calendar.CurrentEvent is not { } current)
            return null;
        // A missing model starts a refresh, but nothing waits for it: the cache is read right
        // after, expired or not, and may still give null.
        if (Cache.GetCurrentClubPerksModel() == null)
            Refresh(static (operations, club, done) => operations.GetCurrentPerk(club, done, false));
        // When a volcano that hasn't erupted reaches a progress of 1, one coin is sent as a gift,
        // so that the server is asked and its answer updates the cache. If a refresh is already
        // under way this one is dropped, and a later call tries again.
        var perks = ApplyDeltaOnPerks(Cache.GetCurrentClubPerksModelEvenExpired());
        // The server alone decides that the volcano erupts.
        if (perks != null && !perks.IsVolcanoErupted() && perks.VolcanoProgressInPercentage >= 1)
            Refresh((operations, club, done) => operations.SyncClubPerks(current.eventId, club, null, done, new Contribution { Coins = 1 }));
        return perks;
    }

    public void GetPerkForOtherClub(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler, bool forceFetch)
    {
        // A cached model that can't be moved on comes back as null from ApplyDeltaOnPerks, counts
        // as unknown and is fetched anew.
        if (Calendar.CurrentEventGroupId is not { } group)
            handler?.Invoke(null, new ClubsOperationError(null, null, ClubsOperationError.CLUB_NO_EVENT_ERROR));
        else if (forceFetch || !TellIfKnown(ApplyDeltaOnPerks(Cache.GetClubPerkForOtherClub(clubId)), handler))
            Network.GetClubPerksWithEventGroupId(clubId, group, Answer(handler, static perks =>
            {
                ApplyDeltaOnPerks(perks);
                Cache.AddOrUpdateOtherClubPerk(perks);
            }));
    }

    public void UpdateHelpPerkId(string clubId, string helpPerkId, Action<ClubMemberModel?, ClubsOperationError?>? handler)
    {
        // RunningEvent has already told the handler when it returns null, so nothing is left to do
        // here.
        if (RunningEvent(handler) is { } current)
            Network.UpdateHelpingPerk(UserId, clubId, current.eventId, current.eventGroupId, helpPerkId, Answer(handler, Cache.AddOrUpdateMember));
    }

    public void UpdatePerksDisplayOrder(int[] perkIndexFromDisplayOrder, int[] previousPerkIndexFromDisplayOrder, bool[] isPerkAtIndexSpecial,
        string helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler)
    {
        if (RunningEvent(handler) is not { } current)
            return;
        Network.UpdatePerksDisplayOrder(UserId, Cache.MyClubId, current.eventId, current.eventGroupId, helpPerkId, perkIndexFromDisplayOrder,
            isPerkAtIndexSpecial, Answer(handler, perks =>
            {
                // ReportOrder finds the perk ids in the reply, so it can't run before the server
                // has answered.
                Cache.AddOrUpdateCurrentClubPerkInfo(perks);
                ReportOrder(perks, perkIndexFromDisplayOrder, previousPerkIndexFromDisplayOrder);
                Clubs.TellPerksSynced(perks);
            }));
    }

    public void ClaimDailyPerkReward(string? clubId, string requestId, Action<ClubPerksModel?, ClubsOperationError?>? handler)
    {
        var current = Calendar.CurrentEvent;
        // Without a running event the claim still goes out, with null for the event and its end.
        Network.ClaimDailyPerkReward(UserId, clubId, current?.eventId, current == null ? null : ServerTime(current.endTime), requestId, (perks, error) =>
        {
            // Here the handler hears before the event is raised, unlike in
            // UpdatePerksDisplayOrder, and the reply isn't stored.
            handler?.Invoke(error == null ? perks : null, error == null ? null : new ClubsOperationError(error));
            if (error == null)
                Clubs.TellPerksSynced(perks);
        });
    }

    /// <summary>Moves the volcano's meter on to the present. Of a model that doesn't say how old it is, nothing is left.</summary>
    public static ClubPerksModel? ApplyDeltaOnPerks(ClubPerksModel? perks)
    {
        // A model whose event is unknown, or has volcanoVersion 4 or higher, comes back unchanged.
        // The meter is worked out here for lower versions only.
        if (perks == null || ClubPerksEventsCfg.Inst.GetEvent(perks.eventId) is not { volcanoVersion: < 4 } happening)
            return perks;
        // Time stops with the event: if it ended at 12:00 and it is 15:00 now, the meter moves on
        // to 12:00.
        var now = Math.Min(CurrentTime.Now().Ticks, happening.EndTimeTick);
        if (perks.TryAdvance(new DateTime(now, DateTimeKind.Utc)))
            return perks;
        HOKU.Error("error in parsing last update time!", HOKU.Topic.CLUBS, perks.lastUpdate);
        return null;
    }

    public static string ServerTime(string eventTime) =>
        Calendar.ParseEventTime(eventTime).ToString(IntegratedNetwork.SERVER_DATE_FORMAT, CultureInfo.InvariantCulture);

    /// <summary>Also when the answer comes: the player may have left the club meanwhile.</summary>
    private static bool RefuseOtherClub(string clubId, Action<ClubPerksModel?, ClubsOperationError?>? handler)
    {
        // An own club "a" refuses "b", and a player who is known to have no club is refused for
        // any id. While the own club is null and hasn't been told yet, nothing is refused, so
        // early calls get through.
        var isOther = Cache.MyClubId != clubId && (Cache.IsMyClubTold || Cache.MyClubId != null);
        if (isOther)
            handler?.Invoke(null, new ClubsOperationError(new ZOZNetworkError()));
        return isOther;
    }

    private static EventData? RunningEvent<T>(Action<T?, ClubsOperationError?>? handler) where T : class
    {
        var current = Calendar.CurrentEvent;
        if (current == null)
            handler?.Invoke(null, new ClubsOperationError(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.PERK_NO_ACTIVE_EVENT));
        return current;
    }

    private static void ReportOrder(ClubPerksModel perks, int[] order, int[] previous)
    {
        const string screen = "clubs_perk_ui", action = "perk_reordered";
        var reorderId = Guid.NewGuid().ToString();
        // Each entry of order is an index into perksInfo: with [2,0,1], position 0 shows the perk
        // at index 2. An index outside the list gives a null id instead of an exception.
        for (var position = order.Length - 1; position >= 0; position--)
            UIAnalyticHelper.SendLegacyUIEvent(screen, action, perks.perksInfo?.ElementAtOrDefault(order[position])?.perkId, "", reorderId, position, order[position]);
        UIAnalyticHelper.SendLegacyUIEvent(screen, action, "", order.SequenceEqual(previous) ? "no_change" : "order_changed", reorderId);
    }

    /// <summary>What the server keeps of the event's perks. None if the game doesn't know one of them.</summary>
    private static List<Facts>? PerkList(EventData current)
    {
        // One unknown id makes the whole result null, so the callers stop before they send a list
        // with gaps.
        var perks = Array.ConvertAll(current.GetPerkIds(), static id => ClubPerksDBCfg.Inst?.GetPerkById(id));
        return perks.Contains(null) ? null
            : [.. perks.Select(static perk => new Facts { ["perkId"] = perk!.perkId, ["speedModifier"] = perk.speedModifier, ["max"] = perk.max })];
    }

    private static Facts GetVolcanoSettingFromEvent(EventData current) => new()
    {
        ["volcanoMax"] = current.volcanoMax,
        ["volcanoCoolDownMax"] = current.volcanoCoolDownMax,
        ["volcanoReset"] = current.volcanoResetPoint,
        ["volcanoIgnitePoint"] = current.volcanoIgnitePoint,
        ["coinToContribution"] = current.coinToContribution,
        ["tributeToContribution"] = current.tributeToContribution,
        ["cpToVpRatio"] = current.cpToVpRatio,
        ["volcanoVersion"] = current.volcanoVersion,
    };

    /// <summary>
    /// Without segments the result is null, not an empty list.
    /// </summary>
    private static List<Facts>? GetVolcanoSpeedInfoFromEvent(EventData current) => current.volcanoSpeedInfo is not { Length: > 0 } segments ? null
        : [.. segments.Select(static one => new Facts { ["speed"] = one.speed, ["seg"] = one.seg, ["totalHours"] = one.totalHours })];

    /// <summary>
    /// The model is moved on first, so that the cache and the listeners get its present state.
    /// Answer calls the handler after this returns.
    /// </summary>
    private void Take(ClubPerksModel perks)
    {
        ApplyDeltaOnPerks(perks);
        Cache.AddOrUpdateCurrentClubPerkInfo(perks);
        Clubs.TellPerksSynced(perks);
    }

    /// <summary>In the background, one at a time.</summary>
    private void Refresh(Action<ClubPerkOperations, string, Action<ClubPerksModel?, ClubsOperationError?>> ask)
    {
        // A second refresh is dropped, not queued.
        if (fetchingPerk)
            return;
        fetchingPerk = true;
        Clubs.GetClubByUserId(UserId, (club, _) =>
        {
            // Without a club there is nothing to ask, so the flag is released at once. Otherwise
            // it stays set until ask calls back, whatever the outcome.
            if (club == null)
                fetchingPerk = false;
            else
                ask(this, club.clubId, (_, _) => fetchingPerk = false);
        });
    }
}
