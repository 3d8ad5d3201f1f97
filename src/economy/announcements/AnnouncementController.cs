/*
 * Takes an announcement from its id to a visible panel and moves on to the next one after hiding.
 * ShowAnnouncementById queues the request or passes it to ShowAnnouncementByIdInternal, which
 * picks a panel, clears the state of the last show and initializes the panel.
 * FinishShowAnnouncement then hands DoShow to the dialog manager, at once or when the panel raises
 * InitializedLater. The fields panel, dipsCampaign, isHiding and isClickedExit exist once and
 * belong to the latest announcement, so they must be set before the panel is initialized.
 */
using System.Collections;

/// <summary>
/// Shows announcements in the panels of their templates, through the queue of all dialogs. While one shows, further ones wait here.
/// </summary>
public partial class AnnouncementController : AnnouncementControllerBase, IPopoutDialogController, IAnnouncementController, IAnnouncementRoot
{
    public const string DEFAULT_TEMPLATE_ID = "DEFAULT";
    public const string HIDE_ANIM = "hide";
    public static readonly string hideScaleAnim = "hide_multiOffer";

    /// <summary>Templates are made when they are needed and unloaded after hiding.</summary>
    public static bool enableTemplateDynamicLoading;

    public AnnouncementTemplate[] announcementTemplates = [];
    public bool SupportQueue = true;

    private const string BackContext = "Announcement";
    private const float FailSafeDelay = 5;
    private const float PauseBetweenAnnouncements = 0.5f;

    private IHardwareEventUtils? hardwareEventUtils;
    private AnnouncementPanel? panel;
    private DIPSCampaignInstanceData? dipsCampaign;
    private IAnnouncementQueue? announcementQueue;
    private bool isPauseBackButton;
    private bool hasRegisteredBackButton;

    public static AnnouncementController? Inst => Sole<AnnouncementController>.Inst;

    /// <summary>The player closed the announcement without taking what it offered.</summary>
    public bool isClickedExit { get; protected set; }

    public bool IsExitClicked => isClickedExit;

    public bool IsAnnouncementQueued => announcementQueue?.HasQueuedAnnouncements() == true;

    /// <summary>
    /// The dialog manager may still hold a controller that has been destroyed, hence the check on
    /// itself.
    /// </summary>
    bool IPopoutDialogController.IsShowing => this.Exists() && IsShowing();

    /// <summary>
    /// After a plain hide the field still holds the panel, so being active is what counts.
    /// </summary>
    public bool IsShowing() => panel.Exists() && panel.GameObject.ActiveSelf;

    public bool ShouldQueueAnnouncement() => IsShowing() && SupportQueue;

    /// <summary>
    /// True means that the announcement shows or is set to show. False covers failures and also a
    /// queued request, whose callback travels with it. On failure the callback isn't called here,
    /// so callers have to go by the result; showErrorPopupOnTimeout and triggerType matter only to
    /// a queued request.
    /// </summary>
    public bool ShowAnnouncementById(string id, DIPSCampaignInstanceData? dipsCampaign = null, bool showErrorPopupOnTimeout = false,
        Action<bool, AnnouncementCfg?>? callback = null, DIPSTriggerType triggerType = DIPSTriggerType.NONE)
    {
        try
        {
            var cfg = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(id);
            // Comes before the check for null, so an unknown id is queued too while a panel shows.
            if (ShouldQueueAnnouncement())
            {
                announcementQueue ??= new AnnouncementQueue(new LorvaneLoggerWrapper());
                announcementQueue.QueueAnnouncement(new QueuedAnnouncement(id, dipsCampaign, showErrorPopupOnTimeout, callback, triggerType));
                return false;
            }
            if (cfg == null)
            {
                HOKU.Error("no announcement cfg found by id", HOKU.Topic.ANNOUNCEMENT, id);
                return false;
            }
            if (!ShowAnnouncementByIdInternal(cfg, id, dipsCampaign))
                return false;
            callback?.Invoke(true, cfg);
            // Also started for a panel that is still retrying its images.
            UpdateMgr.Inst.StartSequence(FailSafeHideIfNoBGImageShows(id));
            return true;
        }
        catch (Exception exception)
        {
            // Wrapped so that the report names the announcement's id.
            Log.Exception(new InvalidOperationException(id, exception));
            return false;
        }
    }

    public void TriggerDipsAnnouncement(string announcementId) =>
        GetDIPSCfg()?.GetCampaignByID(announcementId)?.TriggerPopup(DIPSTriggerType.NONE, false, false, true);

    public void Exit() => OnClickExit();

    /// <summary>Escape presses the only button of an announcement that can't be closed.</summary>
    public void HideDialog()
    {
        // Without a button to press nothing happens and the announcement stays.
        if (panel.OrNull() is { cfg.isHideExitButton: true } shown)
            shown.buttonOneObj.OrNull()?.GetComponent<BetterButton>()?.Press();
        else
            WayOff.Take(panel.OrNull()?.GameObject, Hide);
    }

    /// <summary>
    /// Without a campaign or its data the comparison with null is false, so such announcements hide
    /// plainly.
    /// </summary>
    public bool CanPlayScaleInAnimation() => dipsCampaign?.GetCampaignData()?.GetDurationInSeconds() > 0;

    public string GetUIScreenNameForAnalytics(AnnouncementCfg cfg) => $"Announcement.{cfg.id}";

    public string GetUIScreenClassNameForAnalytics() => nameof(AnnouncementController);

    protected override void OnCreated()
    {
        if (!Sole<AnnouncementController>.Claim(this))
            return;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        // Reaches the ready panels only; those made from a placeholder get their handler in
        // LoadPanel.
        foreach (var template in announcementTemplates)
            template.announcementTemplate.OrNull()?.OnHideFinished += AnnouncementPanelHidden;
    }

    protected override void OnDestroyed()
    {
        if (!Sole<AnnouncementController>.Leave(this))
            return;
        // Otherwise the back button would stay paused, or bound to a controller that no longer
        // exists.
        ReleaseBackButton();
        foreach (var template in announcementTemplates)
            template.announcementTemplate.OrNull()?.OnHideFinished -= AnnouncementPanelHidden;
    }

    private bool ShowAnnouncementByIdInternal(AnnouncementCfg cfg, string id, DIPSCampaignInstanceData? campaign)
    {
        // Has to come before the panel is replaced: the reset writes to the current panel and then
        // sets the field to null.
        if (needToResetPositionAfterShrinkAnim)
            ResetAnchorPositionFromShrinkAnimation();
        // The previous panel may still be waiting for its images; it must not start a dialog once
        // another announcement has taken over.
        panel.OrNull()?.InitializedLater -= ShowInitializedLater;
        panel = GetPanelFor(cfg);
        if (panel == null)
        {
            HOKU.Error("no announcement template found", HOKU.Topic.ANNOUNCEMENT, $"templateId = {cfg.GetTemplateId()}");
            return false;
        }
        isClickedExit = isHiding = false;
        dipsCampaign = campaign;
        switch (panel.TryInitializePanelWithRetry(cfg, campaign, this))
        {
            case AnnouncementPanelInitResult.FailedFromImageInitButRetrying:
                // Returns true although nothing is visible yet; ShowInitializedLater does the rest
                // when the panel is ready.
                panel.InitializedLater += ShowInitializedLater;
                return true;
            case AnnouncementPanelInitResult.FailedDoNotRetry:
                HOKU.Error("announcement did not init and did not want to retry (likely a failed HasValidConfig check; check buttons)",
                    HOKU.Topic.ANNOUNCEMENT, $"cfg.id = {id}");
                return false;
            default:
                return FinishShowAnnouncement(cfg);
        }
    }

    /// <summary>One that has to wait for its turn among the dialogs will show, too.</summary>
    private bool FinishShowAnnouncement(AnnouncementCfg cfg)
    {
        var hasFailed = false;
        PopoutDialogMgr.Inst!.StartDialog(DoShow(cfg, success =>
        {
            // Called from within DoShow, so the impression is counted when the panel really
            // appears, not when the dialog is requested.
            hasFailed = !success;
            if (success)
                UpdateOfferImpression();
        }), SequenceType.RealTime, true, DialogType.DIALOG, this);
        // The flag is set by now only if DoShow ran at once and found no panel. A failure after
        // waiting comes too late for this result.
        return !hasFailed;
    }

    private void ShowInitializedLater()
    {
        // Removed first, so that a further raise of the event doesn't start a second dialog.
        panel!.InitializedLater -= ShowInitializedLater;
        if (panel.cfg is { } cfg)
            FinishShowAnnouncement(cfg);
    }

    private IEnumerator FailSafeHideIfNoBGImageShows(string id)
    {
        yield return FailSafeDelay;
        // Closes nothing if the panel is gone, inactive or has its images by now.
        if (!panel.Exists() || !panel.IsActiveAndEnabled || !panel.ImageMissing())
            yield break;
        HOKU.Error("AnnouncementController.FailSafeHideIfNoImageShows ImageMissing, hiding announcement", HOKU.Topic.ANNOUNCEMENT, $"id = {id}");
        // Stops first, so that an image arriving late finds no listener while the panel closes.
        panel.StopListeningForImageDownload();
        panel.OnClickExit();
    }

    /// <summary>The next one, whatever panel the last one showed in: as long as one waits, the shop stays closed.</summary>
    private void AnnouncementPanelHidden()
    {
        if (IsAnnouncementQueued)
            UpdateMgr.Inst.StartSequence(GameObject, DoShowNext());
    }

    private IEnumerator DoShowNext()
    {
        // If another announcement appears during the pause, the loop doesn't start and the waiting
        // ones stay queued until that one has hidden.
        yield return PauseBetweenAnnouncements;
        // One that can't show gives way to those behind it.
        while (IsAnnouncementQueued && !IsShowing())
            announcementQueue!.PopAnnouncement()!.Show(this);
    }

    [Serializable]
    public class AnnouncementTemplate
    {
        /// <summary>
        /// With duplicate ids the first template in the array is found.
        /// </summary>
        public string templateId = "";
        public AnnouncementPanel? announcementTemplate;

        /// <summary>Stands for the same template where templates are loaded on demand.</summary>
        [OptionalReference]
        public PrefabInstance? templateInstance;
    }
}

/// <summary>Lets commands in configuration open an announcement.</summary>
public sealed class ToAnnouncementAction
{
    public static ToAnnouncementAction Inst => field ??= new();

    public void OpenAnnouncementFromLiveOps(string announcementId) => OpenAnnouncement(AnnouncementController.Inst.OrNull(), announcementId);

    /// <summary>
    /// Without a controller, as before it is created or after it is destroyed, the command does
    /// nothing.
    /// </summary>
    public void OpenAnnouncement(IAnnouncementController? controller, string announcementId) => controller?.TriggerDipsAnnouncement(announcementId);
}
