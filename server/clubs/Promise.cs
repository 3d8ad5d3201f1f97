namespace Server;

/// <summary>Somebody means to say something about a deed.</summary>
internal sealed record Promise(DateTimeOffset Time, string Who, long Deed) : IComparable<Promise>
{
    public int CompareTo(Promise? other) => other == null ? 1 : Time != other.Time ? Time.CompareTo(other.Time) : string.CompareOrdinal(Who, other.Who);
}
