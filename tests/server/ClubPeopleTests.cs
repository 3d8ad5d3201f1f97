/*
 * Checks what the simulated members and friends do while the clock moves on. xUnit makes a new
 * instance for each test case, so each begins with its own ClubGame and a player without a club. A
 * test usually joins the open club, waits, and reads letters, news, quests or notes through
 * requests. Where a request would not bring about a state quickly, as with a friendship or a
 * coordinator, it is written straight into the store. How people act depends on who they are, so
 * several checks allow a range or compare two games.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>What people do of their own accord for a player: invite him, call for his help and answer his, trust him, and write notes.</summary>
public sealed class ClubPeopleTests : IDisposable
{
    private const string Call = "sys_chat_club_quest_cta";

    private readonly ClubGame game = new();
    private readonly string club = ClubGame.OpenClub;

    public void Dispose() => game.Dispose();

    /// <summary>One letter every few days. A friend's opens a club that is closed to others, and once.</summary>
    [Fact]
    public void WhoeverHasNoClubIsInvited()
    {
        // A beginner gets no letter; reaching level 40 is what brings the first.
        Assert.Empty(Invitations());
        ReachLevel(40);
        var (letter, first) = Assert.Single(Invitations());
        Assert.Equal(("recommend", true, "English"), ((string)letter["type"]!, first.IsPublic, first.Language));
        game.Wait(3);
        // Three more days do not add a second letter to the one that lies there.
        Assert.Single(Invitations());

        // The friend's club has to be closed, or joining it would not show that the letter opens
        // it.
        var friend = People.All.First(static one => one.Club is { } number && ClubRecord.Original(number) is { IsPublic: false, Island: 1 });
        game.Backend.Backend.Transact(store =>
        {
            new Friendship(game.Player, friend.Id) { Status = Friendship.Confirmed }.Save(store);
            // The recommendation has to go, as Assert.Single below counts both types of letters.
            // Emptying the inbox does not bring a new letter at once, only the wait does.
            return store.Run($"delete from inbox");
        });
        Assert.Empty(Invitations());
        game.Wait(3);
        (letter, var closed) = Assert.Single(Invitations());
        Assert.Equal(("invite", false), ((string)letter["type"]!, closed.IsPublic));
        // The id of the letter serves as the invitation.
        Assert.Null(ClubGame.ErrorOf(game.Join(closed.Id, (string)letter["msgId"]!)));
        Assert.Empty(Invitations());
        // As long as he is a member, waiting brings no further letter.
        game.Wait(3);
        Assert.Empty(Invitations());
        game.Act("leave");
        // The letter was used up by the first joining, so the same id is refused after he has
        // left.
        Assert.Equal("invite not authorized", ClubGame.ErrorOf(game.Join(closed.Id, (string)letter["msgId"]!)));
    }

    /// <summary>Not in the first days, and not for looking on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOwnerTrustsWhoHelpsForLong(bool helps)
    {
        game.Join(club);
        var days = 0;
        // Stops on the first day he is found among the coordinators, or at 40 if that does not
        // happen.
        for (; days < 40 && !IsTrusted(); days++)
        {
            // The amount grows by a coin a day, so no two of these requests are alike although
            // they carry no requestId.
            if (helps) game.Post("clubs/perks", new { clubId = club, eventId = PerkWeek.At(game.Now).Id, coinNum = 20_000 + days });
            game.Wait(1);
        }
        // A helper trusted after 11 to 39 days passes. An onlooker should reach 40, but being
        // trusted after 5 days would make this false as well, so the news must also be free of his
        // promotion.
        Assert.Equal(helps, days is > 10 and < 40);
        Assert.Equal(helps, News().Any(one => (string)one["sysType"]! == "sys_chat_promote_co" && (string)one["userId"]! == game.Player));

        bool IsTrusted() => game.MyClub()["extraData"]!["coordinators"]!.AsArray().Any(one => (string)one! == game.Player);
    }

    /// <summary>The same hours with a call and without one.</summary>
    [Fact]
    public void ACallForHelpIsAnsweredAndHelps()
    {
        // A second game with a backend and a clock of its own, which differs from the first only
        // in that nobody calls.
        using var quiet = new ClubGame();
        foreach (var one in new[] { game, quiet })
        {
            one.Join(club);
            Quest(one);
        }
        // Calling twice leaves one message in the news, as the next check shows.
        for (var again = 0; again < 2; again++) game.Post("clubs/cta", new { clubId = club, ctaId = "clubwins", msg = "CLUB_QUEST_CTA" });
        Assert.Equal(game.Player, (string)Assert.Single(News(), static one => (string)one["sysType"]! == Call)["userId"]!);
        foreach (var one in new[] { game, quiet }) one.Wait(TimeSpan.FromHours(7));
        Assert.True((int)Quest(game)["currentProgress"]! > (int)Quest(quiet)["currentProgress"]!);
        // Counts people and not lines, so somebody who answers twice counts once.
        var answers = game.Backend.Backend.Transact(store => store.One<long>(
            $"select count(distinct who) from club_line where club = {club} and deed in (select id from club_deed where kind = {ClubNews.Called})"));
        Assert.InRange(answers, 1, 2);
    }

    /// <summary>For some tasks, and never for one that goes well.</summary>
    [Fact]
    public void OthersCallForHelpNowAndThen()
    {
        game.Join(club);
        // News gives up to 50 recent messages, so the same call can turn up on several days; the
        // set of ids counts it once.
        var (calls, quests) = (new HashSet<string>(), 0);
        for (var day = 0; day < 60; day++)
        {
            var quest = Quest(game);
            game.Wait(1.01);
            foreach (var one in News())
                if ((string)one["sysType"]! == Call) calls.Add((string)one["messageId"]!);
            // Resolves the quest that was read before the wait, so that the next round does not go
            // on with it.
            game.Post($"clubquest/v2/resolve?playerId={game.Player}&clubId={club}&questInstanceId={quest["questInstanceId"]}", new { });
            quests++;
        }
        // With 60 quests, 3 to 30 calls pass.
        Assert.InRange(calls.Count, 3, quests / 2);
    }

    /// <summary>Other leaders may rearrange the board, and it stays the owner's word, in everybody's language.</summary>
    [Fact]
    public void AnOwnersNoteHangsAmongThoseOfLeaders()
    {
        game.Join(club);
        var note = Assert.Single(Notes("en"));
        var owner = (string)game.MyClub()["ownerId"]!;
        Assert.Equal((owner, 2), ((string)note["creationUserId"]!, (int)note["requiredEditPrivilege"]!));
        // The same note is read in two languages, and its text must differ.
        Assert.NotEqual((string)note["bulletinMessage"]!, (string)Assert.Single(Notes("de"))["bulletinMessage"]!);

        game.Backend.Backend.Transact(store =>
        {
            // Helping until the owner trusts him would take more than ten days, so he is made a
            // coordinator directly.
            var record = ClubBook.Find(store, club)!;
            record.MakeCoordinator(game.Player);
            ClubBook.Keep(store, record);
            return 0;
        });
        // The id is made here once, so that pinning again sends the same note and not another.
        var mine = new JsonObject { ["bulletinGuid"] = Guid.NewGuid().ToString(), ["bulletinTitle"] = "", ["bulletinMessage"] = "Hello" };
        Pin();
        Assert.Equal([owner, game.Player], Notes("de").Select(static one => (string)one["creationUserId"]!));
        // The owner's note went through the player's request, yet he is not named as its editor.
        Assert.Equal("", (string)Notes("de")[0]["editUserId"]!);
        game.Wait(15);
        Assert.Equal([owner, game.Player], Notes("en").Select(static one => (string)one["creationUserId"]!));
        var latest = (string)Notes("en")[0]["bulletinGuid"]!;
        // After 15 days the owner has put up a new note in place of the old one, which the
        // variable note still holds.
        Assert.NotEqual((string)note["bulletinGuid"]!, latest);

        // Somebody has had the board open since then.
        Pin();
        // The second pinning sends the outdated note, and neither brings it back nor pushes out
        // the latest one.
        Assert.Equal([latest, (string)mine["bulletinGuid"]!], Notes("en").Select(static one => (string)one["bulletinGuid"]!));
        Assert.Equal(owner, (string)Notes("en")[0]["creationUserId"]!);

        // Sends the owner's note as it was first read, whatever hangs on the board by now.
        void Pin() => game.Post("clubs/bulletin/update_club_bulletins_and_display_order",
            new { clubId = club, clubBulletins = new[] { note.DeepClone(), mine.DeepClone() }, clubBulletinIndexFromDisplayOrder = new[] { 1, 0 } });
    }

    /// <summary>
    /// Pairs each letter with the club it names. The letter's data is JSON inside a string and has
    /// to be parsed once more.
    /// </summary>
    private List<(JsonObject Letter, ClubRecord Club)> Invitations() => [.. new[] { "invite", "recommend" }.SelectMany(type => game.Letters(type))
        .Select(static one => (one, ClubRecord.Original((string)JsonNode.Parse((string)one["data"]!)!["clubId"]!)!))];

    private void ReachLevel(int level)
    {
        var track = new PlayerLevelTrack();
        // One win for each level below the wanted one: 39 wins, numbered 0 to 38, for level 40.
        for (var won = 0; won < level - 1; won++) track.UpdateLevelProgress(won, true, false, false, false);
        game.Backend.Post("player/v1", new JsonObject
        {
            ["uuid"] = game.Player, ["version"] = 2, ["tokenBalance"] = 0, ["levelData"] = new JsonArray(new JsonObject { ["trackId"] = 0, ["unlocked"] = track.Encode() }),
        });
    }

    /// <summary>
    /// Takes the game as a parameter because one test compares two; both can use the same club, as
    /// OpenClub is static.
    /// </summary>
    private JsonObject Quest(ClubGame one) => one.Get($"clubquest/v2?playerId={one.Player}&clubId={club}");

    private IEnumerable<JsonObject> News() =>
        game.Get($"messages?conversationId={club}&userId={game.Player}&msgType=system&limit=50")["messages"]!.AsArray().Select(static one => one!.AsObject());

    private List<JsonObject> Notes(string language)
    {
        // Builds the request by hand, since the language travels in a header, which ClubGame.Get
        // has no parameter for.
        var request = game.Backend.Request("GET", $"clubs?userId={game.Player}");
        request.Headers["X-VEXO-LangId"] = language;
        return [.. BackendFixture.Read(game.Backend.Backend.Answer(request))["clubBulletins"]!.AsArray().Select(static one => one!.AsObject())];
    }
}
