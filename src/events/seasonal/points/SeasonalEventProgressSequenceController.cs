public interface ISeasonalEventProgressSequenceController : IMonobehaviorViewController<ISeasonalEventProgressSequenceView>
{
    /// <summary>Whether there are points that the player hasn't seen arrive.</summary>
    bool IsProgressSequenceNeeded();

    void StartSequence();

    event Action SequenceFinished;

    /// <summary>With the points that the meter has reached.</summary>
    event Action<int> SingleSequencePortionFinished;
}

/// <summary>Has the points of the last levels fly into the meter, and keeps all touches away meanwhile.</summary>
public sealed class SeasonalEventProgressSequenceController : MonobehaviorViewController<ISeasonalEventProgressSequenceView>,
    ISeasonalEventProgressSequenceController
{
    public const float DELAY_PER_OBJECT = 0.1f;

    private readonly ISeasonalEventProgress _progress;
    private readonly ISeasonalEventConfig _config;
    private readonly BackButtonGuard _backButton;
    private int _lastKnownProgress;
    private int _lastKnownLevelProgressingTo;
    private bool _isLastKnownLevelFree;

    /// <summary>Fixed when they start, for more may be earned meanwhile.</summary>
    private int flying;

    public SeasonalEventProgressSequenceController(ISeasonalEventProgress progress, IHardwareEventUtils hardwareUtils, ISeasonalEventConfig config)
    {
        (_progress, _config, _backButton) = (progress, config, new BackButtonGuard(hardwareUtils, nameof(SeasonalEventProgressSequenceController)));
        UpdateLastKnownData();
    }

    public event Action SequenceFinished = static () => { };

    public event Action<int> SingleSequencePortionFinished = static _ => { };

    /// <summary>A new event begins below what was shown of the last one.</summary>
    public bool IsProgressSequenceNeeded()
    {
        _lastKnownProgress = Math.Min(_lastKnownProgress, _progress.Progress);
        return _lastKnownProgress < _progress.Progress;
    }

    public void StartSequence()
    {
        if (flying > 0 || _view == null || _destroyed)
            return;
        _backButton.Pause();
        _view.SetInputBlockerState(true);
        flying = _progress.Progress - _lastKnownProgress;
        if (flying > _view.CachedProgressObjectsCount)
            _view.InstantiateAndCacheProgressObjects(flying - _view.CachedProgressObjectsCount);
        _view.ResetProgressObjectsToOrigin(flying);
    }

    public override void RegisterView(ISeasonalEventProgressSequenceView view)
    {
        _destroyed = false;
        base.RegisterView(view);
    }

    protected override void ViewRegistered()
    {
        _view!.ProgessObjectAnimationComplete += OnLanded;
        _view.ProjectObjectsPositionReset += LetThemFly;
        _view.ViewDisabled += End;
    }

    protected override void ViewDestroyed()
    {
        _view!.ProgessObjectAnimationComplete -= OnLanded;
        _view.ProjectObjectsPositionReset -= LetThemFly;
        _view.ViewDisabled -= End;
        End();
    }

    protected override List<string>? GetThemeIDs() => _config.GetCurrentThemeIDs();

    private void LetThemFly() => _view!.AnimateObjectsToTarget(flying, DELAY_PER_OBJECT);

    private void OnLanded(int place)
    {
        _view!.HideProgressObject(place);
        if (flying == 0)
            return;
        var reached = _lastKnownProgress + place + 1;
        if (reached <= GetTotalPointsForTargetLevel())
            SingleSequencePortionFinished(reached);
        if (place + 1 == flying)
            End();
    }

    /// <summary>Also for a screen that goes before the last has landed.</summary>
    private void End()
    {
        if (flying == 0)
            return;
        flying = 0;
        UpdateLastKnownData();
        _view!.SetInputBlockerState(false);
        _backButton.Resume();
        SequenceFinished();
    }

    /// <summary>The meter stops at the next milestone. A free one wants nothing, so it goes on to the one behind it.</summary>
    private int GetTotalPointsForTargetLevel()
    {
        var total = _progress.GetTotalPointsToLevel(_lastKnownLevelProgressingTo);
        if (!_isLastKnownLevelFree)
            return total;
        _isLastKnownLevelFree = false;
        var (count, further) = (_config.GetMilestoneConfigsForCurrentEvent().Count, total);
        do
            further = _progress.GetTotalPointsToLevel(++_lastKnownLevelProgressingTo);
        while (further == total && _lastKnownLevelProgressingTo + 1 < count);
        return further;
    }

    private void UpdateLastKnownData()
    {
        _lastKnownProgress = _progress.Progress;
        var next = _progress.GetProgressingMilestoneWithIndex("");
        (_lastKnownLevelProgressingTo, _isLastKnownLevelFree) = (next.Index, next.Config.Difficulty == SeasonalEventMilestoneDifficulty.FREE);
    }
}
