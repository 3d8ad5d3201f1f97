/*
 * Puts a LorvaneDependencyCheck, which does the actual fetching, behind the service interface and
 * passes its events on. The check exists only once HandleConfiguration has received a
 * configuration, and is replaced when the CDN address changes. Start and pause requests are
 * remembered in two flags, so those made earlier still reach a check that is created later.
 * Refresh then restarts the downloads at intervals until the service stops.
 */
using System.Collections;
using Halcyra.Utils.Events;
using Vexo.Utils.Events;

/// <summary>Fetches content from where the application's configuration says, and looks every now and then whether there is something new.</summary>
public sealed class LorvaneSideloadingService(IWebRequestFactory webRequestFactory, IVexoAppInfo appInfo, IPlatformInfo device, IUpdateMgrService updateMgr)
    : ISideloadingService, IServiceExtender
{
    /// <summary>In seconds, whatever the configuration says.</summary>
    private const float ShortestRefresh = 60;

    private LorvaneDependencyCheck? dependencyCheck;
    private IVexoConfiguration? vexoConfiguration;
    private CoroutineHandle? refreshing;
    private EventHandler<ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>>? manifestUpdatedListeners;
    private bool hasBeenStarted;
    private bool pauseDownloads;

    public event EventHandler<PropertyValueChangedEventArgs<IGameDescriptor, Vexo.Games.GameState>>? StateChanged;

    public event EventHandler<PropertyValueChangedEventArgs<IGameDescriptor, float>>? DownloadUpdate;

    public event EventHandler<ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>> ManifestUpdated
    {
        add
        {
            // Adds the listener for later changes, then gives the present manifest to this one
            // alone, so that earlier listeners aren't told twice.
            manifestUpdatedListeners += value;
            if (VexoManifest is { } manifest)
                EventHelpers.FireEvent(value, this, new ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>(manifest));
        }
        remove => manifestUpdatedListeners -= value;
    }

    public IVexoManifest<IGameDescriptor>? VexoManifest => dependencyCheck?.Manifest;

    public bool DownloadsActive => dependencyCheck is { IsActive: true };

    /// <summary>
    /// Before this is true, pausing or bumping an asset has no set to act on.
    /// </summary>
    public bool IsGameInfoReady => Sets.Any();

    /// <summary>
    /// True also when there are no sets, so nothing seems to be under way before the first
    /// manifest.
    /// </summary>
    public bool IsDoneOrPaused => Sets.All(static set => set.IsDoneOrPaused);

    private IEnumerable<LorvaneDownloadSet> Sets => dependencyCheck?.DownloadSets ?? [];

    /// <summary>Also where nothing can be fetched: the game goes on without.</summary>
    public bool IsReadyToStart() => vexoConfiguration != null;

    public void Start(bool trackDownloads) => Start(trackDownloads, null);

    public void Start(bool trackDownloads, Func<IGameDescriptor, bool>? predicate)
    {
        // Set even when there is no check yet; HandleConfiguration then makes up for the start.
        // The predicate isn't stored, so such a start and those from Refresh cover all games.
        hasBeenStarted = true;
        dependencyCheck?.Start(predicate);
    }

    public void Start(IGameDescriptor gameDescriptor) => Start(true, game => game.GameId == gameDescriptor.GameId);

    /// <summary>
    /// A game that the manifest doesn't list, or a manifest that isn't there yet, counts as needing
    /// an update.
    /// </summary>
    public bool RequiresUpdate(IGameDescriptor gameDescriptor, bool requiredAssetsOnly) =>
        dependencyCheck?.Manifest?.Find(gameDescriptor.GameId) is not { } game || dependencyCheck.RequiresUpdate(game, requiredAssetsOnly);

    public bool IsAssetAvailable(string assetName) => dependencyCheck?.AssetCache.GetContentByName(assetName) != null;

    public bool IsAssetAvailableAndActiveVersion(string assetName) =>
        dependencyCheck is { } check && check.IsAssetActiveVersion(check.AssetCache.GetContentByName(assetName));

    /// <summary>
    /// The path is asked for only after the asset was found, which also proves that the check isn't
    /// null.
    /// </summary>
    public string? GetAssetFile(string assetName) => IsAssetAvailable(assetName) ? dependencyCheck!.AssetCache.PathOf(assetName) : null;

    /// <summary>
    /// A game at 0.4 is active, one at 1 is finished, and one without information is not active.
    /// </summary>
    public bool DownloadActive(string gameId) => dependencyCheck?.GetGameInfo(gameId) is { PercentComplete: < 1 };

    public void ClearCache(string gameId, string? assetName = null) => dependencyCheck?.ClearCache(gameId, assetName);

    public void SetPauseDownloadState(bool pause)
    {
        // Kept for two readers: CreateCheck, which applies it to a new check, and Refresh, which
        // starts nothing while it is true.
        pauseDownloads = pause;
        dependencyCheck?.Pause(pause);
    }

    /// <summary>Moves what begins with the name before all other downloads.</summary>
    public void BumpPriority(string assetName)
    {
        foreach (var set in Sets)
            set.BumpPriority(assetName);
    }

    /// <summary>
    /// Each set is told, as the service doesn't look up which of them holds the asset.
    /// DownloadOptimizer calls this repeatedly, so the same state may be set again and again.
    /// </summary>
    public void PauseOrUnpauseAsset(string assetName, bool pause)
    {
        foreach (var set in Sets)
            if (pause)
                set.PauseAsset(assetName);
            else
                set.UnpauseAsset(assetName);
    }

    /// <summary>What the file has to be, by its version.</summary>
    public Version? GetAssetVersion(string assetName) => dependencyCheck?.AssetCache.GetContentByName(assetName)?.Version;

    public void RemoveAsset(string assetName)
    {
        // An asset that isn't in the cache is passed over without an error.
        if (dependencyCheck?.AssetCache.GetContentByName(assetName) is { } key)
            dependencyCheck.AssetCache.Remove(key);
    }

    void IServiceExtender.OnStart(IServiceDiscovery serviceProvider) => serviceProvider.AddDependency<IVexoConfiguration>(HandleConfiguration);

    void IServiceExtender.OnStop(IServiceDiscovery serviceProvider)
    {
        // Unsubscribing comes first, so that no new configuration can start the loop again after
        // it was stopped.
        serviceProvider.RemoveDependency<IVexoConfiguration>(HandleConfiguration);
        refreshing?.Stop();
        dependencyCheck?.CancelAllActiveDownloads();
    }

    private void HandleConfiguration(IVexoConfiguration configuration, bool isAdded)
    {
        // A configuration that goes away is ignored, and the last one stays in use together with
        // its check.
        if (!isAdded)
            return;
        vexoConfiguration = configuration;
        // With no check yet the left side is null, so any address creates the first one, while a
        // null address creates none. If the address is unchanged, running downloads go on and just
        // the refresh loop is started anew.
        if (dependencyCheck?.CdnRoot != configuration.CdnUrl)
        {
            // Has to happen before the field is overwritten, as the old check can't be reached
            // from here afterwards.
            dependencyCheck?.CancelAllActiveDownloads();
            dependencyCheck = CreateCheck(configuration.CdnUrl!);
            // Earlier starts went to the old check or to none, so the new one needs its own.
            if (hasBeenStarted)
                Start(true);
        }
        updateMgr.StartSequence(ref refreshing, Refresh(), SequenceType.RealTime);
    }

    private LorvaneDependencyCheck CreateCheck(string cdnRoot)
    {
        try
        {
            var check = new LorvaneDependencyCheck(appInfo.AppPrefixId, appInfo.AppVersion, cdnRoot, Application.CacheFolder, device, webRequestFactory);
            // The handlers read the listener fields when they fire, so those who subscribe after
            // the check was made are reached as well.
            check.ManifestChanged += manifest =>
                EventHelpers.FireEvent(manifestUpdatedListeners, this, new ValueChangedEventArgs<IVexoManifest<IGameDescriptor>>(manifest));
            check.StateChanged += (game, state) =>
                EventHelpers.FireEvent(StateChanged, this, new PropertyValueChangedEventArgs<IGameDescriptor, Vexo.Games.GameState>(game, state));
            check.DownloadUpdate += (game, percent) =>
                EventHelpers.FireEvent(DownloadUpdate, this, new PropertyValueChangedEventArgs<IGameDescriptor, float>(game, percent));
            check.Reported += static stats => VexoApplication.Instance?.SendAnalyticsEvent(new DownloadAnalyticEvent(stats));
            // Applied before the check is handed out, so that it can't be started in the wrong
            // pause state.
            check.Pause(pauseDownloads);
            return check;
        }
        catch (Exception e)
        {
            // A full disk is reported to the player first; the exception still goes on, so the
            // caller never stores a half-made check.
            OutOfDiskSpace.ShowErrorIfFullDisk(e);
            throw;
        }
    }

    private IEnumerator Refresh()
    {
        while (true)
        {
            // Read anew each round, so a changed interval counts from the next wait: 20 seconds
            // become 60, while 300 stay 300. The configuration is set before this loop starts.
            yield return MathF.Max(ShortestRefresh, (float)vexoConfiguration!.ManifestRefreshInterval.TotalSeconds);
            // Looks for news only if someone has asked for downloads, none are paused as a whole
            // and none are running.
            if (hasBeenStarted && !pauseDownloads && !DownloadsActive)
                Start(true);
        }
    }
}
