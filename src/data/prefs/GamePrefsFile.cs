using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

/// <summary>
/// The files of the store, one for each key. A write makes a new file beside the current one and lets it take its place at the next
/// load, so that a kill at any moment leaves one whole record. A second copy of the newest record stands in for a damaged file; it is
/// never older than the file it stands in for, since an old record would pay coins again that were sent long ago.
/// </summary>
public class GamePrefsFile
{
    public const string GAME_NAME = "Lorvane_enc";

    /// <summary>Holds several records while they are written one by one.</summary>
    internal const string Together = "_together";

    private const string Temporary = "_temp";
    private const string Completed = "_new";
    private const string Backup = "_backup";
    private const int MostTries = 3;
    private const int MostReads = 1000;

    /// <summary>After a restart within the program the former store may still be writing.</summary>
    private static readonly ConcurrentDictionary<string, Lock> Writers = new();

    private static readonly TimeSpan PauseBetweenTries = TimeSpan.FromMilliseconds(20);

    private string? encKey;
    private string? _outputDirectory;

    /// <summary>What kept the last record that could not be written from the disk.</summary>
    public Exception? LastFailure { get; private set; }

    /// <summary>Called with the name of each step before it touches the disk; tests fail in it.</summary>
    internal Action<string>? BeforeStep { get; set; }

    /// <summary>Main thread only: writers must not read the engine's state.</summary>
    public void Prepare()
    {
        if (_outputDirectory != null)
            return;
        _outputDirectory = Application.DataFolder;
        encKey = StorageSettings.Inst.recordScramble;
        FinishWrites();
    }

    /// <summary>The files that may hold the record of a key, the newest first.</summary>
    public IEnumerable<string> Candidates(string key)
    {
        var name = GAME_NAME + key;
        return File.Exists(PathOf(name + Completed)) ? [name + Completed, name + Backup, name] : [name, name + Backup];
    }

    /// <summary>The completed write becomes the current file.</summary>
    public void Adopt(string key)
    {
        var name = GAME_NAME + key;
        if (File.Exists(PathOf(name + Completed)))
            Run(new FileOperationArgs(() => File.Move(PathOf(name + Completed), PathOf(name), true), "adopt", name + Completed, name));
    }

    /// <summary>False if the record is not on the disk; the former one still is then.</summary>
    public bool WriteString(string name, string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        var bytes = Scrambled(text);
        lock (Writers.GetOrAdd(PathOf(name), static _ => new Lock()))
            return WriteBytes(name, bytes);
    }

    /// <summary>After a kill either all of these records are new, or none. Gives back the keys of those that are on the disk.</summary>
    public HashSet<string> WriteTogether(IReadOnlyDictionary<string, string> records)
    {
        lock (Writers.GetOrAdd(PathOf(GAME_NAME + Together), static _ => new Lock()))
        {
            var isOpen = records.Count > 1 || File.Exists(PathOf(GAME_NAME + Together));
            if (isOpen && !Replace(GAME_NAME + Together, "", Scrambled(JsonSerializer.Serialize(records))))
                return [];
            var written = records.AsParallel().Where(record => WriteString(GAME_NAME + record.Key, record.Value)).Select(static record => record.Key).ToHashSet();
            if (isOpen && written.Count == records.Count)
                Delete(GAME_NAME + Together);
            return written;
        }
    }

    public string? ReadString(string name)
    {
        if (ReadBytes(PathOf(name)) is not { } bytes)
            return null;
        Scramble(bytes);
        return Encoding.UTF8.GetString(bytes);
    }

    public void DeleteAllFiles(string key)
    {
        foreach (var ending in (string[])["", Temporary, Completed, Backup])
            Delete(GAME_NAME + key + ending);
    }

    /// <summary>A kill came between the records of one write.</summary>
    private void FinishWrites()
    {
        if (!File.Exists(PathOf(GAME_NAME + Together)))
            return;
        try
        {
            if (JsonSerializer.Deserialize<Dictionary<string, string>>(ReadString(GAME_NAME + Together) ?? "") is { } records)
                WriteTogether(records);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            Delete(GAME_NAME + Together);
        }
    }

    private byte[] Scrambled(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        Scramble(bytes);
        return bytes;
    }

    private bool WriteBytes(string name, byte[] bytes)
    {
        if (!Run(new FileOperationArgs(() => Directory.CreateDirectory(_outputDirectory!), "make folder", _outputDirectory!)))
            return false;
        if (!Replace(name, Completed, bytes))
            return false;
        if (!Replace(name, Backup, bytes))
            Delete(name + Backup);
        return true;
    }

    private bool Replace(string name, string ending, byte[] bytes) =>
        Run(new FileOperationArgs(() => WriteThrough(PathOf(name + Temporary), bytes), "write", name + Temporary))
        && Run(new FileOperationArgs(() => File.Move(PathOf(name + Temporary), PathOf(name + ending), true), "replace", name + Temporary, name + ending));

    private bool Delete(string name) => Run(new FileOperationArgs(() => File.Delete(PathOf(name)), "delete", name));

    /// <summary>A disk that is full stays full, so after a few tries the caller learns of it.</summary>
    private bool Run(FileOperationArgs operation)
    {
        for (var attempt = 1; ; attempt++)
            try
            {
                SafeFile.Insist(() =>
                {
                    BeforeStep?.Invoke(operation.operationName);
                    operation.action();
                });
                return true;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (attempt == MostTries)
                {
                    LastFailure = exception;
                    Log.Error($"{operation.OperationDebugString}: {exception.Message}");
                    return false;
                }
                Thread.Sleep(PauseBetweenTries);
            }
    }

    private static void WriteThrough(string path, byte[] bytes)
    {
        using var stream = SafeFile.Create(path);
        stream.Write(bytes);
        stream.Flush(true);
    }

    /// <summary>Reads until two reads agree, for somebody may be writing.</summary>
    private static byte[]? ReadBytes(string path)
    {
        if (!File.Exists(path))
            return null;
        var last = TryRead(path);
        for (var reads = 1; reads < MostReads; reads++)
        {
            var next = TryRead(path);
            if (last != null && BytesEqual(last, next))
                break;
            last = next;
        }
        return last;
    }

    private static byte[]? TryRead(string path)
    {
        try
        {
            return File.ReadAllBytes(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static bool BytesEqual(byte[]? a, byte[]? b) => a == null || b == null ? a == b : a.AsSpan().SequenceEqual(b);

    /// <summary>Its own inverse.</summary>
    private void Scramble(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] ^= (byte)encKey![i % encKey.Length];
    }

    private string PathOf(string name) => Path.Combine(_outputDirectory!, name + ".bin");

    private sealed record FileOperationArgs(Action action, string operationName, string operand, string? operand2 = null)
    {
        public string OperationDebugString => $"failed to {operationName}! {operand}{(operand2 == null ? "" : $" => {operand2}")}";
    }
}
