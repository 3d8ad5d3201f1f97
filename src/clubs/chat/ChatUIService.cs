/// <summary>
/// Answers whether a player is a club MVP by asking the MVP tracker service.
/// </summary>
public interface IChatUIService
{
    bool IsUserClubMVP(ClubMVPPlayerData? clubMVPPlayerData);
}

public sealed class ChatUIService(IClubMVPTrackerService mvps) : IChatUIService
{
    public bool IsUserClubMVP(ClubMVPPlayerData? clubMVPPlayerData) => mvps.IsUserAClubMVP(clubMVPPlayerData);
}
