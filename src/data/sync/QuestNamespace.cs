/// <summary>
/// Stores quest boosts as synchronised values: one end time and one multiplier for all, and a state
/// and multiplier for each slot in two dictionaries under the same slot key. Setters flush after
/// the change, and SetBoostState updates both dictionaries before its single flush.
/// </summary>
public interface IQuestNamespace
{
    string? EndBoostTime { get; set; }

    int BoostMultiplier { get; set; }

    void SetBoostState(string slotId, bool state, int multiplier);

    bool IsBoosted(string slotId);

    int BoostedMultiplier(string slotId);
}

/// <summary>Which quests are boosted, and by how much.</summary>
public sealed class QuestNamespace : SyncDataPlayerNamespace, IQuestNamespace
{
    private static QuestNamespace? inst;

    public SyncPrimitiveData<string> boostEndTime = new();
    public SyncPrimitiveData<int> boostMultiplier = new();
    public SyncDictData boosted = new();
    public SyncDictData boostedMultipliers = new();

    public static IQuestNamespace Inst => Loaded(ref inst);

    public string? EndBoostTime
    {
        get => boostEndTime.Data;
        set
        {
            boostEndTime.Data = value;
            Flush(null);
        }
    }

    public int BoostMultiplier
    {
        get => boostMultiplier.Data;
        set
        {
            boostMultiplier.Data = value;
            Flush(null);
        }
    }

    public void SetBoostState(string slotId, bool state, int multiplier)
    {
        // Skips the flush when nothing changes. Contains is needed because a slot without entries
        // has a multiplier of 1 by default, so a first call with false and 1 could pass for no
        // change and never be stored.
        if (boosted.Contains(slotId) && IsBoosted(slotId) == state && MultiplierOf(slotId) == multiplier)
            return;
        boosted[slotId] = new SyncPrimitiveData<bool>(state);
        boostedMultipliers[slotId] = new SyncPrimitiveData<int>(multiplier);
        Flush(null);
    }

    public bool IsBoosted(string slotId) => boosted[slotId] is SyncPrimitiveData<bool> { Data: true };

    /// <summary>
    /// The stored multiplier counts only while the slot is boosted: with false and 5 stored the
    /// result is 1, with true and 5 it is 5.
    /// </summary>
    public int BoostedMultiplier(string slotId) => IsBoosted(slotId) ? MultiplierOf(slotId) : 1;

    private int MultiplierOf(string slotId) => (boostedMultipliers[slotId] as SyncPrimitiveData<int>)?.Data ?? 1;
}
