/// <summary>
/// Tells which privacy and upgrade paths go through customer support, and opens those pages.
/// </summary>
public interface IHelpshiftPrivacyService
{
    bool ShouldUseHelpshiftLinkForForcedUpgrade();

    bool ShouldUseHelpshiftFAQForAccountDeletion();

    bool ShouldRemovePrivacySettingsForGDPR();

    bool ShouldRemovePrivacyOptionForCCPA();

    void DeleteMyAccount();

    void OpenForcedUpgradeHelpPage();
}
