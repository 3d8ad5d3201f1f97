/// <summary>Asks whether to feed an animal.</summary>
public class AnimalFeedConfirmationView : Component, IAnimalFeedConfirmationView
{
    private IAnimalFeedConfirmationController? _controller;

    public Transform transform => Transform;

    public GameObject gameObject => GameObject;

    /// <summary>
    /// The first call makes the controller and ??= keeps it, so the popup stays bound to the model
    /// and slot it got first; a later call with another model changes nothing.
    /// </summary>
    public void Init(IAnimalSanctuaryAnimalModel model, IAnimalHabitatFeedingController feedingController, IAnimalHabitatMapView mapView, IAnimalSlotView slotView) =>
        _controller ??= new AnimalFeedConfirmationController(model, feedingController, Services.Of<IAnimalSanctuaryManager>(),
            Services.Of<IAnimalSanctuaryAnalytics>(), slotView);

    /// <summary>
    /// Until Init has run there is no controller and a click does nothing.
    /// </summary>
    public void OnFeedConfirmationClicked() => _controller?.OnFeedConfirmationClicked();

    public void OnCloseClicked() => _controller?.OnCloseClicked();
}

public interface IAnimalFeedConfirmationController
{
    void OnFeedConfirmationClicked();

    void OnCloseClicked();
}

public sealed class AnimalFeedConfirmationController(IAnimalSanctuaryAnimalModel _model, IAnimalHabitatFeedingController _feedingController,
    IAnimalSanctuaryManager _manager, IAnimalSanctuaryAnalytics _analytics, IAnimalSlotView _slotView) : IAnimalFeedConfirmationController
{
    public void OnFeedConfirmationClicked()
    {
        // FeedAnimal begins by hiding the feed confirmations on the map, so the popup isn't closed
        // here.
        _feedingController.FeedAnimal(_model);
        // Reports the player's choice, not the result: the backend may not have answered yet.
        _model.ReportTo(_analytics.ConfirmToFeedAnimal, _manager);
    }

    public void OnCloseClicked() => _slotView.HideFeedConfirmation();
}
