/*
 * Plays the whole game through RoadPlayer and checks that each letter a club sends does its work
 * once: one request to join, one payment, one new member. Most tests follow the same order: Reach
 * prepares a saved player in the folder, Write posts a letter to that folder, and only then a
 * player is started who finds it. Open leads from the map to a tab of the inbox, and the rest are
 * taps and waiting. Bad lines are made with RoadPlayer.OnTheWay, a static hook that sees requests
 * and lets one pass when it returns null.
 */
using Server;

namespace Tests.Road;

/// <summary>What clubs write, answered in each way that it offers.</summary>
public sealed class ClubLetterRoadTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each case, so no case sees the letters, clubs or coins of
    /// another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-letters").FullName;

    /// <summary>
    /// What the running game believes, not what the backend has stored. Null means that he has no
    /// club, and the cases in which nobody joins expect just that.
    /// </summary>
    private static string? Mine => ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheClubsGiftOfTheDayIsPaidOnce()
    {
        // The preparation and the game itself must share one watch, or the day could change
        // between them with the machine's date.
        var tuesday = new Watch(2027, 1, 5);
        RoadPlayer.Reach(40, folder, 3, clock: tuesday);
        using var player = new RoadPlayer(folder, 3, clock: tuesday);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        Open(player, "rewards-tab");
        // Read only after he has joined and opened the tab, so that nothing paid on the way there
        // counts.
        var coins = RoadPlayer.Coins;
        player.StepUntil("the gift is ready", () => RoadPlayer.LookFor(InboxManager.Inst.DailyRewardMgr.CachedDailyPerk) && player.Find("daily-perks-rewards/ok") != null);
        player.Click("daily-perks-rewards/ok", 2);
        // One gift is 100 coins: whoever had 1000 must have 1100, and a second payment would make
        // it 1200.
        player.ExpectCoins(coins + 100, 600);
        // The number on the screen may run behind the sum he owns, so the test waits for the two
        // to meet instead of asserting it at once.
        player.StepUntil("the counter shows them", static () => VexoHud.Inst!.CurrentlyDisplayedCoins == RoadPlayer.Coins);
        Assert.False(InboxManager.Inst.DailyRewardMgr.CachedDailyPerk.isPerkReady);
    }

    /// <summary>
    /// Each row gives the letter's type, the button that answers it, and whether he is in the club
    /// afterwards. Only a yes to invite, recommend, request_confirm or club_lapsed leads in; each
    /// cancel, and the letters that merely tell something, leave him without a club.
    /// </summary>
    [Theory]
    [InlineData("invite", "invitation/ok", true)]
    [InlineData("invite", "invitation/cancel", false)]
    [InlineData("recommend", "recommend/ok", true)]
    [InlineData("request_confirm", "req-confirm/ok", true)]
    [InlineData("request_confirm", "req-confirm/cancel", false)]
    [InlineData("reject", "reject/ok", false)]
    [InlineData("pending_request", "pending-request/ok", false)]
    [InlineData("club_kicked", "kick-msg/ok", false)]
    [InlineData("club_lapsed", "club-lapsed-member-removed/ok", true)]
    [InlineData("club_lapsed", "club-lapsed-member-removed/cancel", false)]
    [InlineData("club_members_lapsed", "club-lapsed-members-removed/ok", false)]
    [InlineData("club_member_lapsed_warning", "club-member-lapsed/cancel", false)]
    [InlineData("club_managing_info", "club-managing-info/ok", false)]
    public void EveryLetterIsAnsweredOnce(string type, string answer, bool joins)
    {
        // Asked once and kept, because the preparation and the later start must speak of the same
        // level.
        var level = RoadPlayer.Wherever(40);
        RoadPlayer.Reach(level, folder, 3);
        var club = ClubGame.OpenClub;
        // One body serves all rows, so it holds the fields of several types at once. In a string
        // with two dollar signs a single brace is plain JSON, and only double braces are filled
        // in.
        Write(type, $$"""{"clubId":"{{club}}","clubName":"Seven Palms","senderId":"7","senderName":"Ann","userId":"7","picId":""}""");
        using var player = RoadPlayer.AtLevel(level, folder, 3);
        var requests = 0;
        // This hook only counts. It is set after the start, so requests made on the way to the map
        // don't matter.
        RoadPlayer.OnTheWay = request =>
        {
            // Joining and asking to be let in both count, so a refusal that sent either of them
            // would be noticed.
            if (request.Method == "POST" && (request.Path.EndsWith("clubs/members") || request.Path.EndsWith("clubs/reqjoin")))
                requests++;
            return null;
        };
        Open(player, "letters-tab");
        player.ClickLetter(answer, 2);
        // A second request would come after the first, so the test gives it time before it counts.
        player.Step(400);
        RoadPlayer.OnTheWay = null;
        // Club and count are compared together: a yes must give the club's id and 1, a no must
        // give null and 0.
        Assert.Equal((joins ? club : null, joins ? 1 : 0), (Mine, requests));
        // After a recommendation one more button has to be pressed before the game goes on.
        if (type == "recommend")
            player.Click("buttons/ok");
        if (joins)
            player.StepUntil("he is in his club's home", static () => ClubMainScreenController.IsShowing);
        // The letter must go after a no as well. Its type is enough to know it by, since only one
        // was written.
        player.StepUntil("the letter is gone", () => !InboxManager.Inst.MsgMgr.CommonMsgs.Any(letter => letter.type == type));
    }

    /// <summary>
    /// The inbox stays closed here: the club button itself must find the club_lapsed letter and
    /// offer the way back.
    /// </summary>
    [Fact]
    public void WhoHasLostHisPlaceComesBackByTheClubsDoor()
    {
        RoadPlayer.Reach(40, folder, 3);
        var club = ClubGame.OpenClub;
        Write("club_lapsed", $$"""{"clubId":"{{club}}","clubName":"Seven Palms"}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        player.Click("club button/panel/button");
        player.StepUntil("he is welcomed", () => player.Find("options/first") != null);
        // Who only goes back can come again.
        player.PressBack();
        // Being on the map isn't enough. The next tap has to wait until nothing lies over the map
        // and the back button no longer pauses.
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed && RoadPlayer.BackButtonPauses == 0);
        player.Click("club button/panel/button");
        player.StepUntil("he is welcomed again", () => player.Find("options/first") != null);
        player.Click("options/first", 2);
        player.StepUntil("he is in his club's home", () => Mine == club && ClubMainScreenController.IsShowing);
        player.StepUntil("the letter is gone", static () => !InboxManager.Inst.MsgMgr.CommonMsgs.Any(static letter => letter.type == "club_lapsed"));
    }

    /// <summary>The line is slow, and he plays meanwhile.</summary>
    [Theory]
    [InlineData("invite", true)]
    [InlineData("invite", false)]
    [InlineData("club_lapsed", true)]
    public void NoClubComesOverAGame(string type, bool hasBegun)
    {
        RoadPlayer.Reach(40, folder, 3);
        Write(type, $$"""{"clubId":"{{ClubGame.OpenClub}}","clubName":"Seven Palms","senderId":"7","senderName":"Ann","userId":"7","picId":""}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        // Only the request that joins is slow; all others pass at once. The 25 seconds let him
        // reach another level before the answer comes.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("clubs/members") ? new() { Delay = TimeSpan.FromSeconds(25) } : null;
        // Both ways send the same slow request, one from the inbox and one from the club's door.
        if (type == "invite")
        {
            Open(player, "letters-tab");
            player.Click("invitation/ok");
            player.PressBack();
        }
        else
        {
            player.Click("club button/panel/button");
            player.Click("options/first");
        }
        player.StepUntil("he is back on the map", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Step(30);
        player.ChooseLevel();
        if (hasBegun)
        {
            player.Click("play/button");
            player.WaitForTable();
        }
        // The club's home ends the wait too, so that a wrong turn is caught by the assertions
        // below and not by a wait that runs out.
        player.StepUntil("he hears that he is in", () => player.Find("buttons/ok") != null || ClubMainScreenController.IsShowing);
        // He leaves the message alone, and the game gets time to carry him off if it is going to.
        player.Step(300);
        Assert.True(hasBegun ? RoadPlayer.IsAtTable : RoadPlayer.IsBeforeLevel);
        Assert.False(ClubMainScreenController.IsShowing);
    }

    /// <summary>The way back into an old club leads out of the new one.</summary>
    [Theory]
    [InlineData("buttons/no", false)]
    [InlineData("buttons/yes", true)]
    public void WhoHasAnotherClubByNowIsAskedFirst(string answer, bool changes)
    {
        RoadPlayer.Reach(40, folder, 3);
        var old = ClubGame.OpenClub;
        Write("club_lapsed", $$"""{"clubId":"{{old}}","clubName":"Seven Palms"}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        ClubMember.Join(player);
        var present = Mine;
        // With the same club twice, neither answer could be told from the other.
        Assert.NotEqual(old, present);
        Open(player, "letters-tab");
        player.Click("club-lapsed-member-removed/ok");
        player.Click(answer);
        // After a no the condition below is true from the start, so a wrong change needs time to
        // show first.
        player.Step(400);
        player.StepUntil("he is where he wants to be", () => Mine == (changes ? old : present));
    }

    /// <summary>Whoever leads a club lets people in, or not.</summary>
    [Theory]
    [InlineData("request/ok", 1, false)]
    [InlineData("request/cancel", 0, false)]
    [InlineData("request/ok", 1, true)]
    [InlineData("request/cancel", 0, true)]
    public void SomebodyAtTheDoorIsAnsweredOnce(string answer, int newcomers, bool inTheClubhouse)
    {
        var tuesday = new Watch(2027, 1, 5);
        RoadPlayer.Reach(40, folder, 3, clock: tuesday);
        ClubModel? club = null;
        // The founder's game is closed before the letter is written and the next one starts. The
        // club lives on in the folder.
        using (var founder = new RoadPlayer(folder, 3, clock: tuesday))
        {
            founder.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // The answer comes by callback while the game steps, so club stays null until then.
            ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, (founded, _) => club = founded);
            founder.StepUntil("there is a club", () => club != null);
        }
        // The members are searched for this id at the end, so it is taken from People and not made
        // up like the 7 in other letters.
        var person = People.OfClub(null).First();
        // A letter for the clubhouse is addressed to the club, as "club_" and its id; otherwise no
        // address is given.
        Write("request", $$"""{"clubId":"{{club!.clubId}}","requesterId":"{{person.Id}}","requesterName":"{{person.Name}}","userId":"{{person.Id}}"}""",
            inTheClubhouse ? "club_" + club.clubId : null);
        using var player = new RoadPlayer(folder, 3, clock: tuesday);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        if (inTheClubhouse)
            ClubhouseUIV2Controller.ShowInbox();
        else
            Open(player, "letters-tab");
        player.StepUntil("the letter is there", () => player.Find(answer) != null);
        player.Click(answer, 2);
        player.StepUntil("the letter is gone", () => player.Find(answer) == null && !InboxManager.Inst.MsgMgr.CommonMsgs.Any(static letter => letter.type == "request"));
        ClubMemberModel[]? members = null;
        ClubsOperationManager.Inst.GetMemberList(club.clubId, (found, _) => members = found, null, true);
        player.StepUntil("the members are known", () => members != null);
        // Counted rather than merely looked for, so that somebody let in twice would give 2 and
        // fail.
        Assert.Equal(newcomers, members!.Count(member => member.userId == person.Id));
    }

    /// <summary>Whether he still leads that club can't be said for a while.</summary>
    [Fact]
    public void SomebodyAtTheDoorIsntSentAwayByABadLine()
    {
        RoadPlayer.Reach(40, folder, 3);
        ClubModel? club = null;
        using (var founder = RoadPlayer.Return(folder))
        {
            ClubsOperationManager.Inst.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, (founded, _) => club = founded);
            founder.StepUntil("there is a club", () => club != null);
        }
        Write("request", $$"""{"clubId":"{{club!.clubId}}","requesterId":"7","requesterName":"Ann","userId":"7"}""");
        using (var player = new RoadPlayer(folder, 3) { ReadsMessages = true })
        {
            // Set before the map comes, so that the first question about the club fails as well.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("lorvane/clubs") ? Trouble.NoConnection : null;
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Open(player, "letters-tab");
            // Time for the game to drop the letter, if it took silence for a no.
            player.Step(300);
        }
        using var returned = RoadPlayer.Return(folder);
        Open(returned, "letters-tab");
        // Seen in a second game, the letter can't just be left over on the first one's screen.
        returned.StepUntil("she still waits", () => returned.Find("request/ok") != null);
    }

    /// <summary>The server has paid, and the game hasn't heard of it.</summary>
    [Fact]
    public void AGiftIsThereOnceThoughTheAnswerWasLost()
    {
        RoadPlayer.Reach(40, folder, 3);
        Write("gift", """{"userId":"7","userName":"Ann","picId":"","facebookId":"","iapId":"bundle-2-shell","thankId":"12","receiptId":""}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        Open(player, "rewards-tab");
        var before = RoadPlayer.Coins;
        // With a lost reply the backend does its work and only the game doesn't learn of it, so
        // the second tap asks for something already paid.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("inbox/claim") ? Trouble.LostReply : null;
        player.Click("club-gift-box/ok");
        player.StepUntil("he hears that it didn't work", () => player.Find("buttons/ok") != null);
        RoadPlayer.OnTheWay = null;
        player.Click("buttons/ok");
        player.Step(200);
        player.Click("club-gift-box/ok");
        player.StepUntil("it is opened", () => RoadPlayer.Coins > before);
        // A second payment would need time to arrive, so the sum is compared late.
        player.Step(600);
        // From 1000 coins he must come to exactly 1300, and no unopened box may be left in his
        // bag.
        Assert.Equal((before + 300, 0), (RoadPlayer.Coins, StoreInventory.Inst.GetGiftboxCount("GiftShell")));
    }

    /// <summary>
    /// Both types share one body. The two caches are checked in either case, and the one that got
    /// no letter has to be empty anyway.
    /// </summary>
    [Theory]
    [InlineData("gift", "club-gift-box/ok", 300)]
    [InlineData("gift_thank", "thanks-msg/ok", 50)]
    public void GiftsAndThanksPayOnce(string type, string answer, int coins)
    {
        RoadPlayer.Reach(40, folder, 3);
        Write(type, """{"userId":"7","userName":"Ann","picId":"","facebookId":"","iapId":"bundle-2-shell","thankId":"12","receiptId":""}""");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        Open(player, "rewards-tab");
        var before = RoadPlayer.Coins;
        player.Click(answer, 2);
        player.ExpectCoins(before + coins, 600);
        Assert.Empty(InboxManager.Inst.GiftMgr.CachedClubGifts);
        Assert.False(InboxManager.Inst.GiftMgr.CachedThankGifts.isReady);
    }

    /// <summary>The first answer is lost, after the backend has paid.</summary>
    [Fact]
    public void ABoxFromTheClubIsOpenedOnce()
    {
        const string Row = "giftbox/ok";
        RoadPlayer.Reach(40, folder, 3);
        Write("club_free_gift", "{}");
        using var player = RoadPlayer.AtLevel(40, folder, 3);
        ClubMember.Join(player);
        var undos = StoreInventory.Inst.undoItemCount.Data;
        Open(player, "rewards-tab");
        // Unlike OnTheWay this needs no clearing: one answer is lost, and the second try gets
        // through.
        RoadPlayer.LoseAnAnswer("free_gift/claim");
        player.Click(Row);
        player.Click("buttons/ok");
        // As the game heard nothing, it must offer the box again.
        player.StepUntil("the box is there again", () => player.Find(Row) != null);
        player.Click(Row);
        player.Click("chest/panel/exit");
        player.StepUntil("it is in the bag", () => StoreInventory.Inst.undoItemCount.Data == undos + 1);
        player.Step(300);
        Assert.Null(player.Find(Row));
    }

    /// <summary>
    /// He has to be on the map with nothing in the way. The tab is waited for because it may come
    /// after the inbox itself, and the last steps let its rows settle before they are tapped.
    /// </summary>
    private static void Open(RoadPlayer player, string tab)
    {
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find(tab) != null);
        player.Click(tab);
        player.Step(60);
    }

    /// <summary>
    /// Posts a single letter. It is called before the player who shall read it is started.
    /// </summary>
    private void Write(string type, string data, string? to = null) => Postman.Bring(folder, [(type, data)], to);
}
