/*
 * Keeps the records of the levels in a list and mirrors that list in a Base64 text, which is the
 * form that gets stored and merged. The list is decoded from the text at first use. UpdateRecord
 * and ResetFrom change records and encode the list again, while Replace, which MergeProgress calls
 * when the merged text differs, sets the text and drops the list. Both ways end in TellChange, so
 * listeners find text and list in accord.
 */
using static GenericScrollableBackground.LevelStatusRecord;

namespace GenericScrollableBackground;

/// <summary>
/// The levels that a player has won on a map that scrolls, as one text in a document. Of a level begun and not won only this run of the
/// program knows.
/// </summary>
public abstract class LevelProgressSyncData<TRecord>(IEncodedProgressMerger encodedProgressMerger) : SyncClassBaseData
    where TRecord : LevelStatusRecord, new()
{
    public SyncPrimitiveData<string> encodedProgress = new();

    /// <summary>A copy that carries it replaces the other side.</summary>
    public SyncPrimitiveData<bool> resetProgress = new();

    /// <summary>
    /// Null means that the text has to be decoded again. A record's place in the list equals its
    /// LevelIndex, which the lookups rely on.
    /// </summary>
    private List<TRecord>? decodedProgress;
    private Action? changed;

    public string? EncodedProgress => encodedProgress.Data;

    public bool ResetProgress => resetProgress.Data;

    protected abstract HOKU.Topic Topic { get; }

    protected List<TRecord> DecodedProgress => decodedProgress ??= Decode();

    protected event Action? Changed
    {
        add => changed += value;
        remove => changed -= value;
    }

    /// <summary>Copies share neither records nor listeners.</summary>
    public override IStorable Clone()
    {
        var copy = (LevelProgressSyncData<TRecord>)base.Clone();
        (copy.decodedProgress, copy.changed) = (null, null);
        return copy;
    }

    protected void TellChange() => changed?.Invoke();

    /// <summary>
    /// Gives a copy, so edits count once they went through UpdateRecord. An index outside the list,
    /// negative ones included, gives a fresh record that isn't added.
    /// </summary>
    protected TRecord GetRecord(int levelIndex) => levelIndex >= 0 && levelIndex < DecodedProgress.Count
        ? Copy(DecodedProgress[levelIndex])
        : new TRecord { LevelIndex = levelIndex };

    protected void UpdateRecord(TRecord record)
    {
        // An unchanged record ends here, without a new text or a notice to the listeners.
        if (record.Equals(GetRecord(record.LevelIndex)))
            return;
        // The list grows by one place at most: with 3 records, index 1 is replaced, 3 is appended,
        // and 5 is logged and left out.
        if (record.LevelIndex >= 0 && record.LevelIndex < DecodedProgress.Count)
            DecodedProgress[record.LevelIndex] = Copy(record);
        else if (record.LevelIndex == DecodedProgress.Count)
            DecodedProgress.Add(Copy(record));
        else
            HOKU.Error($"UpdateDecodedProgress tried to add an {typeof(TRecord).Name} with LevelIndex = info1 when DecodedProgress.Count = info2", Topic,
                $"{record.LevelIndex}", $"{DecodedProgress.Count}");
        EncodeCurrentProgress();
    }

    protected void ResetFrom(int index)
    {
        foreach (var record in DecodedProgress.Skip(index))
            record.Reset();
        EncodeCurrentProgress();
    }

    protected void Replace(string? encoded, bool reset)
    {
        encodedProgress.Data = encoded;
        resetProgress.Data = reset;
        // Has to be dropped before the listeners are told, or they would read the records of the
        // old text.
        decodedProgress = null;
        TellChange();
    }

    protected void MergeProgress(string? yourEncodedProgress)
    {
        var merged = encodedProgressMerger.CalculateMergedProgress(EncodedProgress, yourEncodedProgress);
        if (merged != EncodedProgress)
            Replace(merged, ResetProgress);
    }

    private void EncodeCurrentProgress()
    {
        encodedProgress.Data = Convert.ToBase64String([.. DecodedProgress.SelectMany(static record => record.ToBytes())]);
        TellChange();
    }

    private List<TRecord> Decode()
    {
        var bytes = PackedProgress.Read(EncodedProgress);
        var records = new List<TRecord>(bytes.Length / BYTE_COUNT);
        for (var byteIndex = 0; byteIndex < bytes.Length; byteIndex += BYTE_COUNT)
        {
            var record = Read<TRecord>(bytes, byteIndex);
            // A record must sit at the place that its LevelIndex names. With levels 0 to 2 won and
            // 3 merely started, 3 records come back and the attempts on level 3 are gone.
            if (record.LevelIndex != records.Count)
                HOKU.Error("DecodeTrackData expected levelIndex = info1 but eowLsd.LevelIndex = info2", Topic, $"{records.Count}",
                    $"{record.LevelIndex}");
            else if (record.Completed)
                records.Add(record);
        }
        return records;
    }
}
