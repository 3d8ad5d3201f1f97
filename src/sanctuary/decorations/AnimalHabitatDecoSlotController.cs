/*
 * Runs one decoration slot from the click on it to the placed decoration. OnClickDeco opens the
 * selection window, OnSelectTempDeco puts a candidate in the slot and asks for confirmation, and
 * leaving the selection brings back whatever the manager reports as current. _model holds the
 * decoration that counts and _tempModel the one on trial; both are loaded through
 * CreateDecoForSlotViewAsync, which drops outdated answers. Init has to come first with a real
 * model, because the habitat, map and analytics fields are used later without null checks.
 */
using System.Collections;

/// <summary>Lets the player choose what stands in one place: he tries it there, and only then pays.</summary>
public sealed partial class AnimalHabitatDecoSlotController(IAnimalHabitatDecoSlotView view, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils animalUtils,
    IAnimalSanctuaryIAPService iap, IAnimalSanctuaryCfgDbWrapper sanctuaryCfgDb, IAnimalSanctuaryNewDecoBadgeService badge,
    IAnimalHabitatDecoSlotNotificationController notificationController, IAnimalSanctuaryHabitatStateInputManager habitatStateInputMgr,
    IAnimalSanctuaryFTUEService ftue, IUpdateMgrService updateMgr, ITextWrapper text, ICustomLogger logger) : IAnimalHabitatDecoSlotController
{
    private const string ERROR_SET_DECO = "as_failed_to_set_deco";

    /// <summary>What the player has here.</summary>
    private IAnimalSanctuaryDecoModel? _model;

    /// <summary>What he tries.</summary>
    private IAnimalSanctuaryDecoModel? _tempModel;
    private IAnimalHabitatMapView? _mapView;
    private IAnimalHabitatView? _habitatView;
    private IAnimalSanctuaryAnalytics? _analytics;
    /// <summary>
    /// Blocks ordinary clicks only; a forced click passes even while this is false.
    /// </summary>
    private bool _allowClick = true;
    /// <summary>
    /// Number of the newest load. It only grows, so an answer that carries a smaller number is
    /// known to be outdated.
    /// </summary>
    private int latestLoad;

    public void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, IAnimalSanctuaryAnalytics analytics)
    {
        // Nothing is stored without a model, so on a fresh controller _model stays null and
        // OnClickDeco ignores clicks.
        if (decoModel == null)
        {
            logger.ErrorLog("AnimalHabitatDecoSlotController.Init() - deco model is null");
            return;
        }
        (_model, _mapView, _habitatView, _analytics) = (decoModel, mapView, habitatView, analytics);
        CreateDecoForSlotViewAsync(decoModel, success => habitatView.OnAssetLoaded(decoModel.SlotId, success));
        // The notification key contains the slot id, which this call supplies, so the counts can
        // be updated only after it.
        notificationController.Init(view, decoModel);
        notificationController.UpdateNotificationCounts();
    }

    public void OnClickDeco(bool forceClick)
    {
        // A missing model stops even a forced click. Otherwise forceClick skips both the input
        // state and _allowClick, while a normal click needs both to agree.
        if (_model == null || !forceClick && (!habitatStateInputMgr.CanClickDecos() || !_allowClick))
            return;
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.DecoSelection);
        view.EnableHighlight();
        view.PlayOnClickAnimation();
        view.CreateSelectionView();
        // The window is created before the focus moves but filled only when FocusSlot calls back.
        // It may have been closed by then, hence the null check on a freshly read
        // DecoSelectionView.
        view.FocusSlot(() => view.DecoSelectionView?.Init(_model, this, view));
        TogglePlayerInteraction(false);
        _habitatView!.TurnOffAllHud();
        view.DecoView?.ToggleBuildButtonVisibility(false);
        _analytics!.ClickDecoInHabitat(_model.HabitatType, _model.DecoId, _model.ProductId, _model.DecoRarity.ToString(), _model.SlotId);
    }

    /// <summary>
    /// Shows a candidate without storing it with the manager. The callback gets false at once while
    /// a purchase runs, otherwise the result of the load.
    /// </summary>
    public void OnSelectTempDeco(IAnimalSanctuaryDecoModel tempModel, Action<bool>? callback)
    {
        if (isBuying)
        {
            callback?.Invoke(false);
            return;
        }
        _tempModel = tempModel;
        CreateDecoForSlotViewAsync(tempModel, success =>
        {
            // _tempModel is read again here because a cancel during the load sets it to null. With
            // "a" in place, trying "b" asks for confirmation, while choosing "a" again only hides
            // the question.
            if (success && _tempModel != null && _tempModel.DecoId != _model?.DecoId)
            {
                view.ShowDecoConfirmation()?.Init(_tempModel, this);
                view.PlaySelectAnimation();
            }
            else
                view.HideDecoConfirmation();
            callback?.Invoke(success);
        });
    }

    public void CancelDecoSelection()
    {
        // The report below needs _tempModel, so it is sent before ResetDecoTemplate clears the
        // field.
        view.HideDecoConfirmation();
        if (_tempModel != null)
            _analytics!.ExitPreview(_tempModel.HabitatType, _tempModel.DecoId, _tempModel.ProductId, _tempModel.DecoRarity.ToString(), _tempModel.SlotId);
        ResetDecoTemplate();
    }

    /// <summary>
    /// Full way out of the selection: besides cleaning up the slot, it gives back input state,
    /// clicks, HUD and scrolling, which OnClickDeco had taken away.
    /// </summary>
    public void OnDecoSelectorCloses()
    {
        LeaveSelection();
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Default);
        TogglePlayerInteraction(true);
        _habitatView!.TurnOnHud();
        _habitatView.ResetScrollRectMovementType();
    }

    /// <summary>
    /// Cleans up the slot only. Unlike OnDecoSelectorCloses, it leaves input state, HUD and
    /// scrolling as they are, and it does nothing before Init.
    /// </summary>
    public void DismissDecoSelectionView()
    {
        if (_model != null)
            LeaveSelection();
    }

    public void AllowButtonClick() => _allowClick = true;

    public void DisallowButtonClick() => _allowClick = false;

    public void OnViewDestroy()
    {
        (_model, _tempModel, _mapView) = (null, null, null);
        // Makes the number of a load still under way outdated, so its answer can't build a
        // decoration in a destroyed view.
        latestLoad++;
    }

    private void LeaveSelection()
    {
        // Leaving counts as having seen the slot's decorations, whether or not one was chosen.
        ClearBadge();
        ResetDecoTemplate();
        view.HideDecoSelectionView();
        view.OnDecoSelectorCloses();
        view.DecoView?.ToggleBuildButtonVisibility(_model!.IsDefault);
    }

    private void ClearBadge()
    {
        if (_model == null)
            return;
        badge.SetDecosSeen(manager.GetDecosForSlot(_model.HabitatType, _model.SlotId) ?? []);
        notificationController.UpdateNotificationCounts();
    }

    /// <summary>
    /// Ends the trial and makes the slot show the current decoration again.
    /// </summary>
    private void ResetDecoTemplate()
    {
        _tempModel = null;
        if (_model == null)
            return;
        // Asks the manager again, since a placement may have changed the current decoration; if it
        // has no answer, the known model stays.
        _model = manager.GetCurrentDecoForSlot(_model.HabitatType, _model.SlotId) ?? _model;
        // Reloads only if the display differs: with "b" on trial and "a" current, "a" is loaded,
        // but after "b" was placed the standing view is kept. The build button is set in the
        // callback because the new view exists only then.
        if (view.GetCurrentDecoIdFromUI() != _model.DecoId)
            CreateDecoForSlotViewAsync(_model, _ => view.DecoView?.ToggleBuildButtonVisibility(_model?.IsDefault ?? false));
    }

    /// <summary>Of several that are on their way, only the latest comes.</summary>
    private void CreateDecoForSlotViewAsync(IAnimalSanctuaryDecoModel model, Action<bool>? callback)
    {
        var load = ++latestLoad;
        manager.GetDecoPrefab(model, template =>
        {
            // If load 5 starts while load 4 is under way, the answer to 4 finds latestLoad at 5
            // and ends here, without a view and without its callback.
            if (load != latestLoad)
                return;
            if (template.Exists())
                view.CreateDecoView(template, model);
            else
                logger.ErrorLog("AnimalHabitatDecoSlotController.CreateDecoForSlotViewAsync() - can't find the template of deco " + model.DecoId);
            callback?.Invoke(template.Exists());
        });
    }

    /// <summary>
    /// Switches scrolling, decorations, animals and buttons together, so that no kind of input
    /// stays on behind the selection window.
    /// </summary>
    private void TogglePlayerInteraction(bool canInteract)
    {
        _habitatView!.ToggleScrollRectInteractable(canInteract);
        if (canInteract)
        {
            _mapView!.EnableClickableDecos();
            _mapView.EnableClickableAnimals();
            _habitatView.EnableClickableButtons();
        }
        else
        {
            _mapView!.DisableClickableDecos();
            _mapView.DisableClickableAnimals();
            _habitatView.DisableClickableButtons();
        }
    }

    /// <summary>
    /// Stores the decoration and then plays its animation; newUnlock selects the unlock animation
    /// and its longer wait. The report is sent only if a trial is under way.
    /// </summary>
    private void PlaceDecoAsync(IAnimalSanctuaryDecoModel deco, bool newUnlock)
    {
        view.HideDecoConfirmation();
        SetDecoAsync(deco, () => updateMgr.StartSequence(DoPlaceDeco(newUnlock)));
        if (_tempModel != null)
            _analytics!.PlaceDeco(_tempModel.HabitatType, _tempModel.DecoId, _tempModel.ProductId, _tempModel.DecoRarity.ToString(), _tempModel.SlotId);
    }

    private void SetDecoAsync(IAnimalSanctuaryDecoModel deco, Action done) =>
        manager.SetDeco(manager.GetSanctuary()?.SanctuaryId, deco.HabitatId, deco.SlotId, deco.DecoId, (_, success) =>
        {
            if (!success)
            {
                animalUtils.ShowAlert("error", text.TranslateIfContains(ERROR_SET_DECO, []), null);
                done();
                return;
            }
            // OnViewDestroy clears _model, so an answer that comes after the view is gone stops
            // before touching it.
            if (_model == null)
                return;
            _model = manager.GetCurrentDecoForSlot(_model.HabitatType, deco.SlotId) ?? _model;
            view.DecoSelectionView?.OnDecoConfirmed(_model);
            // The animation plays on the view that stands in the slot, so done has to wait until
            // the old view has been replaced.
            CreateDecoForSlotViewAsync(_model, _ => done());
        });

    private IEnumerator DoPlaceDeco(bool newUnlock)
    {
        if (newUnlock)
            view.PlayUnlockedAnimation();
        else
            view.PlayPlaceAnimation();
        yield return view.DoWaitForAnimationFinish(newUnlock);
    }
}
