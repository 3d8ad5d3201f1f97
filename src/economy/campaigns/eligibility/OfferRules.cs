// What the pop-up itself has to have: room among the offers, its pictures, its turn in the event hub.

/// <summary>Offers with a time of their own share the room that there is for them.</summary>
public sealed class DurationOfferDipsEligibilityRule(IDIPSCampaignPlayerData playerData) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Null until a controller is registered, and again if null is registered. The checks for room
    /// and for the open offers screen then fall away, and just the one for an offer already running
    /// is left.
    /// </summary>
    private IMultipleOffers_MainController? multipleOffers;

    public void RegisterMultipleOffers_MainController(IMultipleOffers_MainController? controller) => multipleOffers = controller;

    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason)
    {
        // An empty reason means that the campaign passes. A duration below 1 second is no timed
        // offer and needs no room. Announcements are judged by the room for several offers; other
        // pop-ups are blocked as soon as any campaign is active in the NORMAL store.
        var reason = question.IsTheoretical || question.Campaign.GetDurationInSeconds() < 1 ? ""
            : question.Campaign.PopupType == DIPSPopupType.ANNOUNCEMENT ? WhyNoAnnouncement(question.Campaign)
            : playerData.GetActiveCampaign(ShopMainStore.EStoreType.NORMAL) != null ? "AnotherDurationCampaignActive"
            : "";
        return Pass(reason == "", reason, out failReason);
    }

    private string WhyNoAnnouncement(IDIPSCampaign campaign)
    {
        var instance = playerData.TryGetIDIPSCampaignInstanceDataById(campaign.CampaignId);
        // The first match names the reason, so a running offer without room is reported as over
        // the cap, not as already active. A controller without a bucket skips the question of
        // room.
        return multipleOffers?.GetMultipleOffersBucket != null && !multipleOffers.HasRoomForOffer(campaign.CampaignId, instance) ? "MultipleOffersMaxCapReached"
            : instance?.IsActive() == true ? "MultipleOfferCampaignAlreadyActive"
            : multipleOffers?.IsMainUiActive() == true ? "MultipleOffersUIActive"
            : "";
    }
}

public sealed class AnnouncementImageDownloadedDipsEligibilityRule(IAnnouncementCfgCollection announcements, IAnnouncementPreloader preloader)
    : DipsEligibilityRuleBase
{
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason)
    {
        failReason = "";
        // Passes when there is no picture to wait for: a theoretical question, another kind of
        // pop-up, no announcement under this id, or a count of 0.
        if (question.IsTheoretical || question.Campaign.PopupType != DIPSPopupType.ANNOUNCEMENT
            || announcements.GetAnnouncementCfgById(question.Campaign.CampaignId) is not { } announcement || announcement.GetImageDownloadOrErrorCount() == 0)
            return DipsEligibility.Eligible;
        // A question asked without logging leaves the preloader alone, so merely looking doesn't
        // push a download.
        if (question.AllowLogging)
            preloader.BumpDownload(announcement);
        // Set by hand because Answer keeps a reason only for NotEligible, and NotDownloaded would
        // lose it.
        failReason = "AnnouncementImageNotDownloaded";
        return DipsEligibility.NotDownloaded;
    }
}

/// <summary>While the first event is due, only its own invitation comes, and afterwards that one no more.</summary>
public sealed class AnnouncementIntroEventDipsEligibilityRule(IAnnouncementCfgCollection announcements, IEventHubFeatureConfig eventHub,
    IEventHubCardCreatorForIntroEvent introEvent) : DipsEligibilityRuleBase
{
    private const string InboxButton = "pick_your_event_hub_inbox";

    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.IsTheoretical || question.Campaign.PopupType != DIPSPopupType.ANNOUNCEMENT
            || announcements.GetAnnouncementCfgById(question.Campaign.CampaignId) is not { } announcement || !IsBlocked(announcement),
        "AnnouncementBlockedFromIntroEvent", out failReason);

    /// <summary>
    /// Touches just announcements with the inbox button or with "invite" in their id, and only
    /// while the hub is on. Blocked when the two sides differ. Intro event still due: its own
    /// invitation gives true != true and passes, another gives false != true and is blocked. Once
    /// it is done, the two change places. Without an intro config each invitation counts as another
    /// one.
    /// </summary>
    private bool IsBlocked(IAnnouncementCfg announcement) => (announcement.ButtonOneId == InboxButton || announcement.Id.Contains("invite"))
        && eventHub.IsEnabled()
        && (eventHub.GetIntroEventConfig()?.IsIntroEvent(announcement.Id) == true) != introEvent.NeedsToCompleteIntroEvent();
}
