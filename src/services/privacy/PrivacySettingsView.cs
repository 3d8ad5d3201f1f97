using Brontal;

/// <summary>
/// What the player allows beyond the game itself. The switch counts when the dialog closes. Who lives in Europe can take back all that he has allowed;
/// others can ask for more.
/// </summary>
public sealed class PrivacySettingsView : UIBaseController
{
    private const string AnalyticsAction = "player_profile";

    public GameObject? DoNotSellToggle;
    public GameObject? PrivacyOptionsButton;
    public GameObject? WithdrawButton;

    private readonly FtueDialog ftueDialog = new();
    private bool hasConsent;

    protected override string BackButtonContext => nameof(PrivacySettingsViewController);

    private static bool IsGranted => CorePackage.ConsentApi?.IsGranted(PlayerConsentData.DataSharing) == true;

    private static bool IsInEurope => PlayerData.GetPlayerData().gdprData is { IsInEU: true };

    public void OnClickDoNotSell() => ShowChoice(!hasConsent);

    public void OnClickPrivacyOptions()
    {
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "privacy_settings", "Options");
        Hide();
        if (new RegionIdentifier().IsInCCPARegion())
            PrivacyOptionsDialog.ShowDialog();
        else if (Services.Of<ILorvaneHelpshift>() is { IsEnabledForPrivacyOptions: true } support)
            support.ShowConversation();
        else
            Services.Of<IPlayerServices>().WithdrawCCPAConsent(false);
    }

    public void OnClickWithdraw() => Services.Of<IGenericDialogManager>().Confirm("privacy_withdraw_title", "privacy_withdraw_message", "privacy_yes", "cancel", static yes =>
    {
        if (yes)
            WithdrawAll();
    });

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PrivacySettingsView>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<PrivacySettingsView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        ftueDialog.RetainAllowAlerts();
        ShowChoice(IsGranted);
        WithdrawButton!.SetActive(IsInEurope);
        PrivacyOptionsButton!.SetActive(!IsInEurope && !Services.Of<IHelpshiftPrivacyService>().ShouldRemovePrivacyOptionForCCPA());
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        ftueDialog.RestoreAllowAlerts();
        if (hasConsent == IsGranted)
            return;
        Decide(hasConsent);
        PrivacyEvents.Send("non_gdpr", "nonGdprHasConsentedToAds", $"{hasConsent}", null, 0,
            Services.Of<INetConfigMgr>().GetConfiguration<PrivacyNetConfig>().VersionOfTermsAndPrivacyPolicy);
    }

    /// <summary>Whether other companies may have the player's data, here and on his other devices.</summary>
    public static void Decide(bool isGranted)
    {
        CorePackage.ConsentApi?.SetDataSharingGranted(isGranted);
        var consent = PlayerData.GetPlayerData().gdprData;
        TellBackend(consent.AgeGatePrivacyPolicyTOSOK, consent.GameConsentOK, isGranted);
    }

    /// <summary>Without consent nobody plays on. The next start asks again, as the first one did.</summary>
    private static void WithdrawAll()
    {
        CorePackage.ConsentApi?.SetDataSharingGranted(false);
        TellBackend(false, false, false);
        QuitGame.QuitWithFlush();
    }

    /// <summary>In Europe these are the answers to the questions of the first start. Elsewhere only the last one counts.</summary>
    private static void TellBackend(bool terms, bool game, bool ads)
    {
        var player = PlayerData.GetPlayerData();
        player.gdprData.SetPendingGDPRConsent(terms, player.gdprData.TosConsentVersion, game, ads, (float)Clock.RealTime, CurrentTime.Now().Ticks, player.Save);
        player.gdprData.ProcessPendingGDPRConsent(LorvaneGame.GDPR.GDPRNetworkLayer.GDPRNetworkInstance, player.Save);
    }

    private void ShowChoice(bool isGranted)
    {
        hasConsent = isGranted;
        DoNotSellToggle!.SetActive(!isGranted);
    }
}

/// <inheritdoc/>
public sealed class PrivacySettingsViewController : IPrivacySettingsViewController
{
    public void Show() => Sole<PrivacySettingsView>.Use(static view => view?.Show(), false, true);
}
