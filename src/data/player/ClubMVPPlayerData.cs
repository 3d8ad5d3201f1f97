public class ClubMVPPlayerData : IStorable
{
    public int lifetimeClubMVPCount;
    public int lastClubPerkEventRank;
    public string? lastClubPerkEventId;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
