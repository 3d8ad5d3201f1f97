using System.Collections;
using System.Globalization;

public static partial class TimeUtils
{
    public const string DAYS_LEFT_LABEL = "days_left";
    public const string DAY_LEFT_LABEL = "day_left";

    private static readonly string[] Months =
    [
        "january", "february", "march", "april", "may", "june", "july", "august", "september", "october", "november", "december",
    ];

    public class TimeFormatOptions
    {
        public int maxTimeSections = 4;
        public DisplayMode mode = DisplayMode.Sections;

        /// <summary>When a duration is told by its largest unit alone, as "3h"; otherwise it reads "1d 2:03:04".</summary>
        public enum DisplayMode
        {
            Simple,
            SimpleAbove1Day,
            SimpleAbove1Hour,
            SimpleDaysLeft,
            Sections,
        }
    }

    /// <summary>A short countdown text, which stands still at the end.</summary>
    public static string GetTimeString(TimeSpan time, TimeFormatOptions? options = null)
    {
        time = time < TimeSpan.Zero ? TimeSpan.Zero : time;
        options ??= new TimeFormatOptions();
        var isSimple = options.mode switch
        {
            TimeFormatOptions.DisplayMode.Simple => true,
            TimeFormatOptions.DisplayMode.SimpleAbove1Day or TimeFormatOptions.DisplayMode.SimpleDaysLeft => time.Days > 0,
            TimeFormatOptions.DisplayMode.SimpleAbove1Hour => time.Hours > 0,
            _ => false,
        };
        return isSimple
            ? LargestUnit(time, options.mode == TimeFormatOptions.DisplayMode.SimpleDaysLeft)
            : Sections(time, options.maxTimeSections);
    }

    /// <summary>The two largest units in words of the player's language.</summary>
    public static string GetTimeString_V2_Localized(TimeSpan ts, bool forceSeconds = false)
    {
        var (key, first, second) = ts switch
        {
            { Days: >= 1, Hours: > 0 } => ("day_and_hour", ts.Days, ts.Hours),
            { Days: >= 1, Minutes: < 1 } => ("xdays", ts.Days, 0),
            { Days: >= 1 } => ("day_and_minute", ts.Days, ts.Minutes),
            { Hours: < 1, Minutes: < 1 } => ("xseconds", Math.Max(0, ts.Seconds), 0),
            { Hours: < 1, Seconds: > 0 } when forceSeconds => ("minutes_and_seconds", ts.Minutes, ts.Seconds),
            { Hours: < 1 } => ("xminutes", ts.Minutes, 0),
            { Minutes: > 0 } => ("hour_and_minute", ts.Hours, ts.Minutes),
            _ => ("xhours", ts.Hours, 0),
        };
        return string.Format(CultureInfo.InvariantCulture, Text.Inst.TranslateIfContains(key, [Number(first), Number(second)]));
    }

    /// <summary>The pennant of a button has room for the days, or else the hours; or for the word that says it is over, given as its key.</summary>
    public static string ForPennant(string time) => Text.Inst.TranslateIfContains(time).Split(' ')[0];

    public static string GetAbbreviatedMonthYear(DateTime dateTime)
    {
        var formats = (DateTimeFormatInfo)English.DateTimeFormat.Clone();
        string[] names = [.. Months.Select(static month => Text.Inst.TranslateIfContains($"3_letter_abbr_{month}")), ""];
        formats.AbbreviatedMonthNames = names;
        formats.AbbreviatedMonthGenitiveNames = names;
        return dateTime.ToString("MMM yyyy", formats);
    }

    /// <summary>Day, month and year in digits, in the order of the player's language.</summary>
    public static string ShortDate(DateTime day) => day.ToString(Text.Inst.TranslateWithFallback("short_date", "d"), CultureInfo.InvariantCulture);

    /// <summary>Counts from one duration to another in whole minutes, each frame for so many seconds; the last call gives the end exactly.</summary>
    public static void CountTimeUp(TimeSpan startTime, TimeSpan endTime, float duartion, Action<TimeSpan> handle)
    {
        UpdateMgr.Inst.StartSequence(Count());

        IEnumerator Count()
        {
            for (var timer = 0f; timer < duartion; timer += RealTime.DeltaTime)
            {
                var minutes = startTime.TotalMinutes + timer / duartion * (endTime.TotalMinutes - startTime.TotalMinutes);
                handle(TimeSpan.FromMinutes(Math.Truncate(minutes)));
                yield return null;
            }
            handle(endTime);
        }
    }

    private static string LargestUnit(TimeSpan time, bool daysLeft)
    {
        if (time.Days > 0 && daysLeft)
            return Fill(Text.Inst.TranslateIfContains(time.Days > 1 ? DAYS_LEFT_LABEL : DAY_LEFT_LABEL), time.Days);
        var (number, many, one, letter) = time switch
        {
            { Days: > 0 } => (time.Days, "xdays", "1day", 'd'),
            { Hours: > 0 } => (time.Hours, "xhours", "1hour", 'h'),
            { Minutes: > 0 } => (time.Minutes, "xminutes", "1minute", 'm'),
            _ => (time.Seconds, "xseconds", "1second", 's'),
        };
        if (number < 1)
            return Text.Inst.TranslateWithFallback("now", "now");
        return number > 1
            ? Fill(Text.Inst.TranslateWithFallback(many, "{0}" + letter), number)
            : Text.Inst.TranslateWithFallback(one, "1" + letter);
    }

    private static string Fill(string text, int number) => text.Replace("{0}", Number(number));

    /// <summary>Days, hours, minutes and seconds; with fewer sections, the largest that is left takes up those above it.</summary>
    private static string Sections(TimeSpan time, int count)
    {
        if (count <= 0)
            return "";
        if (count == 1)
            return Padded((long)time.TotalSeconds);
        if (count == 2)
            return $"{Number((long)time.TotalMinutes)}:{Padded(time.Seconds)}";
        var text = "";
        var hours = (long)time.TotalHours;
        if (count > 3)
        {
            hours = time.Hours;
            if (time.Days > 0)
                text = $"{Number(time.Days)}{Text.Inst.TranslateWithFallback("daysuffix", "d")} ";
        }
        // Behind days, "7:09" would read as hours.
        text += hours >= 1 || text != "" ? $"{Number(hours)}:{Padded(time.Minutes)}" : Number(time.Minutes);
        return $"{text}:{Padded(time.Seconds)}";
    }

    private static string Number(long number) => number.ToString(CultureInfo.InvariantCulture);

    private static string Padded(long number) => number.ToString("00", CultureInfo.InvariantCulture);
}
