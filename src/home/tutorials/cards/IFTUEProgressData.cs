/// <summary>Keeps a number for each tutorial.</summary>
public interface IFTUEProgressData
{
    int GetValue(string key, int defaultValue);

    void SetValue(string key, int value);
}

/// <summary>In the player's own record, which follows him to other devices.</summary>
public class FTUEProgressDataUserStorage(IFlagInventory flagInventory) : IFTUEProgressData
{
    public int GetValue(string key, int defaultValue) => flagInventory.GetInt(FlagOf(key), defaultValue);

    public void SetValue(string key, int value) => flagInventory.SetInt(FlagOf(key), value, true);

    private static string FlagOf(string key) => $"FTUE_{key}";
}

/// <summary>On this device alone.</summary>
public class FTUESavedDataV2 : IStorableRoot, IFTUEProgressData
{
    public Dictionary<string, int> ftueDict = [];

    public void GetInfo(out string KEY) => KEY = nameof(FTUESavedDataV2);

    public IStorable Clone() => new FTUESavedDataV2 { ftueDict = new Dictionary<string, int>(ftueDict) };

    public int GetValue(string key, int defaultValue) => string.IsNullOrEmpty(key) ? defaultValue : ftueDict.GetValueOrDefault(key, defaultValue);

    public void SetValue(string key, int value)
    {
        if (!string.IsNullOrEmpty(key))
            ftueDict[key] = value;
    }
}
