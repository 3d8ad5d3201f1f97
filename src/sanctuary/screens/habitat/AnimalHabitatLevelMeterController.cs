/*
 * Drives the level meter of a habitat: name, level and fill follow the manager's data, and gained
 * XP is shown as a timed fill. Init has to come first, since it stores the habitat type and map
 * view that the other steps use. While the view is enabled, each data change runs Refresh, which
 * sets the values at once. SetLevelProgressWithAnim instead moves the meter through coroutines and
 * reports the end to its caller.
 */
using System.Collections;
using System.Globalization;

public interface IAnimalHabitatLevelMeterController
{
    void Init(IAnimalHabitatMapView? mapView, string habitatType);

    void InitPopupView(AnimalHabitatPopupView? popupView);

    void OnViewDisable();

    void OnViewEnable();

    void OnClicked();

    void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done);
}

public sealed class AnimalHabitatLevelMeterController(IAnimalHabitatLevelMeterView view, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryHabitatStateInputManager habitatStateInputMgr, IAnimalSanctuaryAnalytics analytics, ITextWrapper text, IUpdateMgrService updateMgr,
    ICustomLogger logger) : IAnimalHabitatLevelMeterController
{
    private const string WAIT_ANIM = "wait";
    private const string INCREASE_XP_ANIM = "xp_increase";
    /// <summary>
    /// The length of one fill; a gain in level takes two, so about twice as long.
    /// </summary>
    private const float FillSeconds = 1;

    /// <summary>
    /// Empty until Init; Refresh then does nothing, so data changes that come earlier do no harm.
    /// </summary>
    private string _habitatType = "";
    private IAnimalHabitatMapView? _mapView;

    public void Init(IAnimalHabitatMapView? mapView, string habitatType)
    {
        (_mapView, _habitatType) = (mapView, habitatType);
        Refresh();
    }

    /// <summary>
    /// Needs Init before it, because the popup is given the stored type and map view. The click is
    /// reported even if the popup is missing, provided the habitat is known.
    /// </summary>
    public void InitPopupView(AnimalHabitatPopupView? popupView)
    {
        if (popupView.Exists())
            popupView.Init(_habitatType, _mapView!);
        else
            logger.ErrorLog("AnimalHabitatLevelMeterController.InitPopupView() - popup view is null");
        if (manager.GetHabitat(_habitatType) is { } habitat)
            analytics.ClickHabitatMeterButton(_habitatType, habitat.HabitatLevel,
                manager.GetXpRequiredForHabitatLevel(_habitatType, habitat.HabitatLevel + 1), habitat.XpBalance);
    }

    /// <summary>
    /// Pairs with OnViewEnable; a disabled view hears of no changes.
    /// </summary>
    public void OnViewDisable() => manager.OnDataChanged -= Refresh;

    public void OnViewEnable() => manager.OnDataChanged += Refresh;

    public void OnClicked()
    {
        if (habitatStateInputMgr.CanClickHabitatInfoButton())
            view.CreateAndShowHabitatInfoPopup();
    }

    /// <summary>However many levels are gained, the meter fills twice at most.</summary>
    public void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done)
    {
        view.PlayLevelMeterGlowAnimation(INCREASE_XP_ANIM);
        // From level 2 at 0.6 to level 4 at 0.3 the meter fills from 0.6 to 1 labelled 2, then
        // from 0 to 0.3 labelled 4. Level 3 is never shown.
        if (levelBefore == levelAfter)
            Fill(progressBefore, progressAfter, levelBefore, done);
        else if (levelBefore < levelAfter)
            Fill(progressBefore, 1, levelBefore, () => Fill(0, progressAfter, levelAfter, done));
        else
        {
            logger.ErrorLog(string.Create(CultureInfo.InvariantCulture,
                $"AnimalHabitatLevelMeterView.SetLevelProgressWithAnim: levelBefore {levelBefore} is greater than levelAfter {levelAfter}"));
            // Nothing is animated for a falling level, but the caller still hears that it is over
            // and can go on.
            done?.Invoke();
        }
    }

    private void Refresh()
    {
        if (_habitatType.Length == 0)
            return;
        // A type that the manager doesn't know is logged, and the view keeps its last values.
        if (manager.GetHabitat(_habitatType) is not { } habitat)
        {
            logger.ErrorLog("AnimalHabitatLevelMeterController.Refresh() - could not find habitat model for " + _habitatType);
            return;
        }
        view.SetHabitatLevel(habitat.HabitatLevel);
        view.SetHabitatName(text.HabitatName(_habitatType));
        view.SetLevelProgress(manager.GetHabitatLevelProgress(_habitatType));
    }

    private void Fill(float before, float after, int level, Action? done) => updateMgr.StartSequence(DoFill(before, after, level, done));

    private IEnumerator DoFill(float before, float after, int level, Action? done)
    {
        view.PlayLevelMeterSfx();
        view.SetHabitatLevel(level);
        view.ToggleLevelMeterGlowVisibility(true);
        view.SetLevelMeterValue(before);
        // Moves in a straight line over the time passed, whatever the frame rate: from 0.2 to 0.6,
        // a quarter of the way through, the meter stands at 0.3.
        for (var t = 0f; t < FillSeconds; t += Clock.Delta)
        {
            view.SetLevelMeterValue(before + Math.Clamp(t / FillSeconds, 0, 1) * (after - before));
            yield return null;
        }
        // The last step of the loop falls short of the end, so the exact value is set here.
        view.SetLevelMeterValue(after);
        view.ToggleLevelMeterGlowVisibility(false);
        view.PlayLevelMeterGlowAnimation(WAIT_ANIM);
        // Comes last, because after a gain in level it starts the second fill, which sets level,
        // glow and value anew.
        done?.Invoke();
    }
}
