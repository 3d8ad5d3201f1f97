/// <summary>Which questions about a player's data the customer support answers; without its table it is none.</summary>
public sealed class HelpshiftPrivacyService(ILorvaneHelpshift lorvaneHelpshift, ILorvanePrivacyServiceConfig? privacyConfig) : IHelpshiftPrivacyService
{
    /// <summary>The service may be asked for before the tables are there.</summary>
    private ILorvanePrivacyServiceConfig? Config => privacyConfig ??= LorvanePrivacyServiceConfig.Inst;

    public bool ShouldUseHelpshiftLinkForForcedUpgrade() => Config?.ShouldUseHelpshiftLinkForForcedUpgrade() == true;

    public bool ShouldUseHelpshiftFAQForAccountDeletion() => Config?.ShouldUseHelpshiftFAQForAccountDeletion() == true;

    public bool ShouldRemovePrivacySettingsForGDPR() => Config?.ShouldRemovePrivacySettingsForGDPR() == true;

    public bool ShouldRemovePrivacyOptionForCCPA() => Config?.ShouldRemovePrivacyOptionForCCPA() == true;

    public void DeleteMyAccount() => lorvaneHelpshift.ShowSingleFAQ(Config?.GetHelpshiftFAQAccountDeletionIDforAndroid ?? "");

    public void OpenForcedUpgradeHelpPage() => WebPages.Open(Config?.GetHelpshiftLinkForceUpgradeHelpButton);
}
