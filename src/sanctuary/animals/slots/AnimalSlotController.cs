/*
 * Runs one animal slot: which animal stands there and what a tap on it opens. InitView hands over
 * the habitat, map and feeding objects; InitModel then puts an animal in, starts loading its
 * prefab and subscribes Refresh to the manager's data changes. A tap reads the animal afresh from
 * the manager and leads to feeding or to the stats panel, whose closing comes back through
 * OnInfoViewCloses. The methods share _model: null means an empty slot, and a finished prefab load
 * is checked against it before the view is touched.
 */
using System.Globalization;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;

/// <inheritdoc cref="AnimalSlotView"/>
public sealed class AnimalSlotController(IAnimalSlotView _view, ITextWrapper _text, IAnimalSanctuaryManager _manager, IAnimalStateHandler _controllerMgr,
    IAnimalSanctuaryHabitatStateInputManager _habitatStateInputMgr, IAnimalSanctuaryFTUEService _ftue, IAnimalSanctuaryAnalytics _analytics,
    ICustomLogger _logger) : IAnimalSlotController
{
    private IAnimalHabitatView? _habitatView;
    private IAnimalSanctuaryAnimalModel? _model;
    private IAnimalHabitatFeedingController? _feedingController;
    private IAnimalHabitatMapView? _mapView;
    /// <summary>
    /// Blocks unforced taps while false; a forced click passes regardless.
    /// </summary>
    private bool _allowClick = true;
    private bool _allowRefresh = true;

    public IAnimalSlotView View => _view;

    public IAnimalSanctuaryAnimalModel? GetModel() => _model;

    public bool IsEmpty() => _model == null;

    /// <summary>
    /// Checks run in the order feeding, map, habitat, and a null feeding controller or map ends the
    /// method. With a null mapView, for example, the feeding controller is kept but the habitat
    /// view is not taken over.
    /// </summary>
    public void InitView(IAnimalHabitatView? habitatView, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController)
    {
        if (feedingController == null)
        {
            _logger.ErrorLog("AnimalSlotController.InitView() - feeding controller is null");
            return;
        }
        _feedingController = feedingController;
        if (mapView == null)
        {
            _logger.ErrorLog("AnimalSlotController.InitView() - mapView is null");
            return;
        }
        _mapView = mapView;
        if (habitatView == null)
            _logger.ErrorLog("AnimalSlotController.InitView() - habitatView is null");
        else
            _habitatView = habitatView;
    }

    public void InitModel(IAnimalSanctuaryAnimalModel? model)
    {
        // A null model does not empty the slot; the present animal stays.
        if (model == null)
            return;
        _model = model;
        _view.ClearSlot();
        CreateAnimalForSlotAsync(model, success => _habitatView?.OnAssetLoaded(model.AnimalId, success));
        // Removing before adding keeps a single subscription however often an animal moves in;
        // removing a handler that is not there does nothing.
        _manager.OnDataChanged -= Refresh;
        _manager.OnDataChanged += Refresh;
    }

    /// <summary>
    /// Takes over the manager's current model if its fields differ from the held one. The picture
    /// is rebuilt just for a change of age, since other changes keep the same body.
    /// </summary>
    public void Refresh()
    {
        if (!_allowRefresh || _model == null || _manager.GetAnimal(_model.HabitatType, _model.AnimalId) is not { } fresh
            || AnimalSanctuaryAnimalModel.CompareFields(_model, fresh))
            return;
        // Compared before _model is replaced; afterwards both ages would be the same.
        var hasGrown = fresh.Age != _model.Age;
        _model = fresh;
        if (hasGrown)
            CreateAnimalForSlotAsync(fresh, null);
    }

    public void OnClickAnimal(bool forceClick)
    {
        if (!forceClick && !(_habitatStateInputMgr.CanClickAnimals() && _allowClick))
            return;
        if (_model == null || _manager.GetAnimal(_model.HabitatType, _model.AnimalId) is not { } fresh)
            return;
        _model = fresh;
        // Read once, so that the analytics event matches the popup that was opened, even if
        // opening it changes the feeding mode.
        var isFeedingTime = _feedingController?.IsFeedingViewActive() == true;
        if (isFeedingTime)
            OpenFeedConfirmation(fresh);
        else
            OpenStats(fresh);
        fresh.ReportTo(isFeedingTime ? _analytics.AnimalClickedInFeedingMode : _analytics.ClickAnimal, _manager);
        _mapView?.DisableClickableDecos();
    }

    /// <summary>
    /// Undoes what OnClickAnimal and OpenStats switched off, then sends the animal back to idle.
    /// </summary>
    public void OnInfoViewCloses()
    {
        _view.OnInfoViewCloses();
        _mapView?.EnableClickableAnimals();
        _mapView?.EnableClickableDecos();
        _habitatView?.TurnOnHud();
        _habitatView?.ResetScrollRectMovementType();
        if (_model != null)
            _controllerMgr.TriggerHabitatIdle(_model.AnimalId);
    }

    public void AllowButtonClick() => SetAllowClick(true);

    public void DisallowButtonClick() => SetAllowClick(false);

    /// <summary>
    /// Does not catch up by itself: a change ignored while refreshing was off is picked up by the
    /// next Refresh.
    /// </summary>
    public void AllowRefresh() => _allowRefresh = true;

    public void DisallowRefresh() => _allowRefresh = false;

    public void OnClickUnlockInfo()
    {
        if (!_habitatStateInputMgr.CanClickLockedSigns() || _mapView == null)
            return;
        var level = _manager.GetUnlockLevelForAnimalSlot(_mapView.HabitatType, _view.SlotId);
        _mapView.ShowUnlockInfoBubble(_view.SlotId, _text.TranslateIfContains("as_reach_habitat_level", [level.ToString(CultureInfo.InvariantCulture)]));
        _analytics.ClickExpansionLock(_mapView.HabitatType, level);
    }

    public void HighlightAnimal()
    {
        _view.CreateHighlightObj();
        _view.CreateFtueFingerContext();
        if (_model != null)
            _controllerMgr.TriggerOnHighlightedState(_model.AnimalId);
    }

    /// <summary>
    /// Returns false if the lesson is already finished. Otherwise it returns true at once, while
    /// the chain of three handlers starts later, when the camera has reached the slot.
    /// </summary>
    public bool TryShowReturnAnimalFTUE()
    {
        var lesson = new AnimalSanctuaryReturnAnimalFtueHandler(_view, _mapView!, _ftue, _manager);
        if (lesson.IsFinished())
            return false;
        _view.FocusSlot(() =>
        {
            lesson.SetNext(new AnimalSanctuaryAnimalStatsFtueHandler(_ftue, _manager))
                .SetNext(new AnimalSanctuaryAnimalReturnConfirmationFtueHandler(_ftue, _manager));
            lesson.TryHandle(null, null);
        });
        return true;
    }

    /// <summary>
    /// Clearing _model also makes a prefab load still under way end without effect, because its
    /// animal id no longer matches.
    /// </summary>
    public void OnViewDestroy()
    {
        (_model, _feedingController, _mapView) = (null, null, null);
        _manager.OnDataChanged -= Refresh;
    }

    private void SetAllowClick(bool allow)
    {
        _allowClick = allow;
        _view.ToggleNameplateClickInteractable(allow);
    }

    /// <summary>
    /// If animal A is still loading when B moves in, A's prefab is dropped and its callback is not
    /// called. A missing prefab for the current animal is logged and reported as false.
    /// </summary>
    private void CreateAnimalForSlotAsync(IAnimalSanctuaryAnimalModel model, Action<bool>? callback) => _manager.GetAnimalPrefab(model, prefab =>
    {
        // The place may be gone by now, or somebody else's.
        if (_model?.AnimalId != model.AnimalId)
            return;
        if (prefab.Exists())
            _view.CreateAnimalObject(prefab, model);
        else
            _logger.ErrorLog($"AnimalSlotController.CreateAnimalForSlotAsync() - animal template is null {model.AnimalId}");
        callback?.Invoke(prefab.Exists());
    });

    /// <summary>
    /// Cases are tried in order: no kibbles, then still in cooldown, then open a confirmation
    /// unless one is open. An animal in cooldown with no kibbles left therefore gets the kibble
    /// popup. The camera moves to the slot in each case.
    /// </summary>
    private void OpenFeedConfirmation(IAnimalSanctuaryAnimalModel animal)
    {
        if (!_manager.HasInventory(nameof(InventoryType.kibbles)))
            _view.CreateInsufficientKibblePopup()?.Init(animal, _feedingController!, _mapView!);
        else if (!_manager.NotInFeedCooldown(animal))
        {
            _view.ShowAnimalFullPopup();
            _view.HideFeedConfirmation();
            animal.ReportTo(_analytics.AnimalIsFull, _manager);
        }
        else if (!_view.FeedConfirmationActive())
        {
            _mapView!.HideAllFeedConfirmation();
            _view.CreateFeedConfirmation()?.Init(animal, _feedingController!, _mapView, _view);
        }
        _view.FocusSlot();
    }

    private void OpenStats(IAnimalSanctuaryAnimalModel animal)
    {
        _view.EnableHighlight();
        _controllerMgr.TriggerOnStatsInfoPopupState(animal.AnimalId);
        var stats = _view.CreateAnimalStatsView();
        // The panel exists before the camera moves but is filled on arrival; it may have been
        // closed by then, hence the check.
        _view.FocusSlot(() =>
        {
            if (stats.Exists())
                stats.Init(animal, this, _mapView, _feedingController);
        });
        _mapView?.DisableClickableAnimals();
        _habitatView?.TurnOffAllHud();
    }
}
