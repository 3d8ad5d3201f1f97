/// <summary>The fruit in the cooler.</summary>
public interface IMokuBarInventorySyncService
{
    /// <summary>Adds fruit, or takes some out; never below nothing.</summary>
    bool UpdateInventoryStorageFromIngredientMap(Dictionary<IngredientType, int> countsByType);

    void DeductIngredientsFromInventoryForRecipeIndex(Dictionary<int, List<MokuBarIngredientConfig>>? activeCustomersToIngredientsMap, int customerRecipeIndex);

    Dictionary<IngredientType, InventoryStorageData>? GetCurrentInventoryStorageAsMap();

    HashSet<MokuBarIngredientConfig> GetAllUniqueIngredientsForActiveEvent();
}

/// <summary>
/// Keeps fruit counts inside the event progress under the name of each type. Every update reads the
/// whole progress and saves it back, so a caller must not hold an older copy and save it
/// afterwards.
/// </summary>
public sealed class MokuBarInventorySyncService(IMokuBarSyncData syncData, IMokuBarConfigWrapper config, IMokuBarCustomerSyncService customers)
    : IMokuBarInventorySyncService
{
    private const string NoProgress = " MokuBarInventorySyncService => null sync progress data at ";

    /// <summary>
    /// False means only that there was no progress data; taking more than is there still gives
    /// true.
    /// </summary>
    public bool UpdateInventoryStorageFromIngredientMap(Dictionary<IngredientType, int> countsByType)
    {
        if (syncData.GetEventProgressData() is not { } progress)
        {
            HOKU.Error(NoProgress, HOKU.Topic.MOKU_BAR, "UpdateInventoryStorageFromIngredientMap()");
            return false;
        }
        foreach (var (type, amount) in countsByType)
        {
            // TrashSpace takes part in the game's tally but is never stored as fruit.
            if (type == IngredientType.TrashSpace)
                continue;
            if (!progress.inventoryMap.TryGetValue($"{type}", out var stored))
                progress.inventoryMap[$"{type}"] = stored = new InventoryStorageData { ingredientType = $"{type}" };
            // With 3 stored, -5 leaves 0, not -2. Only gains reach totalCount: adding 4 raises
            // both counts by 4, while taking 4 leaves the total alone.
            stored.currentCount = Math.Max(0, stored.currentCount + amount);
            stored.totalCount += Math.Max(0, amount);
        }
        syncData.SaveEventProgressData(progress);
        return true;
    }

    /// <summary>
    /// Turns one guest's recipe into negative amounts and hands them to the update above. Grouping
    /// by type keeps the keys unique: targets of 2 and 1 for the same type become a single -3.
    /// Whether there is enough fruit isn't checked here, so ask Wishes.AreFulfilled first, as
    /// MokuBarLeftPrizes does.
    /// </summary>
    public void DeductIngredientsFromInventoryForRecipeIndex(Dictionary<int, List<MokuBarIngredientConfig>>? activeCustomersToIngredientsMap, int customerRecipeIndex)
    {
        // An empty map and an index missing from it are both logged, and the stock stays
        // unchanged.
        if (activeCustomersToIngredientsMap is not { Count: > 0 })
            HOKU.Error(" MokuBarInventorySyncService => customer ingredient map not initialized ", HOKU.Topic.MOKU_BAR);
        else if (!activeCustomersToIngredientsMap.TryGetValue(customerRecipeIndex, out var ingredients))
            HOKU.Error(" MokuBarInventorySyncService => invalid customer-recipe index at ", HOKU.Topic.MOKU_BAR, $"{customerRecipeIndex}");
        else
            UpdateInventoryStorageFromIngredientMap(ingredients.GroupBy(static one => one.ingredientType).ToDictionary(
                static one => one.Key, one => -config.GetTargetIngredientCounts([.. one]).Sum()));
    }

    public Dictionary<IngredientType, InventoryStorageData>? GetCurrentInventoryStorageAsMap()
    {
        if (syncData.GetEventProgressData() is not { } progress)
        {
            HOKU.Error(NoProgress, HOKU.Topic.MOKU_BAR, "GetCurrentInventoryStorageAsMap()");
            return null;
        }
        // A stored name that doesn't parse is logged and left out of the result, but stays in the
        // saved progress.
        var fruit = new Dictionary<IngredientType, InventoryStorageData>();
        foreach (var (name, stored) in progress.inventoryMap)
            if (Enum.TryParse<IngredientType>(name, out var type))
                fruit[type] = stored;
            else
                HOKU.Error(" MokuBarInventorySyncService => Failed to convert IngredientType from string to enum for ", HOKU.Topic.MOKU_BAR, name);
        return fruit;
    }

    /// <summary>
    /// Uniqueness goes by the equality of the configs, not by their type, so a caller who needs
    /// each type once must still filter, as the results controller does.
    /// </summary>
    public HashSet<MokuBarIngredientConfig> GetAllUniqueIngredientsForActiveEvent() =>
        [.. customers.GetAllCustomersConfigDataForActiveEvent().SelectMany(one => config.GetIngredientsConfigForRecipe(one.recipeId))];
}
