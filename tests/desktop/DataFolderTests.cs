using Desktop;
using Server;

namespace Tests.Desktop;

public sealed class DataFolderTests
{
    [Theory]
    [InlineData(null, null, "Lorvane")]
    [InlineData(null, "https://play.example", "play.example-443")]
    [InlineData(null, "http://[::1]:8080", "..1-8080")]
    [InlineData("mine", null, "mine")]
    [InlineData("mine", "https://play.example", "mine/servers/play.example-443")]
    public void EachServerHasAFolderOfItsOwn(string? wanted, string? backend, string expected) =>
        Assert.EndsWith(expected, DataFolder.PlaceOf(wanted, backend == null ? null : new Uri(backend)).Replace('\\', '/'));

    /// <summary>A named folder held the save itself, whoever the player played with.</summary>
    [Theory]
    [InlineData(false, "a save, their keys")]
    [InlineData(true, "")]
    public void AnOldSaveGoesToItsServer(bool isPlayedWithOwnBackend, string expected)
    {
        var (before, folder) = (Application.DataFolder, Directory.CreateTempSubdirectory("lorvane-former").FullName);
        try
        {
            using (var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") }))
                if (isPlayedWithOwnBackend)
                    backend.Transact(static store => store.Run($"insert into player values ('me', '', '', 1, 0, 0, '')"));
            File.WriteAllText(Path.Combine(folder, "Lorvane_encA.bin"), "a save");
            File.WriteAllText(Path.Combine(folder, "backend", "keys.json"), "their keys");
            File.WriteAllText(Path.Combine(folder, "diary.txt"), "not the game's");
            foreach (var (server, found) in new[] { ("play", expected), ("other", "") })
            {
                using var data = DataFolder.Open(folder, new Uri($"https://{server}.example"));
                string[] files = [Path.Combine(Application.DataFolder, "Lorvane_encA.bin"), Path.Combine(Application.DataFolder, "backend", "keys.json")];
                Assert.Equal(found, string.Join(", ", files.Where(File.Exists).Select(File.ReadAllText)));
            }
            Assert.Equal((isPlayedWithOwnBackend, true), (File.Exists(Path.Combine(folder, "Lorvane_encA.bin")), File.Exists(Path.Combine(folder, "diary.txt"))));
        }
        finally
        {
            Application.DataFolder = before;
            TestFolder.Remove(folder);
        }
    }

    /// <summary>The game still saves when three others start. One gets it, and the links of the two others.</summary>
    [Fact]
    public async Task WhoClosesTheGameMayStartItAgainAtOnce()
    {
        using var own = new OwnFolder();
        string[] links = ["lorvane://a", "lorvane://b", "lorvane://c"];
        var ending = DataFolder.Open(own.Path, null)!;
        var starts = Array.ConvertAll(links, link => Task.Run(() => DataFolder.Open(own.Path, null, link)));
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(own.Path, ".call*").Length > 0, 5000));
        ending.Dispose();
        using var begun = await await Task.WhenAny(starts);
        Assert.NotNull(begun);
        var heard = new List<string>();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            if (begun.TakeCall() is { } link)
                heard.Add(link);
            return Array.TrueForAll(starts, static start => start.IsCompleted);
        }, 5000));
        Assert.Single(await Task.WhenAll(starts), begun);
        Assert.Equal(links.Where((_, i) => starts[i].Result == null), heard.Order());
        Assert.Empty(Directory.GetFiles(own.Path, ".call*"));
    }

    [Fact]
    public async Task TheSecondProgramCallsTheFirst()
    {
        var (before, parent) = (Application.DataFolder, Directory.CreateTempSubdirectory("lorvane-twice").FullName);
        try
        {
            var folder = Path.Combine(parent, "data");
            using (var first = DataFolder.Open(folder, null)!)
            {
                Assert.Null(first.TakeCall());
                var second = Task.Run(() => DataFolder.Open(folder, null, "lorvane://open?cid=gift"));
                var link = "";
                Assert.True(SpinWait.SpinUntil(() => (link = first.TakeCall()) != null, 5000));
                Assert.Equal("lorvane://open?cid=gift", link);
                Assert.Null(await second);
            }
            using var next = DataFolder.Open(folder, null);
            Assert.NotNull(next);
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
        }
        finally
        {
            Application.DataFolder = before;
            TestFolder.Remove(parent);
        }
    }
}
