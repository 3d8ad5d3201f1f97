/// <summary>What a pull source says of one key.</summary>
public enum PullerLookupResult
{
    /// <summary>The source knows the key, and it does not hold.</summary>
    False,
    True,
    NotFound,

    /// <summary>The source's data has not arrived yet.</summary>
    NotReady,
}

/// <summary>A source that an environment asks about keys nobody pushed into it.</summary>
public interface IConfigPuller
{
    PullerLookupResult Lookup(string? key);

    /// <summary>Of two sources with the same identity, the later one replaces the other.</summary>
    object Id { get; }

    /// <summary>Whether a key that this source doesn't know certainly does not hold.</summary>
    bool IsAuthoritativeSource { get; }

    /// <summary>The answers may be others now.</summary>
    event Action? OnChanged;
}
