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
    public EventHubHudButtonEventStatusGroupView? EventStatusGroup;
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
        || _cardCreationEntry.CanCollectMidEventReward || EventStatusGroup.OrNull()?.CanCollectDistanceType == true || _cardCreationEntry.CardType switch
        {
            RankedEvent_Progress => IsTimerExpired && PlayerData.GetPlayerData().rankedEventLocalPlayerData.DidCompleteQualifierGoal(_cardCreationEntry.GoalId),
            EndOfWorldLeaderboard => Services.Of<IEndOfWorldLeaderboardManager>().IsPrizeWaiting(),
            Bingo => Services.Of<IBingoEventManager>().IsEligibleToUpdateRewardStatusOnEventHud(),
            BingoV2 => Services.Of<IBingoV2EventManager>().IsEligibleToUpdateRewardStatusOnEventHud(),
            DozodUVez => Services.Of<IDozodUVezProgressionController>() is var coconuts && (coconuts.IsActiveAndHasMaxedStreak() || coconuts.HasUnclaimedReward()),
            _ => false,
        };

    public void InitEventInfo(CardCreationEntry entry, int place)
    {
        (_cardCreationEntry, index, _shouldUpdate) = (entry, place, true);
        EventIconGroup.OrNull()?.Init(entry);
        EventStatusGroup.OrNull()?.Init(entry);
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
        UpdateDistance();
        UpdateTimer();
    }

    private void UpdateDistance()
    {
        if (!EventStatusGroup.Exists())
            return;
        var couldCollect = EventStatusGroup.CanCollectDistanceType;
        EventStatusGroup.Refresh();
        if (couldCollect != EventStatusGroup.CanCollectDistanceType)
            PlayState();
    }

    private void UpdateTimer()
    {
        var isIntro = Services.Of<IEventHubFeatureConfig>().GetIntroEventConfig().IsIntroEvent(_cardCreationEntry.GoalId);
        var text = isIntro ? "event_center_intro_hud_timer_text" : Services.Of<ITimerTextUtils>().GetTimerText(_cardCreationEntry);
        EventTimerGroup.OrNull()?.SetActive(text != "");
        EventTimerText.OrNull()?.Text = TimeUtils.ForPennant(text);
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
