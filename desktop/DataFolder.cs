using System.Data.Common;
using System.Runtime.InteropServices;
using Engine;
using Server;

namespace Desktop;

/// <summary>The folder of everything that a player keeps. Two programs would write over each other's saves, so only one has it at a time.</summary>
internal sealed partial class DataFolder : IDisposable
{
    private const int LockedOnUnix = 11;
    private const int LockedOnMac = 35;
    private const int LockedOnWindows = unchecked((int)0x80070020);
    private const int AnyProgram = -1;

    /// <summary>So begin the files by which other starts call the running game.</summary>
    private const string Call = ".call-";

    /// <summary>What makes a player and his progress, and the keys of his server.</summary>
    private static readonly string[] Saved = ["Lorvane_enc*", "preferences.json*", "device", "store.json*", "user", "backend"];

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly FileStream? hold;
    private readonly string folder;

    private DataFolder(FileStream? hold, string folder) => (this.hold, this.folder) = (hold, folder);

    /// <summary>Null if the game runs there already and has come to the front.</summary>
    public static DataFolder? Open(string? wanted, Uri? backend, string link = "")
    {
        var folder = PlaceOf(wanted, backend);
        try
        {
            if (backend != null)
                BringOver(PlaceOf(wanted, null), folder);
            CreatePrivate(folder);
            var probe = Path.Combine(folder, ".probe");
            SafeFile.Insist(() =>
            {
                // A full disk lets a file be made but not filled.
                File.WriteAllBytes(probe, new byte[4096]);
                File.Delete(probe);
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
        {
            throw new ComplaintException($"The game cannot keep anything in {folder}: {e.Message}", e);
        }
        Application.DataFolder = folder;
        return HoldOrCall(folder, link);
    }

    /// <summary>Progress belongs to one server: another one that doesn't know the player would take it back.</summary>
    public static string PlaceOf(string? wanted, Uri? backend)
    {
        var own = wanted != null ? Path.GetFullPath(wanted)
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Lorvane");
        return backend == null ? own : Path.Combine(own, "servers", $"{backend.IdnHost.Replace(':', '.')}-{backend.Port}");
    }

    /// <summary>Whether the player has started the game again since the last question, and so looks for its window: the link that he came by, or an empty text.</summary>
    public string? TakeCall()
    {
        try
        {
            if (Directory.EnumerateFiles(folder, Call + "*").FirstOrDefault() is not { } call)
                return null;
            var link = File.ReadAllText(call);
            File.Delete(call);
            return link;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A virus scanner is still looking into it: the next question finds it again.
            return null;
        }
    }

    public void Dispose() => hold?.Dispose();

    /// <summary>
    /// Whoever named a folder and a server once had his save in the folder itself. If nobody has played there with the program's own backend, it is
    /// that server's and moves to its place. An interrupted move goes on at the next start.
    /// </summary>
    private static void BringOver(string from, string to)
    {
        if (Directory.Exists(to) || !Directory.Exists(from) || HasPlayers(Path.Combine(from, "backend", "backend.db")))
            return;
        var onTheWay = to + ".new";
        foreach (var saved in Saved.SelectMany(name => Directory.GetFileSystemEntries(from, name)))
        {
            CreatePrivate(onTheWay);
            Directory.Move(saved, Path.Combine(onTheWay, Path.GetFileName(saved)));
        }
        if (Directory.Exists(onTheWay))
            Directory.Move(onTheWay, to);
    }

    private static bool HasPlayers(string store)
    {
        if (!File.Exists(store))
            return false;
        using var players = Store.Open(store, []);
        return players.One<long>($"select count(*) from player") > 0;
    }

    /// <summary>It holds what identifies the player. Who named a folder of his own has its rights as they are.</summary>
    private static void CreatePrivate(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>The system lets go of the file when the program ends, however it ends.</summary>
    private static bool TryHold(string file, out FileStream? hold)
    {
        hold = null;
        try
        {
            hold = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException e) when (e.HResult is LockedOnUnix or LockedOnMac or LockedOnWindows)
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that is foreign here keeps nobody from playing.
            return true;
        }
    }

    /// <summary>Who closes the game and starts it again at once is quicker than its last save, so the folder may still become free.</summary>
    private static DataFolder? HoldOrCall(string folder, string link)
    {
        string? call = null;
        for (var end = DateTime.UtcNow + Patience; DateTime.UtcNow < end; Thread.Sleep(50))
        {
            if (TryHold(Path.Combine(folder, ".running"), out var hold))
            {
                StopCalling();
                return new DataFolder(hold, folder);
            }
            call ??= CallGame(folder, link);
            // The running game takes the file away.
            if (!File.Exists(call))
                return null;
        }
        StopCalling();
        throw new ComplaintException($"The game runs already with {folder}, but doesn't answer. Please close it first.");

        void StopCalling()
        {
            if (call != null)
                SafeFile.Insist(() => File.Delete(call));
        }
    }

    /// <summary>Each start has a file of its own, so that no link is lost. It appears whole, or not at all.</summary>
    private static string CallGame(string folder, string link)
    {
        // Windows lets a window come to the front only if the program that the player has just started agrees.
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(AnyProgram);
        var name = Path.GetRandomFileName();
        var (note, call) = (Path.Combine(folder, $".note-{name}"), Path.Combine(folder, Call + name));
        SafeFile.Insist(() => File.WriteAllText(note, link));
        SafeFile.Insist(() => File.Move(note, call));
        return call;
    }

    [LibraryImport("user32.dll")]
    private static partial int AllowSetForegroundWindow(int program);
}
