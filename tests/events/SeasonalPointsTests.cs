/*
 * Checks that points and levels played are kept for each event, so that changing to another begins
 * at zero and changing back restores them.
 */
using Tests.Data;

namespace Tests.Events;

public sealed class SeasonalPointsTests
{
    /// <summary>The clock ran ahead for a visit.</summary>
    [Fact]
    public void AnEventThatComesBackHasItsPointsStill()
    {
        using var game = new DataHost();
        var points = SeasonalEventSyncNamespace.Inst;
        points.ChangeEvent("feast1");
        (points.Progress, points.LevelsPlayed) = (70, 3);
        points.ChangeEvent("feast9");
        Assert.Equal((0, 0), (points.Progress, points.LevelsPlayed));
        // Written with a capital this time, so names are compared without regard to case.
        points.ChangeEvent("Feast1");
        Assert.Equal((70, 3), (points.Progress, points.LevelsPlayed));
    }
}
