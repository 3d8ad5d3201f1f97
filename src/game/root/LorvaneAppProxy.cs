using static LorvaneActiveGameInfo;

/// <summary>
/// The card game for services that outlive its scene: each call goes to the root that lives at that moment. Without one it does nothing
/// and gives a fixed answer.
/// </summary>
public partial class LorvaneAppProxy : ILorvaneApp
{
    /// <summary>The root, without a word where it is missing.</summary>
    private static Lorvane? Live => Lorvane.Inst.Exists() ? Lorvane.Inst : null;

    private static Lorvane? Game
    {
        get
        {
            if (Live is { } game)
                return game;
            HOKU.Error_DEPRECATED("Lorvane.Inst is null");
            return null;
        }
    }

    public bool DoesLorvaneAppExist() => Game is not null;

    // What goes on.
    public bool IsInGame => Game?.isInGame ?? false;

    public bool IsStartingGame => Game is not null && LorvaneActiveGameInfo.Inst is { IsGameStarting: true };

    public bool SyncingTributes => Game?.SyncingTributes ?? false;

    public LorvaneGameType ActiveGameType => GameOr("App was null in ILorvaneApp.ActiveGameType")?.ActiveGameType ?? LorvaneGameType.Normal;

    public bool IsGameEntryCostPaid() => Game?.IsGameEntryCostPaid() ?? false;

    public void SetGameEntryCostPaidState(bool isPaid) => Game?.SetGameEntryCostPaidState(isPaid);

    public void SetClubSeasonalEventDoublerState(bool isActive) => Game?.SetClubSeasonalEventDoublerState(isActive);

    public bool IsClubSeasonalEventDoubleActive() => Game?.IsClubSeasonalEventDoubleActive() ?? false;

    public bool IsGamePausedDueToFTUE() => Game?.gamePausedDueToFTUE ?? false;

    public void SetGamePausedDueToFTUE(bool pause) => Game?.gamePausedDueToFTUE = pause;

    public bool IsAfterBarrier() => Lorvane.AfterBarrier;

    public bool IsForceUpgradeForHelpEnabled => Game?.isForceUpgradeForHelpEnabled ?? false;

    public bool IsHelpshiftEnabled => Game?.isHelpshiftEnabled ?? false;

    public bool IsHelpshiftEnabledForPrivacyOptions => Game?.isHelpshiftEnabledForPrivacyOptions ?? false;

    public bool IsFirstLoginPromptEnabled => Game?.IsFirstLoginPromptEnabled ?? false;

    public void RestartApp_NonStatic() => Game?.RestartApp_NonStatic();

    // The level.
    public int TrackId => ((IScoringContext?)Live)?.TrackId ?? 0;

    public int LevelNum => ((IScoringContext?)Live)?.LevelNum ?? 1;

    public long EntryCost => GameOr("Went to get EntryCost but LorvaneApp doesn't exist.")?.entryCost ?? 0;

    public long GetEntryCostForCalculation(SolitaireEntryCostCalculationReason reason) =>
        GameOr("Went to call GetEntryCostForCalculation but LorvaneApp doesn't exist.")?.GetEntryCostForCalculation(reason) ?? 0;

    public PlayfieldData? GetCurrentPlayfieldData() => Game?.GetCurrentPlayfieldData();

    public IPlayfieldData? GetCurrentIPlayfieldData() => Game?.GetCurrentIPlayfieldData();

    public LevelStatusData? GetCurrentLSD() => Game?.GetCurrentLSD();

    public ILevelStatusData? GetOrCreateILevelStatus(int trackId, int levelId) => Game?.GetOrCreateILevelStatus(trackId, levelId);

    public int EndOfWorldLevelIndex => Live?.EndOfWorldLevelIndex ?? Lorvane.INVALID_OVERRIDE_LEVEL_INDEX;

    public void SetEndOfWorldLevelIndex(int endOfWorldLevelIndex) => Game?.SetEndOfWorldLevelIndex(endOfWorldLevelIndex);

    public void ResetEndOfWorldLevelIndex() => Game?.ResetEndOfWorldLevelIndex();

    public bool IsCurrentLevelFromEndOfWorld(bool fromZuvsTreasure = false) => Game?.IsCurrentLevelFromEndOfWorld(fromZuvsTreasure) ?? false;

    public bool CanWinNewLevels() => Game?.CanWinNewLevels() ?? true;

    public bool DoesGameTypeCostCoins(LorvaneGameType gameType) => Game?.DoesGameTypeCostCoins(gameType) ?? true;

    public bool IsTutorialDone() => Game is not null && Lorvane.IsTutorialDone();

    public bool IsTutorialLevels() => Game?.IsTutorialLevels() ?? false;

    public int GetUnlockedLevel(int trackId) => Live?.GetUnlockedLevel(trackId) ?? 0;

    public int GetCurrentLevelId() => Live?.GetCurrentLevelId() ?? -1;

    public TrackAndLevel GetCurrentTrackAndLevel() =>
        GameOr("No LorvaneApp for GetCurrentTrackAndLevel")?.GetCurrentTrackAndLevel() ?? new TrackAndLevel(0, 0);

    public TrackAndLevel GetLatestAvailableTrackAndLevel() =>
        GameOr("No LorvaneApp for GetLatestAvailableTrackAndLevel")?.GetLatestAvailableTrackAndLevel() ?? new TrackAndLevel(0, 0);

    public TrackAndLevel GetFirstUnbeatenTrackAndLevel() =>
        GameOr("No LorvaneApp for GetFirstUnbeatenTrackAndLevel")?.GetFirstUnbeatenTrackAndLevel() ?? new TrackAndLevel(0, 0);

    public int GetCurrentIslandId() => GameOr("No LorvaneApp for GetCurrentIslandId")?.GetCurrentIslandId() ?? 1;

    public void SetLevelToBeLoaded(int trackId, int level, bool showPreGame, bool preload, int overrideLevelIndex, bool checkToPlayZuvFirst,
        string decoSceneToLoadOverride) =>
        Game?.SetLevelToBeLoaded(trackId, level, showPreGame, preload, overrideLevelIndex, checkToPlayZuvFirst, decoSceneToLoadOverride);

    // The table.
    public Transform? CardsRoot => Game?.cardsRoot;

    public IGameHUD? GetGameHud => Game?.GetGameHud;

    public GoldStarHUDController? GetGoldStarHUDController() => Game?.goldStarHUDController;

    public IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards() => Live?.GetCurrentLevelPlayFieldCards() ?? [];

    public IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards() => Live?.GetCurrentFaceUpPlayfieldCards() ?? [];

    public IReadOnlyList<ICard?> GetCurrentFaceUpWasteOrHoldCards() => Live?.GetCurrentFaceUpWasteOrHoldCards() ?? [];

    public IReadOnlyList<ICard> GetCurrentStockCards() => Live?.GetCurrentStockCards() ?? [];

    public IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation) =>
        Live?.GetCurrentWastePiles(countHoldCardAsAdditionalWasteSpotForSimulation) ?? [];

    public int CurrentStreakCardCount() => Game?.meterCardStreak ?? 0;

    public bool IsMatchableNumberedCardFaceUpOnWasteOrHold() => Game?.IsMatchableNumberedCardFaceUpOnWasteOrHold() ?? false;

    public bool IsBoomerangActiveForCurrentLorvaneLevel => Game?.IsBoomerangActiveForCurrentLorvaneLevel ?? false;

    public int MustClearCardCount() => Game?.MustClearCardCount() ?? 0;

    public int MyPFCardsCount() => ((ILorvaneGameState?)Game)?.MyPFCardsCount() ?? 0;

    public void SetCardBacksOnCards() => Game?.SetCardBacksOnCards();

    public bool ShouldCheckInput() => GameOr("No LorvaneApp for ShouldCheckInput()")?.ShouldCheckInput() ?? false;

    public void CheckInputOn(string source, bool resumePlayableCardAnimations = false) => Game?.CheckInputOn(source, resumePlayableCardAnimations);

    public void CheckInputOff(string source, bool pausePlayableCardAnimations = false) => Game?.CheckInputOff(source, pausePlayableCardAnimations);

    public void HideUndoAndClearUndoCollection() => Game?.HideUndoAndClearUndoCollection();

    public void PauseMagicEyeIfActive() => Game?.PauseMagicEyeIfActive();

    public void ResumeMagicEyeIfActive() => Game?.ResumeMagicEyeIfActive();

    // Clearing cards.
    /// <summary>Without a table nothing stands against it.</summary>
    public bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAminDelays) =>
        Game?.CheckCardClearable(card, doClear, powerUpClear, skipAminDelays) ?? true;

    public void ClearCardFromPFToWastePile(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition) =>
        Game?.ClearCardFromPFToWastePile(card, wastePileCards, wastePilePosition);

    public void ClearCardFromPFToWastePile(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition) =>
        Game?.ClearCardFromPFToWastePile(card, wastePileCards, wastePilePosition);

    public void RemoveCardFromMyPlayField(IInGameCard card) => Game?.RemoveCardFromMyPlayField(card);

    public void FlipOpenCoveredCards(IInGameCard card) => Game?.FlipOpenCoveredCards(card);

    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, Card? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) =>
        Game?.GetRidOfWastePileCard(wastePileCards, wastePilePosition, doubleWastePile, towardVictimCard, playDropTopWasteAnimResults, onContinue);

    public void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, IInGameCard? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue) =>
        Game?.GetRidOfWastePileCard(wastePileCards, wastePilePosition, doubleWastePile, towardVictimCard, playDropTopWasteAnimResults, onContinue);

    public void SetSpecialLastCardCleared(IInGameCard card) => Game?.SetSpecialLastCardCleared(card);

    public void ProcessBombInteractionCallback(Card card, Action calculateAndAwardStreakBonus, bool isForBoomerang) =>
        Game?.ProcessBombInteractionCallback(card, calculateAndAwardStreakBonus, isForBoomerang);

    public void ProcessBombInteractionCallback(IInGameCard card, Action calculateAndAwardStreakBonus, bool isForBoomerang) =>
        Game?.ProcessBombInteractionCallback(card, calculateAndAwardStreakBonus, isForBoomerang);

    public void ProcessBombInteractionCallbackDelayed(Card card) => Game?.ProcessBombInteractionCallbackDelayed(card);

    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController) =>
        Game?.StartBoomerangSequence(card, wastePileCards, wastePilePosition, boomerangController);

    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard) =>
        Game?.StartBoomerangSequence(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard);

    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard) =>
        Game?.StartBoomerangSequence(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard);

    public void StartBoomerangSequence_DelayedContinueCallback(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) =>
        Game?.StartBoomerangSequence_DelayedContinueCallback(card, wastePileCards, wastePilePosition, boomerangController, delayedContinueCallback);

    public void StartBoomerangSequence_DelayedContinueCallback(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) =>
        Game?.StartBoomerangSequence_DelayedContinueCallback(card, wastePileCards, wastePilePosition, boomerangController, delayedContinueCallback);

    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard, Action delayedContinueCallback) =>
        Game?.StartBoomerangSequence(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, delayedContinueCallback);

    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard, Action delayedContinueCallback) =>
        Game?.StartBoomerangSequence(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, delayedContinueCallback);

    public Card? GetHazardDinoEggRandomCardAboutToBeCleared(WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile) =>
        Game?.GetHazardDinoEggRandomCardAboutToBeCleared(wastePileCards, wastePilePosition, isDoubleWastePile);

    public void HazardDinoEggPterodactylClearRandomCard(Card hazardDinoEggCard, WastePileCards wastePileCards, Vector3 wastePilePosition,
        bool isDoubleWastePile) =>
        Game?.HazardDinoEggPterodactylClearRandomCard(hazardDinoEggCard, wastePileCards, wastePilePosition, isDoubleWastePile);

    public void IncrementDinoSequenceCounter() => Game?.IncrementDinoSequenceCounter();

    public void DecrementDinoSequenceCounter() => Game?.DecrementDinoSequenceCounter();

    public bool IsThereAnActiveDinoSequence() => Game?.IsThereAnActiveDinoSequence() ?? false;

    // The end of the game, and what it pays.
    public bool IsGameOver(bool onlyCheckPFCards) => Game?.IsGameOver(onlyCheckPFCards) ?? false;

    public void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang) =>
        Game?.CheckGameOver(onlyCheckWin, isLastCardClearedFromBoomerang);

    public void EndGame(Dispatcher? sender, bool isLastCardClearedFromBoomerang, bool isOutOfTime) =>
        Game?.EndGame(sender, isLastCardClearedFromBoomerang, isOutOfTime);

    public int GetClubSeasonalEventScore() => Game?.GetClubSeasonalEventScore() ?? 0;

    public bool UserCanWager(long amount, string source) => Game?.UserCanWager(amount, source) ?? false;

    public long WinTokens(float percentOfBet, Vector3 position, string text, float textDurationOverride, bool noAnim) =>
        Game?.WinTokens(percentOfBet, position, text, textDurationOverride, noAnim) ?? 0;

    public Vector3 WinTokenPos(IInGameCard card) => Game?.WinTokenPos(card) ?? Vector3.zero;

    public void UndoCoinAward(long tokensWon) => Game?.UndoCoinAward(tokensWon);

    public int GetMoreCardsBuyCount() => Game?.GetMoreCardsBuyCount() ?? 0;

    public void WinMoreCards(int amount, Vector3 position, string text) => Game?.WinMoreCards(amount, position, text);

    public void WinWildCards(int amount, Vector3 position, string text) => Game?.WinWildCards(amount, position, text);

    public void DealMoreCards() => Game?.DealMoreCards();

    public void DealMoreCardsWithHelperCards(MoreCardTypes[] cardTypes, int totalUseCountCurrentGame) =>
        Game?.DealMoreCardsWithHelperCards(cardTypes, totalUseCountCurrentGame);

    private static Lorvane? GameOr(string complaint)
    {
        var game = Game;
        if (game is null)
            HOKU.Error_DEPRECATED(complaint);
        return game;
    }
}
