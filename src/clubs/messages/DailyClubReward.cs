/// <summary>Pays what a club gives for a day, but for the coins: those the server has paid.</summary>
public sealed class DailyClubReward(BenefitEffect[] benefits, DailyClubCoins coins)
{
    /// <summary>Gives what fits into the dialog that shows it. The coins above the map stand still until somebody lets them go on.</summary>
    public List<RewardShowCfg> CollectRewards()
    {
        PlayerData.GetPlayerData().PauseCoinAnim();
        var cards = new List<RewardShowCfg>();
        var most = GiftBoxRewardData.Inst.OrNull()?.maxcards ?? int.MaxValue;
        foreach (var benefit in benefits.TakeWhile(_ => cards.Count < most))
            cards.AddRange(DailyClubCoins.IsPaid(benefit) ? [new RewardShowCfg(benefit.countVal, RewardType.COIN, "")]
                : Give(benefit).Select(item => new RewardShowCfg(item, benefit.GetMultipliedAmount())));
        StoreInventory.Inst.Flush();
        return cards;
    }

    private GiftboxItemCfg[] Give(BenefitEffect benefit)
    {
        BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(benefit.BenefitType,
            benefit.BenefitType == BenefitType.MULT_DAILY_LOGIN_COINS ? (int)coins.Amount : 0));
        return RewardClaimCenter.ClaimReward(benefit, "giftbox", "daily_perks", "", false) ?? [];
    }
}
