/// <summary>What is remembered of each kind of quest.</summary>
public sealed partial class GoalSyncNamespace
{
    public GoalTypeSyncData? GetTypeData(Type type)
    {
        if (!goalTypes.TryGetValue(type.Name, out var stored) || stored is not GoalTypeSyncData kind)
            return null;
        kind.goalType.Data ??= type.Name;
        return kind;
    }

    public GoalTypeSyncData GetOrCreateTypeData(Type type)
    {
        if (GetTypeData(type) is { } known)
            return known;
        var created = new GoalTypeSyncData();
        created.Initialize(type.Name);
        goalTypes[type.Name] = created;
        return created;
    }

    public int GetDifficultyForType(Type type, GoalSlotSyncData slotData, int maxDifficulty)
    {
        var wanted = GetOrCreateTypeData(type).BaseDifficultyLevel + slotData.CurrentDifficultyDelta;
        return wanted < 1 ? 1 : Math.Min(wanted, maxDifficulty);
    }

    /// <summary>The kind that waited longest; of equals the last.</summary>
    public Type? GetGoalTypeToActivate(List<GoalBaseData[]> goals)
    {
        var oldest = CurrentTime.Now();
        GoalTypeSyncData? chosen = null;
        Type? type = null;
        foreach (var kind in goals)
            if (GetOrCreateTypeData(kind[0].GetType()) is var record && record.LastActivation is var last && last <= oldest)
                (oldest, chosen, type) = (last, record, kind[0].GetType());
        if (chosen != null)
        {
            chosen.LastActivation = CurrentTime.Now();
            return type;
        }
        Log.Warning($"having trouble choosing a goal type to activate... goals.Count = {goals.Count}");
        return goals.Count == 0 ? null : goals[Chance.Range(0, goals.Count)][0].GetType();
    }
}
