public interface IAnimalNamePlateView
{
    void SetName(string name);

    void EnableReadyToReleaseCrown(bool enable);

    void SetHappinessBar(IAnimalSanctuaryAnimalModel model);

    void ShowFeedCooldown();

    void HideFeedCooldown();

    void SetCooldownText(string timer);

    void Refresh();

    void ToggleNamePlateButtonInteractable(bool isInteractable);
}

/// <summary>Floats above an animal: its name, its mood, and when it will be hungry again. Tapping it is like tapping the animal.</summary>
public class AnimalNamePlateView : Component, IAnimalNamePlateView
{
    public Label? animalName;

    /// <summary>One more for each step of happiness.</summary>
    public GameObject[] happinessBars = [];
    public Label? cooldownMessageText;
    public GameObject? readyToReleaseCrown;
    public BetterButton? namePlateButton;

    private AnimalNamePlateController? _controller;

    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slotController) => _controller?.Init(model, slotController);

    public void Show() => GameObject.SetActive(true);

    public void Hide() => GameObject.SetActive(false);

    public void OnNamePlateButtonClicked() => _controller?.OnNamePlateButtonClicked();

    public void SetName(string name) => animalName.OrNull()?.Text = name;

    public void EnableReadyToReleaseCrown(bool enable) => readyToReleaseCrown.OrNull()?.SetActive(enable);

    public void SetHappinessBar(IAnimalSanctuaryAnimalModel model)
    {
        for (var i = 0; i < happinessBars.Length; i++)
            happinessBars[i].SetActive(i <= (int)model.Happiness);
    }

    public void ShowFeedCooldown() => cooldownMessageText.OrNull()?.GameObject.SetActive(true);

    public void HideFeedCooldown() => cooldownMessageText.OrNull()?.GameObject.SetActive(false);

    public void SetCooldownText(string timer) => cooldownMessageText.OrNull()?.Text = timer;

    public void Refresh() => _controller?.Refresh();

    public void ToggleNamePlateButtonInteractable(bool isInteractable) => namePlateButton.OrNull()?.Interactable = isInteractable;

    protected override void OnCreated()
    {
        _controller = Services.Make<AnimalNamePlateController>(this);
    }

    protected override void OnEnabled() => _controller?.OnEnabled();

    protected override void OnDisabled() => _controller?.OnDisabled();

    protected override void OnDestroyed() => _controller?.OnDestroyed();
}
