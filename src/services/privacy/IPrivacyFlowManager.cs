/// <summary>Leads a player through the consents of the region.</summary>
[GameService]
public interface IPrivacyFlowManager
{
    [WhenAbsent(true)]
    bool HasPrivacyNetConfig { get; }

    void OnGetPrivacyNetConfig();

    void StartPrivacyConsentProcess();
}
