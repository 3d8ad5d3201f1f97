/// <summary>Tells of the season's board who will soon be behind the last island.</summary>
public class EndOfWorldLeaderboardTeaserAnnouncementPanelView : AnnouncementPanel
{
    public EndOfWorldLeaderboardTeaserInfoView? TeaserInfoView;

    private string? overrideBgImgUrl;

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            if (panelController != null)
                return panelController;
            SetImagesRequiredToShowAnnouncement();
            return panelController = new EndOfWorldLeaderboardTeaserAnnouncementPanelController(this, requiredImagesToShow, Services.Of<IGenericDialogManager>(), Root,
                new AnnouncementPanelAnalytics(), Services.Of<IEndOfWorldManager>(), Services.Of<IEndOfWorldLeaderboardManager>());
        }
    }

    public void InitTeaserInfo() => TeaserInfoView!.Init();

    public void SetOverrideBgImage(string? url) => overrideBgImgUrl = url;

    protected override string GetBgImgUrl() => string.IsNullOrEmpty(overrideBgImgUrl) ? base.GetBgImgUrl() : overrideBgImgUrl;
}

public class EndOfWorldLeaderboardTeaserAnnouncementPanelController : AnnouncementPanelController
{
    private readonly IEndOfWorldManager eowManager;

    public EndOfWorldLeaderboardTeaserAnnouncementPanelController(EndOfWorldLeaderboardTeaserAnnouncementPanelView view,
        List<IUrlToImgState>? requiredImagesToShow, IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot,
        IAnnouncementPanelAnalytics analytics, IEndOfWorldManager eowManager, IEndOfWorldLeaderboardManager eowLeaderboardManager)
        : base(view, requiredImagesToShow, genericDialog, announcementRoot, analytics)
    {
        this.eowManager = eowManager;
        view.InitTeaserInfo();
        view.SetOverrideBgImage(eowLeaderboardManager.GetEndOfWorldLeaderboardConfig()?.TeaserDipsUrl);
    }

    public override DateTime? GetEndTime() => eowManager.GetCurrentSeason(false)?.EndTime;
}
