/*
 * Sets a test game's clock wrong, plays on, sets it right again, and checks that points, members,
 * streak, letters and paid chests survive the jump. The constructor joins the club, invites one
 * friend and lets 1.2 days pass, so each test starts from that state. The tests then move the
 * clock with Wait, which counts in days, or in a TimeSpan, and goes back for negative numbers. The
 * small helpers at the end each send one request for the current player and pick one value out of
 * the answer.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>For one visit of an hour the clock is wrong. Then it is right again, and nobody has lost anything or waits for what is long past.</summary>
public sealed class WrongClockTests : IDisposable
{
    private readonly ClubGame game = new();
    private readonly string club = ClubGame.OpenClub;
    private readonly string friend;
    private int requests;

    public WrongClockTests()
    {
        game.Join(club);
        // First throws when nobody fits, so the tests need a person of such pace and warmth among
        // People.All.
        var somebody = People.All.First(static one => one.Pace is > 20 and < 40 && one.Trait("warmth") > 0.5);
        friend = somebody.Id;
        game.Post("friend_center/change_friendship", new { selfTuid = game.Player, targetTuid = friend, change = "Invite" });
        game.Wait(1.2);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Jumps go both ways; 1.0 / 24 is a single hour, the smallest error tried.
    /// </summary>
    public static TheoryData<double> Days => [-8000, -1600, -40, -1.0 / 24, 1.0 / 24, 0.5, 7, 40, 365, 8000];

    [Theory]
    [MemberData(nameof(Days))]
    public void AClockThatWasWrongOnceCostsNothing(double days)
    {
        Play();
        Say("before");
        Assert.Equal("", Friends("request_coin_help"));
        var (before, people) = (Points(), Members());
        var day = Streak();
        game.Wait(0.4);

        game.Wait(days);
        for (var i = 0; i < 3; i++)
        {
            Play();
            Streak();
            game.Get($"inbox?userId={game.Player}");
            // Three rounds of 1/48 day are an hour and a half, so that much real time has passed
            // once the jump is taken back.
            game.Wait(1.0 / 48);
        }
        Say("meanwhile");
        // The answer is not looked at here, since only the requests made under the right clock
        // have to succeed.
        Friends("request_coin_help");
        game.Wait(-days);

        var after = Points();
        // Three rounds were played under the wrong clock, and each must still be worth at least
        // 100 points.
        Assert.True(after >= before + 3 * 100, $"{before} points have become {after}");
        // One member may have left in the meantime; newcomers drop out of the intersection and do
        // not matter.
        Assert.InRange(Members().Intersect(people).Count(), people.Length - 1, people.Length);
        Assert.Equal(["before", "meanwhile"], Said());
        // What is done counts at once, and others go on living.
        Play();
        Assert.True(Points() >= after + 100);
        game.Wait(TimeSpan.FromHours(1.1));
        Assert.Equal(game.Now, ClubGame.Time(Perks()["lastUpdate"]), TimeSpan.FromMinutes(1));
        Assert.Equal(PerkWeek.At(game.Now).Id, (string)Perks()["eventId"]!);
        game.Wait(0.6);
        Assert.Equal("", Friends("collect_coin_help"));
        Assert.Equal("", Friends("request_coin_help"));
        // Apart from the jump, 0.4 + 0.06 + 0.05 + 0.6, about 1.1 days, have passed since the
        // first count. That crosses one midnight or two.
        Assert.InRange(Streak(), day + 1, day + 2);
    }

    /// <summary>The game throws away what is older than two weeks.</summary>
    [Theory]
    [InlineData(40, 1)]
    [InlineData(7, 0)]
    public void AnInvitationThatSeemedTooOldIsThereAgain(double days, int letters)
    {
        var host = game.Player;
        var guest = game.ChangePlayer();
        game.ChangePlayer(host);
        game.Post("clubs/invite", new { clubId = club, inviteeIds = guest });
        game.ChangePlayer(guest);
        var letter = (string)Assert.Single(game.Letters("invite"))["msgId"]!;
        game.Wait(days);
        Assert.Single(game.Letters("invite"));
        // The guest deletes the letter while the clock is ahead. Seven days ahead the deletion
        // holds, so 0 letters are left; forty days ahead the letter is back once the clock is
        // right, so 1 is expected.
        game.Post("inbox/delete", new { msgIds = letter });
        game.Wait(-days);
        Assert.Equal(letters, game.Letters("invite").Length);
    }

    /// <summary>Somebody turns the clock to the end of the week, takes its chests, and turns it back.</summary>
    [Fact]
    public void WhatWasPaidAheadIsNotPaidAgain()
    {
        // Taken before the clock moves, so that each claim below names this same week.
        var week = PerkWeek.At(game.Now);
        for (var i = 0; i < 20; i++) Play();
        var coins = game.Backend.Coins;
        for (var turn = 0; turn < 2; turn++)
        {
            game.Wait(7);
            // Only the very first claim goes through. The second turn shows that going back does
            // not open the week again.
            Assert.Equal(turn == 0 ? null : "invalid target", Claim());
            game.Wait(-7);
            Assert.Equal("invalid target", Claim());
            Assert.Equal(week.Id, (string)Perks()["eventId"]!);
        }
        game.Wait(week.End - game.Now + TimeSpan.FromHours(1));
        Assert.Equal("invalid target", Claim());
        game.Wait(7);
        // The welcome.
        Assert.Single(game.Letters("cs_msg"));
        Assert.Equal(coins, game.Backend.Coins);

        string? Claim() => ClubGame.ErrorOf(game.Post("clubs/perks/event_claim/v2", new { clubId = club, eventId = week.Id }));
    }

    /// <summary>
    /// The event is that of the game's present clock, right or wrong, and the counter gives each
    /// round a request id of its own.
    /// </summary>
    private void Play() => game.Post("clubs/perks", new
    {
        clubId = club, eventId = PerkWeek.At(game.Now).Id, coinNum = 10_000, tributeNum = 0, rawPoints = 0, helpPerkId = "", requestId = $"game {++requests}",
    });

    private JsonObject Perks() => game.Get($"clubs/perks?clubId={club}");

    private int Points() => (int)game.Get($"clubs/member?userId={game.Player}")["coinContribution"]!;

    private string[] Members() => [.. game.MembersOf(club).Select(static one => (string)one["userId"]!)];

    /// <summary>
    /// This is a visit and not a mere look: it posts to the login streak, which is why the loop
    /// above calls it and drops the result.
    /// </summary>
    private int Streak() => (int)game.Backend.Post($"loginstreak?playerId={game.Player}&utcTimezoneOffset=0", new JsonObject())["bonusDay"]!;

    private string Friends(string what) => (string)game.Post($"friend_center/{what}", new { selfTuid = game.Player, shareConfigId = "friends1" })["error"]!;

    private void Say(string text) => game.Post("messages", new { conversationId = club, clientTmpMsgId = text, message = text });

    /// <summary>
    /// Others talk in the club too, so only the player's own messages count. They are sorted by
    /// text, not by time.
    /// </summary>
    private string[] Said() => [.. game.Get($"messages?conversationId={club}&userId={game.Player}&msgType=chat")["messages"]!.AsArray()
        .Where(one => (string?)one!["userId"] == game.Player).Select(static one => (string)one!["content"]!).Order()];
}
