/// <summary>Which quest a slot offers next: the kind that waited longest, then the right difficulty, then chance.</summary>
public partial class GoalDataDB
{
    public List<GoalBaseData> GetAllGoals(List<GoalSyncBaseData>? toExclude) => [.. WithoutKindsOf(toExclude).SelectMany(static kind => kind)];

    public GoalBaseData? GetRandomGoal(List<GoalSyncBaseData>? toExclude, GoalSlotSyncData? slotData) =>
        slotData == null ? null : GetGoalForSlot(toExclude, slotData, null);

    public GoalBaseData? GetSpecificGoal(List<GoalSyncBaseData>? toExclude, GoalSlotSyncData? slotData, string goalId) =>
        slotData == null ? null : GetGoalForSlot(toExclude, slotData, goalId);

    public GoalBaseData? GetGoalForSlot(List<GoalSyncBaseData>? toExclude, GoalSlotSyncData slotData, string? goalId)
    {
        if (!string.IsNullOrEmpty(goalId))
            return Placed(GetGoalById(goalId));
        var viable = GetViableGoals(toExclude, slotData);
        return QuestSyncController.GetGoalTypeToActivate(viable, slotData) is { } type ? Pick(viable, slotData, type) : null;
    }

    public GoalBaseData? DebugGetRandomGoalOfType(List<GoalSyncBaseData>? toExclude, GoalSlotSyncData slotData, Type type) =>
        Pick(GetViableGoals(toExclude, slotData), slotData, type);

    public int GetMaxDifficultyForType(Type? type, GoalSlotSyncData slotData) => GetAllGoals(null)
        .Where(goal => goal.GetType() == type && goal.slotId == slotData.Id).Select(static goal => goal.difficulty).DefaultIfEmpty().Max();

    private static GoalBaseData? Pick(List<GoalBaseData[]> viable, GoalSlotSyncData slotData, Type type)
    {
        var ofType = viable.Where(kind => kind[0].GetType() == type).SelectMany(static kind => kind).ToList();
        var highest = ofType.Select(static goal => goal.difficulty).DefaultIfEmpty().Max();
        var wanted = QuestSyncController.GetDifficultyForType(type, slotData, highest);
        return Placed(PickByWeight([.. ofType.Where(goal => goal.difficulty == wanted)]));
    }

    private static GoalBaseData? PickByWeight(List<GoalBaseData> goals)
    {
        var drawn = Chance.Range(0, goals.Sum(static goal => goal.activationWeight));
        return goals.Find(goal => (drawn -= goal.activationWeight) < 0);
    }

    private static GoalBaseData? Placed(GoalBaseData? goal)
    {
        (goal as GoalLevelBased)?.AssignLevelData();
        return goal;
    }

    private List<GoalBaseData[]> WithoutKindsOf(List<GoalSyncBaseData>? toExclude) =>
        [.. GetGoalCollectionByType().Where(kind => kind.Length > 0 && toExclude?.Exists(record => record.GetStaticDataType() == kind[0].GetType()) != true)];

    private List<GoalBaseData[]> GetViableGoals(List<GoalSyncBaseData>? toExclude, GoalSlotSyncData slotData)
    {
        bool? isForAnimals = slotData.Id == GoalSlotKeys.DIPS ? Services.Of<IAnimalSanctuaryManager>().AllowToSpawnSanctuaryQuest(false) : null;
        return [.. WithoutKindsOf(toExclude).Select(kind => Array.FindAll(kind, IsViable)).Where(static kind => kind.Length > 0)];

        bool IsViable(GoalBaseData goal) => (string.IsNullOrEmpty(slotData.Id) || goal.slotId == slotData.Id) && goal.activationWeight > 0
            && (isForAnimals ?? goal.animalSanctuary) == goal.animalSanctuary && goal.ActivationCriteriaMet()
            && GoalSyncNamespace.Inst.GetGoalForId(goal.id)?.IsActive() != true;
    }
}
