/*
 * Drives the feeding buttons of the habitat HUD. A click on the feed button passes through the HUD
 * view and back to ShowFeedingView or HideFeedingView here, which also bind the back button.
 * Refresh brings the buttons in line with the stock and the residents, and runs on Init, on data
 * changes while the HUD is enabled, and after a feeding.
 */
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;

public interface IAnimalHabitatFeedingHudController
{
    void OnFeedHudClicked();

    void OnFeedAllClicked();

    void Init(string habitatType);

    void ShowFeedingView();

    void HideFeedingView();

    void OnViewEnable();

    void OnViewDisable();
}

/// <inheritdoc cref="AnimalHabitatFeedingHudView"/>
public sealed class AnimalHabitatFeedingHudController(IAnimalHabitatFeedingHudView _view, IAnimalHabitatFeedingView _feedingView,
    IAnimalSanctuaryManager _manager, IAnimalSanctuaryHabitatStateInputManager _habitatStateInputMgr, IAnimalSanctuaryAnalytics _analytics,
    IHardwareEventUtils _hardwareEventUtils) : IAnimalHabitatFeedingHudController
{
    private const string BackButtonContext = "AnimalHabitatFeedingHud";

    private string _habitatType = "";
    /// <summary>
    /// Keeps the feed-all button off while a meal is under way, even if a data change calls Refresh
    /// meanwhile.
    /// </summary>
    private bool _isWaitingForServerResponse;

    private int Kibbles => _manager.GetInventory(nameof(InventoryType.kibbles));

    public void Init(string habitatType)
    {
        _habitatType = habitatType;
        Refresh();
    }

    public void OnFeedHudClicked()
    {
        if (!_habitatStateInputMgr.CanClickFeedingButtons())
            return;
        // The same button opens and closes feeding time.
        if (_feedingView.IsActive())
        {
            _view.HideFeedingView();
            return;
        }
        _view.ShowFeedingView();
        if (Kibbles == 0)
            _view.SetFeedAllActive(false);
        _analytics.KibbleIconClicked(_habitatType, Kibbles);
    }

    public void OnFeedAllClicked()
    {
        if (!_habitatStateInputMgr.CanClickFeedingButtons())
            return;
        // Must be set before the call: with no animals, no kibbles or nobody hungry the callback
        // runs at once, and setting the flag afterwards would leave it on.
        _isWaitingForServerResponse = true;
        _feedingView.Controller.FeedAllAnimals(() =>
        {
            _isWaitingForServerResponse = false;
            Refresh();
        });
    }

    public void ShowFeedingView()
    {
        _hardwareEventUtils.RegisterBackButtonEvent(BackButtonContext, HideFeedingView);
        _feedingView.Show();
    }

    public void HideFeedingView()
    {
        // Names the same context and handler as the registration in ShowFeedingView, so the pair
        // matches.
        _hardwareEventUtils.UnregisterBackButtonEvent(BackButtonContext, HideFeedingView);
        _feedingView.Hide(true);
    }

    public void OnViewEnable() => _manager.OnDataChanged += Refresh;

    public void OnViewDisable()
    {
        _manager.OnDataChanged -= Refresh;
        // Feeding time may still be open when the HUD is disabled; the back button is released
        // here too.
        _hardwareEventUtils.UnregisterBackButtonEvent(BackButtonContext, HideFeedingView);
    }

    private void Refresh()
    {
        // Data can change before Init has given a type; there is nothing to show then.
        if (_habitatType == "")
            return;
        _view.SetInhabited(_manager.GetTotalAnimalsForHabitatType(_habitatType) > 0);
        _view.SetFoodCount(Kibbles);
        // Example: with 5 kibbles the button is off while the answer is pending and on again once
        // it is there, unless the stock has dropped to 0.
        _view.SetFeedAllActive(Kibbles > 0 && !_isWaitingForServerResponse);
    }
}
