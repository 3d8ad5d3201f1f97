/// <summary>
/// Starts the questions, and says when they are over. The start-up and the first look-up of the player both ask for them, and may ask again after the
/// player's data were wiped.
/// </summary>
public sealed class PrivacyFlowManager : IPrivacyFlowManager
{
    private const string BRONTAL_VARIANT_NAME = "brontal";

    private readonly IPrivacyFlowStatus privacyFlowStatus;
    private IPrivacyConsentProcess? privacyConsentProcess;
    private IPrivacyFlowView? privacyFlowView;
    private bool didStartPrivacyFlow;

    public PrivacyFlowManager(IPrivacyFlowStatus privacyFlowStatus)
    {
        this.privacyFlowStatus = privacyFlowStatus;
        privacyFlowStatus.OnResetPrivacyFlow += () => didStartPrivacyFlow = IsPlayerNew = false;
    }

    public bool HasPrivacyNetConfig { get; private set; }

    public bool IsPlayerNew { get; set; }

    public void OnGetPrivacyNetConfig() => HasPrivacyNetConfig = true;

    public void RegisterPrivacyFlowView(IPrivacyFlowView view) => privacyFlowView = view;

    public void RegisterPrivacyConsentProcess(IPrivacyConsentProcess process) => privacyConsentProcess = process;

    public void StartPrivacyConsentProcess()
    {
        if (privacyConsentProcess == null)
        {
            HidePrivacyViewAndFinishFlow();
            HOKU.Error("privacyConsentProcess == null", HOKU.Topic.GDPR);
            return;
        }
        // The screens have gone with the welcome picture; who has no consents then is asked at the next start.
        if (!privacyFlowView.Exists())
        {
            HidePrivacyViewAndFinishFlow();
            return;
        }
        if (didStartPrivacyFlow)
            return;
        didStartPrivacyFlow = true;
        privacyConsentProcess.Start();
    }

    public bool IsBrontalVariant(string? variantName) => variantName == BRONTAL_VARIANT_NAME;

    public void HidePrivacyViewAndFinishFlow()
    {
        try
        {
            if (privacyFlowView.Exists())
                privacyFlowView!.Hide();
        }
        finally
        {
            privacyFlowStatus.IsPastPrivacyFlow = true;
        }
    }

    public void Quit() => QuitGame.QuitWithFlush();
}
