namespace Halcyra.Utils.ServiceLocator;

/// <summary>A service that wants to know when it enters and leaves the container.</summary>
public interface IServiceExtender
{
    void OnStart(IServiceDiscovery serviceProvider);

    void OnStop(IServiceDiscovery serviceProvider);
}
