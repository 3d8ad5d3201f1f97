/// <summary>The logs of the clubs, the oldest entry first.</summary>
public interface IClubRaceActivitiesService
{
    IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId);

    /// <summary>The last so many.</summary>
    List<ClubRaceActivity> GetClubsRecentRaceActivities(string clubId, int howMany);
}

public sealed class ClubRaceActivitiesService(IClubRaceDataService data) : IClubRaceActivitiesService
{
    public IClubRaceActivity? GetClubsMostRecentRaceActivity(string clubId) => LogOf(clubId).LastOrDefault();

    public List<ClubRaceActivity> GetClubsRecentRaceActivities(string clubId, int howMany) =>
        LogOf(clubId) is var log && log.Count > howMany ? log.GetRange(log.Count - howMany, howMany) : log;

    private List<ClubRaceActivity> LogOf(string clubId) => data.GetClub(clubId)?.recentActivities ?? [];
}
