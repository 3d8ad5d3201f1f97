using System.Collections;

namespace GenericScrollableBackground;

/// <summary>
/// The screen around a strip. What it does once it is shown is up to each kind of map, which puts it together from the steps in here.
/// </summary>
public abstract partial class ScrollingMapView : FullScreenView, IStripScreen
{
    public ScrollingListView? scrollingListView;

    /// <summary>Carry the player's marker, and who is ahead.</summary>
    public GameObject? characterLocator;

    [OptionalReference]
    public GameObject? scoreboardLocator;
    public EventCallback onShowMap = new();
    public EventCallback onHideMap = new();

    protected CoroutineHandle? movingPlayerMarker;

    private CoroutineHandle? opening;
    private ILorvaneApp? app;
    private IStripNode? touched;

    public event Action? ViewInited;

    public event Action? ViewTicked;

    public IStripNode? PlayerMarkerInitialNode { get; private set; }

    public IStripNode? PlayerMarkerTargetNode { get; private set; }

    public IStripNode? CurrentProgressNode { get; private set; }

    /// <summary>It falls once, and then stands on the map.</summary>
    public bool HasPlayerMarkerFallenFromSky { get; protected set; }

    public bool IsShowFlowFinished { get; protected set; }

    public abstract IMoveableLevelMarker? PlayerLevelMarker { get; }

    /// <summary>The map is there to be played on, and not the scenery behind a game.</summary>
    protected abstract bool IsMapViewState { get; }

    protected abstract bool ShouldEnableRaycaster { get; }

    protected abstract bool ShouldUpdatePreviousState { get; }

    /// <summary>While the map opens, the player has opened something over it.</summary>
    protected bool IsCoveredWhileOpening => !VexoApplication.IsOnTop(StayWhileOpening);

    /// <summary>The map comes back from a screen that its opening waits for.</summary>
    protected virtual bool GoesOnOpening => false;

    protected override bool TrackUIScreenAnalytics => IsMapViewState;

    protected override bool ShouldTriggerShowDips => false;

    public void SetPlayerMarkerInitialNode(IStripNode node) => PlayerMarkerInitialNode = node;

    public void SetPlayerMarkerTargetNode(IStripNode node) => PlayerMarkerTargetNode = node;

    public void SetCurrentProgressNode(IStripNode node) => CurrentProgressNode = node;

    public abstract CoroutineHandle? LevelNodeClicked(IStripNode node);

    public void KeepTouch(IStripNode node) => touched = node;

    /// <summary>The marker is on its way to where it has to go.</summary>
    public void PlayerMarkerJumped() => PlayerLevelMarker?.LevelMarkerMoved();

    public abstract void LevelLoaded();

    public void SetCharacterVisibility(bool isVisible) => characterLocator!.SetActive(isVisible);

    public void SetPathVisibility(bool isVisible) => scrollingListView!.SetPathVisibility(isVisible);

    public void CenterOnPlayerMarker()
    {
        if (PlayerMarkerInitialNode is { } node)
            scrollingListView!.CenterOnTarget(node.GetRectTransform());
    }

    /// <summary>A volcano shakes the world, and what hangs on the camera would stand still.</summary>
    internal void SetUpCanvas()
    {
        if (MainCanvas is not { } canvas)
            return;
        canvas.WorldCamera = Camera.Main;
        app ??= Locator.Inst.GetRequiredService<ILorvaneApp>();
        IgnoreShakes();
        app.onCameraShakeBegin += OnCameraShakeBegin;
        app.onCameraShakeEnd += OnCameraShakeEnd;
    }

    protected void IgnoreShakes()
    {
        if (app == null)
            return;
        app.onCameraShakeBegin -= OnCameraShakeBegin;
        app.onCameraShakeEnd -= OnCameraShakeEnd;
    }

    /// <summary>For the end of the creation: the strip is built now.</summary>
    protected void TellInited() => ViewInited?.Invoke();

    protected override void OnStep()
    {
        if (IsShowing())
            ViewTicked?.Invoke();
    }

    protected override void SetPreviousGameStateForFullScreenView()
    {
        if (ShouldUpdatePreviousState)
            base.SetPreviousGameStateForFullScreenView();
    }

    /// <summary>A panel that is on already only begins anew.</summary>
    protected void ShowPanel()
    {
        (IsShowFlowFinished, touched) = (false, null);
        if (!IsAlreadyIdle)
        {
            WaitShow();
            return;
        }
        StopFollowing();
        OnDidStartShow();
        OnDidFinishShow();
    }

    protected override void OnDidStartShow()
    {
        AnswersTouches = ShouldEnableRaycaster;
        scrollingListView!.SetScrollRectEnabled(ShouldEnableRaycaster);
        base.OnDidStartShow();
        AddEventForBackButton(StayWhileOpening);
        if (!IsMapViewState)
            return;
        // Behind the cards of another event stood a scenery of its own.
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        onShowMap.Invoke();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        if (!GoesOnOpening)
            UpdateMgr.Inst.StartSequence(ref opening, GameObject, DoOpenWithoutLeaving());
    }

    protected override void OnDidStartHide()
    {
        if (IsMapViewState)
            onHideMap.Invoke();
        base.OnDidStartHide();
    }

    /// <summary>All that happens by itself once the map is shown.</summary>
    protected abstract IEnumerator DoOpen();

    private IEnumerator DoOpenWithoutLeaving()
    {
        // An opening that this one cut short has stopped listening.
        AddEventForBackButton(StayWhileOpening);
        yield return new RunAfterCurrentCoroutine(_ => RemoveEventForBackButton());
        yield return DoOpen();
        if (IsShowFlowFinished && !IsCoveredWhileOpening)
            touched?.OnClick();
    }

    /// <summary>What opens over the map meanwhile hears the back button first.</summary>
    private void StayWhileOpening()
    {
    }

    protected override void OnDestroyed()
    {
        IgnoreShakes();
        base.OnDestroyed();
    }

    private void OnCameraShakeBegin() => Shake(true);

    private void OnCameraShakeEnd() => Shake(false);

    private void Shake(bool isShaking)
    {
        scrollingListView!.SetScrollRectEnabled(!isShaking && ShouldEnableRaycaster);
        if (MainCanvas is { } canvas)
            canvas.Mode = isShaking ? CanvasMode.World : CanvasMode.Camera;
    }
}
