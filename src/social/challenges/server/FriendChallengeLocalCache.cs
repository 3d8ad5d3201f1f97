/// <summary>
/// What the game knows of the player's relays, and the only place that asks the server about them. Each answer lists all relays, so only
/// that to the latest request counts.
/// </summary>
public interface IFriendChallengeLocalCache
{
    /// <summary>
    /// Raised after an answer has been merged and before that request's own callback runs. A failed
    /// or outdated answer doesn't raise it.
    /// </summary>
    event Action? OnChallengesUpdated;

    List<IFriendChallengeModel> GetChallenges();

    void CreateChallenge(string creatorTuid, string friendTuid, Action<bool, string>? callback);

    void StatusUpdate(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback);

    void AddProgress(IFriendChallengeModel challenge, IFriendChallengeTaskModel task, int delta, bool wonGame, string requestingTuid, Action<bool, string>? callback);

    void ClaimReward(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback);

    void RewardDisplayed(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback);

    List<IRewardItem> GetRewardItemsToDisplay();

    void ClearRewardItemsToDisplay();

    void SyncChallengesFromServer(Action<bool, string>? callback);

    bool SyncingToServer();
}

public sealed partial class FriendChallengeLocalCache : IFriendChallengeLocalCache
{
    private const string OldKey = "fcc-challenges-cache";
    /// <summary>
    /// Past this the numbering starts again at 1, so it doesn't overflow.
    /// </summary>
    private const int LastSyncNumber = int.MaxValue - 2;

    private readonly IFriendChallengeNetworkService network;
    private readonly ILorvaneAnalyticsV2Service analytics;
    private readonly IPlayerDataService playerData;
    private readonly IFriendCenterRelay_CfgDB_Wrapper config;
    private readonly IFriendCenterProfilesService profiles;
    /// <summary>
    /// Progress that the server may not have heard of. It is saved before each send and cleared
    /// while merging an answer.
    /// </summary>
    private readonly IFriendChallengePendingProgressService pendingProgress;
    private readonly FriendChallenges friendChallenges = new();
    private List<IRewardItem> rewardItemsToDisplay = [];
    /// <summary>
    /// True from the start of a request until the latest one is answered or sending throws.
    /// </summary>
    private bool syncingToServer;
    /// <summary>
    /// The number of the latest request; handlers compare their own with it.
    /// </summary>
    private int syncNumber;

    public FriendChallengeLocalCache(IFriendChallengeNetworkService network, IOwnPrefsService playerPrefs, ILorvaneAnalyticsV2Service analytics,
        IPlayerDataService playerData, IFriendCenterRelay_CfgDB_Wrapper config, IFriendCenterProfilesService profiles,
        IFriendChallengePendingProgressService pendingProgress)
    {
        (this.network, this.analytics, this.playerData) = (network, analytics, playerData);
        (this.config, this.profiles, this.pendingProgress) = (config, profiles, pendingProgress);
        // Nothing here reads or writes this key any more; what is stored under it is removed.
        if (playerPrefs.HasKey(OldKey))
            playerPrefs.DeleteKey(OldKey);
    }

    public event Action? OnChallengesUpdated;

    public List<IFriendChallengeModel> GetChallenges() => friendChallenges.GetChallenges();

    public List<IRewardItem> GetRewardItemsToDisplay() => rewardItemsToDisplay;

    /// <summary>
    /// Puts a new list in place and doesn't empty the old one, so a caller still working through it
    /// isn't disturbed.
    /// </summary>
    public void ClearRewardItemsToDisplay() => rewardItemsToDisplay = [];

    public bool SyncingToServer() => syncingToServer;

    /// <summary>
    /// Only the failure is reported here. The last argument makes Merge report the success, as the
    /// new relay's id is known only from the answer.
    /// </summary>
    public void CreateChallenge(string creatorTuid, string friendTuid, Action<bool, string>? callback) => Send("SendCreateChallengeToServer", (success, error) =>
    {
        if (!success)
            Tell("request_challenge_error", null, error);
        callback?.Invoke(success, error);
    }, handler => network.CreateChallenge(new FriendChallengeModel(creatorTuid, friendTuid, config.ClientVersion()), handler), true);

    public void StatusUpdate(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback) =>
        Send("SendStatusUpdateToServer", callback, handler => network.SendStatusChange(challenge, requestingTuid, handler));

    public void AddProgress(IFriendChallengeModel challenge, IFriendChallengeTaskModel task, int delta, bool wonGame, string requestingTuid,
        Action<bool, string>? callback)
    {
        // Counted here first, so the game shows it without waiting for the server. The task's
        // totals are sent, not the delta, so a repeated send carries the same numbers.
        task.AddProgress(delta);
        if (wonGame)
            task.IncreaseGamesWon();
        // An expired relay takes no more progress: nothing is sent, what was pending is dropped,
        // and the caller hears success at once.
        if (challenge.IsExpired())
        {
            pendingProgress.Delete(task.GetTaskInstanceId());
            callback?.Invoke(true, "");
            return;
        }
        SendProgress(challenge.GetChallengeId() ?? "", task.GetTaskInstanceId(), task.GetProgress(), task.GetWins(), requestingTuid, callback);
    }

    public void ClaimReward(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback) =>
        SendAboutReward("SendClaimRewardToServer", "collect_reward", challenge, callback, handler => network.ClaimReward(challenge, requestingTuid, handler));

    public void RewardDisplayed(IFriendChallengeModel challenge, string requestingTuid, Action<bool, string>? callback) =>
        SendAboutReward("SendRewardDisplayedToServer", "reward_displayed", challenge, callback, handler => network.RewardDisplayed(challenge, requestingTuid, handler));

    /// <summary>What the server hasn't heard of goes first, one task at a time; that answer lists the relays too.</summary>
    public void SyncChallengesFromServer(Action<bool, string>? callback)
    {
        // The request under way lists all relays too, so no second one is sent. The callback hears
        // success at once, before that answer has come.
        if (syncingToServer)
            callback?.Invoke(true, "");
        else if (pendingProgress.TasksWithPendingProgress() is [var first, ..])
            SendProgress(first.challengeId, first.taskInstanceId, first.progress, first.wonGames, playerData.UserId ?? "", callback);
        else
            Send(nameof(SyncChallengesFromServer), callback, network.GetChallenges);
    }

    private void SendProgress(string challengeId, string taskInstanceId, int progress, int wins, string requestingTuid, Action<bool, string>? callback) =>
        Send("SendProgressToServer", callback, handler =>
        {
            // Saved before it is sent, so a request that fails leaves it for a later sync.
            // ForgetPendingProgress removes it after an answer shows that it is no longer pending.
            pendingProgress.Save(challengeId, taskInstanceId, progress, wins);
            network.SendProgress(challengeId, taskInstanceId, progress, wins, requestingTuid, handler);
        });

    /// <summary>A reward that was granted before is still to be shown.</summary>
    private void SendAboutReward(string name, string analyticsName, IFriendChallengeModel challenge, Action<bool, string>? callback, Action<FriendChallengeHandler> send) =>
        Send(name, (success, error) =>
        {
            var isClaim = analyticsName == "collect_reward";
            // The server refuses a second claim with this error. For the player it counts as a
            // success, so that the reward can still be shown.
            var isKnown = isClaim && error == FriendChallengeStatusChangeReponse.ERROR_ALREADY_REWARDED;
            // The && binds first. A success with an error text, such as (true, "null model"),
            // becomes a failure, while (false, ERROR_ALREADY_REWARDED) becomes a success.
            success = success && error == "" || isKnown;
            Tell(analyticsName + (isKnown ? "_redisplay" : success ? "_success" : "_error"), challenge.GetChallengeId(), error,
                challenge.GetCurrentStreakModel()?.GetStreakInstanceId() ?? "");
            // The caller gets an empty error with a success, also where the server said that the
            // reward was given before.
            callback?.Invoke(success, success ? "" : error);
        }, send);

    /// <summary>
    /// All requests pass through here, so the busy flag, the numbering and the handling of
    /// exceptions are the same for each. An exception while sending reaches the callback as the
    /// error "exception".
    /// </summary>
    private void Send(string name, Action<bool, string>? callback, Action<FriendChallengeHandler> send, bool reportsAdditions = false)
    {
        var isAnswered = false;
        // Set before sending, because a handler called within send clears it again.
        syncingToServer = true;
        try
        {
            send(HandlerFor(Answer, reportsAdditions));
        }
        catch (Exception exception)
        {
            HOKU.Error(name, HOKU.Topic.FRIEND_CHALLENGE, exception);
            syncingToServer = false;
            Answer(false, "exception");
        }

        void Answer(bool success, string error)
        {
            // If send calls its handler and then throws, or a handler still comes after an
            // exception, the callback runs only for the first.
            if (isAnswered)
                return;
            isAnswered = true;
            callback?.Invoke(success, error);
        }
    }

    private FriendChallengeHandler HandlerFor(Action<bool, string> answer, bool reportsAdditions)
    {
        // Each handler keeps the number it was made with. If requests 8 and 9 are both out, only
        // the answer to 9 counts, whichever comes first.
        var number = syncNumber = syncNumber >= LastSyncNumber ? 1 : syncNumber + 1;
        return (response, model) =>
        {
            // An older answer is dropped whole: no merge, no event and no callback. The busy flag
            // stays set for the newer request.
            if (number != syncNumber)
                return;
            syncingToServer = false;
            // Asks only about the network. An answer in which the server reports an error is still
            // merged.
            if (response.networkResult == FriendChallengeNetworkService.Result.SUCCESS)
            {
                Merge(model, reportsAdditions);
                // After the merge, so the friend of a new relay is included, and before the event,
                // so listeners come later than the profile service.
                profiles.SetRelayTuids(GetChallenges().ConvertAll(challenge => challenge.GetOtherPlayerTuid(playerData.UserId)));
                OnChallengesUpdated?.Invoke();
            }
            // Success looks only at response.error, so it can come with a text: an empty error
            // with a null model gives (true, "null model"). A caller that needs a clean result has
            // to check both.
            answer(response is { networkResult: FriendChallengeNetworkService.Result.SUCCESS, error: "" },
                response.error != "" ? response.error : model == null ? "null model" : model.error ?? "");
        };
    }

    /// <summary>
    /// With a streak, the streak takes the fourth place and the error moves to the last. Without
    /// one, the error stands fourth and the last is empty.
    /// </summary>
    private void Tell(string what, string? challengeId, string error = "", string? streak = null) =>
        analytics.SendUIEvent("fc_challenges_client", what, challengeId, streak ?? error, streak == null ? "" : error);
}
