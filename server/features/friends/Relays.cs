/*
 * Serves the requests about relays and stores what they change. Each route loads the caller's
 * relays first, and that alone can change them: Load lets planned answers and turns happen up to
 * now, saves what moved, and may add a relay that a friend asks for. A posted action then works on
 * the same list and returns an error code, empty for success, and List describes the list as the
 * action left it. Map has to run before any request, as it fills the fields that the rest uses.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>The relays of friends. Every answer lists all that the player has, also one that refuses.</summary>
internal sealed class Relays : Feature
{
    private const string SlotsFull = "ERROR_CHALLENGE_SLOTS_FULL", AlreadyWithFriend = "ERROR_CHALLENGE_WITH_FRIEND_ALREADY_IN_DIFFERENT_SLOT",
        NotFound = "ERROR_NOT_FOUND", InvalidStatus = "ERROR_INVALID_STATUS", InvalidTask = "ERROR_INVALID_TASK", InvalidParameters = "ERROR_INVALID_PARAMETERS",
        AlreadyRewarded = "ERROR_ALREADY_REWARDED", IsCanceled = "ERROR_CHALLENGE_CANCELED";

    /// <summary>So long a request may come again because its answer was lost.</summary>
    private static readonly TimeSpan Repeats = TimeSpan.FromMinutes(2);

    private RelayRules rules = null!;
    private Lazy<FriendRules> friendRules = null!;
    private RewardRecords rewards = null!;
    private GiftBoxes boxes = null!;

    /// <summary>
    /// The record holds the whole relay as JSON. Creator and friend repeat two of its values as
    /// columns, so that a player's relays can be found by index.
    /// </summary>
    public override IReadOnlyList<string> Schema =>
    [
        """
        create table relay (id text primary key, creator text not null, friend text not null, record text not null);
        create index relay_creator on relay (creator);
        create index relay_friend on relay (friend);
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        const string root = "friend_center/friend_challenge";
        var tables = backend.Options.TablesFolder;
        (rules, friendRules, rewards, boxes) = (new RelayRules(tables), FriendRules.From(tables), new RewardRecords(tables), new GiftBoxes(tables));
        routes.Get($"{root}/challenges", call => Friends.ForOwner(call, call["tuid"], call => List(call, Load(call), "")));
        Add("create", "creatorTuid", Create);
        Add("status", "tuid", WithRelay(ChangeStatus));
        Add("progress", "playerId", WithRelay(Progress));
        Add("claim_reward_v2", "playerId", WithRelay(Claim));
        Add("reward_displayed", "playerId", WithRelay(NoteSeen));

        void Add(string name, string owner, Func<Call, List<Relay>, string> act) => routes.Post($"{root}/{name}", call => Friends.ForOwner(call, (string?)call.Body[owner], call =>
        {
            var relays = Load(call);
            // The act is evaluated as an argument, before List's body runs, so a relay that it
            // adds or alters is already in the answer.
            return List(call, relays, act(call, relays));
        }));
    }

    private static JsonObject List(Call call, List<Relay> relays, string error)
    {
        // Finds items only for the relay named in the request, and only between payment and the
        // note that they were seen, as RewardFor gives nothing after that.
        var reward = relays.Find(relay => relay.Id == (string?)call.Body["challengeId"])?.RewardFor(call.Caller)?.Paid.GetValueOrDefault(call.Caller) ?? [];
        return new JsonObject
        {
            ["status"] = error == "" ? "ok" : "error", ["error"] = error,
            ["model"] = new JsonArray([.. relays.Where(relay => relay.IsListedFor(call.Caller)).Select(static relay => relay.Describe())]),
            ["metadata"] = new JsonObject
            {
                ["rewardsToDisplay"] = new JsonArray([.. reward.Select(static item =>
                    new JsonObject { ["rewardType"] = item.Kind, ["rewardSubtype"] = item.Subtype, ["rewardNum"] = item.Amount })]),
            },
        };
    }

    public override void SetBack(Call call, TimeSpan by)
    {
        foreach (var relay in call.Store.All($"select record from relay", Relay.Read))
            if (relay.SetBack(call.Now, by)) relay.Save(call.Store);
    }

    /// <summary>
    /// Searches only the caller's own relays, so the id of a relay between two others gives
    /// NotFound.
    /// </summary>
    private static Func<Call, List<Relay>, string> WithRelay(Func<Call, Relay, string> act) => (call, relays) =>
        relays.Find(relay => relay.Id == (string?)call.Body["challengeId"]) is { } relay ? act(call, relay) : NotFound;

    private List<Relay> Load(Call call)
    {
        var circle = FriendCircle.Load(call, call.Caller, friendRules.Value);
        var relays = Relay.Of(call.Store, call.Caller);
        foreach (var relay in relays)
            if (relay.Live(circle.Now, rules)) Save(call, relay);
        // A NextRelay of 0 never comes due.
        if (circle.NextRelay > 0 && circle.NextRelay <= circle.Time) BeAsked(call, circle, relays);
        return relays;
    }

    private void Save(Call call, Relay relay)
    {
        // An owed round has already been replaced in the relay, so its chest is paid here, before
        // the record is written without it.
        foreach (var (player, round) in relay.Owed) Pay(call, player, round);
        relay.Save(call.Store);
        // Raises BestRelay and never lowers it. The number is that of the round under way, so a
        // relay just asked for already counts as 1.
        foreach (var friendship in Friendship.Of(call.Store, relay.Creator).Where(one => one.OtherThan(relay.Creator) == relay.Friend && one.BestRelay < relay.Current.Number))
        {
            friendship.BestRelay = relay.Current.Number;
            friendship.Save(call.Store);
        }
    }

    /// <summary>One friend a day asks for a relay. Some think better of it before the player answers.</summary>
    private void BeAsked(Call call, FriendCircle circle, List<Relay> relays)
    {
        // The next time is saved before anything is checked. If nobody is free or the slots are
        // full, this asking is dropped and the next comes 18 to 30 hours later.
        circle.NextRelay = circle.Time + (long)TimeSpan.FromHours(Dice.Between(18, 30, circle.Owner, circle.Time)).TotalMilliseconds;
        circle.SaveTimes();
        var free = circle.Friends.Select(friend => People.Get(friend.OtherThan(circle.Owner))).OfType<Person>().Where(person => !relays.Exists(relay => relay.IsListedFor(circle.Owner) && relay.IsBetween(person.Id, circle.Owner)))
            .OrderBy(person => Dice.Number(circle.Owner, circle.Time, person.Number)).FirstOrDefault();
        if (free == null || relays.Count(relay => relay.IsListedFor(circle.Owner)) >= rules.Slots) return;
        var asked = Relay.Begin(free.Id, circle.Owner, 2, circle.Now, rules);
        asked.IsFirst = !relays.Exists(static relay => relay.Status != Relay.Pending);
        // Otherwise AnswersAt stays null, which Live never takes as reached, and the question
        // stands until the player answers or the time runs out.
        if (Dice.Roll("thinks better", free.Number, circle.Time) < 0.15)
            (asked.AnswersAt, asked.Answer) = (circle.Now.AddHours(Dice.Between(1, 20, "thinks better", free.Number, circle.Time + 1)), Relay.Canceled);
        Save(call, asked);
        relays.Add(asked);
    }

    private string Create(Call call, List<Relay> relays)
    {
        var (friend, now) = ((string?)call.Body["friendTuid"] ?? "", WorldClock.Now(call));
        // Must come before the next check, which would refuse the repeat. The same request after
        // 30 seconds succeeds, after 3 minutes it gets AlreadyWithFriend.
        if (relays.Exists(relay => relay.IsOpen && relay.Creator == call.Caller && relay.Friend == friend && now - relay.Requested < Repeats)) return "";
        if (relays.Exists(relay => relay.IsOpen && relay.IsBetween(call.Caller, friend))) return AlreadyWithFriend;
        // Counts listed relays, not open ones: an expired one fills its slot until the player
        // dismisses it.
        if (relays.Count(relay => relay.IsListedFor(call.Caller)) >= rules.Slots) return SlotsFull;
        if (!Friendship.Of(call.Store, call.Caller).Exists(one => one.IsConfirmed && one.OtherThan(call.Caller) == friend)) return InvalidParameters;
        var relay = Relay.Begin(call.Caller, friend, Math.Clamp((int?)call.Body["modelVersion"] ?? 1, 1, 2), now, rules);
        relay.IsFirst = !relays.Exists(static relay => relay.Status != Relay.Pending);
        // One of the other people has his answer fixed now, and Live applies it once AnswersAt is
        // reached. A first relay is always accepted, a later one when the roll is below 0.9. Any
        // other friend gets no time here and answers through ChangeStatus.
        if (People.Get(friend) is { } person)
        {
            var says = relay.IsFirst || Dice.Roll("relay", person.Number, now.ToUnixTimeSeconds()) < 0.9;
            (relay.AnswersAt, relay.Answer) = (now.AddSeconds(Dice.Between(10, relay.IsFirst ? 30 : 90, "relay", person.Number, now.ToUnixTimeSeconds() + 1)), says ? Relay.Accepted : Relay.Rejected);
        }
        Save(call, relay);
        relays.Add(relay);
        return "";
    }

    private string ChangeStatus(Call call, Relay relay)
    {
        var (wanted, isCreator) = ((string?)call.Body["friendChallengeStatus"] ?? "", relay.Creator == call.Caller);
        // A repeated request succeeds without another save, and accepting twice doesn't move the
        // end.
        if (wanted == relay.Status) return "";
        switch (wanted)
        {
            case Relay.Accepted or Relay.Rejected when relay.Status == Relay.Canceled:
                return IsCanceled;
            case Relay.Accepted when relay.Status == Relay.Pending && !isCreator:
                relay.Accept(WorldClock.Now(call));
                break;
            case Relay.Rejected when relay.Status == Relay.Pending && !isCreator:
            case Relay.Canceled when relay.Status == Relay.Pending && isCreator:
                relay.Status = wanted;
                break;
            // Only the creator can dismiss a refusal, since IsListedFor already hides it from the
            // friend.
            case "REJECT_DISMISSED" when relay.Status == Relay.Rejected && isCreator:
            case "EXPIRE_DISMISSED" when relay.Status == Relay.Expired:
            case "COMPLETE_DISMISSED" when relay.Status == Relay.Completed:
                relay.DismissedBy.Add(call.Caller);
                break;
            default:
                return InvalidStatus;
        }
        Save(call, relay);
        return "";
    }

    private string Progress(Call call, Relay relay)
    {
        if (relay.Status != Relay.Accepted) return InvalidStatus;
        // A finished task or one of the previous round is accepted too, so a late repeat gets no
        // InvalidTask. Progress lower than the stored one changes nothing.
        if (!relay.Progress(call.Caller, (string?)call.Body["taskInstanceId"] ?? "", (int?)call.Body["progress"] ?? 0, (int?)call.Body["wins"] ?? 0, WorldClock.Now(call), rules))
            return InvalidTask;
        Save(call, relay);
        return "";
    }

    /// <summary>The game names the present round, but the reward is that of the finished one.</summary>
    private string Claim(Call call, Relay relay)
    {
        // Null while the round is unfinished, and again once its reward is both paid and seen.
        // Paid but not seen falls to the next line, and List still shows the items.
        if (relay.RewardFor(call.Caller) is not { } round) return InvalidStatus;
        if (round.Paid.ContainsKey(call.Caller)) return AlreadyRewarded;
        Pay(call, call.Caller, round);
        relay.Save(call.Store);
        return "";
    }

    private static string NoteSeen(Call call, Relay relay)
    {
        relay.NoteRewardSeen(call.Caller);
        relay.Save(call.Store);
        return "";
    }

    /// <summary>
    /// Leaves the items in round.Paid, by which Claim knows a repeat and List shows what was won.
    /// The relay isn't stored here, so the caller has to save it afterwards. A chest is drawn into
    /// its items, any other reward is paid as it is.
    /// </summary>
    private void Pay(Call call, string player, RelayRound round)
    {
        var reward = rewards.Find(round.Reward);
        var items = reward.Kind == "CHEST" ? boxes.Draw(reward.Subtype, round.Id + player) : [reward];
        foreach (var item in items) RewardRecords.Pay(call, player, item);
        round.Paid[player] = items;
    }
}
