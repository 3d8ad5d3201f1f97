using System.Collections;
using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>The way from the results to whatever comes next.</summary>
public partial class LorvaneResults
{
    private const float SavePatience = 5;
    private const float TributePatience = 3;

    private GameKind Kind => GameKind.Of(gameType);

    public IEnumerator OnExitResults(int levelJustPlayed, bool retryGame, bool nextGame, bool findTribute, bool playerTappedX)
    {
        // Whatever fails here: the player must not be left before an empty table.
        yield return new RunAfterCurrentCoroutine(static failure =>
        {
            if (failure is not null and not UpdateManagerShutdownException)
                ReturnToMap();
        });
        var nextIslandWasJustUnlocked = Game.newIslandWasJustUnlocked;
        Game.ClearIslandWasJustUnlocked();
        var flow = new LorvaneResultsFlowManager(hardwareEventUtils);
        if (playerTappedX && wonLastGame && IslandManager.Inst.OrNull()?.IsNextLevelOnNextIsland(Lorvane.trackId, levelJustPlayed) == true)
            UpdateLevelDataForNextButton();
        yield return LeaveScreen(levelJustPlayed, playerTappedX);
        if (IsCurrentOnboardingTrack())
        {
            // The beach has a wheel, too.
            if (!nextIslandWasJustUnlocked || Services.Of<IWheelV2MainViewSpawner>().ShowWheelV2MainView(() => ShowMap(false)) == null)
                ShowMap(false);
            yield break;
        }
        yield return ShowOffers(nextIslandWasJustUnlocked);
        yield return WaitForFriendChallenge();
        var played = new TrackAndLevel(Lorvane.trackId, lastLevelNum);
        Services.Of<ICurrentLevelOverrideConfiguration>().Clear();

        var machine = serviceLocator.GetService<IGameStateMachine>();
        var isQuestUnlocked = LorvaneOnboardingConfig.IsNewOnboardingPath() && UnlockFtueConfig.OfLastLevel == FtueType.FTUE_QUESTS;
        if (machine != null && (isQuestUnlocked || ShowProgressScreen(levelJustPlayed, firstTimeWin)))
        {
            var progress = DescribeExit(levelJustPlayed, retryGame, nextGame, findTribute, playerTappedX);
            progress.nextIslandWasJustUnlocked = nextIslandWasJustUnlocked;
            progress.triggerNewOnboardingQuestUnlockFtue = isQuestUnlocked;
            OpenIris();
            for (var end = Clock.RealTime + TributePatience; Game.SyncingTributes && Clock.RealTime < end;)
                yield return 0.1f;
            machine.SetState(State.EventHubProgressScreen, progress, null, false);
        }
        else if (findTribute && !FtueUnlockUIController.unlockSequenceActivated)
        {
            yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
            OpenIris();
            UpdateMgr.Inst.StartSequence(GameObject, flow.DoGoToTribute(nextIslandWasJustUnlocked));
        }
        else if (machine != null && Kind.AfterResults(
            new(played, retryGame, nextGame, playerTappedX, wasCompletionStarEarned || wasSpeedStarEarned || wasStreakStarEarned)) is { } next)
        {
            if (gameType == LorvaneGameType.Vidoruvurev)
                Services.Of<IVidoruvurevStateHandler>().OnResultsExit();
            yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
            machine.TransitionState(State.GameResult, next.State, next.Arrived ?? OpenIris, next.Parameters);
        }
        else
        {
            if (!nextIslandWasJustUnlocked && Lorvane.trackId != PlayfieldDataDB.ONBOARDING_TRACK_ID)
                yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
            if (!nextIslandWasJustUnlocked || Services.Of<IWheelV2MainViewSpawner>().ShowWheelV2MainView(() => ShowMap(Kind.Unwinds)) == null)
                ShowMap(Kind.Unwinds);
        }

        void ShowMap(bool unwinds) => UpdateMgr.Inst.StartSequence(
            flow.ShowMapPostResults(retryGame, nextGame, nextIslandWasJustUnlocked, lastLevelNum, unwinds, OpenIris, false, null));
    }

    public bool ShowProgressScreen(int levelJustPlayed, bool firstTimeWin)
    {
        var unlocked = Services.Of<IFeatureUnlockedService>();
        return Kind.ShowsProgress
            && (unlocked.QuestsUnlocked() && !unlocked.QuestsWasJustUnlocked(levelJustPlayed, firstTimeWin)
                || unlocked.EventHubUnlocked() && !unlocked.EventHubWasJustUnlocked(levelJustPlayed, firstTimeWin));
    }

    private static void OpenIris() => TransitionManager.TransitionOut(0);

    private static void ReturnToMap()
    {
        OpenIris();
        LorvaneResultsFlowManager.ReturnToMap();
    }

    private bool WasClubRaceLevel() => gameType == LorvaneGameType.ClubRace && GetGameSubType() != LorvaneGameSubType.None;

    private void RecordGameModeSessionResult()
    {
        var tracker = Services.Of<IGameModeLevelResultsTracker>();
        if (wonLastGame)
            tracker.RecordWin(gameType);
        else
            tracker.RecordLoss(gameType);
    }

    private IEnumerator LeaveScreen(int levelJustPlayed, bool playerTappedX)
    {
        Game.showResults = false;
        OnResultsExited?.Invoke();
        cachedGameMode = Services.Of<ICurrentLevelOverrideConfiguration>().GameModeKey;
        if (!playerTappedX)
            ScreenTrackingController.SkipHideNotifyUntilNextShow();
        SwitchAll(false, nextBtn.OrNull()?.GameObject, retryBtn.OrNull()?.GameObject);
        Inst.OrNull()?.Hide();
        yield return 0.25f;
        yield return Game.PlayPostResultsCutscenes();
        CameraExtensionTool.HideOrShowMaps(true);
        if (wonLastGame && RateAppConfig.Inst is { showAsDip: false })
            yield return Game.AskPlayerToRateTheGame(levelJustPlayed);
        RecordGameModeSessionResult();
    }

    /// <summary>Campaigns, an advert and reminders, one after another.</summary>
    private IEnumerator ShowOffers(bool nextIslandWasJustUnlocked)
    {
        yield return WaitForExitResultsDips();
        yield return ShowInterstitial();
        if (ClubLeaguesFeatureConfig.Inst is { isEnabled: true })
            ClubLeaguesLocalChatMonitor.Inst.UpdateAndCheckForReminders();
        if (wonLastGame && nextIslandWasJustUnlocked && DIPSCfg.Inst?.Trigger(DIPSTriggerType.NEW_ISLAND_UNLOCK) is { } offer)
            yield return offer.coroutine;
    }

    private IEnumerator WaitForExitResultsDips()
    {
        yield return Services.Of<IExitResultsDipSender>().TriggerExitResultsDip(gameType, wonLastGame)?.coroutine;
    }

    private IEnumerator ShowInterstitial()
    {
        if (!skipInterstitialThisTime && (wonLastGame || LorvaneGlobals.Inst.OrNull()?.adsCfg is not { interstitialOnWinsOnlyEnabled: true }))
            yield return AdInterstitialController.Inst.TriggerInterstitialIfAvailable();
        skipInterstitialThisTime = false;
    }

    private IEnumerator WaitForFriendChallenge()
    {
        var challenge = Services.Of<IFriendChallengeUIManager>();
        if (!FriendChallengeMode || !challenge.ProgressBeingSaved())
            yield break;
        var platform = VexoApplication.Instance?.PlatformProvider;
        platform?.StartActivity(0, 0);
        yield return new RunAfterCurrentCoroutine(_ => platform?.StopActivity());
        var waited = 0f;
        for (; waited < SavePatience && challenge.ProgressBeingSaved(); waited += Clock.Delta)
            yield return null;
        if (waited >= SavePatience)
            HOKU.Warn("LorvaneResults.OnExitResults: timed out waiting to on Friend Challenge progress save");
    }

    /// <summary>Tells the screen of the events' progress where to go afterwards.</summary>
    private GameStateEventHubProgressScreenParams DescribeExit(
        int levelJustPlayed, bool retryGame, bool nextGame, bool findTribute, bool playerTappedX)
    {
        var track = Lorvane.trackId;
        var goal = new TrackAndLevel(track, levelJustPlayed);
        var (outOfLevels, endOfWorldLevelIndex) = (false, Game.EndOfWorldLevelIndex);
        if (nextGame || playerTappedX && wonLastGame)
        {
            if (gameType == LorvaneGameType.EndOfWorld)
                endOfWorldLevelIndex += playerTappedX ? 1 : 0;
            else if (!NextLevelExceedsLastLevelOnTrack(levelJustPlayed, track))
                goal = new TrackAndLevel(track, levelJustPlayed + 1);
            else
            {
                // Behind the last level of a boat or the suitcase comes the map, and there the same as behind a world.
                nextGame &= !PlayfieldDataDB.IsBriefcaseTrack(track);
                if (Services.Of<IEndOfWorldManager>() is var endless && endless.CanAccessEndOfWorld())
                    endOfWorldLevelIndex = endless.GetProgressingLevelIndex();
                else if (IslandManager.Inst.OrNull()?.FindIslandAhead() is { } ahead)
                    goal = new TrackAndLevel(ahead.trackID, ahead.CurrentLevelNum);
                else
                    outOfLevels = true;
            }
        }
        return new GameStateEventHubProgressScreenParams
        {
            retryGame = retryGame,
            wonGame = wonLastGame,
            nextGame = nextGame,
            findTribute = findTribute,
            close = !retryGame && !nextGame && !findTribute,
            lastPlayedLevel = levelJustPlayed,
            outOfLevels = outOfLevels,
            trackIdForIslandToShow = goal.trackId,
            levelIdForIslandToShow = goal.level,
            firstTimeWin = firstTimeWin,
            endOfWorldLevelIndex = endOfWorldLevelIndex,
        };
    }
}
