/*
 * Holds rewards back until a time that is worked out once, when they are added, and settles them
 * when the player asks. A row keeps a JSON model that is both the stored state and the reply, so a
 * change of its members changes what the game receives. Add builds the model through Create and
 * answers with List; Resolve moves it from Unresolved to Collected or Dismissed. Times pass
 * through Write and Read, which must agree on one format in UTC. SetBack repairs the stored times
 * after the clock was put back.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Rewards that wait for their time. The game names each by a guid of its own, so a repeated request changes nothing.</summary>
internal sealed class RewardTimelocks : Feature
{
    /// <summary>
    /// These numbers are stored in the model's "status" and sent to the game with it, so a new
    /// meaning for one would also change the rows already written.
    /// </summary>
    private const int Unresolved = 0;
    private const int Dismissed = 1;
    private const int Collected = 2;
    private const string DismissedAt = "dismissedAt";

    /// <summary>The game reads a time without a zone as UTC.</summary>
    private const string TimeFormat = "MM/dd/yyyy HH:mm:ss";

    public override IReadOnlyList<string> Schema =>
    [
        "create table reward_timelocks (number integer primary key, player text not null, guid text not null, model text not null, unique (player, guid))",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Post("rewards/timelock/add", Add);
        routes.Post("rewards/timelock/get_unresolved", List);
        routes.Post("rewards/timelock/resolve", Resolve);
    }

    /// <summary>What unlocks after the wrong time was locked by it, and what was dismissed then waits again.</summary>
    public override void SetBack(Call call, TimeSpan by)
    {
        // Goes through the rows of all players. Say the clock read 10 May and is put back by two
        // days: call.Now is 8 May, and call.Now + by is the wrong time, 10 May.
        foreach (var (number, text) in call.Store.All($"select number, model from reward_timelocks", static row => (row.GetInt64(0), row.GetString(1))))
        {
            var model = JsonNode.Parse(text)!;
            // A dismissal noted on 9 May lies in the future once it is 8 May again, so it is
            // undone. The status is changed before the next test, so that such a reward can have
            // its times moved too.
            var isDismissed = (int)model["status"]! == Dismissed && model[DismissedAt] is { } moment && Read(moment) > call.Now;
            if (isDismissed) model["status"] = Unresolved;
            var isLocked = (int)model["status"]! == Unresolved && Read(model["unlockTime"]) >= call.Now + by;
            if (!isLocked && !isDismissed) continue;
            // Both times move by the same span, which keeps the time for collecting as long as it
            // was: an unlock on 11 May with an end on 13 May becomes 9 May and 11 May.
            if (isLocked)
                foreach (var time in new[] { "unlockTime", "expirationTime" }) model[time] = Write(Read(model[time]) - by);
            call.Store.Run($"update reward_timelocks set model = {model.ToJsonString()} where number = {number}");
        }
    }

    private static Reply Add(Call call)
    {
        var guid = (string?)call.Body["guid"] ?? "";
        if (call.Caller == "" || guid == "") return Refuse("INVALID_TIMELOCK");
        // A known guid keeps its first model and times, even if the body now says otherwise. The
        // insert would also break the unique pair of player and guid.
        if (Find(call, guid) == null)
            call.Store.Run($"insert into reward_timelocks (player, guid, model) values ({call.Caller}, {guid}, {Create(call, guid).ToJsonString()})");
        return List(call);
    }

    /// <summary>The newest first, so that a limit never hides the one that was just added.</summary>
    private static Reply List(Call call)
    {
        // A limit that is missing, zero or negative means no limit. It is applied after the filter
        // on the status, so settled rewards don't use it up.
        var limit = (int?)call.Body["limit"] ?? 0;
        var models = call.Store.All($"select model from reward_timelocks where player = {call.Caller} order by number desc",
            static row => JsonNode.Parse(row.GetString(0))!).Where(static model => (int)model["status"]! == Unresolved);
        return new JsonObject { ["rewardTimelockModels"] = new JsonArray([.. limit > 0 ? models.Take(limit) : models]) };
    }

    private static Reply Resolve(Call call)
    {
        var guid = (string?)call.Body["timelockGuid"] ?? "";
        if (Find(call, guid) is not { } model) return Refuse("UNKNOWN_TIMELOCK");
        // Changes only the reply: the next line returns before anything is stored. If request A
        // collected the reward, B is told that it was dismissed, while A may ask again and still
        // hears that it was collected.
        if ((int)model["status"]! == Collected && (string?)model["requestId"] is { Length: > 0 } first && first != call.Text("requestId")) model["status"] = Dismissed;
        // Settled rewards and those still locked go back as they are, so asking too early costs
        // nothing.
        if ((int)model["status"]! != Unresolved || (bool)model["isUnlockDelayed"]! && Read(model["unlockTime"]) > call.Now) return model;
        // The end must be earlier than now for the reward to be lost. Without hasExpiration the
        // stored expirationTime means nothing, as Create fills it with the unlock time.
        var isOver = (bool)model["hasExpiration"]! && Read(model["expirationTime"]) < call.Now;
        model["status"] = isOver ? Dismissed : Collected;
        if (isOver) model[DismissedAt] = Write(call.Now);
        // The game pays, and another program of the same player would too.
        model["requestId"] = call.Text("requestId");
        call.Store.Run($"update reward_timelocks set model = {model.ToJsonString()} where player = {call.Caller} and guid = {guid}");
        return model;
    }

    private static JsonObject Refuse(string code) => new() { ["__CODE"] = code, ["__MESSAGE"] = "There is no such reward." };

    private static JsonObject? Find(Call call, string guid) =>
        call.Store.One<string>($"select model from reward_timelocks where player = {call.Caller} and guid = {guid}") is { } model
            ? JsonNode.Parse(model)!.AsObject() : null;

    private static JsonObject Create(Call call, string guid)
    {
        var body = call.Body;
        var (when, end) = ((string?)body["whenToUnlock"] ?? "", (string?)body["whenToExpire"] ?? "");
        // A missing or unknown choice unlocks at once. It still counts as delayed below, since
        // only "Now" doesn't, but its time has then been reached already.
        var unlock = when switch
        {
            "AfterDelay" => call.Now + Delay(body, "unlock"),
            "AtDateAndTime" => Date((string?)body["unlockDateTimeStr"], call.Now),
            "StartOfDayAfterDelayDays_Local" => Midnight(call.Now.ToOffset(Offset(body)), body),
            "StartOfDayAfterDelayDays_Pacific" => Week.InPacific(Week.ToPacific(call.Now).Date.AddDays(Days(body))),
            "StartOfDayAfterDelayDays_UTC" => Midnight(call.Now.ToUniversalTime(), body),
            _ => call.Now,
        };
        // A delay counts from the unlocking, not from the request: unlocking in two days and
        // expiring after one ends three days from now. Null means that there is no end.
        var expiration = end switch
        {
            "AfterDelay" => unlock + Delay(body, "expiration"),
            "AtDateAndTime" => Date((string?)body["expirationDateTimeStr"], call.Now),
            _ => (DateTimeOffset?)null,
        };
        // The two ids are cloned because a JsonNode can have only one parent, and these still
        // belong to the body.
        return new JsonObject
        {
            ["userId"] = call.Caller, ["timelockGuid"] = guid, ["id"] = body["id"]?.DeepClone(), ["childId"] = body["childId"]?.DeepClone(), ["status"] = Unresolved,
            ["isUnlockDelayed"] = when != "Now", ["unlockTime"] = Write(unlock), ["hasExpiration"] = expiration != null, ["expirationTime"] = Write(expiration ?? unlock),
        };
    }

    private static string Write(DateTimeOffset time) => time.UtcDateTime.ToString(TimeFormat, CultureInfo.InvariantCulture);

    private static DateTimeOffset Read(JsonNode? time) =>
        DateTimeOffset.ParseExact((string)time!, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);

    /// <summary>A date of the configuration, at the Pacific unless it says UTC. What can't be read must not hold a reward back.</summary>
    private static DateTimeOffset Date(string? text, DateTimeOffset now)
    {
        // Cuts the zone off the end, letter by letter, since the parser is to see only date and
        // time: "2024-05-01 10:00 UTC" becomes "2024-05-01 10:00". The zone is then judged from
        // the uncut text.
        var time = (text ?? "").TrimEnd('P', 'U', 'T', 'C', 'Z', ' ');
        return !DateTime.TryParse(time, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? now
            : text!.EndsWith("UTC", StringComparison.Ordinal) || text.EndsWith('Z') ? new DateTimeOffset(date, TimeSpan.Zero)
            : Week.InPacific(date);
    }

    private static int Days(JsonObject body) => Number(body, "unlockDelayDays");

    private static int Number(JsonObject body, string name) => (int?)body[name] ?? 0;

    /// <summary>
    /// The prefix chooses the members: "unlock" reads unlockDelayDays, unlockDelayHours and
    /// unlockDelayMinutes. Missing ones count as zero.
    /// </summary>
    private static TimeSpan Delay(JsonObject body, string of) =>
        new(Number(body, of + "DelayDays"), Number(body, of + "DelayHours"), Number(body, of + "DelayMinutes"), 0);

    /// <summary>
    /// The minutes carry their own sign: -3 and -30 give -03:30, but -3 and 30 would give -02:30.
    /// </summary>
    private static TimeSpan Offset(JsonObject body) => new(Number(body, "clientTimeZoneOffsetHours"), Number(body, "clientTimeZoneOffsetMinutes"), 0);

    /// <summary>
    /// Counts calendar days in the zone of the given time. At 23:30 UTC on 10 May it is 01:30 on 11
    /// May at +02:00, so one day of delay ends at 00:00 on 12 May there, which is 22:00 UTC on 11
    /// May.
    /// </summary>
    private static DateTimeOffset Midnight(DateTimeOffset now, JsonObject body) => new(now.Date.AddDays(Days(body)), now.Offset);
}
