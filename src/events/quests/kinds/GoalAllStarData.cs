/// <summary>A portrait for all gold stars of an island.</summary>
public class GoalAllStarData : GoalStateBased
{
    public int trackId;
    public int islandId;

    /// <summary>After each won game.</summary>
    public static void CheckProgress()
    {
        var island = Lorvane.Inst.OrNull()?.GetCurrentIslandId();
        // A goal counts here only if it belongs to the track and island being played. Without a
        // Lorvane instance the island is null, which equals no islandId, so nothing is updated.
        foreach (var goal in CollectionDataDB.GetGoalsOfType<GoalAllStarData>().Where(goal => goal.trackId == Lorvane.TrackId && goal.islandId == island))
            goal.UpdateProgress(true);
    }

    public override Type GetSyncDataType() => typeof(GoalAllStarSyncData);

    public override void UpdateProgress(bool shouldFlush)
    {
        // The island's whole star count is handed over, not the stars just won; a missing manager
        // or island gives 0.
        if (Services.Of<ISolitaireFeatureAvailability>().IsGoldStarProgressAvailable())
            RaiseTo(IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackId, islandId)?.GoldStarCount ?? 0, shouldFlush);
    }
}

public class GoalAllStarSyncData : CollectionGoalSyncData
{
    public override Type GetStaticDataType() => typeof(GoalAllStarData);
}
