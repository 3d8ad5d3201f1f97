/// <summary>From where somebody comes to the club's home.</summary>
public enum ClubMainScreenEntranceSource
{
    NotDefined = 0,
    HUD = 1,
    DIPS = 2,
    ClubCreation = 3,
    ClubDiscovery = 4,
    ClubEntry = 5,
    LeagueRankings = 6,
    LapsedMemberRemoval = 7,
    Perks = 8,
    Clubhouse = 9,
    Giftshop = 10,
    FTUE = 11,
    Inbox = 12,
    TreasureShrine = 13,
    ClubRace = 14,
}
