using static LorvaneActiveGameInfo;

/// <summary>What a game tells the timed events, and the clock that each kind of game starts with.</summary>
public partial class Lorvane
{
    /// <summary>The pearls that the last game has brought.</summary>
    public int SeasonalScore { get; private set; }

    public bool IsActiveGameTypeEndOfWorld() => ActiveGameType == LorvaneGameType.EndOfWorld;

    public bool IsActiveGameTypeDadideZevuz() => ActiveGameType == LorvaneGameType.DadideZevuz;

    public bool IsActiveGameTypeMokuBar() => ActiveGameType == LorvaneGameType.MokuBar;

    public bool IsBingoInfoBubbleShowing() => InfoBubbleUIController.Inst is { showingBingoBubble: true } bubble && bubble.Exists();

    public float AddGameTime(float delta) => currentResultsTime += delta;

    /// <summary>Called before the level is marked as won, so that a first win still counts as one.</summary>
    public void CheckForDozoduVezLevelEligibilityAndUpdateProgress(bool didWinNewLevel, LevelStatusData levelStatusData)
    {
        var progression = Services.Of<IDozodUVezProgressionController>();
        if (!progression.IsEligibleToUpdateStreakState())
            return;
        if (progression.LevelDataCache is { } cache)
        {
            cache.isNewLevelEntered = false;
            GamePrefs.Inst.Save(cache, true);
        }
        var record = IsCurrentLevelFromEndOfWorld() ? endOfWorldManager.GetLevelStatusData(EndOfWorldLevelIndex) ?? levelStatusData : levelStatusData;
        progression.UpdateStreakSyncAndMeterProgressionState(didWinNewLevel, !record.completed);
    }

    public void AwardStarBonusStars(LevelStatusData lsd, int prevGoldStarCount, bool wasCompletionStarEarned, bool wasStreakStarEarned,
        bool wasSpeedStarEarned)
    {
        var stars = Services.Of<ISolitaireFeatureAvailability>().IsGoldStarProgressAvailable()
            ? lsd.starCount - prevGoldStarCount
            : GetGoldStarsEarned(wasCompletionStarEarned, wasStreakStarEarned, wasSpeedStarEarned);
        if (stars > 0)
            StarBonusStatsSyncData.Inst.CollectGoldStarCount(stars, GetCurrentLevelId(), true);
    }

    /// <summary>Of two events the first one counts the level.</summary>
    public BingoEventProgressReportingType GetBingoEventProgressReportingType()
    {
        var level = GetCurrentLSD();
        return Services.Of<IBingoEventManager>().IsEligibleToReportBingoProgress(level) ? BingoEventProgressReportingType.EligibleForBingo
            : Services.Of<IBingoV2EventManager>().IsEligibleToReportBingoProgress(level) ? BingoEventProgressReportingType.EligibleForBingoV2
            : BingoEventProgressReportingType.NotEligible;
    }

    public void HandleBingoEventForGameEnd(BingoEventProgressReportingType type)
    {
        if (lastCardCleared is not { } card || !card.Exists())
            return;
        if (type == BingoEventProgressReportingType.EligibleForBingoV2)
            Services.Of<IBingoV2ProgressionController>().ReportLastCardCleared(card.GetCardColorType(), card.faceValue, card);
        else if (type == BingoEventProgressReportingType.EligibleForBingo)
            Services.Of<IBingoProgressionController>().ReportLastCardCleared(card.GetCardColorType(), card.faceValue, card);
    }

    /// <summary>Stars have a worth of their own.</summary>
    private void CountPearls(EndedGame game)
    {
        if (ActiveGameType != LorvaneGameType.SeasonalEvent)
            return;
        var scoring = Services.Of<IInGameSeasonalEventScoreController>();
        SeasonalScore = scoring.FinalScore((completionBonus + totemBonus > 0 ? scoring.CompletionStarPointsValue() : 0)
            + (game.StreakStar ? scoring.StreakStarPointsValue() : 0) + (game.SpeedStar ? scoring.SpeedStarPointsValue() : 0));
        Services.Of<ISeasonalEventProgress>().AddToProgress(SeasonalScore);
    }

    private void ReportTracks(EndedGame game)
    {
        if (!game.ReportingOff)
            Report(
                () => HandleVidoruvurevGameplayEndingAndReportingIfShould(game.Won, game.IsOutOfTime, game.SpeedStar, game.StreakStar),
                () => HandleEndOfWorldGameplayEndingAndReportingIfShould(game.Won, game.IsOutOfTime, game.SpeedStar, game.StreakStar),
                MoveHuntOn);
    }

    /// <summary>The mark of a new level goes to the next one, which the player's record has to know by then.</summary>
    private void MoveHuntOn()
    {
        UpdateMgr.Inst.StartSequence(PlayerData.GetPlayerData().SyncLevelDataToPlayerData());
        Services.Of<IEventLevelService>().RemoveEventLevelAndReplaceItWithNewOne(trackId, GetCurrentLevelId());
    }

    public void HandleEndOfWorldGameplayEndingAndReportingIfShould(bool wonGame, bool isOutOfTime, bool wasSpeedStarAchieved, bool wasStreakStarAchieved)
    {
        if (IsActiveGameTypeEndOfWorld())
            endOfWorldManager.ReportLevelPlayed(wonGame, wasSpeedStarAchieved, wasStreakStarAchieved, Services.Of<IEndOfWorldAnalytics>());
    }

    public void HandleVidoruvurevGameplayEndingAndReportingIfShould(bool wonGame, bool isOutOfTime, bool wasSpeedStarAchieved, bool wasStreakStarAchieved)
    {
        if (!IsActiveGameTypeVidoruvurev())
            return;
        Services.Of<IVidoruvurevStateHandler>().OnGameEnded(wonGame, isOutOfTime);
        Services.Of<IVidoruvurevManager>().ReportLevelPlayed(wonGame, wasSpeedStarAchieved, wasStreakStarAchieved);
    }

    public void SetupMokuBarGameIfShould()
    {
        if (!IsActiveGameTypeMokuBar())
            return;
        var fruits = Services.Of<IMokuBarGameFruitCardSpawner>();
        fruits.SpawnFruitCards(fruits.SortPlayfieldCardsToPrepForFruitSpawning([.. coreGame.PlayfieldCards().GetAllCards()]));
        Services.Of<IMokuBarGameFruitCardCollection>().RegisterPlayfieldCardClickEvent();
    }

    public void HandleMokuBarEventCardAnim()
    {
        if (IsActiveGameTypeMokuBar())
            Services.Of<IMokuBarResultsController>().PlayGameEndCardFadeAnim(Services.Of<IMokuBarGameFruitCardsList>().GetCoveredCardsList());
    }

    private void ClearMokuBarTable()
    {
        if (IsActiveGameTypeMokuBar())
            Services.Of<IMokuBarGameFruitCardsList>().CleanUpFruitCardsInList();
    }

    public void HandleMokuBarEventForGameEnd()
    {
        if (!IsActiveGameTypeMokuBar())
            return;
        var fruits = Services.Of<IMokuBarGameFruitCardsList>();
        var ingredients = fruits.GetUncoveredIngredientsAsCountMap();
        Services.Of<IMokuBarInventorySyncService>().UpdateInventoryStorageFromIngredientMap(ingredients);
        Services.Of<IMokuBarResultsController>().InitializeUncoveredFruitCardsForResults(ingredients);
        Services.Of<IMokuBarAnalytics>().MadeProgress();
        Services.Of<IMokuBarGameFruitCardCollection>().UnregisterPlayfieldCardClickEvent();
    }

    private void BookStreakMania()
    {
        if (IsActiveGameTypeDadideZevuz())
            Services.Of<IDadideZevuzResultsController>().UpdateSyncDataForPointsAndRewardTier();
    }

    /// <summary>A perk's extra seconds count from the start, but show only when the clock runs.</summary>
    public void SetLevelTimer(PlayfieldData pfData)
    {
        currentResultsTime = pfData.GetTimeStarReq(true);
        var plainTime = pfData.GetTimeStarReq(false);
        int? ownTime = ActiveGameType switch
        {
            LorvaneGameType.DadideZevuz => Services.Of<IDadideZevuzConfigWrapper>().GetCurrentTierLevelTimer(),
            LorvaneGameType.MokuBar => Services.Of<IMokuBarConfigWrapper>().GetCurrentTierLevelTimer(),
            LorvaneGameType.Vidoruvurev when Services.Of<IVidoruvurevEventDataProvider>() is var data && data.IsCurrentLevelTimed() =>
                data.GetCurrentLevelTime(),
            _ => null,
        };
        if (ownTime is { } time)
            currentResultsTime = time;
        GetGameHud?.UpdateTimeLeft(UIHelper.FormatTime(ownTime ?? plainTime), ownTime ?? plainTime);
    }
}
