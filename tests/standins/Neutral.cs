using System.Collections.Concurrent;
using System.Reflection;

namespace Tests;

/// <summary>
/// Stands in for a service that a test needs and says nothing about: it answers false, zero, an empty list, finished work. A callback is called once,
/// with nothing.
/// </summary>
public static class Neutral
{
    private static readonly ConcurrentDictionary<Type, object> Services = new();

    public static T Of<T>() where T : class => (T)Of(typeof(T));

    /// <summary>The stand-in for an interface; always the same one.</summary>
    public static object Of(Type service) => Services.GetOrAdd(service, static type => DispatchProxy.Create(type, typeof(StandIn)));

    /// <summary>The base of the generated classes, which needs to be visible to them.</summary>
    public class StandIn : DispatchProxy
    {
        private static readonly ConcurrentDictionary<MethodInfo, NeutralMethod> Methods = new();

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            Methods.GetOrAdd(method!, static called => new NeutralMethod(called)).Answer(arguments!);
    }
}
