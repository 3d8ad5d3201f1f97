/*
 * Launches the game by switching scene roots and keeps track of the game's state. Both LaunchGame
 * overloads end up setting ActiveGame, which enters Loading, and then in StartGameInternal, which
 * switches the roots and moves on to Started. State changes all pass through Enter, which stores
 * the state, informs the application and analytics, and raises GameStateChanged. The list of games
 * comes from the sideloading service, which OnStart subscribes to and OnStop lets go, and it is
 * empty until a first manifest arrives.
 */
using System.Collections;
using Halcyra.Utils.Events;
using Vexo.Utils.Events;

/// <summary>
/// Starts the one game of this program, which lies in the same scene as the login: launching it switches roots of that scene off and on.
/// </summary>
public sealed class SameLevelGameService : IGameService, IServiceExtender
{
    /// <summary>Used by a launch that names no game.</summary>
    public static IGameDescriptor? defaultGameOverride;

    public GameObject?[] objectsToActivate = [];
    public GameObject?[] objectsToDeactivate = [];

    /// <summary>The roots are switched.</summary>
    public Dispatcher.Callback? onLoginDone;

    private IGameDescriptor? activeGame;
    /// <summary>
    /// Starts out as Loading, the zero value, even before there is a game, so ActiveGame also
    /// checks activeGame before it reports Unloading.
    /// </summary>
    private GameActivationState activeGameState;
    /// <summary>
    /// Null until the first ManifestUpdated. Until then the indexer gives null, Games is empty and
    /// a launch by id throws GameMaintenanceException.
    /// </summary>
    private IVexoManifest<IGameDescriptor>? vexoManifest;

    public event EventHandler<GameStateEventArgs>? GameStateChanged;

    public event EventHandler<ActiveGameEventArgs>? ActiveGameChanged;

    public IGameDescriptor? this[string gameId] => vexoManifest?[gameId];

    public IReadOnlyList<IGameDescriptor> Games => vexoManifest?.Games ?? [];

    public IGameDescriptor? ActiveGame
    {
        get => activeGame;
        set
        {
            // Setting the same descriptor again changes nothing, so relaunching a running game
            // neither unloads nor reloads it.
            if (value == activeGame)
                return;
            // Entered while activeGame is still the old game, so the event and the exit analytic
            // name the one being left. The comparison keeps a game that is already Unloading from
            // being reported twice.
            if (activeGame != null && activeGameState <= GameActivationState.Started)
                Enter(GameActivationState.Unloading);
            activeGame = value;
            if (value != null)
                Enter(GameActivationState.Loading);
        }
    }

    public string? ActiveMetricPath => activeGame?.GameMetricPath;

    public GameActivationState ActiveGameState
    {
        get => activeGameState;
        set
        {
            // The state only moves forward, except that Loading is accepted at any time to begin
            // anew. When Started (3), setting Loaded (1) is ignored.
            if (value == GameActivationState.Loading || value > activeGameState)
                Enter(value);
        }
    }

    public Vexo.Games.GameState GetState(string gameId) => this[gameId]?.State ?? default;

    public void ClearActiveGame() => ActiveGame = null;

    /// <summary>
    /// Without a descriptor the default game starts at once within this call. Otherwise the start
    /// is handed to the update manager as a sequence.
    /// </summary>
    public void LaunchGame(IGameDescriptor? gameDescriptor, bool isAdditive)
    {
        if (gameDescriptor == null)
        {
            HOKU.Error("DESCRIPTOR IS NULL! STARTING GAME WITH DEFAULT DESCRIPTOR.", HOKU.Topic.SOLITAIRE_GAME);
            ActiveGame = defaultGameOverride
                ?? new VexoGame("vexo_lorvane", "devgame_metric_path", true, true, "dev_game", SceneManager.ActiveScene?.Name ?? "", "dev_game_ver1");
            StartGameInternal();
            return;
        }
        Locator.Inst.GetRequiredService<IUpdateMgrService>().StartSequence(StartGame(gameDescriptor));
    }

    /// <summary>
    /// If the manifest yields null for the id, the other overload starts the default game.
    /// </summary>
    public void LaunchGame(string gameId, bool isAdditive) =>
        LaunchGame(vexoManifest != null ? vexoManifest[gameId] : throw new GameMaintenanceException(), isAdditive);

    /// <summary>
    /// Asking for Starting while still Loading enters Loaded first, so listeners see Loaded and
    /// then Starting. From Loaded to Starting and from Starting to Started is one step. Repeating a
    /// state or skipping from Loaded to Started throws InvalidOperationException, and other values
    /// throw ArgumentException.
    /// </summary>
    public void SetActiveGameState(GameActivationState gameState)
    {
        switch (gameState)
        {
            case GameActivationState.Starting when activeGameState == GameActivationState.Loading:
                Enter(GameActivationState.Loaded);
                break;
            case GameActivationState.Starting when activeGameState == GameActivationState.Loaded:
            case GameActivationState.Started when activeGameState == GameActivationState.Starting:
                break;
            case GameActivationState.Starting or GameActivationState.Started:
                throw new InvalidOperationException("Invalid state change");
            default:
                throw new ArgumentException("Illegal value specified", nameof(gameState));
        }
        // The state is read again because a listener of the Loaded event may already have moved it
        // on.
        if (activeGameState < gameState)
            Enter(gameState);
    }

    // The one game has no properties of its own.

    public IDictionary<string, string>? GetProperties(string game_id) => null;

    public string? GetProperty(string key, string game_id) => null;

    public bool GetPropertyAsBoolean(string key, bool default_value, string game_id) => default_value;

    public int GetPropertyAsInt32(string key, int default_value, string game_id) => default_value;

    public long GetPropertyAsInt64(string key, long default_value, string game_id) => default_value;

    public float GetPropertyAsFloat(string key, float default_value, string game_id) => default_value;

    public double GetPropertyAsDouble(string key, double default_value, string game_id) => default_value;

    public DateTime GetPropertyAsDateTime(string key, DateTime default_value, string game_id) => default_value;

    /// <summary>Without further content the one game can be played all the same.</summary>
    public void OnStart(IServiceDiscovery serviceProvider)
    {
        try
        {
            serviceProvider.AddDependency<ISideloadingService>(TrackSideloadingService);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            if (VexoApplication.Instance is { IsSpinner: true } application)
                application.PlatformProvider.StopActivity();
        }
    }

    /// <summary>
    /// Has to pass the same method as OnStart, so that the dependency added there is the one
    /// removed.
    /// </summary>
    public void OnStop(IServiceDiscovery serviceProvider) => serviceProvider.RemoveDependency<ISideloadingService>(TrackSideloadingService);

    /// <summary>
    /// There is nothing to wait for; as an iterator its body runs when the sequence is advanced,
    /// not when LaunchGame creates it.
    /// </summary>
    private IEnumerator StartGame(IGameDescriptor gameDescriptor)
    {
        ActiveGame = gameDescriptor;
        StartGameInternal();
        yield break;
    }

    private void StartGameInternal()
    {
        try
        {
            // Switching off comes before switching on, so a root that stands in both lists ends up
            // on.
            Switch(objectsToDeactivate, false, nameof(objectsToDeactivate));
            Switch(objectsToActivate, true, nameof(objectsToActivate));
            onLoginDone?.Invoke(null!);
        }
        catch (Exception exception)
        {
            // The game goes on with what could be switched.
            Log.Exception(exception);
        }
        // A fresh launch goes from Loading to Loaded to Started without entering Starting itself.
        // The second test also accepts Starting, in case a listener of Loaded has set it. If the
        // game was already Started, neither step runs and no event is raised.
        if (activeGameState < GameActivationState.Loaded)
            Enter(GameActivationState.Loaded);
        if (activeGameState <= GameActivationState.Starting)
            Enter(GameActivationState.Started);
    }

    /// <summary>
    /// A null or destroyed entry is logged with the name of its list, and the remaining roots are
    /// still switched.
    /// </summary>
    private static void Switch(GameObject?[] roots, bool on, string list)
    {
        foreach (var root in roots)
            if (root.Exists())
                root.SetActive(on);
            else
                Log.Warning($"{list} has a null entry");
    }

    private void Enter(GameActivationState state)
    {
        // Stored before anyone is told, so a handler that asks for the state gets the new one.
        activeGameState = state;
        if (state == GameActivationState.Loading)
            Lorvane.SetVexoApplicationStateModal(nameof(SameLevelGameService));
        else if (state == GameActivationState.Started)
            Lorvane.SetVexoApplicationStateActive(nameof(SameLevelGameService));
        SendAnalytic(state);
        EventHelpers.FireEvent(GameStateChanged, this, new GameStateEventArgs(activeGame, state));
    }

    private void SendAnalytic(GameActivationState state)
    {
        // Without an active game or an analytics service nothing is sent. Only Loading and
        // Unloading are reported, as the beginning and the end of play.
        if (activeGame is not { } game || Locator.Inst.GetService<IAnalyticEventService>() is not { } analytics)
            return;
        if (state == GameActivationState.Loading)
            analytics.Publish(new PlayGameAnalytic(game.GameId));
        else if (state == GameActivationState.Unloading)
            analytics.Publish(new ExitGameAnalytic(game.GameId));
    }

    /// <summary>
    /// Called for both arrival and removal of the service, so each subscription is undone by its
    /// counterpart.
    /// </summary>
    private void TrackSideloadingService(ISideloadingService service, bool isAdded)
    {
        if (isAdded)
            service.ManifestUpdated += OnManifestUpdated;
        else
            service.ManifestUpdated -= OnManifestUpdated;
    }

    /// <summary>
    /// The whole manifest is replaced, while a game that is already active keeps its descriptor.
    /// </summary>
    private void OnManifestUpdated(object? sender, ValueChangedEventArgs<IVexoManifest<IGameDescriptor>> change) => vexoManifest = change.Value;
}
