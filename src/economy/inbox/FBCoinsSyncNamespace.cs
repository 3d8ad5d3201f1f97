/// <summary>Requests for coins in a social network, and whether each was deleted.</summary>
public class FBCoinsSyncNamespace : SyncDataPlayerNamespace
{
    private static FBCoinsSyncNamespace? inst;

    public SyncDictData fbCoinRequests = new();

    public static FBCoinsSyncNamespace Inst => Loaded(ref inst);

    public void UpdateFBRequestId(string requestId, bool flag)
    {
        // A known id has its flag overwritten in place, so repeated reports leave one entry; the
        // flush covers both branches.
        if (fbCoinRequests[requestId] is SyncPrimitiveData<bool> known)
            known.Data = flag;
        else
            fbCoinRequests.Add(requestId, new SyncPrimitiveData<bool>(flag));
        Flush();
    }

    /// <summary>
    /// Picks the ids whose stored flag is false and sorts them by ordinal value, so the order
    /// depends on neither the dictionary nor the culture.
    /// </summary>
    public string[] GetUnDeletedFbRequestIds() =>
        [.. fbCoinRequests.Keys.Where(id => fbCoinRequests[id] is SyncPrimitiveData<bool> { Data: false }).Order(StringComparer.Ordinal)];

    public bool DoesSyncDataContainRequestId(string reqId) => fbCoinRequests.Contains(reqId);
}
