/*
 * Plays a seasonal event through the game's own windows: opening the reef, winning a level for
 * points, collecting rewards, and coming back after time has passed or an answer was lost. Open
 * leads from the map into the reef, FeedAll adds the points missing up to a milestone, and
 * TakeReward collects one reward and waits until the game has counted it. Milestones are counted
 * from 0, and LastTierClaimed is -1 before the first is taken. Visits of one test share a folder
 * and a clock, so a new RoadPlayer goes on from what the last one left. Lost answers are arranged
 * through the static RoadPlayer.OnTheWay, which the tests set back to null themselves.
 */
namespace Tests.Road;

/// <summary>The reef feast as players live it, from the first gift to the last clam.</summary>
public sealed class SeasonalEventRoadTests : IDisposable
{
    private const string Button = "season button/panel/button";
    private const string Collect = "buttons/collect";
    private const string Play = "buttons/play";
    private const int FirstLevel = 58;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-season").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 5, 18, 0, 0, TimeSpan.Zero));

    /// <summary>
    /// Asked for at each use and not kept, because a test runs several games one after another.
    /// </summary>
    private static ISeasonalEventProgress Progress => Services.Of<ISeasonalEventProgress>();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TenClamsAreFedWithinTheirTwoWeeks()
    {
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Open(player);
            var coins = RoadPlayer.Coins;
            // Three presses in a row must be paid as one: the coins rise by 300, and the claimed
            // milestone goes from -1 to 0.
            TakeReward(player, 3);
            Assert.Equal((coins + 300, 0), (RoadPlayer.Coins, Progress.LastTierClaimed));

            player.Click(Play);
            player.HearGuideOut();
            player.BeginLevel();
            player.WinLevel();
            // They are there before the stars land, for whoever closes the window meanwhile.
            var points = Progress.Progress;
            player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
            player.Click("buttons/next");
            player.StepUntil("the points have arrived", () => player.Find(Play) != null);
            Assert.InRange(points, 1, 12);
            // The results window must add nothing of its own: the number read right after the win
            // is still the number now.
            Assert.Equal(points, Progress.Progress);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);

            // So much for one level. What others take days for comes at once.
            FeedAll(player, 5);
            // Milestones 0 to 5 are taken, and no further level is offered. The test goes on to 9
            // once the clock has moved by a week.
            Assert.Null(player.Find(Play));
            player.AssertContent();
        }
        clock.Now += TimeSpan.FromDays(7);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Open(player);
            FeedAll(player, 9);
            Assert.True(Progress.IsEventComplete());
            player.PressBack();
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
        // This second week ends the event, so its button must be gone from the map.
        clock.Now += TimeSpan.FromDays(7);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            // The frames give the button time to appear, so that its absence means something.
            player.Step(120);
            Assert.Null(player.Find(Button));
        }
    }

    /// <summary>Four weeks later it is a mosaic. Its hall stands behind the cards, and goes before the map comes back.</summary>
    [Fact]
    public void BehindTheLastIslandAMosaicIsPutTogetherAndTheNightComesBack()
    {
        // The clock moves before Reach, so the save is already made at the later time.
        clock.Now += TimeSpan.FromDays(35);
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.ComeHome();
        Open(player);
        Assert.Equal(["mosaic"], Services.Of<ISeasonalEventConfig>().GetCurrentThemeIDs());
        TakeReward(player);
        player.Click(Play);
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        player.Click("buttons/next");
        player.StepUntil("the reef is there again", () => player.Find(Play) != null);
        Assert.True(LorvaneDeco.Inst!.IsDecoOn);
        FeedAll(player, 5);
        FeedAll(player, 9);
        Assert.True(Progress.IsEventComplete());
        player.ComeHome();
        // He lives behind the last island, so home is the night and not an island's map.
        Assert.True(Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing());
        Assert.False(LorvaneDeco.Inst.IsDecoOn);
        player.AssertContent();
    }

    /// <param name="frames">After the click on "Collect" the window is closed.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(30)]
    [InlineData(200)]
    public void WhoeverLeavesInTheMiddleIsPaidOnce(int frames)
    {
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        long coins;
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Open(player);
            coins = RoadPlayer.Coins;
            player.Click(Collect);
            // After 1, 30 or 200 frames the game is closed at different points of the claim.
            // Nothing here waits for a result, so the next visit must cope with either outcome.
            player.Step(frames);
        }
        using var next = new RoadPlayer(folder, 3, clock: clock);
        Open(next);
        // If the claim went through, the button is gone and the 300 coins are there already. If
        // not, the reward is taken now. The sum is the same both ways.
        if (next.Find(Collect) != null)
            TakeReward(next);
        Assert.Equal(coins + 300, RoadPlayer.Coins);
        next.AssertContent();
    }

    /// <summary>The contents of a chest are drawn by the game, and a match is won there: asked again, the backend wants to hear the same.</summary>
    [Fact]
    public void WhatWasPaidWithoutAnAnswerComesWithTheNextPress()
    {
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        Open(player);
        // Enough points for milestones 0 to 5 at once, which the loop takes in six rounds.
        Progress.AddToProgress(Progress.GetTotalPointsToLevel(5));
        for (var tier = 0; tier < 6; tier++)
        {
            if (tier is 3 or 5)
            {
                // The claim for milestones 3 and 5 gets no answer at first, so TakeReward below
                // has to ask again for the same reward.
                RoadPlayer.OnTheWay = static request => request.Path.EndsWith("claimReward") ? Server.Trouble.LostReply : null;
                player.Click(Collect);
                player.StepUntil("he hears that there was no answer", () =>
                {
                    // Buttons of messages are passed over. Pressing the one that reports the
                    // failure could close it before the check below finds it.
                    if (RewardButton(player) is { } tile && !RoadPlayer.NameOf(tile).Contains("Messages/"))
                        player.Click(tile);
                    return player.Find("buttons/ok") != null;
                }, 120);
                // Answers come through again before the message is closed, so that the second try
                // can succeed.
                RoadPlayer.OnTheWay = null;
                player.Click("buttons/ok");
                player.StepUntil("he is back at the reef", () => player.Find(Collect) != null);
            }
            TakeReward(player);
        }
        // Two rewards were asked for twice, and yet the count stands at 5, as after six plain
        // claims.
        Assert.Equal(5, Progress.LastTierClaimed);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }

    [Fact]
    public void TheReefOpensAfterAnAnswerThatNeverCame()
    {
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        RoadPlayer.OnTheWay = static request => request.Path.Contains("eventStatus") ? Server.Trouble.LostReply : null;
        // The map alone isn't enough. The failure must have been noticed too, or the reef would be
        // opened before the state that this test is about.
        player.StepUntil("nobody has told what was claimed", static () => RoadPlayer.IsOnMap && Services.Of<ISeasonalEventStatusModel>().FinishedInFailure, 120);
        RoadPlayer.OnTheWay = null;
        // The press on the reef has to wait until the game no longer takes itself for offline.
        player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        Open(player);
        TakeReward(player);
        Assert.Equal(0, Progress.LastTierClaimed);
    }

    /// <summary>Coins, goods, a chest and a game on the beach. The first answer is lost, and he closes the window.</summary>
    [Fact]
    public void WhatWasWonIsGivenWhenTheNextReefHasBegun()
    {
        const string Understood = "standard/panel/window/content/buttons/ok";
        RoadPlayer.Reach(FirstLevel, folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Open(player);
            // The rewards up to milestone 5 are earned but left there: the visit ends without a
            // press on "Collect".
            Progress.AddToProgress(Progress.GetTotalPointsToLevel(5));
            player.Step(60);
        }
        clock.Now += TimeSpan.FromDays(28);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("claimReward") ? Server.Trouble.LostReply : null;
            player.Click(Understood);
            // The message about the lost answer is found under the same path as the one just
            // pressed, so one constant serves for both.
            player.StepUntil("he hears that there was no answer", () => player.Find(Understood) != null, 120);
            RoadPlayer.OnTheWay = null;
        }
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            var (coins, wilds) = (RoadPlayer.Coins, StoreInventory.Inst.wildCount.Data);
            player.StepUntil("all is given", () =>
            {
                // IsSettled is asked first, so that nothing more is pressed once the old event is
                // done with.
                if (!IsSettled && RewardButton(player) is { } button)
                    player.Click(button);
                return IsSettled;
            }, 120);
            // The coins have a lower bound and no exact sum, since a chest's contents are drawn
            // and may add to the 500.
            Assert.True(RoadPlayer.Coins >= coins + 500 && StoreInventory.Inst.wildCount.Data > wilds);
            Open(player);
            // Neither points nor claims of the old event may carry over into the new one.
            Assert.Equal((0, -1), (Progress.Progress, Progress.LastTierClaimed));
            TakeReward(player);
            player.AssertContent();
        }
    }

    /// <summary>The points are those of the event that runs, and nothing is left of the one before.</summary>
    private static bool IsSettled => SeasonalEventSyncNamespace.Inst is { CurrentEventId: "reef270201" } points && !points.UnsettledEvents.Any();

    private static void Open(RoadPlayer player)
    {
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Step(60);
        player.Click(Button);
        // "Collect" or "Play" may be on offer, depending on how far the player is. Either one
        // shows that the window is ready.
        player.StepUntil("the reef can be touched", () => player.Find(Collect) != null || player.Find(Play) != null);
        player.Step(60);
        player.StepUntil("the guide has explained it", static () => !RoadPlayer.IsGuideExplaining);
    }

    /// <summary>Collects one reward after another, up to the milestone.</summary>
    private static void FeedAll(RoadPlayer player, int last)
    {
        // The milestone must lie beyond the points already held. The difference is added as it is,
        // and would otherwise be negative.
        var missing = Progress.GetTotalPointsToLevel(last) - Progress.Progress;
        Progress.AddToProgress(missing);
        // The points were added behind the open window, so it is closed and opened afresh before
        // anything is collected.
        player.Click("Reef/panel/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Click(Button);
        // From milestone 0 up to 5 this takes five rounds. It ends because TakeReward returns once
        // the claimed milestone has risen by one.
        while (Progress.LastTierClaimed < last)
            TakeReward(player);
    }

    /// <summary>Coins and goods, a chest, or a game on the beach before them.</summary>
    private static void TakeReward(RoadPlayer player, int clicks = 1)
    {
        // Read before the press. Afterwards the claimed milestone may already have moved, and the
        // loop would wait for one too many.
        var next = Progress.LastTierClaimed + 1;
        player.Click(Collect, clicks);
        while (!IsTaken())
        {
            // A reward may need several presses or none after the first, so the wait ends on a
            // button or on the finished claim. That is why the button is looked up again before it
            // is pressed.
            player.StepUntil("something can be done about the reward", () => RewardButton(player) != null || IsTaken());
            if (RewardButton(player) is { } button)
                player.Click(button);
            player.Step(20);
        }

        // The claim alone isn't the end. The reef's close button must be back as well, so that the
        // caller finds no reward window in the way.
        bool IsTaken() => Progress.LastTierClaimed == next && player.Find("Reef/panel/close") != null;
    }

    /// <summary>
    /// Gives the first button whose path names neither the reef, the coins nor home, or null if
    /// there is none. A reward window with one of these words in its path would go unseen, and
    /// TakeReward would wait in vain.
    /// </summary>
    private static Jorn.V1_1.BetterButton? RewardButton(RoadPlayer player) => player.Buttons().FirstOrDefault(static button =>
        !RoadPlayer.NameOf(button).Contains("Reef/") && !RoadPlayer.NameOf(button).Contains("Coins/") && !RoadPlayer.NameOf(button).Contains("Home"));
}
