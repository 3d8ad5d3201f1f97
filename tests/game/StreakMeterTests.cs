/*
 * Tests how far the streak meter is filled and when its milestones are paid. The bar is checked by
 * calling StreakMeterScale directly, and the payment on a dealt table whose scoring table gets the
 * same three marks. Since that changes loaded data, Dispose unloads the resources after each case.
 */
namespace Tests.Game;

public sealed class StreakMeterTests : IDisposable
{
    private static readonly ScoringTable.Flower[] FiveTenFifteen = [Mark(5, 10), Mark(10, 20), Mark(15, 50)];

    /// <summary>The next test finds the tables as they are.</summary>
    public void Dispose() => Resources.UnloadAll();

    /// <summary>
    /// Below the first mark each card adds 0.0464, so 4 cards give 0.1856. The fifth would give
    /// 0.232, but reaching the mark lifts the bar to 0.29.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.0464)]
    [InlineData(4, 0.1856)]
    [InlineData(5, 0.29)]
    [InlineData(6, 0.4093)]
    [InlineData(9, 0.5534)]
    [InlineData(10, 0.646)]
    [InlineData(11, 0.7646)]
    [InlineData(14, 0.908)]
    [InlineData(15, 1)]
    [InlineData(40, 1)]
    public void TheBarStandsOnAMarkOnlyWhenItIsReached(int streak, float offset) =>
        Assert.Equal(offset, StreakMeterScale.OffsetOf(streak, FiveTenFifteen), 0.00006f);

    [Theory]
    [InlineData(7, 0.35)]
    [InlineData(25, 1)]
    public void WithoutMilestonesTwentyCardsFillTheBar(int streak, float offset) => Assert.Equal(offset, StreakMeterScale.OffsetOf(streak, []), 0.00001f);

    /// <summary>A milestone is paid once, about two seconds after the card, or at once when the game ends before.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMilestoneIsPaidOnce(bool waits)
    {
        using var table = new DealtTable(hasStars: true);
        table.Deal(DealtTable.Level(1), 1000);
        table.Game.GetScoringTable()!.flowers = FiveTenFifteen;
        var stars = (GoldStarGameHUD)table.Game.GetGameHud!;
        Pass(3);
        var before = PlayerData.GetPlayerData().GetCoins();

        table.Game.meterCardStreak = 10;
        if (waits)
            Pass(8);
        // Without the wait no step has run since the streak changed, so the payment has to come
        // from hiding.
        stars.Hide();
        Pass(3);

        // The streak jumps straight to 10, and both marks passed are paid: 10 and 20 percent of
        // 1000 make 100 + 200.
        Assert.Equal(300, PlayerData.GetPlayerData().GetCoins() - before);
        table.AssertNoErrors();
        Assert.Equal((300, false, 5), (stars.GetTotalMilestoneBonuses(), stars.WasStreakStarAchieved(), stars.GetCardStreakCountAtPriorMilestone(9)));

        void Pass(int seconds)
        {
            for (var i = 0; i < seconds * 10; i++)
                table.Step(0.1f);
        }
    }

    private static ScoringTable.Flower Mark(int cards, float percent) => new() { streakCount = cards, bonusAmount = percent };
}
