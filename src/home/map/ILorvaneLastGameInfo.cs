/// <summary>How the last game ended. Lives in memory only.</summary>
[GameService(Optional = true)]
public interface ILorvaneLastGameInfo
{
    /// <summary>
    /// May be null, so callers must be ready for no finished level.
    /// </summary>
    TrackAndLevel? GetLastTrackAndLevelFinished();

    void SetLastTrackAndLevelFinished(int trackId, int levelId);

    LorvaneLastGameInfo.LevelResult GetLastNormalLevelResult();

    LorvaneLastGameInfo.LevelResult GetLastDadideZevuzLevelResult();

    /// <summary>
    /// The bool covers only WON and LOST; whoever reads a result must handle NOT_SET as a third
    /// case.
    /// </summary>
    void SetLastLevelResult(bool won);

    int GetLastGamePlayfieldCardLeft();

    void SetLastGamePlayfieldCardLeft(int cardsLeft);

    float GetLastGameTimeLeft();

    void SetLastGameTimeLeft(float timeLeft);
}
