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

    /// <summary>The pictures of three tasks to choose from. An event with a single one shows <see cref="single"/> instead.</summary>
    public GameObject[] choice = [];

    [OptionalReference]
    public GameObject? single;

    private IHubOptInCardView? view;
    private IEventHubTicker? ticker;
    private Action<string>? onAnnouncementClicked;
    private string campaignId = "";
    private bool _wereButtonsEverActive;

    private GameObject? Buttons => AnnouncementPanel.OrNull()?.buttonObj.OrNull();

    private DIPSCampaignInstanceData? PlayersCampaign => DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(campaignId);

    /// <summary>Those that were hidden at the side count.</summary>
    private bool HasButtons => _wereButtonsEverActive |= Buttons?.ActiveSelf == true;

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
            AnnouncementPanel!.TryInitializePanelWithRetry(announcement, PlayersCampaign, null);
            single.OrNull()?.SetActive(announcement.ButtonTwoCfg == null);
            foreach (var part in choice)
                part.SetActive(announcement.ButtonTwoCfg != null);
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

    private IEnumerator Bake(Sprite sprite)
    {
        yield return 0.05f;
        AnnouncementPanel.OrNull()?.bgUrlToImg.OrNull()?.ImageUI?.Sprite = sprite;
    }

    private void OnCenteringChanged(bool isCentered)
    {
        if (HasButtons)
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
