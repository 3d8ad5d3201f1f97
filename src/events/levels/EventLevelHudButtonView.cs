/// <summary>
/// Runs the hunt's button on the HUD: picture, progress bar, clock and clicks. Show fills the
/// button from GoalSyncNamespace, whose active hunt gives the target and whose goal record gives
/// the current count; Hide makes it unclickable. The clock is read through TimeRemaining, and
/// OnLook turns its end into one EventTimerExpired. The sideloader enables the button only while
/// the event hub's config is off.
/// </summary>
public interface IEventLevelHudButtonView : IHudButtonView
{
    event Action ViewClicked;

    /// <summary>Once, when the hunt's time is up.</summary>
    event Action EventTimerExpired;
}

/// <summary>What a hunt looks for, how far it is, and how long it still lasts.</summary>
public class EventLevelHudButtonView : TimedHudButtonView, IEventLevelHudButtonView
{
    public BetterButton? HudButton;
    public UrlToUIImage? EventCollectIcon;
    public ProgressMeterController? ProgressBar;

    /// <summary>
    /// Set at the first look after the end and not reset, so the event fires once per view.
    /// </summary>
    private bool _eventEnded;

    public event Action EventTimerExpired = static () => { };

    protected override TimeSpan TimeRemaining => QuestDisplaySnapshot.TimeRemainingForScavengerHunt();

    public override void Show()
    {
        base.Show();
        SetClickable(true);
        // Without a hunt the button is still shown and clickable, but icon and bar stay as they
        // were.
        if (GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal() is not { } hunt)
            return;
        EventIndicatorPictures.Show(FeatureIndicatorType.ScavengerHuntLevel, EventCollectIcon!);
        if (GoalSyncNamespace.Inst.GetGoalForId(hunt.id) is not GoalSpecialEventSyncData record)
            return;
        ProgressBar!.Activate(hunt.target, false);
        ProgressBar.SetProgressAndText(record.Current, hunt.target, capCurrentToMax: false);
    }

    public override void Hide()
    {
        base.Hide();
        SetClickable(false);
    }

    protected override void RegisterController() => Services.Of<IEventLevelHudButtonController>().RegisterView(this);

    protected override void OnLook(bool isOver)
    {
        if (!isOver || _eventEnded)
            return;
        _eventEnded = true;
        EventTimerExpired();
    }

    private void SetClickable(bool isClickable) => HudButton.OrNull()?.Interactable = isClickable;
}

public class EventLevelHudButtonSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => !Services.Of<IEventHubFeatureConfig>().IsEnabled();
}
