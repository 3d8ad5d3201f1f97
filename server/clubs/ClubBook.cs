using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// All clubs. Those that no player knows from inside are as they always were, and what their people have done follows from the date; the others live on
/// from look to look.
/// </summary>
internal sealed class ClubBook
{
    /// <summary>A club's own letters belong to this and its id.</summary>
    public const string InboxPrefix = "club_";

    private static readonly DateTimeOffset LastMoves = new(2026, 10, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly Lazy<Customs> customs;
    private readonly Lazy<ClubNotices> notices;

    private ClubBook(BackendOptions options)
    {
        customs = new(() => new Customs(options.ConfigurationFolder, options.TablesFolder, options.Time.LocalTimeZone));
        notices = new(() => new ClubNotices(options.ConfigurationFolder));
    }

    public Customs Customs => customs.Value;

    public static ClubBook Of(Backend backend) => backend.Common(() => new ClubBook(backend.Options));

    public static ClubRecord? Find(Store store, string id) =>
        store.One<string>($"select record from club_record where id = {id}") is { } record ? new ClubRecord(JsonNode.Parse(record)!.AsObject())
            : ClubRecord.Original(id);

    public static void Keep(Store store, ClubRecord club) => store.Run($"insert or replace into club_record values ({club.Id}, {Reply.Write(club.Fields)})");

    /// <summary>The club in which a player or one of the people is; null for none.</summary>
    public static ClubRecord? OfMember(Store store, string who)
    {
        if (store.One<string>($"select club from club_member where id = {who} order by since desc") is { } club) return Find(store, club);
        return People.Get(who)?.Club is { } number && ClubRecord.Original(number) is var home && !IsKnownInside(store, home.Id) ? Find(store, home.Id) : null;
    }

    /// <summary>Who has always been in a club, but for those who have moved to one that a player knows.</summary>
    public static List<Member> Residents(Store store, ClubRecord club)
    {
        if (club.Number is not { } number) return [];
        var moved = store.All($"select id from club_member", static row => row.GetString(0)).ToHashSet();
        return [.. People.OfClub(number).Where(one => !moved.Contains(one.Id)).Select(one => new Member(one.Id)
        {
            Since = one.Id == club.Owner ? club.Founded : club.Founded + (LastMoves - club.Founded) * Dice.Roll("came", one.Number),
        })];
    }

    /// <summary>Everybody's clubs, as they are found by searching.</summary>
    public static IEnumerable<ClubRecord> All(Store store)
    {
        var changed = store.All($"select record from club_record", static row => new ClubRecord(JsonNode.Parse(row.GetString(0))!.AsObject()))
            .ToDictionary(static one => one.Id);
        return Enumerable.Range(0, People.Clubs).Select(ClubRecord.Original).Where(one => !changed.ContainsKey(one.Id)).Concat(changed.Values);
    }

    /// <summary>Looks into a club that a player knows from inside, or will from now on, and does something there.</summary>
    public T Visit<T>(Call call, ClubRecord record, Func<Club, T> work)
    {
        var club = new Club(call.Store, customs.Value, record, WorldClock.Now(call));
        var result = work(club);
        club.Save();
        return result;
    }

    /// <summary>Lets a player do something in his own club. Who speaks for others, or of a club that isn't his, is refused.</summary>
    /// <param name="refusal">Where a request has another form for it than most.</param>
    public Reply AsMember(Call call, string player, string clubId, Func<Club, Member, Reply> work, Reply? refusal = null) =>
        call.IsFrom(player) && OfMember(call.Store, player) is { } record && record.Id == clubId
            ? Visit(call, record, club => work(club, club.Find(player)!)) : refusal ?? Reply.Refusal("auth failure");

    /// <summary>The player who asks moves into a club. Nobody is in two.</summary>
    public JsonObject Enter(Call call, ClubRecord club)
    {
        if (OfMember(call.Store, call.Caller) is { } home) Leave(call, home);
        ClubInvitations.Use(call.Store, call.Caller, club.Id);
        return Visit(call, club, inside =>
        {
            inside.Welcome(call.Caller);
            return Tell(call, club, inside.Members.Count);
        });
    }

    public JsonObject Leave(Call call, ClubRecord club) => Visit(call, club, inside =>
    {
        if (inside.Find(call.Caller) is { } who) inside.Part(who);
        return Tell(call, club, inside.Members.Count);
    });

    public IReadOnlyList<Member> MembersOf(Call call, ClubRecord club)
    {
        if (IsKnownInside(call.Store, club.Id)) return Visit(call, club, static one => one.Members);
        var (now, residents) = (WorldClock.Now(call), Residents(call.Store, club));
        foreach (var one in residents) Perks.Recall(one, now);
        return residents;
    }

    /// <summary>A club as it travels.</summary>
    public JsonObject Tell(Call call, ClubRecord club, int members)
    {
        var told = club.Fields.DeepClone().AsObject();
        told["memberCount"] = members;
        told["adminBulletins"] = notices.Value.For(club, WorldClock.Now(call), call.Request.Header("X-VEXO-LangId"));
        told["clubBulletins"] = new JsonArray([.. club.Notes.Select(one => (JsonNode)ReadNote(call, one))]);
        return told;
    }

    /// <summary>A leader's note as the caller sees it.</summary>
    public JsonObject ReadNote(Call call, JsonObject note) => notices.Value.Read(note, call.Request.Header("X-VEXO-LangId"));

    public JsonObject Tell(Call call, ClubRecord club) =>
        Tell(call, club, IsKnownInside(call.Store, club.Id) ? Visit(call, club, static one => one.Members.Count) : Residents(call.Store, club).Count);

    public JsonObject TellPerks(Call call, ClubRecord club)
    {
        if (IsKnownInside(call.Store, club.Id)) return Visit(call, club, inside => PerkDocument.Tell(inside, call.Caller));
        var now = WorldClock.Now(call);
        var (week, points) = (PerkWeek.At(now), MembersOf(call, club).Sum(static one => (long)one.Points));
        return PerkDocument.Tell(club, customs.Value, week, now, points, ClubLeague.GroupOf(call.Store, club, week, points));
    }

    /// <summary>As they were at the last look.</summary>
    public static int CountMembers(Store store, ClubRecord club) =>
        IsKnownInside(store, club.Id) ? (int)store.One<long>($"select count(*) from club_member where club = {club.Id}") : People.OfClub(club.Number).Count();

    private static bool IsKnownInside(Store store, string id) => store.One<long>($"select 1 from club where id = {id}") == 1;
}
