/*
 * Drives one habitat icon on the map: Init brings the habitat's state into the view, and OnClicked
 * decides where a tap leads. A tap has to pass several checks before a coroutine closes the
 * clouds, loads the sanctuary and changes the game state. From its constructor until Dispose the
 * controller also listens to the manager's OnDataChanged, to renew the badge counts of an unlocked
 * habitat.
 */
using System.Collections;
using System.Globalization;
using AnimalHabitatState = AnimalSanctuaryHabitatModel.AnimalHabitatState;
using State = GameStateMachine.State;

public interface IAnimalSanctuaryMapIconController
{
    void Init(IAnimalSanctuaryHabitatModel? habitat);

    void OnClicked(string habitatType);
}

/// <summary>Shows a habitat as it is, and leads into it.</summary>
public sealed class AnimalSanctuaryMapIconController : IAnimalSanctuaryMapIconController, IDisposable
{
    /// <summary>
    /// Pause between starting the clouds and starting the load, so the map is on its way out of
    /// sight before anything changes.
    /// </summary>
    private const float WAIT_FOR_CLOUDS_DELAY = 0.35f;
    private const string ANALYTICS_SOURCE_TYPE = "map_screen";

    /// <summary>Its animals come first, so nobody finds the place empty.</summary>
    private const string FirstHabitat = "panda";

    /// <summary>Of all icons together: two taps at once lead to one place.</summary>
    private static bool isOnTheWay;

    private readonly IAnimalSanctuaryMapIconView _view;
    private readonly IAnimalSanctuaryManager _manager;
    private readonly IAnimalSanctuaryMapIconNotificationController _notificationController;
    private readonly IAnimalSanctuaryMainController _sanctuaryMainController;
    private readonly IAnimalSanctuaryAnalytics _analytics;
    private readonly IAnimalSanctuaryUtils _utils;
    private readonly IGameStateMachine _stateMachine;
    private readonly ITextWrapper _text;
    private readonly IUpdateMgrService _updateMgr;
    private readonly ICustomLogger _logger;
    private AnimalHabitatState _state;
    /// <summary>
    /// False before the first Init and after Dispose, so a data change then doesn't touch the
    /// badges.
    /// </summary>
    private bool _canUpdateNotifications;

    /// <summary>
    /// A static field outlives a reset of the services. Left true by a transition that was cut off,
    /// it would keep later taps from entering any habitat.
    /// </summary>
    static AnimalSanctuaryMapIconController() => Locator.AddReset(static () => isOnTheWay = false);

    public AnimalSanctuaryMapIconController(IAnimalSanctuaryMapIconView view, IAnimalSanctuaryManager manager,
        IAnimalSanctuaryMapIconNotificationController notificationController, IAnimalSanctuaryMainController sanctuaryMainController,
        IAnimalSanctuaryAnalytics analytics, IAnimalSanctuaryUtils utils, IGameStateMachine stateMachine, ITextWrapper text, IUpdateMgrService updateMgr,
        ICustomLogger logger)
    {
        (_view, _manager, _notificationController, _sanctuaryMainController) = (view, manager, notificationController, sanctuaryMainController);
        (_analytics, _utils, _stateMachine, _text, _updateMgr, _logger) = (analytics, utils, stateMachine, text, updateMgr, logger);
        // From here on the manager's event holds this controller, until Dispose takes the handler
        // off again.
        manager.OnDataChanged += OnDataChanged;
    }

    public void Init(IAnimalSanctuaryHabitatModel? habitat)
    {
        if (habitat == null)
        {
            _logger.ErrorLog("AnimalSanctuaryMapIconController.Init() - habitat model is null");
            return;
        }
        // Asked of the manager by type and kept for OnClicked, so a tap is judged by the state
        // that was last shown.
        _state = _manager.GetHabitatState(habitat.HabitatType);
        _canUpdateNotifications = _state == AnimalHabitatState.Unlocked;
        // At most one of the three groups is visible: ComingSoon, for instance, gives false, true,
        // false. Setting all three each time also hides the group of the state before.
        _view.ToggleUnlockedVisibility(_state == AnimalHabitatState.Unlocked);
        _view.ToggleComingSoonVisibility(_state == AnimalHabitatState.ComingSoon);
        _view.ToggleLockedVisibility(_state == AnimalHabitatState.Locked);
        _view.SetHabitatName(_text.HabitatName(habitat.HabitatType));
        _view.SetLevelText(habitat.HabitatLevel.ToString(CultureInfo.InvariantCulture));
        // A habitat with no predecessor has no condition to name, and the text is left as it was.
        if (habitat.OpensAfter is { } before)
            _view.SetWayToOpen(_text.TranslateIfContains("as_habitat_opens",
                [_text.HabitatName(before), habitat.OpensAtLevel.ToString(CultureInfo.InvariantCulture)]));
        // Init has to come before the counts, because the badge keys are built from the habitat
        // type it stores.
        _notificationController.Init(_view, habitat.HabitatType);
        _notificationController.UpdateNotificationCounts();
    }

    /// <summary>
    /// The first check that matches decides. Being offline comes before all else, and an empty
    /// panda habitat with its intro unfinished gives the alert whatever its state is. A tap on an
    /// unlocked habitat while a transition is running matches nothing and is dropped.
    /// </summary>
    public void OnClicked(string habitatType)
    {
        if (!_utils.IsNetworkStatusOnline())
            _sanctuaryMainController.ShowNetworkStatusAlertAndExit();
        else if (habitatType == FirstHabitat && _utils.IsPandaHabitatIntroFtueSequenceUnfinished() && _manager.GetTotalAnimalsForHabitatType(habitatType) == 0)
            _utils.ShowAlert("as_habitat_" + FirstHabitat, "as_panda_ftue_not_finished", null);
        else if (_state != AnimalHabitatState.Unlocked)
            _analytics.LockedHabitatClicked(habitatType, _state.ToString());
        else if (!isOnTheWay)
        {
            _updateMgr.StartSequence(DoTransitionToAnimalHabitat(habitatType));
            // Serves the analytics alone; a habitat the manager doesn't have is reported with
            // level 0 and 0 animals.
            var habitat = _manager.GetHabitat(habitatType);
            _analytics.EnterAnimalHabitat(_manager.GetInventory("paws"), _manager.GetInventory("kibbles"), habitatType, habitat?.HabitatLevel ?? 0,
                habitat?.Animals.Count ?? 0, ANALYTICS_SOURCE_TYPE);
        }
    }

    public void Dispose()
    {
        _canUpdateNotifications = false;
        _manager.OnDataChanged -= OnDataChanged;
    }

    /// <summary>
    /// The clouds closed here are opened by the callback of the state change, so the player doesn't
    /// see the map being swapped for the habitat.
    /// </summary>
    private IEnumerator DoTransitionToAnimalHabitat(string habitatType)
    {
        isOnTheWay = true;
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        yield return WAIT_FOR_CLOUDS_DELAY;
        _manager.LoadAnimalSanctuary("AnimalSanctuaryMapIconController.DoTransitionToAnimalHabitat", (_, _) =>
        {
            // Lowered as soon as the load has called back. The arguments of that callback are
            // ignored, so the state change follows whatever they say.
            isOnTheWay = false;
            _stateMachine.TransitionState(State.AnimalSanctuary, State.AnimalHabitat, static () => TransitionManager.TransitionOut(0), habitatType);
        });
    }

    private void OnDataChanged()
    {
        if (_canUpdateNotifications)
            _notificationController.UpdateNotificationCounts();
    }
}
