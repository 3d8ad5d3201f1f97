/// <inheritdoc cref="IFriendChallengeModel"/>
/// <remarks>The server's answers refresh it in place, so that all who hold it see them.</remarks>
public sealed partial class FriendChallengeModel : IFriendChallengeModel, IFriendChallengeModelForServer, IComparable<IFriendChallengeModel>
{
    private const int FirstVersion = 1;
    private const int LatestVersion = 2;

    private string? challengeId;
    private FriendChallengeStreakModel? currentFriendChallengeStreakModel;
    private FriendChallengeStreakModel? previousFriendChallengeStreakModel;
    private long requestedTimeInTicks;
    private long endTimeInTicks;
    private FriendChallengeStatus friendChallengeStatus;
    private string creatorTuid = "";
    private string friendTuid = "";
    private int modelVersion = FirstVersion;
    private bool supportedVersion = true;

    /// <summary>One that is about to be asked for.</summary>
    public FriendChallengeModel(string creatorTuid, string friendTuid, int modelVersion) =>
        (this.creatorTuid, this.friendTuid, this.modelVersion) = (creatorTuid, friendTuid, modelVersion);

    public FriendChallengeModel(FriendChallengeServerModel serverModel, IFriendCenterRelay_CfgDB_Wrapper config) => UpdateChallengeFromServer(serverModel, config);

    public void UpdateChallengeFromServer(FriendChallengeServerModel serverModel, IFriendCenterRelay_CfgDB_Wrapper config)
    {
        if (serverModel.modelVersion is < FirstVersion or > LatestVersion)
            throw new NotSupportedException($"Model version of {serverModel.modelVersion} is not supported in this client (only 1 and 2 are supported)");
        supportedVersion &= serverModel.modelVersion <= config.ClientVersion();
        (challengeId, creatorTuid, friendTuid) = (serverModel.challengeId, serverModel.creatorTuid ?? "", serverModel.friendTuid ?? "");
        (requestedTimeInTicks, endTimeInTicks) = (serverModel.requestedTimeInTicks, serverModel.endTimeInTicks);
        modelVersion = serverModel.modelVersion;
        friendChallengeStatus = Enum.Parse<FriendChallengeStatus>(serverModel.friendChallengeStatus ?? "");
        currentFriendChallengeStreakModel = new FriendChallengeStreakModel(serverModel.currentFriendChallengeStreakModel, this, config);
        if (modelVersion >= LatestVersion && serverModel.previousFriendChallengeStreakModel is { } previous)
            previousFriendChallengeStreakModel = new FriendChallengeStreakModel(previous, this, config);
    }

    public string? GetChallengeId() => challengeId;

    public string GetCreatorTuid() => creatorTuid;

    public string GetFriendTuid() => friendTuid;

    public string GetOtherPlayerTuid(string? myId) => myId == creatorTuid ? friendTuid : creatorTuid;

    public TimeSpan GetRemainingTime() => new(endTimeInTicks - Now);

    public IFriendChallengeStreakModel? GetCurrentStreakModel() => currentFriendChallengeStreakModel;

    public IFriendChallengeStreakModel? GetPreviousStreakModel() => previousFriendChallengeStreakModel;

    public int GetStreakCount() => currentFriendChallengeStreakModel?.GetStreakCount() ?? 0;

    public int GetModelVersion() => modelVersion;

    public IFriendChallengeTaskModel? GetCurrentTask() => currentFriendChallengeStreakModel?.GetOngoingTask();

    public bool SupportedVersion() => supportedVersion;

    public long GetRequestedTimeTicks() => requestedTimeInTicks;

    public long GetEndTimeTicks() => endTimeInTicks;

    /// <summary>What ends sooner comes first.</summary>
    public int CompareTo(IFriendChallengeModel? other) => GetRemainingTime().CompareTo(other?.GetRemainingTime() ?? TimeSpan.MinValue);

    private static long Now => Locator.Inst.GetRequiredService<ICurrentTimeService>().Now.Ticks;
}
