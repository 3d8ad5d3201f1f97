public enum StarRewardsVisualType
{
    NONE = 0,
    SPECIAL_EVENT = 1,
    CLUB_PERKS = 2,
}

public enum EventCardVersion
{
    Version_1 = 1,
    Version_2 = 2,
}

/// <summary>A chest for a number of gold stars, for players in a range of levels.</summary>
[Serializable]
public class StarRewardCfg : IStarRewardCfg
{
    public string starRewardId = "";

    /// <summary>The reward that has to be filled before this one.</summary>
    public string prereqRewardId = "";
    public int targetStarCount;
    public string[] giftBoxIds = [];

    /// <summary>The lowest comes first.</summary>
    public int priorityOrder;
    public int hudButtonVersion;
    public EventCardVersion eventCardVersion;
    public bool showOnProgress;
    public StarRewardsVisualType starRewardsVisualType;
    public int trackId;

    /// <summary>Below 1 there is no range.</summary>
    public int minLevelNum;
    public int maxLevelNum;

    public int TargetStarCount => targetStarCount;

    public EventCardVersion EventCardVersion => eventCardVersion;

    public StarRewardsVisualType StarRewardType => starRewardsVisualType;

    public string GiftBoxId => giftBoxIds is [var first, ..] ? first : "";

    public bool HasPrerequisiteRewardId() => !string.IsNullOrEmpty(prereqRewardId);

    public bool DoesPassTrackLevelRequirement()
    {
        if (minLevelNum < 1)
            return true;
        if (!PlayfieldDataDB.IsMapTrack(trackId))
            return false;
        var level = Services.Of<ILorvaneApp>().GetUnlockedLevel(trackId);
        return level >= minLevelNum && (maxLevelNum < 1 || level <= maxLevelNum);
    }
}
