/*
 * Collects registrations as pairs of operations, one that adds a weak callback and one that
 * removes it, and runs them against the container only on request. AddWeakDependencies and
 * RemoveWeakDependencies take turns, guarded by isInUse, so a repeated call does nothing. Between
 * them, Record keeps the registry in step with the services that come and go.
 */
namespace Halcyra.Utils.ServiceLocator;

/// <summary>Holds services for as long as they exist, without having any of them built.</summary>
public sealed class WeakDependencySet(IServiceDiscovery inServiceDiscovery) : IDisposable
{
    private readonly List<Action<IServiceDiscovery>> addOperations = [];
    private readonly List<Action<IServiceDiscovery>> removeOperations = [];
    private readonly Dictionary<Type, object> serviceRegistry = [];
    private bool isInUse;

    /// <summary>The callback, if there is one, hears of the service as well.</summary>
    public WeakDependencySet RegisterWeakDependency<T>(ServiceDependencyDelegate<T>? callback = null) where T : class
    {
        if (isInUse)
            Log.Error("WeakDependencySet modified while in use.");
        // Recorded before the caller's callback is registered, so that when the callback hears of
        // a service already present, GetService on this set finds it.
        Register<T>(Record);
        if (callback != null)
            Register(callback);
        return this;
    }

    public void AddWeakDependencies()
    {
        if (isInUse)
            return;
        isInUse = true;
        foreach (var operation in addOperations)
            operation(inServiceDiscovery);
    }

    public void RemoveWeakDependencies()
    {
        if (!isInUse)
            return;
        isInUse = false;
        foreach (var operation in removeOperations)
            operation(inServiceDiscovery);
    }

    /// <summary>
    /// Reads the set's own registry and never asks the container, so nothing is built by it.
    /// </summary>
    public T? GetService<T>() where T : class => serviceRegistry.GetValueOrDefault(typeof(T)) as T;

    public void Dispose()
    {
        // Must come before the lists are cleared, since it runs the remove operations.
        RemoveWeakDependencies();
        addOperations.Clear();
        removeOperations.Clear();
        serviceRegistry.Clear();
    }

    private void Register<T>(ServiceDependencyDelegate<T> callback) where T : class
    {
        addOperations.Add(services => services.AddWeakDependency(callback));
        removeOperations.Add(services => services.RemoveWeakDependency(callback));
    }

    private void Record<T>(T service, bool isAdded) where T : class
    {
        if (isAdded)
            serviceRegistry.TryAdd(typeof(T), service);
        else
            serviceRegistry.Remove(typeof(T));
    }
}
