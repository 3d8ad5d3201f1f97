/*
 * Copies a running or starting game into cards of its own and offers that copy, through the game's
 * interfaces, to a simulated player and dealer. The constructor fills the initial arrays, which
 * hold the beginning; the active lists hold the state of the game being played and are set up
 * again from them. Dealer, player and chooser get this object and read its live lists, so a change
 * made here is seen by them at once. A caller builds it, may override card types, runs games and
 * then reads the counts.
 */
using static Card;

namespace Simulation;

/// <summary>
/// A copy of a board on which a simulated player plays whole games, each from the same beginning. It counts wins, and given the level also
/// the coins that the games would pay. It needs no scene and no main thread.
/// </summary>
public sealed partial class SimulatedPlayfield : ILorvaneGameState, ISimulatedPlayerInput, ISimulationModifierReceiver, ISolitaireSimulator
{
    public const int InfiniteLoopDetectionThreshold = 100_000;
    /// <summary>
    /// Turns a count of turns into seconds for the time bonus: one turn is 1.25 seconds.
    /// </summary>
    public const float TypicalMovesPerSecond = 0.8f;

    /// <summary>
    /// A count that no streak gets to, so the comparison in AddToStreakScore simply stops matching.
    /// </summary>
    private const int NoMilestone = int.MaxValue;

    private readonly List<SimulatedCard> remainingStockCards = new(64);
    /// <summary>
    /// A cache for GetCurrentLevelPlayFieldCards, to be trusted only while
    /// remainingPfCardsInitialized is set.
    /// </summary>
    private readonly List<SimulatedCard> remainingPfCards = new(64);
    private readonly ListOfSimulatedCardsWithFastRemoval uprightPfCards = new();
    /// <summary>
    /// The open card of each waste pile; null is an empty place. The cards below it are in
    /// coveredWastePiles at the same index.
    /// </summary>
    private readonly List<SimulatedCard?> activeWasteCards = [];
    private readonly List<SimulatedCard>[] coveredWastePiles;
    /// <summary>
    /// Its single slot is filled by ClearByOwnChoice before the chooser is asked.
    /// </summary>
    private readonly List<SimulatedCard?> activeSpecialCardForChooser = [null];

    private readonly SimulatedCard[] initialPfCards;
    private readonly SimulatedCard[] initialStockCards;
    private readonly SimulatedCard?[] initialWasteTop;
    private readonly SimulatedCard[][] initialWastePiles;
    /// <summary>
    /// This and the next two are read once from the card types that the board has at construction.
    /// </summary>
    private readonly bool levelHasAnyVoodooCards;
    private readonly bool levelHasAnyTimedCards;
    private readonly bool levelHasAnyFlyingCards;
    private readonly ISimulationModifier? simModifier;
    private readonly bool isBoomerangAvailable;
    private readonly BoomerangSimulator boomerang = new();

    /// <summary>Two, where each waste pile gets one.</summary>
    private readonly int cardsPerTurn;

    /// <summary>The game's own dealer would undo the search for a deal if special cards brought new ones.</summary>
    private readonly bool doNotAddExtraStockCards;

    private readonly CardDealer dealer;
    private readonly SimulatedPlayer player;
    private readonly SimulatedChooserForSpecialCard chooser;

    private int initialRemovedStockCount;
    private bool remainingPfCardsInitialized;
    private int remainingPfCount;

    public SimulatedPlayfield(ILorvaneGameState startingGameState, Func<SimulatedPlayfield, SimulatedPlayer?>? playerMaker,
        Func<SimulatedPlayfield, CardDealer?>? dealerMaker, IPlayfieldData? optionalPlayfieldData, bool forPredeterminingGame)
    {
        ReadPayouts(optionalPlayfieldData);
        // Compares by reference, so two cards that look alike still get a copy each, while a card
        // met in several lists gets the same copy everywhere.
        var copies = new Dictionary<ICard, SimulatedCard>(ReferenceEqualityComparer.Instance);
        // Can hold more entries than the board has cards: the parts of one hazard share an
        // origIndex. A position in this array is therefore not an origIndex.
        initialPfCards = ExpandSimulatedHazardCards(CopyPlayfield(Read(startingGameState.GetCurrentLevelPlayFieldCards), copies));
        initialStockCards = [.. Read(startingGameState.GetCurrentStockCards).Where(IsThere).Select(Copy)];
        initialWasteTop = [.. Read(startingGameState.GetCurrentFaceUpWasteOrHoldCards).Select(card => card == null ? null : Copy(card))];
        initialWastePiles = [.. Read(() => startingGameState.GetCurrentWastePiles(true)).Select(pile => pile.Select(Copy).ToArray())];
        isBoomerangAvailable = startingGameState.IsBoomerangActiveForCurrentLorvaneLevel;
        simModifier = startingGameState as ISimulationModifier;
        levelHasAnyVoodooCards = Array.Exists(initialPfCards, static card => card.cardType == CardType.HazardVoodoo);
        levelHasAnyTimedCards = Array.Exists(initialPfCards, static card => card.cardType is CardType.HazardDynamite or CardType.HazardBigWave);
        levelHasAnyFlyingCards = Array.Exists(initialPfCards, static card => card.cardType == CardType.HazardFlyingCard);
        // Only a LevelBoard tells its own number; other states count as one card a turn.
        cardsPerTurn = (startingGameState as LevelBoard)?.CardsPerTurn ?? 1;
        coveredWastePiles = [.. initialWastePiles.Select(static _ => new List<SimulatedCard>(64))];

        // The makers get this object before it is finished. Cards and waste piles are there, but
        // the chooser, doNotAddExtraStockCards and the active state are not, so a maker should
        // keep the reference and not play yet. No maker, or one that answers null, gives the
        // default.
        dealer = dealerMaker?.Invoke(this) ?? new FixedWeightCardDealer(this, 1);
        player = playerMaker?.Invoke(this) ?? new LowSkillSimulatedPlayer(this);
        chooser = new SimulatedChooserForSpecialCard(new SimulatedChooserForSpecialCard.SpecialCardInput(this, activeSpecialCardForChooser));
        doNotAddExtraStockCards = forPredeterminingGame;
        // A search for a deal decides the values first.
        if (forPredeterminingGame)
            LayOutCards();
        else
            CreateActiveStateFromInitialState();

        SimulatedCard Copy(ICard card) => copies.TryGetValue(card, out var known) ? known : copies[card] = new SimulatedCard(card);
    }

    /// <summary>
    /// Builds a dealer with the given weight. The last argument goes on as forPredeterminingGame,
    /// so true means LayOutCards instead of a ready active state, and no extra stock cards.
    /// </summary>
    public SimulatedPlayfield(ILorvaneGameState startingGameState, float dealerWeightMod, Func<SimulatedPlayfield, SimulatedPlayer?>? playerMaker,
        IPlayfieldData? optionalPlayfieldData, bool initActiveState)
        : this(startingGameState, playerMaker, game => new FixedWeightCardDealer(game, dealerWeightMod), optionalPlayfieldData, initActiveState)
    {
    }

    /// <summary>The last error of a simulated game; it cost that game, not the run.</summary>
    public Exception? LastError { get; set; }

    public IReadOnlyList<ICard> InitialPlayfieldCards => initialPfCards;

    public IReadOnlyList<ICard> InitialStockCards => initialStockCards;

    public bool IsBoomerangActiveForCurrentLorvaneLevel => isBoomerangAvailable;

    /// <summary>
    /// Typed as a plain List, whose Add and Remove are not the ones that keep listIndex. Callers
    /// may read through it, but a change through it would leave the cards with wrong places.
    /// </summary>
    public List<SimulatedCard> UprightPfCards => uprightPfCards;

    public List<SimulatedCard?> ActiveWasteCards => activeWasteCards;

    public List<SimulatedCard>[] CoveredWastePiles => coveredWastePiles;

    public SimulatedCard[] InitialPfCards => initialPfCards;

    /// <summary>
    /// Every type other than HighSkill gets the player of low skill.
    /// </summary>
    public static SimulatedPlayfield CreateSimulatedPlayfield(ILorvaneGameState startingGameState, SimulatedPlayerType playerType,
        Func<SimulatedPlayfield, CardDealer?>? dealerMaker, IPlayfieldData? optionalPlayfieldData, bool forPredeterminingGame) =>
        new(startingGameState, game => playerType == SimulatedPlayerType.HighSkill ? new HighSkillSimulatedPlayer(game) : new LowSkillSimulatedPlayer(game),
            dealerMaker, optionalPlayfieldData, forPredeterminingGame);

    public IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards()
    {
        // Builds the list on the first call after the flag was unset. Code that clears a card or
        // starts a game has to unset it, or the answer is out of date. The same list object is
        // refilled, so an answer kept from before changes too.
        if (!remainingPfCardsInitialized)
        {
            remainingPfCards.Clear();
            foreach (var card in initialPfCards)
                if (!card.IsClearedInActiveSimulation)
                    remainingPfCards.Add(card);
            remainingPfCardsInitialized = true;
        }
        return remainingPfCards;
    }

    public IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards() => uprightPfCards;

    public IReadOnlyList<ICard?> GetCurrentFaceUpWasteOrHoldCards() => activeWasteCards;

    public IReadOnlyList<ICard> GetCurrentStockCards() => remainingStockCards;

    public IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation) => coveredWastePiles;

    public int CurrentStreakCardCount() => activeStreakCount;

    public bool IsMatchableNumberedCardFaceUpOnWasteOrHold() =>
        activeWasteCards.Exists(static card => card != null && card.cardType.IsMatchableNumberedCard());

    /// <summary>
    /// Changes the initial card, so it holds for the games that start afterwards and not for one
    /// game only.
    /// </summary>
    public void OverrideStockCardType(int index, CardType type, bool ignoreIfAlreadyOverridden) =>
        initialStockCards[index].OverrideCardType(type, ignoreIfAlreadyOverridden);

    /// <summary>
    /// The index is the card's origIndex, not its position. Where several parts share it the first
    /// one is changed, and an unknown index throws.
    /// </summary>
    public void OverridePlayfieldCardType(int index, CardType type, bool ignoreIfAlreadyOverridden) =>
        (Array.Find(initialPfCards, card => card.origIndex == index) ?? throw new IndexOutOfRangeException())
        .OverrideCardType(type, ignoreIfAlreadyOverridden);

    public void SetRemovedStockCount(int minusCount) => initialRemovedStockCount = minusCount;

    /// <summary>Cards that know their place, so that taking one out moves only the last.</summary>
    private sealed class ListOfSimulatedCardsWithFastRemoval() : List<SimulatedCard>(64)
    {
        public new void Add(SimulatedCard card)
        {
            // Count before adding is the position that the card is about to get.
            card.listIndex = Count;
            base.Add(card);
        }

        public new bool Remove(SimulatedCard card)
        {
            // A negative place marks a card that isn't in the list, which makes a second removal
            // harmless. A card's listIndex can serve only one such list at a time.
            if (card.listIndex < 0)
                return false;
            var last = this[^1];
            // Fills the gap with the last card: taking B from A, B, C, D leaves A, D, C. The order
            // is lost, but nothing else has to move.
            this[card.listIndex] = last;
            last.listIndex = card.listIndex;
            // Has to come after the line above: if the card is itself the last, that line has just
            // given it its old place again.
            card.listIndex = -1;
            RemoveAt(Count - 1);
            return true;
        }
    }
}
