/// <summary>
/// The groups of keys about this run. One component holds them for the life of the program; it fills them from the device, the build, the
/// player, the scene, the game and the configuration, each in a file of its own.
/// </summary>
public sealed partial class GameEnvironment : Component, IGameEnvironment
{
    public const string globalKey = "any";
    public const string timingKey = "timing";
    public const string displayKey = "display";
    public const string levelKey = "level";
    public const string gameKey = "game";
    public const string platformKey = "platform";
    public const string productionEnvironmentKey = "environment";
    public const string definesKey = "defines";
    public const string buildKey = "build";
    public const string userKey = "user";
    public const string servicesKey = "services";
    public const string featuresKey = "features";
    public const string cohortsKey = "cohorts";
    public const string targetSegmentsKey = "targetSegments";
    public const string experimentsKey = "experiments";

    /// <summary>Holds nothing but what every group holds.</summary>
    private const string EmptyKey = "_empty";

    /// <summary>
    /// OnCreated creates the groups in this order, which is also their order in GetGroupKeys, apart
    /// from groups requested earlier.
    /// </summary>
    private static readonly string[] Groups =
    [
        globalKey, timingKey, displayKey, levelKey, gameKey, platformKey, productionEnvironmentKey, definesKey, buildKey, userKey, servicesKey,
        featuresKey, cohortsKey, targetSegmentsKey, experimentsKey,
    ];

    /// <summary>
    /// In these groups a key that no source has confirmed fails while there are no sources, or
    /// while one is waiting and none has settled it. That goes for negated keys too, so "!x" does
    /// not hold just because data is missing.
    /// </summary>
    private static readonly string[] GroupsThatNeedPullers = [featuresKey, cohortsKey, targetSegmentsKey, experimentsKey];

    /// <summary>
    /// Set by the first component to be created and cleared only by that same one.
    /// </summary>
    private static GameEnvironment? inst;

    private readonly Dictionary<string, Environment> environments = [];
    /// <summary>
    /// Names in order of creation, kept in step with the dictionary by GetEnvironment.
    /// </summary>
    private readonly List<string> groupKeys = [];
    private string[]? groupKeysCache;
    /// <summary>
    /// Stays false on a duplicate component, and on one whose required services could not be
    /// fetched. OnFirstStep and OnDestroyed rely on it to leave those alone.
    /// </summary>
    private bool isSetUp;

    // Kept, because asking for the locator at the end of the program would build a new one.
    private IServiceDiscovery _serviceDiscovery = null!;
    private INetConfigMgr _netConfigMgr = null!;
    private IApplicationEvents _applicationEvents = null!;
    private IEngineSceneManager _engineSceneManager = null!;
    private IVexoAppInfo _vexoAppInfo = null!;

    /// <summary>
    /// Prefers the running instance, then a component found in the scene whose OnCreated may not
    /// have run yet, and creates one only if both are missing.
    /// </summary>
    public static GameEnvironment Inst =>
        inst.Exists() ? inst : SceneManager.FindComponent<GameEnvironment>() is { } placed && placed.Exists() ? placed : Create();

    public string UserKey => userKey;

    public IBuildSettingsInfo? BuildSettings => buildSettings;

    public static GameEnvironment Create()
    {
        var owner = new GameObject(nameof(GameEnvironment));
        SceneManager.KeepAcrossLoads(owner);
        return owner.AddComponent<GameEnvironment>();
    }

    /// <summary>
    /// Reads the field and not Inst, which would create a registry only to destroy it.
    /// </summary>
    public static void StaticCleanup()
    {
        if (inst.Exists())
            Destroy(inst.GameObject);
    }

    /// <summary>
    /// Asking for an unknown name has a lasting effect: the group is stored, its name is listed and
    /// the cached array is dropped. Callers that only want to look use the dictionary instead.
    /// </summary>
    public Environment GetEnvironment(string name)
    {
        if (environments.TryGetValue(name, out var known))
            return known;
        groupKeys.Add(name);
        groupKeysCache = null;
        return environments[name] = new Environment();
    }

    /// <summary>
    /// Callers share one array until a new group is made, so they must not write to it.
    /// </summary>
    public string[] GetGroupKeys() => groupKeysCache ??= [.. groupKeys];

    public bool CheckAreInEnvironment(string? separatedDescriptors, string environmentName) =>
        GetEnvironment(environmentName).CheckAreInEnvironment(separatedDescriptors);

    public void AddChangeCallback(Action callback, params string[] environmentNames)
    {
        foreach (var name in environmentNames)
            GetEnvironment(name).AddCallback(callback, false);
    }

    public void AddChangeCallbackReverseCallingOrder(Action callback, params string[] environmentNames)
    {
        foreach (var name in environmentNames)
            GetEnvironment(name).AddCallback(callback, true);
    }

    public void RemoveChangeCallback(Action callback, params string[] environmentNames)
    {
        // Does not create missing groups, unlike adding a callback, which does so in order that
        // watchers can register before any key is pushed.
        foreach (var name in environmentNames)
            if (environments.TryGetValue(name, out var group))
                group.RemoveCallback(callback);
    }

    /// <summary>
    /// The defines group needs both flags, so it stays open until the permanent and the build part
    /// are both set. Names not listed here are never locked.
    /// </summary>
    public bool IsEnvironmentLocked(string name) => name switch
    {
        platformKey or productionEnvironmentKey => permanentEnvironmentSet,
        buildKey => buildEnvironmentSet,
        definesKey => permanentEnvironmentSet && buildEnvironmentSet,
        _ => false,
    };

    protected override void OnCreated()
    {
        if (inst.Exists())
        {
            // Removes only this component and not its object, which may carry others. The fields
            // below stay unset, so nothing past this point may run for a duplicate.
            Destroy(this);
            return;
        }
        // Set before the rest, so code called during the setup that asks for Inst gets this object
        // and does not build a second one.
        inst = this;
        _serviceDiscovery = Locator.Inst;
        _engineSceneManager = _serviceDiscovery.GetRequiredService<IEngineSceneManager>();
        _netConfigMgr = _serviceDiscovery.GetRequiredService<INetConfigMgr>();
        _applicationEvents = _serviceDiscovery.GetRequiredService<IApplicationEvents>();
        _vexoAppInfo = _serviceDiscovery.GetRequiredService<IVexoAppInfo>();
        // Comes before the first keys and sources, so that no check during the setup sees a group
        // without its rule about pullers.
        foreach (var name in Groups)
            GetEnvironment(name).requirePuller = GroupsThatNeedPullers.Contains(name);

        isSetUp = true;
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, OnPurchase);
        _applicationEvents.ActiveSceneChanged += OnActiveSceneChanged;
        SetPermanentEnvironment();
        UpdateMgr.Inst.StartSequence(WaitForApplication());
        _serviceDiscovery.AddWeakDependency<ISceneManager>(OnSceneManager);
        _serviceDiscovery.AddWeakDependency<IGameService>(OnGameService);
        _netConfigMgr.OnConfigurationAvailable += OnConfigurationAvailable;
        ZOZNetworkUtil.onSync += OnZozSync;
        // A sync that finished before the line above was not heard, so it is made up for here.
        if (Synchroniser is { IsSynced: true })
            OnZozSync();
        SetDisplayEnvironment();
        SignalEnvironmentDescriptor("OnAwake", timingKey);
        UpdateMgr.Inst.StartSequence(WatchScreenSize());
        SetLevelEnvironment();
    }

    protected override void OnFirstStep()
    {
        if (isSetUp)
            SignalEnvironmentDescriptor("OnStart", timingKey);
    }

    protected override void OnDestroyed()
    {
        // A duplicate being destroyed must not clear the reference to the real registry.
        if (inst == this)
            inst = null;
        if (!isSetUp)
            return;
        _serviceDiscovery.RemoveWeakDependency<ISceneManager>(OnSceneManager);
        _serviceDiscovery.RemoveWeakDependency<IGameService>(OnGameService);
        // Called by hand once the weak dependencies are removed, with null and false for a service
        // that is no longer available.
        OnSceneManager(null, false);
        OnGameService(null, false);
        _applicationEvents.ActiveSceneChanged -= OnActiveSceneChanged;
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(OnPurchase);
        _netConfigMgr.OnConfigurationAvailable -= OnConfigurationAvailable;
        ZOZNetworkUtil.onSync -= OnZozSync;
        // The sequence may never have got as far as subscribing. Removing a handler that was not
        // added does nothing, so no check is needed.
        _serviceDiscovery.ServiceAdded -= OnServiceAdded;
        _serviceDiscovery.ServiceRemoved -= OnServiceRemoved;
    }
}
