using System.Collections;

public interface IAnimalHabitatPopupController : IDisposable
{
    void Init(string habitatType, IAnimalHabitatMapView mapView, IAnimalHabitatInfoView infoView, IAnimalHabitatReleasedAnimalsView releasedAnimalsView);

    void OnClickHabitatTab();

    void OnClickAnimalsTab();

    void OnClickClose();
}

/// <inheritdoc cref="AnimalHabitatPopupView"/>
public sealed class AnimalHabitatPopupController(IAnimalHabitatPopupView _view, IAnimalSanctuaryManager _manager,
    IAnimalSanctuaryHabitatStateInputManager _habitatStateInputMgr, IAnimalSanctuaryAnalytics _analytics, IUpdateMgrService _updateMgr, ICustomLogger _logger,
    IHardwareEventUtils _hardwareEventUtils) : IAnimalHabitatPopupController
{
    private const string BackButtonContext = "AnimalHabitatPopup";
    private const string ANIM_SHOW = "show";
    private const string ANIM_HIDE = "hide";
    private const string HABITAT_TAB_SOURCE_START = "click_habitat_meter_button";
    private const string HABITAT_TAB_SOURCE_CLICK = "click_tab";
    private const float SecondClose = 0.1f;

    private string _habitatType = "";
    private IAnimalHabitatMapView? _mapView;

    public void Init(string habitatType, IAnimalHabitatMapView mapView, IAnimalHabitatInfoView infoView, IAnimalHabitatReleasedAnimalsView releasedAnimalsView)
    {
        (_habitatType, _mapView) = (habitatType, mapView);
        _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.HabitatInfo);
        mapView.DisableClickableDecos();
        mapView.DisableClickableAnimals();
        if (string.IsNullOrEmpty(habitatType))
            _logger.ErrorLog("AnimalHabitatPopupController.Init() habitat type is null");
        else
        {
            infoView.Init(habitatType);
            releasedAnimalsView.Init(habitatType);
            ReportHabitatTab(HABITAT_TAB_SOURCE_START);
        }
        _view.PlayAnimation(ANIM_SHOW);
        _hardwareEventUtils.RegisterBackButtonEvent(BackButtonContext, OnBackButton);
    }

    public void OnClickHabitatTab() => ReportHabitatTab(HABITAT_TAB_SOURCE_CLICK);

    public void OnClickAnimalsTab() => _analytics.ViewReleasedAnimalsTab(_habitatType, _manager.GetHabitat(_habitatType)?.ReleasedAnimals ?? 0);

    public void OnClickClose()
    {
        _habitatStateInputMgr.SetState(AnimalSanctuaryHabitatState.Default);
        _hardwareEventUtils.UnregisterBackButtonEvent(BackButtonContext, OnBackButton);
        _mapView?.EnableClickableAnimals();
        _mapView?.EnableClickableDecos();
        _view.PlayAnimation(ANIM_HIDE);
        _updateMgr.StartSequence(_view.DestroySelfOnFinish());
    }

    public void Dispose()
    {
        _hardwareEventUtils.UnregisterBackButtonEvent(BackButtonContext, OnBackButton);
        _mapView = null;
    }

    private void ReportHabitatTab(string source)
    {
        var level = _manager.GetHabitat(_habitatType)?.HabitatLevel ?? 0;
        _analytics.ViewHabitatInfoTab(_habitatType, level, source, _manager.GetXpRequiredForHabitatLevel(_habitatType, level + 1));
    }

    private void OnBackButton() => _updateMgr.StartSequence(DoCloseTwice());

    private IEnumerator DoCloseTwice()
    {
        OnClickClose();
        yield return SecondClose;
        if (_view.Exists())
            OnClickClose();
    }
}
