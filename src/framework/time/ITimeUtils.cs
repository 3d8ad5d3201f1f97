/// <summary>The date and duration texts of <see cref="TimeUtils"/> as a service.</summary>
public interface ITimeUtils
{
    string GetTimeText(TimeSpan timeSpan);

    /// <summary>Once the time is over, the text of the key stands in its place, if one is given.</summary>
    string GetTimeString(TimeSpan time, string? expiredKey = null, TimeUtils.TimeFormatOptions? options = null);

    string GetTimeString_V2_Localized(TimeSpan ts);

    string GetTimeUntilEndDateString_V2_Localized(DateTime endDate);

    string GetCurrentSystemTimeStringInPacificTime();

    DateTime GetDateTimeFromString(string? timeString, TimeUtils.DefaultTimeZone defaultZone = TimeUtils.DefaultTimeZone.Pacific);

    DateTime GetDateTimeFromString(string? timeString, TimeUtils.DefaultTimeZone defaultZone, TimeUtils.DefaultTime defaultTime);

    DateTime ConvertToPacificTime(DateTime time, TimeUtils.DefaultTimeZone defaultZone = TimeUtils.DefaultTimeZone.UTC,
        TimeUtils.DefaultTime defaultTime = TimeUtils.DefaultTime.Min);

    TimeSpan SubtractTimes(DateTime a, DateTime b);

    DateTime Now { get; }

    DateTime NowUTC { get; }
}
