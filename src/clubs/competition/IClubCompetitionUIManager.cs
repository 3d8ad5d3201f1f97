/// <summary>The rules of the clubs' digging, as its screens and the card game ask for them.</summary>
public interface IClubCompetitionUIManager
{
    event Action? OnClubCompetitionUpdated;

    bool PlayerIsInAClub();

    int MyShovels();

    /// <summary>Opens a level that is played for shovels.</summary>
    void Play();

    ClubCompetition? GetClubCompetition();

    ClubCompetitionStatus CurrentClubCompetitionStatus();

    List<ClubCompetitionParticipantModel> GetClubCompetitionParticipants();

    /// <summary>The player, if he takes part.</summary>
    ClubCompetitionParticipantModel? GetCurrentParticipant();

    /// <summary>The best first.</summary>
    List<ClubCompetitionClubModel> GetAllClubs();

    ClubCompetitionPlayField? GetPlayField();

    int NumMembersRequiredForClubToQualify();

    void PostQualificationResult(int totalShovelsEarned);

    void PostPlay(Action<bool, string>? callback);

    bool DeductPlayCountAtStartOfGame();

    bool DeductPlayCountAtEndOfGame();

    void PostPlayResult(int totalShovelsEarned);

    void QualifyMemberUponStartOfPlay();

    void PostDig(int row, int column, Action<bool, string>? callback);

    void RefreshData();

    bool DataLoading();

    bool MemberIsAllowedToQualifyForCurrentEvent();

    bool MemberQualifiedForCurrentEvent();

    void GetAllowedToQualifyMembers(Action<List<ClubMemberModel>> handle);

    bool AllowedToPlay();

    bool EventInQualificationState();

    int PlaysAvailable();

    /// <summary>Until the digging begins; negative afterwards.</summary>
    TimeSpan GetTimeSpanEventStart();

    TimeSpan GetTimeSpanEventEnd();

    ClubCompetitionClubStatus GetClubStatus();

    ClubCompetitionClubModel? GetClubModel();

    /// <summary>Null for who didn't take part.</summary>
    bool? CanCollectReward();

    void CollectReward(Action<bool, string>? callback);

    bool? RewardWasCollectedButWasNotDisplayed();

    void RewardDisplayed(Action<bool, string>? callback);

    List<ClubCompetitionRewardsConfig> RewardsConfig();

    bool IsLastDigByCurPlayer(ClubCompetitionCellModel cell);

    void SetPlayerName(string tuid, Action<string> setFunction);

    bool HasPendingShovelsEarned();

    int CachedPendingShovelsEarned();

    bool CanShowEventTrayIcon();

    /// <summary>Something waits for the player.</summary>
    bool HasActionAvailable();

    bool IsRewardReady();

    /// <summary>The player could take part, and hasn't played yet.</summary>
    bool IsInvited();
}
