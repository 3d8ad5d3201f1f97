public class ClubSeasonalEventMvpPlayerData : IStorable
{
    public int lifetimeMvpCount;
    public int lastEventRank;
    public string? lastEventId;
    public string? lastEventClubId;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
