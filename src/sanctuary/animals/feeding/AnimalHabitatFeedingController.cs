/*
 * Feeds the animals of one habitat and shows the result. Init must come first, as it sets the map,
 * habitat view and type that the other methods use. FeedAnimal and FeedAllAnimals both go through
 * Feed, which picks who eats, and Send, which locks the input and asks the manager. The answer
 * leads to ShowOutcome, which compares the animals before and after the meal and hands those that
 * grew or became ready to the growth sequence. OnShow and OnHide are called by the feeding view
 * when feeding time starts and ends.
 */
using System.Globalization;
using Animals = System.Collections.Generic.IReadOnlyList<IAnimalSanctuaryAnimalModel>;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;

/// <summary>Chooses who eats, asks the backend, and shows what came of it.</summary>
public sealed partial class AnimalHabitatFeedingController(IAnimalSanctuaryManager _manager, IAnimalStateHandler _animalStateHandler,
    IAnimalSanctuaryFTUEService _ftue, IAnimalSanctuaryHabitatStateInputManager _habitatStateInputMgr, IAnimalSanctuaryAnimalStateBadgeService _badge,
    IUpdateMgrService _updateMgr, IAnimalSanctuaryUtils _utils, ICustomLogger _logger, IAnimalHabitatFeedingView _view, IAnimalSanctuaryAnalytics _analytics)
    : IAnimalHabitatFeedingController
{
    private IAnimalHabitatMapView _mapView = null!;
    private IAnimalHabitatView _habitatView = null!;
    private string _habitatType = "";

    public bool IsServing { get; private set; }

    private int Kibbles => _manager.GetInventory(nameof(InventoryType.kibbles));

    /// <summary>
    /// An unknown or missing habitat counts as empty, so callers can loop without a null check.
    /// </summary>
    private Animals Residents => _manager.GetHabitat(_habitatType)?.Animals ?? [];

    public void Init(IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, string? habitatType)
    {
        (_mapView, _habitatView, _habitatType) = (mapView, habitatView, habitatType ?? "");
        // A null type is logged but doesn't stop the setup: views are set, the type becomes "".
        if (habitatType == null)
            _logger.ErrorLog("AnimalHabitatFeedingController.Init() - habitat type is null");
    }

    public bool IsFeedingViewActive() => _view.IsActive();

    public void CreateKibbleShopPopup() => _view.CreateKibbleShopPopup(IsFeedingViewActive());

    public void OnShow()
    {
        _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.FeedingTime);
        if (Residents.Count == 0)
            _logger.WarnLog("AnimalHabitatFeedingController.EnableAnimalsToFeedHighlights() - Could not find animals for habitat type: " + _habitatType);
        // A resident without a slot is logged and passed over; the others still get their
        // highlight.
        foreach (var animal in Residents)
            if (SlotOf(animal) is { } slot)
                slot.EnableHighlight();
            else
                _logger.ErrorLog("Can't find the Animal slot with the AnimalId " + animal.AnimalId);
        _mapView.DisableClickableDecos();
        _mapView.ToggleAllDecoNotificationBadgeVisibility(false);
        _habitatView.TurnOffHudExceptFeed();
    }

    public void OnHide(bool enablePlayerInput)
    {
        _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Default);
        _mapView.HideAllFeedConfirmation();
        // With false, clicks on animals and decos stay as they are, because the growth sequence
        // follows and unlocks them itself.
        if (enablePlayerInput)
        {
            _mapView.EnableClickableDecos();
            _mapView.EnableClickableAnimals();
        }
        _mapView.ToggleAllDecoNotificationBadgeVisibility(true);
        _habitatView.TurnOnHud();
        foreach (var slot in _mapView.FindAllUnlockedAnimalSlots())
            slot.DisableHighlight();
    }

    public void FeedAnimal(IAnimalSanctuaryAnimalModel? model)
    {
        // One animal takes the same path as the whole habitat, so cooldown and kibble count apply
        // to it too. Null is ignored.
        if (model != null)
            Feed([model], null);
    }

    public void FeedAllAnimals(Action? onServerResponseOrCancelled) => Feed(Residents, onServerResponseOrCancelled);

    private IAnimalSlotView? SlotOf(IAnimalSanctuaryAnimalModel animal) => _mapView.FindAnimalSlotByAnimalId(animal.AnimalId);

    /// <summary>
    /// Picks at most as many animals as there are kibbles, leaving out those on cooldown. False
    /// sorts before true, so animals not yet ready to leave come first, then lower happiness.
    /// Example: two kibbles, A ready with happiness 10, B not ready with 60, C not ready with 20.
    /// The order is C, B, A, so C and B eat.
    /// </summary>
    private void Feed(Animals animals, Action? onServerResponseOrCancelled)
    {
        _mapView.HideAllFeedConfirmation();
        if (animals.Count == 0)
        {
            // The caller waits for this callback, so it is called even though nothing is sent.
            onServerResponseOrCancelled?.Invoke();
            _logger.WarnLog("AnimalHabitatFeedingController.FeedAllAnimals() - Could not find animals for habitat type: " + _habitatType);
            return;
        }
        // Who still has to grow comes first, then the least happy.
        var chosen = animals.OrderBy(static animal => animal.ReadyToRelease).ThenBy(static animal => animal.Happiness)
            .Where(_manager.NotInFeedCooldown).Take(Kibbles).ToList();
        // Cooldown means full. Hungry animals that miss out for lack of kibbles get no popup here.
        foreach (var full in animals.Where(animal => !_manager.NotInFeedCooldown(animal)))
        {
            SlotOf(full)?.ShowAnimalFullPopup();
            full.ReportTo(_analytics.AnimalIsFull, _manager);
        }
        Send(chosen, onServerResponseOrCancelled);
        _analytics.FeedAllClicked(_habitatType, Kibbles, chosen.Count.ToString(CultureInfo.InvariantCulture));
    }

    private void Send(List<IAnimalSanctuaryAnimalModel> chosen, Action? onServerResponseOrCancelled)
    {
        if (chosen.Count == 0)
        {
            // Nobody was chosen for one of two reasons: no kibbles, which opens the shop, or
            // everybody on cooldown, which just ends the call.
            if (Kibbles == 0)
                CreateKibbleShopPopup();
            onServerResponseOrCancelled?.Invoke();
            return;
        }
        // Remembered now, because feeding time may end before the backend answers.
        var wasFeedingTime = IsFeedingViewActive();
        // Keeps these slots from refreshing until the growth sequence allows it, so that a change
        // of data doesn't show a grown animal ahead of its animation.
        _mapView.DisallowRefreshForAnimalSlots(chosen);
        // These three locks are lifted in the callback that ShowOutcome gives to
        // PlayAnimForGrowth.
        _habitatView.DisableClickableButtons();
        _habitatView.DisableScrolling();
        _habitatView.DisableAllSlotButtons();
        var food = chosen.ConvertAll<IAnimalSanctuaryFeedModel>(static animal => new AnimalSanctuaryFeedModel { animalId = animal.AnimalId });
        IsServing = true;
        _manager.FeedAnimal(_manager.GetSanctuary()?.SanctuaryId, food, (sanctuary, success) =>
        {
            // Cleared before the callback, so that whoever is called already finds the meal over.
            IsServing = false;
            onServerResponseOrCancelled?.Invoke();
            // The view may have been destroyed during the wait; the caller is told all the same,
            // but nothing is shown.
            if (_view.Exists())
                ShowOutcome(chosen, sanctuary, success, wasFeedingTime);
        });
    }

    private void ShowOutcome(List<IAnimalSanctuaryAnimalModel> fed, IAnimalSanctuaryModel? sanctuary, bool success, bool wasFeedingTime)
    {
        // The list holds the models from before the meal, and Now looks up the current ones by id.
        // The comparison works as long as the manager hands out new models and doesn't change the
        // old ones. An animal that went up an age and became ready at once is left out here and
        // shows up in the ready list.
        var grown = Now(fed, static (before, now) => !now.ReadyToRelease && before.Age < now.Age);
        // A failed request skips hearts, badges and reports, but still goes on to the guide and
        // the growth sequence, since that is the way to the unlocking.
        if (success)
        {
            if (sanctuary?.Habitats.GetValueOrDefault(_habitatType) is { } habitat)
                _badge.SetAnimalStatesSeen(habitat.Animals);
            foreach (var animal in fed)
                ShowMeal(animal, grown.Exists(one => one.AnimalId == animal.AnimalId));
            foreach (var animal in grown)
                animal.ReportTo(_analytics.AnimalGrewUp, _manager);
        }
        // The rest waits for the guide's callback. The ready animals are looked up inside it, so
        // they reflect the data at that moment.
        new AnimalSanctuaryFeedingTimeOngoingFtueHandler(_mapView, _ftue, _manager, _habitatStateInputMgr).TryHandle(null, () =>
        {
            var ready = Now(fed, static (before, now) => !before.ReadyToRelease && now.ReadyToRelease);
            foreach (var animal in ready)
                animal.ReportTo(_analytics.AnimalGrewUp, _manager, "ready_to_release");
            PlayAnimForGrowth(grown, ready, () =>
            {
                _habitatView.EnableScrolling();
                _habitatView.EnableClickableButtons();
                // During feeding time animals are clicked directly and the slot buttons stay off;
                // otherwise the slot buttons that Send disabled come back.
                if (wasFeedingTime)
                    _mapView.EnableClickableAnimals();
                else
                    _habitatView.EnableAllSlotButtons();
            });
        });
    }

    /// <summary>Those of whom something is true now that they were fed.</summary>
    private List<IAnimalSanctuaryAnimalModel> Now(List<IAnimalSanctuaryAnimalModel> fed, Func<IAnimalSanctuaryAnimalModel, IAnimalSanctuaryAnimalModel, bool> test) =>
        [.. fed.Select(before => (Before: before, Now: _manager.GetAnimal(_habitatType, before.AnimalId))).Where(pair => pair.Now != null && test(pair.Before, pair.Now))
            .Select(static pair => pair.Now!)];

    /// <summary>Who grows has no time to chew.</summary>
    private void ShowMeal(IAnimalSanctuaryAnimalModel animal, bool hasGrown)
    {
        if (SlotOf(animal) is not { } slot)
            return;
        slot.CreateFeedingFeedbackView();
        // A grown animal gets the hearts only. Its new state is left to the growth animation, and
        // the slot isn't set up with the old model.
        if (hasGrown)
            return;
        slot.InitState(animal, AnimalCharacterState.Default);
        _animalStateHandler.TriggerOnFedState(animal.AnimalId);
    }
}
