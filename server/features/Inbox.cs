using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The players' messages. Whoever lists them first gets the letters that are due. What a message brings is paid once: by a claim here, or
/// by the game after it has heard that the message is gone. So both may be asked for again when an answer was lost.
/// </summary>
internal sealed class Inbox : Feature
{
    private const char Separator = '_';

    /// <summary>Then the game throws letters about coming into a club away.</summary>
    private static readonly TimeSpan TooOld = TimeSpan.FromDays(14);

    private IReadOnlyList<Feature> writers = [];

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table inbox (id text primary key, owner text not null, type text not null, created integer not null, data text not null,
            letter text, value integer not null, rewarded integer not null) without rowid;
        create index inbox_owner on inbox (owner, created);
        create table inbox_letter (owner text, letter text, primary key (owner, letter)) without rowid;
        create table inbox_visit (owner text primary key, time integer not null) without rowid;
        """,
        "create table inbox_taken (id text primary key, request text not null) without rowid",
        "create table past_inbox as select * from inbox where 0",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var letters = new InboxLetters(backend.Options.ConfigurationFolder);
        writers = backend.Features;
        var rewards = new RewardRecords(backend.Options.TablesFolder);
        routes.Get("inbox", call => List(call, letters));
        routes.Post("inbox/claim", call => Claim(call, rewards));
        routes.Post("inbox/delete", Delete);
    }

    public override void Remember(Store store) =>
        store.Run($"delete from past_inbox; insert into past_inbox select * from inbox where type in ('invite', 'request', 'request_confirm')");

    /// <summary>Letters that only seemed too old are there again.</summary>
    public override void SetBack(Call call, TimeSpan by) => call.Store.Run($"""
        update inbox set created = created - {(long)by.TotalSeconds} where created > {call.Now.ToUnixTimeSeconds()};
        insert or ignore into inbox select * from past_inbox where created < {(call.Now + by - TooOld).ToUnixTimeSeconds()};
        """);

    /// <summary>Ids hold no "_", which separates them in requests.</summary>
    /// <param name="letter">The authored letter that gives the texts, in the language of whoever reads them.</param>
    internal static string Send(Call call, string owner, string type, JsonObject data, string? letter = null, int value = 0)
    {
        var id = Guid.NewGuid().ToString("N");
        call.Store.Run($"insert into inbox values ({id}, {owner}, {type}, {call.Now.ToUnixTimeSeconds()}, {Reply.Write(data)}, {letter}, {value}, 0)");
        return id;
    }

    /// <param name="occasion">It brings its letter once, also to who has deleted that.</param>
    internal static void SendOnce(Call call, string owner, string occasion, string type, JsonObject data)
    {
        if (TryNote(call, owner, occasion)) Send(call, owner, type, data);
    }

    /// <summary>Keeps in mind that the occasion has had its letter. False if it had one before.</summary>
    internal static bool TryNote(Call call, string owner, string occasion) => call.Store.Run($"insert or ignore into inbox_letter values ({owner}, {occasion})") > 0;

    /// <summary>What a letter says, if its owner still has it.</summary>
    internal static JsonObject? Read(Store store, string id, string owner, string type) =>
        store.One<string>($"select data from inbox where id = {id} and owner = {owner} and type = {type}") is { } data ? JsonNode.Parse(data)!.AsObject() : null;

    private Reply List(Call call, InboxLetters letters)
    {
        var owner = call["userId"];
        if (!IsOwner(call, owner)) return Reply.Refusal("auth failure");
        if (call.IsFrom(owner)) letters.SendDue(call, owner);
        foreach (var writer in writers) writer.SendLetters(call, owner);
        var limit = int.TryParse(call["limit"], NumberStyles.None, CultureInfo.InvariantCulture, out var wanted) && wanted > 0 ? wanted : int.MaxValue;
        var offset = int.TryParse(call["cursor"], NumberStyles.None, CultureInfo.InvariantCulture, out var start) ? start : 0;
        var messages = call.Store.All($"select * from inbox where owner = {owner} order by created desc, id limit {limit} offset {offset}", row => (JsonNode)new JsonObject
        {
            ["msgId"] = row.GetString(0),
            ["userId"] = row.GetString(1),
            ["timestamp"] = DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(3)).ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture),
            ["type"] = row.GetString(2),
            ["archive"] = false,
            ["status"] = "",
            ["data"] = row.IsDBNull(5) ? row.GetString(4) : letters.Write(row.GetString(5), row.GetInt32(6), row.GetString(4), call.Request.Header("X-VEXO-LangId")),
            ["rewarded"] = row.GetInt64(7) != 0,
        });
        var next = messages.Count == limit ? (offset + limit).ToString(CultureInfo.InvariantCulture) : null;
        return new JsonObject { ["msgs"] = new JsonArray([.. messages]), ["cursor"] = next };
    }

    private static Reply Claim(Call call, RewardRecords rewards)
    {
        var id = (string?)call.Body["msgId"] ?? "";
        if (call.Store.All($"select owner, data, rewarded, type from inbox where id = {id}", static row => (Owner: row.GetString(0), Data: row.GetString(1), IsPaid: row.GetInt64(2) != 0, Type: row.GetString(3)))
            is not [var message]) return Reply.Refusal("not found");
        if (!IsOwner(call, message.Owner)) return Reply.Refusal("auth failure");
        var data = JsonNode.Parse(message.Data)!.AsObject();
        if (message.IsPaid || data["rewardOnClient"] is JsonValue flag && flag.TryGetValue(out bool isForGame) && isForGame) return Reply.Refusal("not qualified");
        rewards.Pay(call, call.Caller, data["rewards"] as JsonObject ?? ClubGifts.Contents(message.Type, data) ?? []);
        call.Store.Run($"update inbox set rewarded = 1 where id = {id}");
        return new JsonObject();
    }

    /// <summary>
    /// A message that is gone already is deleted well enough. But a game that will pay what the message brings gives its request a number, and no second
    /// one gets the same message.
    /// </summary>
    private static Reply Delete(Call call)
    {
        var (owner, request) = (call.Text("userId"), call.Text("requestId"));
        if (!IsOwner(call, owner)) return Reply.Refusal("auth failure");
        foreach (var id in call.Text("msgIds").Split(Separator, StringSplitOptions.RemoveEmptyEntries))
        {
            if (call.Store.Run($"delete from inbox where id = {id} and owner = {owner}") > 0 && request != "")
                call.Store.Run($"insert into inbox_taken values ({id}, {request})");
            if (request != "" && (call.Store.One<string>($"select request from inbox_taken where id = {id}") ?? request) != request)
                return Reply.Refusal("not qualified");
        }
        return new JsonObject();
    }

    /// <summary>A club's letters are there for who leads it.</summary>
    private static bool IsOwner(Call call, string owner) =>
        call.IsFrom(owner) || (owner.StartsWith(ClubBook.InboxPrefix, StringComparison.Ordinal) && ClubBook.OfMember(call.Store, call.Caller) is { } club && ClubBook.InboxPrefix + club.Id == owner && club.IsLeader(call.Caller));
}
