/// <summary>
/// Finds, by a string key, the level override settings of one kind of game, and answers an unknown
/// key or a config that is not loaded with an empty entry and a logged error.
/// </summary>
public interface IGameModeConfig
{
    LevelOverrideSettings[] LevelOverrides { get; }
}

public interface IGameModesConfig
{
    IGameModeConfig? GetConfig(string key);
}

/// <summary>The kinds of games and what each switches.</summary>
public class GameModesConfigDB : ValidatedScriptableObject
{
    public SingleGameModeConfig[] gameModes = [];
}

[Serializable]
public class SingleGameModeConfig : IGameModeConfig
{
    public string id = "";
    public LevelOverrideSettings[] overrideSettings = [];

    /// <summary>
    /// A null array reads as empty, so callers can loop over it without a null check.
    /// </summary>
    public LevelOverrideSettings[] LevelOverrides => overrideSettings ?? [];
}

public sealed class GameModesConfigWrapper : LiveOpsScriptableObjectConfigWrapper<GameModesConfigDB>, IGameModesConfig
{
    protected override GameModesConfigDB? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.gameModesConfig;

    /// <summary>Later entries replace earlier ones; a kind of game without any switches nothing.</summary>
    public IGameModeConfig GetConfig(string key)
    {
        // The load check comes first because the lookup dereferences the config object, which is
        // null while LorvaneGlobals does not exist.
        if (IsLoaded(true) && Array.FindLast(GlobalConfigObject!.gameModes, mode => mode.id == key) is { } found)
            return found;
        HOKU.Error("Could not find Game Mode Config with key", HOKU.Topic.SOLITAIRE_GAME, key);
        return new SingleGameModeConfig();
    }
}
