[GameService]
public interface IBingoEventManager
{
    bool IsEligibleToReportBingoProgress(LevelStatusData? levelStatusData);

    bool IsEligibleToShowInGameBingoProgress(LevelStatusData? levelStatusData);
}

[GameService]
public interface IBingoV2EventManager
{
    bool IsEligibleToReportBingoProgress(LevelStatusData? levelStatusData);

    bool IsEligibleToShowInGameBingoProgress(LevelStatusData? levelStatusData);

    string GetEventIconUrlForActiveEvent();
}

[GameService]
public interface IBingoProgressionController
{
    void ReportLastCardCleared(Card.ColorType color, Card.FaceValue faceValue, Card? specialLastCardClear);

    void CheckForBingo();
}

[GameService]
public interface IBingoV2ProgressionController
{
    void ReportLastCardCleared(Card.ColorType color, Card.FaceValue faceValue, Card? specialLastCardClear);

    void CheckForBingo();
}

[GameService]
public interface IBingoEventAnalytics
{
    void SendBingoInGameButtonClickAnalytic();
}

[GameService]
public interface IBingoV2EventAnalytics
{
    void SendBingoInGameButtonClickAnalytic();
}

[GameService]
public interface IBingoLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}

[GameService]
public interface IChainedEventAnalytics;

[GameService]
public interface IChainedEventMapIndicatorController
{
    string GetEventIconUrlForActiveEvent();
}
