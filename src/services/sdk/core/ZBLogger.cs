/*
 * Puts the SDK's prefix and an optional tag before a message and writes it to the engine's log on
 * the main thread; a line from another thread is posted there and may appear later.
 */
namespace Brontal;

/// <summary>The SDK's lines in the engine's log. Builds for players keep silent.</summary>
public static class ZBLogger
{
    /// <summary>
    /// Both conditions must hold: without a config, or with an AdHoc one, even a release build
    /// logs.
    /// </summary>
    private static bool IsSilent => !Device.IsDebugBuild && CommonConfig.GetConfig() is { IsProductionMode: true };

    public static void LogWarning(string? message, string? tag = null) => Write(Log.Warning, message, tag);

    public static void LogError(string? message, string? tag = null) => Write(Log.Error, message, tag);

    private static void Write(Action<object?, object?> write, string? message, string? tag)
    {
        if (string.IsNullOrEmpty(message) || IsSilent)
            return;
        var line = string.IsNullOrEmpty(tag) ? $"[BRONTAL-SDK] {message}" : $"[BRONTAL-SDK] [{tag}] {message}";
        if (MainThread.IsCurrent)
            write(line, null);
        else
            MainThread.Post(() => write(line, null));
    }
}
