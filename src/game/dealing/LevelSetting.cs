namespace SmartDealer;

/// <summary>For which level, and after how many tries.</summary>
public record struct LevelSettingInputs(int trackId, int levelNum, int numPreviousAttempts, bool alreadyCompleted);

[Serializable]
public struct FloatRange(float min, float max)
{
    public float min = min;
    public float max = max;

    public readonly float Clamp(float value) => value < min ? min : value > max ? max : value;
}

public interface ILevelSetting
{
    float TargetWinRate { get; }

    int MinDeckSize { get; }

    float FilterStockWeightMod(float weightMod);

    float FilterPlayfieldWeightMod(float weightMod);
}

/// <summary>What the dealer keeps to on one level.</summary>
[Serializable]
public partial class ReadySettingForLevel : ILevelSetting
{
    public int trackId;
    public int levelNum;

    /// <summary>How often the level is played, about, until it is won.</summary>
    public float targetTries = 2;
    public FloatRange stockWeightMods = new(1, 1);
    public FloatRange playfieldWeightMods = new(1, 1);
    public float minDeckSize = 12;

    public float TargetWinRate => MathUtil.Clamp01(1 / targetTries);

    public int MinDeckSize => (int)MathF.Round(minDeckSize);

    public float FilterStockWeightMod(float weightMod) => stockWeightMods.Clamp(weightMod);

    public float FilterPlayfieldWeightMod(float weightMod) => playfieldWeightMods.Clamp(weightMod);
}

/// <summary>An authored entry.</summary>
[Serializable]
public partial class SettingForLevel : ReadySettingForLevel
{
    /// <summary>Levels get harder through each run of so many, and easier again after it; 0 for none.</summary>
    public float difficultyPeakFrequency;
    public float difficultyPeakIntensity;
    public float easierPerTry;
    public bool disableAfterBeatingLevel;
}
