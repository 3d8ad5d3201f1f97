using LorvaneGame.Network;
using Server;

namespace Tests.Road;

/// <summary>The chest of free coins in the whole program, while the same player has it before him in another one, too.</summary>
public sealed class FreeCoinRoadTests : IDisposable
{
    private const string Collect = "free coins/panel/window/content/collect";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-free").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheChestPaysWhoeverIsFirst()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 3);
        var coins = RoadPlayer.Coins;
        Open(player);
        Assert.Empty(EmptyElsewhere(player));
        player.Click(Collect);
        player.StepUntil("the chest is seen to be empty", () => player.Find(Collect) == null);
        player.Step(120);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.AssertContent();
    }

    [Fact]
    public void EachShowOfTheChestIsToldOnce()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 3);
        var shows = 0;
        FreeCoinsHUDController.Inst!.FreeCoinsViewShowStarted += () => shows++;
        for (var visit = 1; visit <= 3; visit++)
        {
            Open(player);
            player.ComeHome();
            Assert.Equal(visit, shows);
        }
    }

    /// <summary>Answers that get lost change nothing, nor does a program that ends before it comes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWasFirstKeepsTheCoins(bool isCutOff)
    {
        long coins;
        using (var player = RoadPlayer.AtLevel(8, folder, 3))
        {
            coins = RoadPlayer.Coins + FreeCoinV2Manager.GetMaxCoinsWithBenefits();
            Open(player);
            var isAsked = false;
            RoadPlayer.OnTheWay = request => request.Path.EndsWith("player/freecoins", StringComparison.Ordinal) && (isAsked = true) ? Trouble.LostReply : null;
            player.Click(Collect, 2);
            player.StepUntil("the backend has heard of it", () => isAsked);
            if (!isCutOff)
                player.ExpectCoins(coins, 600);
        }
        using (var player = RoadPlayer.Return(folder))
        {
            player.ExpectCoins(coins);
            Assert.Single(EmptyElsewhere(player));
        }
    }

    /// <summary>Without a line the chest pays all the same, also behind a closed panel. It is emptied again as before, whatever other programs or clocks have done.</summary>
    [Fact]
    public void NobodyLosesWhatHeTookWithoutALine()
    {
        using var player = RoadPlayer.AtLevel(8, folder, 3);
        var coins = RoadPlayer.Coins;
        Open(player);
        RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
        player.Click(Collect, 2);
        player.Click("free coins/panel/window/close");
        player.ExpectCoins(coins + FreeCoinV2Manager.GetMaxCoinsWithBenefits(), 600);
        // Or it would count the same coins once more as soon as the backend speaks of them.
        Assert.Equal(RoadPlayer.Coins, VexoHud.Inst!.CurrentlyDisplayedCoins);
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        Assert.Empty(EmptyElsewhere(player));
        coins = RoadPlayer.Coins;
        FreeCoinV2Manager.AskForTakings();
        player.StepUntil("he hears of the other program", static () => FreeCoinTimerSyncData.Inst.lastTaking.Data == "elsewhere");
        Assert.Equal(coins, RoadPlayer.Coins);

        // A clock that was wrong meanwhile is no reason to refuse him.
        FreeCoinTimerSyncData.Inst.lastCollectTime.Data = 0;
        Open(player);
        player.Click(Collect, 2);
        player.ExpectCoins(coins + FreeCoinV2Manager.GetMaxCoinsWithBenefits(), 600);
        Assert.Empty(FreeCoinTimerSyncData.Inst.takings);
    }

    private static void Open(RoadPlayer player)
    {
        player.StepUntil("the map is free", () => player.Find("UI_FreeCoinsButton/panel/button") != null);
        player.Click("UI_FreeCoinsButton/panel/button");
        player.StepUntil("the chest can be emptied", () => player.Find(Collect) != null);
        player.Step(30);
    }

    /// <summary>Answers with what the backend refuses.</summary>
    private static string[] EmptyElsewhere(RoadPlayer player)
    {
        string[]? refused = null;
        Services.Of<IIntegratedNetwork>().Api<lorvane.player.freecoins>().Post([new() { number = "elsewhere", taken = CurrentTime.Now().Ticks }])
            .Call(reply => refused = reply.response!.refused);
        player.StepUntil("the other program is answered", () => refused != null);
        return refused!;
    }
}
