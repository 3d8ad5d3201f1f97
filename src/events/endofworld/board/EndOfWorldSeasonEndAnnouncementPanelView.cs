/// <summary>Tells that a season is over, and which.</summary>
public class EndOfWorldSeasonEndAnnouncementPanelView : AnnouncementPanel
{
    public Label? seasonText;

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            if (panelController != null)
                return panelController;
            SetImagesRequiredToShowAnnouncement();
            return panelController = new EndOfWorldSeasonEndAnnouncementPanelController(this, requiredImagesToShow, Services.Of<IGenericDialogManager>(), Root,
                new AnnouncementPanelAnalytics(), Services.Of<IEndOfWorldManager>(), Services.Of<ITextWrapper>());
        }
    }

    public void SetSeasonText(string text) => seasonText?.Text = text;
}

public class EndOfWorldSeasonEndAnnouncementPanelController : AnnouncementPanelController
{
    private const string AVAILABLE_SOON_TEXT_KEY = "eoc_available_soon";
    private const string SEASON_TEXT_KEY = "eoc_season";

    public EndOfWorldSeasonEndAnnouncementPanelController(EndOfWorldSeasonEndAnnouncementPanelView view, List<IUrlToImgState>? requiredImagesToShow,
        IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, IEndOfWorldManager eowManager,
        ITextWrapper textWrapper) : base(view, requiredImagesToShow, genericDialog, announcementRoot, analytics)
    {
        // Between two seasons it is the one that has just ended.
        var name = eowManager.GetCurrentSeason(false)?.SeasonName ?? eowManager.TryGetSeasonNameByTime(CurrentTime.Now().ToLocalTime().AddHours(-1));
        view.SetSeasonText($"{textWrapper.TranslateIfContains(SEASON_TEXT_KEY, [])} "
            + (string.IsNullOrEmpty(name) ? textWrapper.TranslateIfContains(AVAILABLE_SOON_TEXT_KEY, []) : name));
    }
}
