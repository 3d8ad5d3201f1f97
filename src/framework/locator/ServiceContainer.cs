using System.Collections.Concurrent;
using Halcyra.Utils.Events;

namespace Halcyra.Utils.ServiceLocator;

/// <summary>The built services by type.</summary>
public class ServiceContainer : IServiceContainer
{
    private readonly ConcurrentDictionary<Type, object> services = new();
    private ServiceDependencyTracker? dependencyTracker;

    public event EventHandler<ServiceChangeEventArgs>? ServiceAdded;

    public event EventHandler<ServiceChangeEventArgs>? ServiceRemoved;

    public IEnumerable<Type> Services => services.Keys;

    private ServiceDependencyTracker Tracker => dependencyTracker ??= new ServiceDependencyTracker(this);

    public object? this[Type serviceType] => GetService(serviceType);

    public void AddService<T>(T service) where T : class => AddService(typeof(T), service);

    /// <summary>Replaces an instance of the same type: the old one leaves with its notices before the new one enters with its own.</summary>
    public virtual void AddService(Type serviceType, object service)
    {
        Validation.CheckNotNull(serviceType, nameof(serviceType));
        Validation.CheckNotNull(service, nameof(service));
        if (!serviceType.IsInstanceOfType(service))
            throw new ArgumentException($"Expecting service to implement {serviceType.FullName} (got {service.GetType().FullName})", nameof(service));
        if (services.TryGetValue(serviceType, out var present))
        {
            if (present == service)
                return;
            RemoveService(serviceType);
        }
        (service as IServiceExtender)?.OnStart(this);
        services[serviceType] = service;
        EventHelpers.FireEvent(ServiceAdded, this, new ServiceChangeEventArgs(serviceType, service));
    }

    public void RemoveService<T>() where T : class => RemoveService(typeof(T));

    public virtual void RemoveService(Type serviceType)
    {
        Validation.CheckNotNull(serviceType, nameof(serviceType));
        if (!services.TryRemove(serviceType, out var service))
            return;
        try
        {
            (service as IServiceExtender)?.OnStop(this);
        }
        finally
        {
            EventHelpers.FireEvent(ServiceRemoved, this, new ServiceChangeEventArgs(serviceType, service));
        }
    }

    public virtual object? GetService(Type serviceType) =>
        services.GetValueOrDefault(Validation.CheckNotNull(serviceType, nameof(serviceType)));

    public T? GetService<T>() where T : class => GetService(typeof(T)) as T;

    public T GetRequiredService<T>() where T : class => GetService<T>() ?? throw new ServiceNotAvailableException(typeof(T));

    public bool HasService(Type serviceType) => HasServiceInstance(serviceType);

    public bool HasServiceInstance(Type serviceType) =>
        services.ContainsKey(Validation.CheckNotNull(serviceType, nameof(serviceType)));

    public void AddDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Tracker.AddDependency(callback);

    public void AddWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Tracker.AddWeakDependency(callback);

    public void RemoveDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Tracker.RemoveDependency(callback);

    public void RemoveWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => Tracker.RemoveWeakDependency(callback);
}
