namespace Tests.Road;

/// <summary>The dog's treasure, from the map to the level where it lay.</summary>
public sealed class TreasureRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-treasure").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheFirstOneLiesOnLevelTen()
    {
        using var player = new RoadPlayer(folder, 5);
        player.StepUntil("the first game begins", static () => RoadPlayer.CanPlay);
        player.WinLevel();
        player.ReturnToMap();
        Assert.Equal("10", ZuvsTreasurePlayerData.Inst.currentZuvsTreasureLevelNum.Data);
    }

    [Fact]
    public void OneAlsoLiesAheadOfWhoeverComesToAnotherWorld()
    {
        using var player = RoadPlayer.AtLevel(Server.Islands.Last.Before + 1, folder, 5);
        Assert.Equal($"{PlayfieldDataDB.MOKUSKIES_TRACK_ID}", ZuvsTreasurePlayerData.Inst.currentZuvsTreasureTrackID.Data);
    }

    [Fact]
    public void ATreasureIsDugUpAndPaidOnce()
    {
        using var player = RoadPlayer.AtLevel(10, folder, 1);
        var data = ZuvsTreasurePlayerData.Inst;
        PlaceOnLevelTen(data);
        var coins = RoadPlayer.Coins;

        player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
        var purse = new Dictionary<string, long>();
        var won = player.DigUpTreasure(moment =>
        {
            purse[moment] = VexoHud.Inst!.CurrentlyDisplayedCoins;
            if (moment == "cards")
                LookIntoBag(player);
        }, leavesByEscape: true);

        Assert.Equal(1, data.TimesCompleted);
        Assert.True(won is 200 or 400);
        Assert.Equal(coins + won, RoadPlayer.Coins);
        // It tells nothing before the coins have flown there.
        Assert.Equal(coins, purse["3 s after the skull"]);
        Assert.Equal(coins + won, purse["15 s after the skull"]);
        player.Step(120);
        Assert.Equal(coins + won, RoadPlayer.Coins);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.BeginLevel();
        // He was looked down at.
        Assert.Equal(Lorvane.Inst!.defaultCamRotation, Lorvane.Inst.camTrans!.LocalRotation);
    }

    /// <summary>Escape closes it, and then leads nowhere before the skull is found.</summary>
    private static void LookIntoBag(RoadPlayer player)
    {
        var goods = ((ZuvsTreasureGameV2)ZuvsTreasureGameV2.Inst!).Inventory!.content!;
        player.Click("bag/open");
        player.StepUntil("it is open", () => goods.LocalScale.x > 0.7f);
        player.PressBack();
        player.StepUntil("it is closed", () => goods.LocalScale.x == 0);
        player.PressBack();
        player.Step(120);
        Assert.True(RoadPlayer.IsDigging && player.IsUndisturbed);
    }

    /// <summary>Also to somebody who never stays on the map. Whoever began on the beach hears it from the guide.</summary>
    [Fact]
    public void TheDogTellsWhoComesNearOnce()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 5, beach: false);
        PlaceOnLevelTen(ZuvsTreasurePlayerData.Inst);
        ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data = false;
        player.ChooseLevel();
        player.BeginLevel();
        player.WinCardByCard();
        player.Click("buttons/next");
        player.StepUntil("he tells about his treasure", static () => BottomHudFtueUIController.IsShowing);
        player.Step(60);
        player.Click("content/ok");
        player.StepUntil("the next level can begin", static () => RoadPlayer.IsBeforeLevel);
        Assert.False(ZuvsTreasure.Inst!.IsNewNearby);
    }

    /// <summary>The levels lie so close there that he covers the one before his.</summary>
    [Fact]
    public void TheDogLeavesTheNextLevelItsTaps()
    {
        using var player = RoadPlayer.AtLevel(219, folder, 1);
        var next = IslandController.CurrentController!.GetCurrentLevel()!;
        ZuvIslandController.Inst!.Show(SceneManager.FindComponents<MokuLevelNode>().Single(static node => node.LevelNum == 220));
        player.Step(60);
        player.Click(next);
        player.StepUntil("the level can begin", static () => RoadPlayer.IsBeforeLevel);
    }

    internal static void PlaceOnLevelTen(ZuvsTreasurePlayerData data)
    {
        (data.currentZuvsTreasureTrackID.Data, data.currentZuvsTreasureIslandID.Data, data.currentZuvsTreasureLevelNum.Data) = ("0", "1", "10");
        ZuvsTreasure.Inst!.GetZuvsLatestLocations();
        ZuvsTreasure.Inst.activeOnMap = true;
    }
}
