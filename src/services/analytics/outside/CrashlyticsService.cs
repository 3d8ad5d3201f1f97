using System.Globalization;
using System.Text;

/// <summary>Adds keys and notes to later crash reports.</summary>
public interface ICrashlyticsService
{
    void Crash();

    void SetUserId(string userIdentifier);

    string? GetUserId();

    void Log(string message);

    void LogException(Exception e);

    void SetCustomKey(string key, string? value);

    bool IsCrashlyticsCollectionEnabled { get; set; }
}

/// <summary>
/// Writes each exception that the game logs, with what it noted before, into a file of the player's data folder. The file never leaves the
/// machine; when it has grown long, it begins anew beside its predecessor.
/// </summary>
public sealed class CrashlyticsService : ICrashlyticsService, IDisposable
{
    private const int MostNotes = 64;
    private const long MostBytes = 256 * 1024;

    private readonly string path;
    // Exceptions come from all threads.
    private readonly Lock gate = new();
    private readonly Queue<string> notes = [];
    private readonly SortedDictionary<string, string?> keys = new(StringComparer.Ordinal);
    private string? _userIdentifier;
    private string? lastException;

    public CrashlyticsService(string path)
    {
        this.path = path;
        Engine.Log.Written += HearException;
    }

    public bool IsCrashlyticsCollectionEnabled { get; set; }

    public void Crash() => throw new InvalidOperationException("A crash was asked for");

    public void SetUserId(string userIdentifier) => _userIdentifier = userIdentifier;

    public string? GetUserId() => _userIdentifier;

    public void SetCustomKey(string key, string? value)
    {
        lock (gate)
            keys[key] = value;
    }

    public void Log(string message)
    {
        lock (gate)
        {
            notes.Enqueue($"{DateTime.UtcNow:HH:mm:ss} {message}");
            if (notes.Count > MostNotes)
                notes.Dequeue();
        }
    }

    public void LogException(Exception e) => Report($"{e}");

    public void Dispose() => Engine.Log.Written -= HearException;

    private void HearException(LogEntry entry)
    {
        if (entry.Type == LogType.Exception)
            Report(entry.StackTrace);
    }

    /// <summary>What fails in every frame is written once.</summary>
    private void Report(string exception)
    {
        lock (gate)
        {
            if (!IsCrashlyticsCollectionEnabled || exception == lastException)
                return;
            lastException = exception;
            var report = new StringBuilder().AppendLine(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:O} {_userIdentifier}").AppendLine(exception);
            foreach (var (key, value) in keys)
                report.AppendLine(CultureInfo.InvariantCulture, $"  {key} = {value}");
            foreach (var note in notes)
                report.AppendLine(CultureInfo.InvariantCulture, $"  {note}");
            Write(report.AppendLine().ToString());
        }
    }

    private void Write(string report)
    {
        try
        {
            if (File.Exists(path) && new FileInfo(path).Length > MostBytes)
                File.Move(path, path + ".old", true);
            File.AppendAllText(path, report);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk must not turn one error into two.
        }
    }
}
