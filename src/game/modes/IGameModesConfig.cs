public interface IGameModeConfig
{
    LevelOverrideSettings[] LevelOverrides { get; }
}

[GameService]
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

    public LevelOverrideSettings[] LevelOverrides => overrideSettings ?? [];
}
