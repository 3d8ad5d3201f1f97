/// <summary>What is known before a level begins and is told with its start.</summary>
public class DeferredGameStartAnalyticData
{
    public DataPoint RsbActive { get; } = new("value_varchar2");

    public DataPoint BetupMultiplierAnalytics { get; } = new("value_varchar4");

    public DataPoint BetupV2GamesLeftAnalytics { get; } = new("value_varchar5");

    public DataPoint GoldStars { get; } = new("attr38");

    public DataPoint RedStars { get; } = new("attr39");

    public DataPoint GameMode { get; } = new("attr40");

    public DataPoint TributeState { get; } = new("attr41");

    public DataPoint EventState { get; } = new("attr42");

    public DataPoint ChallengeId { get; } = new("attr43");

    public DataPoint StreakInstanceId { get; } = new("attr44");

    public DataPoint TaskInstanceId { get; } = new("attr45");

    /// <summary>
    /// Clone relies on this list, so a new data point must be added here or copies will lose it.
    /// The sequence is new at each call, but the points in it are the object's own.
    /// </summary>
    public IEnumerable<DataPoint> IterAllDataPoints() =>
    [
        RsbActive, BetupMultiplierAnalytics, BetupV2GamesLeftAnalytics, GoldStars, RedStars, GameMode, TributeState, EventState, ChallengeId,
        StreakInstanceId, TaskInstanceId,
    ];

    public DeferredGameStartAnalyticData Clone()
    {
        var copy = new DeferredGameStartAnalyticData();
        // The points are paired by place, which works because both sides come from the same list
        // in the same order.
        foreach (var (from, to) in IterAllDataPoints().Zip(copy.IterAllDataPoints()))
            if (from.HasValue)
                to.Set(from.Value);
        return copy;
    }

    /// <summary>A text that counts as known once it is set, even to nothing.</summary>
    public class DataPoint(string legacyEventField)
    {
        public string? Value { get; private set; }

        /// <summary>
        /// Needed beside Value, since a null there may mean either unknown or known to be nothing.
        /// </summary>
        public bool HasValue { get; private set; }

        public string LegacyEventField { get; } = legacyEventField;

        public void Set(string? value) => (Value, HasValue) = (value, true);

        public void Clear() => (Value, HasValue) = (null, false);
    }
}
