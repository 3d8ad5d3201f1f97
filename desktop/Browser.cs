using System.ComponentModel;
using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>Shows pages where the player reads the web.</summary>
internal static class Browser
{
    /// <summary>Hosts below it are inside the program, where no browser finds them.</summary>
    private const string OwnHosts = ".localhost";

    private static readonly TimeSpan OpenersTime = TimeSpan.FromSeconds(10);

    /// <summary>The system would start a program just as readily as it opens a page.</summary>
    public static void Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page)
            || page.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp && !ComesWithTheGame(page))
        {
            Log.Error($"This is no page of the web: {address}");
            return;
        }
        var host = page.Host;
        if (host.EndsWith(OwnHosts, StringComparison.OrdinalIgnoreCase))
        {
            Log.Info($"There is no page behind {host}");
            return;
        }
        // Windows drops what follows the "#" of a file, and finds none whose address has escaped umlauts.
        var target = page.IsFile && OperatingSystem.IsWindows() ? page.LocalPath : address;
        try
        {
            _ = HearOut(Process.Start(new ProcessStartInfo(target) { UseShellExecute = true }), address);
        }
        catch (Win32Exception e)
        {
            Complain(address, e.Message);
        }
    }

    /// <summary>Where there is no browser, the system's own opener starts all the same, and says so as it ends.</summary>
    private static async Task HearOut(Process? opener, string address)
    {
        using (opener)
        {
            // Windows starts the browser itself, whose end tells nothing.
            if (opener == null || OperatingSystem.IsWindows())
                return;
            using var patience = new CancellationTokenSource(OpenersTime);
            try
            {
                await opener.WaitForExitAsync(patience.Token).ConfigureAwait(false);
            }
            catch (OperationCanceledException)
            {
                return;
            }
            if (opener.ExitCode != 0)
                Complain(address, $"the opener ended with {opener.ExitCode}");
        }
    }

    private static void Complain(string address, string reason)
    {
        Log.Error($"No browser opened the page of {new Uri(address).Host}: {reason}");
        Application.TellUrlUnopened(address);
    }

    private static bool ComesWithTheGame(Uri page) => page.IsFile && page.Host.Length == 0 && Path.GetExtension(page.LocalPath) == ".html"
        && Path.GetDirectoryName(Path.GetFullPath(page.LocalPath)) == Path.GetFullPath(Path.Combine(Resources.Folder, "pages"));
}
