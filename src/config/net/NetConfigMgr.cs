namespace Jorn.V1_1.Networking;

/// <summary>
/// Asks the backend for the app's configuration and hands the answer to the sections that features have asked for. Until an answer has come,
/// the one of an earlier run serves.
/// </summary>
public sealed partial class NetConfigMgr : INetConfigMgr, IDisposable
{
    public const string CACHED_CONFIGURATION_KEY = "CACHED_NET_CONFIG";
    public const string CACHED_CLASSLIST_KEY = "CACHED_NET_CONFIG_CLASSLIST";

    private readonly IIntegratedNetwork integratedNetwork;
    private readonly IUpdateMgrService updateMgr;
    private readonly ICache cache;
    private readonly Dictionary<Type, BaseNetConfig> netConfigs = [];
    private Action<BaseNetConfig, bool>? onConfigurationAvailable;
    private CachedDataType cachedDataType;
    private bool didReceiveServerResponse;
    private bool isAlone;
    private bool _alreadyDisposed;

    public NetConfigMgr(IVexoAppInfo appInfo, INativeInterface platformProvider, IIntegratedNetwork integratedNetwork, IPlayerPrefsService playerPrefsService,
        IPrivacyFlowStatus privacyFlowStatus, IUpdateMgrService updateMgr, DeviceIdentifierBackup deviceIdentifierBackup)
    {
        _appInfo = appInfo;
        _platformProvider = platformProvider;
        this.integratedNetwork = integratedNetwork;
        cache = new PlayerPrefsCache(playerPrefsService);
        _privacyFlowStatus = privacyFlowStatus;
        this.updateMgr = updateMgr;
        this.deviceIdentifierBackup = deviceIdentifierBackup;
    }

    public event Action<BaseNetConfig, bool> OnConfigurationAvailable
    {
        add
        {
            if (value == null)
                return;
            onConfigurationAvailable += value;
            foreach (var section in netConfigs.Values.ToArray())
                Guard.Run(() => value(section, true));
        }
        remove => onConfigurationAvailable -= value;
    }

    /// <summary>Where the answer in hand comes from.</summary>
    private enum CachedDataType
    {
        CACHED,
        SERVER,
    }

    public static INetConfigMgr Inst => Locator.Inst.GetRequiredService<INetConfigMgr>();

    public NetConfigsStatus Status { get; private set; }

    public T GetConfiguration<T>() where T : BaseNetConfig, new()
    {
        if (netConfigs.TryGetValue(typeof(T), out var known))
            return (T)known;
        var section = new T();
        netConfigs.Add(typeof(T), section);
        CacheConfiguration(section);
        onConfigurationAvailable?.Invoke(section, true);
        return section;
    }

    public void ConditionallyRefreshIfUserIDChanged()
    {
        if (Status != NetConfigsStatus.READY || lastUsedHashedUUID != HashedUUID)
            RefreshConfiguration();
    }

    public void Dispose()
    {
        if (_alreadyDisposed)
            return;
        _alreadyDisposed = true;
        foreach (var section in netConfigs.Values)
            onConfigurationAvailable?.Invoke(section, false);
        AbortPendingNetworkRequest();
    }

    private void CacheConfiguration(BaseNetConfig section)
    {
        var type = section.GetType();
        if (!cache.TryGetConfig(out var answer))
        {
            RefreshConfiguration();
            return;
        }
        if (cachedDataType == CachedDataType.SERVER)
        {
            section.Configure(answer, ConfiguredState.ServerValues);
            section.SetNetworkStateToFinalized();
            cache.MarkClassAsCached(type);
            return;
        }
        if (cache.IsClassCached(type))
            section.Configure(answer, ConfiguredState.CachedValues);
        if (didReceiveServerResponse)
            section.SetNetworkStateToFinalized();
        else
            RefreshConfiguration();
    }

    /// <summary>
    /// Nobody waits for a backend that cannot be reached, and each section goes on with what it has. What the player has to consent to only
    /// the backend can say, and the game doesn't remind of that.
    /// </summary>
    private void GoOnWithoutAnswer()
    {
        isAlone = true;
        foreach (var section in netConfigs.Values.Where(static section => section is not PrivacyNetConfig))
            section.SetNetworkStateToFinalized();
    }

    private void Apply(Dictionary<string, object?>? answer)
    {
        (cachedDataType, isAlone) = (CachedDataType.SERVER, false);
        cache.SaveConfig(answer);
        cache.TryGetConfig(out var held);
        // A section that hears of its values may ask for another one.
        foreach (var section in netConfigs.Values.ToArray())
            section.Configure(held, ConfiguredState.ServerValues);
        cache.MarkClassesAsCached(netConfigs.Keys);
        didReceiveServerResponse = true;
        Status = NetConfigsStatus.READY;
    }
}
