using System.Collections;

/// <summary>The ground through which the club digs: one find after another, and at its end somebody who waits for them.</summary>
public class ClubSeasonalEventScrollingListView : Component
{
    private const float SecondsToScroll = 0.5f;

    /// <summary>Units by which the map may be off its place.</summary>
    private const float Tolerance = 1;

    public RectTransform? scrollingContentLocator;
    public ScrollView? scrollRect;

    /// <summary>Taken from the map's place while it is the scenery of a game.</summary>
    public float exitAnimProgressAnchoredPosX;

    /// <summary>Together they are as wide as the map.</summary>
    public RectTransform[] backgrounds = [];
    public float beforeNodesSpacerWidth;
    public float afterNodesSpacerWidth;
    public float afterProtagonistSpacerWidth;
    public GameObject? nodeTemplate;
    public RectTransform? initialCharacterLocator;
    public GameObject? protagonistTemplate;

    /// <summary>The club's way as far as it leads, and what lies over it.</summary>
    public RectTransform? meterBackground;
    public RectTransform? meterCharacter;
    public RectTransform? meterGlass;
    public float meterCurveWidth;
    public float meterGlassWidthPadding;
    public RectTransform? clubScoreLocator;
    public Label? clubScoreText;
    public float delayScrollAfterReqAnimSeconds = 0.5f;

    private readonly List<ClubSeasonalEventNodeView> nodes = [];
    private IClubSeasonalEventManager manager = null!;
    private GameObject? protagonist;
    private float? savedContentProgressingNodePositionX;
    private bool isClubMeterWidthSet;

    public IReadOnlyList<ClubSeasonalEventNodeView> Nodes => nodes;

    public bool HasSavedContentProgressingNodePositionX => savedContentProgressingNodePositionX != null;

    /// <summary>The finds share what is left between the beginning and whoever waits at the end.</summary>
    public void Init(IClubSeasonalEventManager manager, IRewardClaimCenter rewardClaimCenter, IClubSeasonalEventAnalytics analytics)
    {
        if (nodes.Count > 0 || manager.TryGetCurrentSeason() is not { } season)
            return;
        this.manager = manager;
        scrollRect!.Inertia = false;
        if (season.NodeCount == 0)
            HOKU.Error($"Cannot build the season's map because nodeCount = 0 for season.Id = {season.Id}", HOKU.Topic.CLUB_SEASONAL_EVENT);
        var width = (backgrounds.Sum(static one => one.Rect.width) - beforeNodesSpacerWidth - afterNodesSpacerWidth
            - protagonistTemplate!.RectTransform.SizeDelta.x - afterProtagonistSpacerWidth) / Math.Max(season.NodeCount, 1);
        AddSpacer(beforeNodesSpacerWidth);
        for (var index = 0; index < season.NodeCount; index++)
            nodes.Add(CreateNode(index, width, season, rewardClaimCenter, analytics));
        AddSpacer(afterNodesSpacerWidth);
        protagonist = Instantiate(protagonistTemplate!, scrollingContentLocator);
        AddSpacer(afterProtagonistSpacerWidth);
        foreach (var above in new[] { meterGlass, meterCharacter, clubScoreLocator })
            if (above.Exists())
                above.SiblingIndex = above.Parent!.ChildCount - 1;
    }

    public void Refresh() => nodes.ForEach(static node => node.Refresh());

    /// <summary>Plays all that has come since the last visit: the player's points, the club's, and then the rewards, one find after another.</summary>
    public IEnumerator AnimateRequirementsAndClaimRewards()
    {
        if (manager.TryGetCurrentSeason() is { } season && nodes.Count > 0)
        {
            var scores = manager.GetCurrentScoreSnapshot();
            var indexes = new ClubSeasonalEventAnimationNodeIndexes(season, scores, manager.GetLastCollectedNodeIndex(), manager.GetLastCompletedNodeIndex(season));
            if (indexes.FinalNodeIndex >= indexes.StartingNodeIndex)
                yield return Animate(indexes, scores);
            manager.ShowToolTipForProgressingNode();
        }
        scrollRect!.Inertia = true;
    }

    public IEnumerator CenterOnTarget(RectTransform target, float scrollTimeSeconds) =>
        HorizontalScrollRectHelper.Center(target, scrollingContentLocator!, scrollRect!, scrollTimeSeconds);

    public void ToggleScrollRectDragInput(bool value) => scrollRect!.Horizontal = value;

    public void SetUiVisibility(bool isVis)
    {
        foreach (var part in new[] { initialCharacterLocator, meterBackground, meterCharacter, meterGlass, clubScoreLocator })
            part.OrNull()?.GameObject.SetActive(isVis);
        nodes.ForEach(node => node.GameObject.SetActive(isVis));
        protagonist.OrNull()?.SetActive(isVis);
    }

    public void SetClubScorePosition(float xPos) => clubScoreLocator!.Position = clubScoreLocator.Position with { x = xPos };

    public void SetClubScoreText(string clubScore) => clubScoreText!.Text = clubScore;

    /// <summary>Once: the way doesn't grow longer.</summary>
    public void SetClubMeterWidth(float lastNodeClubMeterMaxWorldX)
    {
        if (isClubMeterWidthSet)
            return;
        isClubMeterWidthSet = true;
        RectTransformHelper.SetWidthWithCurrentAnchors(meterBackground!, lastNodeClubMeterMaxWorldX, meterCurveWidth);
        if (meterGlass.Exists())
            RectTransformHelper.SetWidthWithCurrentAnchors(meterGlass, lastNodeClubMeterMaxWorldX, meterCurveWidth + meterGlassWidthPadding);
    }

    public void SaveContentProgressingNodePositionX() => savedContentProgressingNodePositionX = scrollingContentLocator!.AnchoredPosition.x;

    public void SetContentToProgressingNodePositionX()
    {
        var wanted = (savedContentProgressingNodePositionX ?? 0) - (manager.IsMainViewShowingAsInGameDeco() ? exitAnimProgressAnchoredPosX : 0);
        if (MathF.Abs(scrollingContentLocator!.AnchoredPosition.x - wanted) > Tolerance)
            HorizontalScrollRectHelper.UpdateScrollRectPosition(scrollingContentLocator, scrollRect!, wanted);
    }

    private IEnumerator Animate(ClubSeasonalEventAnimationNodeIndexes indexes, IClubSeasonalEventScoreSnapshot scores)
    {
        var newClubPoints = scores.CurrentClubScore - scores.LastSeenClubScore;
        manager.InitScoringItemsOnMainView(scores.PointsEarnedLastGame, newClubPoints);
        yield return null;
        // Many take about as long as one: who comes late wants to play, too.
        var moving = Enumerable.Range(0, nodes.Count).Where(indexes.ShouldAnimateNode).ToList();
        foreach (var index in moving)
        {
            var node = nodes[index];
            node.Haste = moving.Count;
            yield return CenterOnTarget(node.Root, SecondsToScroll / moving.Count);
            if (indexes.ShouldAnimatePersonalRequirement(index))
                yield return node.TryAnimatePersonalRequirementMeter();
            if (indexes.ShouldAnimateClubRequirement(index))
                yield return node.TryAnimateClubRequirementMeter();
            if (indexes.ShouldTryToClaimReward(index))
                yield return node.TryClaimReward();
        }
        manager.StopScoringItemsOnMainView();
        yield return delayScrollAfterReqAnimSeconds;
        yield return manager.ScrollToProgressingNodeOnMainView(SecondsToScroll);
        if (newClubPoints > 0)
            manager.ReportClubScoreSeen(scores.CurrentClubScore, true);
    }

    private ClubSeasonalEventNodeView CreateNode(int index, float width, IClubSeasonalEventSeason season, IRewardClaimCenter rewardClaimCenter,
        IClubSeasonalEventAnalytics analytics)
    {
        var made = Instantiate(nodeTemplate!, scrollingContentLocator);
        made.Name = $"cse_progress_list_item_{index:000}";
        var node = made.GetComponent<ClubSeasonalEventNodeView>()!;
        (node.layoutElement!.MinWidth, node.layoutElement.PreferredWidth) = (width, width);
        node.Root.SetSize(0, width);
        node.Init(index, nodes.LastOrDefault(), season, manager, rewardClaimCenter, analytics);
        return node;
    }

    private void AddSpacer(float width)
    {
        if (width <= 0)
            return;
        var spacer = new GameObject("spacer(Clone)", typeof(RectTransform));
        spacer.Transform.SetParent(scrollingContentLocator, false);
        var layout = spacer.AddComponent<LayoutElement>();
        (layout.MinWidth, layout.PreferredWidth) = (width, width);
        spacer.RectTransform.SetSize(0, width);
    }
}
