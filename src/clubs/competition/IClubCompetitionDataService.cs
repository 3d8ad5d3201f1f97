/// <summary>What the server knows of the club's digging. Callbacks hear whether it went well, or else what went wrong.</summary>
public interface IClubCompetitionDataService
{
    event Action? OnDataUpdated;

    void RefreshData();

    ClubCompetition? GetClubCompetition();

    /// <param name="fromPlayButton">The game is about to begin, and may have to wait for the answer.</param>
    void PostQualificationResult(int totalShovelsEarned, bool fromPlayButton);

    void PostPlay(Action<bool, string>? callback);

    /// <summary>Gives a game back that broke off.</summary>
    void PostCreditPlay(Action<bool, string>? callback);

    void PostPlayResult(int totalShovelsEarned);

    void PostDig(int row, int column, Action<bool, string>? callback);

    void CollectReward(Action<bool, string>? callback);

    void RewardDisplayed(Action<bool, string>? callback);

    /// <summary>Null while it isn't known.</summary>
    DateTime? ClubJoinedOn();

    bool Loading();

    /// <summary>Null when they can't be had.</summary>
    void GetAllMembers(Action<ClubMemberModel[]?> handle);

    DateTime? GetPlayerClubJoinedDateTime(ClubMemberModel? member);

    bool PlayerIsInACompetitionClub();

    /// <summary>Shovels are on their way that the server hasn't confirmed.</summary>
    bool HasPendingShovelsEarned();

    /// <summary>-1 for none.</summary>
    int CachedPendingShovelsEarned();

    void SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus status);

    ClubCompetitionPlayStartProcessStatus GetPlayStartProcessStatus();
}
