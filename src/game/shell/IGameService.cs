/// <summary>
/// Describes how the shell starts games and follows their progress: IGameService launches a game by
/// descriptor or id, and its two events report changes of state and of the active game. The numbers
/// of the states are in the order a game passes through them, and SameLevelGameService compares
/// them with less-than and greater-than, so a new state must fit into that order.
/// </summary>
public enum GameActivationState
{
    Loading = 0,
    Loaded = 1,
    Starting = 2,
    Started = 3,
    Unloading = 4,
}

/// <summary>Starts the game that was chosen after login, and tells which one runs.</summary>
public interface IGameService
{
    event EventHandler<GameStateEventArgs> GameStateChanged;

    event EventHandler<ActiveGameEventArgs> ActiveGameChanged;

    IGameDescriptor? this[string gameId] { get; }

    IReadOnlyList<IGameDescriptor> Games { get; }

    IGameDescriptor? ActiveGame { get; set; }

    string? ActiveMetricPath { get; }

    void LaunchGame(IGameDescriptor? gameDescriptor, bool isAdditive);

    void LaunchGame(string gameId, bool isAdditive);

    /// <summary>
    /// SameLevelGameService accepts just Starting and Started here, each from a fitting earlier
    /// state, and throws otherwise.
    /// </summary>
    void SetActiveGameState(GameActivationState gameState);

    IDictionary<string, string>? GetProperties(string game_id);

    string? GetProperty(string key, string game_id);

    bool GetPropertyAsBoolean(string key, bool default_value, string game_id);

    int GetPropertyAsInt32(string key, int default_value, string game_id);

    long GetPropertyAsInt64(string key, long default_value, string game_id);

    float GetPropertyAsFloat(string key, float default_value, string game_id);

    double GetPropertyAsDouble(string key, double default_value, string game_id);

    DateTime GetPropertyAsDateTime(string key, DateTime default_value, string game_id);
}

/// <summary>
/// For Unloading, SameLevelGameService raises the event before it swaps games, so Game is still the
/// one being left.
/// </summary>
public class GameStateEventArgs(IGameDescriptor? game, GameActivationState state) : EventArgs
{
    public IGameDescriptor? Game { get; } = game;

    public GameActivationState State { get; } = state;
}

public class ActiveGameEventArgs(IGameDescriptor? game) : EventArgs
{
    public IGameDescriptor? Game { get; } = game;
}
