/// <summary>
/// Turns requests for an animal's state into animation and sound on one view. Requests arrive as
/// events of the shared IAnimalStateHandler and carry an animal id; Enter drops those meant for
/// other animals and passes the rest to ChangeState. ChangeState looks the state up among the infos
/// that the view supplies and plays what it finds. It can also be called directly, as
/// AnimalStateView does for the initial state, and then no id is checked.
/// </summary>
public interface IAnimalStateController
{
    string HabitatType { get; }

    /// <param name="animationCompleteCallback">Only told of the end of what plays once.</param>
    void ChangeState(AnimalCharacterState state, Action? animationCompleteCallback);
}

/// <summary>Lets one picture of an animal do what is asked of that animal.</summary>
public sealed class AnimalStateController : BaseCharacterStateController<IAnimalStateView>, IAnimalStateController
{
    private readonly IAnimalStateHandler _animalStateHandler;
    private readonly IAnimalSanctuaryAnimalModel? _model;
    /// <summary>
    /// One info per state, built once in the constructor; infos changed in the view later are not
    /// seen.
    /// </summary>
    private readonly Dictionary<AnimalCharacterState, AnimalCharacterStateInfo> _animDictionary;
    private AnimalCharacterState _currentState;

    public AnimalStateController(IAnimalStateView view, IAnimalStateHandler animalStateHandler, IUpdateMgrService updateMgr, ICustomLogger logger,
        IAnimalSanctuaryAnimalModel? model) : base(view, updateMgr, logger)
    {
        (_animalStateHandler, _model) = (animalStateHandler, model);
        // ToDictionary throws if the view lists the same state twice. The fields are filled before
        // RegisterView, so whatever registering calls in this class finds them ready.
        _animDictionary = view.CharacterStateInfos.ToDictionary(static info => info.State);
        RegisterView(view);
    }

    public string HabitatType => _view!.CharacterId;

    public void ChangeState(AnimalCharacterState state, Action? animationCompleteCallback)
    {
        // A view need not know each state: an unlisted one is ignored, the animal goes on as
        // before, and the callback is not called.
        if (!_animDictionary.TryGetValue(state, out var info))
            return;
        _currentState = state;
        // An info without animations works through animator conditions instead. Animation and
        // sound are requested in both cases.
        if (info.Animations.Count == 0)
            SetAnimationConditions(info.Conditions);
        PlayAnimation(info, animationCompleteCallback);
        PlaySfx(info);
    }

    public override void ResetCharacter()
    {
        base.ResetCharacter();
        // Set directly and not through ChangeState, so no animation or sound for Default is
        // started here.
        _currentState = AnimalCharacterState.Default;
    }

    /// <summary>
    /// Must mirror RemoveEventListeners line by line. A handler added here but not removed there
    /// would keep this controller referenced by the shared handler and reacting after its view is
    /// gone.
    /// </summary>
    protected override void AddEventListeners()
    {
        _animalStateHandler.HabitatIdle += OnHabitatIdle;
        _animalStateHandler.OnFed += OnFed;
        _animalStateHandler.OnGrow += OnGrow;
        _animalStateHandler.OnJustGrew += OnJustGrew;
        _animalStateHandler.OnRarityReveal += OnRarityReveal;
        _animalStateHandler.OnHighlighted += OnHighlighted;
        _animalStateHandler.OnStatsInfoPopup += OnStatsInfoPopup;
        _animalStateHandler.OnRescued += OnRescued;
        _animalStateHandler.OnNamingAnimal += OnNamingAnimal;
        _animalStateHandler.OnNamingAnimalConfirm += OnNamingAnimalConfirm;
        _animalStateHandler.OnReadyForReturn += OnReadyForReturn;
        _animalStateHandler.OnReturnPopup += OnReturnPopup;
        _animalStateHandler.OnReleased += OnReleased;
    }

    protected override void RemoveEventListeners()
    {
        // Named methods matter here: removal finds the handler by target and method, which a
        // freshly written lambda would not match.
        _animalStateHandler.HabitatIdle -= OnHabitatIdle;
        _animalStateHandler.OnFed -= OnFed;
        _animalStateHandler.OnGrow -= OnGrow;
        _animalStateHandler.OnJustGrew -= OnJustGrew;
        _animalStateHandler.OnRarityReveal -= OnRarityReveal;
        _animalStateHandler.OnHighlighted -= OnHighlighted;
        _animalStateHandler.OnStatsInfoPopup -= OnStatsInfoPopup;
        _animalStateHandler.OnRescued -= OnRescued;
        _animalStateHandler.OnNamingAnimal -= OnNamingAnimal;
        _animalStateHandler.OnNamingAnimalConfirm -= OnNamingAnimalConfirm;
        _animalStateHandler.OnReadyForReturn -= OnReadyForReturn;
        _animalStateHandler.OnReturnPopup -= OnReturnPopup;
        _animalStateHandler.OnReleased -= OnReleased;
    }

    private void OnHabitatIdle(string animalId) => Enter(AnimalCharacterState.HabitatIdle, animalId);

    /// <summary>
    /// Feeding is the one request that leads on by itself: when its animation ends, the animal goes
    /// to HabitatIdle. The others stay until the next request.
    /// </summary>
    private void OnFed(string animalId) => Enter(AnimalCharacterState.OnFed, animalId, () => OnHabitatIdle(animalId));

    private void OnGrow(string animalId) => Enter(AnimalCharacterState.OnGrow, animalId);

    private void OnJustGrew(string animalId) => Enter(AnimalCharacterState.OnJustGrew, animalId);

    private void OnRarityReveal(string animalId) => Enter(AnimalCharacterState.OnRarityReveal, animalId);

    private void OnHighlighted(string animalId) => Enter(AnimalCharacterState.OnHighlighted, animalId);

    private void OnStatsInfoPopup(string animalId) => Enter(AnimalCharacterState.OnStatsInfoPopup, animalId);

    private void OnRescued(string animalId) => Enter(AnimalCharacterState.OnRescued, animalId);

    private void OnNamingAnimal(string animalId) => Enter(AnimalCharacterState.OnNamingAnimal, animalId);

    private void OnNamingAnimalConfirm(string animalId) => Enter(AnimalCharacterState.OnNamingAnimalConfirm, animalId);

    private void OnReadyForReturn(string animalId) => Enter(AnimalCharacterState.OnReadyForReturn, animalId);

    private void OnReturnPopup(string animalId) => Enter(AnimalCharacterState.OnReturnPopup, animalId);

    private void OnReleased(string animalId) => Enter(AnimalCharacterState.OnReleased, animalId);

    private void Enter(AnimalCharacterState state, string animalId, Action? animationCompleteCallback = null)
    {
        // The handler calls the controllers of all animals, so a request for "a7" reaches the one
        // for "a8" too and ends here. A controller without a model matches no real id.
        if (_model?.AnimalId == animalId)
            ChangeState(state, animationCompleteCallback);
    }
}
