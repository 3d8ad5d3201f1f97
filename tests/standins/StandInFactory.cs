using System.Reflection;

namespace Tests;

/// <summary>Passes registrations on and remembers them, so that stand-ins can take the places of those that a test leaves out.</summary>
internal sealed class StandInFactory(IServiceFactory inner) : IServiceFactory
{
    private static readonly MethodInfo Add = typeof(StandInFactory).GetMethod(nameof(AddStandIn), BindingFlags.NonPublic | BindingFlags.Instance)!;

    /// <summary>
    /// A trial installation into Nobody finds out once what the game registers; no creator runs
    /// there. Only interfaces are kept, since DispatchProxy cannot stand in for classes.
    /// </summary>
    private static readonly Lazy<Type[]> Game = new(static () =>
    {
        var all = new StandInFactory(new Nobody());
        new LorvaneFactory().Install(all);
        return [.. all.registered.Where(static type => type.IsInterface)];
    });

    /// <summary>
    /// A factory around another StandInFactory shares its set, so both know what either has
    /// registered.
    /// </summary>
    private readonly HashSet<Type> registered = inner is StandInFactory outer ? outer.registered : [];

    public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class
    {
        registered.Add(typeof(T));
        return inner.AddFactory(creator);
    }

    /// <summary>Whatever the game itself registers can be had.</summary>
    public void RegisterMissing() => Register(Game.Value);

    public void Register(IEnumerable<Type> services)
    {
        foreach (var service in services.Except(registered).ToArray())
            Add.MakeGenericMethod(service).Invoke(this, []);
    }

    private void AddStandIn<T>() where T : class => AddFactory(static _ => Neutral.Of<T>());

    private sealed class Nobody : IServiceFactory
    {
        public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class => new Registration<T>();
    }

    private sealed class Registration<T> : ITypedFactory<T> where T : class
    {
        public ITypedFactory<T> OnTearDown(Action<T> tearDownFunc) => this;

        public ITypedFactory<T> NeverTearDown() => this;
    }
}
