using System.Globalization;
using System.Text;

/// <summary>Adds keys and notes to later crash reports.</summary>
[GameService]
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
/// Writes each exception, with what the game noted before it, into a file of the player's data folder. The file never leaves the machine;
/// when it has grown long, it begins anew beside its predecessor.
/// </summary>
public sealed class CrashlyticsService(string path) : ICrashlyticsService
{
    private const int MostNotes = 64;
    private const long MostBytes = 256 * 1024;

    private readonly Queue<string> notes = [];
    private readonly SortedDictionary<string, string?> keys = new(StringComparer.Ordinal);
    private string? _userIdentifier;

    public bool IsCrashlyticsCollectionEnabled { get; set; }

    public void Crash() => throw new InvalidOperationException("A crash was asked for");

    public void SetUserId(string userIdentifier) => _userIdentifier = userIdentifier;

    public string? GetUserId() => _userIdentifier;

    public void SetCustomKey(string key, string? value) => keys[key] = value;

    public void Log(string message)
    {
        notes.Enqueue($"{DateTime.UtcNow:HH:mm:ss} {message}");
        if (notes.Count > MostNotes)
            notes.Dequeue();
    }

    public void LogException(Exception e)
    {
        if (!IsCrashlyticsCollectionEnabled)
            return;
        var report = new StringBuilder().AppendLine(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:O} {_userIdentifier}").AppendLine($"{e}");
        foreach (var (key, value) in keys)
            report.AppendLine(CultureInfo.InvariantCulture, $"  {key} = {value}");
        foreach (var note in notes)
            report.AppendLine(CultureInfo.InvariantCulture, $"  {note}");
        try
        {
            if (File.Exists(path) && new FileInfo(path).Length > MostBytes)
                File.Move(path, path + ".old", true);
            File.AppendAllText(path, report.AppendLine().ToString());
        }
        catch (IOException)
        {
            // A full disk must not turn one error into two.
        }
    }
}
