/*
 * Fetches single bundles by name into the cache folder and opens them from there. Requests meet in
 * WarmCache, which joins a running download, accepts the cached pair of files or starts Download.
 * GetBundle then opens the file and hands over the bundle, while PreDownloadBundle leaves it on
 * disk. The callbacks dictionary is the shared state: an entry exists just as long as its file is
 * being fetched. File errors are logged in Try and become a false or null answer.
 */
using System.Collections;

/// <summary>Gives features the bundles that they name, after the start-up. Each comes with a manifest, and counts only together with it.</summary>
public sealed class SideLoadingManager(IWebRequestFactory webRequestFactory, IVexoAppInfo appInfo, IBarrierService barrier) : ISideLoadingManager
{
    private const string BundleEnding = ".assetbundle";
    private const string TempEnding = ".tmp";
    private const string Platform = "android";

    /// <summary>
    /// The order counts: the manifest is fetched and moved first, and without it the bundle isn't
    /// asked for.
    /// </summary>
    private static readonly string[] FileEndings = [".manifest", ""];

    /// <summary>Who waits for a file that is on its way.</summary>
    private readonly Dictionary<string, List<Action<bool>>> callbacks = [];

    private static SideLoading_CfgDB Config => LorvaneGlobals.Inst!.sideLoading_CfgDB!;

    public void Start() => barrier.RunAfterBarrier(() =>
    {
        foreach (var wanted in Config.forceLoadBundles)
        {
            // Without the deletion, a copy that is still young would satisfy WarmCache and nothing
            // would be fetched.
            DeleteBundleFiles(FileOf(wanted.category, wanted.bundleName));
            PreDownloadBundle(wanted.category, wanted.bundleName);
        }
    });

    public void PreDownloadBundle(SideLoadingCategory category, string bundleName) =>
        barrier.RunAfterBarrier(() => WarmCache(category, bundleName, static _ => { }));

    /// <summary>
    /// More than a question: a pair that is too old is deleted here. The age is that of the bundle,
    /// not of its manifest. With the default of 10080 minutes, a file dated eight days ahead (11520
    /// minutes) is too old as well.
    /// </summary>
    public bool BundleReady(SideLoadingCategory category, string bundleName)
    {
        var file = FileOf(category, bundleName);
        if (!Array.TrueForAll(FileEndings, ending => File.Exists(file + ending)))
            return false;
        // A clock that was set back makes a file old as well.
        if ((DateTime.UtcNow - File.GetLastWriteTimeUtc(file)).Duration().TotalMinutes <= Config.cacheExpiryInMinutes)
            return true;
        DeleteBundleFiles(file);
        return false;
    }

    /// <summary>
    /// Doesn't wait for the barrier, unlike PreDownloadBundle.
    /// </summary>
    public void GetBundle(SideLoadingCategory category, string bundleName, Action<AssetBundle?> callback) => WarmCache(category, bundleName, isThere =>
    {
        if (isThere)
            UpdateMgr.Inst.StartSequence(Open(FileOf(category, bundleName), callback));
        else
            callback(null);
    });

    /// <summary>
    /// Folders in the bundle's name are dropped, so the file stays in its category's folder. The
    /// result also serves as the key of callbacks.
    /// </summary>
    private static string FileOf(SideLoadingCategory category, string bundleName) =>
        Path.Combine(Application.CacheFolder, NameOf(category), Path.GetFileName(bundleName) + BundleEnding);

    private static string NameOf(SideLoadingCategory category) => category.ToString().ToLowerInvariant();

    /// <summary>
    /// Without a configured root, scheme, host and port of the content host are used and its path
    /// is dropped. A bundle "gift" for version 1.2.0 ends in
    /// "bundles/1.2.0/dips/android/gift.assetbundle" with the default suffix.
    /// </summary>
    private string UrlOf(SideLoadingCategory category, string bundleName)
    {
        var root = Config.urlRoot.Length > 0 ? Config.urlRoot : new Uri(DeploymentSettings.Inst.contentHost).GetLeftPart(UriPartial.Authority);
        return string.Join('/', root, Config.urlSuffix, appInfo.AppVersion, NameOf(category), Platform, bundleName + BundleEnding);
    }

    private void WarmCache(SideLoadingCategory category, string bundleName, Action<bool> callback)
    {
        var file = FileOf(category, bundleName);
        // Must come before the look at the disk: during a download the pair may be incomplete, and
        // a second download would write to the same temporary files.
        if (callbacks.TryGetValue(file, out var waiting))
            waiting.Add(callback);
        else if (BundleReady(category, bundleName))
            callback(true);
        else
        {
            // Has to be entered before the sequence starts, because Download takes the entry out
            // at its end and calls everyone in it.
            callbacks.Add(file, [callback]);
            UpdateMgr.Inst.StartSequence(Download(UrlOf(category, bundleName), file));
        }
    }

    private IEnumerator Download(string url, string file)
    {
        var isThere = true;
        for (var i = 0; i < FileEndings.Length && isThere; i++)
        {
            // Goes to a temporary name, so that BundleReady can't take a file that is still
            // growing for a finished one.
            var download = Begin(url + FileEndings[i], file + FileEndings[i] + TempEnding);
            // A download that couldn't begin is null; it passes the loop at once and counts as
            // failed below.
            while (download is { IsFinal: false })
                yield return null;
            isThere = download is { State: DownloadTracker.DownloadState.Complete };
        }
        // Both files are complete before the first is moved. If a move fails, the waiting callers
        // get false.
        isThere = isThere && Try(file, static file =>
        {
            foreach (var ending in FileEndings)
                SafeFile.Insist(() => File.Move(file + ending + TempEnding, file + ending, true));
        });
        // Taken out before the calls, so that a callback may ask for the same bundle again without
        // joining a finished download or changing the list that is being walked.
        callbacks.Remove(file, out var waiting);
        foreach (var callback in waiting!)
            callback(isThere);
    }

    /// <summary>
    /// Null when the folder or the request couldn't be made; Try has logged it by then.
    /// </summary>
    private DownloadTracker? Begin(string url, string path)
    {
        var download = new DownloadTracker(url, null);
        return Try(path, path =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            webRequestFactory.CreateDownloadClient(url, new FileReceiver(path), download);
        }) ? download : null;
    }

    /// <summary>
    /// A file that is already gone is no error. Callers don't learn of a failure, which is just
    /// logged.
    /// </summary>
    private static void DeleteBundleFiles(string file) => Try(file, static file =>
    {
        foreach (var ending in FileEndings)
            File.Delete(file + ending);
    });

    /// <summary>A damaged file goes, so that the next request fetches it again.</summary>
    private static IEnumerator Open(string file, Action<AssetBundle?> callback)
    {
        yield return StaticAssetBundleManager.LoadAssetBundleSynch(file, () => JornAssetBundleManager.Read(file, null));
        var bundle = StaticAssetBundleManager.GetAssetBundle(file);
        if (bundle == null)
            DeleteBundleFiles(file);
        callback(bundle);
    }

    /// <summary>
    /// Turns the expected file, access and address errors into false; any other exception passes
    /// through. It covers just the synchronous work, not what a download reports later.
    /// </summary>
    private static bool Try(string file, Action<string> work)
    {
        try
        {
            work(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or UriFormatException or ArgumentException)
        {
            HOKU.Error("A side-loaded file is out of reach", HOKU.Topic.SIDE_LOADING, e, file);
            return false;
        }
    }
}
