/// <summary>Earn a level's extra star. The level is chosen among those of one island that lack it.</summary>
public abstract class GoalStarData : GoalLevelBased
{
    /// <summary>
    /// The island must be known and have at least one level without the star.
    /// </summary>
    public override bool ActivationCriteriaMet() => base.ActivationCriteriaMet()
        && IslandManager.Inst.OrNull()?.TryGetIslandInfo(minTrack, minIsland) is { } island && LevelsOf(island).Any(LacksStar);

    /// <summary>
    /// Has to run before the record is initialized, because GoalStarSyncData copies reqLevel from
    /// the goal at that moment.
    /// </summary>
    public override void AssignLevelData()
    {
        var island = IslandManager.Inst.OrNull()?.TryGetIslandInfo(reqTrack, reqIsland);
        List<int> open = island == null ? [] : [.. LevelsOf(island).Where(level => island.IsLevelUnlocked(level) && LacksStar(level))];
        // With nothing to choose from, the error is logged and reqLevel keeps its former value.
        if (open.Count == 0)
            HOKU.Error("There should be at least one, otherwise goal should not have been activated for this island", HOKU.Topic.GOAL);
        else
            reqLevel = open[Chance.Range(0, open.Count)];
    }

    /// <summary>
    /// The onboarding title is filled with the record's level, the ordinary one with the target.
    /// </summary>
    public override string GetTitleText() => RecordOf<GoalStarSyncData>() is { } record ? Fill(OnboardingTitle ?? titleStrId, OnboardingTitle == null ? record.level.Data : target) : "";

    public override void GetLatestAvailableLevel(out int trackId, out int levelNum)
    {
        // The record's level is put into the goal before the base method runs, since the goal may
        // hold another one.
        if (RecordOf<GoalStarSyncData>() is { } record)
            TakeLevel(this, record);
        base.GetLatestAvailableLevel(out trackId, out levelNum);
    }

    protected abstract string OnboardingTitleId { get; }

    protected abstract bool HasStar(LevelStatusData status);

    /// <summary>The quest as it is written serves all players, so the level comes from the record.</summary>
    protected static void TakeLevel(GoalStarData goal, GoalStarSyncData record) => goal.reqLevel = record.level.Data;

    private string? OnboardingTitle => LorvaneOnboardingConfig.Inst?.IsQuestForOnboarding(id) == true ? OnboardingTitleId : null;

    /// <summary>
    /// Both ends belong to the island: 21 to 40 gives 20 levels. The lower bound of 0 matters
    /// because Enumerable.Range throws on a negative count.
    /// </summary>
    private static IEnumerable<int> LevelsOf(IslandInfo island) => Enumerable.Range(island.startLevelNum, Math.Max(island.EndLevelNum - island.startLevelNum + 1, 0));

    /// <summary>
    /// A level without a status has not earned the star, so it counts as lacking it.
    /// </summary>
    private bool LacksStar(int level) => PlayfieldDataDB.StatusOf(reqTrack, level) is not { } status || !HasStar(status);
}

public abstract class GoalStarSyncData : GoalTimedSyncData
{
    public SyncPrimitiveData<int> level = new();

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        level.Data = ((GoalDataExclusive)goalData).reqLevel;
    }
}
