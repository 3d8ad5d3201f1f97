/*
 * Keeps which newcomers a player has brought and how many gifts he has taken for them. A row in
 * referral is written when a player names his referrer, and counts at once, or when a player
 * shares his link, with one of the other people set to arrive later. Nothing runs at the arrival:
 * requests compare the stored time with the clock, and Arrived lets through those whose time has
 * come. Gifts are a bare count beside that list, so the unclaimed ones are the arrivals less the
 * count.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Newcomers that a player has brought, each good for one gift. They come by his link, or of themselves some time after he has shared it.</summary>
internal sealed class Referrals : Feature
{
    /// <summary>
    /// Counts rows that arrive later than a day ago, planned ones and those who came by the link
    /// alike. With two such rows a further share is answered as usual but adds nobody.
    /// </summary>
    private const int MostADay = 2;

    private static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table referral (newcomer text primary key, referrer text not null, arrives integer not null) without rowid;
        create index referral_referrer on referral (referrer);
        create table referral_gifts (owner text primary key, claimed integer not null, ftue_viewed integer not null) without rowid;
        """,
        "alter table referral_gifts add column request text not null default ''",
    ];

    public override void Map(Routes routes, Backend backend)
    {
        routes.Get("friend_referral/get_self_data", ForPlayer(static call => new JsonObject { ["selfData"] = Describe(call), ["error"] = "" }));
        routes.Get("friend_referral/get", static call => Friends.ForOwner(call, call["userId"], List));
        routes.Post("friend_referral/set_referral_status", ForPlayer(static call => Friends.Answer(Arrive(call, (string?)call.Body["targetTuid"] ?? ""))));
        routes.Post("friend_referral/reduce_gifts_unclaimed", ForPlayer(ReduceGifts));
        routes.Post("friend_referral/set_ftue_viewed", ForPlayer(static call =>
        {
            Save(call, Claimed(call).Gifts, (bool?)call.Body["ftueViewed"] ?? true);
            return Friends.Answer("");
        }));
        routes.Post("friend_referral/link_shared", ForPlayer(Share));
    }

    /// <summary>
    /// Rows of all players that lie ahead of call.Now are pulled to it, so those newcomers are no
    /// longer waited for. Earlier rows keep their time.
    /// </summary>
    public override void SetBack(Call call, TimeSpan by) =>
        call.Store.Run($"update referral set arrives = min(arrives, {call.Now.ToUnixTimeMilliseconds()})");

    private static Answer ForPlayer(Answer answer) => call => call.Caller == "" ? Reply.Refusal("auth failure", status: 403) : answer(call);

    private static List<(string Newcomer, long Arrived)> Arrived(Call call) =>
        Planned(call).FindAll(one => one.Arrives <= WorldClock.Now(call).ToUnixTimeMilliseconds());

    private static List<(string Newcomer, long Arrives)> Planned(Call call) =>
        call.Store.All($"select newcomer, arrives from referral where referrer = {call.Caller} order by arrives", static row => (row.GetString(0), row.GetInt64(1)));

    /// <summary>
    /// A player without a row gets the tuple's default, no gifts and not seen.
    /// </summary>
    private static (int Gifts, bool HasSeen) Claimed(Call call) =>
        call.Store.All($"select claimed, ftue_viewed from referral_gifts where owner = {call.Caller}", static row => (row.GetInt32(0), row.GetInt32(1) != 0)).FirstOrDefault();

    /// <summary>
    /// Leaves request out, so an update keeps the number of the last request. Both values are
    /// overwritten, so a caller that changes one must read the other first.
    /// </summary>
    private static void Save(Call call, int claimed, bool hasSeen) => call.Store.Run($"""
        insert into referral_gifts (owner, claimed, ftue_viewed) values ({call.Caller}, {claimed}, {(hasSeen ? 1 : 0)})
            on conflict do update set claimed = excluded.claimed, ftue_viewed = excluded.ftue_viewed
        """);

    private static JsonObject Describe(Call call)
    {
        var (total, (claimed, hasSeen)) = (Arrived(call).Count, Claimed(call));
        return new JsonObject { ["totalReferred"] = total, ["giftsUnclaimed"] = total - claimed, ["ftueViewed"] = hasSeen };
    }

    private static JsonObject List(Call call)
    {
        var claimed = Claimed(call).Gifts;
        // Gifts aren't tied to newcomers, so the earliest arrivals are marked first: with three
        // arrived and one claimed, only index 0 is marked.
        return new JsonObject
        {
            ["friendReferralModels"] = new JsonArray([.. Arrived(call).Select((one, i) => new JsonObject
            {
                ["originTuid"] = call.Caller, ["targetTuid"] = one.Newcomer, ["inviteAcceptedUpdate"] = one.Arrived, ["giftClaimed"] = i < claimed,
            })]),
            ["success"] = true, ["errorMessage"] = "",
        };
    }

    /// <summary>The caller has come by somebody's link. That happens once in a life.</summary>
    private static string Arrive(Call call, string referrer)
    {
        if (referrer == call.Caller) return "self_referral";
        if (Players.Find(call.Store, referrer) == null && People.Get(referrer) == null) return "unknown_player";
        // The newcomer is the primary key, so he can't get a second row. Naming the same referrer
        // again is a success, naming another is refused.
        var former = call.Store.All($"select referrer from referral where newcomer = {call.Caller}", static row => row.GetString(0)).FirstOrDefault();
        if (former != null) return former == referrer ? "" : "already_referred";
        call.Store.Run($"insert into referral values ({call.Caller}, {referrer}, {WorldClock.Now(call).ToUnixTimeMilliseconds()})");
        return "";
    }

    /// <summary>The game gives what it counts, so who asks again under the same number hears the same.</summary>
    private static Reply ReduceGifts(Call call)
    {
        var request = call.Text("requestId");
        if (request != "" && call.Store.One<string>($"select request from referral_gifts where owner = {call.Caller}") == request) return Friends.Answer("");
        var (taken, (claimed, hasSeen)) = ((int?)call.Body["giftsClaimed"] ?? 0, Claimed(call));
        // With three arrived and two claimed, taking one passes and taking two is refused.
        if (taken < 1 || claimed + taken > Arrived(call).Count) return Reply.Refusal("no gifts", status: 409);
        Save(call, claimed + taken, hasSeen);
        // Needs the row that Save has just made sure of, for an update without a row would store
        // nothing. Only the latest number is kept.
        call.Store.Run($"update referral_gifts set request = {request} where owner = {call.Caller}");
        return Friends.Answer("");
    }

    /// <summary>Somebody reads the link within the hour.</summary>
    private static Reply Share(Call call)
    {
        var now = WorldClock.Now(call).ToUnixTimeMilliseconds();
        // The link may be shared twice in a second.
        var planned = Planned(call);
        if (planned.Count(one => one.Arrives > now - Day.TotalMilliseconds) < MostADay)
        {
            // Newcomers of all referrers are left out, not only the caller's, since a person can
            // be in the table only once.
            var known = call.Store.All($"select newcomer from referral", static row => row.GetString(0)).ToHashSet();
            var strangers = People.All.Where(person => !known.Contains(person.Id)).ToList();
            if (strangers.Count == 0) return Friends.Answer("");
            // The number of planned rows feeds the dice too, so a second share at the same moment
            // draws from other input than the first.
            var newcomer = strangers[(int)(Dice.Number(call.Caller, now, planned.Count) % (ulong)strangers.Count)].Id;
            var arrives = now + (long)TimeSpan.FromMinutes(Dice.Between(10, 60, call.Caller, now, planned.Count)).TotalMilliseconds;
            call.Store.Run($"insert into referral values ({newcomer}, {call.Caller}, {arrives})");
        }
        return Friends.Answer("");
    }
}
