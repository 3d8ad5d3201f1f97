/*
 * Keeps callbacks by service type and calls them with true when the container reports a service as
 * added, and with false when it reports it as removed. Both tables are filled and called in the
 * same way, the strong one first. Add and Remove also ask the container for the service, so a
 * callback that comes late hears at once of one that is present, and one that leaves while the
 * service is present hears of its end.
 */
namespace Halcyra.Utils.ServiceLocator;

/// <summary>The dependency callbacks of one container, called while its services come and go.</summary>
public sealed class ServiceDependencyTracker : IServiceDependency
{
    private readonly CallbackTable dependencies = new();
    private readonly CallbackTable weakDependencies = new();

    public ServiceDependencyTracker(IServiceDiscovery serviceDiscovery)
    {
        ServiceDiscovery = Validation.CheckNotNull(serviceDiscovery, nameof(serviceDiscovery));
        serviceDiscovery.ServiceAdded += (_, change) => Notify(change, true);
        serviceDiscovery.ServiceRemoved += (_, change) => Notify(change, false);
    }

    public IServiceDiscovery ServiceDiscovery { get; }

    public void AddDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Add(dependencies, callback);

    public void AddWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Add(weakDependencies, callback);

    public void RemoveDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Remove(dependencies, callback);

    public void RemoveWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Remove(weakDependencies, callback);

    private void Add<T>(CallbackTable table, ServiceDependencyDelegate<T> callback) where T : class
    {
        // The table needs one shape for every T, so the call is wrapped in a lambda that casts.
        // The caller's own delegate is kept beside it, because the new lambda would not equal what
        // Remove is later given.
        table.Add(typeof(T), callback, (service, isAdded) => callback((T)service, isAdded));
        if (ServiceDiscovery.GetService<T>() is { } service)
            callback(service, true);
    }

    private void Remove<T>(CallbackTable table, ServiceDependencyDelegate<T> callback) where T : class
    {
        table.Remove(typeof(T), callback);
        if (ServiceDiscovery.GetService<T>() is { } service)
            callback(service, false);
    }

    private void Notify(ServiceChangeEventArgs change, bool isAdded)
    {
        dependencies.Call(change, isAdded);
        weakDependencies.Call(change, isAdded);
    }

    private sealed class CallbackTable
    {
        private readonly Dictionary<Type, List<(Delegate Callback, Action<object, bool> Call)>> byType = [];

        public void Add(Type serviceType, Delegate callback, Action<object, bool> call)
        {
            if (!byType.TryGetValue(serviceType, out var callbacks))
                byType.Add(serviceType, callbacks = []);
            // Duplicates are kept: a callback added twice is called twice, in the order of adding.
            callbacks.Add((callback, call));
        }

        public void Remove(Type serviceType, Delegate callback)
        {
            if (!byType.TryGetValue(serviceType, out var callbacks))
                return;
            // Takes out the first match only. Delegates are equal by target and method, so a fresh
            // delegate for the same method on the same object is found too.
            if (callbacks.FindIndex(entry => entry.Callback.Equals(callback)) is >= 0 and var found)
                callbacks.RemoveAt(found);
        }

        /// <summary>
        /// The key is the exact type the service was added under, not its base types.
        /// </summary>
        public void Call(ServiceChangeEventArgs change, bool isAdded)
        {
            if (!byType.TryGetValue(change.ServiceType, out var callbacks))
                return;
            // A copy, since a callback may add or remove others.
            foreach (var (_, call) in callbacks.ToArray())
                call(change.Service, isAdded);
        }
    }
}
