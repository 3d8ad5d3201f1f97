using System.Collections;

/// <summary>
/// The chart of all worlds and islands, in one strip from left to right. A tapped island takes the player there; above the strip, a shortcut leads
/// to each world.
/// </summary>
[CanUnloadPrefabInstance]
public partial class IslandSelectorController : UIBaseController
{
    public const int END_OF_WORLD_TRACK_ID = -1;

    private const string AnalyticsAction = "island_selector";

    public PullableScrollRect? pullableScrollRect;

    /// <summary>Holds the strip.</summary>
    public GameObject? islandContentLayoutGroup;
    public GameObject? islandItemDividerPrefab;

    /// <summary>What stands in the strip for a world that is still locked.</summary>
    public WorldPurchasePrefabIdentifier[] worldItemPrefabs = [];
    public GameObject? islandItemPrefab;
    public GameObject? worldItemExpertPrefab;
    public GameObject? worldItemEndOfWorldEventPrefab;
    public GameObject? worldItemStickerPrefab;
    public IslandSelectorDB? islandSelectorDB;

    /// <summary>Marks the shortcut of the world that the strip shows.</summary>
    public MultiHighlightView? multiHighlightView;
    public BetterButton? exitBtn;

    private bool isFinishedPopulatingPanelItems;

    public static IslandSelectorController? Inst => Sole<IslandSelectorController>.Inst;

    public static bool IsShowing => Inst.OrNull()?.panel is { ActiveInHierarchy: true };

    protected override string BackButtonContext => "islandSelector";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    private static IslandSelectorShortcutController? Shortcuts => IslandSelectorShortcutController.Inst.OrNull();

    /// <summary>To the world in which the player is.</summary>
    private static IslandSelectorShortcutItem? CurrentShortcut =>
        Services.Of<IEndOfWorldManager>().IsShowingMainView()
            ? Shortcuts?.GetIslandSelectorShortcutItem(END_OF_WORLD_TRACK_ID, IslandSelectorShortcutItemType.END_OF_WORLD)
        : IslandController.CurrentController.OrNull() is { } island
            ? Shortcuts?.GetIslandSelectorShortcutItem(island.trackID, IslandSelectorShortcutItemType.WORLD_TRACK)
        : null;

    public static void LoadAndCall(Action<IslandSelectorController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<IslandSelectorController>.Use(action, callOnFailure, activityIndicator);

    public CoroutineHandle? TryShow(IslandSelectorShowConfig showConfig)
    {
        exitBtn.OrNull()?.GameObject.SetActive(showConfig.showExitbutton);
        return WaitShow();
    }

    public void OnCloseButtonClicked()
    {
        StopAutoScrolling();
        pullableScrollRect.OrNull()?.onBeginDrag -= StopAutoScrolling;
        WorldTransitionController.ShowLayers();
        WaitHide();
    }

    public CoroutineHandle? WaitForItemsToPopulate() => UpdateMgr.Inst.StartSequence(GameObject, DoWaitForItems());

    public void SetClickable(bool clickable)
    {
        EnableRayCaster(clickable);
        Shortcuts?.SetClickable(clickable);
    }

    public void EnableRayCaster(bool enable) => AnswersTouches = enable;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<IslandSelectorController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        pullableScrollRect.OrNull()?.ValueChanged += position =>
        {
            OnScrollPosChanged();
            Shortcuts?.ScrollAreaChanged(position);
        };
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        Shortcuts?.ResetIslandSelectorShortcutItemsList();
        Shortcuts?.RefreshShortcutItems();
        RefreshAllPanelItems();
        isFinishedPopulatingPanelItems = true;
        FocusOnCurrentWorld();
        pullableScrollRect.OrNull()?.onBeginDrag -= StopAutoScrolling;
        pullableScrollRect.OrNull()?.onBeginDrag += StopAutoScrolling;
        PauseBackButton();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        UpdateMgr.Inst.StartSequence(GameObject, DoFindHighlightBoundaries());
        CameraExtensionTool.HideOrShowMaps(false);
        CameraExtensionTool.HideOrShowHuds(false);
        multiHighlightView.OrNull()?.CacheObjectPositions();
        if (CurrentShortcut is { } shortcut)
            Highlight(shortcut.multiHighlightViewIndex);
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "show");
        Services.Of<ILorvaneApp>().ResetEndOfWorldLevelIndex();
        ResumeBackButton();
        AddEventForBackButton(OnBackPressed);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        UIAnalyticHelper.SendLegacyUIEvent(AnalyticsAction, "hide");
        RemoveEventForBackButton();
        PauseBackButton();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        ResumeBackButton();
    }

    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        ResumeBackButton();
    }

    protected override void OnInterruptHide()
    {
        base.OnInterruptHide();
        ResumeBackButton();
    }

    internal void Highlight(int shortcut) => multiHighlightView.OrNull()?.GetController().HighlightIndexAndTurnOthersOff(shortcut);

    /// <summary>While the game itself leads the player on, Back has to wait like every other touch.</summary>
    private void OnBackPressed()
    {
        if (AnswersTouches)
            OnCloseButtonClicked();
    }

    private IEnumerator DoWaitForItems()
    {
        while (!isFinishedPopulatingPanelItems)
            yield return null;
    }

    public class IslandSelectorShowConfig
    {
        public bool showExitbutton = true;
    }

    public class WorldPurchasePrefabIdentifier
    {
        public int trackId;
        public GameObject? prefab;
    }
}
