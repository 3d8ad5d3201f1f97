namespace Tests.Road;

/// <summary>Offers, bought with play money by somebody who clicks twice and closes the window at the worst moment.</summary>
public sealed class OfferRoadTests : IDisposable
{
    private const int Level = 45;
    private const string Buy = "StoreSheet/panel/window/content/buy";

    private const string Thanks = "Celebration/panel/collect/button";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-offers").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 1, 3, 20, 0, 0, TimeSpan.Zero));

    private static int Money => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ParcelsOfTheEndlessOfferComeOneAfterAnother()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        long coins;
        using (var player = Visit("endless260103"))
        {
            (coins, var money) = (RoadPlayer.Coins, Money);
            player.Click("parcel-1/place/buy", 3);
            player.Click("panel/exit", 2);
            player.Click("parcel-2/place/buy", 2);
            player.Click(Buy, 2);
            player.Click(Thanks, 2);
            player.StepUntil("the next parcel comes", () => player.Find("parcel-3/place/buy") != null);
            Assert.Equal((coins + 300 + 6000, money - 99), (RoadPlayer.Coins, Money));
            player.PressBack();
            player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.Click("endless/panel/button");
            player.StepUntil("the offer comes back", () => player.Find("parcel-1/place/buy") != null);
            player.AssertContent();
        }
    }

    /// <summary>Of the endless offer the second parcel costs something.</summary>
    /// <param name="frames">After the click on "Buy" the window closes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(150)]
    public void AParcelIsPaidForOnceAndTheNextOneOpens(int frames)
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        var (coins, money) = (0L, 0);
        using (var player = Visit("endless260103"))
        {
            player.Click("parcel-1/place/buy");
            player.Click("panel/exit");
            (coins, money) = (RoadPlayer.Coins, Money);
            player.Click("parcel-2/place/buy");
            player.Click(Buy);
            player.Step(frames);
        }
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit("endless260103");
            player.StepUntil("the third parcel opens", () => Services.Of<IEndlessOfferManager>().GetCurrentEndlessOfferNodesUnlockedCount() == 3);
            Assert.Equal((coins + 6000, money - 99), (RoadPlayer.Coins, Money));
            player.AssertContent();
        }
    }

    /// <summary>On the map, where an offer opens.</summary>
    private RoadPlayer Visit(string offer)
    {
        var player = new RoadPlayer(folder, 3, clock: clock) { TakesOffers = true };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsReadyToMakePurchases);
        player.Step(60);
        player.StepUntil("the guide has shown what is new there", () => !RoadPlayer.IsGuideExplaining && player.IsUndisturbed);
        AnnouncementController.Inst!.TriggerDipsAnnouncement(offer);
        return player;
    }
}
