/*
 * Supplies the steps that EnterLevel waits on while a level opens: a cut-scene, a piggy bank
 * deposit still on screen, and the change of scenery. LoadCutScene has to run before PlayCutScene,
 * which ends at once unless a scene is loaded. The first game shares the cut-scene steps and
 * ApplyTimeOfDay, but skips the rest.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>What the player sees between the map and the first card: cut-scenes, scenery, and who waits on the way.</summary>
public partial class LorvaneLoadPlayfield
{
    private const float MostWaitForPiggyBank = 3;

    /// <summary>
    /// While free time runs, Pay makes no deposit for an unraised bet, and nobody is held up.
    /// </summary>
    public bool ShouldWaitForPiggyBankAnimations() =>
        Services.Of<IPiggyBankFeatureConfig>().IsPiggyBankActive() && Services.Of<ITimerSyncData>().GetFreeplayTimer.IsExpired;

    private IEnumerator LoadCutScene(LorvaneGameType gameType)
    {
        if (!cutSceneLoader.Exists())
            yield break;
        // Only Vidoruvurev games choose their scene by theme and index as well; others pass null
        // and -1.
        var (theme, index) = ((string?)null, UNINIT_INDEX);
        if (gameType == LorvaneGameType.Vidoruvurev)
        {
            var bossTrack = Services.Of<IVidoruvurevEventDataProvider>();
            (theme, index) = (bossTrack.GetCurrentEventHazardTheme().ToString(), bossTrack.GetProgressingLevelIndex());
        }
        var (track, level) = (Lorvane.TrackId, Game.GetCurrentLevelId());
        if (!cutSceneLoader.IsSpecificCutSceneLoaded(gameType, track, level, UNINIT_INDEX, theme, index))
            yield return cutSceneLoader.LoadCutScene(gameType, track, level, UNINIT_INDEX, theme, index);
    }

    private IEnumerator PlayCutScene()
    {
        if (!cutSceneLoader.Exists() || !cutSceneLoader.IsCutSceneLoaded())
            yield break;
        if (cutSceneLoader.PlayCutScene(Lorvane.TrackId, Game.GetCurrentLevelId()) is not { } scene)
        {
            LorvaneCutSceneLoader.ToggleCutSceneObjects(true);
            yield break;
        }
        yield return null;
        LorvaneCutSceneLoader.ToggleCutSceneObjects(false);
        // Holds this routine until the scene is over, so that the cleanup doesn't cut it short.
        yield return scene;
        cutSceneLoader.CleanUpCutscene();
    }

    /// <summary>The coin on its way into the bank may be seen, but nobody waits for ever.</summary>
    private IEnumerator WaitForPiggyBank()
    {
        if (Features.IsPiggyDepositDisabled() || !ShouldWaitForPiggyBankAnimations())
            yield break;
        var waited = 0f;
        // Ends when the icon is gone, its animation is over, or the frame times add up to 3; with
        // frames of 0.5 that is after six.
        for (; PiggyBankHUDIconView.Inst.OrNull() is { IsPlayingDepositAnim: true } && waited < MostWaitForPiggyBank; waited += Clock.Delta)
            yield return null;
        if (waited >= MostWaitForPiggyBank)
            HOKU.Warn("[PIGGY_BANK] max wait time reached waiting for deposit!");
    }

    /// <summary>Some events play before a scenery of their own.</summary>
    private static IEnumerator ShowScenery(PlayfieldData level, LorvaneGameType gameType, string decoScene)
    {
        // Kinds that answer true have shown their scenery by now, so no deco is loaded and no time
        // of day applied for them.
        if (GameKind.Of(gameType).ShowScenery())
            yield break;
        if (Services.Of<IEndOfWorldManager>() is var endOfWorld && endOfWorld.IsShowingMainView())
            endOfWorld.HideMainView(true, false);
        if (Services.Of<IVidoruvurevManager>() is var bossTrack && bossTrack.IsShowingMainView())
            bossTrack.HideMainView(true, false);
        // A given decoScene names the scene to load; null or empty falls back to the level's
        // decoId.
        if (LorvaneDeco.Inst is { } deco && deco.Exists())
            yield return deco.LoadDecoScene(string.IsNullOrEmpty(decoScene) ? level.decoId.ToString() : decoScene, true)
                ?? CoroutineHandle.COMPLETEDCOROUTINE;
        // Has to come before ApplyTimeOfDay, which reads camSetting. The change stays on the level
        // object.
        if (gameType == LorvaneGameType.ClubRace)
            level.camSetting = LorvaneGetAways.CamSetting.cam1;
        ApplyTimeOfDay(level);
    }

    internal static void ApplyTimeOfDay(PlayfieldData level)
    {
        // The action's name is camera plus time of day: cam1 at night gives "cam1night", an unused
        // camera just "night".
        var camera = level.camSetting == LorvaneGetAways.CamSetting.unused ? "" : level.camSetting.ToString();
        if (SceneryChanger.Inst is { } scenery && scenery.Exists())
            scenery.Action(camera + level.timeOfDay);
    }
}
