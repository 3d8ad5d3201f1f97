/// <summary>A rescued animal gets its name.</summary>
public class AnimalSanctuaryNamingView : Component, IAnimalSanctuaryNamingView
{
    public Transform animalObjectRoot = null!;
    public Image? genderImage;

    [OptionalReference]
    public Image? genderImage2;
    public Sprite? maleIconSprite;
    public Sprite? femaleIconSprite;
    public BetterButton? randomNameButton;
    public InputField? inputName;
    public Animator? animator;
    public Label? animalName;
    public Label? buttonText;

    private IAnimalSanctuaryNamingController Controller => field ??= Services.Make<AnimalSanctuaryNamingController>(this);

    public void Init(IAnimalSanctuaryAnimalModel? animal) => Controller.Init(animal);

    public void OnClickToHabitat() => Controller.OnClickToHabitat();

    public void OnClickSubmitName() => Controller.OnClickSubmitName();

    public void OnClickEditName() => Controller.OnClickEditName();

    public void OnClickRandomName() => Controller.OnClickRandomName();

    public string? GetAnimalName() => inputName.OrNull()?.Text;

    public void ClearName() => SetName("");

    public void EnableNameInput()
    {
        randomNameButton.OrNull()?.Interactable = true;
        inputName.OrNull()?.Activate();
    }

    public void DisableNameInput()
    {
        inputName.OrNull()?.Deactivate();
        randomNameButton.OrNull()?.Interactable = false;
    }

    public void SetName(string name) => inputName.OrNull()?.Text = name;

    public void ShowAnimalName(string name) => animalName.OrNull()?.Text = name;

    public void SetGenderIcon(bool male)
    {
        var icon = male ? maleIconSprite : femaleIconSprite;
        genderImage.OrNull()?.Sprite = icon;
        genderImage2.OrNull()?.Sprite = icon;
    }

    public void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView prefab) =>
        Instantiate(prefab, animalObjectRoot).Place().InitState(model, AnimalCharacterState.OnNamingAnimal);

    public void SetHabitatButtonText(string text) => buttonText.OrNull()?.Text = text;

    public void Hide()
    {
        Controller.OnHide();
        Destroy(GameObject);
    }

    public void ShowCelebration() => AnimatorHelper.PlayAnimation(animator, "celebration");

    public bool ValidateName(string? name) => !string.IsNullOrWhiteSpace(name) && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == ' ')
        && !BadWordManager.Contains(name);
}
