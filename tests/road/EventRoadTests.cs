/*
 * Plays through a RoadPlayer and then checks which events and daily counters were left behind. The
 * first test plays one won and one lost game, ends the player's program, and only then opens a
 * Backend on the "backend" folder below the same temporary folder to read the stored events. The
 * second moves a settable clock on by a day and starts the program again on the same folder to
 * read its counters.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>What the backend hears of a player's day.</summary>
public sealed class EventRoadTests : IDisposable
{
    private const int LevelWithBoosters = 13;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-events").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheBackendHearsOfEachGame()
    {
        using (var player = RoadPlayer.AtLevel(LevelWithBoosters, folder, 3))
        {
            player.ChooseLevel();
            player.HearGuideOut();
            player.Click("boosters/first/slot/button");
            player.Click("BoosterOffer/panel/window/content/buy");
            // Reaching the level may already have counted games today, so only the difference is
            // compared later.
            var (played, won) = (Today("num_games"), Today("num_wins"));
            player.BeginLevel();
            player.WinCardByCard();
            player.StepUntil("the results come", static () => Lorvane.Inst!.showResults);
            player.ReturnToMap();
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            // The second game has to be lost: the counters expect two games more but only one win
            // more.
            player.WasteStock();
            player.PlayLevel();
            Assert.Equal((played + 2, won + 1), (Today("num_games"), Today("num_wins")));
            // On a busy machine the program's end alone is too short for all that is still to be sent.
            Services.Of<ILorvaneOvmarkAnalyticsReporter>().ImmediatelySendPendingAnalyticEvents();
            // A hundred rounds of 20 ms give at least two seconds of real time, and the steps
            // between them keep the program running meanwhile.
            for (var wait = 0; wait < 100; wait++)
            {
                player.Step();
                Thread.Sleep(20);
            }
            player.AssertContent();
        }
        using var backend = new Backend(new BackendOptions { DataFolder = Path.Combine(folder, "backend") });
        var events = backend.Transact(static store => AnalyticEvents.Find(store));
        // An earlier visit brought him to this level.
        var visit = (string?)events[^1]["attr49"];
        // Only the events that share the last one's attr49 stay, as the numbering below is checked
        // for one visit.
        events.RemoveAll(one => (string?)one["attr49"] != visit);
        var numbers = events.Select(static one => (int)one["device_event_num"]!).Order().ToArray();
        // Neither gaps nor duplicates pass: 7, 8, 10 would be compared with 7, 8, 9.
        Assert.Equal(Enumerable.Range(numbers[0], numbers.Length), numbers);
        var bought = events.Single(static one => Name(one) == "token_adjust SunShine");
        Assert.Equal((-2500, 13), ((int)bought["value_int"]!, (int)bought["level"]!));
        var games = events.Where(static one => Name(one) == "level_event game_start").Select(static one => (string)one["level_session_id"]!).ToArray();
        Assert.Equal(2, games.Length);
        // Only the first six events of the won game are compared, so others may follow them. The
        // lost game is compared to its end.
        Assert.Equal(
            ["level_event SunShine", "level_event game_start", "cards_left game_end", "level_event won", "level_event unlocked", "level_event completion_star"],
            CourseOf(games[0]).Take(6));
        Assert.Equal(["level_event game_start", "cards_left game_end", "level_event lost"], CourseOf(games[1]));
        // Whoever plays on at once hears the tip again.
        var tips = events.Select(static one => (string)one["action"]!).Where(static action => action.StartsWith("undo_tutorial")).Chunk(2).ToArray();
        // Assert.All passes on an empty list, hence this check. A tip that was shown but not
        // hidden leaves a pair incomplete and fails below.
        Assert.NotEmpty(tips);
        Assert.All(tips, static tip => Assert.Equal(["undo_tutorial_show", "undo_tutorial_hide"], tip));

        IEnumerable<string> CourseOf(string game) =>
            events.Where(one => (string?)one["level_session_id"] == game && (string?)one["event_name"] is "level_event" or "cards_left").Select(Name);
    }

    [Fact]
    public void ADaysCountersEndAtMidnightAndOutliveTheProgram()
    {
        var clock = new SetClock(new DateTimeOffset(2027, 3, 1, 12, 0, 0, TimeSpan.Zero));
        // Whoever is new plays at once.
        RoadPlayer.Reach(3, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Assert.Equal(1, Today("num_games"));
            player.ChooseLevel();
            player.BeginLevel();
            player.WaitForTable();
            Assert.Equal(2, Today("num_games"));
        }
        Assert.Equal((2, 0), TodayAndYesterday());
        // Noon on 1 March becomes noon on 2 March, so (2, 0) turns into (0, 2).
        clock.Now += TimeSpan.FromDays(1);
        Assert.Equal((0, 2), TodayAndYesterday());

        (int, int) TodayAndYesterday()
        {
            // Each call starts the program anew, so the counts must have outlived the one that
            // made them.
            using var later = new RoadPlayer(folder, 3, clock: clock);
            later.StepUntil("the game stands", static () => RoadPlayer.CanPlay || RoadPlayer.IsOnMap);
            return (Today("num_games"), FlagInventory.Inst.GetTotalNumEvents("num_games", 1, 1));
        }
    }

    private static string Name(JsonObject one) => $"{one["event_name"]} {one["action"]}";

    private static int Today(string counter) => FlagInventory.Inst.GetTotalNumEvents(counter, 0, 0);
}
