using System.Collections;
using HomeScreenFlow;
using static LorvaneActiveGameInfo;

/// <summary>How the island comes up.</summary>
public partial class IslandController
{
    private const int LevelAtHome = 20;

    /// <summary>A prize doesn't wait for the inbox's lesson, as offers do.</summary>
    private static bool IsWheelWaiting => Services.Of<IWheelV2DipsManager>().ShouldShowReturnAnnouncement();

    private static bool IsBelowPreGame => LorvanePreGame.Inst.OrNull()?.IsShowing() == true;

    private MokuLevelNode? enterNode;
    private CoroutineHandle? showCo;
    private CoroutineHandle? showMokuCo;

    /// <summary>The showing whose flow runs; null once the player has left.</summary>
    private ShowConfig? flowing;

    /// <summary>A show that is under way is not begun anew.</summary>
    public CoroutineHandle? Show(ShowConfig? showCfg)
    {
        Services.Of<ILorvaneApp>().ResetEndOfWorldLevelIndex();
        Services.Of<IEndOfWorldManager>().HideMainView(true, true);
        if (showCo is { IsDone: false })
        {
            // The screen before a level came over it meanwhile, with its own buttons, and has gone.
            if (showCfg is { fromPregameCloseButton: true })
                SetGameState(showCfg, true);
            return showCo;
        }
        // Who has closed a suitcase behind the last island, or finds no way on from one of its levels, still has its track.
        if (showCfg is not { keepsTrack: true } && !PlayfieldDataDB.IsMapTrack(Lorvane.TrackId))
            Lorvane.TrackId = trackID;
        flowing = null;
        // What the player was about to enter gives way to the island.
        if (enterPregameCo is { IsDone: false })
        {
            OnEnterPreGameInterrupt();
            enterPregameCo.StopIncludingAllWaitHandles();
        }
        fastIslandShowReady = false;
        Enter(IslandControllerState.SHOWING, OnShow);
        if (!islandPanel.Exists())
            return null;
        islandPanel.GameObject.SetActive(true);
        // A screen that covered it may have gone without a word.
        uiPerformanceManager.ClearCurrentlyHiddenScreens();
        CameraExtensionTool.HideOrShowMaps(true);
        CurrentController = this;
        RegisterBackButton();
        return showCo = UpdateMgr.Inst.StartSequence(DoShow(showCfg ?? new ShowConfig()));
    }

    public CoroutineHandle? ShowAndEnterLevel(ShowConfig? showCfg) => UpdateMgr.Inst.StartSequence(DoShowAndEnterLevel(showCfg ?? new ShowConfig()));

    public CoroutineHandle? CSShow(object? showConfig) =>
        showConfig is ShowConfig { enterLevel: true } entering ? ShowAndEnterLevel(entering) : Show(showConfig as ShowConfig);

    public FlowConfig CreateFlowConfig(ShowConfig showCfg) => new FlowConfig.Builder()
        .GameObjectController(GameObject)
        .IsCovered(IsCovered)
        .HasLeft(() => flowing != showCfg)
        .SetControllerGameState(() => SetGameState(showCfg, showCfg.needToShowBackButton))
        .SetControllerGameStateToIdle(() =>
        {
            if (flowing == showCfg)
                State = IslandControllerState.IDLE;
        })
        .InvokeOnIdle(OnIdle.Invoke)
        .MapDipsNotCanceled(static () => { })
        .TryClickLevelNode(() =>
        {
            if (enterNode.Exists())
                OnClickLevelNode(enterNode);
        })
        .AfterLevelDipsNotCanceled(() =>
        {
            enterNode = null;
            (showCfg.levelNum, showCfg.needToShowBackButton) = (-1, true);
        })
        .ShouldShowMainDipsCheck1(HasLanded(showCfg) && !showCfg.isShowFromLeavingClub)
        .ShouldShowMainDipsCheck2((FlagInventory.Inst.InboxTutorialDone || IsAtHomeHere || LorvaneOnboardingConfig.IsNewOnboardingPath() || IsWheelWaiting)
            && enterPregameCo is not { IsDone: false } && showCfg.triggerIslandMapLoadDips)
        .CheckForTrackUnlockMessage(showCfg.checkUnlockBonusLevel)
        .ShouldTriggerAfterLevelDips(showCfg.afterLevel)
        .AfterLevelTrigger(DIPSTriggerType.AFTER_LEVEL)
        .MapLoadTrigger(DIPSTriggerType.ISLAND_MAP_LOAD)
        .ShouldDoStarRewardAnim(StarRewardsHudButtonController.ShouldPlayRewardAnim && PlayfieldDataDB.IsMapTrack(Lorvane.TrackId))
        .HasPlayerLandedOnIslandMap(HasLanded(showCfg))
        .FromPregameCloseButtonClick(showCfg.fromPregameCloseButton)
        .IsShowFromLeavingClub(showCfg.isShowFromLeavingClub)
        .Build();

    /// <summary>He isn't just passing on his way to the next level.</summary>
    private static bool HasLanded(ShowConfig showCfg) => showCfg is { needToShowBackButton: true, enterLevel: false };

    /// <summary>Who has come so far needs no inbox to find his way.</summary>
    private static bool IsAtHomeHere => Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= LevelAtHome;

    private IEnumerator DoShow(ShowConfig showCfg)
    {
        yield return Haste.UntilEnd();
        LorvaneDeco.Inst.OrNull()?.HideDeco(false);
        islandPanel!.Refresh(showCfg.notRefreshLevelNums);
        islandSectorCtrl.OrNull()?.Refresh();
        AdBannerController.Inst.DestroyBannerAd("banner", "IslandControllerDoShow");
        SetGameState(showCfg, showCfg.needToShowBackButton);
        PlaceTreasure();
        UpdateIndicators();
        var node = (showCfg.levelNum == -1 ? null : islandPanel.GetLevelNode(showCfg.levelNum)) ?? islandPanel.GetCurrentLevelNode();
        RememberAsLastPlayed(node);
        fastIslandShowReady = true;
        zoomCo?.Stop();
        if (showCfg.withZoomingAnimation)
            Zoom(enterIslandZoomStart, enterIslandZoomEnd, enterIslandZoomTime, enterIslandSnapThreshold, enterIslandZoomVel, node);
        else
            LookAt(node);
        yield return showCfg.delayForShowingMoku;
        if (Camera.Main is { } camera)
            camera.Transform.LocalPosition = PregameCamPos;
        if (showMokuCo is not { IsDone: false })
            showMokuCo = _playerMarkerController.Show(node, showCfg.alwaysShowMokuDropFromSky, true);
        while (showMokuCo is { IsDone: false } || zoomCo is { IsDone: false })
            yield return null;
        Camera.Main?.FieldOfView = PregameCamFov;
        Services.Of<IPreGameBackgroundController>().PreloadSpecificBackground(
            new BackgroundIdentifier(IsCurrentIslandEndOfWorld() ? LorvaneGameType.EndOfWorld : LorvaneGameType.Normal, ""));
        flowing = showCfg;
        UpdateMgr.Inst.StartSequence(GameObject, DoFlow(showCfg));
    }

    private IEnumerator DoFlow(ShowConfig showCfg)
    {
        while (IsCovered() && flowing == showCfg)
            yield return null;
        if (flowing != showCfg)
            yield break;
        yield return Locator.Inst.GetRequiredService<IFlowManager>().DoFlow(CreateFlowConfig(showCfg));
        yield return Services.Of<NewDay>().Await(() => flowing == showCfg, () => Show(new ShowConfig { trackId = showCfg.trackId, islandId = showCfg.islandId }));
    }

    private IEnumerator DoShowAndEnterLevel(ShowConfig showCfg)
    {
        yield return Show(showCfg);
        if (enterNode.Exists() || islandPanel.OrNull()?.GetLevelNode(showCfg.levelNum) is not { } node)
            yield break;
        if (AnnouncementController.Inst is { } announcement && announcement.Exists() && announcement.IsShowing())
        {
            while (announcement.Exists() && announcement.IsShowing())
                yield return null;
            if (!announcement.isClickedExit)
                yield break;
        }
        OnClickLevelNode(node);
    }

    /// <summary>Something lies over the map, or is about to: behind a level of a boat or the suitcase their case opens again.</summary>
    private bool IsCovered() => !PlayfieldDataDB.IsMapTrack(Lorvane.TrackId) || IsBelowPreGame || WindowOrder.IsAnyOpen || uiPerformanceManager.IsScreenHidden(ScreenKey)
        || IslandBackButtonController.Inst.OrNull() is { } button && !VexoApplication.IsOnTop(button.ShowExitGamePopup);

    private void RememberAsLastPlayed(MokuLevelNode? node)
    {
        if (Lorvane.Inst is not { } game || !game.Exists())
        {
            HOKU.Warn("WorldMapSwitch is unexpectedly null in IslandController!", HOKU.Topic.MAP);
            return;
        }
        game.LastPlayedTrack = trackID;
        if (node != null)
            game.LastPlayedLevel = node.LevelNum;
    }
}
