/// <summary>A bank that fills while the player plays, and is then bought.</summary>
public interface IPiggyBankFeatureConfig
{
    bool IsPiggyBankActiveOrTryStartingANewOne();

    bool IsPiggyBankActive();

    bool IsFtueEnabled();

    bool IsPiggyBankFree();

    string GetAnimState();

    bool CanShowHudFtueOnIsland();

    void SetCanShowHudFtueOnIsland(bool on);

    /// <summary>True once for each player.</summary>
    bool TryCallToMap();

    float GetLevelEntryDepositMultiplier();

    int GetMaxValue();

    int GetSeedValue();

    int GetPriceInCents();

    bool HasActiveAndValidPiggyBankEventData();

    string GetHudIconVersion();

    string GetMainUiVersion();

    string GetBreakSequenceVersion();

    string? GetExtraRewardId();

    string GetPriceText();

    string? GetPurchaseId();

    string GetConfigId();

    PiggyBankConfig[] GetConfigs();

    IPiggyBankExpirationConfig GetExpirationConfig(string expirationConfigId);
}

public class PiggyBankFeatureConfigWrapper : LiveOpsScriptableObjectConfigWrapper<PiggyBankFeatureConfig>, IPiggyBankFeatureConfig, IPredictableFeature
{
    private const string NotInited = "not_inited";
    private const string CalledToMap = "piggy_called_to_map";

    protected override PiggyBankFeatureConfig? GlobalConfigObject => LorvaneGlobals.Inst?.piggyBankFeatureConfig;

    private PiggyBankFeatureConfig Config => GlobalConfigObject!;

    public bool IsPiggyBankActiveOrTryStartingANewOne() => IsLoaded(true) && Config.IsPiggyBankActiveOrTryStartingANewOne();

    public bool IsPiggyBankActive() => IsLoaded(true) && Config.IsPiggyBankActive();

    public bool IsFtueEnabled() => IsLoaded(true) && Config is { globalFeatureFlag: true, isFtueEnabled: true };

    public bool IsPiggyBankFree() => IsLoaded(true) && Config.IsPiggyBankFree();

    public string GetAnimState() => IsLoaded(true) ? Config.GetAnimState() : PiggyBankFeatureConfig.ANIM_STATE_DEFAULT;

    public bool CanShowHudFtueOnIsland() => IsLoaded(true) && Config.CanShowHudFtueOnIsland;

    public bool TryCallToMap()
    {
        var preferences = Services.Of<IOwnPrefsService>();
        if (!IsLoaded(true) || preferences.GetInt(CalledToMap) == 1)
            return false;
        preferences.SetInt(CalledToMap, 1);
        return true;
    }

    public void SetCanShowHudFtueOnIsland(bool on)
    {
        if (IsLoaded(true))
            Config.CanShowHudFtueOnIsland = on;
    }

    public float GetLevelEntryDepositMultiplier() => Config.GetLevelEntryDepositMultiplier();

    public int GetMaxValue() => Config.GetMaxValue();

    public int GetSeedValue() => Config.GetSeedValue();

    public int GetPriceInCents() => Config.GetPriceInCents();

    public bool HasActiveAndValidPiggyBankEventData() => Config.HasActiveAndValidPiggyBankEventData();

    public string GetHudIconVersion() => IsLoaded(true) ? $"v{Config.hudVersion}" : NotInited;

    public string GetMainUiVersion() => IsLoaded(true) ? $"v{Config.mainUiVersion}" : NotInited;

    public string GetBreakSequenceVersion() => IsLoaded(true) ? $"v{Config.breakSequenceVersion}" : NotInited;

    public string? GetExtraRewardId() => Config.GetExtraRewardId();

    public string GetPriceText() => Config.GetPriceText();

    public string? GetPurchaseId() => Config.GetPurchaseId();

    public string GetConfigId() => Config.GetConfigId();

    public PiggyBankConfig[] GetConfigs() => Config.piggyBankDataConfigs;

    public IPiggyBankExpirationConfig GetExpirationConfig(string expirationConfigId) => Config.GetExpirationConfig(expirationConfigId);

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) =>
        IsLoaded(false) && Config.CanTryActivatePiggyBank(out var isNew) && Config.CheckIfWouldActivateBasePiggyBank(isNew, leeway);
}
