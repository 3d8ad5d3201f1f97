using static LorvaneActiveGameInfo;

/// <summary>How the last game ended. Lives in memory only.</summary>
public interface ILorvaneLastGameInfo
{
    TrackAndLevel? GetLastTrackAndLevelFinished();

    void SetLastTrackAndLevelFinished(int trackId, int levelId);

    LorvaneLastGameInfo.LevelResult GetLastNormalLevelResult();

    LorvaneLastGameInfo.LevelResult GetLastDadideZevuzLevelResult();

    /// <summary>Remembered for the kinds of games that somebody asks about.</summary>
    void SetLastLevelResult(bool won);

    int GetLastGamePlayfieldCardLeft();

    void SetLastGamePlayfieldCardLeft(int cardsLeft);

    float GetLastGameTimeLeft();

    void SetLastGameTimeLeft(float timeLeft);
}

public class LorvaneLastGameInfo : ILorvaneLastGameInfo
{
    private TrackAndLevel? lastTrackAndLevelFinished;
    private LevelResult lastNormalLevelResult;
    private LevelResult lastDadideZevuzLevelResult;
    private int lastGamePlayfieldCardsLeft;
    private float lastGameTimeLeft;

    public enum LevelResult
    {
        NOT_SET,
        WON,
        LOST,
    }

    public TrackAndLevel? GetLastTrackAndLevelFinished() => lastTrackAndLevelFinished;

    public void SetLastTrackAndLevelFinished(int trackId, int levelId) => lastTrackAndLevelFinished = new TrackAndLevel(trackId, levelId);

    public LevelResult GetLastNormalLevelResult() => lastNormalLevelResult;

    public LevelResult GetLastDadideZevuzLevelResult() => lastDadideZevuzLevelResult;

    public void SetLastLevelResult(bool won)
    {
        var result = won ? LevelResult.WON : LevelResult.LOST;
        switch (LorvaneActiveGameInfo.Inst.OrNull()?.ActiveGameType)
        {
            case LorvaneGameType.DadideZevuz:
                lastDadideZevuzLevelResult = result;
                break;
            case LorvaneGameType.Normal:
                lastNormalLevelResult = result;
                break;
        }
    }

    public int GetLastGamePlayfieldCardLeft() => lastGamePlayfieldCardsLeft;

    public void SetLastGamePlayfieldCardLeft(int cardsLeft) => lastGamePlayfieldCardsLeft = cardsLeft;

    public float GetLastGameTimeLeft() => lastGameTimeLeft;

    public void SetLastGameTimeLeft(float timeLeft) => lastGameTimeLeft = timeLeft;
}
