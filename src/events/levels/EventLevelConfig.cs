/// <summary>How many levels a hunt marks, and where.</summary>
public class EventLevelConfig : DataAsset
{
    public int maxEventLevels = 5;
    public int minLevelToUnlock = 15;
    public int maxNodesPerLevel = 2;
    public float chanceToChooseLatestLevel = 0.5f;
    public BlacklistedEventLevel[] blackListedLevels = [];
    public int[] eventTrackIds = [];

    public static EventLevelConfig? Inst => LorvaneGlobals.Inst?.eventLevelConfig;

    public bool IsBlackListed(EventLevelLocation level) =>
        Array.Exists(blackListedLevels, listed => listed.trackId == level.TrackId && listed.levelId == level.LevelId);
}

[Serializable]
public sealed class BlacklistedEventLevel(int trackId, int levelId)
{
    public int trackId = trackId;
    public int levelId = levelId;

    public BlacklistedEventLevel() : this(0, 0)
    {
    }
}

public sealed class EventLevelConfigWrapper : LiveOpsScriptableObjectConfigWrapper<EventLevelConfig>, IEventLevelConfig
{
    protected override EventLevelConfig? GlobalConfigObject => EventLevelConfig.Inst;

    public EventLevelConfig Values => GlobalConfigObject ?? new EventLevelConfig();

    /// <summary>Only while a hunt runs that is not finished yet.</summary>
    public bool IsFeatureEnabled() => IsLoaded(true) && GoalSyncNamespace.Inst.GetActiveScavengerHuntSpecialEventGoal() != null
        && Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= Values.minLevelToUnlock;
}
