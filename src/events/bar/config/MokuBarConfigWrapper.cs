public sealed class MokuBarConfigWrapper(ILorvaneApp lorvane, ICurrentTimeService clock, ITimeUtils timeUtils, IMokuBarSyncData syncData)
    : LiveOpsScriptableObjectConfigWrapper<MokuBarConfig>, IMokuBarConfigWrapper, IPredictableFeature
{
    public const string GAME_MODE_KEY = "moku_bar";
    private const int CUSTOMERS_TO_SERVE = 3;
    private const int DEFAULT_LEVEL_TIMER_IN_SECONDS = 75;

    private int levelTimerIndex;

    public MokuBarEventConfig[] GetMokuBarEventConfigs => GlobalConfigObject?.eventConfig ?? [];

    public MokuBarCustomerConfig[] GetMokubarCustomerConfigs => GlobalConfigObject?.customerConfig ?? [];

    public MokuBarRecipeConfig[] GetMokuBarRecipeConfigs => GlobalConfigObject?.recipesConfig ?? [];

    public MokuBarIngredientConfig[] GetMokuBarIngredientConfigs => GlobalConfigObject?.ingredientsConfig ?? [];

    public MokuBarIngredientProbabilityConfig[] GetMokuBarIngredientProbabilityConfig => GlobalConfigObject?.ingredientProbabilityConfig ?? [];

    public int MAX_CUSTOMERS_TO_SERVE => CUSTOMERS_TO_SERVE;

    protected override MokuBarConfig? GlobalConfigObject => LorvaneGlobals.Inst?.mokuBarConfig;

    public bool IsFeatureFlagEnabled() => GlobalConfigObject?.isFeatureEnabled == true;

    public bool IsFeatureEnabledAndHasActiveOrNewEligibleEvent() => IsFeatureFlagEnabled() && GetActiveEventOrTryActivateNewEligibleEvent() != null;

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => IsFeatureFlagEnabled() && Array.Exists(GetMokuBarEventConfigs, one =>
        PredictableFeatureUtils.CheckLevel(one.minLevelReq, leeway, PlayfieldDataDB.MAIN_TRACK_ID)
        && PredictableFeatureUtils.CheckTime(Time(one.startTimeStr), Time(one.endTimeStr), leeway));

    public MokuBarEventConfig? GetActiveEventConfig() => syncData.GetCurrentActiveEvent() is { } id ? GetEventConfigFor(id) : null;

    public MokuBarEventConfig? GetEventConfigFor(string eventId) =>
        Find(GetMokuBarEventConfigs, one => one.eventId == eventId, "GetEventConfigFor => could not find event config for ", eventId);

    public string? GetEventTimeRemainingInStr() => GetActiveEventConfig()?.endTimeStr;

    public PlayfieldData? GetMokuBarPlayfield() => GlobalConfigObject?.mokuBarPlayfield;

    public GameObject? GetFruitCardPrefab() => GlobalConfigObject?.mokuBarGameFruitCardPrefab;

    public int GetCurrentEventEntryCost() => GetActiveEventConfig()?.entryCostPerLevel ?? 0;

    public int GetCurrentTierLevelTimer()
    {
        if (GetActiveEventConfig()?.levelTimerDataInSeconds is not { Length: > 0 } timers)
            return DEFAULT_LEVEL_TIMER_IN_SECONDS;
        var index = levelTimerIndex < timers.Length ? levelTimerIndex : 0;
        levelTimerIndex = index + 1;
        return timers[index];
    }

    public int GetTotalCustomersForActiveEvent() => GetActiveEventConfig()?.customerIds.Length ?? -1;

    public MokuBarCustomerConfig? GetCustomerConfigForId(string customerId) =>
        Find(GetMokubarCustomerConfigs, one => one.customerId == customerId, "GetCustomerConfigForId => could not find customer config for ", customerId);

    public MokuBarRecipeConfig? GetRecipeConfigForId(string recipeId) =>
        Find(GetMokuBarRecipeConfigs, one => one.recipeId == recipeId, "GetRecipeConfigForId => could not find recipe config for ", recipeId);

    public List<MokuBarIngredientConfig> GetIngredientsConfigForRecipe(string recipeId) =>
        [.. (GetRecipeConfigForId(recipeId)?.ingredientIds ?? []).Select(GetIngredientConfigForId).OfType<MokuBarIngredientConfig>()];

    public MokuBarIngredientConfig? GetIngredientConfigForId(string ingredientId) => Find(GetMokuBarIngredientConfigs,
        one => one.ingredientId.Length > 0 && one.ingredientId == ingredientId, Fruit + "GetIngredientConfigForId()", ingredientId);

    public MokuBarIngredientConfig? GetIngredientConfigForType(IngredientType type) =>
        Find(GetMokuBarIngredientConfigs, one => one.ingredientType == type, Fruit + "GetIngredientConfigForType()", $"{type}");

    public int[] GetTargetIngredientCounts(List<MokuBarIngredientConfig> ingredients) => [.. ingredients.Select(static one => one.count)];

    public string[] GetIngredientImageUrls(List<MokuBarIngredientConfig> ingredients) => [.. ingredients.Select(static one => one.ingredientImageUrl)];

    private const string Fruit = "GetIngredientConfigForId => could not find ingredient config for ";

    private static T? Find<T>(T[] all, Predicate<T> isMeant, string complaint, string id) where T : class
    {
        var found = Array.Find(all, isMeant);
        if (found == null)
            HOKU.Error("MokuBarConfigWrapper => " + complaint, HOKU.Topic.MOKU_BAR, id);
        return found;
    }

    private DateTime Time(string text) => timeUtils.GetDateTimeFromString(text);

    /// <summary>Each event begins once.</summary>
    private MokuBarEventConfig? GetActiveEventOrTryActivateNewEligibleEvent()
    {
        if (GetActiveEventConfig() is { } active)
            return active;
        var now = clock.Now;
        var next = Array.Find(GetMokuBarEventConfigs, one => lorvane.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= one.minLevelReq
            && Time(one.startTimeStr) <= now && now < Time(one.endTimeStr) && !syncData.IsEventAlreadyActivatedBefore(one.eventId));
        if (next == null)
            return null;
        syncData.ResetEventData();
        syncData.InitializeNewEventAndAddToActivatedList(next.eventId, next.endTimeStr);
        MokuBarImageDownloader.TryDownloadImagesForActiveEvent(this);
        return next;
    }
}
