using System.Collections;
using MissionState = AnimalSanctuaryManager.MissionState;

/// <inheritdoc cref="IAnimalSanctuaryRescueHudView"/>
public sealed partial class AnimalSanctuaryRescueHudController(IAnimalSanctuaryManager _manager, IAnimalSanctuaryIAPService _iap,
    IAnimalStateHandler _animalStateHandler, IAnimalSanctuaryMainController _sanctuaryMainController, IAnimalSanctuaryAnalytics _analytics,
    IAnimalSanctuaryUtils _utils, IAnimalSanctuaryFTUEService _ftue, IUpdateMgrService _updateMgr, ITimeUtils _timeUtils, ITextWrapper _text,
    ICustomLogger _logger)
    : MonobehaviorViewController<IAnimalSanctuaryRescueHudView>, IAnimalSanctuaryRescueHudController
{
    private const float ClickDelay = 1;
    private const float Tick = 1;

    private readonly ClickPause clicks = new(_updateMgr, ClickDelay);
    private CoroutineHandle? _rescueTimerCoro;
    private bool _ftueOn;
    private bool _freeAnimal;
    private int _purchasePriceInCents;

    /// <summary>The search whose end was celebrated, whether the backend has heard of it or not.</summary>
    private string? celebratedMission;

    /// <summary>The guide has made a present of it, and it isn't here yet.</summary>
    private bool IsFirstAnimal => _manager.GetTotalAnimals() == 0 && _ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_PURCHASE_FREE)
        && !_ftue.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL);

    public void ToggleVisibility(bool isVisible)
    {
        _view?.ToggleVisibility(isVisible);
        // Whatever was hidden shows the price again.
        if (isVisible && _freeAnimal)
            ForceFreeAnimal();
    }

    public void ForceFreeAnimal()
    {
        _freeAnimal = true;
        _view?.PlayFreeAnimalAnimation();
    }

    public bool IsWelcomeViewActive() => _view?.IsWelcomeViewActive() == true;

    public void IgnorePurchase() => _ftueOn = true;

    public void ResumePurchase() => _ftueOn = false;

    public void ToggleButtons(bool isInteractable) => _view?.ToggleButtons(isInteractable);

    protected override void ViewRegistered() => _manager.OnDataChanged += Refresh;

    protected override void ViewDestroyed()
    {
        _manager.OnDataChanged -= Refresh;
        StopTimer();
    }

    private void StopTimer()
    {
        _rescueTimerCoro?.StopIncludingAllWaitHandles();
        _rescueTimerCoro = null;
    }

    private bool DemandConnection()
    {
        if (_utils.IsNetworkStatusOnline())
            return true;
        _sanctuaryMainController.ShowNetworkStatusAlertAndExit();
        return false;
    }

    private void Refresh()
    {
        StopTimer();
        if (!_view.Exists() || !DemandConnection() || _manager.GetSanctuary() is not { } sanctuary)
            return;
        var (state, mission) = (_manager.GetMissionState(), _manager.GetRescueMission());
        // Who has waited for his present pays for the next search.
        _freeAnimal &= state == MissionState.RescueInProgress;
        if (mission == null)
            _view.SetResources(sanctuary.RescueResources, sanctuary.Inventory);
        switch (state)
        {
            case MissionState.CollectingResources:
                _view.EnableCollectingResourcesGrp();
                Describe("as_collect_resources");
                break;
            case MissionState.ReadyToRescue:
                _view.EnableResourcesReadyGrp();
                break;
            case MissionState.RescueInProgress:
                _view.EnableRescueGrp();
                if (!_freeAnimal && IsFirstAnimal)
                    ForceFreeAnimal();
                _updateMgr.StartSequence(DoSetRescuePrice(mission!.ProductId));
                _rescueTimerCoro = _updateMgr.StartSequence(DoRescueTimer());
                break;
            case MissionState.ReadyToAdoptAnimal when mission!.SeenRescuePopup || mission.MissionId == celebratedMission:
                _view.EnableWelcomeAnimalButtonGrp();
                break;
            case MissionState.ReadyToAdoptAnimal:
                _sanctuaryMainController.ToggleMainHudVisibility(false);
                Celebrate(mission!);
                break;
            case MissionState.MaxAnimalsReached:
                _view.EnableMaxAnimalsGrp();
                Describe(_manager.GetMaxLevelHabitatsReached() ? "as_max_level_and_animals_reached" : "as_max_animals_reached");
                break;
        }
    }

    private void Describe(string key) => _view!.SetDescText(_text.TranslateIfContains(key, []));

    private void Celebrate(IAnimalSanctuaryRescueMissionModel mission)
    {
        if (mission.Animal is not { } animal)
            return;
        _manager.GetAnimalPrefab(animal, prefab =>
        {
            if (!_view.Exists() || _manager.GetRescueMission() is not { SeenRescuePopup: false } current || current.MissionId == celebratedMission)
                return;
            celebratedMission = current.MissionId;
            if (prefab.Exists())
            {
                _view.SetCelebrationAnimalObject(animal, prefab);
                _animalStateHandler.TriggerOnRescuedState(animal.AnimalId);
            }
            _view.EnableNewAnimalGrp();
            _manager.SetSeenRescueAnimalPopup(_manager.GetSanctuary()!.SanctuaryId, current.MissionId, true, (_, _) => Refresh());
        });
    }

    private IEnumerator DoRescueTimer()
    {
        while (_manager.GetRescueMissionTimeLeft() is var left && left > TimeSpan.Zero)
        {
            _view!.SetRescueTimeLeft(left.TotalSeconds < 1 ? "" : _timeUtils.GetTimeString_V2_Localized(left));
            yield return Tick;
        }
        _manager.LoadAnimalSanctuary("AnimalSanctuaryRescueHudController.DoRescueTimer()", (_, _) =>
        {
            if (!_view.Exists())
                return;
            _view.SkipToWelcomeAnimalFtue();
            Refresh();
        });
    }

    private IEnumerator DoSetRescuePrice(string productId)
    {
        while (!IAPProducts.CanGetProduct)
            yield return null;
        var product = IAPProducts.GetProduct(productId);
        if (product == null)
            _logger.ErrorLog("AnimalSanctuaryRescueHudController.DoSetRescuePrice No price found matching product ID " + productId);
        else
            _purchasePriceInCents = product.PriceInCents;
        if (_view.Exists())
            _view.SetRescuePrice(product?.DisplayPrice ?? "N/A");
    }
}
