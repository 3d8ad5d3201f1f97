namespace Jorn.V1_1.LiveOpsFramework.Api;

/// <summary>Keeps the last payload whose signature was right. It never hands out any other.</summary>
public interface ILiveOpsCache
{
    /// <summary>The payload's own number; 0 where there is none, or where another version of the app has stored it.</summary>
    long ServerVersion { get; }

    /// <summary>The payload while it is held.</summary>
    Dictionary<string, object?>? LiveOpsData { get; }

    /// <summary>Checks and stores a downloaded payload. The action is called only once it is safely stored.</summary>
    CoroutineHandle CacheNewLiveOpsData(CompressedString json, string? sig, Action success);

    /// <summary>Reads and checks the stored payload, unless one is held.</summary>
    CoroutineHandle LoadOldLiveopsFromCache();

    void ReleaseLiveOpsData();
}
