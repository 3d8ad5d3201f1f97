/// <summary>The rank the player last saw in a ranked event.</summary>
public class RankedEventLocalPlayerData : IStorable
{
    public const string QUALIFIER_SUFFIX = "_qualifier";

    public string? lastSeenEvent;
    public string? lastUpdatedEvent;
    public int lastSeenRank;
    public int lastUpdatedRank;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
