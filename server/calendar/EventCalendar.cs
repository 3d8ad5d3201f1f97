using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// What runs when. From the same dates come the rows of the game's sheets and what the backend itself knows to be running.
/// </summary>
public static class EventCalendar
{
    /// <summary>The sheet of all that changes tables for a while.</summary>
    public const string Changes = "changes";

    private static readonly Dictionary<string, Happening> Kinds = typeof(EventCalendar).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Happening)) && !type.IsAbstract)
        .Select(type => (Happening)Activator.CreateInstance(type)!).OrderBy(one => one.Kind, StringComparer.Ordinal).ToDictionary(one => one.Kind);

    internal static IEnumerable<HubEvent> HubEvents => Kinds.Values.OfType<HubEvent>();

    /// <summary>What of a kind runs now; null for nothing.</summary>
    public static Occasion? Running(string kind, DateTimeOffset now) =>
        Between(Kinds[kind], Week.Of(now), -Kinds[kind].LongestWeeks, 0).LastOrDefault(one => one.IsOn(now));

    /// <summary>By its id; null for one that never was.</summary>
    public static Occasion? Find(string id)
    {
        var kind = id.Length > 6 ? id[..^6] : "";
        return Kinds.TryGetValue(kind, out var happening)
            && DateTime.TryParseExact(id[^6..], "yyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? happening.In(Week.Of(Week.InPacific(day))).FirstOrDefault(one => one.Id == id)
            : null;
    }

    /// <summary>All that ends between two moments.</summary>
    public static IEnumerable<(Happening Happening, Occasion Occasion)> Ending(DateTimeOffset start, DateTimeOffset end) => Kinds.Values.SelectMany(happening =>
        Between(happening, Week.Of(start), -happening.LongestWeeks, (end - start).Days / 7 + 1).Where(one => one.End > start && one.End <= end).Select(one => (happening, one)));

    /// <summary>
    /// A sheet for each kind: this and the next week, and what has ended and still matters. Through a week they stay the same. One more changes tables
    /// for a while. Empty ones come, too: the game puts back only what a sheet wrote that it gets again.
    /// </summary>
    public static JsonObject Sheets(Week week)
    {
        var changes = new JsonArray();
        var sheets = new JsonObject { [Changes] = changes };
        foreach (var (kind, happening) in Kinds)
        {
            var sheet = new Sheet(changes);
            var weeksBack = happening.LongestWeeks + (int)Math.Ceiling(happening.Stays.TotalDays / 7);
            foreach (var one in Between(happening, week, -weeksBack, happening.WeeksAhead))
                if (one.End + happening.Stays > week.At(DayOfWeek.Monday))
                    happening.Tell(one, sheet);
            sheets[kind] = sheet.Rows;
        }
        return sheets;
    }

    private static IEnumerable<Occasion> Between(Happening happening, Week week, int from, int to) =>
        Enumerable.Range(from, to - from + 1).SelectMany(distance => happening.In(week.After(distance)));
}
