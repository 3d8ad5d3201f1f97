/*
 * Decides what one decoration cell shows and what a press on it does, and leaves the drawing to
 * the view. Init drops the former decoration's subscriptions and sequences, checks its inputs and
 * hands over to Fill, which clears the view and then sets button, colours, icon and price. Two
 * results may arrive after Fill has returned: the icon, which comes through a callback, and the
 * store price, which a sequence waits for. A press goes to the selection controller, or opens the
 * info bubble while the decoration's event is active.
 */
using System.Collections;
using System.Globalization;
using static AnimalSanctuaryDecoModel;

public interface IAnimalSanctuaryDecoSelectionCellController
{
    void Init(IAnimalSanctuaryDecoModel? model, IAnimalSanctuaryDecoSelectionController? decoSelection, IAnimalHabitatDecoSlotView? slotView,
        IAnimalSanctuaryDecoEventController? eventController);

    void OnClickDecoButton();

    void OnClickDecoEventInfoButton();
}

/// <summary>Shows one decoration with its price, or why it has none. Cells are used again for others while the player scrolls.</summary>
public sealed class AnimalSanctuaryDecoSelectionCellController(IAnimalSanctuaryDecoSelectionCellView view, IAnimalSanctuaryManager manager, ITextWrapper text,
    IAnimalSanctuaryUtils animalUtils, IAnimalSanctuaryNewDecoBadgeService badge, IAnimalSanctuaryAnalytics analytics, IUpdateMgrService updateMgr,
    ICustomLogger logger) : IAnimalSanctuaryDecoSelectionCellController, IDisposable
{
    private const float INFO_BUBBLE_DISPLAY_DURATION = 4;

    private IAnimalSanctuaryDecoSelectionController? _decoSelection;
    private IAnimalSanctuaryDecoModel? _model;
    private IAnimalHabitatDecoSlotView? _slotView;
    private IAnimalSanctuaryDecoEventController? _eventController;
    /// <summary>
    /// Kept so that Dispose can stop a wait for the former decoration's store price, which would
    /// otherwise write into a cell that already shows another one.
    /// </summary>
    private CoroutineHandle? price;
    private CoroutineHandle? info;

    public void Init(IAnimalSanctuaryDecoModel? model, IAnimalSanctuaryDecoSelectionController? decoSelection, IAnimalHabitatDecoSlotView? slotView,
        IAnimalSanctuaryDecoEventController? eventController)
    {
        // Has to come first: it needs the former _eventController to unsubscribe from, and without
        // it a reused cell would be subscribed to OnViewDestroyed twice.
        Dispose();
        if (model == null)
        {
            view.SetVisibility(false);
            return;
        }
        _model = model;
        if (decoSelection == null || slotView == null || eventController == null)
        {
            // Names only the first that is missing: with slot view and event controller both null,
            // the log speaks of the slot view.
            var missing = decoSelection == null ? "selection controller" : slotView == null ? "slot view" : "event controller";
            logger.ErrorLog($"AnimalSanctuaryDecoSelectionController.Init() - deco {missing} is null");
            return;
        }
        (_decoSelection, _slotView, _eventController) = (decoSelection, slotView, eventController);
        // Subscribed only after _model is set, because OnEventExpired reads it without a null
        // check. The next Dispose undoes both subscriptions.
        eventController.OnEventExpired += OnEventExpired;
        view.OnViewDestroyed += Dispose;
        Fill(model, slotView, eventController);
    }

    public void OnClickDecoButton()
    {
        if (_model == null || _decoSelection == null || _decoSelection.IsViewAnimating())
            return;
        // During an event a press explains the event and selects nothing, so no preview is
        // reported either.
        if (_eventController?.IsDecoEventActive() == true)
        {
            OnClickDecoEventInfoButton();
            return;
        }
        _decoSelection.SelectDecoOption(_model);
        var isOwned = !_model.IsDefault && !animalUtils.IsDecoPurchasableByPaws(_model) && !animalUtils.IsDecoPurchasableByIAP(_model);
        analytics.PreviewDeco(_model.HabitatType, _model.DecoId, _model.ProductId, _model.DecoRarity.ToString(), _model.SlotId, _model.State.ToString(),
            isOwned ? "owned" : "not_owned");
    }

    public void OnClickDecoEventInfoButton()
    {
        if (_model == null)
            return;
        analytics.DecoEventInfoPopup(_model.HabitatType, _model.DecoId, _eventController?.GetActiveDecoEventName(), _model.DecoRarity.ToString(), _model.SlotId);
        updateMgr.StartSequence(ref info, ShowInfoBubble());
    }

    /// <summary>
    /// Runs at the start of Init and again when the view is destroyed, so it has to bear repeated
    /// calls and a call before anything was set. Removing a handler that isn't subscribed does
    /// nothing, and the handles may be null.
    /// </summary>
    public void Dispose()
    {
        _eventController?.OnEventExpired -= OnEventExpired;
        view.OnViewDestroyed -= Dispose;
        _eventController = null;
        price?.Stop();
        info?.Stop();
    }

    private void Fill(IAnimalSanctuaryDecoModel model, IAnimalHabitatDecoSlotView slotView, IAnimalSanctuaryDecoEventController eventController)
    {
        var isOwned = animalUtils.IsDecoOwned(model);
        // What is owned counts as available whatever its model says. An owned decoration in state
        // preview, not selected, so gets a button with the select text and no price.
        var state = isOwned ? DecoState.available : model.State;
        var isShown = model.DecoId == slotView.GetCurrentDecoIdFromUI();
        view.SetVisibility(true);
        view.SetDecoName(text.TranslateIfContains("as_deco_" + model.DecoId, []));
        view.SetRarityName(text.TranslateIfContains("as_rarity_" + model.DecoRarity, []));
        // What a former decoration left in this cell.
        view.DisableSelectText();
        view.DisablePriceText();
        view.SetPriceButtonSpriteEnabled();
        // Dispose may have stopped the bubble's sequence before it could hide the bubble, so it is
        // hidden here.
        view.ToggleEventInfoBubbleVisibility(false);
        eventController.Init(isOwned ? null : model);
        // Comes before SetPrice, because ShowButton makes the button interactable and SetPrice may
        // take that back. A preview that isn't owned is first shown with a button, which then
        // turns silver and can't be pressed.
        SetButtonState(model, isShown, state);
        view.SetBackgroundImage(model.DecoRarity, model.State, isShown);
        view.SetBottomColor(model.DecoRarity, state);
        LoadIcon(model);
        view.ToggleHabitatXpBadge(false);
        if (!isOwned)
            SetPrice(model);
        view.SetBadgeActive(state is not (DecoState.comingSoon or DecoState.eventReward) && badge.ShouldDecoBadgeShow(model));
    }

    private void SetButtonState(IAnimalSanctuaryDecoModel model, bool isShown, DecoState state)
    {
        // Being selected outweighs the state. Such a decoration has a button only while the slot
        // shows another one, so it can be chosen again, and its note is set either way.
        var (hasButton, note) = model.Selected ? (!isShown, "as_deco_placed") : state switch
        {
            DecoState.comingSoon => (false, "as_deco_coming_soon"),
            DecoState.preview or DecoState.eventReward or DecoState.available => (true, ""),
            _ => (false, ""),
        };
        if (hasButton && (model.Selected || state == DecoState.available) && animalUtils.IsDecoOwned(model))
            view.EnableSelectText();
        if (hasButton)
            view.ShowButton();
        else
            view.HideButton();
        view.SetPlacedText(text.TranslateIfContains(note, []));
    }

    private void SetPrice(IAnimalSanctuaryDecoModel model)
    {
        if (model.State is not (DecoState.unavailable or DecoState.comingSoon))
        {
            view.SetHabitatXpText(string.Create(CultureInfo.InvariantCulture, $"+{model.DecoGainHabitatXp}"));
            view.ToggleHabitatXpBadge(true);
        }
        // Paws are asked first, so a decoration that could be bought both ways shows its price in
        // paws. The store price needs a sequence, as the products may not be loaded yet.
        if (animalUtils.IsDecoPurchasableByPaws(model))
        {
            view.EnablePriceText();
            view.EnablePawsIcon();
            view.SetDecoPrice(model.PawsToPurchase.ToString(CultureInfo.InvariantCulture));
        }
        else if (animalUtils.IsDecoPurchasableByIAP(model))
            price = updateMgr.StartSequence(view.gameObject, DoSetDecoPrice(model));
        // An event reward stays pressable although it isn't available, since the press can open
        // the event's info bubble.
        var canBuy = model.State is DecoState.available or DecoState.eventReward;
        view.SetPriceButtonInteractable(canBuy);
        if (canBuy)
            view.SetPriceButtonSpriteEnabled();
        else
            view.SetPriceButtonSpriteDisabled();
    }

    private IEnumerator DoSetDecoPrice(IAnimalSanctuaryDecoModel model)
    {
        view.EnablePriceText();
        while (!IAPProducts.CanGetProduct)
            yield return null;
        var product = IAPProducts.GetProduct(model.ProductId);
        // An unknown product is logged, and the cell then shows "N/A" as its price.
        if (product == null)
            logger.ErrorLog("AnimalSanctuaryDecoSelectionCellController.DoSetDecoPrice No price found matching product ID " + model.ProductId);
        view.SetDecoPrice(product?.DisplayPrice ?? "N/A");
    }

    private void LoadIcon(IAnimalSanctuaryDecoModel model)
    {
        // A cell that gets the same decoration again keeps its icon, which spares a new request
        // for the prefab.
        if (view.Icon?.Model?.DecoId == model.DecoId)
            return;
        view.DestroyIcon();
        manager.GetDecoIconPrefab(model, icon =>
        {
            // The prefab may come late. By then the cell may show another decoration or be gone,
            // or an earlier request for the same model may have made the icon already; in these
            // cases the answer is dropped.
            if (!icon.Exists())
                logger.ErrorLog("AnimalSanctuaryDecoSelectionCellController.LoadIcon() - can't find the icon of deco " + model.DecoId);
            else if (_model == model && view.Icon == null && view.gameObject.Exists())
            {
                view.CreateIcon(icon, model);
                if (model.State == DecoState.comingSoon)
                    view.SetComingSoonIcon();
            }
        });
    }

    private void OnEventExpired()
    {
        view.SetBottomColor(_model!.DecoRarity, _model.State);
        SetButtonState(_model, false, _model.State);
    }

    private IEnumerator ShowInfoBubble()
    {
        view.ToggleEventInfoBubbleVisibility(true);
        yield return INFO_BUBBLE_DISPLAY_DURATION;
        view.ToggleEventInfoBubbleVisibility(false);
    }
}
