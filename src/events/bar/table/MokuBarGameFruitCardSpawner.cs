/*
 * Fills the space below a playfield with fruit, treating the card list as a grid with rows of
 * twelve. SpawnFruitCards needs the order that SortPlayfieldCardsToPrepForFruitSpawning gives,
 * because neighbours are found by index alone. It rolls for the larger fruit round by round and
 * tries random places, then puts a one-cell item below each card still free. Spawn links a fruit
 * with its cards in both directions and adds it to the shared list of the running game.
 */
using static IngredientSize;

/// <summary>Lays the fruit below the cards: first the large ones where they find room, then something below each card that is left.</summary>
public interface IMokuBarGameFruitCardSpawner
{
    /// <summary>Row by row, from the top left.</summary>
    List<Card> SortPlayfieldCardsToPrepForFruitSpawning(List<Card> playfieldCards);

    void SpawnFruitCards(List<Card> playfieldCards);

    string GetCurrentProbabilityGroupId();

    /// <summary>A place where the fruit has room, by chance; null if none is found.</summary>
    Card? TryGetCardToFruitSpwaningAt(IngredientType type, List<Card> playfieldCards, out int index);

    IngredientType GetOneByOneIngredientTypeUsingProbConfig(MokuBarIngredientProbabilityConfig[] chances, string groupId);

    int GetHowManyRoundsToSpawn(MokuBarIngredientProbabilityConfig[] chances);
}

public sealed class MokuBarGameFruitCardSpawner(IMokuBarConfigWrapper _configWrapper, IMokuBarGameFruitCardsList _mokuBarGameFruitCardsList, ILorvaneApp lorvane)
    : IMokuBarGameFruitCardSpawner
{
    public const int PLAYFIELD_CARDS_WIDTH_COUNT = 12;
    private const int Attempts = 50;

    /// <summary>By the fruit's number.</summary>
    private static readonly IngredientSize[] ingredientSizeDB =
    [
        ThreeByTwo, TwoByOne, OneByOne, TwoByThree, OneByOne, OneByOne, OneByOne, TwoByOne, TwoByOne, OneByTwo, OneByTwo, OneByTwo, TwoByTwo, TwoByTwo,
        ThreeByTwo, TwoByThree, OneByOne,
    ];

    private int currentProbabilityGroupIdIndex;

    /// <summary>
    /// Rows are cut by count, not by height: the twelve highest cards form the first row, and each
    /// row is then ordered by x. This gives a true grid only where the rows hold twelve cards; the
    /// last may be shorter.
    /// </summary>
    public List<Card> SortPlayfieldCardsToPrepForFruitSpawning(List<Card> playfieldCards) =>
    [
        .. playfieldCards.OrderByDescending(static card => card.Transform.Position.y).Chunk(PLAYFIELD_CARDS_WIDTH_COUNT)
            .SelectMany(static row => row.OrderBy(static card => card.Transform.Position.x)),
    ];

    public void SpawnFruitCards(List<Card> playfieldCards)
    {
        var (chances, group) = (_configWrapper.GetMokuBarIngredientProbabilityConfig, GetCurrentProbabilityGroupId());
        // Chances of 100 and 40 give a fruit a sure try in round 0 and another in round 1 on a
        // roll of 40 or less. A row with fewer chances drops out of later rounds, and a try that
        // finds no room is lost.
        for (var round = 0; round < GetHowManyRoundsToSpawn(chances); round++)
            foreach (var row in chances)
                if (row.fruitGroupId == group && !row.isSmallestFruitSize && round < row.fruitChances.Length && row.fruitChances[round] >= Roll()
                    && TryGetCardToFruitSpwaningAt(row.ingredientType, playfieldCards, out var index) != null)
                    Spawn(row.ingredientType, playfieldCards, index, SizeOf(row.ingredientType));
        // Trash space is attached like a fruit, so cards that win nothing are filled as well.
        for (var index = 0; index < playfieldCards.Count; index++)
            if (playfieldCards[index].cardsCoveredByThisCard.Count == 0)
                Spawn(GetOneByOneIngredientTypeUsingProbConfig(chances, group), playfieldCards, index, OneByOne);
        // Only a finished deal moves the index on; reading the group wraps it. With three groups,
        // successive deals use 0, 1, 2 and 0 again.
        currentProbabilityGroupIdIndex++;
    }

    /// <summary>The next event may have fewer.</summary>
    public string GetCurrentProbabilityGroupId() => _configWrapper.GetActiveEventConfig()?.ingredientProbabilityGroupIds is { Length: > 0 } groups
        ? groups[currentProbabilityGroupIdIndex %= groups.Length] : "";

    public Card? TryGetCardToFruitSpwaningAt(IngredientType type, List<Card> playfieldCards, out int index)
    {
        for (var attempt = 0; attempt < Attempts && playfieldCards.Count > 0; attempt++)
        {
            // Places are drawn with repeats, so fifty misses can end in null although a free place
            // exists. The limit keeps a full table from looping forever.
            index = Chance.Range(0, playfieldCards.Count);
            if (HasRoom(playfieldCards, index, SizeOf(type)))
                return playfieldCards[index];
        }
        // Only fills the out parameter. Callers must go by the null result, since 0 is also a
        // valid place.
        index = 0;
        return null;
    }

    public IngredientType GetOneByOneIngredientTypeUsingProbConfig(MokuBarIngredientProbabilityConfig[] chances, string groupId)
    {
        // Adds up first chances in table order until they reach the roll. With 50, 30 and 10,
        // rolls up to 50 take the first, up to 80 the second, up to 90 the third, and the rest
        // become trash space. Each matching row needs at least one chance, and rows after a sum of
        // 100 are never reached.
        var (roll, sum) = (Roll(), 0);
        foreach (var row in chances)
            if (row.fruitGroupId == groupId && row.isSmallestFruitSize && (sum += row.fruitChances[0]) >= roll)
                return row.ingredientType;
        return IngredientType.TrashSpace;
    }

    /// <summary>
    /// Rounds run up to the last chance above zero: 0, 20, 0 gives 2. A row without such a chance
    /// gives -1 + 1 = 0, and DefaultIfEmpty keeps Max from throwing on an empty table.
    /// </summary>
    public int GetHowManyRoundsToSpawn(MokuBarIngredientProbabilityConfig[] chances) =>
        chances.Select(static row => Array.FindLastIndex(row.fruitChances, static chance => chance > 0) + 1).DefaultIfEmpty().Max();

    /// <summary>
    /// The upper bound is left out, so rolls run from 1 to 100: a chance of 0 never hits and 100
    /// always does.
    /// </summary>
    private static int Roll() => Chance.Range(1, 101);

    private static IngredientSize SizeOf(IngredientType type) => ingredientSizeDB[(int)type];

    private static (int Wide, int High) Extent(IngredientSize size) => size switch
    {
        OneByTwo => (1, 2),
        TwoByOne => (2, 1),
        TwoByTwo => (2, 2),
        TwoByThree => (2, 3),
        ThreeByTwo => (3, 2),
        _ => (1, 1),
    };

    /// <summary>The cards over a fruit whose upper left corner lies below the given one.</summary>
    private static IEnumerable<int> Cells(int index, IngredientSize size)
    {
        // Index 14 with two by three yields 14, 15, 26, 27, 38 and 39. Nothing is checked against
        // the edges here; HasRoom does that.
        var (wide, high) = Extent(size);
        for (var row = 0; row < high; row++)
            for (var column = 0; column < wide; column++)
                yield return index + row * PLAYFIELD_CARDS_WIDTH_COUNT + column;
    }

    /// <summary>
    /// The column test stops a fruit from running over the right edge: at index 11 a width of 2
    /// makes 13, and its second cell would be the start of the next row. The bottom edge is caught
    /// by comparing each cell with the count before the list is read.
    /// </summary>
    private static bool HasRoom(List<Card> cards, int index, IngredientSize size) => index % PLAYFIELD_CARDS_WIDTH_COUNT + Extent(size).Wide <= PLAYFIELD_CARDS_WIDTH_COUNT
        && Cells(index, size).All(cell => cell < cards.Count && cards[cell].cardsCoveredByThisCard.Count == 0);

    private void Spawn(IngredientType type, List<Card> cards, int index, IngredientSize size)
    {
        // Without a prefab nothing is attached or listed, and the cards stay empty below.
        if (_configWrapper.GetFruitCardPrefab() is not { } template)
            return;
        var fruit = EngineObject.Instantiate(template, lorvane.CardsRoot).GetComponent<MokuBarGameFruitCard>()!;
        // The fruit takes the position of its upper left card, not the middle of its cells.
        fruit.Transform.Position = cards[index].Transform.Position;
        fruit.Transform.LocalScale = Vector3.one;
        fruit.Become(type, SizeOf(type));
        fruit.TagAsPlayfield();
        fruit.GameObject.SetActive(true);
        foreach (var cell in Cells(index, size))
            Attach(fruit, cards[cell]);
        _mokuBarGameFruitCardsList.AddFruitCardToInGameFruitCardsList(fruit);
    }

    private static void Attach(MokuBarGameFruitCard fruit, Card card)
    {
        // Keeps it to one fruit for each card, which matters because the collection looks only at
        // the first entry.
        if (card.cardsCoveredByThisCard.Count > 0)
        {
            HOKU.Error("Failed to add a fruit card to playfield card!", HOKU.Topic.MOKU_BAR);
            return;
        }
        // Both links are needed: the card's leads from a cleared card to its fruit, the fruit's
        // tells when nothing covers it any more.
        card.cardsCoveredByThisCard.Add(fruit);
        fruit.cardsCoveringThisCard.Add(card);
    }
}
