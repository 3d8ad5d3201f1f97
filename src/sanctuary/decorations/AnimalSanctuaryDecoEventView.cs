/// <summary>
/// Shows a banner with the event that awards a decoration and counts down to its end. The view
/// raises OnInit when it is enabled and OnUpdate on each step while updating is on; the controller
/// listens to both. Its Init looks up the event in the rewards cache, which must have been filled
/// before, and fills the banner. CountDown then renews the time until the event is over, hides the
/// banner and raises OnEventExpired.
/// </summary>
public interface IAnimalSanctuaryDecoEventView : IMonobehaviorView
{
    event Action? OnInit;

    event Action? OnUpdate;

    void ToggleVisibility(bool isVisible);

    void SetEventNameText(string eventName);

    void SetEventTimerText(string eventEndTimeText);

    void SetBannerColor(bool isSanctuaryEvent);

    void SetShouldUpdate(bool shouldUpdate);

    IAnimalSanctuaryDecoEventController? Controller { get; }
}

public interface IAnimalSanctuaryDecoEventController
{
    event Action? OnEventExpired;

    /// <summary>Shows the event at which the decoration can be won; none for one that is owned.</summary>
    void Init(IAnimalSanctuaryDecoModel? decoModel);

    bool IsDecoEventActive();

    string? GetActiveDecoEventName();
}

/// <summary>The event at which a decoration can be won, with the time that is left.</summary>
public class AnimalSanctuaryDecoEventView : MonobehaviorView, IAnimalSanctuaryDecoEventView
{
    public GameObject? eventGrpRoot;
    public Label? eventNameText;
    public Label? eventTimerText;
    public Color sanctuaryEventColor;
    public Color nonSanctuaryEventColor;
    public Image? bannerBaseImg;
    public Image? bannerTimerImg;

    private AnimalSanctuaryDecoEventController? _controller;
    /// <summary>
    /// Set by the controller, so a view with nothing to count raises no OnUpdate.
    /// </summary>
    private bool _shouldUpdate;

    public event Action? OnInit;

    public event Action? OnUpdate;

    public IAnimalSanctuaryDecoEventController? Controller => _controller;

    public void ToggleVisibility(bool isVisible) => eventGrpRoot.OrNull()?.SetActive(isVisible);

    public void SetEventNameText(string eventName) => eventNameText.OrNull()?.Text = eventName;

    public void SetEventTimerText(string eventEndTimeText) => eventTimerText.OrNull()?.Text = eventEndTimeText;

    /// <summary>
    /// Base and timer part take the same colour, so the banner stays uniform.
    /// </summary>
    public void SetBannerColor(bool isSanctuaryEvent)
    {
        var color = isSanctuaryEvent ? sanctuaryEventColor : nonSanctuaryEventColor;
        bannerBaseImg.OrNull()?.Color = color;
        bannerTimerImg.OrNull()?.Color = color;
    }

    public void SetShouldUpdate(bool shouldUpdate) => _shouldUpdate = shouldUpdate;

    protected override void RegisterController()
    {
        // A second call must not make another controller, which would drop the first one together
        // with its event data.
        if (_controller != null)
            return;
        _controller = Services.Make<AnimalSanctuaryDecoEventController>();
        _controller.RegisterView(this);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Raised at every enabling, not just the first, so the controller can switch updating on
        // again.
        OnInit?.Invoke();
    }

    protected override void OnStep()
    {
        if (_shouldUpdate)
            OnUpdate?.Invoke();
    }
}

/// <summary>Counts down, and says when the event is over.</summary>
public sealed class AnimalSanctuaryDecoEventController(IAnimalSanctuaryDecoEventRewardsCache decoEventRewards, ITimerTextUtils timerTextUtils, ITextWrapper text,
    ICustomLogger logger) : MonobehaviorViewController<IAnimalSanctuaryDecoEventView>, IAnimalSanctuaryDecoEventController
{
    /// <summary>
    /// Null when the decoration has no event or the event has expired; Resume and CountDown then
    /// have nothing to do.
    /// </summary>
    private IAnimalSanctuaryDecoEventData? _animalSanctuaryDecoEventData;
    private bool _eventRunning;

    public event Action? OnEventExpired;

    public void Init(IAnimalSanctuaryDecoModel? decoModel)
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryDecoEventController.Init() - view is null");
            return;
        }
        // Init can run again for another decoration. Everything is reset first, so one without an
        // event doesn't keep the banner of the one before.
        _view.ToggleVisibility(false);
        _view.SetShouldUpdate(false);
        _eventRunning = false;
        _animalSanctuaryDecoEventData = decoEventRewards.GetDecoEventDataForDecoId(decoModel?.DecoId);
        if (_animalSanctuaryDecoEventData is not { } awarding)
            return;
        // The cached name is the one used in reports. TitleOf gives the text key for known events
        // and passes other names through before translation.
        _view.SetEventNameText(text.TranslateIfContains(AnimalSanctuaryDecoEventRewardsCache.TitleOf(awarding.Name), []).ToUpperInvariant());
        _view.SetBannerColor(awarding.IsSanctuaryEvent);
        _view.ToggleVisibility(true);
        _view.SetShouldUpdate(true);
        // Called at once, so the time and _eventRunning are right without waiting for the next
        // step. If the event is already over, this call hides the banner again.
        CountDown();
    }

    public bool IsDecoEventActive() => _eventRunning;

    /// <summary>
    /// Gives the name used in reports, not the translated title on the banner.
    /// </summary>
    public string? GetActiveDecoEventName() => _animalSanctuaryDecoEventData?.Name;

    protected override void ViewRegistered()
    {
        _view!.OnInit += Resume;
        _view.OnUpdate += CountDown;
    }

    /// <summary>
    /// Takes off the same two handlers that ViewRegistered added, so the view no longer holds on to
    /// this controller.
    /// </summary>
    protected override void ViewDestroyed()
    {
        _view!.OnInit -= Resume;
        _view.OnUpdate -= CountDown;
    }

    private void Resume() => _view!.SetShouldUpdate(_animalSanctuaryDecoEventData != null);

    private void CountDown()
    {
        // The least date means no end, so there is nothing to count and the timer text stays
        // untouched.
        if (_animalSanctuaryDecoEventData is not { } awarding || awarding.EventEndDateTime == DateTime.MinValue)
            return;
        var left = timerTextUtils.GetTimerText(awarding.EventEndDateTime, ITimerTextUtils.Expired);
        // The timer helper signals the end by returning its expired key; any other text is the
        // time left.
        _eventRunning = left != timerTextUtils.ExpiredTextKey;
        if (_eventRunning)
        {
            _view!.SetEventTimerText(left);
            return;
        }
        _view!.SetShouldUpdate(false);
        _view.ToggleVisibility(false);
        // Cleared before the event is raised, so a listener that asks for the active event's name
        // gets null. It also keeps Resume from starting the countdown again, so expiry is told
        // once for each Init.
        _animalSanctuaryDecoEventData = null;
        OnEventExpired?.Invoke();
    }
}
