using System.Reflection;

/// <summary>Passes registrations on and remembers them, so that every service left out can be answered neutrally afterwards.</summary>
public sealed class SeamFactory(IServiceFactory inner) : IServiceFactory
{
    private static readonly MethodInfo Add =
        typeof(SeamFactory).GetMethod(nameof(AddNeutral), BindingFlags.NonPublic | BindingFlags.Instance)!;

    private readonly HashSet<Type> registered = [];

    /// <summary>The services that the running game answers neutrally.</summary>
    public static IReadOnlyList<Type> Neutrals { get; private set; } = [];

    public ITypedFactory<T> AddFactory<T>(Func<IServiceDiscovery, T> creator) where T : class
    {
        registered.Add(typeof(T));
        return inner.AddFactory(creator);
    }

    public IReadOnlyList<Type> RegisterMissing() => Neutrals = SeamServices.RegisterMissing(
        registered.Contains,
        (service, make) => Add.MakeGenericMethod(service).Invoke(this, [make]));

    private void AddNeutral<T>(Func<object> make) where T : class => inner.AddFactory(_ => (T)make());
}
