/*
 * Runs the screen for an animal that is ready to go back to the wild. StartSequence locks clicks
 * on the map, fills the view, requests the animal's prefab and plays the show clip; OnClickClose
 * unlocks the map, plays the hide clip and starts DoFinish, which calls the stored callback and
 * destroys the view. The map and the feeding flag are kept between the two calls, so StartSequence
 * has to come first.
 */
using System.Collections;

public interface IAnimalReadyForReturnController
{
    void StartSequence(IAnimalHabitatMapView? mapView, IAnimalSanctuaryAnimalModel? model, bool feedingViewWasActive, Action? onFinish);

    void OnClickClose();
}

/// <inheritdoc cref="AnimalReadyForReturnView"/>
public sealed class AnimalReadyForReturnController(IAnimalReadyForReturnView _view, IAnimalSanctuaryManager _manager, IAnimalStateHandler _animalStateHandler,
    IUpdateMgrService _updateMgr, ITextWrapper _text, IAnimalSanctuaryUtils _utils, ICustomLogger _logger) : IAnimalReadyForReturnController
{
    private const string ANIM_SHOW = "Show";
    private const string ANIM_HIDE = "Hide";
    private const float HideTime = 2;

    private IAnimalHabitatMapView? _mapView;
    private Action? _onFinishCallback;
    private CoroutineHandle? _checkAnimCoro;
    private bool _feedingViewWasActive;

    public void StartSequence(IAnimalHabitatMapView? mapView, IAnimalSanctuaryAnimalModel? model, bool feedingViewWasActive, Action? onFinish)
    {
        _onFinishCallback = onFinish;
        if (mapView == null || model == null)
        {
            // Even on failure the callback runs, so whoever waits for the end of the sequence can
            // go on; the map has not been locked yet and needs no undoing.
            _logger.ErrorLog($"AnimalReadyForReturnController.StartSequence() - {(mapView == null ? "mapView" : "model")} is null");
            onFinish?.Invoke();
            _view.DestroyView();
            return;
        }
        (_feedingViewWasActive, _mapView) = (feedingViewWasActive, mapView);
        mapView.DisableClickableAnimals();
        mapView.DisableClickableDecos();
        _utils.TryHideClubChat();
        _view.SetRarity(_text.TranslateIfContains($"as_rarity_{model.AnimalRarity}", []));
        _view.SetAnimalName(model.AnimalName);
        _view.SetAnimalGender(model.Gender);
        _manager.GetAnimalPrefab(model, prefab =>
        {
            // The prefab arrives through a callback, by which time the view may be gone; then
            // nothing is created and no state is triggered.
            if (!prefab.Exists())
                _logger.ErrorLog("AnimalReadyForReturnController.CreateGrownUpAnimal: cannot get animalPrefab");
            else if (_view.Exists())
            {
                _view.CreateAnimalObject(model, prefab);
                _animalStateHandler.TriggerOnReadyForReturnState(model.AnimalId);
            }
        });
        _view.PlayClipAnimation(ANIM_SHOW);
    }

    public void OnClickClose()
    {
        _mapView?.EnableClickableAnimals();
        // If the feeding view was open before, the decorations stay locked; only the animals
        // become clickable again.
        if (_feedingViewWasActive)
            _mapView?.DisableClickableDecos();
        else
            _mapView?.EnableClickableDecos();
        _view.PlayClipAnimation(ANIM_HIDE);
        _utils.TryShowClubChatTray();
        _updateMgr.StartSequence(ref _checkAnimCoro, (_view as Component)?.GameObject, DoFinish());
    }

    private IEnumerator DoFinish()
    {
        // Leaves the hide clip time to play before the view goes.
        yield return HideTime;
        _onFinishCallback?.Invoke();
        _view.DestroyView();
    }
}
