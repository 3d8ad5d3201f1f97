using Desktop;

namespace Tests.Desktop;

public sealed class BrowserTests
{
    [Fact]
    public void OnlyPagesOpenInTheBrowser()
    {
        if (!OperatingSystem.IsLinux())
            return;
        const string page = "https://news.example/today?a=1&b='two'";
        var (path, folder) = (Environment.GetEnvironmentVariable("PATH"), Directory.CreateTempSubdirectory("lorvane-browser").FullName);
        var (opener, opened) = (Path.Combine(folder, "xdg-open"), Path.Combine(folder, "opened"));
        try
        {
            File.WriteAllText(opener, $"#!/bin/sh\nprintf '%s\\n' \"$@\" >> '{opened}'\n");
            File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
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
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
            TestFolder.Remove(folder);
        }
    }
}
