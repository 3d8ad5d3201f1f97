public interface ISeasonalEventProgressView : IMonobehaviorView
{
    event Action? ViewTickedInNextUnlockState;

    void SetProgressLabel(string text);

    void SetNextLevelLabel(string text);

    void SetProgressMeter(float fraction);

    void SetEventCompleteImageVisibility(bool isVisible);

    void SetDifficultyImageBgVisibility(int difficulty, bool isVisible);

    void SetProgressMeterVisibility(bool isVisible);

    void SetNextUnlockObjectVisibility(bool isVisible);

    void SetNextUnlockTimerLabel(string text);

    void SetTitle(string text);

    bool IsOnMainUI();
}

/// <summary>How far it is to the next milestone, or how long it still sleeps.</summary>
public class SeasonalEventProgressView : MonobehaviorView, ISeasonalEventProgressView
{
    [OptionalReference]
    public Label? Title;
    public Label? ProgressLabel;
    public Label? NextLevelLabel;
    public ProgressMeterController? ProgressMeter;
    public GameObject? MeterParent;
    public GameObject? EventCompleteImage;
    public GameObject? NextTierUnlockedObject;
    public Label? NextTierUnlockedTimer;

    /// <summary>By the difficulty's number.</summary>
    public List<GameObject> DifficultyBgImages = [];
    public bool OnMainUI;

    public event Action? ViewTickedInNextUnlockState;

    public void SetProgressLabel(string text) => ProgressLabel.OrNull()?.Text = text;

    public void SetNextLevelLabel(string text) => NextLevelLabel.OrNull()?.Text = text;

    public void SetProgressMeter(float fraction) => ProgressMeter.OrNull()?.SetProgress(fraction);

    public void SetEventCompleteImageVisibility(bool isVisible) => EventCompleteImage.OrNull()?.SetActive(isVisible);

    public void SetDifficultyImageBgVisibility(int difficulty, bool isVisible) => DifficultyBgImages.ElementAtOrDefault(difficulty).OrNull()?.SetActive(isVisible);

    public void SetProgressMeterVisibility(bool isVisible) => MeterParent.OrNull()?.SetActive(isVisible);

    public void SetNextUnlockObjectVisibility(bool isVisible) => NextTierUnlockedObject.OrNull()?.SetActive(isVisible);

    public void SetNextUnlockTimerLabel(string text) => NextTierUnlockedTimer.OrNull()?.Text = text;

    public void SetTitle(string text) => Title.OrNull()?.Text = text;

    public bool IsOnMainUI() => OnMainUI;

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);

    protected override void OnStep()
    {
        if (NextTierUnlockedObject.OrNull()?.ActiveInHierarchy == true)
            ViewTickedInNextUnlockState?.Invoke();
    }
}
