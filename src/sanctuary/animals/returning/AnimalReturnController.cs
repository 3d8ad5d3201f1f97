/*
 * Leads the player through the farewell to a released animal and back to the habitat. Init shows
 * the animal and the level from before the release; ShowRewards brings up the reward tiles.
 * OnClickClose then starts a chain of steps, each begun when the last is done: the badge particles
 * fly to the level meter, the view animates the tiles, OnRewardsFlyComplete runs the meter up, the
 * claim centre shows the rewards and ReturnToHabitat changes the state. OnClickClose and
 * OnExitClicked share the flag isLeaving, so just one of them starts the way out.
 */
using System.Globalization;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;
using State = GameStateMachine.State;

/// <summary>The rewards are paid when the screen opens; it only shows them.</summary>
public sealed class AnimalReturnController(IAnimalSanctuaryManager _manager, IAnimalStateHandler _animalStateHandler, IAnimalSanctuaryAnalytics _analytics,
    IRewardCfgDB _rewardCfgDb, IRewardClaimCenter _rewardClaimCenter, IUpdateMgrService updateMgr, IGameStateMachine _gameState, ITextWrapper _text,
    ICustomLogger _logger, IUiFullScreenManager uiPerformanceManager, IHardwareEventUtils hardwareUtils)
    : FullScreenViewController<IAnimalReturnView>(uiPerformanceManager, hardwareUtils)
{
    private const string ANIMAL_SANCTUARY_REWARD_SOURCE = "AnimalSanctuary";
    private const string ANIMAL_SANCTUARY_REWARD_SOURCE_TYPE = "Return";

    /// <summary>Seconds for which the gifts can be seen at least. Their button comes where the one for the farewell was.</summary>
    private const float LookAtGifts = 0.75f;

    private readonly List<GameObject> _rewardObjects = [];
    private readonly ClickPause gifts = new(updateMgr, LookAtGifts);
    private IAnimalHabitatToReturnScreenParams? _data;
    private bool isLeaving;

    private string ChestId => _data?.DisplayRewards?.ChestId ?? "";

    /// <summary>
    /// Needs _data, so it may be read only after Init got its parameters.
    /// </summary>
    private int Experience => _manager.GetAnimalXpByRarity(_data!.AnimalModel.HabitatType, _data.AnimalModel.AnimalRarity);

    public void Init(IAnimalHabitatToReturnScreenParams? data)
    {
        _data = data;
        if (data == null || _view == null)
        {
            _logger.ErrorLog($"AnimalReturnController.Init() - {(data == null ? nameof(IAnimalHabitatToReturnScreenParams) : "view")} is null");
            return;
        }
        var animal = data.AnimalModel;
        // The meter starts from the old values; the gain is animated only in OnRewardsFlyComplete.
        _view.SetLevelProgress(data.HabitatLevelBefore, data.HabitatProgressBeforeRelease);
        _view.SetAnimalRarity(_text.TranslateIfContains($"as_rarity_{animal.AnimalRarity}", []));
        _view.SetAnimalName(_text.TranslateIfContains("as_you_set_animal_free", [animal.AnimalName]));
        _manager.GetAnimalPrefab(animal, prefab =>
        {
            // The view may be closed before the prefab comes.
            if (!_view.Exists())
                return;
            _view.SetAnimalObject(animal, prefab);
            _animalStateHandler.TriggerOnReleasedState(animal.AnimalId);
        });
    }

    public void ShowRewards()
    {
        if (_view == null || _data == null)
        {
            _logger.ErrorLog("AnimalReturnController.ShowRewards() - view is null");
            return;
        }
        // The result is ignored: this call only starts the pause, so that OnClickClose refuses a
        // press in the next 0.75 seconds, such as the second half of a double click.
        gifts.TryClick();
        _view.ToggleShowRewardButtonGroupVisibility(false);
        _view.ToggleReturnDecoGroupVisibility(true);
        _view.ToggleReturnRewardsGroupVisibility(true);
        // AnimateRewardScreen gets this list later, so it must hold just the tiles made now.
        _rewardObjects.Clear();
        foreach (var reward in _rewardCfgDb.GetIRewards(ChestId, true))
            if (_view.CreateAndGetRewardView(reward) is { } tile)
                _rewardObjects.Add(tile);
        _view.SetXpBadgeText("+" + Experience.ToString(CultureInfo.InvariantCulture));
        _analytics.ConfirmAnimalReturnRewards(_data.AnimalModel.HabitatType, ChestId, _data.AnimalModel.AnimalId);
    }

    public void OnClickClose()
    {
        if (_view == null || _data == null)
        {
            _logger.ErrorLog("AnimalReturnController.OnClickClose() - view is null");
            return;
        }
        if (isLeaving || !gifts.TryClick())
            return;
        isLeaving = true;
        // The time of the curve's last key is also the length of the flight: a curve with keys at
        // 0 and 1 gives 1.
        var curve = _view.XpBadgeParticlesAnimationCurve;
        Tween.MoveTo(_view.XpBadgeParticles, _view.HabitatLevelMeter.ParticleslevelUpLocator!, curve.Keys[^1].Time).With(curve)
            .Then(() => _view.AnimateRewardScreen(_rewardObjects));
        _analytics.CollectAnimalReturnRewards(_data.AnimalModel.HabitatType, ChestId, _data.AnimalModel.AnimalId, Experience);
    }

    public void OnRewardsFlyComplete()
    {
        _view!.ToggleExitButtonVisibility(false);
        _view.SetLevelProgressWithAnim(_data!.HabitatProgressBeforeRelease, _data.HabitatProgressAfterRelease, _data.HabitatLevelBefore, _data.HabitatLevelAfter,
            OnXpProgressAnimComplete);
    }

    /// <summary>Back leads to the other animals. The gifts lead there, too, once they fly.</summary>
    protected override void OnExitClicked()
    {
        // Once the particles are on their way the chain ends in ReturnToHabitat by itself; leaving
        // here as well would start the transition twice.
        if (isLeaving)
            return;
        isLeaving = true;
        ReturnToHabitat();
    }

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>
    /// The view may have gone by the time the gifts are to be counted, hence the null-conditional
    /// call.
    /// </summary>
    private void OnXpProgressAnimComplete() => _rewardClaimCenter.ShowRewardsSequenceWithoutClaim(ChestId, ANIMAL_SANCTUARY_REWARD_SOURCE,
        ANIMAL_SANCTUARY_REWARD_SOURCE_TYPE, ReturnToHabitat, () => _view?.CountGifts());

    private void ReturnToHabitat()
    {
        var type = _data!.AnimalModel.HabitatType;
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        _gameState.TransitionState(State.AnimalReturn, State.AnimalHabitat, static () => TransitionManager.TransitionOut(0), type);
        // The visit is reported only if the habitat is found; the transition goes ahead either
        // way.
        if (_manager.GetHabitat(type) is { } habitat)
            _analytics.EnterAnimalHabitat(_manager.GetInventory(nameof(InventoryType.paws)), _manager.GetInventory(nameof(InventoryType.kibbles)), type,
                habitat.HabitatLevel, habitat.Animals.Count, "Return");
    }
}
