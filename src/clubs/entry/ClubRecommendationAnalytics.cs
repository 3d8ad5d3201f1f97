/// <summary>
/// Sends UI events about the club recommendation through the analytics service. The inbox events
/// share one action and are told apart by their second value, while the caller supplies the
/// remaining ones. Qualifying is reported under an action of its own, and only after the clubs
/// manager has answered with the previous event's perks, since the league id comes from them.
/// </summary>
public interface IClubRecommendationAnalytics
{
    void InboxItemDiscovery(string value_varchar3, string value_varchar4, string value_varchar5);

    void InboxItemDiscovery(string value_varchar3, string value_varchar4, string value_varchar5, int value_int);

    void InboxItemInviteOldClubMates(string value_varchar3, string value_varchar4, string value_varchar5);

    void PlayerQualifies();
}

/// <summary>Reports what becomes of the advice to change the club.</summary>
public class ClubRecommendationAnalytics(ILorvaneAnalyticsV2Service analyticService, IClubsOperationManager clubsOperationManager)
    : IClubRecommendationAnalytics
{
    private const string ACTION_INBOX = "inbox";
    private const string ACTION_QUALIFIES = "club_recommendation";
    private const string discovery_ValueVarchar2 = "club_discovery_recommend";
    private const string inviteOldClubMates_ValueVarchar2 = "club_discovery_invite_old_clubmates";

    /// <summary>
    /// Goes through the longer overload, so the event carries the number 0.
    /// </summary>
    public void InboxItemDiscovery(string value_varchar3, string value_varchar4, string value_varchar5) =>
        InboxItemDiscovery(value_varchar3, value_varchar4, value_varchar5, 0);

    public void InboxItemDiscovery(string value_varchar3, string value_varchar4, string value_varchar5, int value_int) =>
        analyticService.SendUIEvent(ACTION_INBOX, discovery_ValueVarchar2, value_varchar3, value_varchar4, value_varchar5, value_int);

    public void InboxItemInviteOldClubMates(string value_varchar3, string value_varchar4, string value_varchar5) =>
        analyticService.SendUIEvent(ACTION_INBOX, inviteOldClubMates_ValueVarchar2, value_varchar3, value_varchar4, value_varchar5);

    /// <summary>
    /// Nothing is sent until the callback runs. Its second argument is ignored: without perks the
    /// event still goes out, with an empty league id.
    /// </summary>
    public void PlayerQualifies() => clubsOperationManager.CheckPreEventReward((perks, _) =>
        analyticService.SendUIEvent(ACTION_QUALIFIES, "qualifies", perks?.GetLeagueIdAsString() ?? ""));
}
