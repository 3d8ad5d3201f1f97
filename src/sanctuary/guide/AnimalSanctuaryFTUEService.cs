/*
 * Starts the guide's lessons about the sanctuary and answers questions about their progress.
 * TryShow asks the controller whether a category is due, then either calls back at once or gives
 * the DoShow sequence to the update manager, which steps it through the delay, the lesson and the
 * final callback. Progress is read from and written to the controller alone; the only data held
 * here is the list of categories.
 */
using System.Collections;

/// <inheritdoc cref="IAnimalSanctuaryFTUEService"/>
public sealed class AnimalSanctuaryFTUEService(IUpdateMgrService _updateMgr, ILorvaneFtueController _ftueCtrl) : IAnimalSanctuaryFTUEService
{
    /// <summary>
    /// Each category name below also has its place in FtueCategories. A new one must be added there
    /// too, or IsAllFtueComplete will not wait for it.
    /// </summary>
    public const string FTUE_CATEGORY_HUD = "ANIMAL_SANCTUARY_HUD";
    public const string FTUE_CATEGORY_MAP_INTRO = "ANIMAL_SANCTUARY_MAP_INTRO";
    public const string FTUE_CATEGORY_RESCUE_START = "ANIMAL_SANCTUARY_RESCUE_START";
    public const string FTUE_CATEGORY_RESCUE_GIVE_RESOURCES = "ANIMAL_SANCTUARY_RESCUE_GIVE_RESOURCES";
    public const string FTUE_CATEGORY_RESCUE_ONGOING = "ANIMAL_SANCTUARY_RESCUE_ONGOING";
    public const string FTUE_CATEGORY_RESCUE_PURCHASE_FREE = "ANIMAL_SANCTUARY_RESCUE_PURCHASE_FREE";
    public const string FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL = "ANIMAL_SANCTUARY_RESCUE_WELCOME_ANIMAL";
    public const string FTUE_CATEGORY_HABITAT_INTRO = "ANIMAL_SANCTUARY_HABITAT_INTRO";
    public const string FTUE_CATEGORY_RETURN_ANIMAL = "ANIMAL_SANCTUARY_RETURN_ANIMAL";
    public const string FTUE_CATEGORY_ANIMAL_STATS = "ANIMAL_SANCTUARY_ANIMAL_STATS";
    public const string FTUE_CATEGORY_ANIMAL_RETURN_CONFIRMATION = "ANIMAL_SANCTUARY_ANIMAL_RETURN_CONFIRMATION";
    public const string FTUE_CATEGORY_FEEDING_TIME_START = "ANIMAL_SANCTUARY_FEEDING_TIME_START";
    public const string FTUE_CATEGORY_FEEDING_TIME_CONFIRMATION = "ANIMAL_SANCTUARY_FEEDING_TIME_CONFIRMATION";
    public const string FTUE_CATEGORY_FEEDING_TIME_ONGOING = "ANIMAL_SANCTUARY_FEEDING_TIME_ONGOING";
    public const string FTUE_CATEGORY_ANIMAL_GROWTH_START = "ANIMAL_SANCTUARY_ANIMAL_GROWTH_START";
    public const string FTUE_CATEGORY_ANIMAL_GROWTH_ONGOING = "ANIMAL_SANCTUARY_ANIMAL_GROWTH_ONGOING";
    public const string FTUE_CATEGORY_DECO_INTRO = "ANIMAL_SANCTUARY_DECO_INTRO";
    public const string FTUE_CATEGORY_DECO_PURCHASE = "ANIMAL_SANCTUARY_DECO_PURCHASE";
    public const string FTUE_CATEGORY_POST_DECO_PURCHASE = "ANIMAL_SANCTUARY_POST_DECO_PURCHASE";
    public const string FTUE_CATEGORY_ALMOST_READY = "ANIMAL_SANCTUARY_ALMOST_READY";
    public const string FTUE_CATEGORY_CLUB_POINT = "ANIMAL_SANCTUARY_CLUB_POINT";
    public const string FTUE_CATEGORY_RESCUE_REMINDER = "ANIMAL_SANCTUARY_RESCUE_REMINDER";
    public const string FTUE_CATEGORY_EVENT_CENTER_HUD = "ANIMAL_SANCTUARY_EVENT_CENTER_HUD";
    public const string FTUE_CATEGORY_EVENT_CENTER_QUEST = "ANIMAL_SANCTUARY_EVENT_CENTER_QUEST";

    /// <summary>
    /// Built once per service and handed out as the list itself, so a caller who changes it also
    /// changes what IsAllFtueComplete checks.
    /// </summary>
    public List<string> FtueCategories { get; } =
    [
        FTUE_CATEGORY_HUD, FTUE_CATEGORY_MAP_INTRO, FTUE_CATEGORY_RESCUE_START, FTUE_CATEGORY_RESCUE_GIVE_RESOURCES, FTUE_CATEGORY_RESCUE_ONGOING,
        FTUE_CATEGORY_RESCUE_PURCHASE_FREE, FTUE_CATEGORY_RESCUE_WELCOME_ANIMAL, FTUE_CATEGORY_HABITAT_INTRO, FTUE_CATEGORY_RETURN_ANIMAL,
        FTUE_CATEGORY_ANIMAL_STATS, FTUE_CATEGORY_ANIMAL_RETURN_CONFIRMATION, FTUE_CATEGORY_DECO_INTRO, FTUE_CATEGORY_DECO_PURCHASE,
        FTUE_CATEGORY_FEEDING_TIME_START, FTUE_CATEGORY_FEEDING_TIME_CONFIRMATION, FTUE_CATEGORY_FEEDING_TIME_ONGOING,
        FTUE_CATEGORY_ANIMAL_GROWTH_START, FTUE_CATEGORY_ANIMAL_GROWTH_ONGOING, FTUE_CATEGORY_ALMOST_READY, FTUE_CATEGORY_CLUB_POINT,
        FTUE_CATEGORY_RESCUE_REMINDER, FTUE_CATEGORY_POST_DECO_PURCHASE, FTUE_CATEGORY_EVENT_CENTER_HUD, FTUE_CATEGORY_EVENT_CENTER_QUEST,
    ];

    public bool TryShow(string name, float delay, Action? done, Action? cutShort = null)
    {
        if (!ShouldShow(name))
        {
            // Runs before TryShow returns, so a caller who gets false must not run the same
            // follow-up again.
            done?.Invoke();
            return false;
        }
        // True means only that the sequence was handed over; the lesson itself ends later, in
        // DoShow.
        _updateMgr.StartSequence(DoShow(name, delay, done, cutShort));
        return true;
    }

    public bool ShouldShow(string name) => _ftueCtrl.ShouldShow(name);

    public void FinishFTUE(string name) => _ftueCtrl.FinishCategory(name);

    public bool IsFtueCategoryFinished(string name) => _ftueCtrl.IsCategoryFinished(name);

    public bool IsFtueCategoryStarted(string name) => _ftueCtrl.IsCategoryStarted(name);

    public void HideView() => _ftueCtrl.HideView();

    public bool IsAllFtueComplete() => FtueCategories.TrueForAll(IsFtueCategoryFinished);

    /// <summary>
    /// Looks at the last decoration lesson alone, so it can be true while the intro or purchase
    /// category is unfinished.
    /// </summary>
    public bool IsAllDecoFtueComplete() => IsFtueCategoryFinished(FTUE_CATEGORY_POST_DECO_PURCHASE);

    public bool IsShowing() => _ftueCtrl.IsShowing();

    /// <summary>
    /// As an iterator it does nothing until the update manager steps it.
    /// </summary>
    private static IEnumerator DoShow(string name, float delay, Action? done, Action? cutShort)
    {
        // Zero or a negative delay goes straight to the lesson. The wait is yielded as a bare
        // float, whose meaning is left to whoever steps the sequence.
        if (delay > 0)
            yield return delay;
        // Holds the one callback to run at the end. A cut-short lesson swaps it for cutShort, so
        // done and cutShort never both run; if cutShort is null, neither does.
        var end = done;
        yield return LorvaneFtueView.ShowCategory(name, true, true, "", onCutShort: () => end = cutShort);
        end?.Invoke();
    }
}
