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
        using (var player = new RoadPlayer(folder, 3))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Assert.Equal(coins - 2000 + 500, RoadPlayer.Coins);
            Enter(player);
            player.Click("Shrine/panel/close");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed && !TreasureShrineUIController.Inst!.IsShowing());
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
    }

    private static TreasureShrineMachine Machine => TreasureShrineUIController.Inst!.tsMachine!;

    private static void Enter(RoadPlayer player)
    {
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Click("free coins button/panel/button");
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
