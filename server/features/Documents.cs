using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The documents that features keep for each player. Every installation of the game numbers its own posts of a document,
/// and concludes from the number in a reply whether its last post arrived, so each is told the last of its own.
/// </summary>
internal sealed class Documents : Feature
{
    /// <summary>How long the game may go on repeating one post.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromMinutes(10);

    private PeopleAlbums albums = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table document (owner text, name text, data text not null, primary key (owner, name)) without rowid;
        create table document_version (owner text, name text, version_key text, version integer not null,
            primary key (owner, name, version_key)) without rowid;
        create table document_post (digest blob primary key, created integer not null) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        albums = new PeopleAlbums(backend.Options.TablesFolder);
        routes.Get("syncdatastore", Get);
        routes.Post("syncdatastore", Post);
    }

    /// <summary>A change that the backend itself makes.</summary>
    internal static void Change(Store store, string owner, string name, JsonObject change) =>
        Save(store, owner, name, DocumentMerge.Merge(Load(store, owner, name) ?? [], change));

    private Reply Get(Call call)
    {
        var found = new JsonObject();
        foreach (var wanted in call["namespaces"].Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var dot = wanted.LastIndexOf('.');
            if (dot < 0) throw new FormatException($"\"{wanted}\" names no owner.");
            var (name, owner) = (wanted[..dot], wanted[(dot + 1)..]);
            // An empty answer would tell the owner's game that there is nothing.
            if (!call.IsFrom(owner) && name != PeopleAlbums.Document) return Reply.Refusal("auth failure", "Of others only the album is shown.");
            if ((Load(call.Store, owner, name) ?? OfPeople(call, owner, name)) is { } data) found[name] = Describe(call.Store, owner, name, call["versionKey"], data);
        }
        return new JsonObject { ["_embedded"] = found };
    }

    /// <summary>Other people keep nothing: what they have follows from who they are.</summary>
    private JsonObject? OfPeople(Call call, string owner, string name) =>
        name == PeopleAlbums.Document && People.Get(owner) is { } person ? albums.Of(person, WorldClock.Now(call)) : null;

    private static Reply Post(Call call)
    {
        call.Store.Run($"delete from document_post where created < {(call.Now - Memory).ToUnixTimeSeconds()}");
        var done = call.Body.Select(document => KeyValuePair.Create(document.Key, (JsonNode?)Apply(call, document.Key, document.Value!.AsObject())));
        return new JsonObject { ["_embedded"] = new JsonObject(done) };
    }

    private static JsonObject Apply(Call call, string name, JsonObject post)
    {
        var store = call.Store;
        var owner = (string?)post["uuid"] ?? "";
        if (owner == "" || owner != call.Caller) return new JsonObject { ["uuid"] = owner, ["error"] = "auth failure" };

        var key = (string?)post["versionKey"] ?? "";
        var data = Load(store, owner, name) ?? [];
        var digest = SHA256.HashData(Encoding.UTF8.GetBytes(name + Reply.Write(post)));
        if (store.Run($"insert or ignore into document_post values ({digest}, {call.Now.ToUnixTimeSeconds()})") > 0)
        {
            var before = data;
            data = DocumentMerge.Merge(before, post["jsonData"]!.AsObject());
            Save(store, owner, name, data);
            EndedTooEarly.Note(call, name, before, data);
            store.Run($"""
                insert into document_version values ({owner}, {name}, {key}, {(long)post["versionValue"]!})
                on conflict do update set version = max(version, excluded.version)
                """);
        }
        return Describe(store, owner, name, key, data);
    }

    internal static void Save(Store store, string owner, string name, JsonObject data) =>
        store.Run($"insert or replace into document values ({owner}, {name}, {Reply.Write(data)})");

    internal static JsonObject? Load(Store store, string owner, string name) =>
        store.One<string>($"select data from document where owner = {owner} and name = {name}") is { } text ? JsonNode.Parse(text)!.AsObject() : null;

    private static JsonObject Describe(Store store, string owner, string name, string key, JsonObject data) => new()
    {
        ["uuid"] = owner,
        ["jsonData"] = data,
        ["versionKey"] = key,
        ["versionValue"] = store.One<long>($"select version from document_version where owner = {owner} and name = {name} and version_key = {key}"),
        ["returned"] = EndedTooEarly.TimesReturned(store, owner, name),
    };
}
