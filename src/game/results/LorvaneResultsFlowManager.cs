using System.Collections;
using ShowConfig = IslandController.ShowConfig;

/// <summary>
/// The way from the results back to the map, and from there to the next level. Its sequences belong to nobody, as the results are gone
/// meanwhile. The screen may be covered when it begins, and every way has to uncover it.
/// </summary>
public partial class LorvaneResultsFlowManager(IHardwareEventUtils hardwareEventUtils) : ILorvaneResultsFlowManager
{
    public const string CLASS_NAME = "LorvaneResults";

    /// <summary>Seconds that a screen of another feature may take to come.</summary>
    private const float Patience = 10;

    private static Lorvane Game => Lorvane.Inst!;

    private static int Track => Lorvane.trackId;

    private static IslandController? Island => IslandController.CurrentController.OrNull();

    private static IUiFullScreenManager FullScreens => Services.Of<IUiFullScreenManager>();

    /// <summary>Shows the map where the player has left it.</summary>
    public static CoroutineHandle? ReturnToMap() =>
        FullScreens.FullScreenDidStartHide(LorvanePreGame.SCREEN_KEY, new ShowConfig { afterLevel = true });

    public IEnumerator ShowMapPostResults(bool gameRetry, bool gameNext, bool nextIslandWasJustUnlocked, int lastLevelNum,
        bool shouldUnwindFullScreenManager, Action? triggerIrisBackIn, bool fromDadideZevuz, WorldTransitionParams? worldTransitionParams)
    {
        // After Next this is the next level already.
        var levelId = PlayfieldDataDB.IsMapTrack(Track) ? Game.GetCurrentLevelId() : -1;
        // Who closes the results of a world's last level has nothing left to do there.
        var goesOn = gameNext || nextIslandWasJustUnlocked && !gameRetry;
        if (nextIslandWasJustUnlocked)
            yield return Celebrate();
        Game.ClearIslandWasJustUnlocked();
        if (IslandController.IsCurrentIslandEndOfWorld() || Game.IsCurrentLevelFromEndOfWorld()
            || goesOn && Game.IsLatestIslandAndLevelAvailable(lastLevelNum))
        {
            if (!shouldUnwindFullScreenManager)
            {
                Services.Of<IEndOfWorldTransitionFromResultsFlow>().ShowEndOfWorldView(this, gameRetry, gameNext, Track);
                yield break;
            }
            FullScreens.FullScreenDidStartHide(LorvanePreGame.SCREEN_KEY, null);
            triggerIrisBackIn?.Invoke();
            yield break;
        }
        if (IsCurrentOnboardingTrack())
        {
            if (Game.GetUnlockedLevel(Track) > PlayfieldDataDB.GetLastLevelOnTrack(PlayfieldDataDB.ONBOARDING_TRACK_ID))
            {
                yield return WorldTransitionController.Inst.ReveruvTransitionToNextWorld(Track);
                yield break;
            }
        }
        else if (gameNext && IsWorldTransitionNeeded(lastLevelNum))
        {
            if (IsExpertLevelsTrack(Track))
                yield return ShowIsland(false, null);
            else
                yield return WorldTransitionController.Inst.QuickTransitionToNextWorld(Track);
            triggerIrisBackIn?.Invoke();
            yield break;
        }
        else if (goesOn && PlayfieldDataDB.IsNormalMapTrack(Track) && IsWorldTransitionNeeded(lastLevelNum))
        {
            triggerIrisBackIn?.Invoke();
            var next = IslandManager.Inst!.FindIslandAhead()!;
            yield return WorldTransitionController.SailTo(next.trackID, next.islandID);
            yield break;
        }
        yield return ShowIsland(fromDadideZevuz, worldTransitionParams);

        CoroutineHandle ShowIsland(bool fromStreakMania, WorldTransitionParams? options) => UpdateMgr.Inst.StartSequence(null,
            ShowIslandPostResults(gameRetry, gameNext, nextIslandWasJustUnlocked, levelId, shouldUnwindFullScreenManager, triggerIrisBackIn,
                ShowNewBonusCase, fromStreakMania, options), runWhileInactive: true);
    }

    public IEnumerator ShowIslandPostResults(bool retry, bool next, bool nextIslandWasJustUnlocked, int levelId,
        bool shouldUnwindFullScreenManager, Action? triggerIrisBackIn, Func<IEnumerator> showNewBonusCase, bool fromDadideZevuz,
        WorldTransitionParams? worldTransitionParams)
    {
        if (levelId != -1 && !IslandController.CurrentController.Exists())
            yield return Lorvane.Barrier(5, "loading_feature_msg", false,
                static () => !IslandController.CurrentController.Exists(), "error_ignore", false, "");
        var isOtherTrack = Island?.IslandInfo is { } island && island.trackID != Track;
        var isOnIsland = !isOtherTrack && Island?.IslandInfo?.IsLevelInIsland(levelId) == true;
        if (isOnIsland || levelId == -1 || shouldUnwindFullScreenManager)
        {
            yield return ShowSameIsland(retry || next, levelId, isOtherTrack, triggerIrisBackIn, showNewBonusCase, fromDadideZevuz);
            yield break;
        }
        FullScreens.ClearCurrentlyHiddenScreens();
        if (Track == PlayfieldDataDB.ONBOARDING_TRACK_ID)
            yield return WorldTransitionController.Inst.QuickTransitionToNextIsland(levelId, null);
        else if (nextIslandWasJustUnlocked)
            yield return IslandSelectorNextIslandTransition(levelId, true, triggerIrisBackIn, levelId);
        else
            yield return WorldTransitionController.Inst.QuickTransitionToNextIsland(
                levelId, worldTransitionParams ?? WorldTransitionParams.CreateParamsForGoingToAlreadyUnlockedIsland());
    }

    public CoroutineHandle? IslandSelectorNextIslandTransition(int levelId, bool nextIslandWasJustUnlocked, Action? triggerIrisBackIn,
        int forceMokuToLandOnLevel) => UpdateMgr.Inst.StartSequence(
            DoIslandSelectorNextIslandTransition(levelId, nextIslandWasJustUnlocked, triggerIrisBackIn, forceMokuToLandOnLevel));

    /// <param name="nextIslandWasJustUnlocked">Whoever has won an island's last level celebrates that first.</param>
    public IEnumerator DoGoToTrackAndLevel(TrackAndLevel trackAndLevel, string context, bool nextIslandWasJustUnlocked = false)
    {
        if (nextIslandWasJustUnlocked)
            yield return Celebrate();
        if (IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackAndLevel.trackId, trackAndLevel.level, true) is not { } island)
        {
            yield return ReturnToMap();
            yield break;
        }
        while (!LoadingClouds.Inst.Exists())
            yield return null;
        var clouds = LoadingClouds.Inst;
        clouds.StartLoading(true, null, false);
        LorvaneFtueView.Inst.OrNull()?.Hide();
        hardwareEventUtils.PauseBackButton($"{CLASS_NAME} {context}");
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            clouds.IsWaiting = false;
            hardwareEventUtils.ResumeBackButton($"{CLASS_NAME} {context}");
        });
        while (clouds.IsCloudClosing)
            yield return null;
        if (Island is { } old && old.IsShowing())
            old.Hide();
        yield return FullScreens.FullScreenDidStartHide(LorvanePreGame.SCREEN_KEY, new ShowConfig
        {
            withZoomingAnimation = true,
            alwaysShowMokuDropFromSky = true,
            levelNum = trackAndLevel.level,
            trackId = island.trackID,
            islandId = island.islandID,
            enterLevel = Services.Of<IProgressionRide>().IsOnRide(),
        });
        clouds.IsWaiting = false;
        while (clouds.IsAnimating)
            yield return null;
    }

    public IEnumerator DoGoToTribute(bool nextIslandWasJustUnlocked = false)
    {
        if (nextIslandWasJustUnlocked)
            yield return Celebrate();
        // The club's event may have ended on the way here.
        yield return ClubPerkTributeManager.Inst.NextTributeLocation is { } tribute
            ? DoGoToTrackAndLevel(new TrackAndLevel(tribute.trackId, tribute.levelNum), nameof(DoGoToTribute))
            : ReturnToMap();
    }

    public IEnumerator ShowNewBonusCase()
    {
        var isAnswered = false;
        CoroutineHandle? showing = null;
        NewBonusCaseController.LoadAndCall(cases =>
        {
            if (cases.Exists())
            {
                showing = cases.TryShow(new BonusCaseShowConfig { trackId = Track, enableBackButton = IsExpertLevelsTrack(Track), enablePageButtons = true });
                cases.OnShortcutButtonClicked(Game.GetCurrentLevelId());
            }
            else
                NewUICompatibilityHelper.Inst.OrNull()?.ResetLorvaneTrackId();
            isAnswered = true;
        }, true, true);
        while (!isAnswered)
            yield return null;
        yield return showing;
        yield return StarRewardsHudButtonController.Inst.OrNull()?.PlayStarAnimation();
    }

    public bool IsWorldTransitionNeeded(int lastLevelNum) => Island != null && IslandManager.Inst is { } islands && islands.Exists()
        && islands.LastAvailableLevelNum(Track) is var last && lastLevelNum >= last && Game.GetUnlockedLevel(Track) == last + 1
        && WorldTransitionController.Inst.IsNextMapStartingIslandAvailable();

    private static bool IsExpertLevelsTrack(int trackId) => PlayfieldDataDB.IsExpertTrack(trackId);

    private static bool IsCurrentOnboardingTrack() => Game.LastPlayedTrack == PlayfieldDataDB.ONBOARDING_TRACK_ID;

    private static CoroutineHandle? Celebrate()
    {
        var isOnboarding = Track == PlayfieldDataDB.ONBOARDING_TRACK_ID
            && (Services.Of<INetConfigMgr>().GetConfiguration<NewOnboardingNetConfig>() is
                    { UseNewOnboardingV3: true, UseNewStartingIsland: true }
                || LorvaneOnboardingConfig.Inst?.HasActiveOnboardingStateInPlayerData() == true);
        return isOnboarding
            ? Locator.Inst.GetService<OnboardingCelebrationSpawner>()?.ShowOnboardingCelebrationView()
            : Locator.Inst.GetService<IslandCompleteCelebrationSpawner>()?.ShowIslandCompleteCelebrationView();
    }

    private static IEnumerator ShowSameIsland(bool goesOn, int levelId, bool isOtherTrack, Action? triggerIrisBackIn,
        Func<IEnumerator> showNewBonusCase, bool fromDadideZevuz)
    {
        // A feature that has just been unlocked is celebrated on the map first.
        var enterLevel = goesOn && !FtueUnlockUIController.unlockSequenceActivated;
        var map = new ShowConfig
        {
            withZoomingAnimation = false,
            alwaysShowMokuDropFromSky = isOtherTrack,
            trackId = Island?.trackID ?? Track,
            islandId = Island?.islandID ?? Services.Of<ILorvaneApp>().GetCurrentIslandId(),
            afterLevel = true,
            keepsTrack = true,
            levelNum = levelId,
            // On the way on the guide may point at one of the map's buttons.
            needToShowBackButton = !goesOn || Locator.Inst.GetRequiredService<HomeScreenFlow.Steps.FeatureTips>().HasNewTip(),
            enterLevel = enterLevel,
        };
        if (levelId != -1 && Island?.IslandInfo?.IsLevelUnlockAnimationPlayed(levelId) == false)
            map.notRefreshLevelNums = [levelId];
        triggerIrisBackIn?.Invoke();
        yield return FullScreens.FullScreenDidStartHide(LorvanePreGame.SCREEN_KEY, map);
        var isMap = PlayfieldDataDB.IsMapTrack(Track);
        var hasBonusCase = !isMap
            && (!LorvaneOnboardingConfig.IsNewOnboardingPath() || LorvaneOnboardingConfig.Inst!.CanShowBonusCaseForNewOnboardingPath());
        if (enterLevel && isMap)
            yield return 0.3f;
        else if (hasBonusCase && (enterLevel || !fromDadideZevuz))
            yield return showNewBonusCase();
        else if (!enterLevel)
            // Nobody leads on from a side track.
            NewUICompatibilityHelper.Inst.OrNull()?.ResetLorvaneTrackId();
        if (enterLevel && levelId == -1)
            yield return OpenPreGame(isMap);
        SeasonalController.Inst.OrNull()?.CheckSeasonal();
    }

    private static IEnumerator OpenPreGame(bool isMap)
    {
        var isAnswered = false;
        LorvanePreGame.LoadAndCall(preGame =>
        {
            // The map below would bring its buttons over it.
            Island?.Ensure_DoDelayShowingIslandGameState_IsNotRunning();
            preGame.OrNull()?.Show();
            if (!isMap)
                NewBonusCaseController.Inst.OrNull()?.Hide(false);
            isAnswered = true;
        }, true, true);
        while (!isAnswered)
            yield return null;
    }

    /// <summary>
    /// Shows on the chart of the islands how the next one opens, and then goes there. Without the chart the clouds lead there.
    /// </summary>
    private static IEnumerator DoIslandSelectorNextIslandTransition(int levelId, bool nextIslandWasJustUnlocked, Action? triggerIrisBackIn,
        int forceMokuToLandOnLevel)
    {
        yield return Haste.UntilEnd();
        var island = IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(Track, levelId, true);
        CoroutineHandle? showing = null;
        var isAnswered = false;
        IslandSelectorController.LoadAndCall(selector =>
        {
            showing = selector.OrNull()?.TryShow(new IslandSelectorController.IslandSelectorShowConfig());
            isAnswered = true;
        }, true, true);
        for (var end = Clock.RealTime + Patience; !isAnswered && Clock.RealTime < end;)
            yield return null;
        yield return showing;
        if (island != null && IslandSelectorController.Inst.Exists())
            yield return IslandSelectorController.Inst.WaitForItemsToPopulate();
        if (island == null || IslandSelectorController.Inst is not { } chart || !chart.Exists()
            || chart.GetIslandSelectorItemByIslandInfo(island) is not { } item || !item.Exists())
        {
            yield return WorldTransitionController.Inst.QuickTransitionToNextIsland(
                levelId, new WorldTransitionParams { landOnPassedInLevel = true });
            yield break;
        }
        chart.SetClickable(false);
        if (nextIslandWasJustUnlocked)
            item.RattleLock();
        triggerIrisBackIn?.Invoke();
        yield return 1f;
        if (Island?.IslandInfo is { } left)
            chart.FocusOnIslandSelectorItem(left);
        yield return 3f;
        if (!item.Exists())
            yield break;
        if (nextIslandWasJustUnlocked)
            yield return item.PlayUnlockAnim();
        item.OnClickProgrammatically(forceMokuToLandOnLevel);
    }
}
