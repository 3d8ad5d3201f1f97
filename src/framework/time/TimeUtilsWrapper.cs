/*
 * Offers the static TimeUtils and CurrentTime through ITimeUtils, holding no state of its own.
 */
using System.Globalization;

public sealed class TimeUtilsWrapper : ITimeUtils
{
    public DateTime Now => CurrentTime.Now();

    public DateTime NowUTC => CurrentTime.NowUTC();

    public string GetTimeText(TimeSpan timeSpan) => GetTimeString_V2_Localized(timeSpan);

    /// <summary>
    /// The key is used only at zero or below. Without one, TimeUtils raises a negative time to
    /// zero, which reads "0:00" with the default options.
    /// </summary>
    public string GetTimeString(TimeSpan time, string? expiredKey = null, TimeUtils.TimeFormatOptions? options = null) =>
        time > TimeSpan.Zero || string.IsNullOrEmpty(expiredKey)
            ? TimeUtils.GetTimeString(time, options)
            : Text.Inst.TranslateIfContains(expiredKey);

    public string GetTimeString_V2_Localized(TimeSpan ts) => TimeUtils.GetTimeString_V2_Localized(ts);

    /// <summary>
    /// The subtraction ignores the kind of a date, so endDate has to be UTC already. A past end
    /// gives a negative span, which is told as zero seconds.
    /// </summary>
    public string GetTimeUntilEndDateString_V2_Localized(DateTime endDate) => GetTimeString_V2_Localized(endDate - NowUTC);

    /// <summary>
    /// Starts from the machine's clock, not from CurrentTime as NowUTC does. "PT" fits both summer
    /// and winter time.
    /// </summary>
    public string GetCurrentSystemTimeStringInPacificTime() =>
        $"{TimeUtils.ConvertToPacificTime(DateTime.UtcNow).ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture)} PT";

    public DateTime GetDateTimeFromString(string? timeString, TimeUtils.DefaultTimeZone defaultZone = TimeUtils.DefaultTimeZone.Pacific) =>
        TimeUtils.GetDateTimeFromString(timeString, defaultZone);

    public DateTime GetDateTimeFromString(string? timeString, TimeUtils.DefaultTimeZone defaultZone, TimeUtils.DefaultTime defaultTime) =>
        TimeUtils.GetDateTimeFromString(timeString, defaultZone, defaultTime);

    /// <summary>
    /// A time without a kind is taken as UTC here, while the parsing methods take it as Pacific.
    /// </summary>
    public DateTime ConvertToPacificTime(DateTime time, TimeUtils.DefaultTimeZone defaultZone = TimeUtils.DefaultTimeZone.UTC,
        TimeUtils.DefaultTime defaultTime = TimeUtils.DefaultTime.Min) => TimeUtils.ConvertToPacificTime(time, defaultZone, defaultTime);

    public TimeSpan SubtractTimes(DateTime a, DateTime b) => TimeUtils.SubtractTimes(a, b);
}
