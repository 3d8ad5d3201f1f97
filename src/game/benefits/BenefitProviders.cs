/// <summary>Whoever gives benefits tells here which of them run now.</summary>
public interface IBenefitProvider
{
    /// <summary>
    /// Results go into the dictionary passed in and not into a return value, so several providers
    /// can fill the same one in turn.
    /// </summary>
    void AddBenefits(IReadOnlyList<BenefitType> types, Dictionary<BenefitType, BenefitDictionary> benefits);
}

public interface IClubPerkBenefitProvider : IBenefitProvider
{
    BenefitEffect[]? CheckDailyClubAlwaysOnBenefits();
}

public interface IPowerStreakBenefitProvider : IBenefitProvider;

public interface IBenefitProviders
{
    IReadOnlyList<IBenefitProvider> Providers { get; }
}

public sealed class BenefitProviders(IClubPerkBenefitProvider clubPerks, IPowerStreakBenefitProvider powerStreak) : IBenefitProviders
{
    /// <summary>
    /// The list is fixed at construction, with club perks first. A new provider needs a constructor
    /// parameter and a place in this list.
    /// </summary>
    public IReadOnlyList<IBenefitProvider> Providers { get; } = [clubPerks, powerStreak];
}
