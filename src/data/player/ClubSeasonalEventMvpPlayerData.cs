public class ClubSeasonalEventMvpPlayerData
{
    public int lifetimeMvpCount;
    public int lastEventRank;
    public string? lastEventId;
    public string? lastEventClubId;

    /// <summary>Whether the player was the best of that club in that event.</summary>
    public bool IsSeaStar(string? clubId, string? eventId) =>
        !string.IsNullOrWhiteSpace(clubId) && !string.IsNullOrWhiteSpace(eventId) && clubId == lastEventClubId && eventId == lastEventId;
}
