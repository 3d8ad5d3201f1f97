/// <summary>There is nothing left to feed; the shop has more.</summary>
public class AnimalSanctuaryInsufficientKibbleView : Component, IAnimalSanctuaryInsufficientKibbleView
{
    private IAnimalHabitatFeedingController? _feedingController;

    public Transform transform => Transform;

    public GameObject gameObject => GameObject;

    /// <summary>
    /// The first controller is kept; later calls change nothing.
    /// </summary>
    public void Init(IAnimalSanctuaryAnimalModel model, IAnimalHabitatFeedingController feedingController, IAnimalHabitatMapView mapView) =>
        _feedingController ??= feedingController;

    /// <summary>
    /// Opens the shop through the feeding controller and leaves this popup standing; OnClose
    /// removes it. Before Init a click does nothing.
    /// </summary>
    public void OnGotoShopClicked() => _feedingController?.CreateKibbleShopPopup();

    public void OnClose() => Destroy(GameObject);
}
