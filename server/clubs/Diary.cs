namespace Server;

/// <summary>
/// What the people of a club did, for 60 days. Whoever speaks, speaks of something in it. Small things are forgotten sooner, if nobody spoke of them.
/// </summary>
internal sealed class Diary(Store store, string club, DateTimeOffset now)
{
    private const int Days = 60;

    /// <summary>Nobody speaks of older deeds.</summary>
    private const int DaysAtHand = 3;

    /// <summary>Where the last number is kept, for all clubs. Letters name deeds by their numbers, so none is used twice.</summary>
    private const string Numbers = "deeds";

    private static readonly HashSet<string> Small = [Perks.Played, Perks.Lucky, Perks.Unlucky, FreeGift.Tapped, Volcano.Fed, Digging.Began, CoinHelp.Helped];

    private readonly List<Deed> deeds = Read(store, club, now.AddDays(-DaysAtHand));

    /// <summary>So many of them are stored.</summary>
    private int known = -1;

    private long last;

    /// <summary>The latest first.</summary>
    public IEnumerable<Deed> Latest
    {
        get
        {
            for (var i = deeds.Count - 1; i >= 0; i--) yield return deeds[i];
        }
    }

    /// <summary>Also what is older than anybody speaks of.</summary>
    public IEnumerable<Deed> Since(DateTimeOffset time) => Read(store, club, time).Concat(known < 0 ? [] : deeds.Skip(known));

    private static List<Deed> Read(Store store, string club, DateTimeOffset since) => store.All(
        $"select id, time, kind, who, number, whom from club_deed where club = {club} and time > {since.ToUnixTimeSeconds()} order by id",
        static row => new Deed(row.GetInt64(0), Club.Time(row.GetInt64(1)), row.GetString(2), row.GetString(3), row.GetInt32(4), row.GetString(5)));

    public Deed Write(DateTimeOffset time, string kind, string who, int number, string whom)
    {
        if (known < 0)
        {
            known = deeds.Count;
            last = Math.Max(store.One<long>($"select value from club_count where club = '' and name = {Numbers}"), store.One<long>($"select max(id) from club_deed"));
        }
        deeds.Add(new Deed(++last, time, kind, who, number, whom));
        return deeds[^1];
    }

    public void Save(DateTimeOffset now, Func<long, bool> isSpokenOf)
    {
        store.Run($"delete from club_deed where club = {club} and time < {now.AddDays(-Days).ToUnixTimeSeconds()}");
        if (known < 0) return;
        foreach (var deed in deeds.Skip(known))
            if (deed.Time > now.AddDays(-DaysAtHand) || !Small.Contains(deed.Kind) || isSpokenOf(deed.Id))
                store.Run($"insert into club_deed values ({deed.Id}, {club}, {deed.Time.ToUnixTimeSeconds()}, {deed.Kind}, {deed.Who}, {deed.Number}, {deed.Whom})");
        store.Run($"insert or replace into club_count values ('', {Numbers}, {last})");
        known = deeds.Count;
    }
}
