[GameService]
public interface IClubCompetitionDataService
{
    void PostCreditPlay(Action<bool, object?>? callback);

    void SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus status);

    ClubCompetitionPlayStartProcessStatus GetPlayStartProcessStatus();
}
