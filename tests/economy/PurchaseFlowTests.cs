/*
 * Runs the whole program frame by frame and buys in its built-in store, to see that paid goods
 * arrive exactly once. Buy opens the store sheet and hands back the purchase; the test then
 * answers the sheet, by hiding it or by clicking to pay, and steps on until the purchase reaches
 * the state it wants. Several tests break in between payment and award, by a kill, a restart or a
 * message. The proof is mostly the coin balance taken before and after.
 */
using Tests.Data;

namespace Tests.Rewards;

/// <summary>What was paid is there once, whenever the program ends.</summary>
public sealed class PurchaseFlowTests : IDisposable
{
    private readonly SessionHost program = new();

    public PurchaseFlowTests()
    {
        // A purchase needs a game in play, a finished sync and an open store; without this wait
        // the first Buy could come too early.
        program.StepUntil(static () => SessionHost.IsPlaying && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsIAPAvailable, "the store is open");
        LorvaneAnalyticsV2.IsReady = true;
    }

    private static long Coins => SessionHost.Mine.GetCoins();

    public void Dispose() => program.Dispose();

    [Fact]
    public void BuyingGivesTheGoodsOnceAndCancellingNothing()
    {
        // Taken before the cancelled purchase, so the sum checked after the second one also shows
        // that cancelling gave nothing.
        var before = Coins;
        var cancelled = Buy();
        StoreSheet.Inst!.Hide();
        program.StepUntil(() => cancelled.Failed, "the purchase is cancelled");
        Assert.Equal(TransactionStatus.UserCancelled, cancelled.Status);

        var bought = Buy();
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(() => bought.IsAwarded, "the purchase is awarded");
        Assert.Equal(before + 6000, Coins);
        Assert.Equal(99, PlayerPurchaseInfo.Inst.TotalPurchasedCents());

        // The celebration may not be there yet; a missing one counts as not idle and the wait goes
        // on. It must be collected and gone before the next purchase.
        program.StepUntil(static () => PurchaseCelebrationView.Inst.OrNull()?.IsAlreadyIdle == true, "what he got is celebrated");
        PurchaseCelebrationView.Inst!.OnCollectClick();
        program.StepUntil(static () => !PurchaseCelebrationView.Inst.Exists(), "the celebration ends");
        // The first purchase took 99 cents, and what is left does not pay for the same again.
        var tooDear = Buy();
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(() => tooDear.Failed, "the purse is too small");
        Assert.Equal(TransactionStatus.PaymentDeclined, tooDear.Status);
        Assert.Equal(before + 6000, Coins);
    }

    [Fact]
    public void ReadingTheSheetForLongIsNoDelayOfTheStore()
    {
        var bought = Buy();
        // The wait with its limit starts while the sheet is still open, so the 300 frames of
        // reading fall within it. No timeout dialog may come of them, and the wait itself must end
        // after the award.
        var waiting = bought.WaitWithTimeout(20, true, true);
        program.Step(300);
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(() => bought.IsAwarded, "the purchase is awarded");
        Assert.Equal(0, LorvaneIAPExtensions.timeoutDialogShowing);
        program.StepUntil(() => waiting.IsDone, "nobody waits any more");
    }

    [Fact]
    public void WhatASaleGivesAnywayLeavesTheFirstBonusForLater()
    {
        var item = ShopV3ConfigDB.Inst.GetShopItemForProduct("coins1")!;
        // The sale now gives the very reward of the first-purchase bonus, so buying must not use
        // that bonus up.
        item.sale_reward_id = item.ftpb_reward_id;
        var bought = Buy();
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(() => bought.IsAwarded, "the purchase is awarded");
        // One more frame lets anything that follows the award happen before the bonus is asked
        // for.
        program.Step();
        // Takes the sale off again, so that the answer is about the item by itself.
        item.sale_reward_id = "";
        Assert.True(item.IsFirstTimePurchaseBonus());
    }

    [Fact]
    public void TheSmallShopAtTheTableSellsACardAndCloses()
    {
        var table = Locator.Inst.GetRequiredService<ShopInGameController>();
        var before = StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.WILD);
        // The callback checks that the view accepts this shop type; the shop itself shows some
        // frames later, hence the wait.
        ShopInGameView.LoadAndCall(static shop => Assert.True(shop!.InitializeAndShowViewOfType(InGameShopTypes.wild)), false, true);
        program.StepUntil(table.IsShowing, "the shop shows");
        program.StepUntil(static () => IAPGates.IsReadyToMakePurchases, "a purchase can begin");
        // The purchase begins at the shop's own button and not through Buy, so the waits for the
        // store and its sheet are repeated here.
        ShopInGameView.Inst!.GetComponentInChildren<ShopInGamePackageInstance>()!.OnBuyButtonClick(1);
        program.StepUntil(static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle, "the sheet shows");
        StoreSheet.Inst!.OnClickBuy();
        program.StepUntil(() => !table.IsShowing(), "the shop is closed again");
        Assert.Equal(before + 1, StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.WILD));
    }

    /// <summary>The frames from the payment to the award are few; the program ends after each of them.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(8)]
    [InlineData(16)]
    public void AProgramThatEndsInTheMiddleDeliversAtTheNextStart(int frames) => IsDeliveredOnceAfter(() =>
    {
        // With 0 the program ends in the very frame in which the transaction id was first seen.
        program.Step(frames);
        program.KillAndRestart();
    });

    /// <summary>As a change of the language does.</summary>
    [Fact]
    public void AGameThatBeginsAnewInTheMiddleDelivers() => IsDeliveredOnceAfter(() =>
    {
        Lorvane.RestartApp();
        // The old game must be gone first, or it could itself satisfy the next wait and the test
        // would go on too early.
        program.StepUntil(static () => !Lorvane.Inst.Exists(), "the old game ends");
        program.StepUntil(static () => SessionHost.IsPlaying, "the new one stands");
    });

    [Fact]
    public void WhatSomebodyElseHasPaidForWaitsForHim()
    {
        var (before, books) = (Coins, Path.Combine(Application.DataFolder, "store.json"));
        // Puts a paid sale of another buyer into the store's books. The restart comes after it, so
        // the new program finds the sale there when it starts.
        File.WriteAllText(books, $$"""{"sales":[{"transactionId":"one","orderId":"LV-1","product":"{{LorvaneVexoApp.GetBoostPrefixId()}}coins1","buyer":"somebody"}]}""");
        program.KillAndRestart();
        LorvaneAnalyticsV2.IsReady = true;
        program.StepUntil(static () => SessionHost.IsPlaying && ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsIAPAvailable, "the store is open again");
        // Time enough for a wrong delivery to show. Afterwards the coins are unchanged and the
        // sale still stands in the books for its buyer.
        program.Step(100);
        Assert.Equal(before, Coins);
        Assert.Contains("somebody", File.ReadAllText(books));
    }

    /// <summary>A message holds it up, and meanwhile he taps another offer of the same product, which the store refuses.</summary>
    [Fact]
    public void WhatIsPaidForIsWhatWasOnOfferThen()
    {
        var offers = SpecialOfferSyncNamespace.Inst;
        var bought = Buy();
        // Registered before the payment, so this is the offer that the payment belongs to.
        Offer(100, "first");
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("please_wait", "slow_purchase_msg");
        StoreSheet.Inst!.OnClickBuy();
        // Paid but held up by the message: the moment in which a second offer could take the place
        // of the first.
        program.StepUntil(() => bought.Status == TransactionStatus.Purchased, "the store has the money");
        Offer(200, "second");
        Assert.Equal(100, offers.GetOfferRewardDataByProductId(bought.FullProductId)!.Coins);
        Assert.Equal("first", offers.GetShopItemDataByProductId(bought.ShortProductId)!.ShopItemId);

        // Registers the offer twice, its coins under the full product id and its shop item under
        // the short one; the checks above look up both.
        void Offer(int coins, string item)
        {
            offers.AddThreeItemOfferDataToSync(bought.FullProductId, "", "", 0, coins, 0, "", false);
            offers.AddShopItemDataToSync(bought.ShortProductId, "", item, false);
        }
    }

    [Fact]
    public void APurseThatWasFilledByAWrongClockFillsAgain()
    {
        File.WriteAllText(Path.Combine(Application.DataFolder, "store.json"), """{"purse":100,"filledUntil":"2999-01-01"}""");
        FlagInventory.Inst.RecordDailyAnalytics("num_wins", false, 1, false);
        // A store made after the file was written reads it anew. The 100 cents must grow to 150
        // although the file calls the purse filled until a day far ahead.
        Assert.Equal(150, new LocalStore().PurseCents);
    }

    /// <param name="interruption">Comes when the store has the money and the player has nothing yet.</param>
    private void IsDeliveredOnceAfter(Action interruption)
    {
        var before = Coins;
        var bought = Buy();
        StoreSheet.Inst!.OnClickBuy();
        // The transaction id is the first sign of payment, so the interruption falls as early as
        // it can be noticed.
        program.StepUntil(() => bought.TransactionId.Length > 0, "the store has the money");
        interruption();
        LorvaneAnalyticsV2.IsReady = true;
        // Waits for the exact sum, since the old purchase handle says nothing about a new program.
        // A double award at one stroke would miss it; one that comes later is caught by the
        // further frames.
        program.StepUntil(() => Coins == before + 6000, "the coins arrive");
        program.Step(100);
        Assert.Equal(before + 6000, Coins);
    }

    /// <summary>
    /// Returns with the sheet open and at rest and the purchase undecided. The caller must hide the
    /// sheet or click to buy, or nothing more happens.
    /// </summary>
    private PurchaseHandle Buy()
    {
        program.StepUntil(static () => IAPGates.IsReadyToMakePurchases, "a purchase can begin");
        var purchase = LorvaneIAPManager.MakePurchase("coins1");
        program.StepUntil(static () => StoreSheet.Inst.Exists() && StoreSheet.Inst.IsAlreadyIdle, "the sheet shows");
        return purchase;
    }
}
