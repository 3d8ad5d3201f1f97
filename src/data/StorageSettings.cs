/// <summary>What the files on the device are scrambled with. Changing a value makes the files of earlier runs unreadable.</summary>
public sealed class StorageSettings : DataAsset
{
    public string recordScramble = "";
    public string deviceBackupKey = "";
    public string obfuscationKey = "";

    public static StorageSettings Inst => Resources.Load<StorageSettings>("settings/storage");
}
