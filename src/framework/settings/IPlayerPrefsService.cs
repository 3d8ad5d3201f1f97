/// <summary>The preference store as a service.</summary>
public interface IPlayerPrefsService
{
    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    string GetString(string key, string defaultValue);

    void SetString(string key, string value);

    float GetFloat(string key, float defaultValue);

    void SetFloat(string key, float value);

    bool HasKey(string key);

    void DeleteKey(string key);

    void Save();
}

public static partial class IPlayerPrefsServiceExtensions
{
    /// <summary>
    /// A 0 may be stored or mean that the key is missing; HasKey tells the two apart.
    /// </summary>
    public static int GetInt(this IPlayerPrefsService service, string key) => service.GetInt(key, 0);

    public static string GetString(this IPlayerPrefsService service, string key) => service.GetString(key, "");

    /// <summary>
    /// Stored as a number, where anything but 0 is true. The default takes the same way: true goes
    /// in as 1 and comes back as true if the key is missing.
    /// </summary>
    public static bool GetBool(this IPlayerPrefsService service, string key, bool defaultValue) =>
        service.GetInt(key, defaultValue ? 1 : 0) != 0;

    public static void SetBool(this IPlayerPrefsService service, string key, bool value) =>
        service.SetInt(key, value ? 1 : 0);
}
