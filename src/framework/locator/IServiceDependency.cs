namespace Halcyra.Utils.ServiceLocator;

/// <summary>Told with true when an instance became available, with false when it went.</summary>
public delegate void ServiceDependencyDelegate<in T>(T service, bool isAdded);

/// <summary>
/// Callbacks for services that come and go. Adding one calls it at once if the service is built, but never builds it: whoever wants it
/// built asks for the service right before. Removing one calls it with false if the service is there.
/// </summary>
public interface IServiceDependency
{
    void AddDependency<T>(ServiceDependencyDelegate<T> callback) where T : class;

    /// <summary>Heard after all callbacks of <see cref="AddDependency{T}"/>.</summary>
    void AddWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class;

    void RemoveDependency<T>(ServiceDependencyDelegate<T> callback) where T : class;

    void RemoveWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class;
}
