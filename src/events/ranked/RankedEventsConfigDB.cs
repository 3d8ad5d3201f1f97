public interface IRankedEventsConfigDB
{
    IRewardItem? GetRewardForRank(string eventId, int rank);

    string GetRewardIdForRank(string eventId, int rank);
}

/// <summary>Which races there are, and what each place brings.</summary>
public class RankedEventsConfigDB : DataAsset, IRankedEventsConfigDB
{
    private const string RewardPrefix = "rw_";

    public RankedEventCalendarEntryConfig[] rankedEventsCalendar = [];
    public RankedEventsRewardConfig[] rankedEventsRewards = [];

    public static RankedEventsConfigDB? Inst => LorvaneGlobals.Inst?.rankedEventsConfig;

    public RankedEventCalendarEntryConfig? GetEventConfig(string eventId)
    {
        var config = Array.Find(rankedEventsCalendar, one => one.id == eventId);
        if (config == null)
            HOKU.Error("No ranked event config for event {info1}", HOKU.Topic.RANKED_EVENTS, eventId);
        return config;
    }

    public RankedEventsRewardConfig? GetRewardConfigForEvent(string eventId)
    {
        var config = GetEventConfig(eventId) is { } entry ? Array.Find(rankedEventsRewards, one => one.id == entry.rewardId) : null;
        if (config == null)
            HOKU.Error("No ranked event reward config for event {info1}", HOKU.Topic.RANKED_EVENTS, eventId);
        return config;
    }

    public string GetRewardIdForRank(string eventId, int rank) =>
        GetRewardConfigForEvent(eventId) is { } config ? RewardPrefix + config.RewardOf(rank) : "";

    public IRewardItem? GetRewardForRank(string eventId, int rank) =>
        GetRewardIdForRank(eventId, rank) is { Length: > 0 } reward ? RewardCfgDB.Inst.GetSingleReward(reward) : null;
}

[Serializable]
public class RankedEventCalendarEntryConfig
{
    public string id = "";
    public string rewardId = "";
    public bool isDark;
}

/// <summary>Rewards by place, without their prefix.</summary>
[Serializable]
public class RankedEventsRewardConfig
{
    public string id = "";
    public string ranks_1_to_5 = "";
    public string ranks_6_to_20 = "";
    public string ranks_21_to_30 = "";
    public string ranks_31_to_50 = "";
    public string ranks_51_to_65 = "";
    public string ranks_66_to_75 = "";
    public string ranks_76_to_100 = "";

    public string RewardOf(int rank) => rank switch
    {
        <= 5 => ranks_1_to_5,
        <= 20 => ranks_6_to_20,
        <= 30 => ranks_21_to_30,
        <= 50 => ranks_31_to_50,
        <= 65 => ranks_51_to_65,
        <= 75 => ranks_66_to_75,
        _ => ranks_76_to_100,
    };
}
