/// <summary>Feeding time in a habitat.</summary>
public interface IAnimalHabitatFeedingView
{
    void Show();

    /// <param name="enablePlayerInput">False where something follows that the player only watches.</param>
    void Hide(bool enablePlayerInput);

    bool IsActive();

    IAnimalHabitatFeedingController Controller { get; }

    AnimalSanctuaryAnimalGrowUpView CreateAnimalGrowingUpAnimation(IAnimalSanctuaryAnimalModel animal);

    AnimalReadyForReturnView CreateReadyForReturnAnimation(IAnimalSanctuaryAnimalModel animal);

    AnimalSanctuaryKibbleShopView? CreateKibbleShopPopup(bool feedingViewActive);
}

public interface IAnimalHabitatFeedingController
{
    void Init(IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, string? habitatType);

    void OnShow();

    void OnHide(bool enablePlayerInput);

    /// <summary>Feeds all who are hungry, as far as the kibbles go.</summary>
    /// <param name="onServerResponseOrCancelled">Called once, whatever happens.</param>
    void FeedAllAnimals(Action? onServerResponseOrCancelled);

    void FeedAnimal(IAnimalSanctuaryAnimalModel? model);

    void CreateKibbleShopPopup();

    bool IsFeedingViewActive();

    /// <summary>The backend hasn't said yet how the meal was. Feeding time may end before.</summary>
    bool IsServing { get; }
}
