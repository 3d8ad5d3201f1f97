/*
 * Decides which buttons the results show and takes the player onward when one is pressed.
 * ShowResultsButtons sets them by whether the level is won now or was completed before, unless a
 * lesson about tributes may come first. Retry and close go straight to Leave, which starts
 * OnExitResults and turns away every later call by means of isLeaving. Next first passes checks
 * for the feature, the tributes and the access to the level, and chooses what to load before it
 * leaves.
 */
using static LorvaneActiveGameInfo;

/// <summary>Next, Retry and Close: when each of them shows, and what it starts.</summary>
public partial class LorvaneResults
{
    private bool isLeaving;

    public void ShowResultsButtons()
    {
        if (ClubPerksCfgManager.Inst.CurrentEvent != null
            && Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute) > 0
            && !LorvaneFtueView.IsShowing() && Services.Of<IClubFtueManager>().CanShowTributesResultFtue())
        {
            // The flag records that the buttons are still owed. Nothing below has happened yet,
            // the back button's handler included, so this method has to be called again.
            hackDelayShowResultsButtons = true;
            return;
        }
        var wonOrAlreadyWon = wasCompletionStarEarned || IsAlreadyCompleted(Game.GetCurrentLSD());
        // Game types other than these three show the button even after a loss.
        nextBtn.OrNull()?.GameObject.SetActive(
            wonOrAlreadyWon || gameType is not (LorvaneGameType.Normal or LorvaneGameType.EndOfWorld or LorvaneGameType.Vidoruvurev));
        ShowReplayButton(wonOrAlreadyWon);
        ShowCloseButton(wonOrAlreadyWon);
        ResumeAndroidBackButton($"{CLASS_NAME} {nameof(ShowResultsButtons)}");
        ShowNextTributeButton(!BetupV2Mode && ClubPerkTributeManager.Inst.ShouldShowTributes());
    }

    public bool IsAlreadyCompleted(LevelStatusData? lsd)
    {
        // Progress is an index here, not a flag: with progress at 5, level 4 counts as completed
        // and level 5 doesn't.
        if (Game.IsCurrentLevelFromEndOfWorld())
            return Game.EndOfWorldLevelIndex < Services.Of<IEndOfWorldManager>().GetProgressingLevelIndex();
        // A missing status counts as not completed.
        if (gameType != LorvaneGameType.Vidoruvurev)
            return lsd is { completed: true };
        var bosses = Services.Of<IVidoruvurevEventDataProvider>();
        return bosses.DidPlayerBeatLevelReturningFrom(bosses.GetPreviousLevelIndex(), bosses.GetProgressingLevelIndex());
    }

    /// <summary>
    /// The answer is the same whatever allowLogging says; a caller that only wants to know passes
    /// false to avoid the report.
    /// </summary>
    public bool CalculateShouldShowReplayButton(bool wonOrAlreadyWon, bool allowLogging)
    {
        // On such an island the feature switches aren't asked: a loss shows the button, a win
        // hides it.
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland())
            return !wonOrAlreadyWon;
        var allowed = Services.Of<ISolitaireFeatureAvailability>();
        if (!wonOrAlreadyWon || allowed.IsReplayLevelOnLostOnlyAvailable())
            return allowed.IsReplayLevelAvailable();
        if (allowLogging)
            Report("results_close_replay_hidden_on_won");
        return false;
    }

    public void OnNextButtonClick()
    {
        Report("next_btn_clicked");
        // With the feature off, Next is a plain exit: no level is chosen and nextGame stays false.
        if (!Services.Of<ISolitaireFeatureAvailability>().IsNextLevelFromResultsAvailable())
            Leave(SequenceType.Normal);
        else if (Services.Of<IProgressionRide>().NeedsToRefreshTributesToContinueRide())
            ShowRefreshTributesDialog();
        else
            TryToGoToNextLevel();
    }

    public void OnRetryButtonClick()
    {
        Report("retry_btn_clicked");
        Leave(SequenceType.RealTime, retryGame: true);
    }

    /// <summary>Also the back button's answer.</summary>
    public void OnCloseButtonClick() => ClickCloseButton();

    /// <summary>
    /// The handle lets a caller wait for the exit. It is null when leaving has already begun or the
    /// screen is gone.
    /// </summary>
    public CoroutineHandle? ClickCloseButton()
    {
        Report("exit_btn_clicked");
        return Leave(SequenceType.Normal, playerTappedX: true);
    }

    public void TryToGoToNextLevel()
    {
        // Read before UpdateLevelDataForNextButton chooses another level, because the exit needs
        // the one just played.
        var level = Game.GetCurrentLevelId();
        var track = IslandController.CurrentController.OrNull()?.trackID ?? Lorvane.trackId;
        if (!Services.Of<IForcedUpgradeAccessCheck>().CanAccessLevel(level + 1, track))
        {
            Services.Of<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialog("next_level");
            return;
        }
        // Leave checks this too, but only after the level data would have been changed a second
        // time.
        if (isLeaving)
            return;
        UpdateLevelDataForNextButton();
        Leave(SequenceType.RealTime, level, nextGame: true);
    }

    /// <summary>Chooses the level that the next game loads.</summary>
    public void UpdateLevelDataForNextButton()
    {
        if (gameType is not (LorvaneGameType.Vidoruvurev or LorvaneGameType.EndOfWorld))
        {
            Game.UpdateLevelDataForNextButton();
            return;
        }
        var ride = Services.Of<IProgressionRide>();
        // Without a next level from the ride, what was to be loaded stays as it is.
        if (ride.GetNextTrackAndLevel() is not { } next)
            return;
        // Vidoruvurev takes its progressing index. In EndOfWorld, index 4 leads to 5, and a
        // current level from elsewhere gives the invalid index. An expired event returns without
        // choosing, as does a ride goal that can be completed in an accessible EndOfWorld.
        int overrideLevelIndex;
        if (gameType == LorvaneGameType.Vidoruvurev)
        {
            var bosses = Services.Of<IVidoruvurevEventDataProvider>();
            if (bosses.IsExpired())
                return;
            overrideLevelIndex = bosses.GetProgressingLevelIndex();
        }
        else if (ride.CurrentRideGoalData()?.CanGoalBeCompletedInEndOfWorld() == true
            && Services.Of<IEndOfWorldManager>().CanAccessEndOfWorld())
            return;
        else
            overrideLevelIndex = Game.IsCurrentLevelFromEndOfWorld() ? Game.EndOfWorldLevelIndex + 1 : Lorvane.INVALID_OVERRIDE_LEVEL_INDEX;
        Game.SetLevelToBeLoaded(next.trackId, next.level, false, false, overrideLevelIndex, false, "");
    }

    /// <summary>After the last level of a track, or of an island, there is no next one here.</summary>
    public static bool NextLevelExceedsLastLevelOnTrack(int currentLevel, int trackId)
    {
        // Missing data, such as no island info for the next level, throws and ends as false, so
        // the caller goes on as if a next level existed.
        try
        {
            // The last level itself already counts as exceeding: if a briefcase track ends at 10,
            // level 9 gives false and 10 gives true.
            if (PlayfieldDataDB.IsBriefcaseTrack(trackId))
                return currentLevel >= PlayfieldDataDB.GetLastLevelOnTrack(trackId);
            var islands = IslandManager.Inst!;
            return currentLevel + 1 > islands.LastAvailableLevelNum(trackId)
                || currentLevel + 1 > islands.GetIslandInfoThroughLevelNum(trackId, currentLevel + 1, true)!.EndLevelNum;
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in LorvaneResults.NextLevelExceedsLastLevelOnTrack, returning false", HOKU.Topic.RESULTS, exception);
            return false;
        }
    }

    private void ShowReplayButton(bool wonOrAlreadyWon)
    {
        var isShown = CalculateShouldShowReplayButton(wonOrAlreadyWon, true);
        retryBtn.OrNull()?.GameObject.SetActive(isShown);
        if (isShown)
            replayButtonImage.OrNull()?.Sprite = wonOrAlreadyWon ? secondaryButtonSprite : primaryButtonSprite;
    }

    private void ShowCloseButton(bool wonOrAlreadyWon)
    {
        if (!exitBtn.Exists())
            return;
        var isShown = Services.Of<ISolitaireFeatureAvailability>().IsExitFromResultsAvailable();
        exitBtn.GameObject.SetActive(isShown);
        if (!isShown && !wonOrAlreadyWon)
            Report("results_close_hidden_on_lost");
    }

    /// <summary>A lesson may bring the buttons up a second time, but one hide takes the handler back.</summary>
    private void ResumeAndroidBackButton(string context)
    {
        hardwareEventUtils.UnregisterBackButtonEvent(CLASS_NAME, OnBackButton);
        hardwareEventUtils.ResumeBackButton(context);
        hardwareEventUtils.RegisterBackButtonEvent(CLASS_NAME, OnBackButton);
    }

    private void OnBackButton() => WayOff.Take(OnCloseButtonClick);

    private void Report(string value) => Services.Of<IUIAnalyticHelper>().SendLegacyUIEvent(ftue_analytics_location, value);

    /// <summary>The results are left once, by whichever button comes first.</summary>
    private CoroutineHandle? Leave(
        SequenceType type, int? levelJustPlayed = null, bool retryGame = false, bool nextGame = false, bool playerTappedX = false, bool findTribute = false)
    {
        if (isLeaving || !this.Exists())
            return null;
        // Set before the sequence starts, so that a call coming from its first steps is turned
        // away too.
        isLeaving = true;
        // Retry and close give no level, and the current one serves, as they haven't changed the
        // level data.
        return UpdateMgr.Inst.StartSequence(GameObject,
            OnExitResults(levelJustPlayed ?? Game.GetCurrentLevelId(), retryGame, nextGame, findTribute, playerTappedX), type);
    }
}
