namespace Tests.Road;

/// <summary>A bingo from its invitation to its prizes.</summary>
public sealed class BingoRoadTests : IDisposable
{
    private const int Stamps = 3;
    private const int Free = 5;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-bingo").FullName;
    private readonly Watch clock = new();

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>Beside the event stands a plain count of the games' last cards, and of what was paid.</summary>
    [Fact]
    public void Each_new_level_is_a_stamp_or_a_miss_and_each_line_pays_once()
    {
        var games = int.TryParse(Environment.GetEnvironmentVariable("BINGO_GAMES"), out var wanted) ? wanted : 3;
        using var player = Join();
        var (filled, points, prizes) = (Free, 0, 0);
        for (var game = 0; game < games && Sync.HasCurrentActiveEvent(); game++)
        {
            var open = Cells.Where(static cell => !cell.IsFilled).Select(static cell => cell.GetColorFaceKey()).ToHashSet();
            player.StepUntil("the harbour can be entered", () =>
            {
                if (player.Find("window/content/ok") is { } heard)
                    player.Click(heard);
                return player.Find("event hub button/panel/button") != null;
            });
            player.Click("event hub button/panel/button");
            player.Click("buttons/go");
            player.HearGuideOut();
            player.BeginLevel();
            player.WinLevel();
            var last = Lorvane.Inst!.lastCardCleared!;
            if (open.Contains($"{last.GetCardColorType()}{last.faceValue}"))
                filled++;
            else if (++points == Stamps)
                (points, filled) = (0, filled + 1);
            player.SeeEvents(15);
            Assert.Equal((filled, points), (Cells.Count(static cell => cell.IsFilled), Sync.FreeDaubMeterPoints));
            if (Bingo.IsRewardReadyToCollect())
            {
                player.Click("buttons/collect");
                player.Click("reward/panel/exit");
                prizes++;
                filled = Free;
            }
            player.LeaveEvents();
        }
        Assert.Equal(prizes, Sync.NextRewardIndex);
        player.AssertContent();
    }

    /// <summary>Whenever the program ends around a claim, the prize is there once.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, 1)]
    [InlineData(true, 40)]
    [InlineData(true, 200)]
    public void A_prize_outlives_the_program(bool claims, int frames)
    {
        long coins;
        using (var player = Join())
        {
            var cells = Bingo.TryLoadBingoCellSyncData()!;
            cells[..5].ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
            Bingo.SaveBingoCellSyncData(cells);
            coins = RoadPlayer.Coins;
            player.Click("event hub button/panel/button");
            player.StepUntil("the prize can be fetched", () => player.Find("buttons/collect") != null);
            if (claims)
                player.Click("buttons/collect");
            player.Step(frames);
        }
        using var later = new RoadPlayer(folder, 3, clock: clock);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.Click("event hub button/panel/button");
        later.StepUntil("the hub stands", () => later.Find("Event Hub/panel/close") != null);
        if (!claims)
            later.Click("buttons/collect");
        later.Step(300);
        Assert.Equal((coins + 400, 1, false), (RoadPlayer.Coins, Sync.NextRewardIndex, Bingo.IsRewardReadyToCollect()));
        later.AssertContent();
    }

    private static BingoSyncDataService Sync => BingoSyncDataService.Inst;

    private static IBingoProgressionController Bingo => Services.Of<IBingoProgressionController>();

    private static IEnumerable<BingoCell> Cells => Bingo.TryLoadBingoCellSyncData()!.Take(25);

    private RoadPlayer Join()
    {
        RoadPlayer.Reach(45, folder, 3, clock: clock);
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Click("event hub button/panel/button");
        player.Click("window/content/ok");
        player.Click("panel/buttons/one");
        player.Click("window/content/ok");
        player.Click("Event Hub/panel/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        return player;
    }

    private sealed class Watch : TimeProvider
    {
        private readonly TimeSpan ahead = new DateTime(2027, 1, 1, 20, 0, 0, DateTimeKind.Utc) - DateTime.UtcNow;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + ahead;
    }
}
