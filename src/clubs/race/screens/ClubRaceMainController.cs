/*
 * Decides which face the race's screen shows and when it changes. OnDidStartShow subscribes to the
 * timers, the view's tick and the race's changes, then fetches the member and, after that, the
 * race. A change in the race reaches OnRaceDataChanged, which fetches the club's members and lets
 * ShowFace choose by race state, club state and rank. Two fields hold back needless redrawing:
 * allowRefreshWhenChangingState admits one change per opening or timer end, and curRaceState tells
 * whether the state differs from what is shown. Failures go through Interrupt, which leaves the
 * screen by the same way as the exit button.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>
/// The view calls OnDidStartShow, OnDidFinishShow and OnDidStartHide in this order. The first and
/// the last must get the same two timer controllers, or the handlers stay attached.
/// </summary>
public interface IClubRaceMainController
{
    void OnDidStartShow(IClubRaceTimerController timer, IClubRaceNextRaceCountdownController nextRaceTimer);

    void OnDidFinishShow();

    void OnDidStartHide(IClubRaceTimerController timer, IClubRaceNextRaceCountdownController nextRaceTimer);

    void ShowPlayButtonGroupIfAllowed();

    void ForceShowPlayButton();

    void HidePlayButtonGroup();

    void ShowTapToSkipButton();

    void HideTapToSkipButton();

    void TapToSkipPressed();

    void HideMoreInfoIfOpen();

    ClubRace? GetClubRace();
}

/// <summary>Shows on the race's screen what the race is at: the lobby, the sea, or its end. While boats sail, it looks again every few seconds.</summary>
public sealed class ClubRaceMainController(IClubRace_CfgDB_Wrapper config, IClubRaceSolitaireGameUIManager race, IClubsOperationManager clubs,
    IClubRaceFeatureController featureController, IClubRaceAnalytics analytics, IPreGameBackgroundController preGameBackground, IGameStateMachine gameStateMachine,
    IClubsCfgWrapper clubsCfg, IClubMainScreenEntranceFlow clubEntrance, IGenericDialogManager dialogs, ITextWrapper text, IUiFullScreenManager fullScreenManager,
    IHardwareEventUtils hardwareUtils) : FullScreenViewController<IClubRaceMainView>(fullScreenManager, hardwareUtils), IClubRaceMainController
{
    private const string ClubHome = "club_island";
    /// <summary>
    /// In seconds; DoLoadPictures gives up after this.
    /// </summary>
    private const float PicturePatience = 10;

    /// <summary>
    /// True from a successful fetch until the screen starts to hide. Outside that span, race
    /// changes draw nothing and failed loads interrupt nothing.
    /// </summary>
    private bool memberLoaded;
    /// <summary>
    /// DoInterrupt waits for this before it closes the screen.
    /// </summary>
    private bool hasOpened;

    /// <summary>The next change may lead to another face of the screen.</summary>
    private bool allowRefreshWhenChangingState;

    /// <summary>What the screen shows.</summary>
    private ClubRaceState curRaceState;

    /// <summary>
    /// Such a club doesn't sail, so ShowFace sends it to the lobby's faces, whether the race is
    /// active or has its results.
    /// </summary>
    private bool IsClubOut => race.GetClubRaceClubState() is ClubRaceClubState.NONE or ClubRaceClubState.FAILED_TO_QUALIFY;

    public ClubRace? GetClubRace() => race.GetClubRace();

    public void OnDidStartShow(IClubRaceTimerController timer, IClubRaceNextRaceCountdownController nextRaceTimer)
    {
        timer.OnTimerOut += RefreshWhenTimeOut;
        nextRaceTimer.OnTimerOut += RefreshWhenTimeOut;
        _view!.ActiveRaceTick += Refresh;
        race.OnClubRaceChanged += OnRaceDataChanged;
        // Opened before anything is fetched, so that the first change after the member has arrived
        // may choose a face.
        allowRefreshWhenChangingState = true;
        race.GetClubMemberAsync(true, success =>
        {
            // Must be set before Refresh, because OnRaceDataChanged turns changes away while it is
            // false.
            memberLoaded = success;
            if (success)
                Refresh();
            else
                Interrupt("failed_to_load_member_info");
        });
        preGameBackground.PreloadSpecificBackground(new BackgroundIdentifier(LorvaneGameType.ClubRace, race.GetClubRacePregameThemeId()));
        // Pictures and island start loading at once, beside the member's fetch, which shortens the
        // wait for the first face.
        UpdateMgr.Inst.StartSequence(DoLoadPictures());
        _view.PreLoadRaceIsland(null);
    }

    public void OnDidFinishShow()
    {
        hasOpened = true;
        if (race.GetClubRace() is not { } current)
            return;
        analytics.ShowRace(current.eventId, $"{current.state}");
        // Map figures are sent only for a qualified club on a known track; progress goes out as a
        // share of the whole distance.
        if (current.state == ClubRaceState.ACTIVE && race.GetMyClub() is { state: ClubRaceClubState.QUALIFIED } club && current.clubRaceTrack is { } track)
            analytics.UpdateRaceMap(current.eventId, club.groupId, race.GetClubRank(club), club.progressDistance / track.totalDistance, $"{club.travelPoints}");
    }

    public void OnDidStartHide(IClubRaceTimerController timer, IClubRaceNextRaceCountdownController nextRaceTimer)
    {
        timer.OnTimerOut -= RefreshWhenTimeOut;
        nextRaceTimer.OnTimerOut -= RefreshWhenTimeOut;
        _view!.ActiveRaceTick -= Refresh;
        race.OnClubRaceChanged -= OnRaceDataChanged;
        // An answer that arrives after this neither redraws the screen nor interrupts it.
        memberLoaded = false;
    }

    public void ShowPlayButtonGroupIfAllowed() => _view?.ShowPlayButtonGroupIfAllowed();

    public void ForceShowPlayButton() => _view?.ForceShowPlayButton();

    public void HidePlayButtonGroup() => _view?.HidePlayButtonGroup();

    public void ShowTapToSkipButton() => _view?.ShowTapToSkipButton();

    public void HideTapToSkipButton() => _view?.HideTapToSkipButton();

    public void TapToSkipPressed() => featureController.TapToSkipPressed();

    public void HideMoreInfoIfOpen() => _view?.HideMoreInfoIfOpen();

    protected override void ViewRegistered()
    {
    }

    /// <summary>
    /// Callbacks and sequences still under way test this field, and stop when they find it null.
    /// </summary>
    protected override void ViewDestroyed() => _view = null;

    protected override void OnExitClicked()
    {
        switch (clubsCfg.ClubsVersion)
        {
            case ClubsVersion.V1:
                base.OnExitClicked();
                break;
            case ClubsVersion.V2:
                UpdateMgr.Inst.StartSequence(DoReturnToClub());
                break;
            default:
                TransitionToPreviousState();
                break;
        }
    }

    /// <summary>The club's home may still lie under this screen.</summary>
    private IEnumerator DoReturnToClub()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        // The view may have been destroyed while the clouds were closing. They must then be opened
        // again, or they would go on covering whatever is there.
        if (_view is not { } view)
        {
            TransitionManager.TransitionOut(0);
            yield break;
        }
        view.Hide();
        // With the club's home hidden beneath, the performance manager's work for this screen's
        // hiding is awaited first; only then is the club entered.
        if (_uiPerformanceManager.IsScreenHidden(ClubHome))
            yield return _uiPerformanceManager.FullScreenDidStartHide(view.ScreenKey, null);
        clubEntrance.EnterClubMainScreen(ClubMainScreenEntranceSource.ClubRace, null, null);
    }

    private void TransitionToPreviousState()
    {
        gameStateMachine.TransitionState_Back();
        _view?.Hide();
    }

    /// <summary>A look that fails takes nobody away from his reward, nor from the game for which he has left the screen.</summary>
    private void Refresh() => race.LoadExistingRace(success =>
    {
        // Without a view the last test passes too, but DoInterrupt then ends before it shows a
        // dialog.
        if (!success && memberLoaded && _view?.IsRewardShowing() != true)
            Interrupt("failed_to_load_race");
    });

    private void RefreshWhenTimeOut()
    {
        // Must come before the load: a timer's end is when a new state is due, and the change
        // would otherwise be turned away.
        allowRefreshWhenChangingState = true;
        Refresh();
    }

    private void Interrupt(string message) => UpdateMgr.Inst.StartSequence(DoInterrupt(message));

    /// <summary>Leaves by the usual way, which brings back what lies beneath, as soon as the screen has opened.</summary>
    private IEnumerator DoInterrupt(string message)
    {
        // The wait also ends if the view is destroyed, and the test below then drops the message.
        while (_view != null && !hasOpened)
            yield return null;
        if (_view == null)
            yield break;
        dialogs.Alert("error", text.TranslateIfContains(message, []));
        // Releases whoever waits for the opening before the exit begins.
        _view.OnRaceInterrupted();
        OnExitClicked();
    }

    private void OnRaceDataChanged(ClubRace? changed)
    {
        // The comparison with false also stops the method when there is no view, since null
        // differs from false.
        if (!memberLoaded || !allowRefreshWhenChangingState || _view?.IsRewardShowing() != false)
            return;
        // Closed before the member list is requested, so that further changes during the wait
        // don't start a second request. The view's ticks go on loading the race, but the face
        // stays until a timer runs out or the screen opens again.
        allowRefreshWhenChangingState = false;
        clubs.GetMemberList(clubs.GetMyCachedClubIdWithoutNetworkCall() ?? "", (members, _) =>
        {
            // Checked after the wait, in which the view may have gone. If the state is the one
            // already shown, the face stays as it is.
            if (_view == null || race.GetClubRaceState() == curRaceState)
                return;
            curRaceState = race.GetClubRaceState();
            // The old lobby or island and its ticker must go first; ShowLobby would otherwise find
            // the old lobby and use it again.
            _view.ResetView();
            ShowFace(_view, members);
        });
    }

    private void ShowFace(IClubRaceMainView view, ClubMemberModel[]? members)
    {
        var (participants, reason) = (race.GetAllMembers(), race.GetPlayerQualificationState());
        participants.Sort();
        // The order matters within ACTIVE: a club that is out gets the lobby, then a club without
        // a rank gets the sea, and what remains has finished. Rank 0 or no club leads to the
        // island, rank 2 to the results.
        switch (curRaceState)
        {
            case ClubRaceState.QUALIFICATION:
                view.ShowQualificationInProgress(members, participants, reason);
                break;
            case ClubRaceState.QUALIFICATION_END:
            // The condition belongs to this label alone; QUALIFICATION_END leads here whatever the
            // club's state.
            case ClubRaceState.ACTIVE when IsClubOut:
                view.ShowQualificationEnd(members, participants, reason);
                break;
            case ClubRaceState.ACTIVE when race.GetMyClub() is not { rank: > 0 }:
                view.ShowRaceIsland(reason);
                break;
            case ClubRaceState.RESULTS when IsClubOut:
                view.ShowEventEndWithoutQualification(members, participants, reason);
                break;
            case ClubRaceState.ACTIVE or ClubRaceState.RESULTS:
                // Ends a playback that may still be running, so that it doesn't go on behind the
                // results.
                TapToSkipPressed();
                view.ShowEventEndResults(members, participants);
                break;
            default:
                // Nothing can be shown, so nobody may be left waiting behind the clouds.
                Interrupt($"race status: {curRaceState}");
                break;
        }
    }

    private IEnumerator DoLoadPictures()
    {
        if (config.SpriteCollection != null)
            yield break;
        var indicator = new ActivityIndicator();
        // Handed over before the wait, so that the indicator goes away on success, on giving up
        // and when the sequence is stopped.
        yield return new RunAfterCurrentCoroutine(_ => indicator.Dispose());
        // Asks again in each round and adds the time since the last one. Running out of patience
        // is logged but doesn't close the screen.
        for (var waited = 0f; config.GetSpriteCollectionAsync() == null; waited += Clock.Delta)
        {
            if (waited > PicturePatience)
            {
                HOKU.Error("ClubRaceMainController.DoTryGetClubRaceSpriteCollectionAsync() - Failed to sideload IClubRaceSpriteCollection", HOKU.Topic.CLUB_RACE);
                yield break;
            }
            yield return null;
        }
    }
}
