/// <summary>What the server keeps of a Californian player's consent.</summary>
public partial class CCPAModel : ZOZMetaDataModel
{
    public string? error;
    public bool hasPassedAgeGateAndConsentedToPrivacyPolicyAndTOS;
    public int tosConsentVersion;
    public bool? isCaResident;
}
