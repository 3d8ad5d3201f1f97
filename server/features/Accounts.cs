/*
 * Signs players in with an id that another service vouches for, and ties such ids to players. The
 * posts for check, link and login all pass through ForIdentity, which turns the posted type and
 * credentials into an id before the handler runs, so the handlers never see raw credentials. The
 * identity table maps a type and id to a player's Uuid: Bind writes it, OwnerOf and IdOf read it
 * in its two directions. Map must run before requests come, because it fills the lookup of checks
 * that ForIdentity depends on.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Signing in with the account of another service, and what the game tells of its device. Whom credentials belong to is
/// for the service to say that issued them: see <see cref="Backend.Identities"/>.
/// </summary>
internal sealed class Accounts : Feature
{
    /// <summary>A guest brings as many along with his first post.</summary>
    private const long StartingCoins = 2500;

    /// <summary>
    /// By identifier type, a check that takes the posted credentials and gives the id, or null when
    /// they don't hold. While it is empty, every type is refused.
    /// </summary>
    private Dictionary<string, Func<JsonObject, string?>> identities = [];

    public override IReadOnlyList<string> Schema =>
    [
        "create table identity (type text, value text, player text not null, primary key (type, value)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        identities = backend.Identities;
        routes.Post("player/linkedIdentifiers/v4/check", call => ForIdentity(call, (type, id) => Check(call, type, id)));
        routes.Post("player/linkedIdentifiers/v4/link", call => ForIdentity(call, (type, id) => Link(call, type, id)));
        routes.Post("player/v3/login", call => ForIdentity(call, (type, id) => LogIn(call, type, id)));
        routes.Get("player/facebook/friends", GetFriends);

        // A guest's seed opens his account, so it is neither kept nor given to whoever names a device.
        routes.Post("identifier/v2/account", _ => new JsonObject());
        routes.Post("identifier/device_id/delete", _ => new JsonObject());
        routes.Get("identifier/seed", _ => new JsonObject { ["seed"] = "not_found" });
    }

    private Reply ForIdentity(Call call, Func<string, string, Reply> answer)
    {
        var type = (string?)call.Body["identifierType"] ?? "";
        if (!identities.TryGetValue(type, out var check)) return Refuse("This service is not available.");
        // The credentials travel as JSON in UTF-8 inside Base64, so they are unwrapped in the
        // opposite order.
        var credentials = JsonNode.Parse(Encoding.UTF8.GetString(Convert.FromBase64String((string?)call.Body["jsonCredentials"] ?? "")));
        return credentials is JsonObject fields && check(fields) is { } id ? answer(type, id) : Refuse("The credentials are not valid.");
    }

    private static Reply Check(Call call, string type, string id)
    {
        var player = Players.FindHashed(call.Store, (string?)call.Body["hashedUUID"] ?? "");
        var owner = OwnerOf(call.Store, type, id);
        // An unknown player has no Uuid, and null never equals an owner, so an id that is taken
        // then counts as linked to a different player.
        if (owner != null) return Accept(owner == player?.Uuid ? "linked_to_provided_player" : "linked_to_a_different_player");
        return Accept(player != null && IdOf(call.Store, type, player.Uuid) != null
            ? "not_linked_to_any_player_but_player_already_linked_to_this_type"
            : "not_linked_to_any_player");
    }

    private static Reply Link(Call call, string type, string id)
    {
        var player = Players.FindHashed(call.Store, (string?)call.Body["hashedUUID"] ?? "");
        if (player == null) return Refuse("There is no such player.");
        // Each fallback makes the comparison hold when nothing is linked yet, so only a real
        // conflict is refused. Linking the same pair a second time passes both tests and is
        // answered as linked again.
        if ((OwnerOf(call.Store, type, id) ?? player.Uuid) != player.Uuid) return Refuse("This account belongs to another player.");
        if ((IdOf(call.Store, type, player.Uuid) ?? id) != id) return Refuse("The player has another account of this kind.");
        Bind(call, type, id, player);
        return Accept("linked");
    }

    private static Reply LogIn(Call call, string type, string id)
    {
        if (OwnerOf(call.Store, type, id) is { } owner) return Accept(Players.Find(call.Store, owner)!.HashedUuid);
        var player = Players.Create(call);
        player.Coins = StartingCoins;
        // The coins are set before this call because Bind is what saves the new player.
        Bind(call, type, id, player);
        return Accept(player.HashedUuid);
    }

    /// <summary>
    /// The key is type and id, so the insert would move an id that has an owner already. Both
    /// callers rule out another owner first.
    /// </summary>
    private static void Bind(Call call, string type, string id, Player player)
    {
        call.Store.Run($"insert or replace into identity values ({type}, {id}, {player.Uuid})");
        // The copy in the record is what the chat reads when it describes a writer.
        if (type == "facebookId") player.Record["facebookId"] = id;
        Players.Save(call.Store, player);
    }

    private static Reply GetFriends(Call call)
    {
        // An id that nobody has linked gives null, which OfType drops, so the answer can be
        // shorter than the list asked for.
        var friends = call["ids"].Split(',').Select(id => OwnerOf(call.Store, "facebookId", id)).OfType<string>();
        return new JsonArray([.. friends.Select(friend => Players.Find(call.Store, friend)!.ForOthers())]);
    }

    private static string? OwnerOf(Store store, string type, string id) =>
        store.One<string>($"select player from identity where type = {type} and value = {id}");

    private static string? IdOf(Store store, string type, string player) =>
        store.One<string>($"select value from identity where type = {type} and player = {player}");

    private static Reply Accept(string model) => new JsonObject { ["status"] = "ok", ["error"] = "", ["model"] = model };

    private static Reply Refuse(string error) => new JsonObject { ["status"] = "error", ["error"] = error, ["model"] = null };
}
