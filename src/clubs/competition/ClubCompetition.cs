public enum ClubCompetitionStatus
{
    NO_EVENT = 0,
    QUALIFICATION = 1,
    ACTIVE = 2,
    EVENT_RESULTS = 3,
}

public enum ClubCompetitionPlayStartProcessStatus
{
    None = 0,
    StartingPlayProcess = 1,
    SendingPlayStartToServer = 2,
    ReceivedPlayStartFromServer = 3,
    FailedToReceivedPlayStartFromServer = 4,
}
