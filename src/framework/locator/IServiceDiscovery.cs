namespace Halcyra.Utils.ServiceLocator;

/// <summary>Where services are asked for by their type, almost always an interface.</summary>
public interface IServiceDiscovery : IServiceProvider, IServiceDependency
{
    object? this[Type serviceType] { get; }

    /// <summary>The service, built on its first request, or null where nothing is registered for the type.</summary>
    T? GetService<T>() where T : class;

    /// <exception cref="ServiceNotAvailableException">Nothing is registered for the type.</exception>
    T GetRequiredService<T>() where T : class;

    /// <summary>Whether the type can be served, built or not.</summary>
    bool HasService(Type serviceType);

    /// <summary>Whether the service is built already; never builds it.</summary>
    bool HasServiceInstance(Type serviceType);

    IEnumerable<Type> Services { get; }

    event EventHandler<ServiceChangeEventArgs>? ServiceAdded;

    event EventHandler<ServiceChangeEventArgs>? ServiceRemoved;
}
