/// <summary>The album's collections, and what has to be done for each portrait.</summary>
public class CollectionDataDB : DataAsset
{
    public bool PORTRAIT_COLLECTION_ENABLED;
    /// <summary>
    /// The latest level must be above this number: with 12, level 12 isn't enough and level 13 is.
    /// </summary>
    public int PORTRAIT_COLLECTION_NOTIFY_LEVEL = 12;
    public CollectionData[] collectionsData = [];
    public PCCompleteLevelsData[] completeLevelsGoals = [];
    public GoalAllStarData[] allStarGoals = [];
    public CompositeGoalBaseData[] compositeGoals = [];
    public PCBasicProgressData[] basicProgressGoals = [];
    public PCConditionalGoalData[] conditionalGoals = [];
    public PCDaysInARowData[] daysInARowGoals = [];
    public PCDummyGoalData[] dummyGoals = [];
    public PCSpecialEventGoalData[] specialEventGoals = [];
    public PCClubData[] clubGoals = [];
    public PCChestData[] chestGoals = [];

    /// <summary>
    /// Null as long as the globals or their table are absent, so callers need a null check.
    /// </summary>
    public static CollectionDataDB? Inst => LorvaneGlobals.Inst.OrNull()?.collectionDb;

    private IEnumerable<CollectionData> Available => collectionsData.Where(static one => one.IsAvailable());

    public static bool CheckHasInst_NoCreate() => Inst != null;

    /// <summary>The goals of a kind, for what happens in the game.</summary>
    public static IEnumerable<T> GetGoalsOfType<T>() where T : CollectionGoalBaseData => Inst?.GetAllGoals().OfType<T>() ?? [];

    /// <summary>
    /// Without an island manager or island info the comparison is with null and gives false.
    /// </summary>
    public bool NotifyLevelRequirementMet() =>
        IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum > PORTRAIT_COLLECTION_NOTIFY_LEVEL;

    /// <summary>
    /// Counts only available collections, so the index may differ from the one in collectionsData;
    /// an index out of range gives null.
    /// </summary>
    public CollectionData? GetCollectionData(int index) => Available.ElementAtOrDefault(index);

    /// <summary>
    /// An id that isn't found gives -1, which becomes 0, so the answer for an unknown id is the
    /// same as for the first collection.
    /// </summary>
    public int GetCollectionDataIndex(string? collectionGoalId) => Math.Max(0, Available.ToList().FindIndex(one => one.goalId == collectionGoalId));

    /// <summary>
    /// Searches the whole table, so unlike the index methods it also finds collections that aren't
    /// available.
    /// </summary>
    public CollectionData? GetCollectionDataById(string goalId) => Array.Find(collectionsData, one => one.goalId == goalId);

    public int GetNumAvailableCollections() => Available.Count();

    public CollectionGoalBaseData? GetGoalById(string? id)
    {
        // A null id returns silently; only an id that matches nothing is logged.
        if (id == null)
            return null;
        var found = GetAllGoals().Find(goal => goal.id == id);
        if (found == null)
            HOKU.Warn("unknown goal id: " + id, HOKU.Topic.NONE);
        return found;
    }

    /// <summary>
    /// Builds a new list on each call. A table left out here is invisible to GetGoalById and
    /// GetGoalsOfType, and if two goals share an id, the one that comes first in this order is
    /// found.
    /// </summary>
    public List<CollectionGoalBaseData> GetAllGoals() =>
    [
        .. basicProgressGoals, .. completeLevelsGoals, .. allStarGoals, .. compositeGoals, .. conditionalGoals, .. daysInARowGoals, .. dummyGoals, .. specialEventGoals,
        .. clubGoals, .. chestGoals,
    ];

    /// <summary>Collections come after what they consist of.</summary>
    public List<GoalStateBased> GetStateBasedGoals() => [.. completeLevelsGoals, .. allStarGoals, .. compositeGoals, .. specialEventGoals];
}

public interface ICollectionDataDB
{
    CollectionGoalBaseData? GetGoalById(string id);
}

/// <summary>Serves those who may ask before the tables are there.</summary>
public sealed class CollectionDataDBWrapper : ICollectionDataDB
{
    public CollectionGoalBaseData? GetGoalById(string id)
    {
        if (!CollectionDataDB.CheckHasInst_NoCreate())
            HOKU.Error("CollectionDataDBWrapper accessing too early!", HOKU.Topic.MISC);
        return CollectionDataDB.Inst?.GetGoalById(id);
    }
}
