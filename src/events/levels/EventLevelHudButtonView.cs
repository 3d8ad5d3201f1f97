public interface IEventLevelHudButtonView : IHudButtonView
{
    event Action ViewClicked;

    /// <summary>Once, when the hunt's time is up.</summary>
    event Action EventTimerExpired;
}

/// <summary>What a hunt looks for, how far it is, and how long it still lasts.</summary>
public class EventLevelHudButtonView : HudButtonView, IEventLevelHudButtonView
{
    private const float SecondsBetweenLooks = 0.5f;

    public BetterButton? HudButton;
    public Label? TimeRemainingText;
    public UrlToUIImage? EventCollectIcon;
    public ProgressMeterController? ProgressBar;

    private float secondsUntilLook;
    private bool _eventEnded;

    public event Action ViewClicked = static () => { };

    public event Action EventTimerExpired = static () => { };

    /// <summary>Wired to the button.</summary>
    public void OnClick() => ViewClicked();

    public override void Show()
    {
        base.Show();
        SetClickable(true);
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

    protected override void OnStep()
    {
        if (!IsShowing() || (secondsUntilLook -= Clock.Delta) > 0)
            return;
        secondsUntilLook = SecondsBetweenLooks;
        var left = QuestDisplaySnapshot.TimeRemainingForScavengerHunt();
        TimeRemainingText!.Text = TimeUtils.ForPennant(TimeUtils.GetTimeString(left));
        if (left > TimeSpan.Zero || _eventEnded)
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
