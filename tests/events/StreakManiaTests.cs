namespace Tests.Events;

public sealed class StreakManiaTests
{
    [Fact]
    public void Every_card_is_worth_one_point_more_than_the_one_before()
    {
        var points = new DadideZevuzInGameScoreHudController(Neutral.Of<ILorvaneApp>(), Neutral.Of<IUndoAction>());
        Assert.Equal([0, 2, 5, 9], Enumerable.Range(0, 4).Select(_ =>
        {
            points.UpdateScore(null, false);
            return points.GetFinalScore();
        }));
        points.InitializeStreakScore();
        Assert.Equal(0, points.GetFinalScore());
    }

    [Fact]
    public void The_last_prize_waits_as_soon_as_its_points_are_reached()
    {
        var progress = new DadideZevuzSyncData();
        progress.currRewardTierEarnedPoints.ApplyDelta(500);
        progress.currRewardTier.ApplyDelta(2);
        progress.currRewardIndex.ApplyDelta(2);
        Assert.True(progress.IsRewardReadyToCollect(3, 500));
        progress.currRewardIndex.ApplyDelta(1);
        Assert.True(progress.IsEventComplete(3, 500));
    }
}
