/// <summary>The store of records on the device.</summary>
[GameService]
public interface IGamePrefs
{
    void FlushAll();

    void UrgentlyPerformAnyPendingFlushes();

    void DeleteKey(string key);

    void DeleteAll();

    void Flush(string? onlySaveThisKey);

    /// <summary>Fills an empty reference with the stored record, or with a new one. It is never left empty.</summary>
    void Load<T>(ref T? savedData) where T : class, IStorableRoot;

    void Save<T>(T? savedData, bool forceImmediateFlush) where T : class, IStorableRoot;

    void Clear<T>(ref T? savedData) where T : class, IStorableRoot;
}

/// <summary>Until the store is built, every record begins new and none is written.</summary>
[NotBuilt]
public partial class GamePrefs : IGamePrefs
{
    public static IGamePrefs Inst { get; } = new GamePrefs();

    public void FlushAll()
    {
    }

    public void UrgentlyPerformAnyPendingFlushes()
    {
    }

    public void DeleteKey(string key)
    {
    }

    public void DeleteAll()
    {
    }

    public void Flush(string? onlySaveThisKey)
    {
    }

    public void Load<T>(ref T? savedData) where T : class, IStorableRoot => savedData ??= Activator.CreateInstance<T>();

    public void Save<T>(T? savedData, bool forceImmediateFlush) where T : class, IStorableRoot
    {
    }

    public void Clear<T>(ref T? savedData) where T : class, IStorableRoot => savedData = Activator.CreateInstance<T>();

    public static T[]? CloneStorableArray<T>(T[]? array) where T : IStorable =>
        array is null ? null : Array.ConvertAll(array, one => one is null ? one! : (T)one.Clone());

    /// <summary>Writes the members of a record that serialises itself.</summary>
    [NotBuilt]
    public partial class SerializationHelper
    {
        public void SerializeField<T>(string name, T value, T defaultValue, bool weak = false)
        {
        }
    }
}
