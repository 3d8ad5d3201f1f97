/// <summary>Where the buttons of announcements about the event lead.</summary>
public static class MultiplierEventAnnouncementCardButtonController
{
    public static void GoToNextMultiplierEventLevel()
    {
        var (multiplierEvent, endOfWorld, app) = (Services.Of<IMultiplierEventConfig>(), Services.Of<IEndOfWorldManager>(), Services.Of<ILorvaneApp>());
        if (InboxUIController.Inst.OrNull() is { } inbox && inbox.IsShowing())
            inbox.Hide();
        if (multiplierEvent.IsClubEvent() && !Services.Of<IClubsCachedDataCenter>().IsInClub())
            new ClubHudButtonControllerWrapper().OnClicked();
        else if (!endOfWorld.IsEndOfMainWorldProgressReached())
            Load(app.GetFirstUnbeatenTrackAndLevel());
        else if (!endOfWorld.CanAccessEndOfWorld())
        {
            var next = multiplierEvent.GetNextTrackAndLevel();
            multiplierEvent.StartRide();
            Load(next);
        }
        else if (endOfWorld.IsShowingMainView() && endOfWorld.TryGetCurrentProgressLevelNode() is { } node)
            endOfWorld.TryClickLevelNode(node);
        else
            endOfWorld.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.NotDefined);

        void Load(TrackAndLevel? level)
        {
            if (level != null)
                app.SetLevelToBeLoaded(level.trackId, level.level, true, false, -1, true, "");
        }
    }
}
