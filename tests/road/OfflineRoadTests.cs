using Server;

namespace Tests.Road;

/// <summary>Whoever buys while the backend can't be reached has the goods once, or has paid nothing, and can go on.</summary>
public sealed class OfflineRoadTests : IDisposable
{
    private const string Price = "upper/face/price";
    private const string Buy = "StoreSheet/panel/window/content/buy";
    private const string Thanks = "Celebration/panel/collect/button";
    private const int Level = 45;
    private const int Pack = 6000;
    private const int Cents = 99;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-offline").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 12, 28, 18, 0, 0, TimeSpan.Zero));

    private static int Money => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NobodyPaysWhenTheBackendIsAway()
    {
        using var player = Arrive();
        var (coins, money) = (RoadPlayer.Coins, Money);
        GoAwayFor(player);
        OpenShop(player);
        player.Click(Price, 2);
        player.Click("buttons/no", 2);
        player.Step(60);
        Assert.Equal((coins, money), (RoadPlayer.Coins, Money));
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        player.Click(Price, 2);
        player.Click(Buy, 2);
        player.Click(Thanks, 2);
        Leave(player);
        Assert.Equal((coins + Pack, money - Cents), (RoadPlayer.Coins, Money));
    }

    /// <summary>The shop, and whatever else waits for a purchase, hears also of one that only went through at the second try.</summary>
    [Fact]
    public void WhoWaitsForAPurchaseHearsOfItsSecondTry()
    {
        using var player = Arrive();
        var (coins, money) = (RoadPlayer.Coins, Money);
        IPurchaseHandle? heard = null;
        GoAwayFor(player);
        ShopV3ConfigDB.Inst.GetShopItemForProduct("coins1")!.Purchase(purchase => heard = purchase);
        player.StepUntil("he may try again", () => player.Find("buttons/yes") != null);
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        player.Click("buttons/yes");
        player.Click(Buy);
        player.StepUntil("the shop knows", () => heard != null);
        Assert.True(heard!.IsAwarded && !heard.Failed);
        player.Click(Thanks);
        Assert.Equal((coins + Pack, money - Cents), (RoadPlayer.Coins, Money));
    }

    /// <param name="restarts">How often the program begins anew before the backend is back; 0 for in the same session.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatWasPaidWhenTheBackendWentAwayArrivesOnce(int restarts)
    {
        var (coins, money) = (0L, 0);
        using (var player = Arrive())
        {
            (coins, money) = (RoadPlayer.Coins, Money);
            OpenShop(player);
            player.Click(Price, 2);
            player.StepUntil("the store asks", () => player.Find(Buy) != null);
            GoAway();
            player.Click(Buy, 2);
            player.Click("buttons/ok", 2);
            player.Step(60);
            Assert.Equal((coins, money - Cents), (RoadPlayer.Coins, Money));
            if (restarts == 0)
            {
                RoadPlayer.OnTheWay = null;
                player.Click(Thanks, 2);
            }
            Leave(player);
        }
        for (var visit = 1; visit < restarts; visit++)
        {
            using var player = new RoadPlayer(folder, 3, clock: clock);
            GoAway();
            player.Step(1200);
        }
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Return();
            player.StepUntil("the coins are there", () => RoadPlayer.Coins > coins);
            player.Step(120);
            Assert.Equal((coins + Pack, money - Cents), (RoadPlayer.Coins, Money));
        }
    }

    private static void GoAway() => RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;

    /// <summary>The game notices when it has something to ask.</summary>
    private static void GoAwayFor(RoadPlayer player)
    {
        GoAway();
        ZOZNetworkUtil.Inst.Sync();
        player.StepUntil("the game knows", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Offline);
    }

    private static void OpenShop(RoadPlayer player)
    {
        player.Click("Home Top/Coins/panel/counter/buy");
        player.FindInShop(Price);
    }

    private static void Leave(RoadPlayer player)
    {
        player.Click("Shop/panel/close");
        player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Step(60);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }

    private RoadPlayer Arrive()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        return Return();
    }

    private RoadPlayer Return()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsIAPAvailable);
        player.Step(60);
        player.StepUntil("the guide has shown what is new", () => !RoadPlayer.IsGuideExplaining && player.IsUndisturbed);
        return player;
    }
}
