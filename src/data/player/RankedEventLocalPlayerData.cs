/// <summary>The rank the player last saw in a ranked event.</summary>
public class RankedEventLocalPlayerData : IStorable
{
    public const string QUALIFIER_SUFFIX = "_qualifier";

    public string? lastSeenEvent;
    public string? lastUpdatedEvent;
    public int lastSeenRank;
    public int lastUpdatedRank;

    /// <summary>The small quest that comes before a ranked event.</summary>
    public static string GetQualifierGoalIdForEvent(string goalId) => goalId + QUALIFIER_SUFFIX;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
