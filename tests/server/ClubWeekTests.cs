using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>
/// The first week of a new member who looks in twice a day, plays ten games and writes now and then: <c>./test week</c> leaves what he reads in
/// <c>artifacts/week.md</c>. <c>WEEK_CLUB</c> names another club; without a number it's one of his own.
/// </summary>
public sealed class ClubWeekTests
{
    private const int Looks = 14, MostAtOnce = 12;

    private static readonly string[] Days = ["Sonntag", "Montag", "Dienstag", "Mittwoch", "Donnerstag", "Freitag", "Samstag"];

    private static readonly DateTimeOffset Start = Week.Of(new DateTimeOffset(2027, 1, 6, 0, 0, 0, TimeSpan.Zero)).At(DayOfWeek.Monday, 11.5);

    /// <summary>By the number of the look.</summary>
    private static readonly Dictionary<int, (string English, string German)> Messages = new()
    {
        [0] = ("Hi everybody!", "Hallo zusammen!"),
        [3] = ("What does the volcano want?", "Was will der Vulkan eigentlich?"),
        [6] = ("Lost five times in a row, that's enough", "Fünfmal verloren, mir reicht's"),
        [8] = ("Does anybody know when the boat sails?", "Weiß jemand, wann das Boot fährt?"),
        [11] = ("Thanks for all the help", "Danke für die ganze Hilfe"),
        [13] = ("Good night!", "Gute Nacht!"),
    };

    [WhenAskedFact]
    public void PrintAWeek()
    {
        using var file = new StreamWriter(Environment.GetEnvironmentVariable("WEEK")!);
        Print(file, "en", "A week in the club", static messages => messages.English);
        Print(file, "de", "Eine Woche im Club", static messages => messages.German);
    }

    private static void Print(StreamWriter file, string language, string title, Func<(string English, string German), string> read)
    {
        using var game = new BackendFixture(Path.Combine(Resources.Folder, "backend"));
        var customs = new Customs(game.Backend.Options.ConfigurationFolder, Path.Combine(Resources.Folder, "data", "tables"), TimeZoneInfo.Utc);
        var number = Environment.GetEnvironmentVariable("WEEK_CLUB") ?? "7";
        var player = (string)game.Post("player/v1", new JsonObject { ["version"] = 1, ["tokenBalance"] = 0, ["playerName"] = "Robin" })["uuid"]!;
        var founded = ClubRecord.New("club", player, "Our club", Start);
        var seen = 0L;
        file.WriteLine($"# {title}");
        for (var look = 0; look <= Looks; look++)
            game.Backend.Transact(store =>
            {
                var now = Start.AddHours(12 * look).AddMinutes(look % 4 * 11);
                var club = new Club(store, customs, number == "" ? founded : ClubRecord.Original(int.Parse(number)), now);
                file.WriteLine($"\n**{DayOf(club.Now, language)} {club.Now:HH:mm}**\n");
                foreach (var line in club.Chat.Latest.TakeWhile(line => line.Id > seen).Take(MostAtOnce).Reverse()) file.WriteLine(Tell(club, line, language));
                seen = club.Chat.Latest.FirstOrDefault()?.Id ?? 0;
                if (look == 0) club.Welcome(player);
                if (look < Looks) Play(club, club.Find(player)!, Messages.TryGetValue(look, out var messages) ? read(messages) : null);
                club.Save();
                return 0;
            });
        file.WriteLine();
    }

    private static void Play(Club club, Member player, string? message)
    {
        club.Greet(player);
        Perks.Give(club, player, 80 + (int)(80 * club.Roll("points")));
        club.Note(Perks.Played, player.Id, 5);
        Volcano.Feed(club, player, 1);
        if (Digging.StateOf(club) == DiggingState.Qualifying) Digging.Qualify(club, player, 3);
        else if (Digging.ShovelsOf(club, player.Id) > 0) Digging.DigAsPlayer(club, player, (int)(GoldField.Cells * club.Roll("digs")));
        FreeGift.Tap(club, player);
        if (message != null) Talking.Hear(club, player, message);
    }

    private static string Tell(Club club, Chat.Line line, string language)
    {
        var reactions = Talking.ReactionsTo(club, line).CountBy(static one => one.Mood).Select(static one => $" `{one.Key} {one.Value}`");
        var time = $"{DayOf(line.Time, language)[..2]} {line.Time:HH:mm}";
        return $"- {time} **{People.Get(line.Who)?.Name ?? "Robin"}** {club.Chat.Read(line, language, club.NameOf)}{string.Concat(reactions)}";
    }

    private static string DayOf(DateTimeOffset time, string language) => language == "de" ? Days[(int)time.DayOfWeek] : time.DayOfWeek.ToString();

    private sealed class WhenAskedFactAttribute : FactAttribute
    {
        public WhenAskedFactAttribute() => Skip = Environment.GetEnvironmentVariable("WEEK") == null ? "only for ./test week" : null;
    }
}
