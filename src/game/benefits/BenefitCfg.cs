public interface IBenefitCfg
{
    string BenefitId { get; }

    BenefitType BenefitType { get; }
}

/// <summary>The definition of one benefit.</summary>
[NotBuilt]
[Serializable]
public partial class BenefitCfg : IBenefitCfg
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

    public string GetLocalizedName() => "";

    public string GetDescription() => "";

    public int GetMultipliedAmount() => 0;
}

[NotBuilt]
public partial class BenefitsDBCfg : ValidatedScriptableObject
{
    public List<BenefitCfg> benefits = [];

    public static BenefitsDBCfg? Inst => LorvaneGlobals.Inst?.benefitsDBCfg;

    public BenefitCfg? GetBenefitCfgById(string id) => benefits.Find(one => one.benefitId == id);

    public IBenefitCfg? GetIBenefitCfgById(string id) => GetBenefitCfgById(id);

    public bool IsIntact() => benefits is { Count: > 0 };
}
