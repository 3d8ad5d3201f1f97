/// <summary>The tutorial screens that were seen on this device.</summary>
public class FTUESavedData : IStorableRoot
{
    public Dictionary<string, int> ftueDict = [];

    /// <summary>
    /// A null or empty key is dropped without an error; a known key gets the new value.
    /// </summary>
    public void SetValue(string? key, int value)
    {
        if (!string.IsNullOrEmpty(key))
            ftueDict[key] = value;
    }

    public int GetValue(string? key, int defaultValue) =>
        string.IsNullOrEmpty(key) ? defaultValue : ftueDict.GetValueOrDefault(key, defaultValue);

    public void GetInfo(out string KEY) => KEY = nameof(FTUESavedData);

    /// <summary>
    /// Copies the dictionary too, so later writes to one object don't show up in the other.
    /// </summary>
    public IStorable Clone() => new FTUESavedData { ftueDict = new Dictionary<string, int>(ftueDict) };
}
