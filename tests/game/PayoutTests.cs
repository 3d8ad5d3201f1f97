/*
 * Checks the sums behind a payout: coins for a run of cards, the percentage for time left and the
 * merging of benefits. Only the run needs a dealt table, while the other two tests call the
 * calculation directly.
 */
namespace Tests.Game;

public class PayoutTests
{
    /// <summary>A run pays more with each card, and no part of a coin is lost on the way.</summary>
    [Fact]
    public void ARunOfFivePaysEachCardMore()
    {
        using var table = new DealtTable();
        table.Deal(DealtTable.Level(1));
        var before = PlayerData.GetPlayerData().GetCoins();

        var paid = table.PlayRun(5);

        // The steps between cards are 1, 3, 5 and 7, and the five amounts add up to the 180
        // checked next.
        Assert.Equal([30, 31, 34, 39, 46], paid);
        Assert.Equal((180, 180), (table.Game.streakBonus, PlayerData.GetPlayerData().GetCoins() - before));
        Assert.Equal(46, table.Game.myUndoInfos[table.Game.myUndoInfos.Count - 1].undoTokensAdded);
        table.AssertNoErrors();
    }

    /// <summary>
    /// A started first second pays 1, 12.9 is cut to 12, and 500 stops at 100.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 1)]
    [InlineData(0, 0)]
    [InlineData(12.9f, 12)]
    [InlineData(500, 100)]
    public void WholeSecondsPay(float seconds, float percent) => Assert.Equal(percent, ScoringTable.TimeBonusPercentOfBet(seconds, 1, 100));

    [Fact]
    public void BenefitsAddUpAndLastAsLongAsTheLongest()
    {
        var multiplier = BenefitType.MULT_STREAK_BONUS;
        var perk = new BenefitDictionary();
        var first = new BenefitCfg { benefitId = "perk", benefitType = multiplier, percVal = 1.5f, countVal = 2 };
        perk.Add(new BenefitCfgInstance(first, new DateTime(2030, 1, 1)), BenefitSourceType.ClubPerk);
        perk.Add(new BenefitCfgInstance(first, new DateTime(2029, 1, 1)), BenefitSourceType.ClubPerk);
        var streak = new BenefitCfg { benefitId = "streak", benefitType = multiplier, percVal = 1.25f };
        perk.Add(new BenefitCfgInstance(streak, new DateTime(2028, 1, 1)), BenefitSourceType.PowerStreak);
        perk.Add(new BenefitCfgInstance(streak, new DateTime(2031, 1, 1)), BenefitSourceType.PowerStreak);

        var total = new BenefitCombiner().CombineBenefitsThatHaveSameType(perk.GetBenefitEffectArray())!;

        // The parts above 1 are added: 0.5 + 0.5 + 0.25 + 0.25 gives 2.5. The counts give 2 + 2,
        // each id is named once, and the latest date wins.
        Assert.Equal(("perk+streak", 4, 2.5f, new DateTime(2031, 1, 1)), (total.BenefitId, total.countVal, total.percVal, total.GetExpireTimeUTC()));
    }
}
