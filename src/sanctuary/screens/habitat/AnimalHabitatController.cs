/*
 * Init takes the habitat's model, marks its contents as seen and hands decorations and animals to
 * the view, noting each as a picture still to come. OnAssetLoaded ticks them off, and the opening
 * started by OnDidFinishShow waits for that, so Init has to come before the show. There are two
 * ways out: Leave goes back to the map of the sanctuary, and a lost connection leads to where the
 * player entered from. Both set the input state to None and change the game state under cover of
 * clouds.
 */
using State = GameStateMachine.State;

/// <summary>Fills a habitat, opens it once all its pictures are there, and leads out again.</summary>
public sealed partial class AnimalHabitatController(IAnimalSanctuaryManager manager, IGameStateMachine stateMachine,
    IAnimalSanctuaryNewDecoBadgeService decoBadge, IAnimalSanctuaryNewHabitatBadgeService habitatBadge, IAnimalSanctuaryAnimalStateBadgeService animalStateBadge,
    IAnimalSanctuaryDeviceStorageService storage, IAnimalSanctuaryFTUEService ftue, IAnimalSanctuaryHabitatStateInputManager habitatStateInputMgr,
    IAnimalSanctuaryMainEntranceFlow sanctuaryMainEntranceFlow, IAnimalSanctuaryUtils utils, IAnimalSanctuaryAnalytics analytics,
    IActivityIndicator activityIndicator, IUpdateMgrService updateMgr, ICustomLogger logger, IUiFullScreenManager fullScreenManager,
    IHardwareEventUtils hardwareEventUtils) : FullScreenViewController<IAnimalHabitatView>(fullScreenManager, hardwareEventUtils), IAnimalHabitatController
{
    private const float MusicFade = 1.2f;

    /// <summary>The map needs a moment to bring its buttons.</summary>
    private const float HubDelay = 0.5f;

    /// <summary>
    /// Keyed by slot id for decorations and by animal id for animals; false means not loaded yet or
    /// failed.
    /// </summary>
    private readonly Dictionary<string, bool> _assetsLoadingStatus = [];
    private IAnimalSanctuaryHabitatModel? _habitatModel;
    private IAnimalHabitatMapView? _mapView;
    private IAnimalHabitatFeedingView? _feedingView;
    private bool _assetsDoneLoading;

    /// <summary>
    /// Without a model for the type it logs and returns before the views are taken over or anything
    /// is placed.
    /// </summary>
    public void Init(string habitatType, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingView? feedingView)
    {
        _habitatModel = manager.GetHabitat(habitatType);
        if (_habitatModel == null)
        {
            logger.ErrorLog("AnimalHabitatController.Init() - could not find habitat model for " + habitatType);
            return;
        }
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Default);
        (_mapView, _feedingView) = (mapView, feedingView);
        // Entries of a habitat shown earlier would otherwise count among the pictures to wait for.
        _assetsLoadingStatus.Clear();
        _assetsDoneLoading = false;
        MarkSeen(_habitatModel);
        // The slot views are set up before PlaceAnimals picks among them.
        _view!.InitAnimalSlotViews();
        PlaceDecos(_habitatModel);
        PlaceAnimals(_habitatModel);
    }

    /// <summary>
    /// Nothing can be tapped or scrolled during the opening; LetPlay lifts both locks.
    /// </summary>
    public void OnDidStartShow()
    {
        _view!.DisableAllSlotButtons();
        _view.DisableScrolling();
    }

    /// <summary>
    /// Online, the opening runs the finished callback itself once the pictures are there; offline
    /// there is no opening, so it is run here.
    /// </summary>
    public void OnDidFinishShow()
    {
        if (utils.IsNetworkStatusOnline())
        {
            opening = updateMgr.StartSequence(DoDelayOpening());
            return;
        }
        // Clouds would cover the message.
        _view!.RunShowFinishedCallbackOnce();
        ShowNetworkStatusAlertAndExit();
    }

    public void OnClickInfo()
    {
        if (!habitatStateInputMgr.CanClickHabitatThreePanelFtueButton())
            return;
        // The buttons stay off while the panels are open and come back through the callback on
        // hiding.
        _view!.DisableAllSlotButtons();
        utils.ShowAnimalSanctuaryHabitat_FTUE(_view.EnableAllSlotButtons);
    }

    /// <summary>They hang in the harbour of the events, whose button is on the map of all animals.</summary>
    public void GoToQuests() => Leave(() => updateMgr.DelayedCall(HubDelay, static () => Services.Of<IEventHubHudButtonController>().Click()));

    public void OnAssetLoaded(string assetId, bool success)
    {
        _assetsLoadingStatus[assetId] = success;
        // Done only when no entry is false. With slot3 loaded and one animal pending it stays
        // false; the animal's success turns it true. A failed picture keeps it false, and the
        // opening then waits for its timeout.
        _assetsDoneLoading = !_assetsLoadingStatus.ContainsValue(false);
    }

    protected override void ViewRegistered() => utils.NetworkStatusNotOnline += OnConnectionLost;

    /// <summary>
    /// Undoes ViewRegistered and stops the opening, which would otherwise go on working with a
    /// destroyed view.
    /// </summary>
    protected override void ViewDestroyed()
    {
        utils.NetworkStatusNotOnline -= OnConnectionLost;
        opening?.Stop();
    }

    /// <summary>
    /// The base is called from Leave, so an exit that the input manager refuses changes nothing.
    /// </summary>
    protected override void OnExitClicked()
    {
        if (habitatStateInputMgr.CanClickExitButton())
            Leave(static () => { });
    }

    /// <summary>
    /// Shared by the exit button and GoToQuests; arrived runs after the state change, when the
    /// clouds have been told to part.
    /// </summary>
    private void Leave(Action arrived)
    {
        base.OnExitClicked();
        _view!.ResetScrollRectMovementType();
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.None);
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        stateMachine.TransitionState(State.AnimalHabitat, State.AnimalSanctuary, () =>
        {
            TransitionManager.TransitionOut(0);
            arrived();
        });
        analytics.ExitAnimalHabitat(_habitatModel?.HabitatType ?? "");
    }

    /// <summary>Whoever is on his way out hears of it from the screen that comes.</summary>
    private void OnConnectionLost()
    {
        // Asked because the event can also come when the habitat is no longer the current state.
        if (manager.IsInAnimalHabitatState())
            ShowNetworkStatusAlertAndExit();
    }

    private void ShowNetworkStatusAlertAndExit() => utils.ShowAlert("error", "as_network_error", ExitSanctuaryFromNetworkError);

    private void ExitSanctuaryFromNetworkError()
    {
        // The guide is taken away first, so that it doesn't outlast the habitat it explains.
        if (ftue.IsShowing())
            ftue.HideView();
        _view!.Hide();
        Jukebox.InstNoCreate?.PlayMusic("Music_mokuMenu", MusicFade);
        habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.None);
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        stateMachine.TransitionState(State.AnimalHabitat, sanctuaryMainEntranceFlow.FromState, () =>
        {
            TransitionManager.TransitionOut(0);
            // The bundles go only after the state change, as the habitat may show their pictures
            // until then.
            manager.UnloadAllBundles();
        });
    }

    private void MarkSeen(IAnimalSanctuaryHabitatModel habitat)
    {
        // The badge service gets the decorations of all slots as one flat list, and only if it
        // hasn't been initialized before.
        if (!decoBadge.IsInitialized())
            decoBadge.Init([.. habitat.Decos.Values.SelectMany(static decos => decos)]);
        if (!habitatBadge.IsInitialized() || !habitatBadge.IsHabitatSeen(habitat))
            habitatBadge.SetHabitatSeen(habitat);
        animalStateBadge.SetAnimalStatesSeen(habitat.Animals);
    }

    private void PlaceDecos(IAnimalSanctuaryHabitatModel habitat)
    {
        foreach (var slotId in habitat.Decos.Keys)
        {
            // A slot without a current decoration gets no entry, so the opening doesn't wait for
            // it.
            if (manager.GetCurrentDecoForSlot(habitat.HabitatType, slotId) is not { } deco)
                continue;
            // Noted before the view is called, so that a picture reported at once isn't set back
            // to false.
            _assetsLoadingStatus[slotId] = false;
            _view!.SetDecoSlot(slotId, deco, analytics);
        }
    }

    /// <summary>While new places wait to be opened, nobody may stand on them.</summary>
    private void PlaceAnimals(IAnimalSanctuaryHabitatModel habitat)
    {
        // The new level isn't stored before the guide has finished, so this gives the answer that
        // later decides on the celebration.
        var excludeLatestSlot = IsLevelUpDue(habitat);
        foreach (var animal in habitat.Animals)
        {
            _assetsLoadingStatus[animal.AnimalId] = false;
            _view!.SetAnimalInRandomSlot(animal, excludeLatestSlot);
        }
    }
}
