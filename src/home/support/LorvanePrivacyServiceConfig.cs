public interface ILorvanePrivacyServiceConfig
{
    bool ShouldUseHelpshiftFAQForAccountDeletion();

    bool ShouldUseHelpshiftLinkForForcedUpgrade();

    bool ShouldRemovePrivacySettingsForGDPR();

    bool ShouldRemovePrivacyOptionForCCPA();

    string GetHelpshiftFAQAccountDeletionIDforAndroid { get; }

    string GetHelpshiftFAQAccountDeletionIDforIOS { get; }

    string GetHelpshiftLinkForceUpgradeHelpButton { get; }
}

public class LorvanePrivacyServiceConfig : DataAsset, ILorvanePrivacyServiceConfig
{
    public bool useHelpshiftFAQForAccoutDeletion;
    public bool useHelpshiftLinkForForcedUpgrade;
    public bool shouldRemovePrivacySettingsForGDPR;
    public bool shouldRemovePrivacyOptionForCCPA;
    public string helpshiftFAQIDForAndroidAccountDeletion = "";
    public string helpshiftFAQIDForIOSAccountDeletion = "";
    public string forceUpgradeHelpButtonLink = "";

    public static LorvanePrivacyServiceConfig? Inst => LorvaneGlobals.Inst?.privacyServiceConfig;

    public string GetHelpshiftFAQAccountDeletionIDforAndroid => helpshiftFAQIDForAndroidAccountDeletion;

    public string GetHelpshiftFAQAccountDeletionIDforIOS => helpshiftFAQIDForIOSAccountDeletion;

    public string GetHelpshiftLinkForceUpgradeHelpButton => forceUpgradeHelpButtonLink;

    public bool ShouldUseHelpshiftFAQForAccountDeletion() => useHelpshiftFAQForAccoutDeletion;

    public bool ShouldUseHelpshiftLinkForForcedUpgrade() => useHelpshiftLinkForForcedUpgrade;

    public bool ShouldRemovePrivacySettingsForGDPR() => shouldRemovePrivacySettingsForGDPR;

    public bool ShouldRemovePrivacyOptionForCCPA() => shouldRemovePrivacyOptionForCCPA;
}
