namespace Halcyra.Utils.ServiceLocator;

public sealed class ServiceChangeEventArgs(Type serviceType, object service) : EventArgs
{
    public Type ServiceType { get; } = serviceType;

    public object Service { get; } = service;

    public T? GetService<T>() where T : class => Service as T;
}
