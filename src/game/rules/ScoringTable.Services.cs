public partial class ScoringTable
{
    /// <summary>
    /// Static, so all scoring tables share one set of looked-up services.
    /// </summary>
    private static ServiceContextCache? _cachedServiceContext;

    /// <summary>
    /// Hands out the known cache while it is current and otherwise builds and keeps a new one.
    /// Callers should come through here each time instead of holding on to the result.
    /// </summary>
    private static ServiceContextCache CachedServices =>
        _cachedServiceContext is { IsCurrent: true } known ? known : _cachedServiceContext = new ServiceContextCache(Locator.Inst);

    /// <summary>What each value of the curve asks for, kept until one of them leaves.</summary>
    private sealed class ServiceContextCache
    {
        private readonly IServiceDiscovery locator;
        /// <summary>
        /// Set before the constructor body runs, which reads from it, and kept to notice later that
        /// another instance has taken its place.
        /// </summary>
        private readonly LorvaneGlobals? registry = LorvaneGlobals.Inst;
        private bool isInvalidated;
        private IBetUpService? betUpService;
        private ILevelAutoTunerFeatureConfig? levelAutoTunerFeatureConfig;
        private ILevelAutoTunerLocalCache? levelAutoTunerLocalCache;
        private PlayfieldDataDB? playfieldDataDB;
        private StreakBonusModCfg? streakBonusModCfg;

        public ServiceContextCache(IServiceDiscovery locator)
        {
            this.locator = locator;
            betUpService = locator.GetService<IBetUpService>();
            levelAutoTunerFeatureConfig = locator.GetService<ILevelAutoTunerFeatureConfig>();
            levelAutoTunerLocalCache = locator.GetService<ILevelAutoTunerLocalCache>();
            playfieldDataDB = registry?.playfieldDataDB;
            streakBonusModCfg = registry?.streakBonusModCfg;
            locator.ServiceRemoved += OnServiceRemoved;
        }

        /// <summary>
        /// A cache goes stale in two ways: by Invalidate, or because LorvaneGlobals.Inst is no
        /// longer the instance the data was read from.
        /// </summary>
        public bool IsCurrent => !isInvalidated && registry == LorvaneGlobals.Inst;

        /// <summary>
        /// Throws on use and not on construction, so values that need no bet-up can be worked out
        /// without this service.
        /// </summary>
        public IBetUpService BetUp => betUpService ?? throw new ServiceNotAvailableException(typeof(IBetUpService));

        public PlayfieldDataDB? PlayfieldDataDB => playfieldDataDB;

        /// <summary>
        /// For callers that cannot do without the data; PlayfieldDataDB gives null to those that
        /// have a fallback.
        /// </summary>
        public PlayfieldDataDB Levels => playfieldDataDB ?? throw new ServiceNotAvailableException(typeof(PlayfieldDataDB));

        public StreakBonusModCfg? StreakBonusModCfg => streakBonusModCfg;

        /// <summary>What the server has set for this level, while it may.</summary>
        public LevelAutoTunerLevelConfig? TuningOf(IScoringContext context)
        {
            // A missing service is an error, whereas a null result means that the level is not
            // tuned.
            if (levelAutoTunerFeatureConfig == null)
                throw new ServiceNotAvailableException(typeof(ILevelAutoTunerFeatureConfig));
            if (levelAutoTunerLocalCache == null)
                throw new ServiceNotAvailableException(typeof(ILevelAutoTunerLocalCache));
            return levelAutoTunerFeatureConfig.IsLevelAutoTunerFeatureActive()
                ? levelAutoTunerLocalCache.FindCachedLevelConfig(context.TrackId, context.LevelNum)
                : null;
        }

        /// <summary>
        /// Unsubscribes from the same locator it subscribed to, and drops the references so that a
        /// cache still held somewhere throws instead of serving a departed service.
        /// </summary>
        public void Invalidate()
        {
            isInvalidated = true;
            locator.ServiceRemoved -= OnServiceRemoved;
            (betUpService, levelAutoTunerFeatureConfig, levelAutoTunerLocalCache) = (null, null, null);
            (playfieldDataDB, streakBonusModCfg) = (null, null);
        }

        private void OnServiceRemoved(object? sender, ServiceChangeEventArgs change)
        {
            if (change.ServiceType == typeof(IBetUpService) || change.ServiceType == typeof(LorvaneGlobals))
                Invalidate();
        }
    }
}
