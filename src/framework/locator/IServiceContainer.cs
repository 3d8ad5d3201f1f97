namespace Halcyra.Utils.ServiceLocator;

/// <summary>Services can also be put in and taken out by hand; such instances are never torn down.</summary>
public interface IServiceContainer : IServiceDiscovery
{
    void AddService<T>(T service) where T : class;

    void AddService(Type serviceType, object service);

    void RemoveService<T>() where T : class;

    void RemoveService(Type serviceType);
}
