/*
 * Follows a club's digging season through several starts of the game, from its story to its finds,
 * its end and the honours afterwards. The starts of one test share a folder and a clock:
 * RoadPlayer.Reach prepares the saved game, Return or a new RoadPlayer goes on with it, and the
 * clock is moved on in between. JoinIn makes the player a member and leads him to the dig, Bring
 * adds points without playing, and WaitUntilShown takes whatever finds and pages come up. Many
 * checks compare plays, coins or finds over two starts, to show that things are paid once.
 */
using Server;

namespace Tests.Road;

/// <summary>A season of the club as one of its members lives it.</summary>
public sealed class ClubSeasonRoadTests : IDisposable
{
    private const string Button = "dig button/panel/button";
    private const string Play = "bottom/play";
    private const string Close = "Dig/panel/ui/top/close";
    private const string GoOn = "story/go on";
    private const string PageRead = "Introduction/panel/window/close";
    private const string Letter = "club-seasonal-event-end-message/ok";
    private const string Honoured = "Best Diggers/panel/close";
    private const int FirstLevel = 80;
    /// <summary>
    /// Finds are numbered from 0 in the record, so the last one is Finds - 1, which is 11.
    /// </summary>
    private const int Finds = 12;

    /// <summary>Each season begins with a story.</summary>
    private static readonly string[] OnTheWay = ["reward/panel/exit", "chest/panel/exit", GoOn, PageRead];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-dig").FullName;
    /// <summary>
    /// Shared by all sessions of a test. Ahead is raised between two sessions, and Pass is called
    /// while one is running.
    /// </summary>
    private readonly Watch clock = new(2027, 1, 20);

    private static IClubSeasonalEventManager Season => Services.Of<IClubSeasonalEventManager>();

    private static IClubSeasonalEventSyncNamespace Record => ClubSeasonalEventSyncNamespace.Inst;

    private static int FreePlays => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS);

    private static int Doublers => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.CSE_POINTS_DOUBLER);

    /// <summary>
    /// A player without a record of honours counts as having none.
    /// </summary>
    private static int Stars => PlayerData.GetPlayerData().clubSeasonalEventMvpPlayerData?.LifetimeMvpCount ?? 0;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>
    /// The four parts build on each other's saved game and must keep this order. The clock goes
    /// from 20 January to the 31st, the last evening, and to 1 February, when the season is over.
    /// The last part moves it on by itself.
    /// </summary>
    [Fact]
    public void A_season_leads_from_its_story_to_its_last_find_and_pays_once()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        BeginToDig();
        clock.Ahead += TimeSpan.FromDays(11);
        DigOnTheLastEvening();
        clock.Ahead += TimeSpan.FromDays(1);
        SeeTheEnd();
        BeAmongTheBestAgain();
    }

    /// <summary>The window is closed after "Play".</summary>
    [Fact]
    public void A_game_that_never_began_costs_neither_its_play_nor_its_doubler()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using (var player = Return())
        {
            JoinIn(player);
            // A doubler is added to the five plays, so that both kinds of payment are at stake.
            StoreInventory.Inst.ApplyDeltaForRewardType(RewardType.CSE_POINTS_DOUBLER, 1, "test", true, "", "", "", false);
            player.Click(Play);
            player.HearGuideOut();
            player.Click("play/button");
            // Four plays and no doubler: both are taken before the level begins. The session then
            // ends, and nothing has been played for them.
            player.StepUntil("the entry is paid", static () => (FreePlays, Doublers) == (4, 0));
        }
        // The first visit must give both back, and the second must not do it again, which would
        // make it 6 and 2.
        for (var visit = 0; visit < 2; visit++)
            using (var player = Return())
            {
                player.Step(60);
                Assert.Equal((5, 1), (FreePlays, Doublers));
            }
    }

    /// <summary>On two days the dig's own shop has something on offer.</summary>
    [Fact]
    public void Offers_come_after_the_story()
    {
        clock.Ahead += TimeSpan.FromDays(6);
        RoadPlayer.Reach(FirstLevel + 1, folder, 3, clock: clock);
        using var player = Return();
        player.TakesOffers = true;
        ClubMember.Join(player);
        // As after the village's lessons.
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
        // The steps of JoinIn are taken singly here, because its last wait doesn't expect the
        // window of an offer.
        Open(player);
        HearStory(player);
        player.StepUntil("it is offered now", () => player.Find("place/window/close") != null);
    }

    /// <summary>His game costs a play, and a ticket would pay for nothing here.</summary>
    [Fact]
    public void An_empty_purse_keeps_nobody_from_digging()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using var player = Return();
        JoinIn(player);
        player.Click(Play);
        player.HearGuideOut();
        // Takes all his coins at the moment when the level is offered, after the play has been
        // chosen as the way to pay.
        PlayerData.GetPlayerData().ChangeCoins(-RoadPlayer.Coins, true, "test", false);
        // The purse really is empty, and yet he isn't kept from the level, since coins don't pay
        // for this game.
        Assert.Equal((true, true, false), (RoadPlayer.IsBeforeLevel, EmptyPurse.IsEmpty, EmptyPurse.IsKeptFromLevel));
    }

    /// <summary>The season ends while he looks at the level.</summary>
    [Fact]
    public void No_game_begins_after_the_end()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using var player = Return();
        JoinIn(player);
        player.Click(Play);
        player.HearGuideOut();
        player.StepUntil("the game could begin", () => player.Find("play/button") != null);
        // Leads from 20 January to 2 February, past the end, while the level's window is still
        // open.
        clock.Pass(TimeSpan.FromDays(13));
        player.Click("buttons/ok");
        // The button is still there after the message. Tapping it must lead back to the map and
        // not into a game.
        player.Click("play/button");
        // Being on the map isn't enough: the level's window must be gone and the back key free, or
        // he would be stuck there.
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed && !RoadPlayer.IsBeforeLevel && RoadPlayer.BackButtonPauses == 0);
        // All five plays are still his, so the tap after the end has cost nothing.
        Assert.Equal(5, FreePlays);
        player.AssertContent();
    }

    /// <summary>The season ends while he plays, and his game leads to a find.</summary>
    [Fact]
    public void The_last_find_is_given_before_the_end_is_told()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using var player = Return();
        JoinIn(player);
        // Brings him so close to a find that the one game below is enough to reach it.
        Bring(player, 59);
        player.Click(Play);
        player.HearGuideOut();
        player.BeginLevel();
        // The end falls between the beginning of the level and its win, so the points are earned
        // in a season that is over when they are told.
        clock.Pass(TimeSpan.FromDays(13));
        player.WinLevel();
        player.Click("buttons/next");
        player.StepUntil("the find is given", () => player.Find(OnTheWay[0]) != null);
        // The end must not be taken for trouble with the line, which would show this alert.
        Assert.False(SceneManager.FindComponents<ClubSeasonalEventMainView>().Single().networkAlertGroup!.ActiveSelf);
        // Goes on taking finds until the message of the end is there, which has to be the last
        // thing to come.
        WaitUntilShown(player, static player => player.Find("buttons/ok") != null);
        player.Click("buttons/ok");
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
    }

    /// <summary>He comes back when clubs dig anew, and the line is down.</summary>
    [Fact]
    public void Finds_of_the_season_before_wait_until_the_club_is_known()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        string dug;
        using (var player = Return())
        {
            JoinIn(player);
            Bring(player, 100);
            // Remembered to show later that the game still holds on to the old season.
            dug = Record.LastKnownEventId!;
        }
        // Four weeks on, a new season is running, and the finds of the old one haven't been
        // fetched yet.
        clock.Ahead += TimeSpan.FromDays(28);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("lorvane/clubs") ? Trouble.NoConnection : null;
            Open(player);
            player.StepUntil("he hears that the line is down", () => player.Find("buttons/ok") != null);
            // Moving the record to the new season now would drop what the old one still owes him.
            Assert.Equal(dug, Record.LastKnownEventId);
            player.Click("buttons/ok");
            RoadPlayer.OnTheWay = null;
            // The dig looks at the network's status, which recovers only some time after requests
            // get through again.
            player.StepUntil("the game has found the line again",
                static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus != Halcyra.Networking.NetworkStatus.Offline);
            Open(player);
            WaitUntilShown(player, static player => player.Find("buttons/ok") != null);
            // Even after the finds have been taken, the record stays with the old season while its
            // closing message is open.
            Assert.Equal(dug, Record.LastKnownEventId);
            Assert.InRange(Record.LastNodeRewardCollected, 0, Finds);
        }
    }

    /// <summary>He comes back when all is over, and the first time nobody hears how far his club has come.</summary>
    [Theory]
    [InlineData(FirstLevel)]
    [InlineData(Islands.LevelBehindAll)]
    public void What_a_season_still_owes_comes_by_itself_and_once(int level)
    {
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        using (var player = Return())
        {
            JoinIn(player);
            // He brings 60 himself and the club gets 1000, so several finds are due that he hasn't
            // been shown.
            Bring(player, 60, 1000);
            // Nothing of the map is new to him.
            foreach (var tip in LorvaneOnboardingConfig.Inst!.mapTutorialsFromLevel.Keys)
                Services.Of<IFtueDataMgr>().SetFtueShownFlag(tip);
        }
        clock.Ahead += TimeSpan.FromDays(13);
        // Read after the session has closed, as the mark that the visits below are measured
        // against.
        var (found, coins) = (Record.LastNodeRewardCollected, 0L);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            // The question about the club's standing gets no answer, so the game can't know which
            // finds are due and must pay none.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("club_status", StringComparison.Ordinal) ? Trouble.LostReply : null;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(300);
            Assert.Equal((found, true), (Record.LastNodeRewardCollected, RoadPlayer.IsOnMap));
            coins = RoadPlayer.Coins;
        }
        // What has greeted him keeps others away for a while.
        clock.Ahead += TimeSpan.FromMinutes(25);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            // Nobody taps the dig's button here: the finds and the closing message have to come up
            // without it.
            WaitUntilShown(player, static player => player.Find("buttons/ok") != null);
            player.Click("buttons/ok");
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            Assert.True(Record.LastNodeRewardCollected > found);
            Assert.True(RoadPlayer.Coins > coins);
            (found, coins) = (Record.LastNodeRewardCollected, RoadPlayer.Coins);
            player.AssertContent();
        }
        clock.Ahead += TimeSpan.FromMinutes(25);
        using (var player = Return())
        {
            player.Step(600);
            Assert.Equal((found, coins, true), (Record.LastNodeRewardCollected, RoadPlayer.Coins, RoadPlayer.IsOnMap));
            player.AssertContent();
        }
    }

    /// <summary>The program began with somebody else's game.</summary>
    [Fact]
    public void Whoever_takes_his_turn_hears_how_the_season_ended()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        string id;
        using (var player = Return())
        {
            JoinIn(player);
            player.ComeHome();
            Household.LogIn(player, "Marlu", "six shells", "new");
            player.Click("buttons/ok");
            // Read while this player is logged in, because the id names whose turn it is in the
            // later session, which starts with the other one.
            id = PlayerData.GetPlayerData().userId!;
            Household.LogIn(player, "Runa", "six shells", "new");
            Household.Agree(player);
            player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
        }
        clock.Ahead += TimeSpan.FromDays(12);
        // The start belongs to the player who logged in last. The season's end must be looked up
        // again after the change of turn, not just at the start.
        using var next = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true };
        next.StepUntil("Runa goes on", static () => RoadPlayer.CanPlay);
        Household.TakeTurn(next, "Marlu", id);
        next.StepUntil("he is told of the season's end",
            static () => InboxManager.Inst.ClubSeasonalEventMessageMgr.CachedClubSeasonalEventEndMessages.Length > 0);
        next.AssertContent();
    }

    private void BeginToDig()
    {
        using var player = Return();
        JoinIn(player);
        // Five plays and no points of his own, but the club has a score already, as its other
        // members have been digging.
        var (plays, club) = (FreePlays, Season.GetLastSeenClubScore());
        Assert.Equal((5, 0, true), (plays, Record.PersonalProgress, club > 0));

        // Each answer to the game's points is lost, so the game tells them again and again.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("post_score") ? Trouble.LostReply : null;
        PlayGame(player);
        Assert.Equal(plays - 1, FreePlays);
        Assert.InRange(Record.PersonalProgress, 1, 20);
        // Time for many repetitions, each with its answer lost.
        player.Step(1200);
        RoadPlayer.OnTheWay = null;
        // Each report must count once on the server. If 7 points were told three times and added
        // up each time, he would have 21 there.
        Assert.Equal(Record.PersonalProgress, OwnPoints(player));
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.PressBack();
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        // The test has caused these complaints itself, so they are taken out before the rest is
        // judged.
        player.Complaints.RemoveAll(static complaint => complaint.Contains("post_score failed"));
        player.AssertContent();
    }

    /// <summary>Many games later. What the last finds want comes when the player has left them.</summary>
    private void DigOnTheLastEvening()
    {
        using var player = Return();
        Bring(player, 180, 1000);
        Open(player);
        WaitUntilShown(player);
        // Finds - 4 is 8, the ninth find, so three are left for the rest of the season.
        Assert.Equal(Finds - 4, Record.LastNodeRewardCollected);
        player.AssertContent();
        // Brought after the dig was last looked at and not opened again. The last three finds are
        // therefore still owed at the end, which SeeTheEnd relies on.
        Bring(player, 400, 1000);
    }

    private void SeeTheEnd()
    {
        var (coins, plays) = (0L, 0);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            // It comes by itself, because something of it is still to be paid.
            WaitUntilShown(player, static player => player.Find("buttons/ok") != null);
            // All twelve finds have been given by now, although the season was over before he came
            // back.
            Assert.Equal(Finds - 1, Record.LastNodeRewardCollected);
            player.Click("buttons/ok");
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            (coins, plays) = (RoadPlayer.Coins, FreePlays);
            player.AssertContent();
        }
        using (var player = Return())
        {
            player.Step(600);
            // A second start brings neither coins nor plays once more, and it doesn't open the dig
            // by itself.
            Assert.Equal((coins, plays, true), (RoadPlayer.Coins, FreePlays, RoadPlayer.IsOnMap));
            OpenLetters(player);
            player.ClickLetter(Letter);
            player.StepUntil("the best are honoured", () => player.Find(Honoured) != null);
            // The star is given with the letter, not when the season closes.
            Assert.Equal(1, Stars);
            player.Step(300);
            player.Click(Honoured);
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.AssertContent();
        }
        // A third start: the letter is gone once it has been opened, so its star can't be fetched
        // twice.
        using (var player = Return())
        {
            OpenLetters(player);
            player.Step(600);
            Assert.Null(player.Find(Letter));
            Assert.Equal((coins, 1), (RoadPlayer.Coins, Stars));
        }
    }

    /// <summary>Four weeks later clubs dig again.</summary>
    private void BeAmongTheBestAgain()
    {
        // Leads to 26 February, inside the season that follows four weeks after the first; four
        // days more lead past its end.
        clock.Ahead += TimeSpan.FromDays(25);
        using (var player = Return())
            foreach (var points in new[] { 400, 400 })
                Bring(player, points);
        clock.Ahead += TimeSpan.FromDays(4);
        using var winner = new RoadPlayer(folder, 3, clock: clock);
        WaitUntilShown(winner, static player => player.Find("buttons/ok") != null);
        winner.Click("buttons/ok");
        winner.StepUntil("the map comes", () => RoadPlayer.IsOnMap && winner.IsUndisturbed);
        OpenLetters(winner);
        winner.ClickLetter(Letter);
        winner.StepUntil("the best are honoured", () => winner.Find(Honoured) != null);
        // The star of the first season is kept, and the second is added to it.
        Assert.Equal(2, Stars);
    }

    /// <param name="forClub">What his club gets by it, as others may be lazy; or else the same.</param>
    private static void Bring(RoadPlayer player, int points, int? forClub = null)
    {
        var isCounted = false;
        LorvaneAnalyticsV2.SetLevelNewLevelSessionId();
        Services.Of<IClubSeasonalEventScoreManager>().GameEnded(points);
        // A failed post sets the flag to false, so the wait runs out and the test doesn't go on
        // with points that the server lacks.
        Services.Of<IClubSeasonalEventPostScore>().SendRequest(success => isCounted = success, forClub ?? points, points / 4, true);
        player.StepUntil("the server has counted the points", () => isCounted);
    }

    private static void OpenLetters(RoadPlayer player)
    {
        player.Click("inbox button/panel/button");
        player.StepUntil("the inbox has looked", () => player.Find("letters-tab") != null);
        player.Click("letters-tab");
    }

    private static void Open(RoadPlayer player)
    {
        // The button alone isn't enough, since a window lying over the map would take the tap.
        player.StepUntil("the season's button is there", () => RoadPlayer.IsOnMap && player.IsUndisturbed && player.Find(Button) != null);
        player.Step(60);
        player.Click(Button);
    }

    /// <summary>As a new member, from the story on.</summary>
    private static void JoinIn(RoadPlayer player)
    {
        ClubMember.Join(player);
        Open(player);
        HearStory(player);
        WaitUntilShown(player);
    }

    private static void HearStory(RoadPlayer player)
    {
        // The story has two parts with the same button, so each is waited for before it is
        // clicked.
        foreach (var _ in new[] { 1, 2 })
        {
            player.StepUntil("somebody has told something", () => player.Find(GoOn) != null);
            player.Click(GoOn);
        }
        player.StepUntil("the page on the season is there", () => player.Find(PageRead) != null);
        player.Step(30);
        player.Click(PageRead);
    }

    private static void PlayGame(RoadPlayer player)
    {
        player.Click(Play);
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        // The results build up after the win, so the button is waited for before the tap.
        player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
        player.Click("buttons/next");
        WaitUntilShown(player);
    }

    /// <summary>Takes what was found on the way, and hears what there is to hear.</summary>
    private static void WaitUntilShown(RoadPlayer player, Predicate<RoadPlayer>? isShown = null)
    {
        // By default the dig counts as shown when it can be both played and closed.
        isShown ??= static player => player.Find(Play) != null && player.Find(Close) != null;
        while (true)
        {
            // Reset in each round: null after the wait means that it ended by isShown and not by
            // something to click.
            string? next = null;
            // Things to click go first. If a find lies over a dig that is already complete, the
            // find is taken and the loop looks again.
            player.StepUntil("all that is new was shown",
                () => (next = Array.Find(OnTheWay, one => player.Find(one) != null)) != null || isShown(player), 120);
            if (next == null)
                return;
            // A page may still be opening before the click and closing after it, and the pause
            // keeps it from being clicked twice.
            player.Step(30);
            player.Click(next);
            player.Step(30);
        }
    }

    /// <summary>As the server has counted them.</summary>
    private static int OwnPoints(RoadPlayer player)
    {
        IClubSeasonalEventPlayerRank[]? ranks = null;
        // Whoever asks while another waits is answered, too.
        foreach (var take in new Action<IClubSeasonalEventPlayerRank[]?>[] { static _ => { }, found => ranks = found ?? [] })
            Services.Of<IClubSeasonalEventLeaderboardPlayerRankings>().GetRankings(ClubsCachedDataCenter.Inst.MyClubId!, Season.TryGetCurrentSeason()!.Id, take);
        player.StepUntil("the server tells who has brought what", () => ranks != null);
        return ranks!.Single(static one => one.UserId == PlayerData.GetPlayerData().userId).Score;
    }

    /// <summary>
    /// Needs a game that Reach has put into the folder. It returns when the map lies free; the
    /// caller disposes the player, which ends the session.
    /// </summary>
    private RoadPlayer Return()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        return player;
    }
}
