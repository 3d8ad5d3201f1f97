/// <summary>
/// Carries no privacy settings; SeamReport lists it through its mark.
/// </summary>
[NotBuilt]
public class LorvanePrivacyServiceConfig : DataAsset;
