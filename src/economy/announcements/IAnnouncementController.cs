/// <summary>Shows announcements, one after another.</summary>
public interface IAnnouncementController
{
    bool IsAnnouncementQueued { get; }

    /// <summary>
    /// False if the announcement can't be shown, and also if it has to wait behind another one. The callback comes only when it shows.
    /// </summary>
    bool ShowAnnouncementById(string id, DIPSCampaignInstanceData? dipsCampaign = null, bool showErrorPopupOnTimeout = false,
        Action<bool, AnnouncementCfg?>? callback = null, DIPSTriggerType triggerType = DIPSTriggerType.NONE);

    /// <summary>Opens the announcement of a campaign, whoever it is for.</summary>
    void TriggerDipsAnnouncement(string announcementId);

    void OnClickExit();

    /// <param name="buttonIndex">1 to 3.</param>
    void CallForActionButtonClicked(int buttonIndex);
}

/// <summary>Whatever a panel stands in: it can be closed.</summary>
public interface IAnnouncementRoot
{
    void Exit();
}
