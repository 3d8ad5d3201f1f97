/// <summary>All banks, and what can be said of the one that the player has.</summary>
public partial class PiggyBankFeatureConfig : DataAsset
{
    public const string ANIM_STATE_DEFAULT = "idle_01";
    public const string ANIM_STATE_TRANSITION_TO_MEDIUM = "transition_01";
    public const string ANIM_STATE_MEDIUM = "idle_02";
    public const string ANIM_STATE_TRANSITION_TO_FULL = "transition_02";
    public const string ANIM_STATE_FULL = "idle_03";
    public const string PRICE_FREE_LOCALIZATION_KEY = "free";

    public static bool PreventExpireForPendingPurchase = true;

    public PiggyBankConfig[] piggyBankDataConfigs = [];
    public PiggyBankExpirationConfig[]? piggyBankExpirationConfigs;
    public PiggyBankSegmentationConfig[]? piggyBankSegmentationConfigs;
    public float defaultLevelMultiplier = 0.15f;
    public bool globalFeatureFlag;
    public bool isFtueEnabled;
    public int hudVersion = 1;
    public int mainUiVersion = 1;
    public int breakSequenceVersion = 1;

    [NotStored]
    public bool CanShowHudFtueOnIsland;

    public static PiggyBankFeatureConfig? Inst => LorvaneGlobals.Inst?.piggyBankFeatureConfig;

    private static PiggyBankSyncNamespace? Bank => PiggyBankSyncNamespace.Inst;

    public PiggyBankConfig? GetPiggyBankConfigForId(string? id) => Array.Find(piggyBankDataConfigs, bank => bank.id == id);

    public bool HasPiggyBankConfigForId(string? id) => GetPiggyBankConfigForId(id) != null;

    public List<PiggyBankConfig> GetAllPiggyBankConfigs() => [.. piggyBankDataConfigs];

    public PiggyBankFillData? GetPiggyBankFillDataForId(string? id) => GetPiggyBankConfigForId(id) is { } bank
        ? new PiggyBankFillData
        {
            fillThresholdPercent = bank.FillThresholdPercent,
            maxValueToFill = bank.maxValue,
            fillThresholdToHitDays = bank.DaysToHitFillThreshold,
            fillThresholdNotHitDays = bank.ExpireDaysAfterFillThresholdMissed,
            fillThresholdHitDays = bank.ExpireDaysAfterFillThresholdHit,
        }
        : null;

    public IPiggyBankExpirationConfig GetExpirationConfig(string? id) =>
        Array.Find(piggyBankExpirationConfigs ?? [], one => one.id.Equals(id, StringComparison.OrdinalIgnoreCase))
        ?? PiggyBankExpirationConfig.CreateDefaultConfig();

    /// <summary>The look grows with the coins. A transition plays once: what was seen is remembered.</summary>
    public string GetAnimState()
    {
        if (Bank is not { CurrentActivePiggyBankId: not null } bank)
            return ANIM_STATE_DEFAULT;
        var (seed, max, value) = (GetSeedValue(), GetMaxValue(), bank.CurrentValue);
        if (value >= max)
            return bank.LastSeenAnimState == ANIM_STATE_FULL ? ANIM_STATE_FULL : ANIM_STATE_TRANSITION_TO_FULL;
        if (value >= seed + (max - seed) / 2)
            return bank.LastSeenAnimState == ANIM_STATE_MEDIUM ? ANIM_STATE_MEDIUM : ANIM_STATE_TRANSITION_TO_MEDIUM;
        return ANIM_STATE_DEFAULT;
    }

    public float GetLevelEntryDepositMultiplier() => OfCurrent(nameof(GetLevelEntryDepositMultiplier), -1, defaultLevelMultiplier, static bank => bank.levelEntryMultiplier);

    public int GetMaxValue() => OfCurrent(nameof(GetMaxValue), -1, -1, static bank => bank.maxValue);

    public int GetSeedValue() => OfCurrent(nameof(GetSeedValue), -1, -1, static bank => bank.seedValue);

    /// <summary>Null for a bank that isn't sold.</summary>
    public string? GetPurchaseId() =>
        OfCurrent(nameof(GetPurchaseId), null, null, static bank => string.IsNullOrEmpty(bank.productId) ? null : bank.productId);

    public string GetConfigId() => OfCurrent(nameof(GetConfigId), "", "", static bank => bank.id);

    public bool IsPiggyBankFree() => OfCurrent(nameof(IsPiggyBankFree), false, false, static bank => bank.isFree);

    /// <summary>Null until the bank is full enough for it.</summary>
    public string? GetExtraRewardId() => GetPiggyBankConfigForId(Bank?.CurrentActivePiggyBankId) is { extraRewardsId.Length: > 0 } bank
        && (double)Bank!.CurrentValue / bank.maxValue * 100 >= bank.extraRewardsFillPercent
            ? bank.extraRewardsId
            : null;

    public int GetPriceInCents() => GetProduct()?.PriceInCents ?? 0;

    public string GetPriceText() => GetPurchaseId() == null ? IsPiggyBankFree() ? PRICE_FREE_LOCALIZATION_KEY : "" : GetProduct()?.DisplayPrice ?? "";

    private ProductHandle? GetProduct()
    {
        if (GetPurchaseId() is not { } id)
            return null;
        var product = IAPProducts.GetProduct(id);
        if (product == null)
            HOKU.Error("null product for piggy bank: " + id, HOKU.Topic.PIGGY_BANK);
        return product;
    }

    private T OfCurrent<T>(string asked, T without, T unknown, Func<PiggyBankConfig, T> read)
    {
        if (Bank?.CurrentActivePiggyBankId is not { } id)
            return without;
        if (GetPiggyBankConfigForId(id) is { } bank)
            return read(bank);
        // Between two banks the id is empty, and there is nothing to complain of.
        if (id.Length > 0)
            HOKU.Error($" PiggyBankFeatureConfig => {asked}() => No config for {id}", HOKU.Topic.PIGGY_BANK);
        return unknown;
    }
}
