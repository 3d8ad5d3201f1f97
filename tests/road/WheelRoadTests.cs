namespace Tests.Road;

/// <summary>The prize wheel after an island: its prizes come once, wherever the program ends.</summary>
public sealed class WheelRoadTests : IDisposable
{
    private const int LastLevel = 15;
    private const int SliceOf1200 = 5;
    private const int Prize = 1200;
    private const int GoldenPrize = 2 * Prize;
    private const int Price = 99;
    private const int MostTips = 8;

    /// <summary>So long the map may take.</summary>
    private const int MostFrames = 900;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-wheel").FullName;

    public WheelRoadTests() => WheelV2SpinReadyBaseController.RewardIndexOverride = SliceOf1200;

    private static WheelV2SyncDataService Wheel => WheelV2SyncDataService.Inst;

    private static bool IsOpen => WheelV2MainView.Inst.Exists();

    public void Dispose()
    {
        WheelV2SpinReadyBaseController.RewardIndexOverride = -1;
        TestFolder.Remove(folder);
    }

    [Fact]
    public void TheLastLevelBringsTheWheelAndTheWheelTheNextIsland()
    {
        using var player = RoadPlayer.AtLevel(LastLevel, folder, 3);
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        player.WinCardByCard();
        player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
        player.Click("buttons/next");
        player.Click("Event Progress/panel/on");
        var coins = TakeFreePrize(player);
        Assert.Equal(coins + Prize, RoadPlayer.Coins);
        player.PressBack();
        player.StepUntil("the wheel asks whether to leave", () => player.Find("content/go") != null);
        player.Step(30);
        player.Click("content/go");
        player.StepUntil("the island is celebrated", () => player.Find("Complete/panel/exit") != null);
        player.Click("Complete/panel/exit");
        player.StepUntil("the next island comes", static () => !IsOpen && RoadPlayer.IsOnMap && IslandController.CurrentController!.islandID == 2);
        Assert.Equal("Music_mokuMenu", Jukebox.Inst.LastPlayedMusic);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        Assert.Equal("LevelNode_30", SceneManager.FindComponents<WheelV2LevelNodeIcon>().Single().Transform.Parent!.Name);
        player.AssertContent();
    }

    /// <param name="frames">After the click on "Spin": it turns, it has stopped, the prize is shown.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(400)]
    [InlineData(680)]
    public void AWheelThatIsLeftComesBackWithItsPrize(int frames)
    {
        long coins;
        using (var player = WithWheel(WheelV2ProgressionState.FreeSpinAvailable))
        {
            coins = RoadPlayer.Coins;
            Spin(player);
            player.Step(frames);
        }
        using (var player = ComeBack())
        {
            // Another prize would show that it was drawn again.
            WheelV2SpinReadyBaseController.RewardIndexOverride = 0;
            if (Wheel.GetWheelV2ProgressionState() == WheelV2ProgressionState.FreeRewardsAvailable)
                TakeFreePrize(player);
            player.StepUntil("the golden wheel comes", () => player.Find("buy/button") != null);
            Assert.Equal(coins + Prize, RoadPlayer.Coins);
            player.AssertContent();
        }
    }

    [Fact]
    public void AWheelTurnsOnceWithoutABackend()
    {
        long coins;
        using (var player = WithWheel(WheelV2ProgressionState.FreeSpinAvailable))
        {
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
            coins = TakeFreePrize(player);
            var money = Purse;
            player.Click("buy/button", 2);
            player.Click("buttons/yes", 2);
            player.Step(60);
            Assert.Equal((coins + Prize, money), (RoadPlayer.Coins, Purse));
        }
        using var later = new RoadPlayer(folder, 3);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && ZOZNetworkUtil.Inst.IsSynced);
        Assert.Equal((coins + Prize, false), (RoadPlayer.Coins, Wheel.GetWheelV2ProgressionState() == WheelV2ProgressionState.FreeSpinAvailable));
    }

    /// <param name="frames">After the click on "Buy": the store works, the wheel turns. Or the prize is shown already.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(120, false)]
    [InlineData(0, true)]
    public void ABoughtSpinIsPaidForOnceAndGivesItsPrizeOnce(int frames, bool isClaimed)
    {
        var (coins, money) = (0L, 0);
        using (var player = WithWheel(WheelV2ProgressionState.PremiumSpinOfferingNotShown))
        {
            (coins, money) = (RoadPlayer.Coins, Purse);
            player.StepUntil("the golden wheel comes", () => player.Find("buy/button") != null);
            player.Click("buy/button", 2);
            player.StepUntil("the store asks", () => player.Find("StoreSheet/panel/window/content/buy") != null);
            player.Step(30);
            player.Click("StoreSheet/panel/window/content/buy", 2);
            player.Step(frames);
            if (isClaimed)
                player.StepUntil("the prize is shown", () => player.Find("reward/panel/exit") != null);
        }
        using (var player = isClaimed ? new RoadPlayer(folder, 3) : ComeBack())
        {
            if (!isClaimed)
            {
                player.StepUntil("the store has delivered", static () => Wheel.GetWheelV2ProgressionState() == WheelV2ProgressionState.PremiumRewardsAvailable);
                Wheel.SetWheelV2SpinRewardIndex(SliceOf1200);
                player.Click("buy/button", 2);
                player.StepUntil("the prize comes", () => player.Find("reward/panel/exit") != null);
            }
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Assert.Equal((coins + GoldenPrize, money - Price), (RoadPlayer.Coins, Purse));
            player.AssertContent();
        }
    }

    [Fact]
    public void AWheelAsksNobodyBackFromHisGame()
    {
        WithWheel(WheelV2ProgressionState.FreeSpinAvailable).Dispose();
        using var player = new RoadPlayer(folder, 3) { TakesOffers = true };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.ChooseLevel();
        player.BeginLevel();
        player.Step(120);
        Assert.False(AnnouncementController.Inst!.IsShowing());
        Lorvane.Inst!.EndGame(null, false, false);
        player.Click("results/panel/window/close");
        player.Click("Event Progress/panel/on");
        player.StepUntil("it asks on the map", () => player.Find(RoadPlayer.BackToWheel) != null);
        player.AssertContent();
    }

    /// <summary>The store delivers late, when the next free wheel has come, and after it he plays the first level of another track.</summary>
    [Fact]
    public void ASpinThatIsPaidForOutlastsAFreeWheelAndOtherLevels()
    {
        long coins;
        using (var player = WithWheel(WheelV2ProgressionState.FreeSpinAvailable))
        {
            Wheel.SetPaidSpin(true);
            coins = TakeFreePrize(player) + Prize;
            Assert.Null(player.Find("buy/no"));
            Wheel.SetIslandTrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, 1);
            Wheel.Flush();
            player.Step(30);
        }
        using (var player = ComeBack())
        {
            Wheel.SetWheelV2SpinRewardIndex(SliceOf1200);
            player.Click("buy/button", 2);
            player.Click("reward/panel/exit", 2);
            player.StepUntil("he may buy another one", () => player.Find("buy/no") != null);
            Assert.Equal((coins + GoldenPrize, WheelV2ProgressionState.PremiumSpinOffering), (RoadPlayer.Coins, Wheel.GetWheelV2ProgressionState()));
            player.AssertContent();
        }
    }

    private static int Purse => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    private RoadPlayer WithWheel(WheelV2ProgressionState state)
    {
        using (var player = RoadPlayer.AtLevel(LastLevel + 1, folder, 3))
        {
            Wheel.SetIslandTrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, LastLevel);
            Wheel.SetWheelV2ProgressionState(state);
            Wheel.Flush();
            player.Step(30);
        }
        return ComeBack();
    }

    /// <summary>The wheel waits until the guide has told all that is new on the map, a thing for each visit.</summary>
    private RoadPlayer ComeBack()
    {
        for (var visits = 0; ; visits++)
        {
            var player = new RoadPlayer(folder, 3);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap || IsOpen);
            var frames = 0;
            player.StepUntil("the wheel asks its player back, or the guide explains", () => IsOpen || RoadPlayer.IsGuideExplaining || frames++ > MostFrames);
            if (IsOpen)
                return player;
            Assert.True(visits < MostTips, $"The wheel never comes back: {player.Describe()}");
            player.StepUntil("the guide has shown what is new", static () => !RoadPlayer.IsGuideExplaining);
            player.Step(30);
            player.Dispose();
        }
    }

    private static void Spin(RoadPlayer player)
    {
        player.StepUntil("the wheel greets", () => player.Find("welcome/go") != null);
        player.Click("welcome/go", 2);
        player.StepUntil("the wheel has risen", () => player.Find("free/spin") != null);
        player.Click("free/spin", 2);
    }

    /// <summary>Answers what was in the purse before.</summary>
    private static long TakeFreePrize(RoadPlayer player)
    {
        var coins = RoadPlayer.Coins;
        Spin(player);
        player.StepUntil("the prize comes", () => player.Find("reward/panel/exit") != null);
        player.Click("reward/panel/exit", 2);
        player.StepUntil("the golden wheel comes", () => player.Find("buy/button") != null);
        return coins;
    }
}
