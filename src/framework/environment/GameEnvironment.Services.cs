/*
 * Turns the services of the locator and the configuration objects into keys and pull sources.
 * WaitForApplication first waits for the application object, then subscribes to the locator and
 * replays the services already there through AddService. Service changes push type names into the
 * services group, and IVexoConfiguration also brings a FeaturePuller. Network configurations
 * arrive separately through OnConfigurationAvailable, which attaches or detaches the pullers for
 * experiments and segments. The pullers are asked at lookup time, so their answers follow the
 * configuration without keys being pushed.
 */
using System.Collections;

/// <summary>The groups about services and configuration.</summary>
public partial class GameEnvironment
{
    /// <summary>True for "enabled", "on", "true" and "1", and for every piece of that list.</summary>
    public static bool GroupNameToBool(string group) => "enabled/on/true/1".Contains(group, StringComparison.OrdinalIgnoreCase);

    /// <summary>Services count from the moment that the application object is there.</summary>
    private IEnumerator WaitForApplication()
    {
        while (VexoApplication.Instance == null)
        {
            yield return null;
            // The component can be destroyed during the wait. Going on would subscribe after
            // OnDestroyed has already unsubscribed, and the locator would keep calling a dead
            // object.
            if (!this.Exists())
                yield break;
        }
        _serviceDiscovery.ServiceAdded += OnServiceAdded;
        _serviceDiscovery.ServiceRemoved += OnServiceRemoved;
        // Subscribing comes first, so a service added from here on is heard, and the loop then
        // covers the earlier ones. ToArray takes a copy, so a change to the collection does not
        // break the loop.
        foreach (var type in _serviceDiscovery.Services.ToArray())
            AddService(type);
    }

    /// <summary>Heard on the thread that has built the service.</summary>
    private void OnServiceAdded(object? sender, ServiceChangeEventArgs change)
    {
        if (MainThread.IsCurrent)
            AddService(change.ServiceType);
        else
            MainThread.Post(() => AddService(change.ServiceType));
    }

    private void AddService(Type type)
    {
        // A posted call runs later than the event, and the service may be gone by then. Types
        // without an instance are passed over too.
        if (!_serviceDiscovery.HasServiceInstance(type))
            return;
        if (type == typeof(IVexoConfiguration) && _serviceDiscovery.GetService(type) is IVexoConfiguration configuration)
        {
            GetEnvironment(featuresKey).AddPullSource(new FeaturePuller(configuration));
            AddEnvironmentDescriptor(SyntheticId(configuration), userKey);
        }
        // Collects the type and its base classes, then its interfaces, so a service can be
        // required by any of these names. For a class B derived from A that implements IC, the
        // keys are B, A and IC; object drops out because its namespace is System. Only the short
        // name is used, so types of the same name in different namespaces share a key.
        var bases = new List<Type>();
        for (var at = type; at != null; at = at.BaseType)
            bases.Add(at);
        foreach (var named in bases.Concat(type.GetInterfaces()).Where(NotInSystemOrEngineNamespace))
            AddEnvironmentDescriptor(named.Name, servicesKey);
    }

    private void OnServiceRemoved(object? sender, ServiceChangeEventArgs change)
    {
        if (change.Service is IVexoConfiguration configuration)
        {
            GetEnvironment(featuresKey).RemovePullSource((object)configuration);
            AddEnvironmentDescriptor(SyntheticId(configuration), userKey);
        }
        var type = change.Service.GetType();
        foreach (var named in type.GetInterfaces().Prepend(type))
            RemoveEnvironmentDescriptor(named.Name, servicesKey);
    }

    /// <summary>
    /// A type without a namespace passes. The test is a plain prefix match, so a namespace that
    /// merely begins with those letters is left out as well.
    /// </summary>
    private static bool NotInSystemOrEngineNamespace(Type type) =>
        type.Namespace is not { } name
        || !name.StartsWith("System", StringComparison.Ordinal) && !name.StartsWith(nameof(Engine), StringComparison.Ordinal);

    private void OnConfigurationAvailable(BaseNetConfig config, bool available)
    {
        // The two tests are independent, so one object that meets both gets a puller in each
        // group. A null source stands for removal.
        if (config is IUserExperiments experiments)
            SetPullSource(experimentsKey, config, available ? new ExperimentPuller(experiments) : null);
        if (config is UserTargetSegments segments)
            SetPullSource(targetSegmentsKey, config, available ? new SegmentPuller(segments) : null);
    }

    /// <summary>
    /// Removal goes by id, but adding goes by the source's own Id, so the two must be equal for a
    /// later removal to find the source.
    /// </summary>
    private void SetPullSource(string environmentName, object id, IConfigPuller? source)
    {
        var group = GetEnvironment(environmentName);
        if (source == null)
            group.RemovePullSource(id);
        else
            group.AddPullSource(source);
    }

    /// <summary>Switches and texts of the application's configuration, as "name" or "name:value".</summary>
    public sealed class FeaturePuller(IVexoConfiguration config) : ConfigPuller<IVexoConfiguration>(config)
    {
        public override event Action? OnChanged;

        protected override PullerLookupResult ConfigLookup(string featureFilter)
        {
            var (name, group) = SplitFilter(featureFilter);
            var value = config.ConfigurationData.TryGetValue(name, out var found) ? found : null;
            // A switch is compared with the wanted state and not just read: for a flag that is
            // false, "off" matches and "on" does not. Other values are compared as text, ignoring
            // case. A missing or null value is reported as not known.
            return Answer(value is bool flag ? flag == GroupNameToBool(group)
                : string.Equals(value?.ToString(), group, StringComparison.OrdinalIgnoreCase), value != null);
        }
    }

    public sealed class SegmentPuller(UserTargetSegments config) : NetConfigPuller<UserTargetSegments>(config)
    {
        protected override PullerLookupResult NetConfigLookup(string segment) => Answer(config.IsInSegment(segment), config.IsSegmentKnown(segment));
    }

    /// <summary>Experiments, as "name" or "name:group".</summary>
    public sealed class ExperimentPuller(IUserExperiments config) : NetConfigPuller<IUserExperiments>(config)
    {
        /// <summary>
        /// When this is true, an experiment the source doesn't know counts as settled.
        /// CheckIsInEnvironment then no longer holds back because another source is not ready, so a
        /// negated key can hold.
        /// </summary>
        public override bool IsAuthoritativeSource => config is UserExperiments;

        protected override PullerLookupResult NetConfigLookup(string experimentFilter)
        {
            var (name, group) = SplitFilter(experimentFilter);
            return Answer(config.IsInExperiment(name, group), config.IsExperimentKnown(name));
        }
    }
}
