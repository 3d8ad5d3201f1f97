using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Pays the rewards of the seasonal event, one after another. The game says what it is about to show, for it draws the contents of chests;
/// the backend pays that only if the milestone is reached and could have given it.
/// </summary>
internal sealed class SeasonalEvents : Feature
{
    private const string Document = "SeasonalEventSyncNamespace";
    private const string PrizeMatch = "prize-match";

    public override IReadOnlyList<string> Schema =>
    [
        "create table seasonal_event (owner text, event text, last_claimed integer not null, claim text not null, primary key (owner, event)) without rowid",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        var tables = backend.Options.TablesFolder;
        var (rewards, boxes) = (new RewardRecords(tables), new GiftBoxes(tables));
        routes.Get("seasonalEvent/eventStatus", call => IsOwner(call, call["tuid"]) ? new JsonObject
        {
            ["tuid"] = call.Caller, ["eventId"] = call["eventId"], ["lastTierClaimed"] = LastClaim(call, call["eventId"]).Milestone,
        } : Reply.Refusal("auth failure", status: 403));
        routes.Post("seasonalEvent/claimReward", call => IsOwner(call, (string?)call.Body["tuid"]) ? Claim(call) : Reply.Refusal("auth failure", status: 403));

        Reply Claim(Call call)
        {
            var (eventId, milestone) = ((string?)call.Body["eventId"] ?? "", (int?)call.Body["milestoneIndex"] ?? -1);
            var (claim, last) = (Reply.Write(call.Body), LastClaim(call, eventId));
            // The answer was lost, and the game asks once more.
            if (milestone == last.Milestone && claim == last.Claim) return Answer("");
            if (Fault(call, eventId, milestone, last.Milestone) is { } fault) return Answer(fault);
            foreach (var item in ItemsOf(call.Body)) RewardRecords.Pay(call, call.Caller, item);
            call.Store.Run($"insert or replace into seasonal_event values ({call.Caller}, {eventId}, {milestone}, {claim})");
            return Answer("");
        }

        string? Fault(Call call, string eventId, int milestone, int last)
        {
            // After the end, what was reached can be collected until the points are those of another event.
            if (EventCalendar.Find(eventId) is not { } occasion || call.Now < occasion.Start) return "locked";
            if (milestone != last + 1) return "wrong_tier";
            if (ReefFeast.Reached(occasion, milestone, call.Now) is not var (reward, points)) return "locked";
            if (PointsIn(call, eventId) < points) return "not_reached";
            return MayGive(reward, ItemsOf(call.Body)) ? null : "wrong_reward";
        }

        bool MayGive(string reward, List<RewardItem> items) =>
            reward.StartsWith(PrizeMatch, StringComparison.Ordinal) ? PrizesOf(reward).Any(prize => Gives(prize, items)) : Gives(reward, items);

        bool Gives(string reward, List<RewardItem> items) =>
            rewards.Find(reward) is { Kind: "CHEST" } chest ? boxes.MayHold(chest.Subtype, items) : items is [var only] && only == rewards.Find(reward);

        IEnumerable<string> PrizesOf(string match) => ConfigurationFiles.ReadTable(tables, "prizeMatchCfg")["prizeMatchConfigs"]!.AsArray()
            .Where(game => (string?)game!["prizeMatchId"] == match).SelectMany(static game => game!["rewardInfo"]!.AsArray()).Select(static prize => (string)prize!["rewardId"]!);
    }

    private static bool IsOwner(Call call, string? tuid) => call.Caller != "" && call.Caller == tuid;

    private static JsonObject Answer(string error) => new() { ["error"] = error };

    /// <summary>Before the first claim the milestone is -1.</summary>
    private static (int Milestone, string Claim) LastClaim(Call call, string eventId) =>
        call.Store.All($"select last_claimed, claim from seasonal_event where owner = {call.Caller} and event = {eventId}",
            static row => (row.GetInt32(0), row.GetString(1))).DefaultIfEmpty((-1, "")).First();

    /// <summary>The game posts its points before it claims.</summary>
    private static long PointsIn(Call call, string eventId) =>
        Documents.Load(call.Store, call.Caller, Document) is { } document && eventId.Equals((string?)document["currentSeasonalEventId"], StringComparison.OrdinalIgnoreCase)
            ? (long?)document["seasonalEventProgress"]?["_v_"]?["data"] ?? 0 : 0;

    private static List<RewardItem> ItemsOf(JsonObject claim) =>
    [
        .. claim["rewardTypes"]!.AsArray().Zip(claim["rewardSubTypes"]!.AsArray(), claim["rewardAmounts"]!.AsArray())
            .Select(static one => new RewardItem((string)one.First!, (string?)one.Second ?? "", (int)one.Third!)),
    ];
}
