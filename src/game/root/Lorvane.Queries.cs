/*
 * Answers questions about the running game, mostly by passing on what coreGame and the fields of
 * this class hold. Counts are worked out from the current cards at each call, so they follow the
 * table without being kept up to date. Two services and the HUD are fetched on first use and then
 * kept; ClearGameHudInstances drops the HUD again.
 */
using static LorvaneActiveGameInfo;

/// <summary>What others may ask of the table.</summary>
public partial class Lorvane
{
    private IHazardFlyingService? _hazardFlyingService;
    private IPlayerAssist? _playerAssist;

    /// <summary>
    /// The field stays null until someone asks, and OnDestroyed reads the field itself, so ending
    /// the scene does not fetch the service just to tell it that the game is over.
    /// </summary>
    public IHazardFlyingService hazardFlyingService => _hazardFlyingService ??= Services.Of<IHazardFlyingService>();

    public IPlayerAssist PlayerAssist() => _playerAssist ??= Services.Of<IPlayerAssist>();

    /// <summary>Made by the kind of game when it is first asked for.</summary>
    public IGameHUD? GetGameHud => currentHudInstance ??= GetGameHUD();

    public bool IsBoomerangActiveForCurrentLorvaneLevel =>
        Services.Of<ISolitaireFeatureAvailability>().IsBoomerangAvailable(trackId, GetCurrentLevelId());

    public PlayField GetPlayField() => myPlayField;

    public ClearPlayfieldCards ClearPlayfieldCards() => coreGame.ClearPlayfieldCards();

    public StockCards StockCards() => coreGame.StockCards();

    public PlayfieldCards PlayfieldCards() => coreGame.PlayfieldCards();

    public WastePileCards WastePileCards() => coreGame.WastePileCards();

    public WastePileCards WastePileTwoCards() => coreGame.WastePileTwoCards();

    public FastList<UndoInfo> GetMyUndoInfos() => myUndoInfos;

    public IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards() => coreGame.PlayfieldCards().GetAllCards();

    public IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards() => coreGame.PlayfieldCards().GetPlayableCards();

    public IReadOnlyList<ICard> GetCurrentStockCards() => coreGame.StockCards().GetCards();

    public bool IsMatchableNumberedCardFaceUpOnWasteOrHold()
    {
        foreach (var card in GetCurrentFaceUpWasteOrHoldCards())
            if (card.CardType.IsMatchableNumberedCard())
                return true;
        return false;
    }

    /// <summary>
    /// An end-of-world level is ruled out first, and the availability service is then not asked.
    /// </summary>
    public bool IsKangarooCardActiveForCurrentLevel() =>
        !IsCurrentLevelFromEndOfWorld() && Services.Of<ISolitaireFeatureAvailability>().IsKangarooCardAvailable(trackId, GetCurrentLevelId());

    /// <summary>
    /// Without an override index the answer is false whatever the mode. With one, fromZuvsTreasure
    /// set to true is enough; otherwise the game mode must also be EndOfWorld.
    /// </summary>
    public bool IsCurrentLevelFromEndOfWorld(bool fromZuvsTreasure = false) => EndOfWorldLevelIndex != INVALID_OVERRIDE_LEVEL_INDEX
        && (fromZuvsTreasure || Services.Of<IGameModeManager>().GetGameTypeFromGameMode() == LorvaneGameType.EndOfWorld);

    public bool HasDeckBeenInitializedAtLeastOnce() => hasBeenInitializedOnce;

    public int NumberOfMokuGoldenCardsInPlayfield() => CountOnTable(Card.CardType.MokuGolden);

    public int NumberOfSharkCardsInPlayfield() => CountOnTable(Card.CardType.HazardShark);

    /// <summary>
    /// Asking can create the HUD, because GetGameHud makes it when there is none.
    /// </summary>
    public bool IsGameHudOfTypeGoldStar() => GetGameHud is IGoldStarGameHUD;

    /// <summary>
    /// The next read of GetGameHud calls GetGameHUD again.
    /// </summary>
    public void ClearGameHudInstances() => currentHudInstance = null;

    public GoldStarHUDController? GetGoldStarHUDController() => goldStarHUDController;

    /// <summary>
    /// With 10 cards left, 2 of them HazardMultiLock, 8 must still be cleared.
    /// </summary>
    public int MustClearCardCount() => coreGame.PlayfieldCards().NumberOfCardsLeft() - OptionalCardCount();

    /// <summary>Totems may stay when the game is won.</summary>
    public int OptionalCardCount() => CountOnTable(Card.CardType.HazardMultiLock);

    /// <summary>
    /// Looks only at the playable cards, so a covered card that would match does not count until it
    /// is playable.
    /// </summary>
    public int GetNumMatchablePFCards()
    {
        var count = 0;
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count; i++)
            if (CheckCardClearable(playable[i], false, false, false))
                count++;
        return count;
    }

    public FastList<Card> GetMyWildCards() => myWildCards;

    public FastList<Card> GetCurrentLevelMiniMokuCards() => myMiniMokuCards;

    public CachedCards? GetMyDeckOfCards() => myDeckOfCards;

    public PlayField GetMyPlayfield() => myPlayField;

    public int GetCurrentCardStreak() => currentCardStreak;

    private int CountOnTable(Card.CardType type)
    {
        var count = 0;
        var cards = coreGame.PlayfieldCards().GetAllCards();
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].cardType == type)
                count++;
        return count;
    }
}
