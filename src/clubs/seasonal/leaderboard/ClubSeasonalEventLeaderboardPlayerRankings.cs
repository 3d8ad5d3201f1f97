using static LorvaneGame.Network.lorvane.club_seasonal_event;

public interface IClubSeasonalEventLeaderboardPlayerRankings
{
    /// <param name="onRankingsReturned">Hears null when the request fails.</param>
    void GetRankings(string clubId, string eventId, Action<IClubSeasonalEventPlayerRank[]?>? onRankingsReturned);

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <summary>Asks how many points each member has brought in a season.</summary>
public sealed class ClubSeasonalEventLeaderboardPlayerRankings(IGAENetworkUtil zozNetworkUtil, IUpdateMgrService updateMgrService, IIntegratedNetwork network,
    IClubSeasonalEventAnalytics analytics) : GuardedRequest(zozNetworkUtil, updateMgrService, network), IClubSeasonalEventLeaderboardPlayerRankings
{
    public void GetRankings(string clubId, string eventId, Action<IClubSeasonalEventPlayerRank[]?>? onRankingsReturned)
    {
        analytics.SendGetPlayerRankingsStartEvent(clubId, eventId);
        Ask(nameof(ClubSeasonalEventLeaderboardPlayerRankings), HOKU.Topic.CLUB_SEASONAL_EVENT, () => Api<player_rankings>().Get(clubId, eventId), (reply, _) =>
        {
            if (reply != null)
                analytics.SendGetPlayerRankingsSuccessEvent(clubId, eventId);
            else
                analytics.SendGetPlayerRankingsFailEvent(clubId, eventId);
            onRankingsReturned?.Invoke(reply?.playerRankings);
        });
    }
}
