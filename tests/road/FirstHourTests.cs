using Xunit.Abstractions;
using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>
/// The first thirty levels as three people play them, with real clicks in a real window: <c>./test hour</c> leaves their diaries and pictures in
/// <c>artifacts/hour</c>. With <c>HOUR_PACE=fast</c> only the pictures need the window, and an hour takes minutes. With <c>HOUR_PACE=blind</c> there are no
/// pictures either: one run's purse is luck, and several with another <c>CHANCE</c> each tell more. <c>HOUR_VIEW="960 600 de 45 careful"</c>
/// names another window, language, last level, the only person to play and the first level, <c>HOUR_FILM=2.5</c> adds a picture each so many seconds.
/// <c>HOUR_ROAD=islands</c> leaves out the beach.
/// </summary>
public sealed class FirstHourTests(ITestOutputHelper output) : IDisposable
{
    private static readonly string[] View = (Environment.GetEnvironmentVariable("HOUR_VIEW") ?? "1280 720 en 30").Split(' ');

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-hour").FullName;

    private static string? Album => Environment.GetEnvironmentVariable("HOUR");

    private static bool IsBlind => Environment.GetEnvironmentVariable("HOUR_PACE") == "blind";

    private static bool IsFast => IsBlind || Environment.GetEnvironmentVariable("HOUR_PACE") == "fast";

    public void Dispose() => TestFolder.Remove(folder);

    [WhenAskedTheory]
    [InlineData("careful")]
    [InlineData("careless")]
    [InlineData("hurried")]
    public void ThirtyLevels(string who)
    {
        if (View.Length > 4 && View[4] != who)
            return;
        var album = Path.Combine(Album!, who);
        Directory.CreateDirectory(album);
        using var diary = new StreamWriter(Path.Combine(album, "diary.txt")) { AutoFlush = true };
        var temper = who switch { "careful" => Temper.Careful, "careless" => Temper.Careless, _ => Temper.Hurried };
        Device.LanguageCode = View[2];
        using var photos = IsBlind ? null : new PhotoAlbum(album, int.Parse(View[0]), int.Parse(View[1]), isLive: !IsFast);
        var clock = IsFast ? new HourGlass() : null;
        using var player = View.Length > 5 ? RoadPlayer.AtLevel(int.Parse(View[5]), folder, 3, photos?.Window)
            : new RoadPlayer(folder, 3, photos?.Window, clock, beach: Environment.GetEnvironmentVariable("HOUR_ROAD") != "islands");
        if (IsFast)
            player.Frame = 1f / 20;
        new Person(player, temper, Write, name => photos?.Photograph(name), seconds => clock?.Pass(seconds)).PlayTo(int.Parse(View[3]) + 1, 120);
        player.AssertContent();

        void Write(string line)
        {
            diary.WriteLine(line);
            output.WriteLine(line);
        }
    }

    /// <summary>
    /// Somebody clicks wildly on buttons, cards and between them, often several times at one place. He pays for the games that he begins, and for nothing
    /// else.
    /// </summary>
    [WhenAskedTheory]
    [InlineData(1)]
    [InlineData(9)]
    public void TenImpatientMinutes(int level)
    {
        const int Frames = 10 * 60 * 60;
        using var player = level == 1 ? new RoadPlayer(folder, 3, beach: true) : RoadPlayer.AtLevel(level, folder, 3);
        var random = new Random(level);
        var (coins, place, games) = (RoadPlayer.Coins, Vector2.zero, 0);
        for (var frame = 0; frame < Frames; frame += 12)
        {
            if (random.Next(3) == 0)
                place = Target(player, random);
            player.Click(place, 1, $"{place.x:0}, {place.y:0}");
            player.Step(random.Next(4, 14));
            if (RoadPlayer.Coins < coins && coins - RoadPlayer.Coins is var spent)
            {
                output.WriteLine($"{frame / 60,4} s: {spent} coins after {player.Doing}, level {Lorvane.currentLevelText}");
                Assert.Equal(Lorvane.Inst!.entryCost, spent);
                games++;
            }
            coins = RoadPlayer.Coins;
        }
        output.WriteLine($"{games} games begun");
        player.AssertContent();
    }

    /// <summary>Also buttons that don't answer, or not yet. A shop has so many that he would never find out by chance.</summary>
    private static Vector2 Target(RoadPlayer player, Random random)
    {
        if (random.Next(4) == 0 && player.Find("/close") is { } way)
            return RoadPlayer.PlaceOf(way);
        Button[] buttons = [.. random.Next(2) == 0 ? SceneManager.FindComponents<Button>() : player.Buttons()];
        return random.Next(4) switch
        {
            0 => new Vector2(random.Next(1280), random.Next(720)),
            1 when RoadPlayer.CanPlay && RoadPlayer.StockCard is { } stock => Camera.Main!.WorldToScreen(stock.Transform.Position),
            _ when buttons.Length > 0 => RoadPlayer.PlaceOf(buttons[random.Next(buttons.Length)]),
            _ => Vector2.zero,
        };
    }

    /// <summary>Where an hour takes minutes, the backend's clock goes with the game's.</summary>
    private sealed class HourGlass : TimeProvider
    {
        private DateTimeOffset now = new(2027, 1, 7, 20, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => now;

        public void Pass(float seconds)
        {
            now += TimeSpan.FromSeconds(seconds);
            CurrentTime.Inst.SetServerTime(now.ToUnixTimeMilliseconds() / 1000.0);
        }
    }

    private sealed class WhenAskedTheoryAttribute : TheoryAttribute
    {
        public WhenAskedTheoryAttribute() => Skip = Album == null ? "only for ./test hour" : null;
    }
}
