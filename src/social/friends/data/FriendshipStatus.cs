/// <summary>How two players stand to each other. There is one object for each status, so statuses are compared by identity.</summary>
public sealed class FriendshipStatus
{
    public static readonly FriendshipStatus PENDING = new("Pending");
    public static readonly FriendshipStatus CONFIRMED = new("Confirmed");
    public static readonly FriendshipStatus REJECTED = new("Rejected");
    public static readonly FriendshipStatus CANCELED = new("Canceled");
    public static readonly FriendshipStatus ENDED = new("Ended");
    public static readonly FriendshipStatus BLOCKED = new("Blocked");
    public static readonly FriendshipStatus MUTUAL_BLOCK = new("Mutual_Block");

    private static readonly FriendshipStatus[] All = [PENDING, CONFIRMED, REJECTED, CANCELED, ENDED, BLOCKED, MUTUAL_BLOCK];

    private FriendshipStatus(string value) => Value = value;

    /// <summary>As it travels.</summary>
    public string Value { get; }

    public static implicit operator string(FriendshipStatus status) => status.Value;

    public static implicit operator FriendshipStatus(string text) =>
        Array.Find(All, status => status.Value.Equals(text, StringComparison.OrdinalIgnoreCase)) ?? throw new InvalidCastException($"\"{text}\" is no friendship status");

    public override string ToString() => Value;
}
