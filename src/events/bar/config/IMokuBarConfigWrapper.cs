/// <summary>What the bar's parts read of its configuration.</summary>
public interface IMokuBarConfigWrapper
{
    /// <summary>May begin an event. Only who lets the player in asks this.</summary>
    bool IsFeatureEnabledAndHasActiveOrNewEligibleEvent();

    bool IsFeatureFlagEnabled();

    MokuBarEventConfig[] GetMokuBarEventConfigs { get; }

    MokuBarCustomerConfig[] GetMokubarCustomerConfigs { get; }

    MokuBarRecipeConfig[] GetMokuBarRecipeConfigs { get; }

    MokuBarIngredientConfig[] GetMokuBarIngredientConfigs { get; }

    MokuBarIngredientProbabilityConfig[] GetMokuBarIngredientProbabilityConfig { get; }

    MokuBarEventConfig? GetActiveEventConfig();

    MokuBarEventConfig? GetEventConfigFor(string eventId);

    /// <summary>The date of the end, as it stands in the configuration.</summary>
    string? GetEventTimeRemainingInStr();

    PlayfieldData? GetMokuBarPlayfield();

    GameObject? GetFruitCardPrefab();

    int GetCurrentEventEntryCost();

    /// <summary>Of the next game: each call goes on to the next one.</summary>
    int GetCurrentTierLevelTimer();

    int GetTotalCustomersForActiveEvent();

    MokuBarCustomerConfig? GetCustomerConfigForId(string customerId);

    MokuBarRecipeConfig? GetRecipeConfigForId(string recipeId);

    List<MokuBarIngredientConfig> GetIngredientsConfigForRecipe(string recipeId);

    MokuBarIngredientConfig? GetIngredientConfigForId(string ingredientId);

    MokuBarIngredientConfig? GetIngredientConfigForType(IngredientType type);

    int[] GetTargetIngredientCounts(List<MokuBarIngredientConfig> ingredients);

    string[] GetIngredientImageUrls(List<MokuBarIngredientConfig> ingredients);

    /// <summary>So many sit at the bar at once.</summary>
    int MAX_CUSTOMERS_TO_SERVE { get; }
}
