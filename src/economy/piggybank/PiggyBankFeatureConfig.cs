/// <summary>A bank that fills while the player plays, and is then bought.</summary>
[GameService]
public interface IPiggyBankFeatureConfig
{
    string GetAnimState();

    bool IsPiggyBankActive();

    bool IsPiggyBankActiveOrTryStartingANewOne();

    bool IsPiggyBankFree();

    bool IsFtueEnabled();
}

[NotBuilt]
public partial class PiggyBankConfig
{
    public string id = "";
    public string targetPayerState = "";
    public int minLevelRequired;
    public string productId = "";
    public int maxPurchases;
    public int seedValue;
    public int maxValue;
    public float levelEntryMultiplier;
    public string expirationConfigId = "";
    public int lifetimeView;
    public string nextPiggyFromBuy = "";
    public string nextPiggyFromExpire = "";
    public int extraRewardsFillPercent;
    public string extraRewardsId = "";
    public bool isFree;
    public bool isForNewPlayerOnboarding;

    public double FillThresholdPercent => 0;

    public double DaysToHitFillThreshold => 0;
}

public partial class PiggyBankFillData
{
    public int maxValueToFill;
}

[NotBuilt]
public partial class PiggyBankFeatureConfig : DataAsset
{
    public static PiggyBankFeatureConfig? Inst => LorvaneGlobals.Inst?.piggyBankFeatureConfig;

    public PiggyBankConfig? GetPiggyBankConfigForId(string id) => null;

    public PiggyBankFillData? GetPiggyBankFillDataForId(string id) => null;

    public bool IsPiggyBankActiveOrTryStartingANewOne() => false;
}

[NotBuilt]
public partial class PiggyBankFeatureConfigWrapper : IPiggyBankFeatureConfig
{
    public static void SetCanShowHudFtueOnIsland(bool on)
    {
    }

    public string GetAnimState() => "";

    public bool IsPiggyBankActive() => false;

    public bool IsPiggyBankActiveOrTryStartingANewOne() => false;

    public bool IsPiggyBankFree() => false;

    public bool IsFtueEnabled() => false;
}
