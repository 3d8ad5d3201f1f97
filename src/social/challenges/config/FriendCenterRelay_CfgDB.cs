/// <summary>The rules of relays. Rounds and tasks themselves come from the server.</summary>
public class FriendCenterRelay_CfgDB : DataAsset
{
    public FriendCenterRelayChallengeConfig[] FriendCenterRelayChallengeConfigs = [];
    public FriendCenterRelayStreakConfig[] FriendCenterRelayStreakConfigs = [];
    public FriendCenterRelayTaskConfig[] FriendCenterRelayTaskConfigs = [];
    public FriendCenterRelayLevelConfig[] FriendCenterRelayLevelConfigs = [];

    /// <summary>Only the first row counts.</summary>
    public FriendCenterRelayGeneralConfig[]? FriendCenterRelayGeneralConfigs;

    public static FriendCenterRelay_CfgDB Inst => LorvaneGlobals.Inst is { } globals && globals.friendCenterRelay_CfgDB is { } table
        ? table : DataAsset.Create<FriendCenterRelay_CfgDB>();
}

[Serializable]
public class FriendCenterRelayChallengeConfig
{
    public string? streakId;
    public int streakSequence;
    public int maxDurationInMins;
}

[Serializable]
public class FriendCenterRelayStreakConfig
{
    public string? streakId;
    public Streak_Type streakType;
    public int numTasks;
    public int startingPlayerIndex;
    public string? rewardId;

    /// <summary>So many minutes a finished round adds to the relay, and each game won in it.</summary>
    public int minutesRewardedToDuration;

    public int numMinsPerWin;
}

[Serializable]
public class FriendCenterRelayTaskConfig
{
    public string? taskId;
    public string? eligibleStreakId;
    public Task_Type taskType;
    public Task_Sub_Type taskSubtype;
    public int difficulty;
    public int targetProgress;
    public string? taskInstructionTextId;
}

/// <summary>Levels that relays are played on.</summary>
[Serializable]
public class FriendCenterRelayLevelConfig : LevelConfig;

[Serializable]
public class FriendCenterRelayGeneralConfig
{
    public bool IsFeatureEnabled;
    public bool isUIUpdateV1;
    public int numberOfChallengeSlots = 5;
    public bool mustUpgradeToStartOrAcceptChallenges;

    /// <summary>The latest kind of relay that this program knows.</summary>
    public int clientVersion = 2;
}
