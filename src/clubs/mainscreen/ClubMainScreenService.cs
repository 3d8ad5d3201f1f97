public interface IClubMainScreenService
{
    bool IsReShowFTUEFeatureOn();

    bool IsUserIsInactive();

    bool IsUserAClubMVP(ClubMVPPlayerData? clubMVPPlayerData);
}

/// <summary>What the club's home wants to know of its visitor.</summary>
public class ClubMainScreenService(IFlagInventory flagInventory, IClubMVPTrackerService clubMVPTrackerService) : IClubMainScreenService
{
    private const string Visit = "club_main_show";

    private static int Days => ClubsCfg.Inst?.numDaysInactiveFTUEV2ReShows ?? 0;

    public bool IsReShowFTUEFeatureOn() => Days > 0;

    /// <summary>He was here before, but long ago.</summary>
    public bool IsUserIsInactive() => flagInventory.GetMostRecentDayWithEvent(Visit) >= Days;

    public bool IsUserAClubMVP(ClubMVPPlayerData? clubMVPPlayerData) => clubMVPTrackerService.IsUserAClubMVP(clubMVPPlayerData);
}
