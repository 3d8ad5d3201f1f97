/// <summary>The leagues of red stars. Until they are built none runs.</summary>
[GameService]
public interface ILeaderboardV2Manager
{
    LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData();

    bool ShouldShowRedStarBlock();

    void ResetEndOfWorldRedStarsLevelData();
}

[NotBuilt]
public partial class LeaderboardV2Manager : ILeaderboardV2Manager
{
    /// <summary>
    /// One shared instance, made when the class is first initialised; the interface's methods are
    /// reached through it, the static ones without it.
    /// </summary>
    public static LeaderboardV2Manager Inst { get; } = new();

    /// <summary>
    /// Callers take null as "no league": RedStarsBeforeLevel.Refresh stops at it before it touches
    /// the stars and the badge.
    /// </summary>
    public LeaderboardEventPlayerData? TryGetOrCreateCurrentEventPlayerData() => null;

    public bool ShouldShowRedStarBlock() => false;

    public void ResetEndOfWorldRedStarsLevelData()
    {
    }

    public static bool IsAnEventRunning() => false;

    /// <summary>
    /// Null whatever the level, so a caller has to be ready for no event even when it names a
    /// level.
    /// </summary>
    public static LeaderboardV2Event? GetCurrentEvent(int? level = null) => null;

    public static bool ReportPlayerProgress(int trackId, int level, int endOfWorldLevelIndex, bool wonGame, long tokensWon,
        bool completedStar, bool timerStar, bool streakStar) => false;

    public static void ClearData()
    {
    }

    public static void TryInitLeagueId()
    {
    }

    public static void UpdateMyLBPlayer(LeaderboardServerPlayer serverPlayer)
    {
    }

    public static void TryResolveOrCopyRewards()
    {
    }

    public static bool GiveRewards() => false;

    public static void StaticCleanup()
    {
    }
}

[NotBuilt]
public static partial class LeaderboardV2Network
{
    /// <summary>
    /// The handler runs at once, before this method returns, and gets null for both the player and
    /// the error. A caller must therefore not read a missing error as success. A null handler is
    /// skipped.
    /// </summary>
    public static void GetMyPlayer(LeaderboardEventPlayerData playerData, Action<LeaderboardServerPlayer?,
        LeaderboardV2ServerError?>? handler) => handler?.Invoke(null, null);

    public static void GetPlayer(string eventId, string playerId, Action<LeaderboardServerPlayer?, LeaderboardV2ServerError?>? handler) =>
        handler?.Invoke(null, null);
}

[NotBuilt]
public partial class LeaderboardV2SyncData : SyncDataPlayerNamespace
{
    private static LeaderboardV2SyncData? inst;
    public SyncPrimitiveData<string> eventGroupId = new();
    public SyncPrimitiveData<long> eventEndTime = new();
    public SyncBoolData shouldSaveRewards = new();
    public SyncBoolData shouldGiveReward = new();

    /// <summary>
    /// Hands the static field to Loaded by reference, so that Loaded can fill it.
    /// </summary>
    public static LeaderboardV2SyncData Inst => Loaded(ref inst);

    /// <summary>
    /// Constant, whatever the four synced fields above hold.
    /// </summary>
    public bool PendingResolve => false;
}
