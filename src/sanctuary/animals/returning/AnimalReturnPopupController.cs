/*
 * Handles the choice between keeping an animal and releasing it. Init locks the map and fills the
 * popup. Keeping unlocks the map, closes the popup and reports the cancellation; releasing needs a
 * network connection and asks the manager to release the animal. When that succeeds, the callback
 * builds the parameters for the farewell screen, starts the transition there, closes the popup and
 * syncs player and inventory. Both clicks rely on the model and map view that Init stored.
 */
using System.Collections;
using State = GameStateMachine.State;

public interface IAnimalReturnPopupController
{
    void Init(IAnimalSanctuaryAnimalModel? model, IAnimalHabitatMapView? mapView);

    void OnClickKeepAnimal();

    void OnClickRelease();
}

/// <inheritdoc cref="AnimalReturnPopupView"/>
public sealed class AnimalReturnPopupController(IGameStateMachine _gameState, IAnimalSanctuaryManager _manager, IAnimalReturnPopupView _view,
    IAnimalStateHandler _animalStateHandler, ITextWrapper _text, IAnimalSanctuaryUtils _utils, IPlayerNetwork _playerNetwork, IStoreInventory _inventory,
    IUpdateMgrService _updateMgr, IAnimalSanctuaryAnalytics _analytics, ICustomLogger _logger) : IAnimalReturnPopupController
{
    private const float CLOUD_TRANSITION_IN_DELAY = 0.5f;
    private const float ReleasePause = 5;
    private const string Source = "ANIMAL_SANCTUARY";

    /// <summary>
    /// Holds back repeated presses of the release button, so one decision does not send several
    /// requests in a row.
    /// </summary>
    private readonly ClickPause releases = new(_updateMgr, ReleasePause);
    private IAnimalSanctuaryAnimalModel? _model;
    private IAnimalHabitatMapView? _mapView;

    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalHabitatMapView? mapView)
    {
        if (model == null || mapView == null)
        {
            _logger.ErrorLog($"AnimalReturnPopupController.Init() - {(model == null ? "model" : "mapView")} is null");
            return;
        }
        (_model, _mapView) = (model, mapView);
        _utils.TryHideClubChat();
        mapView.DisableClickableAnimals();
        mapView.DisableClickableDecos();
        _view.SetAnimalName(model.AnimalName);
        _view.SetAnimalRarity(_text.TranslateIfContains($"as_rarity_{model.AnimalRarity}", []));
        _view.SetAnimalGenderIcon(model.Gender);
        _manager.GetAnimalPrefab(model, prefab =>
        {
            if (!_view.Exists())
                return;
            _view.SetAnimalObject(model, prefab);
            _animalStateHandler.TriggerOnReturnPopupState(model.AnimalId);
        });
    }

    public void OnClickKeepAnimal()
    {
        GiveInputBack();
        Close();
        _model?.ReportTo(_analytics.ReturnToWildCanceled, _manager);
    }

    public void OnClickRelease()
    {
        if (_model == null || !releases.TryClick())
            return;
        GiveInputBack();
        if (!_utils.IsNetworkStatusOnline())
        {
            _utils.ShowAlert("error", "as_network_error", null);
            Close();
            return;
        }
        Release(_model);
        _model.ReportTo(_analytics.ReturnToWildConfirmed, _manager);
    }

    private void GiveInputBack()
    {
        _mapView?.EnableClickableAnimals();
        _mapView?.EnableClickableDecos();
    }

    private void Close()
    {
        _utils.TryShowClubChatTray();
        // Close can also run from the release callback, when the view may already be gone.
        if (_view.Exists())
            _view.Close();
    }

    private void Release(IAnimalSanctuaryAnimalModel animal)
    {
        var type = animal.HabitatType;
        // Read before the request, because afterwards the manager reports the new values. If an
        // animal lifts the habitat from level 3 to 4, the farewell gets 3 as the level before and
        // 4 as the level after; without a habitat the level counts as 1.
        var (levelBefore, progressBefore) = (_manager.GetHabitat(type)?.HabitatLevel ?? 1, _manager.GetHabitatLevelProgress(type));
        if (_manager.GetSanctuary() is not { } sanctuary)
            return;
        _manager.ReleaseAnimal(sanctuary.SanctuaryId, animal.HabitatId, animal.AnimalId, (answer, success) =>
        {
            if (!success)
            {
                // No answer at all counts as a network error; an answer without success gets the
                // message for a failed release. The popup stays open in both cases.
                _utils.ShowAlert("error", answer == null ? "as_network_error" : "as_failed_to_release_animal", null);
                HOKU.Error("AnimalReturnController.ReleaseAnimal, failed to release animal", HOKU.Topic.ANIMAL_SANCTUARY, type, animal.AnimalId);
                return;
            }
            var habitat = _manager.GetHabitat(type);
            // The coins are read here, ahead of the sync below, so the farewell screen can start
            // from the old balance. The casts need the concrete AnimalSanctuaryAnimalModel;
            // another implementation of the interface would throw.
            var farewell = new AnimalHabitatToReturnScreenParams((AnimalSanctuaryAnimalModel)((AnimalSanctuaryAnimalModel)animal).Clone(), levelBefore,
                habitat?.HabitatLevel ?? levelBefore, progressBefore, _manager.GetHabitatLevelProgress(type), habitat?.DisplayRewards,
                PlayerData.GetPlayerData().GetCoins());
            // Started without an owning object, since the popup is closed right after this but the
            // transition must go on.
            _updateMgr.StartSequence(DoGoToFarewell(farewell));
            Close();
            // The backend has paid; the game only has to hear of it.
            _playerNetwork.GetAndHandleErrorDialog(Source, null, false);
            _inventory.SyncInventoryAndHandleErrorDialog(Source, null);
        });
    }

    private IEnumerator DoGoToFarewell(IAnimalHabitatToReturnScreenParams farewell)
    {
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        // Gives the clouds time to cover the habitat before the state changes behind them.
        yield return CLOUD_TRANSITION_IN_DELAY;
        _gameState.TransitionState(State.AnimalHabitat, State.AnimalReturn, static () => TransitionManager.TransitionOut(0), farewell);
    }
}
