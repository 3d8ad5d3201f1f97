using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

/// <summary>Such a record, kept encrypted on the device.</summary>
public class LocallyStoredDictBackedData : JsonDictBackedData
{
    /// <summary>Password of the encryption, key in the permanent store and name of the file in one; it is never sent or logged.</summary>
    public virtual string StorageKey => StorageSettings.Inst.deviceBackupKey;

    public virtual bool UsePermanentStorage => true;

    public virtual string StoragePath(string key) => Path.Combine(Application.DataFolder, key + ".bak");

    public void SaveToDevice()
    {
        var encrypted = CryptoUtility.Encrypt(Serialize(), StorageKey);
        if (UsePermanentStorage)
            PermanentStorage.Store(StorageKey, encrypted);
        else
            SafeFile.Write(StoragePath(StorageKey), Encoding.UTF8.GetBytes(encrypted));
    }

    /// <summary>What is damaged counts as missing, so that the next save replaces it.</summary>
    public bool TryLoadFromDevice()
    {
        try
        {
            var encrypted = UsePermanentStorage ? PermanentStorage.Get(StorageKey) : ReadFile();
            var clear = string.IsNullOrEmpty(encrypted) ? "" : CryptoUtility.Decrypt(encrypted, StorageKey);
            if (clear.Length == 0)
                return false;
            Deserialize(clear);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or CryptographicException or FormatException)
        {
            Log.Exception(exception);
            return false;
        }
    }

    public static bool TryLoadFromDevice<T>([NotNullWhen(true)] out T? record) where T : LocallyStoredDictBackedData, new()
    {
        record = new T();
        if (!record.TryLoadFromDevice())
            record = null;
        return record != null;
    }

    private string ReadFile() => File.Exists(StoragePath(StorageKey)) ? File.ReadAllText(StoragePath(StorageKey)) : "";
}
