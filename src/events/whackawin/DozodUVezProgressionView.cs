/*
 * Builds the strip of prize nodes, moves its meter and runs the claims one by one.
 * InitializeProgressionRewardNodes must succeed first, as it supplies the sync service and lists
 * that the animations and claims read. Rewards, locators and node controllers run from the last
 * node to the first, while streak targets and node indexes run from the first up, so lookups
 * between them are mirrored. Claiming loops through ProcessRewardClaims, which the reward sequence
 * gets as its callback, until nothing is owed and RewardsClaimComplete fires.
 */
using System.Collections;

public interface IDozodUVezProgressionView : IMonobehaviorView
{
    /// <param name="rewards">The last node's comes first, as everywhere here.</param>
    void InitializeProgressionRewardNodes(string[] rewards, IRewardItem?[] rewardItems, int[] nodes, string currEventId,
        RewardClaimCenterWrapper rewardClaimWrapper, IDozodUVezEventSyncService syncService);

    void UpdateProgressionMeter(IUpdateMgrService updateMgr, int[] nodes, int prevStreak, int currStreak, int currProgressNodeIndex);

    void ProcessRewardClaims();

    void SetFillForEventCompletion();

    void ToggleCollectionButton(bool isInteractable);

    void PlayCardStreakedAnim();

    void PlayCardIdleAnim();

    void CheckAndPlayClaimedRewardsAnim();

    void CheckAndPlayUnClaimedRewardsAnim();

    void PlayRewardNodeStreakedAnim(int nodeIndex);

    event Action? RewardsClaimComplete;
}

/// <summary>The way of whack-a-win: a node for each prize, and a meter that leads from one to the next.</summary>
public class DozodUVezProgressionView : MonobehaviorView, IDozodUVezProgressionView
{
    private const float REWARD_ANIM_PAUSE = 1;
    private const float MeterTime = 1.1f;
    private const float MeterStep = 0.1f;
    private const string Place = "DozodUVezProgressionView => InitializeProgressionRewardNodes => ";

    public GameObject? nodeTemplate;

    /// <summary>The last node's place comes first.</summary>
    public Transform[] rewardLocators = [];
    public GameObject? fillMeterObj;
    public Image? fillMeterImage;
    public Animator? anim;
    public BetterButton? CollectRewardsButton;

    private string[] rewardIdsList = [];
    private IRewardItem?[] rewardsList = [];
    private string currentEventId = "";
    /// <summary>
    /// Unset until the strip is initialized, so the prize animations and claims may only be called
    /// after that.
    /// </summary>
    private IDozodUVezEventSyncService syncService = null!;
    private RewardClaimCenterWrapper rewardClaimer = null!;
    /// <summary>
    /// An entry is null where no node could be made. Callers reach it through NodeAt and skip such
    /// a node.
    /// </summary>
    private DozodUVezProgressionNodeController?[] progressionNodes = [];

    public event Action? RewardsClaimComplete;

    public void InitializeProgressionRewardNodes(string[] rewards, IRewardItem?[] rewardItems, int[] nodes, string currEventId,
        RewardClaimCenterWrapper rewardClaimWrapper, IDozodUVezEventSyncService sync)
    {
        // On a mismatch the strip keeps its earlier nodes and data, as nothing has been touched
        // yet.
        if (rewardLocators.Length != rewards.Length)
        {
            HOKU.Error($"{Place}nodes and locators array length mismatch => ", HOKU.Topic.EVENT_HUB, currEventId);
            return;
        }
        (rewardIdsList, rewardsList, currentEventId, rewardClaimer, syncService) = (rewards, rewardItems, currEventId, rewardClaimWrapper, sync);
        // The strip is rebuilt on each call, and without this the new nodes would pile up on the
        // old ones.
        foreach (var place in rewardLocators)
            place.DestroyChildren();
        // With targets 3, 5 and 9, place 0 gets 9 and place 2 gets 3. A place with no matching
        // target gets 0.
        progressionNodes = [.. rewardLocators.Select((place, i) => MakeNode(place, i, nodes.ElementAtOrDefault(nodes.Length - 1 - i)))];
    }

    public void UpdateProgressionMeter(IUpdateMgrService updateMgr, int[] nodes, int prevStreak, int currStreak, int currProgressNodeIndex)
    {
        if (nodes.Length == 0 || !fillMeterObj.Exists())
            return;
        fillMeterObj.SetActive(true);
        // After the last node the index may point past the array. Clamping keeps the meter in the
        // last part.
        var node = Math.Min(currProgressNodeIndex, nodes.Length - 1);
        // A lost streak has to go to 0 directly. With targets 3 and 5 at node 1, FillFor would
        // turn a streak of 0 into -0.25.
        var isLost = currStreak == 0 && prevStreak > 0;
        updateMgr.StartSequence(GameObject, DoFillMeter(FillFor(nodes, node, prevStreak), isLost ? 0 : FillFor(nodes, node, currStreak)));
    }

    public void ProcessRewardClaims() => UpdateMgr.Inst.StartSequence(GameObject, DoClaimNext());

    public void SetFillForEventCompletion() => fillMeterImage.OrNull()?.FillAmount = 1;

    public void ToggleCollectionButton(bool isInteractable) => CollectRewardsButton.OrNull()?.Interactable = isInteractable;

    public void PlayCardStreakedAnim() => Play("hammer_card_collect");

    public void PlayCardIdleAnim() => Play("hammer_card_idle");

    public void PlayRewardNodeStreakedAnim(int nodeIndex) => NodeAt(nodeIndex)?.PlayRewardCollectAnim();

    /// <summary>
    /// Also redraws each collected prize dimmed, which a freshly built strip needs because its
    /// nodes start out undimmed.
    /// </summary>
    public void CheckAndPlayClaimedRewardsAnim()
    {
        for (var node = 0; node <= syncService.GetLastCollectRewardNodeIdx; node++)
            ShowAsCollected(node);
    }

    public void CheckAndPlayUnClaimedRewardsAnim()
    {
        // With last collected node 0 and best node 2, nodes 1 and 2 play their waiting animation.
        // If nothing is owed, the card's own animation is left alone.
        var (next, best) = (syncService.GetLastCollectRewardNodeIdx + 1, syncService.GetBestStreakNodeIdx);
        if (next > best || next >= progressionNodes.Length)
            return;
        PlayCardStreakedAnim();
        for (; next <= best; next++)
            NodeAt(next)?.PlayRewardCollectIdleAnim();
    }

    /// <summary>
    /// Empty because this view makes no controller. The card controller registers it with the
    /// progression controller, which drives it.
    /// </summary>
    protected override void RegisterController()
    {
    }

    /// <summary>Each node has an equal part of the meter, however many wins it asks for.</summary>
    private static float FillFor(int[] nodes, int node, int streak)
    {
        // A part begins at the previous node's target, and the first one at 0.
        var from = node == 0 ? 0 : nodes[node - 1];
        // With targets 3 and 5, a streak of 4 at node 1 is halfway through the second part: (1 +
        // 1/2) / 2 = 0.75. The cast prevents integer division, which would drop the half.
        return (node + (float)(streak - from) / (nodes[node] - from)) / nodes.Length;
    }

    private IEnumerator DoFillMeter(float from, float to)
    {
        fillMeterImage!.FillAmount = from;
        yield return MeterStep;
        for (var time = 0f; time < MeterTime; time += Clock.Delta)
        {
            // Each step covers a share of the gap that is left, and the share grows with time:
            // none at 0, half at 0.5, the whole from 1 on.
            fillMeterImage.FillAmount += (to - fillMeterImage.FillAmount) * MathUtil.Clamp01(time);
            yield return MeterStep;
        }
        // Sets the exact end, whatever the steps left over.
        fillMeterImage.FillAmount = to;
    }

    /// <summary>One prize after another: the next comes when the player has closed the last.</summary>
    private IEnumerator DoClaimNext()
    {
        // Read afresh on each round, so the index raised by the previous prize leads on to the
        // next.
        var next = syncService.GetLastCollectRewardNodeIdx + 1;
        if (next > syncService.GetBestStreakNodeIdx)
        {
            ToggleCollectionButton(true);
            // The handlers are taken out before they run. None stays for a later round, and one
            // added during the call is kept.
            var done = RewardsClaimComplete;
            RewardsClaimComplete = null;
            done?.Invoke();
            yield break;
        }
        ShowAsCollected(next);
        yield return REWARD_ANIM_PAUSE;
        // Mirrored index: of three prizes, node 0 has its id at position 2.
        var rewardId = rewardIdsList[rewardIdsList.Length - 1 - next];
        // Raised before the claim starts, because the claim's callback re-enters this routine and
        // would otherwise find the same prize again.
        syncService.IncrementLastCollectedRewardIndex();
        rewardClaimer.ClaimAndShowRewardSequence(rewardId, DozodUVezEventHubConfig.ANALYTIC_ACTION, currentEventId, ProcessRewardClaims);
        QuestAnalytics.SendRewardCollectedEvent(currentEventId, syncService.GetGuidForAnalytics(false), rewardId, 1);
    }

    private DozodUVezProgressionNodeController? MakeNode(Transform place, int i, int streak)
    {
        // Null without a template or without the view component on it, and the strip then goes on
        // without this node.
        if (!nodeTemplate.Exists() || Instantiate(nodeTemplate, place, false).GetComponent<DozodUVezProgressionNodeView>() is not { } view)
            return null;
        // A prize without an item is reported and its node stays in the strip uninitialized, so
        // later nodes keep their positions.
        if (rewardsList[i] is { } reward)
            view.Controller.Init(reward, RewardMaterialSetting.Normal, streak);
        else
            HOKU.Error($"{Place}reward visual not found for => ", HOKU.Topic.EVENT_HUB, rewardIdsList[i]);
        return view.Controller;
    }

    private void ShowAsCollected(int node)
    {
        if (NodeAt(node) is not { } shown)
            return;
        shown.PlayRewardCollectedAnim();
        // Runs Init again only for the dimmed look. The prize list is mirrored like the nodes, and
        // the streak label is left untouched.
        shown.Init(rewardsList[rewardsList.Length - 1 - node], RewardMaterialSetting.Dimmed, DozodUVezProgressionNodeController.IGNORE_SET_STREAK_TEXT);
    }

    /// <summary>
    /// With three nodes, node 0 is at position 2. Node 3 would be at -1, for which
    /// ElementAtOrDefault returns null rather than throwing.
    /// </summary>
    private DozodUVezProgressionNodeController? NodeAt(int node) => progressionNodes.ElementAtOrDefault(progressionNodes.Length - 1 - node);

    private void Play(string state) => AnimatorHelper.PlayAnimation(anim, state);
}
