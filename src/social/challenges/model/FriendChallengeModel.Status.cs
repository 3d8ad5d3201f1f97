using static FriendChallengeStatus;

public partial class FriendChallengeModel
{
    public FriendChallengeStatus GetStatus() => friendChallengeStatus;

    public bool IsCompleted() => friendChallengeStatus == COMPLETED;

    public bool IsExpired() => friendChallengeStatus == EXPIRED || LocalTimerExpired();

    public bool IsRejected() => friendChallengeStatus == REJECTED;

    public bool IsRejectDismissed() => friendChallengeStatus == REJECT_DISMISSED;

    public bool IsExpiredDismissed() => friendChallengeStatus == EXPIRE_DISMISSED;

    public bool IsCompleteDismissed() => friendChallengeStatus == COMPLETE_DISMISSED;

    public bool LocalTimerExpired() => endTimeInTicks < Now;

    public bool PlayerIsCreator(string playerId) => playerId == creatorTuid;

    public bool CanBeAccepted(string requestingPlayerId) => friendChallengeStatus == PENDING && !PlayerIsCreator(requestingPlayerId);

    public bool CanBeRejected(string requestingPlayerId) => CanBeAccepted(requestingPlayerId);

    public bool CanBeCancelled(string requestingPlayerId) => friendChallengeStatus == PENDING && PlayerIsCreator(requestingPlayerId);

    public bool CanBeRejectDismissed(string requestingPlayerId) => friendChallengeStatus == REJECTED && PlayerIsCreator(requestingPlayerId);

    public bool CanBeExpiredDismissed(string requestingPlayerId) => friendChallengeStatus == EXPIRED;

    public bool CanBeCompleteDismissed(string requestingPlayerId) => friendChallengeStatus == COMPLETED;

    public void Accept(string requestingPlayerId) => Change(CanBeAccepted(requestingPlayerId), ACCEPTED, "Accepted", requestingPlayerId);

    public void Reject(string requestingPlayerId) => Change(CanBeRejected(requestingPlayerId), REJECTED, "Rejected", requestingPlayerId);

    public void Cancel(string requestingPlayerId) => Change(CanBeCancelled(requestingPlayerId), CANCELED, "cancelled", requestingPlayerId);

    public void RejectDismissed(string requestingPlayerId) =>
        Change(CanBeRejectDismissed(requestingPlayerId), REJECT_DISMISSED, "reject dismissed", requestingPlayerId);

    public void ExpiredDismissed(string requestingPlayerId) =>
        Change(CanBeExpiredDismissed(requestingPlayerId), EXPIRE_DISMISSED, "expired dismissed", requestingPlayerId);

    public void CompleteDismissed(string requestingPlayerId) =>
        Change(CanBeCompleteDismissed(requestingPlayerId), COMPLETE_DISMISSED, "complete dismissed", requestingPlayerId);

    public void ForceStatus(FriendChallengeStatus status) => friendChallengeStatus = status;

    private void Change(bool isAllowed, FriendChallengeStatus status, string name, string requestingPlayerId)
    {
        if (isAllowed)
            friendChallengeStatus = status;
        else
            HOKU.Error($"FriendChallengeModel cannot be placed in {name} state by tuid", HOKU.Topic.FRIEND_CHALLENGE, requestingPlayerId);
    }
}
