/*
 * Plays the piggy bank through on the real map: filling it, buying it, breaking it with the hammer
 * and taking the coins. The constructor brings a player to level 25 in a temporary folder, and
 * each test then opens that folder again, mostly through Visit. Disposing a player stands for
 * closing the program, so visits must not overlap. Time moves only when a test sets the shared
 * clock ahead, between two visits.
 */
using Server;

namespace Tests.Road;

/// <summary>The piggy bank from its first coin to the hammer.</summary>
public sealed class PiggyBankRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-piggy").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each. The folder and the clock are
    /// ready by then, because field initializers run before the constructor's body.
    /// </summary>
    public PiggyBankRoadTests() => RoadPlayer.Reach(25, folder, 3, clock: clock);

    /// <summary>
    /// Looked up at each use, so no reference to the bank of a closed visit is kept.
    /// </summary>
    private static PiggyBankSyncNamespace Bank => PiggyBankSyncNamespace.Inst;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheFirstIsFreeAndTheNextIsBoughtAndEachPaysOnce()
    {
        using (var player = Visit())
        {
            Assert.Equal(("first_on_beach", 500), (Bank.CurrentActivePiggyBankId, Bank.CurrentValue));
            new PiggyBankDepositer(Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>(), Bank.PlayerData).PlayerEnteredLevel(1000);
            // Entering the level adds 150 to the 500 that the bank began with.
            Assert.Equal(650, Bank.CurrentValue);
            Bank.PlayerData.Deposit(5000);
            player.Click("piggy bank/panel/button");
            player.Click("Introduction/panel/window/content/ok");
            // The bank held 650 and got 5000 more, yet 2000 are expected: a deposit stops at what
            // the bank can hold. The empty action stands for a bank that asks no payment.
            Break(player, 2000, static () => { });
        }
        clock.Now += TimeSpan.FromDays(2);
        using var next = Visit();
        Assert.Equal(("small", 1000), (Bank.CurrentActivePiggyBankId, Bank.CurrentValue));
        var wildCards = StoreInventory.Inst.wildCount.Data;
        Bank.PlayerData.Deposit(5000);
        next.Click("piggy bank/panel/button");
        // Here the 1000 at the start and the 5000 put in come out whole, and the store has to be
        // answered before the hammer.
        Break(next, 6000, () =>
        {
            next.StepUntil("the store asks", static () => StoreSheet.Inst.Exists());
            StoreSheet.Inst!.OnClickBuy();
        });
        // The 99 cents are the sum of all purchases, so they also prove that the first bank cost
        // nothing.
        Assert.Equal((99, wildCards + 1), (PlayerPurchaseInfo.Inst.TotalPurchasedCents(), StoreInventory.Inst.wildCount.Data));
    }

    [Fact]
    public void WhoClosesTheProgramBeforeTheHammerFallsSeesItNextTime()
    {
        using (var player = Visit())
        {
            player.Click("piggy bank/panel/button");
            player.Click("Introduction/panel/window/content/ok");
            player.Click("content/buy", 3);
            player.StepUntil("the hammer waits", static () => PiggyBankBreakSequence.Inst.Exists());
        }
        // Goes without Visit, since the break sequence has to come up by itself and not the button
        // on the map.
        using var next = new RoadPlayer(folder, 3, clock: clock);
        next.StepUntil("the hammer waits again", static () => PiggyBankBreakSequence.Inst.Exists());
        // Read before the hammer falls and expected unchanged afterwards: breaking a bank left
        // over from the last visit must not pay again. Unseen has to be null by then, or the
        // sequence would return.
        var coins = RoadPlayer.Coins;
        next.Click("Break/panel/touch", 2);
        next.Click("Break/panel/collect", 3);
        next.StepUntil("the map is there", () => RoadPlayer.IsOnMap && next.IsUndisturbed && !PiggyBankBreakSequence.Inst.Exists());
        Assert.Equal((coins, null), (RoadPlayer.Coins, PiggyBankBreak.Unseen));
    }

    /// <summary>He closes the program on a message that holds his purchase up, and comes back without a connection when the bank's time is over.</summary>
    [Fact]
    public void ABankThatIsPaidForStaysUntilItIsBroken()
    {
        using (var player = Visit())
        {
            Bank.ActivateNewPiggyBank("small", 1000);
            Bank.PlayerData.Deposit(5000);
            player.Click("piggy bank/panel/button");
            player.Click("Introduction/panel/window/content/ok");
            player.Click("content/buy", 3);
            player.StepUntil("the store asks", static () => StoreSheet.Inst.Exists());
            StoreSheet.Inst!.OnClickBuy();
            // The message lies over the game while the purchase goes through, so the hammer cannot
            // come before the program closes.
            Services.Of<IGenericDialogManager>().Alert("please_wait", "slow_purchase_msg");
            // The last handle is the purchase just made. Closing before it is booked and flushed
            // would test a lost purchase instead of a paid bank.
            player.StepUntil("the backend knows that it is paid", static () =>
                PurchaseHandleRegistry.allPurchaseHandles[^1].Status == TransactionStatus.Purchased && !LorvaneIAPSyncNamespace.Inst.pendingTransactions2Flush);
        }
        clock.Now += TimeSpan.FromDays(8);
        using var next = new RoadPlayer(folder, 3, clock: clock);
        // Holds for as long as it is set, so it is taken back once the map is there. The hammer is
        // awaited only after that.
        RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
        next.StepUntil("the map is there", () => RoadPlayer.IsOnMap && next.IsUndisturbed);
        RoadPlayer.OnTheWay = null;
        next.StepUntil("the hammer waits", static () => PiggyBankBreakSequence.Inst.Exists());
        Assert.Equal((6000, 99), (PiggyBankBreak.Unseen?.Coins, PlayerPurchaseInfo.Inst.TotalPurchasedCents()));
    }

    [Fact]
    public void WhoeverHasGonePastItIsNotCalledAgain()
    {
        using (var player = Visit())
            player.StepUntil("it calls", static () => PiggyBankHUDIconView.Inst!.FtueGroup!.ActiveInHierarchy);
        using var next = Visit();
        // Gives the call time to appear; without these steps its absence would prove little.
        next.Step(60);
        Assert.False(PiggyBankHUDIconView.Inst!.FtueGroup!.ActiveInHierarchy);
    }

    [Fact]
    public void AFullOneLooksFullAgainAfterAStart()
    {
        using (Visit())
            Bank.PlayerData.Deposit(5000);
        // Two starts without another deposit: the second shows that the first has not used up the
        // full look.
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = Visit();
            player.StepUntil("it is large", static () =>
                AnimatorHelper.IsAnimationStatePlaying(PiggyBankHUDIconView.Inst!.PiggyAnimator, PiggyBankFeatureConfig.ANIM_STATE_FULL));
        }
    }

    /// <summary>
    /// Expects the map with a bank that can be bought, and pay has to do whatever lies between the
    /// buy button and the hammer.
    /// </summary>
    private static void Break(RoadPlayer player, int value, Action pay)
    {
        var coins = RoadPlayer.Coins;
        player.Click("content/buy", 3);
        pay();
        player.Click("Break/panel/touch", 2);
        player.StepUntil("the coins can be taken", () => player.Find("Break/panel/collect") != null);
        // The purse must still show the old sum until the coins are collected.
        Assert.Equal(coins, VexoHud.Inst!.CurrentlyDisplayedCoins);
        player.Click("Break/panel/collect", 3);
        player.StepUntil("the map is there again", () => RoadPlayer.IsOnMap && player.IsUndisturbed && !PiggyBankBreakSequence.Inst.Exists());
        // The real sum is checked at once, while the shown one below is awaited because it counts
        // up. No pause of the back button may be left over.
        Assert.Equal((coins + value, 0, ""), (RoadPlayer.Coins, RoadPlayer.BackButtonPauses, Bank.CurrentActivePiggyBankId));
        player.StepUntil("the purse has counted them", () => VexoHud.Inst.CurrentlyDisplayedCoins == coins + value);
        player.AssertContent();
    }

    private RoadPlayer Visit()
    {
        // The caller owns the player and has to dispose it before the next visit.
        var player = RoadPlayer.Return(folder, clock);
        player.StepUntil("the bank is there", () => player.Find("piggy bank/panel/button") != null);
        return player;
    }
}
