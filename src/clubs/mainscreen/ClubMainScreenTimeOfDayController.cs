/// <summary>
/// Sorts the player's local time into day, sunset or night, from which the entrance flow picks the
/// home's theme.
/// </summary>
public enum ClubMainScreenTime
{
    Day = 0,
    Sunset = 1,
    Night = 2,
}

public interface IClubMainScreenTimeOfDayController
{
    ClubMainScreenTime GetClubMainScreenTime();
}

/// <summary>The hour by which the club's home has its light, as the player's own clock shows it.</summary>
public class ClubMainScreenTimeOfDayController(ITimeUtils _timeUtils) : IClubMainScreenTimeOfDayController
{
    private const int HOUR_SIX_AM = 6;
    private const int HOUR_FOUR_PM = 16;
    private const int HOUR_NINE_PM = 21;

    /// <summary>
    /// NowUTC must not be of kind Local, or the conversion throws.
    /// </summary>
    public ClubMainScreenTime GetClubMainScreenTime() => TimeOf(TimeZoneInfo.ConvertTimeFromUtc(_timeUtils.NowUTC, TimeUtils.CurrentTimeZone));

    /// <summary>
    /// Only the hour counts: 15:59 is Day, 16:00 Sunset, 21:00 and 5:59 Night.
    /// </summary>
    public static ClubMainScreenTime TimeOf(DateTime localTime) => localTime.Hour switch
    {
        >= HOUR_SIX_AM and < HOUR_FOUR_PM => ClubMainScreenTime.Day,
        >= HOUR_FOUR_PM and < HOUR_NINE_PM => ClubMainScreenTime.Sunset,
        _ => ClubMainScreenTime.Night,
    };
}
