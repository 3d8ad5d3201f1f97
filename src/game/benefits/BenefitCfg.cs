/// <summary>
/// Defines single benefits and the list in which they are looked up by id. A benefit carries a
/// factor, a count or both: GetDescription turns them into the number shown to the player, and
/// GetMultipliedAmount into the amount granted. BenefitEffect uses the same Multiply for its
/// totals, so a change of its rounding affects both.
/// </summary>
public interface IBenefitCfg
{
    string BenefitId { get; }

    BenefitType BenefitType { get; }
}

/// <summary>The definition of one benefit.</summary>
[Serializable]
public partial class BenefitCfg : IBenefitCfg, IEquatable<BenefitCfg>
{
    public string benefitId = "";
    public BenefitType benefitType;
    public string benefitName = "";
    public string desc = "";
    public string strVal = "";
    public string infoBubbleKey = "";
    public float percVal;
    public int countVal;
    public bool isClubBenefit;
    public bool isVIPBenefit;

    string IBenefitCfg.BenefitId => benefitId;

    BenefitType IBenefitCfg.BenefitType => benefitType;

    public string GetLocalizedName() => Text.Inst.TranslateIfContains(benefitName);

    /// <summary>Tells by how many percent the benefit changes something, or how much it gives.</summary>
    public string GetDescription()
    {
        // A factor takes precedence over the count and is shown as its distance from 1: 1.25 gives
        // 25 and 0.8 gives 20. With a factor of 0 the count is shown, and a negative count becomes
        // 0.
        var amount = percVal != 0 ? (int)MathF.Round(MathF.Abs(percVal - 1) * 100) : Math.Max(countVal, 0);
        // With an amount of 0, as for a factor of exactly 1, the text is translated without an
        // argument.
        return amount == 0 ? Text.Inst.TranslateIfContains(desc) : Text.Inst.TranslateIfContains(desc, [amount.ToString()]);
    }

    public int GetMultipliedAmount() => Multiply(percVal, countVal);

    /// <summary>
    /// Equality is about the effect alone: id, names and the club and VIP flags do not count, so
    /// two benefits with different ids can be equal.
    /// </summary>
    public bool Equals(BenefitCfg? other) => other is not null && benefitType == other.benefitType && countVal == other.countVal
        && percVal == other.percVal && strVal == other.strVal;

    public override bool Equals(object? obj) => Equals(obj as BenefitCfg);

    /// <summary>
    /// Uses the same four fields as Equals and must change along with it. The fields are mutable,
    /// so changing one while the object is a key in a hash table makes it unfindable there.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(benefitType, countVal, percVal, strVal);

    /// <summary>
    /// The cast cuts off the fraction, so 1.5 times 5 gives 7. A factor of 0 or less leaves the
    /// count as it is.
    /// </summary>
    internal static int Multiply(float percent, int count) => percent > 0 ? (int)(percent * count) : count;
}

public partial class BenefitsDBCfg : ValidatedScriptableObject
{
    public List<BenefitCfg> benefits = [];

    public static BenefitsDBCfg? Inst => LorvaneGlobals.Inst?.benefitsDBCfg;

    /// <summary>
    /// Returns the first entry with this id, or null if there is none.
    /// </summary>
    public BenefitCfg? GetBenefitCfgById(string id) => benefits.Find(one => one.benefitId == id);

    public IBenefitCfg? GetIBenefitCfgById(string id) => GetBenefitCfgById(id);

    public bool IsIntact() => benefits is { Count: > 0 };
}
