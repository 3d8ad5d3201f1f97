using System.Collections;

/// <summary>Leads the player to the treasure, and into its game.</summary>
public partial class ZuvsTreasure
{
    public void NavigateToZuvTreasureIsland(bool onlyPanIfZuvOnCurrentIsland, bool enterMiniGame) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoNavigate(onlyPanIfZuvOnCurrentIsland, enterMiniGame));

    public bool TryToNavigateToEndOfWorld()
    {
        if (!EndOfWorld.CanAccessEndOfWorld())
            return false;
        EndOfWorld.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.Dips);
        return true;
    }

    public IEnumerator EnterZuvsTreasureGame()
    {
        yield return Services.Of<IZuvsTreasureGameFactory>().GetGameInstance()?.LoadZuvsTreasureGame();
    }

    private IEnumerator DoNavigate(bool mayOnlyPan, bool entersGame)
    {
        if (!IsZuvTreasureLevelInitialized())
            yield break;
        yield return TryExitAnimalSanctuaryIfShould();
        if (TryToNavigateToEndOfWorld())
            yield break;
        if (mayOnlyPan && IsZuvOnCurrentIsland())
            GetLevelNodeFromPlayerMarker()!.IslandCtrl!.PanToMokuNode();
        else
            yield return Sail(entersGame);
        if (!entersGame || !Lorvane.Inst.Exists())
            yield break;
        Lorvane.Inst.SetLevelToBeLoaded(trackID, levelNum, false, true, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
        yield return EnterZuvsTreasureGame();
    }

    private IEnumerator Sail(bool entersGame)
    {
        hardwareEventUtils.PauseBackButton();
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            WorldTransitionController.OpenClouds();
            hardwareEventUtils.ResumeBackButton();
        });
        // Who comes from another screen may still be behind its clouds.
        while (LoadingClouds.Inst.OrNull() is { IsAnimating: true })
            yield return null;
        yield return WorldTransitionController.CloseClouds(false);
        while (WaitForMokuJumpToFinishOnNavigation && Services.Of<IPlayerMarkerController>().IsMarkerJumping())
            yield return null;
        if (IslandController.Inst.OrNull() is { } shown && shown.IsShowing())
            shown.Hide();
        var next = NextStop();
        yield return ContextSwitch.PresentBaseUI<IslandController>(null, new IslandController.ShowConfig
        {
            trackId = next?.Island.trackID ?? PlayfieldDataDB.MAIN_TRACK_ID,
            islandId = next?.Island.islandID ?? 1,
            levelNum = next?.Level ?? 1,
            withZoomingAnimation = true,
            alwaysShowMokuDropFromSky = true,
            triggerIslandMapLoadDips = !entersGame,
        });
        WorldTransitionController.OpenClouds();
        while (LoadingClouds.Inst is { IsAnimating: true } clouds && clouds.Exists())
            yield return null;
    }

    /// <summary>The sanctuary lies over the map, and its animals would stay in memory.</summary>
    private static IEnumerator TryExitAnimalSanctuaryIfShould()
    {
        var states = Services.Of<IGameStateMachine>();
        if (states.GetState() != GameStateMachine.State.AnimalSanctuary && states.GetStateOrigin() != GameStateMachine.State.AnimalSanctuary)
            yield break;
        var hasLeft = false;
        if (Services.Of<ILorvaneApp>().IsCurrentLevelFromEndOfWorld())
            states.TransitionState(GameStateMachine.State.EndOfWorldMain, Leave, null);
        else
            states.TransitionState(GameStateMachine.State.Island, Leave, new IslandController.ShowConfig { triggerIslandMapLoadDips = false });
        while (!hasLeft)
            yield return null;

        void Leave()
        {
            Services.Of<IAnimalSanctuaryMainController>().EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure();
            hasLeft = true;
        }
    }
}
