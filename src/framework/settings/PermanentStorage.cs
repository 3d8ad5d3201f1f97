using System.Security.Cryptography;

/// <summary>Texts that outlive the player's data.</summary>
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

    /// <summary>For what nobody should read in the player's folder. Null for nothing, and for what was written with another key.</summary>
    public static string? GetObfuscated(string key)
    {
        try
        {
            return Get(key) is { Length: > 0 } text ? CryptoUtility.Decrypt(text, StorageSettings.Inst.obfuscationKey) : null;
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException)
        {
            Log.Error($"Could not decipher storage item {key}, {exception.Message}");
            return null;
        }
    }

    public static void StoreObfuscated(string key, string text) =>
        Store(key, text == "" ? "" : CryptoUtility.Encrypt(text, StorageSettings.Inst.obfuscationKey));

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
