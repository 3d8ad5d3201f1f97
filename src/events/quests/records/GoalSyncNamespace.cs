/// <summary>
/// The player's quests: a record of each that was ever offered, the places that hold the running ones, and how hard the next are to be.
/// </summary>
public sealed partial class GoalSyncNamespace : SyncDataPlayerNamespace, IGoalSyncNamespace
{
    private static GoalSyncNamespace? inst;

    public SyncListData goals = new();
    public SyncListData displayIds = new();

    /// <summary>The day of the last reset, on the player's own calendar.</summary>
    public SyncPrimitiveData<int> lastActivateDay = new();
    public SyncPrimitiveData<int> lastActivateMonth = new();
    public SyncPrimitiveData<int> lastActivateYear = new();
    public SyncPrimitiveData<long> lastPlayerClubQuestMaxedTime = new();
    public SyncDictData goalTypes = new();
    public SyncDictData goalSlots = new();
    public SyncListData additionalGoalSlots = new();
    public SyncIntData dailySlotGoalsCompleted = new();

    public event Action<string>? OnSpecialEventGoalActivated;

    public static GoalSyncNamespace Inst => Loaded(ref inst);

    public IEnumerable<GoalSyncBaseData> Goals => EntriesOf<GoalSyncBaseData>(goals);

    public int SecondsSincePlayerMaxedClubQuest =>
        lastPlayerClubQuestMaxedTime.Data == 0 ? int.MaxValue : (int)(CurrentTime.CurrentSecond - lastPlayerClubQuestMaxedTime.Data);

    /// <summary>A quest knows its place only while the program runs, so it is told anew.</summary>
    public override void PostDeserilization()
    {
        base.PostDeserilization();
        foreach (var slot in goalSlots.Keys.Select(key => goalSlots[key]).OfType<GoalSlotSyncData>().Concat(AdditionalSlots))
            GetGoalForId(slot.CurrentGoalId)?.SlotId = slot.Id;
    }

    public void SetLastPlayerMaxedClubQuestTimeInSecs()
    {
        lastPlayerClubQuestMaxedTime.Data = CurrentTime.CurrentSecond;
        Flush(null);
    }

    public GoalSyncBaseData? GetGoalForId(string? goalId) => Goals.FirstOrDefault(goal => goal.Id == goalId);

    public IGoalSyncBaseData? GetGoalInterfaceForId(string goalId) => GetGoalForId(goalId);

    public IGoalTimedSyncData? GetGoalTimedSyncDataForId(string goalId) => GetGoalForId(goalId) as GoalTimedSyncData;

    public IGoalBaseData? GetBaseDataForGoal(string goalId) => GoalDataDB.Inst?.GetGoalById(goalId);

    public GoalSyncBaseData? GetFirstGoalContainingSubstring(string substring) =>
        Goals.FirstOrDefault(goal => goal.Id.Contains(substring, StringComparison.OrdinalIgnoreCase));

    public bool HasIncompleteGoalWithSubstring(string substring) => GetFirstGoalContainingSubstring(substring)?.IsComplete() == false;

    public bool IsGoalInvalidOrExpired(GoalSyncBaseData? goal) => goal?.IsActive() != true;

    public bool HasBaseGoalBeenCreated(GoalBaseData goalStaticData) => GetGoalForId(goalStaticData.id) != null;

    public void ClearAllGoals()
    {
        goals = new SyncListData { VObserver = this };
        Flush(null);
    }

    private static IEnumerable<T> EntriesOf<T>(SyncListData list) where T : SyncBaseData => list.dict.Keys.Select(key => list.dict[key]).OfType<T>();
}
