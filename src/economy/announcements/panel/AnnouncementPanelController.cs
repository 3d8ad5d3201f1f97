/// <summary>
/// Decides whether a panel's record is acceptable and when its pictures have taken too long. The
/// panel calls HasValidConfig first and Init once the record is accepted; its timeout sequence
/// calls ResetTimeoutTimer, and then Tick for as long as NeedsToWaitForRequiredImagesToDownload is
/// true. A timeout that finds the panel still hidden reports the background's address, shows an
/// alert and closes the announcement through its root.
/// </summary>
public interface IAnnouncementPanelController
{
    void ResetTimeoutTimer();

    void Tick(float deltaTime);

    void Init(IAnnouncementCfg cfg);

    void AfterAnnouncementInited(IAnnouncementCfg cfg);

    void OnAnnouncementShowStart();

    void Exit();

    void ViewDestroyed();

    bool NeedsToWaitForRequiredImagesToDownload();

    bool HasValidConfig(IAnnouncementCfg cfg);

    bool SetsEndTime();

    DateTime? GetEndTime();
}

/// <summary>Decides whether an announcement fits its panel, dresses it, and gives up on pictures that don't come.</summary>
public class AnnouncementPanelController(IAnnouncementPanelView view, List<IUrlToImgState>? requiredImagesToShow, IGenericDialogManager genericDialog,
    IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics) : IAnnouncementPanelController
{
    public const string UNKNOWN_URL = "unknown";
    public const string TIMEOUT_TITLE_KEY = "whoops";
    public const string TIMEOUT_BODY_KEY = "error_assetdownload_msg";

    /// <summary>Panels take announcements whose buttons and rewards don't match.</summary>
    public static bool DoNotCheckButtons;

    protected readonly IAnnouncementPanelView _view = view;
    protected IAnnouncementCfg? announcementCfg;

    private float _timeoutTime;

    public void ResetTimeoutTimer() => _timeoutTime = 0;

    public void Tick(float deltaTime)
    {
        _timeoutTime += deltaTime;
        // Each call past the limit comes here again, so the caller has to stop ticking once
        // NeedsToWaitForRequiredImagesToDownload is false.
        if (_timeoutTime >= AnnouncementPanel.WhiteTextureTimeout)
            DownloadTimedOut();
    }

    public virtual void Init(IAnnouncementCfg cfg)
    {
        announcementCfg = cfg;
        _view.TurnOffAllThemedObjects();
        _view.TurnOnThemedObjects(cfg.ThemeId);
    }

    public virtual void AfterAnnouncementInited(IAnnouncementCfg cfg)
    {
    }

    public virtual void OnAnnouncementShowStart()
    {
    }

    public void Exit() => announcementRoot?.Exit();

    public virtual void ViewDestroyed()
    {
    }

    /// <summary>
    /// Reaching the limit ends the wait even though a failed download keeps IsDownloading true. A
    /// null list means that there is nothing to wait for.
    /// </summary>
    public bool NeedsToWaitForRequiredImagesToDownload() =>
        _timeoutTime < AnnouncementPanel.WhiteTextureTimeout && requiredImagesToShow?.Exists(static image => image.IsDownloading) == true;

    public virtual bool HasValidConfig(IAnnouncementCfg cfg)
    {
        // One button fits any number of rewards. Otherwise the counts must agree: 2 buttons with 2
        // reward ids pass, 3 buttons with 2 are reported and refused.
        if (DoNotCheckButtons || cfg.GetNumButtons() is 1 || cfg.GetNumButtons() == cfg.GetOfferRewardIds().Count)
            return true;
        TempAnalyticHelper.SendTempAnalytic("offer_button_mismatch", cfg.Id);
        return false;
    }

    public bool SetsEndTime() => GetEndTime() != null;

    /// <summary>
    /// A subclass with an end time of its own overrides this. SetsEndTime follows from it, and
    /// UpdateTimerText then counts down to that time.
    /// </summary>
    public virtual DateTime? GetEndTime() => null;

    private void DownloadTimedOut()
    {
        // A panel that has been revealed in the meantime needs no alert.
        if (!_view.IsAnnouncementStillHidden())
            return;
        analytics.SendWhiteTextureTimeoutEvent(_view.cfg?.BgImgUrl ?? UNKNOWN_URL);
        genericDialog.Alert(TIMEOUT_TITLE_KEY, TIMEOUT_BODY_KEY, callback_: Exit);
    }
}

public interface IAnnouncementPanelAnalytics
{
    void SendWhiteTextureTimeoutEvent(string url);
}

public sealed class AnnouncementPanelAnalytics : IAnnouncementPanelAnalytics
{
    public void SendWhiteTextureTimeoutEvent(string url) => TempAnalyticHelper.SendTempAnalytic("white_fix_timeout", url);
}
