using Ads;
using Brontal.Ads;

namespace Tests.Road;

/// <summary>Films that pay, in the whole program: who watches them is paid once, and each day has its own.</summary>
public sealed class CinemaRoadTests : IDisposable
{
    private const int Level = 20;
    private const string Cinema = "window/films/watch", Picked = "film cards/panel/on", Read = "buttons/ok";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-cinema").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2027, 3, 3, 12, 0, 0, TimeSpan.Zero));

    /// <summary>The next test finds the tables as they are.</summary>
    public void Dispose()
    {
        Resources.UnloadAll();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void EachDayHasItsFilms()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using (var player = Enter())
        {
            Assert.All(Enum.GetValues<AdVideo.GamePlacement>().Where(AdVideo.Inst.IsAdPlacementEnabled),
                static place => Assert.True(AdVideo.Inst.AdLimit(place) > 0, $"Films are on for {place}, and none may be watched."));
            Assert.InRange(WatchAndPick(player), 200, 600);
            Assert.InRange(WatchAndPick(player), 200, 600);
            var coins = RoadPlayer.Coins;
            Watch(player);
            player.Click(Read);
            player.StepUntil("the prize of the way is there", () => RoadPlayer.Coins > coins);
            Assert.InRange(RoadPlayer.Coins - coins, 400, 800);
            player.AssertContent();
        }
        using (var player = Enter())
        {
            for (var film = 4; film <= 8; film++)
                Assert.InRange(WatchAndPick(player), 100, 200);
            Refuse(player);
            clock.Now = clock.Now.AddDays(-1);
            Refuse(player);
            player.AssertContent();
        }
        clock.Now = clock.Now.AddDays(2);
        using (var player = Enter())
        {
            Assert.Equal(0, GamificationMeter.AdsConsumed);
            Assert.InRange(WatchAndPick(player), 200, 600);
            player.AssertContent();
        }
    }

    [Fact]
    public void WhoLeavesThePanelBeforeTheFilmIsPaidToo()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Enter();
        var coins = RoadPlayer.Coins;
        player.Click(Cinema);
        player.Click("free coins/panel/window/close");
        player.StepUntil("the cards lie there", () => player.Find("film cards/panel/one") != null);
        player.Step(30);
        player.Click("film cards/panel/one");
        player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
        player.Click(Picked);
        player.StepUntil("the map is free", () => player.Find("UI_FreeCoinsButton/panel/button") != null);
        player.AssertContent();
    }

    [Fact]
    public void AFilmThatCannotBeShownSaysSoAtOnce()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Enter();
        FilmNetwork.Trouble = FilmTrouble.FailsToShow;
        Refuse(player);
        FilmNetwork.Trouble = FilmTrouble.None;
        Assert.InRange(WatchAndPick(player), 200, 600);
        player.AssertContent();
    }

    /// <summary>The live configuration may leave it out.</summary>
    [Fact]
    public void APrizeWithoutAnAmountTakesNothing()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Enter();
        var (ads, coins) = (LorvaneGlobals.Inst!.adsCfg!, RoadPlayer.Coins);
        ads.freeCoinsAwardingMathModelConfig.enabled = false;
        ads.freeCoinsGamificationConfig.rewardAmountPerAd = -1;
        player.Click(Cinema);
        player.StepUntil("the log tells of it", () => player.Complaints.Count > 0);
        player.Step(60);
        Assert.Contains("amount:-1", Assert.Single(player.Complaints));
        Assert.NotNull(player.Find(Cinema));
        Assert.Null(player.Find(Read));
        Assert.Equal(coins, RoadPlayer.Coins);
    }

    /// <param name="moment">While the film runs; before a card is picked; just after.</param>
    [Theory]
    [InlineData(0, 300)]
    [InlineData(1, 600)]
    [InlineData(2, 0)]
    public void WhoseProgramEndsIsPaidOnce(int moment, int most)
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        long coins;
        using (var player = Enter())
        {
            coins = RoadPlayer.Coins;
            player.Click(Cinema);
            player.Step(300);
            if (moment > 0)
                player.StepUntil("the cards lie there", () => player.Find("film cards/panel/two") != null);
            if (moment > 1)
            {
                player.Click("film cards/panel/two");
                player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
                coins = RoadPlayer.Coins;
            }
        }
        for (var start = 0; start < 2; start++)
        {
            using var player = Return();
            if (start == 0 && most > 0)
            {
                player.StepUntil("he is thanked", () => player.Find(Read) != null);
                player.Click(Read);
                player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
                Assert.InRange(RoadPlayer.Coins - coins, 200, most);
                coins = RoadPlayer.Coins;
            }
            player.ExpectCoins(coins, 300);
            Assert.Equal(1, AdVideo.Inst.GetWatchCount());
        }
    }

    /// <summary>The SDK has its films before the game is ready for them.</summary>
    [Fact]
    public void AFilmOfTheFirstMomentIsPaidOnce()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("there is a film", static () => AdRewardVideoController.Inst.IsVideoAvailable("free_coins"));
        var (coins, isOver) = (RoadPlayer.Coins, false);
        AdRewardVideoController.Inst.ShowFreeCoinsVideo(() => isOver = true);
        player.StepUntil("he is thanked", () => player.Find(Read) != null);
        player.Click(Read);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(120);
        Assert.Null(player.Find(Read));
        Assert.Equal((true, coins + FreeCoinsAwardAmountService.DefaultAmount), (isOver, RoadPlayer.Coins));
    }

    /// <summary>After each game the next one would begin late, for nothing.</summary>
    [Fact]
    public void AFilmBetweenGamesIsAnnouncedOnlyIfItMayCome()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = Return();
        player.StepUntil("there are films", static () => AdRewardVideoController.Inst.IsVideoAvailable("free_coins"));
        LorvaneGlobals.Inst!.adsCfg!.interstitialOn = true;
        AdsBrontalInterstitialService.Inst.Initialize();
        player.StepUntil("there is one between games", AdInterstitialController.Inst.IsInterstitialAvailable);
        AdInterstitialController.Inst.StartInterstitialFlow("dips_daily_interstitial");
        player.StepUntil("it is over", static () => !AdInterstitialController.Inst.appIsPausedAndWaitingLoopOn);
        player.StepUntil("the next one is there", static () => AdsBrontalInterstitialService.Inst.IsAdFillAvailable("elsewhere"));
        Assert.False(AdInterstitialController.Inst.IsInterstitialAvailable());
    }

    private static void Watch(RoadPlayer player)
    {
        player.StepUntil("there is a film", static () => AdRewardVideoController.Inst.IsVideoAvailable("free_coins"));
        player.Click(Cinema, 2);
        player.StepUntil("the film is over", () => player.Find("film cards/panel/two") != null || player.Find(Read) != null);
    }

    private static long WatchAndPick(RoadPlayer player)
    {
        var coins = RoadPlayer.Coins;
        Watch(player);
        player.Step(30);
        player.Click("film cards/panel/two", 2);
        player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
        player.Click(Picked);
        player.StepUntil("the cards are gone", () => player.Find(Cinema) != null);
        return RoadPlayer.Coins - coins;
    }

    private static void Refuse(RoadPlayer player)
    {
        var coins = RoadPlayer.Coins;
        player.Click(Cinema);
        player.StepUntil("he reads that there are no more", () => player.Find(Read) != null);
        player.Click(Read);
        player.StepUntil("he is back", () => player.Find(Cinema) != null);
        Assert.Equal(coins, RoadPlayer.Coins);
    }

    private RoadPlayer Return()
    {
        var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        return player;
    }

    private RoadPlayer Enter()
    {
        var player = Return();
        player.StepUntil("the guide has shown what is new there", () => !RoadPlayer.IsGuideExplaining && player.IsUndisturbed);
        player.StepUntil("there are films", static () => AdRewardVideoController.Inst.IsVideoAvailable("free_coins"));
        player.Click("UI_FreeCoinsButton/panel/button");
        player.StepUntil("the panel is open", () => player.Find(Cinema) != null);
        return player;
    }
}
