/*
 * Writes into a club's chat, lets time pass so that invented members answer, and reads the result
 * in pages, by polling and with reactions. The constructor joins the club, because only members
 * may read or write. Path, Read and Say build the requests that the tests share. Messages come
 * newest first, so the first one of a page serves as the mark for the next poll.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>The chat as the game reads it, page by page.</summary>
public sealed class ClubChatTests : IDisposable
{
    private readonly ClubGame game = new();
    private readonly string club = ClubGame.OpenClub;

    public ClubChatTests() => game.Join(club);

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhatAPlayerWritesIsSaidOnceAndAnswered()
    {
        var id = Guid.NewGuid();
        // The angle brackets are taken out, which leaves "size=900" as plain text, and the swear
        // word becomes as many stars as it has letters, eight.
        var said = Say(id, "Hello <size=900>you Arsehole, how are you?");
        Assert.Equal(("Hello size=900you ********, how are you?", id.ToString()), ((string)said["content"]!, (string)said["clientTmpMsgId"]!));
        // The same client id with another text returns the first message, so a message sent again
        // after a lost answer isn't said twice.
        Assert.Equal((string)said["messageId"]!, (string)Say(id, "Hello again")["messageId"]!);
        game.Wait(TimeSpan.FromHours(10));
        var page = Read($"latestOnly=True&lastMsgId={said["messageId"]}");
        Assert.NotEmpty(page);
        // The writers are all invented people and later than the player's message, so the poll
        // leaves out the message that it names.
        Assert.All(page, one => Assert.True(People.Get((string)one["userId"]!) != null && ClubGame.Time(one["lastUpdate"]) > ClubGame.Time(said["lastUpdate"])));
        Assert.Empty(Read($"latestOnly=True&lastMsgId={page[0]["messageId"]}"));
    }

    [Fact]
    public void PagesHoldEachMessageOnceInTheReadersLanguage()
    {
        // Nine days give the club enough talk to fill many pages of seven.
        game.Wait(9);
        var all = new List<JsonObject>();
        var cursor = "";
        do
        {
            var page = game.Get(Path($"limit=7&cursorStr={cursor}"));
            // The end of the chat is told by an error instead of an empty page.
            if (ClubGame.ErrorOf(page) is { } end)
            {
                Assert.Equal("not found", end);
                break;
            }
            all.AddRange(page["messages"]!.AsArray().Select(static one => one!.AsObject()));
            cursor = (string)page["cursorStr"]!;
        }
        while (all.Count < 500);
        // The loop also stops at 500 messages, so a cursor that never reaches the end fails here
        // instead of running on.
        Assert.InRange(all.Count, 30, 150);
        foreach (var field in new[] { "messageId", "clientTmpMsgId", "lastUpdate" }) Assert.Distinct(all.Select(one => (string)one[field]!));
        Assert.Equal(all.OrderByDescending(static one => ClubGame.Time(one["lastUpdate"])), all);
        // Nobody writes from 1:00 to 6:59, by the local clock of the computer that runs the test.
        Assert.DoesNotContain(all, static one => ClubGame.Time(one["lastUpdate"]).LocalDateTime.Hour is > 0 and < 7);

        // Get offers no way to add a header, so the request is built by hand. The language changes
        // the words but not which messages come, nor their order.
        var request = game.Backend.Request("GET", Path("limit=7"));
        request.Headers["X-VEXO-LangId"] = "de";
        var german = JsonNode.Parse(game.Backend.Backend.Answer(request).Body)!["messages"]!.AsArray();
        Assert.Equal(all.Take(7).Select(static one => (string)one["messageId"]!), german.Select(static one => (string)one!["messageId"]!));
        Assert.NotEqual(all.Take(7).Select(static one => (string)one["content"]!), german.Select(static one => (string)one!["content"]!));
    }

    [Fact]
    public void ReactionsStayAndOlderMessagesTellOfNewOnes()
    {
        var id = (string)Say(Guid.NewGuid(), "Good morning!")["messageId"]!;
        // After a day others have written, so the message is no longer the newest and its
        // reactions have to come by the list for older messages.
        game.Wait(TimeSpan.FromDays(1));
        var page = game.Get(Path("reactions=True&limit=50"));
        var known = (string)page["latestChatReactionTimestamp"]!;
        var newest = page["messages"]![0]!["messageId"]!;
        Assert.NotEqual("", known);
        // The reactions have to be later than the timestamp known so far, or the poll would have
        // nothing new to tell.
        game.Wait(TimeSpan.FromSeconds(1));
        // The client's ticks decide, not the order of arrival. Love is taken back with 4 after it
        // was given with 6, so it stays. Wow is taken back with 7 after 5, so it goes.
        React("Wow", true, 5);
        React("Love", true, 6);
        React("Love", false, 4);
        React("Wow", false, 7);
        var poll = game.Get(Path($"reactions=True&latestOnly=True&lastMsgId={newest}&latestChatReactionTimestamp={known}"));
        // With reactions asked for, the poll returns the newest message itself again, whereas the
        // plain poll in the first test returns nothing.
        Assert.Equal((string)newest!, (string)Assert.Single(poll["messages"]!.AsArray())!["messageId"]!);
        var told = poll["oldMessagesWithNewReactions"]!.AsArray().Single(one => (string)one!["messageId"]! == id)!["reactions"]!.AsObject();
        Assert.Contains(game.Player, told["Love"]!.AsArray().Select(static one => (string)one!));
        Assert.DoesNotContain(game.Player, (told["Wow"]?.AsArray() ?? []).Select(static one => (string)one!));

        void React(string reactionType, bool state, long clientTicks) => game.Post("messages/reactions", new
        {
            conversationId = club, models = new[] { new { msgId = id, reactionType, msgType = "chat", clientTicks, state } },
        });
    }

    [Fact]
    public void TheBestOfLastWeekWriteWithACrown()
    {
        var week = PerkWeek.At(game.Now).Id;
        for (var i = 0; i < 30; i++) game.Post("clubs/perks", new { clubId = club, eventId = week, coinNum = 190_000 + i });
        Assert.False((bool)Say(Guid.NewGuid(), "Who climbs with me?")["isMVP"]!);
        game.Wait(7);
        Assert.True((bool)Say(Guid.NewGuid(), "We did it!")["isMVP"]!);
        // The newest comes first: the message from after the week has the crown, and the one
        // written before doesn't gain it afterwards.
        Assert.Equal([true, false], Read("limit=50").Where(one => (string)one["userId"]! == game.Player).Select(static one => (bool)one["isMVP"]!));
    }

    [Fact]
    public void OnlyMembersReadAndWrite()
    {
        var mark = game.Post("messages/v2/lastread",
            new { models = new[] { new { userId = game.Player, msgId = "7", conversationId = club, msgType = "system" } } });
        Assert.Equal("7", (string)mark["models"]![0]!["msgId"]!);
        Assert.Equal("7", (string)game.Get(Path("msgType=system"))["lastReadMsg"]!["msgId"]!);
        Assert.Contains(game.Get(Path("msgType=system"))["messages"]!.AsArray(), one => (string)one!["sysType"]! == "sys_chat_join"
            && (string)one["userId"]! == game.Player);
        game.Act("leave");
        // After leaving, reading and writing are both refused, though the player was a member a
        // moment ago.
        Assert.Equal("auth failure", ClubGame.ErrorOf(game.Get(Path(""))));
        Assert.Equal("auth failure", ClubGame.ErrorOf(Say(Guid.NewGuid(), "Hello?")));
    }

    /// <summary>
    /// The chat is read unless the caller names a message type of its own, as the test with system
    /// messages does.
    /// </summary>
    private string Path(string more) => $"messages?conversationId={club}&userId={game.Player}&{(more.Contains("msgType") ? "" : "msgType=chat&")}{more}";

    private JsonObject[] Read(string more) => [.. game.Get(Path(more))["messages"]!.AsArray().Select(static one => one!.AsObject())];

    private JsonObject Say(Guid clientTmpMsgId, string message) =>
        game.Post("messages", new { conversationId = club, message, clientTmpMsgId, username = "Somebody else" });
}
