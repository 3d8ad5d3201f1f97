using System.Collections;
using static ClubSeasonalEventNodeLook;

/// <summary>
/// A find on the season's way. The club has to dig up to it, and the player has to bring points of his own; then it gives its reward.
/// </summary>
public partial class ClubSeasonalEventNodeView : Component, IClubSeasonalEventNodeView
{
    private const string MILESTONE_SOURCE = "cse_milestone";

    public RectTransform? root;
    public LayoutElement? layoutElement;
    public SingleRewardView? rewardView;
    public Transform? tooltipLocation;
    public Label? clubRequirementText;
    public Label? personalRequirementText;
    public RectTransform? personalScoringItemTarget;

    /// <summary>This find's piece of the club's way; it grows from its left edge.</summary>
    public RectTransform? clubMeterFill;
    public GameObject? clubMeterFullMark;
    public int percentToFillPerSecond = 50;
    public float minFillAnimSeconds = 0.5f;
    public Animator? rewardObjectAnimator;
    public float secondsBetweenUnlockAndReward = 0.3f;

    private IClubSeasonalEventManager manager = null!;
    private IRewardClaimCenter rewardClaimCenter = null!;
    private IClubSeasonalEventAnalytics analytics = null!;
    private ISegmentRequirements clubRequirements = null!;
    private ISegmentRequirements personalRequirements = null!;
    private string configId = "";
    private bool isLastNode;

    public RectTransform Root => root!;

    public int NodeIndex { get; private set; } = ClubSeasonalEventManager.INVALID_NODE_INDEX;

    public string RewardId { get; private set; } = "";

    /// <summary>So many times faster than at ease.</summary>
    public float Haste { get; set; } = 1;

    public ClubSeasonalEventNodeView? PreviousNode { get; private set; }

    public ClubSeasonalEventNodeView? NextNode { get; private set; }

    private IClubSeasonalEventScoreSnapshot Scores => manager.GetCurrentScoreSnapshot();

    private bool IsCollected => manager.IsRewardAlreadyCollected(NodeIndex);

    private bool IsUnlocked => manager.GetLastCompletedNodeIndex(manager.TryGetCurrentSeason()) >= NodeIndex;

    public void Init(int nodeIndex, ClubSeasonalEventNodeView? previousNode, IClubSeasonalEventSeason season, IClubSeasonalEventManager manager,
        IRewardClaimCenter rewardClaimCenter, IClubSeasonalEventAnalytics analytics)
    {
        (this.manager, this.rewardClaimCenter, this.analytics) = (manager, rewardClaimCenter, analytics);
        (NodeIndex, PreviousNode) = (nodeIndex, previousNode);
        previousNode?.NextNode = this;
        (RewardId, configId, isLastNode) = (season.GetRewardId(nodeIndex) ?? "", season.GetNodeConfigId(nodeIndex), season.IsLastNode(nodeIndex));
        clubRequirements = new SegmentRequirements(season.GetStartingClubRequirement(nodeIndex), season.GetCompletionClubRequirement(nodeIndex),
            season.GetNodeClubRequirement(nodeIndex));
        personalRequirements = new SegmentRequirements(season.GetStartingPersonalRequirement(nodeIndex), season.GetCompletionPersonalRequirement(nodeIndex),
            season.GetNodePersonalRequirement(nodeIndex));
        clubRequirementText!.Text = $"{clubRequirements.CompletionRequirement}";
        clubMeterFullMark?.SetActive(!isLastNode);
    }

    /// <summary>Shows what the player saw last. What has come since is still to be played.</summary>
    public void Refresh()
    {
        var scores = Scores;
        clubRequirements.Init(scores.LastSeenClubScore);
        personalRequirements.Init(scores.PersonalScore - scores.PointsEarnedLastGame);
        ShowClubScore();
        ShowClubMeter();
        ShowPersonalRequirement();
        ShowReward();
        ShowState(isIdle: true);
        TellIfProgressing(orAfterCollected: !WillMove(clubRequirements, scores.CurrentClubScore) && !WillMove(personalRequirements, scores.PersonalScore));
        if (isLastNode)
            manager.SetClubMeterWidthOnMainView(clubMeterFill!.TransformPoint(new Vector3(clubMeterFill.Rect.x + root!.Rect.width, 0, 0)).x);
    }

    public Vector3 GetClubMeterFillWorldPosition(float percentFilled) => clubMeterFill!.TransformPoint(
        new Vector3(clubMeterFill.Rect.x + Maths.Clamp01(percentFilled) * root!.Rect.width, clubMeterFill.Rect.center.y, 0));

    public Vector3 GetPersonalScoringItemTargetWorldPosition() => personalScoringItemTarget!.Position;

    public IEnumerator TryAnimateClubRequirementMeter()
    {
        var final = Math.Min(Scores.CurrentClubScore, clubRequirements.CompletionRequirement);
        if (final <= clubRequirements.CurrentScore)
            yield break;
        clubRequirements.TryUpdateCurrentScore(manager.GetLastSeenClubScore());
        ShowReward();
        var (from, to) = (clubRequirements.CurrentMeterFillPercent, clubRequirements.GetMeterFillPercent(final));
        manager.AnimateClubMembersScoringItemsOnMainView(this, final - clubRequirements.CurrentScore, from, to, SecondsToFill(from, to), () =>
        {
            if (this.Exists())
                RaiseClubScore(clubRequirements.CurrentScore + 1);
        });
        while (clubRequirements.CurrentScore < final)
            yield return null;
        for (var node = this; node != null; node = node.NextNode)
        {
            node.RaiseClubScore(final);
            node.TellIfProgressing(orAfterCollected: true);
        }
        manager.ReportClubScoreSeen(final, false);
        ShowState(isIdle: false);
    }

    public IEnumerator TryAnimatePersonalRequirementMeter()
    {
        var final = Math.Min(Scores.PersonalScore, personalRequirements.CompletionRequirement);
        if (final <= personalRequirements.CurrentScore)
            yield break;
        var (from, to) = (personalRequirements.CurrentMeterFillPercent, personalRequirements.GetMeterFillPercent(final));
        manager.AnimatePersonalScoringItemsOnMainView(this, final - personalRequirements.CurrentScore, SecondsToFill(from, to), () =>
        {
            if (this.Exists())
                RaisePersonalScore(personalRequirements.CurrentScore + 1);
        });
        while (personalRequirements.CurrentScore < final)
            yield return null;
        for (var node = this; node != null; node = node.NextNode)
        {
            node.RaisePersonalScore(final);
            node.TellIfProgressing(orAfterCollected: true);
        }
        if (!personalRequirements.IsComplete())
            yield break;
        ShowState(isIdle: false);
        yield return WaitWhile(Unlocking);
        NextNode?.ShowState(isIdle: false);
        yield return secondsBetweenUnlockAndReward;
    }

    /// <summary>What was left behind is paid first, and each after the one before is put away.</summary>
    public IEnumerator TryClaimReward()
    {
        if (!IsUnlocked)
            yield break;
        if (PreviousNode != null && !manager.IsReadyToReportRewardCollected(NodeIndex))
            yield return PreviousNode.TryClaimReward();
        if (IsCollected)
            yield break;
        Play(Rewarding);
        yield return WaitWhile(Rewarding);
        var isPutAway = false;
        manager.ReportRewardCollected(NodeIndex);
        rewardClaimCenter.ClaimAndShowRewardSequence(RewardId, MILESTONE_SOURCE, configId, () => isPutAway = true);
        analytics.SendRewardClaimedEvent(NodeIndex, RewardId);
        while (!isPutAway)
            yield return null;
    }

    private static bool WillMove(ISegmentRequirements requirements, int target) =>
        requirements.CurrentScore < target && requirements.CurrentScore < requirements.CompletionRequirement && requirements.StartingRequirement < target;

    private float SecondsToFill(float from, float to) => Math.Max((to - from) * 100 / percentToFillPerSecond, minFillAnimSeconds) / Haste;

    private void RaiseClubScore(int score)
    {
        clubRequirements.TryUpdateCurrentScore(score, ShowClubScore);
        clubRequirements.TryUpdateMeterFillPercent(score, ShowClubMeter);
    }

    private void RaisePersonalScore(int score)
    {
        personalRequirements.TryUpdateCurrentScore(score, ShowPersonalRequirement);
        personalRequirements.TryUpdateMeterFillPercent(score);
    }

    /// <summary>The last find that says so is the one that the player works for.</summary>
    private void TellIfProgressing(bool orAfterCollected)
    {
        if (manager.TryGetCurrentSeason()?.GetProgressingNodeIndex(personalRequirements.CurrentScore, clubRequirements.CurrentScore) == NodeIndex
            || orAfterCollected && PreviousNode?.IsCollected == true)
            manager.SetProgressingNodeOnMainView(this);
    }
}
