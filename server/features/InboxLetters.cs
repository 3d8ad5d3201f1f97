using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The authored letters, <c>inbox/*.json</c>, and when each is due: at the start, at a level, behind the last island, on a weekday, every few days, or after days away.
/// Their texts are chosen when they are read.
/// </summary>
internal sealed class InboxLetters
{
    private const string OtherwiseIn = "en";

    private readonly Dictionary<string, JsonObject> letters = [];

    public InboxLetters(string? configurationFolder)
    {
        foreach (var (_, content) in ConfigurationFiles.Read(configurationFolder, "inbox"))
            foreach (var (id, letter) in content) letters.Add(id, letter!.AsObject());
    }

    public void SendDue(Call call, string owner)
    {
        var last = call.Store.One<long>($"select time from inbox_visit where owner = {owner}");
        call.Store.Run($"insert or replace into inbox_visit values ({owner}, {call.Now.ToUnixTimeSeconds()})");
        var level = Players.Find(call.Store, owner)?.OpenLevel ?? 1;
        foreach (var (id, letter) in letters)
            foreach (var (occasion, value) in Occasions(letter, call.Now, last, level))
                if (call.Store.Run($"insert or ignore into inbox_letter values ({owner}, {id + occasion})") > 0)
                    Inbox.Send(call, owner, (string)letter["type"]!, letter["data"]!.AsObject(), id, value);
    }

    /// <summary>The letter's data with its texts, which may name a number.</summary>
    public string Write(string id, int value, string data, string language)
    {
        if (!letters.TryGetValue(id, out var letter)) return data;
        var written = JsonNode.Parse(data)!.AsObject();
        foreach (var part in new[] { "title", "message" })
            if (letter[part] is JsonObject texts)
                written[part] = string.Format(CultureInfo.InvariantCulture, (string)(texts[language] ?? texts[OtherwiseIn])!, value);
        return Reply.Write(written);
    }

    /// <summary>Each occasion brings a letter once. It is told by its name, and the letter may speak of its number.</summary>
    private static IEnumerable<(string Occasion, int Value)> Occasions(JsonObject letter, DateTimeOffset now, long lastVisit, int level)
    {
        if (letter["levels"] is JsonArray levels)
            foreach (var reached in levels.Select(static one => (int)one!))
                if (level >= reached) yield return ($" {reached}", reached);
        if ((bool?)letter["behindIslands"] == true && level >= Islands.LevelBehindAll) yield return ($" {Islands.LevelBehindAll}", level);
        if ((int?)letter["everyLevels"] is { } step)
            for (var reached = step; reached <= level; reached += step) yield return ($" {reached}", reached);
        if ((int?)letter["everyDays"] is { } pause && level >= (int)letter["fromLevel"]!) yield return ($" {now.UtcTicks / TimeSpan.TicksPerDay / pause}", 0);
        if ((string?)letter["weekday"] is { } day && now.DayOfWeek.ToString() == day) yield return ($" {now:yyMMdd}", 0);
        if ((int?)letter["daysAway"] is { } days && lastVisit > 0 && now.ToUnixTimeSeconds() - lastVisit >= TimeSpan.FromDays(days).TotalSeconds)
            yield return ($" {now:yyMMdd}", 0);
    }
}
