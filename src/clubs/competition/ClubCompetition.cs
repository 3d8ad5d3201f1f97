public enum ClubCompetitionStatus
{
    NO_EVENT = 0,
    QUALIFICATION = 1,
    ACTIVE = 2,
    EVENT_RESULTS = 3,
}

public enum ClubCompetitionClubStatus
{
    NONE = 0,
    QUALIFYING = 1,
    QUALIFIED = 2,
    FAILED_TO_QUALIFY = 3,
    RESULTS = 4,
}

public enum ClubCompetitionPlayStartProcessStatus
{
    None = 0,
    StartingPlayProcess = 1,
    SendingPlayStartToServer = 2,
    ReceivedPlayStartFromServer = 3,
    FailedToReceivedPlayStartFromServer = 4,
}
