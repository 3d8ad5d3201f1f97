namespace Server;

/// <summary>What the members of a club have written to each other in a month.</summary>
internal sealed class Chat
{
    private static readonly TimeSpan Memory = TimeSpan.FromDays(30);

    private readonly Store store;
    private readonly string club;
    private readonly List<Line> lines;

    /// <summary>Where each pattern was last used.</summary>
    private readonly Dictionary<string, Line> used = [];

    public Chat(Store store, string club, Voices voices, DateTimeOffset now)
    {
        (this.store, this.club, Voices) = (store, club, voices);
        lines = store.All($"""
            select line.id, line.time, line.who, pattern, text, deed.id, deed.time, kind, deed.who, number, whom
                from club_line line join club_deed deed on deed.id = line.deed
                where line.club = {club} and line.time > {(now - Memory).ToUnixTimeSeconds()} order by line.id
            """, static row => new Line(row.GetInt64(0), Club.Time(row.GetInt64(1)), row.GetString(2), row.GetString(3), row.GetString(4),
                new Deed(row.GetInt64(5), Club.Time(row.GetInt64(6)), row.GetString(7), row.GetString(8), row.GetInt32(9), row.GetString(10))));
        foreach (var line in lines) used[line.Pattern] = line;
    }

    public Voices Voices { get; }

    /// <summary>The latest first.</summary>
    public IEnumerable<Line> Latest
    {
        get
        {
            for (var i = lines.Count - 1; i >= 0; i--) yield return lines[i];
        }
    }

    /// <summary>What was said about a deed.</summary>
    public IEnumerable<Line> About(Deed deed) => Latest.TakeWhile(one => one.Time >= deed.Time).Where(one => one.Deed.Id == deed.Id);

    public bool IsAbout(long deed) => lines.Exists(one => one.Deed.Id == deed);

    /// <summary>What nobody has said for a month.</summary>
    public IEnumerable<Voices.Saying> Fresh(string subject, DateTimeOffset now) =>
        Voices.About(subject).Where(one => !used.TryGetValue(one.Id, out var last) || last.Time < now - Memory);

    public Line Write(DateTimeOffset time, string who, Deed deed, string pattern, string text = "")
    {
        var id = store.One<long>($"""
            insert into club_line (club, time, who, pattern, text, deed)
                values ({club}, {time.ToUnixTimeSeconds()}, {who}, {pattern}, {text}, {deed.Id}) returning id
            """);
        lines.Add(used[pattern] = new Line(id, time, who, pattern, text, deed));
        return lines[^1];
    }

    public void Forget(DateTimeOffset now) => store.Run($"delete from club_line where club = {club} and time < {(now - Memory).ToUnixTimeSeconds()}");

    /// <summary>What a line says to somebody who reads this language.</summary>
    /// <param name="nameOf">What people are called.</param>
    public string Read(Line line, string language, Func<string, string> nameOf)
    {
        if (Voices.Find(line.Pattern) is not { } saying) return line.Text;
        var other = line.Deed.Who == line.Who ? line.Deed.Whom : line.Deed.Who;
        return Temper.Type(People.Get(line.Who)!, saying.Write(language, nameOf(other), line.Deed.Number), line);
    }

    /// <param name="Pattern">What an invented member says, by its name; the player's own words are in <paramref name="Text"/>.</param>
    internal sealed record Line(long Id, DateTimeOffset Time, string Who, string Pattern, string Text, Deed Deed);
}
