/// <summary>Leads through the opening of the race's map.</summary>
[GameService]
public interface IClubRaceFeatureController
{
    void RegisterTrackController(IClubRaceTrackController controller);

    void ShowTapToSkipButton();

    void InitActivityHUD();
}
