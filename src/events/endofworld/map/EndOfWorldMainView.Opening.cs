using System.Collections;
using GenericScrollableBackground;
using HomeScreenFlow;

/// <summary>What happens by itself when the map has opened.</summary>
public partial class EndOfWorldMainView
{
    public const string END_OF_WORLD_SEASON_END_ANNOUNCEMENT_ID = "eoc_end_test";
    public const string END_OF_WORLD_NEW_LEVELS_ANNOUNCEMENT_ID = "eoc_new_levels_kick";
    public const string MILESTONE_SOURCE = "eow_milestone";

    /// <summary>Paid where the wheel cannot come.</summary>
    private const string InsteadOfWheel = "rw_WoodBox";
    private const float BeforeClouds = 0.75f;

    private readonly RewardClaimCenterWrapper rewardClaimCenter = new();
    private IEndOfWorldLevelNode? zuvsTreasureInitialNode;
    private IEndOfWorldLevelNode? zuvsTreasureTargetNode;
    private IEndOfWorldMilestoneNode? pendingMilestoneNode;
    private CoroutineHandle? newDay;
    private bool shouldDoFinalViewAction;
    private bool isPayingMilestone;

    /// <summary>A milestone's wheel is a screen of its own.</summary>
    protected override bool GoesOnOpening => isPayingMilestone;

    public void PreventIslandViewFinalAction() => shouldDoFinalViewAction = false;

    public void ShowSeasonEndCard() => ShowAnnouncement(END_OF_WORLD_SEASON_END_ANNOUNCEMENT_ID);

    public CoroutineHandle? RewardNodeClicked(IEndOfWorldMilestoneNode milestoneNode, bool yieldUntilShow, bool yieldUntilHide) =>
        UpdateMgr.Inst.StartSequence(DoPay((onShown, onHidden) => Claim(milestoneNode, onShown, onHidden), yieldUntilShow, yieldUntilHide));

    protected override CoroutineHandle? MovePlayerMarker(IStripNode node, bool dropFromSky, bool useJumpAnimation) =>
        controller!.MovePlayerMarker(node, dropFromSky, useJumpAnimation);

    protected override IEnumerator DoOpen()
    {
        var config = endOfWorldShowConfig!;
        shouldDoFinalViewAction = true;
        Services.Of<IUiFullScreenManager>().ClearCurrentlyHiddenScreens();
        if (zuvsTreasureInitialNode != null)
            manager.ShowZuvsTreasureOnNode(zuvsTreasureInitialNode);
        if (!config.ShouldShowExpertTrackOnFinishedShow)
            Services.Of<IPreGameBackgroundController>().PreloadSpecificBackground(
                new BackgroundIdentifier(LorvaneActiveGameInfo.LorvaneGameType.EndOfWorld, null));
        yield return BeforeClouds;
        if (LoadingClouds.Inst is { IsWaiting: true } || !HasPlayerMarkerFallenFromSky)
            CenterOnPlayerMarker();
        yield return DoOpenLoadingClouds();
        yield return DoRelocateTreasure(config.ZuvsTreasureLevelMarker);
        yield return DoDropPlayerMarkerFromSky();
        if (config.ShouldLoadLevelOnFinishedShow && app.IsCurrentLevelFromEndOfWorld())
            yield return DoMovePlayerMarkerToTarget();
        if (!config.ShouldShowExpertTrackOnFinishedShow)
            controller!.SetLevelIndexFromLevelNode();
        yield return OpenPendingMilestone(config);
        yield return onFinishShowCallBack?.Invoke();
        if (config.IsIslandViewState)
        {
            yield return DoWaitForPlayer(config);
            yield return Services.Of<IFlowManager>().DoFlow(DescribeFlow(config));
            yield return DoWaitForPlayer(config);
            // Another opening begins when he comes back.
            if (HasLeft(config))
                yield break;
        }
        while (IslandSelectorController.IsShowing)
            yield return null;
        IsShowFlowFinished = true;
        if (!config.IsIslandViewState)
            yield break;
        if (shouldDoFinalViewAction)
            DoFinalAction(config);
        UpdateMgr.Inst.StartSequence(ref newDay, GameObject,
            Services.Of<NewDay>().Await(() => endOfWorldShowConfig == config, ComeAgain));
    }

    private static void ShowAnnouncement(string id) =>
        AnnouncementController.Inst.OrNull()?.ShowAnnouncementById(id, showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);

    private void ComeAgain() => manager.ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, null, EndOfWorldShowViewSource.NotDefined);

    private IEnumerator DoRelocateTreasure(IMoveableLevelMarker marker)
    {
        if (!marker.ShouldMove || zuvsTreasureTargetNode is not { } target)
            yield break;
        // He jumps only while the player can see him.
        for (var jump = manager.RelocateZuvsTreasureToNode(target); jump is { IsDone: false } && target.GetRectTransform().GameObject.ActiveInHierarchy;)
            yield return null;
        marker.LevelMarkerMoved();
    }

    private IEnumerator OpenPendingMilestone(IEndOfWorldMainViewShowConfig config)
    {
        if (pendingMilestoneNode is not { } node)
            yield break;
        isPayingMilestone = true;
        yield return new RunAfterCurrentCoroutine(_ => isPayingMilestone = false);
        yield return DoWaitFor(RewardNodeClicked(node, false, true));
        (pendingMilestoneNode, endOfWorldShowConfig) = (null, config);
    }

    /// <summary>Nothing opens over what he looks at.</summary>
    private IEnumerator DoWaitForPlayer(IEndOfWorldMainViewShowConfig config)
    {
        while (IsCoveredWhileOpening && !HasLeft(config))
            yield return null;
    }

    private bool HasLeft(IEndOfWorldMainViewShowConfig config) => endOfWorldShowConfig != config || !IsShowing();

    /// <summary>By now the last game's mode is over, but its level is still known.</summary>
    private FlowConfig DescribeFlow(IEndOfWorldMainViewShowConfig config) => new FlowConfig.Builder()
        .GameObjectController(GameObject)
        .IsCovered(() => IsCoveredWhileOpening)
        .HasLeft(() => HasLeft(config))
        .MapDipsNotCanceled(PreventIslandViewFinalAction)
        .AfterLevelDipsNotCanceled(PreventIslandViewFinalAction)
        .ShouldShowMainDipsCheck1(config.ShouldShowMapLoadDips)
        .ShouldShowMainDipsCheck2(config.ShouldShowMapLoadDips)
        .ShouldTriggerAfterLevelDips(config.ShouldShowAfterLevelDips)
        .AfterLevelTrigger(DIPSTriggerType.END_OF_WORLD_AFTER_LEVEL)
        .MapLoadTrigger(DIPSTriggerType.END_OF_WORLD_MAP_LOAD)
        .ShouldDoStarRewardAnim(app.IsCurrentLevelFromEndOfWorld(true) && StarRewardsHudButtonController.ShouldPlayRewardAnim)
        .Build();

    /// <summary>A season that is over, islands that are new, or the level that was asked for.</summary>
    private void DoFinalAction(IEndOfWorldMainViewShowConfig config)
    {
        if (manager.IsCurrentSeasonEnded())
            ShowSeasonEndCard();
        else if (!manager.IsEndOfMainWorldProgressReached())
            ShowAnnouncement(END_OF_WORLD_NEW_LEVELS_ANNOUNCEMENT_ID);
        else if (config.ShouldLoadLevelOnFinishedShow && config.ShouldShowExpertTrackOnFinishedShow)
            controller!.LoadExpertLevel();
        else if (config.ShouldLoadLevelOnFinishedShow && PlayerMarkerTargetNode is { } target)
            controller!.LevelNodeClicked(target, false);
    }

    /// <summary>What was left behind is paid first, each after the one before is put away.</summary>
    private void Claim(IEndOfWorldMilestoneNode node, Action? onShown, Action? onHidden)
    {
        if (node.PreviousMilestoneNode is { } previous && !manager.IsReadyToReportRewardCollected(node.MilestonePlacementIndex))
            Claim(previous, onShown, () => ClaimNow(node, null, onHidden));
        else
            ClaimNow(node, onShown, onHidden);
    }

    private void ClaimNow(IEndOfWorldMilestoneNode node, Action? onShown, Action? onHidden)
    {
        if (manager.IsRewardAlreadyCollected(node.MilestonePlacementIndex) || node.MilestoneConfig is not { } milestone)
        {
            onShown?.Invoke();
            onHidden?.Invoke();
            return;
        }
        manager.ReportRewardCollected(node.MilestonePlacementIndex);
        node.CheckPlayRewardObjectAnim(true);
        if (!milestone.IsWheelReward)
            Pay(milestone.RewardId);
        else if (Services.Of<IWheelV2MainViewSpawner>().ShowWheelV2MainView(onHidden, milestone.WheelTier, manager.GetProgressingLevelIndex()) == null)
            Pay(InsteadOfWheel);
        else
            onShown?.Invoke();

        void Pay(string rewardId) => rewardClaimCenter.ClaimAndShowRewardSequence(rewardId, MILESTONE_SOURCE, milestone.Id, onHidden, onShown);
    }
}
