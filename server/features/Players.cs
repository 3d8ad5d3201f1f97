using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The players' records. A record comes down whole; it goes up with the change of the coins since the last post, and the
/// version that the record shall then have.
/// </summary>
internal sealed class Players : Feature
{
    private const int LongestName = 24, LongestPicture = 100;

    private PlainWords words = null!;
    private ClubBook clubs = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table player (
            uuid text primary key, hashed_uuid text not null unique, device_id text not null unique,
            version integer not null, coins integer not null, created integer not null, record text not null);
        create table coin_post (id text primary key, player text not null, delta integer not null) without rowid;
        create table delete_request (id text primary key, player text not null, created integer not null);
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        (words, clubs) = (PlainWords.Of(backend), ClubBook.Of(backend));
        routes.Get("player/v2", GetOwn);
        routes.Get("player/v1", GetOther);
        routes.Post("player/v1", Post);
        routes.Post("player/delete_request", RequestDeletion);
    }

    /// <summary>Makes a player who has posted nothing yet.</summary>
    internal static Player Create(Call call)
    {
        var player = new Player(call.NewId().ToString(), Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)), call.NewId().ToString())
        {
            Created = call.Now,
        };
        Save(call.Store, player);
        return player;
    }

    internal static Player? Find(Store store, string uuid) => Load(store, $"select * from player where uuid = {uuid}");

    internal static Player? FindHashed(Store store, string hashedUuid) => Load(store, $"select * from player where hashed_uuid = {hashedUuid}");

    /// <summary>The game hears of them when it next asks for the player.</summary>
    internal static void AddCoins(Store store, string uuid, long amount) => store.Run($"update player set coins = coins + {amount} where uuid = {uuid}");

    internal static void Save(Store store, Player player) => store.Run($"""
        insert or replace into player values ({player.Uuid}, {player.HashedUuid}, {player.DeviceId}, {player.Version},
            {player.Coins}, {player.Created.ToUnixTimeSeconds()}, {Reply.Write(player.Record)})
        """);

    /// <summary>
    /// The hashed id or the device id proves who asks: both are random texts that only the player's own devices know.
    /// An id of a social network proves nothing, so it finds nobody.
    /// </summary>
    private static Reply GetOwn(Call call)
    {
        var player = call["hashedUUID"] != ""
            ? FindHashed(call.Store, call["hashedUUID"])
            : Load(call.Store, $"select * from player where device_id = {call["deviceId"]}");
        return player == null ? new JsonArray() : new JsonArray(ForOwner(call, player));
    }

    private static Reply GetOther(Call call)
    {
        if (call["paramType"] != "uuid") return new JsonArray();
        var uuid = call["paramValue"];
        var person = People.Get(uuid);
        var profile = Find(call.Store, uuid)?.ForOthers() ?? (person == null ? null : new Whereabouts(call).Describe(person));
        if (person != null && ClubWeeks.HonourOf(call.Store, uuid, WorldClock.Now(call)) is { } honour) profile!["clubMVPPlayerData"] = honour;
        return profile == null ? new JsonArray() : new JsonArray(profile);
    }

    private Reply Post(Call call)
    {
        var post = call.Body;
        var uuid = (string?)post["uuid"] ?? "";
        var delta = (long?)post["tokenBalance"] ?? 0;
        var postId = PostId(call, uuid);
        var earlier = call.Store.All<(string Player, long Delta)>(
            $"select player, delta from coin_post where id = {postId}", row => (row.GetString(0), row.GetInt64(1))).FirstOrDefault();

        var isNew = uuid == "" && earlier.Player == null;
        var player = isNew ? Create(call) : Find(call.Store, uuid == "" ? earlier.Player! : uuid);
        if (player == null) return new JsonObject { ["error"] = "not found" };
        if (uuid != "" && !IsOwner(call, player) || earlier.Player != null && earlier.Player != player.Uuid)
            return new JsonObject { ["error"] = "auth failure" };

        if (earlier.Player == null)
        {
            var version = (long?)post["version"] ?? 0;
            if (version != player.Version + 1)
                return new JsonObject { ["error"] = "version_mismatch", ["version"] = player.Version, ["tokenBalance"] = player.Coins };
            player.Version = version;
            PlayerPace.Count(call, player.Uuid, (int?)post["gamesPlayedCount"] ?? 0);
        }
        // The reply to an earlier form of this post was lost: only what came since is new.
        player.Coins = checked(player.Coins + delta - earlier.Delta);
        Clean("playerName", LongestName);
        Clean("picId", LongestPicture);
        var formerName = (string?)player.Record["playerName"] ?? "";
        player.Merge(post);
        Save(call.Store, player);
        if (formerName != "" && (string?)player.Record["playerName"] is { Length: > 0 } name && name != formerName
            && ClubBook.OfMember(call.Store, player.Uuid) is { } home)
            clubs.Visit(call, home, club => club.Note(ClubNews.Renamed, player.Uuid, 0, formerName));
        call.Store.Run($"insert or replace into coin_post values ({postId}, {player.Uuid}, {delta})");

        var reply = ForOwner(call, player);
        reply["isFirstTimePlayerCreation"] = uuid == "";
        return reply;

        // Others will read it.
        void Clean(string member, int longest)
        {
            if ((string?)post[member] is { } text) post[member] = words.Read(text, longest);
        }
    }

    /// <summary>Notes the wish under a number that the player can name; a person decides on it.</summary>
    private static Reply RequestDeletion(Call call)
    {
        var id = Guid.NewGuid().ToString();
        call.Store.Run($"insert into delete_request values ({id}, {call.Caller}, {call.Now.ToUnixTimeSeconds()})");
        return new JsonObject { ["requestId"] = id };
    }

    /// <summary>
    /// A post keeps its id until the game has heard that it arrived, even if its coins grow meanwhile.
    /// A post without one is told by its bytes.
    /// </summary>
    private static string PostId(Call call, string uuid)
    {
        if (Guid.TryParse((string?)call.Body["postId"], out var id)) return id.ToString();
        return uuid == "" ? Guid.NewGuid().ToString() : Convert.ToHexStringLower(SHA256.HashData(call.Request.Body));
    }

    private static bool IsOwner(Call call, Player player) =>
        call.Caller == player.Uuid || BackendKeys.SameText((string?)call.Body["deviceId"] ?? "", player.DeviceId);

    private static JsonObject ForOwner(Call call, Player player)
    {
        var record = player.ForOwner(call.Now);
        if (call.Caller != player.Uuid) record["lorvaneAccessToken"] = Sessions.Open(call.Store, player.Uuid);
        return record;
    }

    private static Player? Load(Store store, FormattableString sql) => store.All(sql, row =>
        new Player(row.GetString(0), row.GetString(1), row.GetString(2))
        {
            Version = row.GetInt64(3),
            Coins = row.GetInt64(4),
            Created = DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(5)),
            Record = JsonNode.Parse(row.GetString(6))!.AsObject(),
        }).FirstOrDefault();
}
