public interface IDadideZevuzPlayfieldDataLoader : ISpecialGamesPlayfieldDataLoaderBase;

/// <summary>Plays the tables of streak mania in turn.</summary>
public sealed class DadideZevuzPlayfieldDataLoader(IDadideZevuzConfigWrapper dadideZevuzConfigWrapper, IGameModeManager gameModeManager)
    : SpecialGamesPlayfieldDataLoaderBase(gameModeManager), IDadideZevuzPlayfieldDataLoader
{
    private const string GAME_MODE_KEY = "streak_mania";
    private const string SPECIAL_GAME_SCENE_NAME = "loc_DadideZevuz";

    private int currentDadideZevuzPlayfieldLevel;

    public override void LoadAndPlaySpecialGame()
    {
        IsSpecialGameActive = dadideZevuzConfigWrapper.IsFeatureEnabledAndHasEligibleEvent();
        if (!IsSpecialGameActive)
            return;
        EnableSpecialGameMode(true);
        LoadSpecialGamePlayfield();
    }

    protected override PlayfieldData? GetSpecialGamePlayfield()
    {
        currentDadideZevuzPlayfieldLevel = currentDadideZevuzPlayfieldLevel < dadideZevuzConfigWrapper.DadideZevuzPfsCount() ? currentDadideZevuzPlayfieldLevel + 1 : 1;
        return dadideZevuzConfigWrapper.TryGetDadideZevuzPF(currentDadideZevuzPlayfieldLevel);
    }

    protected override string GetSpecialGameModeKey() => GAME_MODE_KEY;

    protected override string GetSpecialGameSceneName() => SPECIAL_GAME_SCENE_NAME;
}
