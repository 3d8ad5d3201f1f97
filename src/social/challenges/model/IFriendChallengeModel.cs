/// <summary>A relay that two friends play: they take turns at tasks against a clock.</summary>
public interface IFriendChallengeModel
{
    void UpdateChallengeFromServer(FriendChallengeServerModel serverModel, IFriendCenterRelay_CfgDB_Wrapper config);

    string? GetChallengeId();

    string GetCreatorTuid();

    string GetFriendTuid();

    string GetOtherPlayerTuid(string? myId);

    TimeSpan GetRemainingTime();

    IFriendChallengeStreakModel? GetCurrentStreakModel();

    IFriendChallengeStreakModel? GetPreviousStreakModel();

    int GetStreakCount();

    int GetModelVersion();

    IFriendChallengeTaskModel? GetCurrentTask();

    FriendChallengeStatus GetStatus();

    bool IsCompleted();

    /// <summary>Also once the time is up and the server hasn't said so yet.</summary>
    bool IsExpired();

    bool IsRejected();

    bool IsRejectDismissed();

    bool IsExpiredDismissed();

    bool IsCompleteDismissed();

    bool CanBeAccepted(string requestingPlayerId);

    bool CanBeRejected(string requestingPlayerId);

    bool CanBeCancelled(string requestingPlayerId);

    bool CanBeRejectDismissed(string requestingPlayerId);

    bool CanBeExpiredDismissed(string requestingPlayerId);

    bool CanBeCompleteDismissed(string requestingPlayerId);

    void Accept(string requestingPlayerId);

    void Reject(string requestingPlayerId);

    void Cancel(string requestingPlayerId);

    void RejectDismissed(string requestingPlayerId);

    void ExpiredDismissed(string requestingPlayerId);

    void CompleteDismissed(string requestingPlayerId);

    /// <summary>Takes a change back that the server refused.</summary>
    void ForceStatus(FriendChallengeStatus status);

    bool CanClaimReward(string playerId);

    void ClaimReward(string playerId);

    void ClaimRewardRollBack(string playerId);

    bool WasRewarded(string playerId);

    bool WasRewardDisplayed(string playerId);

    void RewardDisplayed(string playerId);

    void RewardDisplayedRollback(string playerId);

    /// <summary>The one whose reward is open: since version 2 the streak before the present one.</summary>
    IFriendChallengeStreakModel? StreakModelUsedInRewarding();

    /// <summary>False for a relay that this program is too old for.</summary>
    bool SupportedVersion();
}

public interface IFriendChallengeModelForServer
{
    long GetRequestedTimeTicks();

    long GetEndTimeTicks();
}
