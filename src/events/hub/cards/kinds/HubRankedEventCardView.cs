/// <summary>Shows the player's place in a race.</summary>
public interface IRankDisplayView
{
    void SetRankText(string text);

    void ToggleUpObject(bool isOn);

    void ToggleDownObject(bool isOn);

    void SetGoalDesc(string text);
}

public interface IHubRankedEventCardView : IHubOptInCardView, IRankDisplayView
{
    void OpenLeaderboard(string eventId);

    void SetLeaderboardButtonActive(bool isActive);

    void SwapToMainTimer();

    void SetGoalDescActive(bool isActive);

    void SetQualifierCompleteButtonActive(bool isActive);

    void SetQualifierParentActive(bool isActive);

    void SetQualifierMeterProgress(int current, int target);

    void SetQualifierProgressTitle(string text);

    void SetQualifierInfoText(string text);

    void SetQualifierInfoTarget(string text);

    void SwapToQualifierTimer();

    event Action? QualifierCompleteClicked;

    event Action? ViewLeaderboardClicked;
}

/// <summary>The card of a race: first what opens it, then the player's place.</summary>
public class HubRankedEventCardView : HubOptInCardView, IHubRankedEventCardView
{
    public Label? RankText;
    public Label? GoalDesc;
    public GameObject? RankUpObject;
    public GameObject? RankDownObject;
    public GameObject? LeaderboardButton;
    public GameObject? QualifierCompleteButton;
    public GameObject? QualifierParent;
    public Label? QualifierProgressTitleText;
    public Label? QualifierInfoText;

    [OptionalReference]
    public Label? QualifierInfoTarget;

    [OptionalReference]
    public Label? QualifierTimerText;
    public ProgressMeterController? QualifierProgressMeter;

    private Label? mainTimerText;

    public event Action? QualifierCompleteClicked;

    public event Action? ViewLeaderboardClicked;

    public void OpenLeaderboard(string eventId)
    {
        RankedEventLeaderboardView.EventToView = eventId;
        RankedEventLeaderboardView.LoadAndCall(static board => board?.Show(), false, true);
    }

    public void SetRankText(string text) => RankText.OrNull()?.Text = text;

    public void ToggleUpObject(bool isOn) => RankUpObject.OrNull()?.SetActive(isOn);

    public void ToggleDownObject(bool isOn) => RankDownObject.OrNull()?.SetActive(isOn);

    public void SetLeaderboardButtonActive(bool isActive) => LeaderboardButton.OrNull()?.SetActive(isActive);

    public void SwapToMainTimer() => SwapTimers(QualifierTimerText, mainTimerText);

    public void SetGoalDesc(string text) => GoalDesc.OrNull()?.Text = text;

    public void SetGoalDescActive(bool isActive) => GoalDesc.OrNull()?.GameObject.SetActive(isActive);

    public void SetQualifierCompleteButtonActive(bool isActive) => QualifierCompleteButton.OrNull()?.SetActive(isActive);

    public void SetQualifierParentActive(bool isActive) => QualifierParent.OrNull()?.SetActive(isActive);

    public void SetQualifierMeterProgress(int current, int target) => QualifierProgressMeter.OrNull()?.AnimateProgressBar(current, target, 0, true, true);

    public void SetQualifierProgressTitle(string text) => QualifierProgressTitleText.OrNull()?.Text = text;

    public void SetQualifierInfoText(string text) => QualifierInfoText.OrNull()?.Text = text;

    public void SetQualifierInfoTarget(string text) => QualifierInfoTarget.OrNull()?.Text = text;

    public void SwapToQualifierTimer() => SwapTimers(mainTimerText, QualifierTimerText);

    public void OnQualifierCompleteClicked() => QualifierCompleteClicked?.Invoke();

    public void OnViewLeaderboardClicked() => ViewLeaderboardClicked?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        mainTimerText = TimerText;
    }

    /// <summary>The hub writes the time into whichever is seen. A card with one timer keeps it.</summary>
    private void SwapTimers(Label? from, Label? to)
    {
        if (!to.Exists())
            return;
        from.OrNull()?.GameObject.SetActive(false);
        to.GameObject.SetActive(true);
        TimerText = to;
    }
}
