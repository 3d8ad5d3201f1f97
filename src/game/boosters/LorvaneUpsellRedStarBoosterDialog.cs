using System.Collections;
using Jorn.V1_0;

/// <summary>
/// Offers the booster that multiplies the red stars of the running league for a while. The first one is free, owned ones come next, and who
/// has none buys one.
/// </summary>
public class LorvaneUpsellRedStarBoosterDialog : Dispatcher
{
    private const string Report = "red_star_booster_dialog";
    private const float PurchaseTimeout = 20;
    private const float PriceTimeout = 10;

    public string rsbTitle = "";
    public string rsbDescription = "";
    public string rsbTutorialDescription = "";
    public string rsbAddonDescription = "";
    public string rsbTutorialBtnText = "rsb_dialog_tutorial_title";
    public string rsbPriceErrorTitle = "";
    public string rsbPriceErrorDesc = "";
    public string rsbPurchaseRecoveryTitle = "";
    public string rsbPurchaseRecoveryMsg = "";

    /// <summary>In coins, where it is sold for them.</summary>
    public int rsbTokenPrice;
    public bool useTokenPrice;
    public int alohaPoints = 90;

    /// <summary>What the button says: the price, or that there is none.</summary>
    [NotStored]
    public string rsbPrice = "";

    public static LorvaneUpsellRedStarBoosterDialog? Inst { get; protected set; }

    private static RedStarBoosterConfig Config => LorvaneGlobals.Inst?.redstarCfg ?? new RedStarBoosterConfig();

    /// <summary>None while red stars don't count: the booster's time would run out for nothing.</summary>
    private static LeaderboardEventPlayerData? League => Services.Of<ILeaderboardV2Manager>() is var leagues && leagues.ShouldShowRedStarBlock()
        ? leagues.TryGetOrCreateCurrentEventPlayerData() : null;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public IEnumerator BuyRedStarBooster()
    {
        GiveRecovered();
        if (League is not { } league)
            yield break;
        var player = PlayerData.GetPlayerData();
        var offer = !player.redStarBoosterTutorial ? Offer.Free : StoreInventory.Inst.GetRsbCount() > 0 ? Offer.Owned : Offer.Sold;
        var price = new Result { success = offer != Offer.Sold };
        rsbPrice = offer switch { Offer.Free => "free", Offer.Owned => "use", _ => "" };
        if (offer == Offer.Sold)
            yield return AwaitPrice(price);
        if (!price.success || rsbPrice == "")
        {
            Dialogs.Alert(rsbPriceErrorTitle, rsbPriceErrorDesc);
            Tell("getprice_failed");
            yield break;
        }
        var answer = new Answer();
        yield return Ask(offer, league.IsRedStarBoosterActive(), answer);
        if (!answer.IsYes)
        {
            Tell("no_clicked");
            yield break;
        }
        Tell(offer == Offer.Free ? "free_clicked" : "buy_clicked");
        yield return 0.2f;
        yield return Complete(offer, player);
    }

    public IEnumerator DoUpdatePrice(Result getPriceResult)
    {
        getPriceResult.success = false;
        if (useTokenPrice)
        {
            rsbPrice = $"[[tok]] {PriceHelper.AbbreviatePrice(rsbTokenPrice)}";
            getPriceResult.success = true;
            yield break;
        }
        for (var end = Clock.Time + PriceTimeout; !IAPProducts.CanGetProduct;)
        {
            if (Clock.Time > end)
                yield break;
            yield return null;
        }
        if (IAPProducts.GetProduct(LorvaneVexoApp.GetBoostPrefixId() + Config.rsbProductId) is not { } product)
            yield break;
        rsbPrice = string.IsNullOrEmpty(product.DisplayPrice)
            ? $"${product.PriceInCents / 100}.{product.PriceInCents % 100:00}"
            : product.DisplayPrice;
        getPriceResult.success = true;
    }

    public void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        var minutesAdded = 0;
        if (League is { } league)
            minutesAdded = league.AddRedStarBoosterTime(false);
        else
        {
            HOKU.IAPWarn(purchase, "purchase_awarding", "could not give rsb bc no event");
            StoreInventory.Inst.ApplyRsbDelta(1, "recovered", true);
        }
        LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo { redStarReward = 1, alohaPoints = alohaPoints });
        ShowPurchaseConfirmation(minutesAdded);
    }

    public static void ShowPurchaseConfirmation(int minutesAdded)
    {
        var item = new RewardItem { rewardType = RewardType.RSB, amount = 1 };
        var message = $"{Translate("expanded_offer_purchase_msg")}\n{item.DisplayText(true, true, true)}";
        if (minutesAdded != 0)
            message += $"\n(+{TimeUtils.GetTimeString(TimeSpan.FromMinutes(minutesAdded))})";
        Dialogs.Alert("expanded_offer_purchase_title", message, isMessageTranslated: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler("redstar", ProcessPendingPurchase);
    }

    protected override void OnDestroyed()
    {
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);
        if (Inst == this)
            Inst = null;
        base.OnDestroyed();
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    private static void Tell(string what) => UIAnalyticHelper.SendLegacyUIEvent(Report, what, "", "", "");

    private static string Duration(int minutes) => minutes switch
    {
        >= 120 => $"{minutes / 60} {Translate("hours")}",
        >= 60 => $"{minutes / 60} {Translate("hour")}",
        _ => $"{minutes} {Translate("minutes")}",
    };

    /// <summary>Bought, but the program ended before it was given.</summary>
    private void GiveRecovered()
    {
        if (!PurchaseRecovery.CheckAndClearRsb())
            return;
        Dialogs.Alert(rsbPurchaseRecoveryTitle, rsbPurchaseRecoveryMsg);
        StoreInventory.Inst.ApplyRsbDelta(1, "recovered", true);
    }

    private IEnumerator AwaitPrice(Result price)
    {
        var waiting = new ActivityIndicator();
        yield return new RunAfterCurrentCoroutine(_ => waiting.Dispose());
        yield return DoUpdatePrice(price);
    }

    /// <summary>Nothing else takes touches while the question is open.</summary>
    private IEnumerator Ask(Offer offer, bool isRunning, Answer answer)
    {
        euInput.ignoreAllInputs = true;
        var release = new RunAfterCurrentCoroutine(static _ => euInput.ignoreAllInputs = false);
        yield return release;
        if (LorvaneFtueView.IsShowing())
            LorvaneFtueView.Inst.OrNull()?.Hide();
        var words = offer != Offer.Sold ? rsbTutorialDescription : isRunning ? rsbAddonDescription : rsbDescription;
        var text = string.Format(Translate(words), $"{Config.rsbMultiplier}x", Duration(Config.rsbDuration));
        var dialog = Dialogs.Confirm(offer == Offer.Sold ? rsbTitle : rsbTutorialBtnText, text, rsbPrice, "", isYes => answer.IsYes = isYes, true,
            isMessageTranslated: true);
        Tell("show");
        if (dialog != null)
            yield return dialog;
        if (LeaderboardV2UIController.Inst is { panel.ActiveInHierarchy: true } league && league.Exists())
            league.TryShowFirstTimeEntryMokuTutorialForNewOnboarding(false);
    }

    private IEnumerator Complete(Offer offer, PlayerData player)
    {
        // One that the league can no longer use is kept, and none is sold.
        if (League is not { } league)
            yield break;
        switch (offer)
        {
            case Offer.Free:
                player.redStarBoosterTutorial = true;
                league.AddRedStarBoosterTime(false);
                player.SaveAndSyncToServer();
                break;
            case Offer.Owned:
                StoreInventory.Inst.ApplyRsbDelta(-1, "use", true);
                league.AddRedStarBoosterTime(false);
                break;
            case Offer.Sold when useTokenPrice:
                BuyForCoins(league);
                break;
            default:
                yield return LorvaneIAPManager.MakePurchase(Config.rsbProductId, "redstarbooster", "Leaderboard")
                    .WaitWithTimeout(PurchaseTimeout, true, true);
                break;
        }
    }

    private void BuyForCoins(LeaderboardEventPlayerData league)
    {
        if (Lorvane.Inst is not { } game || !game.UserCanWager(rsbTokenPrice, "rsb"))
            return;
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-rsbTokenPrice, true, true, true);
        ShowPurchaseConfirmation(league.AddRedStarBoosterTime(false));
    }

    private enum Offer
    {
        Free,
        Owned,
        Sold,
    }

    private sealed class Answer
    {
        public bool IsYes { get; set; }
    }

    public sealed class Result
    {
        public bool success;
    }
}
