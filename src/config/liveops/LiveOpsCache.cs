using System.Collections;
using System.IO.Compression;
using System.Text;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Keeps everything in the preferences.</summary>
public sealed class LiveOpsCache(ILiveOpsConfiguration config, IPlayerPrefsService playerPrefsService, ICustomLogger logger,
    IUpdateMgrService updateMgrService) : VerifiedLiveOpsCache(config, playerPrefsService, logger, updateMgrService)
{
    private const string Compressed = "gzip";

    protected override void ClearLiveOpsPersistantCache()
    {
        foreach (var key in (ReadOnlySpan<string>)[SAVE_KEY, SAVE_VER_KEY, SAVE_SIG_KEY, SAVE_MODE_KEY])
            Preferences.DeleteKey(key);
    }

    protected override Func<string?> PrepareReading()
    {
        var stored = Preferences.GetString(SAVE_KEY);
        return Preferences.GetString(SAVE_MODE_KEY) == Compressed ? () => LiveOpsCompression.DecompressBase64ToString(stored) : () => stored;
    }

    protected override IEnumerator Save(string json, string sig, Action saved)
    {
        yield return ClearIfThisFails();
        yield return new SwitchToBackgroundThread();
        var compressed = LiveOpsCompression.CompressStringToBase64(json);
        yield return new SwitchToMainThread();
        Preferences.SetString(SAVE_KEY, compressed);
        Preferences.SetString(SAVE_MODE_KEY, Compressed);
        Preferences.SetString(SAVE_SIG_KEY, sig);
        Preferences.SetString(SAVE_VER_KEY, MakeAppAndServerVersionFromServerVersion(ServerVersion));
        Preferences.Save();
        saved();
    }
}

public static class LiveOpsCompression
{
    public static string CompressStringToBase64(string str)
    {
        using var memory = new MemoryStream();
        using (var zipped = new GZipStream(memory, CompressionLevel.Optimal))
            zipped.Write(Encoding.UTF8.GetBytes(str));
        return Convert.ToBase64String(memory.ToArray());
    }

    public static string DecompressBase64ToString(string str)
    {
        using var zipped = new LimitedStream(new GZipStream(new MemoryStream(Convert.FromBase64String(str)), CompressionMode.Decompress));
        return new StreamReader(zipped, Encoding.UTF8).ReadToEnd();
    }
}
