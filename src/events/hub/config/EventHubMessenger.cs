public class ActivateNewEventQuestEventData
{
    public IEventQuestHubConfig Config = null!;
}

/// <summary>What the hub's cards and screens tell each other.</summary>
public interface IEventHubMessenger
{
    event Action<ActivateNewEventQuestEventData>? ActivateNewEventQuest;

    event Action<IDozodUVezEventHubConfig>? ActivateNewDozodUVezEvent;

    event Action<IPowerStreakEventHubConfig>? ActivateNewPowerStreakEvent;

    event Action? FindTributeClicked;

    event Action? IslandClicked;

    event Action? HubCardDismissed;

    event Action? RefreshInventory;

    /// <summary>True before the hub comes, false before it goes.</summary>
    event Action<bool>? AboutToChangeHubVisibility;

    event Action<string>? AnnouncementPurchased;

    void SendActivateNewEventQuestMessage(ActivateNewEventQuestEventData eventData);

    void SendActivateNewDozodUVezEventMessage(IDozodUVezEventHubConfig config);

    void SendActivateNewPowerStreakEventMessage(IPowerStreakEventHubConfig config);

    void SendFindTributeClickedMessage();

    void SendIslandClickedMessage();

    void SendHubCardDismissedMessage();

    void SendAboutToChangeHubVisibilityMessage(bool willBeVisible);

    void SendRefreshInventoryEvent();

    void SendAnnouncementPurchasedEvent(string announcementId);
}

public sealed partial class EventHubMessenger : IEventHubMessenger
{
    public event Action<ActivateNewEventQuestEventData>? ActivateNewEventQuest;

    public event Action<IDozodUVezEventHubConfig>? ActivateNewDozodUVezEvent;

    public event Action<IPowerStreakEventHubConfig>? ActivateNewPowerStreakEvent;

    public event Action? FindTributeClicked;

    public event Action? IslandClicked;

    public event Action? HubCardDismissed;

    public event Action? RefreshInventory;

    public event Action<bool>? AboutToChangeHubVisibility;

    public event Action<string>? AnnouncementPurchased;

    public void SendActivateNewEventQuestMessage(ActivateNewEventQuestEventData eventData) => ActivateNewEventQuest?.Invoke(eventData);

    public void SendActivateNewDozodUVezEventMessage(IDozodUVezEventHubConfig config) => ActivateNewDozodUVezEvent?.Invoke(config);

    public void SendActivateNewPowerStreakEventMessage(IPowerStreakEventHubConfig config) => ActivateNewPowerStreakEvent?.Invoke(config);

    public void SendFindTributeClickedMessage() => FindTributeClicked?.Invoke();

    public void SendIslandClickedMessage() => IslandClicked?.Invoke();

    public void SendHubCardDismissedMessage() => HubCardDismissed?.Invoke();

    public void SendAboutToChangeHubVisibilityMessage(bool willBeVisible) => AboutToChangeHubVisibility?.Invoke(willBeVisible);

    public void SendRefreshInventoryEvent() => RefreshInventory?.Invoke();

    public void SendAnnouncementPurchasedEvent(string announcementId) => AnnouncementPurchased?.Invoke(announcementId);
}
