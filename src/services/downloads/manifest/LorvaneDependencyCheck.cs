using System.Collections;
using Halcyra.Utils.Events;

/// <summary>
/// Knows what can be fetched from one server, keeps the folder of fetched files in step with the server's list, and has what is missing
/// downloaded. The list of the last run holds until a newer one is here, so that what was fetched once can be used without network.
/// </summary>
public sealed class LorvaneDependencyCheck
{
    private readonly string appId;
    private readonly Version appVersion;
    private readonly IPlatformInfo device;
    private readonly IWebRequestFactory webRequestFactory;
    private readonly Dictionary<string, LorvaneGameInfo> games = [];
    private readonly DependencyKey manifestKey;
    private LorvaneDownloadItem? manifestDownload;
    private bool isPaused;

    public LorvaneDependencyCheck(string appId, Version appVersion, string cdnRoot, string cacheFolder, IPlatformInfo device,
        IWebRequestFactory webRequestFactory)
    {
        if (!Uri.TryCreate(cdnRoot, UriKind.Absolute, out var root) || root.Scheme is not ("http" or "https" or "file"))
            throw new ArgumentException("Expecting HTTP/HTTPS or FILE scheme for CDN URL", nameof(cdnRoot));
        (this.appId, this.appVersion, this.device, this.webRequestFactory) = (appId, appVersion, device, webRequestFactory);
        CdnRoot = cdnRoot;
        AssetCache = new DependencyFileCache(cacheFolder);
        manifestKey = new DependencyKey($"{appId}.manifest.xml", appVersion);
    }

    public event Action<VexoGamesManifest>? ManifestChanged;

    public event Action<VexoGame, Vexo.Games.GameState>? StateChanged;

    public event Action<VexoGame, float>? DownloadUpdate;

    /// <summary>Of each file, then of each game's files, and of all when nothing is under way any more.</summary>
    public event Action<DownloadStats>? Reported;

    public string CdnRoot { get; }

    public DependencyFileCache AssetCache { get; }

    public VexoGamesManifest? Manifest { get; private set; }

    public IEnumerable<LorvaneDownloadSet> DownloadSets => games.Values.Select(static game => game.DownloadSet).OfType<LorvaneDownloadSet>();

    public bool IsActive => DownloadSets.Any(static set => set is { IsComplete: false, IsCancelled: false });

    public static string ManifestFileName(string appId, MobilePlatform platform, Version appVersion) =>
        $"{appId}_Manifest_{platform.ToString().ToLowerInvariant()}_{appVersion}.xml";

    public void Start(Func<IGameDescriptor, bool>? predicate = null) => UpdateMgr.Inst.StartSequence(UpdateManifest(predicate));

    public LorvaneGameInfo? GetGameInfo(string gameId) => games.GetValueOrDefault(gameId);

    /// <summary>Whether the list still names this version of a file.</summary>
    public bool IsAssetActiveVersion(DependencyKey? key) => key is { } wanted && EnabledAssets().Any(asset => asset.DependencyKey == wanted);

    public bool RequiresUpdate(VexoGame game, bool requiredAssetsOnly) => Manifest == null || game.IsEnabledOn(device)
        && game.SelectAssets(device).Any(asset => (asset.IsRequired && requiredAssetsOnly || asset.IsActive) && !AssetCache.Contains(asset.DependencyKey));

    public void ClearCache(string gameId, string? assetName = null)
    {
        foreach (var asset in Manifest?.Find(gameId)?.SelectAssets(device) ?? [])
            if (assetName == null || asset.Name == assetName)
                AssetCache.Remove(asset.DependencyKey);
    }

    /// <summary>Holds for downloads that begin later, too.</summary>
    public void Pause(bool pause)
    {
        isPaused = pause;
        foreach (var set in DownloadSets)
            set.Pause(pause);
    }

    public void CancelAllActiveDownloads()
    {
        manifestDownload?.Cancel();
        foreach (var set in DownloadSets)
            set.Cancel();
    }

    private IEnumerator UpdateManifest(Func<IGameDescriptor, bool>? predicate)
    {
        if (Manifest == null && AssetCache.Contains(manifestKey))
            TryToUse(AssetCache.PathOf(manifestKey.Name), "Unable to Validate Cached Manifest");
        Examine(predicate);
        // One download serves all who ask meanwhile.
        if (manifestDownload is not { IsFinal: false })
            BeginManifestDownload();
        var download = manifestDownload!;
        while (!download.IsFinal)
            yield return null;
        if (download.IsComplete)
            Examine(predicate);
    }

    private void BeginManifestDownload()
    {
        var url = $"{CdnRoot}/{appId}/{ManifestFileName(appId, device.Platform, appVersion)}";
        manifestDownload = new LorvaneDownloadItem(url, AssetCache.PathOf(manifestKey.Name) + DependencyFileCache.TempFileExtension);
        manifestDownload.Ended += download =>
        {
            if (download.IsComplete && TryToUse(download.TargetPath, "Manifest Validation Failed"))
                Keep(download, manifestKey);
            DependencyFileCache.Delete(download.TargetPath);
        };
        manifestDownload.Start(webRequestFactory);
    }

    /// <summary>True when the file brings something new.</summary>
    private bool TryToUse(string file, string complaint)
    {
        try
        {
            var manifest = VexoGamesManifest.Read(file);
            if (manifest.AppId != appId || manifest.AppVersion != appVersion)
                throw new InvalidDataException($"Mismatched Manifest - Result/Expected AppId = {manifest.AppId}, {appId}; result/expected version = "
                    + $"{manifest.AppVersion}, {appVersion}");
            if (manifest.Md5 == Manifest?.Md5)
                return false;
            Manifest = manifest;
        }
        catch (Exception e) when (e is ContentException or InvalidDataException or IOException or FormatException or ArgumentException or OverflowException)
        {
            HOKU.Error(complaint, HOKU.Topic.SIDE_LOADING, e);
            return false;
        }
        EventHelpers.FireEvent(ManifestChanged, Manifest);
        AssetCache.RemoveFilesNotIn([manifestKey, .. AllAssets().Select(static asset => asset.DependencyKey)]);
        return true;
    }

    private IEnumerable<VexoAsset> AllAssets() => Manifest?.Games.OfType<VexoGame>().SelectMany(game => game.SelectAssets(device)) ?? [];

    private IEnumerable<VexoAsset> EnabledAssets() =>
        Manifest?.Games.OfType<VexoGame>().Where(game => game.IsEnabledOn(device)).SelectMany(game => game.SelectAssets(device)) ?? [];

    private void Examine(Func<IGameDescriptor, bool>? predicate)
    {
        foreach (var game in Manifest?.Games.OfType<VexoGame>() ?? [])
            if (predicate == null || predicate(game))
                Examine(game);
    }

    private void Examine(VexoGame game)
    {
        var assets = game.SelectAssets(device);
        foreach (var asset in assets.Where(static asset => asset.IsExpired))
            AssetCache.Remove(asset.DependencyKey);
        var missing = assets.Where(asset => asset.IsActive && !AssetCache.Contains(asset.DependencyKey)).ToArray();
        var running = GetGameInfo(game.GameId)?.DownloadSet is { IsComplete: false, IsCancelled: false } set ? set : null;
        if (running != null && missing.All(asset => running.DownloadItems.Any(item => item.Asset!.DependencyKey == asset.DependencyKey && !item.IsFinal)))
            return;
        running?.Cancel();
        games[game.GameId] = new LorvaneGameInfo(game, missing.Length > 0 && game.IsEnabledOn(device) ? SetFor(game, missing) : null);
        if (games[game.GameId].DownloadSet is not { } begun)
        {
            SetState(game, game.IsEnabledOn(device) ? Vexo.Games.GameState.Enabled : Vexo.Games.GameState.Disabled);
            return;
        }
        SetState(game, Vexo.Games.GameState.Downloading);
        begun.Start();
    }

    private LorvaneDownloadSet SetFor(VexoGame game, IEnumerable<VexoAsset> missing)
    {
        var set = new LorvaneDownloadSet(webRequestFactory);
        foreach (var asset in missing)
            set.Add(new LorvaneDownloadItem(CdnRoot + asset.ContentPath, AssetCache.PathOf(asset.TargetPath) + DependencyFileCache.TempFileExtension,
                asset.Size, asset));
        set.Pause(isPaused);
        set.ItemComplete += item =>
        {
            Keep(item, item.Asset!.DependencyKey);
            if (item.IsComplete)
                Report($"{item.Asset.TargetPath} ({item.Asset.MD5Hash})", [item]);
        };
        set.Update += running => EventHelpers.FireEvent(DownloadUpdate, [game, running.PercentComplete]);
        set.DownloadComplete += ended =>
        {
            Report(game.GameId, ended.DownloadItems);
            SetState(game, game.SelectAssets(device).All(asset => !asset.IsRequired || AssetCache.Contains(asset.DependencyKey)) ? Vexo.Games.GameState.Enabled
                : Vexo.Games.GameState.DownloadFailed);
            if (!IsActive)
                Report($"{appId}/{appVersion}", DownloadSets.SelectMany(static one => one.DownloadItems));
        };
        return set;
    }

    private void Keep(LorvaneDownloadItem item, DependencyKey key)
    {
        if (!item.IsComplete)
            return;
        try
        {
            AssetCache.Add(key, item.TargetPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            HOKU.Error("A downloaded file cannot be kept", HOKU.Topic.SIDE_LOADING, e, item.Url);
            OutOfDiskSpace.ShowErrorIfFullDisk(e);
        }
    }

    /// <summary>What becomes of a report is no matter of the files.</summary>
    private void Report(string name, IEnumerable<LorvaneDownloadItem> items) => EventHelpers.FireEvent(Reported, DownloadStats.Of(name, items));

    private void SetState(VexoGame game, Vexo.Games.GameState state)
    {
        game.State = state;
        EventHelpers.FireEvent(StateChanged, [game, state]);
    }
}
