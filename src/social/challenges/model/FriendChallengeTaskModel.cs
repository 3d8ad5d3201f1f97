/// <summary>One player's turn: so many cards, coins or games.</summary>
public interface IFriendChallengeTaskModel
{
    int GetNumPlayers();

    string GetTaskInstanceId();

    string GetTaskId();

    Task_Type GetTaskType();

    Task_Sub_Type GetTaskSubtype();

    int GetGoal();

    int GetGoalOrder();

    int GetWins();

    string GetPlayerId();

    bool IsComplete();

    string GetTitleText();

    /// <summary>With what the server hasn't heard of yet.</summary>
    int GetProgress();

    void AddProgress(int delta);

    void IncreaseGamesWon();

    bool HasPendingProgress();

    void ForceClearPendingProgress();

    IFriendChallengeModel? GetParentChallenge();

    IFriendChallengeStreakModel? GetParentSreakModel();
}

/// <inheritdoc/>
public sealed class FriendChallengeTaskModel : IFriendChallengeTaskModel
{
    private const int FirstVersionWithWins = 2;

    private readonly FriendChallengeServerTaskModel task;
    private readonly Task_Type taskType;
    private readonly Task_Sub_Type taskSubtype;
    private readonly string taskInstructionTextId;
    private readonly IFriendChallengeModel parentChallenge;
    private readonly IFriendChallengeStreakModel parentStreak;
    private int wins;
    private int progressPending;

    public FriendChallengeTaskModel(FriendChallengeServerTaskModel serverModel, IFriendChallengeModel parentChallenge, IFriendChallengeStreakModel parentStreak,
        IFriendCenterRelay_CfgDB_Wrapper config)
    {
        try
        {
            (task, this.parentChallenge, this.parentStreak) = (serverModel, parentChallenge, parentStreak);
            taskType = Enum.Parse<Task_Type>(serverModel.taskType ?? "");
            taskSubtype = ReadSubtype(serverModel.taskSubtype);
            wins = parentChallenge.GetModelVersion() >= FirstVersionWithWins ? serverModel.wins : 0;
            taskInstructionTextId = config.GetTaskInstructionTextId(taskType, taskSubtype);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception deserializing task or task sub type from server, type and subType", HOKU.Topic.FRIEND_CHALLENGE, exception,
                serverModel.taskType, serverModel.taskSubtype);
            throw;
        }
    }

    public int GetNumPlayers() => task.numPlayers;

    public string GetTaskInstanceId() => task.taskInstanceId ?? "";

    public string GetTaskId() => task.taskId ?? "";

    public Task_Type GetTaskType() => taskType;

    public Task_Sub_Type GetTaskSubtype() => taskSubtype;

    public int GetGoal() => task.goal;

    public int GetGoalOrder() => task.goalOrder;

    public int GetWins() => wins;

    public string GetPlayerId() => task.playerId ?? "";

    public bool IsComplete() => GetProgress() >= task.goal;

    public string GetTitleText() => string.Format(System.Globalization.CultureInfo.InvariantCulture, Text.Inst.TranslateIfContains(taskInstructionTextId), task.goal);

    public int GetProgress() => task.progress + progressPending;

    public void AddProgress(int delta) => progressPending = Math.Min(progressPending + delta, task.goal - task.progress);

    public void IncreaseGamesWon() => wins++;

    public bool HasPendingProgress() => progressPending > 0;

    public void ForceClearPendingProgress() => progressPending = 0;

    public IFriendChallengeModel GetParentChallenge() => parentChallenge;

    public IFriendChallengeStreakModel GetParentSreakModel() => parentStreak;

    private Task_Sub_Type ReadSubtype(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            return Enum.Parse<Task_Sub_Type>(text);
        return taskType is Task_Type.PLAY_GAMES or Task_Type.WIN_GAMES ? Task_Sub_Type.ANY
            : throw new InvalidDataException($"Required task sub type missing for task type:{taskType}");
    }
}
