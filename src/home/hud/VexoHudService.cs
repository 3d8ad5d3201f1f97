/// <summary>
/// Tells whether the player is the best of a club, by handing the club data of the player data
/// service to the tracker. If the tracker or the data is missing, it logs the state of each and
/// answers false, so that the portrait simply has no crown.
/// </summary>
public interface IVexoHudService
{
    /// <summary>The best player of a club wears a crown.</summary>
    bool IsUserClubMVP();
}

public class VexoHudService(IPlayerDataService? playerDataService, IClubMVPTrackerService? clubMVPTrackerService) : IVexoHudService
{
    public bool IsUserClubMVP()
    {
        var data = playerDataService?.ClubMVPData;
        if (clubMVPTrackerService != null && data != null)
            return clubMVPTrackerService.IsUserAClubMVP(data);
        HOKU.Warn($"clubMVPTrackerService status: {clubMVPTrackerService} , playerDataService status: {playerDataService} , "
            + $"playerDataService.ClubMVPData status: {data}", HOKU.Topic.HUD);
        return false;
    }
}
