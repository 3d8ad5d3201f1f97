/*
 * Follows a club's perks through a week and over the Monday after it: points, volcano, chests,
 * ranks and gifts. The constructor joins the open club, so tests start as a member, and those that
 * need another club change the player first. Give and Read return the state of the current week,
 * while Claim asks for rewards. Week is worked out from the clock, so a test must keep its value
 * before waiting if it wants to ask about that week later. Many requests are sent twice on
 * purpose, to show that a repetition pays nothing more.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>A perk week from its first game to Monday's chests, and what members give each other.</summary>
public sealed class ClubPerkRequestTests : IDisposable
{
    private readonly ClubGame game = new();
    private readonly string club = ClubGame.OpenClub;

    public ClubPerkRequestTests() => game.Join(club);

    public void Dispose() => game.Dispose();

    [Fact]
    public void GamesFillTheChosenPerkOnceAndThenTheNext()
    {
        var before = Read();
        var after = Give(100_000, 2, "perk03", "one");
        // A hundred coins make a point and a tribute makes 40, so 100,000 coins and 2 tributes
        // give 1000 + 80.
        Assert.Equal(Points(before) + 1080, Points(after));
        Assert.Equal(1080, Progress(after, 2));
        // The same number again, because its answer was lost; a like game has another.
        Assert.Equal(Points(after), Points(Give(100_000, 2, "perk03", "one")));
        for (var i = 0; i < 11; i++) after = Give(200_000, 0, "perk03", $"more {i}");
        // The eleven games bring 22,000 points to a perk that already has 1080 and holds 20,000.
        // It stops there and 3080 are left over, which is why the first perk has to grow although
        // perk03 was named. The club's total counts everything.
        Assert.Equal((20_000, Points(before) + 1080 + 11 * 2000), (Progress(after, 2), Points(after)));
        Assert.True(Progress(after, 0) > Progress(before, 0));
        var me = game.Get($"clubs/member?userId={game.Player}");
        // His own coins are counted in points, 1000 + 11 * 2000, and the repeated request has
        // added nothing here either.
        Assert.Equal((2, 80, 23_000), ((int)me["tributeNum"]!, (int)me["tributeContribution"]!, (int)me["coinContribution"]!));
        // Goes to the backend directly, because the status is wanted and Post gives just the body.
        Assert.Equal(400, game.Backend.Backend.Answer(game.Backend.Request("POST", "clubs/perks", new JsonObject
        {
            ["userId"] = game.Player, ["clubId"] = club, ["eventId"] = Week, ["coinNum"] = -5,
        })).Status);
    }

    /// <summary>The game shows what a perk needs by its own row, and the backend counts by the row of the first week.</summary>
    [Fact]
    public void EveryOtherWeekHasPerksOfItsOwnForTheSamePoints()
    {
        // What must agree between weeks, by perk id: the points needed, the speed and the chest.
        var rows = ConfigurationFiles.ReadTable(Path.Combine(Resources.Folder, "data", "tables"), "clubPerksDBCfg")["perks"]!.AsArray()
            .ToDictionary(static one => (string)one!["perkId"]!, static one => ((int)one!["max"]!, (double)one["speedModifier"]!, (string)one["giftboxId"]!));
        var first = Names();
        game.Wait(7);
        var next = Names();
        Assert.Empty(first.Intersect(next));
        // Compares place by place, so the order of the perks counts too: the third of one week
        // matches the third of the next.
        Assert.Equal(first.Select(one => rows[one]), next.Select(one => rows[one]));

        string[] Names() => [.. Read()["perksInfo"]!.AsArray().Select(static one => (string)one!["perkId"]!)];
    }

    /// <summary>A game names the perk that it has helped, and so chooses it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnMondayEverybodyHelpsTheFirstPerkAgain(bool isAwayMeanwhile)
    {
        Give(1000, 0, "perk03");
        // The place in the list is compared and not the id, since the ids change with the week.
        Assert.Equal(2, Helped());
        // Leaving and coming back in the new week must end the same way as staying.
        if (isAwayMeanwhile) game.Act("leave");
        game.Wait(7);
        if (isAwayMeanwhile) game.Join(club);
        Assert.Equal(0, Helped());

        // IndexOf gives -1 for an id that is not among this week's perks, so a choice left over
        // from last week would not pass for 0.
        int Helped() => Read()["perksInfo"]!.AsArray().Select(static one => (string)one!["perkId"]!).ToList()
            .IndexOf((string)game.Get($"clubs/member?userId={game.Player}")["helpPerkId"]!);
    }

    [Fact]
    public void TheVolcanoWakesAndTributesCalmIt()
    {
        Give(200_000, 0, "");
        for (var i = 0; i < 10; i++) Give(190_000 + i, 0, "");
        var heights = new List<double>();
        JsonObject now;
        // Goes on by the hour until a volcanoId appears, and notes the meter each time, including
        // the hour in which it wakes.
        do
        {
            game.Wait(TimeSpan.FromHours(1));
            now = Read();
            heights.Add((double)now["volcanoMeter"]!);
        }
        while (now["volcanoId"] == null);
        Assert.InRange(heights.Count, 30, 44);
        // Equal to its own sorted copy, so the meter has not sunk in any hour.
        Assert.Equal(heights.Order(), heights);
        // While the volcano is awake, the day's gift is refused. Twelve tributes send the meter
        // back to zero, and then the gift can be had, once.
        Assert.Equal("invalid target", ClubGame.ErrorOf(Claim("daily_claim")));
        now = Give(100, 12, "");
        Assert.Equal((null, 0.0), ((string?)now["volcanoId"], (double)now["volcanoMeter"]!));
        Assert.Null(ClubGame.ErrorOf(Claim("daily_claim")));
        Assert.Equal("not qualified", ClubGame.ErrorOf(Claim("daily_claim")));
    }

    /// <summary>Coins come from here, all else from the game when it hears yes.</summary>
    [Fact]
    public void WhoseAnswerWasLostGetsTheDaysGiftOnce()
    {
        var coins = game.Backend.Coins;
        // The order matters: "one" is paid, "another" is a new claim on the same day and refused,
        // and "one" again hears its first yes. The coins below show that it was paid a single
        // time.
        Assert.Equal([null, "not qualified", null], new[] { "one", "another", "one" }
            .Select(request => ClubGame.ErrorOf(game.Post("clubs/perks/daily_claim", new { clubId = club, requestId = request }))));
        Assert.Equal(100, game.Backend.Coins - coins);
    }

    [Fact]
    public void MondaysChestsArePaidOnce()
    {
        // Kept now, because Week names the next week after the wait.
        var week = Week;
        Give(200_000, 0, "");
        // There is no result as long as the week runs.
        Assert.Equal("not found", ClubGame.ErrorOf(game.Get($"clubs/perks/event_reward?userId={game.Player}&eventId={week}")));
        // Read before Monday, when the count starts again from zero and the sum moves to
        // lifetimeContribution.
        var brought = (int)game.Get($"clubs/member?userId={game.Player}")["coinContribution"]!;
        game.Wait(7);
        var result = game.Get($"clubs/perks/event_reward?userId={game.Player}&eventId={week}");
        // A perk that has reached its max is worth one chest, so this number must equal the chests
        // in the inventory.
        var full = result["perksInfo"]!.AsArray().Count(static one => (double)one!["progress"]! >= (double)one["max"]!);
        Assert.InRange(full, 1, 5);
        Assert.Null(ClubGame.ErrorOf(Claim("event_claim/v2", week)));
        Assert.Equal(full, Chests());
        Assert.Equal("invalid target", ClubGame.ErrorOf(Claim("event_claim/v2", week)));
        // The older path refuses as well, so a week cannot be claimed once by each of the two.
        Assert.Equal("invalid target", ClubGame.ErrorOf(Claim("event_claim", week)));
        Assert.Equal(full, Chests());
        var best = game.MembersOf(club).Where(one => (string?)one["clubMVPPlayerData"]?["lastClubPerkEventId"] == week).ToArray();
        // Exactly three members carry a rank for this week, and no rank is given twice.
        Assert.Equal([1, 2, 3], best.Select(Place).Order());
        var seenByFriends = game.Get("friend_center/profiles?requestedProfileTuids=" + string.Join(',', best.Select(static one => one["userId"])))["profiles"]!;
        // Profiles come in the order in which the ids were asked for, so the ranks can be compared
        // in sequence.
        Assert.Equal(best.Select(Place), seenByFriends.AsArray().Select(Place));
        var me = game.Get($"clubs/member?userId={game.Player}");
        Assert.Equal((0, brought), ((int)me["coinContribution"]!, (int)me["lifetimeContribution"]!));

        static int Place(JsonNode? one) => (int)one!["clubMVPPlayerData"]!["lastClubPerkEventRank"]!;
    }

    /// <summary>What a club of the upper leagues gives who has brought it most.</summary>
    [Fact]
    public void TheBestOfAStrongClubGetAChestMore()
    {
        // The open club whose people have the greatest Pace in sum stands for a strong one.
        var strong = Enumerable.Range(7, People.Clubs - 7).Select(ClubRecord.Original).Where(static one => one is { IsPublic: true, Island: 1 })
            .MaxBy(static one => People.OfClub(one.Number!.Value).Sum(static person => person.Pace))!.Id;
        // The first player already sits in the open club, so somebody new joins this one.
        game.ChangePlayer();
        game.Join(strong);
        var week = Week;
        // Thirty games of a little over 190,000 coins make about 5.7 million, or 57,000 points,
        // enough to be first among the members.
        for (var i = 0; i < 30; i++) game.Post("clubs/perks", new { clubId = strong, eventId = week, coinNum = 190_000 + i });
        game.Wait(7);
        Assert.Equal(1, (int)game.Get($"clubs/perks/event_reward?userId={game.Player}&eventId={week}")["crownPlayerRank"]!);
        Assert.Null(ClubGame.ErrorOf(game.Post("clubs/perks/event_claim/v2", new { clubId = strong, eventId = week })));
        // The chests of filled perks lie in the same place, so the extra one is told apart by its
        // prefix.
        Assert.Single(game.Inventory("giftboxes").AsObject(), static one => one.Key.StartsWith("mvp_"));
    }

    /// <summary>They would be happier elsewhere.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyGoodPlayersOfAWeakClubAreAdvisedToLookAround(bool isAdvised)
    {
        // From Monday at 11 this leads to Sunday evening, about 20:36, when the ranking has nearly
        // a whole week behind it. The 0.6 days further down complete the seven.
        game.Wait(6.4);
        // Reads the last fifty ranks, which would be 151 to 200 among 200 clubs, and takes the
        // lowest club that is open.
        var weak = game.Get($"clubs/perks/rank/top?limit=50&startRank={People.Clubs - 49}")["array"]!.AsArray().Select(static one => (string)one!["club"]!["clubId"]!)
            .Last(static id => ClubRecord.Original(id) is { IsPublic: true, Island: 1 });
        game.ChangePlayer();
        game.Join(weak);
        var week = Week;
        // What the member two thirds up the list has brought, in points: of 30 members sorted
        // upwards, the one at index 20.
        var usual = game.MembersOf(weak).Select(static one => (int)one["coinContribution"]!).Order().ElementAt(game.MembersOf(weak).Length * 2 / 3);
        // Turns points back into coins and adds 5000, so that he ends 50 points above that member.
        // For 3000 points that is 305,000 coins, sent as 200,000 and 105,000. The player who is
        // not advised brings a single coin.
        for (var coins = isAdvised ? usual * 100 + 5000 : 1; coins > 0; coins -= 200_000)
            game.Post("clubs/perks", new { clubId = weak, eventId = week, coinNum = Math.Min(coins, 200_000) });
        game.Wait(0.6);
        Assert.Equal(isAdvised, (bool)game.Get($"clubs/check_for_recommended_club_changeV2?userId={game.Player}&clubId={weak}&prevEventId={week}&prevEventGroupId={week}")["recommendClubChange"]!);
    }

    /// <summary>The box opens in two of three windows, and each letter about it gives something once.</summary>
    [Fact]
    public void BoxesOpenAndGiftsComeFromMembersWhoGaveThem()
    {
        // Who has given may leave later.
        HashSet<string> members = [];
        for (var day = 0; day < 12; day++)
        {
            game.Post("clubs/gifts/free_gift", new { clubId = club, count = 1, duration = 1, cooldown = 1 });
            game.Wait(1);
            // Collected daily, since the list at the end would lack those who have left.
            members.UnionWith(game.MembersOf(club).Select(static one => (string)one["userId"]!));
        }
        var boxes = game.Letters("club_free_gift");
        // Two windows of three would make 8 of the 12 days; the range leaves room for chance.
        Assert.InRange(boxes.Length, 6, 12);
        // Claiming the same letter twice shows the reward both times, but the inventory grows by
        // one.
        foreach (var _ in new[] { 1, 2 }) Assert.Equal("UNDO",
            (string)game.Post("clubs/gifts/free_gift/claim",
            new { tuid = game.Player, messageId = (string)boxes[0]["msgId"]! })["rewardsToDisplay"]![0]!["rewardType"]!);
        Assert.Equal(1, (int)game.Inventory("undoItemCount"));

        var gifts = game.Letters("gift").Select(static one => JsonNode.Parse((string)one["data"]!)!).ToList();
        Assert.InRange(gifts.Count, 2, 7);
        Assert.All(gifts, gift => Assert.Contains((string)gift["userId"]!, members));
        // Thanking twice is answered without an error, yet the chat gets one message.
        foreach (var _ in new[] { 1, 2 }) Assert.Null(ClubGame.ErrorOf(game.Post("clubs/gifts/thanks",
            new { thankId = (string)gifts[0]["thankId"]!, needInbox = "true", ignore = false })));
        Assert.Single(game.Get($"messages?conversationId={club}&userId={game.Player}&msgType=system")["messages"]!.AsArray(),
            one => (string)one!["sysType"]! == "sys_chat_thank_club_gift" && (string)one["userId"]! == game.Player);
    }

    [Fact]
    public void WhoGivesIsThankedWithCoins()
    {
        // Refused as long as the player's synced data has no such receipt; the request after this
        // one puts it there.
        Assert.Equal("server busy", ClubGame.ErrorOf(Buy()));
        game.Backend.Post("syncdatastore", System.Text.Json.JsonSerializer.SerializeToNode(new
        {
            LorvaneIAPSyncNamespace = new
            {
                uuid = game.Player, versionKey = "a", versionValue = 1,
                    jsonData = new { transactions2 = new { receipt7 = new { productId = "clubgift2", statusString = "Awarded" } } },
            },
        })!);
        // The same receipt is accepted again without an error. The upper bound on the thanks
        // below, one per member, would be passed if everybody thanked for both.
        foreach (var _ in new[] { 1, 2 }) Assert.Null(ClubGame.ErrorOf(Buy()));
        game.Wait(2);
        var thanks = game.Letters("gift_thank");
        // Not everybody says thanks: in a club of 30, between 10 and 30 letters pass.
        Assert.InRange(thanks.Length, game.MembersOf(club).Length / 3, game.MembersOf(club).Length);
        var ids = string.Join('_', thanks.Select(static one => (string)one["msgId"]!));
        // The million named here is not what is paid. The balance below grows by 120 a letter, so
        // 20 letters make 2400 on top of 2500.
        Assert.Null(ClubGame.ErrorOf(game.Post("clubs/gifts/claim_award_from_gift_box_thanks", new { msgIds = ids, totalCoinsForThanks = 1_000_000 })));
        // The letters are used up by the first claim, so the second finds nothing to pay.
        Assert.Contains("was zero", (string)game.Post("clubs/gifts/claim_award_from_gift_box_thanks",
            new { msgIds = ids, totalCoinsForThanks = 1_000_000 })["__MESSAGE"]!);
        Assert.Equal(2500 + 120 * thanks.Length, (int)game.Backend.Get($"player/v2?hashedUUID={game.HashedId}")[0]!["tokenBalance"]!);

        JsonObject Buy() => game.Post("clubs/gifts", new { clubId = club, iapId = "bundle-3-coral", receiptId = "receipt7" });
    }

    /// <summary>
    /// Changes as the clock moves, so two readings around a wait can differ.
    /// </summary>
    private string Week => PerkWeek.At(game.Now).Id;

    private JsonObject Read() => game.Post("clubs/perks/get_or_create", new { clubId = club, eventId = Week });

    /// <summary>
    /// Without a requestId it is sent empty; a test that repeats a game on purpose has to name one.
    /// </summary>
    private JsonObject Give(long coinNum, int tributeNum, string helpPerkId, string requestId = "") =>
        game.Post("clubs/perks", new { clubId = club, eventId = Week, coinNum, tributeNum, helpPerkId, requestId });

    /// <summary>
    /// Without an eventId the claim is for the week that runs now.
    /// </summary>
    private JsonObject Claim(string how, string? eventId = null) => game.Post("clubs/perks/" + how, new { clubId = club, eventId = eventId ?? Week });

    /// <summary>
    /// Adds up the number held of each kind, and not the kinds: two of one and one of another make
    /// 3.
    /// </summary>
    private int Chests() => game.Inventory("giftboxes").AsObject().Sum(static one => (int)one.Value!["_v_"]!["data"]!);

    private static int Points(JsonObject perks) => (int)perks["totalPoints"]!;

    /// <summary>
    /// The perk is its place in the week's list, counted from zero, so 2 is the third.
    /// </summary>
    private static int Progress(JsonObject perks, int perk) => (int)perks["perksInfo"]![perk]!["progress"]!;
}
