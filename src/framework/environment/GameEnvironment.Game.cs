/*
 * Keeps the level and game groups in step with the active scene and the running game, and signals
 * the moments of change in the timing group. OnSceneManager and OnGameService take a service when
 * it appears and let it go when it leaves; its events then lead to the handlers here. Keys are
 * filled before the matching signal is sent, so whoever reacts to the signal already finds the new
 * scene or game.
 */
using Vexo.Utils.Events;

/// <summary>The groups about scene and game.</summary>
public partial class GameEnvironment
{
    private ISceneManager? _sceneManager;
    private IGameService? _gameService;

    private void OnActiveSceneChanged(Scene previous, Scene current) => SetLevelEnvironment();

    private void SetLevelEnvironment()
    {
        // Scene changes while the game quits are left out, so nobody is called during the
        // shutdown.
        if (QuitDetector.IsQuitting)
            return;
        Refill(levelKey, () => AddEnvironmentDescriptor(_engineSceneManager.GetActiveScene()?.Name, levelKey));
        SignalEnvironmentDescriptor("OnLevelWasLoaded", timingKey);
    }

    private void OnSceneManager(ISceneManager? service, bool isAdded)
    {
        // The old service is let go first, even if the same one is announced again. So no handler
        // is subscribed twice, and a service that was replaced no longer reports here.
        if (_sceneManager != null)
        {
            _sceneManager.SceneActivating -= OnSceneActivating;
            _sceneManager.SceneActivated -= OnSceneActivated;
        }
        _sceneManager = isAdded ? service : null;
        if (_sceneManager == null)
            return;
        _sceneManager.SceneActivating += OnSceneActivating;
        _sceneManager.SceneActivated += OnSceneActivated;
    }

    private void OnSceneActivating(object? sender, ValueChangedEventArgs<string> scene)
    {
        // Added beside the present keys instead of through Refill, so requirements on the coming
        // scene can hold before it is active.
        AddEnvironmentDescriptor(scene.Value, levelKey);
        SignalEnvironmentDescriptor("OnActivatingScene", timingKey);
    }

    private void OnSceneActivated(object? sender, ValueChangedEventArgs<string> scene) =>
        SignalEnvironmentDescriptor("OnActivatedScene", timingKey);

    private void OnGameService(IGameService? service, bool isAdded)
    {
        if (_gameService != null)
        {
            _gameService.ActiveGameChanged -= OnActiveGameChanged;
            _gameService.GameStateChanged -= OnGameStateChanged;
        }
        _gameService = isAdded ? service : null;
        // When the service leaves, the keys of its last game stay in the group.
        if (_gameService == null)
            return;
        _gameService.ActiveGameChanged += OnActiveGameChanged;
        _gameService.GameStateChanged += OnGameStateChanged;
        // A game that was active before the subscription raises no event, so it is read directly.
        SetGameEnvironment(_gameService.ActiveGame);
    }

    private void OnActiveGameChanged(object? sender, ActiveGameEventArgs change) => SetGameEnvironment(change.Game);

    private void SetGameEnvironment(IGameDescriptor? game)
    {
        Refill(gameKey, () =>
        {
            // The build's identifier and product name belong to this group too and are put in
            // again with each game. Without a game they are what remains.
            SetBuildEnvironmentGame(gameKey);
            AddEnvironmentDescriptor(game?.GameId, gameKey);
            AddEnvironmentDescriptor(game?.Title, gameKey);
        });
        SignalEnvironmentDescriptor("OnActiveGameChanged", timingKey);
    }

    private void OnGameStateChanged(object? sender, GameStateEventArgs change)
    {
        // A number without a name in the enum would give a key such as "OnGame42", so it sends no
        // signal.
        if (Enum.IsDefined(change.State))
            SignalEnvironmentDescriptor($"OnGame{change.State}", timingKey);
    }
}
