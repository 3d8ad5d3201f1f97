using State = GameStateMachine.State;
using UIShowConfig = Jorn.V1_1.UIBaseController.UIShowConfig;

/// <summary>Runs the sanctuary's main screen: what happens when it shows, the way out, and what may be touched meanwhile.</summary>
public sealed partial class AnimalSanctuaryMainController(IAnimalSanctuaryManager uiManager, IAnimalSanctuaryMainHudController mainHudController,
    IAnimalSanctuaryMapController mapController, IAnimalSanctuaryMapIntroController mapIntroController, IAnimalSanctuaryFTUEService ftue,
    IAnimalSanctuaryUtils utils, IGameStateMachine gameStateMachine, IAnimalSanctuaryAnalytics analytics, IUpdateMgrService updateMgr, ICustomLogger logger,
    IOwnPrefsService playerPrefsService, IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils)
    : FullScreenViewController<IAnimalSanctuaryMainView>(fullScreenManager, hardwareEventUtils), IAnimalSanctuaryMainController
{
    /// <summary>The manager reads it, too: who comes again gets quests, whatever the guide did.</summary>
    private const string SANCTUARY_ENTRANCE_COUNT_KEY = "entered_animal_sanctuary_count";
    private const int SANCTUARY_ENTRANCE_MIN_COUNT_FOR_QUESTS = 2;

    /// <summary>Holds Escape back while the exit is locked; one pause, however many lock.</summary>
    private readonly BackButtonGuard exitLock = new(hardwareEventUtils, AnimalSanctuaryMainView.SCREEN_KEY);

    public void OnShowStarted()
    {
        _view?.PlayJukeboxMusic("Music_sunrise");
        SetHudVisible(false);
    }

    public void OnShowFinished()
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMainController.PostShow() - View is null");
            return;
        }
        _view.HideIslandOrEndOfWorld();
        CountEntrance();
        if (gameStateMachine.PriorState() is State.EventHubMain or State.AnimalHabitat or State.BetUpV2AnimalSanctuaryMain)
        {
            AfterShow();
            return;
        }
        exitLock.Pause();
        mapIntroController.PlayIntro(AfterShow);
    }

    public void OnHide()
    {
        SetHudVisible(true);
        exitLock.Resume();
    }

    public void ToggleMainUiInteractable(bool interactable)
    {
        if (_view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMainController.ToggleMainUiInteractable() - View is null");
            return;
        }
        _view.ToggleExitButtonInteractable(interactable);
        if (interactable)
            exitLock.Resume();
        else
            exitLock.Pause();
        mapController.ToggleMapIconsInteractable(interactable);
        _view.ToggleEventCenterButtonInteractable(interactable);
    }

    public void ToggleMainHudVisibility(bool visible)
    {
        if (visible)
            mainHudController.Show();
        else
            mainHudController.Hide();
    }

    public void UpdateSanctuaryElementsForEventCenter()
    {
        mainHudController.Hide();
        SetDestroyAfterHide(false);
        ToggleMainUiInteractable(false);
        // From there a level may follow, and then the map.
        _view?.PlayJukeboxMusic("Music_mokuMenu");
    }

    public void OnClickInfo() => utils.ShowAnimalSanctuaryMap_FTUE(null);

    public void EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure()
    {
        _view?.Destroy();
        uiManager.UnloadAllBundles();
    }

    public void ShowNetworkStatusAlertAndExit() => utils.ShowAlert("error", "as_network_error", () =>
    {
        // The guide goes on at the next visit, so he must find himself elsewhere.
        Exit();
        if (ftue.IsShowing())
            ftue.HideView();
    });

    protected override void ViewRegistered() => utils.NetworkStatusNotOnline += OnConnectionLost;

    protected override void ViewDestroyed()
    {
        utils.NetworkStatusNotOnline -= OnConnectionLost;
        exitLock.Resume();
        _view = null;
    }

    protected override void OnExitClicked()
    {
        analytics.SanctuaryCloseClicked();
        Exit();
    }

    /// <summary>The screen may be waiting beneath a habitat or the hub, which know their own way out.</summary>
    private void OnConnectionLost()
    {
        if (uiManager.IsInAnimalSanctuaryState())
            ShowNetworkStatusAlertAndExit();
    }

    private void Exit()
    {
        try
        {
            if (_view == null)
                return;
            SetDestroyAfterHide(true);
            _uiPerformanceManager.FullScreenDidStartHide(_view.ScreenKey, null);
            _view.Hide();
            uiManager.UnloadAllBundles();
            _view.PlayJukeboxMusic("Music_mokuMenu");
        }
        catch (Exception exception)
        {
            logger.ErrorLog("AnimalSanctuaryMainController.Exit() - Exception thrown", exception);
        }
    }

    private void AfterShow()
    {
        if (_view == null)
            return;
        if (!utils.IsNetworkStatusOnline())
        {
            ShowNetworkStatusAlertAndExit();
            return;
        }
        SetHudVisible(true);
        ToggleMainUiInteractable(true);
        // Somebody may have been found meanwhile, and is greeted first.
        if (mainHudController.RescueHudController?.IsWelcomeViewActive() == true)
            ToggleMainHudVisibility(false);
        else
            _view.InitHints();
        StartRescueFtueSequence();
        new AnimalSanctuaryEventCenterHudFtueHandler(ftue, uiManager).TryHandle(null, null);
    }

    private void SetHudVisible(bool visible)
    {
        ToggleMainHudVisibility(visible);
        _view?.ToggleEventCenterButtonVisible(visible);
        mainHudController.ToggleRescueHudVisibility(visible);
    }

    private void SetDestroyAfterHide(bool destroys)
    {
        var config = _view?.GetShowConfig() ?? new UIShowConfig();
        config.destroyAfterHide = destroys;
        _view?.SetShowConfig(config);
    }

    private void CountEntrance()
    {
        var count = playerPrefsService.GetInt(SANCTUARY_ENTRANCE_COUNT_KEY);
        if (count >= SANCTUARY_ENTRANCE_MIN_COUNT_FOR_QUESTS)
            return;
        playerPrefsService.SetInt(SANCTUARY_ENTRANCE_COUNT_KEY, count + 1);
        playerPrefsService.Save();
    }
}
