/*
 * Runs the entry into a level as one coroutine. LoadPlayfield starts DoLoadPlayfield, which stores
 * game type and price, stops if the level is missing or the player can't afford it, and otherwise
 * hands over to EnterLevel. That one pays in BeginGame, covers the screen, changes the scenery,
 * uncovers it and deals. The order matters: the price has to be set before the payment, and the
 * deal prepared before FinishDeal.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>Enters a level: pays for it, loads its scenery and hands over to the deal.</summary>
public partial class LorvaneLoadPlayfield : Component
{
    /// <summary>
    /// Stands for "no index" in the cut-scene calls, and for "no loader" in the proxy's answer.
    /// </summary>
    public const int UNINIT_INDEX = -1;

    public LorvaneCutSceneLoader? cutSceneLoader;

    /// <summary>The latest unlocked level before this game.</summary>
    public int prevUnlockedLevel;

    /// <summary>
    /// Set in OnCreated, but only for the instance that becomes Inst; EnterLevel uses it without a
    /// null check.
    /// </summary>
    private IHardwareEventUtils hardwareEventUtils = null!;
    private IGameStateMachine? gameStateMachine;
    /// <summary>
    /// May be missing; the payment then skips its tuner statistics.
    /// </summary>
    private ILevelAutoTunerLocalCache? latCache;

    public static LorvaneLoadPlayfield? Inst { get; protected set; }

    public bool IsStartingPlayfield { get; protected set; }

    /// <summary>
    /// The ! checks nothing at run time, so the coroutines and GetPlayfieldDataByGameType test
    /// Lorvane.Inst before they use this.
    /// </summary>
    private static Lorvane Game => Lorvane.Inst!;

    private static ISolitaireFeatureAvailability Features => Services.Of<ISolitaireFeatureAvailability>();

    public CoroutineHandle? LoadPlayfield(PlayfieldData? levelData, LorvaneGameType activeGameType, string decoSceneToLoadOverride,
        int miniMokuCardsToBeFound, int miniMokuCountDownTimerInSeconds) =>
        UpdateMgr.Inst.StartSequence(
            DoLoadPlayfield(levelData, activeGameType, decoSceneToLoadOverride, miniMokuCardsToBeFound, miniMokuCountDownTimerInSeconds));

    public bool CanUserAffordToEnterLevel(LorvaneGameType gameType) =>
        Services.Of<ILorvaneLevelEntryResourceCheck>().CanUserAffordToEnterLevel(gameType);

    public bool DoesCurrentGameTypeCostCoins() => Game.DoesCurrentGameTypeCostCoins();

    /// <summary>The level to play: in normal and seasonal games a tutorial of the main track may put its own in place of the current one.</summary>
    public PlayfieldData? GetPlayfieldDataByGameType(LorvaneGameType activeGameType)
    {
        if (!Lorvane.Inst.Exists())
        {
            HOKU.Error("Lorvane.Inst is null!", HOKU.Topic.PLAYFIELD_DATA);
            Lorvane.RestartApp();
            return null;
        }
        var current = Game.GetCurrentPlayfieldData();
        // Other game types take the current level as it is, even when it is null.
        if (activeGameType is not (LorvaneGameType.Normal or LorvaneGameType.SeasonalEvent))
            return current;
        // Onboarding is asked before the tutorials. It needs either the new starting island or an
        // active state in the player's data, and a level of its own; failing one of these, the
        // search goes on below.
        var onboarding = LorvaneOnboardingConfig.Inst;
        if ((Services.Of<INetConfigMgr>().GetConfiguration<NewOnboardingNetConfig>() is { UseNewStartingIsland: true }
                || onboarding?.HasActiveOnboardingStateInPlayerData() == true)
            && onboarding?.GetCurrentPlayfieldDataForOnboardingMainTrack(Game.GetCurrentTrackAndLevel()) is { } own)
            return own;
        // A tutorial level needs a matching tutorial state, the main track and a level not yet
        // completed; missing level data counts as not completed. If current is null the states
        // can't match, and null is returned.
        return LorvaneFtueSequenceController.Inst.OrNull() is { } tutorials && tutorials.tutorialState == current?.playfieldTutorialState
            && current is { TrackId: PlayfieldDataDB.MAIN_TRACK_ID } && Game.GetCurrentLSD() is not { completed: true }
            ? tutorials.GetTutorialPlayfieldData(Game.GetCurrentLevelId()) ?? current
            : current;
    }

    protected override void OnCreated()
    {
        // A second instance stops here without any of the setup below and leaves the first in
        // place.
        if (Inst.Exists())
        {
            HOKU.Warn("There is already an instance of LorvaneLoadPlayfield!");
            return;
        }
        Inst = this;
        hardwareEventUtils = Services.Of<IHardwareEventUtils>();
        latCache ??= Locator.Inst.GetService<ILevelAutoTunerLocalCache>();
        cutSceneLoader = cutSceneLoader.OrNull() ?? GameObject.GetComponent<LorvaneCutSceneLoader>();
    }

    protected override void OnDestroyed()
    {
        // A surplus instance that goes away must not clear the registered one.
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoLoadPlayfield(PlayfieldData? level, LorvaneGameType gameType, string decoScene, int miniMokuCards, int miniMokuSeconds)
    {
        // Read before the game can unlock anything, so the proxy can still tell afterwards where
        // the player stood.
        if (Lorvane.Inst.Exists())
            prevUnlockedLevel = Game.GetUnlockedLevel(PlayfieldDataDB.GetFirstMapTrackId());
        if (!Lorvane.Inst.Exists() || LorvaneActiveGameInfo.Inst is not { } info || !info.Exists())
            yield break;
        info.SetActiveGameType(gameType);
        info.IsGameStarting = true;
        if (!level.Exists())
        {
            HOKU.Error($"GetPlayfieldDataByGameType({gameType}) returned null inside DoLoadPlayfield().", HOKU.Topic.PLAYFIELD_DATA);
            Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg", "error_restart", Lorvane.RestartApp);
            yield break;
        }
        // Has to precede BeginGame, since PayWithCoins charges this price.
        Game.entryCost = level.GetEntryCost(true);
        // Nothing has been paid or hidden yet, so turning back needs only the flag cleared and the
        // deco hidden.
        if (!CanUserAffordToEnterLevel(Game.ActiveGameType))
        {
            info.IsGameStarting = false;
            yield return 0.5f;
            if (LorvaneDeco.Inst.Exists())
                LorvaneDeco.Inst.HideDeco(false);
            yield break;
        }

        if (gameType == LorvaneGameType.SeasonalEvent)
            (Game.miniMokuCardsToBeFound, Game.miniMokuCountDownTimerInSeconds) = (miniMokuCards, miniMokuSeconds);
        // Waits for the whole entry, deal included, so IsGameStarting stays true until the cards
        // are dealt.
        yield return EnterLevel(level, gameType, decoScene);
        info.IsGameStarting = false;
    }

    private IEnumerator EnterLevel(PlayfieldData level, LorvaneGameType gameType, string decoScene)
    {
        var kind = GameKind.Of(gameType);
        kind.Enter();
        var hasCutscenes = Features.AreCutscenesAvailable();
        // Stays paused until the new scenery is ready, so the back button can't break in halfway.
        hardwareEventUtils.PauseBackButton();
        LeaveMap();
        SetMood(level);
        BeginGame(level, gameType);
        // Once a deck exists, the deal is prepared while the scenery loads. Before the very first
        // deck this is null, and the same work is done only after the cut-scene, just ahead of
        // FinishDeal.
        var preparation = Game.HasDeckBeenInitializedAtLeastOnce() ? UpdateMgr.Inst.StartSequence(PrepareDeal(level)) : null;

        if (hasCutscenes)
            yield return LoadCutScene(gameType);
        // BeginGame has already paid, so a deposit's animation may be under way; it gets its time
        // before the iris covers it.
        yield return WaitForPiggyBank();
        yield return TransitionManager.TransitionIn(TransType.IRIS, 0);
        LorvanePreGame.LoadAndCall(static preGame => preGame?.OnEnterGame(), false, false);
        SetGameStateToGameplay();
        Game.LookStraightAhead();
        yield return ShowScenery(level, gameType, decoScene);
        SetLevelTimer(level);
        BlueJuiceFXController.Inst.OrNull()?.Prepare();
        // Collects while the iris still covers the screen, where a stutter shows least.
        GC.Collect();
        yield return 0.1f;

        hardwareEventUtils.ResumeBackButton();
        TransitionManager.TransitionOut(0);
        // Seasonal effects rest through the arrival and the cut-scene, and come back before the
        // deal.
        SeasonalController.Inst.OrNull()?.PauseFX();
        yield return kind.Arrive();
        if (hasCutscenes)
            yield return PlayCutScene();
        SeasonalController.Inst.OrNull()?.ResumeFX();
        CountLevelStart();
        kind.Deal();
        // Either waits for the preparation begun earlier or starts it now; FinishDeal needs it
        // done in both cases.
        yield return preparation ?? UpdateMgr.Inst.StartSequence(PrepareDeal(level));
        yield return Game.FinishDeal(level);
    }

    private void BeginGame(PlayfieldData level, LorvaneGameType gameType)
    {
        // The new session id is set before PayForLevelEntry defers the start event.
        LorvaneAnalyticsV2.SetLevelNewLevelSessionId();
        CrashRecovery.BeforeGameStart(gameType.ToString());
        PayForLevelEntry(level);
        Locator.Inst.GetService<ILevelAutoTunerAnalytics>()?.SendLevelStartEventIfFeatureActive(Lorvane.TrackId, Game.GetCurrentLevelId());
        Services.Of<ICardsCleared>().GameStarted();
        Game.ActivatePowerUps();
        Game.ClearGameHudInstances();
    }

    private static IEnumerator PrepareDeal(PlayfieldData level)
    {
        // The deck has to be there before PrepareToDeal; a null from InitDeck means there is
        // nothing to wait for.
        yield return Game.InitDeck() ?? CoroutineHandle.COMPLETEDCOROUTINE;
        Game.isInGame = true;
        Game.PrepareToDeal(level);
    }

    private static void LeaveMap()
    {
        if (IslandController.Inst is { } map && map.Exists() && map.IsShowing())
            map.Hide();
        ClubMainScreenController.SafeHide();
    }

    private static void SetMood(PlayfieldData level)
    {
        var pieces = level.musicNames;
        // No pieces or an empty name leaves the music as it is. A single piece is taken without a
        // draw.
        if (pieces.Length > 0 && pieces[pieces.Length == 1 ? 0 : Chance.Range(0, pieces.Length)] is { Length: > 0 } music)
            Services.Of<IJukeboxWrapper>().PlayMusic(music, 1);
        if (SeasonalController.Inst is not { } season || !season.Exists())
            return;
        season.CheckSeasonal();
        // The hat is the third object. With fewer than three, or a hidden hat, the pattern fails
        // and no colour is set.
        if (season.christmasMokuGOs is [_, _, { ActiveInHierarchy: true } hat, ..] && hat.GetComponentInChildren<Renderer>() is { } renderer)
            renderer.OwnMaterial.Color = level.timeOfDay switch
            {
                LorvaneGetAways.TimeOfDay.sunset => season.santaHatSunsetColor,
                LorvaneGetAways.TimeOfDay.night => season.santaHatNightColor,
                _ => season.santaHatDayColor,
            };
    }

    private static void SetLevelTimer(PlayfieldData? level)
    {
        if (!level.Exists())
            HOKU.Error("PlayfieldData is null, not able to setup Game Timer", HOKU.Topic.PLAYFIELD_DATA);
        else if (!Lorvane.Inst.Exists())
            HOKU.Error("LorvaneInst is null, not able to setup Game Timer", HOKU.Topic.PLAYFIELD_DATA);
        else
            Game.SetLevelTimer(level);
    }

    /// <summary>
    /// Does nothing without level data. The end of the first-time tutorial is reported at level 3
    /// of the main track while timesPlayed is still 0.
    /// </summary>
    private static void CountLevelStart()
    {
        if (Game.GetCurrentLSD() is not { } status)
            return;
        if (Game.GetCurrentTrackAndLevel() is { trackId: PlayfieldDataDB.MAIN_TRACK_ID, level: 3 } && status.timesPlayed == 0)
            Services.Of<IFTUEAnalyticHelper>().SendEventForParams(new EndFTUEEventParams());
        status.timesStarted++;
    }

    public void SetGameStateToGameplay()
    {
        // Looked up at the first call and kept; a failed lookup is tried again the next time.
        gameStateMachine ??= Locator.Inst.GetService<IGameStateMachine>();
        // Without a state machine the state stays unchanged, but the screen is still reported to
        // tracking by another call.
        if (gameStateMachine == null)
        {
            HOKU.Error("Unable to set Game state, factory did not return a IGameStateMachine", HOKU.Topic.GAME_STATE);
            ScreenTrackingController.TrackBaseLayerFocusChange(nameof(GameStateMachine.State.GamePlay), nameof(LorvaneLoadPlayfield), "level");
            return;
        }
        ScreenTrackingController.TrackUIScreenVisible(nameof(GameStateMachine.State.GamePlay), nameof(LorvaneLoadPlayfield), "level");
        gameStateMachine.SetState(GameStateMachine.State.GamePlay, null,
            static () => ScreenTrackingController.TrackUIScreenHidden(nameof(LorvaneLoadPlayfield)), false);
    }
}

public sealed class LorvaneLoadPlayfieldProxy : ILorvaneLoadPlayfield
{
    /// <summary>
    /// Gives -1 while no loader exists, and 0 while one exists that hasn't yet loaded a level.
    /// </summary>
    public int PreviousUnlockedLevel => LorvaneLoadPlayfield.Inst.OrNull()?.prevUnlockedLevel ?? LorvaneLoadPlayfield.UNINIT_INDEX;
}

public interface ILorvaneLoadPlayfield
{
    int PreviousUnlockedLevel { get; }
}
