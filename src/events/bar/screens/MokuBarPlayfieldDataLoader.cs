/// <summary>
/// Starts a game at the bar through the shared special-game loader: the event is checked, the mode
/// switched on, the playfield loaded and the start reported.
/// </summary>
public interface IMokuBarPlayfieldDataLoader : ISpecialGamesPlayfieldDataLoaderBase;

/// <summary>Starts a game on the bar's table, as long as the bar is open.</summary>
public sealed class MokuBarPlayfieldDataLoader(IMokuBarConfigWrapper config, IMokuBarAnalytics analytics, IGameModeManager gameModeManager)
    : SpecialGamesPlayfieldDataLoaderBase(gameModeManager), IMokuBarPlayfieldDataLoader
{
    private const string SPECIAL_GAME_SCENE_NAME = "loc_MokuBar";

    public override void LoadAndPlaySpecialGame()
    {
        // Written on each call, so a refused start also clears a flag left true by an earlier
        // game.
        IsSpecialGameActive = config.IsFeatureEnabledAndHasActiveOrNewEligibleEvent();
        if (!IsSpecialGameActive)
            return;
        EnableSpecialGameMode(true);
        LoadSpecialGamePlayfield();
        analytics.GameStart();
    }

    protected override PlayfieldData? GetSpecialGamePlayfield() => config.GetMokuBarPlayfield();

    protected override string GetSpecialGameModeKey() => GameModeKeys.MokuBar;

    protected override string GetSpecialGameSceneName() => SPECIAL_GAME_SCENE_NAME;
}
