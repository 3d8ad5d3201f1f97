using System.Collections;

public interface IInfoBubbleUIController
{
    void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString);

    void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString, Vector3 offset);

    void DisplayShopV3InfoBubble(Transform caller, string titleString, string descString, Vector3 offset);

    void SetupInfoBubble(Transform transform);

    void QuickDismiss();
}

/// <summary>The one bubble that explains things. It goes after some seconds, at the next touch, or by Escape, which then leaves alone what lies below.</summary>
public partial class InfoBubbleUIController : InfoBubbleBase, IInfoBubbleUIController
{
    public GameObject bubbleInfoObj = null!;
    public GameObject bubbleInfoPointerObj = null!;
    public GameObject infoTextObj = null!;
    public Label bubbleInfoTextField = null!;

    /// <summary>A name with an explanation below it: boosters, and goods of the shop.</summary>
    public GameObject preGameBoosterGrp = null!;
    public Label powerUpTitle = null!;
    public Label powerUpDesc = null!;

    /// <summary>Tells that a helper is among the next cards to buy.</summary>
    public GameObject moreCardsHelperCardsGrp = null!;
    public Animator bubbleInfoAnim = null!;
    public float displayDuration = 6;

    /// <summary>Within the bubble; a touch on them doesn't close it.</summary>
    public BetterButton[] registeredButtons = [];

    [NotStored]
    public bool isShowing;

    [NotStored]
    public bool showingBingoBubble;

    [NotStored]
    public bool showingEventBubble;

    /// <summary>So far what a bubble explains may sway; in units of the interface.</summary>
    private const float MostDrift = 24;

    private readonly List<RaycastResult> hits = [];
    private Canvas? bubbleCanvas;
    private string originalLayerName = "";
    private CoroutineHandle? coro;
    private GameObject? content;
    private Transform? caller;

    /// <summary>Whose bubble the last touch has closed, and where.</summary>
    private (Transform? Caller, Vector2 Place) touchedAway;

    public static InfoBubbleUIController? Inst => Sole<InfoBubbleUIController>.Inst;

    public bool ShowingPanelInfoBubble => isShowing;

    public bool ShowingInGameBingoInfoBubble => showingBingoBubble;

    public bool ShowingInGameEventInfoBubble => showingEventBubble;

    private BackButtonGuard BackButton => field ??= new BackButtonGuard(Services.Of<IHardwareEventUtils>(), Name);

    private RectTransform Bubble => bubbleInfoObj.RectTransform;

    private RectTransform Pointer => bubbleInfoPointerObj.RectTransform;

    public void DisplayInfoBubble(Transform caller, string text, Vector3 offset, anchorPoints anchor, RectTransform? reference) =>
        DisplayInfoBubbleWithLayer(caller, text, offset, anchor, reference, "", null);

    public void DisplayInfoBubbleWithLayer(Transform caller, string text, Vector3 offset, anchorPoints anchor, RectTransform? reference,
        string newLayer, Action? onCompleted)
    {
        bubbleInfoTextField.Text = Text.Inst.TranslateIfContains(text);
        Display(infoTextObj, caller, offset, anchor, reference, newLayer, onCompleted);
    }

    /// <summary>Above the caller; beside those at the edge of the table, which stand one above the other.</summary>
    public void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString)
    {
        if (caller is RectTransform slot && ScreenSpace.CornersOf(slot) is var (low, high) && low.x < (high.x - low.x) / 2)
            DisplayTitled(caller, titleString, descString, new Vector3(84, 0, 0), anchorPoints.MiddleLeft, "");
        else
            DisplayPreGameInfoBubble(caller, titleString, descString, new Vector3(-5, 80, 0));
    }

    public void DisplayPreGameInfoBubble(Transform caller, string titleString, string descString, Vector3 offset) =>
        DisplayTitled(caller, titleString, descString, offset, anchorPoints.BottomCenter, "");

    /// <summary>Lies in the layer of the shop, which covers the game.</summary>
    public void DisplayShopV3InfoBubble(Transform caller, string titleString, string descString, Vector3 offset) => DisplayTitled(caller, titleString,
        descString, offset, anchorPoints.TopCenter, caller.GameObject.GetComponentInParent<Canvas>(true)?.SortingLayer ?? "Default");

    public void SetupInfoBubble(Transform transform) => transform.SetParent(bubbleInfoObj.Transform, false);

    public void EnableBubbleInfo(bool enable) => bubbleInfoObj.SetActive(enable);

    public void SetInfoPointerForReveruvBubble(Vector2 place, float turn)
    {
        Pointer.AnchoredPosition = place;
        Pointer.LocalEulerAngles = Pointer.LocalEulerAngles with { z = turn };
    }

    public void QuickDismiss()
    {
        if (isShowing)
        {
            isShowing = false;
            BackButton.Release();
            coro?.StopIncludingAllWaitHandles();
            bubbleInfoAnim.Play("Exit");
            bubbleInfoObj.SetActive(false);
            content.OrNull()?.SetActive(false);
        }
        if (bubbleCanvas.Exists())
            (bubbleCanvas.SortingLayer, bubbleCanvas.RaisedTo) = (originalLayerName, null);
    }

    public void DisplayMoreCardsHelperCardsInfoBubble(Transform caller, Action? callback, float duration)
    {
        Display(moreCardsHelperCardsGrp, caller, Vector3.zero, anchorPoints.BottomCenter, null, "", callback, duration);
        LeaveEscape();
    }

    /// <summary>For a bubble that nobody asked for: Escape goes on belonging to the screen, or to a prize that lies above.</summary>
    public void LeaveEscape() => BackButton.Release();

    protected override void OnCreated()
    {
        if (!Sole<InfoBubbleUIController>.Claim(this))
            return;
        bubbleCanvas = GetComponent<Canvas>();
        originalLayerName = bubbleCanvas?.SortingLayer ?? "";
    }

    /// <summary>The bubble lies as its caller does, flat on the window or before the camera, and above him.</summary>
    private void StandBefore(Transform caller)
    {
        if (bubbleCanvas.OrNull() is not { } own || caller.GameObject.GetComponentInParent<Canvas>(true) is not { } canvas)
            return;
        own.Mode = canvas.Root.Mode == CanvasMode.Overlay ? CanvasMode.Overlay : CanvasMode.Camera;
        own.Place();
        own.RaisedTo = null;
        if (canvas.Tier is var place && place.CompareTo(own.Tier) >= 0)
            own.RaisedTo = place with { Order = Math.Max(own.SortingOrder, place.Order + 1) };
    }

    private void DisplayTitled(Transform caller, string title, string description, Vector3 offset, anchorPoints anchor, string newLayer)
    {
        powerUpTitle.Text = Text.Inst.TranslateIfContains(title);
        powerUpDesc.Text = Text.Inst.TranslateIfContains(description);
        Display(preGameBoosterGrp, caller, offset, anchor, null, newLayer, null);
    }

    /// <summary>A bubble that is still there gives way, and its end must not take the new one along.</summary>
    /// <param name="duration">In seconds; 0 for the usual time.</param>
    private void Display(GameObject content, Transform caller, Vector3 offset, anchorPoints anchor, RectTransform? reference, string newLayer,
        Action? onCompleted, float duration = 0)
    {
        QuickDismiss();
        if (newLayer.Length > 0)
            bubbleCanvas.OrNull()?.SortingLayer = newLayer;
        StandBefore(caller);
        (this.content, this.caller) = (content, caller);
        content.SetActive(true);
        Bubble.SizeDelta = content.RectTransform.SizeDelta;
        Place(caller, offset, anchor);
        if (reference.Exists() && ChangeAnchorBasedOnPosition(anchor, Bubble, reference) is var better && better != anchor)
            Place(caller, offset with { y = -offset.y }, better);
        bubbleInfoObj.SetActive(true);
        isShowing = true;
        BackButton.Listen(QuickDismiss);
        bubbleInfoAnim.Play("Show");
        coro = UpdateMgr.Inst.StartSequence(GameObject, DoShowBubbleUI(duration > 0 ? duration : displayDuration));
        coro.onStopped += () => onCompleted?.Invoke();
    }

    private void Place(Transform caller, Vector3 offset, anchorPoints anchor)
    {
        SetAnchorPoint(anchor, Bubble, Pointer);
        PositionInfoBubble(Bubble, caller, offset);
        KeepInWindow();
    }

    /// <summary>Moves it sideways, but for its pointer, which stays with the caller.</summary>
    private void KeepInWindow()
    {
        const float margin = 12, corner = 34;
        var (window, bubble) = (((RectTransform)Transform).Rect, Bubble.Rect);
        var left = Bubble.LocalPosition.x + bubble.xMin - window.xMin - margin;
        var right = window.xMax - margin - Bubble.LocalPosition.x - bubble.xMax;
        var shift = left < 0 ? -left : right < 0 ? right : 0;
        if (shift == 0 || Pointer.AnchorMin.x is 0 or 1)
            return;
        Bubble.AnchoredPosition += new Vector2(shift, 0);
        var most = bubble.width / 2 - corner;
        Pointer.AnchoredPosition = Pointer.AnchoredPosition with { x = Math.Clamp(Pointer.AnchoredPosition.x - shift, -most, most) };
    }

    private IEnumerator DoShowBubbleUI(float duration)
    {
        var elapsed = 0f;
        var (owner, place) = (caller, WindowPlace.Of(caller!, Camera.Main));
        for (; elapsed < duration && (!Input.ButtonDown(0) || IsOwnButtonUnderPointer()); elapsed += Clock.Delta)
        {
            yield return null;
            if (HasLeft(owner, place))
                break;
        }
        if (elapsed >= duration)
            bubbleInfoAnim.Play("Hide");
        else if (Input.ButtonDown(0))
            touchedAway = (caller, Input.PointerPosition);
        while (elapsed >= duration && !AnimatorHelper.IsAnimationStatePlaying(bubbleInfoAnim, "Exit"))
            yield return null;
        // It ends by itself.
        coro = null;
        QuickDismiss();
    }

    /// <summary>Its list has moved on, or its screen goes: the bubble would point at something else.</summary>
    private static bool HasLeft(Transform? caller, Vector3 place) => !caller.Exists() || !caller.GameObject.ActiveInHierarchy
        || ((Vector2)(WindowPlace.Of(caller, Camera.Main) - place)).magnitude > MostDrift * WindowPlace.UnitSize;

    /// <summary>The second tap on the same thing closes its bubble, and already has when the finger goes up.</summary>
    private bool TryCloseInstead(Transform caller)
    {
        var (last, place) = touchedAway;
        touchedAway = default;
        var closes = isShowing || last == caller && EventSystem.Current?.PointerOf(PointerEvent.Main)?.PressPosition == place;
        if (closes)
            QuickDismiss();
        return closes;
    }

    private bool IsOwnButtonUnderPointer()
    {
        if (registeredButtons.Length == 0 || EventSystem.Current is not { } events || events.PointerOf(PointerEvent.Main) is not { } pointer)
            return false;
        events.RaycastAll(pointer, hits);
        return hits.Count > 0 && registeredButtons.Contains(hits[0].GameObject.OrNull()?.GetComponentInParent<BetterButton>(true));
    }
}
