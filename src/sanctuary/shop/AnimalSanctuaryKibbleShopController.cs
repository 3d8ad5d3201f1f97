/*
 * Runs the kibble shop of a habitat from opening to closing. Init switches the habitat's input to
 * the shop, makes one list item for each offer and listens for the back button. Both ways out pass
 * through Leave: CloseShop calls it before the hide animation, and the view calls it when
 * destroyed. While the view is enabled, changes of the inventory renew the shown counts.
 */
using static AnimalSanctuaryInventoryModel;

public interface IAnimalSanctuaryKibbleShopController
{
    void Init(string habitatType, string source, IAnimalHabitatMapView mapView, bool feedingViewActive);

    void CloseShop();

    void OnViewEnable();

    void OnViewDisable();
}

public sealed class AnimalSanctuaryKibbleShopController(IAnimalSanctuaryManager manager, IAnimalSanctuaryHabitatStateInputManager habitatStateInputMgr,
    IAnimalSanctuaryUtils utils, IAnimalSanctuaryKibbleShopView view, IAnimalSanctuaryAnalytics analytics, IUpdateMgrService updateMgr,
    IHardwareEventUtils hardwareEventUtils) : IAnimalSanctuaryKibbleShopController
{
    private const string BackButtonContext = "AnimalSanctuaryKibbleShop";

    private readonly BackButtonGuard backButton = new(hardwareEventUtils, BackButtonContext);
    /// <summary>
    /// True from Init to the first Leave. It keeps a second close from playing the animation again
    /// and a second Leave from changing the input state.
    /// </summary>
    private bool isOpen;

    public void Init(string habitatType, string source, IAnimalHabitatMapView mapView, bool feedingViewActive)
    {
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.KibbleShop);
        isOpen = true;
        SetInventoryCounts();
        foreach (var offer in manager.GetAnimalSanctuaryShopItemConfig())
            view.GenerateSaleItem().Init(offer, manager, utils, view, habitatType);
        analytics.EnterKibbleShop(habitatType, Count(InventoryType.kibbles), Count(InventoryType.paws), source);
        backButton.Listen(CloseShop);
        mapView.HideAllAnimalStatsView();
        mapView.HideAllDecoSelectionView();
    }

    /// <summary>However often it is asked for.</summary>
    public void CloseShop()
    {
        // A further tap or back press during the hide animation ends here.
        if (!isOpen)
            return;
        // Comes before the animation, so the habitat has its input state back while the shop is
        // still fading.
        Leave();
        view.PlayAnimation("hide");
        updateMgr.StartSequence(view.DoCloseShop());
    }

    public void Leave()
    {
        backButton.Release();
        // Only the Leave that ends an open shop puts the state back. A later one, from the view's
        // destruction, could otherwise undo a state that was set in the meantime.
        if (isOpen)
            habitatStateInputMgr.SetState(habitatStateInputMgr.PriorState);
        isOpen = false;
    }

    /// <summary>
    /// Adds a handler on each call, so it relies on the view pairing it with OnViewDisable.
    /// </summary>
    public void OnViewEnable() => manager.OnDataChanged += SetInventoryCounts;

    public void OnViewDisable() => manager.OnDataChanged -= SetInventoryCounts;

    /// <summary>
    /// The name of the enum value is the inventory key: InventoryType.paws asks for "paws".
    /// </summary>
    private int Count(InventoryType item) => manager.GetInventory(item.ToString());

    private void SetInventoryCounts()
    {
        view.SetKibbleCount(Count(InventoryType.kibbles));
        view.SetPawCount(Count(InventoryType.paws));
    }
}
