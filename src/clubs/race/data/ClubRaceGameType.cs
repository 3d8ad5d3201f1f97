/// <summary>
/// Tells what a race game counts towards; NONE is what a fresh stars record holds.
/// </summary>
public enum ClubRaceGameType
{
    NONE = 0,
    QUALIFICATION = 1,
    TRAVEL = 2,
    DEFENSE = 3,
    ATTACK = 4,
    REPAIR = 5,
}
