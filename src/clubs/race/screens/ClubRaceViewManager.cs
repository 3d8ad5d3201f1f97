/// <summary>Where the views of the race's map find their controllers.</summary>
public interface IClubRaceViewManager
{
    IClubRaceMainController RegisterMainView(IClubRaceMainView view);

    IClubRaceTrackController RegisterTrackView(IClubRaceTrackView view, IClubRaceIslandView islandView);

    IClubRaceActivityHudController RegisterActivityHudView(IClubRaceActivityHudView view);

    IClubRaceDayTimeLeftController RegisterDayTimeLeftView(IClubRaceDayTimeLeftView view);
}

/// <summary>
/// Each method makes a controller, ties it to its view and hands it to the feature controller
/// before returning it to the caller. The order matters: the feature controller may begin to lead
/// as soon as the last one it waits for arrives, so a controller must have its view by then.
/// </summary>
public sealed class ClubRaceViewManager(IClubRaceFeatureController featureController) : IClubRaceViewManager
{
    public IClubRaceMainController RegisterMainView(IClubRaceMainView view)
    {
        // A fresh config wrapper goes in as a construction argument; the view follows by
        // RegisterView.
        var controller = Services.Make<ClubRaceMainController>(new ClubsCfgWrapper());
        controller.RegisterView(view);
        featureController.RegisterMainController(controller);
        return controller;
    }

    public IClubRaceTrackController RegisterTrackView(IClubRaceTrackView view, IClubRaceIslandView islandView)
    {
        var controller = Services.Make<ClubRaceTrackController>();
        // The track controller needs both the track and the island view before it is passed on.
        controller.RegisterView(view, islandView);
        featureController.RegisterTrackController(controller);
        return controller;
    }

    public IClubRaceActivityHudController RegisterActivityHudView(IClubRaceActivityHudView view)
    {
        var controller = Services.Make<ClubRaceActivityHudController>();
        controller.RegisterView(view);
        featureController.RegisterActivityHudController(controller);
        return controller;
    }

    public IClubRaceDayTimeLeftController RegisterDayTimeLeftView(IClubRaceDayTimeLeftView view)
    {
        // This view is a construction argument, so no RegisterView call follows here.
        var controller = Services.Make<ClubRaceDayTimeLeftController>(view);
        featureController.RegisterDayTimeLeftController(controller);
        return controller;
    }
}
