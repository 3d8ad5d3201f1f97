/// <summary>How the node shows what the player has reached on its level.</summary>
public partial class MokuLevelNode
{
    public override void UpdateUnlockedNode()
    {
        // Has to come before the show state is chosen: on the onboarding's islands that step turns
        // touches off again, and the reverse order would leave those nodes tappable.
        SetTappable(true);
        // The result is dropped on purpose of the call's side effect: it goes through
        // GetOrCreateLevelStatus, so the level has a record before its looks are drawn.
        GetLevelStatusData();
        UpdateLevelNodeShowState();
    }

    public override void UpdateLevelNodeShowState()
    {
        if (IsInProgress())
            ShowStateIsProgressing();
        else
            ShowStateIsUnlocked();
    }

    public void ShowStateIsProgressing()
    {
        // This look uses the new set of animator states; the idle, tapped and unlock movements
        // switch the animator to the old set.
        Play(animatorController_new, InProgress);
        SetText(levelText, LevelNumAsString);
        ActivatePathDots();
    }

    public void ShowStateIsUnlocked()
    {
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland())
            UpdateLevelNodeShowStateForNewIntroIslands();
        else
            UpdateLevelNodeShowStateForTrackOneAndBeyond();
    }

    /// <summary>The onboarding leads on by itself, so its nodes are only looked at.</summary>
    public void UpdateLevelNodeShowStateForNewIntroIslands()
    {
        nodeObj.SetActiveIfThere(false);
        nodeObjForNewIntroIslands.SetActiveIfThere(true);
        SetText(levelText_NodeNewIntroIslands, LevelNumAsString);
        SetTappable(false);
        if (IslandController.CurrentController is not { IslandInfo: { } island, pathRoot: { } paths } || !paths.Exists())
            return;
        // One path object between the start level and the current one is enough. With levels 1 to
        // 3, finding only "Path_2" still turns on this node's own dots, and the search stops
        // there.
        for (var level = island.startLevelNum; level <= island.CurrentLevelNum; level++)
            if (paths.Transform.Find($"Path_{level}") != null)
            {
                ActivatePathDots();
                return;
            }
    }

    public void UpdateLevelNodeShowStateForTrackOneAndBeyond()
    {
        nodeObjForNewIntroIslands.SetActiveIfThere(false);
        nodeObj.SetActiveIfThere(true);
        // The unlock sequence brings up the dots and the level info itself, hence the early
        // return. Without an island the comparison is null == false, which is false, so the node
        // goes straight to its idle look.
        if (Island?.IsLevelUnlockAnimationPlayed(LevelNum) == false)
        {
            PlayUnlockAnimation();
            return;
        }
        ActivatePathDots();
        InitLevelInfo();
        // Passing true stores the wait in animationCoro, so DisableAnimator holds off until the
        // idle state has ended.
        PlayOldControllerAnimation(Idle, true);
    }

    public void ActivatePathDots()
    {
        foreach (var dot in PathDots ?? [])
            dot.GameObject.SetActive(true);
    }

    public void InitLevelInfo()
    {
        SetText(levelText, LevelNumAsString);
        RefreshGoldenStars();
        RefreshRedStars();
    }

    public override void RefreshRedStars()
    {
        // Off the map tracks the red stars are left as they are, not hidden.
        if (IslandCtrl is { } island && PlayfieldDataDB.IsMapTrack(island.trackID))
            ShowRedStars(player => player.GetRedStarLevel(island.trackID, LevelNum));
    }
}
