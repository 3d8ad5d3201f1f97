using System.Text.Json.Nodes;

namespace Server;

/// <summary>Friendships: who knows whom, who asked, and how the others look. The player speaks for himself alone.</summary>
internal sealed class Friends : Feature
{
    private Lazy<FriendRules> rules = null!;

    public override IReadOnlyList<string> Schema =>
    [
        """
        create table friendship (origin text, target text, status text not null, updated integer not null, origin_helped integer not null,
            target_helped integer not null, answers_at integer not null, says_yes integer not null, helps_at integer not null,
            best_relay integer not null, primary key (origin, target)) without rowid;
        create index friendship_target on friendship (target);
        create table friend_circle (owner text primary key, asked integer not null, claimed integer not null, next_invite integer not null,
            next_relay integer not null) without rowid;
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        rules = FriendRules.From(backend.Options.TablesFolder);
        routes.Get("friend_center/friendships", call => ForOwner(call, call["tuid"], List));
        routes.Get("friend_center/notifications", call => ForOwner(call, call["tuid"], Count));
        routes.Get("friend_center/profiles", Describe);
        routes.Post("friend_center/change_friendship", call => ForOwner(call, (string?)call.Body["selfTuid"], Change));
    }

    public override void SetBack(Call call, TimeSpan by)
    {
        var (now, ahead) = (call.Now.ToUnixTimeMilliseconds(), (long)by.TotalMilliseconds);
        call.Store.Run($"""
            update friendship set
                updated = updated - iif(updated > {now}, {ahead}, 0), answers_at = answers_at - iif(answers_at > {now}, {ahead}, 0),
                origin_helped = origin_helped - iif(origin_helped > {now}, {ahead}, 0),
                target_helped = target_helped - iif(target_helped > {now}, {ahead}, 0), helps_at = helps_at - iif(helps_at > {now}, {ahead}, 0);
            update friend_circle set
                asked = asked - iif(asked > {now}, {ahead}, 0), claimed = claimed - iif(claimed > {now}, {ahead}, 0),
                next_invite = next_invite - iif(next_invite > {now}, {ahead}, 0), next_relay = next_relay - iif(next_relay > {now}, {ahead}, 0);
            """);
    }

    /// <summary>Everybody asks about himself, and the access token says who that is.</summary>
    public static Reply ForOwner(Call call, string? owner, Func<Call, JsonNode> answer) =>
        call.Caller == "" || owner != call.Caller ? Reply.Refusal("auth failure", status: 403) : answer(call);

    public static JsonObject Answer(string error) => new() { ["error"] = error };

    private JsonObject List(Call call)
    {
        var circle = FriendCircle.Load(call, call.Caller, rules.Value);
        var inNeed = FriendCoins.InNeed(call, circle, rules.Value);
        return new JsonObject
        {
            ["friendships"] = new JsonArray([.. circle.Friends.Concat(circle.Invites).Select(one => one.Describe(inNeed.Contains(one), FriendCoins.OfThisWeek(one, circle)))]),
            ["lastCoinRequestMillisTime"] = circle.Asked, ["lastCoinClaimMillisTime"] = circle.Claimed, ["didUpdate"] = true,
        };
    }

    /// <summary>What the player did himself is no news.</summary>
    private JsonObject Count(Call call)
    {
        var circle = FriendCircle.Load(call, call.Caller, rules.Value);
        long.TryParse(call["lastConfirmedClear"], out var confirmedSeen);
        long.TryParse(call["lastPendingClear"], out var pendingSeen);
        var coins = (FriendCoins.MayAsk(circle, rules.Value) ? 1 : 0) + (FriendCoins.Waiting(circle, rules.Value) > 0 ? 1 : 0);
        return new JsonObject
        {
            ["notifications"] = new JsonArray(
                Entry("confirmed_friends", circle.Friends.Count(one => one.Origin == circle.Owner && one.Updated > confirmedSeen)),
                Entry("pending_friends", circle.Invites.Count(one => one.Target == circle.Owner && one.Updated > pendingSeen)),
                Entry("coin_sharing", coins)),
        };

        static JsonObject Entry(string key, int count) => new() { ["key"] = key, ["count"] = count };
    }

    private JsonObject Change(Call call)
    {
        var circle = FriendCircle.Load(call, call.Caller, rules.Value);
        var (other, me) = ((string?)call.Body["targetTuid"] ?? "", circle.Owner);
        var friendship = circle.With(other);
        return Answer((string?)call.Body["change"] switch
        {
            "Invite" => Invite(call, circle, other),
            "Confirm" => circle.Friends.Count() >= rules.Value.MostFriends ? "max_friends" : To(Friendship.Confirmed, friendship is { IsPending: true } && friendship.Target == me),
            "Reject" => To(Friendship.Rejected, friendship is { IsPending: true } && friendship.Target == me),
            "Cancel" => To(Friendship.Canceled, friendship is { IsPending: true } && friendship.Origin == me),
            "Remove" => To(Friendship.Ended, friendship is { IsConfirmed: true }),
            "Block" => To(Friendship.Blocked, friendship != null),
            _ => "unknown_change",
        });

        // An answer may have been lost, and the game asks once more.
        string To(string status, bool isAllowed)
        {
            if (friendship?.Status == status) return "";
            if (!isAllowed) return "not_allowed";
            (friendship!.Status, friendship.Updated) = (status, circle.Time);
            circle.Save(friendship);
            return "";
        }
    }

    private string Invite(Call call, FriendCircle circle, string other)
    {
        if (other == circle.Owner || People.Get(other) == null && Players.Find(call.Store, other) == null) return "unknown_player";
        var sent = circle.Invites.Count(one => one.Origin == circle.Owner);
        switch (circle.With(other))
        {
            case { IsConfirmed: true }:
                return "";
            case { IsPending: true } known when known.Origin == circle.Owner:
                return "";
            case { Status: Friendship.Blocked }:
                return "blocked";
            case { IsPending: true } asked:
                // Both want it.
                (asked.Status, asked.Updated) = (Friendship.Confirmed, circle.Time);
                circle.Save(asked);
                return "";
        }
        if (circle.Friends.Count() >= rules.Value.MostFriends) return "max_friends";
        if (sent >= rules.Value.MostFriends + rules.Value.MostInvitesOver - circle.Friends.Count()) return "max_invites";
        var isFirst = !circle.HasInvited;
        var friendship = circle.Begin(circle.Owner, other, circle.Time);
        if (People.Get(other) is { } person) PlanAnswer(friendship, person, isFirst);
        circle.Save(friendship);
        return "";
    }

    /// <summary>Most say yes within half an hour, the very first at once; the others sleep on it.</summary>
    private static void PlanAnswer(Friendship friendship, Person person, bool isFirst)
    {
        friendship.SaysYes = isFirst || Dice.Roll(friendship.Origin, person.Number, friendship.Updated) < 0.85;
        var seconds = isFirst ? Dice.Between(25, 75, "first answer", person.Number)
            : friendship.SaysYes ? Dice.Between(60, 1800, "answer", person.Number, friendship.Updated) : Dice.Between(70_000, 110_000, "answer", person.Number, friendship.Updated);
        friendship.AnswersAt = friendship.Updated + (long)(seconds * 1000);
    }

    /// <summary>Who is unknown is left out.</summary>
    private Reply Describe(Call call)
    {
        if (call.Caller == "") return new JsonObject { ["profiles"] = new JsonArray() };
        var now = WorldClock.Now(call);
        var places = new Whereabouts(call);
        var profiles = call["requestedProfileTuids"].Split(',').Distinct().Select(id =>
            People.Get(id) is { } person ? FriendProfiles.Of(call.Store, person, places.Friends.GetValueOrDefault(id), places, now)
                : Players.Find(call.Store, id) is { } player ? FriendProfiles.Of(player, now) : null);
        return new JsonObject { ["profiles"] = new JsonArray([.. profiles.OfType<JsonNode>()]) };
    }
}
