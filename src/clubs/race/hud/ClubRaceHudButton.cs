/// <summary>The way to the race from the club's home.</summary>
public interface IClubRaceHudButtonController
{
    void RegisterView(IClubRaceHudButtonView view);

    void OnClickClubRaceHud();

    void OnShow();
}

public interface IClubRaceHudButtonView : IHudButtonView
{
    GameObject GameObject { get; }

    void SetHudIcon(ClubRaceState raceState, bool canPlay, bool pendingReward);

    void SetHudIcon(Sprite? icon);

    void SetBadge(bool active);

    void ShowUpgradeDialog();
}

/// <inheritdoc cref="IClubRaceHudButtonController"/>
public sealed class ClubRaceHudButtonController(IClubRace_CfgDB_Wrapper config, IGameStateMachine gameStateMachine, IClubRaceSolitaireGameUIManager race,
    IHUDButtonEventManager hudEventManager, IClubRaceRewardManager rewardManager, IClubRaceAnalytics analytics)
    : HudButtonController<IClubRaceHudButtonView>(hudEventManager), IClubRaceHudButtonController
{
    private const string CLUB_RACE_TAG_EVENT = "club_race_ftue", Music = "Music_tumble";
    private const float MusicFade = 1.2f;

    /// <summary>The village, and this button with it, is made anew for each visit.</summary>
    private static bool isIntroductionSeen;

    /// <summary>
    /// The flag is static because a controller is made for each view and would forget it. The
    /// static constructor registers the reset just once.
    /// </summary>
    static ClubRaceHudButtonController() => Locator.AddReset(static () => isIntroductionSeen = false);

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.ClubRaceAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.ClubRaceMustHide;

    protected override string HudButtonKey => "ClubRace";

    /// <summary>
    /// No callback is passed; the icon and badge are set only in OnClubRaceChanged.
    /// </summary>
    public void OnShow() => race.LoadExistingRace(null);

    public void OnClickClubRaceHud()
    {
        if (!ShouldBeActive())
            return;
        // Checked before the transition, so a player whose app is too old gets the dialog and
        // stays where he is.
        if (race.IsV1_1Enabled() && !race.IsAppVerAllowedForV1_1())
        {
            _view.ShowUpgradeDialog();
            return;
        }
        // The clouds cover the change of state and are lifted only in its callback, when music and
        // introduction start too.
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        gameStateMachine.TransitionState(GameStateMachine.State.ClubRaceMain, () =>
        {
            TransitionManager.TransitionOut(0);
            Jukebox.InstNoCreate?.PlayMusic(Music, MusicFade);
            TryIntroduce();
        }, null);
    }

    protected override void ViewRegistered() => race.OnClubRaceChanged += OnClubRaceChanged;

    /// <summary>
    /// The event would otherwise keep this controller alive and go on calling a view that has been
    /// destroyed.
    /// </summary>
    protected override void ViewDestroyed() => race.OnClubRaceChanged -= OnClubRaceChanged;

    protected override bool ShouldBeActive() => config.DataLoaded;

    private void OnClubRaceChanged(ClubRace? changed)
    {
        // The values are read from the manager, not from the argument, so a null race needs no
        // case of its own here.
        var isActive = race.HasActionAvailable();
        _view.SetBadge(isActive);
        // With V1_1 off the state is passed as NONE, which leaves the view only the reward and the
        // normal icon.
        _view.SetHudIcon(race.IsV1_1Enabled() ? race.GetClubRaceState() : ClubRaceState.NONE, isActive, rewardManager.CanCollectReward());
    }

    private void TryIntroduce()
    {
        // The introduction is for players who can still qualify, and is shown once until the flag
        // is reset.
        if (isIntroductionSeen || !race.IsV1_1Enabled() || !race.CanPlayerQualify())
            return;
        BottomHudFtueUIController.LoadAndCall(view =>
        {
            if (!view.Exists())
                return;
            view.InitializeFtueAndShow(FtueType.FTUE_CLUB_RACE, true, null);
            // Set only after the view has loaded, so a failed load leaves the introduction for the
            // next click.
            isIntroductionSeen = true;
            analytics.Show3PanelFTUE(race.GetClubRace()?.eventId ?? "", CLUB_RACE_TAG_EVENT);
        }, true, true);
    }
}

/// <summary>
/// Draws the button and passes its events to the controller, which it makes for itself in
/// RegisterController. The controller answers through the interface with the badge, the icon or the
/// upgrade dialog. Sole keeps one instance, and one that is refused skips the base setup.
/// </summary>
public class ClubRaceHudButtonView : HudButtonView, IClubRaceHudButtonView
{
    public GameObject? badge;
    public Image? icon;
    public Sprite? normalSprite;
    public Sprite? raceActiveSprite;
    public Sprite? raceInactiveSprite;
    public Sprite? rewardSprite;

    /// <summary>
    /// Null until RegisterController has run; a show or click before that is ignored by the
    /// controller calls.
    /// </summary>
    private IClubRaceHudButtonController? _controller;

    public static void LoadAndCall(PrefabInstance? slot, Action<IClubRaceHudButtonView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceHudButtonView>.Bring(slot, action, callOnFailure, activityIndicator);

    public override void ShowView()
    {
        base.ShowView();
        _controller?.OnShow();
    }

    /// <summary>
    /// The first match wins: a waiting reward hides the state of the race. An active race in which
    /// the player can't play gets the normal icon, not the inactive one, which is for FUTURE and
    /// RESULTS.
    /// </summary>
    public void SetHudIcon(ClubRaceState raceState, bool canPlay, bool pendingReward) => SetHudIcon(
        pendingReward ? rewardSprite
        : raceState == ClubRaceState.ACTIVE && canPlay ? raceActiveSprite
        : raceState is ClubRaceState.FUTURE or ClubRaceState.RESULTS ? raceInactiveSprite
        : normalSprite);

    public void SetHudIcon(Sprite? icon) => this.icon!.Sprite = icon;

    public void SetBadge(bool active) => badge!.SetActive(active);

    public void ShowUpgradeDialog() => Services.Of<IGenericDialogManager>().Alert("cr_game_title", "cr_upgrade_app");

    /// <summary>Wired to the button.</summary>
    public void OnClickClubRaceHud() => _controller?.OnClickClubRaceHud();

    protected override void OnCreated()
    {
        if (Sole<ClubRaceHudButtonView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Sole<ClubRaceHudButtonView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void RegisterController()
    {
        // The field is set before RegisterView, so the controller can already be reached if
        // registering leads back to this view.
        _controller = Services.Make<ClubRaceHudButtonController>();
        _controller.RegisterView(this);
    }
}
