/*
 * Leads a player through the map behind the last level and checks that he can go on from there
 * through rewards, doors, messages, restarts and the end of a season. RoadPlayer.Reach prepares a
 * saved game in the test's folder, and Return or the constructor starts the program on it. Tests
 * that begin on that map mostly come there by ComeToTheNight. StepUntil only waits for a
 * condition, while GoOnUntil also plays and clicks until it holds. Time moves over a season's end
 * only when a test moves the shared clock, so the clock has to be passed to both the saved game
 * and the player.
 */
using System.Collections;

namespace Tests.Road;

/// <summary>What somebody finds who has won the last level: a way that goes on, with a reward after ten levels, and another one when its season is over.</summary>
public sealed class EndOfWorldRoadTests : IDisposable
{
    /// <summary>
    /// Counts the rounds of GoOnUntil. Each ends with 15 steps, so a vain wait lasts at least
    /// 45,000 steps before it fails.
    /// </summary>
    private const int MostSteps = 3000;

    /// <summary>In the order of preference.</summary>
    private static readonly string[] WaysOn =
    [
        "buttons/next", "buttons/retry", "play/button", "rewards/panel/exit", RoadPlayer.DailyGift, RoadPlayer.MarkedWay, "/collect", "/ok", "Rating/place/window/close",
    ];

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so folder, levels and clock are not
    /// shared between tests.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-end").FullName;
    private readonly ShortLevels levels = new();

    /// <summary>Three days before a season ends.</summary>
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 22, 20, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// Looked up at each use and not kept, so that it also fits after a second start within one
    /// test.
    /// </summary>
    private static EndOfWorldSyncNamespace Way => EndOfWorldSyncNamespace.Inst;

    /// <summary>
    /// A missing chest button gives false and not an exception, so a wait can begin before it
    /// exists.
    /// </summary>
    private static bool AreStarsFlying => StarRewardsHudButtonController.Inst.OrNull()?.starFlyOvers.Exists(static star => star.GameObject.ActiveInHierarchy) == true;

    /// <summary>
    /// Tells this map from the islands: RoadPlayer.IsOnMap alone can hold on both.
    /// </summary>
    private static bool IsThere => Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing();

    public void Dispose()
    {
        levels.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void TheWayGoesOnBehindTheLastLevel()
    {
        // The last level is still to be won here, unlike with LevelBehindAll, so the way must be
        // closed at first.
        RoadPlayer.Reach(Server.Islands.LastLevel, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Assert.False(Services.Of<IEndOfWorldManager>().CanAccessEndOfWorld());
            player.Step(60);
            // An offer may greet him meanwhile.
            player.StepUntil("the level can be touched", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.ChooseLevel();
            GoOnUntil(player, "the night begins", static () => IsThere);
            // Kept to recognise the change: the new season is known only by an id that differs
            // from this one.
            var season = Way.CurrentSeasonId;
            GoOnUntil(player, "the stars of the first level fly into their chest", static () => IsThere && AreStarsFlying);
            GoOnUntil(player, "a level counts for the season's board", static () => RoadPlayer.IsBeforeLevel && IsMarkedForBoard());
            Assert.Equal(LorvaneActiveGameInfo.LorvaneGameType.EndOfWorld,
                Services.Of<IPreGameBackgroundController>().GetBackgroundIdentifierToApply().GameType);
            // Rewards and levels count from 0. Reward 0 is the one for the tenth level, and after
            // levels 0 to 9 the progress stands at 10, the eleventh level.
            GoOnUntil(player, "the tenth level is won and its chest is paid", static () => Way.CurrentSeasonLastMilestoneRewardCollected == 0);
            Assert.Equal(10, Way.CurrentSeasonProgressingLevelIndex);
            // From January 22nd to the 25th, which is past the season's end, while the chest's
            // panel is still open.
            clock.Pass(TimeSpan.FromDays(3));
            player.Click("chest/panel/exit");
            player.Click("content/button");
            player.StepUntil("the next season begins", () => IsThere && Way.CurrentSeasonId != season);
            player.AssertContent();
        }
        // The first player is closed by now, so this one knows only what was kept in the folder.
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            player.StepUntil("the player is where he left", static () => IsThere);
            // The new season starts again at level 0, but the best of all times keeps the ten
            // levels of the old one.
            Assert.Equal((0, 10), (Way.CurrentSeasonProgressingLevelIndex, Way.AllTimeMaxCompletedLevelNum));
            player.AssertContent();
        }
    }

    /// <summary>Each start reads the season's pictures anew.</summary>
    [Fact]
    public void WhoLivesBehindTheIslandsBeginsThere()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3);
        // Without this, pictures that an earlier start has loaded could hide that this one doesn't
        // load them.
        Resources.UnloadAll();
        using var player = RoadPlayer.Return(folder);
        Assert.True(IsThere);
        // The program must begin on this map directly, without an island underneath.
        Assert.False(IslandController.CurrentController.Exists());
        player.AssertContent();
    }

    /// <summary>Nothing on this device remembers where he was.</summary>
    [Fact]
    public void WhoHasWonAllLevelsFindsTheLastIsland()
    {
        // With a remembered place he would begin behind the islands, as in the test above.
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, remembersPlace: false);
        using var player = RoadPlayer.Return(folder);
        // A missing IslandInfo fails the pattern and so the test. Track and level are both
        // compared, since the right track alone could still be another island.
        Assert.True(IslandController.CurrentController!.IslandInfo is { } island
            && island.trackID == Server.Islands.Last.Track && island.IsLevelInIsland(Server.Islands.Last.Levels));
    }

    [Fact]
    public void WhoPlaysIntoTheNextSeasonGoesOnAtItsFirstLevel()
    {
        using var player = ComeToTheNight();
        // Reports levels 0, 1 and 2 as played, so the fourth is offered next without playing
        // three.
        for (var level = 0; level < 3; level++)
            Way.ReportLevelPlayed(level, true, false, false);
        Services.Of<IEndOfWorldManager>().ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.EventCenter);
        GoOnUntil(player, "the fourth level is offered", static () => RoadPlayer.IsBeforeLevel);
        // Has to come before the level begins, as it works on the next one.
        levels.ShortenNext();
        player.BeginLevel();
        // The season ends while he is in the middle of the level.
        clock.Pass(TimeSpan.FromDays(3));
        // GoOnUntil would click this button itself, but it looks at the condition first in each
        // round and so leaves it for the click below.
        GoOnUntil(player, "the level is won", () => player.Find("buttons/next") != null);
        player.Click("buttons/next");
        GoOnUntil(player, "a level is offered", static () => RoadPlayer.IsBeforeLevel);
        // Not 4, which would follow in the old season: the new one begins at its first level.
        Assert.Equal(0, Lorvane.Inst!.EndOfWorldLevelIndex);
    }

    /// <summary>Whatever he looks at, his way and its levels are there again afterwards.</summary>
    [Fact]
    public void AllDoorsThereLeadBack()
    {
        using var player = ComeToTheNight();
        var opened = new HashSet<string>();
        // Looks for buttons anew in each round, so doors that appear later are opened too. Add
        // gives false for a known name, and since the search stops at the first new door, just
        // that one is remembered. The loop ends when no new door is left.
        while (player.Buttons().Select(RoadPlayer.NameOf).FirstOrDefault(door => RoadPlayer.IsDoor(door) && opened.Add(door)) is { } door)
        {
            player.Click(door);
            player.Step(90);
            // A tap on the level that was on its way when the door opened.
            if (Services.Of<IGameStateMachine>().GetState() != GameStateMachine.State.EndOfWorldMain)
                Assert.Null(Sole<EndOfWorldMainView>.Inst?.CurrentProgressNode?.OnClick());
            player.ComeHome();
            Assert.True(IsThere, $"{door} led to the islands");
            player.ChooseLevel();
            player.StepUntil($"a level can begin after {door}", static () => RoadPlayer.IsBeforeLevel);
            player.ComeHome();
        }
        // Guards against a loop that finds hardly any doors and so proves little: at least nine
        // must have been opened.
        Assert.True(opened.Count > 8, string.Join(", ", opened));
        player.AssertContent();
    }

    /// <summary>It lies on one of the islands that he has left behind.</summary>
    [Fact]
    public void WhoLooksForATributeComesToItsIsland()
    {
        using var player = ComeToTheNight();
        ClubMember.Join(player);
        player.StepUntil("there are tributes", static () => ClubPerkTributeManager.Inst.NextTributeLocation != null);
        // The first time he is welcomed.
        for (var visit = 0; visit < 2; visit++)
        {
            player.ComeHome();
            player.Click("club button/panel/button");
            player.StepUntil("his club's home shows", static () => ClubMainScreenView.Inst is { IsAlreadyIdle: true });
        }
        // Read before the click, because the next tribute may be another one afterwards. Without a
        // tribute it is 0.
        var level = ClubPerkTributeManager.Inst.NextTributeLocation is { } tribute ? tribute.levelNum : 0;
        ClubMainScreenView.Inst!.OnTributeButtonClicked();
        // Being on some island isn't enough; it has to be the one that holds the tribute's level.
        player.StepUntil("its island shows", () => RoadPlayer.IsOnMap && !IsThere && IslandController.CurrentController?.IslandInfo?.IsLevelInIsland(level) == true);
        player.ComeHome();
        // Coming home must keep him on the islands, as he went there on purpose.
        Assert.False(IsThere);
        player.AssertContent();
    }

    [Fact]
    public void WhoComesFromHisClubCanGoToTheIslands()
    {
        using var player = ComeToTheNight();
        ClubMember.Join(player);
        player.Click("club button/panel/button");
        player.StepUntil("his club's home shows", static () => ClubMainScreenView.Inst is { IsAlreadyIdle: true });
        player.ComeHome();
        // Home is the map from which he went to the club, and only the chart leads him on to the
        // islands.
        Assert.True(IsThere);
        player.OpenChart();
        player.AssertContent();
    }

    /// <summary>The way on waits for the answer, and nobody leaves by Escape before it is open.</summary>
    [Fact]
    public void EscapeAnswersAMessageWhileTheMapOpens()
    {
        using var player = ComeToTheNight();
        var answered = false;
        // Ask runs as a part of the opening, which can't finish before the message is answered.
        Services.Of<IEndOfWorldManager>().ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, Ask, EndOfWorldShowViewSource.FromFlagSign);
        // This press comes before the message and must not end the opening. The second one, when
        // the message shows, has to answer it.
        player.PressBack();
        player.StepUntil("a message comes", () => player.Find("buttons/ok") != null);
        player.Step(30);
        player.PressBack();
        player.StepUntil("it is answered", () => answered);
        player.StepUntil("the map is open", static () => Sole<EndOfWorldMainView>.Inst is { IsShowFlowFinished: true });
        player.AssertContent();

        // Shares the variable answered with the test: the message's callback sets it, and until
        // then each turn gives the frame back, so the program keeps running while it waits.
        IEnumerator Ask()
        {
            Services.Of<IGenericDialogManager>().Alert("network_error_title", "unknown_error_msg_label", callback_: () => answered = true);
            while (!answered)
                yield return null;
        }
    }

    [Fact]
    public void TheSignIsTouchedTwiceAndOnePlaneFlies()
    {
        // Without a remembered place he begins on the last island, and has to take the sign to get
        // behind it.
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock, remembersPlace: false);
        using var player = RoadPlayer.Return(folder, clock);
        player.Step(60);
        // Both taps come in one call, so the second arrives before the flight has brought him
        // away.
        player.Click("flag-sign", 2);
        player.StepUntil("the night shows", static () => IsThere);
        player.ComeHome();
        Assert.True(IsThere);
        player.AssertContent();
    }

    [Fact]
    public void ALevelThatIsTouchedWhileTheMapOpensBeginsAfterwards()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the level can be touched", () => Level() != null);
        // Makes sure that the tap really comes during the opening. If the map were already open,
        // the test would show nothing about an early touch.
        Assert.False(Sole<EndOfWorldMainView>.Inst!.IsShowFlowFinished);
        player.Click(Level()!);
        player.StepUntil("it can begin", static () => RoadPlayer.IsBeforeLevel);
        player.AssertContent();

        // The button that lies within the current level's node, or null as long as the view, the
        // node or the button is missing. That makes it fit as a condition for waiting.
        Jorn.V1_1.BetterButton? Level() => Sole<EndOfWorldMainView>.Inst?.CurrentProgressNode is { } node
            ? player.Buttons().FirstOrDefault(button => button.Transform.IsChildOf(node.GetRectTransform())) : null;
    }

    /// <summary>The program was open for weeks, and hasn't heard yet which season runs now.</summary>
    [Fact]
    public void TheNextSeasonIsAskedForWhenItIsWanted()
    {
        // Set before the player starts, so that he knows the season of January 7th. The 27 days
        // below lead to February 3rd, without a start in between.
        clock.Now = new DateTimeOffset(2027, 1, 7, 20, 0, 0, TimeSpan.Zero);
        using var player = ComeToTheNight();
        var season = Way.CurrentSeasonId;
        clock.Pass(TimeSpan.FromDays(27));
        player.Click("content/button");
        player.StepUntil("the next season begins", () => IsThere && Way.CurrentSeasonId != season && RoadPlayer.IsOnMap);
        // Leaves time for an announcement that comes late, so that the next line doesn't look too
        // early.
        player.Step(120);
        Assert.False(AnnouncementController.Inst!.IsShowing());
        player.AssertContent();
    }

    /// <summary>The map is just going when it has to come back.</summary>
    [Fact]
    public void WhoLeavesALevelAtOnceFindsTheMap()
    {
        using var player = ComeToTheNight();
        player.Frame = 1f / 20;
        // Goes back after 8 to 14 steps, seven different moments of the change from map to level.
        // The coarse frames make each step cover more of it.
        for (var wait = 8; wait < 15; wait++)
        {
            player.ChooseLevel();
            player.Step(wait);
            player.PressBack();
            player.ComeHome();
        }
    }

    [Fact]
    public void TheBoatsBehindALevelLeadOnToTheNext()
    {
        using var player = ComeToTheNight();
        // Needs to run before the level is won, so that the win leads past the boats.
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("choice270122wins");
        player.ChooseLevel();
        player.BeginLevel();
        player.WinLevel();
        player.Click("window/close");
        player.FindBoat<HubEventQuestDisplayView>();
        // One level is won, so the card must name the second. The space before the 2 keeps out a
        // level such as 12, and Single demands that there is just one card.
        Assert.EndsWith(" 2", SceneManager.FindComponents<HubIslandCardView>().Single().LevelLabel!.Text);
        player.Step(30);
        // Two ways can lead on from the boats, and either will do.
        if (player.Find("buttons/continue") is { } button)
            player.Click(button);
        else
            player.Click(RoadPlayer.MarkedWay);
        player.StepUntil("the way goes on", static () => IsThere);
        player.AssertContent();
    }

    [Fact]
    public void NoLevelBeginsAfterTheSeasonsEnd()
    {
        using var player = ComeToTheNight();
        player.ChooseLevel();
        // A guide who still speaks could stand before the play button.
        player.HearGuideOut();
        player.StepUntil("the level could begin", () => player.Find("play/button") != null);
        // Taken before the tap on play. The same coins afterwards show that a level which didn't
        // begin cost nothing.
        var (coins, season) = (RoadPlayer.Coins, Way.CurrentSeasonId);
        clock.Pass(TimeSpan.FromDays(3));
        player.Click("play/button");
        player.StepUntil("the next season begins", () => IsThere && Way.CurrentSeasonId != season);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.AssertContent();
    }

    /// <summary>On a day of a season: between two of them there is no way.</summary>
    private RoadPlayer ComeToTheNight()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        var player = RoadPlayer.Return(folder, clock);
        player.ComeHome();
        return player;
    }

    /// <summary>
    /// Asks about the level that is offered at the moment, so it is only of use while one is
    /// chosen.
    /// </summary>
    private static bool IsMarkedForBoard() => Services.Of<IFeatureIndicatorManager>()
        .GetIndicatorsForPreGame(Lorvane.Inst!.GetCurrentTrackAndLevel(), Lorvane.Inst!.IsCurrentLevelFromEndOfWorld())
        .Contains(FeatureIndicatorType.EndOfWorldLeaderboard);

    /// <summary>
    /// Does one thing per round: follows the guide, digs, plays a card or clicks the first button
    /// of WaysOn that is there, in this order. A guide or a game on the table thus goes before any
    /// button.
    /// </summary>
    private void GoOnUntil(RoadPlayer player, string what, Func<bool> condition)
    {
        // The condition is looked at before anything is done, so nothing is touched once it holds.
        for (var steps = 0; !condition(); steps++)
        {
            Assert.True(steps < MostSteps, $"Waited in vain until {what}: {player.Describe()}");
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (RoadPlayer.IsDigging)
                player.DigUpTreasure();
            else if (RoadPlayer.CanPlay)
            {
                RoadPlayer.LetOnlyOneFit(0);
                player.PlayCard();
            }
            else if (WaysOn.Select(player.Find).FirstOrDefault(static button => button != null) is { } button)
            {
                // The click may begin the level, so the level has to be shortened before it.
                if (RoadPlayer.IsBeforeLevel)
                    levels.ShortenNext();
                player.Click(button);
            }
            // Also when there was nothing to do, since only steps let the program move on to the
            // next thing.
            player.Step(15);
        }
    }
}
