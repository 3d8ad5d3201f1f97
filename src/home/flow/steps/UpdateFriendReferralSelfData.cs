namespace HomeScreenFlow.Steps;

/// <summary>Asks for the player's own referrals, once in each ten minutes since the program started. Missed ones are caught up.</summary>
public class UpdateFriendReferralSelfData(IFriendReferralManager _friendReferralManager)
{
    private const float secondsBetweenChecks = 600;

    private float nextUpdateTime;

    public virtual void UpdateSelfData()
    {
        if (Clock.RealTime <= nextUpdateTime)
            return;
        nextUpdateTime += secondsBetweenChecks;
        _friendReferralManager.UpdateSelfData(static () => InboxManager.Inst.Refresh());
    }
}
