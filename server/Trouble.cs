namespace Server;

/// <summary>What happens to one request on its way to the backend and back.</summary>
public sealed record Trouble
{
    public static readonly Trouble NoConnection = new() { Unreachable = true };
    public static readonly Trouble LostReply = new() { LosesReply = true };

    /// <summary>How much later than usual the reply comes.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>The backend never sees the request.</summary>
    public bool Unreachable { get; init; }

    /// <summary>What the game hears in place of the backend's own reply.</summary>
    public Reply? Instead { get; init; }

    /// <summary>The backend does its work, but the game never hears of it.</summary>
    public bool LosesReply { get; init; }
}
