using System.Reflection;

namespace Halcyra.Utils.ServiceLocator;

/// <summary>
/// A service whose class has one public constructor: the locator is asked for its arguments, in their order. A parameter of a nullable
/// type gets null where nothing is registered.
/// </summary>
public sealed class ServiceByConstructor<T> : ITypedFactory<T> where T : class
{
    private readonly Type type;
    private readonly List<ServiceArgument> given = [];
    private readonly ITypedFactory<T> registration;

    internal ServiceByConstructor(IServiceFactory factory, Type type)
    {
        this.type = type;
        registration = factory.AddFactory(Make);
    }

    /// <summary>Fills the first open parameter that takes such an argument, when its turn comes; for what is no service.</summary>
    public ServiceByConstructor<T> With<TArgument>(Func<IServiceDiscovery, TArgument> argument)
    {
        given.Add(new ServiceArgument(typeof(TArgument), services => argument(services)));
        return this;
    }

    /// <summary>Fills a parameter with a service that is registered under another name than the parameter's.</summary>
    public ServiceByConstructor<T> With<TService>() where TService : class => With(static services => services.GetRequiredService<TService>());

    public ITypedFactory<T> OnTearDown(Action<T> tearDownFunc) => registration.OnTearDown(tearDownFunc);

    public ITypedFactory<T> NeverTearDown() => registration.NeverTearDown();

    private T Make(IServiceDiscovery services) =>
        (T)ServiceArgument.Construct(type, services, [.. given]);
}

/// <summary>An argument that is given by whoever wants the object.</summary>
internal sealed record ServiceArgument(Type Type, Func<IServiceDiscovery, object?> Get)
{
    public static ServiceArgument Of(object argument) => new(argument.GetType(), _ => argument);

    /// <summary>Uses up the given arguments.</summary>
    public static object Construct(Type type, IServiceDiscovery services, List<ServiceArgument> given)
    {
        var constructor = type.GetConstructors() is [var only]
            ? only
            : throw new MissingMethodException($"{type.FullName} needs exactly one public constructor to be registered by it");
        var arguments = Array.ConvertAll(constructor.GetParameters(), parameter => For(parameter, services, given));
        return given.Count == 0
            ? constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null)
            : throw new MissingMethodException($"{type.FullName} has no parameter for a {given[0].Type.Name}");
    }

    private static object? For(ParameterInfo parameter, IServiceDiscovery services, List<ServiceArgument> given)
    {
        var wanted = parameter.ParameterType;
        if (given.Find(argument => argument.Type.IsAssignableTo(wanted)) is { } own)
        {
            given.Remove(own);
            return own.Get(services);
        }
        if (wanted == typeof(IServiceDiscovery))
            return services;
        return services.GetService(wanted) ?? (IsOptional(parameter) ? null : throw new ServiceNotAvailableException(wanted));
    }

    private static bool IsOptional(ParameterInfo parameter) =>
        new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable;
}
