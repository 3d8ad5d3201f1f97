/// <summary>Counts the completed levels of an island, or asks for a single one.</summary>
public class PCCompleteLevelsData : GoalStateBased
{
    private const int AllLevels = -1;

    public int trackId;
    public int islandId;
    public int levelId = AllLevels;

    public override string DescriptionText => Describe(levelId);

    private IslandInfo? Island => IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackId, islandId);

    /// <summary>After a level was won for the first time.</summary>
    public static void CheckProgress()
    {
        if (Lorvane.Inst.OrNull() is not { } game)
            return;
        var (island, level) = (game.GetCurrentIslandId(), game.GetCurrentLevelId());
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCCompleteLevelsData>().Where(goal => goal.trackId == Lorvane.TrackId && goal.islandId == island))
            if (level == (goal.levelId == AllLevels ? goal.Island?.endLevelNum : goal.levelId))
                goal.UpdateProgress(true);
    }

    public override Type GetSyncDataType() => typeof(PCCompleteLevelsSyncData);

    public bool IsLevelComplete(int levelIdToCheck) => Lorvane.savedData?.GetOrCreateLevelStatus(trackId, levelIdToCheck).completed == true;

    public override void UpdateProgress(bool shouldFlush)
    {
        if (levelId != AllLevels)
            RaiseTo(IsLevelComplete(levelId) ? 1 : 0, shouldFlush);
        else if (Island is { } island)
            RaiseTo(Enumerable.Range(island.startLevelNum, island.endLevelNum - island.startLevelNum + 1)
                .Count(level => island.IsLevelUnlocked(level) && IsLevelComplete(level)), shouldFlush);
    }
}

public class PCCompleteLevelsSyncData : CollectionGoalSyncData
{
    public override Type GetStaticDataType() => typeof(PCCompleteLevelsData);
}
