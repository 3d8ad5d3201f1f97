/*
 * Plays a customer of the game's offers against a store with play money and checks that what is
 * paid arrives once. Most tests call Arrive to set date, level and purse, then Visit to open a
 * session on the temporary folder. Disposing the player closes the window; the next player on that
 * folder shows what was saved and what is delivered late. Coins and Money are noted before a
 * purchase and compared afterwards, and Leave checks that the map is usable again. Moving the
 * shared clock lets days pass.
 */
using System.Globalization;
using Server;

namespace Tests.Road;

/// <summary>Offers, bought with play money by somebody who clicks twice and closes the window at the worst moment.</summary>
public sealed class OfferRoadTests : IDisposable
{
    private const int Level = 45;
    private const string Buy = "StoreSheet/panel/window/content/buy";

    private const string Thanks = "Celebration/panel/collect/button";

    private const string Reward = "reward/panel/exit";
    private const string Hub = "event hub button/panel/button";
    private const string Parcel = "window/content/main";
    private const string Counter = "Home Top/Coins/panel/counter/buy";

    /// <summary>
    /// The sessions of one test share this folder, so whatever one saves is found by the next.
    /// Dispose deletes it after the test.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-offers").FullName;
    private readonly SetClock clock = new(default);
    /// <summary>
    /// Read before a test changes the static Device.CountryCode, and put back by Dispose, or a
    /// test's country would leak into the next one.
    /// </summary>
    private readonly string country = Device.CountryCode;

    /// <summary>
    /// In cents: the airplane's 499 comes straight off it. The cast throws if the registered store
    /// layer is not a LocalStore, which these tests depend on.
    /// </summary>
    private static int Money => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    private static int Undos => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.UNDO);

    public void Dispose()
    {
        Device.CountryCode = country;
        TestFolder.Remove(folder);
    }

    /// <summary>Bought on Monday, fetched on Tuesday, then missed for three days, of which one costs a prize.</summary>
    [Fact]
    public void AnAirplaneBringsAPrizeEachDay()
    {
        Arrive(new DateTime(2026, 1, 5));
        var (coins, money) = (0L, 0);
        using (var player = Visit("drip260105"))
        {
            (coins, money) = (RoadPlayer.Coins, Money);
            player.Click(Parcel, 2);
            player.Click(Buy, 2);
            player.Click(Thanks, 2);
            player.StepUntil("the airplane has gone", () => player.Find("place/window/close") != null);
            Assert.Equal((coins + 8000, money - 499), (RoadPlayer.Coins, Money));
            player.PressBack();
            Leave(player);
        }
        // The three fetches fall on the 6th, 10th and 11th of January. The first and last leave
        // the coins alone and end at the reward panel; the middle one brings 6000 through the
        // celebration. Parcel as the last argument also makes the helper expect that no such offer
        // is active any more.
        FetchParcelAfter(1, Reward, 0);
        FetchParcelAfter(4, Thanks, 6000);
        FetchParcelAfter(1, Reward, 0, Parcel);
    }

    [Fact]
    public void ParcelsOfTheEndlessOfferComeOneAfterAnother()
    {
        Arrive(new DateTime(2026, 1, 3));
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
            Leave(player);
            player.Click("endless/panel/button");
            player.StepUntil("the offer comes back", () => player.Find("parcel-1/place/buy") != null);
        }
    }

    /// <summary>An event that is sold begins once it is paid; a second time it isn't sold.</summary>
    [Fact]
    public void AnEventCanBeBoughtOnce()
    {
        // Whoever played here before had quests of his own.
        using (RoadPlayer.AtLevel(Level, folder, 3))
            BuyYourEventFromLiveops.Inst.GetController();
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        // This test sets no clock of its own, so the event's dates are spread around today: in
        // 2026 they run from 1 January 2025 to 1 January 2027.
        var today = CurrentTime.Now();
        var sold = new GoalSpecialEventData
        {
            id = "sold_event", requiresOptIn = true, target = 5, timeLimitHours = 24, maxCompletions = 1,
            startYear = today.Year - 1, startMonth = 1, startDay = 1, endYear = today.Year + 1, endMonth = 1, endDay = 1,
        };
        // With a list of one, the sold event is the only special event on offer. The usual list is
        // kept because GoalDataDB.Inst is shared, and goes back as the last step.
        var usual = GoalDataDB.Inst!.specialEventGoals;
        GoalDataDB.Inst.specialEventGoals = [sold];
        var money = Money;
        BuyYourEventFromLiveops.StartPurchaseFromLiveops("event1", sold.id);
        player.Click(Buy, 2);
        player.StepUntil("the event has begun", () => GoalSyncNamespace.Inst.GetGoalForId(sold.id)?.IsActive() == true);
        Assert.Equal(money - 99, Money);
        player.Step(60);
        // Nothing can be waited for when nothing should happen, so 60 steps give a store sheet
        // time to appear before its absence and the unchanged purse are checked.
        BuyYourEventFromLiveops.StartPurchaseFromLiveops("event1", sold.id);
        player.Step(60);
        Assert.Null(player.Find(Buy));
        Assert.Equal(money - 99, Money);
        GoalDataDB.Inst.specialEventGoals = usual;
    }

    /// <summary>Of the endless offer the second parcel costs something.</summary>
    /// <param name="frames">After the click on "Buy" the window closes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(150)]
    public void AParcelIsPaidForOnceAndTheNextOneOpens(int frames)
    {
        Arrive(new DateTime(2026, 1, 3));
        var (coins, money) = (0L, 0);
        using (var player = Visit("endless260103"))
        {
            // The free parcel is taken before the amounts are noted, so its coins are in the
            // starting value and only the 6000 of the second are expected later.
            player.Click("parcel-1/place/buy");
            player.Click("panel/exit");
            (coins, money) = (RoadPlayer.Coins, Money);
            player.Click("parcel-2/place/buy");
            player.Click(Buy);
            // With 0 or 4 frames the window may close before the goods are booked, with 150 after
            // it. The visits below must come to the same sums either way.
            player.Step(frames);
        }
        // The first visit may still have to deliver; the second shows that it isn't delivered
        // again. Both compare with the same starting amounts.
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit("endless260103");
            player.StepUntil("the third parcel opens", () => Services.Of<IEndlessOfferManager>().GetCurrentEndlessOfferNodesUnlockedCount() == 3);
            Assert.Equal((coins + 6000, money - 99), (RoadPlayer.Coins, Money));
            player.AssertContent();
        }
    }

    /// <summary>Whenever the window closes, the chest gives what is in it once, and its button goes.</summary>
    /// <param name="frames">After the click on "Buy".</param>
    [Theory]
    [InlineData(3, Level)]
    [InlineData(400, Level)]
    [InlineData(400, Islands.LevelBehindAll)]
    public void ABouncyChestIsBoughtOnce(int frames, int level)
    {
        Arrive(new DateTime(2026, 1, 14), level);
        var (coins, wilds, money) = (0L, 0, 0);
        using (var player = Visit())
        {
            player.StepUntil("the chest hops on the map", () => player.Find("bouncy/panel/button") != null);
            (coins, wilds, money) = (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data, Money);
            // A store that is slow has no prices yet.
            var products = IAPProducts.allKnownProducts;
            // The chest has to open while no product is known. The list goes back before its buy
            // button is clicked, so the purchase itself finds its product.
            IAPProducts.allKnownProducts = [];
            player.Click("bouncy/panel/button");
            player.StepUntil("the chest opens", () => player.Find("BouncyChest/place/window/content/buy") != null);
            IAPProducts.allKnownProducts = products;
            player.Click("BouncyChest/place/window/content/buy", 2);
            player.Click(Buy, 2);
            player.Step(frames);
        }
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit();
            // On the second visit this holds at once, as the coins came earlier; a second delivery
            // would be caught by the exact sums below.
            player.StepUntil("the chest's contents are there", () => RoadPlayer.Coins > coins);
            Leave(player);
            Assert.Equal((coins + 8000, wilds + 2, money - 199), (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data, Money));
            Assert.Null(player.Find("bouncy/panel/button"));
        }
    }

    /// <summary>The wheel stops at what is paid, and who closes the window before has it all the same, once.</summary>
    /// <param name="frames">After the click on "Buy"; 0 for somebody who watches.</param>
    [Theory]
    [InlineData(0, Level)]
    [InlineData(3, Islands.LevelBehindAll)]
    [InlineData(200, Level)]
    public void AWheelPaysWhatItShows(int frames, int level)
    {
        // Set before the session opens, since the wheel is offered to the US and not to DE, as
        // AWheelTurnsInTheShop checks.
        Device.CountryCode = "US";
        Arrive(new DateTime(2026, 1, 21), level);
        // shown stays 0 as long as no wheel has been watched; isPaid tells the next session which
        // way to open.
        var (coins, money, shown, isPaid) = (0L, 0, 0L, false);
        using (var player = Visit("spin260121"))
        {
            (coins, money) = (RoadPlayer.Coins, Money);
            player.Click("place/window/content/buy", 2);
            player.Click(Buy, 2);
            player.Step(frames);
            if (frames == 0)
                shown = WatchWheel(player);
            // On a busy machine three frames are time enough for the answer.
            isPaid = RoadPlayer.Coins > coins;
        }
        // When the coins haven't come yet, the wheel is still owed and opens by itself, so offers
        // are allowed from the first step. Visit would wait for an undisturbed map before allowing
        // them.
        using (var player = isPaid ? Visit() : new RoadPlayer(folder, 3, clock: clock) { TakesOffers = true })
        {
            if (!isPaid)
                shown = WatchWheel(player);
            Leave(player);
            var paid = RoadPlayer.Coins - coins;
            Assert.Contains(paid, new long[] { 6000, 8000, 11_000, 30_000 });
            // If a wheel was watched, its sum must be what was paid. Otherwise paid is compared
            // with itself and only the list of four possible sums above tests it, as when 200
            // frames were enough for the coins.
            Assert.Equal((money - 199, shown > 0 ? shown : paid), (Money, paid));
        }
        using var later = Visit();
        Assert.Equal(money - 199, Money);
        Assert.False(DIPSCfg.Inst!.GetCampaignByID("spin260121")!.CustomEligibilityCodePasses());
        Assert.Null(later.Find("sales/panel/button"));
    }

    /// <summary>Each country has one offer of the day: here the wheel, elsewhere the trio.</summary>
    [Fact]
    public void AWheelTurnsInTheShop()
    {
        Arrive(new DateTime(2026, 1, 21));
        Device.CountryCode = "US";
        using var player = Visit();
        // DE comes first so that the loop ends with US, which the rest of the test needs for the
        // wheel.
        foreach (var (code, offer) in new[] { ("DE", "trio260121"), ("US", "spin260121") })
        {
            Device.CountryCode = code;
            Assert.Equal([offer], new[] { "trio260121", "spin260121" }.Where(static id => DIPSCfg.Inst!.GetCampaignByID(id)!.CustomEligibilityCodePasses()));
        }
        AnnouncementController.Inst!.TriggerDipsAnnouncement("spin260121");
        var (coins, money) = (RoadPlayer.Coins, Money);
        player.Step(60);
        player.PressBack();
        player.Click("sales/panel/button");
        player.Click("Spin(Clone)/place/window/content/buy", 2);
        // The first attempt is broken off at the store's question. The wheel must then give its
        // buy button back, without having taken money: the final sum allows one charge.
        player.StepUntil("the store asks", () => player.Find("StoreSheet/panel/window/content/cancel") != null);
        player.Step(30);
        player.PressBack();
        player.StepUntil("the wheel can be bought again", () => player.Find("Spin(Clone)/place/window/content/buy") != null);
        player.Click("Spin(Clone)/place/window/content/buy", 2);
        player.Click(Buy, 2);
        // Arguments are evaluated from left to right, so WatchWheel finishes before
        // RoadPlayer.Coins is read. Swapped, the coins would be read before the wheel had stopped.
        Assert.Equal(coins + WatchWheel(player), RoadPlayer.Coins);
        if (player.Find("Shop/panel/close") != null)
            player.Click("Shop/panel/close");
        Leave(player);
        player.StepUntil("the store has the money", () => Money == money - 199);
        player.Step(150);
        Assert.Null(player.Find("sales/panel/button"));
    }

    /// <summary>After a level of the last day three bundles open; with one of them bought, they are gone.</summary>
    [Fact]
    public void ABundleIsBoughtOnce()
    {
        Arrive(new DateTime(2026, 1, 22));
        using var player = Visit();
        Device.CountryCode = "DE";
        var (coins, money) = (RoadPlayer.Coins, Money);
        // Triggered directly instead of playing a level. The coroutine is kept because a caller
        // waits on it, and it must end once the bundle is bought and the dialogs are closed.
        var bundles = DIPSCfg.Inst!.Trigger(DIPSTriggerType.AFTER_LEVEL, campaignId: "trio260121-last", ignoreGlobalCooldown: true)!.coroutine!;
        player.Click("bundles/one/buy", 2);
        player.Click(Buy, 2);
        player.Click("buttons/ok", 2);
        player.StepUntil("whoever waited for the bundles goes on", () => bundles.IsDone);
        Leave(player);
        Assert.Equal((coins + 6000, money - 99, false), (RoadPlayer.Coins, Money, PlayerData.GetPlayerData().CoinAnimPaused()));
        // The bundle was bought through trio260121-last, yet trio260121 must be closed as well:
        // buying from one ends the other.
        Assert.False(DIPSCfg.Inst.GetCampaignByID("trio260121")!.CustomEligibilityCodePasses());
    }

    /// <summary>Who closes an offer finds it in the shop, as long as he hasn't bought it, also after he was elsewhere.</summary>
    [Fact]
    public void AClosedOfferWaitsInTheShop()
    {
        Arrive(new DateTime(2026, 1, 24));
        using var player = Visit("double260124-a");
        var (coins, money) = (RoadPlayer.Coins, Money);
        player.Step(60);
        player.Click("place/window/close", 2);
        // An instance made here rules the button on the map too: after MustHide it stays away for
        // 150 steps, after AllowedToShow it can be clicked.
        var place = new HUDButtonThreeOffers();
        place.MustHide();
        player.Step(150);
        Assert.Null(player.Find("sales/panel/button"));
        place.AllowedToShow();
        player.Click("sales/panel/button");
        player.Click("DoubleOffer(Clone)/place/window/content/buy/one", 2);
        player.Click(Buy, 2);
        player.Click(Thanks, 2);
        player.StepUntil("it leaves the shelf", () => player.Find("DoubleOffer(Clone)/place/window/content/buy/one") == null);
        player.Click("Shop/panel/close");
        Leave(player);
        player.ExpectCoins(coins + 2 * 5000, 150);
        Assert.Equal(money - 199, Money);
        Assert.Null(player.Find("sales/panel/button"));
        // The backend may want another of its family to be shown; which it is, follows from its letter.
        var (family, first) = (Services.Of<IMultiArmBanditService>().GetBandit("double")!, DIPSCfg.Inst!.GetCampaignByID("double260124-a")!);
        // The arm is set by hand and the mapping checked in both directions: 1 gives the campaign
        // ending in a and back, 2 the one ending in b, even when the question starts from a.
        foreach (var (arm, id) in new[] { (1, "double260124-a"), (2, "double260124-b") })
        {
            family.currentArmForTrial = arm;
            Assert.Equal((id, arm), (MultiArmBanditIntegrationDIPS.MultiArmBanditChosenCampaign(first).campaignId, MultiArmBanditIntegrationDIPS.CampaignIdToMultiArmBanditOfferNum(id)));
        }
        // A double negation: false means that the purchase has been entered as accepted.
        Assert.False(DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(first.campaignId)!.MultiArmBanditWasNotAlreadyAccepted());
    }

    /// <summary>Paid on its last day, and delivered when nobody tells of it any more.</summary>
    [Fact]
    public void ADoubleOfferIsWholeHoweverLateItComes()
    {
        const string Offer = "double260124-a";
        Arrive(new DateTime(2026, 1, 24));
        long coins;
        int money;
        using (var player = Visit(Offer))
        {
            (coins, money) = (RoadPlayer.Coins, Money);
            player.Click("place/window/content/buy/one");
            player.StepUntil("the store asks", () => player.Find(Buy) != null);
            // Cut only once the store sheet is open and just before the click. This order makes
            // the state under test: the 199 are gone, the coins unchanged.
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
            player.Click(Buy);
            player.Step(60);
            Assert.Equal((coins, money - 199), (RoadPlayer.Coins, Money));
        }
        clock.Now += TimeSpan.FromDays(60);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            player.StepUntil("the coins come", () => RoadPlayer.Coins > coins);
            Assert.Null(AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(Offer));
            player.ExpectCoins(coins + 2 * 5000);
        }
    }

    /// <summary>The last step is paid, and what comes free behind it with the same delay.</summary>
    [Fact]
    public void ALadderIsWholeHoweverLateItComes()
    {
        const string Offer = "ladder260128";
        Arrive(new DateTime(2026, 1, 28));
        long coins;
        using (var player = Visit(Offer))
        {
            player.Click("parcels/one/buy", 2);
            player.Click(Buy, 2);
            player.Click(Thanks, 2);
            player.StepUntil("the next step opens", () => player.Find("parcels/two/buy") != null);
            coins = RoadPlayer.Coins;
            player.Click("parcels/two/buy");
            player.StepUntil("the store asks", () => player.Find(Buy) != null);
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
            player.Click(Buy);
            player.Step(60);
            Assert.Equal(coins, RoadPlayer.Coins);
        }
        clock.Now += TimeSpan.FromDays(60);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            var undos = Undos;
            player.StepUntil("the coins come", () => RoadPlayer.Coins > coins);
            Assert.Null(AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(Offer));
            player.ExpectCoins(coins + 9000);
            Assert.Equal(undos + 1, Undos);
        }
    }

    /// <summary>On a Monday the shop gives coins.</summary>
    [Fact]
    public void TheShopGivesSomethingOnceADay()
    {
        Arrive(new DateTime(2026, 1, 12));
        using var player = Visit();
        var coins = RoadPlayer.Coins;
        player.Click(Counter, 2);
        player.Step(150);
        // What is only for him stands together.
        Assert.Distinct(ShopV3MainStoreView.Inst!.SectionView!.itemIdToSectionInstanceMap.Values.Select(static shelf => shelf.sectionId)
            .Where(static shelf => shelf != ShopV3SectionInstance.DIPS));
        player.Click("Shop/panel/tabs/tab(Clone)");
        player.Step(90);
        player.Click("gift(Clone)/collect", 2);
        TakeCoinsInShop(player, coins, 300);
        Assert.Null(player.Find("gift(Clone)/collect"));
        player.FindInShop("upper/face/price");
        player.Click("upper/face/price");
        player.Click(Buy, 2);
        // A first purchase brings half as much again.
        TakeCoinsInShop(player, coins + 300, 6000);
        Assert.Equal([false, true], SceneManager.FindComponents<ShopV3FirstTimePurchaseBonusPackageView>().Take(2).Select(static bonus => bonus.IsEnabled()));
        player.Click("Shop/panel/close");
        Leave(player);
    }

    /// <summary>"You had a look around the shop?" is for who has left it with empty hands.</summary>
    [Fact]
    public void WhoWaitsForWhatHePaidIsNotSentBackToTheShop()
    {
        Arrive(new DateTime(2026, 1, 14));
        using var player = Visit();
        player.Click(Counter, 2);
        player.FindInShop("upper/face/price");
        player.Click("upper/face/price");
        player.StepUntil("the store asks", () => player.Find(Buy) != null);
        // From here the store's answer is lost, so the purchase stays open. The shop is then left
        // without coins, but it must not count as left without buying.
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        player.Click(Buy);
        player.Click("content/buttons/ok");
        player.Step(60);
        player.Click("Shop/panel/close");
        player.StepUntil("the shop has closed", static () => !Services.Of<IShopBehaviorController>().IsShopViewOpen());
        Assert.False(Services.Of<IAbandonedShopManager>().IS_DIPS_ELIGIBLE_TO_SHOW());
    }

    [Fact]
    public void ASaleThatEndsInTheOpenShopTakesItsAmountsAlong()
    {
        Arrive(new DateTime(2026, 1, 17));
        using var player = Visit();
        player.Click(Counter, 2);
        player.StepUntil("volcanos are on sale", static () => Volcanos() is "2 3 9 20");
        // The session goes on while the clock jumps from the 17th to the 19th, so the open shop
        // has to notice the end by itself.
        clock.Pass(TimeSpan.FromDays(2));
        player.StepUntil("they are as always", static () => Volcanos() is "1 2 6 14", 90);
        Assert.Equal((true, false), (ShopV3MainStoreView.Inst!.regularTitleObj!.ActiveSelf, ShopV3MainStoreView.Inst.saleTitleObj!.ActiveSelf));

        // Before the shop view exists this joins nothing, and the waiting goes on. Single throws
        // unless exactly one shelf has the category volcano.
        static string Volcanos() => string.Join(' ', ShopV3MainStoreView.Inst.OrNull()?.SectionView!.itemIdToSectionInstanceMap.Values
            .Single(static shelf => shelf.sectionCategory == "volcano").packageInstances.Select(static pack => pack.rewardAmountText!.Text) ?? []);
    }

    [Theory]
    [InlineData("ladder260128", 28, "parcels/one/buy")]
    [InlineData("spin260121", 21, "buy")]
    [InlineData("drip260105", 5, "main")]
    public void AnOfferThatIsOverLeavesTheShelf(string offer, int day, string buy)
    {
        Device.CountryCode = "US";
        Arrive(new DateTime(2026, 1, day));
        using var player = Visit(offer);
        player.Step(60);
        player.Click("place/window/close", 2);
        player.Click("sales/panel/button");
        player.StepUntil("it is for sale", () => player.Find($"(Clone)/place/window/content/{buy}") != null);
        // Two days are enough for all three: 28 to 30, 21 to 23, 5 to 7 January.
        clock.Pass(TimeSpan.FromDays(2));
        player.StepUntil("it is for sale no more", () => player.Find($"(Clone)/place/window/content/{buy}") == null);
        player.Click("Shop/panel/close");
        Leave(player);
    }

    [Fact]
    public void AChestThatIsOverIsNotOfferedOnceMore()
    {
        Arrive(new DateTime(2026, 1, 14));
        using var player = Visit();
        player.Click("bouncy/panel/button");
        player.StepUntil("the chest opens", () => player.Find("BouncyChest/place/window/content/buy") != null);
        // The time runs out while the chest is open. The click on its button must then bring a
        // message to confirm, after which the view is gone.
        clock.Pass(TimeSpan.FromDays(2));
        player.Click("BouncyChest/place/window/content/buy");
        player.Click("content/buttons/ok");
        player.StepUntil("it is gone", static () => !BouncyChestPanelView.Inst.Exists());
        Leave(player);
    }

    /// <summary>The shop counts them when they have flown.</summary>
    private static void TakeCoinsInShop(RoadPlayer player, long before, int more)
    {
        var counter = ShopV3MainStoreView.Inst!.hudCoins!.itemCountText!;
        player.StepUntil("the coins can be taken", () => player.Find(Thanks) != null);
        // The coins are booked before they fly: after a gift of 300 the account is already 300
        // higher while the counter still shows the old amount. The second check below expects both
        // to agree.
        Assert.Equal((before + more, before.Grouped()), (RoadPlayer.Coins, counter.Text));
        player.Click(Thanks, 2);
        player.StepUntil("the shop is there again", () => player.Find("Shop/panel/close") != null);
        player.Step(60);
        Assert.Equal((before + more, (before + more).Grouped()), (RoadPlayer.Coins, counter.Text));
    }

    [Fact]
    public void WhoCanNotPayIsAskedAgainOnlyIfHeWants()
    {
        // Without Arrive no purse of 2000 is written. The 100 cents here are too few for coins3
        // and must still be there at the end.
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        ShopV3ConfigDB.Inst.GetShopItemForProduct("coins3")!.Purchase(null);
        player.Click(Buy);
        // Yes brings the store sheet back, where paying fails again; the back button counts as no,
        // and the sheet must stay away.
        player.Click("content/buttons/yes");
        player.Click(Buy);
        player.StepUntil("the purse is too small", () => player.Find("content/buttons/yes") != null);
        player.PressBack();
        player.Step(120);
        Assert.Null(player.Find(Buy));
        Assert.Equal(100, Money);
    }

    /// <summary>Next time shop and store name the usual amount, and give it.</summary>
    [Fact]
    public void TheFirstPackOfCoinsGivesMore()
    {
        Arrive(new DateTime(2026, 1, 14));
        using var player = Visit();
        // The same product for the same 99 cents: 4000 and half of it again at first, then the
        // plain 4000.
        foreach (var amount in new[] { 6000, 4000 })
        {
            var (coins, money) = (RoadPlayer.Coins, Money);
            ShopV3ConfigDB.Inst.GetShopItemForProduct("coins1")!.Purchase(null);
            player.StepUntil("the store asks", () => player.Find(Buy) != null);
            Assert.Equal($"{amount:n0} coins", StoreSheet.Inst!.goods!.Text);
            player.Click(Buy, 2);
            player.StepUntil("the coins come", () => RoadPlayer.Coins > coins);
            player.Step(120);
            Assert.Equal((coins + amount, money - 99), (RoadPlayer.Coins, Money));
        }
    }

    /// <summary>Bought once more, a chest gives the same again, even if the window closes on the way.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(400)]
    public void AChestGivesTheSameOnceMore(int frames)
    {
        Arrive(new DateTime(2026, 1, 14));
        var (coins, won, money) = (0L, 0L, 0);
        using (var player = Visit())
        {
            (coins, money) = (RoadPlayer.Coins, Money);
            // One that holds another chest can't be had again.
            Chance.Seed(5);
            StoreInventory.Inst.ApplyGiftBoxDelta("DiamondBox", 1, "test", true, "test", "", "", "");
            GiftBoxRewardManager.LoadAndCall(chest => chest!.InitializedAndShow(coins, null, GiftBoxType.diamond_chest, "DiamondBox"), false, false);
            player.StepUntil("the chest can be had again", () => player.Find("chest/panel/again/buy") != null);
            // The chest's content is measured, not fixed. It must be above 0, or the doubled sum
            // below would prove nothing.
            won = RoadPlayer.Coins - coins;
            Assert.True(won > 0);
            player.Click("chest/panel/again/buy", 2);
            player.Click(Buy, 2);
            player.Step(frames);
        }
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit();
            // No waiting is needed here, as Visit returns only when the store has delivered, and
            // closes a chest it finds open.
            Assert.Equal((coins + 2 * won, money - 99), (RoadPlayer.Coins, Money));
        }
    }

    /// <summary>A boost is worth its money after a restart too, and once only.</summary>
    /// <param name="frames">After the click on "Buy" the window closes.</param>
    [Theory]
    [InlineData(3)]
    [InlineData(200)]
    public void AQuestPaysTwiceWhileItsBoostRuns(int frames)
    {
        Arrive(new DateTime(2026, 1, 14));
        var money = 0;
        using (var player = Visit())
        {
            money = Money;
            player.Click(Hub);
            player.Click("window/content/ok");
            player.Click("boost/root/offer", 2);
            player.Click("(Clone)/place/window/content/buy", 2);
            player.Click(Buy, 2);
            player.Step(frames);
        }
        clock.Now += TimeSpan.FromHours(1);
        using var later = Visit();
        var slot = GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEFAULT)!;
        later.StepUntil("the boost runs", static () => Controllers.QuestBoost.IsBoostActive);
        later.StepUntil("a quest is there", () => slot.CurrentGoal != null);
        // Not every quest pays coins.
        slot.CurrentGoalId = null;
        // The emptied slot is filled with a known quest, whose reward is then set to coins and
        // whose whole target is added at once, so that it is ready to collect.
        GoalSyncNamespace.Inst.ActivateSpecificGoal("daily-films", slot);
        var quest = slot.CurrentGoal!;
        quest.rewardType.Data = (int)GoalRewardData.RewardType.COINS;
        quest.AddProgress(quest.GetGoalData()!.target, false, false);
        // The promised amount is the plain one from the quest's data, which the boost doubles: a
        // promise of 500 would have to bring 1000.
        var (coins, promised) = (RoadPlayer.Coins, quest.GetGoalData()!.GetRewardData()!.coins);
        later.Click(Hub);
        later.Click("row(Clone)/button", 2);
        later.StepUntil("the quest has paid", () => RoadPlayer.Coins > coins);
        Assert.Equal((coins + 2 * promised, money - 99), (RoadPlayer.Coins, Money));
        later.Click("Event Hub/panel/close");
        Leave(later);
    }

    /// <summary>So far that offers come, with enough play money for any of them.</summary>
    private void Arrive(DateTime day, int level = Level)
    {
        // Eight in the evening at UTC. The day must not be of Local kind, or the zero offset is
        // refused on machines with another offset.
        clock.Now = new DateTimeOffset(day.AddHours(20), TimeSpan.Zero);
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        // Written after Reach, so that the purse holds 2000 cents whatever the climb to the level
        // left in it.
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":2000}""");
    }

    /// <summary>The airplane comes by itself. After the last parcel the offer is put away.</summary>
    private void FetchParcelAfter(int days, string thanks, int worth, string leave = "place/window/close")
    {
        clock.Now += TimeSpan.FromDays(days);
        // Offers are allowed from the start. Visit isn't used, for it would hold them back until
        // the map is calm.
        using var player = new RoadPlayer(folder, 3, clock: clock) { TakesOffers = true };
        player.StepUntil("the airplane comes", () => player.Find(Parcel) != null);
        var coins = RoadPlayer.Coins;
        player.Click(Parcel, 2);
        player.Click(thanks, 2);
        player.Click(leave);
        Leave(player);
        // leave == Parcel does double duty: only the last fetch passes it, and only then must no
        // airplane offer be active.
        Assert.Equal((coins + worth, leave == Parcel), (RoadPlayer.Coins, Services.Of<IDripOfferManager>().IsNoDripOfferActive()));
    }

    /// <summary>What he reads when it has stopped, all in all.</summary>
    private static long WatchWheel(RoadPlayer player)
    {
        var (sure, bonus) = ("", "");
        player.StepUntil("the wheel has turned", () =>
        {
            // A question mark stands until the bonus is known. The texts are copied on each look,
            // because the view may be gone when the celebration lets itself be collected.
            if (Locator.Inst.GetService<ISpinTheWheelAnnouncementPanelView>() is SpinTheWheelAnnouncementPanelView { BonusAmountText.Text: not "?" } wheel)
                (sure, bonus) = (wheel.GuaranteedAmountText!.Text, wheel.BonusAmountText!.Text);
            return player.Find(Thanks) != null;
        });
        player.Click(Thanks, 2);
        // The thousands separators are read the invariant way: 6,000 and 2,000 make 8000. If no
        // text was caught, the parse throws and the test fails.
        return long.Parse(sure, NumberStyles.Number, CultureInfo.InvariantCulture) + long.Parse(bonus, NumberStyles.Number, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Ends the visit to a screen, not the session: the player stays open and a test may go on with
    /// it. Pauses of the back button must have been lifted by now, so their count is 0.
    /// </summary>
    private static void Leave(RoadPlayer player)
    {
        player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Step(60);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    /// <summary>On the map, where an offer may open.</summary>
    private RoadPlayer Visit(string? offer = null)
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsReadyToMakePurchases);
        player.Step(60);
        player.StepUntil("the guide has shown what is new, and the store has delivered", () =>
        {
            // A late delivery may open a chest, which would keep the map disturbed unless it is
            // closed here.
            if (player.Find("chest/panel/exit") is { } exit)
                player.Click(exit);
            return !RoadPlayer.IsGuideExplaining && player.IsUndisturbed;
        });
        // Allowed only now, so that no offer interrupts the guide or a delivery. A campaign id
        // triggers its offer at once; without one, it is left to the map. The caller owns the
        // player and has to dispose it.
        player.TakesOffers = true;
        if (offer != null)
            AnnouncementController.Inst!.TriggerDipsAnnouncement(offer);
        return player;
    }
}
