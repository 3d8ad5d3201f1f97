/*
 * Runs the map's opening sequence and pays the rewards that wait on it. DoOpen locks the controls,
 * sets the scroll position, opens the clouds, moves the marker, runs the home screen flow and may
 * then enter a level. Nodes leave themselves here as pending, and the Open methods or a tap later
 * claim them. Each claim goes through the same steps: check with the manager, report as collected,
 * animate the node, then pay. The shown and hidden callbacks are passed along throughout, because
 * the waiting coroutines and chained claims depend on them.
 */
using System.Collections;
using HomeScreenFlow;

namespace GenericScrollableBackground;

/// <summary>What happens by itself when the map opens, and the rewards on it.</summary>
public partial class ScrollableBackgroundMainView
{
    /// <summary>
    /// Set back to null once paid, so opening it again does nothing until a node is set anew.
    /// </summary>
    private IScrollableBackgroundRewardNode? pendingRewardNode;
    private IScrollableBackgroundCompletionNode? completionNode;

    public void SetPendingRewardNode(IScrollableBackgroundRewardNode rewardNode) => pendingRewardNode = rewardNode;

    public void SetPendingCompletionNode(IScrollableBackgroundCompletionNode completionNode) => this.completionNode = completionNode;

    public CoroutineHandle? RewardNodeClicked(IScrollableBackgroundRewardNode rewardNode, bool yieldUntilShow, bool yieldUntilHide) =>
        UpdateMgr.Inst.StartSequence(DoPay((onShown, onHidden) => Claim(rewardNode, onShown, onHidden), yieldUntilShow, yieldUntilHide));

    public CoroutineHandle? CompletionNodeClicked(IScrollableBackgroundCompletionNode completionNode, bool yieldUntilShow, bool yieldUntilHide) =>
        UpdateMgr.Inst.StartSequence(DoPay((onShown, onHidden) => Claim(completionNode, onShown, onHidden), yieldUntilShow, yieldUntilHide));

    public IEnumerator OpenPendingReward()
    {
        if (pendingRewardNode is not { } node)
            yield break;
        yield return TransitionManager.TransitionOut(0);
        // Waits until the reward is put away, not just until it is shown, so what follows in the
        // opening doesn't run behind it.
        yield return DoWaitFor(RewardNodeClicked(node, false, true));
        pendingRewardNode = null;
    }

    public IEnumerator OpenCompletionReward()
    {
        if (completionNode is not { } node)
            yield break;
        yield return TransitionManager.TransitionOut(0);
        // The node is kept afterwards. Opening it again pays nothing, as Claim asks the manager
        // whether the reward was already collected.
        yield return DoWaitFor(CompletionNodeClicked(node, false, true));
    }

    protected override IEnumerator DoOpen()
    {
        // The config is held in a local, because the static field is replaced by the next
        // LoadAndCall, perhaps while this sequence is still waiting. The flag starts true and is
        // cleared by the callback given to the flow.
        var (config, isMapView, doesFinalAction) = (_showConfig!, _showConfig!.IsIslandViewState, true);
        _onLoadedCallback?.Invoke();
        if (isMapView)
            controller!.InitPlayerLevelMarker();
        ScrollingListView.SetScrollRectEnabled(false);
        ToggleButtonsInteractable(false);
        // Whatever ends the sequence, the player gets everything back.
        yield return new RunAfterCurrentCoroutine(_ => GiveBack(config));
        fullScreens.ClearCurrentlyHiddenScreens();
        // Scrolls while the loading clouds still cover the map, so the jump isn't seen.
        yield return DoSetScrollPosition(config);
        yield return DoOpenLoadingClouds();
        if (isMapView)
        {
            // The marker has to land before it can walk to its target, and pending rewards open
            // only after it has arrived.
            yield return DoDropPlayerMarkerFromSky();
            yield return DoMovePlayerMarkerToTarget();
            if (manager!.ScrollableBackgroundData!.OpenPendingRewardsImmediately)
                yield return OpenPendingReward();
        }
        yield return _onFinishShowCallback?.Invoke();
        if (isMapView)
            yield return flowManager.DoFlow(DescribeFlow(config, () => doesFinalAction = false));
        // Has to come before DoFinalAction: LevelNodeClicked checks this flag, and while it is
        // false would only note the wish again and never enter the level.
        IsShowFlowFinished = true;
        if (doesFinalAction && isMapView)
            DoFinalAction(config);
    }

    private void GiveBack(IMainViewShowConfig config)
    {
        // The view may be gone when the sequence ends. A config that wants no raycaster, as for
        // scenery, keeps the controls locked.
        if (!this.Exists() || !config.ShouldEnableRaycaster)
            return;
        ScrollingListView.SetScrollRectEnabled(true);
        ToggleButtonsInteractable(true);
    }

    private IEnumerator DoSetScrollPosition(IMainViewShowConfig config)
    {
        // The list has to finish its setup before a position can be set on it.
        yield return ScrollingListView.DoWaitForInitComplete();
        if (config.ShouldStartFromRightSideScrollRect)
            ScrollingListView.JumpToDistancePositionX(FarRight);
        else
            CenterOnPlayerMarker();
    }

    private FlowConfig DescribeFlow(IMainViewShowConfig config, Action cancelFinalAction)
    {
        var dips = manager!.ScrollableBackgroundData!.DipsSettings;
        var flow = new FlowConfig.Builder().GameObjectController(GameObject)
            .ShouldDoStarRewardAnim(hudStateMachine.IsButtonAllowedToShow("StarRewards"));
        // Each kind of dips joins the flow only when the map's settings allow it. Both kinds get
        // the same callback, so either can call off the final action.
        if (dips.MapLoadDipsAllowed)
            flow.MapDipsNotCanceled(cancelFinalAction).ShouldShowMainDipsCheck1(config.ShouldShowMapLoadDips)
                .ShouldShowMainDipsCheck2(config.ShouldShowMapLoadDips).MapLoadTrigger(dips.MapLoadDipsTrigger);
        if (dips.AfterLevelDipsAllowed)
            flow.AfterLevelDipsNotCanceled(cancelFinalAction).ShouldTriggerAfterLevelDips(config.ShouldShowAfterLevelDips)
                .AfterLevelTrigger(dips.AfterLevelDipsTrigger);
        return flow.Build();
    }

    /// <summary>The end of the event, or the level that was asked for.</summary>
    private void DoFinalAction(IMainViewShowConfig config)
    {
        // An ended event shows its alert and loads nothing. With all levels done and the
        // completion reward still open, no level is loaded either.
        if (manager!.IsExpired())
            manager.ShowEventEndedAlert(true);
        else if ((!manager.CompletedAllLevels() || manager.IsCompletionRewardAlreadyCollected()) && config.ShouldLoadLevelOnFinishedShow
            && PlayerMarkerTargetNode is { } target)
            controller!.LevelNodeClicked(target, false);
    }

    /// <summary>What was left behind is paid first, each after the one before is put away.</summary>
    private void Claim(IScrollableBackgroundRewardNode node, Action? onShown, Action? onHidden)
    {
        // Goes back through the nodes by recursion. If A, B and C all wait and C is claimed, A is
        // paid first with onShown, its hiding pays B, and B's hiding pays C with onHidden. The
        // caller thus hears of the first reward shown and the last one hidden. A node that is
        // ready to report is paid directly.
        if (node.PreviousRewardNode is { } previous && !manager!.IsReadyToReportRewardCollected(node.RewardPlacementIndex) && previous.HasValidReward())
            Claim(previous, onShown, () => ClaimNow(node, null, onHidden));
        else
            ClaimNow(node, onShown, onHidden);
    }

    private void ClaimNow(IScrollableBackgroundRewardNode node, Action? onShown, Action? onHidden)
    {
        // Keeps a reward from being paid twice. The callbacks still run, so a chain of claims goes
        // on past this node.
        if (manager!.IsRewardAlreadyCollected(node.RewardPlacementIndex) || !node.HasValidReward())
        {
            EndClaim(onShown, onHidden);
            return;
        }
        manager.ReportRewardCollected(node.RewardPlacementIndex);
        node.CheckPlayRewardObjectAnim(true);
        Pay(node.RewardConfig!.RewardId, onShown, onHidden);
    }

    private void Claim(IScrollableBackgroundCompletionNode node, Action? onShown, Action? onHidden)
    {
        if (manager!.IsCompletionRewardAlreadyCollected() || !node.HasValidCompletionReward())
        {
            EndClaim(onShown, onHidden);
            return;
        }
        // Reported before the animation, because the completion node's CheckPlayRewardObjectAnim
        // does nothing until the manager counts the reward as collected.
        manager.ReportCompletionRewardCollected();
        node.CheckPlayRewardObjectAnim(true);
        Pay(node.RewardId!, onShown, onHidden);
    }

    /// <summary>
    /// The claim centre takes onHidden before onShown, the reverse of the order used here. Both
    /// have the same type, so the compiler wouldn't notice a swap.
    /// </summary>
    private void Pay(string rewardId, Action? onShown, Action? onHidden) =>
        rewardClaimCenter.ClaimAndShowRewardSequence(rewardId, manager!.GameKey, rewardId, onHidden, onShown);

    /// <summary>
    /// With nothing to show, both callbacks run at once and in their usual order, so whoever waits
    /// for them goes on.
    /// </summary>
    private static void EndClaim(Action? onShown, Action? onHidden)
    {
        onShown?.Invoke();
        onHidden?.Invoke();
    }
}
