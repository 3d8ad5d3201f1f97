using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Who won the jackpot of the treasure shrine last. Some other person wins it every few hours, so there is always somebody to like.</summary>
internal sealed class ShrineWinners : Feature
{
    private const int Hours = 6;

    public override IReadOnlyList<string> Schema =>
        ["create table shrine_winner (id text primary key, owner text not null, reward text not null, time integer not null) without rowid"];

    public override void Map(Routes routes, Backend backend)
    {
        var jackpot = new Lazy<string>(() => Jackpot(backend.Options.TablesFolder));
        routes.Get("millionairemachine/winners", call => Last(call, jackpot.Value));
        routes.Post("millionairemachine/winners", call => Add(call, jackpot.Value));
    }

    public override void SetBack(Call call, TimeSpan by) =>
        call.Store.Run($"update shrine_winner set time = time - {(long)by.TotalSeconds} where time > {call.Now.ToUnixTimeSeconds()}");

    /// <summary>The one reward that makes somebody a winner.</summary>
    private static string Jackpot(string? tables)
    {
        if (tables == null) return "";
        var table = JsonNode.Parse(File.ReadAllText(Path.Combine(tables, "treasureShrineCgfDB.json")))!;
        return (string)table["shrineCfgs"]!.AsArray().First(shrine => (string?)shrine!["id"] == (string?)table["REWARD_CFG_ID"])!["reward_5"]!;
    }

    private static Reply Add(Call call, string jackpot)
    {
        if (call.Caller == "" || (string?)call.Body["playerUUID"] != call.Caller) return Refuse("auth failure");
        if ((string?)call.Body["rewardId"] != jackpot || (string?)call.Body["id"] is not { Length: > 0 } id) return Refuse("missing parameter");
        call.Store.Run($"insert or ignore into shrine_winner values ({id}, {call.Caller}, {jackpot}, {call.Now.ToUnixTimeSeconds()})");
        return new JsonObject();
    }

    private static Reply Last(Call call, string jackpot)
    {
        var now = WorldClock.Now(call);
        var (turn, time) = LastTurn(now);
        var player = call.Store.All($"select id, owner, time from shrine_winner where time > {time.ToUnixTimeSeconds()} order by time desc limit 1",
            static row => (Id: row.GetString(0), Owner: row.GetString(1), Time: row.GetInt64(2))).FirstOrDefault();
        if (player.Id != null)
        {
            var record = Players.Find(call.Store, player.Owner)?.Record;
            return Winner(player.Id, player.Owner, jackpot, DateTimeOffset.FromUnixTimeSeconds(player.Time), (string?)record?["playerName"], (string?)record?["picId"]);
        }
        var other = Dice.Pick(People.All, "shrine", turn);
        return Winner($"shrine-{turn}", other.Id, jackpot, time, other.Name, other.Portrait(now));
    }

    /// <summary>Wins of others lie three to nine hours apart.</summary>
    private static (long Turn, DateTimeOffset Time) LastTurn(DateTimeOffset now)
    {
        var turn = now.ToUnixTimeSeconds() / 3600 / Hours;
        return TimeOf(turn) <= now ? (turn, TimeOf(turn)) : (turn - 1, TimeOf(turn - 1));
    }

    private static DateTimeOffset TimeOf(long turn) =>
        DateTimeOffset.FromUnixTimeSeconds(turn * Hours * 3600 + (long)(Dice.Roll("jackpot", turn) * Hours / 2 * 3600));

    private static JsonObject Winner(string id, string uuid, string reward, DateTimeOffset time, string? name, string? picture) => new()
    {
        ["id"] = id, ["playerUUID"] = uuid, ["rewardId"] = reward, ["created"] = time.UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture),
        ["winnerModel"] = new JsonObject { ["facebookId"] = "", ["playerName"] = name ?? "", ["picId"] = picture ?? "" },
    };

    private static JsonObject Refuse(string why) => new() { ["__CODE"] = why, ["__MESSAGE"] = why };
}
