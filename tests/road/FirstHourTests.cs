using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>
/// The first thirty levels as two people play them, with real clicks in a real window: <c>./test hour</c> leaves their diaries and pictures in
/// <c>artifacts/hour</c>.
/// </summary>
public sealed class FirstHourTests(ITestOutputHelper output) : IDisposable
{
    private const int LastLevel = 30;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-hour").FullName;

    private static string? Album => Environment.GetEnvironmentVariable("HOUR");

    public void Dispose() => TestFolder.Remove(folder);

    [WhenAskedTheory]
    [InlineData("careful")]
    [InlineData("careless")]
    public void ThirtyLevels(string who)
    {
        var album = Path.Combine(Album!, who);
        Directory.CreateDirectory(album);
        using var diary = new StreamWriter(Path.Combine(album, "diary.txt")) { AutoFlush = true };
        using var photos = new PhotoAlbum(album, 1280, 720);
        using var player = new RoadPlayer(folder, 3, photos.Window);
        new Person(player, who == "careful" ? Temper.Careful : Temper.Careless, Write, photos.Photograph).PlayTo(LastLevel + 1, 120);
        player.AssertContent();

        void Write(string line)
        {
            diary.WriteLine(line);
            output.WriteLine(line);
        }
    }

    private sealed class WhenAskedTheoryAttribute : TheoryAttribute
    {
        public WhenAskedTheoryAttribute() => Skip = Album == null ? "only for ./test hour" : null;
    }
}
