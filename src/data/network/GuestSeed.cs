using System.Security.Cryptography;

/// <summary>A guest's name and password follow from the seed, so it lies on the device encrypted only.</summary>
internal static class GuestSeed
{
    public static string Read(string key)
    {
        try
        {
            return Preferences.GetString(key, "") is { Length: > 0 } text ? CryptoUtility.Decrypt(text, StorageSettings.Inst.deviceBackupKey) : "";
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException)
        {
            Log.Exception(exception);
            return "";
        }
    }

    public static void Write(string key, string seed) =>
        Preferences.SetString(key, seed.Length == 0 ? "" : CryptoUtility.Encrypt(seed, StorageSettings.Inst.deviceBackupKey));
}
