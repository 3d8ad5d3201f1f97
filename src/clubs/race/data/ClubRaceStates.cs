public enum ClubRaceState
{
    NONE = 0,
    FUTURE = 1,
    QUALIFICATION = 2,
    QUALIFICATION_END = 3,
    ACTIVE = 4,
    RESULTS = 5,
}

public enum ClubRaceClubState
{
    NONE = 0,
    QUALIFYING = 1,
    QUALIFIED = 2,
    FAILED_TO_QUALIFY = 3,
}

/// <summary>How the player stands to the race. The server doesn't say it.</summary>
public enum ClubRacePlayerQualificationState
{
    none = 0,
    NOT_YET_QUALIFIED = 1,
    SHOULD_JOIN_CLUB_BEFORE_QUALIFICATION = 2,
    DIDNT_QUALIFY_IN_TIME = 3,
    ALREADY_QUALIFIED = 4,
}

public enum ClubRaceBoatState
{
    INTACT = 0,
    DAMAGED = 1,
    REPAIRED = 2,
    NONE = 3,
}

/// <summary>Why an attack or a repair came to nothing.</summary>
public enum ClubRaceActionFailureType
{
    NONE = 0,
    COOLDOWN = 1,
    NO_TARGET = 2,
}

public enum ClubRaceTrackHazardType
{
    PUSH_BACK = 0,
}
