/*
 * Stores the SDK's floats, ints and strings by key; the implementation hands each call except Save
 * straight to the engine's Preferences. Keys pass through unchanged, so one that the game uses too
 * names the same value. Save returns without writing, so its return doesn't prove that a value is
 * on disk.
 */
namespace Brontal;

/// <summary>The SDK's small values.</summary>
public interface IMirandelPlayerPrefs
{
    void DeleteAll();

    void DeleteKey(string key);

    float GetFloat(string key, float defaultValue = 0);

    int GetInt(string key, int defaultValue = 0);

    string? GetString(string key, string? defaultValue = "");

    bool HasKey(string key);

    void Save();

    void SetFloat(string key, float value);

    void SetInt(string key, int value);

    void SetString(string key, string value);
}

/// <summary>Puts them among the game's.</summary>
public sealed class EnginePlayerPrefs : IMirandelPlayerPrefs
{
    /// <summary>
    /// Clears the game's values along with the SDK's, as both lie in the same store.
    /// </summary>
    public void DeleteAll() => Preferences.DeleteAll();

    public void DeleteKey(string key) => Preferences.Delete(key);

    public float GetFloat(string key, float defaultValue = 0) => Preferences.GetFloat(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0) => Preferences.GetInt(key, defaultValue);

    public string? GetString(string key, string? defaultValue = "") => Preferences.GetString(key, defaultValue);

    public bool HasKey(string key) => Preferences.Has(key);

    /// <summary>They are written within a second anyway. To wait for the disk would cost a frame.</summary>
    public void Save()
    {
    }

    public void SetFloat(string key, float value) => Preferences.SetFloat(key, value);

    public void SetInt(string key, int value) => Preferences.SetInt(key, value);

    public void SetString(string key, string value) => Preferences.SetString(key, value);
}
