using System.Text.Json.Nodes;

namespace Server;

/// <summary>What hangs on every club's notice board: a welcome, what happens this week, and a tip. The authored texts are <c>clubs/*.json</c>, as are those of people who own a club.</summary>
internal sealed class ClubNotices
{
    private const string Welcome = "welcome", ThisWeek = "week ", Tip = "tip ", Own = "own ", OtherwiseIn = "en";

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
        return notes;
    }

    /// <summary>A leader's note as it travels. What people have pinned up is read in everybody's own language.</summary>
    public JsonObject Read(JsonObject note, string language)
    {
        var told = note.DeepClone().AsObject();
        if (!told.Remove(ClubRecord.Word, out var word) || own.Count == 0) return told;
        var text = texts[Dice.Pick(own, (string)note["clubId"]!, (long)word!)];
        (told["bulletinTitle"], told["bulletinMessage"]) = (In(text, "title", language), In(text, "message", language));
        return told;
    }

    private static string In(JsonObject text, string part, string language) => (string)(text[part]![language] ?? text[part]![OtherwiseIn])!;

    private JsonObject Write(string club, string id, Week week, string language)
    {
        var text = texts[id];
        return new JsonObject
        {
            ["clubId"] = club, ["bulletinGuid"] = Dice.Id(id, week.Monday.Ticks), ["bulletinTitle"] = In(text, "title", language), ["bulletinMessage"] = In(text, "message", language),
            ["requiredViewPrivilege"] = 3, ["requiredEditPrivilege"] = 0, ["creationUserId"] = "ADMIN", ["userName"] = "Solitaire Lorvane", ["picId"] = "000_Admin",
            ["creationTime"] = ClubRecord.DateText(week.At(DayOfWeek.Monday, 10)),
        };
    }
}
