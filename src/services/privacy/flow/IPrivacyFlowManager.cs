/// <summary>Leads a player through the consents of the region, once in each run.</summary>
public interface IPrivacyFlowManager
{
    bool HasPrivacyNetConfig { get; }

    /// <summary>The backend knows no player here, so nobody waits for a record of his.</summary>
    bool IsPlayerNew { get; set; }

    void OnGetPrivacyNetConfig();

    void RegisterPrivacyFlowView(IPrivacyFlowView view);

    void RegisterPrivacyConsentProcess(IPrivacyConsentProcess process);

    void StartPrivacyConsentProcess();

    /// <summary>Whether a consent to this variant of the texts counts for the parent company as well.</summary>
    bool IsBrontalVariant(string? variantName);

    void HidePrivacyViewAndFinishFlow();

    void Quit();
}

/// <summary>The screens of all consents.</summary>
public interface IPrivacyFlowView
{
    void Hide();
}

public interface IPrivacyConsentProcess
{
    CheckInfo Start();
}

public interface IPrivacyFlowComponent
{
    /// <summary>Where its events say that they happened.</summary>
    string PrivacyFlowName { get; }

    PrivacyFlowType PrivacyFlowType { get; }
}

/// <summary>The screens of one law or of the terms.</summary>
public interface IConsentFormViewController : IPrivacyFlowComponent
{
    CheckInfo ShowConsentFormIfShould();
}

public enum PrivacyFlowType
{
    Unknown,
    CCPA,
    GDPR,
    ROW,
    TOS,
}

/// <summary>What became of the question whether the player has to be asked.</summary>
public enum CheckInfo
{
    /// <summary>The law doesn't hold where the player lives.</summary>
    NotApplicable,

    /// <summary>The form is being shown.</summary>
    Applicable,
    ApplicableAndSkipped,
    Failed,
}
