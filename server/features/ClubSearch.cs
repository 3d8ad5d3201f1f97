using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>How players find a club: by its name, or because it would suit them.</summary>
internal sealed class ClubSearch : Feature
{
    private const int PageSize = 10, FewestMembers = 12, MostMembers = 23, LeastRecommended = 3, MostRecommended = 50;

    private static readonly string[] Recommending = ["recommended", "recommendedV1a", "recommendedV1b", "recommendedV4"];

    private ClubBook book = null!;

    public override void Map(Routes routes, Backend backend)
    {
        book = ClubBook.Of(backend);
        routes.Get("clubs/search", Search);
        foreach (var path in Recommending) routes.Get("clubs/" + path, Recommend);
        // The people of the islands are in no social network.
        routes.Post("clubs/fbfriends", static _ => new JsonObject { ["array"] = new JsonArray() });
    }

    internal static Reply ByName(Call call, ClubBook book)
    {
        var (found, next) = Page(call, call["clubName"], false, PageSize);
        return found.Count == 0 ? Reply.Refusal("not found")
            : new JsonObject { ["array"] = new JsonArray([.. found.Select(one => (JsonNode)book.Tell(call, one.Club, one.Members))]), ["cursorStr"] = next };
    }

    private Reply Search(Call call)
    {
        var isExact = call["exactSearch"] == "yes";
        var (found, next) = Page(call, call["name"], isExact, call.Number("limit", PageSize));
        if (found.Count == 0) return Reply.Refusal("not found");
        var reply = List(call, found);
        (reply["cursor"], reply["exactSearch"]) = (next, isExact);
        return reply;
    }

    private static (List<(ClubRecord Club, int Members)> Found, string? Next) Page(Call call, string name, bool isExact, int size)
    {
        var (wanted, start) = (Simple(name), call.Number("cursorStr", 0));
        var found = Living(call.Store).Where(one => IsNamed(one.Club, wanted, isExact))
            .OrderBy(one => !Simple(one.Club.Name).StartsWith(wanted, StringComparison.Ordinal)).ThenBy(static one => one.Club.Name, StringComparer.Ordinal)
            .Skip(start).Take(size + 1).ToList();
        return (found[..Math.Min(size, found.Count)], found.Count > size ? (start + size).ToString(CultureInfo.InvariantCulture) : null);
    }

    /// <summary>The game leaves out letters that it doesn't know, so "Grüne" comes as "Grne".</summary>
    private static bool IsNamed(ClubRecord club, string wanted, bool isExact) =>
        new[] { Simple(club.Name), Simple(string.Concat(club.Name.Where(char.IsAscii))) }
            .Any(name => isExact ? name == wanted : name.Contains(wanted, StringComparison.Ordinal));

    /// <summary>
    /// Lively clubs that let one in, first those of one's own language, and last those that he has left. Each day brings others to the front.
    /// </summary>
    private Reply Recommend(Call call)
    {
        var island = Players.Find(call.Store, call.Caller)?.Island ?? 1;
        var language = ClubRecord.LanguageName(call.Request.Header("X-VEXO-LangId"));
        var (home, today) = (ClubBook.OfMember(call.Store, call.Caller)?.Id, WorldClock.Now(call).UtcTicks / TimeSpan.TicksPerDay);
        var left = call.Store.All(
            $"select club from club_deed where (kind = {Comings.Left} and who = {call.Caller}) or (kind = {Comings.Sent} and whom = {call.Caller})",
            static row => row.GetString(0));
        var clubs = Living(call.Store).Where(one => one.Club.IsPublic && one.Club.Id != home && one.Club.Island <= island
                && one.Members is >= FewestMembers and <= MostMembers)
            .OrderBy(one => left.Contains(one.Club.Id)).ThenBy(one => one.Club.Language != language)
            .ThenBy(one => Dice.Number(call.Caller + one.Club.Id, 0, today)).Take(MostRecommended).ToList();
        if (clubs.Count < LeastRecommended) return Reply.Refusal("not found");
        var reply = List(call, [.. clubs.Take(call.Number("limit", LeastRecommended))]);
        foreach (var club in reply["clubs"]!.AsArray()) club!["recommendedResultType"] = (string?)club["langId"] == language ? "language" : "lively";
        return reply;
    }

    private JsonObject List(Call call, List<(ClubRecord Club, int Members)> clubs) => new()
    {
        ["clubs"] = new JsonArray([.. clubs.Select(one => (JsonNode)book.Tell(call, one.Club, one.Members))]),
        ["perks"] = new JsonArray([.. clubs.Select(one => (JsonNode)book.TellPerks(call, one.Club))]),
    };

    private static IEnumerable<(ClubRecord Club, int Members)> Living(Store store)
    {
        var known = new Dictionary<string, int>();
        store.All($"select club.id, count(club_member.id) from club left join club_member on club = club.id group by club.id", row =>
            known[row.GetString(0)] = row.GetInt32(1));
        return ClubBook.All(store).Select(one => (one, known.TryGetValue(one.Id, out var members) ? members : People.OfClub(one.Number).Count()))
            .Where(static one => one.Item2 > 0);
    }

    /// <summary>As the game itself simplifies what players type. Accents don't matter.</summary>
    private static string Simple(string name) => string.Concat(PlainWords.WithoutAccents(name.ToLowerInvariant()).Where(static letter => char.IsLetterOrDigit(letter) || letter == ' ')).Trim();
}
