/// <summary>Where the views of the race's map find their controllers.</summary>
[GameService]
public interface IClubRaceViewManager
{
    IClubRaceTrackController RegisterTrackView(IClubRaceTrackView view, IClubRaceIslandView islandView);
}
