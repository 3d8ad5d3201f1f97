/// <summary>A relay as it travels. Enumerations go by their names, times in ticks.</summary>
public sealed class FriendChallengeServerModel
{
    public string? challengeId;
    public string? creatorTuid;
    public string? friendTuid;
    public long requestedTimeInTicks;
    public long endTimeInTicks;
    /// <summary>
    /// Holds the status as text, from ToString on the challenge's status when a relay is created.
    /// </summary>
    public string? friendChallengeStatus;
    /// <summary>
    /// Null in the model that CreateChallenge sends, as is the previous one; Describe leaves both
    /// out.
    /// </summary>
    public FriendChallengeServerStreakModel? currentFriendChallengeStreakModel;
    public FriendChallengeServerStreakModel? previousFriendChallengeStreakModel;
    /// <summary>
    /// Stays 1 unless something sets it; Describe overwrites it with the challenge's own version.
    /// </summary>
    public int modelVersion = 1;
}

public sealed class FriendChallengeServerStreakModel
{
    public string? streakInstanceId;
    public string? streakId;
    public FriendChallengeServerTaskModel[]? tasks;
    public int streakSequence;
    public string? streakType;
    public string? rewardId;
    /// <summary>
    /// This dictionary and the next may be null, and a key may be absent, so look up with
    /// TryGetValue; the indexer throws for an unknown key.
    /// </summary>
    public Dictionary<string, bool>? isRewarded;
    public Dictionary<string, bool>? isRewardDisplayed;
    public bool bonusTimeCapped;
    public int loopStreakSequence;
}

public sealed class FriendChallengeServerTaskModel
{
    public int numPlayers;
    public string? taskInstanceId;
    public string? taskId;
    public string? taskType;
    public string? taskSubtype;
    public int goal;
    public int goalOrder;
    /// <summary>
    /// Counted apart from progress, as in SendProgress, which sends the two as separate totals.
    /// </summary>
    public int wins;
    public string? playerId;
    public int progress;
    public int version;
    public int difficultyTier;
}

/// <summary>What every request about relays is answered with: all relays of the player.</summary>
public sealed class FriendChallengeResponseModels : FeatureReply
{
    public string? status;
    public FriendChallengeServerModel[]? model;
    public FriendChallengeServerMetadataModel? metadata;
}

public sealed class FriendChallengeServerMetadataModel
{
    /// <summary>
    /// May be null, as may the metadata that holds it, so test both before counting rewards.
    /// </summary>
    public FriendChallengeServerRewardsToDisplayModel[]? rewardsToDisplay;
}

public sealed class FriendChallengeServerRewardsToDisplayModel
{
    public string? rewardType;
    public string? rewardSubtype;
    public int rewardNum;
}
