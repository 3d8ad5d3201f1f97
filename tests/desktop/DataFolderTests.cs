using Desktop;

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
