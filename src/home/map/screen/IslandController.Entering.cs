using System.Collections;

/// <summary>From a tapped level to the screen before the game.</summary>
public partial class IslandController
{
    private const float PreGamePatience = 20;

    private CoroutineHandle? enterPregameCo;

    public CoroutineHandle? OnClickLevelNode(MokuLevelNode node)
    {
        if (Services.Of<LoginStreakController>().IsViewShowing())
            return null;
        switch (State)
        {
            case IslandControllerState.SHOWING:
                enterNode = node;
                return null;
            case IslandControllerState.IDLE:
                enterNode = null;
                Enter(IslandControllerState.ENTERING_GAME, OnEnteringGame);
                hardwareEventUtils.PauseBackButton();
                if (enterPregameCo is { IsDone: false })
                    return enterPregameCo;
                return IsTreasureOn(node)
                    ? UpdateMgr.Inst.StartSequence(DoEnterTreasure(node))
                    : enterPregameCo = UpdateMgr.Inst.StartSequence(DoEnterLevel(node));
            default:
                HOKU.Warn($"IslandController.OnClickLevelNode has an unhandled noop state for state:{State}", HOKU.Topic.NONE);
                return null;
        }
    }

    /// <summary>The player doesn't get to the game after all.</summary>
    public void OnEnterPreGameInterrupt()
    {
        hardwareEventUtils.ResumeBackButton();
        Enter(IslandControllerState.IDLE, OnIdle);
    }

    private IEnumerator DoEnterLevel(MokuLevelNode node)
    {
        yield return new RunAfterCurrentCoroutine(GiveBackAfterFault);
        yield return InputBlocker.Hold();
        if (IslandInfo?.IsLevelUnlocked(node.LevelNum) != true)
            Enter(IslandControllerState.IDLE, OnIdle);
        else
        {
            // Nobody has to show him the next one.
            Services.Of<LorvaneFtueController>().FinishCategory(LorvaneFtueKeys.ISLAND0a_MAP);
            ChooseLevel(node, false, true);
            yield return UpdateMgr.Inst.StartSequence(GameObject, DoGoTo(node));
            // Another screen may have taken the map away meanwhile.
            if (State == IslandControllerState.ENTERING_GAME)
                yield return UpdateMgr.Inst.StartSequence(GameObject, DoOpenPreGame(node));
        }
        hardwareEventUtils.ResumeBackButton();
        LeaveCamera();
    }

    private IEnumerator DoOpenPreGame(MokuLevelNode node)
    {
        ChooseLevel(node, true, false);
        yield return 0.5f;
        Ensure_DoDelayShowingIslandGameState_IsNotRunning();
        UpdateMgr.Inst.StartSequence(GameObject, DoWatchPreGame());
    }

    private IEnumerator DoEnterTreasure(MokuLevelNode node)
    {
        yield return new RunAfterCurrentCoroutine(GiveBackAfterFault);
        yield return InputBlocker.Hold();
        ChooseLevel(node, false, true);
        HideBackButton();
        yield return UpdateMgr.Inst.StartSequence(GameObject, DoGoTo(node));
        if (State != IslandControllerState.ENTERING_GAME)
        {
            HOKU.Warn("ZuvsTreasureGame::DoLoadZuvsTreasureGame() trying to load zuvs treasure while player has already left island view. "
                + "Early exit out of zuvs treasure game load.", HOKU.Topic.ZUVS_TREASURE);
            hardwareEventUtils.ResumeBackButton();
            yield break;
        }
        ChooseLevel(node, false, false);
        LeaveCamera();
        if (Services.Of<IZuvsTreasureGameFactory>().GetGameInstance() is not { } game)
        {
            HOKU.Error("Zuv's Treasure Failed to Load from IslandController!", HOKU.Topic.ZUVS_TREASURE);
            OnEnterPreGameInterrupt();
            yield break;
        }
        yield return game.LoadZuvsTreasureGame();
        hardwareEventUtils.ResumeBackButton();
    }

    private void GiveBackAfterFault(Exception? fault)
    {
        if (fault != null && State == IslandControllerState.ENTERING_GAME && this.Exists())
            OnEnterPreGameInterrupt();
    }

    /// <summary>The view, and then the marker, move to the level.</summary>
    private IEnumerator DoGoTo(MokuLevelNode node)
    {
        var isUnlockPlayed = IslandInfo?.IsLevelUnlockAnimationPlayed(node.LevelNum) ?? true;
        PanToNode(node);
        yield return _playerMarkerController.MoveMarker(node, isUnlockPlayed, false, false, false, true);
        if (!isUnlockPlayed && LorvaneGlobals.Inst.OrNull()?.islandCfg is not { useNewPlayerLevelMarker: true })
            yield return node.PlayUnlockAnimation();
    }

    /// <summary>A screen that cannot be loaded gives the map back to the player.</summary>
    private IEnumerator DoWatchPreGame()
    {
        for (var end = Clock.RealTime + PreGamePatience; Clock.RealTime < end && CanPreGameCome();)
        {
            if (State != IslandControllerState.ENTERING_GAME || LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
                yield break;
            yield return null;
        }
        if (State != IslandControllerState.ENTERING_GAME)
            yield break;
        HOKU.Error("The pre-game screen did not show, back to the island", HOKU.Topic.MAP);
        Enter(IslandControllerState.IDLE, OnIdle);
    }

    private static bool CanPreGameCome() => LorvanePreGame.Inst.Exists() || PrefabInstance.FindByType<LorvanePreGame>().Exists();

    private void ChooseLevel(MokuLevelNode node, bool showPreGame, bool preload) => Lorvane.Inst.OrNull()?.SetLevelToBeLoaded(
        trackID, node.LevelNum, showPreGame, preload, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");

    private void LeaveCamera()
    {
        if (Camera.Main is { } camera)
            (PregameCamPos, PregameCamFov) = (camera.Transform.LocalPosition, camera.FieldOfView);
        RestCamera();
    }

    private bool IsTreasureOn(MokuLevelNode node)
    {
        if (!ZuvsTreasureConfig.Inst.CanClickZuvOnMap() || ZuvsTreasure.Inst is not { } treasure
            || treasure.trackID != trackID || treasure.levelNum != node.LevelNum)
            return false;
        UIAnalyticHelper.SendLegacyUIEvent("zuv_treasure", "zuv_reached", ZuvsTreasurePlayerData.Inst.zuvsTreasureSessionId.Data,
            value_int: treasure.trackID, value_int2: treasure.levelNum);
        return true;
    }

    private void PlaceTreasure()
    {
        if (Services.Of<IZuvIslandControllerService>().GetController() is not { } keeper)
        {
            HOKU.Warn("ZuvIslandController is unexpectedly null in IslandController!", HOKU.Topic.MAP);
            return;
        }
        if (!ZuvsTreasureConfig.Inst.IsFeatureEnabled())
        {
            keeper.Hide();
            return;
        }
        if (ZuvsTreasurePlayerData.Inst is { } player && player.IsMoveTimeUp())
        {
            player.RecalculateMapTrackZuvNotReachedBasedUponTime();
            if (islandPanel!.GetZuvTreasureNode() is { } place)
                keeper.MoveZuv(place);
        }
        if (islandPanel!.GetZuvTreasureNode() is { } node && IsWithinOpenSectors(node))
            keeper.Show(node);
        else
            keeper.Hide();
    }

    private bool IsWithinOpenSectors(MokuLevelNode node) =>
        !islandSectorCtrl.Exists() || IslandSectorCfgDB.Inst?.GetCfg(trackID, islandID)?.LastAvailableLevelNum() > node.LevelNum;
}
