namespace Server;

public sealed record BackendOptions
{
    /// <summary>Where the backend keeps its store, its keys and its request log.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Holds <c>liveops/</c> and <c>app/</c>, the configuration that the game downloads. Without it both are empty.</summary>
    public string? ConfigurationFolder { get; init; }

    /// <summary>The game's own tables, from which the backend knows what things are worth. Without them it can pay nothing.</summary>
    public string? TablesFolder { get; init; }

    /// <summary>Files that the game fetches by address, below <c>/files/</c>.</summary>
    public string? FilesFolder { get; init; }

    /// <summary>Content that the game fetches when it needs it, below <c>/bundles/</c>.</summary>
    public string? BundlesFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The ids of new players and clubs. What other people do for them depends on it.</summary>
    public Func<Guid> NewId { get; init; } = Guid.NewGuid;
}
