/// <summary>One round of a relay: a few tasks, and a reward for both when all are done.</summary>
public interface IFriendChallengeStreakModel
{
    string GetStreakInstanceId();

    string GetStreakId();

    List<IFriendChallengeTaskModel>? GetTasks();

    Streak_Type GetStreakType();

    string GetRewardID();

    Dictionary<string, bool>? GetIsRewarded();

    Dictionary<string, bool>? GetIsRewardDisplayed();

    int GetStreakCount();

    bool IsRewarded(string playerId);

    bool AreAllTasksCompleted();

    void ClaimReward(string playerId);

    void ClaimRewardRollBack(string playerId);

    bool WasRewardDisplayed(string playerId);

    void RewardDisplayed(string playerId);

    void RewardDisplayedRollback(string playerId);

    /// <summary>The first that isn't done.</summary>
    IFriendChallengeTaskModel? GetOngoingTask();

    TimeSpan MinutesAddedOnStreakCompletion();

    TimeSpan BonusMinutesFromWins();

    int BonusMinutesPerWin { get; }

    /// <summary>By so much the relay's time grows once the round is done.</summary>
    TimeSpan PendingBonusTime();

    bool HasBonusTimeForWins();

    bool BonusTimeCapped();

    IFriendChallengeModel? GetParentChallenge();
}

/// <inheritdoc/>
public sealed class FriendChallengeStreakModel : IFriendChallengeStreakModel
{
    private readonly string streakInstanceId = "";
    private readonly string streakId = "";
    private readonly Streak_Type streakType;
    private readonly int streakSequence;
    private readonly string rewardId = "";
    private readonly List<IFriendChallengeTaskModel>? tasks;
    private readonly int minutesAddedOnStreakCompletion;
    private readonly bool bonusTimeCapped;
    private readonly IFriendChallengeModel? parentChallenge;
    private Dictionary<string, bool>? isRewarded;
    private Dictionary<string, bool>? isRewardDisplayed;

    /// <summary>Without a model of the server the round stays empty.</summary>
    public FriendChallengeStreakModel(FriendChallengeServerStreakModel? serverModel, IFriendChallengeModel parentChallenge, IFriendCenterRelay_CfgDB_Wrapper config)
    {
        if (serverModel == null)
            return;
        try
        {
            (streakInstanceId, streakId, rewardId) = (serverModel.streakInstanceId ?? "", serverModel.streakId ?? "", serverModel.rewardId ?? "");
            streakType = Enum.Parse<Streak_Type>(serverModel.streakType ?? "");
            streakSequence = serverModel.streakSequence;
            (isRewarded, isRewardDisplayed) = (serverModel.isRewarded, serverModel.isRewardDisplayed);
            this.parentChallenge = parentChallenge;
            tasks = [.. (serverModel.tasks ?? []).Select(task => new FriendChallengeTaskModel(task, parentChallenge, this, config))];
            minutesAddedOnStreakCompletion = config.MinutesAddedOnStreakCompletion(streakId);
            BonusMinutesPerWin = config.NumberOfBonusMinutesPerWin(streakId);
            bonusTimeCapped = serverModel.bonusTimeCapped;
        }
        catch (Exception exception)
        {
            HOKU.Error("SetModelFromServerModel", HOKU.Topic.FRIEND_CHALLENGE, exception);
            throw;
        }
    }

    public int BonusMinutesPerWin { get; }

    public string GetStreakInstanceId() => streakInstanceId;

    public string GetStreakId() => streakId;

    public List<IFriendChallengeTaskModel>? GetTasks() => tasks;

    public Streak_Type GetStreakType() => streakType;

    public string GetRewardID() => rewardId;

    public Dictionary<string, bool>? GetIsRewarded() => isRewarded;

    public Dictionary<string, bool>? GetIsRewardDisplayed() => isRewardDisplayed;

    public int GetStreakCount() => streakSequence;

    public bool IsRewarded(string playerId) => isRewarded?.GetValueOrDefault(playerId) == true;

    public bool AreAllTasksCompleted() => tasks is { Count: > 0 } && tasks.TrueForAll(static task => task.IsComplete());

    public void ClaimReward(string playerId)
    {
        if (AreAllTasksCompleted())
            Mark(ref isRewarded, playerId, true);
        else
            HOKU.Error("FriendChallengeStreakModel cannot claim reward for streak instance and tuid", HOKU.Topic.FRIEND_CHALLENGE, streakInstanceId, playerId);
    }

    public void ClaimRewardRollBack(string playerId) => Mark(ref isRewarded, playerId, false);

    public bool WasRewardDisplayed(string playerId) => isRewardDisplayed?.GetValueOrDefault(playerId) == true;

    public void RewardDisplayed(string playerId) => Mark(ref isRewardDisplayed, playerId, true);

    public void RewardDisplayedRollback(string playerId) => Mark(ref isRewardDisplayed, playerId, false);

    public IFriendChallengeTaskModel? GetOngoingTask() => tasks?.Find(static task => !task.IsComplete());

    public TimeSpan MinutesAddedOnStreakCompletion() => TimeSpan.FromMinutes(minutesAddedOnStreakCompletion);

    public TimeSpan BonusMinutesFromWins() => TimeSpan.FromMinutes((tasks?.Sum(static task => task.GetWins()) ?? 0) * BonusMinutesPerWin);

    public TimeSpan PendingBonusTime() => MinutesAddedOnStreakCompletion() + BonusMinutesFromWins();

    public bool HasBonusTimeForWins() => BonusMinutesPerWin > 0;

    public bool BonusTimeCapped() => bonusTimeCapped;

    public IFriendChallengeModel? GetParentChallenge() => parentChallenge;

    private static void Mark(ref Dictionary<string, bool>? marks, string playerId, bool value) => (marks ??= [])[playerId] = value;
}
