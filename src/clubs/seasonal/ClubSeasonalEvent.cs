/// <summary>
/// Describes what the rest of the game may ask of the clubs' seasonal event: its season and level
/// settings, scores, rankings, points and start-up. Services are marked GameService, while seasons,
/// snapshots and configurations are plain data handed out by them. The manager is the way in: its
/// season, snapshot and configurations can be null, so callers have to check before they read on.
/// The player's synced data is reached through one shared instance.
/// </summary>
public interface IClubSeasonalEventLevelConfig
{
    string LevelNameKey { get; }

    /// <summary>The bet that coins are computed from; the entry itself is paid in plays.</summary>
    long LevelEntryCost { get; }

    long MoreCardsAndUndoEntryCost { get; }
}

/// <summary>
/// Progress has two sides, the player's points and the club's. If the player has reached step 3 and
/// the club step 1, the last completed index is 1.
/// </summary>
public interface IClubSeasonalEventSeason
{
    string Id { get; }

    string ThemeId { get; }

    IClubSeasonalEventLevelConfig LevelConfig { get; }

    int PointsPerStreakSegment { get; }

    int PointsFromNoStreakWin { get; }

    int PointsMultiplierFromWin { get; }

    bool IsGenericLossAversionEnabled { get; }

    /// <summary>The last step that both the player's and the club's points have reached, or −1.</summary>
    [WhenAbsent(-1)]
    int GetLastCompletedNodeIndex(int personalProgress, int clubProgress);
}

public interface IClubSeasonalEventScoreSnapshot
{
    int PersonalScore { get; }
}

[GameService]
public interface IClubSeasonalEventDB
{
    bool IsFeatureEnabled();
}

public interface IClubSeasonalEventConfig
{
    string ThemeId { get; }
}

public interface IClubSeasonalEventLeaderboardConfig
{
    int SeaStarCount { get; }

    int SeaStarMinRequirement { get; }
}

[GameService]
public interface IClubSeasonalEventLeaderboardPlayerRankings
{
    /// <summary>
    /// The answer comes through the callback, and the array in it may be null, which is not the
    /// same as a list without entries.
    /// </summary>
    void GetRankings(string clubId, string eventId, Action<IClubSeasonalEventPlayerRank[]?>? onRankingsReturned);
}

/// <summary>The clubs' seasonal event. Until it is built there is no season.</summary>
[GameService]
public interface IClubSeasonalEventManager
{
    /// <summary>
    /// Null while there is no season. The analytics then send the event id "unknown", or refuse a
    /// report that needs the season.
    /// </summary>
    IClubSeasonalEventSeason? TryGetCurrentSeason();

    IClubSeasonalEventScoreSnapshot? GetCurrentScoreSnapshot();

    bool IsCseShopEnabled();

    /// <summary>Whether a player was the best of his club in the present or the last event.</summary>
    bool IsCurrentSeaStar(IFriendCenterProfileModel profile);

    string? TryGetPreviousKnownEventId();

    bool ShouldShowEventEndView(string eventId);

    IClubSeasonalEventConfig? TryGetClubSeasonalEventConfig(string eventId);

    IClubSeasonalEventLeaderboardConfig? TryGetLeaderboardConfig(IClubSeasonalEventConfig config);

    /// <summary>
    /// Called by ClubSeasonGame to put the season's scenery behind a game.
    /// </summary>
    void ShowMainView();
}

[GameService]
public interface IClubSeasonalEventAnalytics;

[GameService]
public interface IClubSeasonalEventStartupService
{
    void CheckToGetFinalEventScore();
}

[GameService]
public interface IClubSeasonalEventPostScore
{
    void SendRequest(Action<bool>? callback, int score, int streakCount, bool didWin);
}

[GameService]
public interface IClubSeasonalEventScoreManager
{
    void GameEnded(int pointsEarned);
}

[GameService]
public interface IClubSeasonalEventPointsCalculator
{
    int GetInGamePoints(int streakCount, bool didWin, bool useDoublerTicket);

    int GetClubPoints(int scorePoints);

    void UpdatePointsOnCounterForWin(IInGameProgressCounterController counter, int numStreakSegmentsCompleted,
        IClubSeasonalEventSeason? season, bool wonGame);

    void UpdatePointsOnCounterForDoublerItem(IInGameProgressCounterController counter, bool didUseDoubler);

    void SetFinalPointsEarnedOnCounterFromStreaks(IInGameProgressCounterController counter, int numStreakSegmentsCompleted,
        IClubSeasonalEventSeason? season);
}

[NotBuilt]
public partial class ClubSeasonalEventSyncNamespace : SyncDataPlayerNamespace
{
    private static ClubSeasonalEventSyncNamespace? inst;

    /// <summary>
    /// Goes through Loaded at each read; the field is passed by reference so that Loaded can fill
    /// it.
    /// </summary>
    public static ClubSeasonalEventSyncNamespace Inst => Loaded(ref inst);

    public void ResetDataForJoiningNewClub()
    {
    }
}
