/// <summary>An animal as it stands in a habitat or on one of the screens.</summary>
public class AnimalView : AnimalHabitat3DClickableView
{
    public Transform? animalNamePlateLocator;

    private IAnimalStateView? _stateView;
    private IAnimalSlotController? _slot;
    private IAnimalSanctuaryAnimalModel? _model;
    private AnimalNamePlateView? _namePlateView;

    /// <summary>
    /// Call this before CreateAnimalNamePlate, which hands on the slot and model stored here.
    /// </summary>
    public void Init(IAnimalSanctuaryAnimalModel model, IAnimalSlotController slot, Action<bool> onClickAnimal)
    {
        (_slot, _model, OnClick) = (slot, model, onClickAnimal);
        InitState(model, AnimalCharacterState.HabitatIdle);
    }

    /// <summary>
    /// Can be called without Init for an animal that needs no slot or click; the model then goes to
    /// the state view only and is not kept. Without an AnimalStateView the error is logged, but the
    /// blinking still starts.
    /// </summary>
    public void InitState(IAnimalSanctuaryAnimalModel model, AnimalCharacterState initialState)
    {
        _stateView ??= GetComponent<AnimalStateView>();
        if (_stateView == null)
            HOKU.Error("AnimalView.InitState() - state view is null", HOKU.Topic.ANIMAL_SANCTUARY);
        else
            _stateView.Init(model, initialState);
        // Animals that come together don't blink together.
        GetComponent<Animator>()?.Play("Blink", normalisedTime: Chance.Range(0f, 1f));
    }

    public void CreateAnimalNamePlate(AnimalNamePlateView template)
    {
        // The old plate goes first, so repeated calls don't leave several plates on one animal.
        Destroy(_namePlateView.OrNull()?.GameObject);
        _namePlateView = Instantiate(template, animalNamePlateLocator);
        _namePlateView.Init(_model, _slot);
    }

    /// <summary>
    /// Does nothing while there is no plate.
    /// </summary>
    public void SetActiveNamePlateView(bool active)
    {
        if (active)
            _namePlateView.OrNull()?.Show();
        else
            _namePlateView.OrNull()?.Hide();
    }

    /// <summary>
    /// Null until CreateAnimalNamePlate has run.
    /// </summary>
    public AnimalNamePlateView? GetNamePlateView() => _namePlateView;
}
