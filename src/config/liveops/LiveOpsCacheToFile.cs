using System.Collections;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Keeps the payload in a file, and its signature and number in the preferences.</summary>
public sealed partial class LiveOpsCacheToFile(ILiveOpsConfiguration config, IPlayerPrefsService playerPrefsService, ICustomLogger logger,
    IUpdateMgrService updateMgrService, string cacheDirectoryPath)
    : VerifiedLiveOpsCache(config, playerPrefsService, logger, updateMgrService), IDisposable
{
    private readonly AsyncFile _asyncFile = new(Path.Combine(cacheDirectoryPath, SAVE_KEY));

    public string CacheFilePath => _asyncFile.FilePath;

    public void Dispose() => ReleaseLiveOpsData();

    protected override void ClearLiveOpsPersistantCache()
    {
        // Later reads and writes wait for it, so nobody else has to.
        _asyncFile.Delete();
        Preferences.DeleteKey(SAVE_VER_KEY);
        Preferences.DeleteKey(SAVE_SIG_KEY);
        ClearLegacyDataFromPriorCacheType();
    }

    protected override Func<string?> PrepareReading()
    {
        ClearLegacyDataFromPriorCacheType();
        return () => _asyncFile.Read().GetAwaiter().GetResult();
    }

    /// <summary>A payload that could not be written leaves the former one as it is, with its signature.</summary>
    protected override IEnumerator Save(string json, string sig, Action saved)
    {
        yield return ClearIfThisFails();
        var writing = _asyncFile.Write(json);
        while (!writing.IsCompleted)
            yield return null;
        if (writing.Exception is { } failure)
        {
            Logger.LogException("LiveOps", "The payload could not be stored", failure.InnerException);
            yield break;
        }
        Preferences.SetString(SAVE_SIG_KEY, sig);
        Preferences.SetString(SAVE_VER_KEY, MakeAppAndServerVersionFromServerVersion(ServerVersion));
        ClearLegacyDataFromPriorCacheType();
        Preferences.Save();
        saved();
    }

    /// <summary>Earlier versions kept the payload itself in the preferences.</summary>
    private void ClearLegacyDataFromPriorCacheType()
    {
        Preferences.DeleteKey(SAVE_KEY);
        Preferences.DeleteKey(SAVE_MODE_KEY);
    }
}
