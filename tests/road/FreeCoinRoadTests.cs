using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>The chest of free coins in the whole program.</summary>
public sealed class FreeCoinRoadTests : IDisposable
{
    private const string Collect = "free coins/panel/window/content/collect";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-free").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>One player, two programs at one backend: who has emptied the chest in one finds it empty in the other.</summary>
    [Fact]
    public void TheChestPaysOnceHoweverManyProgramsShowIt()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 3);
        var coins = RoadPlayer.Coins;
        Open(player);
        RoadPlayer.OnTheWay = static request => request.Method == "GET" && request.Target.Contains(nameof(FreeCoinTimerSyncData)) ? new Trouble { Instead = EmptiedElsewhere() } : null;
        player.Click(Collect);
        player.StepUntil("the chest is seen to be empty", () => player.Find(Collect) == null);
        player.Step(120);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.Click("free coins/panel/window/close");
        player.AssertContent();

        // Without an answer the chest pays all the same, also behind a closed panel.
        RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
        Open(player);
        player.Click(Collect, 2);
        player.Click("free coins/panel/window/close");
        player.ExpectCoins(coins + FreeCoinV2Manager.GetMaxCoinsWithBenefits(), 600);
    }

    private static void Open(RoadPlayer player)
    {
        player.StepUntil("the map is free", () => player.Find("UI_FreeCoinsButton/panel/button") != null);
        FreeCoinTimerSyncData.Inst.lastCollectTime = new(0);
        player.Click("UI_FreeCoinsButton/panel/button");
        player.StepUntil("the chest can be emptied", () => player.Find(Collect) != null);
        player.Step(30);
    }

    private static Reply EmptiedElsewhere() => new JsonObject
    {
        ["_embedded"] = new JsonObject
        {
            [nameof(FreeCoinTimerSyncData)] = new JsonObject
            {
                ["uuid"] = PlayerData.GetPlayerData().userId, ["versionKey"] = "", ["versionValue"] = 0,
                ["jsonData"] = new JsonObject { ["lastCollectTime"] = CurrentTime.Now().Ticks },
            },
        },
    };
}
