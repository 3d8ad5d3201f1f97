using ExCardType = CardGlobals.ExCardType;

/// <summary>Which card backs the player has: those of the season, and for a while those that he chose.</summary>
public interface ICosmeticsSyncNamespace
{
    void FlushData();

    bool HasTemporaryCardBackSet();

    string SelectedCardBackKey { get; set; }

    string TempSelectedCardBackExpirationAsString { get; set; }

    DateTime TempSelectedCardBackExpirationUtcTime { get; }

    ExCardType TempSelectedCardBackType { get; set; }
}

public sealed class CosmeticsSyncNamespace : SyncDataPlayerNamespace, ICosmeticsSyncNamespace
{
    private static CosmeticsSyncNamespace? inst;

    public SyncPrimitiveData<string> selectedCardBackKey = new();
    public SyncPrimitiveData<int> tempCardBackTestIndex = new();
    public SyncPrimitiveData<string> tempCardBackTestExpiration = new();

    public static CosmeticsSyncNamespace Inst => Loaded(ref inst, static loaded => loaded.onSyncServerDataComplete += static () =>
        Lorvane.RunAfterBarrier(static () => Services.Of<ICardBackManager>().OnSyncDataSyncComplete()));

    public string SelectedCardBackKey
    {
        get => selectedCardBackKey.Data ?? "";
        set => selectedCardBackKey.Data = value;
    }

    public string TempSelectedCardBackExpirationAsString
    {
        get => tempCardBackTestExpiration.Data ?? "";
        set => tempCardBackTestExpiration.Data = value;
    }

    public DateTime TempSelectedCardBackExpirationUtcTime =>
        TimeUtils.GetDateTimeFromString(TempSelectedCardBackExpirationAsString, TimeUtils.DefaultTimeZone.UTC);

    public ExCardType TempSelectedCardBackType
    {
        get => CardGlobals.ConvertFromLegacyIndex(tempCardBackTestIndex.Data);
        set => tempCardBackTestIndex.Data = CardGlobals.ConvertToLegacyIndex(value);
    }

    public void FlushData() => Flush(null);

    public bool HasTemporaryCardBackSet() => TempSelectedCardBackExpirationAsString != "";
}
