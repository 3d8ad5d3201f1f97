/*
 * Runs the popup in which an animal grows, from the first animation to the callback that lets the
 * caller go on. PlayGrowthAnimation locks the habitat's input, places the animal as it was and as
 * it is, and starts the animation. A younger animal's popup ends after a fixed time, an adult's
 * when the player closes it. Both ways go through DoFinish, and Clear cancels what is pending when
 * the view is destroyed.
 */
using System.Collections;
using Age = AnimalSanctuaryAnimalModel.AnimalAge;

public interface IAnimalSanctuaryAnimalGrowUpController
{
    void PlayGrowthAnimation(IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalSanctuaryAnimalModel model, bool feedingViewWasActive,
        Action? onFinish);

    void OnClickClose();

    void Clear();
}

/// <inheritdoc cref="AnimalSanctuaryAnimalGrowUpView"/>
public sealed class AnimalSanctuaryAnimalGrowUpController(IAnimalSanctuaryAnimalGrowUpView _view, IAnimalSanctuaryManager _manager,
    IAnimalStateHandler _animalStateHandler, ITextWrapper _text, IUpdateMgrService _updateMgr, ICustomLogger _logger) : IAnimalSanctuaryAnimalGrowUpController
{
    private const string ANIM_SHOW_RARITY = "ShowRarity";
    private const string ANIM_SHOW = "Show";
    private const string ANIM_HIDE = "Hide";
    /// <summary>
    /// Seconds that the popup stays when the animal isn't adult yet.
    /// </summary>
    private const float ShowTime = 3.5f;
    /// <summary>
    /// Seconds left for the hide animation before the popup is destroyed.
    /// </summary>
    private const float HideTime = 0.5f;

    private IAnimalHabitatView? _habitatView;
    private IAnimalHabitatMapView? _mapView;
    private Action? _onFinishCallback;
    private CoroutineHandle? _checkAnimCoro;
    private bool _feedingViewWasActive;

    public void PlayGrowthAnimation(IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalSanctuaryAnimalModel model,
        bool feedingViewWasActive, Action? onFinish)
    {
        (_mapView, _onFinishCallback, _habitatView, _feedingViewWasActive) = (mapView, onFinish, habitatView, feedingViewWasActive);
        mapView.DisableClickableAnimals();
        mapView.DisableClickableDecos();
        habitatView.DisableClickableButtons();
        // The rarity is revealed once the animal is adult; before that the label ends in question
        // marks.
        var isGrown = model.Age == Age.adult;
        _view.SetRarity(isGrown ? _text.TranslateIfContains($"as_rarity_{model.AnimalRarity}", []) : _text.TranslateIfContains("as_returnview_rarity", []) + " ????");
        Create(model, _view.OldAnimalLocator, "CreateGrownUpAnimal",
            isGrown ? _animalStateHandler.TriggerOnRarityRevealState : _animalStateHandler.TriggerOnJustGrewState);
        // The model already has its new age, so the younger look needs a copy that is one age
        // behind.
        Create(YoungCopy(model), _view.YoungAnimalLocator, "CreateYoungAnimal", _animalStateHandler.TriggerOnGrowState);
        _view.PlayAnimation(isGrown ? ANIM_SHOW_RARITY : ANIM_SHOW);
        // The rarity stays until the player has seen enough of it.
        if (!isGrown)
            FinishAfter(ShowTime);
    }

    public void OnClickClose()
    {
        // Comes first, so that a second click can't start the ending again.
        _view.ToggleCloseButtonInteractable(false);
        _mapView?.EnableClickableAnimals();
        _habitatView?.EnableClickableButtons();
        // During feeding time decos stay locked; they aren't part of it.
        if (!_feedingViewWasActive)
            _mapView?.EnableClickableDecos();
        _view.PlayAnimation(ANIM_HIDE);
        FinishAfter(HideTime);
    }

    /// <summary>
    /// Called when the view is destroyed. Dropping the callback and stopping the coroutine keeps a
    /// pending end from acting on a view that is gone.
    /// </summary>
    public void Clear()
    {
        _onFinishCallback = null;
        _checkAnimCoro?.StopIncludingAllWaitHandles();
        _checkAnimCoro = null;
    }

    /// <summary>
    /// Takes the age one value below the model's, so an adult yields the age just before adult. It
    /// needs a model that has grown at least once.
    /// </summary>
    private static AnimalSanctuaryAnimalModel YoungCopy(IAnimalSanctuaryAnimalModel model) => new()
    {
        adultRarity = model.AnimalRarity.ToString(), age = (model.Age - 1).ToString(), gender = model.Gender.ToString(), habitatType = model.HabitatType,
    };

    private void Create(IAnimalSanctuaryAnimalModel animal, Transform locator, string step, Action<string> trigger) => _manager.GetAnimalPrefab(animal, prefab =>
    {
        // The prefab may arrive after the popup was closed; then it is dropped.
        if (!_view.Exists())
            return;
        if (!prefab.Exists())
        {
            // A missing prefab is logged, and the popup runs on without that animal.
            _logger.ErrorLog($"AnimalSanctuaryAnimalGrowUpController.{step}: cannot get animalPrefab");
            return;
        }
        _view.CreateAnimalPrefab(animal, prefab, locator);
        // Comes after the animal was created, so that there is something to react to the trigger.
        trigger(animal.AnimalId);
    });

    private void FinishAfter(float seconds) => _updateMgr.StartSequence(ref _checkAnimCoro, DoFinish(seconds));

    private IEnumerator DoFinish(float seconds)
    {
        yield return seconds;
        _habitatView?.EnableClickableButtons();
        // Must come before DestroyView, because destroying the view leads to Clear, which drops
        // the callback.
        _onFinishCallback?.Invoke();
        _view.DestroyView();
    }
}
