/*
 * Checks two separate parts: the drawing of levels by difficulty, and the higher win targets of a
 * new player's first sessions. The first test builds a one-track database in the static globals
 * and asks the service for levels with the limits in Config. The second takes the real controller
 * through games, pauses and sessions, while Targets answers for its database. Both run inside a
 * Host that supplies the services, and Dispose clears the globals so that later tests don't meet
 * this database.
 */
using static DifficultyCategory;

namespace Tests.Game;

/// <summary>Levels that events draw by difficulty, and the sessions in which new players win more.</summary>
public sealed class LevelDrawTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        host.Dispose();
    }

    [Fact]
    public void Levels_are_drawn_by_how_hard_they_were()
    {
        // Tries and margin of each level; the piles hold levels 1 and 2, 3, and 4.
        PlayfieldData[] levels = [Level(2.99f, 0.4f), Level(1, 0.4f), Level(4.99f, 0.5f), Level(5, 0.5f), Level(0, 1), Level(1, 0.3f)];
        var owner = new GameObject();
        // A component on an inactive object doesn't run its Awake, so the globals can be made here
        // without their usual start.
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.playfieldDataDB = new PlayfieldDataDB { tracks = [new PlayfieldTrack { playfieldDatas = levels }] };
        var service = new LevelDifficultyService(new LorvaneLoggerWrapper());
        Assert.Equal(["Easy"], service.DifficultyRide());
        // The last of several is never drawn.
        Assert.Equal([1, 1, 3, 4], new[] { Easy, Easy, Medium, Hard }.Select(wanted =>
            service.GetRandomTrackAndLevelForDifficultyCategory(wanted, new Config()).level));
        // A category that has no pile fails with an exception; no level is put in its place.
        Assert.ThrowsAny<Exception>(() => service.GetRandomTrackAndLevelForDifficultyCategory(Unknown, new Config()));
    }

    [Fact]
    public void A_session_aims_higher_until_its_games_are_played()
    {
        // The two rates belong to the first and the second game of a session. The pause between
        // sessions is 60 minutes.
        var config = new PredeterminedGameFirstSessionWinRateConfig([0.9f, 0.8f], 2, 2, 30, true) { cooldownBetweenNewSessionsInMinutes = 60 };
        var session = new PredeterminedGameSyncService();
        var database = Targets.Make(config);
        var clock = Locator.Inst.GetRequiredService<ICurrentTimeService>();
        var control = new PredeterminedGameWinRateController(session, database, new PredeterminedGameLevelSettingFinder(database), clock,
            Neutral.Of<ILorvaneApp>());
        // Without a session the target is the 0.25 that Targets gives for levels 1 to 9.
        Assert.Equal(0.25f, Target());

        control.InitializeWinRateForUserFirstUserSession();
        Assert.Equal(0.9f, Target());
        // A level already completed gets no setting, even while a session is active.
        Assert.Null(control.GetPredeterminedSettingForCurrentLevel(new LevelStatusData { completed = true }, new(0, 1), null));
        // Called in pairs after each game: the game is counted first, then the count is checked.
        // The first pair moves the target from 0.9 to 0.8, the second ends the session.
        control.CheckAndUpdateCurrSessionGamesCount();
        control.CheckAndResetCurrSessionWinRateStates();
        Assert.Equal(0.8f, Target());
        control.CheckAndUpdateCurrSessionGamesCount();
        control.CheckAndResetCurrSessionWinRateStates();
        Assert.Equal(0.25f, Target());

        // The next one waits for the pause to end, and after the last there is none.
        control.InitializeWinRateForUserFirstUserSession();
        Assert.Equal(0.25f, Target());
        // An end time far in the past lets the 60 minutes be over, without waiting or changing the
        // clock.
        session.SetCurrSessionEndTime("01/02/2020 10:00:00");
        control.InitializeWinRateForUserFirstUserSession();
        // The second session starts at the first rate again and doesn't go on from 0.8.
        Assert.Equal((0.9f, 2), (Target(), session.GetOverallTotalSessionsCount()));
        // Ends the second session without playing it. The start that follows must not open a
        // third.
        session.ResetCurrentSessionWinRateStates();
        control.InitializeWinRateForUserFirstUserSession();
        Assert.False(session.IsFirstSessionDynamicWinRateActive());

        // Asks with a new, uncompleted status each time, since a completed one would return null.
        float Target() => control.GetPredeterminedSettingForCurrentLevel(new LevelStatusData(), new(0, 1), null)!.targetWinRate;
    }

    private static PlayfieldData Level(float tries, float margin) => new() { levelDifficulty = new() { tries = tries }, actualMargin = margin };

    /// <summary>
    /// The upper limits belong to their own pile: 2.99 tries is still easy, 4.99 still medium, and
    /// 5 is hard. Level 6 stays out because its margin of 0.3 is under 0.351.
    /// </summary>
    private sealed class Config : ILevelDifficultyServiceConfig
    {
        public float LevelDifficultyEasyMax => 2.99f;

        public float LevelDifficultyMediumMax => 4.99f;

        public List<int> TracksToInclude => [0];

        public string[] DifficultyRide => ["Easy", "Hard"];

        public bool IncludeUnlockedLevels => true;

        public float LevelMarginMin => 0.351f;
    }
}

/// <summary>A configuration with one session and one target for all levels.</summary>
public class Targets : Neutral.StandIn
{
    private PredeterminedGameFirstSessionWinRateConfig? session;

    /// <summary>
    /// Create makes the object itself and takes no arguments, so the session is set afterwards
    /// through a cast to the class behind the interface.
    /// </summary>
    public static IPredeterminedGameDB Make(PredeterminedGameFirstSessionWinRateConfig session)
    {
        var database = Create<IPredeterminedGameDB, Targets>();
        ((Targets)(object)database).session = session;
        return database;
    }

    /// <summary>
    /// Calls on the database interface arrive here and are told apart by name. Those not listed get
    /// the neutral answer of the base class.
    /// </summary>
    protected override object? Invoke(System.Reflection.MethodInfo? method, object?[]? arguments) => method!.Name switch
    {
        nameof(IPredeterminedGameDB.IsEnabledForFirstSessionDynamicWinRate) => true,
        nameof(IPredeterminedGameDB.GetFirstSessionWinRateConfig) => session,
        nameof(IPredeterminedGameDB.GetSpecificLevelConfigs) =>
            new PredeterminedGameSpecificLevelConfig[] { new() { levelStart = 1, levelEnd = 9, targetWinRate = 0.25f } },
        _ => base.Invoke(method, arguments),
    };
}
