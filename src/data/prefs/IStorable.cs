/// <summary>A record that the store keeps on the device. Its stored members are its public fields and the marked private ones.</summary>
public interface IStorable
{
    IStorable Clone();
}

/// <summary>A record with a file of its own. It needs a constructor without arguments that asks no service.</summary>
public interface IStorableRoot : IStorable
{
    void GetInfo(out string KEY);
}

public interface IStorableRootWithPriority : IStorableRoot
{
    void GetPriorityInfo(out float secondsBetweenFlushes);
}

public interface IStorableCallbackReceiver : IStorable
{
    /// <summary>False keeps the record out of the file.</summary>
    bool PreSave();

    void PostLoad(Version version);
}

public interface IStorableCustomSerialized : IStorable
{
    void OnSerialize(GamePrefs.SerializationHelper helper);
}

/// <summary>How long a changed record may wait for its file, in seconds.</summary>
public static class CommonSecondsBetweenFlushesValues
{
    public const float ExtremelyImportant = 0;
    public const float Important = 0.3f;
    public const float Normal = 3;
    public const float Unimportant = 10;
    public const float NeverUpdate = float.MaxValue;
}

/// <summary>A field whose value alone doesn't make its record worth writing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WeaklyStoredAttribute : Attribute;
