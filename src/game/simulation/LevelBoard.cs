using static Card;

namespace Simulation;

/// <summary>What an island may put beside the waste pile.</summary>
public enum IslandPower
{
    None,
    HoldCard,
    DoubleWaste,
    Boomerang,

    /// <summary>The simulated players never call it, so its levels are a little easier than measured.</summary>
    Kangaroo,
}

/// <summary>A level laid out without a scene, its cards still without values: for whoever measures levels before they are played.</summary>
public sealed class LevelBoard : ILorvaneGameState, ISimulationModifier
{
    private readonly SimulatedCard[] cards;
    private readonly SimulatedCard[] stock;

    /// <summary>Between which places from the top of the stock the card lies that melts ice.</summary>
    private readonly (int Top, int Bottom)? fire;

    private readonly PlayfieldData level;
    private readonly bool hasMokus;
    private readonly IslandPower power;

    /// <param name="stockCards">The cards that will be turned, the one that starts the waste among them.</param>
    /// <param name="power">What the level has beside its waste pile.</param>
    public LevelBoard(PlayfieldData level, int stockCards, IslandPower power = IslandPower.None)
    {
        this.level = level;
        this.power = power;
        // The second pile begins with a card of its own.
        if (power == IslandPower.DoubleWaste)
            stockCards++;
        level.CalculateCoveringCards();
        cards = [.. level.cardData.Select(static slot => new SimulatedCard { cardType = DealtType(slot.cardType), suit = SuitOf(slot.cardType) })];
        hasMokus = Array.Exists(cards, static card => card.cardType.IsMokuCard());
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].covers.AddRange(level.cardData[i].coversCards.Select(covered => cards[covered]));
            cards[i].coveredBy.AddRange(level.cardData[i].coveredByCards.Select(cover => cards[cover]));
        }
        stock = [.. Enumerable.Range(0, stockCards).Select(static _ => new SimulatedCard())];
        if (level.mokuFire)
            fire = (Math.Min(level.mokuFireSpawnPosTop, level.mokuFireSpawnPosBot), Math.Max(level.mokuFireSpawnPosTop, level.mokuFireSpawnPosBot));
    }

    /// <summary>A turn gives each waste pile its card.</summary>
    public int CardsPerTurn => power == IslandPower.DoubleWaste ? 2 : 1;

    public bool IsBoomerangActiveForCurrentLorvaneLevel => power == IslandPower.Boomerang;

    public IReadOnlyList<ICard> GetCurrentLevelPlayFieldCards() => cards;

    public IReadOnlyList<ICard> GetCurrentFaceUpPlayfieldCards() => [.. cards.Where(static card => card.coveredBy.Count == 0)];

    public IReadOnlyList<ICard?> GetCurrentFaceUpWasteOrHoldCards() => [];

    public IReadOnlyList<ICard> GetCurrentStockCards() => stock;

    public IReadOnlyList<ICard>[] GetCurrentWastePiles(bool countHoldCardAsAdditionalWasteSpotForSimulation) =>
        power is IslandPower.HoldCard or IslandPower.DoubleWaste ? [[], []] : [[]];

    public int CurrentStreakCardCount() => 0;

    public void OnBeforeRunEachSimulation(ISimulationModifierReceiver receiver)
    {
        if (fire is var (top, bottom))
            receiver.OverrideStockCardType(Math.Max(stock.Length - 1 - Chance.Range(top, bottom + 1), 0), CardType.MokuFire, false);
        foreach (var (type, least, most, chance) in level.StockMokus)
            for (var have = 0; have < least || have < most && Happens(chance); have++)
                receiver.OverrideStockCardType(Chance.Range(0, Math.Max(stock.Length - 2, 1)), type, true);
        if (!hasMokus || Happens(level.positiveMechanicChance))
            return;
        for (var i = 0; i < cards.Length; i++)
            if (cards[i].cardType.IsMokuCard())
                receiver.OverridePlayfieldCardType(i, CardType.Normal, false);
    }

    public bool IsMatchableNumberedCardFaceUpOnWasteOrHold() => false;

    private static bool Happens(float percent) => Chance.Value * 100 < percent;

    private static CardType DealtType(CardType type) =>
        type.IsHazardCard() || type.IsMokuCard() || type is CardType.NormalBonus or CardType.SplitCard ? type : CardType.Normal;

    /// <summary>An egg asks for a suit of its own.</summary>
    private static Suit SuitOf(CardType type) => type == CardType.HazardDinoEgg ? (Suit)Chance.Range((int)Suit.Spade, (int)Suit.Diamond + 1) : Suit.None;
}
