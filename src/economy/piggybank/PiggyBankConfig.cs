public interface IPiggyBankConfig
{
    int MinLevelRequired { get; }

    int CooldownSeconds { get; }

    int LifetimeView { get; }

    string TargetPayerState { get; }

    string Id { get; }
}

/// <summary>One bank: what it begins with, how much it holds, what it costs, and which one follows.</summary>
[Serializable]
public class PiggyBankConfig : IPiggyBankConfig
{
    public string id = "";

    /// <summary>"true" for payers, "false" for all others, "either" for everybody.</summary>
    public string targetPayerState = "";
    public int minLevelRequired;
    public string productId = "";
    public int maxPurchases;
    public int seedValue;
    public int maxValue;

    /// <summary>The share of each paid entry that falls into the bank.</summary>
    public float levelEntryMultiplier;
    public string expirationConfigId = "";

    /// <summary>How often a player may have this bank.</summary>
    public int lifetimeView;
    public string nextPiggyFromBuy = "";
    public string nextPiggyFromExpire = "";
    public int extraRewardsFillPercent;
    public string extraRewardsId = "";
    public bool isFree;
    public bool isForNewPlayerOnboarding;

    public int MinLevelRequired => minLevelRequired;

    public int CooldownSeconds => Expiration.CooldownSeconds;

    public double FillThresholdPercent => Expiration.FillThresholdPercent;

    public double DaysToHitFillThreshold => Expiration.DaysToHitFillThreshold;

    public int ExpireDaysAfterFillThresholdMissed => Expiration.ExpireDaysAfterFillThresholdMissed;

    public int ExpireDaysAfterFillThresholdHit => Expiration.ExpireDaysAfterFillThresholdHit;

    public int LifetimeView => lifetimeView;

    public string TargetPayerState => targetPayerState;

    public string Id => id;

    public bool HasNextPiggyBankFromPurchase => !string.IsNullOrEmpty(nextPiggyFromBuy);

    public bool HasNextPiggyFromExpire => !string.IsNullOrEmpty(nextPiggyFromExpire);

    private IPiggyBankExpirationConfig Expiration => Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>().GetExpirationConfig(expirationConfigId);
}

public interface IPiggyBankExpirationConfig
{
    int CooldownSeconds { get; }

    int ExpireDaysAfterFillThresholdHit { get; }

    int ExpireDaysAfterFillThresholdMissed { get; }

    double FillThresholdPercent { get; }

    double DaysToHitFillThreshold { get; }
}

/// <summary>When a bank goes: some days after it is nearly full, or sooner if it fills too slowly.</summary>
[Serializable]
public class PiggyBankExpirationConfig : IPiggyBankExpirationConfig
{
    public string id = "";

    /// <summary>In seconds, until the next bank comes.</summary>
    public int cooldown = 86400;
    public double fillThresholdPercent = 80;
    public double daysToHitFillThreshold = 5;
    public int expireDaysAfterFillThresholdMissed = 2;
    public int expireDaysAfterFillThresholdHit = 7;

    public int CooldownSeconds => cooldown;

    public int ExpireDaysAfterFillThresholdHit => expireDaysAfterFillThresholdHit;

    public int ExpireDaysAfterFillThresholdMissed => expireDaysAfterFillThresholdMissed;

    public double FillThresholdPercent => fillThresholdPercent;

    public double DaysToHitFillThreshold => daysToHitFillThreshold;

    public static PiggyBankExpirationConfig CreateDefaultConfig() => new();
}

/// <summary>A bank that may come without another before it.</summary>
[Serializable]
public class PiggyBankSegmentationConfig
{
    public string id = "";
    public bool isForNewPlayerOnboarding;
}

public class PiggyBankFillData
{
    public double fillThresholdPercent;
    public int maxValueToFill;
    public double fillThresholdToHitDays;
    public int fillThresholdNotHitDays;
    public int fillThresholdHitDays;
}
