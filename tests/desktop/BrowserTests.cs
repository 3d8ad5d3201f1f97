using Desktop;
using Tests.Ui;

namespace Tests.Desktop;

/// <summary>On a system whose opener of pages is a script.</summary>
public sealed class BrowserTests : IDisposable
{
    private readonly string? path = Environment.GetEnvironmentVariable("PATH");
    private readonly Action<string> openUrl = Application.OpenUrl;
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-browser").FullName;
    private readonly string opener;

    public BrowserTests()
    {
        opener = Path.Combine(folder, "xdg-open");
        Environment.SetEnvironmentVariable("PATH", folder);
    }

    public void Dispose()
    {
        Application.OpenUrl = openUrl;
        Environment.SetEnvironmentVariable("PATH", path);
        TestFolder.Remove(folder);
    }

    [Fact]
    public void OnlyPagesOpenInTheBrowser()
    {
        if (!OperatingSystem.IsLinux())
            return;
        const string page = "https://news.example/today?a=1&b='two'";
        var opened = Path.Combine(folder, "opened");
        InstallOpener($"printf '%s\\n' \"$@\" >> '{opened}'");
        Browser.Open("https://store.lorvane.localhost/account");
        foreach (var program in (string[])[opener, $"file://{opener}", "ftp://news.example/today", "steam:run", "--help"])
            Browser.Open(program);
        var terms = new Uri(Path.Combine(Resources.Folder, "pages", "terms.html")).AbsoluteUri + "#de";
        Browser.Open(page);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(opened) && File.ReadAllText(opened).EndsWith('\n'), 10000));
        Browser.Open(terms);
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllText(opened).EndsWith("#de\n"), 10000));
        Assert.Equal($"{page}\n{terms}\n", File.ReadAllText(opened));
    }

    /// <param name="script">None where the system has no opener at all.</param>
    [Theory]
    [InlineData("")]
    [InlineData("exit 3")]
    public void WhereNoBrowserOpensThePlayerReadsTheAddress(string script)
    {
        if (!OperatingSystem.IsLinux())
            return;
        if (script.Length > 0)
            InstallOpener(script);
        using var stage = new DialogStage("GenericDialogs");
        Application.OpenUrl = Browser.Open;
        OpenHyperlinks.Open(OpenHyperlinks.SupportPage);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            stage.Step();
            return Services.Of<IGenericDialogManager>().IsShowing;
        }, 10000));
        stage.Step();
        Assert.EndsWith(Path.Combine("pages", "support.html"), stage.TextOf("standard/panel/window/content/message"));
    }

    private void InstallOpener(string script)
    {
        File.WriteAllText(opener, $"#!/bin/sh\n{script}\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
    }
}
