/// <summary>
/// The two popups about feeding one animal, to confirm it or to point to the shop; the confirmation
/// also takes the slot, through which it closes.
/// </summary>
public interface IAnimalFeedConfirmationView
{
    void Init(IAnimalSanctuaryAnimalModel model, IAnimalHabitatFeedingController feedingController, IAnimalHabitatMapView mapView, IAnimalSlotView slotView);

    Transform transform { get; }

    GameObject gameObject { get; }
}

public interface IAnimalSanctuaryInsufficientKibbleView
{
    void Init(IAnimalSanctuaryAnimalModel model, IAnimalHabitatFeedingController feedingController, IAnimalHabitatMapView mapView);

    Transform transform { get; }

    GameObject gameObject { get; }
}
