using System.Diagnostics;

namespace Tests;

/// <summary>A screen that nobody sees, so that windows of tests don't lie over each other, and their mouse is their own.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server;

    private VirtualScreen()
    {
        // It begins anew when the last window closes, and would turn away one that opens just then.
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1600x1000x24", "-nolisten", "tcp", "-noreset"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        Display = $":{server.StandardOutput.ReadLine()}";
        AppDomain.CurrentDomain.ProcessExit += End;
    }

    public string Display { get; }

    /// <summary>Other systems than Linux have one screen for all.</summary>
    public static VirtualScreen? Open() => OperatingSystem.IsLinux() ? new VirtualScreen() : null;

    public void Dispose()
    {
        AppDomain.CurrentDomain.ProcessExit -= End;
        End(null, EventArgs.Empty);
        server.Dispose();
    }

    private void End(object? sender, EventArgs e) => server.Kill();
}
