/*
 * Pauses and resumes bundle downloads according to which features are on. Enabling the component
 * starts Watch, which waits until the sideloading service knows its games and then runs
 * UpdateDownloadModes again and again at growing intervals.
 */
using System.Collections;

/// <summary>Holds back the bundles of features that the player is far from, so that those he needs soon come first.</summary>
public sealed class DownloadOptimizer : Component
{
    public ConditionalFeature[] allFeatures = [];
    public PredictableFeatureLeeway downloadEarly = new() { levels = 8, Time = TimeSpan.FromHours(36) };

    /// <summary>Seconds between two looks; the first ones follow each other more quickly.</summary>
    public float maxUpdateInterval = 6.1f;
    public float updateIntervalDelta = 0.3f;

    public static DownloadOptimizer? Inst { get; private set; }

    /// <summary>
    /// The first instance keeps the place; a later one still runs its own Watch.
    /// </summary>
    protected override void OnCreated() => Inst = Inst.OrNull() ?? this;

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(GameObject, Watch());

    protected override void OnDestroyed()
    {
        // Only the holder clears the place, so destroying a second instance leaves the first one
        // reachable.
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator Watch()
    {
        var interval = updateIntervalDelta;
        while (true)
        {
            // Waiting comes first, so that the continue below can't spin without a pause. The
            // interval grows only after a real update: 0.3, 0.6, 0.9 and so on up to 6.1, while a
            // service that isn't ready is asked every 0.3 seconds.
            yield return interval;
            if (Services.Of<ISideloadingService>() is not LorvaneSideloadingService { IsGameInfoReady: true } service)
                continue;
            UpdateDownloadModes(service);
            interval = MathF.Min(interval + updateIntervalDelta, maxUpdateInterval);
        }
    }

    /// <summary>A bundle comes when any feature wants it, with all that it needs.</summary>
    private void UpdateDownloadModes(LorvaneSideloadingService service)
    {
        // Collected in full before anything is applied, or the last feature to list a shared
        // bundle would decide alone. Bundles that no feature leads to are left as they are.
        var isWanted = new Dictionary<string, bool>();
        foreach (var feature in allFeatures)
        {
            var isOn = feature.IsOn;
            foreach (var bundle in feature.bundles.SelectMany(static bundle => JornAssetBundleManager.GetAllDependencies(bundle).Append(bundle)))
                isWanted[bundle] = isOn || isWanted.GetValueOrDefault(bundle);
        }
        foreach (var (bundle, isOn) in isWanted)
            service.PauseOrUnpauseAsset(bundle, !isOn);
    }

    [Serializable]
    public sealed class ConditionalFeature
    {
        public SideloadConditions.Condition condition = new SideloadConditions.Always();
        public string[] bundles = [];

        /// <summary>
        /// A condition that throws is logged and counts as off, so one broken feature doesn't end
        /// the pass for the others.
        /// </summary>
        public bool IsOn
        {
            get
            {
                try
                {
                    return condition.Value;
                }
                catch (Exception e)
                {
                    Log.Exception(new InvalidOperationException($"{condition.GetType().Name} cannot tell", e));
                    return false;
                }
            }
        }
    }
}
