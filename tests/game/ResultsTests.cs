/*
 * Drives the screen after a level, built from its prefab, and checks its totals, stars and buttons
 * and the place each button leads to. The constructor sets up a table, a map for island 1 and the
 * screen; a test then opens it with Show, presses a button and uses Await to step until the
 * expected call is made. The full-screen manager and the state machine are Recorder proxies, so a
 * change of screen is noted and not carried out. All recorders write to one static list, which is
 * cleared for each test.
 */
using System.Reflection;
using static GameStateMachine;
using static LorvaneActiveGameInfo;
using ShowConfig = IslandController.ShowConfig;

namespace Tests.Game;

/// <summary>The screen after a level, as it is in the game, and where its buttons lead.</summary>
public sealed class ResultsTests : IDisposable
{
    /// <summary>
    /// These recorders are given no answer function, so they say no to each question. A test that
    /// needs a yes puts another one in place with Replace.
    /// </summary>
    private readonly DealtTable table = new(static services =>
    {
        services.AddService(Recorder.Of<IUiFullScreenManager>());
        services.AddService(Recorder.Of<IGameStateMachine>());
        services.AddService(Recorder.Of<IFeatureUnlockedService>());
    });
    private readonly LorvaneResults results;

    public ResultsTests()
    {
        // The list is static and outlives a test. The table has already been built by its field
        // initializer, so calls made during that are dropped as well.
        Recorder.Calls.Clear();
        Services.Of<IBarrierService>().AfterBarrier = true;
        new GameObject("Islands").AddComponent<IslandManager>();
        var map = new GameObject("Map").AddComponent<IslandController>();
        (map.trackID, map.islandID, IslandController.CurrentController) = (0, 1, map);
        // The map is made current first, so the screen finds an island from the moment it is
        // created.
        results = EngineObject.Instantiate(Resources.Load<GameObject>("results/results")).GetComponent<LorvaneResults>()!;
        table.Step();
    }

    public void Dispose()
    {
        table.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TotalsAreTheSameCountedOrSkipped(bool isSkipped)
    {
        Show(won: true, isSkipped);
        // Show steps only 0.03 seconds, and even a skipped count must still stand at its start by
        // then.
        Assert.Equal("0", results.totalAmountText!.Text);
        table.StepUntil(() => results.nextBtn!.GameObject.ActiveSelf);
        Label?[] totals = [results.completionTotalText, results.streakTotalText, results.speedTotalText, results.totalAmountText];
        // The completion total is 2,400 + 850 = 3,250. With 1,260 for the streak and 640 for speed
        // that makes 5,150.
        Assert.Equal(["3,250", "1,260", "640", "5,150"], totals.Select(static label => label!.Text));
        Assert.True(results.star1!.StateOn().Name != "locked" && results.star3!.StateOn().Is("locked"));
        table.AssertNoErrors();
    }

    /// <summary>Behind the last island there is none whose lessons could hide them.</summary>
    [Fact]
    public void AWinShowsItsStarsAfterALostGame()
    {
        (PlayerData.GetPlayerData().hasNewOnboardingFlow, IslandController.CurrentController) = (true, null);
        // The loss in the middle hides the star, and the win after it must bring it back on the
        // same screen.
        foreach (var isWon in (bool[])[true, false, true])
        {
            Show(isWon, true);
            Assert.Equal(isWon, results.goldStarCenter!.ActiveInHierarchy);
            results.Hide();
            // The next round waits until the screen is gone, so each result is shown from a closed
            // screen.
            table.StepUntil(() => !results.IsShowing());
        }
        PlayerData.GetPlayerData().hasNewOnboardingFlow = false;
    }

    /// <summary>N is Next, R is Retry, and r the Retry that is not the main thing to do; X is Close.</summary>
    [Theory]
    [InlineData("RX", LorvaneGameType.Normal, false, false)]
    [InlineData("NrX", LorvaneGameType.Normal, true, false)]
    [InlineData("NrX", LorvaneGameType.Normal, false, true)]
    [InlineData("NX", LorvaneGameType.Normal, false, true, LevelOverrideSettings.REPLAY_LEVEL_ON_LOST_ONLY_DISABLED)]
    [InlineData("RX", LorvaneGameType.Normal, false, false, LevelOverrideSettings.REPLAY_LEVEL_ON_LOST_ONLY_DISABLED)]
    [InlineData("X", LorvaneGameType.Normal, false, false, LevelOverrideSettings.REPLAY_LEVEL_DISABLED)]
    [InlineData("R", LorvaneGameType.Normal, false, false, LevelOverrideSettings.EXIT_RESULTS_DISABLED)]
    [InlineData("NRX", LorvaneGameType.ClubRace, false, false)]
    [InlineData("RX", LorvaneGameType.EndOfWorld, false, false)]
    public void ButtonsFollowTheResult(string shown, LorvaneGameType type, bool won, bool wonBefore, params LevelOverrideSettings[] settings)
    {
        foreach (var setting in settings)
            Services.Of<ICurrentLevelOverrideConfiguration>().Config.AddSetting(setting);
        // This is the level that the map and the results belong to, and an earlier win on it opens
        // Next even after a loss.
        Lorvane.savedData!.GetOrCreateLevelStatus(0, 1).completed = wonBefore;
        (results.gameType, results.wasCompletionStarEarned) = (type, won);
        // All three are switched off first, so a button that is active afterwards was switched on
        // by the call under test.
        foreach (var button in new[] { results.nextBtn, results.retryBtn, results.exitBtn })
            button!.GameObject.SetActive(false);

        // Called without ShowResults, so the type and the star set by hand above decide what
        // appears.
        results.ShowResultsButtons();

        // The sprite tells the two forms of Retry apart: with the primary one it is the main
        // button.
        var retry = results.replayButtonImage!.Sprite == results.primaryButtonSprite ? "R" : "r";
        // With REPLAY_LEVEL_ON_LOST_ONLY_DISABLED, Retry goes once the level has been won, giving
        // "NX", but a level that was never won keeps it and gives "RX".
        Assert.Equal(shown, If(results.nextBtn, "N") + If(results.retryBtn, retry) + If(results.exitBtn, "X"));

        static string If(BetterButton? button, string letter) => button!.GameObject.ActiveSelf ? letter : "";
    }

    /// <summary>
    /// Level 1 has just been played. Next leads to 2 and Retry to 1, both entering the level, while
    /// Close only shows 1. With a feature unlocked, Next still points to 2 but stops at the map.
    /// </summary>
    [Theory]
    [InlineData("next", 2, true)]
    [InlineData("retry", 1, true)]
    [InlineData("close", 1, false)]
    [InlineData("next", 2, false, true)]
    public void ButtonsLeadToTheMapAndOn(string button, int level, bool entersLevel, bool isFeatureUnlocked = false)
    {
        Show(won: true, true);
        table.StepUntil(() => results.nextBtn!.GameObject.ActiveSelf);
        // Set once the buttons are there and before the press, so it bears on the way out and not
        // on the opening.
        FtueUnlockUIController.unlockSequenceActivated = isFeatureUnlocked;
        Press(button);
        // Impatient players press twice.
        Press(button);
        var map = Assert.IsType<ShowConfig>(Await("FullScreenDidStartHide")[1]);
        Assert.Equal((level, entersLevel, true), (map.levelNum, map.enterLevel, map.afterLevel));
        // Twenty more steps give the second press time to do harm, and the hide must still have
        // been announced just once.
        for (var i = 0; i < 20; i++)
            table.Step();
        Assert.Single(Recorder.Calls, static call => call.Name == "FullScreenDidStartHide");
        // Show has set this to true, so leaving the screen has to clear it.
        Assert.False(table.Game.showResults);
        table.AssertNoErrors();
    }

    [Theory]
    [InlineData(GameModeKeys.BetupV2, "next", State.BetUpV2Main)]
    [InlineData(GameModeKeys.ClubRace, "close", State.ClubRaceMain)]
    [InlineData(GameModeKeys.ClubCompetition, "next", State.ClubCompetitionLobby)]
    [InlineData(GameModeKeys.FriendCenterChallenge, "close", State.FriendCenterChallenge)]
    [InlineData(GameModeKeys.FriendCenterChallenge, "retry", State.GameEntry)]
    public void EventGamesLeadBackToTheirEvent(string mode, string button, State screen)
    {
        // Only the question whether the next level can be played gets a yes. It is replaced before
        // the screen opens, so the screen meets this answer from the start.
        Replace(Recorder.Of<IFriendChallengeUIManager>(static method => method == nameof(IFriendChallengeUIManager.CanPlayNextLevel)));
        Show(won: true, true, GameModeKeys.TypeOf(mode));
        // The mode is enabled before the press, because it decides where the button leads.
        Services.Of<IGameModeManager>().EnableGameMode(mode, LorvaneGameSubType.ClubRace_Travel);
        table.StepUntil(() => results.nextBtn!.GameObject.ActiveSelf);
        Press(button);
        // The first two arguments are the state that is left and the one that is entered, and the
        // rest are of no interest here.
        Assert.Equal([State.GameResult, screen], Await("TransitionState")[..2]);
    }

    [Fact]
    public void WithQuestsTheirProgressComesFirst()
    {
        // Quests alone are unlocked; each other question about features still gets a no.
        Replace(Recorder.Of<IFeatureUnlockedService>(static method => method == "QuestsUnlocked"));
        table.Game.newIslandWasJustUnlocked = true;
        Show(won: true, true);
        table.StepUntil(() => results.nextBtn!.GameObject.ActiveSelf);
        Press("close");
        // The state machine may be set to other states as well, so the call is picked by its first
        // argument and not by name alone.
        var progress = Assert.IsType<GameStateEventHubProgressScreenParams>(
            Await("SetState", static call => call.Arguments[0] is State.EventHubProgressScreen)[1]);
        // The island to show is that of the next level, 2, while the level last played stays 1.
        Assert.Equal((true, 2, 1), (progress.close, progress.levelIdForIslandToShow, progress.lastPlayedLevel));
        // The next island is greeted once, wherever the way leads.
        Assert.Equal((true, false), (progress.nextIslandWasJustUnlocked, table.Game.newIslandWasJustUnlocked));
    }

    [Fact]
    public void TheMapComesWhereNoTributeIsLeft()
    {
        // The flow is started directly, without the screen or a button. With no tribute to go to,
        // it must end at the map and not leave the player nowhere.
        UpdateMgr.Inst.StartSequence(new LorvaneResultsFlowManager(Services.Of<IHardwareEventUtils>()).DoGoToTribute());
        Assert.IsType<ShowConfig>(Await("FullScreenDidStartHide")[1]);
    }

    [Fact]
    public void TheMapComesBackWhateverFails()
    {
        // This sender throws at whatever it is asked, and the way back to the map has to survive
        // that.
        Replace(Recorder.Of<IExitResultsDipSender>(static _ => throw new InvalidOperationException("broken")));
        Show(won: false, true);
        table.StepUntil(() => results.retryBtn!.GameObject.ActiveSelf);
        Press("retry");
        Assert.IsType<ShowConfig>(Await("FullScreenDidStartHide")[1]);
    }

    /// <summary>
    /// The new service goes into the running container, so this must come before the code under
    /// test asks for it.
    /// </summary>
    private static void Replace<T>(T service) where T : class => Locator.Inst.GetRequiredService<IServiceContainer>().AddService(service);

    private void Show(bool won, bool isSkipped, LorvaneGameType type = LorvaneGameType.Normal)
    {
        table.Game.showResults = true;
        // A loss pays nothing for completion, but 1,260 and 640 are passed either way. The same
        // flag also decides the stars, so a win and a loss differ in nothing else.
        results.ShowResults(won ? 2400 : 0, won ? 850 : 0, 1260, 640, won, false, won, 0, 0, won, won, type, false, isSkipped, 0, 0, 0, 0, 0);
        // Three very short steps let the screen begin while hardly any time passes, so a test can
        // still see the count at its start.
        for (var i = 0; i < 3; i++)
            table.Step(0.01f);
    }

    /// <summary>
    /// A name other than "next" and "retry" closes the screen, so a misspelt one would not be
    /// noticed here.
    /// </summary>
    private void Press(string button)
    {
        if (button == "next")
            results.OnNextButtonClick();
        else if (button == "retry")
            results.OnRetryButtonClick();
        else
            results.OnCloseButtonClick();
    }

    /// <summary>
    /// Steps the table until a call of that name has been noted, and returns its arguments. The
    /// whole list is searched from its beginning, so a call made before the wait began is found
    /// too, and the earliest match wins.
    /// </summary>
    private object?[] Await(string call, Predicate<Call>? isMeant = null)
    {
        Call? found = null;
        // Without a filter the comparison is null != false, which is true, so the name alone
        // decides.
        table.StepUntil(() => (found = Recorder.Calls.Find(one => one.Name == call && isMeant?.Invoke(one) != false)) != null);
        return found!.Arguments;
    }

    private sealed record Call(string Name, object?[] Arguments);

    /// <summary>Notes what it is asked, and answers yes where it is told to.</summary>
    private class Recorder : DispatchProxy
    {
        private Func<string, bool> answer = static _ => false;

        /// <summary>
        /// Recorder is not generic, so this one list serves the proxies of all interfaces and keeps
        /// their calls in the order they were made.
        /// </summary>
        public static List<Call> Calls { get; } = [];

        public static T Of<T>(Func<string, bool>? answer = null) where T : class
        {
            // The created object is the interface and a Recorder at once, and the answer is set
            // through the class because Create passes no arguments.
            var made = Create<T, Recorder>();
            ((Recorder)(object)made).answer = answer ?? (static _ => false);
            return made;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Noted before the answer is worked out, so a call whose answer throws is still on
            // record. Missing arguments become an empty array, so readers needn't check for null.
            Calls.Add(new Call(method!.Name, arguments ?? []));
            // Worked out for each method, also for those that return no bool, so an answer that
            // throws breaks any call.
            var isYes = answer(method.Name);
            // Only bool methods pass the answer on. Other value types get their default, since
            // null can't be unboxed, and the rest get null.
            return method.ReturnType == typeof(bool) ? isYes
                : method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? System.Activator.CreateInstance(method.ReturnType)
                : null;
        }
    }
}
