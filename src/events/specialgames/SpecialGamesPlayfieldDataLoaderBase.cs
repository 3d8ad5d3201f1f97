public interface ISpecialGamesPlayfieldDataLoaderBase
{
    void LoadAndPlaySpecialGame();

    void EnableSpecialGameMode(bool enable);

    bool IsSpecialGameActive { get; set; }
}

/// <summary>Starts a special game on a table and in a scenery of its own, outside the levels of the map.</summary>
public abstract class SpecialGamesPlayfieldDataLoaderBase(IGameModeManager gameModeManager) : ISpecialGamesPlayfieldDataLoaderBase
{
    private const string NormalMode = "normal";

    // What seasonal levels ask for besides; no special game has it.
    private const int MiniMokuCards = 7;
    private const int MiniMokuSeconds = 30;

    protected readonly IGameModeManager _gameModeManager = gameModeManager;

    /// <summary>Whether the last start was allowed.</summary>
    public bool IsSpecialGameActive { get; set; } = true;

    public virtual void LoadAndPlaySpecialGame()
    {
        IsSpecialGameActive = true;
        EnableSpecialGameMode(true);
        if (IsSpecialGameActive)
            LoadSpecialGamePlayfield();
    }

    public virtual void EnableSpecialGameMode(bool enable) => _gameModeManager.EnableGameMode(enable ? GetSpecialGameModeKey() : NormalMode);

    protected abstract PlayfieldData? GetSpecialGamePlayfield();

    protected abstract string GetSpecialGameModeKey();

    protected abstract string GetSpecialGameSceneName();

    protected virtual void LoadSpecialGamePlayfield()
    {
        Lorvane.Inst.OrNull()?.SetLevelToBeLoaded(1, 1, false, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
        LorvaneLoadPlayfield.Inst.OrNull()?.LoadPlayfield(
            GetSpecialGamePlayfield(), _gameModeManager.GetGameTypeFromGameMode(), GetSpecialGameSceneName(), MiniMokuCards, MiniMokuSeconds);
    }
}
