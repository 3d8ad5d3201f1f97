namespace Halcyra.Utils.ServiceLocator;

public partial class ServiceFactory
{
    private IServiceFactoryQuitWatchdog? quitWatchdog;
    private bool disposedValue;

    /// <summary>Raised once, when the locator is disposed.</summary>
    public event Action? Disposed;

    /// <summary>
    /// Takes the built services out and ends them, dependents first. Nothing new is built meanwhile. Those registered to survive stay, and
    /// so do instances that were put in by hand.
    /// </summary>
    public void TearDown()
    {
        try
        {
            foreach (var serviceType in BeginTearDown())
            {
                if (!factories.TryGetValue(serviceType, out var factory) || !factory.ShouldTearDown)
                    continue;
                TearDownInstance(serviceType, factory);
                createdServicesWithDependencies.RemoveType(serviceType);
            }
        }
        finally
        {
            inTearDownPhase = false;
        }
    }

    public void Dispose() => Dispose(true);

    protected virtual void Dispose(bool disposing)
    {
        if (disposedValue)
            return;
        disposedValue = true;
        if (!disposing)
            return;
        ReleaseWatchdog()?.Destroy();
        TearDown();
        Disposed?.Invoke();
        Disposed = null;
    }

    /// <summary>What another thread is building is finished first, so that it ends with the others. From then on nothing is built.</summary>
    private List<Type> BeginTearDown()
    {
        lock (creationLock)
        {
            inTearDownPhase = true;
            return createdServicesWithDependencies.TypesTopologicallySorted();
        }
    }

    /// <summary>One service's failure is logged and keeps no other from its end.</summary>
    private void TearDownInstance(Type serviceType, IFactory factory)
    {
        if (parentServiceContainer.GetService(serviceType) is not { } instance)
            return;
        try
        {
            Log.Info($"[TEARDOWN SERVICE] {serviceType.FullName}");
            parentServiceContainer.RemoveService(serviceType);
            factory.CallTearDownOnInstance(instance);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private void HandleWatchdogDestroyedOnQuit()
    {
        // It is going already, so it is only let go.
        ReleaseWatchdog();
        Dispose(true);
    }

    private IServiceFactoryQuitWatchdog? ReleaseWatchdog()
    {
        var released = quitWatchdog;
        quitWatchdog = null;
        if (released != null)
            released.DestroyedOnQuit -= HandleWatchdogDestroyedOnQuit;
        return released;
    }
}
