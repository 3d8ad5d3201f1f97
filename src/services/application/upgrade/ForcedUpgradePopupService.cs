/// <summary>Asks for a newer version: kindly where a part of the game is closed, and without a way out where all of it is.</summary>
public sealed class ForcedUpgradePopupService : IForcedUpgradePopupService
{
    private const string Title = "forced_upgrade_title";
    private const string Body = "forced_upgrade_body";
    private const string Action = "client_update";

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    /// <summary>
    /// Does nothing while DIPSCfg.Inst is null; ShowSuggestedForcedUpgradeDialogNonDIPS asks
    /// through the dialog manager instead.
    /// </summary>
    public void ShowSuggestedForcedUpgradeDialog(string reason) => DIPSCfg.Inst?.Trigger(DIPSTriggerType.SUGGESTED_UPGRADE, reason, "", true);

    /// <summary>
    /// Passes false on a yes, so the player isn't asked again after the store page opens; a no has
    /// no effect.
    /// </summary>
    public void ShowSuggestedForcedUpgradeDialogNonDIPS() => Dialogs.Confirm(Title, Body, "upgrade", "no", yes =>
    {
        if (yes)
            OnUpgradeButtonClicked(false);
    }, true);

    /// <summary>
    /// Every answer leads back here, directly after help or through OnUpgradeButtonClicked(true),
    /// so the player can't get past it. Each round sends another "show" event and reads helpEnabled
    /// afresh.
    /// </summary>
    public void ShowRequiredForcedUpgradeDialog()
    {
        UIAnalyticHelper.SendLegacyUIEvent(Action, "show");
        if (ForcedUpgradeConfigs.Inst?.GetConfig().helpEnabled == true)
            Dialogs.Confirm(Title, Body, "upgrade", "help", yes =>
            {
                if (yes)
                {
                    OnUpgradeButtonClicked(true);
                    return;
                }
                Services.Of<IPlayerServices>().ShowFeedbackWithoutFAQ("force-upgrade-help");
                // Asks again after the feedback call, or choosing help would be a way around the
                // upgrade.
                ShowRequiredForcedUpgradeDialog();
            });
        else
            Dialogs.Alert(Title, Body, "upgrade", () => OnUpgradeButtonClicked(true));
    }

    /// <summary>
    /// Shared by the suggested and the required dialog; the flag tells them apart and must be true
    /// for the required one, which otherwise would not return once the store page has been opened.
    /// </summary>
    public void OnUpgradeButtonClicked(bool showRequiredUpgradeAfterURLLaunch)
    {
        UIAnalyticHelper.SendLegacyUIEvent(Action, "yes");
        var urls = Locator.Inst.GetRequiredService<ILorvaneUrls>();
        WebPages.Open(LorvaneIAPManager.iap.GetActiveStoreType() switch
        {
            StoreType.ios => urls.IosAppPage,
            StoreType.google => urls.AndroidAppPage,
            StoreType.amazon => urls.AmazonAppPage,
            _ => "",
        });
        if (showRequiredUpgradeAfterURLLaunch)
            ShowRequiredForcedUpgradeDialog();
    }
}
