public enum SeasonalEventMilestoneDifficulty
{
    FREE = 0,
    EASY = 1,
    NORMAL = 2,
    HARD = 3,
    EXTREME = 4,
}

public interface ISeasonalEventMilestoneConfig
{
    string Id { get; }

    string RewardId { get; }

    SeasonalEventMilestoneDifficulty Difficulty { get; }

    int PointsRequired { get; }

    bool IsUnlocked();

    TimeSpan GetTimeUntilUnlocked();
}

/// <summary>A reward on the way through an event. Those of one event follow each other as they stand in the table.</summary>
[Serializable]
public class SeasonalEventMilestoneConfig : ISeasonalEventMilestoneConfig
{
    public string id = "";
    public string trackId = "";

    /// <summary>Without "rw_", or a prize match.</summary>
    public string rewardId = "";
    public string unlockTimePST = "";

    /// <summary>Counted from the milestone before.</summary>
    public int pointsRequired;
    public SeasonalEventMilestoneDifficulty difficulty;

    [NotStored]
    public bool _parsedDates;

    [NotStored]
    public DateTime _unlockTimeUTC;

    public string Id => id;

    public string RewardId => rewardId;

    public SeasonalEventMilestoneDifficulty Difficulty => difficulty;

    public int PointsRequired => pointsRequired;

    private DateTime UnlockTime
    {
        get
        {
            if (_parsedDates)
                return _unlockTimeUTC;
            _parsedDates = true;
            if (unlockTimePST.Length > 0)
                return _unlockTimeUTC = TimeUtils.GetDateTimeFromString(unlockTimePST, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min);
            HOKU.Error("Missing unlock time for seasonal event milestone {info1}", HOKU.Topic.SEASONAL_EVENT, id);
            return _unlockTimeUTC = DateTime.MaxValue;
        }
    }

    public bool IsUnlocked() => CurrentTime.Now() > UnlockTime;

    public TimeSpan GetTimeUntilUnlocked() => UnlockTime - CurrentTime.Now();

    public SeasonalEventMilestoneConfig Clone() => (SeasonalEventMilestoneConfig)MemberwiseClone();
}
