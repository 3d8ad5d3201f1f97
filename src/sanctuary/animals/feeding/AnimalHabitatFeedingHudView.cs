/*
 * The HUD's feeding buttons, with the logic left to a controller. Clicks go to the controller,
 * which calls back through the interface to open or close feeding time and to set count and button
 * states. OnCreated builds the controller, so it must run before Init, clicks or enabling.
 */
using System.Globalization;

public interface IAnimalHabitatFeedingHudView
{
    void ShowFeedingView();

    void HideFeedingView();

    void SetFoodCount(int count);

    void SetFeedAllActive(bool active);

    /// <summary>Where nobody lives yet, nobody can be fed.</summary>
    void SetInhabited(bool isInhabited);
}

/// <summary>The button for feeding time, and the one that feeds everybody.</summary>
public class AnimalHabitatFeedingHudView : Component, IAnimalHabitatFeedingHudView
{
    /// <summary>Seconds between two presses that feed everybody.</summary>
    private const float FeedPause = 2;

    /// <summary>
    /// Handed to the controller in OnCreated, so it has to be set before that.
    /// </summary>
    public AnimalHabitatFeedingView feedingView = null!;
    public Label? foodCount;
    public BetterButton? feedAllBtn;

    private AnimalHabitatFeedingHudController _controller = null!;
    private ClickPause feeding = null!;

    public void Init(string habitatType) => _controller.Init(habitatType);

    public void OnFeedHudClicked() => _controller.OnFeedHudClicked();

    public void OnFeedAllClicked()
    {
        // A press 1 second after an accepted one is dropped, even if the backend has already
        // answered the first.
        if (feeding.TryClick())
            _controller.OnFeedAllClicked();
    }

    public void ShowFeedingView() => _controller.ShowFeedingView();

    public void HideFeedingView() => _controller.HideFeedingView();

    public void SetFoodCount(int count) => foodCount.OrNull()?.Text = count.ToString(CultureInfo.InvariantCulture);

    public void SetFeedAllActive(bool active) => feedAllBtn.OrNull()?.Interactable = active;

    public void SetInhabited(bool isInhabited)
    {
        // Switches the children and not its own object, so this component stays enabled, keeps
        // listening for data changes and can bring the buttons back.
        foreach (var button in Transform.Children)
            button.GameObject.SetActive(isInhabited);
    }

    protected override void OnCreated()
    {
        feeding = new ClickPause(Services.Of<IUpdateMgrService>(), FeedPause);
        // The view passes itself and the feeding view; the controller's other dependencies come
        // from Services.
        _controller = Services.Make<AnimalHabitatFeedingHudController>(this, feedingView);
    }

    protected override void OnEnabled() => _controller.OnViewEnable();

    protected override void OnDisabled() => _controller.OnViewDisable();
}
