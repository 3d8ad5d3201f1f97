/// <summary>How often the player hears the advice to change the club.</summary>
public interface IInboxClubRecommendationCoolDown
{
    void ClearRecommendationToPendingInviteOrDismiss();

    bool InCoolDown();

    bool IsNewPerkCelebration(string perkEventId);

    bool IsRecommendationPendingInviteOrDismiss();

    void SetRecommendationToPendingInviteOrDismiss();

    void DismissRecommendationMessage(bool flush);

    void ChangeToNewPerkEvent(string perkEventId);

    int CoolDownDaysRemaining();
}
