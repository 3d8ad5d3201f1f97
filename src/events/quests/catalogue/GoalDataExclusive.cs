public interface IGoalDataExclusive : IGoalBaseData
{
    TrackAndLevel GetLatestTrackAndLevelAvailable();

    bool CanGoalBeCompletedInEndOfWorld();

    bool MustJoinClubToProgress(IClubsCachedDataCenter? clubsCachedDataCenter);

    bool MustRefreshTributesToProgress(IClubPerkTributeManager? tributeManager);
}

/// <summary>A quest that may belong to a place: -1 means any.</summary>
public abstract class GoalDataExclusive : GoalBaseData, IGoalDataExclusive
{
    private const int Anywhere = -1;

    /// <summary>What must be open before the quest is offered.</summary>
    public int minIsland = Anywhere;
    public int minLevel = Anywhere;
    public int minTrack = Anywhere;

    /// <summary>Where one has to play for it.</summary>
    public int reqIsland = Anywhere;
    public int reqLevel = Anywhere;
    public int reqTrack = Anywhere;

    public virtual TrackAndLevel GetLatestTrackAndLevelAvailable()
    {
        GetLatestAvailableLevel(out var trackId, out var levelNum);
        return new TrackAndLevel(trackId, levelNum);
    }

    public virtual bool MustJoinClubToProgress(IClubsCachedDataCenter? clubsCachedDataCenter) => false;

    public virtual bool MustRefreshTributesToProgress(IClubPerkTributeManager? tributeManager) => false;

    /// <summary>Where the quest sends the player.</summary>
    public virtual void GetLatestAvailableLevel(out int trackId, out int levelNum)
    {
        (trackId, levelNum) = (reqTrack, reqLevel);
        if (reqLevel == Anywhere && reqIsland != Anywhere)
        {
            levelNum = IslandManager.Inst.OrNull()?.TryGetIslandInfo(reqTrack, reqIsland)?.startLevelNum ?? 1;
        }
        else if (reqLevel == Anywhere)
        {
            var latest = Lorvane.Inst.OrNull()?.GetLatestAvailableTrackAndLevel() ?? new TrackAndLevel();
            (trackId, levelNum) = (latest.trackId, latest.level);
        }
        levelNum = Math.Max(levelNum, 1);
    }

    public virtual bool CanGoalBeCompletedInEndOfWorld() => reqTrack == Anywhere && GetSyncDataType() != typeof(GoalCollectTributeSyncData);

    public override bool ActivationCriteriaMet() => base.ActivationCriteriaMet() && LocActivationCriteriaMet();

    public override bool IncrementCriteriaMet(GoalSyncBaseData? goalSD) => base.IncrementCriteriaMet(goalSD) && LocIncrementCriteriaMet();

    public bool LocActivationCriteriaMet() => TrackUnlocked() && IslandUnlocked() && LevelUnlocked();

    public bool LocIncrementCriteriaMet() => TrackRequirementMet() && IslandRequirementMet() && LevelRequirementMet();

    /// <summary>What every quest asks for, whatever its place.</summary>
    protected bool BaseActivationCriteriaMet() => base.ActivationCriteriaMet();

    private bool TrackUnlocked() => minTrack == Anywhere || PlayfieldDataDB.IsTrackUnlocked(minTrack);

    private bool IslandUnlocked() =>
        minIsland == Anywhere || IslandManager.Inst.OrNull()?.TryGetIslandInfo(minTrack, minIsland) is { IsUnlocked: true };

    private bool LevelUnlocked()
    {
        if (minLevel == Anywhere)
            return true;
        if (IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(minTrack, minLevel, true) is { } island)
            return island.IsLevelUnlocked(minLevel);
        HOKU.Warn($"missing reqIslandInfo in LevelUnlocked() id: {id} minTrack: {minTrack} minLevel: {minLevel}", HOKU.Topic.SYNC_DATA);
        return false;
    }

    private bool TrackRequirementMet() => reqTrack == Anywhere || Lorvane.trackId == reqTrack;

    private bool IslandRequirementMet() => reqIsland == Anywhere || Lorvane.Inst.OrNull()?.GetCurrentIslandId() == reqIsland;

    private bool LevelRequirementMet() => reqLevel == Anywhere || Lorvane.Inst.OrNull()?.GetCurrentLevelId() == reqLevel;
}
