using System.Collections.Concurrent;

namespace Brontal;

/// <summary>
/// Where the packages of the SDK find each other's services. Unlike the game's locator it outlives a restart of the game, so nothing in
/// here may keep a service of the locator.
/// </summary>
public static class BrontalServiceFactory
{
    private static readonly ConcurrentDictionary<Type, Holder> Holders = new();

    static BrontalServiceFactory() => FrameSystems.AddReset(ShutDownAll);

    public static T Register<T>(T service) where T : class
    {
        Set<T>(service, null);
        return service;
    }

    /// <summary>Makes the service when somebody asks for it first.</summary>
    public static void Register<T>(Func<T> make) where T : class => Set<T>(null, make);

    /// <summary>One that nobody registered is made by its constructor without arguments.</summary>
    public static T GetService<T>() where T : class
    {
        var holder = HolderOf<T>();
        if (holder.Service is T known)
            return known;
        lock (holder)
            return (T)(holder.Service ??= holder.Make?.Invoke() ?? Activator.CreateInstance<T>());
    }

    public static bool ServiceExists<T>() where T : class => HolderOf<T>().Service != null;

    /// <summary>Makes nothing.</summary>
    public static T? GetServiceIfExists<T>() where T : class => HolderOf<T>().Service as T;

    public static void Unregister<T>() where T : class => Set<T>(null, null);

    public static void ShutDownAll() => Holders.Clear();

    private static Holder HolderOf<T>() => Holders.GetOrAdd(typeof(T), static _ => new Holder());

    private static void Set<T>(object? service, Func<object>? make)
    {
        var holder = HolderOf<T>();
        lock (holder)
            (holder.Service, holder.Make) = (service, make);
    }

    private sealed class Holder
    {
        public volatile object? Service;
        public Func<object>? Make;
    }
}
