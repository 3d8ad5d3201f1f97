/// <summary>The coins that a club gives each member every day, and what its perks make of them.</summary>
/// <param name="Multiplier">0 without such a perk, whose benefit the id names.</param>
public readonly record struct DailyClubCoins(long Amount, float Multiplier, string BenefitId)
{
    private const int Unknown = 1000;

    public long WithBonus => (long)((float)Amount * Multiplier);

    public static DailyClubCoins Of(BenefitEffect[]? benefits)
    {
        var perk = Array.Find(benefits ?? [], static one => one is { BenefitType: BenefitType.MULT_DAILY_LOGIN_COINS } && one.HasSourceType(BenefitSourceType.ClubPerk));
        var sum = (benefits ?? []).Where(IsPaid).Sum(static one => (long)one.GetMultipliedAmount());
        return new DailyClubCoins(sum == 0 ? Usual() : sum, perk?.percVal ?? 0, perk?.BenefitId ?? "");
    }

    public static bool IsPaid(BenefitEffect? benefit) => benefit is { BenefitType: BenefitType.DAILY_CLUB_COINS, countVal: > 0 };

    /// <summary>What a member without perks gets; the others are told so too.</summary>
    private static long Usual() => (ClubsCfg.Inst?.activeBenefitIds ?? []).Select(static id => BenefitsDBCfg.Inst?.GetBenefitCfgById(id))
        .Sum(static benefit => benefit is { benefitType: BenefitType.DAILY_CLUB_COINS } ? benefit.countVal : 0L) is > 0 and var coins ? coins : Unknown;
}
