public interface IClubSeasonalEventScoreSnapshot
{
    int PersonalScore { get; }

    int LastSeenClubScore { get; }

    int CurrentClubScore { get; }

    int PointsEarnedLastGame { get; }
}

/// <summary>The points as they were when the season's screen opened: it shows the way from what was seen last to them.</summary>
public sealed record ClubSeasonalEventScoreSnapshot(int PersonalScore, int LastSeenClubScore, int CurrentClubScore, int PointsEarnedLastGame)
    : IClubSeasonalEventScoreSnapshot;

public interface IClubSeasonalEventScoreManager
{
    void TakeSnapshotAndClearPointsEarnedLastGame();

    void GameEnded(int pointsEarned);

    void UpdateReceivedFromSever(int currentClubScore);

    IClubSeasonalEventScoreSnapshot GetSnapshot();
}

/// <summary>Keeps the points between game, server and screen. The points of a game are in one snapshot only.</summary>
public sealed class ClubSeasonalEventScoreManager(IClubSeasonalEventSyncNamespace _syncNamespace) : IClubSeasonalEventScoreManager
{
    private int? _currentClubScore;
    private int _pointsEarnedLastGame;
    private IClubSeasonalEventScoreSnapshot? _currentSnapshot;

    public void TakeSnapshotAndClearPointsEarnedLastGame()
    {
        _currentSnapshot = new ClubSeasonalEventScoreSnapshot(
            _syncNamespace.PersonalProgress, _syncNamespace.LastSeenClubProgress, _currentClubScore ?? 0, _pointsEarnedLastGame);
        _pointsEarnedLastGame = 0;
    }

    public void GameEnded(int pointsEarned)
    {
        _syncNamespace.ReportPersonalProgress(pointsEarned);
        _pointsEarnedLastGame = pointsEarned;
        _syncNamespace.Flush();
    }

    /// <summary>A snapshot from before the first word of the server says that the club has nothing, and would hide rewards.</summary>
    public void UpdateReceivedFromSever(int currentClubScore)
    {
        if (_currentClubScore == null)
            _currentSnapshot = null;
        _currentClubScore = currentClubScore;
    }

    public IClubSeasonalEventScoreSnapshot GetSnapshot()
    {
        if (_currentSnapshot == null)
            TakeSnapshotAndClearPointsEarnedLastGame();
        return _currentSnapshot!;
    }
}
