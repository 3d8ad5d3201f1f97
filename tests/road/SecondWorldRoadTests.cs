/*
 * Plays the crossing from the beaches to the world above and on into the night: by winning the
 * last level, by buying the world early, and by coming back from behind the beaches. A test
 * prepares a save with Reach, whose number is the next level counted through both worlds, then
 * opens one game after another on the same folder. Win plays a shortened level from the map to its
 * results, and Sail changes the island through the chart. Places are compared as pairs of track
 * and level or island, because the numbers in them start again in the other world.
 */
using Server;

namespace Tests.Road;

/// <summary>The way above the clouds, and from there to the endless way: free behind the beaches, bought before that, and new to whoever was farther already.</summary>
public sealed class SecondWorldRoadTests : IDisposable
{
    /// <summary>
    /// The price is in cents and the bonus in coins: a purse of 1000 ends at 501, while the coins
    /// rise by 19,500.
    /// </summary>
    private const int Price = 499, Bonus = 19_500;

    /// <summary>Answers the news of new islands.</summary>
    private const string Told = "News/place/window/content/buttons/one";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-skies").FullName;

    private readonly ShortLevels levels = new();

    /// <summary>In the middle of a season.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 12, 20, 0, 0, TimeSpan.Zero));

    private static Islands.World Skies => Islands.Last;

    private static (int Track, int Level) Next => (Lorvane.TrackId, Lorvane.Inst!.GetCurrentLevelId());

    private static bool IsInTheNight => Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing();

    private static EndOfWorldSyncNamespace Way => EndOfWorldSyncNamespace.Inst;

    /// <summary>
    /// xUnit makes a new instance for each test and each inline row, so folder and levels belong to
    /// one case and are given back after it.
    /// </summary>
    public void Dispose()
    {
        levels.Dispose();
        TestFolder.Remove(folder);
    }

    [Theory]
    [InlineData("buttons/next")]
    [InlineData("window/close")]
    public void TheLastBeachLeadsAboveTheClouds(string way)
    {
        // Skies.Before is the number of levels below the clouds, so he stands before the last of
        // them, and a single win opens the world above.
        using var player = Come(Skies.Before);
        Win(player);
        player.Click(way);
        player.CountCelebrations();
        player.ComeHome();
        Assert.Equal((Skies.Track, 1), (IslandController.CurrentController!.trackID, IslandController.CurrentController.islandID));
        // Nothing above is won yet, so the whole new world still lies between him and the end.
        Assert.Equal(Skies.Levels, PlayerInfoUtil.GetLevelsToEndOfWorld(int.MaxValue));
        Win(player);
        player.Click("buttons/next");
        GoOnUntil(player, "the second level is offered", static () => RoadPlayer.IsBeforeLevel);
        Assert.Equal((Skies.Track, 2), Next);
        player.AssertContent();
    }

    /// <summary>Who has bought a world early may win the two in any order. The road leads to what he hasn't won yet, and only then into the night.</summary>
    [Theory]
    [InlineData(59, 44, 4, "buttons/next", 0, 60)]
    [InlineData(59, 44, 4, "window/close", 0, 60)]
    [InlineData(239, 7, 0, "buttons/next", 4, 8)]
    [InlineData(239, 45, 0, "buttons/next", -1, 0)]
    [InlineData(239, 45, 0, "window/close", -1, 0)]
    [InlineData(240, 44, 4, "buttons/next", -1, 0)]
    [InlineData(240, 44, 4, "window/close", -1, 0)]
    public void TheRoadGoesOnWhereLevelsAreLeft(int wonBelow, int wonAbove, int played, string way, int track, int level)
    {
        // In the rows with 59 and 44, level 60 is next below. The loop then wins the indexes 0 to
        // 43 above, which leaves the 45th level.
        RoadPlayer.Reach(wonBelow + 1, folder, 3, clock: clock);
        // This game is opened just to write progress through its own player data, and closed so
        // that the next one loads it.
        using (RoadPlayer.Return(folder, clock))
        {
            for (var won = 0; won < wonAbove; won++)
                PlayerData.GetPlayerData().UpdateLevelProgress(Skies.Track, won, true, false, false, true);
            // The last played place is then set to the level he is about to win: track 4 with 44
            // won gives level 45, track 0 with 59 won gives level 60.
            PlayerData.GetPlayerData().SyncLocalLevelData();
            (Lorvane.Inst!.LastPlayedTrack, Lorvane.Inst.LastPlayedLevel) = (played, 1 + (played == 0 ? wonBelow : wonAbove));
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ComeHome();
            Win(player);
            player.Click(way);
            player.CountCelebrations();
            // A closed window offers no level, and a track of -1 means that none is left, so those
            // rows go straight home.
            if (way == "buttons/next" && track >= 0)
            {
                GoOnUntil(player, "the next level is offered", static () => RoadPlayer.IsBeforeLevel);
                Assert.Equal((track, level), Next);
            }
            player.ComeHome();
            AssertIsThere();
            player.AssertContent();
        }
        // The same place must come out after a restart, when it has to be found from the save.
        using (RoadPlayer.Return(folder, clock))
            AssertIsThere();

        // The night is asked about first, because there is no island level to compare then. It is
        // written as (-1, 0), as in the rows.
        void AssertIsThere() => Assert.Equal((track, level), IsInTheNight ? (-1, 0)
            : (IslandController.CurrentController!.trackID, IslandController.CurrentController.GetCurrentLevel()!.LevelNum));
    }

    /// <summary>He keeps his season and his stars there, hears of the new islands once, and goes on where he was when he has seen them.</summary>
    [Fact]
    public void WhoLivedBehindTheBeachesSeesTheNewIslandsFirst()
    {
        const int Won = 8;
        RoadPlayer.Reach(Skies.Before + 1, folder, 3, clock: clock);
        var season = "";
        using (var player = RoadPlayer.Return(folder, clock))
        {
            var running = Services.Of<IEndOfWorldManager>().GetCurrentSeason(false)!;
            season = running.Id;
            // The season is begun by hand under the id of the one that runs, so that the levels
            // with indexes 0 to 7 count for it.
            Way.StartNewSeason(season, running.StartTime);
            for (var level = 0; level < Won; level++)
                Way.ReportLevelPlayed(level, true, true, false);
            // Makes the night the place he was last in, although the islands above aren't won.
            Services.Of<IPlayerDataWrapper>().SetLastVisitedState(GameStateMachine.State.EndOfWorldMain, true);
        }
        // An offer that he has just seen would keep others away.
        clock.Now += TimeSpan.FromHours(1);
        using (var player = new RoadPlayer(folder, 3, clock: clock) { TakesOffers = true })
        {
            player.StepUntil("he hears of the islands", () => player.Find(Told) != null);
            player.Click(Told);
            player.StepUntil("the chart shows them", static () => IslandSelectorController.Inst is { IsAlreadyIdle: true });
            player.ComeHome();
            Assert.Equal(Skies.Track, IslandController.CurrentController!.trackID);
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            // Time enough for the news to come a second time, which it must not.
            player.Step(300);
            Assert.Null(player.Find(Told));
        }
        // The same folder is now brought behind all islands. That must leave the season's own
        // progress as it was.
        RoadPlayer.Reach(Islands.LevelBehindAll, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Assert.True(IsInTheNight);
            // The indexes 0 to 7 are won, so the next index is 8, and the highest level won,
            // counted from 1, is 8 too. Won serves for both.
            Assert.Equal((season, Won, Won), (Way.CurrentSeasonId, Way.CurrentSeasonProgressingLevelIndex, Way.AllTimeMaxCompletedLevelNum));
            player.AssertContent();
        }
    }

    [Fact]
    public void AWorldThatIsBoughtIsEnteredLeftAndEnteredAgain()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        // Written before the game is opened, so that the store starts with 1000 cents.
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":1000}""");
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ComeHome();
            var coins = RoadPlayer.Coins;
            player.OpenChart();
            IslandSelectorController.Inst!.GetComponentsInChildren<IslandSelectorWorldItem>().Single(static world => world.trackId == Skies.Track).OnButtonClick();
            player.StepUntil("the world is offered", () => player.Find("Buy World/panel/window/content/buy") != null);
            player.Step(60);
            // The buttons on the way through the purchase are pressed twice. The sums checked
            // below show that it was paid for and rewarded once.
            player.Click("Buy World/panel/window/content/buy", 2);
            player.Click("StoreSheet/panel/window/content/buy", 2);
            player.StepUntil("it is his", () => player.Find("New World/panel/window/content/enter") != null);
            player.Step(60);
            player.Click("New World/panel/window/content/enter", 2);
            player.StepUntil("the farm comes", static () => RoadPlayer.IsOnMap && IslandController.CurrentController!.trackID == Skies.Track);
            player.ComeHome();
            Assert.Equal((coins + Bonus, 1000 - Price), (RoadPlayer.Coins, new LocalStore().PurseCents));
            Win(player);
            player.ReturnToMap();
            // The world below isn't finished, so he must still be able to go back and win there.
            Sail(player, 0, 4);
            Win(player);
            // The results are still open, so this names the level just won and not the one after
            // it.
            Assert.Equal((0, 60), Next);
            player.ReturnToMap();
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.ComeHome();
            // He was last on the beaches, so the game opens there although the world above is his.
            Assert.Equal(0, IslandController.CurrentController!.trackID);
            Sail(player, Skies.Track, 1);
            // Level 1 up here was won before the restart, so 2 is next.
            Assert.Equal(2, IslandController.CurrentController!.GetCurrentLevel()!.LevelNum);
            player.AssertContent();
        }
    }

    /// <summary>The level that comes next is marked, as on the beaches, and hands its mark on when it is won.</summary>
    [Fact]
    public void AHuntGoesOnAboveTheClouds()
    {
        const int Won = 9;
        // Nine levels above are won and the tenth is next. Join gets a Watch of its own, and the
        // clock of this class stays out of it.
        using var player = RoadPlayer.Join<HubEventQuestDisplayView>(Skies.Before + Won + 1, folder, new Watch(2027, 1, 8));
        player.CloseHub();
        Assert.Contains(new EventLevelLocation(Skies.Track, Won + 1), Marked());
        player.WinNextLevel();
        var found = Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ScavengerHuntV2);
        Assert.InRange(found, 1, 3);
        // The goal's progress is a share of 20 finds: 2 found give 0.1, and 0.1 times 20 is 2
        // again. The tolerance takes up the rounding.
        Assert.Equal(found, GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal()!.GetProgress() * 20, 0.01);
        player.ReturnToMap();
        Assert.Contains(new EventLevelLocation(Skies.Track, Won + 2), Marked());
        player.AssertContent();

        static List<EventLevelLocation> Marked() => Services.Of<IEventLevelService>().GetAllCurrentEventLevelsForActiveSpecialEvent()!;
    }

    /// <summary>
    /// Begins on the map and ends with the results still open, so that the caller chooses how to
    /// leave them.
    /// </summary>
    private void Win(RoadPlayer player)
    {
        player.ChooseLevel();
        player.HearGuideOut();
        // Has to come before the level begins, as it works on the next one to start.
        levels.ShortenNext();
        player.BeginLevel();
        player.HearLessonsOut();
        player.WinLevel();
    }

    /// <summary>Past the events that show what the level has brought.</summary>
    private static void GoOnUntil(RoadPlayer player, string what, Func<bool> isThere) => player.StepUntil(what, () =>
    {
        // The condition also acts: whenever StepUntil asks, a marked button is pressed if there is
        // one, and then the goal is checked.
        if (player.Find(RoadPlayer.MarkedWay) is { } way)
            player.Click(way);
        return isThere();
    });

    private static void Sail(RoadPlayer player, int track, int island)
    {
        player.ComeHome();
        player.OpenChart();
        IslandSelectorController.Inst!.GetIslandSelectorItemByIslandInfo(IslandManager.Inst!.GetIslandInfo(track, island))!.OnClick();
        // An island number alone could match in the wrong world, so the track is compared with it.
        player.StepUntil("the island comes", () => RoadPlayer.IsOnMap && (IslandController.CurrentController!.trackID, IslandController.CurrentController.islandID) == (track, island));
        player.ComeHome();
    }

    /// <summary>
    /// The player is handed over while its game is open, and the caller has to dispose of it.
    /// </summary>
    private RoadPlayer Come(int next)
    {
        RoadPlayer.Reach(next, folder, 3, clock: clock);
        var player = RoadPlayer.Return(folder, clock);
        player.ComeHome();
        return player;
    }
}
