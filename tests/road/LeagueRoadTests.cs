/*
 * Plays the star league in the running game, on a clock the tests move by hand. A test first
 * prepares the player's folder with Reach, then starts the game on it, usually through Visit;
 * disposing the player and starting again on the same folder shows what survives a restart. Stars
 * come from played levels (Win) or from a direct report (WinStar), and RoadPlayer.OnTheWay spoils
 * chosen requests on their way. What is checked is mostly League, the state the backend has
 * confirmed, against the manager's own event data, which may be ahead of it.
 */
namespace Tests.Road;

/// <summary>A week in the league of red stars: rivals who play on meanwhile, places that are paid as they were seen, and one step up.</summary>
public sealed class LeagueRoadTests : IDisposable
{
    private const int Level = 34;
    private const string Button = "league button/panel/button";
    private const string Close = "League/panel/close";

    /// <summary>
    /// xUnit makes a new instance for each test, so folder, clock and shortened levels are never
    /// shared between two of them.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-league").FullName;
    private readonly ShortLevels levels = new();

    /// <summary>A Wednesday.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 6, 20, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// A property and not a field, so that Inst is read afresh at each use; a stored reference
    /// could outlast the start of the game it came from.
    /// </summary>
    private static LeaderboardV2SyncData League => LeaderboardV2SyncData.Inst;

    public void Dispose()
    {
        levels.Dispose();
        TestFolder.Remove(folder);
    }

    /// <summary>
    /// Three starts of the game after the first visit: one to see the final place, one to be paid
    /// for it, one to find nothing more to fetch. The clock goes from Wednesday 20:00 to Sunday, to
    /// Monday 17:40 and to Monday 18:30, and the week ends between the last two.
    /// </summary>
    [Fact]
    public void AWeekIsPaidByThePlaceThatWasSeenAndOnlyOnce()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        (string Id, int Rank, long Score)[] last;
        using (var player = Visit())
        {
            // The first touch brings an invitation instead of the list. It leads on to a level,
            // which is closed again, so that Look can later count on the list being there.
            player.Click(Button);
            player.StepUntil("the league invites", static () => LeaderboardV2UIController.Inst?.msgText!.GameObject.ActiveInHierarchy == true);
            player.Click("middle/play");
            player.StepUntil("the way to the first stars is open", static () => RoadPlayer.IsBeforeLevel);
            player.Click("panel/window/close");
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            for (var wins = 0; wins < 6; wins++)
                Win(player);
            BefriendARival(player);
            var first = Look(player);
            // Pass moves the time while the game runs; between two starts the tests set Now
            // instead.
            clock.Pass(TimeSpan.FromDays(4));
            player.Step(60);
            last = Look(player);
            Assert.Equal(30, last.Length);
            // Only the scores are compared, so rivals with equal scores may stand in either order.
            Assert.Equal(last.OrderByDescending(static one => one.Score).Select(static one => one.Score), last.Select(static one => one.Score));
            // Single also fails if a rival from the first look is missing or listed twice, so the
            // group has to stay the same while its scores grow.
            Assert.All(first, before => Assert.True(last.Single(now => now.Id == before.Id).Score >= before.Score));
            // The player wins nothing between the two looks, so time alone must have moved
            // somebody.
            Assert.Contains(first, before => last.Single(now => now.Id == before.Id).Score > before.Score);
            player.AssertContent();
        }
        // The last half hour belongs to the player: nobody else moves any more.
        clock.Now = new DateTimeOffset(2027, 1, 11, 17, 40, 0, TimeSpan.Zero);
        using (var player = Visit())
        {
            // Replaces Sunday's list: this is the place and score the prize must be paid by.
            last = Look(player);
            // Two boosters add up to the hour spoken of below. One alone would be over after the
            // fifty minutes, and the check that it outlives the week would fail.
            foreach (var _ in new[] { 1, 2 })
                LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!.AddRedStarBoosterTime(false);
            player.AssertContent();
        }
        // The week has ended, and of the boosters' hour ten minutes are left.
        clock.Now += TimeSpan.FromMinutes(50);
        var own = last.Single(static one => one.Id == PlayerId);
        using (var player = Visit())
        {
            player.StepUntil("the prize lies ready", static () => League.shouldGiveReward.Data);
            Assert.True(LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!.IsRedStarBoosterActive(), "the booster has ended with the week");
            Assert.Equal((own.Rank, own.Score), (League.myPrevRank.Data, League.prevScore.Data));
            // The upper half of the thirty rises: place 15 leads to "leaguee", place 16 stays in
            // "leaguef".
            var rises = own.Rank <= 15;
            Assert.Equal(rises ? "leaguee" : "leaguef", League.CurLeagueId);
            // Read before the click, because opening the league is what pays the prize.
            var (coins, prize) = (RoadPlayer.Coins, League.coinRewardAmnt.Data);
            player.Click(Button);
            // A lower bound only, while the booster from the chest is counted exactly.
            Assert.True(RoadPlayer.Coins >= coins + prize);
            Assert.Equal(1, StoreInventory.Inst.GetRsbCount());
            player.StepUntil("the chest has given its cards", () => player.Find("League End/panel/continue") != null);
            player.Click("League End/panel/continue");
            player.StepUntil("the islands have changed", () => player.Find("League Change/panel/window/content/ok") != null);
            player.Click("League Change/panel/window/content/ok");
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            // Taken anew after the payment, so that a second one shows as a difference; the sixty
            // frames further down leave time for a late one.
            coins = RoadPlayer.Coins;
            player.Click(Button);
            player.Click(Close);
            player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(60);
            Assert.Equal((coins, 0), (RoadPlayer.Coins, RoadPlayer.BackButtonPauses));
            player.AssertContent();
        }
        // The same after a restart: that the prize was fetched must have been saved, too.
        using (var player = Visit())
        {
            var coins = RoadPlayer.Coins;
            player.Click(Button);
            player.Click(Close);
            Assert.Equal(coins, RoadPlayer.Coins);
            player.AssertContent();
        }
    }

    [Fact]
    public void StarsWonWithoutABackendCountWithTheNextVisit()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        long score;
        using (var player = Visit())
        {
            Win(player);
            player.StepUntil("the first stars have arrived", static () => League.score.Data > 0);
            // Null lets a request through. With the league's requests failing, the second win
            // reaches the local score but not League.score, and that gap is what the next visit
            // has to close.
            RoadPlayer.OnTheWay = static request => request.Path.Contains("leaderboard/V2", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            Win(player);
            var stars = LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!;
            score = stars.score;
            Assert.True(score > League.score.Data);
            stars.AddRedStarBoosterTime(false);
        }
        using (var player = Visit())
        {
            player.StepUntil("the others have arrived, too", () => League.score.Data == score);
            Assert.True(LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!.IsRedStarBoosterActive(), "the booster for them doesn't run any more");
            // A prize of the week before that is fetched only now leaves this one alone.
            League.ResetRewardData();
            Assert.Equal(score, League.score.Data);
            player.AssertContent();
        }
    }

    /// <summary>
    /// The total tells the cases apart: 2 is right, 3 would mean that the first star was counted
    /// again when it was reported anew, and 1 that it was lost.
    /// </summary>
    [Fact]
    public void AStarCountsOnceThoughItsAnswerWasLost()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Visit();
        RoadPlayer.OnTheWay = static request => request.Path.Contains("player/leaderboard/V2", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
        WinStar(1);
        // The first report must have failed before the line is mended, or the second star would
        // not be won after a lost answer.
        player.StepUntil("no answer is waited for any longer", () => player.Complaints.Exists(static complaint => complaint.Contains("[LB V2] Error")));
        RoadPlayer.OnTheWay = null;
        WinStar(2);
        player.StepUntil("the server answers", static () => League.score.Data > 0);
        Assert.Equal(2, League.score.Data);
    }

    /// <summary>The last stars were under way when the week ended, and the backend is slow to thank for them.</summary>
    [Fact]
    public void AnAnswerThatComesAfterTheWeekWasSettledDoesntSettleItAgain()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Visit();
        Win(player);
        player.StepUntil("the stars have arrived", static () => League.score.Data > 0 && League.eventGroupId.Data?.Length > 0);
        // Fetched before the clock moves, since afterwards the manager would be asked for another
        // current event. The test needs this week's object to watch its scoreDelta.
        var week = LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!;
        RoadPlayer.OnTheWay = static request => request.Path.Contains("player/leaderboard/V2", StringComparison.Ordinal) ? new() { Delay = TimeSpan.FromSeconds(4) } : null;
        WinStar(1);
        // From Wednesday to Monday 20:00, past the week's end, while the answer is still held back
        // for four seconds.
        clock.Pass(TimeSpan.FromDays(5));
        LeaderboardV2Manager.TryResolveOrCopyRewards();
        player.StepUntil("the prize lies ready", static () => League.shouldGiveReward.Data);
        // Proves that the order is the intended one: scoreDelta holds stars not yet confirmed, and
        // falls to zero when the answer arrives.
        Assert.True(week.scoreDelta > 0, "The answer is still under way.");
        player.StepUntil("the answer comes", () => week.scoreDelta == 0);
        Assert.Equal((week.eventId, ""), (League.prevEventGroupId.Data, League.eventGroupId.Data ?? ""));
    }

    /// <summary>He sees it on the map, with the place that he had, also after a long holiday.</summary>
    [Fact]
    public void APrizeThatNobodyFetchesIsPaidBeforeTheNextOneLiesThere()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        for (var week = 0; week < 2; week++)
        {
            string played;
            using (var player = Visit())
            {
                Win(player);
                player.StepUntil("the stars have arrived", static () => League.score.Data > 0 && League.eventGroupId.Data?.Length > 0);
                played = League.eventGroupId.Data!;
            }
            // Six whole weeks, so the next round starts on a Wednesday at the same hour.
            clock.Now += TimeSpan.FromDays(6 * 7);
            using (var player = new RoadPlayer(folder, 3, clock: clock))
            {
                // The old prize shows itself without a touch on the league button. That is why
                // this start doesn't go through Visit, which waits for an undisturbed map.
                if (week > 0)
                    SeePrize(player);
                // The flag alone could still belong to the earlier prize; the group's id shows
                // that it is the one just played for.
                player.StepUntil("the prize lies ready", () => League.shouldGiveReward.Data && League.prevEventGroupId.Data == played);
                // No booster in the first round, where the prize only lies ready, and one in the
                // second, after the first prize was seen.
                Assert.Equal(week, StoreInventory.Inst.GetRsbCount());
                player.AssertContent();
            }
        }
    }

    [Fact]
    public void EachLeagueTellsWhatItsChestMayHold()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = Visit();
        player.Click(Button);
        player.Click("banner/info");
        player.Step(60);
        player.Click("league(Clone)/chest");
        player.StepUntil("it is explained", static () => InfoBubbleUIController.Inst is { ShowingPanelInfoBubble: true });
        Assert.NotEmpty(InfoBubbleUIController.Inst!.chestNameTextField.Text);
        player.AssertContent();
    }

    /// <summary>
    /// Reports a won level without playing it, and fails at once if the report is not accepted.
    /// </summary>
    private static void WinStar(int level) => Assert.True(
        LeaderboardV2Manager.ReportPlayerProgress(PlayfieldDataDB.MAIN_TRACK_ID, level, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, true, 0, true, false, false));

    private static void SeePrize(RoadPlayer player)
    {
        player.Click("League End/panel/continue");
        player.Click("League Change/panel/window/content/ok");
        player.StepUntil("the map comes back", () => RoadPlayer.IsOnMap && player.IsUndisturbed && RoadPlayer.BackButtonPauses == 0);
    }

    private static string PlayerId => PlayerData.GetPlayerData().userId!;

    /// <summary>
    /// The rows are copied into an array before the screen closes, so the result can be compared
    /// later, even after the game was restarted.
    /// </summary>
    private static (string Id, int Rank, long Score)[] Look(RoadPlayer player)
    {
        player.Click(Button);
        player.StepUntil("the players stand there", static () => LeaderboardV2UIController.Inst is { } screen && screen.NumOfItems() > 0);
        player.Step(240);
        var seen = LeaderboardV2UIController.Inst!.Places.Select(static one => (one.userId, one.rank, one.score)).ToArray();
        player.Click(Close);
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        return seen;
    }

    private static void BefriendARival(RoadPlayer player)
    {
        player.Click(Button);
        player.StepUntil("the players stand there", static () => LeaderboardV2UIController.Inst is { } screen && screen.NumOfItems() > 0);
        player.Step(240);
        var (bubbles, rival) = (InfoBubbleUIController.Inst!, player.Buttons().First(IsInvitable));
        // Touch opens, touch closes, touch opens, back closes, touch opens. The odd number leaves
        // the bubble open for the invitation that follows.
        foreach (var (opens, byEscape) in ((bool, bool)[])[(true, false), (false, false), (true, false), (false, true), (true, false)])
        {
            if (byEscape)
                player.PressBack();
            else
                player.Click(rival);
            player.Step(90);
            Assert.Equal((opens, opens), (bubbles.isShowing, bubbles.leaderboardPlayerInfoObj.ActiveSelf));
        }
        player.Click("runner-up/add");
        player.Step(60);
        player.Click("buttons/ok");
        player.Click(Close);
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
    }

    /// <summary>The row of somebody else, who hasn't asked for friendship himself.</summary>
    private static bool IsInvitable(BetterButton button) => button.Name == "body"
        && button.GetComponentInParent<LeaderboardV2ListItemUIController>(true) is { rankText.Text: var rank }
        && Services.Of<IInviteUserClientCheck>().CanSeeInviteButton(LeaderboardV2UIController.Inst!.Places.Single(one => $"{one.rank}" == rank).userId);

    private void Win(RoadPlayer player)
    {
        player.ChooseLevel();
        // Has to come before BeginLevel, as it is the next level to begin that gets shortened.
        levels.ShortenNext();
        player.BeginLevel();
        player.WinLevel();
        // Leaves the results only once the star's animation plays, so the win is seen through
        // before the map returns.
        player.StepUntil("the level's new red star lands", static () => AnimatorHelper.IsAnimationStatePlaying(LorvaneResults.Inst!.redStar1, "won"));
        player.ReturnToMap();
    }

    private RoadPlayer Visit()
    {
        var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        return player;
    }
}
