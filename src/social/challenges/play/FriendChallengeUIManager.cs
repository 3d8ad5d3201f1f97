public enum CanRequestChallengeState
{
    Available = 0,
    NotInExeriment = 1,
    AlreadyInRelay = 2,
    NoRelaySlotsAvailable = 3,
    MustUpgradeToStartOrAccept = 4,
}

/// <summary>Everything that screens and games do with relays goes through here. Changes show at once and are taken back if the server refuses.</summary>
public interface IFriendChallengeUIManager
{
    bool IsUIUpdateV1();

    /// <summary>All known ones, whatever their status.</summary>
    List<IFriendChallengeModel> GetActiveChallenges();

    void CreateChallenge(string friendTuid, Action<bool, string>? callback);

    CanRequestChallengeState CanRequestANewChallenge(string friendTuid);

    bool CanRequestNewChallenges();

    bool CanAcceptChallenges();

    int NumberOfChallengeSlots();

    int MaxDurationInMins(string streakId);

    void AcceptChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void RejectChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void CancelChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void RejectDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void ExpiredDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void CompleteDismissedChallenge(IFriendChallengeModel challenge, Action<FriendChallengeStatusChangeReponse>? callback);

    void AddProgressAndSendToServer(IFriendChallengeTaskModel task, int delta, bool wonGame, Action<bool, string>? callback);

    bool ProgressBeingSaved();

    void ClaimReward(IFriendChallengeModel challenge, Action<bool, string>? callback);

    List<IRewardItem> GetRewardItemsToDisplay();

    void ClearRewardItemsToDisplay();

    bool CanClaimReward(IFriendChallengeModel? challenge);

    bool RewardWasClaimedButWasNotDisplayed(IFriendChallengeModel? challenge);

    void RewardDisplayed(IFriendChallengeModel challenge, Action<bool, string>? callback);

    /// <summary>The last round as long as its reward is open, else the present one.</summary>
    IFriendChallengeStreakModel? GetStreakModelForView(IFriendChallengeModel challenge);

    FriendChallengeUIManager.UIStatus GetUIStatus(IFriendChallengeModel? challenge);

    /// <summary>-1 where wins bring no time.</summary>
    int GetWinCountForUI(IFriendChallengeTaskModel task);

    bool MyTurn(IFriendChallengeModel? challenge);

    void Play(IFriendChallengeTaskModel? task);

    bool CanPlayNextLevel();

    void SyncChallengesFromServer(Action<bool, string>? callback);

    string MyTuid();
}

public sealed partial class FriendChallengeUIManager(IFriendChallengeLocalCache cache, IPlayerDataService playerData, IFriendChallengeCurrentChallenge currentChallenge,
    IFriendChallengeLevelLoader levelLoader, ILorvaneAnalyticsV2Service analytics, IStoreInventory inventory, IPlayerNetwork playerNetwork,
    IFriendCenterProfilesService profiles, IFriendCenterRelay_CfgDB_Wrapper config) : IFriendChallengeUIManager
{
    private string myTuidCached = "";
    private bool progressBeingSaved;

    public bool IsUIUpdateV1() => config.IsUIUpdateV1();

    public List<IFriendChallengeModel> GetActiveChallenges() => cache.GetChallenges();

    public bool CanRequestNewChallenges() => !config.MustUpgradeToStartOrAcceptChallenges();

    public bool CanAcceptChallenges() => CanRequestNewChallenges();

    public int NumberOfChallengeSlots() => config.NumberOfChallengeSlots();

    public int MaxDurationInMins(string streakId) => config.MaxDurationInMins(streakId);

    /// <summary>Where another request went out meanwhile, nobody hears the answer.</summary>
    public bool ProgressBeingSaved() => progressBeingSaved && cache.SyncingToServer();

    public List<IRewardItem> GetRewardItemsToDisplay() => cache.GetRewardItemsToDisplay();

    public void ClearRewardItemsToDisplay() => cache.ClearRewardItemsToDisplay();

    public void SyncChallengesFromServer(Action<bool, string>? callback) => cache.SyncChallengesFromServer(callback);

    public int GetWinCountForUI(IFriendChallengeTaskModel task) => task.GetParentSreakModel()?.HasBonusTimeForWins() == true ? task.GetWins() : -1;

    public bool MyTurn(IFriendChallengeModel? challenge) => challenge?.GetCurrentTask()?.GetPlayerId() is { Length: > 0 } player && player == MyTuid();

    public bool CanPlayNextLevel() => currentChallenge.CurrentTask is { } task && !task.IsComplete() && task.GetParentChallenge()?.IsExpired() == false;

    public IFriendChallengeStreakModel? GetStreakModelForView(IFriendChallengeModel challenge) =>
        challenge.GetModelVersion() > 1 && (CanClaimReward(challenge) || RewardWasClaimedButWasNotDisplayed(challenge))
            ? challenge.GetPreviousStreakModel() : challenge.GetCurrentStreakModel();

    public string MyTuid()
    {
        if (myTuidCached == "")
            myTuidCached = playerData.UserId ?? "";
        if (myTuidCached == "")
            HOKU.Error("FriendChallengeUIManager unable to obtain current player tuid", HOKU.Topic.FRIEND_CHALLENGE);
        return myTuidCached;
    }

    public void Play(IFriendChallengeTaskModel? task)
    {
        if (task == null)
            HOKU.Error("Play callled for task but task was null, noop", HOKU.Topic.FRIEND_CHALLENGE);
        else if (task.GetPlayerId() == MyTuid())
            levelLoader.Play(task);
        else
            HOKU.Error("Play callled for task, but it's not this players turn", HOKU.Topic.FRIEND_CHALLENGE, task.GetTaskInstanceId());
    }

    public void AddProgressAndSendToServer(IFriendChallengeTaskModel task, int delta, bool wonGame, Action<bool, string>? callback)
    {
        progressBeingSaved = true;
        try
        {
            cache.AddProgress(task.GetParentChallenge()!, task, delta, wonGame, MyTuid(), (success, error) =>
            {
                progressBeingSaved = false;
                callback?.Invoke(success, error);
            });
            TellProgress(task, delta);
        }
        catch (Exception exception)
        {
            HOKU.Error(nameof(AddProgressAndSendToServer), HOKU.Topic.FRIEND_CHALLENGE, exception);
            progressBeingSaved = false;
        }
    }

    public UIStatus GetUIStatus(IFriendChallengeModel? challenge)
    {
        if (challenge == null)
            return UIStatus.EMPTY;
        var status = challenge.GetStatus();
        if (CanClaimReward(challenge) || RewardWasClaimedButWasNotDisplayed(challenge))
            return status == FriendChallengeStatus.EXPIRED ? UIStatus.COMPLETE_EXPIRED : UIStatus.COMPLETE;
        return status switch
        {
            FriendChallengeStatus.PENDING => challenge.GetCreatorTuid() == playerData.UserId ? UIStatus.PENDING_RESPONSE
                : challenge.GetFriendTuid() == playerData.UserId ? UIStatus.PENDING_ACCEPTION : UIStatus.NONE,
            FriendChallengeStatus.ACCEPTED => challenge.IsExpired() ? UIStatus.PENDING_SERVER_RESULT : UIStatus.IN_PROGRESS,
            FriendChallengeStatus.REJECTED => UIStatus.REJECTED,
            FriendChallengeStatus.CANCELED => UIStatus.CANCELED,
            FriendChallengeStatus.COMPLETED => UIStatus.COMPLETE,
            FriendChallengeStatus.EXPIRED => UIStatus.EXPIRED,
            FriendChallengeStatus.REJECT_DISMISSED => UIStatus.REJECT_DISMISS,
            _ => UIStatus.NONE,
        };
    }

    /// <summary>What the place of a relay in the list shows.</summary>
    public enum UIStatus
    {
        NONE = 0,
        EMPTY = 1,
        PENDING_RESPONSE = 2,
        PENDING_ACCEPTION = 3,
        IN_PROGRESS = 4,
        CANCELED = 5,
        EXPIRED = 6,
        COMPLETE = 7,
        COMPLETE_EXPIRED = 8,
        PENDING_SERVER_RESULT = 9,
        REJECT_DISMISS = 10,
        REJECTED = 11,
    }
}
