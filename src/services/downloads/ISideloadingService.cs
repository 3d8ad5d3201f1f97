using Vexo.Utils.Events;

public interface IVexoManifest<T>
{
    T? this[string gameId] { get; }

    IReadOnlyList<T> Games { get; }
}

/// <summary>Fetches content that isn't part of the installed game.</summary>
[GameService]
public interface ISideloadingService
{
    event EventHandler<ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>> ManifestUpdated;

    [WhenAbsent(true)]
    bool IsReadyToStart();

    void Start(bool trackDownloads);
}
