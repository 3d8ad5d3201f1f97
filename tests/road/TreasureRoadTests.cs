using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

namespace Tests.Road;

/// <summary>The dog's treasure, from the map to the level where it lay.</summary>
public sealed class TreasureRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-treasure").FullName;

    public void Dispose()
    {
        // Switched on below; the other tests read the same table.
        Resources.Unload<ZuvsTreasureConfig>("tables/zuvsTreasureConfig");
        TestFolder.Remove(folder);
    }

    [Fact]
    public void ATreasureIsDugUpAndPaidOnce()
    {
        using var player = RoadPlayer.AtLevel(10, folder, 1);
        ZuvsTreasureConfig.Inst.ZuvsTreasureFeatureEnabled = true;
        var data = ZuvsTreasurePlayerData.Inst;
        (data.currentZuvsTreasureTrackID.Data, data.currentZuvsTreasureIslandID.Data, data.currentZuvsTreasureLevelNum.Data) = ("0", "1", "10");
        ZuvsTreasure.Inst!.GetZuvsLatestLocations();
        ZuvsTreasure.Inst.activeOnMap = true;
        var coins = RoadPlayer.Coins;

        player.ChooseLevel();
        var game = (ZuvsTreasureGameV2)ZuvsTreasureGameV2.Inst!;
        player.StepUntil("the cards are dealt", () => game.treasureCards.All(static card => card.GameObject.ActiveInHierarchy));
        player.Step(120);
        var won = 0L;
        foreach (var card in game.treasureCards)
        {
            if (data.TimesCompleted > 0)
                break;
            player.Click(Camera.Main!.WorldToScreen(card.Transform.Position), 1, "a card");
            player.Step(20);
            Assert.True(card.faceUp);
            won += card.GetRewardType() == Treasure.Coins ? card.zuvsTreasureCardReward.coinRewardAmount : 0;
        }

        // Whoever leaves now has it all.
        Assert.Equal(1, data.TimesCompleted);
        Assert.Equal(200, won);
        Assert.Equal(coins + won, RoadPlayer.Coins);
        player.Click("screen/bar/go");
        player.StepUntil("the level follows", static () => RoadPlayer.IsBeforeLevel);
        player.Step(120);
        Assert.Equal(coins + won, RoadPlayer.Coins);
        player.BeginLevel();
    }
}
