/*
 * Runs the life of the pre-game screen: opening, standing, closing, and giving way to the card
 * game. Both Show methods go through BeforeShow, which settles the game type and clears the old
 * level; OnDidStartShow then fills the screen and OnDidFinishShow lets the player use it. Closing
 * mirrors this in OnDidStartHide and OnDidFinishHide, while OnEnterGame does its own clean-up.
 * didStartHiding is the flag that the play button and the finger sequence look at. Listeners on
 * clubs, free coins and the back button are taken up on the way in and must be dropped on the way
 * out.
 */
using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>How the screen comes and goes.</summary>
public partial class LorvanePreGame
{
    /// <summary>The play button's canvas is dark while a game runs, though the screen is still there.</summary>
    public bool IsShowing()
    {
        // A missing play button means the screen is broken, and that is logged and counts as not
        // showing.
        if (preGamePlayBtnLoc.Exists())
            return !didStartHiding && panel.Exists() && panel.ActiveInHierarchy
                && preGamePlayBtnLoc.Parent?.GameObject.GetComponent<Canvas>() is { Enabled: true };
        HOKU.Warn("Unexpected error occured in LorvanePreGame!", HOKU.Topic.NONE);
        return false;
    }

    public override void Show()
    {
        instrumentationService.Update("pregame_open");
        // Comes before the base class starts, so that game type, background and mode are settled
        // by the time OnDidStartShow reads them.
        BeforeShow();
        base.Show();
    }

    /// <summary>Back from a screen that covered this one.</summary>
    CoroutineHandle? IFullScreenObject.Show(string? previousScreenKey, object? showCfgForScreenUnderneath)
    {
        BeforeShow();
        return WaitShow();
    }

    public void Hide(bool showIsland)
    {
        // Set before Hide, so that the choice is there from the first step of closing.
        showIslandOnHide = showIsland;
        Hide();
    }

    public void RemovedFromCurrentlyHiddenList()
    {
    }

    /// <summary>The card game takes over the window.</summary>
    public void OnEnterGame()
    {
        // Drops the club and back button listeners here rather than leaving them to the hide
        // callbacks.
        StopListeningToClubs();
        backButton.StopListening();
        // Gives back the place in the window order that MoveHudButtonsAbovePreGameLayer took for
        // the HUD buttons.
        WindowOrder.Leave(MainCanvas!);
        MoveHudButtonsToOriginalLayer();
        PreGameEntryCostAndTimedRewardsGroupView?.HideAll();
        PreGameCseDoublerView?.Hide();
        HideAdsPreGameRewardVideoOffer(nameof(OnEnterGame));
        AnimatorHelper.PlayAnimation(PanelAnimator, "Exit");
        foreach (var part in parts)
            part.Leave();
        if (!TrackUIScreenAnalytics)
            return;
        // The automatic notice is skipped and the screen is reported as hidden by hand, so that it
        // is counted once.
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        ScreenTrackingController.TrackUIScreenHidden(GetUIScreenClassNameForAnalytics());
    }

    protected override string GetUIScreenCategoryForAnalytics() => "level";

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Removing a handler that isn't there does nothing. Taking it off first keeps it to one,
        // even if the screen starts showing twice without a hide between.
        ClubsOperationManager.Inst.onSuccessfullyLeftClub -= OnLeftClub;
        ClubsOperationManager.Inst.onSuccessfullyLeftClub += OnLeftClub;
        backButton.Pause();
        // Silent until the screen stands. What opens over it meanwhile is closed before it.
        backButton.Listen(OnHideForAndroidBackButton);
        // Lowered before the screen is filled, since the play button and the finger sequence give
        // up while it is set.
        didStartHiding = false;
        contextSwitch.ResetContext();
        AdBannerController.Inst.DestroyBannerAd("banner", "PreGame");
        if (AdsPreGameRewardVideoOfferIsAllowedToShow())
            AdRewardVideoController.Inst.DetermineRandomPregameRewardVideoOffer();
        // Cleared first, so that ShowLevel brings back just the rewards that apply to this level.
        PreGameEntryCostAndTimedRewardsGroupView?.HideAllTimedRewards();
        PreGameCseDoublerView?.Hide();
        // Called directly, so that a load still marked as running can't leave a newly opened
        // screen empty.
        ShowLevel();
        tip.OrNull()?.SayNext();
        // Must follow ShowLevel and the tip: it hides boosters and, if there is a story, the tip
        // that was just said.
        CheckAndUpdatePreGameForNewIntroIslandAndTrackOne();
    }

    protected override void OnDidFinishShow()
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoCheckForTutorials());
        if (gameType is not (LorvaneGameType.ClubCompetition or LorvaneGameType.FriendChallenge))
            uiFullScreenManager.FullScreenFinishedShowing(SCREEN_KEY);
        // Touches, play button and back button are all released here, once the screen stands. The
        // parts are told last.
        AnswersTouches = true;
        SetPlayButtonInteractable(true);
        base.OnDidFinishShow();
        backButton.Resume();
        ShowTutorialSequence3CoinIfNeeded();
        TryShowBetUpMeter();
        foreach (var part in parts)
            part.Ready();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        StopListeningToClubs();
        // Raised before the clean-up, so that a play tap or the waiting finger no longer acts on
        // this screen.
        didStartHiding = true;
        Lorvane.Inst.OrNull()?.OnPregameScreenHide(null);
        PreGameEntryCostAndTimedRewardsGroupView?.HideAll();
        PreGameCseDoublerView?.Hide();
        HideAdsPreGameRewardVideoOffer(nameof(OnDidStartHide));
        HideAndResetBetUpMeter();
        preGameLevelEntryCostUI?.Reset();
        foreach (var part in parts)
            part.Leave();
        // Keeps the back button quiet while the screen leaves. OnDidFinishHide or OnInterruptHide
        // resumes it.
        backButton.Pause();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        _currentPreGameGameModeView?.Disable();
        MoveHudButtonsToOriginalLayer();
        // Lifts the pause from OnDidStartHide before the listener goes.
        backButton.Resume();
        backButton.StopListening();
        StopListeningToFreeCoins();
        // The slots may outlast this showing, and must not call back into a closed screen.
        foreach (var slot in Slots())
            slot?.onPowerUpCounterUpdate = null;
    }

    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        LorvaneFtueView.Inst.OrNull()?.Hide();
        backButton.Release();
    }

    protected override void OnInterruptHide()
    {
        base.OnInterruptHide();
        // The hide was broken off, so the pause it began is lifted here.
        backButton.Resume();
    }

    private void BeforeShow()
    {
        MoveHudButtonsAbovePreGameLayer();
        Services.Of<IGameStateMachine>().SetState(State.GameEntry, null, null, false);
        // Read anew at each opening, as the mode may have changed. SetGameModeUI and the parts
        // below depend on it.
        gameType = Services.Of<IGameModeManager>().GetGameTypeFromGameMode();
        // Forgets the last level, so that nothing takes its price or cards for the new one before
        // ShowLevel has fetched it.
        levelData = null;
        // Dropped before it is taken up again, or a second opening would leave each handler
        // subscribed twice.
        StopListeningToFreeCoins();
        if (FreeCoinsHUDController.Inst is { } freeCoins && freeCoins.Exists())
        {
            freeCoins.FreeCoinsViewShowStarted += OnFreeCoinsUIShowStarted;
            freeCoins.FreeCoinsViewHideFinished += OnFreeCoinsUIHideFinished;
        }
        preGameBackgroundView?.DeactivateAllBackgrounds();
        preGameBackgroundView?.TryToActivateBackground();
        SetGameModeUI();
        foreach (var part in parts)
            part.Open();
        // For who taps twice it is open already, and doesn't begin again.
        if (!didStartHiding && panel is { ActiveInHierarchy: true } && panel.Exists())
            UpdatePreGameScreen();
    }

    private void StopListeningToClubs() => ClubsOperationManager.Inst.onSuccessfullyLeftClub -= OnLeftClub;

    /// <summary>
    /// The controller is not checked for being alive: a destroyed Unity object is still a managed
    /// one, and its events can be left. The flag is lowered first, so it is reset even when there
    /// is no controller.
    /// </summary>
    private void StopListeningToFreeCoins()
    {
        isFreeCoinsUIShowing = false;
        if (FreeCoinsHUDController.Inst is not { } freeCoins)
            return;
        freeCoins.FreeCoinsViewShowStarted -= OnFreeCoinsUIShowStarted;
        freeCoins.FreeCoinsViewHideFinished -= OnFreeCoinsUIHideFinished;
    }

    private void OnFreeCoinsUIShowStarted() => isFreeCoinsUIShowing = true;

    private void OnFreeCoinsUIHideFinished() => isFreeCoinsUIShowing = false;

    /// <summary>
    /// Moves both buttons to their higher layer, then enters their canvases in the window order
    /// over this screen. A failure is logged and doesn't stop the screen from opening.
    /// </summary>
    private void MoveHudButtonsAbovePreGameLayer()
    {
        try
        {
            LeaderboardV2HUDUIController.Inst.OrNull()?.MoveLayerAbovePreGame();
            FreeCoinsHUDController.Inst.OrNull()?.MoveLayerAbovePreGame();
            foreach (var button in new[] { LeaderboardV2HUDUIController.Inst.OrNull()?.ButtonCanvas, FreeCoinsHUDController.Inst.OrNull()?.ButtonCanvas })
                if (button.Exists())
                    WindowOrder.Take(MainCanvas!, button);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in LorvanePreGame.MoveHudButtonsAbovePreGameLayer", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
    }

    /// <summary>
    /// Called from both ways out, OnEnterGame and OnDidFinishHide. A failure is logged, so the rest
    /// of the closing goes on.
    /// </summary>
    private static void MoveHudButtonsToOriginalLayer()
    {
        try
        {
            LeaderboardV2HUDUIController.Inst.OrNull()?.MoveToOriginalLayer();
            FreeCoinsHUDController.Inst.OrNull()?.MoveToOriginalLayer();
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in LorvanePreGame.MoveHudButtonsToOriginalLayer", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
    }
}
