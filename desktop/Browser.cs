using System.ComponentModel;
using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>Shows pages where the player reads the web.</summary>
internal static class Browser
{
    /// <summary>Hosts below it are inside the program, where no browser finds them.</summary>
    private const string OwnHosts = ".localhost";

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
        try
        {
            using var started = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
        }
        catch (Win32Exception e)
        {
            Log.Error($"No browser opened the page of {host}: {e.Message}");
        }
    }

    private static bool ComesWithTheGame(Uri page) => page.IsFile && page.Host.Length == 0 && Path.GetExtension(page.LocalPath) == ".html"
        && Path.GetDirectoryName(Path.GetFullPath(page.LocalPath)) == Path.GetFullPath(Path.Combine(Resources.Folder, "pages"));
}
