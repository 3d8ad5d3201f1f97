/// <summary>The forms of the web: feedback, consent, deletion.</summary>
public interface IPlayerServices
{
    void ShowFeedback(string sourceId, Dictionary<string, string>? customParams = null);

    void ShowFeedbackWithoutFAQ(string sourceId, Dictionary<string, string>? customParams = null);

    void WithdrawGDPRConsent();

    /// <summary>
    /// One call carries either choice in its flag.
    /// </summary>
    void WithdrawCCPAConsent(bool doNotSell);

    /// <summary>
    /// Its namesake in IHelpshiftPrivacyService opens a single support FAQ instead.
    /// </summary>
    void DeleteMyAccount();

    bool DeleteMyAccountEnabled();
}
