using System.Collections;

/// <summary>The invitation to an event, inside its card.</summary>
public interface IHubDipsAnnouncement
{
    void InitAnnouncement(IDIPSCampaign campaign, Action<string> onAnnouncementClicked, IHubOptInCardView view, IEventHubTicker ticker);

    void InitAnnouncement(IDIPSCampaign campaign);

    void SetAnnouncementImageBaked(Sprite sprite);

    void SetAnnouncementTimerPosManual(Vector2 pos);
}

public class HubDipsAnnouncement : Component, IHubDipsAnnouncement
{
    public AnnouncementPanel? AnnouncementPanel;

    /// <summary>Comes instead where there are several tasks to choose from.</summary>
    [OptionalReference]
    public AnnouncementPanel? choice;

    /// <summary>Pictures of those tasks.</summary>
    [OptionalReference]
    public Image[] tasks = [];

    private IHubOptInCardView? view;
    private IEventHubTicker? ticker;
    private Action<string>? onAnnouncementClicked;
    private string campaignId = "";

    /// <summary>Only those come back in the middle that were hidden at the side.</summary>
    private bool _wereButtonsEverActive;

    private GameObject? Buttons => AnnouncementPanel.OrNull()?.buttonObj.OrNull();

    private DIPSCampaignInstanceData? PlayersCampaign => DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId);

    public void InitAnnouncement(IDIPSCampaign campaign, Action<string> onClicked, IHubOptInCardView cardView, IEventHubTicker hubTicker)
    {
        (view, ticker, onAnnouncementClicked) = (cardView, hubTicker, onClicked);
        view.CenteringChanged += OnCenteringChanged;
        ticker.SubscribeToTickedAction(OnTick);
        InitAnnouncement(campaign);
    }

    public void InitAnnouncement(IDIPSCampaign campaign)
    {
        campaignId = campaign.CampaignId;
        if (AnnouncementCfgCollection.Inst?.GetAnnouncementCfgById(campaignId) is { } announcement)
        {
            if (choice.Exists() && announcement.ButtonTwoCfg != null)
            {
                AnnouncementPanel!.GameObject.SetActive(false);
                choice.GameObject.SetActive(true);
                AnnouncementPanel = choice;
                ShowTasks(announcement);
            }
            AnnouncementPanel!.TryInitializePanelWithRetry(announcement, PlayersCampaign, null);
        }
        OnCenteringChanged(view?.IsCentered == true);
    }

    /// <summary>Wired to the panel's buttons, with 1, 2 or 3.</summary>
    public void ActionButtonClicked(int buttonIndex)
    {
        StopListening();
        onAnnouncementClicked?.Invoke(campaignId);
        if (AnnouncementPanel.OrNull()?.cfg is not { } cfg)
            return;
        var button = buttonIndex switch { 1 => cfg.ButtonOneCfg, 2 => cfg.ButtonTwoCfg, 3 => cfg.ButtonThreeCfg, _ => null };
        if (button == null && buttonIndex != 1)
        {
            HOKU.Error(buttonIndex switch
            {
                2 => "Announcement button two cfg is null",
                3 => "Announcement button three cfg is null",
                _ => "Invalid announcement button action index",
            }, HOKU.Topic.ANNOUNCEMENT);
            return;
        }
        AnnouncementButtonAction.Inst.OrNull()?.GetCfgAndProcessButtonAction(
            AnnouncementPanel!, PlayersCampaign, true, button);
    }

    public void SetAnnouncementImageBaked(Sprite sprite) => UpdateMgr.Inst.StartSequence(GameObject, Bake(sprite));

    public void SetAnnouncementTimerPosManual(Vector2 pos) => AnnouncementPanel.OrNull()?.timerObj.OrNull()?.RectTransform.AnchoredPosition = pos;

    protected override void OnDestroyed()
    {
        StopListening();
        view = null;
    }

    private void ShowTasks(AnnouncementCfg announcement)
    {
        foreach (var (picture, button) in tasks.Zip(announcement.GetAnncButtonCfgs()))
        {
            Services.Of<IEventHubIconManager>().GetEventIcon(AnnouncementCfg.GetGoalIdFromButtonCommand(button?.btnActionCommand), out var icon, out _, out _);
            if (icon.Exists())
                picture.Sprite = icon;
        }
    }

    private IEnumerator Bake(Sprite sprite)
    {
        yield return 0.05f;
        AnnouncementPanel.OrNull()?.bgUrlToImg.OrNull()?.ImageUI?.Sprite = sprite;
    }

    private void OnCenteringChanged(bool isCentered)
    {
        _wereButtonsEverActive |= Buttons?.ActiveSelf == true;
        if (_wereButtonsEverActive)
            Buttons?.SetActive(isCentered);
    }

    private void OnTick()
    {
        if (AnnouncementPanel.OrNull()?.cfg?.IsExpired == true)
            view?.Dismiss();
    }

    private void StopListening()
    {
        ticker?.UnsubscribeToTickedAction(OnTick);
        if (view.Exists())
            view!.CenteringChanged -= OnCenteringChanged;
    }
}
