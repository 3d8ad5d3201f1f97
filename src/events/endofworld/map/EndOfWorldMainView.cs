using System.Collections;
using GenericScrollableBackground;
using State = GameStateMachine.State;

/// <summary>The map behind the last island. While a level is played it is the scenery behind the cards.</summary>
[CanUnloadPrefabInstance]
public partial class EndOfWorldMainView : ScrollingMapView, IEndOfWorldMainView
{
    private static IEndOfWorldMainViewShowConfig? endOfWorldShowConfig;
    private static Func<IEnumerator>? onFinishShowCallBack;

    public EndOfWorldGoToMokuButtonView? goToMokuButton;

    /// <summary>What belongs to the map and not to the scenery behind a game.</summary>
    public GameObject[] uiGameObjects = [];

    private IEndOfWorldManager manager = null!;
    private IEndOfWorldAnalytics analytics = null!;
    private ILorvaneApp app = null!;
    private EndOfWorldMainController? controller;
    private string? shownSeasonId;

    public IEndOfWorldMainViewShowConfig? EndOfWorldShowConfig => endOfWorldShowConfig;

    public override string ScreenKey => nameof(EndOfWorldMainView);

    public override IMoveableLevelMarker? PlayerLevelMarker => endOfWorldShowConfig?.MokuLevelMarker;

    /// <summary>For <see cref="HomeMap"/>.</summary>
    internal bool IsFree => IsShowFlowFinished && controller?.IsEnteringLevel == false && VexoApplication.IsOnTop(LeaveByBackButton);

    protected override State GameState => State.EndOfWorldMain;

    protected override bool IsMapViewState => endOfWorldShowConfig is { IsIslandViewState: true };

    protected override bool ShouldEnableRaycaster => endOfWorldShowConfig is { ShouldEnableRaycaster: true };

    protected override bool ShouldUpdatePreviousState => endOfWorldShowConfig is { ShouldUpdatePreviousState: true };

    public static void LoadAndCall(PrefabInstance prefabInstance, Action<EndOfWorldMainView?> action, IEndOfWorldMainViewShowConfig mainViewShowConfig,
        bool callOnFailure, bool activityIndicator, Func<IEnumerator>? onFinishedShowCallBack)
    {
        (endOfWorldShowConfig, onFinishShowCallBack) = (mainViewShowConfig, onFinishedShowCallBack);
        MapLoader<EndOfWorldMainView>.LoadAndCall(prefabInstance, action, mainViewShowConfig.ShouldShowLoadingClouds, callOnFailure, activityIndicator);
    }

    public override void Show()
    {
        var config = endOfWorldShowConfig!;
        if (manager.GetCurrentSeason(true) is { } season && season.Id != shownSeasonId)
        {
            // The marker stands on a node of the old strip.
            Services.Of<IPlayerMarkerController>().ExitToWorldMap();
            HasPlayerMarkerFallenFromSky = false;
            BuildStrip();
        }
        if (!app.IsStartingGame)
            analytics.SendMainUiOpenedAnalytic(EndOfWorldShowViewSource.NotDefined);
        HideIndicators();
        FindNodes();
        foreach (var part in uiGameObjects)
            part.SetActive(config.IsIslandViewState);
        SetPathVisibility(config.ShowLevelPath);
        SetCharacterVisibility(config.ShowCharacter);
        scoreboardLocator!.SetActive(config.ShowCharacter && !HasPlayerMarkerFallenFromSky);
        goToMokuButton!.SetMokuMarkerScreenLocation(EndOfWorlMokuMarkerScreenLocation.ON_SCREEN);
        ShowPanel();
    }

    public void Hide(bool unloadPrefabInstance, bool resetMokuMarkerFallFromSky)
    {
        manager.ClearInactiveSeason();
        HasPlayerMarkerFallenFromSky &= !resetMokuMarkerFallFromSky;
        if (unloadPrefabInstance)
        {
            MapLoader<EndOfWorldMainView>.Forget();
            Services.Of<IPlayerMarkerController>().ExitToWorldMap();
        }
        Hide();
    }

    public override void Hide()
    {
        analytics.SendMainUiClosedAnalytic();
        IslandBackButtonController.Inst.OrNull()?.Hide();
        showCfg!.destroyAfterHide = MapLoader<EndOfWorldMainView>.IsOutdated;
        IgnoreShakes();
        RemoveEventForBackButton();
        base.Hide();
    }

    /// <summary>For the plane: it brings the scoreboard and takes it away.</summary>
    public void OnReveruvClicked()
    {
        scoreboardLocator!.SetActive(!scoreboardLocator.ActiveSelf);
        if (scoreboardLocator.ActiveSelf)
            analytics.SendShowScoreboardAnalytic();
    }

    public override CoroutineHandle? LevelNodeClicked(IStripNode node) => controller!.LevelNodeClicked(node, false);

    public override void LevelLoaded() => endOfWorldShowConfig?.LevelLoaded();

    public void SetZuvsTreasureInitialNode(IEndOfWorldLevelNode node) => zuvsTreasureInitialNode = node;

    public void SetZuvsTreasureTargetNode(IEndOfWorldLevelNode node) => zuvsTreasureTargetNode = node;

    public void SetPendingMilestoneNode(IEndOfWorldMilestoneNode node) => pendingMilestoneNode = node;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<EndOfWorldMainView>.Claim(this))
            return;
        manager = Services.Of<IEndOfWorldManager>();
        analytics = Services.Of<IEndOfWorldAnalytics>();
        app = Services.Of<ILorvaneApp>();
        manager.RegisterMainView(this);
        controller = new EndOfWorldMainController(manager, Services.Of<IEndOfWorldUiDependencyManager>(), MapSurroundings.Find(Locator.Inst));
        controller.RegisterView(this);
        SetUpCanvas();
        goToMokuButton!.Init(this);
        BuildStrip();
    }

    protected override void OnDestroyed()
    {
        if (Sole<EndOfWorldMainView>.Leave(this))
            manager.RegisterMainView(null);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if (!IsMapViewState || CurrentProgressNode is not IEndOfWorldLevelNode node)
            return;
        node.ShowAnyIndicatorsOnNode();
        FollowWhileShown(() => string.Join(' ', Services.Of<IFeatureIndicatorManager>().GetIndicatorsForEndOfWorldNode(node)), () =>
        {
            HideIndicators();
            node.ShowAnyIndicatorsOnNode();
        });
    }

    private void HideIndicators()
    {
        Services.Of<IMapNodeIndicatorsController>().HideAllIndicators();
        manager.HideMulitplierIndicator();
    }

    private void BuildStrip()
    {
        shownSeasonId = manager.GetCurrentSeason(true)?.Id;
        TellInited();
    }

    /// <summary>Nodes out of view tell nothing of themselves, and the marker may stand on one of them.</summary>
    private void FindNodes()
    {
        (zuvsTreasureInitialNode, zuvsTreasureTargetNode, pendingMilestoneNode) = (null, null, null);
        var progress = manager.GetProgressingLevelIndex();
        foreach (var node in scrollingListView!.Items.SelectMany(static item => item.NodePathView?.Nodes ?? []))
            if (node is IEndOfWorldMilestoneNode milestone)
            {
                if (milestone.LevelIndex <= progress && !manager.IsRewardAlreadyCollected(milestone.MilestonePlacementIndex))
                    pendingMilestoneNode = milestone;
            }
            else
            {
                MapLevelNode.UpdateMokuLevelMarker(node, this);
                EndOfWorldLevelNode.UpdateZuvsTreasure((IEndOfWorldLevelNode)node, this);
                if (node.LevelIndex == progress)
                    SetCurrentProgressNode(node);
            }
    }
}
