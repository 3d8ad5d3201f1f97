/// <summary>On which levels the player finds tributes, and when he last did. Times are seconds of the server's clock; 0 means never.</summary>
public class ClubPerksTributeData : SyncDataPlayerNamespace
{
    private static ClubPerksTributeData? inst;

    /// <summary>
    /// A spawn reuses the slots in here from the front and adds more only when they run out.
    /// </summary>
    public SyncListData tributeModels = new();
    public SyncPrimitiveData<long> lastSpawnTime = new();

    /// <summary>When the last tribute was taken from the map.</summary>
    public SyncPrimitiveData<long> lastCompleteTime = new();
    /// <summary>
    /// Apart from lastCompleteTime: this one is set for a collected tribute, not for a level
    /// entered.
    /// </summary>
    public SyncPrimitiveData<long> lastCollectionTime = new();
    /// <summary>
    /// The event of the last spawn; DueReason compares it so that leftovers of another event are
    /// replaced.
    /// </summary>
    public SyncPrimitiveData<string> lastEventId = new();

    public static ClubPerksTributeData Inst => Loaded(ref inst);

    public int SecondsSinceLastSpawn => SecondsSince(lastSpawnTime);

    public int SecondsSinceComplete => SecondsSince(lastCompleteTime);

    public int SecondsSinceLastTributeCollection => SecondsSince(lastCollectionTime);

    /// <summary>
    /// Runs lazily over the live list, so copy it before adding slots. Entries of another type are
    /// passed over.
    /// </summary>
    public IEnumerable<ClubPerksTributeModel> Slots
    {
        get
        {
            var slots = tributeModels.GetIterator();
            for (var i = 0; i < tributeModels.Count; i++)
                if (slots[i] is ClubPerksTributeModel slot)
                    yield return slot;
        }
    }

    public bool IsAvailable() => Slots.Any(static slot => slot.tributeAvailable.Data);

    /// <summary>
    /// Only sets the value; the caller has to call Flush, as the spawn code does after its last
    /// change. SetLastCollectionTimeInSeconds flushes by itself.
    /// </summary>
    public void SetSpawnTimeToNow() => lastSpawnTime.Data = CurrentTime.CurrentSecond;

    public void SetCompleteTimeToNow() => lastCompleteTime.Data = CurrentTime.CurrentSecond;

    public void SetLastCollectionTimeInSeconds()
    {
        lastCollectionTime.Data = CurrentTime.CurrentSecond;
        Flush();
    }

    /// <summary>
    /// Never counts as the longest possible time, so any wait is over. The difference is capped
    /// before the cast because the clock counts in long.
    /// </summary>
    private static int SecondsSince(SyncPrimitiveData<long> time) =>
        time.Data == 0 ? int.MaxValue : (int)Math.Min(CurrentTime.CurrentSecond - time.Corrected(CurrentTime.CurrentSecond), int.MaxValue);
}

/// <summary>A level with a tribute, until somebody enters it.</summary>
public class ClubPerksTributeModel : SyncClassBaseData
{
    public SyncPrimitiveData<bool> tributeAvailable = new();
    public SyncPrimitiveData<int> tributeTrackId = new();
    public SyncPrimitiveData<int> tributeLevelId = new();

    /// <summary>
    /// A taken slot keeps its track and level numbers, so the flag must be tested as well.
    /// </summary>
    public bool IsAt(int trackId, int levelId) => tributeAvailable.Data && tributeTrackId.Data == trackId && tributeLevelId.Data == levelId;
}
