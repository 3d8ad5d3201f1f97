/*
 * Puts a backend with its own clock behind one player, so that tests can play through days of club
 * life in a moment. Requests go out through Get and Post; Act, Join and Found build bodies for
 * Post, which adds the player's id. The readers below them pick parts out of the JSON that comes
 * back. Who is playing is held in two places, Player here and AccessToken in Backend, and
 * ChangePlayer moves both together.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>A player who asks for clubs, and the day on which he does.</summary>
internal sealed class ClubGame : IDisposable
{
    /// <summary>
    /// Starts on the Monday of a fixed week at 11, so Wait(7) lands at the same hour of the next
    /// Monday.
    /// </summary>
    private readonly SetClock clock = new(Week.Of(new DateTimeOffset(2027, 1, 6, 0, 0, 0, TimeSpan.Zero)).At(DayOfWeek.Monday, 11));

    private readonly Dictionary<string, string> tokens = [];

    public ClubGame()
    {
        Backend = new BackendFixture(Path.Combine(Resources.Folder, "backend"), Path.Combine(Resources.Folder, "data", "tables"), clock);
        var player = Backend.SignUp();
        (Player, HashedId) = ((string)player["uuid"]!, (string)player["hashedUUID"]!);
    }

    /// <summary>One that takes everybody: which clubs somebody is offered depends on who he is.</summary>
    public static string OpenClub { get; } = Enumerable.Range(7, People.Clubs).Select(ClubRecord.Original)
        .First(static club => club is { IsPublic: true, Island: 1 }).Id;

    public BackendFixture Backend { get; }
    public string Player { get; private set; }
    /// <summary>
    /// Stays that of the first player, even after ChangePlayer.
    /// </summary>
    public string HashedId { get; }
    public DateTimeOffset Now => clock.Now;

    public void Dispose() => Backend.Dispose();

    public void Wait(TimeSpan time) => clock.Now += time;

    public void Wait(double days) => Wait(TimeSpan.FromDays(days));

    /// <summary>Somebody else sits down at the game.</summary>
    /// <param name="known">Who has played here before.</param>
    public string ChangePlayer(string? known = null)
    {
        // The token is kept for a later return. A known player must have been Player before, or
        // the lookup below throws.
        tokens[Player] = Backend.AccessToken;
        if (known == null) return Player = (string)Backend.SignUp()["uuid"]!;
        Backend.AccessToken = tokens[known];
        return Player = known;
    }

    public JsonObject Get(string path) => Backend.Get(path).AsObject();

    /// <summary>Sends fields, such as new { clubId }, with the player's own id.</summary>
    public JsonObject Post(string path, object fields)
    {
        var body = System.Text.Json.JsonSerializer.SerializeToNode(fields)!.AsObject();
        // TryAdd leaves a userId alone that the fields already bring.
        body.TryAdd("userId", Player);
        return Backend.Post(path, body).AsObject();
    }

    public JsonObject Act(string action, object? fields = null)
    {
        var body = System.Text.Json.JsonSerializer.SerializeToNode(fields ?? new { })!.AsObject();
        body["action"] = action;
        return Post("clubs/members", body);
    }

    public JsonObject Join(string clubId, string invitationId = "") => Act("join", new { clubId, invitationId, progress = "1", langId = "English" });

    public JsonObject Found(string membership = "public") =>
        Post("clubs", new { clubName = "Our <b>club", motto = "Hello", langId = "German", iconId = "crest3", requiredIslandId = 1, membership });

    public JsonObject MyClub() => Get($"clubs?userId={Player}");

    public JsonObject[] MembersOf(string clubId) => [.. Get($"clubs/members?clubId={clubId}&limit=25")["array"]!.AsArray().Select(static one => one!.AsObject())];

    public JsonNode Inventory(string member)
    {
        // A value wrapped as {"_v_": {"data": 3}} comes back as 3, an object without that wrapping
        // as it stands.
        var value = Get($"syncdatastore?namespaces=StoreInventory.{Player}")["_embedded"]!["StoreInventory"]!["jsonData"]![member]!;
        return value["_v_"]?["data"] ?? value;
    }

    /// <param name="owner">A club, as "club_" with its id; the player himself if nobody is named.</param>
    public JsonObject[] Letters(string type, string? owner = null) =>
        [.. Get($"inbox?userId={owner ?? Player}")["msgs"]!.AsArray().Select(static one => one!.AsObject()).Where(one => (string)one["type"]! == type)];

    /// <summary>
    /// Null if the reply has no __CODE, which the tests take for a yes.
    /// </summary>
    public static string? ErrorOf(JsonObject reply) => (string?)reply["__CODE"];

    /// <summary>
    /// Text without a zone is read as UTC.
    /// </summary>
    public static DateTimeOffset Time(JsonNode? text) => DateTimeOffset.Parse((string)text!, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
}
