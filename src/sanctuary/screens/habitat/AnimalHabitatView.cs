/// <summary>A habitat from near, with its animals and decorations.</summary>
[CanUnloadPrefabInstance]
public partial class AnimalHabitatView : AwaitedScreenView, IAnimalHabitatView
{
    public AnimalSanctuaryZoneUnlockMoment? levelUpTemplate;
    public Transform popupWindowRoot = null!;
    public ZoomableScrollRect? scrollRect;
    public AnimalHabitatLevelMeterView levelMeterView = null!;
    public AnimalHabitatFeedingView feedingView = null!;
    public AnimalHabitatFeedingHudView feedingHudView = null!;
    public GameObject feedingGrp = null!;
    public BetterButton closeBtn = null!;
    public BetterButton infoBtn = null!;

    /// <summary>Its last key tells how long the way to a place takes.</summary>
    public Engine.Curve focusAnimationCurve = Engine.Curve.EaseInOut(0, 0, 0.25f, 1);
    /// <summary>
    /// The first entry with the wanted habitat type is the one used.
    /// </summary>
    public AnimalHabitatTilemap[] tilemaps = [];
    public Transform habitatTilemapRoot = null!;

    /// <summary>Switched together.</summary>
    public BetterButton[] clickableButtons = [];

    /// <summary>
    /// Replaced by each CreateTilemap, and null when the type has no tilemap.
    /// </summary>
    private AnimalHabitatMapView? _mapView;
    private AnimalHabitatController _controller = null!;

    /// <summary>
    /// Claimed in OnCreated and given up in OnDestroyed.
    /// </summary>
    public static AnimalHabitatView? Inst => Sole<AnimalHabitatView>.Inst;

    public Transform PopupWindowRoot => popupWindowRoot;

    public IAnimalHabitatController Controller => _controller;

    /// <summary>
    /// Read this rather than the field where the ground may be gone: a destroyed map comes out as
    /// null, so callers can use a plain null check.
    /// </summary>
    public IAnimalHabitatMapView? MapView => _mapView.OrNull();

    protected override GameStateMachine.State GameState => GameStateMachine.State.AnimalHabitat;

    public static void LoadAndCall(Action<AnimalHabitatView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<AnimalHabitatView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>All that stands on the ground has to be awake for it. Clouds cover the screen meanwhile.</summary>
    public void Init(string habitatType)
    {
        panel!.SetActive(true);
        // The scroll rect outlives the ground, so a new habitat would otherwise open where the
        // last one was left.
        CentreScenery();
        CreateTilemap(habitatType);
        // The ground comes before these, since each of the level meter, the feeding view and the
        // controller is handed the new map. The controller goes last because it also takes the
        // feeding view.
        levelMeterView.Init(habitatType, _mapView!, this);
        feedingView.Init(_mapView!, this, habitatType);
        feedingHudView.Init(habitatType);
        _controller.Init(habitatType, _mapView, feedingView);
    }

    /// <summary>Wired to its button.</summary>
    public void OnClickExit() => OnExitClicked();

    /// <inheritdoc cref="OnClickExit"/>
    public void OnClickInfo() => _controller.OnClickInfo();

    public void InitAnimalSlotViews()
    {
        // Runs over locked slots too, so each one knows its view, map and feeding controller
        // before it is opened.
        foreach (var slot in _mapView!.AnimalSlots)
            slot.InitView(this, _mapView, feedingView.Controller);
    }

    public void SetDecoSlot(string slotId, IAnimalSanctuaryDecoModel deco, IAnimalSanctuaryAnalytics analytics) =>
        _mapView!.FindAllUnlockedDecoSlots().Find(slot => slot.SlotId == slotId)?.Init(deco, this, _mapView, analytics);

    public void SetAnimalInRandomSlot(IAnimalSanctuaryAnimalModel animalModel, bool excludeLatestSlot)
    {
        // Only unlocked slots without an animal come into question. If there are none, the animal
        // is not placed and the caller isn't told.
        var free = _mapView!.FindAllVacantAnimalSlots();
        // With excludeLatestSlot the first free slot in the map's order is taken, otherwise one by
        // chance.
        if (free.Count > 0)
            free[excludeLatestSlot ? 0 : Chance.Range(0, free.Count)].InitModel(animalModel);
    }

    /// <summary>
    /// Leaves the feeding group as it is. After TurnOffAllHud it therefore stays hidden until
    /// TurnOnHud.
    /// </summary>
    public void TurnOffHudExceptFeed() => SwitchHud(false);

    public void TurnOnHud()
    {
        SwitchHud(true);
        feedingGrp.SetActive(true);
    }

    public void TurnOffAllHud()
    {
        SwitchHud(false);
        feedingGrp.SetActive(false);
    }

    public void CheckFtueAndLevelUpSequence() => _controller.CheckLevelUpSequenceAndXpFtue(null, false);

    /// <summary>
    /// Returns at once. The callback comes when the moment is disabled, which its close button
    /// brings about by destroying it.
    /// </summary>
    public void ShowLevelUpSequence(IAnimalSanctuaryHabitatModel habitatModel, Action? done)
    {
        var moment = Instantiate(levelUpTemplate!, popupWindowRoot);
        (moment.Transform.LocalPosition, moment.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        moment.Show(habitatModel, done);
    }

    public void ShowXpFtue(Action? done) => Services.Of<IAnimalSanctuaryUtils>().ShowAnimalSanctuaryXP_FTUE(done);

    public void OnAssetLoaded(string assetId, bool success) => _controller.OnAssetLoaded(assetId, success);

    public void EnableClickableButtons() => SwitchButtons(true);

    public void DisableClickableButtons() => SwitchButtons(false);

    protected override void OnCreated()
    {
        // A view that can't claim the place stops here without a controller, so it must not be
        // initialised or shown.
        if (!Sole<AnimalHabitatView>.Claim(this))
            return;
        base.OnCreated();
        _controller = Services.Make<AnimalHabitatController>(new ActivityIndicatorHelper(), HardwareEventUtils);
        // The controller has to know its view before Init or the show events reach it.
        _controller.RegisterView(this);
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<AnimalHabitatView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        _controller.OnDidStartShow();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        _controller.OnDidFinishShow();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        // Clouds close without delay as hiding starts and open again in OnDidFinishHide, so the
        // change of screens happens behind them. The two calls belong together: without the
        // second, the clouds would stay.
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        TransitionManager.TransitionOut(0);
    }

    /// <summary>
    /// Shared by the three HUD methods. The feeding group is left to them, because they differ on
    /// it.
    /// </summary>
    private void SwitchHud(bool on)
    {
        levelMeterView.GameObject.SetActive(on);
        closeBtn.GameObject.SetActive(on);
        infoBtn.GameObject.SetActive(on);
    }

    private void SwitchButtons(bool on)
    {
        // Entries that are empty or already destroyed are skipped.
        foreach (var button in clickableButtons)
            button.OrNull()?.Interactable = on;
    }
}

/// <summary>The ground for one kind of animals.</summary>
public class AnimalHabitatTilemap
{
    public string HabitatType = "";
    public AnimalHabitatMapView? Template;
}
