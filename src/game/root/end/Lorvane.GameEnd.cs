using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>
/// The end of a game, from the last card to the moment when the player leaves the results. First all that comes of it is counted and saved
/// together, then the show tells of it. Each stage runs by itself: whatever fails in one, the next comes, and the player gets his results
/// or the map.
/// </summary>
public partial class Lorvane
{
    private const string EndContext = "Lorvane DoGameEnded";

    /// <summary>Real seconds that the results may take to load, and a server to answer before them.</summary>
    private const float ResultsPatience = 20;
    private const float ClubRacePatience = 10;

    private bool quitsWhenCounted;

    /// <summary>A game has ended, and nobody has heard of it yet.</summary>
    public bool IsCounting { get; private set; }

    /// <summary>All that must be cleared is gone, or nothing can be played on. What still turns up after a moku's show or a shark's meal can.</summary>
    public bool WonGame() => MustClearCardCount() == 0 || coreGame.PlayfieldCards().NoPlayableCards() && !coreGame.PlayfieldCards().AreCardsCovered();

    public bool IsAtEndOfGame() => Services.Of<IPlayerInfoUtil>().IsEndOfMainWorldProgressReached();

    public bool IsEndOfGameNewWin() => Services.Of<EndOfWorldNewGameWonCheck>().DoesWinCountForNewWinGoals(IsAtEndOfGame(), EndOfWorldLevelIndex);

    /// <summary>Who has no time for the last cards to fall keeps what he has won.</summary>
    public void QuitWhenCounted() => quitsWhenCounted = true;

    public IEnumerator DoGameEnded(bool isLastCardClearedFromBoomerang, bool isOutOfTime)
    {
        if (IsGameEnding)
        {
            // Two reasons to end a game may come in one frame, and each has paused the back button.
            hardwareEventUtils.ResumeBackButton(EndContext);
            yield break;
        }
        IsGameEnding = IsCounting = true;
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            IsGameEnding = false;
            EndCounting();
            if (failure is not null and not UpdateManagerShutdownException)
                LeaveGameForMap(EndContext);
        });
        Guarded(LoadSanctuary);
        // The card that ends it is still being counted.
        do
            yield return null;
        while (dealing);
        TakeBackPendingWild();
        if (redealing)
        {
            hardwareEventUtils.ResumeBackButton(EndContext);
            yield break;
        }
        currentLevelTimerCoro?.StopIncludingAllWaitHandles();
        currentLevelTimerCoro = null;
        var game = new EndedGame(this, isLastCardClearedFromBoomerang, isOutOfTime);
        Count(game);
        yield return Apart(CloseTable(game));
        yield return Apart(StopPlaying());
        yield return Apart(ShowWhatIsLeft(game));
        yield return Apart(LeaveTable(game));
        yield return Apart(ShowBonuses(game));
        yield return Apart(LoadResults());
        yield return Apart(ShowResultsAndWait(game));
        if (!game.IsLeft)
            LeaveGameForMap(EndContext);
        yield return Apart(ReturnFromGame());
    }

    /// <summary>What comes of a game reaches the disk together, so that nobody who loses the program loses a part, or has one twice.</summary>
    private void Count(EndedGame game)
    {
        isInGame = IsPlayingGame = false;
        Report(
            () => CountLastCard(game),
            () => CountGame(game),
            () => PayForWhatIsLeft(game),
            () => RecordStars(game),
            () => PayBonuses(game),
            () => ReportCoinsAndClubs(game),
            () => ReportTracks(game),
            () => CountPearls(game),
            () => PlayerData.GetPlayerData().SaveAndSyncToServer(),
            CrashRecovery.OnGameEnd,
            SaveProgress);
        UpdateMgr.Inst.StartSequence(GamePrefs.Inst.WaitUntilWritten([]));
        EndCounting();
    }

    private void EndCounting()
    {
        IsCounting = false;
        if (quitsWhenCounted)
            Application.Quit();
    }

    private static CoroutineHandle Apart(IEnumerator stage) => UpdateMgr.Inst.StartSequence(stage);

    private static void LoadSanctuary()
    {
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        if (sanctuary.FeatureEnabled)
            sanctuary.LoadAnimalSanctuary("Lorvane.DoGameEnded()", null);
    }

    /// <summary>A wild card that was not used stays the player's.</summary>
    private void TakeBackPendingWild()
    {
        if (_pendingWildState != PendingWildOrigin.FromInventory)
            return;
        _pendingWildState = PendingWildOrigin.None;
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.wildGrp.Refresh();
    }

    private void CountLastCard(EndedGame game)
    {
        if (!game.Won || game.ReportingOff)
            return;
        RecordLastCardCleared(game.LastCardFromBoomerang, game.ReportsBingo);
        Guarded(() => HandleBingoEventForGameEnd(game.Bingo));
        game.SpeedStar = game.TimeLeft > 0;
    }

    private void CountGame(EndedGame game)
    {
        gamesPlayed++;
        if (!game.ReportingOff)
        {
            game.Level.timesPlayed++;
            game.Level.timesFailed = game.Won ? 0 : game.Level.timesFailed + 1;
            if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } player)
                player.numGamesPlayed++;
        }
        if (game.Won)
            LorvaneOnboardingConfig.Inst?.CheckAndGiveRewardsForIntroIslandCompletion();
    }

    private IEnumerator CloseTable(EndedGame game)
    {
        if (game.SpeedStar)
            CelebrateTimeWon();
        if (!game.Won)
            Guarded(SayHowClose);
        Guarded(CleanScreen);
        if (game is { ReportsBingo: true, Won: true } && HudBottomController.Inst.OrNull()?.CurrentBingoButton.OrNull()?.bingoInGameButtonCtrl is { } bingo)
            yield return bingo.DoWaitForBingoCardFlyIn(lastCardCleared);
    }

    private IEnumerator StopPlaying()
    {
        Guarded(() => PlayerAssist().SetAssistingPlayer(false));
        StopAllInGameSequences();
        redealing = true;
        if (currentTutorialCoro is { IsDone: false })
        {
            yield return null;
            EndTutorial();
        }
        if (LorvaneHUD.Inst.Exists())
            LorvaneHUD.Inst.HideEndGameButton();
        CheckInputOff("DoGameEnded");
        StopTakingTouches();
        Guarded(static () => Services.Of<ICelebrationAccoladesSpawner>().UnregisterLuckyCardAccoladeTriggerCheck());
        if (LorvaneWildUI.Inst.Exists())
            LorvaneWildUI.Inst.Hide();
        showBuyWildCard = false;
        LorvanePreGame.LoadAndCall(static preGame => preGame?.ResetPowerUps(), false, false);
        yield return null;
    }

    private void StopTakingTouches()
    {
        InputMgr.Inst.onTouchBegin.Unsubscribe(CheckTutorialInput);
        InputMgr.Inst.onTouchBegin.Unsubscribe(CheckInput);
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
            tutorials.UnSubscribeEventsForInGameTutorials();
    }

    private void EndTutorial()
    {
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
        {
            tutorials.checkPlayablePFCardInput = tutorials.checkStockCardInput = tutorials.allowAddingStockFromWaste = true;
            (tutorials.preDeal, tutorials.playfieldOverride) = (false, null);
            tutorials.Hide();
        }
        currentTutorialCoro?.StopIncludingAllWaitHandles();
        currentTutorialCoro = null;
    }

    private IEnumerator LeaveTable(EndedGame game)
    {
        if (ShouldSkipWinSequence())
            ClearPlayfieldNoAnim();
        else
        {
            yield return ShowVidoruvurevTimesUpBannerIfShould(game.Won, game.IsOutOfTime);
            yield return ClearPlayfield();
        }
        Guarded(ClearMokuBarTable);
        GetGameHud?.Hide();
    }

    private static IEnumerator LoadResults()
    {
        var isAnswered = false;
        PrefabInstance.UseType<LorvaneResults>(static () => LorvaneResults.Inst.Exists(), () => isAnswered = true, callOnFailure: true);
        yield return WaitUntil(() => isAnswered, ResultsPatience);
    }

    private IEnumerator ShowResultsAndWait(EndedGame game)
    {
        if (AllowToSkipWinSequence() && SkipWinSequenceBtnController.Inst.Exists())
            SkipWinSequenceBtnController.Inst.Hide();
        yield return WaitUntil(() => !game.IsClubRacePosting, ClubRacePatience);
        // Two kinds of games have results of their own.
        if (!LorvaneResults.Inst.Exists() && ActiveGameType is not (LorvaneGameType.DadideZevuz or LorvaneGameType.MokuBar))
        {
            HOKU.Warn("The results could not be loaded", HOKU.Topic.RESULTS);
            // They would have done it.
            VexoHud.Inst.OrNull()?.ToggleTopHudButtons(true);
            yield break;
        }
        Exception? failure = null;
        var showing = UpdateMgr.Inst.StartSequence(GameObject, DoShowResults(game.Won, game.UnlockedNextLevel, game.CompletionStar, game.StreakStar,
            game.SpeedStar, game.HasMultiplierEvent, ShouldSkipWinSequence(), game.TributeContribution, game.BetUpPoints, game.AnimalContribution));
        showing.onStoppedWithExceptionInfo += exception => failure = exception;
        yield return showing;
        while (showResults && failure is null)
            yield return null;
        game.IsLeft = failure is null;
    }

    /// <summary>The table rests until the next deal.</summary>
    private IEnumerator ReturnFromGame()
    {
        // Also when no results have told of an event's coins.
        PlayerData.GetPlayerData().ShowEarnedCoins();
        GamePrefs.Inst.Save(LorvaneAnalyticsV2.savedData, false);
        yield return null;
        SaveProgress();
        // Where the cards hang below the camera itself, only they rest.
        var table = uiRoot.Exists() && uiRoot != camTrans ? uiRoot : null;
        if (table != null)
            table.GameObject.SetActive(false);
        if (SeasonalController.Inst.Exists())
            SeasonalController.Inst.ClearFX();
        CheckInputOn("DoGameEnded");
    }

    private static IEnumerator WaitUntil(Func<bool> isReady, float patience)
    {
        for (var end = Clock.RealTime + patience; Clock.RealTime < end && !isReady();)
            yield return null;
    }

    /// <summary>The way out when there are no results to leave.</summary>
    private void LeaveGameForMap(string backButtonContext)
    {
        showResults = false;
        hardwareEventUtils.ResumeBackButton(backButtonContext);
        Services.Of<ICurrentLevelOverrideConfiguration>().Clear();
        ContextSwitch.PresentHome(new IslandController.ShowConfig { afterLevel = true });
    }

    /// <summary>What is known of the game that ends, and what comes of it.</summary>
    private sealed class EndedGame
    {
        public EndedGame(Lorvane root, bool lastCardFromBoomerang, bool isOutOfTime)
        {
            var features = Services.Of<ISolitaireFeatureAvailability>();
            (ScoringOff, ReportingOff, AccoladesOff) =
                (features.AllNormalGameScoringDisabled(), features.AllGameProgressReportingDisabled(), features.AreGameAccoladesDisabled());
            (LastCardFromBoomerang, IsOutOfTime, Won) = (lastCardFromBoomerang, isOutOfTime, root.WonGame());
            Duration = (int)(CurrentTime.Now() - root.levelStartTime).TotalSeconds;
            TimeLeft = root.currentResultsTime;
            Level = root.GetCurrentLSD() ?? new LevelStatusData();
            Bingo = root.GetBingoEventProgressReportingType();
        }

        public bool ScoringOff { get; }

        public bool ReportingOff { get; }

        public bool AccoladesOff { get; }

        public bool LastCardFromBoomerang { get; }

        public bool IsOutOfTime { get; }

        public bool Won { get; }

        public int Duration { get; }

        public float TimeLeft { get; }

        public LevelStatusData Level { get; }

        public BingoEventProgressReportingType Bingo { get; }

        public bool ReportsBingo => !ReportingOff && Bingo != BingoEventProgressReportingType.NotEligible;

        public bool IsEndOfWorldLevel { get; set; }

        public bool UnlockedNextLevel { get; set; }

        /// <summary>Won for the first time, with its star.</summary>
        public bool IsNewWin { get; set; }

        public bool IsAwesome { get; set; }

        public bool CompletionStar { get; set; }

        public bool StreakStar { get; set; }

        public bool SpeedStar { get; set; }

        public long TotalBonus { get; set; }

        public int BetUpPoints { get; set; }

        public bool HasMultiplierEvent { get; set; }

        public int TributeContribution { get; set; }

        public int AnimalContribution { get; set; }

        public bool IsClubRacePosting { get; set; }

        /// <summary>The player has gone on from the results.</summary>
        public bool IsLeft { get; set; }
    }
}
