/// <summary>Five clubs dig for gold: the running event, or else the last one, and the next. The server decides all of it.</summary>
public sealed class ClubCompetition : FeatureReply
{
    public ClubCompetitionEvent? currentEvent;
    public ClubCompetitionEvent? nextEvent;

    public string? EventId() => currentEvent?.clubCompetitionEventConfig.eventId;

    public ClubCompetitionStatus GetStatus() => currentEvent?.clubCompetitionStatus ?? ClubCompetitionStatus.NO_EVENT;

    public ClubCompetitionClubStatus GetClubStatus() => currentEvent?.clubCompetitionClubModel.clubCompetitionClubStatus ?? ClubCompetitionClubStatus.NONE;
}

public enum ClubCompetitionStatus
{
    NO_EVENT = 0,

    /// <summary>Whoever plays a game takes part.</summary>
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
