namespace Halcyra.Utils.ServiceLocator;

/// <summary>
/// The one registry through which everything gets its services: <c>Locator.Inst.GetRequiredService&lt;T&gt;()</c>. It is made on first
/// use and emptied when the program quits; the next use makes a new one.
/// </summary>
public static class Locator
{
    private const string DefaultFactory = "Locator-Default";

    private static readonly List<Action> Resets = [];

    private static ServiceFactory? inst;

    // A host that starts is a new run of the program; whatever was built without one goes.
    static Locator() => FrameSystems.AddReset(static () => inst?.Dispose());

    public static IServiceDiscovery Inst => inst ?? Build();

    /// <summary>Logs every construction while set; disposed together with the locator.</summary>
    internal static ServiceLocatorDebugger? Debugger { get; set; }

    /// <summary>Ends all services, dependents first, but for those that never end. The next request builds them again.</summary>
    public static void TearDown()
    {
        inst?.TearDown();
        // A copy, since one may be the first to use a class that registers its own.
        foreach (var reset in Resets.ToArray())
            Guard.Run(reset);
    }

    /// <summary>For objects that aren't services, and yet must end with them: another player may come.</summary>
    public static void AddReset(Action reset)
    {
        FrameSystems.AddReset(reset);
        Resets.Add(reset);
    }

    private static ServiceFactory Build()
    {
        var factory = new ServiceFactory(new ServiceContainer());
        // Set before anything is installed: what runs during the installation finds this same locator.
        inst = factory;
        factory.Disposed += Forget;
        factory.AddService<IServiceContainer>(factory);
        factory.InstallFromResource(DefaultFactory);
        return factory;
    }

    private static void Forget()
    {
        Debugger?.Dispose();
        Debugger = null;
        inst = null;
    }
}
