using System.Collections;

/// <summary>The store of records on the device; see <see cref="GamePrefs.Inst"/>.</summary>
public interface IGamePrefs
{
    /// <summary>Asks for every changed record to be written.</summary>
    void FlushAll();

    /// <summary>Writes what was asked for before it returns. For a pause and the end of the program.</summary>
    void UrgentlyPerformAnyPendingFlushes();

    /// <summary>Forgets the copy in memory; the file stays and is read again.</summary>
    void DeleteKey(string key);

    void DeleteAll();

    void Flush(string? onlySaveThisKey);

    /// <summary>Fills an empty reference with the stored record, or with a new one. It is never left empty.</summary>
    void Load<T>(ref T? savedData) where T : class, IStorableRoot;

    /// <summary>Without the flush the record reaches only memory, and its file with the next flush of its key or of everything.</summary>
    void Save<T>(T? savedData, bool forceImmediateFlush) where T : class, IStorableRoot;

    /// <summary>Hands out a new record and drops a waiting save; what is stored stays.</summary>
    void Clear<T>(ref T? savedData) where T : class, IStorableRoot;

    /// <summary>Writes records without waiting for their turn; yield it to go on once they are on the disk, or could not be written.</summary>
    IEnumerator WaitUntilWritten(IReadOnlyCollection<IStorableRoot> records);

    /// <summary>The file of that kind of record holds what was saved last.</summary>
    bool IsWritten(IStorableRoot record);

    /// <summary>The last write of that kind of record failed. It is repeated until one succeeds.</summary>
    bool HasFailed(IStorableRoot record);
}
