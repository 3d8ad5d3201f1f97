/*
 * Follows a weekend event with bets, a balloon or a jeep, and compares coins, points and messages
 * before and after. Enter and EnterFromAnimals prepare the save and return a player with the event
 * opened, OpenGame goes on to the choice of the bet, and HearOfEnd and SeeLeftPrize read how it
 * ends. The tests own the clock: three days more end the event, and 28 days lead to a later one.
 * Points are often added straight to Progress, which spares the games that would earn them.
 */
namespace Tests.Road;

/// <summary>The balloon's event: entries are bet on purpose alone, each counts once, and none is lost with the event.</summary>
public sealed class BalloonRoadTests : IDisposable
{
    /// <summary>
    /// Also what the first test expects to find unlocked after a win, because the event's games
    /// don't move the player on along the main track.
    /// </summary>
    private const int Level = 70;
    /// <summary>
    /// Play belongs to the balloon's screen only. The jeep's button has another path, so OpenGame,
    /// LeaveResults and Leave don't serve there.
    /// </summary>
    private const string Play = "side/play", Ok = "standard/panel/window/content/buttons/ok";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-balloon").FullName;
    /// <summary>The Friday of its weekend.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2026, 12, 25, 18, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// Comes after the test's own using has closed the player.
    /// </summary>
    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ThreeEntriesCostThreeAndCountThreeTimes()
    {
        using var player = Enter();
        // Taken before the bet is opened, so that it covers both the change of mind and the real
        // start.
        var coins = RoadPlayer.Coins;
        OpenGame(player);
        // The bet begins at 1, and two taps make it 3.
        player.Click("meter/up/on", 2);
        player.StepUntil("the price grows", static () => Bet == 3);
        // Who changes his mind has bet nothing, and finds what he chose when he comes back.
        player.Click("panel/window/close");
        player.StepUntil("the balloon is back", () => player.Find(Play) != null);
        Assert.Equal(coins, RoadPlayer.Coins);
        OpenGame(player);
        Assert.Equal(3, Bet);
        player.BeginLevel();
        // Only the start of the level takes the price, once for each entry: at 100 an entry it
        // would be 300.
        Assert.Equal(coins - 3 * Lorvane.Inst!.EntryCost, RoadPlayer.Coins);

        player.WinLevel();
        LeaveResults(player);
        // Three entries are one game played, but each brings its 20 points: 3 × 20 = 60.
        Assert.Equal((60, 1), (Progress.TotalPointsEarned, Progress.GamesPlayed));
        Assert.Equal(Level, Lorvane.Inst!.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID));

        // 60 + 40 = 100, the sum at which the prize is due.
        Progress.ApplyPoints(40);
        Leave(player);
        player.Click("balloon button/panel/button");
        // Read again, since the entries have been paid in the meantime and the prize is measured
        // from here.
        coins = RoadPlayer.Coins;
        // A double tap on the button that hands out the prize, which may pay 500 only once.
        player.Click(Play, 2);
        player.Click("reward/panel/exit");
        player.StepUntil("the next game waits", () => player.Find(Play) != null);
        player.ExpectCoins(coins + 500);
        Assert.False(Progress.IsPendingReward);
        Leave(player);
        player.AssertContent();
    }

    /// <summary>The second help of a day is a ticket. It pays one entry, and who has no coins can't add to it.</summary>
    [Fact]
    public void AFreeGameIsPlayedForOneEntry()
    {
        using var player = Enter();
        OpenGame(player);
        player.Click("meter/up/on", 2);
        player.StepUntil("the price grows", static () => Bet == 3);
        // Each round takes all the coins, tries to play and declines the offer. The coins given in
        // the first round are taken away again in the second, which leaves the ticket alone to pay
        // with.
        foreach (var _ in new[] { 1, 2 })
        {
            PlayerData.GetPlayerData().ChangeCoins(-RoadPlayer.Coins, true, "test", false);
            player.Click("play/button");
            player.Click("buttons/no");
            player.StepUntil("the help is there", static () => RoadPlayer.Coins > 0 || StoreInventory.Inst.entryTicketCount.Data > 0);
        }
        player.BeginLevel();
        // The ticket is used up and the bet has gone down from 3 to 1, as nothing was left to pay
        // for more.
        Assert.Equal((0, 0, 1), (RoadPlayer.Coins, StoreInventory.Inst.entryTicketCount.Data, Bet));
        player.AssertContent();
    }

    [Fact]
    public void AnEventThatEndsInAGamePaysWhatWasBetAndReached()
    {
        using var player = Enter();
        OpenGame(player);
        player.Click("meter/up/on", 1);
        player.BeginLevel();
        // With a bet of 2 the win adds 2 × 20, so 80 becomes 120 and passes the 100 needed for the
        // prize.
        Progress.ApplyPoints(80);
        // The event ends while the level is still being played.
        clock.Pass(TimeSpan.FromDays(3));
        player.Step(120);
        // The end must not reset the bet, because the win has yet to be counted with it.
        Assert.Equal(2, Bet);
        player.WinLevel();
        player.Click("window/close");
        SeeLeftPrize(player);
        Assert.False(Progress.IsPendingReward);
        Assert.Null(player.Find("balloon button/panel/button"));
        player.AssertContent();
    }

    [Fact]
    public void AnEventThatEndsOnItsScreenPaysOnTheMap()
    {
        using var player = Enter();
        Progress.ApplyPoints(100);
        // No game is played here: the end alone has to lead from the event's screen to the message
        // and the prize.
        clock.Pass(TimeSpan.FromDays(3));
        SeeLeftPrize(player);
        player.AssertContent();
    }

    /// <summary>With the event a day has ended.</summary>
    [Fact]
    public void TheNewDaysGiftWaitsUntilTheEndIsRead()
    {
        using var player = Enter();
        OpenGame(player);
        player.BeginLevel();
        clock.Pass(TimeSpan.FromDays(3));
        player.WinLevel();
        player.Click("window/close");
        player.StepUntil("he hears that it is over", () => player.Find(Ok) != null);
        // 1200 frames with the message left open, in which the daily gift must not appear over it.
        player.Step(60 * 20);
        Assert.False(LoginStreakView.IsViewShowing());
        player.Click(Ok);
        player.StepUntil("the day's gift comes", static () => LoginStreakView.IsViewShowing());
        player.AssertContent();
    }

    [Fact]
    public void NoGameBeginsAfterTheEnd()
    {
        using var player = Enter();
        // Opened before the end, so the button to play is still on the screen when the event is
        // over.
        OpenGame(player);
        var coins = RoadPlayer.Coins;
        clock.Pass(TimeSpan.FromDays(3));
        player.Click("play/button");
        player.Click(Ok);
        // The map alone would not do: the window before a level must be absent, too.
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap && !RoadPlayer.IsBeforeLevel);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.AssertContent();
    }

    [Fact]
    public void APrizeIsShownAlsoWhenTheNextBalloonFliesAlready()
    {
        using (var player = Enter())
        {
            Progress.ApplyPoints(100);
            Leave(player);
        }
        // Now is set while no player is running. With a running one the tests use Pass.
        clock.Now += TimeSpan.FromDays(28);
        using var later = new RoadPlayer(folder, 3, clock: clock);
        SeeLeftPrize(later);
        // Still the old event's id, although a new one is on: it changes only when the new balloon
        // is opened, and the points begin at 0 with it.
        var past = Progress.LastSeenEventId;
        later.Click("balloon button/panel/button");
        later.StepUntil("the next balloon begins below", () => Progress.LastSeenEventId != past && Progress.TotalPointsEarned == 0);
        later.AssertContent();
    }

    /// <summary>Every fourth time it is a jeep, which waits among the animals, too.</summary>
    [Fact]
    public void TheJeepLeadsBackToTheAnimals()
    {
        using var player = EnterFromAnimals();
        player.Click("things/play");
        player.Click("panel/window/close");
        // The way back is tried twice, first after closing the bet without playing and then after
        // a won level.
        LeaveForAnimals(player);
        player.Click("balloon button/panel/button");
        player.Click("things/play");
        player.BeginLevel();
        player.WinLevel();
        player.Click("window/close");
        LeaveForAnimals(player);
        player.Click("Sanctuary/panel/hud/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.AssertContent();
    }

    [Fact]
    public void TheJeepsEndInAGameHasItsOwnNameAndIsToldOnce()
    {
        using var player = EnterFromAnimals();
        player.Click("things/play");
        player.BeginLevel();
        Progress.ApplyPoints(100);
        clock.Pass(TimeSpan.FromDays(3));
        player.WinLevel();
        player.Click("window/close");
        // The title tells the jeep from the balloon, whose end is announced as "Raise the Stakes".
        HearOfEnd(player, "Animal Rescue");
        player.StepUntil("the animals are back", static () => Keeper.IsInSanctuary);
        player.Click("Sanctuary/panel/hud/close");
        HearOfEnd(player, "Animal Rescue");
        player.Click("SanctuaryCelebration/panel/collect/button");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.AssertContent();
    }

    private static BetUpV2SyncNamespace Progress => BetUpV2SyncNamespace.Inst;

    /// <summary>
    /// How many entries are bet, 1 if nobody has raised it. Needs an event that the service still
    /// knows, otherwise it throws.
    /// </summary>
    private static int Bet => Services.Of<IBetUpService>().GetBetUpV2()!.GetCurMultiplier();

    private static void LeaveForAnimals(RoadPlayer player)
    {
        player.Click("Jeep Road/panel/close");
        player.StepUntil("the animals are back", () => Keeper.IsInSanctuary && player.Find("panel/map/panda") != null);
    }

    /// <summary>One window says that it is over, and then the prize comes.</summary>
    private static void SeeLeftPrize(RoadPlayer player)
    {
        // The coins were read before OK was tapped, so the 500 are found whether they are paid at
        // the tap or with the reward.
        var coins = HearOfEnd(player, "Raise the Stakes");
        player.Click("reward/panel/exit");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.ExpectCoins(coins + 500);
    }

    /// <summary>
    /// Returns the coins from before the tap on OK, because that tap may already set off the
    /// payment.
    /// </summary>
    private static long HearOfEnd(RoadPlayer player, string title)
    {
        player.StepUntil("he hears that it is over", () => player.Find(Ok) != null);
        Assert.Contains(title, RoadPlayer.Messages);
        var coins = RoadPlayer.Coins;
        player.Click(Ok);
        return coins;
    }

    /// <summary>The first time it begins with a story.</summary>
    private static void OpenEvent(RoadPlayer player)
    {
        // For the first opening in a save only. Later the story is over and the tests tap the
        // button alone.
        player.Click("balloon button/panel/button");
        for (var step = 0; step < 4; step++)
            player.Click("Story Stage/go on");
    }

    private static void OpenGame(RoadPlayer player)
    {
        player.Click(Play);
        player.StepUntil("the bet can be chosen", () => player.Find("meter/up/on") != null);
        player.Step(60);
    }

    private static void LeaveResults(RoadPlayer player)
    {
        player.Click("window/close");
        // The button is back before the movement is over, hence the further frames before points
        // are read or the screen is left.
        player.StepUntil("the balloon has risen", () => player.Find(Play) != null);
        player.Step(240);
    }

    private static void Leave(RoadPlayer player)
    {
        player.Click("Balloon Rise/panel/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
    }

    /// <summary>
    /// The clock goes ahead before the save is made, so save and player both lie in the jeep's
    /// weekend. 28 days are four whole weeks, so it is a Friday again. The way leads through the
    /// sanctuary's door, which needs a settled habitat first.
    /// </summary>
    private RoadPlayer EnterFromAnimals()
    {
        clock.Now += TimeSpan.FromDays(28);
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        var player = RoadPlayer.Return(folder, clock);
        Keeper.Settle(player, 1);
        player.Click(Keeper.Door);
        OpenEvent(player);
        return player;
    }

    /// <summary>
    /// Ends on the balloon's own screen with no window over it, the starting point OpenGame needs.
    /// The caller disposes of the player.
    /// </summary>
    private RoadPlayer Enter()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        var player = RoadPlayer.Return(folder, clock);
        OpenEvent(player);
        player.Click("window/content/ok");
        player.StepUntil("the balloon waits", () => player.Find(Play) != null);
        player.Step(60);
        return player;
    }
}
