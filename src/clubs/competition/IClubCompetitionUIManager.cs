/// <summary>The clubs' digging competition: none runs until it is built.</summary>
[GameService]
public interface IClubCompetitionUIManager
{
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
