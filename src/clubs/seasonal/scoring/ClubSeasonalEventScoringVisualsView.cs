/*
 * Sends scoring items from origins on the screen to a node of the season's map, for personal
 * points and for the club's. Init must come first, as it sets the manager and the theme.
 * InitScoringItems then lays items into two queues, and the Animate methods each start a Launch
 * sequence that takes items out and sends them off over time. Stopping ends the sequences and
 * destroys what is still queued.
 */
using System.Collections;

/// <inheritdoc cref="IClubSeasonalEventScoringVisualsView"/>
public class ClubSeasonalEventScoringVisualsView : Component, IClubSeasonalEventScoringVisualsView
{
    private const string SEAHORSE_COLLECT_ANIM = "cse_seahorse_mainViewScoring";
    private const string DEFAULT_THEME_ID = "default";

    /// <summary>So many lie ready at most, and as many go to one find: with many points each item stands for several.</summary>
    private const int MAX_SCORING_ITEMS_COUNT = 24;

    public RectTransform? personalScoringItemOrigin;
    public RectTransform? dailyContributorScoringItemOrigin;
    public RectTransform? clubMembersScoringItemOrigin;
    public GameObject? scoringItemTemplate;
    public Transform? scoringItemsParent;
    public Vector2 maxDistanceFromPersonalScoringItemOrigin;
    public float movePersonalScoringItemToTargetSeconds = 0.6f;
    public Vector2 maxDistanceFromClubScoringItemOrigin;
    public float moveClubScoringItemToTargetSeconds = 0.6f;

    private readonly List<CoroutineHandle> sequences = [];
    private readonly Queue<IAnimateToTarget> personalScoringItemsPool = new();
    private readonly Queue<IAnimateToTarget> clubMembersScoringItemsPool = new();
    private IClubSeasonalEventManager manager = null!;
    private string themeId = DEFAULT_THEME_ID;

    public void Init(IClubSeasonalEventManager manager) =>
        (this.manager, themeId) = (manager, manager.TryGetCurrentSeason()?.ThemeId ?? DEFAULT_THEME_ID);

    /// <summary>The first points of the club are those that the day has brought, if there are enough to show them.</summary>
    public void InitScoringItems(int personalScoringItemCount, int clubScoringItemCount)
    {
        var bonus = manager.ShouldAnimateScoringVisualsForDailyContribution() ? manager.GetDailyContributionPoints() : 0;
        // All or nothing: with a bonus of 5 and only 3 club points, no item lies at the daily
        // contributors' origin and the seen time isn't reported.
        if (clubScoringItemCount < bonus)
            bonus = 0;
        for (var place = 0; place < Math.Min(personalScoringItemCount, MAX_SCORING_ITEMS_COUNT); place++)
            Lay(personalScoringItemsPool, personalScoringItemOrigin!, maxDistanceFromPersonalScoringItemOrigin);
        // The queue hands items out in the order they were laid, so those of the daily bonus also
        // fly first.
        for (var place = 0; place < Math.Min(clubScoringItemCount, MAX_SCORING_ITEMS_COUNT); place++)
            Lay(clubMembersScoringItemsPool, place < bonus ? dailyContributorScoringItemOrigin! : clubMembersScoringItemOrigin!, maxDistanceFromClubScoringItemOrigin);
        if (bonus > 0)
            manager.ReportDailyContributionsSeenStartTime();
    }

    public void AnimatePersonalScoringItems(IClubSeasonalEventNodeView curNode, int scoringItemCount, float animTimeSeconds, Action? onItemAnimCompleted) =>
        Start(Launch(() => Take(personalScoringItemsPool, personalScoringItemOrigin!, maxDistanceFromPersonalScoringItemOrigin), scoringItemCount, animTimeSeconds, movePersonalScoringItemToTargetSeconds,
            _ => curNode.GetPersonalScoringItemTargetWorldPosition(), onItemAnimCompleted));

    /// <summary>
    /// Each target is the meter's fill before the item's first point. From 0.2 to 0.6 with 4
    /// points, the items aim at 0.2, 0.3, 0.4 and 0.5.
    /// </summary>
    public void AnimateClubMembersScoringItems(IClubSeasonalEventNodeView nodeGettingScore, int scoringItemCount, float initialFillPercent,
        float finalFillPercent, float animTimeSeconds, Action? onItemAnimCompleted) =>
        Start(Launch(() => Take(clubMembersScoringItemsPool, clubMembersScoringItemOrigin!, maxDistanceFromClubScoringItemOrigin), scoringItemCount, animTimeSeconds, moveClubScoringItemToTargetSeconds,
            place => nodeGettingScore.GetClubMeterFillWorldPosition(initialFillPercent + place * (finalFillPercent - initialFillPercent) / scoringItemCount),
            onItemAnimCompleted));

    /// <summary>Whatever flies already arrives.</summary>
    public void StopAndDestroyScoringAnimations()
    {
        // A stopped sequence launches nothing more, and the points it hadn't launched yet are not
        // reported.
        sequences.ForEach(static sequence => sequence.Stop());
        sequences.Clear();
        foreach (var pool in new[] { personalScoringItemsPool, clubMembersScoringItemsPool })
            while (pool.TryDequeue(out var item))
                item.PauseAndDestroy();
    }

    /// <summary>
    /// The offset is drawn in the origin's own space, so it follows its scale and rotation. Abs
    /// keeps the range in order if a distance is negative.
    /// </summary>
    private static Vector3 Near(RectTransform origin, Vector2 maxDistance) => origin.Position + origin.TransformVector(new Vector3(
        Chance.Range(-MathF.Abs(maxDistance.x), MathF.Abs(maxDistance.x)), Chance.Range(-MathF.Abs(maxDistance.y), MathF.Abs(maxDistance.y)), 0));

    private void Start(IEnumerator sequence)
    {
        // Drops finished handles so that the list doesn't grow with each animation.
        sequences.RemoveAll(static one => one.IsDone);
        sequences.Add(UpdateMgr.Inst.StartSequence(GameObject, sequence)!);
    }

    /// <summary>
    /// Makes an item on the spot when the queue is empty. Null comes back only if none could be
    /// made for the theme.
    /// </summary>
    private IAnimateToTarget? Take(Queue<IAnimateToTarget> pool, RectTransform origin, Vector2 maxDistance)
    {
        if (pool.Count == 0)
            Lay(pool, origin, maxDistance);
        return pool.TryDequeue(out var item) ? item : null;
    }

    private void Lay(Queue<IAnimateToTarget> pool, RectTransform origin, Vector2 maxDistance)
    {
        if (CreateScoringItem() is not { } item)
            return;
        item.SetPosition(Near(origin, maxDistance));
        pool.Enqueue(item);
    }

    /// <summary>Evenly over the time. Each point is reported when the item that brings it lands.</summary>
    private static IEnumerator Launch(Func<IAnimateToTarget?> take, int count, float seconds, float flight, Func<int, Vector3> targetOf, Action? landed)
    {
        var items = Math.Min(count, MAX_SCORING_ITEMS_COUNT);
        for (var (place, elapsed) = (0, 0f); place < items; place++)
        {
            // Waits until the launch falls within the coming frame, and leaves the rest to the
            // item's delay. With 12 items over 1.2 seconds and frames of 0.04, item 1 is due at
            // 0.1: two frames pass, elapsed is 0.08 and the delay is 0.02.
            for (; place * seconds / items > elapsed + Clock.Delta; elapsed += Clock.Delta)
                yield return null;
            // Shares the points out in whole numbers without gap or overlap. With 50 points on 24
            // items, item 0 brings points 0 and 1, item 11 brings 22 to 24, and the last range
            // ends at 50.
            var (first, next) = (place * count / items, (place + 1) * count / items);
            if (take() is not { } item)
            {
                // Without an item the points are reported at once, so that a caller who counts
                // them doesn't miss any.
                Land();
                continue;
            }
            item.SetTarget(targetOf(first));
            item.SetDelaySeconds(Math.Max(place * seconds / items - elapsed, 0));
            item.AnimateSimplePathFromEndpoints(Math.Min(flight, seconds), Land);

            // Uses the first and next declared in this pass of the loop, so each item reports its
            // own points however late it lands.
            void Land()
            {
                for (var point = first; point < next; point++)
                    landed?.Invoke();
            }
        }
    }

    private IAnimateToTarget? CreateScoringItem()
    {
        var creator = Instantiate(scoringItemTemplate!, scoringItemsParent).GetComponent<ClubSeasonalEventTargetCreatorView>()!;
        if (creator.InstantiateObject(themeId) is not { } target)
        {
            // The holder was already placed under the parent and would stay there empty.
            Destroy(creator.GameObject);
            return null;
        }
        target.SetTo3D();
        target.PlayAnimation(SEAHORSE_COLLECT_ANIM);
        var flight = creator.animateToTarget!;
        // An item flies once and is never put back into its queue.
        flight.SetDestroyOnComplete();
        // Start and target are given as world positions.
        flight.DoNotMoveLocal();
        return flight;
    }
}
