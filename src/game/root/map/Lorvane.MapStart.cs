using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The way from login to the first screen: the map, the track behind it, or for a new player a first level at once.</summary>
public partial class Lorvane
{
    private const float SyncPatience = 11;
    private const float SyncPatienceAfterFirstGame = 5;
    private const float CloudPatience = 10;
    private const float EndOfWorldPatience = 30;
    private const int LastOnboardingLevel = 6;

    /// <summary>The lesson that follows the last one that the player has been through, the furthest first.</summary>
    private static readonly (int Track, int Level, LorvaneFtueType Next)[] LessonsAfterLevel =
    [
        (PlayfieldDataDB.MAIN_TRACK_ID, 17, LorvaneFtueType.NoTutorial),
        (PlayfieldDataDB.MAIN_TRACK_ID, 3, LorvaneFtueType.OnboardingMainTrackLevel17),
        (PlayfieldDataDB.MAIN_TRACK_ID, 2, LorvaneFtueType.OnboardingMainTrackLevel3),
        (PlayfieldDataDB.MAIN_TRACK_ID, 1, LorvaneFtueType.OnboardingMainTrackLevel2),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 6, LorvaneFtueType.OnboardingMainTrackLevel1),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 5, LorvaneFtueType.Island0bLevel7Wild),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 4, LorvaneFtueType.Island0bLevel5StreakStar),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 3, LorvaneFtueType.Island0bLevel3TimeStar),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 2, LorvaneFtueType.Island0bLevel1CompletionStar),
        (PlayfieldDataDB.ONBOARDING_TRACK_ID, 1, LorvaneFtueType.Island0aLevel2StockPile),
    ];

    public IEnumerator DoStartMap()
    {
        if (FlareMgr.Inst.Exists())
            FlareMgr.Inst.FadeToBrightness(0, 1);
        yield return null;

        var sync = new ZozWaitSyncState(SyncPatience);
        yield return UpdateMgr.Inst.StartSequence(GameObject, WaitUntilZOZGetCallIsFinished(sync, true));

        // The barrier runs beside whatever comes first, and asks the player nothing while he plays.
        _ = Services.Of<IMultiArmBanditService>();
        BarrierService.BarrierTimeoutsEnabled = false;
        var barrier = BarrierService.WaitForBarriers(sync, GetILiveOpsSystem());
        var configurations = Services.Of<INetConfigMgr>();
        var isReturning = IsTutorialDone();
        yield return configurations.WaitForConfig<NewOnboardingNetConfig>(false, false);
        var isNewPath = IsNewOnboardingPath(configurations.GetConfiguration<NewOnboardingNetConfig>());
        if (firstStartAfterIntro)
            Services.Of<IPreGameBackgroundController>().PreloadSpecificBackground(new BackgroundIdentifier(LorvaneGameType.Normal, "default"));

        if (!isReturning)
            yield return PlayFirstGame(isNewPath, sync);
        else if (LorvaneOnboardingConfig.IsNewOnboardingPath())
            ChooseNextLesson();
        BarrierService.BarrierTimeoutsEnabled = true;
        yield return barrier;
        yield return CheckToForceUpgrade();
        CrashRecovery.Initialize();
        GiveBackEntry();
        DoFeatureStartupPostMapLoad();
        if (isReturning)
            yield return PresentFirstScreen();

        isMapSetupDone = true;
        ClubLeaguesLocalChatMonitor.Inst.CheckOnceSeasonIsKnown();
        CheckClubState();
        // From here on they follow the player from club to club.
        _ = Services.Of<IClubRaceDataService>();
        Services.Of<IClubCompetitionDataService>().RefreshData();
    }

    public void StartTutorial(int tutorialStartLevel)
    {
        firstStartAfterIntro = false;
        currentLevelText = tutorialStartLevel;
        StartFirstGame("loc_MokuBeach", PlayfieldDataDB.MAIN_TRACK_ID);
    }

    public void StartNewOnboardingTutorial(int tutorialStartLevel)
    {
        firstStartAfterIntro = false;
        LastPlayedTrack = TrackId = PlayfieldDataDB.ONBOARDING_TRACK_ID;
        SetBonusLevel(tutorialStartLevel);
        currentLevelText = tutorialStartLevel;
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
            tutorials.tutorialState = LorvaneFtueType.Island0aLevel1Intro;
        StartFirstGame("loc_island0a_01", PlayfieldDataDB.ONBOARDING_TRACK_ID);
        PlayerData.GetPlayerData().SaveNewPlayerOnboardingState(null);
    }

    public IEnumerator DoStartMapForFirstTimePlayer(string decoSceneName, int trackId, int levelId)
    {
        if (LorvaneDeco.Inst.Exists())
        {
            LorvaneDeco.Inst.requestSyncLoad = true;
            yield return LorvaneDeco.Inst.LoadDecoScene(decoSceneName, true);
        }
        // The first island has the number of the first level.
        IslandController.GetIslandController(trackId, levelId, static found => IslandController.CurrentController = found ?? IslandController.CurrentController);
    }

    /// <summary>Time that the player spends in the first game does not count as waiting for the server.</summary>
    public IEnumerator WaitUntilPlayerIsExitingGameplay()
    {
        while (!isInGame)
        {
            ZOZNetworkUtil.loginTimeoutExtension += Clock.Delta;
            yield return null;
        }
        while (isInGame)
        {
            ZOZNetworkUtil.loginTimeoutExtension += Clock.Delta;
            yield return null;
        }
        for (var waited = 0f; IsGameEnding && waited < 10; waited += Clock.Delta)
            yield return null;
    }

    public bool ShouldLoadIntoEndOfWorld() =>
        !SkipEndOfWorldStartupLoadCheck && endOfWorldManager.DidVistEndOfWorldLast() && endOfWorldManager.CanAccessEndOfWorld();

    public IEnumerator OnFinishedLoadingEndOfWorld()
    {
        _waitingForEndOfWorld = false;
        yield return null;
    }

    public bool IsOnboardingLevelComplete(int levelId) => IsCompleted(PlayfieldDataDB.ONBOARDING_TRACK_ID, levelId);

    private static bool IsNewOnboardingPath(INewOnboardingNetConfig config) =>
        config is { UseNewOnboardingV3: true, UseNewStartingIsland: true } || LorvaneOnboardingConfig.Inst?.HasActiveOnboardingStateInPlayerData() == true;

    private static bool IsCompleted(int track, int level) => savedData?.GetOrCreateLevelStatus(track, level).completed ?? false;

    private static void SaveProgress()
    {
        GamePrefs.Inst.Save(savedData, false);
        GamePrefs.Inst.FlushAll();
    }

    /// <summary>Who is new plays before he sees the map, while the barrier goes on waiting.</summary>
    private IEnumerator PlayFirstGame(bool isNewPath, ZozWaitSyncState sync)
    {
        Services.Of<IPlayerMarkerController>().HideMarkers();
        if (isNewPath)
            StartNewOnboardingTutorial(1);
        else
            StartTutorial(1);
        isMapSetupDone = true;
        yield return UpdateMgr.Inst.StartSequence(GameObject, WaitUntilPlayerIsExitingGameplay());
        isMapSetupDone = false;
        ZOZNetworkUtil.loginTimeoutExtension = Math.Max(ZOZNetworkUtil.loginTimeoutExtension,
            (float)(Clock.Time - sync.startTime) - sync.timeout + SyncPatienceAfterFirstGame);
    }

    private void StartFirstGame(string decoSceneName, int track)
    {
        UpdateMgr.Inst.StartSequence(DoStartMapForFirstTimePlayer(decoSceneName, track, 1));
        LorvaneAnalyticsV2.SetLevelNewLevelSessionId();
        if (LorvaneLoadPlayfield.Inst.Exists())
            LorvaneLoadPlayfield.Inst.StartPlayfield();
    }

    private static void ChooseNextLesson()
    {
        if (LorvaneFtueSequenceController.Inst is not { } tutorials || !tutorials.Exists())
            return;
        foreach (var (track, level, next) in LessonsAfterLevel)
            if (IsCompleted(track, level))
            {
                tutorials.tutorialState = next;
                break;
            }
        GamePrefs.Inst.Save(tutorials.savedData, true);
    }

    /// <summary>Closes the clouds over the loading, and opens them whatever came of it.</summary>
    private IEnumerator PresentFirstScreen()
    {
        CoroutineHandle? cloudsCoro = null;
        if (firstStartAfterIntro && !LoadingClouds.Inst.Exists())
            cloudsCoro = UpdateMgr.Inst.StartSequence(DoStartLoadingCloudsAsync());
        else
            yield return CloseClouds();
        yield return WaitForSeason();
        yield return ShouldLoadIntoEndOfWorld() ? UpdateMgr.Inst.StartSequence(PresentEndOfWorld()) : PresentIsland();

        if (LorvaneDeco.Inst.Exists())
            LorvaneDeco.Inst.HideDeco(false);
        VexoApplication.Instance?.PlatformProvider.StopActivity();
        cloudsCoro?.StopIncludingAllWaitHandles();
        if (LoadingClouds.Inst is { } closed && closed.Exists())
        {
            closed.IsWaiting = false;
            if (!firstStartAfterIntro)
                yield return WaitForClouds(static clouds => clouds.IsAnimating);
        }
        firstStartAfterIntro = false;
    }

    /// <summary>Who lives behind the last island isn't sent to it because the season's pictures begin to load only now.</summary>
    private IEnumerator WaitForSeason() => WaitUntil(() => !endOfWorldManager.DidVistEndOfWorldLast() || !endOfWorldManager.IsEndOfMainWorldProgressReached()
        || endOfWorldManager.GetCurrentSeason(false) == null || endOfWorldManager.IsSeasonAvailable(), CloudPatience);

    private IEnumerator CloseClouds()
    {
        while (!LoadingClouds.Inst.Exists() || !privacyFlowStatus.IsPastPrivacyFlow)
            yield return null;
        LoadingClouds.Inst.StartLoading(true, null, false);
        if (!firstStartAfterIntro)
            yield return WaitForClouds(static clouds => clouds.IsCloudClosing);
    }

    /// <summary>If it cannot load, the map comes: nobody stays behind closed clouds.</summary>
    private IEnumerator PresentEndOfWorld()
    {
        _waitingForEndOfWorld = true;
        endOfWorldManager.ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle_No_Loading_Cloud, OnFinishedLoadingEndOfWorld,
            EndOfWorldShowViewSource.FromStartup);
        yield return WaitForEndOfWorldToLoad();
        _waitingForEndOfWorld = false;
        // It may have come long ago: he looks at a chest that waited for him there as long as he likes, or has gone on to another screen.
        if (Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.None)
            yield return PresentIsland();
    }

    private static IEnumerator WaitForClouds(Func<LoadingClouds, bool> isMoving)
    {
        for (var end = Clock.RealTime + CloudPatience; Clock.RealTime < end && LoadingClouds.Inst is { } clouds && clouds.Exists() && isMoving(clouds);)
            yield return null;
    }

    private static IEnumerator DoStartLoadingCloudsAsync()
    {
        while (!LoadingClouds.Inst.Exists())
            yield return null;
        LoadingClouds.Inst.StartLoading(true, null, false);
    }

    private CoroutineHandle PresentIsland() => UpdateMgr.Inst.StartSequence(DoPresentIsland());

    private IEnumerator DoPresentIsland()
    {
        DownloadProgressTracker.Show();
        yield return new RunAfterCurrentCoroutine(static _ => DownloadProgressTracker.Hide());
        LeaveDisabledWorld();
        StayOnOnboardingIsland();
        GoOnToNextWorld();
        var island = LastPlayedIsland();
        if (island?.trackID == PlayfieldDataDB.ONBOARDING_TRACK_ID)
        {
            if (IsOnboardingLevelComplete(LastOnboardingLevel))
                UpdateMgr.Inst.StartSequence(LeaveBeach());
            var level = GetUnlockedLevel(LastPlayedTrack);
            LastPlayedLevel = Math.Min(IsOnboardingLevelComplete(level) ? level + 1 : level, LastOnboardingLevel);
            SaveProgress();
            island = LastPlayedIsland();
        }
        yield return ContextSwitch.PresentBaseUI<IslandController>(null, new IslandController.ShowConfig
        {
            withZoomingAnimation = true,
            levelNum = island?.CurrentLevelNum ?? LastPlayedLevel,
            trackId = LastPlayedTrack,
            islandId = island?.islandID ?? 1,
        });
    }

    /// <summary>Who ended the program after the last game on the beach still has its celebration and the flight before him.</summary>
    private IEnumerator LeaveBeach()
    {
        while (IslandController.CurrentController.OrNull()?.IsShowing() != true || LoadingClouds.Inst.OrNull() is { IsAnimating: true })
            yield return null;
        TrackId = PlayfieldDataDB.ONBOARDING_TRACK_ID;
        yield return new LorvaneResultsFlowManager(hardwareEventUtils).ShowMapPostResults(false, false, true, LastOnboardingLevel, false, null, false, null);
    }

    /// <summary>On another device nobody remembers it, and behind the last level there is none: then it is the one that was won last.</summary>
    private IslandInfo? LastPlayedIsland() => IslandManager.Inst.OrNull() is { } islands
        ? islands.GetIslandInfoThroughLevelNum(
            LastPlayedTrack, LastPlayedLevel + (islands.IsNextLevelOnNextIsland(LastPlayedTrack, LastPlayedLevel) ? 1 : 0), true) ?? islands.GetLatestIslandInfo(LastPlayedTrack)
        : null;

    private void GoToMainTrack() => (LastPlayedTrack, LastPlayedLevel) = (PlayfieldDataDB.MAIN_TRACK_ID, GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID));

    /// <summary>Nobody finds himself behind the last level of a world while others wait.</summary>
    private void GoOnToNextWorld()
    {
        var (track, level) = (LastPlayedTrack, LastPlayedLevel);
        if (!PlayfieldDataDB.IsNormalMapTrack(track) || level < IslandManager.Inst.OrNull()?.LastAvailableLevelNum(track) || !IsCompleted(track, level))
            return;
        if (IslandManager.Inst.OrNull()?.FindIslandAhead() is { } ahead)
            (LastPlayedTrack, LastPlayedLevel) = (ahead.trackID, ahead.CurrentLevelNum);
    }

    private void LeaveDisabledWorld()
    {
        if (LorvaneWorldPurchaseConfigDB.Inst?.GetWorldPurchaseConfigByTrack(LastPlayedTrack) is not { worldEnabled: false } world)
            return;
        GoToMainTrack();
        HOKU.Error($"Track {world.trackId} was disabled!", HOKU.Topic.MAP);
    }

    /// <summary>The onboarding's island has to be finished before the others.</summary>
    private void StayOnOnboardingIsland()
    {
        if (LorvaneOnboardingConfig.Inst is { } onboarding && !onboarding.HasActiveOnboardingStateInPlayerData()
            || savedData == null || IsOnboardingLevelComplete(LastOnboardingLevel) || LastPlayedTrack == PlayfieldDataDB.ONBOARDING_TRACK_ID)
            return;
        LastPlayedTrack = PlayfieldDataDB.ONBOARDING_TRACK_ID;
        LastPlayedLevel = GetUnlockedLevel(PlayfieldDataDB.ONBOARDING_TRACK_ID);
        SaveProgress();
    }

    private static void CheckClubState()
    {
        var player = PlayerData.GetPlayerData();
        if (player.isPlayerCurrentlyInClubState)
            return;
        Services.Of<IClubsOperationManager>().GetClubByUserId(Services.Of<IPlayerDataService>().UserId ?? "", (club, error) =>
        {
            if (club == null || error != null)
                return;
            player.isPlayerCurrentlyInClubState = true;
            player.SavePlayerCurrentClubState();
        });
    }
}
