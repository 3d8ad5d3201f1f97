using LorvaneGame.CCPA;
using LorvaneGame.GDPR;

/// <summary>Posts the consents that the server has not confirmed. Until that is built they stay pending, which loses nothing.</summary>
[NotBuilt]
public static class PendingConsents
{
    public static void ProcessPendingCCPAConsent(this CCPAPlayerData data, Action save)
    {
    }

    public static void ProcessPendingGDPRConsent(this GDPRPlayerData data, Action save)
    {
    }
}
