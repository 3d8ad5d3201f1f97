using System.Text.Json.Nodes;

namespace Server;

/// <summary>What hangs on every club's notice board: a welcome, what happens this week, a tip, and a word of its owner. The authored texts are <c>clubs/*.json</c>.</summary>
internal sealed class ClubNotices
{
    private const string Welcome = "welcome", ThisWeek = "week ", Tip = "tip ", Own = "own ", OtherwiseIn = "en";

    /// <summary>So long an owner's word hangs there.</summary>
    private const int WeeksOfOwn = 2;

    private readonly Dictionary<string, JsonObject> texts = [];
    private readonly List<string> tips, own;

    public ClubNotices(string? configurationFolder)
    {
        foreach (var (_, content) in ConfigurationFiles.Read(configurationFolder, "clubs"))
            foreach (var (id, text) in content) texts.Add(id, text!.AsObject());
        (tips, own) = (Named(Tip), Named(Own));

        List<string> Named(string kind) => [.. texts.Keys.Where(one => one.StartsWith(kind, StringComparison.Ordinal))];
    }

    public JsonArray For(ClubRecord club, DateTimeOffset now, string language)
    {
        var week = Week.Of(now);
        var notes = new JsonArray();
        if (texts.Count == 0) return notes;
        foreach (var (id, time) in new[] { (Welcome, Week.Of(club.Founded)), (ThisWeek + week.Letter, week), (tips[week.Monday.DayOfYear / 7 % tips.Count], week) })
            notes.Add(Write(club.Id, id, time, language));
        // Players who own a club write their own.
        if (People.Get(club.Owner) is { } owner) notes.Insert(0, Sign(Write(club.Id, Dice.Pick(own, club.Id, 0, week.Count / WeeksOfOwn), week, language), owner, now));
        return notes;
    }

    private static JsonObject Sign(JsonObject note, Person writer, DateTimeOffset now)
    {
        (note["creationUserId"], note["userName"], note["picId"]) = (writer.Id, writer.Name, writer.Portrait(now));
        return note;
    }

    private JsonObject Write(string club, string id, Week week, string language)
    {
        var text = texts[id];
        return new JsonObject
        {
            ["clubId"] = club, ["bulletinGuid"] = Dice.Id(id, week.Monday.Ticks), ["bulletinTitle"] = In("title"), ["bulletinMessage"] = In("message"),
            ["requiredViewPrivilege"] = 3, ["requiredEditPrivilege"] = 0, ["creationUserId"] = "ADMIN", ["userName"] = "Solitaire Lorvane", ["picId"] = "000_Admin",
            ["creationTime"] = ClubRecord.DateText(week.At(DayOfWeek.Monday, 10)),
        };

        string In(string part) => (string)(text[part]![language] ?? text[part]![OtherwiseIn])!;
    }
}
