/// <summary>Leads through the opening of the race's map: what day it is, what has happened since the last visit, and what is new to the player. It outlives the
/// views and brings their controllers together.</summary>
public interface IClubRaceFeatureController
{
    void RegisterMainController(IClubRaceMainController controller);

    /// <summary>The map is there: begins to lead as soon as all others are, too.</summary>
    void RegisterTrackController(IClubRaceTrackController controller);

    void RegisterActivityHudController(IClubRaceActivityHudController controller);

    void RegisterDayTimeLeftController(IClubRaceDayTimeLeftController controller);

    void TapToSkipPressed();

    void ShowTapToSkipButton();

    void InitActivityHUD();
}
