using System.Collections;
using GenericScrollableBackground;

/// <summary>The way into the boss track for the rest of the game, and the book of its levels and hearts.</summary>
public interface IVidoruvurevManager
{
    bool IsThemeLoaded();

    /// <summary>Calls back at once, not when the map is there.</summary>
    void ShowMainView(MainViewShowState showState, Action? callback, ShowViewSource source);

    bool IsShowingMainView();

    void HideMainView(bool unloadPrefabInstance, bool hideOnly);

    void ReportLevelStarted();

    void ReportLevelPlayed(bool completed, bool speeded, bool streaked);

    /// <summary>Its cards never lay.</summary>
    void ForgetLevelStarted();

    void ShowEventEndedAlert();

    /// <summary>A level that was left by closing the program is lost.</summary>
    void CheckAndUpdateSyncOnNewLevelForceQuits();
}

/// <summary>The level that is being played. It stays on this device.</summary>
public class VidoruvurevLevelDataCache : IStorableRoot
{
    public bool isNewLevelEntered;

    /// <summary>Another event doesn't pay for it.</summary>
    public string eventId = "";

    public void GetInfo(out string KEY) => KEY = nameof(VidoruvurevLevelDataCache);

    public IStorable Clone() => (IStorable)MemberwiseClone();
}

/// <inheritdoc cref="IVidoruvurevManager"/>
public sealed class VidoruvurevManager(IVidoruvurevStateHandler stateHandler, IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevDbWrapper vidoruvurevDb,
    IVidoruvurevEventDataProvider eventProvider, ICustomLogger logger, IScrollableBackgroundManager backgroundManager,
    IVidoruvurevScrollableBackgroundDataBuilder backgroundDataBuilder, IVidoruvurevLivesHudSideloaderController livesHudSideloader,
    IVidoruvurevLivesHudController livesHud, IVidoruvurevCharacterManager characterManager, ITimeUtils timeUtils, IVidoruvurevAnalytics analytics,
    IGamePrefs gamePrefs, IVidoruvurevGoldStarHudBackgroundSideloaderController goldStarHudBackground) : IVidoruvurevManager, IDisposable
{
    private ShowViewSource viewSource;
    private IScrollableBackgroundMainView? backgroundView;
    private VidoruvurevLevelDataCache? levelDataCache;

    private VidoruvurevLevelDataCache LevelDataCache
    {
        get
        {
            if (levelDataCache == null)
                gamePrefs.Load(ref levelDataCache);
            return levelDataCache!;
        }
    }

    public bool IsThemeLoaded() => vidoruvurevDb.GetActiveEventGeneralConfig() is { } rules
        && backgroundManager.IsThemeLoaded(ScrollableBackgroundGameSource.Vidoruvurev, $"{rules.HazardTheme}");

    public void ShowMainView(MainViewShowState showState, Action? callback, ShowViewSource source)
    {
        if (vidoruvurevDb.GetPlayersEvent() is not { } active || backgroundDataBuilder.CreateScrollableBackgroundData(active) is not { } map)
        {
            logger.ErrorLog("Vidoruvurev unable to ShowMainView, ScrollableBackgroundData == null");
            ReturnToMap(showState);
            return;
        }
        viewSource = source;
        var config = new MainViewShowConfig(showState, false, source == ShowViewSource.FromEventIntro);
        backgroundManager.InitBackgroundData(map);
        backgroundManager.ShowMainView(ScrollableBackgroundGameSource.Vidoruvurev, map.Theme, config, showState, DoOnShown, source,
            () => OnLoaded(showState == MainViewShowState.GamePlayDeco));
        callback?.Invoke();
    }

    public bool IsShowingMainView() => backgroundManager.IsShowingMainView();

    public void HideMainView(bool unloadPrefabInstance, bool hideOnly)
    {
        backgroundManager.HideMainView(unloadPrefabInstance, hideOnly);
        livesHudSideloader.HideLivesView();
    }

    public void ReportLevelStarted()
    {
        Remember(true);
        syncNamespace.ReportLevelStarted(eventProvider.GetProgressingLevelIndex());
        syncNamespace.Flush();
    }

    public void ReportLevelPlayed(bool completed, bool speeded, bool streaked)
    {
        Remember(false);
        syncNamespace.ReportLevelPlayed(eventProvider.GetProgressingLevelIndex(), completed, speeded, streaked, false);
        if (!completed)
            TakeLife();
        syncNamespace.Flush();
    }

    public void ForgetLevelStarted() => Remember(false);

    public void ShowEventEndedAlert() => backgroundManager.ShowEventEndedAlert(true);

    public void CheckAndUpdateSyncOnNewLevelForceQuits()
    {
        if (LevelDataCache.isNewLevelEntered && syncNamespace.HasCurrentActiveEvent() && LevelDataCache.eventId == syncNamespace.CurrentEventId)
            ReportLevelPlayed(false, false, false);
    }

    public void Dispose()
    {
        if (backgroundView == null)
            return;
        backgroundView.ViewExited -= OnMapExited;
        backgroundView.ViewDestroyed -= OnMapDestroyed;
        backgroundView = null;
    }

    /// <summary>Without an event there is no map, and the player must not be left between two screens.</summary>
    private static void ReturnToMap(MainViewShowState showState)
    {
        if (showState != MainViewShowState.GamePlayDeco)
            Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(GameStateMachine.State.Vidoruvurev, VidoruvurevMainUIEntranceFlow.GetFromState(), null);
    }

    private void Remember(bool isLevelEntered)
    {
        (LevelDataCache.isNewLevelEntered, LevelDataCache.eventId) = (isLevelEntered, syncNamespace.CurrentEventId ?? "");
        gamePrefs.Save(LevelDataCache, true);
    }

    /// <summary>The last heart sets the clock.</summary>
    private void TakeLife()
    {
        var livesBefore = syncNamespace.CurrentLivesRemaining;
        if (livesBefore > 0)
            syncNamespace.DecrementCurrentLivesRemaining();
        analytics.SendLostALifeEvent();
        if (livesBefore != 1)
            return;
        if (vidoruvurevDb.GetActiveEventGeneralConfig() is { } rules)
            syncNamespace.SetLivesTimerEndTime(timeUtils.Now.AddMinutes(rules.LivesRefillTimer));
        else
            logger.ErrorLog("VidoruvurevManager.ReportLevelPlayed() - could not find general config for active event");
    }

    private void OnLoaded(bool isInGame)
    {
        Dispose();
        backgroundView = backgroundManager.GetMainViewInstance;
        if (backgroundView != null)
        {
            backgroundView.ViewExited += OnMapExited;
            backgroundView.ViewDestroyed += OnMapDestroyed;
        }
        if (!eventProvider.HasCompletedAllLevels())
            livesHudSideloader.LoadViewPrefabInstance(() => ShowLives(isInGame), true, true);
        characterManager.SideloadCharacters();
        goldStarHudBackground.Load(null);
    }

    private void ShowLives(bool isInGame)
    {
        livesHudSideloader.ShowLivesView(isInGame);
        if (!syncNamespace.HasLivesRemaining())
            livesHud.ShowTimer();
    }

    private IEnumerator DoOnShown()
    {
        yield return stateHandler.OnMainViewShown(viewSource);
        if (viewSource is not (ShowViewSource.ResultsScreen or ShowViewSource.FromEventIntro or ShowViewSource.Playfield))
            DIPSCfg.Inst?.QueueTrigger(DIPSTriggerType.VIDORUVUREV_UI_OPEN);
    }

    private void OnMapExited()
    {
        backgroundView!.ViewExited -= OnMapExited;
        stateHandler.OnMainViewExited();
    }

    private void OnMapDestroyed()
    {
        Dispose();
        livesHudSideloader.UnloadViewPrefabInstance();
        characterManager.UnloadCharacters();
        // It goes before the map when the window closes.
        if (goldStarHudBackground.IsLoaded())
            goldStarHudBackground.Unload();
        PrefabInstance.UnloadInstance(Sole<VidoruvurevBossLevelCautionBannerView>.Inst);
        PrefabInstance.UnloadInstance(Sole<VidoruvurevTimesUpBannerView>.Inst);
        PrefabInstance.UnloadInstance(Sole<VidoruvurevLivesUpsellsView>.Inst);
        PrefabInstance.UnloadInstance(Sole<VidoruvurevLossAversionView>.Inst);
    }
}
