[GameService]
public interface IClubMVPTrackerService
{
    bool IsUserAClubMVP(ClubMVPPlayerData? clubMVPPlayerData);
}
