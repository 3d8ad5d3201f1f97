/*
 * Drives the season's screen from the view's show and hide events. When showing starts, Refresh
 * looks up the season, locks the view and fills it; when showing has finished, a sequence plays
 * the story, brings in the UI, claims rewards and unlocks the view if the season still runs. While
 * a game is starting or running, the same view is only a backdrop, without filling or sequence.
 * Hiding makes a refresh due again, so that the next visit starts afresh.
 */
using System.Collections;
using NarrativeState = ClubSeasonalEventAnalytics.NarrativeState;

/// <summary>
/// Opens the season's screen: first its story, then the points and rewards that have come since the last visit. Until all is shown, nothing on it
/// can be touched.
/// </summary>
public sealed class ClubSeasonalEventMainController(IClubSeasonalEventManager manager, ILorvaneApp app, IUpdateMgrService updateMgr,
    ITimerTextUtils timerTextUtils, ITextWrapper textWrapper, IRewardClaimCenter rewardClaimCenter, IClubsCachedDataCenter clubsCachedDataCenter,
    IClubSeasonalEventNetworkDetector networkDetector, IClubSeasonalEventAnalytics analytics, IClubsOperationManager clubsOperation,
    IPreGameBackgroundController preGameBackground, IUiFullScreenManager fullScreens, IHardwareEventUtils hardwareUtils)
    : FullScreenViewController<ClubSeasonalEventMainView>(fullScreens, hardwareUtils)
{
    /// <summary>Swallows the back button while the screen can't be touched.</summary>
    private readonly BackButtonGuard lockedBackButton = new(hardwareUtils, "ClubSeasonalEventMainView locked");

    private IClubSeasonalEventSeason? season;
    /// <summary>
    /// Keeps further Refresh calls in the same visit from locking and filling the view again. It
    /// stays true if no season was found, so the next call tries once more.
    /// </summary>
    private bool isRefreshDue = true;
    /// <summary>
    /// Set at each Refresh and read by later steps, so that OnShowFinished goes by the state at
    /// that time even if a game has started since.
    /// </summary>
    private bool isInGameDeco;

    public bool IsFinishedShowing { get; private set; }

    public bool IsShowingAsInGameDeco => app.IsStartingGame || app.IsInGame;

    public void OnViewUpdate()
    {
        if (season == null || !_view!.seasonTimerText!.GameObject.ActiveInHierarchy)
            return;
        var left = timerTextUtils.GetTimerText(season.GetTimeRemaining());
        // Once the time is up, the timer gives a text key instead of a finished text, and only
        // that needs looking up.
        _view.SetSeasonTimerText(left == timerTextUtils.ExpiredTextKey ? textWrapper.GetText(left) : left);
        // A season that ends during the opening sequence isn't announced in the middle of it; the
        // sequence checks for that itself at its end.
        if (IsFinishedShowing && season.IsExpired())
            _view.ShowSeasonEndAnnouncement();
    }

    public void Refresh()
    {
        // Must be set before DisableUserActions, which reads it to decide whether to hold the back
        // button.
        isInGameDeco = IsShowingAsInGameDeco;
        if (!isRefreshDue)
            return;
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        season = manager.TryGetCurrentSeason();
        if (season == null)
            return;
        DisableUserActions();
        IsFinishedShowing = false;
        if (!isInGameDeco)
            RefreshScreen();
        _view!.SetCharacterParticlesCount(CalculateCharacterParticlesCount(season));
        _view.SetUiVisibility(false);
        preGameBackground.PreloadSpecificBackground(new BackgroundIdentifier(LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent, "default"));
        isRefreshDue = false;
    }

    protected override void ViewRegistered()
    {
        _view!.ViewShowStarted += OnShowStarted;
        _view.ViewShowFinished += OnShowFinished;
        _view.ViewHideStarted += OnHideStarted;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewShowStarted -= OnShowStarted;
        _view.ViewShowFinished -= OnShowFinished;
        _view.ViewHideStarted -= OnHideStarted;
        StopWaiting();
    }

    /// <summary>Behind a table the back button belongs to the game.</summary>
    protected override void RegisterBackButtonEvent()
    {
        if (!IsShowingAsInGameDeco)
            base.RegisterBackButtonEvent();
    }

    private void RefreshScreen()
    {
        var view = _view!;
        // Comes before the filling, so that the list and the opening event work from the scores of
        // this visit.
        manager.TakeScoreSnapshot();
        view.scrollingListView!.Init(manager, rewardClaimCenter, analytics);
        view.scrollingListView.Refresh();
        view.mainButtonView!.MainViewShown();
        view.freePlayTimerView!.MainViewShown();
        view.leaderboardButtonView!.MainViewShown();
        view.shopButtonView!.MainViewShown();
        view.SetSeasonTimerText("");
        view.contributorView!.Fill();
        analytics.SendMainUiOpenedEvent(manager.GetCurrentScoreSnapshot().CurrentClubScore);
    }

    private void OnShowStarted()
    {
        if (!IsShowingAsInGameDeco)
        {
            // Removing a handler that isn't there does nothing, so this keeps a single
            // subscription even if showing starts twice without a hide.
            clubsOperation.onSuccessfullyLeftClub -= OnLeftClub;
            clubsOperation.onSuccessfullyLeftClub += OnLeftClub;
        }
        Refresh();
        _view!.SetSortingLayer(isInGameDeco);
    }

    private void OnShowFinished()
    {
        if (isInGameDeco)
        {
            lockedBackButton.Release();
            // Nothing was filled for the backdrop, so the next show has to do the full refresh
            // even if no hide comes between.
            isRefreshDue = true;
            _view!.SetContentToProgressingNodePositionX();
        }
        else if (clubsCachedDataCenter.IsInClub() && season != null)
            updateMgr.StartSequence(_view!.GameObject, DoOnViewShowFinished(season));
        else
            _view!.TriggerExit();
    }

    private void OnHideStarted()
    {
        isRefreshDue = true;
        StopWaiting();
        _view!.contributorView!.Clear();
        // Only a running game holds the event back; a hide while a game is still starting sends
        // it.
        if (!app.IsInGame)
            analytics.SendMainUiClosedEvent();
    }

    private IEnumerator DoOnViewShowFinished(IClubSeasonalEventSeason shown)
    {
        var view = _view!;
        if (!manager.HasShownNarrativeSequence)
            yield return ShowNarrativeSequence();
        yield return view.DoShowUI();
        // With a last seen score of zero the list stays where it is.
        if (manager.GetLastSeenClubScore() != 0)
            view.SetContentToProgressingNodePositionX();
        // What comes after the end is refused, and on no way any more.
        view.SetNetworkAlertVisibility(!shown.IsExpired() && networkDetector.ShouldShowNetworkAlert());
        yield return view.DoShowMainCharacter();
        yield return view.scrollingListView!.AnimateRequirementsAndClaimRewards();
        // An expired season isn't unlocked here: the back button stays held until the view is
        // hidden or destroyed.
        if (shown.IsExpired())
        {
            view.ShowSeasonEndAnnouncement();
        }
        else
        {
            EnableUserActions();
            view.ShowOffers();
        }
        IsFinishedShowing = true;
    }

    private IEnumerator ShowNarrativeSequence()
    {
        ChatManager.Inst.TryHide();
        analytics.SendNarrativeEvent(NarrativeState.Show);
        yield return _view!.narrativeView!.ShowNarrativeSequence();
        analytics.SendNarrativeEvent(NarrativeState.Close);
        // Set only once the story has run to its end, so one that was cut short plays again at the
        // next visit.
        manager.HasShownNarrativeSequence = true;
        ChatManager.Inst.TryShow();
    }

    private int CalculateCharacterParticlesCount(IClubSeasonalEventSeason shown)
    {
        var (few, perNode) = (_view!.baseNumCharacterParticles, _view.numCharacterParticlesPerNode);
        if (perNode < 1)
            return few;
        var score = manager.GetCurrentScoreSnapshot().CurrentClubScore;
        var node = shown.GetProgressingNodeIndex(int.MaxValue, score);
        // With 10 base particles, 5 per node, node index 2 needing 100 points and starting at 200,
        // a score of 250 gives 100 / 5 = 20 points per particle and 50 / 20 = 2 extra, so 10 + 10
        // + 2 = 22. A node that needs fewer points than perNode gives 0 here, and the check below
        // then adds nothing for it instead of dividing by zero.
        var pointsPerParticle = shown.GetNodeClubRequirement(node) / perNode;
        var progress = Math.Max(score - shown.GetStartingClubRequirement(node), 0);
        return few + node * perNode + (pointsPerParticle == 0 ? 0 : progress / pointsPerParticle);
    }

    private void DisableUserActions()
    {
        _view!.SetTouchable(false);
        if (!isInGameDeco)
            lockedBackButton.Listen(static () => { });
    }

    private void EnableUserActions()
    {
        _view!.SetTouchable(true);
        lockedBackButton.Release();
    }

    /// <summary>
    /// Called on hiding and on destruction, so that a view destroyed without a hide leaves no
    /// handler on the club service. Calling it twice does no harm to the subscription.
    /// </summary>
    private void StopWaiting()
    {
        lockedBackButton.Release();
        clubsOperation.onSuccessfullyLeftClub -= OnLeftClub;
    }

    private void OnLeftClub(ClubModel? club) => _view!.TriggerExit();
}
