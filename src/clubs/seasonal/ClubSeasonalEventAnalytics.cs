/*
 * Turns what happens in the club's season into analytics reports. Each public method picks a name
 * for the report and a small function that fills in its fields, and hands both to Send, directly
 * or through SendOfClub. Send adds the common action and the event id, runs the function, builds
 * the report and passes it to the analytics service. The fields are general ones, so what a field
 * means depends on the name of the report: attr43 holds free plays in one and the state of the
 * double event in another.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

public interface IClubSeasonalEventAnalytics
{
    void SendMainUiOpenEvent(ClubSeasonalEventAnalytics.MainScreenOpenSource source);

    void SendMainUiOpenedEvent(int currentClubScore);

    void SendMainUiClosedEvent();

    void SendLossAversionEvent(ClubSeasonalEventAnalytics.LossAversionState state);

    void SendLossAversionTicketEvent(ClubSeasonalEventAnalytics.LossAversionState state);

    void SendPlaysEarnedFromTimerEvent(int numPlaysPerRefresh, int numInventoryPlays);

    void SendRewardClaimedEvent(int rewardTier, string rewardId);

    void SendRewardTooltipEvent(int rewardTier, string rewardId, string description);

    void SendPlayButtonEvent();

    void SendNarrativeEvent(ClubSeasonalEventAnalytics.NarrativeState state);

    void SendSyncDataResetEvent(string reason, int personalProgress);

    void SendPersonalPointsResetEvent(string reason);

    /// <summary>
    /// The session id goes into attr38 of the start, success and fail reports alike, so that the
    /// three can be matched.
    /// </summary>
    void SendPostScoreStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, int pointsEarned, int streakCount, bool wonGame, string levelSessionId);

    void SendPostScoreSuccessEvent(int clubScore, int dailyContributorsCount, string levelSessionId);

    void SendPostScoreFailEvent(string error, string levelSessionId);

    void SendGetStatusStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId, bool forExpiredEvent);

    void SendGetStatusSuccessEvent(string eventId, int clubScore, int dailyContributorsCount);

    void SendGetStatusFailEvent(string eventId, string error);

    void SendLeaderboardUiOpenEvent(string clubId, string eventId);

    void SendGetPlayerRankingsStartEvent(string clubId, string eventId);

    void SendGetPlayerRankingsSuccessEvent(string clubId, string eventId);

    void SendGetPlayerRankingsFailEvent(string clubId, string eventId);

    void SendEventEndUiOpenEvent(string clubId, string eventId);

    void SendEventEndSeaStarAwarded(string clubId, string eventId, int seaStarCount, int myRank);
}

/// <summary>Reports what happens in the club's season. A report that fails holds nothing up.</summary>
public sealed class ClubSeasonalEventAnalytics(ILorvaneAnalyticsV2Service analyticService, IClubSeasonalEventManager eventManager,
    IClubsCachedDataCenter clubsCachedDataCenter, IStoreInventory inventory, IClubSeasonalEventSyncNamespace syncNamespace,
    IClubSeasonalEventDailyContributors dailyContributors) : IClubSeasonalEventAnalytics
{
    private const string ACTION = "club_seasonal_event";
    /// <summary>
    /// Shared by the start, success and fail reports; only the state in value_varchar4 tells them
    /// apart. The same goes for get_status.
    /// </summary>
    private const string POST_SCORE_ID = "post_score";
    private const string GET_STATUS_ID = "get_status";

    /// <summary>
    /// Reports carry the member's name and not its number, so renaming a member changes what is
    /// sent, while renumbering does not. This holds for the other enums here too.
    /// </summary>
    public enum MainScreenOpenSource
    {
        Announcement = 0,
        HUD = 1,
    }

    public enum NarrativeState
    {
        Show = 0,
        Close = 1,
    }

    public enum LossAversionState
    {
        Show = 0,
        Continue = 1,
        Quit = 2,
    }

    private enum NetworkCallState
    {
        Start = 0,
        Success = 1,
        Fail = 2,
    }

    private int FreePlays => inventory.GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS);

    private int PaidPlays => inventory.GetInventoryCountForRewardType(RewardType.CSE_PAID_PLAYS);

    private int Doublers => inventory.GetInventoryCountForRewardType(RewardType.CSE_POINTS_DOUBLER);

    /// <summary>
    /// Whether the player is in a club is asked inside the function, so it is read while Send runs
    /// and a failure there is caught.
    /// </summary>
    public void SendMainUiOpenEvent(MainScreenOpenSource source) =>
        Send("main_ui_open", add => add.value_varchar4($"{source}").value_varchar5($"{clubsCachedDataCenter.IsInClub()}"));

    /// <summary>
    /// Needs a season to work out the steps, so without one it logs an error and sends nothing,
    /// where other reports would go out with "unknown" as event id.
    /// </summary>
    public void SendMainUiOpenedEvent(int currentClubScore)
    {
        if (eventManager.TryGetCurrentSeason() is { } season)
            Send("main_ui_opened", add => Describe(add, season, currentClubScore));
        else
            HOKU.Error("SendMainUiOpenedEvent with no season!", HOKU.Topic.CLUB_SEASONAL_EVENT);
    }

    public void SendMainUiClosedEvent() => Send("main_ui_closed");

    public void SendLossAversionEvent(LossAversionState state) => Send("loss_aversion", add => add.value_varchar4($"{state}"));

    public void SendLossAversionTicketEvent(LossAversionState state) => Send("loss_aversion_ticket", add => add.value_varchar4($"{state}"));

    public void SendPlaysEarnedFromTimerEvent(int numPlaysPerRefresh, int numInventoryPlays) =>
        Send("plays_from_timer", add => add.value_int(numPlaysPerRefresh).value_int2(numInventoryPlays));

    public void SendRewardClaimedEvent(int rewardTier, string rewardId) =>
        Send("claim_reward", add => add.value_int(rewardTier).value_varchar4(rewardId));

    public void SendRewardTooltipEvent(int rewardTier, string rewardId, string description) =>
        Send("reward_tooltip", add => add.value_int(rewardTier).value_varchar4(rewardId).value_varchar5(description));

    /// <summary>
    /// Carries the same fields for plays and doublers as main_ui_opened, since both use AddPlays.
    /// </summary>
    public void SendPlayButtonEvent() => Send("enter_pregame", add => AddPlays(add));

    public void SendNarrativeEvent(NarrativeState state) => Send("narrative", add => add.value_varchar4($"{state}"));

    public void SendSyncDataResetEvent(string reason, int personalProgress) =>
        Send("sync_data_reset", add => add.value_varchar4(reason).value_int(personalProgress));

    public void SendPersonalPointsResetEvent(string reason) => Send("points_reset", add => add.value_varchar4(reason));

    /// <summary>
    /// Personal progress is read at the moment of sending and not passed in, so it matters whether
    /// the caller has already added the points.
    /// </summary>
    public void SendPostScoreStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, int pointsEarned, int streakCount, bool wonGame, string levelSessionId) =>
        Send(POST_SCORE_ID, add => At(add, NetworkCallState.Start).value_int(pointsEarned).value_int2(streakCount).value_varchar5($"{syncNamespace.PersonalProgress}")
            .value_varchar6($"{previousNetworkCallStatus}").attr38(levelSessionId).attr43($"{Services.Of<ILorvaneApp>().IsClubSeasonalEventDoubleActive()}")
            .attr44($"{wonGame}"));

    public void SendPostScoreSuccessEvent(int clubScore, int dailyContributorsCount, string levelSessionId) =>
        Send(POST_SCORE_ID, add => At(add, NetworkCallState.Success).attr36($"{clubScore}").attr40($"{dailyContributorsCount}").attr38(levelSessionId));

    public void SendPostScoreFailEvent(string error, string levelSessionId) =>
        Send(POST_SCORE_ID, add => At(add, NetworkCallState.Fail).value_varchar5(error).attr38(levelSessionId));

    /// <summary>
    /// The event id is given outright because the status of an expired event can be asked for; left
    /// to itself, Send would write down the current season.
    /// </summary>
    public void SendGetStatusStartedEvent(PreviousNetworkCallStatus previousNetworkCallStatus, string eventId, bool forExpiredEvent) => Send(GET_STATUS_ID,
        add => At(add, NetworkCallState.Start).value_varchar5($"{forExpiredEvent}").value_varchar6($"{previousNetworkCallStatus}"), eventId);

    public void SendGetStatusSuccessEvent(string eventId, int clubScore, int dailyContributorsCount) =>
        Send(GET_STATUS_ID, add => At(add, NetworkCallState.Success).attr36($"{clubScore}").attr40($"{dailyContributorsCount}"), eventId);

    public void SendGetStatusFailEvent(string eventId, string error) =>
        Send(GET_STATUS_ID, add => At(add, NetworkCallState.Fail).value_varchar5(error), eventId);

    public void SendLeaderboardUiOpenEvent(string clubId, string eventId) => SendOfClub("leaderboard_ui_open", clubId, eventId);

    /// <summary>
    /// Unlike post_score and get_status, the rankings have a report name of their own for each
    /// state, and value_varchar4 holds the club id.
    /// </summary>
    public void SendGetPlayerRankingsStartEvent(string clubId, string eventId) => SendOfClub("get_player_rankings_started", clubId, eventId);

    public void SendGetPlayerRankingsSuccessEvent(string clubId, string eventId) => SendOfClub("get_player_rankings_success", clubId, eventId);

    public void SendGetPlayerRankingsFailEvent(string clubId, string eventId) => SendOfClub("get_player_rankings_failed", clubId, eventId);

    public void SendEventEndUiOpenEvent(string clubId, string eventId) => SendOfClub("event_end_ui_open", clubId, eventId);

    public void SendEventEndSeaStarAwarded(string clubId, string eventId, int seaStarCount, int myRank) =>
        Send("sea_star_awarded", add => add.value_varchar4(clubId).value_int(seaStarCount).value_int2(myRank), eventId);

    /// <summary>
    /// Takes up value_varchar4, so the reports that use it put their own texts from value_varchar5
    /// on. It returns the builder so that the chain can go on.
    /// </summary>
    private static IUIEventBuilder At(IUIEventBuilder add, NetworkCallState state) => add.value_varchar4($"{state}");

    /// <summary>
    /// With 3 free and 2 paid plays, value_int is 5, attr43 "3" and attr44 "2"; doublers are
    /// counted apart in value_int2.
    /// </summary>
    private IUIEventBuilder AddPlays(IUIEventBuilder add) =>
        add.value_int(FreePlays + PaidPlays).value_int2(Doublers).attr43($"{FreePlays}").attr44($"{PaidPlays}");

    /// <summary>
    /// Puts the state of the player and of the club side by side: points so far, points still
    /// missing for the step in progress, and the index of that step.
    /// </summary>
    private void Describe(IUIEventBuilder add, IClubSeasonalEventSeason season, int clubScore)
    {
        var score = syncNamespace.PersonalProgress;
        // The highest possible club score keeps the club from holding the step back, so the index
        // depends on the player alone. The next line does the reverse for the club.
        var own = season.GetProgressingNodeIndex(score, int.MaxValue);
        var clubs = season.GetProgressingNodeIndex(int.MaxValue, clubScore);
        // Null when no refresh is due, which is sent as "n/a" and a wait of "0". A refresh 90
        // seconds ahead gives "90000", and one already past gives a negative number. The invariant
        // culture keeps dates and decimals the same in every language.
        var refresh = syncNamespace.GetNextGameEntryRefreshTime();
        AddPlays(add)
            .value_varchar4($"{score}").value_varchar5($"{season.GetCompletionPersonalRequirement(own) - score}").value_varchar6($"{own}")
            .attr36($"{clubScore}").attr37($"{season.GetCompletionClubRequirement(clubs) - clubScore}").attr38($"{clubs}")
            .attr39($"{dailyContributors.DailyContributorTuids.Contains(PlayerData.GetPlayerData().userId ?? "")}")
            .attr40($"{dailyContributors.DailyContributorTuids.Count}")
            .attr41(refresh?.ToString(CultureInfo.InvariantCulture) ?? "n/a")
            .attr42(refresh == null ? "0" : (refresh.Value - CurrentTime.Now()).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The compiler fills in the name of the public method that called, and it is passed on by
    /// hand; otherwise Send would log SendOfClub as the operation for all of these reports.
    /// </summary>
    private void SendOfClub(string what, string clubId, string eventId, [CallerMemberName] string operation = "") =>
        Send(what, add => add.value_varchar4(clubId), eventId, operation);

    /// <summary>
    /// The event id is the one given, else that of the current season, else "unknown". A report
    /// without fields of its own, such as main_ui_closed, leaves describe null.
    /// </summary>
    private void Send(string what, Action<IUIEventBuilder>? describe = null, string? eventId = null, [CallerMemberName] string operation = "")
    {
        // Covers the look-up of the season, the filling in and the sending, so an exception from
        // any of them ends in the log under the caller's name and does not reach the game.
        try
        {
            var report = new UIEventBuilder().action(ACTION).value_varchar2(what).value_varchar3(eventId ?? eventManager.TryGetCurrentSeason()?.Id ?? "unknown");
            describe?.Invoke(report);
            analyticService.SendUIEvent(report.Build());
        }
        catch (Exception exception)
        {
            HOKU.Error($"ClubSeasonalEventAnalytics.{operation} exception", HOKU.Topic.CLUB_SEASONAL_EVENT, exception);
        }
    }
}
