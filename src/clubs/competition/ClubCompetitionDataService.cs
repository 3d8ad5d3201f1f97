using Promises;

[GameService]
public interface IClubCompetitionDataService
{
    void PostCreditPlay(Action<bool, object?>? callback);

    void SetPlayStartProcessStatus(ClubCompetitionPlayStartProcessStatus status);

    ClubCompetitionPlayStartProcessStatus GetPlayStartProcessStatus();
}

[NotBuilt]
public partial class ClubCompetitionDataService
{
    private static readonly Promise initalDataLoadPromise = new();

    /// <summary>Kept with the first answer about the club's competition.</summary>
    public static IPromise AfterInitialDataLoad() => initalDataLoadPromise;
}
