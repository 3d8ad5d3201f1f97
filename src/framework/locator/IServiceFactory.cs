namespace Halcyra.Utils.ServiceLocator;

/// <summary>Where the composition root registers how each service is made. Registering builds nothing.</summary>
public interface IServiceFactory
{
    /// <exception cref="ArgumentException">The type is registered already.</exception>
    ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class;
}

/// <summary>The options of one registration.</summary>
public interface ITypedFactory<out T> where T : class
{
    /// <summary>Called with the instance at tear-down, before it is disposed; a later call replaces the action.</summary>
    ITypedFactory<T> OnTearDown(Action<T> tearDownFunc);

    /// <summary>The service survives every tear-down of the locator.</summary>
    ITypedFactory<T> NeverTearDown();
}

/// <summary>Notices of constructions, with the service type, for diagnosis.</summary>
public interface IServiceFactoryInsights
{
    event Action<Type>? BeginningServiceConstruction;

    event Action<Type>? EndingServiceConstruction;
}
