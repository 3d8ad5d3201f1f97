/*
 * Displays an animal that is ready to return to the wild and leaves the decisions to its
 * controller. Init starts the controller's sequence, which calls back into the setters,
 * CreateAnimalObject and PlayClipAnimation, and ends with DestroyView. Missing labels, gender
 * image or prefab are skipped.
 */
using Gender = AnimalSanctuaryAnimalModel.AnimalGender;

public interface IAnimalReadyForReturnView
{
    void SetRarity(string text);

    void SetAnimalName(string text);

    void SetAnimalGender(Gender gender);

    void CreateAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab);

    void PlayClipAnimation(string state);

    void DestroyView();
}

/// <summary>After its last meal an animal is ready for the wild.</summary>
public class AnimalReadyForReturnView : Component, IAnimalReadyForReturnView
{
    public Transform animalLocator = null!;
    public Animator? animator;
    public Label? rarityText;
    public Label? nameText;

    /// <summary>For her, and for him.</summary>
    public Sprite[] genderSprite = [];
    public Image? genderImage;

    /// <summary>
    /// Made on first use with this view as its argument and then kept, so Init and OnClickClose
    /// share one controller and its state.
    /// </summary>
    private IAnimalReadyForReturnController Controller => field ??= Services.Make<AnimalReadyForReturnController>(this);

    public void Init(IAnimalHabitatMapView? mapView, IAnimalSanctuaryAnimalModel? model, bool feedingViewWasActive, Action? onFinish) =>
        Controller.StartSequence(mapView, model, feedingViewWasActive, onFinish);

    public void OnClickClose() => Controller.OnClickClose();

    public void SetRarity(string text) => rarityText.OrNull()?.Text = text;

    public void SetAnimalName(string text) => nameText.OrNull()?.Text = text;

    /// <summary>
    /// Female takes entry 0 and any other value entry 1, so once an image is assigned the array
    /// needs both sprites; with just one, the second case is out of range.
    /// </summary>
    public void SetAnimalGender(Gender gender) => genderImage.OrNull()?.Sprite = genderSprite[gender == Gender.female ? 0 : 1];

    public void CreateAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab)
    {
        if (prefab.Exists())
            Instantiate(prefab, animalLocator).Place().InitState(model, AnimalCharacterState.OnReadyForReturn);
    }

    public void PlayClipAnimation(string state) => AnimatorHelper.PlayAnimation(animator, state);

    public void DestroyView() => Destroy(GameObject);
}
