using static LorvaneActiveGameInfo;

/// <summary>
/// The card game as the rest of the system reaches it. The game lives in one scene and may be missing; then each call does nothing.
/// </summary>
public interface ILorvaneApp : ILorvaneGameState, ILorvaneLevelInfo, IScoringContext
{
    event Action onAfterFlipNextStockCardOrCards;

    event Action<IInGameCard> onSurplusStockCardFanfare;

    /// <summary>Whether the touched card was cleared, and the card.</summary>
    event Action<bool, Card> playfieldCardClicked;

    event Action<Card> onCardClearFromVolcano;

    /// <summary>The cleared card and its step, or no card and 0 when the streak starts again.</summary>
    event Action<Card?, int> onStreakCountChange;

    event Action<Card> onClearedPlayfieldCard;

    event Action onFinishMokuFireShow;

    event Action onFinishMokuBlackOrRedShow;

    event Action onFlipMokuBlackOrRedToWastePile;

    event Action onFinishVolcanoShow;

    event Action onFlipVolcanoCardToWastePile;

    event Action onFlipWildCardToWastePile;

    event Action onFinishMokuFlowerBlossomShow;

    event Action onCameraShakeBegin;

    event Action onCameraShakeEnd;

    event Action<PredeterminedGameDataContainers.SimulationResult> OnPredetermineGameRunComplete;

    bool IsInGame { get; }

    bool IsStartingGame { get; }

    bool SyncingTributes { get; }

    LevelStatusData? GetCurrentLSD();

    ILevelStatusData? GetOrCreateILevelStatus(int trackId, int levelId);

    LorvaneGameType ActiveGameType { get; }

    int EndOfWorldLevelIndex { get; }

    void SetEndOfWorldLevelIndex(int endOfWorldLevelIndex);

    void ResetEndOfWorldLevelIndex();

    bool IsCurrentLevelFromEndOfWorld(bool fromZuvsTreasure = false);

    bool CanWinNewLevels();

    bool DoesGameTypeCostCoins(LorvaneGameType gameType);

    bool IsGameEntryCostPaid();

    void SetGameEntryCostPaidState(bool isPaid);

    void SetClubSeasonalEventDoublerState(bool isActive);

    bool IsClubSeasonalEventDoubleActive();

    void RestartApp_NonStatic();

    bool CheckCardClearable(Card card, bool doClear, bool powerUpClear, bool skipAminDelays);

    void ClearCardFromPFToWastePile(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition);

    void ClearCardFromPFToWastePile(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition);

    void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController);

    void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard);

    void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard);

    void StartBoomerangSequence_DelayedContinueCallback(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback);

    void StartBoomerangSequence_DelayedContinueCallback(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback);

    void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard, Action delayedContinueCallback);

    void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard, Action delayedContinueCallback);

    void ProcessBombInteractionCallback(Card card, Action calculateAndAwardStreakBonus, bool isForBoomerang);

    void ProcessBombInteractionCallback(IInGameCard card, Action calculateAndAwardStreakBonus, bool isForBoomerang);

    void ProcessBombInteractionCallbackDelayed(Card card);

    void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, Card? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue);

    void GetRidOfWastePileCard(WastePileCards wastePileCards, Vector3 wastePilePosition, bool doubleWastePile, IInGameCard? towardVictimCard,
        Card.PlayDropTopWasteAnimResults playDropTopWasteAnimResults, Action? onContinue);

    void RemoveCardFromMyPlayField(IInGameCard card);

    void FlipOpenCoveredCards(IInGameCard card);

    bool IsGameOver(bool onlyCheckPFCards);

    void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang);

    void SetSpecialLastCardCleared(IInGameCard card);

    bool UserCanWager(long amount, string source);

    bool IsTutorialDone();

    bool IsAfterBarrier();

    int GetUnlockedLevel(int trackId);

    int GetCurrentLevelId();

    int MustClearCardCount();

    int GetMoreCardsBuyCount();

    long WinTokens(float percentOfBet, Vector3 position, string text, float textDurationOverride, bool noAnim);

    void WinMoreCards(int amount, Vector3 position, string text);

    void WinWildCards(int amount, Vector3 position, string text);

    void DealMoreCardsWithHelperCards(MoreCardTypes[] cardTypes, int totalUseCountCurrentGame);

    void DealMoreCards();

    void UndoCoinAward(long tokensWon);

    void SetLevelToBeLoaded(int trackId, int level, bool showPreGame, bool preload, int overrideLevelIndex, bool checkToPlayZuvFirst,
        string decoSceneToLoadOverride);

    void SetCardBacksOnCards();

    void HideUndoAndClearUndoCollection();

    Card? GetHazardDinoEggRandomCardAboutToBeCleared(WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile);

    void HazardDinoEggPterodactylClearRandomCard(Card hazardDinoEggCard, WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile);

    bool IsGamePausedDueToFTUE();

    void SetGamePausedDueToFTUE(bool pause);

    GoldStarHUDController? GetGoldStarHUDController();

    bool IsTutorialLevels();

    TrackAndLevel GetCurrentTrackAndLevel();

    TrackAndLevel GetLatestAvailableTrackAndLevel();

    TrackAndLevel GetFirstUnbeatenTrackAndLevel();

    int GetCurrentIslandId();

    bool ShouldCheckInput();

    void CheckInputOn(string source, bool resumePlayableCardAnimations = false);

    void CheckInputOff(string source, bool pausePlayableCardAnimations = false);

    void PauseMagicEyeIfActive();

    void ResumeMagicEyeIfActive();

    void IncrementDinoSequenceCounter();

    void DecrementDinoSequenceCounter();

    bool IsThereAnActiveDinoSequence();

    int GetClubSeasonalEventScore();

    bool IsForceUpgradeForHelpEnabled { get; }

    bool IsHelpshiftEnabled { get; }

    bool IsHelpshiftEnabledForPrivacyOptions { get; }

    void EndGame(Dispatcher? sender, bool isLastCardClearedFromBoomerang, bool isOutOfTime);

    Transform? CardsRoot { get; }

    IGameHUD? GetGameHud { get; }

    Vector3 WinTokenPos(IInGameCard card);
}
