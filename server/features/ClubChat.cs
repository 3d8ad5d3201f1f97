/*
 * Serves the chat of a club to its members and keeps their reactions, read marks and posted ids.
 * ClubBook.AsMember stands before the handlers and hands them the club. The lines themselves
 * belong to the club's Chat, while the tables here refer to them by line id. List merges talk and
 * news into one sequence and cuts a page from it; Post, React and the two ways of marking as read
 * change what a later List tells.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The club's chat: what members say, what has happened, who liked what, and how far somebody has read. Pages come with the newest first. Two messages
/// never have the same time, by which the game puts them in order.
/// </summary>
internal sealed class ClubChat : Feature
{
    /// <summary>
    /// These are the values of msgType. In a request for messages an empty one means both kinds.
    /// </summary>
    private const string Talk = "chat", News = "system";
    private const int LongestMessage = 500, PageSize = 25, LargestPage = 100, MostReactions = 100;

    /// <summary>Nobody reacts to what is older.</summary>
    private static readonly TimeSpan Fresh = TimeSpan.FromDays(3);

    private ClubBook book = null!;
    private PlainWords words = null!;

    /// <summary>
    /// A reaction taken back keeps its row with is_on at 0, so that an older change arriving late
    /// still has ticks to be compared with. club_read holds one mark for each reader, club and
    /// kind, and club_post remembers which line a posted id became.
    /// </summary>
    public override IReadOnlyList<string> Schema =>
    [
        """
        create table club_reaction (line integer, who text, kind text, is_on integer not null, ticks integer not null, time integer not null,
            primary key (line, who, kind)) without rowid;
        create table club_read (owner text, club text, type text, message text not null, time integer not null, primary key (owner, club, type)) without rowid;
        create table club_post (owner text, id text, line integer not null, primary key (owner, id)) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (book, words) = (ClubBook.Of(backend), PlainWords.Of(backend));
        routes.Get("messages", call => book.AsMember(call, call["userId"], call["conversationId"], (club, _) => List(call, club)));
        routes.Post("messages", call => book.AsMember(call, call.Text("userId"), call.Text("conversationId"), (club, _) => Post(call, club)));
        routes.Post("messages/lastread", call =>
            book.AsMember(call, call.Text("userId"), call.Text("conversationId"), (club, _) => MarkRead(call, club, call.Body)));
        routes.Post("messages/v2/lastread", MarkBothRead);
        routes.Post("messages/reactions", call => book.AsMember(call, call.Text("userId"), call.Text("conversationId"), (_, _) => React(call)));
        // Nobody can start such things any more.
        routes.Get("clubs/activities", static _ => new JsonArray());
    }

    private static Reply List(Call call, Club club)
    {
        var type = call["msgType"];
        // Each entry carries a function rather than finished JSON, so only the messages that end
        // up on the page are built.
        var all = new List<Message>();
        if (type != News) all.AddRange(club.Chat.Latest.Select(line => new Message(line.Id.ToString(CultureInfo.InvariantCulture), line.Time,
            () => Tell(call, club, line))));
        // The letter in front keeps the ids of news apart from those of talk, which are plain
        // numbers, so a cursor fits only one entry.
        if (type != Talk) all.AddRange(ClubNews.Of(club).Select(deed => new Message("d" + deed.Id, deed.Time, () => ClubNews.Tell(club, deed))));
        // Only the mixture needs sorting; a single kind stays in the order of its source.
        if (type == "") all.Sort(static (one, other) => other.Time.CompareTo(one.Time));

        var (isLatest, last) = (call["latestOnly"] == "True", call["lastMsgId"]);
        var reply = new JsonObject { ["lastReadMsg"] = LastRead(call, club.Id, type == "" ? Talk : type) };
        if (call["reactions"] == "True") TellReactions(call, club, reply);
        // The cursor is the id of the last message on the page before, so this page starts one
        // past it. An unknown cursor is found at -1, which gives 0, the newest page.
        var start = call["cursorStr"] == "" ? 0 : all.FindIndex(one => one.Id == call["cursorStr"]) + 1;
        // A cursor on the very last message leaves nothing to tell and is refused instead of
        // answered with an empty page.
        if (start > 0 && start >= all.Count) return Reply.Refusal("not found");
        // The index of the last message the game has is also the count of newer ones: at index 3,
        // three are new. It is -1 when that message isn't found or latestOnly isn't asked, and
        // then the page size applies.
        var known = isLatest ? all.FindIndex(one => one.Id == last) : -1;
        // The game paints reactions only when a page holds a message.
        if (known == 0 && reply["oldMessagesWithNewReactions"] is JsonArray { Count: > 0 }) known = 1;
        // Only plain digits above zero count as a limit: "250" gives 100, while "-3" or an empty
        // text gives 25.
        var size = int.TryParse(call["limit"], NumberStyles.None, CultureInfo.InvariantCulture, out var limit) && limit > 0 ? Math.Min(limit, LargestPage)
            : PageSize;
        var page = all.Skip(start).Take(known >= 0 ? known : size).ToList();
        reply["messages"] = new JsonArray([.. page.Select(static one => (JsonNode)one.Tell())]);
        reply["cursorStr"] = page.Count > 0 ? page[^1].Id : "";
        return reply;
    }

    private static JsonObject Tell(Call call, Club club, Chat.Line line)
    {
        var told = Writer(call.Store, club, line.Who);
        // ReactionsTo gives them by time and the lookup keeps its groups in the order they first
        // appear, so orderOfReactions below follows the earliest reaction of each kind.
        var reactions = ReactionsTo(call.Store, club, line).ToLookup(static one => one.Kind, static one => one.Who);
        told["messageId"] = line.Id.ToString(CultureInfo.InvariantCulture);
        var language = call.Request.Header("X-VEXO-LangId");
        told["content"] = club.Chat.Read(line, language, who => club.NameOf(who) is { Length: > 0 } name ? name : GuestIn(language));
        told["lastUpdate"] = TimeText(line.Time, line.Id);
        told["isMVP"] = ClubWeeks.HonourOf(call.Store, club.Id, line.Who, line.Time) != null;
        // The id under which the line was posted, if there is one; other lines get an id made from
        // their number.
        told["clientTmpMsgId"] = call.Store.One<string>($"select id from club_post where line = {line.Id}") ?? Dice.Id("message", line.Id);
        told["reactions"] = new JsonObject(reactions.Select(static kind => KeyValuePair.Create(kind.Key,
            (JsonNode?)new JsonArray([.. kind.Select(static who => (JsonNode)who)]))));
        told["orderOfReactions"] = new JsonArray([.. reactions.Select(static kind => (JsonNode)kind.Key)]);
        return told;
    }

    /// <summary>What the game calls a player who hasn't chosen a name.</summary>
    private static string GuestIn(string? language) => language switch { "de" => "Gast", "fr" => "Invité", "it" => "Ospite", "es" => "Invitado", _ => "Guest" };

    internal static JsonObject Writer(Store store, Club club, string who)
    {
        // What is known of a person goes before a player's record. An id that neither knows gets
        // an empty name and no picture.
        var (person, record) = (People.Get(who), Players.Find(store, who)?.Record);
        return new JsonObject
        {
            ["conversationId"] = club.Id, ["userId"] = who, ["username"] = person?.Name ?? (string?)record?["playerName"] ?? "",
            ["picId"] = person?.Portrait(club.Now) ?? (string?)record?["picId"], ["facebookId"] = (string?)record?["facebookId"],
        };
    }

    /// <summary>In the order in which they came.</summary>
    private static IEnumerable<(string Kind, string Who, DateTimeOffset Time)> ReactionsTo(Store store, Club club, Chat.Line line) =>
        store.All($"select kind, who, time from club_reaction where line = {line.Id} and is_on = 1",
                static row => (row.GetString(0), row.GetString(1), DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(2))))
            .Concat(Talking.ReactionsTo(club, line)).OrderBy(static one => one.Item3);

    private static void TellReactions(Call call, Club club, JsonObject reply)
    {
        // The stamp from the game's last answer, in milliseconds, or 0 if it is missing or no
        // number. With 0 no message counts as changed, and the game only receives the stamp to
        // send next time.
        _ = long.TryParse(call["latestChatReactionTimestamp"], NumberStyles.None, CultureInfo.InvariantCulture, out var known);
        var latest = known;
        var changed = new JsonArray();
        // Stopping at the first line that is too old relies on Latest having the newest first.
        foreach (var line in club.Chat.Latest.TakeWhile(one => one.Time > club.Now - Fresh))
        {
            // Reactions taken back are included on purpose: their time changes as well, and the
            // game has to hear of it.
            var stored = call.Store.One<long?>($"select max(time) from club_reaction where line = {line.Id}") ?? 0;
            var time = Talking.ReactionsTo(club, line).Aggregate(stored, static (last, one) => Math.Max(last, one.Time.ToUnixTimeMilliseconds()));
            if (known > 0 && time > known) changed.Add(Tell(call, club, line));
            latest = Math.Max(latest, time);
        }
        reply["oldMessagesWithNewReactions"] = changed;
        reply["latestChatReactionTimestamp"] = latest == 0 ? "" : latest.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A message whose answer was lost comes again with the same id, and is said once.</summary>
    private Reply Post(Call call, Club club)
    {
        var (id, text) = (words.Read(call.Text("clientTmpMsgId"), LongestMessage), words.Read(call.Text("message"), LongestMessage));
        if (id == "" || text == "") return Reply.Refusal("missing parameter");
        if (call.Store.One<long?>($"select line from club_post where owner = {call.Caller} and id = {id}") is not { } line)
        {
            // The line is made first because its id goes into the row by which a repeated post is
            // recognised.
            line = Talking.Hear(club, club.Find(call.Caller)!, text).Id;
            call.Store.Run($"insert into club_post values ({call.Caller}, {id}, {line})");
        }
        // A repeated post whose line is no longer among the latest finds nothing to tell and is
        // refused.
        return club.Chat.Latest.FirstOrDefault(one => one.Id == line) is { } said ? Tell(call, club, said) : Reply.Refusal("not found");
    }

    private static JsonObject MarkRead(Call call, Club club, JsonObject mark)
    {
        // Whatever isn't news is kept as talk. The new mark replaces the old one without a
        // comparison, so the last call counts, even if it names an older message.
        var type = (string?)mark["msgType"] == News ? News : Talk;
        call.Store.Run($"""
            insert or replace into club_read values ({call.Caller}, {club.Id}, {type}, {(string?)mark["msgId"] ?? ""}, {call.Now.ToUnixTimeSeconds()})
            """);
        return LastRead(call, club.Id, type)!;
    }

    private Reply MarkBothRead(Call call)
    {
        var marks = call.Body["models"]!.AsArray().OfType<JsonObject>().ToList();
        // Single demands that the marks name one and the same club, so that one membership check
        // covers them.
        var club = marks.Select(static mark => (string?)mark["conversationId"]).Distinct().Single() ?? "";
        // MarkRead writes under the caller's id, so each mark has to be his own.
        return marks.TrueForAll(mark => call.IsFrom((string?)mark["userId"] ?? ""))
            ? book.AsMember(call, call.Caller, club, (inside, _) =>
                new JsonObject { ["models"] = new JsonArray([.. marks.Select(mark => (JsonNode)MarkRead(call, inside, mark))]) })
            : Reply.Refusal("auth failure");
    }

    private static JsonObject? LastRead(Call call, string club, string type) => call.Store.All(
        $"select message, time from club_read where owner = {call.Caller} and club = {club} and type = {type}", row => new JsonObject
        {
            ["userId"] = call.Caller, ["conversationId"] = club, ["msgId"] = row.GetString(0),
            ["readTime"] = TimeText(DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(1)), 0), ["msgType"] = type,
        }).FirstOrDefault();

    /// <summary>Of two changes to one reaction the one that was tapped later counts, however they travelled.</summary>
    private static Reply React(Call call)
    {
        // Changes with an unreadable message id or an unknown kind are passed over. For the rest
        // the ticks decide: with 200 stored, a change at 150 or at 200 leaves the row as it is,
        // and one at 201 replaces it.
        foreach (var change in call.Body["models"]!.AsArray().OfType<JsonObject>().Take(MostReactions))
            if (long.TryParse((string?)change["msgId"], out var line) && (string?)change["reactionType"] is { } kind && Topic.Moods.Contains(kind))
                call.Store.Run($"""
                    insert into club_reaction values ({line}, {call.Caller}, {kind}, {(bool)change["state"]!}, {(long)change["clientTicks"]!},
                        {call.Now.ToUnixTimeMilliseconds()})
                        on conflict do update set is_on = excluded.is_on, ticks = excluded.ticks, time = excluded.time where excluded.ticks > ticks
                    """);
        // The changes come back as they were sent, including those passed over or too old to
        // count.
        return call.Body.DeepClone();
    }

    /// <summary>
    /// The last three digits of the id are added as milliseconds: id 12345 adds 345. Lines of the
    /// same time whose ids lie less than 1000 apart thus get different texts. Read marks pass 0 and
    /// stay unchanged.
    /// </summary>
    internal static string TimeText(DateTimeOffset time, long id) =>
        time.AddMilliseconds(id % 1000).UtcDateTime.ToString("MM/dd/yyyy HH:mm:ss.fff", CultureInfo.InvariantCulture);

    private sealed record Message(string Id, DateTimeOffset Time, Func<JsonObject> Tell);
}
