using System.Collections;

/// <summary>The stars of a won level fly from its place on the map into the chest.</summary>
public partial class StarRewardsHudButtonController
{
    private const float SpawnPause = 0.0675f;

    public Transform? flyingStarEndPosition;

    /// <summary>Where an odd number of stars begins, and an even one.</summary>
    public FlyingStarOffsets? flyingStarOffsets1;
    public FlyingStarOffsets? flyingStarOffsets2;
    public List<StarFlyOver> starFlyOvers = [];
    public float initialiStartDelay = 0.375f;
    public float initialShowDelay = 0.375f;
    public float flyDelayTime = 0.05f;

    private int goldStarDeltaCount;
    private int currentLevel = -1;

    /// <summary>The chest was full already, so they add nothing.</summary>
    private bool bounce;

    /// <summary>Null when nothing flies.</summary>
    public CoroutineHandle? PlayStarAnimation()
    {
        if (goldStarDeltaCount == 0 || goldStarDeltaCount > Stars.GoldStarCount)
        {
            goldStarDeltaCount = 0;
            if (Config?.GetCurrentStarReward(true) is { } reward)
                progressMeterController_v2.OrNull()?.SetProgressAndText(Stars.GoldStarCount, reward.targetStarCount, capCurrentToMax: false);
            return null;
        }
        if (NewBonusCaseController.Inst.Exists())
        {
            RefreshUI(true, false);
            return null;
        }
        Show();
        return UpdateMgr.Inst.StartSequence(GameObject, DoPlayStarAnimation());
    }

    private IEnumerator DoPlayStarAnimation()
    {
        yield return Haste.UntilEnd();
        while (LoadingClouds.Inst is { IsAnimating: true } clouds && clouds.Exists())
            yield return null;
        yield return initialiStartDelay;
        if (Config?.GetCurrentStarReward(true) is not { } reward)
        {
            HOKU.Error("DoPlayStarAnimation(): " + Missing, HOKU.Topic.STAR_REWARD);
            HideIfShowing();
            yield break;
        }
        if (GetLevelTransform() is not { } node)
        {
            RefreshUI(true, false);
            DropStars();
            yield break;
        }
        Jukebox.InstNoCreate?.PlaySFX("SFX_streakIncrement");
        var starts = goldStarDeltaCount % 2 == 1 ? flyingStarOffsets1! : flyingStarOffsets2!;
        PlaceOver(starts.Transform, node);
        var count = Math.Min(goldStarDeltaCount, Math.Min(starFlyOvers.Count, starts.offsets.Count));
        for (var i = 0; i < count; i++)
        {
            starFlyOvers[i].SpawnStar(starts.offsets[i].Transform.Position);
            yield return SpawnPause;
        }
        var (target, previous) = (reward.targetStarCount, Stars.GoldStarCount - goldStarDeltaCount);
        yield return initialShowDelay + SpawnPause * count;
        var steps = bounce ? 0 : Math.Min(target - previous, count);
        for (var i = 0; i < count; i++)
        {
            yield return flyDelayTime;
            var (star, step, counts) = (starFlyOvers[i], previous + i, !bounce && i < steps);
            UpdateMgr.Inst.StartSequence(GameObject, star.Fly(starts.offsets[i].Transform.Position, flyingStarEndPosition!.Position, bounce, () =>
            {
                if (counts)
                    AddStar(step, target);
            }));
        }
        yield return starFlyOvers[0].TotalFlyTime + flyDelayTime * steps;
        RefreshUI(false, false);
        DropStars();
    }

    private void AddStar(int before, int target)
    {
        AnimatorHelper.PlayAnimation(buttonAnimator, "addStar");
        Jukebox.InstNoCreate?.PlaySFX("SFX_winReveal");
        Jukebox.InstNoCreate?.PlaySFX("SFX_collectibleReveal");
        progressMeterController_v2.OrNull()?.AnimateProgressBar(before + 1, target, before, playSFX: true, showText: true);
    }

    /// <summary>The map lies deeper than the button, so the same place on the window is another one in the world.</summary>
    private void PlaceOver(Transform starts, Transform node)
    {
        var camera = Camera.Main!;
        var place = camera.WorldToViewport(node.Position);
        starts.Position = camera.ViewportToWorld(new Vector3(place.x, place.y, camera.WorldToViewport(flyingStarEndPosition!.Position).z));
    }

    /// <summary>Where the stars were won, if the map that is shown has that place.</summary>
    private Transform? GetLevelTransform()
    {
        var isEndOfWorldShown = IslandController.IsCurrentIslandEndOfWorld();
        if (Services.Of<ILorvaneApp>().IsCurrentLevelFromEndOfWorld(true))
            return isEndOfWorldShown ? Services.Of<IEndOfWorldManager>().GetMokuLevelMarkerInitialNode()?.GetRectTransform().OrNull() : null;
        if (isEndOfWorldShown || !PlayfieldDataDB.IsMapTrack(Lorvane.TrackId))
            return null;
        return IslandController.CurrentController.OrNull()?.islandPanel.OrNull()?.GetLevelNode(currentLevel).OrNull()?.Transform;
    }

    private void GoldStarCountUpdated(int delta, int level, bool wasFull)
    {
        if (ShouldPlayRewardAnim)
            (goldStarDeltaCount, currentLevel, bounce) = (delta, level, wasFull);
    }

    private void DropStars() => (goldStarDeltaCount, currentLevel, bounce) = (0, -1, false);
}
