/*
 * Turns file names inside npm packages into full paths, running "npm ci" beforehand if the
 * installed packages are missing or older than the lock file. The first call of PathOf triggers
 * that check through the lazy folder; later calls reuse its result. A failed install surfaces as a
 * StudioException from PathOf, not from the constructor.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Studio;

/// <summary>The npm packages that icons and fonts come from. They are installed when a build first needs them.</summary>
internal sealed class Packages
{
    private readonly string root;
    /// <summary>
    /// Runs Installed once, even if several threads ask together. A failure is kept too, so later
    /// calls throw it again without starting npm anew.
    /// </summary>
    private readonly Lazy<string> folder;

    public Packages(string root)
    {
        this.root = root;
        LockFile = Path.Combine(root, "package-lock.json");
        folder = new Lazy<string>(Installed);
    }

    /// <summary>Says exactly which packages are wanted; changes with every update.</summary>
    public string LockFile { get; }

    public string PathOf(string file) => Path.Combine(folder.Value, file);

    private string Installed()
    {
        var modules = Path.Combine(root, "node_modules");
        var record = Path.Combine(modules, ".package-lock.json");
        // With a lock file of 12:00, a record of 12:05 is good enough, while one of 11:55 leads to
        // an install.
        if (!File.Exists(record) || File.GetLastWriteTimeUtc(record) < File.GetLastWriteTimeUtc(LockFile))
        {
            Install();
            // Dates the record after the lock file whatever time npm left on it, or the next run
            // might install again.
            File.SetLastWriteTimeUtc(record, DateTime.UtcNow);
        }
        return modules;
    }

    private void Install()
    {
        // On Windows npm is a script, which needs its shell.
        string[] npm = OperatingSystem.IsWindows() ? ["cmd.exe", "/c", "npm"] : ["npm"];
        try
        {
            using var process = Process.Start(new ProcessStartInfo(npm[0], [.. npm[1..], "ci", "--loglevel=error"])
            {
                WorkingDirectory = root,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            Console.WriteLine("studio: fetching icons and fonts ...");
            // Both streams are drained at the same time, since npm would stall on a full pipe if
            // one were left unread until the other ended.
            var output = process.StandardOutput.ReadToEndAsync();
            var errors = process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0)
                throw new StudioException($"npm could not fetch the icons and fonts: {FirstLine(errors + output.Result)}");
        }
        catch (Win32Exception)
        {
            throw new StudioException("Node.js with npm is missing; the pictures and fonts are drawn from its packages.");
        }
    }

    private static string FirstLine(string text) => text.Trim().Split('\n')[0];
}
