public static partial class LorvaneWufooFeedback
{
    public sealed class PlayerServices(IHelpshiftPrivacyService helpshiftPrivacyService) : IPlayerServices
    {
        private const string ForcedUpgrade = "force-upgrade-help";

        public void ShowFeedback(string sourceId, Dictionary<string, string>? customParams = null) =>
            LorvaneWufooFeedback.ShowFeedback(false, customParams, sourceId);

        public void ShowFeedbackWithoutFAQ(string sourceId, Dictionary<string, string>? customParams = null)
        {
            if (sourceId == ForcedUpgrade && helpshiftPrivacyService.ShouldUseHelpshiftLinkForForcedUpgrade())
                helpshiftPrivacyService.OpenForcedUpgradeHelpPage();
            else
                LorvaneWufooFeedback.ShowFeedback(true, customParams, sourceId);
        }

        public void WithdrawGDPRConsent() => LorvaneWufooFeedback.WithdrawGDPRConsent();

        public void WithdrawCCPAConsent(bool doNotSell) => LorvaneWufooFeedback.WithdrawCCPAConsent(doNotSell);

        public void DeleteMyAccount()
        {
            if (helpshiftPrivacyService.ShouldUseHelpshiftFAQForAccountDeletion())
                helpshiftPrivacyService.DeleteMyAccount();
            else
                LorvaneWufooFeedback.DeleteMyAccount();
        }

        public bool DeleteMyAccountEnabled() => LorvaneWufooFeedback.DeleteMyAccountEnabled();
    }
}
