/*
 * Tests the milestone arithmetic of StreakStarService with marks at 5, 10 and 15 cards. Each call
 * gets the configuration as an argument, and no table is needed.
 */
namespace Tests.Game;

public sealed class StreakStarTests
{
    private static readonly ScoringTable.StreakStarConfig FiveTenFifteen = new()
    {
        milestones = [.. new[] { 5, 10, 15 }.Select(static count => new ScoringTable.StreakStarConfig.Milestone { streakCount = count })],
    };

    /// <summary>
    /// Beyond 15 the marks go on: 25 is again the last card of a milestone, and 27 looks back to
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(3, false, 0)]
    [InlineData(5, true, 5)]
    [InlineData(12, false, 10)]
    [InlineData(15, true, 15)]
    [InlineData(16, false, 15)]
    [InlineData(25, true, 25)]
    [InlineData(27, false, 25)]
    public void MilestonesGoOnBehindTheLast(int cards, bool isLastCard, int prior)
    {
        var service = new StreakStarService();
        Assert.Equal(isLastCard, service.LastCardInAMilestone(cards, FiveTenFifteen));
        Assert.Equal(prior, service.CardStreakCountAtPriorMilestone(cards, FiveTenFifteen));
    }

    /// <summary>
    /// Milestones count from zero, so number 3 uses entry 0 again.
    /// </summary>
    [Fact]
    public void TheLastThreeMilestonesComeAgain() =>
        Assert.Equal([0, 1, 2, 0, 1, 2, 0], Enumerable.Range(0, 7).Select(static milestone => new StreakStarService().ConfiguredMilestoneForActualMilestone(milestone, FiveTenFifteen)));

    /// <summary>
    /// After milestone 0, which ends at 5 cards, a streak of 7 leaves 2. With none achieved all 7
    /// count.
    /// </summary>
    [Theory]
    [InlineData(StreakStarService.MILESTONE_NEVER_ACHIEVED, 7)]
    [InlineData(0, 2)]
    public void CardsCountFromTheLastMilestone(int last, int cards) => Assert.Equal(cards, new StreakStarService().StreakWithinMilestone(last, 7, FiveTenFifteen));
}
