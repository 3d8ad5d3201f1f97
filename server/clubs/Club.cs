namespace Server;

/// <summary>
/// A club as its members know it. It lives when somebody looks: all that happened since the last look is worked out then, one thing after the other, and
/// comes out the same however often one looks.
/// </summary>
internal sealed class Club
{
    /// <summary>How many say hello and goodbye.</summary>
    private const double Polite = 0.7;

    /// <summary>Who has done his share talks about it.</summary>
    private static readonly Pastime[] Pastimes = [.. typeof(Pastime).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Pastime)) && !type.IsAbstract)
        .OrderBy(static type => type == typeof(Talking) ? "~" : type.Name, StringComparer.Ordinal)
        .Select(static type => (Pastime)Activator.CreateInstance(type)!)];

    private const string Flagged = "flagged ";

    /// <summary>Points of players that haven't been counted yet.</summary>
    public const string Brought = "brought by ";

    /// <summary>Who stays away for so long is on the list of those who will lose their place, and then has lost it.</summary>
    public static readonly TimeSpan LapseWarning = TimeSpan.FromDays(23), TooLongAway = TimeSpan.FromDays(30);

    private static readonly TimeSpan LongAway = TimeSpan.FromDays(3);

    /// <summary>What newcomers find in a club has happened in such a time.</summary>
    private static readonly TimeSpan Past = TimeSpan.FromDays(7);

    /// <summary>A club that nobody has seen for longer lives through no more than this. A clock that was years behind would take minutes.</summary>
    private static readonly TimeSpan LongestLife = TimeSpan.FromDays(60);

    private readonly Store store;
    private readonly ClubRecord record;

    /// <summary>What the pastimes remember.</summary>
    private readonly Dictionary<string, long> counts = [];

    private readonly Dictionary<string, string> playerNames = [];

    /// <summary>Who comes to play until the moment of the look, the next one last.</summary>
    private readonly List<Visit> visits = [];

    private readonly DateTimeOffset look;
    private readonly long luck;
    private bool isChanged;

    /// <summary>A club that nobody has looked into yet has the people that it always had.</summary>
    public Club(Store store, Customs customs, ClubRecord record, DateTimeOffset now)
    {
        var id = record.Id;
        Customs = customs;
        (this.store, this.record, look, luck) = (store, record, Time(now.ToUnixTimeSeconds()), (long)Dice.Number(id));
        var lastLook = store.One<long>($"select time from club where id = {id}");
        if (lastLook > 0) lastLook = Math.Max(lastLook, (now - LongestLife).ToUnixTimeSeconds());
        IsNew = isChanged = lastLook == 0;
        Now = lastLook > 0 ? Time(lastLook) : record.Number == null ? look : look - Past;
        Members = lastLook > 0
            ? store.All($"select id, since, seen, points, tributes from club_member where club = {id} order by number",
                static row => new Member(row.GetString(0))
                {
                    Since = Time(row.GetInt64(1)), LastSeen = Time(row.GetInt64(2)), Points = row.GetInt32(3), Tributes = row.GetInt32(4),
                })
            : ClubBook.Residents(store, record);
        Promises = store.All($"select time, who, deed from club_promise where club = {id} order by time, who",
            static row => new Promise(Time(row.GetInt64(0)), row.GetString(1), row.GetInt64(2)));
        store.All($"select name, value from club_count where club = {id}", row => counts[row.GetString(0)] = row.GetInt64(1));
        Diary = new Diary(store, id, Now);
        Chat = new Chat(store, id, customs.Voices, Now);
        Live();
        foreach (var player in Members.Where(one => this[Brought + one.Id] > 0))
        {
            Perks.Give(this, player, (int)this[Brought + player.Id]);
            this[Brought + player.Id] = 0;
        }
    }

    public string Id => record.Id;
    public ClubRecord Record => record;
    public Customs Customs { get; }
    public Store Store => store;

    /// <summary>Nobody has looked into it before: what it lives through now is its past.</summary>
    public bool IsNew { get; }

    /// <summary>The moment up to which it lives now.</summary>
    public DateTimeOffset Look => look;

    /// <summary>Until when the club has lived. It knows no smaller parts than seconds.</summary>
    public DateTimeOffset Now { get; private set; }

    public List<Member> Members { get; }

    /// <summary>The next one first.</summary>
    public List<Promise> Promises { get; }

    public Diary Diary { get; }
    public Chat Chat { get; }

    public long this[string count]
    {
        get => counts.GetValueOrDefault(count);
        set
        {
            if (counts.GetValueOrDefault(count) == value) return;
            counts[count] = value;
            isChanged = true;
        }
    }

    public static DateTimeOffset Time(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds);

    public void Save()
    {
        if (!isChanged) return;
        Chat.Forget(Now);
        Diary.Save(Now, Chat.IsAbout);
        ClubBook.Keep(store, record);
        store.Run($"insert or replace into club values ({Id}, {Now.ToUnixTimeSeconds()})");
        store.Run($"delete from club_member where club = {Id}");
        store.Run($"delete from club_promise where club = {Id}");
        foreach (var one in Members)
            store.Run($"""
                insert into club_member (club, id, since, seen, points, tributes)
                    values ({Id}, {one.Id}, {one.Since.ToUnixTimeSeconds()}, {one.LastSeen.ToUnixTimeSeconds()}, {one.Points}, {one.Tributes})
                """);
        foreach (var one in Promises) store.Run($"insert into club_promise values ({Id}, {one.Time.ToUnixTimeSeconds()}, {one.Who}, {one.Deed})");
        foreach (var (name, value) in counts) store.Run($"insert or replace into club_count values ({Id}, {name}, {value})");
        isChanged = false;
    }

    /// <summary>What each has of his own begins anew, also for who has left and may come back.</summary>
    public void Forget(string count)
    {
        foreach (var name in counts.Keys.Where(one => one.StartsWith(count, StringComparison.Ordinal)).ToList()) this[name] = 0;
    }

    public Member? Find(string id) => Members.Find(one => one.Id == id);

    /// <summary>What the members call somebody. First names do where nobody shares them.</summary>
    public string NameOf(string id)
    {
        if (People.Get(id) is not { } person) return PlayerName(id);
        return Members.Exists(one => one.Id != id && (one.Person?.FirstName ?? PlayerName(one.Id)) == person.FirstName) ? person.Name : person.FirstName;
    }

    private string PlayerName(string id)
    {
        if (!playerNames.TryGetValue(id, out var name)) playerNames.Add(id, name = (string?)Players.Find(store, id)?.Record["playerName"] ?? "");
        return name;
    }

    /// <summary>Whether everybody knows who is meant by the name.</summary>
    public bool HasName(string id) =>
        id != "" && (People.Get(id) is not { } person || !Members.Exists(one => one.Id != id && one.Person?.Name == person.Name));

    /// <summary>Somebody joins, the player too, says hello and is greeted.</summary>
    public void Welcome(string id)
    {
        var newcomer = new Member(id) { Since = Now, LastSeen = Now };
        Members.Add(newcomer);
        Foresee([newcomer]);
        var deed = Note(Comings.Joined, id);
        if (newcomer.Person != null && Roll("says hello", newcomer) < Polite) Talking.Speak(this, newcomer, deed);
        Talking.Expect(this, deed, newcomer.Person == null ? 2 : 1);
    }

    /// <summary>The player looks in. After days away somebody notices it, and who was away too long has lost the place.</summary>
    public bool Greet(Member player)
    {
        var away = Now - player.LastSeen;
        if (away > TooLongAway && player.Id != record.Owner)
        {
            Part(player);
            return false;
        }
        if (away > LapseWarning) Flag(player);
        if (Now - player.LastSeen > LongAway) Talking.Expect(this, Note("returned", player.Id), 1);
        // A clock that was behind for once doesn't make him one who was long away.
        if (player.LastSeen < Now) player.LastSeen = Now;
        isChanged = true;
        return true;
    }

    /// <summary>Since when somebody has been on the list of those who will lose their place; null for who isn't.</summary>
    public DateTimeOffset? FlagOf(Member who) => this[Flagged + who.Id] > 0 ? Time(this[Flagged + who.Id]) : null;

    public void Flag(Member who) => this[Flagged + who.Id] = Now.ToUnixTimeSeconds();

    public void Unflag(Member who)
    {
        this[Flagged + who.Id] = 0;
        if (Lapsing.IsAway(this, who)) Lapsing.End(this);
    }

    /// <summary>The place of somebody who has stayed away is free.</summary>
    public void GiveAway(Member who)
    {
        Note(Lapsing.Lapsed, who.Id);
        Members.Remove(who);
        record.Dismiss(who.Id, Members);
    }

    /// <param name="sentBy">The leader who has decided it; null for who goes by himself.</param>
    public void Part(Member who, string? sentBy = null)
    {
        var deed = sentBy == null ? Note(Comings.Left, who.Id) : Note(Comings.Sent, sentBy, 0, who.Id);
        if (sentBy == null && who.Person != null && Roll("says goodbye", who) < Polite) Talking.Speak(this, who, deed);
        Members.Remove(who);
        record.Dismiss(who.Id, Members);
    }

    /// <summary>Somebody is asked to come, and perhaps does.</summary>
    public void Invite(Person guest, string host)
    {
        if (Find(guest.Id) != null || Promises.Exists(one => one.Who == guest.Id)) return;
        var deed = Note(Comings.Invited, host, 0, guest.Id);
        if (guest.Level < ClubRecord.FirstLevel || guest.Answers("comes to " + Id, Now, Comings.Coming) is not { } time) return;
        Promises.Add(new Promise(time < Now + Comings.Soon ? time : Now + Comings.Soon, guest.Id, deed.Id));
        Promises.Sort();
    }

    /// <summary>Somebody does something now.</summary>
    public Deed Note(string kind, string who = "", int number = 0, string whom = "")
    {
        isChanged = true;
        return Diary.Write(Now, kind, who, number, whom);
    }

    /// <summary>Chance that falls the same whenever this moment is worked out.</summary>
    public double Roll(string what, Member? who = null) => Dice.Roll(what, who?.Person?.Number ?? 0, Now.ToUnixTimeSeconds() ^ luck);

    private void Live()
    {
        Foresee(Members);
        while (true)
        {
            Pastime? next = null;
            var time = visits.Count > 0 ? visits[^1].Time : DateTimeOffset.MaxValue;
            foreach (var pastime in Pastimes)
                if (pastime.Due(this) is var due && due < time) (next, time) = (pastime, due);
            if (time > look) break;
            isChanged = true;
            if (time > Now) Now = time;
            if (next != null) next.Happen(this);
            else EndVisit();
        }
        if (look > Now) Now = look;
    }

    private void Foresee(List<Member> people)
    {
        // A visit counts in the second in which it ends.
        var second = TimeSpan.FromSeconds(1);
        foreach (var who in people)
            who.Person?.TellVisits(Now + second, look + second, (end, games) => visits.Add(new Visit(Time(end.ToUnixTimeSeconds()), who, games)));
        visits.Sort(static (one, other) => other.Time.CompareTo(one.Time));
    }

    private void EndVisit()
    {
        var visit = visits[^1];
        visits.RemoveAt(visits.Count - 1);
        if (!Members.Contains(visit.Who) || Lapsing.IsAway(this, visit.Who)) return;
        foreach (var pastime in Pastimes) pastime.Share(this, visit.Who, visit.Games);
        visit.Who.LastSeen = Now;
    }

    private sealed record Visit(DateTimeOffset Time, Member Who, int Games);
}
