/// <inheritdoc cref="IAnimalHabitatFeedingView"/>
public class AnimalHabitatFeedingView : Component, IAnimalHabitatFeedingView
{
    /// <summary>
    /// Used both to open feeding time and to test for it, so the two can't drift apart.
    /// </summary>
    private const string Open = "intro";

    public GameObject? bgImage;

    /// <summary>Stays in "intro" as long as it is feeding time.</summary>
    public Animator? feedGrp;
    public AnimalSanctuaryAnimalGrowUpView? animalGrowingUpTemplate;
    public AnimalReadyForReturnView? readyForReturnTemplate;
    public AnimalSanctuaryKibbleShopView? kibblesShopTemplate;

    private IAnimalHabitatView _habitatView = null!;
    private IAnimalHabitatMapView _mapView = null!;
    private string _habitatType = "";

    /// <summary>
    /// Made on first use and then kept, so Init, Show and outside callers share one controller and
    /// its state.
    /// </summary>
    public IAnimalHabitatFeedingController Controller => field ??= Services.Make<AnimalHabitatFeedingController>(this);

    public void Init(IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, string habitatType)
    {
        (_mapView, _habitatView, _habitatType) = (mapView, habitatView, habitatType);
        // Has to happen before Show or Hide, because the controller works on the map and habitat
        // view it gets here.
        Controller.Init(mapView, habitatView, habitatType);
    }

    public void Show()
    {
        AnimatorHelper.PlayAnimation(feedGrp, Open);
        Controller.OnShow();
        bgImage.OrNull()?.SetActive(true);
    }

    public void Hide(bool enablePlayerInput)
    {
        // Leaving the "intro" state is what ends feeding time for IsActive; code that needs the
        // earlier answer must ask before calling Hide.
        AnimatorHelper.PlayAnimation(feedGrp, "exit");
        Controller.OnHide(enablePlayerInput);
        bgImage.OrNull()?.SetActive(false);
    }

    /// <summary>
    /// There is no separate flag: the animator's state is the answer.
    /// </summary>
    public bool IsActive() => AnimatorHelper.IsAnimationStatePlaying(feedGrp, Open);

    /// <summary>
    /// Gives back a bare copy under the popup root; the caller must call Init on it to start the
    /// animation.
    /// </summary>
    public AnimalSanctuaryAnimalGrowUpView CreateAnimalGrowingUpAnimation(IAnimalSanctuaryAnimalModel animal) =>
        Instantiate(animalGrowingUpTemplate!, _habitatView.PopupWindowRoot);

    public AnimalReadyForReturnView CreateReadyForReturnAnimation(IAnimalSanctuaryAnimalModel animal) =>
        Instantiate(readyForReturnTemplate!, _habitatView.PopupWindowRoot);

    public AnimalSanctuaryKibbleShopView CreateKibbleShopPopup(bool feedingViewActive)
    {
        var shop = Instantiate(kibblesShopTemplate!, _habitatView.PopupWindowRoot);
        // Unlike the two animations, the shop is set up here, so the caller has nothing more to
        // do.
        shop.Init(_habitatType, "feedingView", _mapView, feedingViewActive);
        return shop;
    }
}
