/// <summary>A player as the friend screens show one.</summary>
public interface IFriendCenterProfileModel
{
    string GetId();

    string? GetFbId();

    string GetName();

    string? GetPortrait();

    bool IsClubMVP();

    DateTime GetLastUpdate();

    void ShowVexoProfile();

    bool IsSeaStar(string? eventId);
}
