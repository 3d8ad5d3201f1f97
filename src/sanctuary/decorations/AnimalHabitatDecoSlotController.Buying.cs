/*
 * Takes a tried decoration through payment to its celebration and placement. ConfirmDecoSelection
 * chooses between paws, the store and no payment; a free decoration is placed directly. For a paid
 * one it first asks whether an earlier purchase already brought it, and starts a new payment only
 * if not. The outcome comes back to End, which frees isBuying and calls PurchaseComplete. On
 * success the decoration is set at once, while its placing in the view waits until the celebration
 * is closed.
 */
using System.Collections;
using static AnimalSanctuaryInventoryModel;

/// <summary>From the price to the celebration. One payment at a time, whatever is tapped meanwhile.</summary>
public sealed partial class AnimalHabitatDecoSlotController
{
    private const string ERROR_UPDATE_INVENTORY = "as_failed_to_update_inventory";
    private const string PawsSource = "purchase_deco_by_paws";

    /// <summary>Seconds for which the store may keep the player waiting.</summary>
    private const float Patience = 20;

    /// <summary>Until the buttons of the question come back.</summary>
    private const float ButtonsDelay = 3;

    /// <summary>
    /// True from the start of a paid confirmation until End. Free placements do not set it.
    /// </summary>
    private bool isBuying;

    public void ConfirmDecoSelection()
    {
        if (isBuying)
            return;
        // Nothing is being tried, or it is the decoration that already stands there, so there is
        // nothing to pay for.
        if (_tempModel == null || _tempModel.DecoId == _model?.DecoId)
        {
            view.PlayIdleAnimation();
            return;
        }
        // The payment outlasts this method, so it works on its own copy while _tempModel may move
        // on to another decoration. The cast requires the model to be an AnimalSanctuaryDecoModel.
        var deco = (IAnimalSanctuaryDecoModel)((AnimalSanctuaryDecoModel)_tempModel).Clone();
        // Paws win when both ways are open; null means that the decoration costs nothing.
        Action<IAnimalSanctuaryDecoModel, string?, Action<bool>>? buy = animalUtils.IsDecoPurchasableByPaws(deco) ? PurchaseByPaws
            : animalUtils.IsDecoPurchasableByIAP(deco) ? PurchaseByIAP : null;
        view.DisableDecoPurchaseButtons();
        if (buy == null)
        {
            PlaceDecoAsync(deco, false);
            return;
        }
        // Taken before the payment, because the decoration adds xp and the celebration shows the
        // progress from before to after.
        var before = new Standing(manager.GetHabitatLevelProgress(deco.HabitatType), LevelOf(deco));
        var sprite = view.GetDecoSprite();
        var indicator = animalUtils.CreateSpinningWheel();
        // Must be set before the request below: if its callback ran at once, End would clear the
        // flag first and setting it afterwards would block further purchases.
        isBuying = true;
        var sanctuaryId = manager.GetSanctuary()?.SanctuaryId;
        iap.FinishDecoPurchase(deco, sanctuaryId, isThere =>
        {
            // The answer has three values. False means not bought yet, so payment starts; true
            // means it is already there and ends as a success without paying again; null means
            // unknown, which shows an alert and ends as a failure rather than risk a second
            // payment.
            if (isThere == false)
            {
                buy(deco, sanctuaryId, End);
                return;
            }
            if (isThere == null)
                animalUtils.ShowAlert("error", "as_network_error", null);
            End(isThere == true);
        });
        // The buttons return after 3 seconds even if the payment is still running; isBuying is
        // what then holds back another confirmation.
        view.EnableDecoPurchaseButtonsWithDelay(ButtonsDelay);

        void End(bool success)
        {
            isBuying = false;
            indicator.Dispose();
            PurchaseComplete(success, deco, sprite, before);
        }
    }

    /// <summary>
    /// A habitat that is not found counts as level 0.
    /// </summary>
    private int LevelOf(IAnimalSanctuaryDecoModel deco) => manager.GetHabitat(deco.HabitatType)?.HabitatLevel ?? 0;

    private void PurchaseByPaws(IAnimalSanctuaryDecoModel deco, string? sanctuaryId, Action<bool> callback)
    {
        // Having exactly the price is enough: with a price of 50, 50 paws go on and 49 show the
        // paws dialog and end as a failure.
        if (manager.GetInventory(nameof(InventoryType.paws)) < deco.PawsToPurchase)
        {
            animalUtils.ShowAnimalSanctuaryPaws_FTUE(null);
            callback(false);
            return;
        }
        if (sanctuaryId == null)
        {
            callback(false);
            return;
        }
        // Noted before the paws are taken, so that a deduction whose answer gets lost can still be
        // matched with its decoration later.
        iap.StartDecoPawsPurchase(deco, sanctuaryId);
        // Sends a change, not a new total: a price of 50 goes out as -50.
        manager.UpdateInventory(sanctuaryId, new() { [nameof(InventoryType.paws)] = -deco.PawsToPurchase }, (purse, success) =>
        {
            if (success)
            {
                iap.ConfirmDecoPawsPurchase(callback);
                ReportBought(deco, deco.PawsToPurchase, 0);
                return;
            }
            // Without an answer the paws may be gone, and then the next try or start brings the decoration.
            if (purse != null)
                iap.ForgetDecoPawsPurchase();
            animalUtils.ShowAlert("error", purse == null ? "as_network_error" : ERROR_UPDATE_INVENTORY, null);
            callback(false);
        }, PawsSource);
    }

    /// <summary>
    /// Started without a GameObject, unlike the price sequence of the confirmation view, so the
    /// payment is not tied to the slot's view.
    /// </summary>
    private void PurchaseByIAP(IAnimalSanctuaryDecoModel deco, string? sanctuaryId, Action<bool> callback) =>
        updateMgr.StartSequence(DoPurchaseByIAP(deco, sanctuaryId, callback));

    private IEnumerator DoPurchaseByIAP(IAnimalSanctuaryDecoModel deco, string? sanctuaryId, Action<bool> callback)
    {
        while (!IAPProducts.CanGetProduct)
            yield return null;
        // Announced before the store is asked, so the ids of the decoration are known by the time
        // the purchase can be awarded.
        iap.StartDecoIAPPurchase(sanctuaryId, deco.HabitatId, deco.SlotId, deco.DecoId);
        var purchase = LorvaneIAPManager.MakePurchase(deco.ProductId!);
        yield return purchase.WaitWithTimeout(Patience, true, true);
        // Reached after the wait whether or not the purchase was awarded in time; the callback is
        // handed on, so the result is decided there. Only an awarded purchase is reported to
        // analytics.
        iap.ConfirmDecoIAPPurchase(purchase, callback);
        if (purchase.IsAwarded)
            ReportBought(deco, 0, purchase.PriceInCents);
    }

    private void ReportBought(IAnimalSanctuaryDecoModel deco, int paws, int cents) => _analytics?.DecoInventoryChange(paws, cents, "purchase",
        deco.HabitatType, deco.DecoId, deco.ProductId, deco.DecoRarity.ToString(), deco.SlotId, deco.DecoGainHabitatXp);

    private void PurchaseComplete(bool success, IAnimalSanctuaryDecoModel deco, Sprite? sprite, Standing before)
    {
        // The alerts belong to the steps before, so here a failure is only logged; the tried
        // decoration is neither set nor celebrated.
        if (!success)
        {
            logger.WarnLog("AnimalHabitatDecoSlotController.PurchaseDone unsuccessful");
            return;
        }
        // It stands there from now on, even if nobody sees the celebration to its end.
        manager.SetDeco(manager.GetSanctuary()?.SanctuaryId, deco.HabitatId, deco.SlotId, deco.DecoId, null);
        if (_mapView == null)
            return;
        view.HideDecoConfirmation();
        view.DecoSelectionView?.OnClickClose();
        // Stays off during the celebration and is turned on again in OnPurchaseCelebrationHidden.
        TogglePlayerInteraction(false);
        view.SpawnPurchaseCelebration(new AnimalSanctuaryPurchaseCelebrationData
        {
            titleText = text.TranslateIfContains("as_deco_purchase_title", []),
            habitatType = deco.HabitatType,
            decoId = deco.DecoId,
            productId = deco.ProductId,
            slotId = deco.SlotId,
            rewardSprite = sprite,
            rewardMat = sanctuaryCfgDb.DecoRewardIconsConfig.DecoIconEmptyMaterial,
            habitatTypeSprite = sanctuaryCfgDb.DecoRewardIconsConfig.GetHabitatIconSpriteByHabitatType(deco.HabitatType),
            rewards =
            [
                new RewardItem
                {
                    // The subtype joins five values by commas in a fixed order, with the habitat's
                    // id last, so whoever splits it depends on the positions.
                    rewardType = RewardType.ANIMAL_SANCTUARY_DECO, amount = 1,
                    rewardSubtype = $"{deco.HabitatType},{deco.SlotId},{deco.DecoId},{deco.DecoRarity},{deco.HabitatId}",
                },
            ],
            decoXp = deco.DecoGainHabitatXp,
            rarity = deco.DecoRarity,
            xpBefore = before.Progress,
            levelBefore = before.Level,
            xpAfter = manager.GetHabitatLevelProgress(deco.HabitatType),
            levelAfter = LevelOf(deco),
            onStartHide = () => OnPurchaseCelebrationHidden(deco),
        });
    }

    private void OnPurchaseCelebrationHidden(IAnimalSanctuaryDecoModel deco)
    {
        // The views may have gone while the celebration was open. The decoration was already set
        // in PurchaseComplete, so only the display steps are skipped.
        if (_mapView == null || _habitatView == null)
            return;
        if (ftue.IsAllDecoFtueComplete())
            _habitatView.CheckFtueAndLevelUpSequence();
        else
            new AnimalSanctuaryPostDecoPurchaseFtueHandler(ftue, manager, updateMgr, _mapView, habitatStateInputMgr).TryHandle(null, null);
        TogglePlayerInteraction(true);
        PlaceDecoAsync(deco, true);
    }

    /// <summary>How far the habitat was.</summary>
    private readonly record struct Standing(float Progress, int Level);
}
