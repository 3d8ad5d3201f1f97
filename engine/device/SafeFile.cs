using System.Diagnostics;

namespace Engine;

/// <summary>
/// Replaces a file so that, whenever the power fails, either the old or the new content is there whole: a new file is written beside it and
/// takes its place in one step, and the old one stays as backup. Only its owner can read it, for it may hold what identifies the player.
/// </summary>
public static class SafeFile
{
    private const int HeldOnWindows = unchecked((int)0x80070020);

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    /// <summary>Called before each step on the disk; tests fail in it.</summary>
    internal static Action<string>? BeforeStep { get; set; }

    public static string BackupOf(string path) => path + ".backup";

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var fresh = path + ".new";
        BeforeStep?.Invoke("folder");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        BeforeStep?.Invoke("create");
        using (var stream = Create(fresh))
        {
            BeforeStep?.Invoke("write");
            stream.Write(content);
            BeforeStep?.Invoke("flush");
            stream.Flush(true);
        }
        Insist(() =>
        {
            BeforeStep?.Invoke("backup");
            if (File.Exists(path))
                File.Copy(path, BackupOf(path), true);
        });
        Insist(() =>
        {
            BeforeStep?.Invoke("replace");
            File.Move(fresh, path, true);
        });
    }

    /// <summary>Moves or deletes files that may be new: on Windows a virus scanner looks into those first, and nobody else gets them meanwhile.</summary>
    public static void Insist(Action step)
    {
        for (var start = Stopwatch.GetTimestamp(); ; Thread.Sleep(20))
            try
            {
                step();
                return;
            }
            catch (Exception failure) when (IsHeld(failure) && Stopwatch.GetElapsedTime(start) < Patience)
            {
            }
    }

    /// <summary>What an earlier try left under this name would keep its rights.</summary>
    public static FileStream Create(string path)
    {
        File.Delete(path);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }

    /// <summary>Moves a damaged file out of the way under a name that is not taken yet, and returns that name.</summary>
    public static string KeepAside(string path)
    {
        var number = 1;
        while (File.Exists($"{path}.damaged-{number}"))
            number++;
        File.Move(path, $"{path}.damaged-{number}");
        return $"{path}.damaged-{number}";
    }

    /// <summary>What is in the way of a move is "denied".</summary>
    private static bool IsHeld(Exception failure) =>
        failure.HResult == HeldOnWindows || failure is UnauthorizedAccessException && OperatingSystem.IsWindows();
}
