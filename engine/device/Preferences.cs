using System.Text.Json;

namespace Engine;

/// <summary>
/// Small values that outlive the program, by name, in one file of the player's data folder. Changes are written at the end of a frame, at
/// most once a second and beside it; a pause, the end of the program and <see cref="Save"/> write at once.
/// </summary>
public static class Preferences
{
    private const double WriteInterval = 1;

    private static readonly JsonSerializerOptions Layout = new() { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly Lock Gate = new();
    private static SortedDictionary<string, object>? values;
    private static string path = "";
    private static bool isDirty;
    private static bool mayWrite;
    private static bool hasComplained;
    private static double nextWrite;
    private static Task writing = Task.CompletedTask;

    /// <summary>Tells a missing text, which gives the other value, from a stored empty one.</summary>
    public static string? GetString(string key, string? otherwise = "") => Get(key) as string ?? otherwise;

    public static int GetInt(string key, int otherwise = 0) => Get(key) is double number && number == (int)number ? (int)number : otherwise;

    public static float GetFloat(string key, float otherwise = 0) => Get(key) is double number ? (float)number : otherwise;

    public static bool GetBool(string key, bool otherwise = false) => Get(key) is bool flag ? flag : otherwise;

    public static void SetString(string key, string? value) => Set(key, value ?? "");

    public static void SetInt(string key, int value) => Set(key, (double)value);

    public static void SetFloat(string key, float value) => Set(key, (double)value);

    public static void SetBool(string key, bool value) => Set(key, value);

    public static bool Has(string key) => Get(key) != null;

    public static void Delete(string key)
    {
        lock (Gate)
            isDirty |= Values.Remove(key);
    }

    /// <summary>Gives a value another name. One that is kept there already stays.</summary>
    public static void Move(string from, string to)
    {
        lock (Gate)
        {
            if (!Values.Remove(from, out var value))
                return;
            Values.TryAdd(to, value);
            isDirty = true;
        }
    }

    /// <summary>The same for all whose names begin with a text, which another one replaces.</summary>
    public static void MoveAll(string from, string to)
    {
        lock (Gate)
            foreach (var key in Values.Keys.Where(key => key.StartsWith(from, StringComparison.Ordinal)).ToArray())
                Move(key, to + key[from.Length..]);
    }

    public static void DeleteAll()
    {
        lock (Gate)
        {
            isDirty |= Values.Count > 0;
            Values.Clear();
        }
    }

    /// <summary>Writes now and returns when it is done. False if that failed; the old file is still there then.</summary>
    public static bool Save()
    {
        writing.Wait();
        return TakeChanges() is not { } content || Write(content);
    }

    internal static void Join()
    {
        FrameSystems.Add(FrameStage.EndOfFrame, RunFrame);
        FrameSystems.AddReset(Forget);
        FrameSystems.AddEnd(() => Save());
    }

    /// <summary>The next question reads the file anew.</summary>
    internal static void Forget()
    {
        writing.Wait();
        lock (Gate)
            (values, isDirty, hasComplained, nextWrite) = (null, false, false, 0);
    }

    private static SortedDictionary<string, object> Values => values ??= Load();

    private static object? Get(string key)
    {
        lock (Gate)
            return Values.GetValueOrDefault(key);
    }

    private static void Set(string key, object value)
    {
        lock (Gate)
        {
            if (Values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            Values[key] = value;
            isDirty = true;
        }
    }

    private static void RunFrame()
    {
        if (!isDirty)
            return;
        if (Host.Current!.Window.IsMinimised)
        {
            Save();
            return;
        }
        if (Clock.RealTime < nextWrite || !writing.IsCompleted)
            return;
        nextWrite = Clock.RealTime + WriteInterval;
        writing = Task.Run(static () => TakeChanges() is not { } content || Write(content));
    }

    private static byte[]? TakeChanges()
    {
        lock (Gate)
        {
            if (!isDirty || !mayWrite)
                return null;
            isDirty = false;
            return JsonSerializer.SerializeToUtf8Bytes(Values, Layout);
        }
    }

    /// <summary>After a failure the changes stay marked, so the next second tries again; only the first failure is told.</summary>
    private static bool Write(byte[] content)
    {
        try
        {
            SafeFile.Write(path, content);
            hasComplained = false;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            isDirty = true;
            if (!hasComplained)
                Log.Error($"The preferences cannot be written to {path}: {exception.Message}");
            hasComplained = true;
            return false;
        }
    }

    private static SortedDictionary<string, object> Load()
    {
        path = Path.Combine(Application.DataFolder, "preferences.json");
        mayWrite = true;
        return Read(path) ?? Read(SafeFile.BackupOf(path)) ?? new SortedDictionary<string, object>(StringComparer.Ordinal);
    }

    /// <summary>Null if there is no such file, or none that can be used.</summary>
    private static SortedDictionary<string, object>? Read(string file)
    {
        try
        {
            if (!File.Exists(file))
                return null;
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            var read = new SortedDictionary<string, object>(StringComparer.Ordinal);
            foreach (var entry in document.RootElement.EnumerateObject())
                read[entry.Name] = entry.Value.ValueKind switch
                {
                    JsonValueKind.String => entry.Value.GetString()!,
                    JsonValueKind.Number => entry.Value.GetDouble(),
                    JsonValueKind.True => true,
                    JsonValueKind.False => false,
                    _ => throw new JsonException($"'{entry.Name}' is no text, number or switch"),
                };
            return read;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Error($"The preferences in {file} are damaged ({exception.Message}); kept as {KeepAside(file)}");
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Whatever is in there must not be written over.
            mayWrite = false;
            Log.Error($"The preferences in {file} cannot be read, so this time nothing is kept: {exception.Message}");
            return null;
        }
    }

    private static string KeepAside(string file)
    {
        try
        {
            return SafeFile.KeepAside(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            mayWrite = false;
            return "it is, and this time nothing is kept";
        }
    }
}
