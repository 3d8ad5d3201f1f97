/*
 * Follows bingo events from joining to the paid prize, with one card of 25 cells or with several
 * of 16. Join brings a player to the event and puts the invitation away; the tests then win
 * levels, or write stamped cells straight into the saved data, and compare cells, meters, coins
 * and money with their own count. The folder keeps the progress and the clock is handed to each
 * player, so a test can end the program or let the event run out and go on with another
 * RoadPlayer. RoadPlayer.OnTheWay is static and makes the backend fail while Pay buys.
 */
namespace Tests.Road;

/// <summary>A bingo from its invitation to its prizes.</summary>
public sealed class BingoRoadTests : IDisposable
{
    /// <summary>
    /// So many misses fill the meter, which then stamps a cell of its own.
    /// </summary>
    private const int Stamps = 3;
    /// <summary>
    /// A card starts with so many cells already filled, and so does the one that follows a prize.
    /// </summary>
    private const int Free = 5;
    private const int Prizes = 3;

    private string folder = NewFolder();
    private readonly Watch clock = new(2027, 1, 1);

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>Beside the event stands a plain count of the games' last cards, and of what was paid.</summary>
    [Fact]
    public void Each_new_level_is_a_stamp_or_a_miss_and_each_line_pays_once()
    {
        // BINGO_GAMES sets how many levels are played in all, 3 if it is missing or no number.
        // Play may stop sooner because the last prize was paid; the rest is then played in a new
        // folder with a new event.
        for (var left = int.TryParse(Environment.GetEnvironmentVariable("BINGO_GAMES"), out var wanted) ? wanted : 3; left > 0;)
        {
            left -= Play(left);
            TestFolder.Remove(folder);
            folder = NewFolder();
        }
    }

    /// <summary>Until the last prize is paid, or so many levels are won. Answers with their number.</summary>
    private int Play(int games)
    {
        using var player = Join();
        var (filled, points, prizes, played) = (Free, 0, 0, 0);
        for (; played < games && Sync.HasCurrentActiveEvent(); played++)
        {
            // The open cells are noted before the level, because afterwards the cell that was hit
            // is filled and could no longer be told from an old one.
            var open = Cells.Where(static cell => !cell.IsFilled).Select(static cell => cell.GetColorFaceKey()).ToHashSet();
            player.StepUntil("the harbour can be entered", () =>
            {
                if (player.Find("window/content/ok") is { } heard)
                    player.Click(heard);
                return player.Find("event hub button/panel/button") != null;
            });
            player.Click("event hub button/panel/button");
            player.FindBoat<BingoEventCardView>();
            player.Click("buttons/go");
            player.HearGuideOut();
            player.BeginLevel();
            player.WinLevel();
            var last = Lorvane.Inst!.lastCardCleared!;
            // A hit fills a cell and leaves the meter alone. A miss moves the meter: with 2 points
            // the next miss makes 3, which sets it back to 0 and fills one cell.
            if (open.Contains($"{last.GetCardColorType()}{last.faceValue}"))
                filled++;
            else if (++points == Stamps)
                (points, filled) = (0, filled + 1);
            player.SeeEvents(15);
            Assert.Equal((filled, points), (Cells.Count(static cell => cell.IsFilled), Sync.FreeDaubMeterPoints));
            if (Bingo.IsRewardReadyToCollect())
            {
                player.FindBoat<BingoEventCardView>();
                player.Click("buttons/collect");
                player.Click("panel/exit");
                prizes++;
                // The next card is expected to start over with its free cells, while the points in
                // the meter are carried on to it.
                filled = Free;
            }
            player.LeaveEvents();
        }
        // Once the last prize is paid the event is gone and its index can't be asked, so the count
        // must then equal all the prizes.
        Assert.Equal(prizes, Sync.HasCurrentActiveEvent() ? Sync.NextRewardIndex : Prizes);
        player.AssertContent();
        return played;
    }

    /// <summary>Each card stamps what it has, or moves its own meter on.</summary>
    [Fact]
    public void Two_cards_look_for_the_same_last_card()
    {
        using var player = Join<BingoV2EventCardView>(RoadPlayer.Wherever(88));
        var before = Duo.TryLoadBingoCellSyncData()!.ToList();
        // The flags are copied as plain values before the game, so the comparison holds even if
        // the cells themselves are changed in place.
        var open = before.ConvertAll(static cell => cell.IsFilled);
        player.Click("event hub button/panel/button");
        player.FindBoat<BingoV2EventCardView>();
        player.Click("buttons/go");
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        var last = Lorvane.Inst!.lastCardCleared!;
        player.SeeEvents(10);
        var now = Duo.TryLoadBingoCellSyncData()!;
        for (var card = 0; card < 2; card++)
        {
            // Both cards lie in one list: cells 0 to 15 are the first card, 16 to 31 the second.
            var cells = Enumerable.Range(card * 16, 16).ToList();
            var hits = cells.Count(cell => !open[cell] && before[cell].GetColorFaceKey() == $"{last.GetCardColorType()}{last.faceValue}");
            // A card that was hit has one changed cell and an empty meter, (1, 0); a card that was
            // missed has no changed cell and one point, (0, 1).
            Assert.Equal((hits, 1 - hits), (cells.Count(cell => now[cell].IsFilled != open[cell]), Duo.LoadBingoFreeDaubMeterData(card)));
        }
        player.LeaveEvents();
        player.AssertContent();
    }

    /// <summary>The store has the money, and the backend doesn't tell for a while what was awarded already.</summary>
    [Fact]
    public void Cards_that_are_delivered_late_are_paid_for_once()
    {
        using var player = Join<BingoV2EventCardView>(RoadPlayer.Wherever(88));
        player.Click("event hub button/panel/button");
        player.FindBoat<BingoV2EventCardView>();
        var money = Purse;
        Pay(player);
        player.Click("buttons/ok");
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the backend answers again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus != NetworkStatus.Offline);
        // A second try to buy while the first purchase is still undelivered must lead to the
        // message and not to another payment.
        player.Click("float/buy");
        player.StepUntil("the store remembers the first purchase", () => player.Find("buttons/ok") != null);
        player.Click("buttons/ok");
        player.StepUntil("the cards are there", static () => Services.Of<IBingoV2EventManager>().GetNumBingoCards() == 4, 120);
        player.StepUntil("nothing more is sold", () => player.Find("float/buy") == null && player.Find("float/buttons/go") != null);
        // One price of 99 cents is gone although buying was tried twice, and four cards can be
        // seen.
        Assert.Equal((money - 99, 4), (Purse, SceneManager.FindComponents<BingoV2GridCardView>().Count(static card => card.GameObject.ActiveInHierarchy)));
    }

    [Fact]
    public void Cards_that_come_after_the_event_are_for_the_next_one()
    {
        using (var player = Join<BingoV2EventCardView>(RoadPlayer.Wherever(88)))
        {
            player.Click("event hub button/panel/button");
            player.FindBoat<BingoV2EventCardView>();
            Pay(player);
        }
        // The first program ended with the cards paid for and not delivered. The jump puts the
        // next start into a later event.
        clock.Ahead += TimeSpan.FromDays(28);
        using var later = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true };
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.OpenHub();
        // The one that is over makes room for the next.
        later.Step(180);
        later.FindBoat<BingoV2EventCardView>();
        later.Click("panel/buttons/one");
        later.StepUntil("the cards are there", static () => Services.Of<IBingoV2EventManager>().GetNumBingoCards() == 4);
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
            Stamp(5);
            coins = RoadPlayer.Coins;
            player.Click("event hub button/panel/button");
            player.StepUntil("the prize can be fetched", () => player.Find("buttons/collect") != null);
            if (claims)
                player.Click("buttons/collect");
            // The steps choose where the program is cut off: at once after the click, one step
            // later, or well into the payment.
            player.Step(frames);
        }
        using var later = new RoadPlayer(folder, 3, clock: clock);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.OpenHub();
        // An unclaimed prize must still be there to collect. A claimed one isn't clicked again, so
        // its 400 coins have to arrive without help.
        if (!claims)
            later.Click("buttons/collect");
        later.ExpectCoins(coins + 400, 300);
        Assert.Equal((1, false), (Sync.NextRewardIndex, Bingo.IsRewardReadyToCollect()));
        later.AssertContent();
    }

    /// <summary>A race has the first place in the harbour, and invites.</summary>
    [Fact]
    public void A_prize_comes_to_the_middle_by_itself()
    {
        using var player = Join<BingoEventCardView>(60);
        Stamp(5);
        player.Click("event hub button/panel/button");
        // No FindBoat comes before this click, so it finds its button only if the event's card has
        // moved to the middle.
        player.Click("buttons/collect");
        player.StepUntil("it is paid", static () => Sync.NextRewardIndex == 1);
    }

    /// <summary>The last card still flies to its cell, or into a meter that it fills, when the time is over.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(4, Stamps)]
    public void A_line_that_was_won_in_time_outlives_the_event(int stamped, int points)
    {
        using var player = Join();
        Sync.FreeDaubMeterPoints = points;
        var cells = Bingo.TryLoadBingoCellSyncData()!;
        // Five stamped cells are a whole line. With four, the full meter has to add the fifth: 4 +
        // 1 = 5.
        cells[..stamped].ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
        // The first cell is put back into its flight, and the manager is told below that this cell
        // was hit, as if the level had just been won.
        cells[0].bingoDaubedAnimStatus = BingoDaubedAnimStatus.AnimateToDaubed;
        Bingo.SaveBingoCellSyncData(cells);
        Services.Of<IBingoEventManager>().BingoCardClearedCellIndex[0] = 0;
        clock.Pass(TimeSpan.FromDays(4));
        var coins = RoadPlayer.Coins;
        player.Click("event hub button/panel/button");
        player.FindBoat<BingoEventCardView>();
        player.Click("buttons/collect");
        player.ExpectCoins(coins + 400, 300);
        Assert.False(Sync.HasCurrentActiveEvent());
    }

    private static void Stamp(int count)
    {
        // The first five cells are the first line, so Stamp(5) makes a prize ready without a game.
        var cells = Bingo.TryLoadBingoCellSyncData()!;
        cells[..count].ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
        Bingo.SaveBingoCellSyncData(cells);
    }

    private static string NewFolder() => Directory.CreateTempSubdirectory("lorvane-bingo").FullName;

    private static int Purse => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    /// <summary>Until the player hears that it takes long.</summary>
    private static void Pay(RoadPlayer player)
    {
        player.Click("float/buy");
        player.StepUntil("the store asks", () => player.Find("StoreSheet/panel/window/content/buy") != null);
        player.Step(30);
        // Set only after the store's sheet is open, so that the purchase itself goes through and
        // just the reading of the synced data is refused. Null lets a request pass. The hook stays
        // until somebody clears it.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("syncdatastore", StringComparison.Ordinal) && request.Method == "GET"
            ? new Server.Trouble { Instead = Server.Reply.Refusal("server busy", "", 500) } : null;
        player.Click("StoreSheet/panel/window/content/buy");
        player.StepUntil("the purchase takes long", () => player.Find("buttons/ok") != null);
    }

    private static BingoSyncDataService Sync => BingoSyncDataService.Inst;

    private static IBingoProgressionController Bingo => Services.Of<IBingoProgressionController>();

    private static IBingoV2ProgressionController Duo => Services.Of<IBingoV2ProgressionController>();

    /// <summary>
    /// Loaded anew whenever it is read, so a count taken after a level sees the new stamps.
    /// </summary>
    private static IEnumerable<BingoCell> Cells => Bingo.TryLoadBingoCellSyncData()!.Take(25);

    private RoadPlayer Join() => Join<BingoEventCardView>(45);

    private RoadPlayer Join<T>(int level) where T : HubCardBaseView
    {
        var player = RoadPlayer.Join<T>(level, folder, clock);
        player.Click("window/content/ok");
        player.CloseHub();
        player.Step(60);
        return player;
    }
}
