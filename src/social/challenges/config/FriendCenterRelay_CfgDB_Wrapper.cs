public interface IFriendCenterRelay_CfgDB_Wrapper
{
    /// <summary>Whether the friends' screens have their second layout.</summary>
    bool IsUIUpdateV1();

    bool IsFeatureEnabled();

    bool MustUpgradeToStartOrAcceptChallenges();

    int ClientVersion();

    int NumberOfChallengeSlots();

    int MaxDurationInMins(string streakId);

    int MinutesAddedOnStreakCompletion(string streakId);

    int NumberOfBonusMinutesPerWin(string streakId);

    string GetTaskInstructionTextId(Task_Type taskType, Task_Sub_Type taskSubType);

    List<FriendCenterRelayTaskConfig> GetTasksFromStreakId(string streakId);

    LevelConfig[] GetLevelConfigs();
}

/// <summary>Answers with usual values where the table says nothing.</summary>
public sealed class FriendCenterRelay_CfgDB_Wrapper : IFriendCenterRelay_CfgDB_Wrapper
{
    private static FriendCenterRelay_CfgDB Table => FriendCenterRelay_CfgDB.Inst;

    public bool IsUIUpdateV1() => General(nameof(IsUIUpdateV1), static row => row.isUIUpdateV1, false);

    public bool IsFeatureEnabled() => General(nameof(IsFeatureEnabled), static row => row.IsFeatureEnabled, false);

    public bool MustUpgradeToStartOrAcceptChallenges() =>
        General(nameof(MustUpgradeToStartOrAcceptChallenges), static row => row.mustUpgradeToStartOrAcceptChallenges, false);

    public int ClientVersion() => General(nameof(ClientVersion), static row => row.clientVersion, 1);

    public int NumberOfChallengeSlots() => General(nameof(NumberOfChallengeSlots), static row => row.numberOfChallengeSlots, 5);

    public int MaxDurationInMins(string streakId) => LastOf(nameof(MaxDurationInMins), Table.FriendCenterRelayChallengeConfigs,
        static row => row.streakId, static row => row.maxDurationInMins, streakId, 0);

    public int MinutesAddedOnStreakCompletion(string streakId) => LastOf(nameof(MinutesAddedOnStreakCompletion), Table.FriendCenterRelayStreakConfigs,
        static row => row.streakId, static row => row.minutesRewardedToDuration, streakId, 720);

    public int NumberOfBonusMinutesPerWin(string streakId) => LastOf(nameof(NumberOfBonusMinutesPerWin), Table.FriendCenterRelayStreakConfigs,
        static row => row.streakId, static row => row.numMinsPerWin, streakId, 2);

    public string GetTaskInstructionTextId(Task_Type taskType, Task_Sub_Type taskSubType) =>
        Array.Find(Table.FriendCenterRelayTaskConfigs, row => row.taskType == taskType && row.taskSubtype == taskSubType)?.taskInstructionTextId ?? "";

    public List<FriendCenterRelayTaskConfig> GetTasksFromStreakId(string streakId) =>
        [.. Table.FriendCenterRelayTaskConfigs.Where(row => row.eligibleStreakId == streakId)];

    public LevelConfig[] GetLevelConfigs() => Table.FriendCenterRelayLevelConfigs;

    private static T General<T>(string name, Func<FriendCenterRelayGeneralConfig, T> read, T fallback)
    {
        if (Table.FriendCenterRelayGeneralConfigs is [var first, ..])
            return read(first);
        HOKU.Error($"FriendCenterRelay_CfgDB_Wrapper.{name} returning {fallback!.ToString()!.ToLowerInvariant()} due to lack of LiveOps data", HOKU.Topic.FRIEND_CHALLENGE);
        return fallback;
    }

    private static int LastOf<T>(string name, T[] rows, Func<T, string?> idOf, Func<T, int> read, string streakId, int fallback)
    {
        var value = fallback;
        foreach (var row in rows)
        {
            if (idOf(row) == null)
            {
                HOKU.Error(name, HOKU.Topic.FRIEND_CHALLENGE, "A row names no streak");
                break;
            }
            if (idOf(row) == streakId)
                value = read(row);
        }
        return value;
    }
}
