/// <summary>A record that the store keeps on the device. Its stored members are its public fields and the marked private ones.</summary>
public interface IStorable
{
    /// <summary>A deep copy, so that later changes don't reach what is being written.</summary>
    IStorable Clone();
}

/// <summary>
/// A record with a file of its own. The first use of the store makes one of every class to ask its key, so the constructor takes no
/// arguments and asks no service.
/// </summary>
public interface IStorableRoot : IStorable
{
    void GetInfo(out string KEY);
}

public interface IStorableRootWithPriority : IStorableRoot
{
    void GetPriorityInfo(out float secondsBetweenFlushes);
}

/// <summary>A record that takes part in its saving and loading.</summary>
public interface IStorableCallbackReceiver : IStorable
{
    /// <summary>False keeps the record out of the text.</summary>
    bool PreSave();

    /// <summary>Called once the fields are read, with the version of the program that wrote them.</summary>
    void PostLoad(Version version);
}

/// <summary>A record that writes its own members. Reading goes by fields all the same, so they must bear the names of fields.</summary>
public interface IStorableCustomSerialized : IStorable
{
    void OnSerialize(GamePrefs.SerializationHelper helper);
}

/// <summary>Marks a field that alone doesn't make its record worth writing, such as an identifier.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WeaklyStoredAttribute : Attribute;

/// <summary>How long the store may collect changes of a record, in seconds, before it writes them.</summary>
public static class CommonSecondsBetweenFlushesValues
{
    public const float ExtremelyImportant = 0;
    public const float Important = 0.3f;
    public const float Normal = 3;
    public const float Unimportant = 10;

    /// <summary>Written only along with others.</summary>
    public const float NeverUpdate = float.MaxValue;
}

public static class StorableRootExtensions
{
    public static void GetPriorityInfo(this IStorableRoot root, out float secondsBetweenFlushes)
    {
        secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Normal;
        (root as IStorableRootWithPriority)?.GetPriorityInfo(out secondsBetweenFlushes);
    }
}
