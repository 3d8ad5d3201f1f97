/*
 * Draws the race's screen and reports its opening and closing to the controller, which answers by
 * calling one of the Show methods. Three of them share ShowLobby, the sea goes through
 * PreLoadRaceIsland to ShowActiveRace, and the results go to eventEndView. Whoever opened the
 * screen waits until OnRaceInterrupted is called, so each of these ways calls it, even when no
 * island can be made. At sea DoTick raises ActiveRaceTick, by which the controller loads the race
 * again. ResetView has to run between two faces, as it removes the lobby or island and stops the
 * ticker.
 */
using System.Collections;

public interface IClubRaceMainView : IFullScreenView
{
    /// <summary>Every few seconds, while boats are shown.</summary>
    event Action? ActiveRaceTick;

    void ShowQualificationInProgress(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason);

    void ShowQualificationEnd(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason);

    void ShowRaceIsland(ClubRacePlayerQualificationState clubPlayerQualificationState);

    void ShowEventEndResults(ClubMemberModel[]? members, List<ClubRaceParticipant> participants);

    void ShowEventEndWithoutQualification(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason);

    /// <summary>Takes away what is shown.</summary>
    void ResetView();

    void ShowPlayButtonGroupIfAllowed();

    void ForceShowPlayButton();

    void HidePlayButtonGroup();

    void ShowTapToSkipButton();

    void HideTapToSkipButton();

    /// <summary>Nothing will be shown: whoever opened the screen needn't wait.</summary>
    void OnRaceInterrupted();

    void HideMoreInfoIfOpen();

    bool IsRewardShowing();

    void PreLoadRaceIsland(Action? callback);

    bool IsInfoViewOpen();
}

/// <inheritdoc cref="ClubRaceMainController"/>
[CanUnloadPrefabInstance]
public class ClubRaceMainView : AwaitedScreenView, IClubRaceMainView
{
    /// <summary>
    /// The theme's name is compared exactly with the race's themeId to choose the lobby.
    /// </summary>
    private const string Music = "Music_tumble", Night = nameof(IClubRaceThemeManager.ThemeType.Night);
    /// <summary>
    /// All in seconds.
    /// </summary>
    private const float MusicFade = 1.2f, SecondsBeforeOpening = 1, SecondsBetweenTicks = 5;

    public Transform? islandRoot;
    public Transform? lobbyRoot;
    public GameObject? topUI;
    public GameObject? bottomUI;
    public GameObject? titleGrp;

    /// <summary>Lies behind everything but the sea.</summary>
    public GameObject? backdrop;
    public GameObject? dayLobbyPrefab;
    public GameObject? nightLobbyPrefab;
    public ClubRacePlayButtonGroupView? newPlayBtnGrpView;
    public ClubRaceTimerView? timerView;
    public ClubRaceActivityPopupView? activityPopupView;
    public ClubRaceBoatPopupView? myBoatPopupView;
    public ClubRaceInfoView? infoView;
    public ClubRaceEventEndView? eventEndView;
    public GameObject? tapToSkipGrp;
    public ClubRaceNextRaceCountdownView? clubRaceNextRaceCountdownView;
    public ClubRaceThemeManager? clubRaceThemeManager;

    private IClubRaceMainController controller = null!;
    /// <summary>
    /// Kept so that ResetView can stop the ticker; null until the sea has been shown.
    /// </summary>
    private CoroutineHandle? activeRaceCoro;
    /// <summary>
    /// What played before this screen opened, to be taken up again once it is hidden.
    /// </summary>
    private string? prevMusicKey;

    public event Action? ActiveRaceTick;

    public static ClubRaceMainView? Instance => Sole<ClubRaceMainView>.Inst;

    protected override GameStateMachine.State GameState => GameStateMachine.State.ClubRaceMain;

    /// <summary>
    /// Looked up under lobbyRoot each time, inactive objects included, so no field can point to a
    /// lobby that is gone. Null means that ShowLobby has to make one.
    /// </summary>
    private ClubRaceLobbyView? Lobby => lobbyRoot!.GameObject.GetComponentInChildren<ClubRaceLobbyView>(true);

    public static void LoadAndCall(Action<ClubRaceMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceMainView>.Use(action, callOnFailure, activityIndicator);

    public void ShowQualificationInProgress(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason) =>
        ShowLobby((lobby, next, timer) => lobby.ShowQualificationInProgress(next, timer, members, participants, reason));

    public void ShowQualificationEnd(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason) =>
        ShowLobby((lobby, next, timer) => lobby.ShowQualificationEnd(next, timer, members, participants, reason));

    public void ShowEventEndWithoutQualification(ClubMemberModel[]? members, List<ClubRaceParticipant> participants, ClubRacePlayerQualificationState reason) =>
        ShowLobby((lobby, next, timer) => lobby.ShowEventEndWithoutQualification(next, timer, members, participants));

    /// <summary>
    /// ShowActiveRace runs as the callback, since the island can be placed only once its asset has
    /// been loaded.
    /// </summary>
    public void ShowRaceIsland(ClubRacePlayerQualificationState clubPlayerQualificationState) => PreLoadRaceIsland(ShowActiveRace);

    public void ShowEventEndResults(ClubMemberModel[]? members, List<ClubRaceParticipant> participants)
    {
        // The opening is completed first; then the tutorial, the info panel and the activity popup
        // are closed, as they would otherwise stay open together with the results.
        OnRaceInterrupted();
        LorvaneFtueView.HideCategory(ClubRaceFeatureController.MapTutorial, true);
        HideMoreInfoIfOpen();
        activityPopupView!.HideIfOpen();
        Switch(bottom: false, sea: false);
        eventEndView!.Show(this, clubRaceNextRaceCountdownView!.GetController());
    }

    public void ResetView()
    {
        // Stopped first, so that no tick asks for the race on behalf of a face that is being
        // removed.
        activeRaceCoro?.Stop();
        if (Lobby is { } lobby)
        {
            lobby.ResetView();
            // Taken out from under lobbyRoot at once, because destruction may be carried out only
            // later in the frame. The Lobby property would otherwise still find it, and ShowLobby
            // would fill a lobby about to vanish.
            lobby.Transform.SetParent(null);
            Destroy(lobby.GameObject);
        }
        islandRoot.DestroyChildren();
    }

    public void ShowPlayButtonGroupIfAllowed() => newPlayBtnGrpView!.ShowPlayButtonGroupIfAllowed();

    public void ForceShowPlayButton() => newPlayBtnGrpView!.ForceShowPlayButton();

    public void HidePlayButtonGroup() => newPlayBtnGrpView!.HidePlayButtonGroup();

    public void ShowTapToSkipButton() => tapToSkipGrp!.SetActive(true);

    public void HideTapToSkipButton() => tapToSkipGrp!.SetActive(false);

    /// <summary>
    /// Lobby, sea, results and failures can all come here during one opening, hence a callback that
    /// runs a single time.
    /// </summary>
    public void OnRaceInterrupted() => RunShowFinishedCallbackOnce();

    public void HideMoreInfoIfOpen() => infoView!.HideIfOpen();

    public bool IsRewardShowing() => eventEndView!.IsShowing();

    public void PreLoadRaceIsland(Action? callback) => UpdateMgr.Inst.StartSequence(GameObject, clubRaceThemeManager!.LoadIslandAsset(callback));

    public bool IsInfoViewOpen() => infoView!.IsInfoViewOpen();

    /// <summary>Wired to the button with the "i".</summary>
    public void OnClickMore() => infoView!.OnClickOpen();

    /// <summary>Wired to the button that ends the story of what has happened.</summary>
    public void TapToSkipPressed() => controller.TapToSkipPressed();

    protected override void OnCreated()
    {
        // A second instance ends here: it doesn't register with the view manager, so the
        // controller keeps the first one as its view.
        if (!Sole<ClubRaceMainView>.Claim(this))
            return;
        base.OnCreated();
        // Has to happen before the screen starts to show, since the methods for showing and hiding
        // use the controller without a null check.
        controller = Services.Of<IClubRaceViewManager>().RegisterMainView(this);
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        Sole<ClubRaceMainView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        // Read before this screen's own music starts, or the screen would later "return" to its
        // own piece.
        prevMusicKey = Jukebox.InstNoCreate?.LastPlayedMusic;
        Jukebox.InstNoCreate?.PlayMusic(Music, MusicFade);
        base.OnDidStartShow();
        // Both bars stay hidden until a face is known and calls Switch, so no buttons appear over
        // an empty screen.
        topUI!.SetActive(false);
        bottomUI!.SetActive(false);
        controller.OnDidStartShow(timerView!.Controller, clubRaceNextRaceCountdownView!.GetController());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        controller.OnDidFinishShow();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        // The same two controllers as in OnDidStartShow, so that the handlers added there are
        // found and removed.
        controller.OnDidStartHide(timerView!.Controller, clubRaceNextRaceCountdownView!.GetController());
        // The clouds close here and open in OnDidFinishHide, which covers the change to the next
        // screen.
        TransitionManager.TransitionIn(TransType.CLOUDS, 0);
    }

    protected override void OnDidFinishHide()
    {
        Jukebox.InstNoCreate?.PlayMusic(prevMusicKey, MusicFade);
        base.OnDidFinishHide();
        TransitionManager.TransitionOut(0);
    }

    private void ShowLobby(Action<IClubRaceLobbyController, IClubRaceNextRaceCountdownController, IClubRaceTimerController> show)
    {
        OnRaceInterrupted();
        Switch(bottom: false, sea: false);
        // An existing lobby is used again; otherwise the theme decides. Without a race, or with a
        // theme other than Night, the day lobby is made.
        var lobby = Lobby ?? SceneHelper.ShowInside((controller.GetClubRace()?.themeId == Night ? nightLobbyPrefab : dayLobbyPrefab)!, lobbyRoot!)
            .GetComponent<ClubRaceLobbyView>()!;
        show(lobby.Controller, clubRaceNextRaceCountdownView!.GetController(), timerView!.Controller);
    }

    private void ShowActiveRace()
    {
        // Without an island no ticker starts and no bars appear, but the opening is still
        // completed so that nobody waits for it.
        if (clubRaceThemeManager!.GetOrCreateIslandInstance() is not { } island)
        {
            OnRaceInterrupted();
            return;
        }
        Switch(bottom: true, sea: true);
        newPlayBtnGrpView!.Init(ClubRacePlayerQualificationState.none, this);
        // The island may come from an earlier showing with other values, so it is attached without
        // keeping its world position, then set to the root's origin at full size.
        island.Transform.SetParent(islandRoot, false);
        (island.Transform.LocalPosition, island.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        island.TrackView.onClickMyBoat += myBoatPopupView!.Show;
        activeRaceCoro = UpdateMgr.Inst.StartSequence(GameObject, DoTick());
    }

    /// <summary>The sea shows through, and has its title and timer.</summary>
    private void Switch(bool bottom, bool sea)
    {
        // The top bar belongs to every face. A lobby calls this with false and false: backdrop on,
        // title, bottom bar and timer off. The sea calls it with true and true, which turns each
        // of these round.
        topUI!.SetActive(true);
        bottomUI!.SetActive(bottom);
        titleGrp!.SetActive(sea);
        backdrop!.SetActive(!sea);
        if (sea)
            timerView!.Show();
        else
            timerView!.Hide();
    }

    private IEnumerator DoTick()
    {
        // Gives the island a moment to appear before the opening counts as finished. The first
        // tick thus comes about 6 seconds after the start, 1 plus 5, and the following ones 5
        // seconds apart.
        yield return SecondsBeforeOpening;
        OnRaceInterrupted();
        // Has no end of its own: ResetView stops it through activeRaceCoro.
        while (true)
        {
            yield return SecondsBetweenTicks;
            ActiveRaceTick?.Invoke();
        }
    }
}
