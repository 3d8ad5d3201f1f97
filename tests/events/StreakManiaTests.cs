/*
 * Checks the score of a streak, its way back through undo, and when the last prize of the event is
 * ready. The score is driven directly by UpdateScore, once for each card, while the undo test
 * plays those cards on a dealt table as well.
 */
using Tests.Game;

namespace Tests.Events;

public sealed class StreakManiaTests
{
    [Fact]
    public void Every_card_is_worth_one_point_more_than_the_one_before()
    {
        var points = new DadideZevuzInGameScoreHudController(Neutral.Of<ILorvaneApp>(), Neutral.Of<IUndoAction>());
        // The first card brings nothing, the next ones 2, 3 and 4 points. Each element of the
        // sequence plays a card, so it must be walked only once.
        Assert.Equal([0, 2, 5, 9], Enumerable.Range(0, 4).Select(_ =>
        {
            points.UpdateScore(null, false);
            return points.GetFinalScore();
        }));
        points.InitializeStreakScore();
        Assert.Equal(0, points.GetFinalScore());
    }

    [Fact]
    public void Undo_takes_back_the_points_of_a_card_and_none_for_a_turn_of_the_stock()
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        var points = new DadideZevuzInGameScoreHudController(Neutral.Of<ILorvaneApp>(), Services.Of<IUndoAction>());
        points.RegisterView(Neutral.Of<IDadideZevuzInGameScoreHudView>());
        for (var card = 0; card < 3; card++)
        {
            table.PlayRun(1);
            table.StepFor(4);
            points.UpdateScore(null, false);
        }
        table.Game.FlipNextStockCard(false, false);
        table.StepFor(4);
        // Three cards make 5 points. The first undo turns the stock back and leaves them, the
        // second takes back the third card's 3 points.
        Assert.Equal([5, 2], Enumerable.Range(0, 2).Select(_ =>
        {
            Services.Of<IUndoAction>().Execute();
            table.StepUntil(static () => !Services.Of<IUndoAction>().IsUndoing);
            return points.GetFinalScore();
        }));
        points.UnRegisterView();
    }

    [Fact]
    public void The_last_prize_waits_as_soon_as_its_points_are_reached()
    {
        var progress = new DadideZevuzSyncData();
        progress.currRewardTierEarnedPoints.ApplyDelta(500);
        progress.currRewardTier.ApplyDelta(2);
        progress.currRewardIndex.ApplyDelta(2);
        Assert.True(progress.IsRewardReadyToCollect(3, 500));
        // One step past the last prize, the event counts as complete.
        progress.currRewardIndex.ApplyDelta(1);
        Assert.True(progress.IsEventComplete(3, 500));
    }
}
