/// <summary>The advice to change the club, from its first word to the new club.</summary>
[GameService]
public interface IClubRecommendationFlow
{
    void ClubChangeWasRecommended();

    bool InNewClubMode();

    void NewPerkCelebrationWillShowInInbox(string perkEventId);

    void WipeAllState();
}

/// <summary>How often the player hears that advice.</summary>
[GameService]
public interface IInboxClubRecommendationCoolDown
{
    void ClearRecommendationToPendingInviteOrDismiss();

    bool InCoolDown();

    bool IsNewPerkCelebration(string perkEventId);

    bool IsRecommendationPendingInviteOrDismiss();

    void SetRecommendationToPendingInviteOrDismiss();
}

[GameService]
public interface IClubRecommendationAnalytics
{
    void InboxItemDiscovery(string action, string value1, string value2);

    void InboxItemInviteOldClubMates(string action, string value1, string value2);

    void PlayerQualifies();
}
