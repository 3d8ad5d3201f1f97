/// <summary>What has happened in the club: the newest piece of news, or a list of them.</summary>
public sealed class ChatV2ClubActivityController(ChatV2ClubActivityView view, IChatV2CfgDBWrapper config, ChatV2Manager chatManager, IChatV2Analytics analytics)
    : ChatFeed(config, chatManager)
{
    /// <summary>
    /// Show chooses by it between the full list and the short form, so it has to be set before a
    /// refresh.
    /// </summary>
    private bool _uiExpanded;

    public void RefreshUI() => ShowKnown();

    public void ResetUI()
    {
        _uiExpanded = false;
        view.ResetUI();
    }

    public override void ResetData()
    {
        _uiExpanded = false;
        base.ResetData();
    }

    public void OnExpandUIStarted()
    {
        _uiExpanded = true;
        // Clears away the items of the short form before the full list is drawn.
        view.ClearListItems();
        RefreshUI();
        analytics.SendActivityExpanded(ClubId);
    }

    public void OnCollapseUIFinished()
    {
        _uiExpanded = false;
        RefreshUI();
        analytics.SendActivityCollapsed(ClubId);
    }

    /// <summary>
    /// The cursor is null, so this feed doesn't ask for older pages.
    /// </summary>
    protected override void Fetch(string clubId, bool latestOnly, Action<ChatMessagesPagingModel?, ChatOperationError?> handler) =>
        Manager.GetSystemMessages(clubId, Config.ActivityMessageFetchSize, null, latestOnly, LatestMsgId, handler);

    protected override void Show(IReadOnlyList<ChatV2MessageSlotModel>? added)
    {
        // With nothing added, no event is sent, but the view is still drawn from the known slots.
        foreach (var slot in added ?? [])
            analytics.SendActivityReceived(ClubId, slot.Msg.content);
        if (_uiExpanded)
            view.CreateMsgFullUI(added, Messages.Slots, Config.MaxActivitiesForUI);
        else
            view.CreateMsgPartialUI(added, Messages.Slots);
    }
}
