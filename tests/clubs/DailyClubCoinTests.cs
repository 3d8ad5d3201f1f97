/*
 * Checks how club perks add up to the daily coins, and which single state is told when several
 * obstacles hold at once.
 */
using State = InboxDailyPerksRewardsUIController.PerksRewardState;

namespace Tests.Clubs;

public sealed class DailyClubCoinTests
{
    /// <summary>
    /// Without a coin perk the amount is 1000. Otherwise the perks are summed, 500 and 700 to 1200,
    /// which 1.5 turns into 1800. A multiplier of 0 means that no such benefit is added, and
    /// WithBonus is then 0, not the plain amount.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 0, 1000, 0)]
    [InlineData(new[] { 500, 700 }, 1.5f, 1200, 1800)]
    [InlineData(new[] { 0, 800 }, 0, 800, 0)]
    public void PerksAddToWhatTheClubGives(int[] amounts, float multiplier, long coins, long withBonus)
    {
        var benefits = Array.ConvertAll(amounts, static amount => Benefit("coins", BenefitType.DAILY_CLUB_COINS, amount, 1)).ToList();
        if (multiplier > 0)
            benefits.Add(Benefit("more", BenefitType.MULT_DAILY_LOGIN_COINS, 0, multiplier));
        var daily = DailyClubCoins.Of([.. benefits]);
        Assert.Equal((coins, withBonus), (daily.Amount, daily.WithBonus));
    }

    /// <summary>
    /// Being offline goes before having no club; having no club and a reward already collected each
    /// go before an eruption.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, false, State.NETWORK_ERROR)]
    [InlineData(false, true, true, true, State.NOT_IN_CLUB)]
    [InlineData(false, false, false, true, State.REWARD_COLLECTED)]
    [InlineData(false, false, true, true, State.VOLCANO_ERUPTED)]
    [InlineData(false, false, true, false, State.REWARD_READY)]
    public void TheFirstObstacleIsTold(bool isOffline, bool isAlone, bool isReady, bool isErupted, State state) => Assert.Equal(state,
        InboxDailyPerksRewardsUIController.StateOf(new InboxDailyPerkModel { networkNotReady = isOffline, notInAClub = isAlone, isPerkReady = isReady }, isErupted));

    private static BenefitEffect Benefit(string id, BenefitType type, int count, float percent)
    {
        var effect = new BenefitEffect(id, type, "");
        effect.AddSource(new BenefitEffectSource(BenefitSourceType.ClubPerk, count, percent));
        return effect;
    }
}
