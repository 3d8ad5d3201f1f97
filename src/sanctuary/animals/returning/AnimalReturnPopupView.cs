/*
 * Displays the question whether to keep an animal or release it, and forwards the answer to a
 * controller. Init passes model and map view on; the controller fills the popup through the
 * setters and destroys it through Close. Missing labels, image or prefab are skipped.
 */
using Gender = AnimalSanctuaryAnimalModel.AnimalGender;

public interface IAnimalReturnPopupView
{
    void Close();

    void SetAnimalName(string text);

    void SetAnimalRarity(string text);

    void SetAnimalGenderIcon(Gender gender);

    void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab);

    AnimalView? AnimalObject { get; }
}

/// <summary>Keep it, or set it free?</summary>
public class AnimalReturnPopupView : Component, IAnimalReturnPopupView
{
    public Label? animalName;
    public Label? animalRarity;
    public Sprite? maleGenderSprite;
    public Sprite? femaleGenderSprite;
    public Image? genderImage;
    public Transform animalObjectRoot = null!;

    /// <summary>
    /// Null until a prefab has been delivered and placed.
    /// </summary>
    public AnimalView? AnimalObject { get; private set; }

    /// <summary>
    /// Created on first use and then kept: Init and both clicks must reach the same instance, as it
    /// stores the model.
    /// </summary>
    private IAnimalReturnPopupController Controller => field ??= Services.Make<AnimalReturnPopupController>(this);

    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalHabitatMapView? mapView) => Controller.Init(model, mapView);

    public void OnClickKeep() => Controller.OnClickKeepAnimal();

    public void OnClickRelease() => Controller.OnClickRelease();

    public void Close() => Destroy(GameObject);

    public void SetAnimalName(string text) => animalName.OrNull()?.Text = text;

    public void SetAnimalRarity(string text) => animalRarity.OrNull()?.Text = text;

    /// <summary>
    /// Any value other than female gets the male sprite.
    /// </summary>
    public void SetAnimalGenderIcon(Gender gender) => genderImage.OrNull()?.Sprite = gender == Gender.female ? femaleGenderSprite : maleGenderSprite;

    public void SetAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView? prefab)
    {
        if (!prefab.Exists())
            return;
        AnimalObject = Instantiate(prefab, animalObjectRoot).Place();
        AnimalObject.InitState(model, AnimalCharacterState.OnReturnPopup);
    }
}
