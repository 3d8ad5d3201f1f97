public interface ISeasonalEventCalendaryEntryConfig
{
    string TrackId { get; }

    string Id { get; }

    string ConfigId { get; }

    string PointsConfigId { get; }

    string GameModeId { get; }

    TimeSpan GetTimeRemaining();

    bool IsActive();

    bool IsActiveSoon(TimeSpan leewayTicks);
}

/// <summary>The days of one event. Neither its first nor its last moment belongs to it.</summary>
[Serializable]
public class SeasonalEventCalendarEntryConfig : ISeasonalEventCalendaryEntryConfig
{
    public string startTimePST = "";
    public string endTimePST = "";
    public string id = "";

    /// <summary>Its milestones have the same.</summary>
    public string trackId = "";
    public string configId = "";
    public string pointsConfig = "";
    public string gameModeId = "";

    [NotStored]
    public bool _parsedDates;

    [NotStored]
    public DateTime _startTimeUTC;

    [NotStored]
    public DateTime _endTimeUTC;

    public string TrackId => trackId;

    public string Id => id;

    public string ConfigId => configId;

    public string PointsConfigId => pointsConfig;

    public string GameModeId => gameModeId;

    public TimeSpan GetTimeRemaining()
    {
        ParseDates();
        return _endTimeUTC - CurrentTime.Now();
    }

    public bool IsActive()
    {
        ParseDates();
        return CurrentTime.Now() is var now && _startTimeUTC < now && now < _endTimeUTC;
    }

    public bool IsActiveSoon(TimeSpan leewayTicks)
    {
        ParseDates();
        return PredictableFeatureUtils.CheckTime(_startTimeUTC, _endTimeUTC, leewayTicks);
    }

    public SeasonalEventCalendarEntryConfig Clone() => (SeasonalEventCalendarEntryConfig)MemberwiseClone();

    private void ParseDates()
    {
        if (_parsedDates)
            return;
        _startTimeUTC = TimeUtils.GetDateTimeFromString(startTimePST, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min);
        _endTimeUTC = TimeUtils.GetDateTimeFromString(endTimePST, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min);
        _parsedDates = true;
    }
}
