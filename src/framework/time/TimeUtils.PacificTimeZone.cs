public static partial class TimeUtils
{
    /// <summary>US Pacific time by fixed rules, whatever time zones the machine knows.</summary>
    public sealed class PacificTimeZone
    {
        public const string StandardName = "Pacific Standard Time";

        private static readonly TimeSpan StandardOffset = TimeSpan.FromHours(-8);
        private static readonly TimeSpan Delta = TimeSpan.FromHours(1);

        /// <exception cref="ArgumentOutOfRangeException">The result lies beyond what a date can hold.</exception>
        public DateTime ToUniversalTime(DateTime pacificTime)
        {
            // The hour that the clocks skip in March is still standard time, and the one that they repeat in November is so already.
            var isDaylight = IsBetween(pacificTime, StartOfDaylight(pacificTime.Year) + Delta, EndOfDaylight(pacificTime.Year) - Delta);
            return DateTime.SpecifyKind(pacificTime - (isDaylight ? StandardOffset + Delta : StandardOffset), DateTimeKind.Utc);
        }

        public DateTime ToLocalTime(DateTime universalTime)
        {
            if (universalTime.Ticks < -StandardOffset.Ticks)
                return new DateTime(0, DateTimeKind.Local);
            // The clocks change by standard time in March and an hour earlier by it in November.
            var standard = universalTime + StandardOffset;
            var isDaylight = IsBetween(standard, StartOfDaylight(standard.Year), EndOfDaylight(standard.Year) - Delta);
            return DateTime.SpecifyKind(isDaylight ? standard + Delta : standard, DateTimeKind.Local);
        }

        private static bool IsBetween(DateTime time, DateTime start, DateTime end) => time.Ticks >= start.Ticks && time.Ticks < end.Ticks;

        /// <summary>02:00 on the second Sunday of March.</summary>
        private static DateTime StartOfDaylight(int year) => Sunday(year, 3, 2);

        /// <summary>02:00 on the first Sunday of November.</summary>
        private static DateTime EndOfDaylight(int year) => Sunday(year, 11, 1);

        private static DateTime Sunday(int year, int month, int which)
        {
            var first = new DateTime(year, month, 1, 2, 0, 0);
            var weekday = (int)first.DayOfWeek;
            return first.AddDays(7 * which - (weekday == 0 ? 7 : weekday));
        }
    }
}
