namespace Jorn.V1_1.LiveOpsFramework.Api;

/// <summary>Loads the live configuration and applies it to the game's assets.</summary>
public interface ILiveOpsSystem
{
    /// <summary>True once the configuration was downloaded or restored, and applied.</summary>
    bool IsInitialized { get; }

    /// <summary>Seconds that the first download may take.</summary>
    float FirstTimeout { get; }

    Version CurrentVersion { get; }

    /// <summary>Per environment group, how many rows were applied.</summary>
    IReadOnlyDictionary<string, int> ProcessedEnvironmentRows();

    void RestoreAllDataAndResetAllCallbacks();

    void StartDownloadData(bool force);
}
