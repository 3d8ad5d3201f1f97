namespace Halcyra.Utils.ServiceLocator;

/// <summary>The usual way to register a service: by the constructor of its class.</summary>
public static class ServiceFactoryExtensions
{
    public static ServiceByConstructor<TService> Add<TService, TClass>(this IServiceFactory factory)
        where TService : class where TClass : class, TService => new(factory, typeof(TClass));

    /// <summary>A class that is asked for by its own name.</summary>
    public static ServiceByConstructor<T> Add<T>(this IServiceFactory factory) where T : class => new(factory, typeof(T));
}
