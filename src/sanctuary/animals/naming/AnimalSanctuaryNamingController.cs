using System.Collections;
using Gender = AnimalSanctuaryAnimalModel.AnimalGender;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;
using State = GameStateMachine.State;

/// <inheritdoc cref="AnimalSanctuaryNamingView"/>
public sealed class AnimalSanctuaryNamingController(IAnimalSanctuaryNamingView _view, IAnimalSanctuaryManager _manager, IAnimalStateHandler _animalStateHandler,
    IAnimalSanctuaryMainController _sanctuaryMainController, IGameStateMachine _stateMachine, IAnimalSanctuaryUtils _utils, IAnimalSanctuaryAnalytics _analytics,
    ITextWrapper _text, IUpdateMgrService _updateMgr, ICustomLogger _logger) : IAnimalSanctuaryNamingController
{
    private const string ANALYTICS_SOURCE_TYPE = "map_screen";
    private const float PREVENT_SPAM_CLICK_DELAY = 1;
    private const float CLOUD_TRANSITION_DELAY = 1;

    private readonly ClickPause clicks = new(_updateMgr, PREVENT_SPAM_CLICK_DELAY);
    private IAnimalSanctuaryAnimalModel? _animal;

    public void Init(IAnimalSanctuaryAnimalModel? animal)
    {
        if (animal == null)
        {
            _logger.ErrorLog("AnimalSanctuaryNamingController.Init() - animal model is null");
            return;
        }
        _animal = animal;
        _sanctuaryMainController.ToggleMainUiInteractable(false);
        // What opens from there couldn't be closed by Escape.
        _sanctuaryMainController.ToggleMainHudVisibility(false);
        _view.SetGenderIcon(animal.Gender == Gender.male);
        _manager.GetAnimalPrefab(animal, prefab =>
        {
            if (!_view.Exists() || !prefab.Exists())
                return;
            _view.SetAnimalObject(animal, prefab);
            _animalStateHandler.TriggerOnNamingAnimalState(animal.AnimalId);
        });
    }

    public void OnClickSubmitName()
    {
        if (_animal == null || !clicks.TryClick())
            return;
        var name = _view.GetAnimalName();
        var isValid = _view.ValidateName(name);
        _analytics.ClickSubmitName(name, isValid);
        if (!isValid)
        {
            _utils.ShowAlert("change_name", "invalid_name", null);
            _view.ClearName();
            return;
        }
        _view.DisableNameInput();
        if (_manager.GetSanctuary() is { } sanctuary)
            _manager.SetAnimalName(sanctuary.SanctuaryId, _animal.AnimalId, name, (_, success) => OnNamed(name!, success));
    }

    public void OnClickRandomName()
    {
        if (_animal == null || AnimalNames.For(_animal.HabitatType, _animal.Gender) is not { Length: > 0 } names)
            return;
        var name = names[Chance.Range(0, names.Length)];
        _view.SetName(name);
        _analytics.ClickRandomizeName(name);
    }

    public void OnClickEditName()
    {
        if (!clicks.TryClick())
            return;
        _analytics.ClickNamingBar();
        _view.EnableNameInput();
    }

    public void OnClickToHabitat()
    {
        if (_animal == null || !clicks.TryClick())
            return;
        var type = _animal.HabitatType;
        _view.Hide();
        _updateMgr.StartSequence(DoGoToHabitat(type));
        if (_manager.GetHabitat(type) is { } habitat)
            _analytics.EnterAnimalHabitat(_manager.GetInventory(nameof(InventoryType.paws)), _manager.GetInventory(nameof(InventoryType.kibbles)), type,
                habitat.HabitatLevel, habitat.Animals.Count, ANALYTICS_SOURCE_TYPE);
    }

    public void OnHide()
    {
        _sanctuaryMainController.ToggleMainHudVisibility(true);
        _sanctuaryMainController.ToggleMainUiInteractable(true);
    }

    private void OnNamed(string name, bool success)
    {
        if (!_view.Exists())
            return;
        if (!success)
        {
            _utils.ShowAlert("error", "as_network_error", null);
            _view.EnableNameInput();
            return;
        }
        _view.ShowAnimalName(name);
        _view.SetHabitatButtonText(_text.TranslateIfContains("as_habitat_name", [_text.HabitatName(_animal!.HabitatType)]));
        _view.ShowCelebration();
        _animalStateHandler.TriggerOnNamingAnimalConfirmState(_animal.AnimalId);
    }

    private IEnumerator DoGoToHabitat(string habitatType)
    {
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        yield return CLOUD_TRANSITION_DELAY;
        _stateMachine.TransitionState(State.AnimalSanctuary, State.AnimalHabitat, static () => TransitionManager.TransitionOut(0), habitatType);
    }
}
