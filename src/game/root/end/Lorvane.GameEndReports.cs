using System.Collections;
using static GoalSpecialEventData;
using static LorvaneActiveGameInfo;

/// <summary>Who hears of a game that has ended: the level's own record, goals, leagues, clubs and analytics.</summary>
public partial class Lorvane
{
    public void ReportEndGameProgress(bool wonGame, bool wasStreakStarAchieved, bool wasSpeedStarAchieved, int levelDuration, bool didWinNewLevel,
        int newGoldStars)
    {
        didWinNewLevel |= wonGame && IsEndOfGameNewWin();
        Report(
            static () => GoalSyncNamespace.Inst.BeginPortraits(),
            GoalPlayGamesData.ReportProgress,
            static () => GoalSpecialEventData.ReportProgress(ProgressType.PLAY_GAMES, 1),
            GoalSpecialEventData.GameEnded,
            GoalClearCardNumberData.GameEnded,
            GoalClearSuitData.GameEnded,
            () => GoalWinStreakData.ReportProgress(wonGame, didWinNewLevel),
            PCDummyGoalSyncData.ReportProgress);
        if (wonGame)
            ReportWin(wasStreakStarAchieved, wasSpeedStarAchieved, levelDuration, didWinNewLevel, newGoldStars);
        Report(() => PCConditionalGoalSyncData.ReportProgress(PCGoalTaskType.CARD_STREAK, bestCardStreak, 1));
    }

    public void ReportEndGameCoinProgress(long totalBonus) => Report(
        () => GoalCollectCoinsData.ReportProgress(totalBonus),
        () => GoalSpecialEventData.ReportProgress(ProgressType.COLLECT_COINS, (int)Math.Min(totalBonus, int.MaxValue)));

    /// <summary>One that fails must not silence the others.</summary>
    private static void Report(params ReadOnlySpan<Action> reports)
    {
        foreach (var report in reports)
            Guarded(report);
    }

    private void ReportWin(bool streakStar, bool speedStar, int levelDuration, bool didWinNewLevel, int newGoldStars)
    {
        var stockLeft = coreGame.StockCards().NumberOfCardsLeft();
        Report(
            () => GoalSpecialEventData.ReportProgress(ProgressType.SURPLUS_STOCK_CARDS, stockLeft),
            () => GoalSurplusStockCardsData.ReportProgress(stockLeft));
        if (streakStar)
            Report(GoalStreakStarData.ReportProgress, GoalSanctuaryStreakStarData.ReportProgress);
        if (speedStar)
            Report(GoalTimeStarData.ReportProgress, GoalSanctuaryTimeStarData.ReportProgress);
        Report(
            GoalAllStarData.CheckProgress,
            () => GoalSpecialEventData.ReportProgress(ProgressType.COLLECT_NEW_GOLD_STARS, newGoldStars),
            GoalWinGamesData.ReportProgress,
            static () => PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.WIN_GAME, 1),
            static () => GoalSpecialEventData.ReportProgress(ProgressType.WIN_GAMES, 1),
            () => PCConditionalGoalSyncData.ReportProgress(PCGoalTaskType.WIN_GAME_TIME_LIMIT, levelDuration, 1));
        if (didWinNewLevel)
            Report(static () => GoalSpecialEventData.ReportProgress(ProgressType.WIN_NEW_GAMES, 1), GoalCompleteGamesData.ReportProgress);
    }

    private static void TryShowAccolade(EndedGame game)
    {
        if (game.AccoladesOff)
            return;
        var accolades = Services.Of<ICelebrationAccoladesSpawner>();
        if (game.UnlockedNextLevel)
            accolades.TryShowLevelCompleteAccolade();
        else
            accolades.TryShowWinRecentlyLostAccolade(game.Won);
    }

    /// <summary>Features that count new wins are told before the level's record says that it is won.</summary>
    private void RecordStars(EndedGame game)
    {
        game.IsEndOfWorldLevel = endOfWorldManager.IsOnProgressingLevel();
        game.UnlockedNextLevel = game.Won && (game.IsEndOfWorldLevel || !game.Level.completed);
        // The praise depends on the game before.
        Report(() => TryShowAccolade(game), () => TellLastGame(game));
        var stars = GetGameHud as IGoldStarGameHUD;
        game.CompletionStar = game.Won && stars?.WasCompletionStarEarned(true) == true;
        game.StreakStar = game.Won && stars?.WasStreakStarAchieved() == true;
        game.IsNewWin = game.CompletionStar && (game.IsEndOfWorldLevel || !game.Level.completed);
        if (!game.ReportingOff)
            Report(
                () => CheckForDozoduVezLevelEligibilityAndUpdateProgress(game.IsNewWin, game.Level),
                () => Services.Of<IPowerStreakProgressionController>().CheckForPowerStreakLevelEligibilityAndUpdateProgress(game.IsNewWin, game.Level),
                () => RecordAnyClubCompetitionData(game.CompletionStar, game.StreakStar, game.SpeedStar));
        Guarded(SendCardsLeft);
        var newGoldStars = game is { Won: true, ScoringOff: false } ? MarkLevelWon(game) : 0;
        if (!game.ReportingOff)
            ReportEndGameProgress(game.Won, game.StreakStar, game.SpeedStar, game.Duration, game.IsNewWin, newGoldStars);
    }

    private int MarkLevelWon(EndedGame game)
    {
        var isFromEndOfWorld = IsCurrentLevelFromEndOfWorld();
        var record = isFromEndOfWorld ? endOfWorldManager.GetLevelStatusData(EndOfWorldLevelIndex) ?? game.Level : game.Level;
        var starsBefore = record.starCount;
        var newGoldStars = 0;
        if (Services.Of<ISolitaireFeatureAvailability>().IsGoldStarProgressAvailable())
        {
            var isFirstWin = !record.completed && !isFromEndOfWorld;
            newGoldStars = NewGoldStarCalculator.GetNewGoldStarsEarned(record, game.Won, game.IsNewWin, game.StreakStar, game.SpeedStar);
            record.completed = true;
            record.streaked |= game.StreakStar;
            record.speeded |= game.SpeedStar;
            if (isFirstWin)
                Guarded(NoteFirstWin);
        }
        Guarded(() => AwardStarBonusStars(record, starsBefore, game.CompletionStar, game.StreakStar, game.SpeedStar));
        return newGoldStars;
    }

    /// <summary>An island's portrait counts this level, too, so its record says by now that it is won.</summary>
    private void NoteFirstWin()
    {
        PCCompleteLevelsData.CheckProgress();
        var level = GetCurrentLevelId();
        if (savedData != null)
            (savedData.lastCompletedTrackId, savedData.lastCompletedLevelId) = (trackId, level);
        newIslandWasJustUnlocked = IslandManager.Inst.OrNull()?.WasLevelJustWonTheLastIslandLevel(trackId, level) ?? false;
        if (!newIslandWasJustUnlocked || !Services.Of<IWheelV2ConfigWrapper>().IsFeatureFlagEnabled())
            return;
        var wheel = Services.Of<IWheelV2SyncDataService>();
        wheel.ResetWheelV2SpinRewardIndex();
        wheel.SetWheelV2ProgressionState(WheelV2ProgressionState.FreeSpinAvailable);
        wheel.Flush();
    }

    private void SendCardsLeft() => CardsLeftAnalyticHelper.SendGameEndCardsLeftEvent(
        Services.Of<IMoreCardsFeature>().GetTotalUses(),
        coreGame.PlayfieldCards().NumberOfCardsLeft() - coreGame.StockCards().NumberOfCardsLeft(),
        StockCardsAnalyticHelper().LastGamesStockCardsDealtDefferedAnalticData(),
        AnyItemsUsedThisLevel().ToString(),
        AnyUsefulItemsUsedThisLevel().ToString(),
        CardAnalyticHelper().CardCountsByHazardsSeen([.. myClearedCards], coreGame.PlayfieldCards().GetPlayableCards(), playfieldHazardCardsDealt));

    private void ReportCoinsAndClubs(EndedGame game)
    {
        Guarded(() => Services.Of<IFriendChallengeGameScoreService>().NoteProgress(game.Won,
            completionBonus + totemBonus + stockBonus + completionBonusBenefit, streakBonus + streakBonusBenefit, timeBonus));
        if (game is { Won: true, ReportingOff: false })
            Guarded(() => ReportLeague(game));
        Guarded(() => game.HasMultiplierEvent = multiplierEventCfg.ShouldDoMultiplierEventBonusForCurrentLevel(game.UnlockedNextLevel, game.Won));
        if (!game.ReportingOff)
            Report(
                () => ReportEndGameCoinProgress(HandleMultiplierEventCoinBonus(game.TotalBonus, game.HasMultiplierEvent)),
                () =>
                {
                    HandleClubPerksForGameEnd(game.Won, game.TotalBonus, game.HasMultiplierEvent, out var tributes, out var animals);
                    (game.TributeContribution, game.AnimalContribution) = (tributes, animals);
                });
        if (game.HasMultiplierEvent)
            Guarded(static () => Services.Of<IMultiplierEventEndOfMainProgressLevelSelectorService>().LevelWasPlayed());
        if (ActiveGameType == LorvaneGameType.ClubRace)
        {
            game.IsClubRacePosting = true;
            Guarded(() => SendGoldStarsEarnedToClubRace(game.CompletionStar, game.StreakStar, game.SpeedStar, _ => game.IsClubRacePosting = false));
        }
        else if (IsClubSeasonalEventGame())
            Guarded(SendClubSeasonalEventScoreToServer);
        if (!game.ReportingOff)
            Report(() => SendLevelAnalytics(game), SendCoinAnalytics);
    }

    private void ReportLeague(EndedGame game)
    {
        if (!LeaderboardV2SyncData.Inst.PendingResolve && LeaderboardV2Manager.ReportPlayerProgress(trackId, GetCurrentLevelId(), EndOfWorldLevelIndex,
            true, game.TotalBonus, true, game.TimeLeft > 0, game.StreakStar))
            onLeaderboardEventProgress?.Invoke(this);
        if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is not { } player)
            return;
        var redStars = player.NumPendingNewStars(player.IsRsbActiveForLevel(), LorvaneGlobals.Inst?.redstarCfg?.rsbMultiplier ?? 1);
        GoalCollectRedStarsData.ReportProgress(redStars);
        GoalSpecialEventData.ReportProgress(ProgressType.COLLECT_RED_STAR, redStars);
    }

    private void SendLevelAnalytics(EndedGame game)
    {
        var cleared = CardAnalyticHelper().CardCountsByTypeDetailed([.. myClearedCards]);
        if (!game.Won)
        {
            LevelAnalyticHelper.SendEventForParams(
                new LostGameResultLevelEventParams((int)gameDuration, cleared, AnyItemsUsedThisLevel(), AnyUsefulItemsUsedThisLevel()));
            return;
        }
        LevelAnalyticHelper.SendEventForParams(new WonGameResultLevelEventParams((int)gameDuration, cleared, game.IsNewWin && IsAtEndOfGame(),
            AnyItemsUsedThisLevel(), AnyUsefulItemsUsedThisLevel()));
        if (game.UnlockedNextLevel)
            LevelAnalyticHelper.SendEventForParams(new LevelUnlockedEventParams(trackId, GetCurrentLevelId() + 1));
    }

    private void SendCoinAnalytics()
    {
        SendCoins("completion_bonus", completionBonus, BenefitType.MULT_COMPLETION_BONUS, completionBonusBenefit);
        if (totemBonus > 0)
            SendCoins("totem_bonus", totemBonus);
        SendCoins("speed_bonus", timeBonus);
        SendCoins("streak_bonus", streakBonus, BenefitType.MULT_STREAK_BONUS, streakBonusBenefit);
        SendCoins("stock_bonus", stockBonus);
        var (paid, full) = (ScoringTable.GetRewardedStreakBonus(), ScoringTable.GetOriginalStreakBonus());
        if (paid != full)
            UIAnalyticHelper.SendLegacyUIEvent("dyn_streak_bonus", "reduction", "", "", "", (int)paid, (int)full);
    }

    private static void SendCoins(string source, long coins, BenefitType? type = null, long benefitCoins = 0)
    {
        var benefitId = "";
        if (type is { } active && Services.Of<IBenefitManager>().TryGetTotalBenefit(active, out var effect, true))
            benefitId = effect.BenefitId;
        else
            benefitCoins = 0;
        TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new LevelTokenAdjustment(coins + benefitCoins, source, "", benefitId, (int)benefitCoins));
    }
}
