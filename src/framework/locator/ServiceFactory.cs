/*
 * Answers requests from the container and, on a miss, builds the service with its registered
 * factory under a lock and puts it there for later requests. A creator receives this object, so
 * what it asks for comes back through GetService on the same thread, where it is recorded as a
 * dependency of the service being built. TearDown uses that record for its order, and while
 * inTearDownPhase is set a miss gives null instead of a new service. Events, dependency callbacks
 * and services put in by hand are passed straight to the container.
 */
using Halcyra.Utils.Events;

namespace Halcyra.Utils.ServiceLocator;

/// <summary>
/// The locator itself: builds each service on its first request, remembers what its creator asked for meanwhile, and tears the built
/// ones down in the right order. Instances live in the container it is given.
/// </summary>
public partial class ServiceFactory : IServiceContainer, IServiceFactory, IServiceFactoryInsights, IDisposable
{
    /// <summary>
    /// Must be re-entrant, as this type is: a creator that asks for another unbuilt service enters
    /// it again on the same thread.
    /// </summary>
    private readonly Lock creationLock = new();
    private readonly Dictionary<Type, IFactory> factories = [];
    /// <summary>
    /// Used as a stack: the last entry is the innermost service under construction, and so the one
    /// that is asking.
    /// </summary>
    private readonly List<Type> servicesBeingConstructed = [];
    private readonly ServiceDependencyManager createdServicesWithDependencies = new();
    private readonly IServiceContainer parentServiceContainer;
    /// <summary>
    /// Volatile, because GetService, HasService and Services read it without taking the lock.
    /// </summary>
    private volatile bool inTearDownPhase;

    public ServiceFactory(IServiceContainer parentServiceContainer)
    {
        this.parentServiceContainer = parentServiceContainer;
        quitWatchdog = ServiceFactoryQuitWatchdog.Create();
        quitWatchdog.DestroyedOnQuit += HandleWatchdogDestroyedOnQuit;
    }

    public event Action<Type>? BeginningServiceConstruction;

    public event Action<Type>? EndingServiceConstruction;

    public event EventHandler<ServiceChangeEventArgs>? ServiceAdded
    {
        add => parentServiceContainer.ServiceAdded += value;
        remove => parentServiceContainer.ServiceAdded -= value;
    }

    public event EventHandler<ServiceChangeEventArgs>? ServiceRemoved
    {
        add => parentServiceContainer.ServiceRemoved += value;
        remove => parentServiceContainer.ServiceRemoved -= value;
    }

    /// <summary>
    /// Union gives a type once even if it is both registered and built. During tear-down, what is
    /// only registered is left out, since it can't be built then.
    /// </summary>
    public IEnumerable<Type> Services =>
        inTearDownPhase ? parentServiceContainer.Services : parentServiceContainer.Services.Union(factories.Keys);

    public object? this[Type serviceType] => GetService(serviceType);

    /// <summary>Lets a packaged <see cref="ScriptableObjectServiceFactory"/> register its services.</summary>
    public void InstallFromResource(string resourceName)
    {
        // The asset list is searched first, and Resources only if that finds nothing.
        var asset = AssetList.Find<ScriptableObjectServiceFactory>(resourceName)
            ?? Resources.Find<ScriptableObjectServiceFactory>(resourceName)
            ?? throw new NullReferenceException($"There is no service factory asset '{resourceName}'");
        asset.Install(this);
    }

    public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class
    {
        var factory = new Factory<T>(creator);
        // A second factory for the same type throws here rather than replacing the first.
        factories.Add(typeof(T), factory);
        return factory;
    }

    public virtual object? GetService(Type serviceType)
    {
        // Only the thread that builds holds the lock, so others leave its record alone.
        if (creationLock.IsHeldByCurrentThread && servicesBeingConstructed.Count > 0)
            createdServicesWithDependencies.AddDependency(servicesBeingConstructed[^1], serviceType);
        // Looked up before locking, so a service that is already built is handed out without
        // waiting for another thread's construction. The dependency has been recorded by then, so
        // present services count as well: if A's creator asks for B, A is torn down before B.
        if (parentServiceContainer.GetService(serviceType) is { } present)
            return present;
        if (inTearDownPhase || !factories.TryGetValue(serviceType, out var factory))
            return null;
        lock (creationLock)
        {
            // Another thread may have built it while this one waited.
            if (parentServiceContainer.GetService(serviceType) is { } built)
                return built;
            // Asked again, since BeginTearDown sets the flag under this lock and may have done so
            // while this thread waited for it.
            if (inTearDownPhase)
                return null;
            // The instance goes into the container only after its creator has returned, so a
            // creator that throws leaves nothing there and a later request tries again.
            var instance = Construct(serviceType, factory);
            parentServiceContainer.AddService(serviceType, instance);
            return instance;
        }
    }

    public T? GetService<T>() where T : class => GetService(typeof(T)) as T;

    /// <summary>
    /// If this throws inside a creator, Construct notes the service being built on the exception as
    /// it passes.
    /// </summary>
    public T GetRequiredService<T>() where T : class => GetService<T>() ?? throw new ServiceNotAvailableException(typeof(T));

    /// <summary>
    /// Also true for a service that is registered but not built yet; asking doesn't build it.
    /// </summary>
    public bool HasService(Type serviceType) =>
        parentServiceContainer.HasServiceInstance(serviceType) || !inTearDownPhase && factories.ContainsKey(serviceType);

    public bool HasServiceInstance(Type serviceType) => parentServiceContainer.HasServiceInstance(serviceType);

    public void AddService<T>(T service) where T : class => parentServiceContainer.AddService(service);

    public void AddService(Type serviceType, object service) => parentServiceContainer.AddService(serviceType, service);

    public void RemoveService<T>() where T : class => parentServiceContainer.RemoveService<T>();

    public void RemoveService(Type serviceType) => parentServiceContainer.RemoveService(serviceType);

    public void AddDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => parentServiceContainer.AddDependency(callback);

    public void AddWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => parentServiceContainer.AddWeakDependency(callback);

    public void RemoveDependency<T>(ServiceDependencyDelegate<T> callback) where T : class => parentServiceContainer.RemoveDependency(callback);

    public void RemoveWeakDependency<T>(ServiceDependencyDelegate<T> callback) where T : class =>
        parentServiceContainer.RemoveWeakDependency(callback);

    private object Construct(Type serviceType, IFactory factory)
    {
        EventHelpers.FireEvent(BeginningServiceConstruction, serviceType);
        // Stays false when the circular check throws. The type is then on the list because of the
        // outer call, and the finally block must not take it off.
        var entered = false;
        try
        {
            // If A asks for B and B asks for A, the list holds A and B when A is requested again,
            // and the message ends in "A=>B=>A".
            if (servicesBeingConstructed.Contains(serviceType))
                throw new CircularReferenceException(servicesBeingConstructed, serviceType);
            servicesBeingConstructed.Add(serviceType);
            entered = true;
            // Entered before the creator runs, so that a service which asks for nothing is still
            // known to the tear-down.
            createdServicesWithDependencies.AddType(serviceType);
            return factory.CallCreate(this)
                ?? throw new NullReferenceException($"The factory returned a null reference for type {factory.GetType()}");
        }
        catch (ServiceNotAvailableException missing)
        {
            // The innermost service adds itself first: if C is missing, B required it and A
            // required B, the list becomes B, A.
            missing.AskedBy.Add(serviceType);
            throw;
        }
        finally
        {
            if (entered)
                servicesBeingConstructed.Remove(serviceType);
            // Comes after a failure too, so that a listener which counts depth, such as
            // ServiceLocatorDebugger, returns to its earlier level.
            EventHelpers.FireEvent(EndingServiceConstruction, serviceType);
        }
    }

    public class CircularReferenceException : Exception
    {
        public CircularReferenceException(IEnumerable<Type> underConstruction, Type requested)
            : base("A circular reference was found while constructing a service. "
                + string.Join("=>", underConstruction.Append(requested).Select(static type => type.Name)))
        {
        }
    }

    /// <summary>
    /// A view without the type parameter, so that factories for different services fit into one
    /// dictionary.
    /// </summary>
    private interface IFactory
    {
        void CallTearDownOnInstance(object inst);

        object? CallCreate(IServiceDiscovery serviceDiscovery);

        bool ShouldTearDown { get; }
    }

    private sealed class Factory<T>(Func<IServiceDiscovery, T> createFunc) : IFactory, ITypedFactory<T> where T : class
    {
        private Action<T>? tearDownFunc;

        public bool ShouldTearDown { get; private set; } = true;

        public object? CallCreate(IServiceDiscovery serviceDiscovery) => createFunc(serviceDiscovery);

        /// <summary>
        /// The registered action runs first, while the instance is not yet disposed. Dispose
        /// follows for a disposable instance even if no action was set.
        /// </summary>
        public void CallTearDownOnInstance(object inst)
        {
            if (!ShouldTearDown)
                return;
            tearDownFunc?.Invoke((T)inst);
            (inst as IDisposable)?.Dispose();
        }

        /// <summary>
        /// Holds one action: a second call replaces the first.
        /// </summary>
        public ITypedFactory<T> OnTearDown(Action<T> tearDownFunc)
        {
            this.tearDownFunc = tearDownFunc;
            return this;
        }

        /// <summary>
        /// TearDown skips such a type altogether, so its instance stays in the container and can
        /// still be found there.
        /// </summary>
        public ITypedFactory<T> NeverTearDown()
        {
            ShouldTearDown = false;
            return this;
        }
    }
}
