using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>Clubs as the game asks for them: finding one, being in it, leading it.</summary>
public sealed class ClubRequestTests : IDisposable
{
    private readonly ClubGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhoIsOfferedAClubFindsThePeopleWhomHeSaw()
    {
        Assert.Equal("not found", ClubGame.ErrorOf(game.MyClub()));
        var offers = game.Get("clubs/recommendedV1a?langId=English&islandProgressTrack0=1&limit=30");
        Assert.Equal(30, offers["perks"]!.AsArray().Count);
        var club = offers["clubs"]![0]!.AsObject();
        var id = (string)club["clubId"]!;
        var before = game.MembersOf(id);
        Assert.Equal((int)club["memberCount"]!, before.Length);
        Assert.Equal(id, (string?)game.Join(id)["clubId"]);
        var after = game.MembersOf(id);
        Assert.Equal(before.Select(Describe).Append(game.Player).Order(), after.Select(Describe).Order());
        Assert.Equal((before.Length + 1, id), ((int)game.MyClub()["memberCount"]!, (string)game.Get($"clubs?userId={before[0]["userId"]}")["clubId"]!));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Join(id)));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Post("clubs/reqjoin", new { clubId = id, username = "Robin", progress = 1 })));

        // Into another one, which leaves the first.
        var next = (string)offers["clubs"]![1]!["clubId"]!;
        Assert.Null(ClubGame.ErrorOf(game.Join(next)));
        Assert.Equal((before.Length, next), (game.MembersOf(id).Length, (string)game.MyClub()["clubId"]!));
        Assert.Equal(next, (string)game.Act("leave")["clubId"]!);
        Assert.Equal("not found", ClubGame.ErrorOf(game.MyClub()));
        // Whom he has left isn't who would suit him.
        offers = game.Get("clubs/recommendedV1a?langId=English&islandProgressTrack0=1&limit=30");
        Assert.Empty(offers["clubs"]!.AsArray().Select(static one => (string)one!["clubId"]!).Intersect([id, next]));

        string Describe(JsonObject one) => (string)one["userId"]! == game.Player ? game.Player
            : $"{one["userId"]} {one["name"]} {one["coinContribution"]} {one["lastUpdate"]}";
    }

    [Fact]
    public void ClubsAreFoundByAnyPartOfTheirNamePageByPage()
    {
        var found = new List<string>();
        for (string? cursor = "0"; cursor != null;)
        {
            var page = game.Get($"clubs/search?name=THE!&limit=3&exactSearch=no&cursorStr={cursor}");
            found.AddRange(page["clubs"]!.AsArray().Select(static one => (string)one!["name"]!));
            cursor = (string?)page["cursor"];
        }
        Assert.True(found.Count > 6 && found.Distinct().Count() == found.Count
            && found.TrueForAll(static one => one.Contains("the", StringComparison.OrdinalIgnoreCase)));
        Assert.Equal("The Old Pier", (string)game.Get("clubs/search?name=the%20old%20pier&exactSearch=yes")["clubs"]![0]!["name"]!);
        Assert.Equal("not found", ClubGame.ErrorOf(game.Get("clubs/search?name=old%20pier&exactSearch=yes")));
    }

    /// <summary>In lists, on its own page, and from inside.</summary>
    [Fact]
    public void AClubIsInOneLeagueWhereverOneLooks()
    {
        var ranked = game.Get("clubs/perks/rank/top?limit=50")["array"]!.AsArray().ToDictionary(static one => (string)one!["club"]!["clubId"]!, static one => League(one!["perk"]!));
        Assert.True(ranked.Values.Distinct().Count() > 2);
        foreach (var club in ranked.Keys.Where(static id => ClubRecord.Original(id) is { IsPublic: true, Island: 1 }).Take(8))
        {
            Assert.Equal(ranked[club], League(game.Get($"clubs/perks?clubId={club}")));
            game.Join(club);
            Assert.Equal(ranked[club], League(game.Get($"clubs/perks?clubId={club}")));
            game.Act("leave");
            Assert.Equal(ranked[club], League(game.Get($"clubs/perks/rank?clubId={club}")["perk"]!));
        }

        // Who hasn't qualified for one yet has none.
        static string League(JsonNode perks) => ((string)perks["clubLeagueBucketId"]!).Split('_').ElementAtOrDefault(1) ?? "";
    }

    /// <summary>What the game offers every member, the club allows every member.</summary>
    [Fact]
    public void AnyMemberMayCallTheOthers()
    {
        game.Join(ClubGame.OpenClub);
        Assert.Equal("CLUB_QUEST_CTA", (string?)game.Post("clubs/cta", new { clubId = ClubGame.OpenClub, ctaId = "CLUB_QUEST_CTA" })["ctaId"]);
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Post("clubs/manage", new { clubId = ClubGame.OpenClub, motto = "Mine" })));
    }

    [Fact]
    public void WhoMayNotComeInHearsWhy()
    {
        Assert.Equal("not found", ClubGame.ErrorOf(game.Join("nobody")));
        Assert.Equal("not qualified", ClubGame.ErrorOf(game.Join(Find(static club => club.IsPublic && club.Island > 1).Id)));
        var closed = Find(static club => !club.IsPublic && club.Island == 1).Id;
        Assert.Equal("invalid target", ClubGame.ErrorOf(game.Join(closed)));
        Assert.Equal("invite not authorized", ClubGame.ErrorOf(game.Join(closed, "somebody-elses")));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Post("clubs/members", new { userId = People.All[0].Id, action = "leave" })));
    }

    /// <summary>Most are let in after some minutes. The letter opens the door once.</summary>
    [Fact]
    public void ClosedClubsAnswerRequestsWithALetter()
    {
        var answers = new List<string>();
        // Some players find every door open.
        for (var player = 0; player < 20 && answers.Distinct().Count() < 2; player++, game.ChangePlayer())
            foreach (var club in Enumerable.Range(0, People.Clubs).Select(ClubRecord.Original).Where(static one => !one.IsPublic && one.Island == 1))
            {
                Assert.Equal("pending_request", (string)game.Post("clubs/reqjoin", new { clubId = club.Id, username = "Robin", progress = 1 })["type"]!);
                Assert.Empty(game.Letters("request_confirm"));
                game.Wait(TimeSpan.FromMinutes(10));
                if (game.Letters("request_confirm") is [var letter])
                {
                    answers.Add("yes");
                    Assert.Equal(club.Id, (string)game.Join(club.Id, (string)letter["msgId"]!)["clubId"]!);
                    game.Act("leave");
                    Assert.Equal("invite not authorized", ClubGame.ErrorOf(game.Join(club.Id, (string)letter["msgId"]!)));
                    game.Post("inbox/delete", new { msgIds = (string)letter["msgId"]! });
                }
                else answers.Add("no");
            }
        Assert.Equal(["no", "yes"], answers.Distinct().Order());
    }

    [Fact]
    public void AFoundedClubGrowsAndItsFounderLeadsIt()
    {
        var club = game.Found();
        var id = (string)club["clubId"]!;
        Assert.Equal(("Our bclub", "German", game.Player), ((string)club["name"]!, (string)club["langId"]!, (string)club["ownerId"]!));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Found()));
        game.Wait(TimeSpan.FromMinutes(10));
        Assert.Equal(2, (int)game.MyClub()["memberCount"]!);
        game.Wait(12);
        var others = game.MembersOf(id).Select(static one => (string)one["userId"]!).Where(one => one != game.Player).ToList();
        Assert.InRange(others.Count, 17, 22);

        foreach (var guest in People.OfClub(3)) game.Post("clubs/invite", new { clubId = id, inviteeIds = guest.Id });
        game.Wait(TimeSpan.FromHours(1));
        Assert.Contains(game.MembersOf(id), static one => People.Get((string)one["userId"]!)?.Club == 3);

        Assert.Contains(others[1], game.Act("promoteCo", new { promoteId = others[1] })["extraData"]!["coordinators"]!.AsArray().Select(static one => (string)one!));
        Assert.All(others.Skip(2).Take(5), one =>
            Assert.DoesNotContain(game.Act("kick", new { kickId = one, eventId = "" })["array"]!.AsArray(), left => (string)left!["userId"]! == one));
        Assert.Equal("limit reached", ClubGame.ErrorOf(game.Act("kick", new { kickId = others[7] })));
        Assert.Equal(others[0], (string)game.Act("promote", new { promoteId = others[0] })["ownerId"]!);
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Act("promote", new { promoteId = others[1] })));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Act("kick", new { kickId = others[1] })));
        Assert.Equal(others[0], (string)game.Act("leave")["ownerId"]!);
    }

    /// <summary>As the buttons beside a member offer it.</summary>
    [Theory]
    [InlineData("owner", "kick", "coordinator, member")]
    [InlineData("owner", "revokeCo", "coordinator, member")]
    [InlineData("coordinator", "kick", "member")]
    [InlineData("coordinator", "promoteCo", "member")]
    [InlineData("coordinator", "revokeCo", "")]
    [InlineData("coordinator", "promote", "")]
    [InlineData("member", "kick", "")]
    [InlineData("member", "promoteCo", "")]
    public void ALeaderDecidesAboutThoseBelowHim(string who, string deed, string below)
    {
        var owner = game.Player;
        var club = (string)game.Found()["clubId"]!;
        string[] others = [Enter(), Enter(), Enter(), Enter()];
        game.ChangePlayer(owner);
        foreach (var one in others[..2]) game.Act("promoteCo", new { promoteId = one });
        game.ChangePlayer(who == "owner" ? owner : who == "coordinator" ? others[1] : others[3]);
        var done = new[] { ("owner", owner), ("coordinator", others[0]), ("member", others[2]) }
            .Where(one => ClubGame.ErrorOf(game.Act(deed, new { promoteId = one.Item2, revokeId = one.Item2, kickId = one.Item2 })) == null);
        Assert.Equal(below, string.Join(", ", done.Select(static one => one.Item1)));

        string Enter()
        {
            var player = game.ChangePlayer();
            game.Join(club);
            return player;
        }
    }

    /// <summary>Whoever of them is a player reads it when he comes back.</summary>
    [Fact]
    public void WhoIsPutOutHearsOfIt()
    {
        var owner = game.Player;
        var club = (string)game.Found()["clubId"]!;
        var member = game.ChangePlayer();
        game.Join(club);
        game.ChangePlayer(owner);
        game.Act("kick", new { kickId = member });
        game.ChangePlayer(member);
        Assert.Equal("Our bclub", (string)JsonNode.Parse((string)Assert.Single(game.Letters("club_kicked"))["data"]!)!["clubName"]!);
    }

    [Fact]
    public void LeadersDecideWhoComesIntoAClosedClub()
    {
        var id = (string)game.Found("invite")["clubId"]!;
        var club = "club_" + id;
        game.Wait(1);
        var letters = game.Letters("request", club);
        Assert.Single(game.Letters("club_managing_info", club));
        Assert.Empty(game.Letters("request"));
        Assert.InRange(letters.Length, 1, 3);
        Assert.Single(game.MembersOf(id));
        var requester = (string)JsonNode.Parse((string)letters[0]["data"]!)!["requesterId"]!;
        game.Post("clubs/reqresponse", new { clubId = id, reqMsgId = (string)letters[0]["msgId"]!, res = "yes" });
        Assert.Contains(game.MembersOf(id), one => (string)one["userId"]! == requester);
        Assert.Equal(letters.Length - 1, game.Letters("request", club).Length);
        Assert.Equal("not found", ClubGame.ErrorOf(game.Post("clubs/reqresponse", new { clubId = id, reqMsgId = (string)letters[0]["msgId"]!, res = "yes" })));
    }

    /// <summary>Another player asks. Who is let in hears of it by letter, and comes when he likes.</summary>
    [Theory]
    [InlineData("yes", "request_confirm", null)]
    [InlineData("no", "reject", "invalid target")]
    public void ALeaderAnswersThePlayerWhoKnocks(string answer, string news, string? obstacle)
    {
        var (leader, id) = (game.Player, (string)game.Found("invite")["clubId"]!);
        var guest = game.ChangePlayer();
        game.Join(ClubGame.OpenClub);
        for (var i = 0; i < 2; i++) Assert.Equal("pending_request", (string)Knock(id)["type"]!);
        Assert.Single(game.Letters("pending_request"));
        game.ChangePlayer(leader);
        var letter = (string)Assert.Single(game.Letters("request", "club_" + id))["msgId"]!;

        game.ChangePlayer(guest);
        Assert.Equal("auth failure", ClubGame.ErrorOf(Answer(id, letter, "yes")));
        game.ChangePlayer();
        game.Found();
        Assert.Equal(("auth failure", "not found"), (ClubGame.ErrorOf(Answer(id, letter, "yes")), ClubGame.ErrorOf(Answer((string)game.MyClub()["clubId"]!, letter, "yes"))));

        game.ChangePlayer(leader);
        Assert.Null(ClubGame.ErrorOf(Answer(id, letter, answer)));
        Assert.Equal("not found", ClubGame.ErrorOf(Answer(id, letter, "yes")));
        Assert.Single(game.MembersOf(id));
        game.ChangePlayer(guest);
        Assert.Equal(ClubGame.OpenClub, (string)game.MyClub()["clubId"]!);
        var told = Assert.Single(game.Letters(news));
        Assert.Empty(game.Letters("pending_request"));
        Assert.Equal(obstacle, ClubGame.ErrorOf(game.Join(id, obstacle == null ? (string)told["msgId"]! : "")));
        Assert.Equal(obstacle == null ? id : ClubGame.OpenClub, (string)game.MyClub()["clubId"]!);
    }

    /// <summary>By the time somebody answers.</summary>
    [Theory]
    [InlineData("the club is full", "club full")]
    [InlineData("he has come in", null)]
    [InlineData("he is no more", null)]
    public void WhoKnockedIsLetInOnlyIfHeCanCome(string meanwhile, string? refusal)
    {
        var (leader, id) = (game.Player, (string)game.Found("invite")["clubId"]!);
        var guest = game.ChangePlayer();
        Knock(id);
        game.ChangePlayer(leader);
        var letter = (string)Assert.Single(game.Letters("request", "club_" + id))["msgId"]!;
        game.Backend.Backend.Transact(store =>
        {
            foreach (var one in meanwhile == "the club is full" ? People.OfClub(null).Take(24).Select(static one => one.Id) : meanwhile == "he has come in" ? [guest] : [])
                store.Run($"insert into club_member (club, id, since, seen, points, tributes) values ({id}, {one}, {game.Now.ToUnixTimeSeconds()}, {game.Now.ToUnixTimeSeconds()}, 0, 0)");
            return meanwhile == "he is no more" ? store.Run($"delete from player where uuid = {guest}") : 0;
        });
        Assert.Equal(refusal, ClubGame.ErrorOf(Answer(id, letter, "yes")));
        Assert.Equal(refusal == null ? 0 : 1, game.Letters("request", "club_" + id).Length);
        Assert.Equal(0, game.Backend.Backend.Transact(store => store.One<long>($"select count(*) from inbox where owner = {guest} and type <> {"pending_request"}")));
    }

    private JsonObject Knock(string clubId) => game.Post("clubs/reqjoin", new { clubId, username = "Robin", progress = 1 });

    private JsonObject Answer(string clubId, string reqMsgId, string res) => game.Post("clubs/reqresponse", new { clubId, reqMsgId, res });

    /// <summary>The first who stops coming keeps his place, the next one loses it.</summary>
    [Fact]
    public void LeadersHearOfWhoStaysAway()
    {
        var club = "club_" + (string)game.Found()["clubId"]!;
        var warning = WaitFor("club_member_lapsed_warning");
        var kept = (string)warning["userId"]!;
        Assert.Contains(game.MembersOf(club[5..]), one => (string)one["userId"]! == kept && (bool)one["flaggedForRemoval"]!);
        game.Post("clubs/snoozeLapsedRemoval", new { userId = kept });
        Assert.Contains(game.MembersOf(club[5..]), one => (string)one["userId"]! == kept && !(bool)one["flaggedForRemoval"]!);
        var lost = (string)WaitFor("club_members_lapsed")["userIds"]![0]!;
        Assert.DoesNotContain(game.MembersOf(club[5..]), one => (string)one["userId"]! == lost);

        JsonNode WaitFor(string letter)
        {
            for (var day = 0; day < 300; day += 2)
            {
                game.Wait(2);
                game.MyClub();
                if (game.Letters(letter, club) is [var found, ..]) return JsonNode.Parse((string)found["data"]!)!;
            }
            throw new InvalidOperationException($"No {letter} in 300 days");
        }
    }

    [Fact]
    public void NotesArePinnedByLeadersAloneAndKeepTheirWriters()
    {
        var id = (string)game.Found()["clubId"]!;
        var notes = new List<object> { Note("First <size=900>"), Note("Second") };
        var club = Pin(notes, [1, 0]);
        Assert.Equal("First size=900", (string)club["clubBulletins"]![0]!["bulletinMessage"]!);
        Assert.Equal([1, 0], club["clubBulletinIndexFromDisplayOrder"]!.AsArray().Select(static one => (int)one!));
        Assert.Equal(3, club["adminBulletins"]!.AsArray().Count);
        notes.AddRange([Note("Third"), Note("Fourth"), Note("Fifth")]);
        Assert.Equal(400, game.Backend.Backend.Answer(game.Backend.Request("POST", Pinning,
            System.Text.Json.JsonSerializer.SerializeToNode(new { userId = game.Player, clubId = id, clubBulletins = notes }))).Status);
        game.ChangePlayer();
        game.Join(id);
        Assert.Equal("auth failure", ClubGame.ErrorOf(Pin([], [])));
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Post("clubs/bulletin/update_admin_bulletins", new { clubId = id })));

        static object Note(string bulletinMessage) => new { bulletinGuid = Guid.NewGuid(), bulletinTitle = "", bulletinMessage, creationUserId = "ADMIN" };

        JsonObject Pin(List<object> clubBulletins, int[] clubBulletinIndexFromDisplayOrder) =>
            game.Post(Pinning, new { clubId = id, clubBulletins, clubBulletinIndexFromDisplayOrder });
    }

    /// <summary>Warned after 23 days, and out after 30, with a way back.</summary>
    [Fact]
    public void WhoStaysAwayForAMonthLosesThePlace()
    {
        var id = ClubGame.OpenClub;
        game.Join(id);
        game.Wait(24);
        Assert.Equal(id, (string)game.MyClub()["clubId"]!);
        Assert.True((bool)game.Get($"clubs/member?userId={game.Player}")["flaggedForRemoval"]!);
        Assert.False((bool)game.Post("clubs/reactivateLapsedMember", new { })["flaggedForRemoval"]!);
        Assert.Equal("not found", ClubGame.ErrorOf(game.Post("clubs/reactivateLapsedMember", new { })));
        game.Wait(31);
        Assert.Equal("not found", ClubGame.ErrorOf(game.MyClub()));
        Assert.Equal(id, (string)JsonNode.Parse((string)Assert.Single(game.Letters("club_lapsed"))["data"]!)!["clubId"]!);
        Assert.Null(ClubGame.ErrorOf(game.Join(id)));
    }

    private const string Pinning = "clubs/bulletin/update_club_bulletins_and_display_order";

    private static ClubRecord Find(Predicate<ClubRecord> wanted) => Enumerable.Range(0, People.Clubs).Select(ClubRecord.Original).First(club => wanted(club));
}
