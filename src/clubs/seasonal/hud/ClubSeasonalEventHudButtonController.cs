/*
 * Decides when the HUD button of a club's season shows and what a click on it leads to. Before the
 * button shows, it gets the event's theme, and the club's status is fetched if the last good
 * answer is old enough. A click starts Open, which makes sure that the player's club is known and
 * then shows the notice for players without a club, hides the button, or goes on to OpenSeason.
 * That one waits for the status and opens the main view or a failure dialog. Both fetches report
 * to Note, which keeps the time of the last good answer.
 */
using System.Collections;
using MainScreenOpenSource = ClubSeasonalEventAnalytics.MainScreenOpenSource;

public interface IClubSeasonalEventHudButtonController
{
    void RegisterView(IClubSeasonalEventHudButtonView view);
}

/// <summary>Shows the button while a season runs. Its screen opens once the server has told how the club stands.</summary>
public sealed class ClubSeasonalEventHudButtonController(IHUDButtonEventManager hudEventManager, IClubSeasonalEventDB _config,
    IClubSeasonalEventClubStatus _eventStatus, IClubsCachedDataCenter _clubsDataCenter, IClubSeasonalEventAnalytics _analytics,
    ICurrentTimeService _currentTimeService, IClubSeasonalEventManager manager, IUpdateMgrService updateMgr)
    : HudButtonController<IClubSeasonalEventHudButtonView>(hudEventManager), IClubSeasonalEventHudButtonController
{
    /// <summary>Seconds after which the player may go on, whatever the server does.</summary>
    private const float Patience = 10;

    /// <summary>
    /// Holds back only the fetch in ButtonAboutToShow; OpenSeason asks again at each click that
    /// gets that far.
    /// </summary>
    private static readonly TimeSpan statusUpdateCooldown = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Starts at the earliest DateTime, so the first showing is past the cooldown.
    /// </summary>
    private DateTime lastStatusUpdateTime;
    /// <summary>
    /// True from the start of Open to its end; clicks in between are dropped.
    /// </summary>
    private bool isOpening;

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.ClubSeasonalEventAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.ClubSeasonalEventMustHide;

    protected override string HudButtonKey => "ClubSeasonalEvent";

    protected override bool ShouldBeActive() => _config.IsEventActive();

    protected override void ViewRegistered() => _view.ViewClicked += ButtonClicked;

    protected override void ViewDestroyed() => _view.ViewClicked -= ButtonClicked;

    protected override void ButtonAboutToShow()
    {
        base.ButtonAboutToShow();
        _view.SetThemeFromEvent(_config.GetActiveEvent()!.ThemeId);
        manager.ClearInactiveSeason();
        if (_clubsDataCenter.IsInClub() && lastStatusUpdateTime + statusUpdateCooldown < _currentTimeService.Now)
            _eventStatus.GetStatus(Note);
    }

    /// <summary>
    /// A failed answer leaves the time as it was, so it starts no cooldown and the next showing may
    /// ask again.
    /// </summary>
    private void Note(bool isAnswered)
    {
        if (isAnswered)
            lastStatusUpdateTime = _currentTimeService.Now;
    }

    private void ButtonClicked(MainScreenOpenSource source)
    {
        if (isOpening)
            return;
        // Sent at the click, so it also counts attempts that end in a dialog.
        _analytics.SendMainUiOpenEvent(source);
        updateMgr.StartSequence(Open(), SequenceType.RealTime);
    }

    private IEnumerator Open()
    {
        isOpening = true;
        _view.StartSpinner();
        // Set up ahead of the exits below, so that whichever way Open ends, the spinner stops and
        // the button takes clicks again.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            isOpening = false;
            _view.StopSpinner();
        });
        if (!_clubsDataCenter.IsMyClubTold)
            yield return ClubHudButtonController.AskForClub(static _ => { });
        // The request may have brought no answer. Going on would mean telling a player whose club
        // is merely unknown that there is none.
        if (!_clubsDataCenter.IsMyClubTold)
            yield break;
        // The event is checked again after this, as it may have ended since the button was shown;
        // the button is then hidden.
        if (!_clubsDataCenter.IsInClub())
            _view.ShowNoClubInfo();
        else if (_config.IsEventActive())
            yield return OpenSeason();
        else
            _view.HideView();
    }

    private IEnumerator OpenSeason()
    {
        // Null means no answer yet, which the loop needs to tell apart from a failure.
        bool? isAnswered = null;
        _eventStatus.GetStatus(answer => isAnswered = answer);
        // Ends with the answer or after 10 seconds. On a timeout the value is still null and is
        // treated like false; an answer that comes later only sets this local and opens nothing.
        for (var waited = 0f; isAnswered == null && waited < Patience; waited += Clock.RealDelta)
            yield return null;
        Note(isAnswered == true);
        if (isAnswered == true)
            manager.ShowMainView();
        else
            _view.ShowFailedToGetEventStatusDialog();
    }
}
