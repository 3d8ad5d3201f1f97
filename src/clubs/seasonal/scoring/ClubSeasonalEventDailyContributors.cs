/// <summary>
/// Divides a season into periods of HoursPerDailyContribution hours, counted from the season's
/// start, and holds the contributors last received. The time queries all go through StartOf, which
/// gives a period's start or, one period later, its end. It answers null without a season or for a
/// time before the start, and the time-left queries turn that null into zero.
/// </summary>
public interface IClubSeasonalEventDailyContributors
{
    void UpdateDailyContributorsFromServer(List<string>? contributorsFromServer);

    /// <summary>Who has played for the club today.</summary>
    List<string> DailyContributorTuids { get; }

    TimeSpan GetTimeLeftThisPeriod(IClubSeasonalEventSeason? curSeason);

    /// <param name="timeOfPeriod">Zero comes back once the period of that time is over.</param>
    TimeSpan GetTimeLeftThisPeriod(IClubSeasonalEventSeason? curSeason, DateTime timeOfPeriod);

    DateTime? GetStartTimeOfThisPeriod(IClubSeasonalEventSeason? curSeason);

    DateTime? GetEndTimeOfThisPeriod(IClubSeasonalEventSeason? curSeason, DateTime? timeOfPeriod);
}

/// <summary>A season's days begin at the hour at which it began.</summary>
public sealed class ClubSeasonalEventDailyContributors(ICurrentTimeService curTime) : IClubSeasonalEventDailyContributors
{
    public List<string> DailyContributorTuids { get; private set; } = [];

    /// <summary>
    /// Replaces the whole list with a new copy, so a later change to the caller's list doesn't show
    /// here. Null empties it.
    /// </summary>
    public void UpdateDailyContributorsFromServer(List<string>? contributorsFromServer) => DailyContributorTuids = [.. contributorsFromServer ?? []];

    public TimeSpan GetTimeLeftThisPeriod(IClubSeasonalEventSeason? curSeason) => GetTimeLeftThisPeriod(curSeason, curTime.Now);

    public TimeSpan GetTimeLeftThisPeriod(IClubSeasonalEventSeason? curSeason, DateTime timeOfPeriod) =>
        GetEndTimeOfThisPeriod(curSeason, timeOfPeriod) is { } end && end > curTime.Now ? end - curTime.Now : TimeSpan.Zero;

    public DateTime? GetStartTimeOfThisPeriod(IClubSeasonalEventSeason? curSeason) => StartOf(curSeason, curTime.Now, 0);

    public DateTime? GetEndTimeOfThisPeriod(IClubSeasonalEventSeason? curSeason, DateTime? timeOfPeriod) =>
        StartOf(curSeason, timeOfPeriod ?? curTime.Now, 1);

    private static DateTime? StartOf(IClubSeasonalEventSeason? season, DateTime time, int periodsLater)
    {
        if (season == null || season.StartTimeUTC > time)
            return null;
        var length = TimeSpan.FromHours(season.HoursPerDailyContribution).Ticks;
        // Whole division drops the period that has only begun. With 24-hour periods, a time 50
        // hours after the start gives 2: the period starts at hour 48 and, with periodsLater 1,
        // ends at hour 72.
        var past = (time - season.StartTimeUTC).Ticks / length;
        return season.StartTimeUTC.AddTicks((past + periodsLater) * length);
    }
}
