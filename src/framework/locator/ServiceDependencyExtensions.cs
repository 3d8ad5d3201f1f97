namespace Halcyra.Utils.ServiceLocator;

public static class ServiceDependencyExtensions
{
    /// <summary>As <see cref="IServiceDependency.AddDependency{T}"/>, for a service that is built now if nobody has asked for it yet.</summary>
    public static void BuildAndAddDependency<T>(this IServiceDiscovery services, ServiceDependencyDelegate<T> callback) where T : class
    {
        services.GetService<T>();
        services.AddDependency(callback);
    }
}
