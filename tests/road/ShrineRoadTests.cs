namespace Tests.Road;

/// <summary>The treasure shrine: what a drop costs and brings, also when the window closes while the medallion falls.</summary>
public sealed class ShrineRoadTests : IDisposable
{
    private const string Drop = "press/button";
    private const int FirstLevel = 112;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-shrine").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ADropIsPaidOnceAlsoWhenTheWindowCloses()
    {
        RoadPlayer.Reach(FirstLevel, folder, 3);
        long coins;
        using (var player = new RoadPlayer(folder, 3))
        {
            Enter(player);
            StoreInventory.Inst.ApplyMedallionDelta(1 - TreasureShrineCfgDB.Inst.AvailableMedallions, "test", true);
            coins = RoadPlayer.Coins;
            Release(player, 2);
            Assert.Equal((0, coins + 1000), (TreasureShrineCfgDB.Inst.AvailableMedallions, RoadPlayer.Coins));
            player.StepUntil("the next drop is possible", static () => !Machine.isDropping);
            player.Step(60);

            coins = RoadPlayer.Coins;
            Release(player, 1);
            Assert.Equal(coins - 2000 + 500, RoadPlayer.Coins);
            Assert.True(Machine.isDropping);
            player.AssertContent();
        }
        using (var player = RoadPlayer.Return(folder))
        {
            Assert.Equal(coins - 2000 + 500, RoadPlayer.Coins);
            Enter(player);
            player.Click("Shrine/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed && !TreasureShrineUIController.Inst!.IsShowing());
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
    }

    /// <summary>Five likes bring a medallion, as does a letter every second day; and nobody knows of the jackpot before the medallion has landed.</summary>
    [Fact]
    public void LikesAndLettersBringMedallionsAndTheJackpotMakesAWinner()
    {
        using var player = RoadPlayer.AtLevel(FirstLevel, folder, 3);
        player.Click("inbox button/panel/button");
        player.Click("tabs/letters-tab");
        player.StepUntil("the letter's medallion is there", () =>
        {
            if (player.Find("chest/panel/exit") is { } gift)
                player.Click(gift);
            else if (player.Find("cs-msg/ok") is { } letter)
                player.Click(letter);
            return TreasureShrineCfgDB.Inst.AvailableMedallions == 1;
        }, 120);
        player.StepUntil("the inbox is closed", () =>
        {
            if ((player.Find("chest/panel/exit") ?? player.Find("Inbox/panel/close")) is { } way)
                player.Click(way);
            return RoadPlayer.IsOnMap && player.IsUndisturbed;
        });

        Enter(player);
        TreasureShrineSyncData.Inst.AddLikeProgress(4);
        player.Click("winner/like");
        Assert.Equal((2, 0), (TreasureShrineCfgDB.Inst.AvailableMedallions, TreasureShrineSyncData.Inst.likeProgress.Data));

        FlagInventory.Inst.SetInt("TSNextResult", TreasureShrineCfg.Jackpot, true);
        var (coins, before) = (RoadPlayer.Coins, LastWinner);
        player.Click(Drop);
        player.Step(60);
        Assert.Equal((coins + 32_000, 1, -1), (RoadPlayer.Coins, TreasureShrineCfgDB.Inst.AvailableMedallions, FlagInventory.Inst.GetInt("TSNextResult", 0)));
        Assert.Equal(before, LastWinner);
        player.StepUntil("he is welcomed as the winner", () => LastWinner == ProfilePageData.GuestName);
        Assert.False(Machine.isDropping);
        player.Click("winner/like");
        Assert.Equal(1, TreasureShrineSyncData.Inst.likeProgress.Data);
        player.AssertContent();
    }

    /// <summary>Also if he presses it while the prizes still come nearer.</summary>
    [Fact]
    public void EscapeLeadsFromThePrizesBackToTheMachine()
    {
        using var player = RoadPlayer.AtLevel(FirstLevel, folder, 3);
        for (var visit = 0; visit < 2; visit++)
        {
            Enter(player);
            player.Click("machine/closer");
            player.PressBack();
            player.StepUntil("he sees the prizes", () => player.Find("machine/back") != null);
            player.PressBack();
            player.StepUntil("he sees all of the machine", () => player.Find("machine/closer") != null && player.Find("Shrine/panel/close") != null);
            player.PressBack();
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && !TreasureShrineUIController.Inst!.IsShowing());
        }
        player.Step(60);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    [Fact]
    public void WhoComesBackHearsWhoHasWonMeanwhile()
    {
        var clock = new SetClock(new DateTimeOffset(2027, 1, 7, 20, 0, 0, TimeSpan.Zero));
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Enter(player);
        var before = LastWinner;
        player.Click("Shrine/panel/close");
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && !TreasureShrineUIController.Inst!.IsShowing());
        clock.Now += TimeSpan.FromDays(2);
        Enter(player);
        player.StepUntil("another winner is told", () => LastWinner != before);
    }

    private static string LastWinner => TreasureShrineUIController.Inst!.likeWinner!.winnerNameText!.Text;

    private static TreasureShrineMachine Machine => TreasureShrineUIController.Inst!.tsMachine!;

    private static void Enter(RoadPlayer player)
    {
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Click("UI_FreeCoinsButton/panel/button");
        player.Click("window/shrine");
        player.StepUntil("the shrine is open", () => player.Find(Drop) != null && player.Find("Shrine/panel/close") != null);
        player.Step(150);
    }

    private static void Release(RoadPlayer player, int prize)
    {
        Machine.DEBUG_ForceSlot(prize);
        player.Click(Drop);
        player.Step(60);
    }
}
