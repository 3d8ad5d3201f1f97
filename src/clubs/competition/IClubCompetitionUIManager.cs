/// <summary>The clubs' digging competition: none runs until it is built.</summary>
[GameService]
public interface IClubCompetitionUIManager
{
    event Action? OnClubCompetitionUpdated;

    /// <summary>Something waits for the player.</summary>
    bool HasActionAvailable();

    bool CanShowEventTrayIcon();

    bool MemberQualifiedForCurrentEvent();

    ClubCompetitionClubStatus GetClubStatus();

    /// <summary>Null for who didn't take part.</summary>
    bool? CanCollectReward();

    bool AllowedToPlay();

    bool EventInQualificationState();

    TimeSpan GetTimeSpanEventStart();

    bool MemberIsAllowedToQualifyForCurrentEvent();

    void QualifyMemberUponStartOfPlay();

    bool DeductPlayCountAtStartOfGame();

    bool DeductPlayCountAtEndOfGame();

    void PostPlay(Action<bool, string>? callback);

    ClubCompetitionStatus CurrentClubCompetitionStatus();

    void RefreshData();
}

[GameService]
public interface IClubCompetitionGameScoreService
{
    void SaveShovels(bool wasCompletionStarEarned, bool wasStreakStarEarned, bool wasSpeedStarEarned);

    void ShowGameEndWarningMessage(Action<bool>? callback);
}

[GameService]
public interface IClubCompetitionLevelSelectorService
{
    void LevelWasPlayed();
}

[GameService]
public interface IClubCompetition_CfgDB_Wrapper
{
    bool BlockPlayForServerReponseEnabled();
}
