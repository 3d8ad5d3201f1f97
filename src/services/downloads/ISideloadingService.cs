using Vexo.Utils.Events;

public interface IVexoManifest<T>
{
    T? this[string gameId] { get; }

    IReadOnlyList<T> Games { get; }
}

/// <summary>Fetches content that isn't part of the installed game.</summary>
public interface ISideloadingService
{
    event EventHandler<PropertyValueChangedEventArgs<IGameDescriptor, Vexo.Games.GameState>> StateChanged;

    /// <summary>From 0 to 1.</summary>
    event EventHandler<PropertyValueChangedEventArgs<IGameDescriptor, float>> DownloadUpdate;

    /// <summary>Who subscribes late is told at once.</summary>
    event EventHandler<ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>> ManifestUpdated;

    IVexoManifest<IGameDescriptor>? VexoManifest { get; }

    bool DownloadsActive { get; }

    bool IsReadyToStart();

    void Start(bool trackDownloads);

    void Start(bool trackDownloads, Func<IGameDescriptor, bool>? predicate);

    void Start(IGameDescriptor gameDescriptor);

    bool RequiresUpdate(IGameDescriptor gameDescriptor, bool requiredAssetsOnly);

    bool IsAssetAvailable(string assetName);

    /// <summary>Whether the file is here, and is the one that the server's list names.</summary>
    bool IsAssetAvailableAndActiveVersion(string assetName);

    string? GetAssetFile(string assetName);

    bool DownloadActive(string gameId);

    void ClearCache(string gameId, string? assetName = null);

    void SetPauseDownloadState(bool pause);
}
