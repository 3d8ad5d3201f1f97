using Brontal;

/// <summary>What the player allows beyond the game itself. The switch counts when the dialog closes.</summary>
public sealed class PrivacySettingsView : UIBaseController
{
    public GameObject? DoNotSellToggle;

    private bool hasConsent;

    private static bool IsGranted => CorePackage.ConsentApi?.IsGranted(PlayerConsentData.DataSharing) == true;

    public void OnClickDoNotSell() => ShowChoice(!hasConsent);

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
        ShowChoice(IsGranted);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (hasConsent == IsGranted)
            return;
        CorePackage.ConsentApi?.SetDataSharingGranted(hasConsent);
        PrivacyEvents.Send("non_gdpr", "do_not_sell", hasConsent ? "opt_in" : "opt_out");
        TellBackend();
    }

    private void ShowChoice(bool isGranted)
    {
        hasConsent = isGranted;
        DoNotSellToggle!.SetActive(!isGranted);
    }

    /// <summary>In Europe it is the answer to the question of the first start.</summary>
    private void TellBackend()
    {
        var player = PlayerData.GetPlayerData();
        if (player.gdprData is not { IsInEU: true } consent)
            return;
        consent.SetPendingGDPRConsent(consent.AgeGatePrivacyPolicyTOSOK, consent.TosConsentVersion, consent.GameConsentOK, hasConsent, (float)Clock.RealTime,
            CurrentTime.Now().Ticks, player.Save);
        consent.ProcessPendingGDPRConsent(LorvaneGame.GDPR.GDPRNetworkLayer.GDPRNetworkInstance, player.Save);
    }
}

/// <inheritdoc/>
public sealed class PrivacySettingsViewController : IPrivacySettingsViewController
{
    public void Show() => Sole<PrivacySettingsView>.Use(static view => view?.Show(), false, true);
}
