/// <summary>Asks for no consent yet, so every player is past it at once.</summary>
[NotBuilt("the consents of each region")]
public partial class PrivacyFlowManager(IPrivacyFlowStatus privacyFlowStatus) : IPrivacyFlowManager
{
    public bool HasPrivacyNetConfig { get; private set; }

    public void OnGetPrivacyNetConfig() => HasPrivacyNetConfig = true;

    public void StartPrivacyConsentProcess() => privacyFlowStatus.IsPastPrivacyFlow = true;
}
