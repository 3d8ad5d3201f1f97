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

        /// <summary>Without a form on the web the game does it itself.</summary>
        public void WithdrawGDPRConsent()
        {
            if (gdprWithdrawURL.Length == 0)
                Services.Of<IPrivacySettingsViewController>().Show();
            else
                LorvaneWufooFeedback.WithdrawGDPRConsent();
        }

        /// <inheritdoc cref="WithdrawGDPRConsent"/>
        public void WithdrawCCPAConsent(bool doNotSell)
        {
            if (!doNotSell || ccpaWithdrawURL.Length > 0)
            {
                LorvaneWufooFeedback.WithdrawCCPAConsent(doNotSell);
                return;
            }
            PrivacySettingsView.Decide(false);
            Services.Of<IGenericDialogManager>().Alert("privacy_title", "privacy_not_sold");
        }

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
