public partial class CCPAModel : ZOZMetaDataModel
{
    public bool error;
    public bool hasPassedAgeGateAndConsentedToPrivacyPolicyAndTOS;
    public bool tosConsentVersion;
    public bool isCaResident;
}
