using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>Friends, their coins and their relays, as the backend lives them, with the clock moved.</summary>
public sealed class FriendTests : IDisposable
{
    private readonly SetClock clock = new(new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero));
    private readonly BackendFixture game;
    private readonly string me;

    public FriendTests()
    {
        game = new BackendFixture(null, Path.Combine(Resources.Folder, "data", "tables"), clock);
        me = (string)game.SignUp()["uuid"]!;
        var won = new byte[9];
        for (var level = 0; level < 20; level++) won[level * 3 / 8] |= (byte)(0x80 >> (level * 3 % 8));
        game.Post("player/v1", new JsonObject
        {
            ["uuid"] = me, ["version"] = 2, ["levelData"] = new JsonArray(new JsonObject { ["trackId"] = 0, ["unlocked"] = Convert.ToBase64String(won) }),
        });
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TwoInvitesWaitAndTheFirstOneSentIsAcceptedAtOnce()
    {
        var first = List();
        Assert.Equal(["Pending", "Pending"], first.Select(static one => one.Status));
        Assert.All(first, one => Assert.NotEqual(me, one.Origin));
        Assert.Equal(2, Badge("pending_friends"));
        Assert.Equal("", Change(first[0].Origin, "Confirm"));
        Assert.Equal("", Change(first[1].Origin, "Reject"));
        Assert.Equal("", Change(Somebody(0).Id, "Invite"));
        Assert.Equal(("unknown_player", "unknown_player", "not_allowed"), (Change(me, "Invite"), Change("nobody", "Invite"), Change(Somebody(0).Id, "Confirm")));
        Assert.Equal(0, Badge("confirmed_friends"));

        clock.Now += TimeSpan.FromSeconds(90);
        Assert.Equal([Somebody(0).Id, first[0].Origin], List().Select(one => one.Status == "Confirmed" ? one.Origin == me ? one.Target : one.Origin : ""));
        Assert.Equal(1, Badge("confirmed_friends"));

        // While the player is away there never are more than three, and they don't wait for ever.
        clock.Now += TimeSpan.FromDays(60);
        var later = List().Count(static one => one.Status == "Pending");
        Assert.InRange(later, 1, 3);
        clock.Now += TimeSpan.FromMinutes(5);
        Assert.Equal(later, List().Count(static one => one.Status == "Pending"));
    }

    /// <summary>Who is known plays on, and everybody sees the same of him.</summary>
    [Fact]
    public void FriendsGetFurtherOnTheIslands()
    {
        var friend = Somebody(0);
        Befriend(friend.Id);
        List();
        var before = Level();
        clock.Now += TimeSpan.FromDays(20);
        Assert.InRange(Level(), before + 1, Islands.LevelBehindAll);
        Assert.Equal(friend.Level, before);
        var record = game.Get($"player/v1?paramType=uuid&paramValue={friend.Id}")[0]!;
        var won = Convert.FromBase64String((string)record["levelData"]![0]!["unlocked"]!);
        Assert.Equal(Level() - 1, Enumerable.Range(0, won.Length * 8 / 3).Count(level => (won[level * 3 / 8] & (0x80 >> (level * 3 % 8))) != 0));

        int Level() => (int)game.Get($"friend_center/profiles?requestedProfileTuids={friend.Id}")["profiles"]![0]!["level"]!;
    }

    [Fact]
    public void FriendsHelpSoonAndTheirCoinsArePaidOnce()
    {
        Befriend(Somebody(0).Id);
        var before = game.Coins;
        Assert.Equal("nothing_to_collect", Coin("collect"));
        Assert.Equal("", Coin("request"));
        Assert.Equal("too_early", Coin("request"));
        clock.Now += TimeSpan.FromMinutes(3);
        Assert.Equal("", Coin("collect"));
        Assert.Equal(before + 50, game.Coins);
        Assert.Equal("nothing_to_collect", Coin("collect"));
        Assert.Equal(before + 50, game.Coins);
    }

    [Fact]
    public void FriendsAskForNoRelayOnTheFirstDay()
    {
        clock.Now += TimeSpan.FromSeconds(1.9);
        List();
        // A request that was overtaken.
        clock.Now -= TimeSpan.FromSeconds(0.1);
        List();
        Befriend(Somebody(0).Id);
        Assert.Equal("", Relay("list"));
        Assert.Empty(relays);
    }

    [Fact]
    public void ARelayGoesOnByTurnsAndGrowsByExactlyWhatItsRoundEarned()
    {
        var friend = Somebody(0).Id;
        Befriend(friend);
        Assert.Equal("", Relay("create", friend));
        // An answer may be lost on its way; another friend or another day is a new question.
        Assert.Equal("", Relay("create", friend));
        Assert.Single(relays);
        clock.Now += TimeSpan.FromMinutes(3);
        Assert.Equal("ERROR_CHALLENGE_WITH_FRIEND_ALREADY_IN_DIFFERENT_SLOT", Relay("create", friend));
        Assert.Equal("ACCEPTED", (string)Current["friendChallengeStatus"]!);

        PlayTurn(wins: 2);
        Assert.Equal(friend, Turn());
        Assert.Equal("ERROR_INVALID_TASK", Progress(Tasks()[1], 5, 0));
        clock.Now += TimeSpan.FromSeconds(61);
        Assert.Equal("", Relay("list"));
        Assert.Equal(me, Turn());
        Assert.Equal("ERROR_INVALID_STATUS", Reward("claim_reward_v2"));
        var end = (long)Current["endTimeInTicks"]!;
        PlayTurn(wins: 1);

        Assert.Equal(TimeSpan.FromMinutes(300), TimeSpan.FromTicks((long)Current["endTimeInTicks"]! - end));

        var coins = game.Coins;
        Assert.Equal("", Reward("claim_reward_v2"));
        var paid = game.Coins - coins;
        Assert.InRange(paid, 300, 799);
        Assert.Equal(paid, (int)shown[0]!["rewardNum"]!);
        // The game was closed before the chest opened.
        Assert.Equal("ERROR_ALREADY_REWARDED", Reward("claim_reward_v2"));
        Assert.Equal(paid, (int)shown[0]!["rewardNum"]!);
        Assert.Equal(coins + paid, game.Coins);
        Assert.Equal("", Reward("reward_displayed"));
        Assert.Equal("ERROR_INVALID_STATUS", Reward("claim_reward_v2"));
    }

    [Fact]
    public void WhatIsOverIsPutAwayAndAnUntakenChestIsPaidByTheNextOne()
    {
        var friend = Somebody(0).Id;
        Befriend(friend);
        Relay("create", friend);
        clock.Now += TimeSpan.FromMinutes(1);
        Relay("list");
        var coins = game.Coins;
        Run(1);
        Run(2);
        Assert.InRange(game.Coins - coins, 300, 799);

        // In the third round each win counts.
        var end = (long)Current["endTimeInTicks"]!;
        Run(3);
        var wins = Current["previousFriendChallengeStreakModel"]!["tasks"]!.AsArray().Sum(static task => (int)task!["wins"]!);
        Assert.Equal(TimeSpan.FromMinutes(480 + 60 * wins), TimeSpan.FromTicks((long)Current["endTimeInTicks"]! - end));
        Assert.True(wins >= 5);

        clock.Now += TimeSpan.FromDays(3);
        Relay("list");
        Assert.Equal(("EXPIRED", 0), ((string)Current["friendChallengeStatus"]!, Tasks().Count));
        Assert.Equal("", Reward("claim_reward_v2"));
        Assert.Equal("", Status("EXPIRE_DISMISSED"));
        Assert.DoesNotContain(relays, one => (string)one!["friendTuid"]! == friend);
        Assert.Equal("", Relay("create", friend));

        void Run(int round)
        {
            do
            {
                if (Turn() == me) PlayTurn(wins: 1);
                clock.Now += TimeSpan.FromMinutes(41);
                Relay("list");
            }
            while ((int)Current["currentFriendChallengeStreakModel"]!["streakSequence"]! == round);
        }
    }

    [Fact]
    public void NobodySpeaksForAnother()
    {
        Assert.Equal(403, game.Backend.Answer(game.Request("GET", "friend_center/friendships?tuid=somebody")).Status);
        Assert.Equal(403, game.Backend.Answer(game.Request("POST", "friend_center/collect_coin_help", new JsonObject { ["selfTuid"] = "somebody" })).Status);
        Assert.Equal(403, game.Backend.Answer(game.Request("POST", "friend_center/friend_challenge/create", new JsonObject { ["creatorTuid"] = "somebody" })).Status);
    }

    private JsonArray relays = [];
    private JsonArray shown = [];

    private JsonNode Current => relays[0]!;

    private static Person Somebody(int which) => People.All.Where(static one => one.Pace > 20).ElementAt(which);

    private void Befriend(string friend)
    {
        Assert.Equal("", Change(friend, "Invite"));
        clock.Now += TimeSpan.FromSeconds(90);
    }

    private (string Origin, string Target, string Status)[] List() => [.. game.Get($"friend_center/friendships?tuid={me}")["friendships"]!.AsArray()
        .Select(static one => ((string)one!["originTuid"]!, (string)one["targetTuid"]!, (string)one["status"]!))];

    private int Badge(string key) => (int)game.Get($"friend_center/notifications?tuid={me}&lastConfirmedClear=0&lastPendingClear=0")["notifications"]!.AsArray()
        .First(one => (string)one!["key"]! == key)!["count"]!;

    private string Change(string target, string change) =>
        (string)game.Post("friend_center/change_friendship", new JsonObject { ["selfTuid"] = me, ["targetTuid"] = target, ["change"] = change })["error"]!;

    private string Coin(string what) => (string)game.Post($"friend_center/{what}_coin_help", new JsonObject { ["selfTuid"] = me, ["shareConfigId"] = "friends1" })["error"]!;

    private string Relay(string what, string friend = "") => Read(what == "list" ? game.Get($"friend_center/friend_challenge/challenges?tuid={me}")
        : game.Post($"friend_center/friend_challenge/{what}", new JsonObject { ["creatorTuid"] = me, ["friendTuid"] = friend, ["modelVersion"] = 2 }));

    private string Status(string status) => Read(game.Post("friend_center/friend_challenge/status",
        new JsonObject { ["challengeId"] = (string)Current["challengeId"]!, ["friendChallengeStatus"] = status, ["tuid"] = me }));

    private string Reward(string what) => Read(game.Post($"friend_center/friend_challenge/{what}",
        new JsonObject { ["challengeId"] = (string)Current["challengeId"]!, ["streakInstanceId"] = "any", ["playerId"] = me }));

    private string Progress(JsonNode task, int progress, int wins) => Read(game.Post("friend_center/friend_challenge/progress", new JsonObject
    {
        ["challengeId"] = (string)Current["challengeId"]!, ["taskInstanceId"] = (string)task["taskInstanceId"]!, ["playerId"] = me, ["progress"] = progress, ["wins"] = wins,
    }));

    private List<JsonNode> Tasks() => [.. Current["currentFriendChallengeStreakModel"]!["tasks"]!.AsArray().OfType<JsonNode>()];

    private JsonNode Ongoing() => Tasks().First(static task => (int)task["progress"]! < (int)task["goal"]!);

    private string Turn() => (string)Ongoing()["playerId"]!;

    private void PlayTurn(int wins) => Assert.Equal("", Progress(Ongoing(), 100_000, wins));

    private string Read(JsonNode answer)
    {
        (relays, shown) = (answer["model"]!.AsArray(), answer["metadata"]!["rewardsToDisplay"]!.AsArray());
        return (string)answer["error"]!;
    }
}
