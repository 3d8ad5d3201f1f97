/// <summary>Texts that outlive the player's data.</summary>
[GameService]
public interface IPermanentStorage
{
    string Get(string key);

    void Store(string key, string text);
}

/// <summary>Keeps each text in the preference store and saves at once.</summary>
public partial class PermanentStorage
{
    public static IPermanentStorage Default { get; } = new Impl();

    public static string Get(string key) => Default.Get(key);

    public static void Store(string key, string text) => Default.Store(key, text);

    public class Impl : IPermanentStorage
    {
        public string Get(string key) => Preferences.GetString(key, "") ?? "";

        public void Store(string key, string text)
        {
            Preferences.SetString(key, text);
            Preferences.Save();
        }
    }
}
