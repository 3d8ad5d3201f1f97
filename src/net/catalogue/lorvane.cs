namespace LorvaneGame.Network;

/// <summary>The catalogue of the backend's endpoints. Its nesting mirrors the paths; each area has a file of its own.</summary>
public static partial class lorvane
{
    /// <summary>The body of a post that has nothing to say.</summary>
    public static readonly object EMPTYOBJECTTOFORCEPOST = new();
}
