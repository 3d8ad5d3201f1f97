/*
 * Checks how a track and a first-play flag lead to target win rates, and also how rides are
 * numbered and what a first session aims at. Targets asks the calendar for an entry and then
 * fetches the level rows of that entry's group, with one validator for both. The validator reports
 * to Log, where the tests read the problems. xUnit makes a new instance for each case, so rows
 * added to the source in one case don't reach another.
 */
namespace Tests.Game;

/// <summary>Which share of wins a deal aims at.</summary>
public class DealTargetTests
{
    private readonly Log log = new();
    /// <summary>
    /// The calendar says "spring" and still finds the "SPRING" row, so case doesn't matter in group
    /// ids. The level ranges 1 to 10 and 5 to 20 overlap, which is allowed, and so is a target of
    /// 1.
    /// </summary>
    private readonly PredeterminedGameConfigDB source = new()
    {
        specificLevelCalendarConfigs = [Calendar("new", 0, true), Calendar("again", 0, false)],
        specificLevelConfigs =
        [
            new() { groupId = "SPRING", levelStart = 1, levelEnd = 10, targetWinRate = 0.9f },
            new() { groupId = "spring", levelStart = 5, levelEnd = 20, targetWinRate = 1 },
        ],
    };

    [Fact]
    public void The_calendar_leads_to_the_targets_of_its_group()
    {
        Assert.Equal([0.9f, 1], Targets(0, true)!.Select(static entry => entry.targetWinRate));
        Assert.Null(Targets(1, true));
        Assert.Empty(log.Errors);
    }

    /// <summary>
    /// Each case has one fault. The last three use track 1, because another first-time entry on
    /// track 0 would be reported as a duplicate before the level rows are looked at.
    /// </summary>
    [Theory]
    [InlineData("third", 0, true, 0.5f, 1, 2, "Duplicate first time config for PredeterminedGameSpecificLevelCalendarEntryConfig third")]
    [InlineData("new", 1, true, 0.5f, 1, 2, "Duplicate id for PredeterminedGameSpecificLevelCalendarEntryConfig new")]
    [InlineData("third", 10, true, 0.5f, 1, 2, "Bad track id for PredeterminedGameSpecificLevelCalendarEntryConfig third => 10")]
    [InlineData("third", 1, true, 0, 1, 2, "Bad win rate for PredeterminedGameSpecificLevelConfig spring => 0")]
    [InlineData("third", 1, true, 0.5f, 0, 2, "Bad level number for PredeterminedGameSpecificLevelConfig spring => 0")]
    [InlineData("third", 1, true, 0.5f, 5, 4, "Bad level range for PredeterminedGameSpecificLevelConfig spring")]
    public void One_wrong_row_disables_its_list(string id, int track, bool isNew, float target, int start, int end, string problem)
    {
        source.specificLevelCalendarConfigs.Add(Calendar(id, track, isNew));
        source.specificLevelConfigs.Add(new() { groupId = "spring", levelStart = start, levelEnd = end, targetWinRate = target });
        // Asks for track 0, whose own entry is in order, to show that one bad row takes the good
        // ones with it.
        Assert.Null(Targets(0, true));
        Assert.Equal(problem, log.Errors[0]);
    }

    /// <summary>
    /// Numbers start at 1 and rise by one within a group, and a group's rows stay together: "A1 B1
    /// A2" fails because A comes back after B. The number is read from one character, so a ride
    /// here can't go beyond 9.
    /// </summary>
    [Theory]
    [InlineData("A1 A2 B1", true)]
    [InlineData("A1 A3", false)]
    [InlineData("A1 B1 A2", false)]
    public void Rides_are_counted_through(string rides, bool isValid) => Assert.Equal(isValid,
        new PredeterminedGameConfigValidator(log).AreValid([.. rides.Split(' ').Select(static ride =>
            new PredeterminedGameLevelRideEntryConfig { groupId = ride[..1], levelRideNumber = ride[1] - '0', targetWinRate = 0.5f })]));

    [Fact]
    public void A_session_beyond_its_list_aims_at_a_share_too()
    {
        var session = new PredeterminedGameFirstSessionWinRateConfig([0.9f, 0.8f, 0.7f], 5, 1, 30, false);
        // Index 3 lies past the three entries and still gives 0.9 instead of failing.
        Assert.Equal([0.9f, 0.8f, 0.7f, 0.9f], Enumerable.Range(0, 4).Select(session.GetTargetWinRatesForCurrSessionGame));
    }

    /// <summary>
    /// Null means either that no calendar entry was found or that the level rows were refused. The
    /// access objects are new on each call, so they carry nothing over.
    /// </summary>
    private PredeterminedGameSpecificLevelConfig[]? Targets(int track, bool isNew)
    {
        var validator = new PredeterminedGameConfigValidator(log);
        var levels = new PredeterminedGameSpecificLevelConfigAccess(log, validator);
        return new PredeterminedGameSpecificLevelCalendarEntryConfigAccess(validator, levels).GetConfig(source, track, isNew) is { } entry
            ? levels.GetConfigs(source, entry.specificLevelGroupId)
            : null;
    }

    private static PredeterminedGameSpecificLevelCalendarEntryConfig Calendar(string id, int track, bool isNew) =>
        new() { id = id, specificLevelGroupId = "spring", trackId = track, forFirstTimePlay = isNew };

    private sealed class Log : ICustomLogger
    {
        public List<string?> Errors { get; } = [];

        public void DebugLog(string? msg)
        {
        }

        public void InfoLog(string? msg)
        {
        }

        public void WarnLog(string? msg)
        {
        }

        public void ErrorLog(string? msg, Exception? ex = null) => Errors.Add(msg);
    }
}
