/*
 * Carries the results of a run as plain data without checks, and has one event through which
 * listeners are asked to publish artifacts of their own.
 */
namespace Brontal.Quorrel;

/// <summary>Something that the game adds to the results of a run.</summary>
public class CustomArtifact
{
    public string? Name { get; set; }
}

public class FileArtifact : CustomArtifact
{
    public string? Filename { get; set; }
}

public class RawArtifact : CustomArtifact
{
    public byte[]? Content { get; set; }
}

public static class CustomArtifactRegistry
{
    /// <summary>
    /// Static, so a listener is kept alive until it removes itself.
    /// </summary>
    public static event Action? OnPublishCustomArtifacts;

    /// <summary>
    /// Listeners run in turn within this call; an exception in one keeps the later ones from
    /// running.
    /// </summary>
    internal static void RaisePublishEvent() => OnPublishCustomArtifacts?.Invoke();
}

public class DownloadResult
{
    public QuorrelTest? DownloadedTest { get; set; }

    public bool IsNetworkError { get; set; }

    public bool IsHttpError { get; set; }

    public string? ErrorMessage { get; set; }

    public long ResponseCode { get; set; }
}

public class RunResultLog
{
    public string? runId;
    public string? clientId;
    public List<string>? logMessages;
}

public struct StructuredLog
{
    public string? condition;
    public int type;
    public float time;
    public string? stackTrace;
}
