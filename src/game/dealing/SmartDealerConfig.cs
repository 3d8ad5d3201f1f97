namespace SmartDealer;

/// <summary>For which level, and after how many tries.</summary>
public record struct LevelSettingInputs(int trackId, int levelNum, int numPreviousAttempts, bool alreadyCompleted);

public interface ILevelSetting
{
    float TargetWinRate { get; }

    int MinDeckSize { get; }

    float FilterStockWeightMod(float weightMod);

    float FilterPlayfieldWeightMod(float weightMod);
}

[GameService(Optional = true)]
public interface ISmartDealerConfig
{
    bool IsEnabled { get; }

    ILevelSetting GetSettingsForLevel(LevelSettingInputs inputs);
}

/// <summary>How much the dealer may help, by level.</summary>
[NotBuilt]
public partial class SmartDealerConfig : ValidatedScriptableObject
{
    public bool enabled;
    public SettingForLevel[] settings = [];

    public static ISmartDealerConfig? Inst => Locator.Inst.GetService<ISmartDealerConfig>();

    public static bool SMART_DEALER_FEATURE_ENABLED => Inst is { IsEnabled: true };
}

[Serializable]
public partial class ReadySettingForLevel
{
    public int trackId;
    public int levelNum;
    public float targetTries = 2;
    public FloatRange stockWeightMods = new(1, 1);
    public FloatRange playfieldWeightMods = new(1, 1);
    public float minDeckSize = 12;
}

[Serializable]
public partial class SettingForLevel : ReadySettingForLevel
{
    public float difficultyPeakFrequency;
    public float difficultyPeakIntensity;
    public float easierPerTry;
    public bool disableAfterBeatingLevel;
}
