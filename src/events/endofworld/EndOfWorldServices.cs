[GameService]
public interface IEndOfWorldAnalytics
{
    void SendShowScoreboardAnalytic();

    void SendFtueAnalytic();

    void SendMilestoneClaimedAnalytic(string giftboxId, string guid);
}

[GameService]
public interface IEndOfWorldLeaderboardManager
{
    bool HasEvent();

    DateTime? GetEndDate();
}

[GameService]
public interface IEndOfWorldLeaderboardTeaserCheck
{
    bool CanShowTeaser();
}

[GameService]
public interface IEndOfWorldSeasonWinnerManager;

[GameService]
public interface IClaimEndOfWorldLeaderboardRewardFromEventCard;

[GameService]
public interface IEndOfWorldTransitionFromResultsFlow
{
    CoroutineHandle? ShowEndOfWorldView(LorvaneResultsFlowManager flowManager, bool retry, bool next, int track);
}

[GameService]
[NotBuilt]
public partial class EndOfWorldNewGameWonCheck
{
    public bool DoesWinCountForNewWinGoals(bool isAtEndOfGame, int eowLevelIndex) => isAtEndOfGame;
}

[GameService]
public interface IEndOfWorldSyncNamespace
{
    long TotalStarsCollectedAllSeasonsSoFar { get; }
}

[NotBuilt]
public partial class EndOfWorldSyncNamespace : SyncDataPlayerNamespace, IEndOfWorldSyncNamespace
{
    private static EndOfWorldSyncNamespace? inst;

    public static EndOfWorldSyncNamespace Inst => Loaded(ref inst);

    public long TotalStarsCollectedAllSeasonsSoFar => 0;
}
