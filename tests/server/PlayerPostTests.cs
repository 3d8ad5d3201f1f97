using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class PlayerPostTests : IDisposable
{
    private readonly BackendFixture game = new();

    public void Dispose() => game.Dispose();

    private static JsonObject Change(JsonNode player, int coins, string? postId = null, int versionsAhead = 1) => new()
    {
        ["uuid"] = player["uuid"]!.DeepClone(),
        ["deviceId"] = player["deviceId"]!.DeepClone(),
        ["version"] = (long)player["version"]! + versionsAhead,
        ["tokenBalance"] = coins,
        ["postId"] = postId,
    };

    [Fact]
    public void CoinsOfARepeatedPostCountOnce()
    {
        var player = game.SignUp();
        var post = Change(player, 300);
        Assert.Equal(2800, (long)game.Post("player/v1", post.DeepClone())["tokenBalance"]!);
        var repeated = game.Post("player/v1", post.DeepClone());
        Assert.Equal((2800, 2, ""), ((long)repeated["tokenBalance"]!, (long)repeated["version"]!, (string)repeated["error"]!));
    }

    [Fact]
    public void APostThatGrewAfterItsReplyWasLostAddsOnlyWhatIsNew()
    {
        var player = game.SignUp();
        var id = Guid.NewGuid().ToString();
        game.Post("player/v1", Change(player, 300, id));
        Assert.Equal(2850, (long)game.Post("player/v1", Change(player, 350, id))["tokenBalance"]!);
    }

    [Fact]
    public void OverlappingPostsBothCount()
    {
        var player = game.SignUp();
        var (first, second) = (Guid.NewGuid().ToString(), Guid.NewGuid().ToString());
        game.Post("player/v1", Change(player, 100, first));
        var conflict = game.Post("player/v1", Change(player, 100, second));
        Assert.Equal(("version_mismatch", 2, 2600), ((string)conflict["error"]!, (long)conflict["version"]!, (long)conflict["tokenBalance"]!));
        Assert.Equal(2700, (long)game.Post("player/v1", Change(player, 100, second, 2))["tokenBalance"]!);
        Assert.Equal(2700, (long)game.Post("player/v1", Change(player, 100, first))["tokenBalance"]!);
    }

    [Fact]
    public void ANewPlayerWhoseReplyWasLostIsNotMadeTwice()
    {
        var id = Guid.NewGuid().ToString();
        var first = game.SignUp(id);
        var second = game.SignUp(id);
        Assert.Equal((string)first["uuid"]!, (string)second["uuid"]!);
        Assert.Equal(2500, (long)second["tokenBalance"]!);
        Assert.True((bool)second["isFirstTimePlayerCreation"]!);
    }

    [Theory]
    [InlineData(true, 2500)]
    [InlineData(false, 2800)]
    public void AKillLeavesAPostWholeOrUndoneAndItsRepetitionPaysOnce(bool beforeCommit, long left)
    {
        var player = game.SignUp();
        var post = Change(player, 300);
        var disk = "";
        if (beforeCommit) game.Backend.BeforeCommit = () => disk = game.CopyData();
        game.Post("player/v1", post.DeepClone());
        if (!beforeCommit) disk = game.CopyData();

        game.Restart(disk);
        Assert.Equal(left, (long)game.Get($"player/v2?appVersion=1&hashedUUID={player["hashedUUID"]}")[0]!["tokenBalance"]!);
        Assert.Equal(2800, (long)game.Post("player/v1", post.DeepClone())["tokenBalance"]!);
    }

    [Fact]
    public void AFullDiskChangesNothing()
    {
        var player = game.SignUp();
        var post = Change(player, 300);
        post["leaderboardEventId"] = new string('x', 100_000);
        game.Backend.Transact(store => store.Run($"pragma max_page_count = 1"));
        Assert.Equal(500, game.Backend.Answer(game.Request("POST", "player/v1", post.DeepClone())).Status);
        game.Backend.Transact(store => store.Run($"pragma max_page_count = 1000000"));
        Assert.Equal(2800, (long)game.Post("player/v1", post)["tokenBalance"]!);
    }

    [Fact]
    public void ARequestThatFailsHoldsUpNobody()
    {
        var player = game.SignUp();
        game.Backend.BeforeCommit = static () => throw new IOException("No space left on device");
        Assert.Equal(500, game.Backend.Answer(game.Request("POST", "player/v1", Change(player, 300))).Status);
        game.Backend.BeforeCommit = null;
        // The same thread may enter twice, so that only another one notices a lock that was left.
        var coins = 0L;
        var next = new Thread(() => coins = game.Coins) { IsBackground = true };
        next.Start();
        Assert.True(next.Join(TimeSpan.FromSeconds(10)), "the backend is still locked");
        Assert.Equal(2500, coins);
    }

    [Theory]
    [InlineData("4A==", "mA==", "+A==")]
    [InlineData("/4A=", "4A==", "/4A=")]
    [InlineData("", "kkkk", "kkkk")]
    public void LevelsEarnedAnywhereStayEarned(string first, string second, string expected)
    {
        var player = game.SignUp();
        foreach (var progress in new[] { first, second })
        {
            var post = Change(player, 0);
            post["levelData"] = new JsonArray(new JsonObject { ["trackId"] = 0, ["unlocked"] = progress, ["numFails"] = 0 });
            player = game.Post("player/v1", post);
        }
        Assert.Equal(expected, (string)player["levelData"]![0]!["unlocked"]!);
    }

    [Theory]
    [InlineData("<size=999>A", "size=999A")]
    [InlineData("[[[coin]]", "[coin]]")]
    [InlineData("Marlu of the very many shells", "Marlu of the very many s")]
    [InlineData("Marlu of the very many \U0001F41A", "Marlu of the very many ")]
    public void ANameIsPlainAndShort(string typed, string known)
    {
        var player = game.SignUp();
        var post = Change(player, 0);
        (post["playerName"], post["clubMVPPlayerData"]) = (typed, "no record");
        game.Post("player/v1", post);
        var seen = game.Get($"player/v1?paramType=uuid&paramValue={player["uuid"]}")[0]!;
        Assert.Equal((known, null), ((string?)seen["playerName"], seen["clubMVPPlayerData"]));
    }

    /// <summary>Each post carries what the game knows of it, and it may not have heard yet.</summary>
    [Fact]
    public void ATitleGivenMeanwhileStays()
    {
        var player = game.SignUp();
        game.Backend.Transact(store =>
        {
            ClubPerks.NameMvp(store, (string)player["uuid"]!, "week", new WeekResult("club", 100, 20, [], 50, 1, false));
            return 0;
        });
        var post = Change(player, 10);
        post["clubMVPPlayerData"] = new JsonObject { ["lifetimeClubMVPCount"] = 0, ["lastClubPerkEventId"] = null };
        Assert.Equal("week", (string?)game.Post("player/v1", post)["clubMVPPlayerData"]!["lastClubPerkEventId"]);
    }

    [Fact]
    public void OthersSeeAPlayerButCannotActForHim()
    {
        var victim = game.SignUp();
        game.SignUp();
        var seen = game.Get($"player/v1?paramType=uuid&paramValue={victim["uuid"]}")[0]!.AsObject();
        Assert.DoesNotContain(seen, member => member.Key is "hashedUUID" or "deviceId" or "lorvaneAccessToken" or "tokenBalance");

        var theft = Change(victim, -2500);
        theft.Remove("deviceId");
        Assert.Equal("auth failure", (string)game.Post("player/v1", theft)["error"]!);
    }
}
