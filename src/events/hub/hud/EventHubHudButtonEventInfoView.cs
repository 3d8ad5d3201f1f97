using static EventHubCardType;

/// <summary>One event on the button: its icon, how far it is, and how long it lasts.</summary>
public class EventHubHudButtonEventInfoView : MonobehaviorView
{
    private const float UpdateInterval = 0.3f;

    public Animator? Anim;
    public string animIdleDefault = "";
    public string animIdleNoProgress = "";
    public string animCollect = "";
    public EventIconView? EventIconGroup;
    public GameObject? MeterGroup;
    public ProgressMeterController? Meter;

    /// <summary>The event waits to be joined.</summary>
    public GameObject? OptInGroup;
    public GameObject? EventTimerGroup;
    public Label? EventTimerText;

    private CardCreationEntry _cardCreationEntry = new();
    private int index;
    private bool _shouldUpdate;
    private float updateHasBeenWaiting = UpdateInterval;

    public event Action? TimerExpiredChanged;

    public event Action<int>? FinishedIdle;

    public bool IsTimerExpired { get; private set; }

    public bool CanCardTypeExpire => _cardCreationEntry.CanCardTypeExpire();

    private bool CanCollect => _cardCreationEntry is { TargetScore: >= 1 } entry && entry.CurrentScore >= entry.TargetScore
        || _cardCreationEntry.CanCollectMidEventReward;

    public void InitEventInfo(CardCreationEntry entry, int place)
    {
        (_cardCreationEntry, index, _shouldUpdate) = (entry, place, true);
        EventIconGroup.OrNull()?.Init(entry);
        var hasMeter = entry is { TargetScore: >= 1 } && entry.CurrentScore < entry.TargetScore && !entry.HasOptInConfig();
        OptInGroup.OrNull()?.SetActive(entry.HasOptInConfig());
        MeterGroup.OrNull()?.SetActive(hasMeter);
        if (hasMeter)
            Meter.OrNull()?.SetProgressAndText(entry.CurrentScore, entry.TargetScore);
        UpdateTimer();
        PlayState();
    }

    public void StopUpdating() => _shouldUpdate = false;

    /// <summary>Called by the idle animation at its end.</summary>
    public void FinishedIdleAnimation() => FinishedIdle?.Invoke(index);

    protected override void RegisterController()
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlayState();
    }

    protected override void OnStep()
    {
        updateHasBeenWaiting += Clock.Delta;
        if (!_shouldUpdate || updateHasBeenWaiting < UpdateInterval)
            return;
        updateHasBeenWaiting = 0;
        UpdateTimer();
    }

    private void UpdateTimer()
    {
        var isIntro = Services.Of<IEventHubFeatureConfig>().GetIntroEventConfig().IsIntroEvent(_cardCreationEntry.GoalId);
        var text = isIntro ? "event_center_intro_hud_timer_text" : Services.Of<ITimerTextUtils>().GetTimerText(_cardCreationEntry);
        EventTimerGroup.OrNull()?.SetActive(text != "");
        EventTimerText.OrNull()?.Text = Text.Inst.TranslateIfContains(text);
        var isExpired = text == ITimerTextUtils.Expired;
        if (isExpired == IsTimerExpired)
            return;
        IsTimerExpired = isExpired;
        PlayState();
        TimerExpiredChanged?.Invoke();
    }

    private void PlayState() =>
        Anim.OrNull()?.Play(_cardCreationEntry.CardType == MultiplierEvent ? animIdleNoProgress : CanCollect ? animCollect : animIdleDefault);
}
