/*
 * Brings the state of the habitats to the icons on the sanctuary's map. The view fetches its
 * controller after the barrier, registers itself and passes on when it is enabled or disabled. In
 * between, the controller listens to the manager's OnDataChanged and inits the icons again on each
 * change. Refreshing and locking both go through Known(), which pairs icons with their habitats.
 */
using AnimalHabitatState = AnimalSanctuaryHabitatModel.AnimalHabitatState;

public interface IAnimalSanctuaryMapController
{
    void RegisterView(IAnimalSanctuaryMapView view);

    void OnViewEnable();

    void OnViewDisable();

    void ToggleMapIconsInteractable(bool interactable);
}

public interface IAnimalSanctuaryMapView
{
    AnimalSanctuaryMapIconView[] HabitatIcons { get; }
}

/// <summary>Keeps the habitats on the map as the sanctuary has them.</summary>
public sealed class AnimalSanctuaryMapController(IAnimalSanctuaryManager sanctuaryManager, ICustomLogger logger) : IAnimalSanctuaryMapController
{
    private IAnimalSanctuaryMapView? _view;

    public void RegisterView(IAnimalSanctuaryMapView view) => _view = view;

    public void OnViewEnable()
    {
        // A view that wakes after the barrier says it twice.
        sanctuaryManager.OnDataChanged -= Refresh;
        // Removing a handler that isn't there does nothing, so minus and then plus leaves exactly
        // one subscription, however often this is called.
        sanctuaryManager.OnDataChanged += Refresh;
    }

    public void OnViewDisable() => sanctuaryManager.OnDataChanged -= Refresh;

    public void ToggleMapIconsInteractable(bool interactable)
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMapController.ToggleMapIconsInteractable() - view is null");
            return;
        }
        // Icons of habitats that aren't unlocked are passed over in both directions, so their
        // buttons stay as they are.
        foreach (var (icon, habitat) in Known())
            if (habitat.HabitatState == AnimalHabitatState.Unlocked)
                icon.ToggleUnlockedButtonInteractable(interactable);
    }

    private void Refresh()
    {
        foreach (var (icon, habitat) in Known())
            icon.Init(habitat);
    }

    /// <summary>
    /// Pairs by type: an icon for "panda" is yielded if the sanctuary has a habitat under that key,
    /// else skipped. Without a sanctuary or a view the sequence is empty. It runs anew in each loop
    /// and so reads the current data.
    /// </summary>
    private IEnumerable<(AnimalSanctuaryMapIconView Icon, IAnimalSanctuaryHabitatModel Habitat)> Known()
    {
        if (sanctuaryManager.GetSanctuary()?.Habitats is not { } habitats)
            yield break;
        foreach (var icon in _view?.HabitatIcons ?? [])
            if (habitats.TryGetValue(icon.HabitatType, out var habitat))
                yield return (icon, habitat);
    }
}

public class AnimalSanctuaryMapView : Component, IAnimalSanctuaryMapView
{
    public AnimalSanctuaryMapIconView[] habitatIcons = [];

    private IAnimalSanctuaryMapController? _controller;

    public AnimalSanctuaryMapIconView[] HabitatIcons => habitatIcons;

    protected override void OnCreated() => this.RunAfterBarrier(TakeController);

    protected override void OnEnabled() => _controller?.OnViewEnable();

    protected override void OnDisabled() => _controller?.OnViewDisable();

    private void TakeController()
    {
        // A second run keeps the first controller and doesn't register again.
        if (_controller != null)
            return;
        _controller = Locator.Inst.GetRequiredService<IAnimalSanctuaryMapController>();
        _controller.RegisterView(this);
        // OnEnabled may have come before there was a controller and then reached nobody, so it is
        // made up for here.
        if (IsActiveAndEnabled)
            _controller.OnViewEnable();
    }
}
