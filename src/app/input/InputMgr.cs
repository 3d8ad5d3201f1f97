/// <summary>
/// Follows each finger from its press to its release and offers new ones to the chain, unless they belong to the interface above the cards.
/// While a dialog or the sign to wait is up, nothing is reported.
/// </summary>
public sealed class InputMgr : Component
{
    private const string CardLayer = "Card Basic";

    private static InputMgr? cInst;

    public readonly ChainOfCommand onTouchBegin = new();

    /// <summary>For screens that hang upside down.</summary>
    public bool mTouchFlipped;

    private readonly Dictionary<int, TouchRef> tracked = [];
    private readonly HashSet<int> liftedMeanwhile = [];
    private readonly List<Action<TouchRef>> newSubscribers = [];
    private readonly List<RaycastResult> hits = [];

    public static InputMgr Inst => cInst.Exists() ? cInst : new GameObject(nameof(InputMgr)).AddComponent<InputMgr>();

    public static bool InstEnabled => cInst.Exists();

    /// <summary>Hands over the touches that are already in progress, each once.</summary>
    public void KickInSubscriber(Action<TouchRef> callback) => newSubscribers.Add(callback);

    public Vector2 AdjustRawTouchPos(float x, float y) => mTouchFlipped ? new Vector2(Screen.Width - x, Screen.Height - y) : new Vector2(x, y);

    protected override void OnCreated()
    {
        if (!cInst.Exists())
            cInst = this;
    }

    protected override void OnDestroyed()
    {
        onTouchBegin.UnsubscribeAll();
        if (cInst == this)
            cInst = null;
    }

    protected override void OnStep()
    {
        NoteLiftedFingers();
        if (VexoApplication.Instance is { IsModalOrSpinner: true })
            return;
        FollowFingers();
        newSubscribers.Clear();
        foreach (var touch in Input.Touches.ToArray())
            if (touch.Phase == TouchPhase.Began && !tracked.ContainsKey(touch.FingerId) && !IsOnInterface(touch.Position))
                Begin(touch);
    }

    /// <summary>A finger may go, and another press may take its number, while nobody hears of it.</summary>
    private void NoteLiftedFingers()
    {
        foreach (var finger in tracked.Keys)
            if (TouchOf(finger) is null or { Phase: TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled })
                liftedMeanwhile.Add(finger);
    }

    private void FollowFingers()
    {
        foreach (var (finger, touchRef) in tracked.ToArray())
        {
            newSubscribers.ForEach(subscriber => subscriber(touchRef));
            if (touchRef.active && !liftedMeanwhile.Contains(finger))
            {
                touchRef.MoveTo(PositionOf(TouchOf(finger)!.Value));
                continue;
            }
            touchRef.Release();
            tracked.Remove(finger);
            liftedMeanwhile.Remove(finger);
        }
    }

    private void Begin(Touch touch)
    {
        var touchRef = new TouchRef(PositionOf(touch));
        tracked.Add(touch.FingerId, touchRef);
        onTouchBegin.ExecuteCommand(touchRef);
    }

    private bool IsOnInterface(Vector2 position)
    {
        if (!EventSystem.Current.Exists())
            return false;
        EventSystem.Current.RaycastAll(new PointerEvent { Position = position }, hits);
        var cards = SortingLayers.ValueOf(CardLayer);
        return hits.Exists(hit => hit.Raycaster is BetterGraphicRaycaster raycaster && raycaster.SortOrderPriority > cards);
    }

    private Vector3 PositionOf(Touch touch) => AdjustRawTouchPos(touch.Position.x, touch.Position.y);

    private static Touch? TouchOf(int finger)
    {
        foreach (var touch in Input.Touches)
            if (touch.FingerId == finger)
                return touch;
        return null;
    }
}
