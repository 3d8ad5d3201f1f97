/*
 * Takes a tap on the play button through its checks, hands the level to the loader and then finds
 * out whether a game really began. OnPlayButtonClick does the immediate checks and starts
 * DoPlayButtonClick, which may ask for a club confirmation, prepares other features and calls
 * HandOver. Two flags hold off a second tap: isDoingPlayButtonClick while that sequence runs,
 * isLoadingPlayfield while the loader's own coroutine does. playAttempt is paused before the
 * sequence starts and resumed by whichever of the two ends last. A refusal ends in StayOpen, which
 * keeps the screen, or in GiveUp, which closes it.
 */
using System.Collections;

/// <summary>From the play button to the level loader, and back when the loader refuses.</summary>
public partial class LorvanePreGame
{
    /// <summary>By then the loader has begun the game, or told the player what is missing.</summary>
    private const float SecondsUntilGameStarts = 1;

    private bool isDoingPlayButtonClick;
    /// <summary>
    /// Raised in HandOver and lowered when the loader's coroutine stops. While it is up,
    /// UpdatePreGameScreen does nothing.
    /// </summary>
    private bool isLoadingPlayfield;

    public void OnPlayButtonClick()
    {
        if (isDoingPlayButtonClick || isLoadingPlayfield || didStartHiding)
            return;
        // A kind of game that can't begin ends the tap here, before the HUD or a ride is touched.
        if (!GameKind.Of(gameType).TryBegin(this))
            return;
        // From here on, each way that leaves the player on this screen has to switch these buttons
        // on again.
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(false);
        fingerObj?.HideFinger();
        if (!Services.Of<IGameModeManager>().IsGameTypeEligibleForEventProgress())
            ClearProgressionRide();
        if (SeasonalEventMode)
            Services.Of<ISeasonalEventLevelLoader>().UserEnteredSelectedLevel();
        Services.Of<IRandomLevelLoader>().UserEnteredSelectedLevel();

        // A live island tells the track; without one the static track of the game is taken. A
        // missing game counts as level 0 in the check below.
        var track = IslandController.CurrentController is { } island && island.Exists() ? island.trackID : Lorvane.trackId;
        if (!Services.Of<IForcedUpgradeAccessCheck>().CanAccessLevel(Lorvane.Inst.OrNull()?.GetCurrentLevelId() ?? 0, track))
        {
            // This return comes before playAttempt is paused, so there is nothing to resume.
            Services.Of<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialog("play_level");
            StayOpen();
            return;
        }
        playAttempt.Pause();
        UpdateMgr.Inst.StartSequence(GameObject, DoPlayButtonClick());
    }

    /// <summary>Hands the level to the loader, with the scenery and the bonus cards of its kind of game.</summary>
    public CoroutineHandle? LoadPlayfield(LorvaneLoadPlayfield loadPlayfieldInst)
    {
        const int bonusCards = 7, bonusSeconds = 30;
        // Done for seasonal and ordinary levels alike, hence before the branch.
        LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.SetRsbStatusOnLevelStart();
        if (SeasonalEventMode)
        {
            // A seasonal level brings its own numbers of cards and seconds. Other kinds get the 7
            // and 30 from above.
            var (cards, seconds) = StartSeasonalEventLevel();
            return loadPlayfieldInst.LoadPlayfield(levelData, gameType, GetSeasonalEventSceneName(), cards, seconds);
        }
        var kind = GameKind.Of(gameType);
        kind.Ask();
        return loadPlayfieldInst.LoadPlayfield(levelData, gameType, kind.Scenery, bonusCards, bonusSeconds);
    }

    /// <summary>
    /// Tries the themes in their order and takes the first whose scene can be loaded. With the
    /// themes 3 and 7 it asks for the default name plus "_3", then plus "_7", and stops at the
    /// first hit. No config, no themes or no loadable scene gives the plain default name.
    /// </summary>
    public string GetSeasonalEventSceneName() =>
        _seasonalEventCfg?.GetCurrentThemeIDs().Select(static theme => $"{DEFAULT_SEASONAL_EVENT_SCENE_NAME}_{theme}")
            .FirstOrDefault(SceneManager.CanLoad) ?? DEFAULT_SEASONAL_EVENT_SCENE_NAME;

    private IEnumerator DoPlayButtonClick()
    {
        // Raised before the club is asked, or a second tap would post a second play.
        isDoingPlayButtonClick = true;
        // Registered before the first way out, so that each "yield break" below still lowers the
        // flag and resumes playAttempt.
        yield return new RunAfterCurrentCoroutine(_ => EndPlayAttempt());

        if (FeatureRequiresPlayCountDeduction)
        {
            // Whoever is helped to coins finds the level still open, as any other.
            if (!CanPayForClubLevel())
            {
                StayOpen();
                yield break;
            }
            // An iterator can't have out parameters, so the answer comes back through the lambda.
            // It starts as false: a dialog that ends without answering counts as a no.
            var isConfirmed = false;
            yield return UpdateMgr.Inst.StartSequence(GameObject, ConfirmClubPlay(answer => isConfirmed = answer));
            if (!isConfirmed)
            {
                GiveUp();
                yield break;
            }
        }
        Services.Of<ICardBackManager>().CheckToResetTemporaryCardBack();
        PrepareOtherFeatures();
        // Touches are refused only once the club has agreed. StayOpen allows them again if the
        // level is refused.
        AnswersTouches = false;

        var (game, loader, info) = (Lorvane.Inst.OrNull(), LorvaneLoadPlayfield.Inst.OrNull(), LorvaneActiveGameInfo.Inst.OrNull());
        // The loader needs the first three to run and the level data to know what to load. With
        // one of them missing the screen closes instead of waiting for a game that can't come.
        if (game == null || loader == null || info == null || !levelData.Exists())
        {
            HOKU.Error($"Play button selected, but unable to play level.  Details: lorvaneInstNull:{game == null}, loadPlayfieldInsNull:{loader == null}, "
                + $"gameInfoNull:{info == null}, levelDataNull:{!levelData.Exists()}", HOKU.Topic.SOLITAIRE_GAME);
            GiveUp();
            yield break;
        }
        HandOver(loader);
        yield return SecondsUntilGameStarts;

        // Either sign will do: the game may still be starting or may already be running. With
        // neither, the loader has refused.
        if (info.IsGameStarting || game.isInGame)
            LeaveToGame(game);
        else
            StayOpen();
        // Runs after both outcomes, because PrepareOtherFeatures has disabled the star rewards
        // button in either case.
        ToggleHudButtons(true);
    }

    private void HandOver(LorvaneLoadPlayfield loader)
    {
        // The flag is raised just for a handle that still runs, as it is onStopped that lowers it.
        // A null or finished handle means there is nothing to wait for, so playAttempt goes on at
        // once.
        if (LoadPlayfield(loader) is { IsDone: false } loading)
        {
            isLoadingPlayfield = true;
            loading.onStopped += OnFinishLoadPlayfieldCoroutine;
        }
        else
            playAttempt.Resume();
    }

    /// <summary>
    /// For a declined confirmation or missing objects. EndPlayAttempt follows when the sequence
    /// ends, so one Pause may be answered by two Resumes.
    /// </summary>
    private void GiveUp()
    {
        playAttempt.Resume();
        OnCloseButtonClick();
        ToggleHudButtons(true);
    }

    /// <summary>Runs however the play sequence ends.</summary>
    private void EndPlayAttempt()
    {
        isDoingPlayButtonClick = false;
        // A load that outlasts the sequence keeps playAttempt paused. If the sequence is over
        // after 1 second and the load after 3, OnFinishLoadPlayfieldCoroutine resumes it at 3.
        if (!isLoadingPlayfield)
            playAttempt.Resume();
    }

    private void OnFinishLoadPlayfieldCoroutine()
    {
        isLoadingPlayfield = false;
        playAttempt.Resume();
        // The loader's handle can outlive this screen, so the screen itself is checked before its
        // UI is touched.
        if (this.Exists() && Lorvane.Inst is { isInGame: true })
            DisableCustomUIs();
    }

    /// <summary>The level was refused: the screen can be used as before.</summary>
    private void StayOpen()
    {
        // The HUD comes back in any case, but a screen on its way out must not take touches again.
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(true);
        if (!didStartHiding)
            AnswersTouches = true;
    }

    private void LeaveToGame(Lorvane game)
    {
        GameKind.Of(gameType).ReportLevelStarted();
        PCDaysInARowSyncData.ReportProgress(PCGoalTaskType.PLAY_GAME);
        PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.PLAY_GAME, 1);
        VexoHud.Inst.OrNull()?.Hide(null);
        HideAndResetEventIcons();
        HideAndResetBetUpMeter();
        // Theming was put on for the seasonal event, so other modes have none to take off.
        if (SeasonalEventMode)
            RemoveCurrentTheming();
        UpdateWheelCurrentIsland(game);
    }

    /// <summary>
    /// Clears away what could lie over the table or come back after it. It runs before the loader
    /// is asked, so its effects stay even if the level is then refused.
    /// </summary>
    private void PrepareOtherFeatures()
    {
        RemoveFromUiStack("EventHubMainView");
        if (Services.Of<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled())
        {
            RemoveFromUiStack("AnimalSanctuaryMainView");
            Services.Of<IAnimalSanctuaryMainController>().EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure();
        }
        ClearEventRideIfLevelNotEligible();
        if (PiggyBankHUDIconView.Inst is { IsShowing: true } piggyBank && piggyBank.Exists())
            piggyBank.DisableButton();
        EnableStarRewardsButton(false);
        _currentPreGameGameModeView?.Disable();
    }

    /// <summary>After the game, the map comes back and not the screen that this one was opened from.</summary>
    private void RemoveFromUiStack(string screen)
    {
        if (uiFullScreenManager.IsScreenHidden(screen))
            uiFullScreenManager.RemoveFromCurrentlyHiddenList(screen, SCREEN_KEY);
    }

    private static void ToggleHudButtons(bool on)
    {
        EnableStarRewardsButton(on);
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(on);
    }

    /// <summary>
    /// A hidden or destroyed button is left alone, which makes this callable from each outcome.
    /// </summary>
    private static void EnableStarRewardsButton(bool on)
    {
        if (StarRewardsHudButtonController.Inst is { IsShowing: true } rewards && rewards.Exists())
            rewards.hudButton?.Interactable = on;
    }

    private static void ClearProgressionRide() => Services.Of<IProgressionRide>().ClearRide();

    private static void ClearEventRideIfLevelNotEligible()
    {
        var ride = Services.Of<IProgressionRide>();
        // The ride is dropped if it belongs to the active scavenger hunt and this level can't add
        // to that hunt. A ride for another goal stays. "n/a" stands in for a ride without a goal,
        // so that it doesn't match the hunt.
        if (ClearRideIfNotEligible && GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal() is { } hunt && ride.IsOnRide()
            && (ride.CurrentRideGoalData()?.GetId() ?? "n/a") == ((IGoalSpecialEventData)hunt).GetId() && Lorvane.Inst is { } game
            && !Services.Of<IEventLevelService>().IsLevelEligibleForEventProgress(Lorvane.trackId, game.GetCurrentLevelId()))
            ride.ClearRide();
    }

    private static void UpdateWheelCurrentIsland(Lorvane game)
    {
        var config = Services.Of<IWheelV2ConfigWrapper>();
        var saved = Services.Of<IWheelV2SyncDataService>();
        // A wheel that still waits keeps its own.
        if (!config.IsFeatureFlagEnabled()
            || saved.GetWheelV2ProgressionState() is WheelV2ProgressionState.FreeSpinAvailable or WheelV2ProgressionState.FreeRewardsAvailable)
            return;
        var (track, level) = (Lorvane.TrackId, game.GetCurrentLevelId());
        // The tier is worked out for the level being started, and the same track and level go to
        // analytics and to the saved data. Flush comes last, so that it covers what was just set.
        config.CalculateFreeSpinTier(track, game.GetCurrentIslandId());
        Services.Of<IWheelV2Analytics>().SetIslandTrackAndLevel(track, level);
        saved.SetIslandTrackAndLevel(track, level);
        saved.Flush();
    }

    private (int Cards, int Seconds) StartSeasonalEventLevel()
    {
        // These values hold if the config can't be read. A missing config or event throws at the
        // "!" lines and lands in the catch, so the level starts all the same. If the failure comes
        // between the two reads, the cards are from the config and the seconds stay 30.
        var (cards, seconds) = (4, 30);
        try
        {
            Services.Of<ISeasonalEventProgress>().IncrementLevelsPlayed();
            var points = _seasonalEventCfg!.GetPointsConfigForCurrentEvent()!;
            cards = points.CardsPerLevel;
            seconds = points.CardCountdownSeconds;
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception getting mini moku config from SeasonalEventMilestoneConfig ", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
        return (cards, seconds);
    }
}
