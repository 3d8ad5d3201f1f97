/// <summary>Shows the running events on the button, one at a time.</summary>
public class EventHubHudButtonEventInfoGroupView : MonobehaviorView
{
    public GameObject? NoEventsGroup;
    public Transform? EventInfoParent;
    public GameObject? EventInfoTemplate;

    /// <summary>So many at once.</summary>
    public int MaxEventInfoViews = 1;

    private readonly List<EventHubHudButtonEventInfoView> _eventInfoViews = [];

    /// <summary>For tools that want to look at one of them.</summary>
    public static bool DoNotRotateEventInfos { get; set; }

    public void SetEventInfoViews(List<CardCreationEntry> entries)
    {
        foreach (var old in _eventInfoViews)
            Destroy(old.OrNull()?.GameObject);
        _eventInfoViews.Clear();
        for (var i = 0; i < entries.Count; i++)
        {
            var info = Instantiate(EventInfoTemplate!, EventInfoParent!).GetComponent<EventHubHudButtonEventInfoView>()!;
            info.GameObject.SetActive(true);
            info.TimerExpiredChanged += UpdateVisibility;
            info.FinishedIdle += ShowNext;
            info.InitEventInfo(entries[i], i);
            _eventInfoViews.Add(info);
        }
        UpdateVisibility();
    }

    public void StopUpdating() => _eventInfoViews.ForEach(static info => info.StopUpdating());

    protected override void RegisterController()
    {
    }

    /// <summary>What is over is not shown; the first of the others are.</summary>
    private void UpdateVisibility()
    {
        var visible = 0;
        foreach (var info in _eventInfoViews)
        {
            var isShown = visible < MaxEventInfoViews && !IsOver(info);
            info.GameObject.SetActive(isShown);
            visible += isShown ? 1 : 0;
        }
        NoEventsGroup.OrNull()?.SetActive(visible == 0);
    }

    private void ShowNext(int indexJustFinished)
    {
        if (DoNotRotateEventInfos || _eventInfoViews.Count < 2 || indexJustFinished >= _eventInfoViews.Count)
            return;
        _eventInfoViews[indexJustFinished].GameObject.SetActive(false);
        var next = Enumerable.Range(1, _eventInfoViews.Count).Select(step => _eventInfoViews[(indexJustFinished + step) % _eventInfoViews.Count])
            .FirstOrDefault(static info => !IsOver(info));
        next?.GameObject.SetActive(true);
        NoEventsGroup.OrNull()?.SetActive(next == null);
    }

    private static bool IsOver(EventHubHudButtonEventInfoView info) => info.IsTimerExpired && info.CanCardTypeExpire;
}
