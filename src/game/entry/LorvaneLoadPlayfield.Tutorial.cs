/*
 * Starts the first game by a shorter road than LoadPlayfield, with no payment and no check of what
 * the player can afford. StartPlayfield runs one coroutine: it prepares the deck, picks the level,
 * sets mood and timer, plays a cut-scene if these are available, then deals. PrepareFirstGame has
 * to finish before the level is asked for, as it loads the saved data.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>A new player's first game begins without map and entrance.</summary>
public partial class LorvaneLoadPlayfield
{
    public void StartPlayfield() => UpdateMgr.Inst.StartSequence(DoStartPlayfield());

    private IEnumerator DoStartPlayfield()
    {
        // The two early exits below don't clear the flag themselves; they rely on this callback.
        yield return new RunAfterCurrentCoroutine(_ => IsStartingPlayfield = false);
        IsStartingPlayfield = true;
        yield return null;
        // Game doesn't check for null, so this test has to precede its first use.
        if (!Lorvane.Inst.Exists())
            yield break;
        yield return PrepareFirstGame();
        if (GetPlayfieldDataByGameType(LorvaneGameType.Normal) is not { } level)
            yield break;
        ApplyTimeOfDay(level);
        SetMood(level);
        Lorvane.TakeOverThemeMusic();
        Game.ActivatePowerUps();
        Game.SetLevelTimer(level);
        Game.entryCost = level.GetEntryCost(true);
        if (Game.irisIn.Exists())
            Game.irisIn.wait = false;
        LorvaneAnalyticsV2.SetLevelNewLevelSessionId();
        // PayForLevelEntry, which defers the event for other games, isn't called on this road.
        Services.Of<IGameStartAnalytics>().DeferredGameStartAnalytic("ftue_entry", "", "", "");
        if (Features.AreCutscenesAvailable())
        {
            yield return LoadCutScene(Game.ActiveGameType);
            Game.isPlayingCutScene = true;
            yield return PlayCutScene();
            Game.isPlayingCutScene = false;
        }
        CountLevelStart();
        yield return Game.PrepareDealThenDeal(level);
        yield return null;
    }

    /// <summary>Brightens the beach while the cards are made, and waits for whoever still speaks to the player.</summary>
    private static IEnumerator PrepareFirstGame()
    {
        FlareMgr.Inst.OrNull()?.SetBrightness(0.5f);
        yield return Game.InitDeck() ?? CoroutineHandle.COMPLETEDCOROUTINE;
        yield return null;
        Game.isGamePaused = false;
        GamePrefs.Inst.Load(ref Lorvane.savedData);
        SeasonalController.Inst.OrNull()?.CheckSeasonal();
        FlareMgr.Inst.OrNull()?.SetBrightness(1);
        // This wait has no time limit: the game starts only once the dialog or spinner is gone.
        while (VexoApplication.Instance is { IsModalOrSpinner: true })
            yield return null;
        yield return Services.Of<INetConfigMgr>().WaitForConfig<FtueNetConfig>(false, true);
        FlareMgr.Inst.OrNull()?.FadeToBrightness(0, 1);
        Game.isInGame = true;
        BlueJuiceFXController.Inst.OrNull()?.Prepare();
        yield return null;
    }
}
