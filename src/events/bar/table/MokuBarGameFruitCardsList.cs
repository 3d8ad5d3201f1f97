/// <summary>The fruit of the game that runs.</summary>
public interface IMokuBarGameFruitCardsList
{
    void AddFruitCardToInGameFruitCardsList(MokuBarGameFruitCard card);

    void CleanUpFruitCardsInList();

    Dictionary<IngredientType, int> GetAllIngredientsAsCountMap();

    Dictionary<IngredientType, int> GetCollectedIngredientsAsCountMap();

    /// <summary>What came free since the last call, which counts as collected from then on.</summary>
    Dictionary<IngredientType, int> GetUncoveredIngredientsAsCountMap();

    List<MokuBarGameFruitCard> GetCoveredCardsList();

    List<MokuBarGameFruitCard> InGameFruitCardsList { get; }
}

public sealed class MokuBarGameFruitCardsList : IMokuBarGameFruitCardsList
{
    public List<MokuBarGameFruitCard> InGameFruitCardsList { get; } = new(32);

    public void AddFruitCardToInGameFruitCardsList(MokuBarGameFruitCard card) => InGameFruitCardsList.Add(card);

    public void CleanUpFruitCardsInList()
    {
        // The list may still hold cards that were destroyed elsewhere, so each is checked first.
        // Clearing afterwards keeps the old game's fruit out of the next one's counts.
        foreach (var card in InGameFruitCardsList)
            if (card.Exists())
                EngineObject.Destroy(card.GameObject);
        InGameFruitCardsList.Clear();
    }

    /// <summary>
    /// Trash space is counted here under its own type, as in the other count maps.
    /// </summary>
    public Dictionary<IngredientType, int> GetAllIngredientsAsCountMap() => Count(InGameFruitCardsList);

    public Dictionary<IngredientType, int> GetCollectedIngredientsAsCountMap() => Count(InGameFruitCardsList.Where(static card => card is { IsUncovered: true, collected: true }));

    public Dictionary<IngredientType, int> GetUncoveredIngredientsAsCountMap()
    {
        // FindAll takes a fixed copy before the flags change. A lazy query would run again inside
        // Count and find nothing, since by then the cards are marked as collected.
        var free = InGameFruitCardsList.FindAll(static card => card is { IsUncovered: true, collected: false });
        free.ForEach(static card => card.collected = true);
        return Count(free);
    }

    /// <summary>
    /// Leaves out trash space, unlike the count maps, so the length of this list is the number of
    /// real fruits still covered.
    /// </summary>
    public List<MokuBarGameFruitCard> GetCoveredCardsList() => InGameFruitCardsList.FindAll(static card => card is { IsRealFruit: true, IsUncovered: false, collected: false });

    /// <summary>
    /// Counts cards, not the cells they fill: a fruit below six cards adds 1. A type with no card
    /// has no key, so readers must not expect a zero.
    /// </summary>
    private static Dictionary<IngredientType, int> Count(IEnumerable<MokuBarGameFruitCard> cards) =>
        cards.CountBy(static card => card.ingredientType).ToDictionary();
}
