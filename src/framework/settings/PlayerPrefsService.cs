/// <summary>
/// Passes each call on to the static Preferences store, with the key first turned into a stored
/// name by Find. A subclass that overrides Find moves all its values at once, as OwnPrefsService
/// does with the player's id, so a new method that takes a key must go through Find too.
/// </summary>
public class PlayerPrefsService : IPlayerPrefsService
{
    public int GetInt(string key, int defaultValue) => Preferences.GetInt(Find(key), defaultValue);

    public void SetInt(string key, int value) => Preferences.SetInt(Find(key), value);

    public string GetString(string key, string defaultValue) => Preferences.GetString(Find(key), defaultValue)!;

    public void SetString(string key, string value) => Preferences.SetString(Find(key), value);

    public float GetFloat(string key, float defaultValue) => Preferences.GetFloat(Find(key), defaultValue);

    public void SetFloat(string key, float value) => Preferences.SetFloat(Find(key), value);

    public bool HasKey(string key) => Preferences.Has(Find(key));

    public void DeleteKey(string key) => Preferences.Delete(Find(key));

    public void Save() => Preferences.Save();

    /// <summary>Under which name a value is kept.</summary>
    protected virtual string Find(string key) => key;
}
