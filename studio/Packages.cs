using System.ComponentModel;
using System.Diagnostics;

namespace Studio;

/// <summary>The npm packages that icons and fonts come from. They are installed when a build first needs them.</summary>
internal sealed class Packages(string root)
{
    private readonly Lock gate = new();
    private readonly string installed = Path.Combine(root, "node_modules", ".package-lock.json");

    /// <summary>Says exactly which packages are wanted; changes with every update.</summary>
    public string LockFile { get; } = Path.Combine(root, "package-lock.json");

    public string PathOf(string file)
    {
        lock (gate)
            if (!File.Exists(installed) || File.GetLastWriteTimeUtc(installed) < File.GetLastWriteTimeUtc(LockFile))
                Install();
        return Path.Combine(root, "node_modules", file);
    }

    private void Install()
    {
        Console.WriteLine("studio: fetching icons and fonts ...");
        var npm = OperatingSystem.IsWindows() ? "npm.cmd" : "npm";
        try
        {
            using var process = Process.Start(new ProcessStartInfo(npm, ["ci", "--loglevel=error"])
            {
                WorkingDirectory = root,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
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
        File.SetLastWriteTimeUtc(installed, DateTime.UtcNow);
    }

    private static string FirstLine(string text) => text.Trim().Split('\n')[0];
}
