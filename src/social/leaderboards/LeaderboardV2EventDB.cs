public partial class LeaderboardV2Event
{
    public string eventGroupId = "";
    public string startTimeStr = "";
    public string endTimeStr = "";
    public int rewardsBoostMultiplier;
}

[NotBuilt]
public partial class LeaderboardV2EventDB : DataAsset
{
    public int leaderboardAvailableLevel;
    public LeaderboardV2Event[] events = [];

    /// <summary>
    /// Null as long as LorvaneGlobals has no instance, so callers must check.
    /// </summary>
    public static LeaderboardV2EventDB? Inst => LorvaneGlobals.Inst?.leaderboardV2EventDB;

    public int LeaderboardAvailableLevel => leaderboardAvailableLevel;

    /// <summary>
    /// Gives the first event with this id, or null if none has it.
    /// </summary>
    public LeaderboardV2Event? GetEventById(string? id) => events.FirstOrDefault(one => one.eventGroupId == id);
}
