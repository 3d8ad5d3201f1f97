/*
 * Accepts reports about waiting and metrics without doing anything with them, so that callers need
 * no check of their own, and sorts the failures of web requests by error text and response code.
 */
namespace Brontal.Quorrel;

/// <summary>Hears what the player waits for. Nobody measures it in the game.</summary>
public static class ContextTracker
{
    public static void SetCurrentContext(string name)
    {
    }

    public static void TrackBeginUserBlocked(string cause)
    {
    }

    public static void TrackEndUserBlocked(string cause)
    {
    }
}

public class MetricsRecorder : Component
{
    public static void RecordStartupComplete(bool activateFpsMetric = true)
    {
    }

    public void ReportImmediately()
    {
    }
}

/// <summary>
/// With an error text, code 0 means a network error and any other, such as 404, an HTTP error, so a
/// request is never both.
/// </summary>
public static class EngineWebRequestExtensions
{
    /// <summary>There was no answer.</summary>
    public static bool IsNetworkErrorCompat(this EngineWebRequest request) => request is { Error.Length: > 0, ResponseCode: 0 };

    /// <summary>The server refused.</summary>
    public static bool IsHttpErrorCompat(this EngineWebRequest request) => request is { Error.Length: > 0, ResponseCode: not 0 };

    public static bool IsAnyErrorCompat(this EngineWebRequest request) => request.Error != "";

    /// <summary>
    /// The outcome can be judged only once the returned task has ended.
    /// </summary>
    public static Task SendWebRequestCompat(this EngineWebRequest request) => request.Send();
}
