/*
 * Handles the stats panel of one animal: renaming, feeding, info bubbles, return to the wild and
 * closing. Init stores the animal with its slot, map and feeding controller, fills the panel and
 * registers the back button. Clicks pass through the shared pause in clicks, so a quick second tap
 * on another button is dropped too. Closing goes through OnViewClose, which releases the back
 * button, stops the cooldown sequence and tells the slot, and the slot then removes the panel.
 */
using System.Collections;

public interface IAnimalSanctuaryAnimalStatsController
{
    void OnFinishEditName(string newName);

    void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slot, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feeding);

    void OnViewClose(bool forceClose);

    void OnReturnToWild();

    void OnSelectEditName();

    void OnClickClubPoints();

    void OnClickHappiness();

    void OnClickFeed();

    void OnViewEnabled();

    void OnViewDisabled();
}

/// <inheritdoc cref="IAnimalSanctuaryAnimalStatsView"/>
public sealed partial class AnimalSanctuaryAnimalStatsController(IAnimalSanctuaryAnimalStatsView _view, IAnimalSanctuaryManager _manager, ITextWrapper _textUtils,
    ICustomLogger _logger, IAnimalSanctuaryUtils _utils, ITimeUtils _timeUtils, IUpdateMgrService _updateMgr, IClubsCachedDataCenter _clubsCachedDataCenter,
    IAnimalSanctuaryAnalytics _analytics, IHardwareEventUtils _hardwareEventUtils) : IAnimalSanctuaryAnimalStatsController
{
    private const string BackButtonContext = "AnimalSanctuaryAnimalStatsController";
    private const string HAPPINESS_INFO_TITLE = "as_happiness_info_title";
    private const string HAPPINESS_INFO_DESC = "as_happiness_info_description";
    private const string CLUBPOINT_INFO_DESC = "as_clubpoint_info_description";
    private const string CLUBPOINT_INFO_DESC_NO_CLUB = "as_clubpoint_info_description_no_club";
    private const string RETURN_INFO_TITLE = "as_return_info_title";
    private const string RETURN_INFO_DESC = "as_return_info_description";
    private const string STATS_VIEW_CROSSED_FEED = "as_statsview_crossedfeed";
    private const string STATS_VIEW_FEED = "as_statsview_feed";
    private const float ClickDelay = 1;
    private const float HideTime = 0.5f;

    private readonly ClickPause clicks = new(_updateMgr, ClickDelay);
    /// <summary>
    /// Handle of the running DoShowCooldown, set by Refresh and stopped by Leave.
    /// </summary>
    private CoroutineHandle? cooldown;
    private IAnimalSanctuaryAnimalModel? _model;
    private IAnimalSlotController? _animalSlot;
    private IAnimalHabitatMapView? _mapView;
    private IAnimalHabitatFeedingController? _feeding;

    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slot, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feeding)
    {
        (_model, _animalSlot, _mapView, _feeding) = (model, slot, mapView, feeding);
        // Names the first missing argument: with slot and feeding both null, "animal slot" is
        // logged. The panel is then neither filled nor shown, and the back button is not
        // registered.
        if ((model == null ? "animal model" : slot == null ? "animal slot" : mapView == null ? "habitat mapView" : feeding == null ? "feeding controller" : null)
            is { } missing)
        {
            _logger.ErrorLog($"AnimalSanctuaryAnimalStatsController.Init() - {missing} is null");
            return;
        }
        Refresh();
        _hardwareEventUtils.RegisterBackButtonEvent(BackButtonContext, OnViewCloseFromBackButton);
        _view.PlayAnimation("show");
    }

    /// <summary>
    /// Paired with OnViewDisabled; a subscription left behind would refresh a panel that is gone.
    /// </summary>
    public void OnViewEnabled() => _manager.OnDataChanged += Refresh;

    public void OnViewDisabled() => _manager.OnDataChanged -= Refresh;

    public void OnViewClose(bool forceClose)
    {
        // TryClick stands first, so it is called on a forced close as well. Callers that have
        // already used up the click, such as OnClickFeed, must force the close, or the pause would
        // stop it.
        if (!clicks.TryClick() && !forceClose)
            return;
        Leave();
        _animalSlot?.OnInfoViewCloses();
    }

    /// <summary>However the panel goes, it takes its hand off the back button.</summary>
    public void Leave()
    {
        // Needs the same context and method as the registration in Init.
        _hardwareEventUtils.UnregisterBackButtonEvent(BackButtonContext, OnViewCloseFromBackButton);
        cooldown?.StopIncludingAllWaitHandles();
    }

    public void OnClickFeed()
    {
        if (_model == null || !clicks.TryClick())
            return;
        // Kept in a local, because Refresh may replace _model during the feeding; feeding and
        // report then speak of the same model.
        var animal = _model;
        _feeding?.FeedAnimal(animal);
        animal.ReportTo(_analytics.ConfirmFeed, _manager);
        OnViewClose(true);
    }

    public void OnClickHappiness()
    {
        if (_model == null || !clicks.TryClick())
            return;
        _view.ShowHappinessInfoBubble(Translate(HAPPINESS_INFO_TITLE), Translate(HAPPINESS_INFO_DESC));
        _analytics.ClickHappinessMeter(_model.HabitatType, _model.AnimalId);
    }

    public void OnClickClubPoints()
    {
        if (_model == null || !clicks.TryClick())
            return;
        // Players outside a club get a different explanation.
        _view.ShowClubPointsInfoBubble(Translate(_clubsCachedDataCenter.IsInClub() ? CLUBPOINT_INFO_DESC : CLUBPOINT_INFO_DESC_NO_CLUB));
        _analytics.ClickCPBonus(_model.HabitatType, _model.AnimalId, _model.Happiness.ToString());
    }

    public void OnReturnToWild()
    {
        if (_model == null || !clicks.TryClick())
            return;
        var animal = _model;
        if (animal.ReadyToRelease)
        {
            // Created before the close, because closing makes the slot remove this panel, and
            // filled afterwards, when the slot has restored the map and the HUD.
            var popup = _view.CreateReturnPopupView();
            OnViewClose(true);
            popup.OrNull()?.Init(animal, _mapView);
            animal.ReportTo(_analytics.ReturnToWildClicked, _manager);
            return;
        }
        // Not ready yet: the panel stays open and a bubble explains why.
        _view.ShowReadyToReleaseInfoBubble(Translate(RETURN_INFO_TITLE), Translate(RETURN_INFO_DESC));
        _analytics.ClickReturnToWildInactive(animal.HabitatType, animal.AnimalId);
    }

    public void OnSelectEditName()
    {
        if (_model != null)
            _analytics.ClickRename(_model.HabitatType, _model.AnimalId);
    }

    public void OnFinishEditName(string newName)
    {
        if (_model == null)
            return;
        // A refused name is replaced in the field by the old one. An unchanged name is not sent to
        // the manager.
        if (!_view.ValidateName(newName))
        {
            _utils.ShowAlert("change_name", "invalid_name", null);
            _view.SetName(_model.AnimalName);
        }
        else if (newName != _model.AnimalName && _manager.GetSanctuary() is { } sanctuary)
            _manager.SetAnimalName(sanctuary.SanctuaryId, _model.AnimalId, newName, (_, _) =>
            {
                // The name plate at the slot is refreshed even if the panel has been closed before
                // the answer comes; the panel itself is refreshed just if it still exists.
                _animalSlot?.View.Refresh();
                if (_view.Exists())
                    Refresh();
            });
    }

    private void OnViewCloseFromBackButton()
    {
        if (clicks.TryClick())
            _updateMgr.StartSequence(_view.gameObject, DoHide());
    }

    /// <summary>
    /// The close is forced, since OnViewCloseFromBackButton has already used the click. It waits
    /// for HideTime because closing removes the panel and would cut the animation off.
    /// </summary>
    private IEnumerator DoHide()
    {
        _view.PlayAnimation("hide");
        yield return HideTime;
        OnViewClose(true);
    }
}
