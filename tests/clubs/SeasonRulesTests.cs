/*
 * Checks the arithmetic of a club season: which find is reached, how a meter fills, and when a
 * contribution day begins and ends. The finds are asked of one shared season built from
 * configuration objects, the days of the same season with a TestClock that is moved by hand. The
 * meter needs neither and is made from plain numbers.
 */
using Tests.Data;

namespace Tests.Clubs;

/// <summary>What a season asks for, without a screen.</summary>
public sealed class SeasonRulesTests
{
    /// <summary>
    /// Must name the same moment as startTimePST below, since the expected days are counted from
    /// here.
    /// </summary>
    private static readonly DateTime Start = new(2024, 3, 1, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>Its finds want 10, 20 and 30 points of the player, and 100 each of the club.</summary>
    private readonly IClubSeasonalEventSeason season = new ClubSeasonalEventSeason(
        new ClubSeasonalEventConfig { startTimePST = "2024-03-01 10:00 UTC", endTimePST = "2024-03-15 10:00 UTC" },
        new ClubSeasonalEventGeneralConfig { hoursPerDailyContribution = 24 }, new ClubSeasonalEventPointsConfig(), new ClubSeasonalEventLevelConfig(), null,
        [.. new[] { 10, 20, 30 }.Select(static own => new ClubSeasonalEventMilestoneConfig { personalRequirement = own, clubRequirement = 100 })],
        EngineDebugLogger.Inst);

    /// <summary>
    /// Requirements add up: the finds are reached at 10, 30 and 60 own points and at 100, 200 and
    /// 300 of the club. With 60 and 299 the player has enough for all three, but the club only for
    /// two, so the last is 1 and the next 2. Before the first find the last is -1, and after the
    /// final one the next stays at 2.
    /// </summary>
    [Theory]
    [InlineData(35, 150, 0, 1)]
    [InlineData(100, 1000, 2, 2)]
    [InlineData(5, 1000, -1, 0)]
    [InlineData(1000, 99, -1, 0)]
    [InlineData(60, 299, 1, 2)]
    public void AFindNeedsBothScoresAndAllFindsBeforeIt(int own, int clubs, int last, int next)
    {
        Assert.Equal((last, next), (season.GetLastCompletedNodeIndex(own, clubs), season.GetProgressingNodeIndex(own, clubs)));
        Assert.Equal(last == 2, season.IsCompleted(own, clubs));
    }

    [Fact]
    public void AMeterOnlyGrows()
    {
        // The segment runs from 100 to 150 and is 50 long, so 125 fills (125 - 100) / 50 = 0.5 of
        // it.
        var meter = new SegmentRequirements(100, 150, 50);
        Assert.Equal([0, 0.5f, 1], new[] { 100, 125, 150 }.Select(meter.GetMeterFillPercent));
        meter.Init(125);
        var changes = 0;
        // After Init(125) the 120 is ignored as lower, the first 130 calls back once for the score
        // and once for the fill, and the repeated 130 calls nothing.
        foreach (var score in new[] { 120, 130, 130 })
        {
            meter.TryUpdateCurrentScore(score, () => changes++);
            meter.TryUpdateMeterFillPercent(score, () => changes++);
        }
        Assert.Equal((2, 130, 0.6f, 20), (changes, meter.CurrentScore, meter.CurrentMeterFillPercent, meter.RequirementRemaining));
    }

    [Fact]
    public void ADayOfASeasonBeginsAtItsHour()
    {
        var clock = new TestClock();
        var days = new ClubSeasonalEventDailyContributors(clock);
        // 47.98 hours still lie in day 1, and exactly 48 open day 2.
        foreach (var (hours, day) in new[] { (0, 0), (47.98, 1), (48, 2) })
        {
            clock.Now = Start.AddHours(hours);
            Assert.Equal(Start.AddDays(day), days.GetStartTimeOfThisPeriod(season));
            Assert.Equal(Start.AddDays(day + 1) - clock.Now, days.GetTimeLeftThisPeriod(season));
        }
        // The clock is still 48 hours in, so an end given as one hour after the start has passed,
        // and the time left is zero instead of negative.
        Assert.Equal(TimeSpan.Zero, days.GetTimeLeftThisPeriod(season, Start.AddHours(1)));
        clock.Now = Start.AddSeconds(-1);
        Assert.Null(days.GetStartTimeOfThisPeriod(season));
        Assert.Null(days.GetEndTimeOfThisPeriod(season, null));
    }
}
