namespace Server;

/// <summary>What the people of a club did, for 60 days. Whoever speaks, speaks of something in it.</summary>
internal sealed class Diary(Store store, string club, DateTimeOffset now)
{
    private const int Days = 60;

    /// <summary>Nobody asks for older deeds.</summary>
    private const int DaysAtHand = 3;

    private readonly List<Deed> deeds = Read(store, club, now.AddDays(-DaysAtHand));

    /// <summary>The latest first.</summary>
    public IEnumerable<Deed> Latest
    {
        get
        {
            for (var i = deeds.Count - 1; i >= 0; i--) yield return deeds[i];
        }
    }

    public static List<Deed> Read(Store store, string club, DateTimeOffset since) => store.All(
        $"select id, time, kind, who, number, whom from club_deed where club = {club} and time > {since.ToUnixTimeSeconds()} order by id",
        static row => new Deed(row.GetInt64(0), Club.Time(row.GetInt64(1)), row.GetString(2), row.GetString(3), row.GetInt32(4), row.GetString(5)));

    public Deed Write(DateTimeOffset time, string kind, string who, int number, string whom)
    {
        var id = store.One<long>($"""
            insert into club_deed (club, time, kind, who, number, whom) values ({club}, {time.ToUnixTimeSeconds()}, {kind}, {who}, {number}, {whom}) returning id
            """);
        deeds.Add(new Deed(id, time, kind, who, number, whom));
        return deeds[^1];
    }

    public void Forget(DateTimeOffset now) => store.Run($"delete from club_deed where club = {club} and time < {now.AddDays(-Days).ToUnixTimeSeconds()}");
}
