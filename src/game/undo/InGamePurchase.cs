/// <summary>Takes coins for help in a game and reports what a perk saved.</summary>
public static class InGamePurchase
{
    private const int NoLevel = -1;

    /// <param name="benefitId">The perk that lowered the price, if one did.</param>
    public static void Pay(long price, long fullPrice, string source, string? benefitId, BenefitType benefit, bool flush = false)
    {
        PlayerData.GetPlayerData().ChangeCoins(
            new LevelTokenAdjustment(-price, source, "", benefitId ?? "", (int)(fullPrice - price), NoLevel, NoLevel), flush, true, true, false, false);
        if (benefitId != null)
            Services.Of<IBenefitUIAnalyticHelper>().SendBenefitUIEvents(new BenefitAnalyticParams(benefit, (int)fullPrice));
    }
}
